/*
 * Describes Indifi's business loan as one step, with a page for the applicant and one for a
 * co-applicant where he wants one. `withPapers` lays a page's values over what the person's entry
 * has and brings the documents into shape by `keptPaper`. `settles` works on the whole record: it
 * keeps the promoter's mark right between the applicant and the first co-applicant, or takes the
 * co-applicants away.
 */
import type { Values } from '../../core/base/values';
import type { Field } from '../../core/form/field';
import { rowsIn } from '../../core/http/rowsIn';
import { type LenderForm, numbersIn } from '../lenderForm';
import { coApplicantsIn, type PeopleStep, withoutCoApplicants } from '../people/people';
import { IndifiBlApplicantFields, IndifiBlCoApplicantFields } from './fields';

/** A document of an unknown type is sent as null, one that the business needn't show as an empty list. */
function keptPaper(rows: unknown) {
  const papers = rowsIn(rows as Values[] | undefined);
  // One row without a type is enough for null, even where the others have theirs.
  if (!papers.every(({ document_type }) => document_type)) return null;
  return papers.map(({ file, document_type, password }) => ({
    file: file || '',
    document_type,
    password: password || '',
  }));
}

/**
 * The names "cust_pan.0.file" and "cust_pan.0.password" both give "cust_pan", once. Names without
 * a dot, such as "gst_no", are no documents and pass through as they are.
 */
function withPapers(entry: Values, sent: Values, fields: readonly Field[]) {
  const names = new Set(fields.flatMap(({ name }) => (name.includes('.') ? (name.split('.')[0] as string) : [])));
  // The form shows the first paper of a kind. Others that the record has stay with it, until another one takes its place.
  const papersOf = (name: string) => {
    const [stored, ...others] = rowsIn(entry[name] as Values[] | undefined);
    const papers = rowsIn(sent[name] as Values[] | undefined);
    const [shown] = papers;
    // With [a, b] in the record, a shown again gives [a, b], while c in its place leaves only [c].
    // A missing file counts as '' on both sides, so undefined against '' is no change.
    if (!shown || (shown.file || '') !== (stored?.file || '')) return papers;
    return [
      ...papers,
      ...others.map(other => ({ ...other, document_type: other.document_type || shown.document_type })),
    ];
  };
  // The documents come last, or the raw rows of `entry` and `sent` would stand in their place.
  return { ...entry, ...sent, ...Object.fromEntries([...names].map(name => [name, keptPaper(papersOf(name))])) };
}

/** Either the applicant is the promoter, or the first co-applicant. */
function withPromoter(record: Values) {
  // The default comes before the spread, so a mark that a co-applicant has already is kept.
  const [first, ...others] = coApplicantsIn(record).map((one): Values => ({ is_key_promoter: false, ...one }));
  if (!first) return record;
  // The first one's mark is always the opposite of the applicant's, whatever it was before.
  return { ...record, co_applicant: [{ ...first, is_key_promoter: !record.is_key_promoter }, ...others] };
}

const inLaws = ({ is_owned_home_premises }: Values) =>
  is_owned_home_premises
    ? 'NOTE: In case of married female promoter ownership can be consider from Inlaws owned property.'
    : undefined;

const businessLoan: PeopleStep = {
  code: 'indifi_bl',
  pages: [IndifiBlApplicantFields],
  coPages: [IndifiBlCoApplicantFields],
  hasCoApplicants: ({ saved }) => saved.is_co_applicant === true,
  lastEnds: true,
  lays: withPapers,
  marks: ({ isCoApplicant, isValid }) => (isCoApplicant ? { isValid } : {}),
  settles: record => (record.is_co_applicant ? withPromoter(record) : withoutCoApplicants(record)),
  heading: ({ person, saved }) => (person === 0 && !saved.is_key_promoter ? { title: 'Promoter Details' } : {}),
  notes: { 'cust_curr_resi_proof.0.document_type': inLaws, 'business_owner_doc.0.document_type': inLaws },
  // A line shows only where the reply has its value: an id of 12 without a link gives just
  // "Application No: 12".
  ends: ({ data }) => ({
    number: numbersIn(['Application No', data?.application_id], ['INDIFI LINK', data?.redirectUrl]),
  }),
};

const indifi: LenderForm = { title: 'INDIFI Specific Form', steps: [businessLoan] };

export default indifi;
