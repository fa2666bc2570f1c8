import { useState } from 'react';
import { Segments } from '../../ui/kit/buttons/Segments';

/** A payout has an entry for each product: the tabs choose whose is shown. `load` brings the newest of it. */
export function useProducts<Entry>(entries: Record<string, Entry> | undefined, load: () => void) {
  const [chosen, choose] = useState<string>();
  const names = Object.keys(entries ?? {});
  const name = names.find(known => known === chosen) ?? names[0];

  const change = (next: string) => {
    choose(next);
    load();
  };

  return {
    name,
    entry: name === undefined ? undefined : entries?.[name],
    tabs: name !== undefined && (
      <Segments segments={names.map(title => ({ name: title, title }))} chosen={name} onChange={change} />
    ),
  };
}
