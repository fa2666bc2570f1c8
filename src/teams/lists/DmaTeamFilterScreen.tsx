/*
 * Connects the filter form for partners with the store. Applying writes the choices and returns to
 * the list, whose query is built from that same state; clearing and leaving both reset it.
 */
import { useState } from 'react';
import { goBack, returnTo } from '../../core/address';
import { paths } from '../../core/paths';
import { resetDmaFilter, setDmaFilter } from '../../core/store/dma';
import { useAppDispatch, useAppSelector } from '../../core/store/store';
import { besideLists, FilterPage } from '../../ui/lists/FilterPage';
import { dmaFilterFields } from './dmaFilterFields';

/** Narrows the partner lists. What was chosen earlier holds until it is chosen anew, though the page's lists begin empty. */
export default function DmaTeamFilterScreen() {
  const dispatch = useAppDispatch();
  const dma = useAppSelector(state => state.dma);
  // The function itself is passed, so React calls it once and the fields stay the same objects
  // between renders.
  const [filters] = useState(dmaFilterFields);
  const [shown] = useState(() => besideLists(filters, { ...dma }));

  return (
    <FilterPage
      filters={filters}
      record={shown}
      apply={changed => {
        // The earlier state is spread first, so fields that were not changed keep their values.
        dispatch(setDmaFilter({ ...dma, ...changed }));
        returnTo(paths.teamList);
      }}
      clear={() => dispatch(resetDmaFilter())}
      leave={() => {
        dispatch(resetDmaFilter());
        goBack();
      }}
    />
  );
}
