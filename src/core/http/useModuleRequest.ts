/*
 * Gives components a hook for each of the two backends, which holds the last outcome and a
 * function that sends a request. `executeRequest` passes its arguments to `exchange`, which adds
 * the credentials, sends, and turns success, refusal and failure alike into an `Outcome`. The hook
 * puts that outcome into its state unless a newer request has started meanwhile, and returns it to
 * the caller in either case.
 */
import { useRef, useState } from 'react';
import { type HttpFailure, type HttpRequest, SharedHttpClient } from './client';
import { InsuranceAuthContext, insuranceRole, type ModuleAuth, RealEstateAuthContext } from './moduleAuth';

export interface ModuleReply {
  status?: boolean;
  code?: string | number;
  status_code?: string | number;
  message?: string;
}

/**
 * After a request exactly one of the two is set; before the first, both are null.
 */
interface Outcome<Data> {
  responseData: (ModuleReply & Data) | null;
  /** The refusing reply, or the failure itself: either has a `message`. */
  error: { message?: string } | null;
}

interface Backend {
  auth: { get: () => ModuleAuth };
  userHeaders: (auth: ModuleAuth) => Record<string, string>;
  succeeded: (reply: ModuleReply) => boolean;
}

const methods = ['GET', 'POST', 'PUT', 'DELETE'];

async function exchange<Data>(
  { auth, userHeaders, succeeded }: Backend,
  method: string,
  url: string,
  data: unknown,
  withAuth: boolean,
  withUser: boolean,
): Promise<Outcome<Data>> {
  const verb = method.toUpperCase();
  // An unknown verb ends here as an outcome, before anything is sent.
  if (!methods.includes(verb)) return { responseData: null, error: new Error(`Unsupported method: ${method}`) };
  const user = auth.get();
  // Spreading a null token or `false` adds nothing, so no empty Authorization header goes out.
  const headers = {
    ...(withAuth && user.token && { Authorization: user.token }),
    ...(withUser && userHeaders(user)),
  };
  try {
    const { status, body } = await SharedHttpClient.send({
      method: verb as HttpRequest['method'],
      url,
      data: verb === 'POST' || verb === 'PUT' ? data : undefined,
      headers,
    });
    // An empty body becomes `{}`, so that `succeeded` can take it apart; without a code it then
    // counts as refused.
    const reply = (body ?? {}) as ModuleReply & Data;
    return status === 200 && succeeded(reply)
      ? { responseData: reply, error: null }
      : { responseData: null, error: reply };
  } catch (failure) {
    return { responseData: null, error: failure as HttpFailure };
  }
}

const moduleRequestHook =
  (backend: Backend) =>
  <Data = unknown>(url: string) => {
    // A ref, since counting a request must not render, and the count has to outlast renders.
    const latest = useRef(0);
    const [state, setState] = useState<Outcome<Data> & { loading: boolean }>({
      responseData: null,
      error: null,
      loading: false,
    });

    /** Never throws: the outcome is both returned and kept. A reply to an older request than the last is not kept. */
    async function executeRequest(
      method: string,
      data: unknown = null,
      withAuth = true,
      withUser = true,
      requestUrl = url,
    ) {
      const turn = ++latest.current;
      // The last outcome stays on show while the next one loads.
      setState(last => ({ ...last, loading: true }));
      const outcome = await exchange<Data>(backend, method, requestUrl, data, withAuth, withUser);
      // If request 2 starts before 1 is answered, `latest` is 2: the reply to 1 is dropped and
      // `loading` stays true until 2 is answered.
      if (turn === latest.current) setState({ ...outcome, loading: false });
      return outcome;
    }

    return { ...state, executeRequest };
  };

const is200 = (code: unknown) => String(code) === '200';

export const useInsuranceApiRequest = moduleRequestHook({
  auth: InsuranceAuthContext,
  // Without the fallback, a missing id would be sent as the text "null".
  userHeaders: auth => ({ userId: String(auth.userId ?? ''), role: insuranceRole(auth) }),
  succeeded: ({ code, status_code }) => is200(code) || is200(status_code),
});

export const useRealEstateApiRequest = moduleRequestHook({
  auth: RealEstateAuthContext,
  userHeaders: auth => ({ userId: String(auth.userId ?? '') }),
  // Looser than the insurance rule for `code` alone: '2001' passes here, but not as a
  // `status_code`.
  succeeded: ({ code, status_code }) => String(code ?? '').includes('200') || is200(status_code),
});
