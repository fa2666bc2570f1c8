/*
 * Takes forms through a round trip: a record is made up from a form's own fields, the form opens
 * with it and saves untouched, and what goes out is compared with what was stored. `forms` lists
 * the fields by file, with the differences that are expected, and `lostBy` makes the trip. A last
 * test searches the sources for code that opens a form with a record and holds the result against
 * `forms` and `others`, so both lists have to follow the code.
 */
import { expect, test, vi } from 'vitest';
import { questionsFor } from '../sandbox/demo/professional';
import { forms as commonForms } from './applications/commonForms/CommonFieldsScreen';
import { outcomeFields } from './applications/outcome/outcomeFields';
import { step as yourDetails } from './auth/registration/AddYourDetailsScreen';
import { step as contactPerson } from './auth/registration/ContactPersonScreen';
import { step as firmInfo } from './auth/registration/FirmInfoScreen';
import { customerFields } from './bureau/check/customer';
import { getAt, setAt, type Values } from './core/base/values';
import { type Field, type FieldKind, ownNames } from './core/form/field';
import { askOptions, optionsKey } from './core/form/options';
import { InsuranceLeadStatusIds } from './core/tables/insurance';
import { DisbursalType, ProductCategory } from './core/tables/products';
import { dayInIndia } from './core/text/dates';
import { plainNumber } from './core/text/numbers';
import { proposer } from './insurance/crmSteps/ProposerDetailsStep';
import { personSections } from './insurance/editor/personSections';
import { policyStageFields } from './insurance/leads/stageFields';
import { corrections } from './kyc/verification/corrections';
import { steps as kycSteps } from './kyc/wizard/KycWizardScreen';
import { basicInfoFields } from './leads/leadSteps/leadBasicInfo';
import { professionalFields } from './leads/professionalInfo/professionalFields';
import { employmentFields } from './lenders/hdfc/EmploymentStep';
import type { AnyStep } from './lenders/lenderForm';
import { openPage, placesIn } from './lenders/people/people';
import { registry } from './lenders/registry';
import { leadSections } from './realestate/editor/leadSections';
import { employeeFields } from './teams/adding/employeeFields';
import { fieldForm } from './ui/form/fieldForm';

/*
 * What nobody touched stays as it is. Each form that opens with a stored record is opened here with an odd but real one, and saved
 * at once: what is sent has to be what is stored. Whoever adds such a form adds its fields, or says why it can lose nothing.
 */

interface Form {
  fields: readonly Field[];
  /** Where the record has what a field of this name shows, if not under the same name. */
  storedAs?: Record<string, string>;
  /** What goes out otherwise: it is asked anew each time, or the record contradicts it. */
  becomes?: Values;
  /** What it doesn't send, the servers keep. */
  sendsPart?: true;
  /** Kinds of fields that are stored in shapes of their own. */
  unread?: readonly FieldKind[];
}

type Sections = readonly { files?: readonly Field[]; fields?: readonly Field[] }[];

const inSections = (sections: Sections) => sections.flatMap(({ files = [], fields = [] }) => [...files, ...fields]);
/**
 * `inData('IFSC')` gives `{ IFSC: 'Data.IFSC' }`: the field has a flat name, the record keeps its
 * value under `Data`.
 */
const inData = (...names: string[]) => Object.fromEntries(names.map(name => [name, `Data.${name}`]));

const account = inData('AccountNo', 'IFSC', 'BankName', 'BranchName');
const papers = Object.fromEntries(
  ['Pan.Data.No', 'Pan.Data.Name', 'Aadhaar.Data.No', 'Aadhaar.Data.Name', 'GST.Data.No'].map(name => [
    name,
    name.replace('Data.', ''),
  ]),
);
/** The terms are agreed to anew. */
const ofPartner = ({ fields }: Form): Form => ({ fields, becomes: { acceptTerms: false } });
const twoAddresses = { 'Data.CurrentPermanentAddressSame': false };

