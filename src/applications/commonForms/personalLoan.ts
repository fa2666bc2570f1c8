import { choiceField } from '../../core/form/blocks/choice';
import { paths } from '../../core/paths';
import { getQualifications } from '../../core/requests/masters';
import { addressFields, lineWithSlash } from './addressFields';
import type { CommonForm } from './commonForm';
import { familyFields, listed, officeEmailFields } from './personalFields';
import { tenureField } from './tenureField';

export const personalLoan: CommonForm = {
  path: paths.personalLoanCommonFields,
  title: 'Personal Loan - Common Form',
  personal: [
    ...familyFields('Please select Marital Status'),
    choiceField('qualification', 'Qualification *', listed(getQualifications), {
      missing: 'Please select Qualification',
    }),
    ...officeEmailFields(['emailSigns', 'smallLetters']),
  ],
  address: addressFields({ permanentFormat: lineWithSlash, star: '' }),
  lender: [tenureField()],
  namesApplication: true,
  isOfHdfc: true,
};
