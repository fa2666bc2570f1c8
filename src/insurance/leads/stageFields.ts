/*
 * Works out which fields a form asks for when a policy, or a whole application, moves to a stage.
 * Tables lead from a status id to field names, and the two exported field functions pick the
 * fields of those names from a fixed list: the list sets the order, the table only the choice.
 * File fields of a policy are then tied to that policy and start with what is stored for it.
 * shownDocuments reads the same policy table to tell which documents are to be seen first.
 */
import { chipsField, choices, texts } from '../../core/form/blocks/choice';
import { type More, textField } from '../../core/form/blocks/text';
import { asNumber, type Field } from '../../core/form/field';
import { insuranceFields } from '../../core/form/moduleFields';
import { atLeast, atMost, check, uploaded } from '../../core/form/rules';
import { askQuietly } from '../../core/http/ask';
import { rowsIn } from '../../core/http/rowsIn';
import { type ApplicationDocument, applicationDocument } from '../../core/records/applicationDocument';
import type { InsurancePolicy } from '../../core/records/insurance';
import { getInsuranceExecutives, type InsuranceRights } from '../../core/requests/modules/insuranceLeads';
import { fileTypes } from '../../core/tables/fileTypes';
import { InsuranceLeadStatusIds, policyDocuments } from '../../core/tables/insurance';
import { dayInIndia, startOfDay } from '../../core/text/dates';

/**
 * These keys come back as text in the names of the two file fields, where fileTypeOf looks them
 * up, so the spelling has to agree in both places.
 */
const { paymentReciept, paymentVideo } = policyDocuments;
const {
  CLOSED,
  PAYMENT_DONE,
  PLVC_ACCEPTED,
  PLVC_REJECTED,
  RENEW_POLICY,
  INITIATE_PLVC,
  POLICY_BOND_RECEIVED,
  POLICY_LOGGED_IN,
  POLICY_ISSUED,
  SEND_EMAIL,
  RESEND_EMAIL,
  PAYMENT_VERIFIED,
  POSTPONED,
  INITIATE_PLVC_COPS,
} = InsuranceLeadStatusIds;

/**
 * What is typed is turned into a day in India and sent as the start of that day. `more` is spread
 * last, so a caller can override the kind or the sending as well as add rules.
 */
const day = (name: string, label: string, more?: More) =>
  textField(name, label, { kind: 'date', send: date => startOfDay(dayInIndia(String(date))), ...more });

/**
 * Today itself passes, as the comparison is <=. It compares text, so it holds only while
 * dayInIndia gives days in a form that sorts by date.
 */
const isPast = check(date => String(dayInIndia(String(date))) <= String(dayInIndia()), 'Date cannot be in the future');

/**
 * For what has happened already, such as an issue or a receipt. A postponement uses plain `day`,
 * since it may lie ahead.
 */
const pastDay = (name: string, label: string, missing: string) => day(name, label, { missing, formats: [isPast] });

const number = (name: string, label: string, missing: string, more?: More) =>
  textField(name, label, { kind: 'number', missing, send: asNumber, ...more });

/**
 * `term` begins all three messages: 'Policy Term' gives 'Policy Term is required' and 'Policy Term
 * must be at least 1'. Both bounds are allowed values, so 1 and 100 pass while 0 and 101 do not.
 */
const years = (name: string, label: string, term: string) =>
  number(name, label, `${term} is required`, {
    formats: [atLeast(1, `${term} must be at least 1`), atMost(100, `${term} must be at most 100`)],
  });

/**
 * Shared by the policy form and the application form, so a change here shows in both.
 */
const closeReasons = texts('Declined and Closed', 'Not taken up', 'Not Interested');
const callReasons = texts(
  'Mergers Of Policy',
  'Third Party Payment',
  'Customer Not Interested',
  'Promised Cashback',
  'Committed Loan',
  'Refund Of Old, Lapsed Pol',
  'GST Payment',
  'Others',
);
const frequencies = choices({
  monthly: 'Monthly',
  quarterly: 'Quarterly',
  halfYearly: 'Half-Yearly',
  yearly: 'Yearly',
});

