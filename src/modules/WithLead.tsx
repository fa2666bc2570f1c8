import { Fragment, type ReactNode } from 'react';
import { go } from '../core/address';
import { useSignal } from '../core/base/signal';
import type { Id } from '../core/records/common';
import { useEnter } from '../ui/screens/ScreenStack';
import type { LeadInHand } from './leadInHand';

interface WithLeadProps<Lead> {
  record: LeadInHand<Lead>;
  /** Of the lead that the page was opened for. */
  id?: Id;
  /** Where to go without one. */
  exit: string;
  children: ReactNode;
}

/** Around the page of a lead: takes it in hand first, so that nothing of another one is ever shown or kept there. */
export function WithLead<Lead>({ record, id, exit, children }: WithLeadProps<Lead>) {
  useSignal(record);
  useEnter(() => {
    if (id === undefined) go(exit, { replace: true });
    else if (record.id() !== String(id)) record.set({ id });
  }, id);
  return id !== undefined && record.id() === String(id) && <Fragment key={id}>{children}</Fragment>;
}