const about = {
  category: ProductCategory.HOME_LOAN,
  application: {},
  lead: {},
  user: {},
  form: {},
  saved: {},
  found: {},
};
const withCoApplicant = { ...about, saved: { is_co_applicant: true } };
const fieldsOf = ({ fields }: AnyStep) => (typeof fields === 'function' ? fields(about) : fields);
/** Consents are given anew, and each lender has a way of its own to keep a file. */
const ofLender = (fields: readonly Field[]): Form => ({
  // Where a loan comes from follows from its lead.
  fields: fields.filter(({ name }) => name !== 'source'),
  storedAs: { typed_company: 'company_name_data' },
  sendsPart: true,
  unread: ['hidden', 'document', 'rows', 'consents', 'consent'],
});
/**
 * Awaited while the module loads, since `test.each` needs its whole table before the tests run. A
 * lender whose steps depend on the product is asked once for each category, so the same step may
 * come up several times.
 */
const lenderPages = (await Promise.all(Object.values(registry).map(load => load())))
  .flatMap(({ default: { steps, customerSteps = [] } }) => [steps, customerSteps])
  .flatMap(steps => (typeof steps === 'function' ? Object.values(ProductCategory).flatMap(steps) : steps));

/**
 * The keys are paths below `src`, since the last test compares them with the files it finds. An
 * entry holds several forms where one file opens variants, such as one per outcome, status or
 * wizard step.
 */
const forms: Record<string, readonly Form[]> = {
  'applications/commonForms/CommonFormTabs.tsx': commonForms.map(({ personal, address, lender }) => ({
    fields: [...personal, ...address({}), ...lender],
    becomes: { current_permanent_add_same: false, is_office_email: undefined },
  })),
  'applications/outcome/SanctionDisbursementScreen.tsx': (['login', 'sanction', 'disbursal'] as const).map(outcome => ({
    fields: outcomeFields(outcome, {}),
    becomes: { disbursalType: DisbursalType.PARTIAL },
  })),
  'auth/registration/AddYourDetailsScreen.tsx': [ofPartner(yourDetails)],
  'auth/registration/ContactPersonScreen.tsx': [ofPartner(contactPerson)],
  'auth/registration/FirmInfoScreen.tsx': [ofPartner(firmInfo)],
  'bureau/check/AddBureauScoreScreen.tsx': [
    { fields: customerFields, storedAs: { mobile: 'mobile_no' }, becomes: { acceptTerms: false } },
  ],
  'insurance/crmSteps/ProposerDetailsStep.tsx': [{ fields: inSections(proposer) }],
  'insurance/leads/PolicyStatusForm.tsx': Object.values(InsuranceLeadStatusIds).map(id => ({
    fields: policyStageFields(id, { policyId: 1 }, { isEdit: true, isIFA: true }),
  })),
  'kyc/verification/CorrectionSheet.tsx': Object.values(corrections).map(({ fields }) => ({
    fields: fields({}),
    storedAs: { ...account, AddressProofName: 'AddressProof' },
    becomes: twoAddresses,
  })),
  'kyc/wizard/KycStepForm.tsx': kycSteps.map(({ sections }) => ({
    fields: inSections(sections({})),
    storedAs: { ...account, ...papers, 'Photo.Url': 'Photo.profile_url' },
    becomes: twoAddresses,
  })),
  'leads/leadSteps/LeadBasicInfoStep.tsx': [
    {
      fields: basicInfoFields({}),
      storedAs: { pan_no: 'doc_no', loan: 'loan_amount', acceptTerms: 'is_consent' },
    },
  ],
  'leads/professionalInfo/ProfessionalForm.tsx': [{ fields: professionalFields(questionsFor(), true) }],
  'modules/sections.ts': [
    ...personSections('proposer'),
    ...personSections('assured'),
    ...leadSections({ leadMaster: {} } as Parameters<typeof leadSections>[0]).map(section => ({
      ...section,
      sendsPart: true as const,
    })),
  ],
  'teams/adding/InviteEmployeeFormScreen.tsx': [{ fields: employeeFields({}) }],
  'lenders/LenderFieldStep.tsx': lenderPages.flatMap(step => ('fields' in step ? [ofLender(fieldsOf(step))] : [])),
  'lenders/hdfc/EmploymentStep.tsx': [{ fields: employmentFields('') }],
  'lenders/people/PersonPage.tsx': lenderPages.flatMap(step =>
    'coPages' in step
      ? placesIn(step, withCoApplicant).map(place => ofLender(openPage(step, withCoApplicant, place).fields))
      : [],
  ),
};

