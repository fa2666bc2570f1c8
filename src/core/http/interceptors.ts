import { place, reloadAt } from '../address';
import { cameByLink, onCustomerPage } from '../lead/customerPage';
import { repliesAwaited, requestBusy } from '../page/busy';
import { showToast } from '../page/toast';
import { paths } from '../paths';
import { refreshToken, type Tokens } from '../requests/session';
import { endedSessions, signOut } from '../session';
import { store } from '../store/store';
import { t } from '../text/text';
import { textOf } from '../text/words';
import { type ApiResponse, CrmHttpClient, type HttpFailure, type HttpReply, type HttpRequest, mishaps } from './client';
import { insuranceAuth, realEstateAuth } from './moduleAuth';

type Send = (request: HttpRequest) => Promise<HttpReply>;

/** Of overlapping requests only the first reply with a message is toasted; the next request opens the way again. */
let showNextMessage = true;

/** The refresh under way, which every other refused request waits for. */
let refreshing: Promise<void> | undefined;

/** What the caller gets of a request that nobody needs to hear of. */
const nothing: HttpReply = { status: 0, body: undefined };

const accessToken = () => store.getState().users.user_details?.access_token;

/** The customer's own token, also where a partner has signed in on this device. */
const journeyToken = () => (onCustomerPage() ? store.getState().lead.customerJourneyDetails?.access_token : undefined);

/** Whether the lead in hand is worked on the page at this path. */
let isOfLead = (_path: string) => false;

/** An outside system's lead goes by the token of its link, and nothing else that its user does here. */
const linkToken = () => (isOfLead(place.get().path) ? store.getState().lead.linkToken : undefined);

/** The token of whoever the requests of this page speak for. */
export const tokenHere = () => journeyToken() || linkToken() || accessToken();

let ending = false;

/**
 * Ends the session. The user has two seconds to read why, under the loader: nothing that he does now would count. Of
 * overlapping refusals one is enough, and signing out may be refused too.
 */
function forceLogout() {
  if (ending) return;
  ending = true;
  requestBusy.set(true);
  setTimeout(async () => {
    await signOut({ ranOut: true });
    // The loader stays until another page comes. Without a network none does, and this one goes on.
    ending = place.get().path !== paths.login;
    requestBusy.set(ending);
  }, 2000);
}

function toast(type: 'success' | 'error', message: string) {
  showToast({ type, message });
  showNextMessage = false;
}

function authorized(request: HttpRequest): HttpRequest {
  // A request that is sent again goes with the session that was renewed for it.
  const token = request.resent ? accessToken() : tokenHere();
  return token ? { ...request, headers: { Authorization: `Bearer ${token}` } } : request;
}

function readReply(body: ApiResponse | undefined, { toasts = 'all' }: HttpRequest, mayLogOut: () => boolean) {
  if (!showNextMessage || !body) return;
  const { status } = body;
  const code = Number(body.status_code);
  // Some replies have a bare true for a message, or a record.
  const message = textOf(body.message);
  if ((code === 401 || code === 403) && mayLogOut()) forceLogout();
  const said = message && t(message);
  if (!said || toasts !== 'all' || (!status && code === 204)) return;
  toast(status ? 'success' : 'error', said);
}

async function refresh() {
  const result = await store.dispatch(refreshToken()).unwrap();
  if (result === 401) {
    forceLogout();
    reloadAt(paths.chooseLanguage);
  }
  const { access_token } = result as Tokens;
  if (!access_token) throw new Error('The session could not be renewed');
  insuranceAuth.setToken(`bearer ${access_token}`);
  realEstateAuth.setToken(`bearer ${access_token}`);
}

async function sendAgain(request: HttpRequest) {
  refreshing ??= refresh().finally(() => {
    refreshing = undefined;
  });
  await refreshing.catch(failure => fail(failure, request));
  return CrmHttpClient.send({ ...request, resent: true });
}

function fail(failure: HttpFailure, { toasts }: HttpRequest): never {
  const isOver = failure.status === 401;
  const state = store.getState();
  if (isOver && state.lead.leadFlowData?.from === 'corvane') showToast({ type: 'error', message: t('Link Expired') });
  const message = isOver && (onCustomerPage() || cameByLink(state)) ? mishaps.linkIsOver : failure.message;
  if (showNextMessage && toasts !== 'none') toast('error', t(message));
  throw failure;
}

/**
 * The loader, the servers' messages, the end of a session and its renewal, for every request of the CRM.
 * `needsSignIn` tells whether the page shown is for signed-in users: only there does a failure lead to the sign-in page,
 * elsewhere it would throw away a typed number or a customer's form.
 */
export function installHttpInterceptors(needsSignIn: () => boolean, leadPages = isOfLead) {
  isOfLead = leadPages;

  // A customer's link may run out: that ends no session of this device.
  const mayLogOut = () =>
    !onCustomerPage() && !cameByLink(store.getState()) && (Boolean(accessToken()) || needsSignIn());

  async function onFailure(failure: HttpFailure, request: HttpRequest, mayEnd: () => boolean): Promise<HttpReply> {
    if (onCustomerPage()) {
      // Nobody can renew a service link's token: its customer would be led to the partners' first page.
      const renewable = accessToken() && !cameByLink(store.getState()) && failure.status === 401 && !request.resent;
      return renewable ? sendAgain(request) : fail(failure, request);
    }
    if (!accessToken() && needsSignIn()) reloadAt(paths.login);
    if (failure.status !== 401 || !mayEnd()) return fail(failure, request);
    forceLogout();
    return nothing;
  }

  CrmHttpClient.intercept(async (request: HttpRequest, next: Send) => {
    if (request.background) return next(authorized(request));
    const session = endedSessions();
    // The next user may be signing in: a reply to the last one would end on their screens.
    const isLate = () => session !== endedSessions();
    // A link that has run out ends nobody's session.
    const byLink = Boolean(linkToken());
    const mayEnd = () => !byLink && mayLogOut();
    const covered = request.loader !== false;
    if (covered) requestBusy.set(true);
    repliesAwaited.set(repliesAwaited.get() + 1);
    showNextMessage = true;
    try {
      const reply = await next(authorized(request));
      if (isLate()) return nothing;
      readReply(reply.body as ApiResponse | undefined, request, mayEnd);
      return reply;
    } catch (failure) {
      return isLate() ? nothing : await onFailure(failure as HttpFailure, request, mayEnd);
    } finally {
      repliesAwaited.set(repliesAwaited.get() - 1);
      if (covered) requestBusy.set(ending);
    }
  });
}
