/*
 * Draws what a bank account's review shows around the penny drop. `AccountHolder` lets the record
 * choose between the applicant's name alone, nothing, and a comparison with the name from the
 * drop. The running and failed states keep no state of their own; whoever draws them decides when
 * they appear.
 */
import type { VerificationRecord } from '../../core/requests/verification';
import { useT } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { ReadCard } from '../../ui/kit/page/ReadCard';
import { Animation } from '../../ui/kit/pictures/Animation';
import { Icon } from '../../ui/kit/pictures/Icon';
import { ProgressRing } from '../../ui/kit/pictures/ProgressRing';
import { isDropped, needsPennyDrop } from './pennyDrop';

/**
 * The cast checks nothing at run time; the optional chain is what copes with a record whose `name`
 * is missing or null.
 */
const nameOf = ({ name }: VerificationRecord) => textOf((name as { full_name?: string } | undefined)?.full_name);

/** Whom the account belongs to, as the bank has answered, and who says that it is his. */
export function AccountHolder({ record }: { record: VerificationRecord }) {
  const t = useT();
  if (needsPennyDrop(record))
    return <ReadCard rows={[{ label: 'Name as per Application', value: nameOf(record), below: true }]} />;
  // A record that neither needs a drop nor has had one gets no holder block at all.
  if (!isDropped(record)) return null;
  // A text of "87" fills the ring to 87 and reads "87%"; without a text the ring stands at 0 and
  // reads "-". The name counts as the same only at the number 100, so 99 is still marked as
  // different.
  const match = textOf(record.is_match);
  return (
    <>
      <p className="penny-match">
        <b>{t('Match percentage')}</b>
        <ProgressRing
          sqSize={65}
          strokeWidth={6}
          percentage={Number(match) || 0}
          value={match ? `${match}%` : '-'}
          ringColor="#fff"
          ringBgColor="rgb(255 255 255 / 50%)"
          textColor="#fff"
        />
      </p>
      <p className="penny-name">
        {t('Name as per Penny drop response')}
        <b>{textOf(record.penny_name) || '-'}</b>
      </p>
      <p className={record.is_match === 100 ? 'penny-name same' : 'penny-name other'}>
        {t('Name as per Application')}
        <b>{nameOf(record) || '-'}</b>
      </p>
      <h3>{t('Other details as per application')}</h3>
    </>
  );
}

/**
 * The `status` role lets a screen reader announce the wait politely, while the failure below is an
 * `alert` and interrupts.
 */
export function PennyDropRunning() {
  const t = useT();
  return (
    <div className="penny-drop" role="status">
      <Animation name="coin" size={102} loop />
      <h2>{t('Initiating Penny Drop')}</h2>
    </div>
  );
}

interface PennyDropFailedProps {
  retry: () => void;
  sendBack: () => void;
}

export function PennyDropFailed({ retry, sendBack }: PennyDropFailedProps) {
  const t = useT();
  return (
    <div className="penny-drop" role="alert">
      <Icon name="alert" size={48} />
      <p>{t('Penny Drop could not be completed. Please try after sometime')}.</p>
      <div className="row">
        <button type="button" className="button clear" onClick={retry}>
          {t('Retry')}
        </button>
        <button type="button" className="button clear" onClick={sendBack}>
          {t('Rework Required')}
        </button>
      </div>
    </div>
  );
}
