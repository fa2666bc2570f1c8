import { createSlice } from '@reduxjs/toolkit';
import { putInto, resetAll } from './put';

/** Facts about the device. */
export interface AppState {
  notification_token?: string;
  uuid?: string;
  device_info?: { platform?: string; model?: string; operatingSystem?: string };
}

const put = putInto<AppState>();
const initialState: AppState = {};

export const app = createSlice({
  name: 'app',
  initialState,
  reducers: {
    appNotification: put('notification_token'),
    uuid: put('uuid'),
    deviceInfo: put('device_info'),
  },
  extraReducers: build => build.addCase(resetAll, () => initialState),
});

export const { appNotification, uuid, deviceInfo } = app.actions;
