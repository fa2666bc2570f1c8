import { getAt, type Values } from '../../core/base/values';
import { choiceField, optionsOf } from '../../core/form/blocks/choice';
import { lenderFile } from '../../core/form/blocks/document';
import type { Field } from '../../core/form/field';
import { accepted } from '../../core/form/rules';
import { rowsIn } from '../../core/http/rowsIn';
import { url } from '../../core/http/url';
import { fetchLenderMasterList } from '../../core/requests/lenderForms';
import { isYes } from '../../core/text/numbers';
import { textOf } from '../../core/text/words';
import { code } from './bankRecord';

/** What the bank has verified so far. Its own servers put some of it into the record. */
export const verifiedIn = (record: Values) => ({
  is_pan_gst_verified: isYes(record.is_pan_gst_verified) || isYes(record.panEnquiryFlag),
  is_income_verified: isYes(record.is_income_verified),
  is_ekyc_completed: isYes(record.is_ekyc_completed) || isKnown(record),
});

export type Check = keyof ReturnType<typeof verifiedIn>;

/** Whether the customer has been through the bank's e-KYC before. */
export const isKnown = ({ offerDemogDetails }: Values) =>
  rowsIn(offerDemogDetails as Values[] | undefined)[0]?.kycFlag === 'Y';

const check = (name: Check, rules?: Field['rules']): Field => ({
  name,
  kind: 'hidden',
  label: '',
  start: record => verifiedIn(record)[name],
  rules,
});

export const checks = [
  check('is_pan_gst_verified', [accepted('This has to be verified first')]),
  check('is_income_verified'),
  check('is_ekyc_completed'),
];

/** The check that makes a paper needless: once the bank has verified that, it doesn't want to see it. */
const insteadOf: Record<string, Check | undefined> = {
  bank_statement: 'is_income_verified',
  address_proof: 'is_ekyc_completed',
  identity_proof: 'is_ekyc_completed',
  photograph_proof: 'is_ekyc_completed',
};

/** What each paper is called on the page and, where that differs, in what is said of a missing one. */
const names = {
  income_proof: ['Income Proof'],
  address_proof: ['Address Proof'],
  bank_statement: ['Bank Statement'],
  identity_proof: ['Identity Proof'],
  edu_qua_proof: ['Edu. Qualification Proof', 'Education Qualification Proof'],
  biz_continuity_proof: ['Business Continuity Proof'],
  regi_proof: ['Business Registration Proof'],
  photograph_proof: ['Photograph Proof', 'Photograph'],
} as const;

export type ProofName = keyof typeof names;
type Lists = Partial<Record<ProofName, string>>;

const ofProfessional: Lists = {
  income_proof: 'HDFCBL_SEP_INCOME_PROOF',
  address_proof: 'HDFCBL_SEP_ADDRESS_PROOF',
  identity_proof: 'HDFCBL_SEP_IDENTITY_PROOF',
};
const ofGraduate: Lists = { ...ofProfessional, edu_qua_proof: 'HDFCBL_SEP_EDU_QUA' };

/** The papers that the bank wants for each kind of employment, in their order, with its list of what counts as each. */
const listsOf: Record<string, Lists | undefined> = {
  S: {
    income_proof: 'HDFCPL_INCOME_PROOF',
    address_proof: 'HDFCPL_ADDRESS_PROOF',
    identity_proof: 'HDFCPL_IDENTITY_PROOF',
  },
  SEP: ofProfessional,
  SD: ofGraduate,
  SEB: {
    income_proof: 'HDFCBL_SEB_INCOME_PROOF',
    biz_continuity_proof: 'HDFCBL_SEB_BC_PROOF',
    regi_proof: 'HDFCBL_SEB_BR_CERTIFICATE',
    photograph_proof: 'HDFCBL_SEB_PHOTOGRAPH',
    address_proof: 'HDFCBL_SEB_ADDRESS_PROOF',
    identity_proof: 'HDFCBL_SEB_IDENTITY_PROOF',
  },
};

