/*
 * Describes the common form for personal loans as data: family, qualification and office email,
 * then the addresses, then the tenure alone.
 */
import { paths } from '../../core/paths';
import { getQualifications } from '../../core/requests/masters';
import { applicantAddressFields, lineWithSlash } from './addressFields';
import type { CommonForm } from './commonForm';
import { familyFields, listedField, officeEmailFields } from './personalFields';
import { tenureField } from './tenureField';

/**
 * The empty `star` takes the asterisk off the pin code labels. `namesApplication` makes `saveTab`
 * send the application's id, except with drafts.
 */
export const personalLoan: CommonForm = {
  path: paths.personalLoanCommonFields,
  title: 'Personal Loan - Common Form',
  personal: [
    ...familyFields('Please select Marital Status'),
    listedField('qualification', 'Qualification *', getQualifications, 'Please select Qualification'),
    ...officeEmailFields(['emailSigns', 'smallLetters']),
  ],
  address: applicantAddressFields({ permanentFormat: lineWithSlash, star: '' }),
  lender: [tenureField()],
  namesApplication: true,
  checksPincode: true,
};
