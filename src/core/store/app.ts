import { createSlice } from '@reduxjs/toolkit';
import { putInto, resetAll } from './put';

/** Facts about the device and the display. */
export interface AppState {
  notification_token?: string;
  uuid?: string;
  device_info?: { platform?: string; model?: string; operatingSystem?: string };
  /** The window was wider than 768 pixels when the app started. */
  isWeb?: boolean;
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
    webView: put('isWeb'),
  },
  extraReducers: build => build.addCase(resetAll, () => initialState),
});

export const { appNotification, uuid, deviceInfo, webView } = app.actions;
