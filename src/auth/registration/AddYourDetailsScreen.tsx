import { go } from '../../core/address';
import { check, required } from '../../core/form/rules';
import { paths } from '../../core/paths';
import { useAppSelector } from '../../core/store/store';
import { DmaStatus } from '../../core/tables/dmaStatus';
import { ageInYears, dayInIndia } from '../../core/text/dates';
import { useT } from '../../core/text/text';
import { PageHeader } from '../../ui/kit/PageHeader';
import { useWide } from '../../ui/kit/useWide';
import { usePageReport } from '../../ui/screens/usePageReport';
import { aadhaarName, consentField, emailField, namePerPan, pincodeFields } from './fields';
import { RegistrationStep, type RegistrationStepProps } from './RegistrationStep';

const today = () => dayInIndia() as string;

const step: Omit<RegistrationStepProps, 'intro'> = {
  fields: [
    ...aadhaarName('Please Enter Valid First Name', 'Please Enter Valid Last Name'),
    namePerPan('Name (as per PAN) *'),
    {
      name: 'dob',
      kind: 'date',
      label: 'Date Of Birth*',
      start: ({ dob }) => dob && dayInIndia(dob as string),
      rules: [
        required('Please select valid date'),
        check(day => String(day) <= today(), 'Date cannot be in the future'),
        check(day => ageInYears(String(day)) >= 18, 'Age must be 18 or older'),
      ],
    },
    emailField('email', 'Email *', 'Email is Required', 'Please Enter Valid Email Address'),
    ...pincodeFields('Pincode *', 'Pin Code Number is Required'),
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
  const adding = useAppSelector(state => Boolean(state.users.dmaFlow?.dmaId));
  usePageReport('add_DMA_personal_details');
  return (
    <RegistrationStep
      {...step}
      header={
        adding ? <PageHeader name="Add DMA" backButton needArrow needArrowOnClick={() => go(paths.teams)} /> : undefined
      }
      intro={
        <>
          {(adding || wide) && <p className="registration-band">{t('Enter DMA Detail')}</p>}
          {adding ? <p>{t('Please add DMA name as per Aadhaar')}</p> : <h2>{t('Add Your Personal Info')}</h2>}
        </>
      }
    />
  );
}
