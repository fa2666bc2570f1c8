import type { ReactNode } from 'react';
import { paths } from '../../../core/paths';
import { useAppSelector } from '../../../core/store/store';
import { InHand } from '../../screens/InHand';

/** For the `wrap` of a route: its page is about the partner whom the user has opened. */
export function PartnerInHand({ children }: { children: ReactNode }) {
  const id = useAppSelector(state => state.users.dmaFlow?.dmaId);
  return (
    <InHand id={id} exit={paths.teams}>
      {children}
    </InHand>
  );
}
PartnerInHand.ofLead = false;

/** The partner whom a page inside `PartnerInHand` is about. */
export const useDmaId = () => useAppSelector(state => state.users.dmaFlow?.dmaId) ?? '';
