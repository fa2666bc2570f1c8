/*
 * Holds what the DMA lists are narrowed by and the remembered half of the Teams tab. The rows of
 * `dmaFilters` give the state its fields, their `list` owner, their empty start and the keys
 * handed to `setDmaFilter`, so a new row reaches all four.
 */
import { createAction, createSlice } from '@reduxjs/toolkit';
import { dmaFilters, type Narrowed, namesOf, toEach } from './filters';
import type { Owners } from './owners';
import { putAll, putInto, resetAll } from './put';

/** By what the DMA lists are narrowed. */
export interface DmaState extends Narrowed<typeof dmaFilters> {
  /** The half of the Teams tab that its user saw last. */
  moduleTabsSegment?: { moduleName: string; segmentName: string };
}

export const dmaOwners: Owners<DmaState> = { ...toEach(dmaFilters, 'list'), moduleTabsSegment: 'list' };

const initialState: DmaState = toEach(dmaFilters, '');

const put = putInto<DmaState>();
const putKeys = putAll<DmaState>();

export const resetDmaFilter = createAction('reset_dma_filter');

export const dma = createSlice({
  name: 'dma',
  initialState,
  reducers: {
    setDmaFilter: putKeys(...namesOf(dmaFilters)),
    setTabsSegment: put('moduleTabsSegment'),
  },
  // `initialState` has no `moduleTabsSegment`, so resetting the filters drops that too.
  extraReducers: build => build.addCase(resetDmaFilter, () => initialState).addCase(resetAll, () => initialState),
});

export const { setDmaFilter, setTabsSegment } = dma.actions;