async function executives() {
  // The picker asks for this list by itself, so it is fetched without the loader. A falsy reply is
  // handed on as it is and not turned into a list of rows.
  const reply = await askQuietly(getInsuranceExecutives, { loader: false });
  return reply && rowsIn(reply.central_exec_list);
}

/**
 * One field object stands in both the policy list and the application list. It has no rule of its
 * own that demands an entry.
 */
const remarks: Field = { name: 'remarks', kind: 'textarea', label: 'Remarks', maxLength: 300, trim: true };
const email = textField('email', 'Email* (use , in case of multiple emails)', { missing: 'Emails are required' });

/** All that a policy's stages can ask for, in the order of the form. */
const policyFields: Field[] = [
  chipsField('closeReason', 'Select Reason', closeReasons, { missing: 'Reason required' }),
  chipsField('plvcRejectedReason', 'Select Reason', callReasons, { missing: 'Reason required' }),
  remarks,
  textField('insurerApplicationNo', 'Application No.', { missing: 'Mandatory field' }),
  {
    name: 'paymentReciept',
    kind: 'file',
    label: paymentReciept.title,
    accept: fileTypes('images', 'pdf'),
    camera: false,
    rules: [uploaded('Payment Receipt is required')],
  },
  {
    name: 'paymentVideo',
    kind: 'file',
    label: paymentVideo.title,
    accept: fileTypes('video', 'audio'),
    maxSize: 20 * 2 ** 20,
    camera: false,
    rules: [uploaded('Video is required')],
  },
  textField('policyNumber', 'Policy ID Number *', { missing: 'Policy ID Number is required' }),
  pastDay('issueDate', 'Policy Issuance Date *', 'Policy Issuance Date is required'),
  day('postponementDate', 'Policy Postponement Date *', { missing: 'Postponement Date is required' }),
  pastDay('policyBondReceivedDate', 'Policy Bond Recieved Date', 'Policy Bond Received Date is required'),
  number('sumAssured', 'Total Sum Assured *', 'Total Sum Assured is required'),
  years('policyTerm', 'Policy Term (In Years)*', 'Policy Term'),
  years('premiumPaymentTerm', 'Premium Payment Term (In Years)*', 'Premium Payment Term'),
  chipsField('premiumFrequency', 'Premium Frequency *', frequencies),
  number('premiumAmount', 'Premium Amount *', 'Premium Amount is required'),
  email,
  {
    name: 'copsExecId',
    kind: 'picker',
    label: 'Select Team Member',
    listTitle: 'Team Member',
    searchHint: 'Search Team Member by “Name”',
    people: true,
    options: executives,
    rules: textField('', '', { missing: 'Mandatory Field' }).rules,
  },
];

/**
 * The names in `asks` have to match names in policyFields: the filter runs over the fields, so a
 * name that matches none is dropped without an error. In `shows`, false and a missing value
 * differ: false means no documents, a missing one falls back to the payment video.
 */
interface StageNeeds {
  asks?: readonly string[];
  /** The documents that help to decide, by their type: usually the customer's video. */
  shows?: number | false;
}

/** What each stage of a policy takes. One that is not here takes nothing. */
const policyStages: Partial<Record<number, StageNeeds>> = {
  [CLOSED]: { asks: ['closeReason', 'remarks'] },
  [POSTPONED]: { asks: ['postponementDate'] },
  [INITIATE_PLVC]: { shows: false },
  [INITIATE_PLVC_COPS]: { asks: ['paymentVideo', 'copsExecId'] },
  [PLVC_REJECTED]: { asks: ['plvcRejectedReason', 'remarks'] },
  [POLICY_BOND_RECEIVED]: { asks: ['policyBondReceivedDate'] },
  [RENEW_POLICY]: { asks: ['premiumFrequency', 'premiumAmount'] },
  [POLICY_LOGGED_IN]: { asks: ['policyNumber'] },
  [PAYMENT_DONE]: { asks: ['insurerApplicationNo', 'paymentReciept'] },
  [PAYMENT_VERIFIED]: { shows: paymentReciept.id },
  [PLVC_ACCEPTED]: { asks: ['insurerApplicationNo'] },
  [POLICY_ISSUED]: {
    asks: [
      ...['policyNumber', 'issueDate', 'sumAssured', 'policyTerm', 'premiumPaymentTerm'],
      ...['premiumFrequency', 'premiumAmount'],
    ],
  },
  [SEND_EMAIL]: { asks: ['email'] },
};

