import { type ReactNode, useState } from 'react';
import { go, goBack, noteGiven, place, returnTo } from '../../core/address';
import type { Values } from '../../core/base/values';
import { ask } from '../../core/http/ask';
import type { Reply } from '../../core/http/createApiThunk';
import { url } from '../../core/http/url';
import { leadExitPath } from '../../core/lead/leadDetailsPath';
import { paths } from '../../core/paths';
import type { Id } from '../../core/records/common';
import { submitOnlineForm } from '../../core/requests/lenderForms';
import { useAppSelector } from '../../core/store/store';
import { textOf } from '../../core/text/words';
import { ResultMessage } from '../../lenders/ResultMessage';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { Animation } from '../../ui/kit/pictures/Animation';
import { useGiven } from '../../ui/screens/ScreenStack';
import './OnlineFormFrame.css';

interface OnlineFormFrameProps {
  title: string;
  leadId?: Id;
  /** What the user reads of the lender's answer. */
  wordsOf: (reply: Reply<{ text?: string }>) => unknown;
  /** Draws the form. `handIn` gives whether the lender has taken it. */
  children: (handIn: (body: Values) => Promise<boolean>) => ReactNode;
}

interface Result {
  isTaken: boolean;
  text: string;
}

/** The frame of a form that the server describes. The lender's answer shows in the form's place; a refused form comes back. */
export function OnlineFormFrame({ title, leadId, wordsOf, children }: OnlineFormFrameProps) {
  const { end } = useGiven<{ end?: Result }>();
  const [result, setResult] = useState(end);
  const exit = useAppSelector(leadExitPath);
  const { from, fromLeadPage } = useAppSelector(state => state.lead.leadFlowData) ?? {};

  const handIn = async (data: Values) => {
    const asked = place.get();
    const reply = await ask(submitOnlineForm, { param: url`${leadId}`, data, refusals: true });
    // The user has heard of a failure, and the form is there to be sent again.
    if (!reply) return false;
    const isTaken = Boolean(reply.status);
    const answer = { isTaken, text: textOf(wordsOf(reply)) || (isTaken ? '' : 'Please try again later !') };
    setResult(answer);
    // A reload would open the form to be sent once more.
    if (isTaken) noteGiven(asked, { end: answer });
    return isTaken;
  };

  const back = () => (fromLeadPage && from !== 'corvane' ? goBack() : go(exit));
  const leave = () => (fromLeadPage ? goBack() : returnTo(paths.lenderSpecificInfo));

  return (
    <div className="page">
      {/* A customer has no leads to go to: there his visit would end. */}
      {!result && <PageHeader name={title} back={from === 'customer' ? leave : back} />}
      <div className="online-form" hidden={Boolean(result)}>
        {children(handIn)}
      </div>
      {result && (
        <ResultMessage message={result.text} picture={result.isTaken && <Animation name="sent" size={102} />}>
          {!result.isTaken && <CooldownButton title="Try again" onClick={() => setResult(undefined)} />}
          <CooldownButton title="Done" fill={result.isTaken ? undefined : 'outline'} onClick={leave} />
        </ResultMessage>
      )}
    </div>
  );
}
