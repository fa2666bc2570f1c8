/*
 * Lets staff switch between the partners below them and their own colleagues, with the cards and
 * buttons that belong to each. The chosen segment is kept in the store, so it outlasts this panel.
 * It decides which requests are asked, which cards BucketCards gets and which buttons are offered;
 * role and permissions then thin the buttons out.
 */
import { paths } from '../../core/paths';
import { getEsignCount } from '../../core/requests/agreement';
import { getOwnTeamCounts, getTeamCounts } from '../../core/requests/teams';
import { setTabsSegment } from '../../core/store/dma';
import { patchDmaFlow } from '../../core/store/flows';
import { useAppDispatch, useAppSelector } from '../../core/store/store';
import { setRegistration } from '../../core/store/users';
import { FeatureId, hasFeature } from '../../core/tables/features';
import { Role, UserGroup } from '../../core/tables/roles';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { Segments } from '../../ui/kit/buttons/Segments';
import { DashboardPage } from '../../ui/parts/dashboard/DashboardPage';
import { useEnter } from '../../ui/screens/ScreenStack';
import { usePageReport } from '../../ui/screens/usePageReport';
import { useReply } from '../../ui/screens/useReply';
import { colleagueCards, partnerCards } from '../buckets';
import { BucketCards } from './BucketCards';

const segments = [
  { name: UserGroup.DMA, title: 'DMA' },
  { name: UserGroup.PELTOTEAM, title: 'Pelto Team' },
];

/**
 * The path is more than a target: the footer compares it to draw the invitation to a partner in
 * outline and to empty the registration when a partner is added. A changed path here needs the
 * same change there.
 */
const addDma = { title: 'Add DMA', feature: FeatureId.ADD_DMA, path: paths.addDma };
const inviteDma = { title: 'Invite DMA', feature: FeatureId.INVITE_DMA, path: paths.inviteDma };
const inviteEmployee = { title: 'Invite Employee', feature: FeatureId.INVITE_EMPLOYEE, path: paths.inviteEmployee };

/** These roles look after partners whom others bring. */
const bringNobody: string[] = [Role.BUH, Role.BUSINESSOPS];

/**
 * One object for the three requests below, so that a render does not make new options.
 */
const quiet = { loader: false } as const;

/** The partners below a member of staff, and his colleagues. */
export function StaffTeamsPanel() {
  const dispatch = useAppDispatch();
  // Until a segment has been chosen, the partners are shown.
  const segment = useAppSelector(state => state.dma.moduleTabsSegment?.segmentName) ?? UserGroup.DMA;
  const { roleType: [role = ''] = [], permissions } = useAppSelector(state => state.users.user_details) ?? {};
  const ofPartners = segment === UserGroup.DMA;
  // Hooks must run in the same order on each render, so all three are called and the segment goes
  // into the argument: the ones that don't belong to it get false in place of options.
  const partners = useReply(getTeamCounts, ofPartners && quiet);
  // The numbers for signatures come by a request of their own; BucketCards merges them with the
  // other counts.
  const signatures = useReply(getEsignCount, ofPartners && quiet);
  const colleagues = useReply(getOwnTeamCounts, !ofPartners && quiet);
  usePageReport('DMA_page');
  // No list is open here.
  useEnter(() => void dispatch(patchDmaFlow({ dmaCode: '', title: '' })));

  const offered = ofPartners ? [addDma, inviteDma] : [inviteEmployee];
  // The role takes buttons away among partners alone: a BUH sees neither Add DMA nor Invite DMA,
  // yet may still get Invite Employee in the other segment if the permission is there.
  const mine = ofPartners && bringNobody.includes(role) ? [] : offered;
  const buttons = mine.filter(({ feature }) => hasFeature(permissions, feature));

  return (
    <DashboardPage
      title="Teams"
      className="ground"
      footer={
        buttons.length > 0 &&
        buttons.map(({ title, path }) => (
          <CooldownButton
            key={title}
            title={title}
            fill={path === paths.inviteDma ? 'outline' : 'solid'}
            routerLink={path}
            // Somebody else begins to register: what was typed for the last partner goes.
            onClick={() => path === paths.addDma && dispatch(setRegistration(''))}
          />
        ))
      }
    >
      <div className="stack">
        <Segments
          segments={segments}
          chosen={segment}
          onChange={segmentName => dispatch(setTabsSegment({ moduleName: paths.teams, segmentName }))}
        />
        {ofPartners ? (
          <BucketCards cards={partnerCards} answers={[partners, signatures]} />
        ) : (
          <BucketCards cards={colleagueCards} answers={[colleagues]} />
        )}
      </div>
    </DashboardPage>
  );
}
