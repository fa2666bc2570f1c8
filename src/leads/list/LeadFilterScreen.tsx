/*
 * Lets the user edit the lead list's filter, which lives in the store's `lead` state. Applying
 * writes the changes there and returns to the list; clearing or leaving resets it.
 */
import { useState } from 'react';
import { goBack, returnTo } from '../../core/address';
import { paths } from '../../core/paths';
import { resetLeadFilter, setLeadFilter } from '../../core/store/lead';
import { useAppDispatch, useAppSelector, useRole } from '../../core/store/store';
import { besideLists, FilterPage } from '../../ui/lists/FilterPage';
import { leadFilterFields } from './leadFilterFields';

/** Narrows the lead list. What was chosen earlier holds until it is chosen anew, though lists of choices begin empty. */
export default function LeadFilterScreen() {
  const dispatch = useAppDispatch();
  const lead = useAppSelector(state => state.lead);
  const role = useRole();
  // Built once per mount, so later changes in the store don't rebuild the form under the user's
  // hands.
  const [filters] = useState(() => leadFilterFields(role));
  const [shown] = useState(() => besideLists(filters, { ...lead }));

  return (
    <FilterPage
      filters={filters}
      record={shown}
      apply={changed => {
        // Spread over the current state, so filters that were not touched keep their values.
        dispatch(setLeadFilter({ ...lead, ...changed }));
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
