import { ask } from '../../core/http/ask';
import { type ApiResponse, mishaps } from '../../core/http/client';
import { url } from '../../core/http/url';
import { checkRevokeLink } from '../../core/requests/consentRevoke';
import { textOf } from '../../core/text/words';
import { useAnswer } from '../../ui/screens/useReply';

const isValid = (reply?: ApiResponse) => Number(reply?.status_code) === 200;

/** Half a reply is none: the customer could neither read nor fill in what is missing. */
async function check(id: string) {
  const reply = await ask(checkRevokeLink, { param: url`/${id}`, refusals: true, loader: false });
  return isValid(reply) && !reply?.data ? undefined : reply;
}

/** What the link that a customer was sent is about. `refusal` says why it is no longer of use. */
export function useRevokeLink(id = '') {
  const answer = useAnswer(id, () => check(id), { once: true });
  const { reply } = answer;
  return {
    answer,
    refusal: reply && !isValid(reply) ? textOf(reply.message) || mishaps.closedLink : undefined,
  };
}
