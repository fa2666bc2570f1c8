/**
 * Whose a field of the state is. A lead's and a partner's go when another one is opened; `list`: what a list was searched
 * and filtered for.
 */
export type Owner = 'lead' | 'partner' | 'list' | 'user' | 'device';

/** One row for each field of a root: a new one doesn't compile before it has its owner. */
export type Owners<State> = { readonly [Field in keyof Required<State>]: Owner };

export const fieldsOf = <State extends object>(owners: Owners<State>, ...whose: Owner[]) =>
  (Object.keys(owners) as (keyof State)[]).filter(field => whose.includes(owners[field]));

/** Takes out of a root all that is this owner's. */
export function forget<State extends object>(state: State, owners: Owners<State>, whose: Owner) {
  for (const field of fieldsOf(owners, whose)) delete state[field];
}
