/*
 * Decides which papers an applicant has to show and turns the answers into the entries that the
 * lender receives. The keys of `papers` tie it all together: the names of the form fields, the
 * messages for missing files and the filing types are all derived from or looked up by them.
 * `documentsFor` picks a checklist of sections by occupation, whose fields write into the form's
 * values; `filedDocuments` later reads those values back under the same names. A key used in a
 * checklist must therefore exist in `papers`, or its file is never filed.
 */
import { getAt, type Values } from '../../core/base/values';
import { choiceField, texts } from '../../core/form/blocks/choice';
import { lenderFile } from '../../core/form/blocks/document';
import type { Field } from '../../core/form/field';
import { required } from '../../core/form/rules';
import { textOf } from '../../core/text/words';
import type { Section } from '../../ui/form/FieldSections';
import { code } from './saving';

/** How the lender files a document: its type for it, and what it calls it. */
type Filing = readonly [type: string, name: string];

interface Paper {
  /** How the paper is filed for the salaried, and for all others where that differs. */
  filing: readonly [salaried: Filing, others?: Filing];
  /**
   * The message for a missing file. It is passed to the upload field and, where a kind is chosen
   * first, to its required rule as well.
   */
  missing: string;
}

/**
 * Used as the document type of several papers, and also for the loan statements and the office
 * address of those who are not salaried.
 */
const form = 'APPLICATION FORM';
const income = 'Income Image Required.';

/** The papers that go to the lender, in this order; also those that nobody was asked for. */
const papers: Record<string, Paper> = {
  ApplicantForm: {
    filing: [[form, 'Duly filled and signed application form']],
    missing: 'Applicant Form Required.',
  },
  PassportSizePhoto: {
    filing: [
      [
        form,
        'Passport size photograph (latest) of the applicants affixed to Application form and self attested via signature across the photograph.',
      ],
    ],
    missing: 'Passport Size Photo Required.',
  },
  ProcessingFees: {
    filing: [[form, 'Processing Fee Cheque from Salary / Operating account']],
    missing: 'Processing Fees Required.',
  },
  Pan: { filing: [['PANNO', '']], missing: 'Pan Required.' },
  IdentityProof: {
    filing: [
      ['IDPROOF NON-INDIVIDUAL', ''],
      ['PANNO', ''],
    ],
    missing: 'Identity Proof Required.',
  },
  AddressProof: { filing: [['AADHAR', 'Address Proof']], missing: 'Address Proof Required.' },
  AgeProof: { filing: [['AGE PROOF', '']], missing: 'Age Proof Required.' },
  SignatureVerificationProof: {
    filing: [['Cheque leaf', '']],
    missing: 'Signature Verification Proof Required.',
  },
  Income1: {
    filing: [
      ['Other Docs', 'Last 3 months pay in slip/Salary Certificate'],
      ['Individual  ITR', 'Individual ITRs and Audited Financials for latest 3 years'],
    ],
    missing: income,
  },
  Income2: {
    filing: [
      ['Other Docs', 'Form 16 for last 2 years /  ITR if allowed by underwriter'],
      ['Business ITR', 'Business ITRs and Audited Financials for latest 3 years'],
    ],
    missing: income,
  },
  Income3: {
    filing: [
      ['Other Docs', 'Last 6 months statement of bank a/c where salary is credited'],
      [
        'Current Bank Statement Firm/Company',
        'Bank statements for the last 6 months - from current a/c of the firm/company',
      ],
    ],
    missing: income,
  },
  Income4: {
    filing: [
      [
        'Other Docs',
        'Loan account statement(s)  / Sanction letter along with Bank statement reflecting EMI clearance of last 6 EMIs of existing loan and Loan outstanding statement for BT cases',
      ],
      [
        form,
        'Loan account statement(s) / Sanction Letter along with Bank Statement reflecting EMI clearance of last 6 EMIs of existing loans and Loan Outstanding Statement for BT cases',
      ],
    ],
    missing: income,
  },
  OfficeAddress: {
    filing: [
      ['Other Docs', 'Office Address'],
      [form, 'Office Address'],
    ],
    missing: 'OfficeAddress Image Required.',
  },
};

