import type { ReactNode } from 'react';
import { useSignal } from '../core/base/signal';
import { paths } from '../core/paths';
import { InHand } from '../ui/screens/InHand';
import type { RecordInHand } from './record';

interface WithRecordProps<Content extends object> {
  record: RecordInHand<Content>;
  children: ReactNode;
  /** Where to begin again without one. */
  exit?: string;
}

/** Around screens that work on the record in hand: another one starts them over, and after a reload there is none. */
export function WithRecord<Content extends object>({ record, children, exit = paths.leads }: WithRecordProps<Content>) {
  useSignal(record);
  return (
    <InHand id={record.id()} exit={exit}>
      {children}
    </InHand>
  );
}
