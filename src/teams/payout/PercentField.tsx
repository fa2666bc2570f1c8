import type { Id } from '../../core/records/common';
import { useT } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { TextField } from '../../ui/kit/fields/TextField';

interface PercentFieldProps {
  /** Stands in the field. A field in a table has its column's title instead. */
  label?: string;
  /** What a share in a table is of, for screen readers. */
  of?: string;
  value?: Id;
  onText: (text: string) => void;
  readOnly?: boolean;
  /** The field's row says why. */
  isWrong?: boolean;
  /** A proposed share is the most that a partner can get. */
  isLimit?: boolean;
}

/** A share in whole percents: two digits. */
export function PercentField({ label, of, value, onText, readOnly, isWrong, isLimit }: PercentFieldProps) {
  const t = useT();
  return (
    <TextField
      outerClassName={`${label ? '' : 'percent-cell'} ${isWrong ? 'breached' : ''}`}
      label={label}
      aria-label={label ? undefined : `${t('Payout')} % ${t(of)}`}
      inputMode="numeric"
      habits={['whole']}
      maxLength={2}
      value={textOf(value)}
      onText={text => onText(text.replace(/^0(?=\d)/, ''))}
      readOnly={readOnly}
      boxesNeedRoom
      prefixText={isLimit && t('Upto')}
      suffixText="%"
    />
  );
}
