/*
 * Shows central operations an approved partner: head, facts, managers, payouts and latest
 * activities, all from one reply. From here the user goes on to the full profile or the payouts,
 * or back to the list of approved partners. The next screens read the store, so the handlers write
 * there first and navigate afterwards.
 */
import { go, returnTo } from '../../core/address';
import { rowsIn } from '../../core/http/rowsIn';
import { url } from '../../core/http/url';
import { paths } from '../../core/paths';
import { type DmaActivity, getDmaActivity } from '../../core/requests/teams';
import { moveDma, patchDmaFlow } from '../../core/store/flows';
import { useAppDispatch } from '../../core/store/store';
import { DmaStatus } from '../../core/tables/dmaStatus';
import { formatDate } from '../../core/text/dates';
import { capitalizeWords, textOf } from '../../core/text/words';
import { Details } from '../../ui/kit/page/Details';
import { Page } from '../../ui/kit/page/Page';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { ReadCard } from '../../ui/kit/page/ReadCard';
import type { IconName } from '../../ui/kit/pictures/Icon';
import { usePhotoUrl } from '../../ui/parts/documents/usePhotoUrl';
import { ActivityPreview } from '../../ui/parts/leads/ActivityPreview';
import { LeadHead } from '../../ui/parts/leads/LeadHead';
import { LeadInfo } from '../../ui/parts/leads/LeadInfo';
import { useDmaId } from '../../ui/parts/partners/PartnerInHand';
import { Awaited } from '../../ui/screens/Awaited';
import { useReply } from '../../ui/screens/useReply';
import { PartnerFacts } from './PartnerFacts';
import { PayoutCard } from './PayoutCard';

/** An approved partner, as central operations read of him. */
export default function ApprovedDmaInfoScreen() {
  const dmaId = useDmaId();
  const dispatch = useAppDispatch();
  const answer = useReply(getDmaActivity, { param: url`${dmaId}` });

  // TeamListScreen learns from dmaCode which list it is and takes the title from buckets, so the
  // code is enough. It is set before returning, and the user lands among the approved partners
  // even if he came here another way.
  const leave = () => {
    dispatch(moveDma({ dmaCode: DmaStatus.APPROVED }));
    returnTo(paths.teamList);
  };
  // ApprovedDmaAboutScreen reads dmaType from the store. The patch changes this one field and is
  // sent before the page opens.
  const seeProfile = (dmaType: string) => {
    dispatch(patchDmaFlow({ dmaType }));
    go(paths.approvedDmaAbout);
  };

  return (
    <Page className="ground" header={<PageHeader back={leave} />}>
      <Awaited answer={answer}>
        {({ user: partner = { id: 0 } }) => {
          // Worked out once for two uses: the row in DMA Info and the value handed on to the
          // profile page.
          const marking = textOf(partner.parent_child?.dma_type);
          return (
            <Details>
              <Head partner={partner} />
              <aside>
                <LeadInfo
                  title="DMA Info"
                  rows={[
                    ['Created Date', formatDate(textOf(partner.dma_createdAt), 'dd mmmm yyyy')],
                    ['DMA Type', marking],
                  ]}
                  seeProfile={() => seeProfile(marking)}
                />
                <ReadCard
                  title="Team Info"
                  rows={[
                    { label: 'BUH', value: textOf(partner.buh_name) },
                    { label: 'Senior Manager', value: textOf(partner.senior_manager_name) },
                    { label: 'Manager', value: textOf(partner.reporting_manager_name) },
                  ]}
                />
              </aside>
              <PayoutCard title="Products & Payout info" onClick={() => go(paths.approvedDmaPayout)} />
              <div className="card">
                <ActivityPreview activityList={rowsIn(partner.activities)} />
              </div>
            </Details>
          );
        }}
      </Awaited>
    </Page>
  );
}

/**
 * A component of its own because usePhotoUrl is a hook: the partner is known only inside the
 * callback of Awaited, where hooks must not be called.
 */
function Head({ partner }: { partner: DmaActivity }) {
  const stored = textOf(partner.profile_url);
  // Called even when no photo is stored, since a hook can't be skipped; the result is then left
  // unused below.
  const photo = usePhotoUrl(stored);
  // Icon and text are kept in pairs, so a fact without text drops out together with its icon and
  // the others keep theirs. A partner with just a city and a mobile number gets two facts, with
  // direction and phone.
  const facts: [icon: IconName, text: unknown][] = [
    ['firm', partner.entityType],
    ['products', partner.category_name],
    ['person', partner.reporting_manager_name],
    ['direction', partner.city],
    ['phone', partner.mobile],
  ];
  return (
    <LeadHead
      number={`# D${textOf(partner.id)}`}
      customer={{ first_name: textOf(partner.name) }}
      photo={stored ? photo : undefined}
    >
      <PartnerFacts
        facts={facts.filter(([, text]) => textOf(text)).map(([icon, text]) => [icon, capitalizeWords(text)])}
      />
    </LeadHead>
  );
}
