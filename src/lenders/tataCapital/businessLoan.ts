/*
 * Describes the people's pages of this loan and its documents step, mostly as data for the shared
 * step code. One test, `isAccompanied`, decides about co-applicants both for the saved answers and
 * for the record that is settled, so the two follow the same rule. After the documents, the
 * approved amount in the reply decides which of two endings is shown.
 */
import type { Values } from '../../core/base/values';
import { documentRows } from '../documentRows';
import { fieldStep, numbersIn } from '../lenderForm';
import { lenderList } from '../lenderLists';
import { type PeopleStep, withoutCoApplicants } from '../people/people';
import {
  TataBlApplicantOneFields,
  TataBlApplicantTwoFields,
  TataBlCoApplicantPage1Fields,
  TataBlCoApplicantPage2Fields,
} from './businessLoanFields';
import { besideCompany, isCorporate } from './fields';
import { applicantTabs, marks, reached, sends } from './pages';

export const code = 'tata_bl';

/** A company always has co-applicants, whatever was answered before the applicant became one. */
const isAccompanied = (record: Values) => record.is_co_applicant === 'Yes' || isCorporate(record);

export const tataApplicants: PeopleStep = {
  code,
  tabs: applicantTabs,
  pages: [TataBlApplicantOneFields, TataBlApplicantTwoFields],
  coPages: [TataBlCoApplicantPage1Fields, TataBlCoApplicantPage2Fields],
  hasCoApplicants: ({ saved }) => isAccompanied(saved),
  decides: { customer_type: type => ['is_co_applicant', ...besideCompany(type)], is_co_applicant: () => [] },
  marks,
  reached,
  sends,
  // A company that once answered 'No' keeps its co-applicants here; anyone else without a 'Yes'
  // loses them from the record.
  settles: record => (isAccompanied(record) ? record : withoutCoApplicants(record)),
  waitsForAll: true,
  laterGoesBack: true,
  next: 'step3',
};

const noOffer =
  'Loan offer is not generated basis the bank statement, Please try with Netbanking or IT Online or IT Statement or GST statement.';

/** With these documents the lender has all that it wants. */
export const tataDocuments = fieldStep({
  code,
  fields: [documentRows(code, lenderList('TATABL_DOCUMENT_TYPE', 'value'))],
  refusal: ({ message }) => message,
  ends: ({ data }) => {
    const { WEBTOP_ID, OpportunityId } = (data?.response ?? {}) as Values;
    const numbers = numbersIn(['Webtop No', WEBTOP_ID], ['Opportunity ID', OpportunityId]);
    // A missing amount becomes NaN, and `!(NaN > 0)` is true, so it ends without an offer just as
    // 0 does. The test `amount <= 0` would let NaN through.
    const amount = Number(data?.approve_amount);
    if (!(amount > 0)) return { number: numbers, text: noOffer };
    // An amount of 250000 gives "Your approved amount is ₹ 250000 *" below the numbers; the filter
    // spares an empty first line when there are none.
    return { number: [numbers, `Your approved amount is ₹ ${amount} *`].filter(Boolean).join('\n') };
  },
});