/** What each stage of a whole application takes. */
const applicationStages: Partial<Record<number, readonly string[]>> = {
  [CLOSED]: ['closeReason', 'remarks', 'email'],
  [SEND_EMAIL]: ['email'],
  [RESEND_EMAIL]: ['email'],
};

/**
 * The cast silences the type check, so only names that are keys of policyDocuments may come here.
 * With another name the lookup gives undefined, and reading its id throws. A new file field
 * therefore needs an entry in that table first.
 */
const fileTypeOf = (name: string) => policyDocuments[name as keyof typeof policyDocuments].id;

/** What was uploaded for a stage and not sent with it is there again: the newest counts. */
const storedFile =
  (name: string): Field['start'] =>
  ({ documents, [name]: sent }) => {
    // The type is compared as a number, so '7' and 7 would count as the same. A document flagged
    // as deleted is passed over, and an older one of that type can then take its place.
    const isOfType = ({ documentTypeId, deletedFlag }: Partial<ApplicationDocument>) =>
      Number(documentTypeId) === fileTypeOf(name) && !deletedFlag;
    // The search runs from the end and relies on the newest document standing last. Of two
    // undeleted videos with a receipt between them, the second video is taken.
    const stored = rowsIn(documents as Partial<ApplicationDocument>[]).findLast(isOfType);
    // A stored document wins over the value under the field's own name, which counts only where no
    // document matches.
    return stored ? applicationDocument(stored) : sent;
  };

/** The customer's adviser brings the video and chooses who checks it; others go on without. */
const byAdviser = ['paymentVideo', 'copsExecId'];

export function policyStageFields(statusId: number, policy: InsurancePolicy, { isEdit, isIFA }: InsuranceRights) {
  const { applicationId, policyId } = policy;
  // A stage without an entry, or with an entry that has only `shows`, asks for nothing and ends in
  // an empty form.
  const { asks = [] } = policyStages[statusId] ?? {};
  // Both conditions must hold before the adviser's fields are left out: the right to edit, and not
  // being IFA. At INITIATE_PLVC_COPS such a user gets no fields, while an IFA user gets the video
  // and the team member.
  const asked = policyFields.filter(
    ({ name }) => asks.includes(name) && !(isEdit && !isIFA && byAdviser.includes(name)),
  );
  // File fields are spread into new objects because policyFields is shared by every call: writing
  // the ids of one policy into it would carry them over to the next. The other fields depend on no
  // policy and are passed on as they are.
  return insuranceFields(
    asked.map(field =>
      field.kind === 'file'
        ? {
            ...field,
            document: { applicationId, policyId, documentTypeId: fileTypeOf(field.name) },
            start: storedFile(field.name),
          }
        : field,
    ),
  );
}

/** The type of the documents to be seen before a policy is moved to a stage. */
export const shownDocuments = (statusId: number) => policyStages[statusId]?.shows ?? paymentVideo.id;

/**
 * Closing an application asks for an email as well, which closing a single policy does not.
 */
const applicationFields = [
  chipsField('closeReason', 'Select Reason*', closeReasons, { missing: 'Reason required' }),
  remarks,
  email,
];

/**
 * For a status without an entry, includes is not reached and gives undefined, so every field is
 * dropped and the list is empty. CLOSED yields all three fields, SEND_EMAIL and RESEND_EMAIL the
 * email alone.
 */
export const applicationStageFields = (statusId: number) =>
  applicationFields.filter(({ name }) => applicationStages[statusId]?.includes(name));
