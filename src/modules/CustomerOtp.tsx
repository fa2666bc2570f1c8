import { askHere } from '../core/http/ask';
import type { RequestRow } from '../core/http/createApiThunk';
import type { Id } from '../core/records/common';
import { Page } from '../ui/kit/page/Page';
import { ExitHeader } from '../ui/parts/ExitHeader';
import { OtpForm } from '../ui/parts/otp/OtpForm';
import { OtpSent } from '../ui/parts/otp/OtpSent';
import { useEnter, useHere } from '../ui/screens/ScreenStack';

interface CustomerOtpProps {
  mobile?: Id;
  /** Sends a code to the customer of the record that `about` names. */
  send: RequestRow<unknown>;
  about: object;
  /** The seconds until another code can be sent. */
  wait: number;
  /** Gives whether the code was right. */
  verify: (otp: string) => Promise<boolean>;
  back: () => void;
}

/** The customer confirms a record by the code that he gets, and reads out. */
export function CustomerOtp({ mobile, send, about, wait, verify, back }: CustomerOtpProps) {
  const { how, position } = useHere().place;
  const sendCode = () => askHere(send, { data: about, loader: false });
  useEnter(() => {
    // Whoever steps back here has a code.
    if (how !== 'pop') sendCode();
  });
  return (
    <Page header={<ExitHeader name="OTP Verification" back={back} />}>
      <div className="stack">
        <OtpSent mobile={mobile} />
        <OtpForm
          key={position}
          hint="Please Enter OTP"
          wait={wait}
          onVerify={async otp => (await verify(otp)) || 'wrong'}
          onResend={sendCode}
        />
      </div>
    </Page>
  );
}
