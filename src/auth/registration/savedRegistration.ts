import type { Values } from '../../core/base/values';
import { ask } from '../../core/http/ask';
import { url } from '../../core/http/url';
import type { RegisterUser } from '../../core/records/partner';
import { getAssistedRegistration, getRegistration } from '../../core/requests/registration';
import { registrationInHand } from '../../core/store/flows';
import { store, useAppSelector } from '../../core/store/store';
import { dmaInHand } from '../../core/store/users';
import { toLower } from '../../core/text/words';
import { useAnswer } from '../../ui/screens/useReply';

/** The record without what is empty, zero or not ticked. */
const filled = (record: object): RegisterUser =>
  Object.fromEntries(Object.entries(record).filter(([, value]) => value));

/** The servers keep as `managerId` what a save sends as `mangerId`. */
const managerOf = ({ mangerId, managerId }: RegisterUser) => mangerId || managerId;

/** What the server keeps of a registration that a manager began, for another or for this user. */
async function getSavedRegistration() {
  const { users } = store.getState();
  const asked = { param: url`/${dmaInHand(users)}` } as const;
  if (users.dmaFlow?.dmaId) {
    const user = (await ask(getRegistration, asked))?.user;
    return user && filled({ ...user, mangerId: managerOf(user), pan: user.pan_value });
  }
  const user = (await ask(getAssistedRegistration, asked))?.user;
  return user && filled({ ...user, mangerId: managerOf(user) });
}

/** What the server keeps of the registration in hand; nothing for who began to register by himself. */
export function useSavedRegistration() {
  const question = useAppSelector(({ users }) => {
    const { dmaId, isAssited } = users.dmaFlow ?? {};
    return Boolean(dmaId || isAssited) && String(dmaInHand(users));
  });
  return useAnswer(question, getSavedRegistration).reply;
}

/**
 * What a page leaves for the terms, which send it all. An emptied field only empties what the server holds: else there is
 * nothing to send.
 */
export const toSend = (values: Values, saved: RegisterUser = {}): RegisterUser =>
  Object.fromEntries(Object.entries(values).map(([name, value]) => [name, value || saved[name] ? value : undefined]));

/** All that is known of the partner in hand. What was typed here counts before what the server has kept. */
export function knownRegistration(saved?: RegisterUser): RegisterUser {
  const { users } = store.getState();
  const typed = registrationInHand(users);
  const { pan, RegisteredAs } = (users.dmaFlow?.dmaId && users.dmaAbout) || {};
  // Forms of individuals and firms share names: what was saved for the one says nothing in the other.
  const isOther = typed?.entityType && saved?.entityType && typed.entityType !== saved.entityType;
  const known = { ...filled({ pan, entityType: toLower(RegisteredAs) }), ...(!isOther && saved), ...typed };
  // Where no reason was saved there is none to take back.
  if (!known.dma_onboardong_reason && !saved?.dma_onboardong_reason) known.dma_onboardong_reason = undefined;
  return known;
}
