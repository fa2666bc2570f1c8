import type { ReactNode } from 'react';
import { useAppSelector } from '../core/store/store';
import { Page } from '../ui/kit/page/Page';
import { OtpForm } from '../ui/parts/otp/OtpForm';
import { useEnter } from '../ui/screens/ScreenStack';

interface CodePageProps {
  /** Says where the code went. */
  children: ReactNode;
  send: () => void;
  /** See `OtpForm`. */
  verify: (otp: string) => Promise<unknown>;
}

/** A step that takes a lender's code: it is sent as soon as the page opens, and when a refusal in its place is tried again. */
export function CodePage({ children, send, verify }: CodePageProps) {
  const { result } = useAppSelector(state => state.lead.lenderSpecificDetails) ?? {};
  useEnter(() => {
    if (!result) send();
  }, String(result));
  return (
    <Page>
      <div className="stack">
        {children}
        <OtpForm length={6} wait={59} readsSms onVerify={verify} onResend={send} />
      </div>
    </Page>
  );
}
