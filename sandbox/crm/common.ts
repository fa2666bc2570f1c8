import { uploadFile } from '../../src/core/requests/files';
import { saveLenderSpecificDetails } from '../../src/core/requests/lenderForms';
import { checkPincode } from '../../src/core/requests/lookups';
import { ok, on, refuse } from '../backend';

/** Cities and states by pin code; one with two cities, and one that the firm does not serve (see the sandbox's page). */
const places: Record<string, [city: string, state: string][]> = {
  '400001': [['Mumbai', 'Maharashtra']],
  '411001': [['Pune', 'Maharashtra']],
  '411045': [
    ['Pune', 'Maharashtra'],
    ['Baner', 'Maharashtra'],
  ],
  '560001': [['Bengaluru', 'Karnataka']],
  '110001': [['New Delhi', 'Delhi']],
  '380001': [['Ahmedabad', 'Gujarat']],
  '600001': [['Chennai', 'Tamil Nadu']],
  '500001': [['Hyderabad', 'Telangana']],
  '700001': [['Kolkata', 'West Bengal']],
  '744301': [['Car Nicobar', 'Andaman and Nicobar Islands']],
};

/** What forms of every room ask for. */
export const common = [
  on(checkPincode, ({ body }) => {
    const found = places[String(body.pincode)];
    return ok(found && { list: found.map(([Region, State]) => ({ Region, State })) });
  }),
  on(uploadFile, ({ world, body }) => {
    const file = body.profile;
    if (!(file instanceof File)) return refuse('Please choose a file');
    const url = `Document/${Date.now()}-${file.name}`;
    world.files.set(url, file);
    return ok({ url, file: { originalname: file.name } });
  }),
  on(saveLenderSpecificDetails, () => ok({ data: {} })),
];
