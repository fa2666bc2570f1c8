/*
 * Lists the tabs of a partner's KYC with their decisions, and offers the closing step in the
 * footer. The tabs come from the server, while the mode and whether all is done come from the
 * store. Opening a tab puts the shown list and the chosen place into `dmaFlow`, from which the
 * review screen starts.
 */
import { useState } from 'react';
import { go, goBack, returnTo } from '../../core/address';
import { rowsIn } from '../../core/http/rowsIn';
import { url } from '../../core/http/url';
import { paths } from '../../core/paths';
import type { Decision, VerificationTab } from '../../core/records/partner';
import { getVerificationTabs } from '../../core/requests/verification';
import { moveDma, patchDmaFlow } from '../../core/store/flows';
import { useAppDispatch, useAppSelector, useRole } from '../../core/store/store';
import { isCentralOps } from '../../core/tables/roles';
import { useT } from '../../core/text/text';
import { textOf, toLower } from '../../core/text/words';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { NoDataFound } from '../../ui/kit/page/NoDataFound';
import { Page } from '../../ui/kit/page/Page';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { StatusPill } from '../../ui/kit/page/StatusPill';
import { Icon, type IconName } from '../../ui/kit/pictures/Icon';
import { useDmaId } from '../../ui/parts/partners/PartnerInHand';
import { Awaited } from '../../ui/screens/Awaited';
import { useReply } from '../../ui/screens/useReply';
import { SentPage } from '../SentPage';
import { VerificationProgress } from '../VerificationProgress';
import { isDone, type Mode, modeOf } from './modes';
import { HandBack, Verdict } from './Verdict';
import './verification.css';

/** What is checked of a partner's KYC, and how far that is. */
export default function DmaVerificationStatusScreen() {
  const dispatch = useAppDispatch();
  const isChecker = isCentralOps(useRole());
  const mode = useAppSelector(state => modeOf(state.users));
  const done = useAppSelector(state => isDone(state.users));
  const answer = useReply(getVerificationTabs, { param: url`${useDmaId()}`, loader: false });
  // Nothing here sets this back to false, so after a return for rework the confirmation stays
  // until the screen is left.
  const [sentBack, setSentBack] = useState(false);
  if (sentBack) return <SentPage lines={['Request Sent for Rework']} />;

  // Before the first reply this is given undefined, and the result must still be a list, as its
  // length is read at once.
  const tabs = rowsIn(answer.reply?.data);
  // Nothing is decided on half a reply, nor while a newer one is on its way.
  const isKnown = tabs.length > 0 && !answer.waiting;

  // The store is told before the page changes. Central operations then step back to where they
  // came from, while anyone else is led to the partner's details.
  const leave = () => {
    dispatch(moveDma());
    if (isChecker) goBack();
    else returnTo(paths.dmaDetails);
  };

  // Writing the elements down runs none of them: only the entry picked by `mode` is mounted.
  const foot = {
    verify: <Verdict tabs={tabs} sentBack={() => setSentBack(true)} />,
    rework: <HandBack tabs={tabs} />,
    view: null,
  };
  // Some tabs may have been decided since.
  const reload = answer.outdated && <CooldownButton title="Try again" onClick={answer.load} noTimer />;

  // In the footer a reload wins over everything else. Otherwise the closing step needs a full,
  // settled list and a verification that isn't done yet; in view mode there is none even then.
  return (
    <Page
      className="ground"
      header={
        <>
          <PageHeader back={leave} />
          {mode !== 'rework' && <VerificationProgress step={1} />}
        </>
      }
      footer={reload || (isKnown && !done && foot[mode])}
    >
      <div className="narrow">
        <Awaited answer={answer}>{() => <Tabs tabs={tabs} mode={mode} />}</Awaited>
      </div>
    </Page>
  );
}

/**
 * The keys must be in lower case, because a tab's name goes through `toLower` before the lookup:
 * "Bank" finds `bank`. Both spellings of the address proof are accepted, and an unknown name gets
 * the plain document icon.
 */
const icons: Record<string, IconName | undefined> = {
  userdetail: 'person',
  pan: 'card',
  aadhaar: 'idCard',
  photo: 'picture',
  addressproof: 'direction',
  adressproof: 'direction',
  bank: 'firm',
};

/**
 * In rework mode only the tabs that were sent back are listed, whether or not they have been
 * reworked since; the other modes show every tab with a name.
 */
function Tabs({ tabs, mode }: { tabs: readonly VerificationTab[]; mode: Mode }) {
  const t = useT();
  const dispatch = useAppDispatch();
  // A tab without a name can't be asked for.
  const shown = tabs.filter(
    ({ name, approve }) =>
      textOf(name) && (mode !== 'rework' || approve === 'rework_required' || approve === 'reworked'),
  );

  // The place counts within `shown`, so that list has to be stored with it. If only the second and
  // fourth of five tabs are up for rework, the fourth has place 1, which in the full list would be
  // the second.
  const open = (show_tab_index: number) => {
    // Comes before `go`, as the review screen takes its starting place from the store when it
    // first renders.
    dispatch(patchDmaFlow({ show_tab_index, user_detail_tabs: [...shown] }));
    go(paths.dmaVerificationReview);
  };

  if (!shown.length) return <NoDataFound message="No Data Found" />;
  return (
    <ul className="card rows verify-tabs">
      {shown.map(({ name, display_name, approve = '' }, at) => (
        <li key={name}>
          <button type="button" className="plain verify-tab" onClick={() => open(at)}>
            <Icon name={icons[toLower(name) ?? ''] ?? 'document'} />
            <span className="grow">{t(textOf(display_name) || name)}</span>
            <DecisionPill decision={approve} mode={mode} />
            <Icon name="next" size={20} />
          </button>
        </li>
      ))}
    </ul>
  );
}

/**
 * "reworked" reads differently on each side: for the one who did the rework it is completed, for
 * the others it is still to be looked at. A tab without a decision gets no pill.
 */
function DecisionPill({ decision, mode }: { decision: Decision; mode: Mode }) {
  if (decision === 'yes') return <StatusPill tone="success">Approved</StatusPill>;
  if (decision === 'rework_required') return <StatusPill tone="danger">Rework Required</StatusPill>;
  if (decision !== 'reworked') return null;
  return mode === 'rework' ? (
    <StatusPill tone="success">Rework Completed</StatusPill>
  ) : (
    <StatusPill tone="warning">Reworked</StatusPill>
  );
}
