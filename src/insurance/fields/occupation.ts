/*
 * Builds the occupation fields of a person in an insurance application. The one flag decides
 * whether they must be filled in, and the company field looks up its suggestions on the server as
 * the user types.
 */
import { chipsField, choices } from '../../core/form/blocks/choice';
import { companyField } from '../../core/form/blocks/income';
import { textField } from '../../core/form/blocks/text';
import { asNumber } from '../../core/form/field';
import { insuranceFields } from '../../core/form/moduleFields';
import { matches } from '../../core/form/rules';
import { ask } from '../../core/http/ask';
import { firstMatches } from '../../core/requests/lookups';
import { searchInsuranceCompanies } from '../../core/requests/modules/lookups';
import { Regex } from '../../core/tables/patterns';

/**
 * Gives undefined instead of a list when the request brings no reply.
 */
const findCompanies = async (typed: string) =>
  (await ask(searchInsuranceCompanies, { param: firstMatches(typed), loader: false }))?.companyListData;

const types = choices({
  salaried: 'Salaried',
  self_employed: 'Self employed',
  business: 'Business',
  professional: 'Professional',
  student: 'Student',
  others: 'Others',
});

/** Only the proposer has to say what he lives on. */
export const occupation = (isProposer: boolean) => {
  const optional = !isProposer;
  // Serves as the format and, for anyone but the proposer, as the whole list of rules too. An
  // untouched description then passes, while an emptied one still gets this message.
  const onlyLetters = matches(Regex.PANVAL, 'Job description should only contain characters and spaces');
  return insuranceFields([
    chipsField('occupation_type', 'Occupation Type *', types, { missing: 'Occupation type is required', optional }),
    textField('job_description', 'Job Description *', {
      missing: 'Job description is required',
      formats: [onlyLetters],
      emptied: 'wrong',
      ...(optional && { rules: [onlyLetters] }),
    }),
    textField('annual_income', 'Annual Income *', {
      kind: 'number',
      missing: 'Annual income is required',
      // Whatever yields no number is sent as 0: '14,50,000' goes as 1450000 and an emptied field
      // as 0.
      send: typed => asNumber(typed) || 0,
      optional,
    }),
    textField('total_work_exp', 'Total Work Experience (Years) *', {
      kind: 'number',
      missing: 'Total work experience is required',
      optional,
    }),
    companyField('company_name', 'Company Name *', {
      missing: 'Company name is required',
      search: findCompanies,
      optional,
    }),
  ]);
};
