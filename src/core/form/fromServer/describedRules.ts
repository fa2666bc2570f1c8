import { getAt, isEmpty } from '../../base/values';
import type { LenderFormField } from '../../records/lenderFormField';
import { Regex } from '../../tables/patterns';
import { dayInIndia } from '../../text/dates';
import { textOf } from '../../text/words';
import type { Field } from '../field';
import { accepted, check, ifFilled, matches, matchesSource, maxLength, type Rule, required } from '../rules';

/** What one form that the servers describe may have otherwise than another. */
export interface Dialect {
  /** "required": only what must be filled is checked. "plain": of that, only texts and amounts for more than being filled. */
  checks?: 'required' | 'plain';
  /** What a field must match in place of the server's own pattern. */
  patterns?: Patterns;
  /** The lender keeps a draft: what it has can be changed, and goes back as the form holds it, a choice by its id. */
  isDraft?: true;
  /** A text that the server knows can be mended; a choice or a date can't. */
  opensTexts?: true;
  /** What a field has in place of what others of its type have. */
  own?: (field: LenderFormField) => Partial<Field>;
}

type Patterns = (field: LenderFormField) => { pattern: RegExp; message?: string } | undefined;

const rates = ['requested_roi', 'requested_irr'];

/** The servers' own pattern for rates refuses what lenders ask for. */
const ratePattern: Patterns = ({ name, type, is_required }) =>
  is_required && rates.includes(name) && type === 'text' ? { pattern: Regex.ROI_IRR } : undefined;

const comparisons: Record<string, ((own: number, other: number) => boolean) | undefined> = {
  '<': (own, other) => own < other,
  '<=': (own, other) => own <= other,
  '>': (own, other) => own > other,
  '>=': (own, other) => own >= other,
  '==': (own, other) => own === other,
  '===': (own, other) => own === other,
};

/** The digits that a value begins with. */
const whole = (value: unknown) => Number.parseInt(textOf(value), 10);

function comparison(field: LenderFormField, called: string): Rule[] {
  const { test, dependentLevel, dependentParent, dependentParentLabel, checkCondition } = field;
  if (!test || textOf(dependentLevel) !== '0' || !checkCondition || typeof dependentParent !== 'string') return [];
  const message = `${called} should not be more than ${textOf(dependentParentLabel)}`;
  const holds = comparisons[checkCondition] ?? (() => true);
  return [check((value, values) => holds(whole(value), whole(getAt(values, dependentParent))), message)];
}

function format(field: LenderFormField, called: string, { patterns = ratePattern }: Dialect): Rule[] {
  const { name, match_regex } = field;
  if (!match_regex) return [];
  const own = patterns(field);
  const message = own?.message ?? (textOf(field.regex_error_message) || `${called} should be a valid format`);
  if (own) return [matches(own.pattern, message)];
  const rules = matchesSource(match_regex, message);
  if (!rules.length) console.error('This field has a pattern that is none:', name);
  return rules;
}

const isNumber = (called: string) =>
  check(value => isEmpty(value) || Number.isFinite(Number(value)), `${called} must be a number`);

const choices = ['dropdown', 'dropdownSelect', 'dropdownModal'];

function requiredRules(field: LenderFormField, called: string, dialect: Dialect): Rule[] {
  const missing = textOf(field.required_error_message) || `${called} is a required field`;
  if (dialect.checks === 'plain' && !field.is_comma_separated)
    return [required(missing), ...(field.type === 'text' ? format(field, called, dialect) : [])];
  return [...ownRules(field, called, missing, dialect), ...comparison(field, called)];
}

function ownRules(field: LenderFormField, called: string, missing: string, dialect: Dialect): Rule[] {
  const { type = '', max, min } = field;
  const filled = required(missing);
  if (field.is_comma_separated) {
    // An emptied amount counts as none.
    const enough = check(value => Number(value) >= Number(min), `${called} should not be zero or empty`);
    return [isNumber(called), ...(min ? [enough] : []), filled];
  }
  if (choices.includes(type)) return [filled];
  // Two addresses may differ.
  if (type === 'checkbox') return field.is_current_permanent_address ? [] : [accepted(missing)];
  if (type === 'date')
    return [
      required('Date of birth is required'),
      check(day => String(day) <= String(dayInIndia()), `${called} must be in the past`),
    ];
  const tooLong = textOf(field.max_error_message) || `${called} should not more than ${max}`;
  const isTyped = type === 'text' || type === 'number';
  return [filled, ...(isTyped && max ? [maxLength(Number(max), tooLong)] : []), ...format(field, called, dialect)];
}

export function describedRules(field: LenderFormField, dialect: Dialect): Rule[] {
  const label = textOf(field.placeholder) || field.name;
  const called = label.replaceAll('*', '').trim();
  if (field.is_required) return requiredRules(field, called, dialect);
  if (dialect.checks) return [];
  return field.is_comma_separated ? [isNumber(label)] : format(field, label, dialect).map(ifFilled);
}
