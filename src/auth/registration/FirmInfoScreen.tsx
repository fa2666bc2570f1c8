/*
 * Describes the first page of details for a firm and hands it to RegistrationStep. Its fields are
 * constant, while the status sent with them depends on whether the partner in the store is
 * blacklisted.
 */
import { pincodeFields } from '../../core/form/blocks/address';
import { consentField } from '../../core/form/blocks/consent';
import { emailField, namePerPan } from '../../core/form/blocks/person';
import { textField } from '../../core/form/blocks/text';
import { matches } from '../../core/form/rules';
import { useAppSelector } from '../../core/store/store';
import { DmaStatus } from '../../core/tables/dmaStatus';
import { Regex } from '../../core/tables/patterns';
import { useT } from '../../core/text/text';
import { RegistrationStep, type RegistrationStepProps } from './RegistrationStep';

/**
 * The status is left out of the type because only the component can read it from the store. Naming
 * the contact person as the next page makes RegistrationStep save to the server before it goes on,
 * so a failed save keeps the user here.
 */
export const step: Omit<RegistrationStepProps, 'intro' | 'status'> = {
  fields: [
    textField('firm_name', 'Name of Firm*', {
      missing: 'Firm Name is Required.',
      formats: [matches(Regex.ALLOWCHARANDNUMBER, 'Please Enter Valid Input.')],
    }),
    namePerPan('Name as Per PAN*'),
    emailField('firm_email', 'Firm Email Address*', { missing: 'Firm Email is Required' }),
    ...pincodeFields('pincode', 'Pin Code*', { missing: 'Pincode Number is Required.', pincodeRole: 'dma' }),
    consentField,
  ],
  email: { name: 'firm_email', verified: 'is_firm_email_verified', type: 'firm' },
  next: 'contactPerson',
};

/** The firm that registers. */
export default function FirmInfoScreen() {
  const t = useT();
  const blacklisted = useAppSelector(state => state.users.dmaFlow?.Is_blacklisted);
  // A flag that isn't set counts as not blacklisted, which gives CL2.
  const status = blacklisted ? DmaStatus.BLACKLISTEDFIRM : DmaStatus.CL2;
  return <RegistrationStep {...step} intro={<h2>{t('Firm Info')}</h2>} status={status} />;
}
