import type { ReactNode } from 'react';
import { mishaps } from '../../core/http/client';
import { digitsOfMobile } from '../../core/text/mobile';
import { CenteredMessage } from '../../ui/kit/page/CenteredMessage';
import { useHere } from '../../ui/screens/ScreenStack';

/** For the `wrap` of a route: the customer's mobile stands last in his link, and an SMS may have cut it. */
export function WholeLink({ children }: { children: ReactNode }) {
  const { mobile = '' } = useHere().params;
  return digitsOfMobile(mobile).length < 10 ? <CenteredMessage message={mishaps.closedLink} /> : children;
}
WholeLink.ofLead = false;
