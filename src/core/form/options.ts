import { getAt, isEmpty, type Values } from '../base/values';
import type { Option } from '../records/common';
import { answerOf, askOnce, hasFailed } from './answers';
import type { Field } from './field';

/** Some servers keep as a number what the options know as a text. */
export const isOption = ({ id }: Option, value: unknown) => String(id) === String(value ?? '');

/** What the options depend on; nothing as long as a part of it is not chosen. */
export function optionsKey({ optionsBy = [], list }: Field, values: Values) {
  const given = optionsBy.map(name => [name, getAt(values, name)]);
  if (list) given.push(['list', list(values)]);
  return given.every(([, value]) => value) ? JSON.stringify(Object.fromEntries(given)) : undefined;
}

export async function askOptions({ options }: Field, key?: string) {
  if (typeof options === 'function' && key !== undefined) await askOnce(() => options(JSON.parse(key)), key, options);
}

const listOf = (field: Field, values: Values) =>
  typeof field.options === 'function'
    ? answerOf<readonly Option[]>(field.options, optionsKey(field, values) ?? '')
    : field.options;

/** What a field offers, as far as it is known by now. */
export function knownOptions(field: Field, values: Values): readonly Option[] {
  const { offers } = field;
  const all = listOf(field, values) ?? keptOption(field, values) ?? [];
  return offers ? all.filter(option => offers(option, values)) : all;
}

/** Whether the list that a choice is named by has not come, or failed to. */
export const isAwaited = (field: Field, values: Values) =>
  typeof field.options === 'function' && !listOf(field, values);

/** Whether what a field offers could not be loaded. */
export const isMissed = (field: Field, values: Values) =>
  typeof field.options === 'function' && hasFailed(field.options, optionsKey(field, values) ?? '');

/** Whether a single choice is no longer on offer. The user sees none then. An empty list says nothing. */
export const isWithdrawn = (field: Field, values: Values) =>
  !field.many && !field.keepsUnlisted && Boolean(listOf(field, values)?.length) && !chosenOption(field, values);

/** A saved choice stands for a list that has not come. */
function keptOption({ name, keepsText }: Field, values: Values): readonly Option[] | undefined {
  const value = getAt(values, name) as string;
  return keepsText && !isEmpty(value) ? [{ id: value, value }] : undefined;
}

export const chosenOption = (field: Field, values: Values) =>
  knownOptions(field, values).find(option => isOption(option, getAt(values, field.name)));
