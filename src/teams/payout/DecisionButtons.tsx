import { useState } from 'react';
import { returnTo } from '../../core/address';
import { ask } from '../../core/http/ask';
import { url } from '../../core/http/url';
import { showToast } from '../../core/page/toast';
import { paths } from '../../core/paths';
import type { Id } from '../../core/records/common';
import { finalizePayout } from '../../core/requests/payouts';
import { patchDmaFlow } from '../../core/store/flows';
import { useAppDispatch, useAppSelector, useRole } from '../../core/store/store';
import { Role } from '../../core/tables/roles';
import { useT } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { RejectReviseDmaForm } from '../../ui/parts/partners/RejectReviseDmaForm';
import { useAfter } from '../../ui/screens/useAfter';
import type { Answer } from '../../ui/screens/useReply';
import { decisionOf } from './decision';

/** What is decided on: whose share is how much. An icon's address may be signed anew for each reply. */
const decidedOn = ['id', 'proposed_pid', 'percentage', 'reporting_s_name', 'reportingManagerName'];

/** What a reply says of that. An approval whose answer was lost has made the proposed payout the `current` one. */
const proposalIn = (reply: unknown): unknown[] =>
  typeof reply === 'object' && reply
    ? Object.entries(reply).flatMap(([key, value]) => {
        if (key === 'current') return [];
        return decidedOn.includes(key) ? [value] : proposalIn(value);
      })
    : [];

interface DecisionButtonsProps {
  payoutId?: Id;
  isBreached: boolean;
  /** The payout as it was loaded. */
  answer: Pick<Answer<unknown>, 'reply' | 'outdated' | 'load'>;
}

/** What becomes of a proposed payout. */
export function DecisionButtons({ payoutId, isBreached, answer }: DecisionButtonsProps) {
  const t = useT();
  const isHead = useRole() === Role.BUH;
  const dispatch = useAppDispatch();
  const { dmaId, dmaCode, dmaStatus, payoutDecided = false } = useAppSelector(state => state.users.dmaFlow) ?? {};
  const [refusing, setRefusing] = useState(false);
  const { title, flag } = decisionOf({ dmaCode, dmaStatus: textOf(dmaStatus), isHead, isBreached });

  const decide = async () => {
    // Somebody may have corrected the shares since: nobody decides on what he hasn't seen.
    const newest = await answer.load();
    if (!newest) return;
    if (String(proposalIn(newest)) !== String(proposalIn(answer.reply)))
      return showToast({ type: 'info', message: t('The payout has changed. Please look again.'), isDismiss: true });
    const param = url`?payout_id=${payoutId}&flag=${flag}`;
    if (await ask(finalizePayout, { param })) dispatch(patchDmaFlow({ dmaId, payoutDecided: true }));
  };
  // The user gets the time to read what the server says. A step forward leads him back: nobody decides twice.
  useAfter(2000, () => returnTo(paths.teams), payoutDecided);

  return (
    <>
      <CooldownButton
        fill="outline"
        title={isHead ? 'Request Revision' : 'Reject'}
        disabled={payoutDecided}
        noTimer
        onClick={() => setRefusing(true)}
      />
      <CooldownButton
        title={title}
        disabled={payoutDecided || payoutId === undefined || answer.outdated}
        onRefused={answer.outdated ? answer.load : undefined}
        onClick={decide}
      />
      <RejectReviseDmaForm isOpen={refusing} close={() => setRefusing(false)} />
    </>
  );
}
