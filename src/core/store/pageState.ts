import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

/** What one screen hands to the next, by screen key; it survives a reload and signing out. */
type PageState = Record<string, Record<string, unknown> | undefined>;

const deviceKey = 'pageState';

/** Older releases left here what was said of customers. */
const retired = ['getCommentsRealEstate', 'ActivitiesRealEstate'];

function load(): PageState {
  try {
    const stored = JSON.parse(localStorage.getItem(deviceKey) ?? '{}');
    if (typeof stored !== 'object' || !stored || Array.isArray(stored)) return {};
    const kept = Object.entries(stored).filter(([key]) => !retired.includes(key));
    const pages = Object.fromEntries(kept) as PageState;
    if (kept.length < Object.keys(stored).length) savePageState(pages);
    return pages;
  } catch (error) {
    console.error('Failed to load state from localStorage', error);
    return {};
  }
}

/** Stored on phones as plain JSON, beside the encrypted snapshot. */
export function savePageState(state: PageState) {
  try {
    localStorage.setItem(deviceKey, JSON.stringify(state));
  } catch (error) {
    console.error('Failed to save state to localStorage', error);
  }
}

export const pageState = createSlice({
  name: 'pageState',
  initialState: load,
  reducers: {
    setPageState(state, { payload }: PayloadAction<{ pageKey: string; data: Record<string, unknown> }>) {
      state[payload.pageKey] = payload.data;
    },
    clearPageState(state, { payload }: PayloadAction<string>) {
      delete state[payload];
    },
    /** Signing out leaves the pages to their user; anybody else who signs in finds none. */
    ownPages: (state, { payload: id }: PayloadAction<number | undefined>) =>
      state.owner?.id === id ? state : { owner: { id } },
  },
});

export const { setPageState, clearPageState, ownPages } = pageState.actions;
