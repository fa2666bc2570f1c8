/*
 * Describes the people step for home loans and, by the same code, loans against property.
 * `loadApplicant` gathers what is known of the applicant, the pages ask for the rest, and
 * `settles` and `refuses` look at the whole record. Whether there are co-applicants is decided in
 * `hasCoApplicants` alone, and both the loan page and the income page depend on it. The two kinds
 * of loan differ mainly in where that answer comes from.
 */
import type { Values } from '../../core/base/values';
import { ask } from '../../core/http/ask';
import { url } from '../../core/http/url';
import { getInsuranceLeadDetails } from '../../core/requests/leads';
import { getCommonFields } from '../../core/requests/lenderForms';
import { ProductCategory } from '../../core/tables/products';
import { textOf } from '../../core/text/words';
import { type About, type Known, numbersIn } from '../lenderForm';
import { coApplicantsIn, overFilled, type PeopleStep, type PersonPage, withoutCoApplicants } from '../people/people';
import {
  DmiHlLapCoAddressFields,
  DmiHlLapCoApplicantChoiceFields,
  DmiHlLapCoKycFields,
  DmiHlLapCoPersonalFields,
  DmiHlLapKycFields,
  DmiHlLapLoanFields,
  DmiHlLapPropertyFields,
} from './homeLoanFields';
import { DmiIncomeFields } from './incomeFields';

const isForHome = ({ category }: Known) => category === ProductCategory.HOME_LOAN;

/** What the lead knows of the applicant already, by the names that the lender has for it. */
async function loadApplicant(about: Known): Promise<Values> {
  const { leadId } = about.lead;
  // Both requests run side by side. For other products the second place is simply undefined, so
  // everything read from `answers` below is undefined too.
  const [common, details] = await Promise.all([
    ask(getCommonFields, { param: url`/${leadId}` }),
    isForHome(about) ? ask(getInsuranceLeadDetails, { param: url`${leadId}` }) : undefined,
  ]);
  // A reply without data gives an empty object here, and so undefined values instead of an
  // exception.
  const { aadhaarno, curr_pincode, father_first_name, father_last_name, off_add_1, off_add_2, off_add_3 } =
    common?.data ?? {};
  const answers = details?.leads?.professional_details;
  return {
    aadhar_no: aadhaarno,
    curr_pincode,
    father_first_name,
    father_last_name,
    company_name: answers?.['Company Name'],
    company_address_line_1: off_add_1,
    company_address_line_2: off_add_2 || off_add_3 ? `${textOf(off_add_2)},${textOf(off_add_3)}` : undefined,
    // Without an answer what is saved stays true: another one would drop the co-applicants.
    hasPartner: answers?.['Co Applicant'] ? answers['Co Applicant'] === 'Yes' : undefined,
  };
}

/** Whether there are co-applicants: for a home loan the lead tells, and else the user. */
const hasCoApplicants = (about: About) =>
  Boolean((isForHome(about) ? about.found.hasPartner : undefined) ?? about.saved.is_co_applicant);

/**
 * On a home loan the answer travels in a hidden field, so that `settles` finds `is_co_applicant`
 * in the record for either product. `as const` keeps `kind` the literal that the field type asks
 * for.
 */
const loan: PersonPage = about => [
  ...DmiHlLapLoanFields(about.category),
  ...(isForHome(about)
    ? [{ name: 'is_co_applicant', kind: 'hidden', label: '', start: () => hasCoApplicants(about) } as const]
    : DmiHlLapCoApplicantChoiceFields),
  ...DmiHlLapPropertyFields,
];

/** An applicant who is alone has to earn. */
const income: PersonPage = about =>
  about.person !== undefined || hasCoApplicants(about)
    ? DmiIncomeFields
    : DmiIncomeFields.map(field =>
        field.name === 'is_income_earner' ? { ...field, start: () => true, readOnly: true } : field,
      );

/**
 * Used twice: as the note on the income page and as the reason for a refusal.
 */
const earnerWanted = 'Minimun 1 Income Earner is required from Primary Applicant OR Co-Applicant';

/** The lender counts the pages that may be opened again. */
const counterOf = (isCoApplicant: boolean) => (isCoApplicant ? 'validCoFormCount' : 'validAppFormCount');

export const dmiHomeLoan: PeopleStep = {
  code: 'dmi_hl_lap',
  load: loadApplicant,
  pages: [loan, DmiHlLapKycFields, income],
  coPages: [DmiHlLapCoPersonalFields, [...DmiHlLapCoKycFields, ...DmiHlLapCoAddressFields], income],
  hasCoApplicants,
  lays: overFilled,
  // Pages count from 0 and the counter from 1: saving page 0 gives 1, page 1 gives 2 and page 2
  // gives 3. Once it is 3 it stays there, so correcting page 0 of a finished person doesn't close
  // the later pages. Before that it follows the page saved last: with a counter of 2, saving page
  // 0 again gives 1.
  marks: ({ entry, page, isCoApplicant }) => {
    const counter = counterOf(isCoApplicant);
    return { [counter]: Number(entry[counter]) === 3 ? 3 : Math.min(page + 1, 3) };
  },
  // Somebody without a counter yet begins at 1.
  reached: (entry, isCoApplicant) => Number(entry[counterOf(isCoApplicant)] ?? 1),
  // Only an explicit `false` drops the co-applicants. While the question has no answer, the record
  // is left as it is.
  settles: record => (record.is_co_applicant === false ? withoutCoApplicants(record) : record),
  // One earner among the applicant and all co-applicants is enough; undefined means that nothing
  // stands in the way.
  refuses: ({ saved }) =>
    [saved, ...coApplicantsIn(saved)].some(({ is_income_earner }) => is_income_earner) ? undefined : earnerWanted,
  laterGoesBack: true,
  // Page 2 is the third one, income, for the applicant and the co-applicants alike.
  heading: (_, page) => (page === 2 ? { warning: `Note: ${earnerWanted}` } : {}),
  ends: ({ data, body }) => {
    // Where both have a key, the one from `body` wins, as it is spread last. Either may lack the
    // details, since spreading undefined adds nothing.
    const { applicationNumber, loanOfferAmount } = { ...data?.lender_spf_details, ...body?.lender_spf_details };
    return {
      number: numbersIn(['Application No', applicationNumber], ['Loan Offer Amount', loanOfferAmount, ' *']),
    };
  },
};
