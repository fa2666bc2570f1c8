/*
 * Builds a form of one step for home loans and loans against property. Products, sub products and
 * purposes are a chain of lists: each request carries the codes chosen before it, so a choice
 * further up decides what is offered below. The products are narrowed to the lead's category, and
 * the pincode is checked with the lender. The reply to the save supplies the number and the
 * description shown at the end.
 */
import { pincodeField } from '../../core/form/blocks/address';
import { choiceField, optionsOf } from '../../core/form/blocks/choice';
import type { Field } from '../../core/form/field';
import { ask } from '../../core/http/ask';
import {
  checkLenderPincode,
  fetchLenderLoanPurposes,
  fetchLenderProductTypes,
  fetchLenderSubProducts,
} from '../../core/requests/lenders/shared';
import { ProductCategory } from '../../core/tables/products';
import { base64Decode } from '../../core/text/base64';
import { fieldStep, type LenderForm } from '../lenderForm';
import { lenderList } from '../lenderLists';

const code = 'aadhar_hl';

const products = optionsOf(
  fetchLenderProductTypes,
  () => ({ data: { lender_name: code } }),
  'product_code',
  'product_type',
);
/**
 * The last two names are the reply's code and its text. The form therefore holds a code under
 * product_type, and that code is what this request sends on as product_code.
 */
const subProducts = optionsOf(
  fetchLenderSubProducts,
  ({ product_type }) => ({ data: { lender_name: code, product_code: product_type } }),
  'sub_product_code',
  'sub_product_type',
);
const purposes = optionsOf(
  fetchLenderLoanPurposes,
  ({ product_type, sub_product }) => ({
    data: { lender_name: code, product_code: product_type, sub_product_code: sub_product },
  }),
  'loan_purpose_code',
  'loan_purpose',
);

/** The one product that is not for buying a home. */
const notForHomes = 'Non-Home Loans (Resident Indian)';

/**
 * An accepted pincode gives an empty text and a refused one the lender's message. Without a reply
 * the missing reply itself is handed back, which keeps silence apart from acceptance.
 */
async function isServed(pincode: string) {
  const data = { lender_name: code, pincode };
  const reply = await ask(checkLenderPincode, { data, loader: false, refusals: true });
  return reply && (reply.status ? '' : (reply.message ?? ''));
}

const AhflFields = (category: number): Field[] => [
  pincodeField('pincode', 'Pincode *', {
    missing: 'Pincode Number is Required.',
    maxLength: undefined,
    ask: isServed,
    askOnlyTells: true,
  }),
  choiceField('product_type', 'Product Type *', products, {
    // The product is recognised by its text, not its code. With a home loan as category, 'Non-Home
    // Loans (Resident Indian)' is matched against LOAN_AGAINST_PROPERTY and left out; every other
    // text counts as a home loan, new ones included.
    offers: ({ value }) =>
      category === (value === notForHomes ? ProductCategory.LOAN_AGAINST_PROPERTY : ProductCategory.HOME_LOAN),
  }),
  choiceField('sub_product', 'Sub Product *', subProducts, { optionsBy: ['product_type'] }),
  choiceField('purpose_of_loan', 'Loan Purpose *', purposes, { optionsBy: ['product_type', 'sub_product'] }),
  choiceField('employment_status', 'Employment Status *', lenderList('AADHARHL_EMPLOYMENT_STATUS')),
  choiceField('is_property_identified', 'Property Identified *', lenderList('AADHARHL_PROPERTY_IDENTIFICATION')),
];

const property = fieldStep({
  code,
  fields: ({ category }) => AhflFields(category),
  sends: ({ user, application, lead }) => ({
    sales_agent_code: user.id,
    lender_fullname: application.lender_name,
    lead_product_name: lead.category_name,
  }),
  refusal: ({ message }) => message,
  // The description comes in base64. The defaults let a reply without data or description still
  // end the form.
  ends: ({ data = {} }) => ({ number: data.pelto_id, markup: base64Decode(data.stepDescription ?? '') }),
});

const aadharHousing: LenderForm = { title: 'AHFL Specific Form', steps: [property] };

export default aadharHousing;
