/*
 * Describes the steps of a home loan or loan against property for the applicant and his
 * co-applicants. `loadApplicant` gathers what is known from two requests and the lead, and the
 * result reaches the pages and `hasCoApplicants` as `found`. It has to come before the second
 * page, whose documents depend on `found.occupation`. Answers about the customer type reset what
 * hangs on them, empty documents are dropped when the record is settled, and `ends` picks the
 * lender's numbers out of the reply.
 */
import type { Values } from '../../core/base/values';
import { applyHabits } from '../../core/form/habits';
import { ask } from '../../core/http/ask';
import { url } from '../../core/http/url';
import { getInsuranceLeadDetails } from '../../core/requests/leads';
import { getCommonFields } from '../../core/requests/lenderForms';
import { textOf } from '../../core/text/words';
import { type Known, numbersIn } from '../lenderForm';
import type { PeopleStep } from '../people/people';
import { documentFields, withoutEmptyDocuments } from './checklist';
import { besideCompany } from './fields';
import {
  TataApplicantOneFields,
  TataApplicantTwoFields,
  TataCoApplicantPage1Fields,
  TataCoApplicantPage2Fields,
  TataCoApplicantPage3Fields,
} from './homeLoanFields';
import { applicantTabs, marks, reached, sends } from './pages';

/** What the lead knows already. Without the customer's occupation nobody could say which documents he needs. */
async function loadApplicant({ lead }: Known): Promise<Values | undefined> {
  // Neither request needs the other's answer, so they run side by side. Either result may be
  // missing, and the code below allows for that.
  const [common, details] = await Promise.all([
    ask(getCommonFields, { param: url`/${lead.leadId}` }),
    ask(getInsuranceLeadDetails, { param: url`${lead.leadId}` }),
  ]);
  // The mother's name from `common` isn't enough to go on with, because the occupation comes only
  // from these two sources.
  if (!details && !lead.professional_details) return undefined;
  // The later spread wins: if the lead says one occupation and the fetched details another, the
  // fetched one counts. Answers that only the lead has are kept, and a missing source adds
  // nothing.
  const answers: Values = { ...lead.professional_details, ...details?.leads?.professional_details };
  const { mother_first_name, mother_last_name } = common?.data ?? {};
  return {
    mother_first_name,
    mother_last_name,
    net_monthly_income: applyHabits(['whole'], textOf(answers['Net Monthly Income'])),
    occupation: answers.Occupation,
    is_co_applicant: answers['Co Applicant'],
  };
}

export const tataHomeLoan: PeopleStep = {
  code: 'tata_hl_lap',
  load: loadApplicant,
  tabs: applicantTabs,
  pages: [
    ({ category }) => TataApplicantOneFields(category),
    about => [...TataApplicantTwoFields(about), ...documentFields(about.found.occupation)],
  ],
  coPages: [TataCoApplicantPage1Fields, TataCoApplicantPage2Fields, TataCoApplicantPage3Fields],
  // The user's own answer goes before the lead's.
  hasCoApplicants: ({ saved, found }) => (saved.is_co_applicant || found.is_co_applicant) === 'Yes',
  // Relations are named by what both sides are, a person or a company.
  decides: { customer_type: type => ['party_relation', ...besideCompany(type)], is_co_applicant: () => [] },
  marks,
  reached,
  sends,
  settles: withoutEmptyDocuments,
  waitsForAll: true,
  applicantProceeds: true,
  laterGoesBack: true,
  // A reply without `data` or `response` is read as an empty record, so the three numbers are then
  // undefined instead of causing an error.
  ends: ({ data }) => {
    const { WEBTOP_ID, OpportunityId, FinnOne_Application_Number } = (data?.response ?? {}) as Values;
    return {
      number: numbersIn(
        ['Webtop No', WEBTOP_ID],
        ['Opportunity ID', OpportunityId],
        ['FinnOne App. No', FinnOne_Application_Number],
      ),
    };
  },
};