const unknown: Lists = { income_proof: '', address_proof: '', identity_proof: '' };

/** Accountants and doctors show their degree. */
const withDegree = ['CA', 'DOC'];

function listsFor({ employment_type, education_qualification }: Values) {
  const employment = textOf(employment_type);
  const hasDegree = employment === 'SEP' && withDegree.includes(textOf(education_qualification));
  const lists = hasDegree ? ofGraduate : (listsOf[employment] ?? unknown);
  return { ...lists, bank_statement: 'HDFCPLBL_BANK_STATEMENT' };
}

export interface Proof {
  name: ProofName;
  /** The check that would do in the paper's place. */
  check?: Check;
  fields: readonly Field[];
}

const types = optionsOf(
  fetchLenderMasterList,
  ({ list }) => ({ param: url`${textOf(list)}`, loader: false }),
  'id_1',
  'value',
);

/** The record has each paper as a list of one. */
export const partOf = (name: ProofName, part: string) => `${name}.0.${part}`;

/** A statement of twelve months is stored as one of six: the bank's servers know no other name for it. */
const storedType = (type = '') => type.replace(/^LATEST 12 (MONTHS BANK STATEMENT)$/, 'LATEST 6 $1');

const help = [
  '<b>Acceptable File Format</b> : png, jpeg, jpg, pdf',
  '<b>Maximum File Size Limit</b>: 1MB',
  '<b>File Naming</b>: Do not include special characters in file name',
];
const longStatement = ['<b>Note</b> : Upload bank statement upto 75 pages.', 'For pages more than 75, use perfios.'];
const unlocked = '<b>Important</b>: Do not upload password protected files.';

function proof(name: ProofName, list: string): Proof {
  const [title, called = title] = names[name];
  const optional = name === 'regi_proof';
  const star = optional ? '' : ' *';
  const missing = `${called} is required`;
  const verified = insteadOf[name];
  const when = verified && ((values: Values) => !values[verified]);
  return {
    name,
    check: verified,
    fields: [
      choiceField(partOf(name, 'childDocID'), `${title} Type${star}`, types, {
        list: () => list || undefined,
        brings: (_, __, type) => ({
          [partOf(name, 'documentType')]: storedType(type?.value as string | undefined),
          [partOf(name, 'parentDocID')]: type?.value_1,
        }),
        when,
        missing,
        optional,
      }),
      { name: partOf(name, 'documentType'), kind: 'hidden', label: '', when },
      { name: partOf(name, 'parentDocID'), kind: 'hidden', label: '', when },
      lenderFile(code, partOf(name, 'file'), title + star, {
        when,
        missing,
        optional,
        note: [...help, ...(name === 'bank_statement' ? longStatement : []), unlocked].join('<br>'),
      }),
    ],
  };
}

/** The papers that the bank wants of this customer. */
export const proofsFor = (record: Values): readonly Proof[] =>
  Object.entries(listsFor(record)).map(([name, list]) => proof(name as ProofName, list));

/** What a save keeps of the papers: only whole ones, and none that a check has made needless. */
export function papersIn(values: Values, record: Values): Values {
  const verified = verifiedIn(record);
  const kept: Values = { ...verified };
  for (const name of Object.keys(names) as ProofName[]) {
    const needless = insteadOf[name];
    if (needless && verified[needless]) kept[name] = undefined;
    else if (['documentType', 'file'].every(part => getAt(values, partOf(name, part)))) kept[name] = values[name];
  }
  return kept;
}

const twoSided = ['aadhar card', 'passport copy', 'voter id card', 'voters id'];
const salarySlips = ['salary slip - latest 3 months', 'salary slip - last 3 months'];

/** How a paper of several pages is handed in. */
export function noteFor(type: unknown) {
  const name = textOf(type).toLowerCase();
  const take = twoSided.includes(name)
    ? `${textOf(type)} front and back page`
    : salarySlips.includes(name) && 'latest 3 months salary slip';
  return take && `Notes: Take ${take} in a single page-PDF and upload.`;
}
