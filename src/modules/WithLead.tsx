import type { ReactNode } from 'react';
import { useSignal } from '../core/base/signal';
import type { Id } from '../core/records/common';
import { InHand } from '../ui/screens/InHand';
import { useEnter } from '../ui/screens/ScreenStack';
import type { ModuleLead } from './moduleLead';

interface WithLeadProps<Lead> {
  record: ModuleLead<Lead>;
  /** The id of the lead that the page was opened for. */
  id?: Id;
  /** Where to go without a lead. */
  exit: string;
  children: ReactNode;
}

/** Around the page of a lead: takes it in hand first, so that nothing of another one is ever shown or kept there. */
export function WithLead<Lead>({ record, id, exit, children }: WithLeadProps<Lead>) {
  useSignal(record);
  useEnter(() => {
    if (id !== undefined && record.id() !== String(id)) record.set({ id });
  }, id);
  return (
    <InHand id={id} exit={exit}>
      {record.id() === String(id) && children}
    </InHand>
  );
}