/** What a record may hold, though no form would store it so today. */
function odd({ kind, name, options, many, habits }: Field) {
  // Asked before the kind, so that a field with choices gets a value that is not among them: the
  // form has to send it back rather than drop it. With `many` it comes as a list.
  if (options) return many ? ['An option that is gone'] : 'An option that is gone';
  if (habits?.includes('mobile')) return 9822014477;
  if (kind === 'amount' || kind === 'number' || kind === 'decimal') return '14,50,000';
  if (kind === 'date' || kind === 'moment') return '1987-07-08';
  // The `||` gives `true` for a checkbox or a consent. Any other text carries the field's name, so
  // two fields that swapped their values would be noticed.
  return kind === 'checkbox' || kind === 'consent' || `Stored as ${name}`;
}

/** The fields whose values a save sends, those of a list's first record among them. */
const keeping = (fields: readonly Field[]): readonly Field[] =>
  fields.flatMap(field =>
    field.row
      ? keeping(field.row).map(inner => ({ ...inner, name: `${field.name}.0.${inner.name}` }))
      : field.compute || field.kind === 'file'
        ? []
        : field,
  );

/** Servers want some texts in capitals, a sum as a number, and a day as its first moment. */
function meaning(value: unknown) {
  if (typeof value === 'object') return JSON.stringify(value);
  // Only the beginning is tested, so `1987-07-08` and a full timestamp both go through
  // `dayInIndia` before they are compared. All else is compared without regard to capitals.
  return /^\d{4}-\d\d-\d\d/.test(String(value)) ? dayInIndia(String(value)) : String(plainNumber(value)).toLowerCase();
}

/**
 * Gives one line for each value that a save would change, and an empty list if nothing is lost.
 * The record is written under the stored names and the sent values are read under the field names;
 * `storedAs` joins the two.
 */
async function lostBy({ fields: asked, storedAs = {}, becomes = {}, sendsPart, unread = [] }: Form) {
  // Each is asked for: odd answers would hide many.
  const fields = asked.map((field): Field => ({ ...field, when: undefined }));
  // `ownNames` may give further names beside the field's own. The field's own gets the odd value,
  // the others `PUNE`. A name in `storedAs` is written elsewhere: a lender's `typed_company` goes
  // to `company_name_data`.
  const record: Values = {};
  for (const field of keeping(fields))
    for (const name of ownNames(field))
      setAt(record, storedAs[name] ?? name, name === field.name ? odd(field) : 'PUNE');
  const form = fieldForm(fields, record);
  const values = form.values.get();
  // The choices have to be here before the save: only then does it show whether the form drops a
  // stored value that is no longer offered. The key of a field's options is made from the form's
  // values, so these are read first.
  await Promise.all(fields.map(field => askOptions(field, optionsKey(field, values))));
  let sent: Values = {};
  // The callback keeps what would go to the servers instead of sending it. If it isn't called,
  // `sent` stays empty, and a form without `sendsPart` has its stored values reported as lost.
  await form.save(given => {
    sent = given;
  });
  // Kinds are sorted out before `keeping` opens the lists, so with `rows` in `unread` a field of
  // that kind goes together with everything inside it.
  return keeping(fields.filter(({ kind }) => !unread.includes(kind)))
    .flatMap(ownNames)
    .flatMap(name => {
      // `in` rather than `??`, because `undefined` can be the expected value: `is_office_email`
      // has to be missing from what is sent, whatever the record holds.
      const was = name in becomes ? becomes[name] : getAt(record, storedAs[name] ?? name);
      const is = getAt(sent, name);
      return meaning(was) === meaning(is) || (sendsPart && is === undefined)
        ? []
        : `${name}: ${JSON.stringify(was)} goes out as ${JSON.stringify(is)}`;
    });
}

