import { ask } from '../../core/http/ask';
import { mishaps } from '../../core/http/client';
import { url } from '../../core/http/url';
import { checkRevokeLink } from '../../core/requests/consentRevoke';
import { textOf } from '../../core/text/words';
import { useAnswer } from '../../ui/screens/useReply';

/** What the link that a customer was sent is about. `refusal` says why it is no longer of use. */
export function useRevokeLink(id = '') {
  const answer = useAnswer(
    id,
    () => ask(checkRevokeLink, { param: url`/${id}`, refusals: true, anywhere: true, loader: false }),
    { once: true },
  );
  const { reply } = answer;
  const isValid = Number(reply?.status_code) === 200;
  return { answer, refusal: reply && !isValid ? textOf(reply.message) || mishaps.refused : undefined };
}
