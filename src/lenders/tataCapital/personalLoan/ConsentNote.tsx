/*
 * Shows a fixed note with the two steps the customer takes on his own phone to give consent; it
 * takes no input and keeps no state.
 */
import { useT } from '../../../core/text/text';
import { NoteCard } from '../../../ui/kit/page/NoteCard';

/** What the customer has to do meanwhile, on his own phone. */
export function ConsentNote() {
  // The English sentence itself is what `t` receives, so rewording one here also changes what is
  // looked up for its translation.
  const t = useT();
  return (
    <NoteCard header="Note">
      <p>{t('Customer has to complete the consent link journey through the SMS received by Tata Capital')}</p>
      <ul>
        <li>
          {t(
            'Step 1: Customer has to click on the link provided and then select ‘Agree to all’ and then on Yes or no for insurance communication.',
          )}
        </li>
        <li>
          {t(
            'Step 2: Customer has to click on the Terms & Conditions link to open and read it. Finally, the 6 digit OTP received has to be entered in the box as shown above and then click on ‘Verify and submit OTP',
          )}
          .
        </li>
      </ul>
    </NoteCard>
  );
}
