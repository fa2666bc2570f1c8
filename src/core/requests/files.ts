import { apiPost } from '../http/client';
import { createApiThunk } from '../http/createApiThunk';

export interface StoredFile {
  /** What the owning record keeps of the file. */
  url: string;
  file?: { originalname?: string };
}

/** Stores a file, sent as the form field "profile". */
export const uploadFile = createApiThunk<StoredFile>('api/kyc-user-upload-image', apiPost, 'user/upload', {
  readsRefusals: true,
});

/** A stored file can be shown only at an address that is signed for a time. */
export const signFileUrl = createApiThunk<{ url: string }>('api/img-url-update', apiPost, 'user/url');
