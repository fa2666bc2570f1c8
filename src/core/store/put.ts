import type { PayloadAction, UnknownAction } from '@reduxjs/toolkit';
import { createAction } from '@reduxjs/toolkit';

/** Resets every root that belongs to a session. */
export const resetAll = createAction('Reset_all');

/** A plain action of a root: its payload replaces one field. */
export const putInto =
  <State>() =>
  <Key extends keyof State>(key: Key) =>
  (state: object, { payload }: PayloadAction<State[Key]>) => {
    (state as State)[key] = payload;
  };

/** An action whose payload's keys replace all the named fields: a key that it lacks becomes absent. */
export const putAll =
  <State>() =>
  <Key extends keyof State>(...keys: Key[]) =>
  (state: object, { payload }: PayloadAction<Partial<State>>) => {
    for (const key of keys) (state as Partial<State>)[key] = payload[key];
  };

/** `asked` is the parameter of the request: mostly the id of its subject. */
// biome-ignore lint/suspicious/noExplicitAny: each keeper names the type of its own reply
type Keeper<State> = (state: State, reply: any, asked: unknown) => void;

/**
 * What a root keeps of the catalogue's replies, by request name, so that no root loads the catalogue.
 * A failed request ends without a reply: the keeper then clears what an earlier one stored.
 */
export const keepReplies =
  <State>(keepers: Record<string, Keeper<State>>) =>
  (state: object, { type, payload, meta }: Reply) =>
    keepers[type.replace(/\/fulfilled$/, '')]?.(state as State, payload, meta?.arg?.param);

interface Reply extends UnknownAction {
  payload?: unknown;
  meta?: { arg?: { param?: unknown } };
}

export const isReply = (action: UnknownAction): action is Reply => action.type.endsWith('/fulfilled');
