/*
 * Turns two lists of papers, one for salaried customers and one for the others, into upload
 * fields, and tidies the stored documents afterwards. Both lists are joined into one, and a
 * paper's place in it names its slot in the form. Stored files are matched to papers by key
 * instead, so the order of the record's documents doesn't matter. Papers that the occupation
 * doesn't call for become hidden fields without rules.
 */
import type { Values } from '../../core/base/values';
import { lenderDocument, twoMegabytes } from '../../core/form/blocks/document';
import type { Field } from '../../core/form/field';
import { storedDocument } from '../documentRows';

/**
 * The key is also the `docUploadType` under which a file is stored and found again. Changing its
 * spelling or case cuts the paper off from files already stored under the old one.
 */
interface Paper {
  /** What the lender calls the paper. */
  key: string;
  label: string;
  /**
   * A paper without headings follows the one before it, so the order of the lists carries the
   * grouping: Per_Address_Proof stands right behind Cur_Address_Proof, which brings 'Address
   * Proof'.
   */
  headings?: Field['headings'];
  /** What the form says when the paper is missing; one without this may be left out. */
  missing?: string;
}

/**
 * The first paper of each list has a second role: `documentFields` hangs the note about the file
 * size on it.
 */
const ofSalaried: readonly Paper[] = [
  {
    key: 'Identity_Proof',
    label: 'Identity Proof',
    headings: ['KYC Documents'],
    missing: 'Identity Proof is required',
  },
  {
    key: 'Cur_Address_Proof',
    label: 'Current Address',
    headings: ['', 'Address Proof'],
    missing: 'Current Address Proof is required',
  },
  { key: 'Per_Address_Proof', label: 'Permanent Address' },
  {
    key: 'Kyc_of_Poa',
    label: 'KYC of POA (to be collected along with GPOA)',
    headings: ['NRI Documents'],
  },
  { key: 'Valid_Passport', label: 'Valid Passport (Visa with minimum 6 months validity)' },
  { key: 'Fixed_Income', label: 'Fixed Income (Latest 3-month salary slip )', headings: ['Income Documents'] },
  {
    key: 'Variable_Income',
    label: 'Last 12 months as per policy ',
    headings: ['', 'Variable Income (Incentive or overtime)'],
    missing: 'Variable Income Proof is required',
  },
  { key: 'Form_16', label: 'Latest Form 16 / Form 26 AS / ITR' },
  {
    key: 'job_change',
    label: 'In case of recent job change, appointment letter along with CTC breakup is required',
    headings: ['', 'Appointment Letter'],
  },
  {
    key: 'Bank_Statement',
    label: 'Bank Statement (Last 12 month reflecting salary credit)',
    headings: ['Bank Statement Documents'],
    missing: 'Bank Statement is required',
  },
  {
    key: 'Obligation_Bank_Statement',
    label:
      'Repayment Track Record / Last 12 months Bank Statement with EMI reflection of all existing loans Loan/OD account',
    headings: ['Obligation Details'],
  },
  {
    key: 'Balance_Transfer_Cases',
    label: 'Balance Transfer Cases (Bank Statement for EMI reflection)',
    headings: ['Other'],
  },
];

/**
 * The keys differ from those of the salaried list even for the same kind of paper, as
 * identify_Proof and Identity_Proof do. They have to, because both lists are searched together:
 * two papers with one key would both start with the same file.
 */
