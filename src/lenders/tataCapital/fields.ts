import type { Values } from '../../core/base/values';
import { choiceField } from '../../core/form/blocks/choice';
import { companyField } from '../../core/form/blocks/income';
import { nameField, pastDateField } from '../../core/form/blocks/person';
import { textField } from '../../core/form/blocks/text';
import type { Field } from '../../core/form/field';
import { matches, maxLength } from '../../core/form/rules';
import { Regex } from '../../core/tables/patterns';
import { textOf } from '../../core/text/words';
import { incomeField } from '../applicant';
import { lenderList } from '../lenderLists';

// What Tata Capital asks for every kind of loan.

export const customerTypeField = (more?: Partial<Field>) =>
  choiceField('customer_type', 'Customer Type *', lenderList('TATA_CUSTOMER_TYPE', 'value'), more);

export const isCorporate = ({ customer_type }: Values) => customer_type === 'Corporate';

/** For a choice that is settled by what was answered before. */
export const bound = (to: string): Partial<Field> => ({
  start: () => to,
  offers: ({ value }) => value === to,
  readOnly: () => true,
});

/** What a co-applicant can be beside this applicant. */
export const besideApplicant = (applicant: Values) => (isCorporate(applicant) ? bound('Individual') : {});

/** What a co-applicant who was a company himself is asked anew when the applicant becomes one. */
export const besideCompany = (customer_type: unknown) =>
  isCorporate({ customer_type }) ? ['customer_type', 'address_type', 'date_of_incorporation'] : [];

export const gender = choiceField('gender', 'Gender *', lenderList('GENDER', 'value'), {
  missing: 'Gender is Required',
});
export const income = incomeField({});
export const company = companyField();

/** A rate of up to two digits, and two more behind the point. */
export const percentField = (name: string, label: string, called: string) =>
  textField(name, label, {
    kind: 'decimal',
    missing: `${called} is Required`,
    formats: [matches(Regex.ROI_IRR, `Please Enter Valid ${called}`)],
  });

/** The rules of a name that messages call otherwise than its label does. */
export const nameFormats = (called: string) => [
  maxLength(100, `${called} should not be more than 100`),
  matches(Regex.ALLOWONLYCHAR, 'Please Enter Valid Input'),
];

const motherField = (name: string, label: string, called: string) =>
  nameField(name, label, {
    // The lender takes not even a draft without the mother's name.
    rules: nameFormats(called),
    start: record => textOf(record[name]),
  });

export const motherFields = (mother: string): Field[] => [
  motherField('mother_first_name', `${mother} First Name *`, "Mother's First Name"),
  motherField('mother_last_name', `${mother} Last Name *`, "Mother's Last Name"),
];

/** The day on which a company was founded. */
export const incorporationField = (label: string) =>
  pastDateField('date_of_incorporation', label, { missing: 'Date of Incorporation is Required', when: isCorporate });
