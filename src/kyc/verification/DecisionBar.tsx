/*
 * Picks the one bar that fits a tab from the mode, the record's `approve` and the state of the
 * answer. The order of the tests matters: view mode ends it at once, an outdated answer allows
 * nothing but a reload, and only then does the decision count. The bars pass a decision to
 * `decide` and leave the record itself alone.
 */
import { type ReactNode, useState } from 'react';
import type { Decision } from '../../core/records/partner';
import type { VerificationRecord } from '../../core/requests/verification';
import { useT } from '../../core/text/text';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { CheckboxField } from '../../ui/kit/fields/CheckboxField';
import { Icon } from '../../ui/kit/pictures/Icon';
import type { Answer } from '../../ui/screens/useReply';
import type { Mode } from './modes';
import { needsPennyDrop } from './pennyDrop';

interface DecisionBarProps {
  mode: Mode;
  record: VerificationRecord;
  /**
   * Only these three members are needed, so an answer with any type of reply fits.
   */
  answer: Pick<Answer<unknown>, 'waiting' | 'outdated' | 'load'>;
  decide: (approve: Decision) => Promise<unknown>;
  /** Asks why the tab is to be done again. */
  askRemark: () => void;
  /** Given for the bank account alone. */
  dropPenny?: () => void;
  next: () => void;
}

/** What can be done with the tab on the screen. */
export function DecisionBar(props: DecisionBarProps) {
  const { mode, record, answer, next } = props;
  const { approve } = record;
  if (mode === 'view') return null;
  // The tab may have been decided or changed since it was read.
  if (answer.outdated)
    return (
      <Bar>
        <CooldownButton title="Try again" onClick={answer.load} noTimer />
      </Bar>
    );

  const goOn = <CooldownButton title="Next" onClick={next} noTimer />;
  if (mode === 'rework') {
    // In rework mode every value but this one counts as completed: "yes", "reworked" and a missing
    // decision all get the same bar.
    if (approve === 'rework_required') return <MarkRework {...props} />;
    return (
      <Bar>
        <Done title="Rework Completed" />
        {goOn}
      </Bar>
    );
  }
  // A tab that was sent back can only be passed over here until its decision changes. "reworked"
  // matches neither this test nor the next, so such a tab is decided afresh.
  if (approve === 'rework_required') return <Bar>{goOn}</Bar>;
  if (approve === 'yes')
    return (
      <Bar>
        <Done title="Approved" />
        {goOn}
      </Bar>
    );
  // As long as a drop is needed, its bar replaces the decision, so the account can't be approved
  // from here before that.
  return props.dropPenny && needsPennyDrop(record) ? <StartPennyDrop {...props} /> : <Decide {...props} />;
}

const Bar = ({ children }: { children: ReactNode }) => <div className="review-bar">{children}</div>;

function Done({ title }: { title: string }) {
  const t = useT();
  return (
    <p className="review-done">
      <Icon name="check" size={20} /> {t(title)}
    </p>
  );
}

/**
 * Approving goes straight to `decide`, whereas a rework first asks for its reason through
 * `askRemark`.
 */
const Decide = ({ answer, decide, askRemark }: DecisionBarProps) => (
  <Bar>
    <CooldownButton fill="outline" title="Rework Required" disabled={answer.waiting} onClick={askRemark} noTimer />
    <CooldownButton title="Approve" disabled={answer.waiting} onClick={() => decide('yes')} />
  </Bar>
);

function StartPennyDrop({ answer, dropPenny }: DecisionBarProps) {
  const t = useT();
  return (
    <Bar>
      <p>{t('To verify Bank details proceed with initiate Penny Drop')}</p>
      <CooldownButton title="Initiate Penny Drop" disabled={answer.waiting} onClick={dropPenny} />
    </Bar>
  );
}

function MarkRework({ answer, decide }: DecisionBarProps) {
  const t = useT();
  const [marked, setMarked] = useState(false);
  // Set when the disabled button is pressed, and not reset afterwards. The error also needs an
  // empty box, so it goes when the box is ticked and comes back if the tick is removed.
  const [told, tell] = useState(false);
  return (
    <Bar>
      <CheckboxField
        isChecked={marked}
        onChange={event => setMarked(event.target.checked)}
        errorText={told && !marked ? 'You need to mark for rework confirmation' : undefined}
      >
        {t('Mark this rework as completed')}
      </CheckboxField>
      <CooldownButton
        title="Proceed"
        disabled={!marked || answer.waiting}
        onRefused={() => tell(true)}
        onClick={() => decide('reworked')}
      />
    </Bar>
  );
}
