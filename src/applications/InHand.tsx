import { Fragment, type ReactNode } from 'react';
import { go } from '../core/address';
import { paths } from '../core/paths';
import { useAppSelector } from '../core/store/store';
import { useEnter } from '../ui/screens/ScreenStack';

interface InHandProps {
  children: ReactNode;
}

/** Around a screen that is about one record: another one starts it over, and without any there is nothing to show. */
function InHand({ id, exit, children }: InHandProps & { id?: string; exit: string }) {
  useEnter(() => {
    if (id === undefined) go(exit, { replace: true });
  });
  return id !== undefined && <Fragment key={id}>{children}</Fragment>;
}

/** For the `wrap` of a route. */
export function LeadInHand({ children }: InHandProps) {
  const id = useAppSelector(({ lead: { leadFlowData, added_lead, turn } }) =>
    leadFlowData?.leadId || added_lead?.newLoanApplication?.id ? String(turn) : undefined,
  );
  return (
    <InHand id={id} exit={paths.leads}>
      {children}
    </InHand>
  );
}

export function ApplicationInHand({ children }: InHandProps) {
  const id = useAppSelector(({ lead: { selectedLender, turn } }) =>
    selectedLender?.[0] ? `${turn} ${selectedLender[0].id}` : undefined,
  );
  return (
    <InHand id={id} exit={paths.lenderSpecificInfo}>
      {children}
    </InHand>
  );
}
