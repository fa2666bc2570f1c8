import { leaveFor } from '../address';
import { paths } from '../paths';
import type { Id } from '../records/common';
import { endRegistration } from '../store/flows';
import { store } from '../store/store';
import { forgetTyped, ofPartner } from '../store/typedText';
import { isInHand } from '../store/users';

/** Leaves nothing of what was typed for a partner's registration. */
export function closeRegistration(id: Id | undefined) {
  store.dispatch(endRegistration(id));
  forgetTyped(ofPartner('', id));
}

/** Leads on from a partner's registration, after its last page or a save for later. */
export function leaveRegistration(id: Id | undefined, path: string = paths.teams) {
  closeRegistration(id);
  if (isInHand(id, store.getState().users)) leaveFor(path);
}
