import { createAsyncThunk } from '@reduxjs/toolkit';
import { apiGet, apiPost, type HttpFailure, SharedHttpClient } from '../http/client';
import { createApiThunk } from '../http/createApiThunk';
import { joinUrl } from '../http/url';
import type { UserDetails } from '../records/user';
import { settings } from '../settings';
import type { Language } from '../store/oneTimeScreen';
import type { RootState } from '../store/store';

// Part of the first script: what a start, a sign-in and a sign-out need, and nothing else.

export const getLanguages = createApiThunk<{ Language: Language[] }>('app/language', apiGet, 'user/lang');
export const chooseLanguage = createApiThunk('app/language/choose', apiPost, 'user/changelang');
/** Sends an OTP to any mobile: the user's own, a new partner's or a customer's. */
export const loginUser = createApiThunk('user/login', apiPost, 'user/login');
export const verifyLoginOtp = createApiThunk<UserDetails>('user/verify-otp', apiPost, 'user/verifyotp');
export const logoutUser = createApiThunk('user/logout', apiPost, 'user/logout');
export const saveUtmData = createApiThunk('saveUtmData', apiPost, 'user/save_utm_data', { background: true });

export interface Tokens {
  access_token?: string;
  refresh_token?: string;
}

const refreshRow = { method: 'POST', path: 'user/refresh_token' } as const;

/** Gives the new tokens, or the HTTP status of a refusal. */
export const refreshToken = Object.assign(
  createAsyncThunk<Tokens | number>('refreshToken', async (_, { getState }) => {
    const { users } = getState() as RootState;
    try {
      const { body } = await SharedHttpClient.send({
        method: refreshRow.method,
        url: joinUrl(settings.API_ENDPOINT, refreshRow.path),
        headers: { Authorization: `Bearer ${users.user_details?.refresh_token}` },
      });
      return body as Tokens;
    } catch (failure) {
      const { status } = failure as HttpFailure;
      if (status) return status;
      throw failure;
    }
  }),
  refreshRow,
);
