import { settings } from '../settings';
import { joinUrl } from './url';

export interface HttpRequest {
  method: 'GET' | 'POST' | 'PUT' | 'DELETE';
  url: string;
  /** An object goes as JSON, form data as multipart, a text as it is. */
  data?: unknown;
  headers?: Record<string, string>;
  /** Which toasts the app itself shows for this request; a screen with its own words asks for fewer. */
  toasts?: 'all' | 'failures' | 'none';
  /** Nobody waits for the reply: no loader, no toast, and a refusal does not end the session. */
  background?: true;
  /** The screen shows what it has until the reply comes: nothing may cover it. */
  loader?: false;
  /** A tap has asked: a refusal's words are its only answer. The CRM's are told in any case. */
  tapped?: true;
  /** The server makes or sends a file: that may take as long as it takes. */
  untimed?: true;
  /** The reply is shown line by line: what the server doesn't have is said, too. */
  keepsNulls?: true;
  /** What is sent twice is there twice: whoever got no reply is told to look first. */
  adds?: true;
  /** An HTTP error that says why is an answer like any other refusal: the screen has words for it. */
  readsRefusals?: true;
  /** The request goes again after a token refresh: there is no second one. */
  resent?: boolean;
}

export interface HttpReply {
  status: number;
  body: unknown;
}

export class HttpFailure extends Error {
  constructor(
    message: string,
    readonly status?: number,
    readonly body?: unknown,
  ) {
    super(message);
  }
}

/** Servers write null for what they don't have: it is left out, so that a type's "?" tells the whole truth. */
function withoutNulls(value: unknown): unknown {
  if (Array.isArray(value)) return value.filter(entry => entry !== null).map(withoutNulls);
  if (typeof value !== 'object' || value === null) return value ?? undefined;
  const record = value as Record<string, unknown>;
  for (const [key, held] of Object.entries(record))
    if (held === null) delete record[key];
    else if (typeof held === 'object') record[key] = withoutNulls(held);
  return record;
}

/** What the user reads when the servers have no words of their own. Translated where it is shown. */
export const mishaps = {
  noConnection: 'No connection. Please check your internet and try again.',
  perhapsSaved: 'It may have been saved. Please look before you try again.',
  serverTrouble: 'Our servers are having trouble. Please try again in a few minutes.',
  refused: 'This could not be accepted. Please check the details and try again.',
  signedOut: 'Your session has ended. Please sign in again.',
  linkIsOver: 'Please open the link again',
  closedLink: "This link can't be opened.",
};

async function readBody(response: Response, keepsNulls?: true) {
  const text = await response.text();
  if (!text) return undefined;
  try {
    const read = JSON.parse(text);
    const body = (keepsNulls ? read : withoutNulls(read)) as { message?: unknown } | undefined;
    // Whoever shows a message counts on a text. A bare "true" stays: it is how a customer's consent is told.
    if (typeof body?.message === 'object') delete body.message;
    return body;
  } catch {
    return text;
  }
}

/** A document needs its time on a slow network: five seconds more for each 100 kB. */
const timeFor = (body: unknown, seconds: number) =>
  1000 * (seconds + (typeof body === 'string' ? Math.floor(body.length / 100_000) * 5 : 0));

/** What a gateway says when the server behind it hasn't answered: that may have done all the same what it was asked. */
const unanswered = [502, 504];

async function send(
  { method, url, data, headers, tapped, untimed, keepsNulls, adds, readsRefusals }: HttpRequest,
  seconds = 90,
): Promise<HttpReply> {
  const asIs = data === undefined || typeof data === 'string' || data instanceof FormData;
  const body = asIs ? (data as BodyInit | undefined) : JSON.stringify(data);
  const unlimited = untimed || data instanceof FormData;
  // Without a network nothing is sent.
  const noReply = adds && globalThis.navigator?.onLine !== false ? mishaps.perhapsSaved : mishaps.noConnection;
  let reply: HttpReply;
  try {
    const response = await fetch(url, {
      method,
      headers: { ...(!asIs && { 'Content-Type': 'application/json' }), ...headers },
      body,
      signal: unlimited ? undefined : AbortSignal.timeout(timeFor(body, seconds)),
    });
    reply = { status: response.status, body: await readBody(response, keepsNulls) };
  } catch {
    throw new HttpFailure(noReply);
  }
  // A session that has run out tells nothing of what was asked.
  const isAnswer = readsRefusals && reply.status < 500 && !(reply.status === 401 && headers?.Authorization);
  if (isAnswer && reply.status > 399) return { ...reply, body: { ...(reply.body as object), status: false } };
  if (adds && unanswered.includes(reply.status)) throw new HttpFailure(noReply, reply.status);
  if (reply.status < 200 || reply.status > 299)
    throw new HttpFailure(reply.status < 500 ? mishaps.refused : mishaps.serverTrouble, reply.status, reply.body);
  // A text is a Wi-Fi's sign-in page, or half a reply. An empty one says nothing to whoever has tapped.
  if (typeof reply.body === 'string' || (tapped && reply.body === undefined)) throw new HttpFailure(noReply);
  return reply;
}

/** Sends without the CRM's session: to the insurance and real-estate backends and outside services, and to refresh a token. */
export const SharedHttpClient = {
  send: (request: HttpRequest) =>
    send({ ...request, headers: { 'Content-Type': 'application/json', ...request.headers } }, 15),
};

type Send = (request: HttpRequest) => Promise<HttpReply>;
type Interceptor = (request: HttpRequest, next: Send) => Promise<HttpReply>;

let interceptor: Interceptor = (request, next) => next(request);

export const CrmHttpClient = {
  send: (request: HttpRequest) => interceptor(request, send),
  intercept(with_: Interceptor) {
    interceptor = with_;
  },
};

/** What the codes say: an OTP was sent; a save or a lender's call succeeded; an OTP was right; a report or a lender refused. */
type ResponseCode = 'SIGNIN_SUCCESS' | 'SUCCESS' | 'VERIFICATION_SUCCESSFUL' | 'FAILED';

export interface ApiResponse {
  status: boolean;
  message?: string;
  status_code?: number;
  code?: ResponseCode;
  retry?: boolean;
}

export type SendOptions = Pick<
  HttpRequest,
  'toasts' | 'background' | 'loader' | 'tapped' | 'untimed' | 'keepsNulls' | 'adds' | 'readsRefusals'
>;

function wrapper(method: HttpRequest['method']) {
  async function send<Reply = ApiResponse>(
    path: string,
    data?: unknown,
    options?: SendOptions,
  ): Promise<Reply | undefined> {
    try {
      const url = joinUrl(settings.API_ENDPOINT, path);
      const { body } = await CrmHttpClient.send({ method, url, data: method === 'GET' ? undefined : data, ...options });
      return body as Reply;
    } catch (failure) {
      const { message, status } = failure as HttpFailure;
      console.error('apiService GET error ', message, status ?? '');
      return undefined;
    }
  }
  return Object.assign(send, { method });
}

export type ApiMethod = ReturnType<typeof wrapper>;

export const apiGet = wrapper('GET');
export const apiPost = wrapper('POST');
export const apiPut = wrapper('PUT');
