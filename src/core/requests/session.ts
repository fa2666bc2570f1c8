import { createAsyncThunk } from '@reduxjs/toolkit';
import { apiGet, apiPost, type HttpFailure, SharedHttpClient } from '../http/client';
import { createApiThunk } from '../http/createApiThunk';
import { joinUrl } from '../http/url';
import { settings } from '../settings';
import type { Language } from '../store/oneTimeScreen';
import type { RootState } from '../store/store';

export const getLanguages = createApiThunk<{ Language: Language[] }>('app/language', apiGet, 'user/lang');
export const chooseLanguage = createApiThunk('app/language/choose', apiPost, 'user/changelang');
export const logoutUser = createApiThunk('user/logout', apiPost, 'user/logout');

export interface Tokens {
  access_token?: string;
  refresh_token?: string;
}

/** Gives the new tokens, or the HTTP status of a refusal. */
export const refreshToken = createAsyncThunk<Tokens | number>('refreshToken', async (_, { getState }) => {
  const { users } = getState() as RootState;
  try {
    const { body } = await SharedHttpClient.send({
      method: 'POST',
      url: joinUrl(settings.API_ENDPOINT, 'user/refresh_token'),
      headers: { Authorization: `Bearer ${users.user_details?.refresh_token}` },
    });
    return body as Tokens;
  } catch (failure) {
    const { status } = failure as HttpFailure;
    if (status) return status;
    throw failure;
  }
});
