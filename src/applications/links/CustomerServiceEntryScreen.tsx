import { useState } from 'react';
import { go, whileHere } from '../../core/address';
import { HttpFailure, mishaps } from '../../core/http/client';
import { insuranceAuth, realEstateAuth } from '../../core/http/moduleAuth';
import { paths } from '../../core/paths';
import { forgetSession } from '../../core/session';
import { setBureauCustomer, setBureauCustomerReport, setLeadCreationType, startLead } from '../../core/store/lead';
import { store } from '../../core/store/store';
import { forgetTyped } from '../../core/store/typedText';
import { setDmaFlow, setUserDetails } from '../../core/store/users';
import { CenteredMessage } from '../../ui/kit/page/CenteredMessage';
import { ConfirmDialogContent } from '../../ui/kit/sheets/ConfirmDialogContent';
import { DialogPopUp } from '../../ui/kit/sheets/DialogPopUp';
import { EntryCover } from '../../ui/parts/EntryCover';
import { useEnter, useHere } from '../../ui/screens/ScreenStack';
import { TryAgain } from '../../ui/screens/TryAgain';
import { findJourney } from './findJourney';
import type { Journey } from './journey';
import { refusal } from './linkRequest';
import { agentProblem, readLink } from './serviceLink';

/** The customer's records begin here: nothing of whoever used this device before goes into them. */
function begin({ token, lead, known, report, creationType }: Journey) {
  const byLink = known ? `lead ${known}` : `visit ${Date.now()}`;
  store.dispatch(setUserDetails({ access_token: token, byLink }));
  insuranceAuth.setToken(`Bearer ${token}`);
  realEstateAuth.setToken(`Bearer ${token}`);
  // The insurance and the real-estate backend want to know for whom the lead is made.
  if (lead.insuranceId) for (const module of [insuranceAuth, realEstateAuth]) module.setUserId(lead.insuranceId);
  store.dispatch(startLead(lead));
  store.dispatch(setBureauCustomer({ scoreType: lead.scoreType, reSendCibilOtp: false, type: 'VERIFY_LEAD' }));
  if (report) store.dispatch(setBureauCustomerReport(report));
  if (creationType) store.dispatch(setLeadCreationType({ leadCreationtype: creationType }));
}

/** The page by which customers and campaigns' visitors come in. It isn't translated: they have chosen no language. */
export default function CustomerServiceEntryScreen() {
  const { search } = useHere().place;
  const [wrongAgent, setWrongAgent] = useState('');
  const [problem, setProblem] = useState<HttpFailure>();
  const link = readLink(search);

  const enter = async () => {
    setProblem(undefined);
    try {
      const journey = await whileHere(findJourney(link));
      if (!journey) return;
      begin(journey);
      go(journey.path, { replace: true });
    } catch (failure) {
      if (!(failure instanceof HttpFailure)) reportError(failure);
      setProblem(failure instanceof HttpFailure ? failure : refusal());
    }
  };

  useEnter(() => {
    // What was typed stays his who did: a partner may only look at the link, and a customer comes back by it to go on.
    forgetSession(true);
    // Nobody comes back to a visit that no lead's own link began.
    forgetTyped('visit ');
    const wrong = agentProblem(link.agentId);
    if (wrong) return setWrongAgent(wrong);
    if (link.params.campaign_type !== 'DMA') return void enter();
    // A partner to be: signing in sends what the campaign says of him.
    store.dispatch(setDmaFlow(link.params));
    go(paths.login, { replace: true });
  });

  if (problem?.status === 400) return <CenteredMessage message={problem.message} />;
  if (problem) return <TryAgain message={problem.message} load={enter} />;
  if (!agentProblem(link.agentId))
    return <EntryCover message="Please wait while we are proceeding you to the next step..." />;
  return (
    <>
      <CenteredMessage message={mishaps.closedLink} />
      <DialogPopUp isOpen={Boolean(wrongAgent)} close={() => setWrongAgent('')}>
        <ConfirmDialogContent
          title="Error"
          message={wrongAgent}
          buttons={[{ label: 'Ok', onClick: () => setWrongAgent('') }]}
        />
      </DialogPopUp>
    </>
  );
}
