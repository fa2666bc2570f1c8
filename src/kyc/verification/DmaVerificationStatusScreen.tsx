import { useState } from 'react';
import { go, returnTo } from '../../core/address';
import { ask } from '../../core/http/ask';
import { rowsIn } from '../../core/http/rowsIn';
import { url } from '../../core/http/url';
import { paths } from '../../core/paths';
import type { Decision, VerificationTab } from '../../core/records/partner';
import { approveUserStatus, getVerificationTabs } from '../../core/requests/verification';
import { moveDma, patchDmaFlow } from '../../core/store/flows';
import { useAppDispatch, useAppSelector } from '../../core/store/store';
import { useT } from '../../core/text/text';
import { textOf, toLower } from '../../core/text/words';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { CheckboxField } from '../../ui/kit/fields/CheckboxField';
import { NoDataFound } from '../../ui/kit/page/NoDataFound';
import { Page } from '../../ui/kit/page/Page';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { StatusPill } from '../../ui/kit/page/StatusPill';
import { Icon, type IconName } from '../../ui/kit/pictures/Icon';
import { StepsProgressHeader } from '../../ui/parts/steps/StepsProgressHeader';
import { Awaited } from '../../ui/screens/Awaited';
import { useHere } from '../../ui/screens/ScreenStack';
import { useReply } from '../../ui/screens/useReply';
import { SentPage } from '../SentPage';
import { backTo } from './backTo';
import { isVerified, type Mode, mayVerify, modeOf } from './modes';
import './verification.css';

const progress = [
  { percentage: 50, value: '1', text: 'User Verification' },
  { percentage: 100, value: '2', text: 'E-franking' },
];

/** What is checked of a partner's KYC, and how far that is. */
export default function DmaVerificationStatusScreen() {
  const dispatch = useAppDispatch();
  const { dmaId: id, dmaStatus } = useAppSelector(state => state.users.dmaFlow) ?? {};
  const mode = useAppSelector(state => modeOf(state.users));
  const isChecker = useAppSelector(state => mayVerify(state.users));
  const { updateApi = 0 } = (useHere().place.state ?? {}) as { updateApi?: number };
  const answer = useReply(getVerificationTabs, { param: url`${id}`, loader: false });
  const [sentBack, setSentBack] = useState(false);
  if (sentBack) return <SentPage lines={['Request Sent for Rework']} />;

  const given = answer.reply?.data;
  const tabs = rowsIn(given);
  // Nothing is decided on half a reply, nor on what may have changed since.
  const isKnown = Array.isArray(given) && !answer.waiting && !answer.outdated;

  const leave = () => {
    dispatch(moveDma());
    if (isChecker) backTo(paths.teamList);
    // This page has taken the place of the partner's own.
    else go(paths.dmaDetails, { replace: true, state: { update: updateApi + 1 } });
  };

  const foot = {
    // A step forward leads here once more after that.
    verify: !isVerified(dmaStatus) && <Verdict key={String(id)} tabs={tabs} sentBack={() => setSentBack(true)} />,
    rework: <HandBack tabs={tabs} />,
    view: null,
  };

  return (
    <Page
      className="ground"
      header={
        <>
          <PageHeader backButton needArrow needArrowOnClick={leave} />
          {mode !== 'rework' && (
            <StepsProgressHeader currentStep="step1" data={progress} headerStep="e-franking-initiate" />
          )}
        </>
      }
      footer={isKnown && foot[mode]}
    >
      <div className="narrow">
        <Awaited answer={answer}>{() => <Tabs tabs={tabs} mode={mode} />}</Awaited>
      </div>
    </Page>
  );
}

const has = (tabs: readonly VerificationTab[], ...decisions: Decision[]) =>
  tabs.filter(({ approve = '' }) => decisions.includes(approve)).length;

async function conclude(id: unknown, more?: { RW: true }) {
  return ask(approveUserStatus, { param: url`${textOf(id)}`, data: { step: 'step1', ...more } });
}

const icons: Record<string, IconName | undefined> = {
  userdetail: 'person',
  pan: 'card',
  aadhaar: 'idCard',
  photo: 'picture',
  addressproof: 'direction',
  adressproof: 'direction',
  bank: 'firm',
};

function Tabs({ tabs, mode }: { tabs: readonly VerificationTab[]; mode: Mode }) {
  const t = useT();
  const dispatch = useAppDispatch();
  // One without a name can't be asked for.
  const shown = tabs.filter(
    ({ name, approve }) =>
      textOf(name) && (mode !== 'rework' || approve === 'rework_required' || approve === 'reworked'),
  );

  const open = (show_tab_index: number) => {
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

interface VerdictProps {
  tabs: readonly VerificationTab[];
  sentBack: () => void;
}

/** Once all is looked at: he is approved as a whole, or gets back what has to be done again. */
function Verdict({ tabs, sentBack }: VerdictProps) {
  const t = useT();
  const dispatch = useAppDispatch();
  const dmaId = useAppSelector(state => state.users.dmaFlow?.dmaId);
  const [confirmed, setConfirmed] = useState(false);
  const [told, tell] = useState(false);

  const approve = async () => {
    const reply = await conclude(dmaId);
    if (!reply) return;
    dispatch(moveDma({ dmaId, dmaStatus: textOf(reply.dmastatus), dmaVerified: true }));
    backTo(paths.dmaVerifySteps);
  };
  const sendBack = async () => {
    if (await conclude(dmaId)) sentBack();
  };

  if (has(tabs, 'yes') === tabs.length)
    return (
      <div className="verify-foot">
        <CheckboxField
          isBackGround
          isChecked={confirmed}
          onChange={event => setConfirmed(event.target.checked)}
          errorText={told && !confirmed ? 'You need to check for confirmation' : undefined}
        >
          {t('I confirm that all the documents are verified')}.
        </CheckboxField>
        <CooldownButton title="Approve" disabled={!confirmed} onRefused={() => tell(true)} onClick={approve} />
      </div>
    );
  if (has(tabs, '') || !has(tabs, 'rework_required')) return null;
  return <CooldownButton title="Send for Rework" onClick={sendBack} />;
}

/** The partner's manager is through with it. */
function HandBack({ tabs }: { tabs: readonly VerificationTab[] }) {
  const dispatch = useAppDispatch();
  const id = useAppSelector(state => state.users.dmaFlow?.dmaId);
  if (has(tabs, 'rework_required')) return null;
  const update = async () => {
    if (!(await conclude(id, { RW: true }))) return;
    dispatch(moveDma());
    returnTo(paths.teamList);
  };
  return <CooldownButton title="Update" onClick={update} />;
}
