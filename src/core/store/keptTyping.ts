import type { Values } from '../form/rules';
import { patchDmaFlow, patchLeadFlow, registrationInHand } from './flows';
import type { RootState, Thunk } from './store';
import { dmaInHand, keepTyped } from './users';

/** By form: what its user typed and no server has. Stored on phones. */
export type Typed = Record<string, Values | undefined>;

/** The record that typed text lies in, and goes with. */
export interface TypingOwner {
  /** Whom it is about: what was typed for one is never kept for another. */
  subject: (state: RootState) => string;
  typed: (state: RootState) => Typed | undefined;
  keep: (typed: Typed) => Thunk;
}

export const leadTyping: TypingOwner = {
  subject: ({ lead }) => String(lead.turn),
  typed: ({ lead }) => lead.leadFlowData?.typed,
  keep: typed => patchLeadFlow({ typed }),
};

/** Of a registration that has ended nothing is kept. */
export const partnerTyping: TypingOwner = {
  subject: ({ users }) => `${dmaInHand(users)} ${Boolean(registrationInHand(users))}`,
  typed: ({ users }) => users.dmaFlow?.typed,
  keep: typed => patchDmaFlow({ typed }),
};

export const userTyping: TypingOwner = {
  subject: ({ users }) => String(users.user_details?.id),
  typed: ({ users }) => users.typed,
  keep: typed => dispatch => void dispatch(keepTyped(typed)),
};
