import { useCallback, useMemo, useState } from 'react';
import type { Id } from '../../core/records/common';
import { useT } from '../../core/text/text';
import { CheckboxField } from '../kit/fields/CheckboxField';

export interface Selection {
  /** In the order of the list, each once, though several of its rows may share it. */
  chosen: readonly Id[];
  has: (id: Id) => boolean;
  toggle: (id: Id) => void;
  isAll: boolean;
  toggleAll: () => void;
  clear: () => void;
}

interface SelectionOptions {
  /** Choices outlast another search, and "Select All" means the rows at hand, not those of later pages. */
  lasting?: true;
}

/** What is chosen of a list that comes page by page. Rows without an id can't be. */
export function useSelection<Row>(
  rows: readonly Row[],
  idOf: (row: Row) => Id | undefined,
  { lasting }: SelectionOptions = {},
): Selection {
  const [{ all, but }, set] = useState({ all: false, but: new Set<Id>() });
  // biome-ignore lint/correctness/useExhaustiveDependencies: where a row has its id never changes
  const listed = useMemo(() => [...new Set(rows.map(idOf).filter(id => id !== undefined))], [rows]);
  // Both change no sooner than what they say: cards that got them are not drawn for nothing.
  const has = useCallback((id: Id) => all !== but.has(id), [all, but]);
  const toggle = useCallback(
    (id: Id) =>
      set(({ all, but }) => {
        const next = new Set(but);
        if (!next.delete(id)) next.add(id);
        return { all, but: next };
      }),
    [],
  );
  const isAll = listed.length > 0 && listed.every(has);

  const toggleAll = () => {
    if (!lasting) set({ all: !isAll, but: new Set() });
    else set({ all, but: new Set(isAll ? [] : [...but, ...listed]) });
  };

  return {
    chosen: lasting ? [...but] : listed.filter(has),
    has,
    toggle,
    isAll,
    toggleAll,
    clear: () => set({ all: false, but: new Set() }),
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
