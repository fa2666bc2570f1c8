import { checkPincode } from '../../src/core/requests/lookups';
import { ok, on } from '../backend';
import { places } from '../demo/places';

export const answers = [
  on(checkPincode, ({ body }) => {
    const found = places[String(body.pincode)];
    return ok(found && { list: found.map(([Region, State]) => ({ Region, State })) });
  }),
];
