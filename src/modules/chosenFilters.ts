import { signal } from '../core/base/signal';
import type { Values } from '../core/base/values';
import type { ModuleSession } from './record';

/**
 * What a module's list is narrowed by. Every choice is kept as it is made, in memory alone; the list goes by them once they
 * are applied, and from then on by each change, until they are cleared.
 */
export function chosenFilters(session: ModuleSession) {
  const none = { values: {} as Values, areApplied: false };
  const filters = signal(none);
  session.subscribe(() => {
    if (!session.get().token) filters.set(none);
  });
  return {
    ...filters,
    keep: (values: Values) => filters.set({ ...filters.get(), values }),
    apply: () => filters.set({ ...filters.get(), areApplied: true }),
    clear: () => filters.set(none),
  };
}

export type ChosenFilters = ReturnType<typeof chosenFilters>;
