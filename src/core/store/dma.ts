import { createAction, createSlice } from '@reduxjs/toolkit';
import type { Owners } from './owners';
import { putAll, putInto, resetAll } from './put';

/** By what the DMA lists are narrowed. */
export interface DmaState {
  dmaType: string | number | null;
  dmaRel: string | number | null;
  dmaRm: string | number | null;
  dmaCity: string | number | null;
  dmafrom: string;
  dmato: string;
  payoutProduct: string | number;
  payoutfrom?: string | number;
  payoutto?: string | number;
  /** The half of the Teams tab that its user saw last. */
  moduleTabsSegment?: { moduleName: string; segmentName: string };
}

export const dmaOwners: Owners<DmaState> = {
  dmaType: 'list',
  dmaRel: 'list',
  dmaRm: 'list',
  dmaCity: 'list',
  dmafrom: 'list',
  dmato: 'list',
  payoutProduct: 'list',
  payoutfrom: 'list',
  payoutto: 'list',
  moduleTabsSegment: 'list',
};

const initialState: DmaState = {
  dmaType: null,
  dmaRel: null,
  dmaRm: null,
  dmaCity: null,
  dmafrom: '',
  dmato: '',
  payoutProduct: '',
};

const put = putInto<DmaState>();
const putKeys = putAll<DmaState>();

export const resetDmaFilter = createAction('reset_dma_filter');

export const dma = createSlice({
  name: 'dma',
  initialState,
  reducers: {
    dmaFilter: putKeys(
      'dmaType',
      'dmaRel',
      'dmaCity',
      'dmaRm',
      'dmafrom',
      'dmato',
      'payoutto',
      'payoutfrom',
      'payoutProduct',
    ),
    manageTabSegment: put('moduleTabsSegment'),
  },
  extraReducers: build => build.addCase(resetDmaFilter, () => initialState).addCase(resetAll, () => initialState),
});

export const { dmaFilter, manageTabSegment } = dma.actions;
