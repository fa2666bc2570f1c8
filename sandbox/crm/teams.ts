import { updateDmaStatus } from '../../src/core/requests/teams';
import { ok, on } from '../backend';
import { personOf } from '../world';

export const answers = [
  on(updateDmaStatus, ({ world, tail, query }) => {
    const person = personOf(world, tail);
    if (person) person.user_status = query.get('status') ?? person.user_status;
    return ok({ message: 'Sent to the business head for approval' });
  }),
];
