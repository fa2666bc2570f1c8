/*
 * Describes the common form for loans against property as data, from the shared email, address and
 * tenure fields.
 */
import { paths } from '../../core/paths';
import { applicantAddressFields } from './addressFields';
import type { CommonForm } from './commonForm';
import { officeEmailFields } from './personalFields';
import { tenureField } from './tenureField';

export const propertyLoan: CommonForm = {
  path: paths.lapCommonFields,
  title: 'Loan Against Property - Common Form',
  personal: officeEmailFields(['emailSigns', 'smallLetters']),
  address: applicantAddressFields(),
  lender: [tenureField()],
  // A draft keeps a value whose error is of the type "refused" and leaves out the other wrong
  // ones.
  draftOmits: ({ type }) => type !== 'refused',
};
