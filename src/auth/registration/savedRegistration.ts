import { url } from '../../core/http/url';
import type { RegisterUser } from '../../core/records/partner';
import { getAssistedRegistration, getRegistration } from '../../core/requests/registration';
import { registrationInHand } from '../../core/store/flows';
import { store } from '../../core/store/store';
import { toLower } from '../../core/text/words';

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

/** All that is known of the partner in hand. What was typed here counts before what the server has kept. */
export function knownRegistration(saved?: RegisterUser): RegisterUser {
  const { users } = store.getState();
  const typed = registrationInHand(users);
  const { pan, RegisteredAs } = (users.dmaFlow?.dmaId && users.dmaAbout) || {};
  // Forms of individuals and firms share names: what was saved for the one says nothing in the other.
  const isOther = typed?.entityType && saved?.entityType && typed.entityType !== saved.entityType;
  return { ...filled({ pan, entityType: toLower(RegisteredAs) }), ...(!isOther && saved), ...typed };
}
