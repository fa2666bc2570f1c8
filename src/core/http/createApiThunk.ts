import { createAsyncThunk } from '@reduxjs/toolkit';
import type { ApiMethod, ApiResponse, SendOptions } from './client';

export interface RequestOptions {
  /** The end of the path, as it stands: an id, "/…" or "?…". Build it with `url` where it holds a value. */
  param?: string | number;
  data?: unknown;
  /** False where the screen already shows something in the reply's place. */
  loader?: false;
  /** Set by `ask`. */
  tapped?: true;
}

export type Reply<Payload> = ApiResponse & Payload;

/**
 * One row of the request catalogue. Dispatched and unwrapped it gives the reply, or nothing when the request failed:
 * it never throws, so callers ask `reply?.status`.
 */
export const createApiThunk = <Payload = unknown>(
  type: string,
  method: ApiMethod,
  path: string,
  options?: SendOptions,
) => {
  const thunk = createAsyncThunk<Reply<Payload> | undefined, RequestOptions | undefined>(
    type,
    ({ param = '', data, loader, tapped } = {}) =>
      method<Reply<Payload>>(`${path}${param}`, data, { loader, tapped, ...options }),
  );
  // The sandbox answers by the same row.
  return Object.assign(thunk, { method: method.method, path, adds: options?.adds });
};

export type RequestRow<Payload> = ReturnType<typeof createApiThunk<Payload>>;
