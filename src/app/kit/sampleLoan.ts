/*
 * Describes a two-step loan form purely as data, put together from shared field builders, for
 * LoanForm to draw one step at a time. Builders that give several fields are spread into the list,
 * so each step stays one flat list. Conditions and checks read other answers by field name, such
 * as occupation, co and net_monthly_income, so a renamed field has to be renamed there too.
 * LoanForm merges both steps into one record, which is why a name shared by two steps would
 * overwrite the earlier answer.
 */
import { addressFields, isKnownPincode, pincodeFields, sameAddress } from '../../core/form/blocks/address';
import { checkboxField, choiceField, shownWhen, texts } from '../../core/form/blocks/choice';
import { consentField } from '../../core/form/blocks/consent';
import { documentField } from '../../core/form/blocks/document';
import { amountField, incomeFields } from '../../core/form/blocks/income';
import { mobileField } from '../../core/form/blocks/mobile';
import { emailField, personFields } from '../../core/form/blocks/person';
import { textField } from '../../core/form/blocks/text';
import type { Field } from '../../core/form/field';
import { check, exactLength, matches } from '../../core/form/rules';
import { Regex } from '../../core/tables/patterns';

/**
 * Makes a condition for shownWhen that compares the occupation with one kind. The kind has to
 * match the option's text letter for letter: 'Self-employed' shows the business fields, and before
 * a choice is made neither group is shown.
 */
const worksAs =
  (kind: string): Field['when'] =>
  ({ occupation }) =>
    occupation === kind;

/**
 * Names the pincode's city and state after the key, so home('current', 'Current') uses
 * current_city and current_state, and the two addresses don't overwrite each other's.
 */
const home = (key: string, label: string) =>
  addressFields(key, label, { pincode: { kind: 'pincode', cityName: `${key}_city`, stateName: `${key}_state` } });

/**
 * Kept in a constant because the same fields are needed twice: in the step itself and in
 * sameAddress, which is given them along with the permanent ones.
 */
const current = home('current', 'Current');
const permanent = home('permanent', 'Permanent');

/** A made-up loan of two steps: what a whole lender looks like when it is written as data. */
export const sampleLoan: { title: string; fields: Field[] }[] = [
  {
    title: 'Documents',
    fields: [
      documentField('salary_slip', 'Latest Salary Slip *', { maxSize: 2 ** 20 }),
      documentField('statements', 'Bank Statement', { many: true, optional: true }),
      ...pincodeFields('office_pincode', 'Office Pincode *', { missing: 'Office Pincode is Required' }),
      { ...consentField, rules: [] },
      { name: 'code', kind: 'otp', label: 'OTP', maxLength: 4, rules: [exactLength(4, 'Please Enter Valid OTP')] },
    ],
  },
  {
    title: 'Applicant',
    fields: [
      ...personFields('first_name', 'last_name', 'father_first_name', 'father_last_name'),
      ...personFields('phone_no', 'email', 'dob', 'pan_no', 'aadhar_no'),
      choiceField('gender', 'Gender *', texts('Female', 'Male', 'Other'), { kind: 'chips' }),
      ...current,
      ...sameAddress('same', 'Permanent address is the same', current, permanent),
      choiceField('occupation', 'Occupation *', texts('Salaried', 'Self-employed'), { kind: 'radio' }),
      ...shownWhen(
        worksAs('Salaried'),
        ...incomeFields(),
        amountField('emi', 'Monthly EMI', {
          optional: true,
          formats: [
            check(
              (emi, { net_monthly_income }) => Number(emi) < Number(net_monthly_income),
              'EMI should be less than the salary',
            ),
          ],
        }),
        choiceField('paid_by', 'Salary Mode *', texts('Bank', 'Cheque', 'Cash')),
      ),
      ...shownWhen(
        worksAs('Self-employed'),
        textField('business', 'Business *'),
        amountField('turnover', 'Annual Turnover *'),
        textField('gst', 'GST No.', { optional: true, formats: [matches(Regex.GST, 'Please Enter Valid GST No.')] }),
      ),
      ...addressFields('office', 'Office', { pincode: { ask: isKnownPincode } }),
      emailField('office_email', 'Office Email', { optional: true }),
      amountField('loan', 'Loan Amount *'),
      choiceField('tenure', 'Tenure *', texts('12 months', '24 months', '36 months', '60 months')),
      choiceField('purpose', 'Purpose *', texts('Wedding', 'Travel', 'Medical', 'Education'), { kind: 'picker' }),
      choiceField('uses', 'Insurance Wanted *', texts('Life', 'Health', 'Vehicle'), { kind: 'chips', many: true }),
      textField('bank', 'Bank *'),
      textField('account', 'Account No. *', { habits: ['digits'] }),
      textField('ifsc', 'IFSC *', { habits: ['capitals'], maxLength: 11 }),
      {
        name: 'references',
        kind: 'rows',
        label: 'Reference',
        least: 2,
        most: 5,
        row: [textField('name', 'Reference Name *'), mobileField('mobile', 'Reference Mobile No. *')],
      },
      checkboxField('co', 'Do you want to add co-applicant?'),
      {
        name: 'co_applicant',
        kind: 'rows',
        label: 'Co-applicant',
        // Only a co that is exactly true opens these rows; while it is undefined or false they
        // stay hidden.
        when: ({ co }) => co === true,
        row: [
          ...personFields('first_name', 'last_name', 'mobile_no', 'email', 'dob', 'pan_no'),
          ...addressFields('primary', 'Primary'),
        ],
      },
    ],
  },
];