// Each request gets the same reply with one choice, so no server is needed. The losses of all
// variants are gathered before the comparison, so a failure shows the whole list, with lines such
// as `city: "PUNE" goes out as undefined`.
test.each(Object.entries(forms))('%s sends what is stored', async (_, lists) => {
  vi.stubGlobal('fetch', async () => Response.json({ status: true, code: 200, data: [{ id: 1, value: 'Another' }] }));
  expect((await Promise.all(lists.map(lostBy))).flat()).toEqual([]);
});

/** Forms that open with a record and can lose nothing of it. */
const others = {
  'they hand it on': [
    'auth/registration/RegistrationStep.tsx',
    'insurance/crmSteps/InsuranceStepForm.tsx',
    'lenders/LenderPage.tsx',
    'modules/StageForm.tsx',
    'ui/form/fieldForm.ts',
    'ui/form/useFieldForm.ts',
  ],
  'they begin something new with what is known': [
    'auth/registration/RegisterYourselfScreen.tsx',
    'insurance/create/InsuranceManagerSelectionScreen.tsx',
    'realestate/RealEstateCrossSellRequestScreen.tsx',
    'realestate/create/RealEstateLeadOwnerSelectionScreen.tsx',
    'realestate/leads/BulkActions.tsx',
    'teams/adding/AddDmaScreen.tsx',
  ],
  'they only show it, or narrow a list by it': ['bureau/revoke/RevokeConsentFormScreen.tsx', 'ui/lists/FilterPage.tsx'],
  'they keep files and answers one by one': [
    'insurance/editor/InsuranceDocumentDetailsForm.tsx',
    'lenders/hdfc/KycStep.tsx',
    'lenders/hdfc/TermsStep.tsx',
    'lenders/tataCapital/TataBlBankStatementStep.tsx',
  ],
  'they choose among what is offered now': [
    'lenders/abfl/LoanOfferStep.tsx',
    'lenders/dmi/OfferStep.tsx',
    'lenders/heroFincorp/OfferStep.tsx',
  ],
  'they save shares, which have a test of their own': ['teams/payout/AddUpdateManagerPayoutScreen.tsx'],
};

/**
 * Read as text, without running the files. The pattern asks for at least one directory below
 * `src`, so this file, which lies directly in it, isn't searched.
 */
const texts = import.meta.glob<string>('/src/*/**/*.{ts,tsx}', { query: '?raw', import: 'default', eager: true });

/** An argument, which may be a call itself. */
const argument = String.raw`(?:[^(),]|\((?:[^()]|\([^()]*\))*\))+`;
/**
 * The number of arguments decides: `fieldForm(fields)` doesn't match, `fieldForm(fields, record)`
 * does. The comma inside a call such as `pick(a, b)` doesn't separate arguments. `[^]*?` also
 * crosses line breaks, since props may stand on lines of their own.
 */
const opensRecord = new RegExp(
  [
    `eptForm\\((?:${argument},){2}${argument}`,
    `(?:useField|\\bfield)Form\\(${argument},${argument}`,
    '<(?:LenderPage|StageForm|InsuranceStepForm)[^]*?\\srecord=',
    '<RegistrationStep\\b',
  ].join('|'),
);

// The comparison works both ways: a new form that isn't listed fails, and so does an entry whose
// file no longer matches. A file in both `forms` and `others` would stand twice in `known` and
// fail as well.
test('no form that opens with a stored record is missing here', () => {
  const found = Object.keys(texts).filter(file => !file.includes('.test.') && opensRecord.test(texts[file] ?? ''));
  const known = [...Object.keys(forms), ...Object.values(others).flat()];
  const files = found.map(file => file.replace('/src/', ''));
  expect(files.sort(), 'Its fields stand in `forms`, or it stands in `others` with the reason').toEqual(known.sort());
});
