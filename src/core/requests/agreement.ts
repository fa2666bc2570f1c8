import { apiGet, apiPost } from '../http/client';
import { createApiThunk } from '../http/createApiThunk';

/** A true `status` says that the agreement is signed. */
export const checkEsign = createApiThunk('api/esign-check', apiPost, 'user/esignCheck');
export const startEsign = createApiThunk<{ redirectionUrl: string }>('api/digio', apiPost, 'user/digio');
/** The manager's own signature under a partner's agreement. */
export const startManagerEsign = createApiThunk<{ redirectionUrl: string }>(
  'api/sign_check_digio',
  apiPost,
  'user/sign_check_digio',
);
export const getEsignCount = createApiThunk<{ dma: { total_esign_pending_count?: number }[] }>(
  'api/esign_count',
  apiPost,
  'user/esign_count',
);

export const getOwnAgreement = createApiThunk<{ presignedUrl: string }>(
  'api/download-agreement',
  apiGet,
  'user/digiodirectdownload',
);
export const getSignedAgreement = createApiThunk<{ presignedUrl: string }>(
  'api/sign_download',
  apiPost,
  'user/sign_download',
);

/** Has the agreement stamped. Each stamp is paid for. */
export const startEFranking = createApiThunk<{ url?: string }>('user/efranking', apiPost, 'user/efranking/', {
  adds: true,
});
/** Sends the agreement out for signing, the first time or again. */
export const sendForEsign = createApiThunk('api/e-notification', apiPost, 'user/enotification/');
