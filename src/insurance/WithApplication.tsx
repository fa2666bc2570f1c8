import type { ReactNode } from 'react';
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

export const WithNewLead = ({ children }: WrapProps) => <WithRecord record={newLead}>{children}</WithRecord>;
