import { url } from '../../core/http/url';
import { getAssistedRegistration, getRegistration } from '../../core/requests/registration';
import { store } from '../../core/store/store';
import type { RegisterUser } from '../../core/store/users';

/** Without what is empty, zero or not ticked. */
export const filled = (record: object): RegisterUser =>
  Object.fromEntries(Object.entries(record).filter(([, value]) => value));

/** What the server keeps of a registration that a manager began, for another or for this user. */
export async function getSavedRegistration() {
  const { dmaId, isAssited, id } = store.getState().users.dmaFlow ?? {};
  if (dmaId) {
    const reply = await store.dispatch(getRegistration({ param: url`/${dmaId}` })).unwrap();
    return reply?.status ? filled({ ...reply.user, pan: reply.user.pan_value }) : undefined;
  }
  if (!isAssited) return undefined;
  const reply = await store.dispatch(getAssistedRegistration({ param: url`/${id}` })).unwrap();
  return reply?.status ? filled({ ...reply.user, mangerId: reply.user.managerId }) : undefined;
}
