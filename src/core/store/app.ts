/*
 * Holds what the app knows of the device, with one action for each field. `resetAll` empties the
 * slice although its fields belong to `device`, so `signOut` has to read `uuid` before it ends the
 * session.
 */
import { createSlice } from '@reduxjs/toolkit';
import type { Owners } from './owners';
import { putInto, resetAll } from './put';

/** Facts about the device. */
interface AppState {
  notification_token?: string;
  uuid?: string;
  device_info?: { platform?: string; model?: string; operatingSystem?: string };
}

export const appOwners: Owners<AppState> = { notification_token: 'device', uuid: 'device', device_info: 'device' };

const put = putInto<AppState>();
const initialState: AppState = {};

export const app = createSlice({
  name: 'app',
  initialState,
  reducers: {
    setNotificationToken: put('notification_token'),
    setUuid: put('uuid'),
    setDeviceInfo: put('device_info'),
  },
  extraReducers: build => build.addCase(resetAll, () => initialState),
});

export const { setNotificationToken, setUuid, setDeviceInfo } = app.actions;
