import { place, reloadAt } from '../address';
import { repliesAwaited, requestBusy } from '../busy';
import { paths } from '../paths';
import { refreshToken, type Tokens } from '../requests/session';
import { signOut } from '../session';
import { store } from '../store/store';
import { t } from '../text/text';
import { showToast } from '../toast';
import {
  type ApiResponse,
  CrmHttpClient,
  type HttpFailure,
  type HttpReply,
  type HttpRequest,
  setAuthHeader,
} from './client';
import { InsuranceAuthContext, RealEstateAuthContext } from './moduleAuth';

type Send = (request: HttpRequest) => Promise<HttpReply>;

/** Of overlapping requests only the first reply with a message is toasted; the next request opens the way again. */
let showNextMessage = true;

/** The refresh under way, which every other refused request waits for. */
let refreshing: Promise<string> | undefined;

const isSignedIn = () => Boolean(store.getState().users.user_details?.access_token);
const onCustomerPage = () => place.get().path.startsWith(paths.customerLenderFormLink);

let ending = false;

/** Leaves the user two seconds to read why. Of overlapping refusals one is enough, and signing out may be refused too. */
function forceLogout() {
  if (ending) return;
  ending = true;
  setTimeout(async () => {
    await signOut();
    ending = false;
  }, 2000);
}

function toast(type: 'success' | 'error', message: string) {
  showToast({ type, message });
  showNextMessage = false;
}

function readReply(body: ApiResponse | undefined, { toasts = 'all' }: HttpRequest, mayLogOut: boolean) {
  if (!showNextMessage || !body) return;
  const { status, status_code, message } = body;
  if ((status_code === 401 || status_code === 403) && mayLogOut) forceLogout();
  if (!message || toasts !== 'all' || (!status && status_code === 204)) return;
  toast(status ? 'success' : 'error', t(message));
}

async function refresh() {
  const result = await store.dispatch(refreshToken()).unwrap();
  if (result === 401) {
    forceLogout();
    reloadAt(paths.chooseLanguage);
  }
  const { access_token } = result as Tokens;
  if (!access_token) throw new Error('The session could not be renewed');
  setAuthHeader(access_token);
  InsuranceAuthContext.setToken(`bearer ${access_token}`);
  RealEstateAuthContext.setToken(`bearer ${access_token}`);
  return access_token;
}

async function sendAgain(request: HttpRequest) {
  refreshing ??= refresh().finally(() => {
    refreshing = undefined;
  });
  const token = await refreshing.catch(failure => fail(failure, request));
  return CrmHttpClient.send({
    ...request,
    resent: true,
    headers: { ...request.headers, Authorization: `Bearer ${token}` },
  });
}

function fail(failure: HttpFailure, { toasts }: HttpRequest): never {
  if (failure.status === 401 && store.getState().lead.leadFlowData?.from === 'corvane')
    showToast({ type: 'error', message: t('Link Expired') });
  if (showNextMessage && toasts !== 'none') toast('error', failure.message);
  throw failure;
}

/**
 * The loader, the servers' messages, the end of a session and its renewal, for every request of the CRM.
 * `needsSignIn` tells whether the page shown is for signed-in users: only there does a failure lead to the sign-in page,
 * elsewhere it would throw away a typed number or a customer's form.
 */
export function installHttpInterceptors(needsSignIn: () => boolean) {
  const mayLogOut = () => isSignedIn() || needsSignIn();

  async function onFailure(failure: HttpFailure, request: HttpRequest): Promise<HttpReply> {
    const signedIn = isSignedIn();
    if (onCustomerPage()) {
      const renewable = signedIn && failure.status === 401 && !request.resent;
      return renewable ? sendAgain(request) : fail(failure, request);
    }
    if (!signedIn && needsSignIn()) reloadAt(paths.login);
    if (failure.status !== 401 || !mayLogOut()) return fail(failure, request);
    forceLogout();
    return { status: 401, body: undefined };
  }

  CrmHttpClient.intercept(async (request: HttpRequest, next: Send) => {
    if (request.background) return next(request);
    const covered = request.loader !== false;
    if (covered) requestBusy.set(true);
    repliesAwaited.set(repliesAwaited.get() + 1);
    showNextMessage = true;
    try {
      const reply = await next(request);
      readReply(reply.body as ApiResponse | undefined, request, mayLogOut());
      return reply;
    } catch (failure) {
      return await onFailure(failure as HttpFailure, request);
    } finally {
      repliesAwaited.set(repliesAwaited.get() - 1);
      if (covered) requestBusy.set(false);
    }
  });
}
