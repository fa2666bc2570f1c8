import type { Values } from '../../core/base/values';
import { choiceField, optionsOf } from '../../core/form/blocks/choice';
import { companyField } from '../../core/form/blocks/income';
import { textField } from '../../core/form/blocks/text';
import type { Field } from '../../core/form/field';
import { ask } from '../../core/http/ask';
import { rowsIn } from '../../core/http/rowsIn';
import { url } from '../../core/http/url';
import { searchPiramalEmployers } from '../../core/requests/lenders/piramal';
import { getPiramalGrades, type MasterOption } from '../../core/requests/masters';
import { textOf } from '../../core/text/words';

/** The kinds of employers that the lender knows by name. */
const companies = ['LLP', 'OPC', 'PRIVATE_LIMITED', 'PUBLIC_LIMITED', 'UNLISTED_PUBLIC_LIMITED', 'PSU', 'MNC'];
const others = [
  ...['OTHERS', 'INDIVIDUAL', 'PARTNERSHIP', 'PROPRIETORSHIP', 'FOREIGN_COMPANY_NRI'],
  ...['HUF', 'TRUST_NGO', 'SOCIETY'],
];

const isOneOf =
  (...types: string[]) =>
  ({ employerType }: Values) =>
    types.includes(textOf(employerType));

/** Options are kept by the lender's own word for them, where there is one. */
export const codeOf = ({ value_1, id }: MasterOption) => value_1 ?? id;

const grades = optionsOf(getPiramalGrades, () => ({ loader: false }), codeOf, 'value');

async function findEmployers(typed: string, { employerType }: Values) {
  const param = url`/${typed}/${textOf(employerType)}`;
  const reply = await ask(searchPiramalEmployers, { param, loader: false });
  return rowsIn(reply?.employer_list).map(({ id, companyName }) => ({ id, name: textOf(companyName) }));
}

/** The questions about the employer. Which of them are asked goes by the `employerType`. */
export const employerFields = (optional: boolean): Field[] => [
  companyField('company_name_data', 'Company Name *', {
    optional,
    when: isOneOf(...companies),
    search: findEmployers,
    // A name that was typed has no id.
    brings: (_, __, company) => ({ company_id: company?.id }),
  }),
  { name: 'company_id', kind: 'hidden', label: '', when: isOneOf(...companies), sentHidden: true, send: id => id || 0 },
  textField('typed_company', 'Company Name *', {
    optional: true,
    when: isOneOf(...others),
    start: record => record.company_name_data,
  }),
  choiceField('grade', 'Select Grade Type *', grades, {
    optional,
    when: isOneOf('GOVERNMENT'),
    missing: 'grade is a required field',
  }),
];

/** Another kind of employer is another employer. */
export const noEmployer = () => ({
  company_name_data: undefined,
  company_id: undefined,
  typed_company: undefined,
  grade: undefined,
});

/** The company's name goes out under one name, found or typed. What this employer lacks is emptied, or a former one's would stay. */
export const withEmployer = ({ typed_company = '', ...values }: Values): Values => ({
  company_name_data: typed_company,
  grade: '',
  ...values,
});
