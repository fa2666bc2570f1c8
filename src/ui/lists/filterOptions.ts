import { noneYet } from '../../core/form/answers';
import { ask } from '../../core/http/ask';
import type { Reply, RequestRow } from '../../core/http/createApiThunk';
import { rowsIn } from '../../core/http/rowsIn';
import { url } from '../../core/http/url';
import type { Id, PersonName } from '../../core/records/common';
import { getFilterSubProducts } from '../../core/requests/catalogue';
import { getFilterCities, realCities } from '../../core/requests/lookups';
import { getManagedDmas } from '../../core/requests/teams';
import { store } from '../../core/store/store';
import { DmaStatus } from '../../core/tables/dmaStatus';
import { textOf } from '../../core/text/words';

interface Found extends PersonName {
  id?: Id;
  ref_id?: Id;
  name?: string;
  category_name?: string;
}

const optionOf = ({ id, ref_id, name, category_name, first_name, last_name }: Found) => ({
  // A lender's row may have an id of its own beside the lender's.
  id: ref_id ?? id ?? '',
  value: textOf(name ?? category_name) || `${textOf(first_name)} ${textOf(last_name)}`,
});

/** What a list can be narrowed to, as the servers know it. */
export const filterOptions =
  <Payload>(row: RequestRow<Payload>, read: (reply: Reply<Payload>) => readonly Found[], param?: string) =>
  async () => {
    const reply = await ask(row, { param, loader: false });
    const found = reply && rowsIn(read(reply)).map(optionOf);
    return found?.length === 0 ? noneYet : found;
  };

export const cityOptions = filterOptions(getFilterCities, ({ data }) => realCities([...rowsIn(data)]));
export const subProductOptions = filterOptions(getFilterSubProducts, ({ list }) => list);

/** The active partners and colleagues below the user. Made for each visit: there may be new ones. */
export const managedOptions = (read: Parameters<typeof filterOptions<{ list: ManagedPerson[] }>>[1]) =>
  filterOptions(
    getManagedDmas,
    read,
    url`?reportingManager=${store.getState().users.user_details?.userId}&status=${DmaStatus.ACTIVE}`,
  );

type ManagedPerson = PersonName & { id: Id; value: string };
