import { useState } from 'react';
import { goBack, returnTo } from '../../core/address';
import { paths } from '../../core/paths';
import { dmaFilter, resetDmaFilter } from '../../core/store/dma';
import { useAppDispatch, useAppSelector } from '../../core/store/store';
import { FilterPage } from '../../ui/lists/FilterPage';
import { dmaFilters } from './dmaFilters';

/** Narrows the partner lists. What was chosen earlier holds until it is chosen anew; of it days and payouts are shown. */
export default function DmaTeamFilterScreen() {
  const dispatch = useAppDispatch();
  const dma = useAppSelector(state => state.dma);
  const [filters] = useState(dmaFilters);
  const { dmafrom, dmato, payoutProduct, payoutfrom, payoutto } = dma;
  const [shown] = useState({ dmafrom, dmato, payoutProduct, payoutfrom, payoutto });

  return (
    <FilterPage
      filters={filters}
      record={shown}
      apply={changed => {
        dispatch(dmaFilter({ ...dma, ...changed }));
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