/**
 * The chosen text itself is what `filedDocuments` sends as the document's name, so rewording an
 * option changes what the lender gets.
 */
const panKinds = texts('PAN Copy', 'Form 60/61 (Mandatory, If PAN not available)');
const panCopy = texts('PAN Copy');
const panCard = texts('Pan Card');
const proofs = texts(
  'Passport',
  'Driving License',
  'ADHAAR card (FIRST 8 DIGITS OF THE ADHAAR NUMBER TO BE REDACTED ON THE PHYSICAL DOCUMENT)',
  'Voters ID Card',
  'Job card issued by NREGA',
  'NPR (National Population Register)',
);
// The lender compares these names letter by letter, blanks at the end, too.
const officeProofs = texts(
  'Utility bill (latest 2 months) - electricity, telephone, post-paid phone, piped gas, water bill / Rental Agreement ',
  'Shops & Establishment Act Certificate',
  'GST Registration Certificate',
  'Title document of Shop / Business premises',
  'Any other Govt. / Authority issued license or equivalent document',
  'In case of rented accommodation, lease deed or telephone bill is required  ',
  'In case the office is the same as the residence, an affidavit to be taken stating the same',
);

/**
 * Anybody but "SAL", an unknown occupation included, gets the second filing where there is one.
 * For "BUSS", Income1 is filed as "Individual  ITR", but Pan, which has a single filing, stays
 * "PANNO".
 */
const filingOf = (paper: Paper, occupation: unknown) => (occupation !== 'SAL' && paper.filing[1]) || paper.filing[0];

/**
 * The dots make a path: for "Pan" the kind is stored at Pan.Data.No and the file at Pan.Url, both
 * beneath the paper's key.
 */
const kindOf = (key: string) => `${key}.Data.No`;
const fileOf = (key: string) => `${key}.Url`;

/**
 * The photograph has to be an image, whereas the other papers may be PDFs, too. `more` is spread
 * last, so a caller's rules and settings win over those given here.
 */
const upload = (key: string, label: string, more?: Partial<Field>) =>
  lenderFile(code, fileOf(key), `${label} *`, {
    accept: key === 'PassportSizePhoto' ? 'image/png,image/jpeg' : 'image/png,image/jpeg,application/pdf',
    maxSize: undefined,
    note: undefined,
    missing: papers[key]?.missing,
    ...more,
  });

/** Several documents, each with its own place. */
const all = (title: string, labels: Record<string, string>): Section => ({
  title,
  fields: Object.entries(labels).map(([key, label]) => upload(key, label)),
});

/** One document, of a kind that the user chooses first. Another kind is another file. */
function anyOf(title: string, key: string, options: Field['options']): Section {
  const isChosen = (values: Values) => Boolean(getAt(values, kindOf(key)));
  // The name in the first filing serves as the initial kind. For AddressProof that is "Address
  // Proof", so a file can be uploaded at once; for Pan the name is empty, and the user has to
  // choose first.
  const [, start] = papers[key]?.filing[0] ?? [];
  const kind = choiceField(kindOf(key), 'Document Type *', options, {
    missing: 'Document is Required.',
    // An empty name becomes undefined, so that the field starts without an answer.
    start: () => start || undefined,
    // The kind that a document begins with is right, too, though not one to choose.
    keepsUnlisted: true,
    trim: false,
    // Clears the file whenever the kind changes, since it would otherwise be filed under a name
    // that it was not uploaded for.
    brings: () => ({ [fileOf(key)]: undefined }),
  });
  // The upload stays locked until there is a kind, and is not required before that either: nobody
  // is told that a file is missing which he cannot add yet.
  const file = upload(key, `Upload ${title}`, {
    readOnly: values => !isChosen(values),
    rules: values => (isChosen(values) ? [required(papers[key]?.missing ?? '')] : []),
  });
  return { title, fields: [kind, file] };
}

