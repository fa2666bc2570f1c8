import { apiPost } from '../http/client';
import { createApiThunk } from '../http/createApiThunk';

/** Stores a file, sent as the form field "profile"; its `url` is what the owning record keeps. */
export const uploadFile = createApiThunk<{ url: string; file?: { originalname?: string } }>(
  'api/kyc-user-upload-image',
  apiPost,
  'user/upload',
);

/** A stored file can be shown only at an address that is signed for a time. */
export const signFileUrl = createApiThunk<{ url: string }>('api/img-url-update', apiPost, 'user/url');
