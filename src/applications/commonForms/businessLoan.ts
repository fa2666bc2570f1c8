/*
 * Describes the common form for business loans as data: an office email, addresses whose permanent
 * lines may contain a slash, and the date of incorporation.
 */
import { textField } from '../../core/form/blocks/text';
import { check } from '../../core/form/rules';
import { paths } from '../../core/paths';
import { dayInIndia } from '../../core/text/dates';
import { applicantAddressFields, lineWithSlash } from './addressFields';
import type { CommonForm } from './commonForm';
import { officeEmailFields } from './personalFields';

/**
 * Both date checks compare text, which orders days rightly only when they are written year first
 * with four digits: "0201-04-01" sorts before "1800" and is refused, "1800-01-01" passes.
 */
export const businessLoan: CommonForm = {
  path: paths.businessLoanCommonFields,
  title: 'Business Loan - Common Form',
  personal: officeEmailFields(['smallLetters']),
  address: applicantAddressFields({ permanentFormat: lineWithSlash, habits: ['capitalizeWord'] }),
  lender: [
    textField('date_of_incorporation', 'Date of Incorporation', {
      kind: 'date',
      missing: 'Date of Incorporation is Required',
      formats: [
        // While a year is typed, its first digits make a date already.
        check(day => String(day) >= '1800', 'Please select valid date'),
        check(day => String(day) <= String(dayInIndia()), 'Date cannot be in the future'),
      ],
      emptied: 'wrong',
    }),
  ],
  checksPincode: true,
  // True for whatever error comes, so a draft of the last tab goes without its wrong values.
  draftOmits: () => true,
};
