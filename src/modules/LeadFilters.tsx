import { useState } from 'react';
import { goBack, returnTo } from '../core/address';
import { type Filter, FilterPage } from '../ui/lists/FilterPage';
import type { ChosenFilters } from './chosenFilters';

interface LeadFiltersProps {
  /** Made for each visit, so that its lists are new ones. */
  filters: () => readonly Filter[];
  chosen: ChosenFilters;
  /** The list that the filters narrow. */
  listPath: string;
}

export function LeadFilters({ filters, chosen, listPath }: LeadFiltersProps) {
  const [menu] = useState(filters);
  const [record] = useState(() => chosen.get().values);
  return (
    <FilterPage
      filters={menu}
      record={record}
      keep={chosen.keep}
      apply={() => {
        chosen.apply();
        returnTo(listPath);
      }}
      clear={chosen.clear}
      leave={goBack}
    />
  );
}
