import type { PayloadAction, UnknownAction } from '@reduxjs/toolkit';
import { createAction } from '@reduxjs/toolkit';

/** Heard by every root that belongs to a session. */
export const resetAll = createAction('Reset_all');

/** A plain action of a root: its payload replaces one field. */
export const putInto =
  <State>() =>
  <Key extends keyof State>(key: Key) =>
  (state: object, { payload }: PayloadAction<State[Key]>) => {
    (state as State)[key] = payload;
  };

/** Its payload's keys replace all the named fields: a key that it lacks becomes absent. */
export const putAll =
  <State>() =>
  <Key extends keyof State>(...keys: Key[]) =>
  (state: object, { payload }: PayloadAction<Partial<State>>) => {
    for (const key of keys) (state as Partial<State>)[key] = payload[key];
  };

/**
 * What a root keeps of the catalogue's replies, by request name, so that no root loads the catalogue.
 * A failed request ends without a reply: the keeper then clears what an earlier one stored.
 */
export const keepReplies =
  <State>(keepers: Record<string, (state: State, reply: unknown) => void>) =>
  (state: object, action: UnknownAction) => {
    const keep = keepers[action.type.replace(/\/fulfilled$/, '')];
    keep?.(state as State, action.payload);
  };

export const isReply = (action: UnknownAction) => action.type.endsWith('/fulfilled');
