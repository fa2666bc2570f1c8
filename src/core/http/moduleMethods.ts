import { moduleRepliesAwaited, repliesAwaited } from '../page/busy';
import { toasts as inSight, showToast } from '../page/toast';
import { settings } from '../settings';
import { t } from '../text/text';
import { textOf } from '../text/words';
import {
  type ApiMethod,
  type ApiResponse,
  type HttpFailure,
  type HttpRequest,
  mishaps,
  type SendOptions,
  SharedHttpClient,
} from './client';
import { insuranceAuth, insuranceRole, type ModuleAuth, realEstateAuth } from './moduleAuth';
import { decodeSafely, joinUrl } from './url';

interface ModuleReply {
  status?: boolean;
  code?: string | number;
  status_code?: string | number;
  message?: string;
}

interface Backend {
  base: 'INSURANCE_API' | 'REAL_ESTATE_API' | 'API_ENDPOINT';
  auth: { get: () => Pick<ModuleAuth, 'token' | 'userId'> & Partial<ModuleAuth> };
  userHeaders: () => Record<string, string>;
  succeeded: (reply: ModuleReply) => boolean;
  /** What has succeeded has worked, unless its `status` says otherwise. Elsewhere it has to say so. */
  needsNoStatus?: true;
}

const is200 = (code: unknown) => String(code) === '200';

const userId = ({ get }: Backend['auth']) => ({ userId: String(get().userId ?? '') });

const insuranceBackend: Backend = {
  base: 'INSURANCE_API',
  auth: insuranceAuth,
  userHeaders: () => ({ ...userId(insuranceAuth), role: insuranceRole(insuranceAuth.get()) }),
  succeeded: ({ code, status_code }) => is200(code) || is200(status_code),
};

const realEstateBackend: Backend = {
  base: 'REAL_ESTATE_API',
  auth: realEstateAuth,
  userHeaders: () => userId(realEstateAuth),
  succeeded: ({ code, status_code }) => String(code ?? '').includes('200') || is200(status_code),
};

/** What the CRM looks up for the modules: it knows the user by the token. */
const atCrm = (backend: Backend): Backend => ({ ...backend, base: 'API_ENDPOINT', userHeaders: () => ({}) });

/** A customer's page is opened by "/page/token/user id/…", and asks for the one who sent that link. */
const linkAuth: Backend['auth'] = {
  get() {
    const [, token = '', userId = ''] = location.pathname.split('/').filter(Boolean).map(decodeSafely);
    return { token: `Bearer ${token}`, userId };
  },
};

async function exchange(
  { base, auth, userHeaders, succeeded, needsNoStatus }: Backend,
  method: HttpRequest['method'],
  path: string,
  data: unknown,
  options: SendOptions,
) {
  const { token } = auth.get();
  const headers = { ...(token && { Authorization: token }), ...userHeaders() };
  const url = joinUrl(settings[base], path);
  const { status, body } = await SharedHttpClient.send({ method, url, headers, data, ...options });
  const reply = (body ?? {}) as ModuleReply;
  if (status !== 200 || !succeeded(reply)) throw new Error(reply.message);
  return needsNoStatus ? { status: true, ...reply } : reply;
}

/** Nobody is led to a sign-in page from here: whose session is over reads what he can do. */
function reasonOf({ status, message }: HttpFailure, { auth }: Backend) {
  if (status !== 401) return message;
  // Only who has signed in is known by his mobile.
  return auth.get().mobile ? mishaps.signedOut : mishaps.linkIsOver;
}

/**
 * The newest answer to a tap counts: the last one may still be there when the user tries again. A load that fails meanwhile
 * doesn't take its place.
 */
function tell(type: 'success' | 'error', message?: string, orElse = '', isDismiss = true) {
  const text = textOf(message).trim() || orElse;
  const isHeard = isDismiss || !inSight.get().some(shown => shown.type === 'error');
  // Beside the word of a success there is room for a second one.
  if (text && isHeard) showToast({ type, message: t(text), isDismiss, toastId: isDismiss ? 1 : 2 });
}

const methodsOf =
  (backend: Backend) =>
  (method: HttpRequest['method']): ApiMethod => {
    async function send<Reply = ApiResponse>(
      path: string,
      data?: unknown,
      { toasts = 'failures', loader, tapped, keepsNulls, adds }: SendOptions = {},
    ): Promise<Reply | undefined> {
      const counters = loader === false ? [repliesAwaited] : [repliesAwaited, moduleRepliesAwaited];
      for (const counter of counters) counter.set(counter.get() + 1);
      // Whoever is told nothing taps again.
      const orElse = tapped ? (adds ? mishaps.perhapsSaved : mishaps.refused) : '';
      try {
        const body = method === 'GET' ? undefined : data;
        const reply = await exchange(backend, method, path, body, { tapped, keepsNulls, adds });
        // Of what was added, half a reply doesn't say that it was.
        const isRefused = adds ? !reply.status : reply.status === false;
        if (toasts === 'all' || (toasts !== 'none' && tapped && isRefused))
          tell(reply.status ? 'success' : 'error', reply.message, isRefused ? orElse : '');
        return reply as Reply;
      } catch (failure) {
        if (toasts !== 'none') tell('error', reasonOf(failure as HttpFailure, backend), orElse, Boolean(tapped));
        return undefined;
      } finally {
        for (const counter of counters) counter.set(counter.get() - 1);
      }
    }
    return Object.assign(send, { method });
  };

/**
 * Methods for rows of the request catalogue: `createApiThunk('…', insurance('POST'), 'insurance/…')`. These backends have
 * their own credentials, never end a session, and tell only failures unless the row asks for all toasts.
 */
export const insurance = methodsOf(insuranceBackend);
export const realEstate = methodsOf(realEstateBackend);

/** For those who sell insurance, whom the real-estate backend knows as such. */
export const insuranceAtRealEstate = methodsOf({ ...insuranceBackend, base: 'REAL_ESTATE_API' });

/** For the modules' rows of the CRM, which get the token alone. */
export const insuranceAtCrm = methodsOf(atCrm(insuranceBackend));
export const realEstateAtCrm = methodsOf(atCrm(realEstateBackend));

/** For customers, who are not signed in: their link's token goes, whoever uses the app on this device. */
export const insuranceByLink = methodsOf({
  ...insuranceBackend,
  auth: linkAuth,
  userHeaders: () => userId(linkAuth),
  needsNoStatus: true,
});
