/*
 * Turns one question of the professional details form into the list of rules its answer must pass.
 * Optional questions get format rules alone, each wrapped by `ifFilled`. Required ones are looked
 * up by name in `known` first; the others get rules from their pincode flag, their name among the
 * amounts and their pattern.
 */
import { isEmpty } from '../../core/base/values';
import { atLeast, atMost, check, ifFilled, matches, matchesSource, type Rule, required } from '../../core/form/rules';
import type { ProfessionalField } from '../../core/records/lead';
import { AmountFieldNames } from '../../core/tables/amountFields';
import { Regex } from '../../core/tables/patterns';

/**
 * The test for emptiness is needed because `Number('')` is 0 and would pass as a number.
 */
const isNumber = (message: string) => check(value => !isEmpty(value) && Number.isFinite(Number(value)), message);

/** Compares two answers, as soon as both are filled in. */
const compared = (other: string, holds: (own: number, other: number) => boolean, message: string) =>
  check((value, values) => {
    // A blank answer becomes 0 or NaN, and then the rule holds, so a half-filled form shows no
    // mismatch. With profit 500 and turnover 300 the comparison runs, and 500 <= 300 fails.
    const [own, given] = [Number(value), Number(values[other])];
    return !own || !given || holds(own, given);
  }, message);

const numbersOnly = isNumber('This field required only numbers');
const years = (called: string) => atMost(999, `${called} max of 3 digits`);

type RulesOf = (called: string, filled: Rule) => Rule[];

const income: RulesOf = (called, filled) => [numbersOnly, filled, atLeast(1, `${called} should be greater than zero`)];

/** The rules of questions that the app knows by name, where they must be answered. */
const known: Record<string, RulesOf | undefined> = {
  company_pincode: (_, filled) => [filled, matches(Regex.PINCODE, 'Pin Code should be exactly 6 digits')],
  net_monthly_income: income,
  annual_turnover: income,
  net_profit: (called, filled) => [
    filled,
    compared('annual_turnover', (own, all) => own <= all, `${called} should not be more than Annual Turnover`),
  ],
  // The mirrored rule stands on the other field too: total 3 with current 5 fails on both.
  total_work_experience: (called, filled) => [
    filled,
    years(called),
    compared(
      'work_experience_in_current_company',
      (all, current) => all >= current,
      `${called} should not be less than Work experience in current company`,
    ),
  ],
  work_experience_in_current_company: (called, filled) => [
    filled,
    years(called),
    compared(
      'total_work_experience',
      (current, all) => current <= all,
      `${called} should not be more than Total work experience`,
    ),
  ],
};

/**
 * These names change only the wording of the message; the pattern of the field still does the
 * checking.
 */
const inYears = ['in_business_since', 'current_residence_stability'];

function optionalRules({ name, placeholder = name, match_regex }: ProfessionalField) {
  if (AmountFieldNames.includes(name)) return [isNumber(`${placeholder} must be a number`)];
  return match_regex ? matchesSource(match_regex, `${placeholder} should be a valid format`) : [];
}

/** `called` is the question without its asterisk. */
export function professionalRules(field: ProfessionalField, called: string): Rule[] {
  // The order of the cases matters. A name in `known` wins over the flags, a required pincode
  // outside `known` gets no rules here, and an amount is checked as a number even if it has a
  // pattern. Dropdowns need only be filled, whatever their pattern.
  const { name, type = '', is_required, is_pincode, match_regex } = field;
  if (!is_required) return optionalRules(field).map(ifFilled);
  const filled = required(`${called} is a required field`);
  const own = known[name];
  if (own) return own(called, filled);
  if (is_pincode) return [];
  if (AmountFieldNames.includes(name)) return [numbersOnly, filled];
  if (!match_regex || type.startsWith('dropdown')) return [filled];
  const format = type === 'number' && inYears.includes(name) ? 'max of 3 digits' : 'should be a valid format';
  return [filled, ...matchesSource(match_regex, `${called} ${format}`)];
}
