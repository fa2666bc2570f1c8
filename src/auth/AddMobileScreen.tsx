/*
 * Draws a page that asks for a mobile number linked to the user's identity papers and has a button
 * leading to the OTP page.
 */
import { paths } from '../core/paths';
import { useT } from '../core/text/text';
import { CooldownButton } from '../ui/kit/buttons/CooldownButton';
import { TextField } from '../ui/kit/fields/TextField';
import { Page } from '../ui/kit/page/Page';
import { PageHeader } from '../ui/kit/page/PageHeader';

export default function AddMobileScreen() {
  const t = useT();
  // Each text is translated in two halves around its line break, so each half needs a translation
  // of its own. Rewording or moving a break changes the words that t is asked for.
  return (
    <Page header={<PageHeader />}>
      <div className="stack">
        <h2>
          {t('Add your')}
          <br />
          {t('Mobile Numbers')}
        </h2>
        <p>
          {t('Enter your Mobile Number linked')}
          <br />
          {t('with your PAN & AADHAR')}
        </p>
        <TextField placeholder="Mobile No." inputMode="numeric" />
        <CooldownButton expand="block" title="Proceed" routerLink={paths.otpVerification} />
        <p className="muted small">
          {t('Note: If you are registering as a Firm, enter mobile')}
          <br />
          {t('no. of the authorised partner/ director')}
        </p>
      </div>
    </Page>
  );
}
