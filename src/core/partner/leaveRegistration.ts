import { leaveFor } from '../address';
import { paths } from '../paths';
import type { Id } from '../records/common';
import { endRegistration } from '../store/flows';
import { store } from '../store/store';
import { forgetTyped, ofPartner } from '../store/typedText';
import { isInHand } from '../store/users';

/** Ends a partner's registration: after its last page, a save for later or a decision about him. */
export function leaveRegistration(id: Id | undefined, path: string = paths.teams) {
  store.dispatch(endRegistration(id));
  forgetTyped(ofPartner('', id));
  if (isInHand(id, store.getState().users)) leaveFor(path);
}
