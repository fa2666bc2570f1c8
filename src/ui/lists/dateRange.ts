import type { Values } from '../../core/base/values';
import type { Field } from '../../core/form/field';
import { required } from '../../core/form/rules';
import { showToast } from '../../core/page/toast';
import { dayInIndia } from '../../core/text/dates';
import { t } from '../../core/text/text';

interface RangeOptions {
  /** One of both days is enough. */
  mayBeOpen?: true;
  /** Said to a first day after the last one. An empty text lets it stand. */
  afterEnd?: string;
  /** Said to a last day before the first one. */
  beforeStart?: string;
}

/** A year that is being typed passes through the first century. */
const isWhole = (day: unknown) => String(day) > '1900';

const today = () => dayInIndia() ?? '';

/** Two days up to today, of which most filters need both or neither. A day that can't be is told and taken back. */
export function dateRange(from: string, to: string, options: RangeOptions = {}): Field[] {
  const future = 'Future date not allowed';
  const { afterEnd = future, beforeStart = future, mayBeOpen } = options;

  const day = (
    name: string,
    label: string,
    other: string,
    objection: (day: string, other: string) => string,
  ): Field => ({
    name,
    kind: 'date',
    label,
    max: today(),
    rules: values => (values[other] && !mayBeOpen ? [required('Please enter valid date')] : []),
    brings(value, values): Values {
      const picked = String(value);
      if (!picked || !isWhole(picked)) return {};
      const message = picked > today() ? future : objection(picked, String(values[other] ?? ''));
      if (!message) return {};
      showToast({ type: 'error', message: t(message) });
      return { [name]: '' };
    },
  });

  return [
    day(from, 'From Date', to, (first, last) => (last && first > last ? afterEnd : '')),
    day(to, 'To Date', from, (last, first) => (first && last < first ? beforeStart : '')),
  ];
}
