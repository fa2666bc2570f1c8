import { useState } from 'react';
import { goBack, returnTo } from '../../core/address';
import { paths } from '../../core/paths';
import { leadFilter, resetLeadFilter } from '../../core/store/lead';
import { useAppDispatch, useAppSelector, useRole } from '../../core/store/store';
import { FilterPage } from '../../ui/lists/FilterPage';
import { leadFilters } from './leadFilters';

/** Narrows the lead list. What was chosen earlier holds until it is chosen anew; of it only the days are shown. */
export default function LeadFilterScreen() {
  const dispatch = useAppDispatch();
  const lead = useAppSelector(state => state.lead);
  const role = useRole();
  const [filters] = useState(() => leadFilters(role));
  const { followUpDate, fromDate, toDate } = lead;
  const [days] = useState({ followUpDate, fromDate, toDate });

  return (
    <FilterPage
      filters={filters}
      record={days}
      apply={changed => {
        dispatch(leadFilter({ ...lead, ...changed }));
        returnTo(paths.leadList);
      }}
      clear={() => dispatch(resetLeadFilter())}
      leave={() => {
        dispatch(resetLeadFilter());
        goBack();
      }}
    />
  );
}
