/*
 * Connects the general filter page to the consultant filter in the store. Applying saves the
 * choice and goes back, clearing empties the filter but stays, and leaving does both, so a choice
 * that isn't applied is dropped.
 */
import { useState } from 'react';
import { goBack } from '../../core/address';
import type { Values } from '../../core/base/values';
import { setConsultantFilter } from '../../core/store/lead';
import { useAppDispatch, useAppSelector } from '../../core/store/store';
import { FilterPage } from '../../ui/lists/FilterPage';
import { consultantFilterFields } from './consultantFilter';

/** Narrows the consultants of a lender. */
export default function ConsultationFilterScreen() {
  const dispatch = useAppDispatch();
  const lead = useAppSelector(state => state.lead);
  // The initialiser runs once, so the page keeps the record it opened with even when clearing
  // changes the store.
  const [stored] = useState(() => ({ ...lead }));

  const apply = (changed: Values) => {
    // The changed values come last and win over those already stored.
    dispatch(setConsultantFilter({ ...lead, ...changed }));
    goBack();
  };
  const clear = () => void dispatch(setConsultantFilter({}));
  const leave = () => {
    clear();
    goBack();
  };

  return <FilterPage filters={consultantFilterFields} record={stored} apply={apply} clear={clear} leave={leave} />;
}
