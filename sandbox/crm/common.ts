/*
 * Answers three requests that forms share: looking up a pincode, uploading a file and saving
 * lender details, of which only the upload changes the world.
 */
import { uploadFile } from '../../src/core/requests/files';
import { saveLenderSpecificDetails } from '../../src/core/requests/lenderForms';
import { checkPincode } from '../../src/core/requests/lookups';
import { ok, on, refuse } from '../backend';
import { places } from '../demo/places';

/** What forms of every room ask for. */
export const common = [
  on(checkPincode, ({ body }) => {
    // An unknown pincode is no refusal: found stays undefined and ok is given that instead of a
    // list.
    const found = places[String(body.pincode)];
    return ok(found && { list: found.map(([Region, State]) => ({ Region, State })) });
  }),
  on(uploadFile, ({ world, body }) => {
    const file = body.profile;
    if (!(file instanceof File)) return refuse('Please choose a file');
    // The time before the name keeps two uploads of one name apart. The same text is the key in
    // world.files and the url in the answer.
    const url = `Document/${Date.now()}-${file.name}`;
    world.files.set(url, file);
    return ok({ url, file: { originalname: file.name } });
  }),
  on(saveLenderSpecificDetails, () => ok({ data: {} })),
];
