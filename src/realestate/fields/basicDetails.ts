import { birthDateField, panField } from '../../core/form/blocks/person';
import { textField } from '../../core/form/blocks/text';
import { realEstateFields } from '../../core/form/moduleFields';
import { matches } from '../../core/form/rules';
import { Regex } from '../../core/tables/patterns';
import { placeFields } from '../../modules/PostOffices';
import { customerMobileField, customerNameField, genderField } from '../../modules/personFields';

const labels = {
  firstName: 'First Name (as per Aadhaar) *',
  middleName: 'Middle Name (as per Aadhaar)',
  lastName: 'Last Name (as per Aadhaar) *',
};

const birthDate = birthDateField('dateOfBirth', 'Date of Birth', {
  missing: 'DOB is required.',
  wrong: 'Please select a valid date',
});
const email = (missing: string) => textField('emailId', 'Email *', { kind: 'email', missing });

/** Who the customer of a new lead is, and where he lives. */
export const newCustomer = realEstateFields([
  textField('firstName', labels.firstName, { missing: 'First name is required' }),
  textField('middleName', labels.middleName, { optional: true }),
  textField('lastName', labels.lastName, { missing: 'Last name is required' }),
  panField('pan', 'PAN', { rules: [matches(Regex.PAN, 'Invalid PAN format')] }),
  genderField('Gender is required'),
  birthDate,
  email('Email is required'),
  ...placeFields(),
]);

/**
 * Who a known customer is. His number is the lead's own; one that can't be right is still to be mended. Of two first names the
 * second one is a middle name.
 */
export const basicDetails = realEstateFields([
  customerNameField('firstName', labels.firstName, 'First Name', { letters: Regex.NAME }),
  customerNameField('middleName', labels.middleName, 'Middle Name', {
    letters: Regex.FAMILY_NAME,
    optional: true,
    wrong: 'Please Enter Valid Middle Name',
  }),
  customerNameField('lastName', labels.lastName, 'Last Name', { letters: Regex.FAMILY_NAME }),
  genderField(),
  panField('pan', 'PAN', { optional: true }),
  birthDate,
  email('Email is Required'),
  customerMobileField('mobileNumber', 'Mobile Number', 'Please Enter a valid Mobile No.', { readOnly: () => true }),
  customerMobileField('alternateMobile', 'Alternate Mobile No.', 'Please Enter Valid Alternate Mobile No.'),
]);
