import { useEffect, useEffectEvent } from 'react';
import { whileHere } from '../../core/address';
import { askHere } from '../../core/http/ask';
import {
  fetchAbflBankStatementUrl,
  fetchAbflGstUrl,
  fetchAbflOffers,
  type Offers,
  runAbflRiskCheck,
} from '../../core/requests/lenders/abfl';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { useHere } from '../../ui/screens/ScreenStack';
import { useAnswer } from '../../ui/screens/useReply';
import { aboutNow } from '../lenderForm';
import { endByRefusal, openLenderStep, patchLenderForm, saveLenderForm } from '../saveLenderForm';
import { ConnectPage, type Way } from '../visit/ConnectPage';
import { forgetReturn, returnAddress, visitLender } from '../visit/visitLender';
import { code } from './businessLoan';
import { askAbfl } from './offers';

/** What the lender's pages add to the address when the customer has shown them what they wanted to see. */
const isConnected = (status: string) => status === 'BC_COMPLETED' || status === 'GST_COMPLETED';

/**
 * Each connection has the lender judge the risk anew; all later visits show the offers of the last time, known by their
 * reference wherever the user is by then.
 */
async function findOffers(status: string) {
  const { application, saved } = aboutNow();
  const isKnown = status !== '' || Boolean(saved.referenceID);
  const offers = await askAbfl(isKnown && !isConnected(status) ? fetchAbflOffers : runAbflRiskCheck);
  if (offers?.referenceID)
    patchLenderForm(application, { lender_spf_details: { ...aboutNow().saved, referenceID: offers.referenceID } });
  return offers;
}

async function connect(row: typeof fetchAbflGstUrl) {
  const { application, form } = aboutNow();
  const { lead_spf_detail_id, lender_lead_id: customerID } = form;
  const data = {
    lead_spf_detail_id,
    customerID,
    redirectURL: returnAddress(),
    program: 'BUSINESS_LOAN',
    lender_name: code,
  };
  const reply = await askHere(row, { data, refusals: true });
  const page = reply?.status && reply.data?.data?.url;
  if (page) await visitLender(page);
  else endByRefusal(application, reply);
}

async function goOn(status: string, offers?: Offers) {
  const { application } = aboutNow();
  const reply = await saveLenderForm({
    code,
    next: 'step3',
    keeps: () => ({ offers }),
    values: status ? { bc_status: status } : {},
    more: { isNewLead: undefined },
  });
  if (!reply?.status) return;
  openLenderStep(application, 'step3');
  forgetReturn();
}

const bank: Way = ['document', 'Bank Statement', () => connect(fetchAbflBankStatementUrl)];
const gstin: Way = ['percent', 'GSTIN', () => connect(fetchAbflGstUrl)];

/** The lender says what it has to see of the customer's accounts. Some customers get an offer without. */
export function BankOrGstStep() {
  const status = new URLSearchParams(useHere().place.search).get('status') ?? '';
  const { reply: offers } = useAnswer(`offers ${status}`, () => whileHere(findOffers(status)));
  const { gst, banking } = offers?.dataRequired ?? {};
  const isHeld = gst === 'mandatory' || banking === 'mandatory';
  const takesGst = gst === 'mandatory' || Boolean(gst && banking !== 'mandatory');

  const arrive = useEffectEvent(() => {
    if (offers && isConnected(status) && !isHeld && !takesGst) goOn(status, offers);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each answer
  useEffect(() => arrive(), [offers]);

  return (
    <ConnectPage
      text="Connect your GSTIN or your bank statement to get the highest possible loan amount"
      purpose="Connect with Bank or GST"
      ways={takesGst ? [bank, gstin] : [bank]}
      footer={!isHeld && <CooldownButton fill="outline" title="Skip for now" onClick={() => goOn(status, offers)} />}
    />
  );
}
