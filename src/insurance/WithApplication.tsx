/*
 * Wraps insurance pages in `WithRecord`, either about an application that exists or about a lead
 * still to be created. Only the first can fetch its record anew; both share the same exit for
 * customers.
 */
import type { ReactNode } from 'react';
import { paths } from '../core/paths';
import { useAppSelector } from '../core/store/store';
import { WithRecord } from '../modules/WithRecord';
import { applicationInHand } from './applicationInHand';
import { newLead } from './newLead';

interface WrapProps {
  children: ReactNode;
}

const customersExit = paths.insuranceManagerSelection;

/** For the `wrap` of a route: its page works on the insurance application in hand. */
export function WithApplication({ children }: WrapProps) {
  // `InsuranceApplicationBasicDetailsScreen` stores this id for customers who came by a link.
  const begun = useAppSelector(({ lead }) => lead.leadFlowData?.insuranceApplicationId);
  return (
    <WithRecord
      record={applicationInHand}
      customersExit={customersExit}
      begun={begun}
      fetch={async id => (await import('./loadApplication')).loadApplication(id)}
    >
      {children}
    </WithRecord>
  );
}
WithApplication.ofLead = false;

export const WithNewLead = ({ children }: WrapProps) => (
  <WithRecord record={newLead} customersExit={customersExit}>
    {children}
  </WithRecord>
);
WithNewLead.ofLead = false;
