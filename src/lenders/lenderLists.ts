import type { Values } from '../core/base/values';
import { choiceField, optionsOf, texts } from '../core/form/blocks/choice';
import { emailField, panField } from '../core/form/blocks/person';
import { textField } from '../core/form/blocks/text';
import type { Field } from '../core/form/field';
import { matches, maxLength } from '../core/form/rules';
import { ask } from '../core/http/ask';
import { rowsIn } from '../core/http/rowsIn';
import { url } from '../core/http/url';
import { fetchLenderMasterList } from '../core/requests/lenderForms';
import { checkLenderPincode, fetchLenderIndustries, fetchLenderSubIndustries } from '../core/requests/lenders/shared';
import type { LenderCode } from '../core/tables/lenders';
import { Regex } from '../core/tables/patterns';
import { textOf } from '../core/text/words';

const lists = new Map<string, ReturnType<typeof optionsOf>>();

/** One of the lists that lenders have of their own, asked for once. Some forms keep the text in place of the id. */
export function lenderList(key: string, kept: 'id' | 'value' = 'id') {
  const name = `${key} ${kept}`;
  const list = lists.get(name) ?? optionsOf(fetchLenderMasterList, () => ({ param: url`${key}` }), kept, 'value');
  lists.set(name, list);
  return list;
}

/** What a business deals in, in two lists of the lender's. `kept`: what the record has of the narrower one. */
export const industryFields = (lender: LenderCode, kept: 'mcc_code' | 'sub_industry_name'): [Field, Field] => [
  choiceField(
    'industry',
    'Industry *',
    optionsOf(fetchLenderIndustries, () => ({ param: url`?lender_name=${lender}` }), 'industry_name'),
  ),
  choiceField(
    'sub_industry',
    'Sub Industry *',
    optionsOf(
      fetchLenderSubIndustries,
      ({ industry }) => ({ param: url`?industry_name=${textOf(industry)}&lender_name=${lender}` }),
      kept,
      'sub_industry_name',
    ),
    { optionsBy: ['industry'] },
  ),
];

/** The types of documents that are uploaded beside those that a form names. */
export const LenderDocumentTypes = texts(
  'Id Proof',
  'Signature Mismatch Declaration',
  'FI Document',
  'Income Proof',
  'Cibil_Consent',
  'Additional Documents',
);

/** For a pin code's `ask`: whether the lender knows it. */
export const isPincodeOf = (lender_name: LenderCode) => async (pincode: string) => {
  const data = { lender_name, pincode };
  const reply = await ask(checkLenderPincode, { data, loader: false, refusals: true });
  return reply && (reply.status && !rowsIn(reply.data?.responseObj).length ? 'Invalid Pincode' : '');
};

/** A number of months or years, of up to three digits. */
export const spanField = (name: string, label: string, wrong: string) =>
  textField(name, label, { kind: 'number', formats: [matches(Regex.STABILITY, wrong)] });

export const isTicked = (name: string) => (values: Values) => values[name] === true;

/** Fields of a co-applicant for a business loan. */
export const coApplicantEmail = emailField('email', 'Email *', { missing: 'Email is required' });
export const coApplicantPan = panField('pan_no', 'Pan No *', { missing: 'PAN No. is required' });

/** A further mobile number, beside the one that the customer is known by. */
export const otherMobileField = (name: string, label: string, called: string) =>
  textField(name, label, {
    kind: 'number',
    missing: `${called} is Required.`,
    formats: [
      maxLength(10, `${called} No. Should Be 10 Digits.`),
      matches(Regex.ALLOWNUMBERS, 'Mobile No. Should Contain Only Digits.'),
      matches(Regex.INDIAN_MOBILE_NUMBERS, 'Please Enter Valid Number.'),
    ],
    habits: ['mobile'],
  });

/** Somebody who knows the customer. */
export const loanReferenceFields = [
  textField('reference_name', 'Reference Name *'),
  otherMobileField('reference_mobile_no', 'Reference Mobile No. *', 'Mobile'),
];
