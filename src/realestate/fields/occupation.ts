/*
 * Builds the form of the customer's income, where the occupation type decides which other fields
 * are asked for. The conditions made by askedOf read that type from the form's values, and some
 * fields add a second condition of their own. Banks and companies are looked up on the server
 * while the user types.
 */
import type { Values } from '../../core/base/values';
import { choices, texts } from '../../core/form/blocks/choice';
import { bankField, companyField } from '../../core/form/blocks/income';
import { textField } from '../../core/form/blocks/text';
import { realEstateFields } from '../../core/form/moduleFields';
import { ask } from '../../core/http/ask';
import { firstMatches } from '../../core/requests/lookups';
import { searchRealEstateBanks, searchRealEstateCompanies } from '../../core/requests/modules/lookups';
import { toUpper } from '../../core/text/words';
import { chips, number, unseen } from './optional';

/**
 * Both searches send the typed text in the same shape, without the loader, which would otherwise
 * get in the way of typing.
 */
const about = (typed: string) => ({ param: firstMatches(typed), loader: false }) as const;
/**
 * Gives undefined when the request brings no reply, so a failed search has to be told from an
 * empty list by whoever calls this.
 */
const findCompanies = async (typed: string) => (await ask(searchRealEstateCompanies, about(typed)))?.companyListData;
const findBanks = async (typed: string) => (await ask(searchRealEstateBanks, about(typed)))?.bankListData;

/**
 * The keys are the values of occupation_type, and askedOf accepts no others, so a renamed key
 * shows up as a type error where it is used.
 */
const types = {
  salaried: 'Salaried',
  self_employed: 'Self employed',
  business: 'Business',
  professional: 'Professional',
};

/**
 * Makes a condition that holds when the occupation type is one of those wanted. For
 * askedOf('self_employed', 'business'), a type of 'business' gives true, while 'salaried' or no
 * type at all gives false.
 */
const askedOf =
  (...wanted: (keyof typeof types)[]) =>
  ({ occupation_type }: Values) =>
    (wanted as unknown[]).includes(occupation_type);

/**
 * An object rather than a bare condition, so that it can be passed as a field's further settings
 * or spread into them.
 */
const salaried = { when: askedOf('salaried') };
/**
 * A bare condition, since the industry and its free text build on it. Professionals are left out:
 * they are asked for a profession instead.
 */
const trading = askedOf('self_employed', 'business');
/**
 * Wider than `trading` by the professionals, who are asked for turnover, profit and tax returns as
 * well.
 */
const selfEmployed = { when: askedOf('self_employed', 'business', 'professional') };

/** What the customer lives on. Nothing has to be filled in. */
export const occupation = realEstateFields([
  chips('occupation_type', 'Occupation Type', choices(types)),
  chips(
    'modeOfSalary',
    'Mode of Salary',
    choices({ bank_transfer: 'Bank Transfer', cash: 'Cash', cheque: 'Cheque' }),
    salaried,
  ),
  bankField('bankName', 'Salary Account Bank Name', {
    search: findBanks,
    optional: true,
    // The mode alone isn't enough: a record may hold 'bank_transfer' beside another occupation
    // type, and then no salary account is asked for.
    when: values => salaried.when(values) && values.modeOfSalary === 'bank_transfer',
  }),
  companyField('company_name', 'Company Name', { search: findCompanies, optional: true, ...salaried }),
  chips(
    'companyType',
    'Company Type',
    texts(
      ...['Central Government', 'HUF', 'LLP', 'Partnership', 'Private Limited', 'Proprietorship', 'Public Limited'],
      ...['Society', 'State Government', 'Trust'],
    ),
  ),
  number('businessSinceInMonth', 'In Business Since (in months)', selfEmployed),
  chips('employmentType', 'Employment Type', choices({ full_time: 'Full Time', part_time: 'Part Time' }), salaried),
  number('annual_income', 'Annual Income', salaried),
  chips(
    'industry',
    'Industry',
    choices({
      commission_agent: 'Commission Agent',
      gems_jewellery: 'Gems and Jewellery',
      hospitality: 'Hospitality',
      manufacturing: 'Manufacturing',
      others: 'Others',
      service: 'Service',
      trading: 'Trading',
    }),
    { when: trading },
  ),
  textField('industryOthers', 'Industry Others', {
    optional: true,
    // Asked only when 'others' is the chosen industry and the industry itself is on show.
    when: values => trading(values) && values.industry === 'others',
  }),
  textField('gstNumber', 'GST Number', {
    optional: true,
    look: 'uppercase',
    // `look` is about how the text appears, so the capitals are made here for the server. Where
    // toUpper gives nothing, null is sent.
    send: typed => toUpper(typed) ?? null,
    ...selfEmployed,
  }),
  number('annualTurnover', 'Annual Turnover', selfEmployed),
  number('netProfit', 'Net Profit', selfEmployed),
  chips(
    'itrFiledInYears',
    'ITR Filed (in years)',
    ['1', '2', '3+'].map((value, at) => ({ id: at + 1, value })),
    selfEmployed,
  ),
  chips(
    'profession',
    'Profession',
    choices({
      architect: 'Architect',
      ca: 'CA',
      doctor: 'Doctor',
      huf: 'HUF',
      lawyer: 'Lawyer',
      others: 'Others',
      trust: 'Trust',
    }),
    { when: askedOf('professional') },
  ),
  number('workExperienceInCurrentCompany', 'Work experience in current company (Years)', salaried),
  number('total_work_exp', 'Total Work Experience (Years)', salaried),
  unseen('job_description'),
  unseen('occupation'),
]);
