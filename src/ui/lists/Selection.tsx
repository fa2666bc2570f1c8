import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import type { Id } from '../../core/records/common';
import { useT } from '../../core/text/text';
import { CheckboxField } from '../kit/fields/CheckboxField';

export interface Selection {
  /** The chosen ids in the order of the list, each once, though several rows may share it. */
  chosen: readonly Id[];
  has: (id?: Id) => boolean;
  toggle: (id: Id) => void;
  isAll: boolean;
  toggleAll: () => void;
  clear: () => void;
}

interface SelectionOptions {
  /** "Select All" means the rows at hand, not those of later pages. */
  atHand?: boolean;
}

interface Ticks {
  /** "Select All" is on: what comes with later pages is ticked, too. A single untick ends that. */
  all: boolean;
  ids: ReadonlyMap<string, Id>;
}

const none: Ticks = { all: false, ids: new Map() };

/** The ids, each once: one reply may have the same id as a number and as a text. */
export const idsByText = (ids: readonly (Id | undefined)[]) =>
  new Map(ids.flatMap(id => (id === undefined || id === '' ? [] : [[String(id), id] as const])));

/** What is chosen of a list that comes page by page. Rows without an id can't be. */
export function useSelection<Row>(
  rows: readonly Row[],
  idOf: (row: Row) => Id | undefined,
  { atHand: onlyAtHand }: SelectionOptions = {},
): Selection {
  const [{ all, ids }, set] = useState(none);
  // biome-ignore lint/correctness/useExhaustiveDependencies: where a row has its id never changes
  const listed = useMemo(() => idsByText(rows.map(idOf)), [rows]);
  const atHand = useRef(listed);
  useEffect(() => {
    atHand.current = listed;
  }, [listed]);
  // `has` and `toggle` change no sooner than what they say: cards that got them are not drawn for nothing.
  const has = useCallback((id?: Id) => id !== undefined && (all || ids.has(String(id))), [all, ids]);
  const toggle = useCallback(
    (id: Id) =>
      set(({ all, ids }) => {
        const next = new Map(all ? atHand.current : ids);
        if (!next.delete(String(id))) next.set(String(id), id);
        return { all: false, ids: next };
      }),
    [],
  );
  const found = [...listed.values()];
  const isAll = found.length > 0 && found.every(has);

  // The list begins anew, and what was ticked in the last one with it.
  if (!rows.length && ids.size) set({ all, ids: none.ids });

  const toggleAll = () => {
    if (!onlyAtHand) set({ all: !isAll, ids: none.ids });
    else set({ all: false, ids: isAll ? none.ids : new Map([...ids, ...listed]) });
  };

  return {
    chosen: found.filter(has),
    has,
    toggle,
    isAll,
    toggleAll,
    clear: () => set(none),
  };
}

/** Stands above the list. Partly ticked when some are chosen. */
export function SelectAll({ selection: { isAll, chosen, toggleAll } }: { selection: Selection }) {
  const t = useT();
  return (
    <CheckboxField isChecked={isAll} indeterminate={!isAll && chosen.length > 0} onChange={toggleAll}>
      {t('Select All')}
    </CheckboxField>
  );
}
