import { rowsIn } from '../../core/http/rowsIn';
import type { LenderCode } from '../../core/tables/lenders';
import { ApplicantReadOnlyFields, bureauConsent, incomeField, loadApplicant } from '../applicant';
import { fieldStep } from '../lenderForm';
import { refusalOf } from '../questions';

/** The reply of the lender that makes the offers. */
interface Decision {
  offer?: { response?: { LOAN_OFFERS?: unknown } };
  events?: { APPLICATION_ID?: unknown }[];
}

/** The applicant and his income, for offers of InCred. Other lenders lend by them, too; `OffersStep` follows. */
export const incredDetails = (code: LenderCode) =>
  fieldStep({
    code,
    load: loadApplicant,
    fields: ({ found }) => [...ApplicantReadOnlyFields, incomeField(found)],
    next: 'step2',
    sends: ({ application, lead, user }, { net_monthly_income }) => ({
      isNewLead: true,
      lead_application_id: application.id || lead.lead_app_id,
      user_id: user.userId || Number(lead.insuranceId),
      lender_spf_details: { net_monthly_income, cibil_consent: bureauConsent() },
    }),
    keeps: ({ data }) => {
      const { offer, events } = (data ?? {}) as Decision;
      return { offers: offer?.response?.LOAN_OFFERS, pelto_id: rowsIn(events)[0]?.APPLICATION_ID };
    },
    refusal: refusalOf,
    draft: false,
  });
