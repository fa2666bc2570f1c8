import { getAt, isEmpty, type Values } from '../../base/values';
import type { LenderFormField } from '../../records/lenderFormField';
import { textOf } from '../../text/words';
import type { Field } from '../field';
import { isSame } from '../retype';

/** The pin codes that bring a city and a state. */
export const pincodes = ['postalCode_currentAddress', 'postalCode_permanentAddress', 'postalCode'];
export const placesOf = (name: string) => (pincodes.includes(name) ? [`${name}_City`, `${name}_State`] : []);

const namesIn = (given: unknown) => [given ?? []].flat().map(textOf);

/** The box that makes one address the same as another; what is typed into the first meanwhile goes into both. */
export function describedAddress(described: readonly LenderFormField[]) {
  const box = described.findLast(({ type, is_current_permanent_address: isIt }) => type === 'checkbox' && isIt);
  const to = namesIn(box?.permanent_address_fields);
  const pairs = namesIn(box?.current_address_fields).flatMap((from, at) => (to[at] ? [[from, to[at]] as const] : []));
  const isTicked = (values: Values) => Boolean(box) && values[box?.name ?? ''] === true;
  const given = (name: string) => described.find(field => field.name === name)?.value;
  const placed = (from: string, name: string, values: Values) =>
    placesOf(name).map((place, at) => [place, getAt(values, placesOf(from)[at] ?? '')]);

  const tick = (ticked: unknown, values: Values): Values =>
    Object.fromEntries(
      ticked
        ? pairs.flatMap(([from, name]) => [[name, getAt(values, from)], ...placed(from, name, values)])
        : to.flatMap(name => [name, ...placesOf(name)].map(own => [own, undefined])),
    );
  const follow =
    (from: string): Field['brings'] =>
    (value, values) =>
      isTicked(values)
        ? Object.fromEntries(
            pairs
              .filter(pair => pair[0] === from)
              .flatMap(([, name]) => [[name, value], ...placed(from, name, values)]),
          )
        : {};
  return {
    /** A record may call two addresses the same that are not: then neither takes the other's place. */
    isContradicted: ({ name, value }: LenderFormField) =>
      name === box?.name &&
      value === true &&
      pairs.some(([from, to]) => !isEmpty(given(to)) && !isSame(given(to), given(from))),
    isLocked: (name: string, values: Values) => to.includes(name) && isTicked(values),
    bringsOf: ({ name }: LenderFormField): Field['brings'] => {
      if (name === box?.name) return tick;
      return pairs.some(([from]) => from === name) ? follow(name) : undefined;
    },
  };
}