/**
 * These sections are built once and shared by all three checklists, so a change to one of them
 * reaches every occupation.
 */
const proofSections = [
  anyOf('Identity Proof', 'IdentityProof', proofs),
  anyOf('Address Proof', 'AddressProof', proofs),
  anyOf('Age Proof', 'AgeProof', panCard),
  anyOf('Signature Verification Proof', 'SignatureVerificationProof', panCard),
];

const usual = [
  all('Application Form', {
    ApplicantForm: 'Upload Application Form',
    PassportSizePhoto: 'Upload Passport size photograph',
    ProcessingFees: 'Upload Processing Fee Cheque from Salary',
  }),
  anyOf('PAN / FORM 60', 'Pan', panKinds),
  ...proofSections,
];

const incomeTitle = 'Income Documents & Bank Statements';

const salaried = [
  ...usual,
  all(incomeTitle, {
    Income1: 'Upload Payslip / Salary certificate',
    Income2: 'Upload Form 16 for last 2 years /  ITR if allowed by underwriter',
    Income3: 'Upload Last 6 months statement of bank a/c where salary is credited',
    Income4:
      'Upload Loan account statement(s)  / Sanction letter along with Bank statement reflecting EMI clearance of last 6 EMIs of existing loan and Loan outstanding statement for BT cases',
  }),
];

/**
 * The longest checklist, with 13 files: the 8 usual ones, the office address and 4 for income. The
 * salaried have the same without the office address, which makes 12. The Income keys are shared by
 * both, with labels and filings that differ.
 */
const selfEmployed = [
  ...usual,
  anyOf('Office Address Proof', 'OfficeAddress', officeProofs),
  all(incomeTitle, {
    Income1: 'Upload Individual ITRs and Audited Financials for latest 3 years',
    Income2: 'Upload Business ITRs and Audited Financials for latest 3 years',
    Income3: 'Upload Bank statements for the last 6 months - from current a/c of the firm/company',
    Income4:
      'Upload Loan account statement(s) / Sanction Letter along with Bank Statement reflecting EMI clearance of last 6 EMIs of existing loans and Loan Outstanding Statement for BT cases',
  }),
];

/**
 * Six files: the photograph, the PAN copy and the four shared proofs. Form 60/61 is not offered
 * here as a substitute for the PAN.
 */
const withoutIncome = [
  all('Passport size photograph', { PassportSizePhoto: 'Upload Passport size photograph' }),
  anyOf('PAN', 'Pan', panCopy),
  ...proofSections,
];

/**
 * Occupations that are not listed here, also a missing one, fall back to the checklist of the
 * self-employed in `documentsFor`.
 */
const checklists: Record<string, Section[] | undefined> = { SAL: salaried, OTHERS: withoutIncome };

/** What somebody of the applicant's occupation has to show. */
export const documentsFor = (occupation: unknown) => checklists[textOf(occupation)] ?? selfEmployed;

/**
 * One file for any paper is enough, even for a paper that the present occupation's checklist does
 * not ask for.
 */
export const hasDocuments = (values: Values) => Object.keys(papers).some(key => getAt(values, fileOf(key)));

/** The lender wants an entry for each paper, also without a file. */
export const filedDocuments = (occupation: unknown, values: Values) =>
  Object.entries(papers).map(([key, paper]) => {
    const [docType, name] = filingOf(paper, occupation);
    // A chosen kind wins over the name in the filing: Pan is sent as "PAN Copy" once that is
    // chosen. Income papers have no kind field, so theirs is the filing's name. For "OTHERS" there
    // are still 13 entries, at most 6 of them with files from its own checklist.
    return {
      applicantType: '3',
      docType,
      docName: textOf(getAt(values, kindOf(key))) || name,
      file: textOf(getAt(values, fileOf(key))),
    };
  });
