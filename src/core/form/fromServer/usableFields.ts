import type { LenderFormField } from '../../records/lenderFormField';
import { textOf } from '../../text/words';

/** What has no name can't be kept, and of one name there is one field. */
export const usableFields = (described: unknown) =>
  ([described ?? []].flat() as (LenderFormField | undefined)[])
    .map(field => ({ ...field, name: textOf(field?.name) }))
    .filter(({ name }, at, all) => name && all.findIndex(other => other.name === name) === at);
