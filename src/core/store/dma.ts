import { createAction, createSlice } from '@reduxjs/toolkit';
import type { Owners } from './owners';
import { putAll, putInto, resetAll } from './put';

/** Paging, search and filters of the DMA lists. */
export interface DmaState {
  defaultPageSize: number;
  defaultPageId: number;
  pageSize: number;
  pageId: number;
  searchTerm: string;
  dmaType: string | number | null;
  dmaRel: string | number | null;
  dmaRm: string | number | null;
  dmaCity: string | number | null;
  dmafrom: string;
  dmato: string;
  payoutProduct: string | number;
  payoutfrom?: string | number;
  payoutto?: string | number;
  moduleTabsSegment?: { moduleName: string; segmentName: string };
}

export const dmaOwners: Owners<DmaState> = {
  defaultPageSize: 'list',
  defaultPageId: 'list',
  pageSize: 'list',
  pageId: 'list',
  searchTerm: 'list',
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
  defaultPageSize: 10,
  defaultPageId: 1,
  pageSize: 10,
  pageId: 1,
  searchTerm: '',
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
    paginationSize: putKeys('pageSize', 'pageId', 'searchTerm'),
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

export const { paginationSize: dmaPaginationSize, dmaFilter, manageTabSegment } = dma.actions;
