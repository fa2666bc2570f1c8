import type { ReactNode } from 'react';
import { paths } from '../../../core/paths';
import { useAppSelector } from '../../../core/store/store';
import { InHand } from '../../screens/InHand';

/** For the `wrap` of a route: its page is about the application being worked. */
export function ApplicationInHand({ children }: { children: ReactNode }) {
  const id = useAppSelector(({ lead: { selectedLender, turn } }) =>
    selectedLender?.[0] ? `${turn} ${selectedLender[0].id}` : undefined,
  );
  return (
    <InHand id={id} exit={paths.lenderSpecificInfo}>
      {children}
    </InHand>
  );
}
ApplicationInHand.ofLead = true;
