import type { ReactNode } from 'react';
import { cameByLink } from '../../core/lead/customerPage';
import { paths } from '../../core/paths';
import type { Id } from '../../core/records/common';
import { type RootState, useAppSelector } from '../../core/store/store';
import { InHand } from '../../ui/screens/InHand';

interface CheckInHandProps {
  /** The customer's id as a lead, or that of a user who pays for his own e-sign. */
  id?: Id;
  children: ReactNode;
}

/** Where a credit check begins. Who came by a link begins at its form: the page before is for partners. */
export const checkStart = (state: RootState) => (cameByLink(state) ? paths.addBureauScore : paths.checkCreditScore);

/** Around the pages of one customer's credit check. */
export function CheckInHand({ id, children }: CheckInHandProps) {
  const exit = useAppSelector(checkStart);
  return (
    <InHand id={id} exit={exit}>
      {children}
    </InHand>
  );
}
