import type { ReactNode } from 'react';
import { cameByLink } from '../core/lead/customerPage';
import { paths } from '../core/paths';
import { useAppSelector } from '../core/store/store';
import { WithRecord } from '../modules/WithRecord';
import { applicationInHand } from './applicationInHand';
import { newLead } from './newLead';

interface WrapProps {
  children: ReactNode;
}

/** For the `wrap` of a route. */
export const WithApplication = ({ children }: WrapProps) => (
  <WithRecord record={applicationInHand}>{children}</WithRecord>
);

/** A customer's link has told what he wants: after a reload he only enters his number again. */
export function WithNewLead({ children }: WrapProps) {
  const exit = useAppSelector(cameByLink) ? paths.insuranceManagerSelection : undefined;
  return (
    <WithRecord record={newLead} exit={exit}>
      {children}
    </WithRecord>
  );
}
