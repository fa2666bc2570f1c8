import { createApiThunk } from '../../http/createApiThunk';
import { insurance, realEstate } from '../../http/moduleMethods';

type Method = Parameters<typeof insurance>[0];
type Options = Parameters<typeof createApiThunk>[3];

/** Rows whose name and path begin with the module that answers them. */
const rowsOf =
  (module: string, methods: typeof insurance) =>
  <Payload = unknown>(name: string, method: Method, path: string, options?: Options) =>
    createApiThunk<Payload>(`${module}/${name}`, methods(method), `${module}/${path}`, options);

export const insuranceRow = rowsOf('insurance', insurance);
export const realEstateRow = rowsOf('realestate', realEstate);

/** For a save: the server's own words are told for a success, too. */
export const saved = { toasts: 'all' } as const;
