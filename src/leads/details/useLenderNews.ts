import { useEffect, useEffectEvent, useState } from 'react';
import { ownAddress } from '../../core/device/ownAddress';
import { ask, askHere } from '../../core/http/ask';
import { url } from '../../core/http/url';
import { paths } from '../../core/paths';
import type { LoanApplication } from '../../core/records/application';
import type { LeadFlowData } from '../../core/records/lead';
import { fetchLenderRedirectUrl, fetchPendingStepsUrl, refreshMoneyviewStatus } from '../../core/requests/applications';
import type { LeadRecord } from '../../core/requests/leads';
import { fetchLenderLeadStatus } from '../../core/requests/lenderForms';
import { settings } from '../../core/settings';
import { LeadStage, LeadStageLabel } from '../../core/tables/leadStages';
import { RedirectLenders } from '../../core/tables/lenders';
import { textOf } from '../../core/text/words';
import { useEnter, useShown } from '../../ui/screens/ScreenStack';
import { keyOf, type LenderNews, lenderToAsk, type News, newsIn, type StatusQuestion } from './lenderNews';

const quiet = { loader: false } as const;

const loggedIn: string[] = [LeadStage.LOGIN, LeadStage.SANCTIONED, LeadStage.DISBURSED, LeadStage.PARTIALDISBURSED];

/** The first application that goes on at its lender's own site. */
const redirected = (applications: readonly LoanApplication[]) => {
  const first = applications.find(({ lender_name }) => RedirectLenders.includes(keyOf(lender_name)));
  return first?.bank_app_no && loggedIn.includes(textOf(first.status)) ? first : undefined;
};

/** Asks the lenders' systems once each time that the lead is opened or returned to. */
export function useLenderNews(flow: LeadFlowData, record: LeadRecord, applications: readonly LoanApplication[]) {
  const [news, setNews] = useState<News>({});
  const { lead_app_id, selectedProductData } = flow;
  const lender_name = record.lender_name ?? flow.lender_name;
  const product_category_id = selectedProductData?.product_category_id;
  const lender = lenderToAsk({ ...flow, lender_name });

  const tell = (name: unknown, more: LenderNews) =>
    setNews(last => ({ ...last, [keyOf(name)]: { ...last[keyOf(name)], ...more } }));

  const askStatus = async (question: StatusQuestion, options = {}) => {
    const data = { ...question, lead_spf_detail_id: '' };
    const reply = await askHere(fetchLenderLeadStatus, { data, ...options });
    if (reply) tell(question.lender_name, newsIn(reply, question));
  };

  const question = lender && lender !== 'moneyview' && lender !== 'dmi finance' && lead_app_id && product_category_id;
  useEnter(() => {
    if (question) askStatus({ lender_name, lead_application_id: lead_app_id, product_category_id }, quiet);
    if (lender === 'dmi finance') tell(lender, { journeyUrl: settings.DMI_BL });
  }, `${lender} ${question}`);

  // This one tells the servers, not the app: once more with each reload of the lead.
  const shown = useShown();
  const refresh = useEffectEvent(() => {
    const param = lead_app_id && url`/${lead_app_id}`;
    if (shown && lender === 'moneyview') ask(refreshMoneyviewStatus, { param, ...quiet });
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: see above
  useEffect(() => refresh(), [record, shown]);

  const elsewhere = redirected(applications);
  useEnter(async () => {
    if (!elsewhere) return;
    const { lender_name, bank_app_no, product_category_id } = elsewhere;
    const redirectURL = ownAddress(paths.leads);
    const data = { lender_name, customerID: bank_app_no, product_category_id, redirectURL };
    tell(lender_name, { journeyUrl: undefined });
    const reply = await askHere(fetchLenderRedirectUrl, { data, ...quiet });
    tell(lender_name, { journeyUrl: (reply?.data?.data ?? reply?.data)?.url });
  }, elsewhere?.id);

  const isPending =
    flow.leadStatus !== LeadStageLabel.FULFILLMENT &&
    applications.some(({ lender_name }) => keyOf(lender_name) === 'moneytap');
  useEnter(async () => {
    if (!isPending) return;
    const data = { lead_application_id: lead_app_id };
    const reply = await askHere(fetchPendingStepsUrl, { data, refusals: true, ...quiet });
    if (reply) tell('moneytap', { pendingStepsUrl: reply.data?.pendingStepsUrl });
  }, String(isPending));

  return { news, askStatus };
}
