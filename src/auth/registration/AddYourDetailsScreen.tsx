/*
 * Describes the registration page of an individual and leaves the form, saving and navigation to
 * RegistrationStep. The description is one constant outside the component; the component adds only
 * the header and intro, which differ between a person who registers himself and a manager who adds
 * a partner.
 */
import { go } from '../../core/address';
import { pincodeFields } from '../../core/form/blocks/address';
import { consentField } from '../../core/form/blocks/consent';
import { aadhaarNameFields, birthDateField, emailField, inLetters, namePerPan } from '../../core/form/blocks/person';
import { paths } from '../../core/paths';
import { useAppSelector } from '../../core/store/store';
import { DmaStatus } from '../../core/tables/dmaStatus';
import { useT } from '../../core/text/text';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { useWide } from '../../ui/kit/useWide';
import { usePageReport } from '../../ui/screens/usePageReport';
import { RegistrationStep, type RegistrationStepProps } from './RegistrationStep';

/**
 * The email's name must be that of a field in the list, since RegistrationStep looks up the saved
 * address by it. The status is sent only when a manager saves for later: with the terms as the
 * next page, going on merely keeps the details in the store.
 */
export const step: Omit<RegistrationStepProps, 'intro'> = {
  fields: [
    ...inLetters(
      aadhaarNameFields({
        first: { wrong: 'Please Enter Valid First Name' },
        middle: { wrong: 'Please Enter Valid Middle Name' },
        last: { wrong: 'Please Enter Valid Last Name' },
      }),
    ),
    namePerPan('Name (as per PAN) *'),
    birthDateField('dob', 'Date Of Birth*', { missing: 'Please select valid date' }),
    emailField('email', 'Email *', { wrong: 'Please Enter Valid Email Address' }),
    ...pincodeFields('pincode', 'Pincode *', { pincodeRole: 'dma' }),
    consentField,
  ],
  email: { name: 'email', verified: 'is_email_verified', type: 'individual' },
  status: DmaStatus.CL1,
  next: 'termsConditions',
};

/** The person who registers as an individual. */
export default function AddYourDetailsScreen() {
  const t = useT();
  const wide = useWide();
  // A dmaId in the flow means that a manager is adding somebody else.
  const adding = useAppSelector(state => Boolean(state.users.dmaFlow?.dmaId));
  usePageReport('add_DMA_personal_details');
  // An undefined header lets RegistrationStep fall back on its own, which has only a back button;
  // a manager's goes back to the teams instead.
  return (
    <RegistrationStep
      {...step}
      header={adding ? <PageHeader name="Add DMA" back={() => go(paths.teams)} /> : undefined}
      intro={
        <>
          {(adding || wide) && <p className="registration-band">{t('Enter DMA Detail')}</p>}
          {adding ? <p>{t('Please add DMA name as per Aadhaar')}</p> : <h2>{t('Add Your Personal Info')}</h2>}
        </>
      }
    />
  );
}
