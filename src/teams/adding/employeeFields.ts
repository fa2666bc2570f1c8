import { isEmpty, type Values } from '../../core/base/values';
import { pincodeFields } from '../../core/form/blocks/address';
import { choiceField, optionsOf } from '../../core/form/blocks/choice';
import { mobileField } from '../../core/form/blocks/mobile';
import { emailField } from '../../core/form/blocks/person';
import { textField } from '../../core/form/blocks/text';
import { asNumber, type Field } from '../../core/form/field';
import { atMost, check, matches } from '../../core/form/rules';
import { getRoles } from '../../core/requests/invitations';
import { Regex } from '../../core/tables/patterns';

const both = '2';
const sharesWork = ({ business_type }: Values) => String(business_type) === both;

/** One of the two parts of somebody's work. A total below 100 is told with the same words. */
const part = (name: string, label: string): Field =>
  textField(name, `${label} *`, {
    kind: 'number',
    maxLength: 3,
    missing: `${label} percentage is required.`,
    formats: [
      atMost(99, `${label} percentage cannot be greater than 99`),
      check(
        (_, { self, dma }) => Number(self) + Number(dma) === 100,
        'Total of Self and DMA percentages cannot be greater than 100',
      ),
    ],
    when: sharesWork,
    send: asNumber,
  });

const all: readonly Field[] = [
  textField('ECode', 'Employee Code', { missing: 'Employee ID is Required.' }),
  textField('EmployeeName', 'Employee First Name', {
    missing: 'Employee First Name is Required.',
    formats: [matches(Regex.FULLNAME_WITH_DOT, 'Please Enter Valid First Name.')],
  }),
  textField('LastName', 'Employee Last Name', {
    optional: true,
    formats: [matches(Regex.FULLNAME, 'Please Enter Valid Last Name.')],
  }),
  mobileField('Mobile', 'Mobile', {
    emptied: 'missing',
    formats: [matches(Regex.INDIAN_MOBILE_NUMBERS, 'Please Enter Valid Mobile Number.')],
  }),
  emailField('EMail', 'Email', { missing: 'Email is Required.', wrong: 'Please Enter Valid Email.' }),
  choiceField('Designation', 'Designation *', optionsOf(getRoles, {}, 'id', 'value'), {
    missing: 'Designation is Required.',
    send: asNumber,
  }),
  choiceField(
    'business_type',
    'Business Type *',
    [
      { id: '1', value: 'Self' },
      { id: '0', value: 'DMA' },
      { id: both, value: 'Both' },
    ],
    { kind: 'radio', missing: 'Please choose one of this options.' },
  ),
  part('self', 'Self'),
  part('dma', 'DMA'),
  // The employee's record has no use for the pin code's city and state.
  ...pincodeFields('pincode', 'Pincode *').slice(0, 1),
];

/** The fields that whoever invites chooses, or that the firm's records often have wrong. */
const open = ['LastName', 'Designation', 'business_type'];

/** What is known of an employee stays as it is, also when another kind of business was chosen in between. */
export const employeeFields = (employee: Values): Field[] =>
  all.map(field => ({
    ...field,
    readOnly: () => !open.includes(field.name) && !isEmpty(employee[field.name]),
    ...(field.name === 'business_type' && { brings: () => ({ self: employee.self, dma: employee.dma }) }),
  }));

/** The employee's record goes back whole, with what was added to it. */
export const invitation = (employee: Values, values: Values) => ({
  ...employee,
  self: undefined,
  dma: undefined,
  ...values,
  MiddleName: '',
  dialler_id: isEmpty(employee.dialler_id) ? undefined : Number(employee.dialler_id),
});
