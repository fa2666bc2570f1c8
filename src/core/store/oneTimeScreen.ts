/*
 * Holds the chosen language and whether the start was passed, each set by its own action. There is
 * no case for `resetAll`, which `forgetSession` dispatches; with one, both would be lost whenever
 * a session ends.
 */
import { createSlice } from '@reduxjs/toolkit';
import type { Owners } from './owners';
import { putInto } from './put';

export interface Language {
  id: number;
  code: string;
  name: string;
}

/** Decided once per device: signing out leaves it. */
interface OneTimeScreenState {
  language?: Language;
  gettingStarted?: boolean;
}

export const oneTimeScreenOwners: Owners<OneTimeScreenState> = { language: 'device', gettingStarted: 'device' };

const put = putInto<OneTimeScreenState>();
const initialState: OneTimeScreenState = {};

export const oneTimeScreen = createSlice({
  name: 'appstartertemplate',
  initialState,
  reducers: { setLanguage: put('language'), setGettingStarted: put('gettingStarted') },
});

export const { setLanguage, setGettingStarted } = oneTimeScreen.actions;
