/*
 * Keeps a value in a closure and tells its listeners of changes, which lets React components
 * re-render through `useSignal`.
 */
import { useSyncExternalStore } from 'react';

/** One value that screens watch and code outside them can set. */
export function signal<T>(value: T) {
  const listeners = new Set<() => void>();
  return {
    get: () => value,
    set(next: T) {
      if (Object.is(next, value)) return;
      // Stored before the listeners run, so that their `get` finds the new value.
      value = next;
      for (const tell of listeners) tell();
    },
    subscribe(tell: () => void) {
      listeners.add(tell);
      return () => void listeners.delete(tell);
    },
  };
}

export type Signal<T> = ReturnType<typeof signal<T>>;

export const useSignal = <T>({ subscribe, get }: Signal<T>) => useSyncExternalStore(subscribe, get);
