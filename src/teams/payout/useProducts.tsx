import { useState } from 'react';
import { Segments } from '../../ui/kit/buttons/Segments';

/**
 * A payout has an entry for each product: the tabs choose whose is shown, and `load` brings the newest of it. Until one is
 * chosen the `last` one of an earlier visit shows.
 */
export function useProducts<Entry>(
  entries: Record<string, Entry> | undefined,
  load: (name: string) => void,
  last?: string,
) {
  const [chosen, choose] = useState<string>();
  const names = Object.keys(entries ?? {});
  const name = names.find(known => known === (chosen ?? last)) ?? names[0];

  const change = (next: string) => {
    choose(next);
    load(next);
  };

  return {
    name,
    entry: name === undefined ? undefined : entries?.[name],
    tabs: name !== undefined && (
      <Segments segments={names.map(title => ({ name: title, title }))} chosen={name} onChange={change} />
    ),
  };
}
