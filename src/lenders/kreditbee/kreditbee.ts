/*
 * Runs KreditBee's form in two steps, of which the first may already end it. `details` shows the
 * applicant and saves his income; the reply brings either the number or terms, which `keeps` puts
 * in the form's record. `consents` reads them there through `consentsOf`, wants a tick for each,
 * and sends the ids in a request of its own, whose reply has the number.
 */
import { check } from '../../core/form/rules';
import { ask } from '../../core/http/ask';
import { rowsIn } from '../../core/http/rowsIn';
import type { LenderSpecificDetails } from '../../core/records/application';
import type { Id } from '../../core/records/common';
import { submitKreditbeeConsents } from '../../core/requests/lenders/kreditbee';
import { ApplicantReadOnlyFields, incomeField, loadApplicant } from '../applicant';
import { fieldStep, type LenderForm, stepBefore } from '../lenderForm';
import { refusalOf } from '../questions';

const code = 'kreditbee';
const later = 'Please try again later !';

/** The text of a consent, in two languages, with formatting. */
interface Consent {
  consentId: Id;
  consentBody?: string;
  hinConsent?: string;
}

/**
 * Entries without an id, or null ones, drop out here. Both steps count by this list, so neither
 * waits for a consent that can't be ticked.
 */
const consentsOf = ({ termsConditions }: LenderSpecificDetails) =>
  rowsIn(termsConditions as Consent[] | undefined).filter(one => one?.consentId);

const details = fieldStep({
  code,
  load: loadApplicant,
  fields: ({ found }) => [...ApplicantReadOnlyFields, incomeField(found)],
  next: 'step2',
  sends: (_, { net_monthly_income }) => ({ isNewLead: true, lender_spf_details: { net_monthly_income } }),
  keeps: ({ data }) => ({ termsConditions: data?.model }),
  // Undefined lets the form go on to `next`, so it is given only where there is a consent to ask
  // for. Without any, the second step would be empty, and the user reads `later` instead.
  ends: ({ data }) => {
    if (['eligible', 'confirm'].includes(String(data?.state))) return { number: data?.pelto_id };
    // Other customers have to consent first.
    return consentsOf({ termsConditions: data?.model }).length ? undefined : later;
  },
  refusal: refusalOf,
  draft: false,
});

const consents = fieldStep({
  code,
  needs: form => consentsOf(form).length > 0,
  // The rule compares counts: with three consents asked, two ticks don't do and three do.
  fields: ({ form }) => {
    const asked = consentsOf(form);
    return [
      {
        name: 'consentIdList',
        kind: 'consents',
        label: 'Terms and Conditions',
        many: true,
        start: () => [],
        options: asked.map(({ consentId, consentBody = '', hinConsent = '' }) => ({
          id: consentId,
          value: `<div>${consentBody}</div><div>${hinConsent}</div>`,
        })),
        rules: [check(ticked => (ticked as Id[]).length === asked.length, 'You need to check the consent')],
      },
    ];
  },
  // Undefined takes the place of the key, as only the first step's save speaks of a new lead.
  sends: () => ({ isNewLead: undefined }),
  // Goes by `saved`, so the ticks must be in the record before this second request. Without a
  // reply to it the user reads `later` in place of a number.
  ends: async (_, { form, saved }) => {
    const { lead_spf_detail_id } = form;
    const data = { lender_name: code, consentIdList: saved.consentIdList, lead_spf_detail_id };
    const reply = await ask(submitKreditbeeConsents, { data });
    return reply ? { number: reply.data?.pelto_id } : later;
  },
  // The terms are still there to be agreed to.
  refusal: () => undefined,
  draft: 'none',
});

const kreditbee: LenderForm = { title: 'KreditBee Specific Form', steps: [details, consents], back: stepBefore };

export default kreditbee;
