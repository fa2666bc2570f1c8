import { aadhaarName, consentField, emailField } from '../../core/form/personFields';
import { exactLength, matches, required } from '../../core/form/rules';
import { DmaStatus } from '../../core/tables/dmaStatus';
import { Regex } from '../../core/tables/patterns';
import { useT } from '../../core/text/text';
import { RegistrationStep, type RegistrationStepProps } from './RegistrationStep';

const step: Omit<RegistrationStepProps, 'intro'> = {
  fields: [
    ...aadhaarName('Please Enter Valid Input', 'Please Enter Valid Middle Name', 'Please Enter Valid Input'),
    {
      name: 'contact_person_mobile',
      kind: 'number',
      label: 'Mobile Number *',
      habits: ['mobile'],
      rules: [
        required('Contact Person Mobile is Required'),
        exactLength(10, 'Mobile No. Should Be 10 Digits.'),
        matches(Regex.INDIAN_MOBILE_NUMBERS, 'Please Enter Valid Input'),
      ],
    },
    emailField(
      'contact_person_email',
      'Email Address *',
      'Contact Person Email is Required',
      'Please Enter Valid Email',
    ),
    consentField,
  ],
  email: { name: 'contact_person_email', verified: 'is_email_verified', type: 'firm-contact-person' },
  status: DmaStatus.CL3,
  next: 'termsConditions',
};

/** Who speaks for the firm that registers. */
export default function ContactPersonScreen() {
  const t = useT();
  return <RegistrationStep {...step} intro={<h2>{t('Add Contact Person’s Info')}</h2>} />;
}
