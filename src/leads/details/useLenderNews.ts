/*
 * Gathers what lenders' systems report about a lead's applications into one record, keyed by
 * lender, and hands it back with a function for asking a status anew. The kind worked out by
 * newsOf decides whether a status is asked for, put in directly or merely refreshed on the server.
 * Two further requests look for a link to the lender's own site and for a link to pending steps.
 * Every result passes through the same merge, so the requests may finish in any order.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { ownAddress } from '../../core/device/ownAddress';
import { ask, askHere } from '../../core/http/ask';
import { url } from '../../core/http/url';
import { paths } from '../../core/paths';
import type { LoanApplication } from '../../core/records/application';
import type { LeadFlowData, LeadRecord } from '../../core/records/lead';
import { fetchLenderRedirectUrl, fetchPendingStepsUrl, refreshMoneyviewStatus } from '../../core/requests/applications';
import { fetchLenderLeadStatus } from '../../core/requests/lenderForms';
import { LeadStage } from '../../core/tables/leadStages';
import { lenderNamed } from '../../core/tables/lenders';
import { textOf } from '../../core/text/words';
import { useEnter, useShown } from '../../ui/screens/ScreenStack';
import { keyOf, type LenderNews, type News, newsIn, newsOf, type StatusQuestion } from './lenderNews';

const quiet = { loader: false } as const;

const loggedIn: string[] = [LeadStage.LOGIN, LeadStage.SANCTIONED, LeadStage.DISBURSED, LeadStage.PARTIALDISBURSED];

/** The first application that goes on at its lender's own site. */
const redirected = (applications: readonly LoanApplication[]) => {
  // Only the first application whose lender has a journey is considered. If it lacks a bank_app_no
  // or has not reached a login, the result is undefined and later applications are not tried.
  const first = applications.find(({ lender_name }) => lenderNamed(lender_name).hasJourney);
  return first?.bank_app_no && loggedIn.includes(textOf(first.status)) ? first : undefined;
};

/** Asks the lenders' systems once each time that the lead is opened or returned to. */
export function useLenderNews(flow: LeadFlowData, record: LeadRecord, applications: readonly LoanApplication[]) {
  const [news, setNews] = useState<News>({});
  const { lead_app_id, selectedProductData } = flow;
  const lender_name = record.lender_name ?? flow.lender_name;
  const product_category_id = selectedProductData?.product_category_id;
  const kind = newsOf({ ...flow, lender_name });
  const lender = kind && keyOf(lender_name);

  // Merges on two levels from the latest state: other lenders keep their news, and this lender
  // keeps the fields that the new reply doesn't mention. Slow replies would otherwise overwrite
  // each other with an old copy.
  const tell = (name: unknown, more: LenderNews) =>
    setNews(last => ({ ...last, [keyOf(name)]: { ...last[keyOf(name)], ...more } }));

  // Without a reply nothing is told, so the lender's earlier news stays.
  const askStatus = async (question: StatusQuestion, options = {}) => {
    const data = { ...question, lead_spf_detail_id: '' };
    const reply = await askHere(fetchLenderLeadStatus, { data, ...options });
    if (reply) tell(question.lender_name, newsIn(reply, question));
  };

  // Holds a truthy value only if the status is asked per application and both the application and
  // the product category are known.
  const question = kind === 'forApp' && lead_app_id && product_category_id;
  useEnter(() => {
    if (question) askStatus({ lender_name, lead_application_id: lead_app_id, product_category_id }, quiet);
    if (typeof kind === 'object') tell(lender, kind);
  }, `${lender} ${question}`);

  const shown = useShown();
  // Reads the current application and kind without making them reasons to run again. The effect
  // fires on a new record or a change of visibility, and does nothing while the page is hidden.
  const refresh = useEffectEvent(() => {
    const param = lead_app_id && url`/${lead_app_id}`;
    if (shown && kind === 'forServers') ask(refreshMoneyviewStatus, { param, ...quiet });
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: the status is refreshed with each reload of the lead
  useEffect(() => refresh(), [record, shown]);

  const elsewhere = redirected(applications);
  useEnter(async () => {
    if (!elsewhere) return;
    const { lender_name, bank_app_no, product_category_id } = elsewhere;
    const redirectURL = ownAddress(paths.leads);
    const data = { lender_name, customerID: bank_app_no, product_category_id, redirectURL };
    // Drops the link from an earlier visit before asking, so that it can't be opened while the new
    // one is on its way. If no reply comes, the link stays undefined.
    tell(lender_name, { journeyUrl: undefined });
    const reply = await askHere(fetchLenderRedirectUrl, { data, ...quiet });
    // The link may lie in data itself or one level deeper; the deeper one is preferred.
    tell(lender_name, { journeyUrl: (reply?.data?.data ?? reply?.data)?.url });
  }, elsewhere?.id);

  const isOver = flow.leadStatus === LeadStage.FULFILLMENT;
  // In the fulfilment list no application matches, whatever its lender, so the request below is
  // not made.
  const pending = applications.find(({ lender_name }) => !isOver && lenderNamed(lender_name).hasPendingSteps);
  useEnter(async () => {
    if (!pending) return;
    const data = { lead_application_id: lead_app_id };
    const reply = await askHere(fetchPendingStepsUrl, { data, refusals: true, ...quiet });
    if (reply) tell(pending.lender_name, { pendingStepsUrl: reply.data?.pendingStepsUrl });
  }, pending?.lender_name);

  return { news, askStatus };
}
