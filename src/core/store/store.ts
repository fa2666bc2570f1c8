import { combineReducers, configureStore } from '@reduxjs/toolkit';
import { useDispatch, useSelector } from 'react-redux';
import { settings } from '../settings';
import { app, appOwners } from './app';
import { dma, dmaOwners } from './dma';
import { asRestored, lead, leadOwners } from './lead';
import { oneTimeScreen, oneTimeScreenOwners } from './oneTimeScreen';
import type { Owners } from './owners';
import { pageState, savePageState } from './pageState';
import { keepSnapshot, restore } from './snapshot';
import { users, usersOwners } from './users';

export const reducer = combineReducers({
  app: app.reducer,
  oneTimeScreen: oneTimeScreen.reducer,
  users: users.reducer,
  lead: lead.reducer,
  dma: dma.reducer,
  pageState: pageState.reducer,
});

export type RootState = ReturnType<typeof reducer>;

type Owned = Omit<RootState, 'pageState'>;

/** Whose each field of the state is. What screens hand on in `pageState` is the user's. */
export const owners: { [Root in keyof Owned]: Owners<Owned[Root]> } = {
  app: appOwners,
  oneTimeScreen: oneTimeScreenOwners,
  users: usersOwners,
  lead: leadOwners,
  dma: dmaOwners,
};

if (!settings.STATE_ENCRYPTION_KEY) throw new Error('No secret key was provided: set STATE_ENCRYPTION_KEY.');

const kept = restore(reducer(undefined, { type: 'start' }), owners);

export const store = configureStore({
  reducer,
  preloadedState: { ...kept, lead: asRestored(kept.lead) },
  // Forms and files travel in request actions, and the development checks cost more than they find here.
  middleware: defaults => defaults({ serializableCheck: false, immutableCheck: false }),
});

export type AppDispatch = typeof store.dispatch;

/** What is dispatched to act on the state as it stands then. */
export type Thunk<Result = void> = (dispatch: AppDispatch, getState: () => RootState) => Result;

export const snapshot = keepSnapshot(store.getState, owners);

let savedPages = store.getState().pageState;
store.subscribe(() => {
  snapshot.schedule();
  const { pageState: pages } = store.getState();
  if (pages !== savedPages) savePageState(pages);
  savedPages = pages;
});

export const useAppDispatch = useDispatch.withTypes<AppDispatch>();
export const useAppSelector = useSelector.withTypes<RootState>();

/** The user's first role decides what he sees. */
export const useRole = () => useAppSelector(state => state.users.user_details?.roleType?.[0]) ?? '';
