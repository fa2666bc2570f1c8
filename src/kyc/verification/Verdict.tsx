/*
 * Ends the verification of a partner as a whole, by how his tabs stand: approval, sending back for
 * rework, or handing back what was corrected. All three go through `conclude`, and only the
 * hand-back adds `RW`. Once a reply is there, `moveDma` puts the partner's new status into the
 * store; without one the store stays as it was.
 */
import { useState } from 'react';
import { returnTo, thenHere } from '../../core/address';
import { ask } from '../../core/http/ask';
import { url } from '../../core/http/url';
import { paths } from '../../core/paths';
import type { Id } from '../../core/records/common';
import type { Decision, VerificationTab } from '../../core/records/partner';
import { approveUserStatus } from '../../core/requests/verification';
import { moveDma } from '../../core/store/flows';
import { useAppDispatch } from '../../core/store/store';
import { DmaStatus } from '../../core/tables/dmaStatus';
import { useT } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { CheckboxField } from '../../ui/kit/fields/CheckboxField';
import { useDmaId } from '../../ui/parts/partners/PartnerInHand';

/**
 * A tab without `approve` counts as `''`, so `count(tabs, '')` gives the tabs that are still
 * undecided.
 */
const count = (tabs: readonly VerificationTab[], decision: Decision) =>
  tabs.filter(({ approve = '' }) => approve === decision).length;

const conclude = (dmaId: Id, more?: { RW: true }) =>
  ask(approveUserStatus, { param: url`${dmaId}`, data: { step: 'step1', ...more } });

interface VerdictProps {
  tabs: readonly VerificationTab[];
  sentBack: () => void;
}

/** Once all tabs are looked at the partner is approved as a whole, or gets back what has to be done again. */
export function Verdict({ tabs, sentBack }: VerdictProps) {
  const dispatch = useAppDispatch();
  const dmaId = useDmaId();
  if (count(tabs, 'yes') === tabs.length) return <Approval />;
  // Reached only when not all tabs are approved. One undecided tab is enough to hide the button:
  // `yes`, `''`, `rework_required` shows nothing, while `yes`, `yes`, `rework_required` offers the
  // rework.
  if (count(tabs, '') || !count(tabs, 'rework_required')) return null;
  const sendBack = async () => {
    if (await thenHere(conclude(dmaId), sentBack)) dispatch(moveDma({ dmaId, dmaStatus: DmaStatus.REWORK }));
  };
  return <CooldownButton title="Send for Rework" onClick={sendBack} />;
}

function Approval() {
  const t = useT();
  const dispatch = useAppDispatch();
  const dmaId = useDmaId();
  const [confirmed, setConfirmed] = useState(false);
  // Set when the button is pressed while it is still disabled. The error thus doesn't show from
  // the start, and ticking the box takes it away.
  const [told, tell] = useState(false);

  const approve = async () => {
    const reply = await thenHere(conclude(dmaId), () => returnTo(paths.dmaVerifySteps));
    if (!reply) return;
    // An empty status means that the approval stands, and `dmaVerified` becomes true. Any other
    // status is stored as it came, with `dmaVerified` false.
    const dmaStatus = textOf(reply.dmastatus);
    // Another checker may have sent the partner back meanwhile: then the status says so.
    dispatch(moveDma({ dmaId, dmaStatus, dmaVerified: !dmaStatus }));
  };

  return (
    <div className="verify-foot">
      <CheckboxField
        band
        isChecked={confirmed}
        onChange={event => setConfirmed(event.target.checked)}
        errorText={told && !confirmed ? 'You need to check for confirmation' : undefined}
      >
        {t('I confirm that all the documents are verified')}.
      </CheckboxField>
      <CooldownButton title="Approve" disabled={!confirmed} onRefused={() => tell(true)} onClick={approve} />
    </div>
  );
}

/** The partner's manager hands back what he has put right. */
export function HandBack({ tabs }: { tabs: readonly VerificationTab[] }) {
  const dispatch = useAppDispatch();
  const dmaId = useDmaId();
  // One tab still marked `rework_required` withholds the button, so all that was sent back has to
  // be dealt with first.
  if (count(tabs, 'rework_required')) return null;
  const update = async () => {
    const handedBack = await thenHere(conclude(dmaId, { RW: true }), () => returnTo(paths.teamList));
    if (handedBack) dispatch(moveDma({ dmaId, dmaStatus: DmaStatus.REWORKCOMPLETED }));
  };
  return <CooldownButton title="Update" onClick={update} />;
}
