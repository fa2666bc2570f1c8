/*
 * Asks for the mobile number by which a user signs in and requests an OTP for it. On entering, a
 * user who holds an access token and whose step has an address is sent there; for others a lead is
 * started and the language applied. The typed number lives in local state and is checked anew at
 * each render. After a successful request it travels in the navigation state to the OTP page,
 * which can hand it back as userMobile for correction.
 */
import { type FormEvent, useEffect, useState } from 'react';
import { go } from '../core/address';
import { smsHash } from '../core/device/sms';
import { mobileField } from '../core/form/blocks/mobile';
import { findError } from '../core/form/checkFields';
import { askHere } from '../core/http/ask';
import { paths } from '../core/paths';
import { loginUser } from '../core/requests/session';
import { settings } from '../core/settings';
import { startLead } from '../core/store/lead';
import { useAppDispatch, useAppSelector } from '../core/store/store';
import { signedInPaths } from '../core/tables/onboarding';
import { changeLanguage, useT } from '../core/text/text';
import { CooldownButton } from '../ui/kit/buttons/CooldownButton';
import { TextField } from '../ui/kit/fields/TextField';
import { NoteCard } from '../ui/kit/page/NoteCard';
import { OutsideLink } from '../ui/parts/OutsideLink';
import { useEnter, useGiven } from '../ui/screens/ScreenStack';
import { SignInPage } from './SignInPage';
import { reportLoginPage } from './signInReports';
import { useExitGesture } from './useExitGesture';

const field = mobileField('mobile', 'Mobile Number *');

export default function MobileLoginScreen() {
  const t = useT();
  const dispatch = useAppDispatch();
  const { userMobile = '' } = useGiven<{ userMobile?: string }>();
  const user = useAppSelector(state => state.users.user_details);
  const language = useAppSelector(state => state.oneTimeScreen.language);
  // The number handed back only seeds the state; later renders don't overwrite what the user has
  // typed since.
  const [mobile, setMobile] = useState(userMobile);
  const [touched, setTouched] = useState(false);
  // An error disables the button at once, but its message waits until the user has typed or left
  // the field.
  const error = findError(field, { mobile })?.message;

  useEnter(() => {
    // A token alone isn't enough: without an address for the user's step there is nowhere to go,
    // and the sign-in starts over.
    const path = user?.access_token && signedInPaths[user.step ?? ''];
    // The early return keeps a lead from being started for somebody who is signed in, and replace
    // leaves no login page behind in the history.
    if (path) return go(path, { replace: true });
    dispatch(startLead());
    changeLanguage(language?.code ?? 'en');
  });
  useEffect(() => void reportLoginPage(), []);
  // The test holds only once a language is in the store and the part exceeds one half in either
  // direction: -0.6 passes, 0.5 does not.
  useExitGesture(part => Boolean(language) && Math.abs(part) > 0.5);

  const change = (text: string) => {
    setTouched(true);
    setMobile(text);
  };

  const submit = async (event: FormEvent) => {
    // Without this the browser would submit the form itself and reload the page.
    event.preventDefault();
    const data = { mobile: Number(mobile), Tye: 'crm', reLogin: false, sms_hc: await smsHash() };
    const reply = await askHere(loginUser, { data, refusals: true });
    // Any other code, or no reply, leaves the user here with the number still typed.
    if (reply?.code === 'SIGNIN_SUCCESS') go(paths.otpVerification, { state: { mobile } });
  };

  return (
    <SignInPage>
      <div>
        <h2>{t('Enter Your Mobile Number')}</h2>
        <p className="muted">
          {t('Enter Mobile Number linked')}
          <br />
          {t('with PAN & Aadhaar')}
        </p>
      </div>
      <form className="stack" onSubmit={submit} noValidate>
        <TextField
          placeholder="Mobile Number *"
          inputMode="numeric"
          habits={['mobile']}
          value={mobile}
          errors={touched && error ? t(error) : ''}
          onText={change}
          onBlur={() => setTouched(true)}
        />
        <CooldownButton type="submit" expand="block" title="Get Started" disabled={Boolean(error)} />
      </form>
      <NoteCard header="Note">
        <ul>
          <li>
            {t('By clicking Get Started, you are agreeing to the')}{' '}
            <OutsideLink href={settings.TERMS_OF_USE_URL} title="Terms of Use" /> {t('and')}{' '}
            <OutsideLink href={settings.PRIVACY_POLICY_URL} title="Privacy Policy" />
          </li>
          <li>{t('If signing up as a firm, enter the mobile number of the Authorised Partner/ Director')}.</li>
        </ul>
      </NoteCard>
      <p className="sign-in-version muted small">
        {t('Version')} {settings.APP_VERSION}
      </p>
    </SignInPage>
  );
}
