/*
 * Describes the common form for home loans as data, with the longest personal tab of these forms:
 * family, dependents, Aadhaar, religion and office email. The addresses take the default look, and
 * the last tab asks for the nature of business and the tenure.
 */
import { aadhaarField } from '../../core/form/blocks/person';
import { textField } from '../../core/form/blocks/text';
import { exactLength, matches } from '../../core/form/rules';
import { paths } from '../../core/paths';
import { getBajajBusinessNatures, getReligions } from '../../core/requests/masters';
import { applicantAddressFields } from './addressFields';
import type { CommonForm } from './commonForm';
import { familyFields, listedField, officeEmailFields } from './personalFields';
import { tenureField } from './tenureField';

/**
 * Without `checksPincode`, `findRefusal` gives '' and asks nothing; without `namesApplication`,
 * `saveTab` leaves the application's id undefined. The pattern handed to `tenureField` needs just
 * one character of whatever kind, so "240" meets it as well as the limit of three.
 */
export const homeLoan: CommonForm = {
  path: paths.homeLoanCommonFields,
  title: 'Home Loan - Common Form',
  personal: [
    ...familyFields('Marital Status is Required'),
    textField('numberOfDependent', 'Number Of Dependent *', {
      kind: 'number',
      missing: 'No of Dependent is Required',
      formats: [exactLength(1, 'No of Dependent should be 1 Digit')],
      emptied: 'wrong',
    }),
    aadhaarField('aadhaar', 'Aadhaar *'),
    listedField('religion', 'Religion *', getReligions, 'Religion is Required'),
    ...officeEmailFields(['smallLetters']),
  ],
  address: applicantAddressFields(),
  lender: [
    listedField(
      'nature_of_business',
      'Nature of Business *',
      getBajajBusinessNatures,
      'Please select Nature Of Business',
    ),
    tenureField(matches(/./, 'Requested Tenure should be 1 Digits')),
  ],
};
