import { ask } from '../../core/http/ask';
import { url } from '../../core/http/url';
import { getInsuranceLeadDetails } from '../../core/requests/leads';
import type { PeopleStep } from '../people/people';
import { overFilled } from '../people/people';
import {
  DmiBlApplicantFields,
  DmiBlCoApplicantPageOneFields,
  DmiBlCoApplicantPageTwoFields,
} from './businessLoanFields';

/** The business, and the one who answers for the loan beside it. The offer follows. */
export const dmiBusinessLoan: PeopleStep = {
  code: 'dmi_bl',
  next: 'step2',
  load: async ({ lead }) => {
    const reply = await ask(getInsuranceLeadDetails, { param: url`${lead.leadId}` });
    return reply && { office_stability: reply.leads?.professional_details?.['In Business Since'] };
  },
  pages: [DmiBlApplicantFields],
  coPages: [DmiBlCoApplicantPageOneFields, DmiBlCoApplicantPageTwoFields],
  hasCoApplicants: () => true,
  one: true,
  lays: (entry, sent, fields, isCoApplicant) =>
    isCoApplicant ? overFilled(entry, sent, fields) : { ...entry, ...sent },
  // The record counts the pages up to the last that was right when it was saved.
  marks: ({ page, isCoApplicant, isValid }) => (isCoApplicant && isValid ? { validCoFormCount: page } : {}),
  reached: ({ validCoFormCount }, isCoApplicant) => (isCoApplicant && validCoFormCount ? 2 : 1),
  settles: (record, { user }) => ({ ...record, dealer_code: user.id }),
};
