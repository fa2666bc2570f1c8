import type { SavedLenderForm } from '../../../src/core/requests/lenderForms';
import { type Call, ok } from '../../backend';
import { outsidePage } from './outsidePage';
import { formOf, handIn, nextFormId } from './savedForms';

/** The income below which the credit report alone brings no offer, and the one that makes a prime customer. */
const least = 25_000;
const prime = 75_000;

const offer = (Tenure: number, Max_Loan_Amount: number, IRR: number) => ({
  Tenure,
  Max_Loan_Amount,
  IRR,
  Flat_Rate: IRR / 2,
  Estimated_EMI: Math.round((Max_Loan_Amount * (1 + (IRR / 200) * (Tenure / 12))) / Tenure),
});

/** The lender decides with the second step. On its own page the customer shows his bank account, for better offers. */
export function saveHeroForm(call: Call) {
  const { world, body } = call;
  const { lead_id, lender_id, step, redirectionUrl } = body;
  const key = String(body.lead_application_id);
  const last = formOf(world, key);
  const id = last?.id ?? nextFormId(world);
  const record = { ...last?.lender_spf_details, ...body.lender_spf_details };

  const income = Number(record.net_monthly_income);
  const byAggregator = redirectionUrl && record.is_aa_or_nppl === 'AA';
  const hasShownBank = Boolean(last?.hasShownBank || record.ecres || byAggregator);

  if (hasShownBank || (body.isNewLead && 'user_id' in body))
    record.bre2CallbackDetails = {
      prime_customer: income >= prime ? '1' : '0',
      bs_scorecard_decision: income < least && !hasShownBank ? 'REJECT' : 'APPROVE',
    };
  if (redirectionUrl) record.webRedirectionUrl = outsidePage(call, 'visit-Bank-Account', redirectionUrl);
  // The aggregator has told the lender by itself: the new offers wait to be asked for.
  if (byAggregator) record.api_current_status = 'waiting';
  world.lenderForms.set(key, { ...last, id, step, lead_id, lender_id, hasShownBank, lender_spf_details: record });
  const stored = { lender_spf_details: record };
  return ok({ data: { id, lead_spf_detail_id: id, ...stored }, body: stored });
}

/** What the lender offers for its form; nothing for another lender's. */
export function heroOffers(form?: SavedLenderForm) {
  const { net_monthly_income, bre2CallbackDetails } = form?.lender_spf_details ?? {};
  if (!bre2CallbackDetails) return undefined;
  const income = Number(net_monthly_income);
  return {
    BS: income < least ? [] : [offer(12, income * 4, 19), offer(24, income * 6, 20), offer(36, income * 8, 21)],
    NBS: form?.hasShownBank ? [offer(24, income * 10, 17), offer(48, income * 14, 18)] : [],
    PRIME: income < prime ? [] : [offer(36, income * 12, 15.5), offer(60, income * 18, 16)],
  };
}

export function takeHeroOffer(call: Call) {
  const applicationId = `HFC${call.body.lead_application_id}`;
  handIn(call, call.body.lead_application_id, applicationId);
  return ok({ data: [{ applicationId }] });
}