const ofSelfEmployed: readonly Paper[] = [
  {
    key: 'identify_Proof',
    label: 'Identity Proof',
    headings: ['KYC Documents', 'Individual'],
    missing: 'Identity Proof is required',
  },
  {
    key: 'self_curr_Address_Proof',
    label: 'Current Address',
    headings: ['', 'Address Proof'],
    missing: 'Current Address Proof is required',
  },
  { key: 'self_perm_Address_Proof', label: 'Permanent Address', missing: 'Permanent Address Proof is required' },
  {
    key: 'non_indi_self_Address_Proof',
    label: 'Valid Office address proof ',
    headings: ['Non Individual (Sole Proprietorship)'],
  },
  { key: 'itr_Proof', label: 'Valid Entity Proof/ITR ' },
  {
    key: 'pan_entity',
    label: 'PAN of Entity',
    headings: ['Non Individual (Partnership Firm)'],
    missing: 'Pan is required',
  },
  {
    key: 'KYC_of_Authorised_Signatory',
    label: 'KYC of Authorised Signatory',
    headings: ['Non Individual (Pvt/Ltd Company)'],
  },
  {
    key: 'income_docs',
    label: 'Business continuity proof /ITR for 2 years',
    headings: ['Income Docs'],
    missing: 'Income Proof is required',
  },
  {
    key: 'Bank_Statement_op_business_ac',
    label: 'Self-attested last 12 months Bank Statement of all operative business A/Cs',
    headings: ['Bank Statement'],
    missing: 'Bank Statement is required',
  },
  {
    key: 'Bank_Statement_all_app',
    label: 'Self-attested last 12 months Bank Statement of all applicants',
  },
  {
    key: 'Obligation_Details',
    label:
      'Repayment Track Record / Last 12 months Bank Statement with EMI reflection of all existing loans Loan/OD account',
    headings: ['Obligation Details'],
  },
  {
    key: 'Balance_transfer',
    label: 'BT case/seller BT cases SOA/ Bank statement 12 months',
    headings: ['Other'],
  },
  {
    key: 'self_urc',
    label: 'Udyam Registration Certificate',
    headings: ['HE-MSME Cases'],
    missing: 'Udyam Registration Certificate is required',
  },
];

/**
 * The salaried papers fill places 0 to 11 and the others 12 to 24. A paper added to the first list
 * moves all places of the second, which stored files survive because they are found by key.
 */
export const TataHlLapDocumentChecklist = [...ofSalaried, ...ofSelfEmployed];

/**
 * Makes a list of whatever the record holds: no documents give an empty list, a single document
 * gives a list of one, and a list stays as it is, since `flat` opens just one level.
 */
const documentsIn = ({ documents }: Values) => [documents ?? []].flat() as Partial<ReturnType<typeof storedDocument>>[];

/** The record has all papers in one list, whatever the customer lives by. What he no longer needs to show stays there. */
export function documentFields(occupation: unknown): Field[] {
  // Only the exact text 'Salaried' selects the first list. Every other value, a missing occupation
  // included, gets the second.
  const asked = occupation === 'Salaried' ? ofSalaried : ofSelfEmployed;
  // Runs over the joined list, not over `asked`, so a paper has the same slot for every
  // occupation: identify_Proof is documents.12 even when the twelve before it are hidden.
  return TataHlLapDocumentChecklist.map((paper, at) => {
    const { key, label, missing, headings } = paper;
    const field = lenderDocument('tata_hl_lap', `documents.${at}`, label, {
      maxSize: twoMegabytes.maxSize,
      // The note holds for all papers: the first one shows it.
      note: paper === asked[0] ? twoMegabytes.note : undefined,
      missing,
      headings,
      optional: !missing,
      // Searches by key because the stored list may have gaps closed by `withoutEmptyDocuments`. A
      // record with nothing but a Bank_Statement has it at place 0, yet it belongs in documents.9.
      // If a key occurs twice, the first entry counts.
      start: record => documentsIn(record).find(one => one?.docUploadType === key)?.file,
      send: file => storedDocument(key, file),
    });
    // `includes` compares objects by identity, which works because the joined list holds the very
    // objects of the two lists. The hidden copy keeps `start` and `send`, so an earlier file stays
    // with the record, and its emptied rules can't hold up the form over a paper nobody sees.
    return asked.includes(paper) ? field : { ...field, kind: 'hidden', rules: [] };
  });
}

/**
 * Entries without a file are left out of a new record, and the given one isn't changed. A record
 * without documents is returned as it is.
 */
export const withoutEmptyDocuments = (record: Values): Values =>
  record.documents ? { ...record, documents: documentsIn(record).filter(one => one?.file) } : record;
