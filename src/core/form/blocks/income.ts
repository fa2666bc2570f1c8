import { ask } from '../../http/ask';
import { firstMatches, searchCompanies } from '../../requests/lookups';
import { Regex } from '../../tables/patterns';
import { matches } from '../rules';
import { called, type More, textField } from './text';

/** Whole rupees, more than none. */
export const amountField = (name: string, label: string, more?: More) =>
  textField(name, label, {
    kind: 'amount',
    formats: [
      matches(Regex.ALLOWNUMBERS, `${called(label)} should be number`),
      matches(Regex.GREATER_THAN_ZERO, `${called(label)} should be greater than zero`),
    ],
    ...more,
  });

/** An employer: found by its name, or typed where nobody knows it. */
export const companyField = (name = 'company_name', label = 'Company Name *', more?: More) =>
  textField(name, label, {
    kind: 'search',
    searchHint: 'Search Company by “Name”',
    search: async typed =>
      (await ask(searchCompanies, { param: firstMatches(typed), loader: false, anywhere: true }))?.companyListData,
    ...more,
  });

/** What most lenders ask of somebody who works for a salary. */
export const incomeFields = () => [
  amountField('net_monthly_income', 'Net Monthly Income *', { missing: 'Net Monthly Income is a required field' }),
  companyField(),
];
