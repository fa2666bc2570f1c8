import type { ReactNode } from 'react';
import { WithRecord } from '../modules/WithRecord';
import { applicationInHand } from './applicationInHand';

/** For the `wrap` of a route. */
export const WithApplication = ({ children }: { children: ReactNode }) => (
  <WithRecord record={applicationInHand}>{children}</WithRecord>
);
