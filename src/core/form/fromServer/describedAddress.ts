/*
 * Finds the checkbox that equates the two addresses and pairs the fields it names by position, pin
 * codes together with their city and state. `twinAddresses` turns the pairs into what fields bring
 * and lock, and `isContradicted` tells whether the box came ticked although the given addresses
 * differ.
 */
import type { LenderFormField } from '../../records/lenderFormField';
import { isYes } from '../../text/numbers';
import { textOf } from '../../text/words';
import { twinAddresses } from '../blocks/address';

/** The pin codes that bring a city and a state. */
export const pincodes = ['postalCode_currentAddress', 'postalCode_permanentAddress', 'postalCode'];
export const placesOf = (name: string) => (pincodes.includes(name) ? [`${name}_City`, `${name}_State`] : []);
const withPlaces = (name: string) => [name, ...placesOf(name)];

const namesIn = (given: unknown) => [given ?? []].flat().map(textOf);

/** The box that makes one address the same as another, where the form has one. */
export function describedAddress(described: readonly LenderFormField[]) {
  const box = described.findLast(({ type, is_current_permanent_address: isIt }) => type === 'checkbox' && isIt);
  const to = namesIn(box?.permanent_address_fields);
  const pairs = namesIn(box?.current_address_fields).flatMap((from, at) => {
    const first = withPlaces(from);
    // Without a partner at the same position a field is left out. A pin code gives three pairs:
    // code, city and state.
    return to[at] ? withPlaces(to[at]).map((name, part) => [first[part] ?? '', name] as const) : [];
  });
  const { differ, ...twins } = twinAddresses(box?.name ?? '', pairs);
  const given = (name: string) => described.find(field => field.name === name)?.value;
  return {
    ...twins,
    isContradicted: (field: LenderFormField) => field === box && isYes(field.value) && differ(given),
  };
}
