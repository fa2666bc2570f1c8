/*
 * Makes the two steps of the personal loan. The first has three consents ticked and hands the
 * times of the ticks to the lender; the second asks the questions loaded for this lender and
 * leaves by way of the lead's applications. Each consent is a pair of fields, a box and a hidden
 * time, tied together by the name that the box brings a value for.
 */
import { getAt } from '../../core/base/values';
import type { Field } from '../../core/form/field';
import { required } from '../../core/form/rules';
import { ask } from '../../core/http/ask';
import { saveAbflConsents } from '../../core/requests/lenders/abfl';
import { settings } from '../../core/settings';
import { Regex } from '../../core/tables/patterns';
import { textOf } from '../../core/text/words';
import { type Described, describedFields } from '../described';
import { fieldStep } from '../lenderForm';
import { loadQuestions } from '../questions';
import { consentTime } from './consentTime';
import { leaveByApplications } from './leaveByApplications';

const code = 'abfl_pl';

/** A box to be ticked, and when it was last touched: the lender wants to know the moment. */
const consent = (name: string, touched: string, value: string): Field[] => [
  {
    name,
    kind: 'consents',
    label: '',
    many: true,
    // The record is ignored here and for the time below, so each opening asks for the consent
    // again.
    start: () => [],
    options: [{ id: name, value }],
    rules: [required('You need to check the consent')],
    // The time is set whatever the box has become; it is the rule above that demands the tick.
    // Unlike consentTime this isn't cut to whole seconds.
    brings: () => ({ [touched]: Date.now() }),
  },
  { name: touched, kind: 'hidden', label: '', start: () => undefined },
];

const policy = settings.ABFL_PRIVACY_POLICY_URL ?? '';

export const consents = fieldStep({
  code,
  heading: 'Terms and Condition',
  fields: [
    ...consent(
      'tnc_1',
      'bureau_and_kyc',
      'I hereby authorize Aditya Birla Finance Limited to collect,store, verify my credit bureau report and KYC details (from CERSAI/Digilocker), and contact me through SMS/Whatsapp/call with reference to my loan application.',
    ),
    ...consent(
      'tnc_2',
      'mfi',
      'I understand and agree that Lenders doesn\'t grant any microfinance loans and further, I hereby confirm that my annual household income is more than 3 lakh,<p>"Annual household income refers to the yearly income of the entire household</p>',
    ),
    ...consent(
      'tnc_4',
      'privacy_policy',
      `I accept ABFL Privacy policy (<a href="${policy}">${policy.replace(/^https?:\/\//, '')} </a>)`,
    ),
  ],
  next: 'step2',
  // Only the times are handed over, under the names given as second argument to consent. The names
  // of the boxes, such as tnc_1, stay out of the request.
  handsOver: ({ lead }, { bureau_and_kyc, mfi, privacy_policy }) =>
    ask(saveAbflConsents, {
      data: { bureau_and_kyc, mfi, privacy_policy, lead_id: lead.leadId },
      refusals: true,
    }),
  // The boxes are still there to be ticked.
  refusal: () => undefined,
  draft: 'none',
});

/** The answers that stay as the lead has them. */
const locked = ['orgName', 'orgEmailId', 'orgPincode', 'requestedLoanAmount', 'tenure'];

/** This lender wants the answers as they stand in the form, a choice by its id. */
function answer(field: Field): Field {
  // The field's own start and readOnly are taken out first because the new ones still call them.
  const { name, readOnly, start } = field;
  const isLocked = locked.includes(name);
  return {
    ...field,
    send: undefined,
    // The field's own start goes first, and only null or undefined from it falls back on the
    // record. A start that gives 0 or an empty text is kept.
    start: record => start?.(record) ?? getAt(record, name),
    // A locked name is read-only whatever the form holds; other fields ask their own rule, if it
    // is a function, with the values of the moment.
    readOnly: values => isLocked || (typeof readOnly === 'function' && readOnly(values)),
    ...(name === 'net_monthly_income' && { maxLength: 15 }),
    ...(name === 'orgPincode' && { kind: 'pincode', cityName: 'city', stateName: 'state', choosesCity: true }),
  };
}

export const details = fieldStep<Described>({
  code,
  load: about => loadQuestions(about, code),
  // The time of consent is added after the mapping on purpose: answer takes send away from a
  // field, and send is where consentTime gets its value.
  fields: about => [
    ...describedFields(about, {
      checks: 'plain',
      patterns: ({ name }) =>
        name === 'roi' ? { pattern: Regex.ROI_IRR, message: 'Please Enter Valid Requested ROI' } : undefined,
    }).map(answer),
    consentTime,
  ],
  sends: () => ({ step: 'step1', continue_later: false }),
  // The form begins anew, here as in the lender's record: nobody steps back into what is handed over.
  keeps: () => ({ step: 'step1' }),
  // An empty message counts as none, so the general sentence takes its place.
  ends: ({ message }) => textOf(message) || 'Application submitted successfully',
  refusal: ({ message }) => message || 'Please try again later !',
  draft: false,
  leave: leaveByApplications,
});
