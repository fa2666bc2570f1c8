/*
 * Builds a one-step form out of typed amounts, choices and rows of documents. Its manager choice
 * is shared: managerIn looks up the chosen row, the computed fields read their contact details
 * from it, and sending takes the reference code from it. The answers leave nested in
 * lender_spf_details, together with a consent flag.
 */
import type { Values } from '../../core/base/values';
import { choiceField, optionsOf, texts } from '../../core/form/blocks/choice';
import { filePasswordField, lenderFile, twoMegabytes } from '../../core/form/blocks/document';
import { textField } from '../../core/form/blocks/text';
import type { Field } from '../../core/form/field';
import { chosenOption } from '../../core/form/options';
import { matches, maxLength } from '../../core/form/rules';
import { fetchLendingkartRmList, type Rm } from '../../core/requests/lenders/lendingkart';
import { Regex } from '../../core/tables/patterns';
import { textOf } from '../../core/text/words';
import { fieldStep, type LenderForm } from '../lenderForm';
import { lenderList } from '../lenderLists';
import { productCategories } from './productCategories';

const code = 'lendingkart';

/**
 * The ids are data and not wording. A change to the spelling of one, however odd it looks, makes
 * it a different option.
 */
const documentTypes = [
  { id: 'BankStatement-Director/Properiotor/Partner', value: 'Bank Statement' },
  { id: 'GSTCertification-RegProof', value: 'GST Certificate' },
  { id: 'ShopEstablishmentAct-RegProof', value: 'Shop & Establishment Act' },
  { id: 'RCunderMunicipality-RegProof', value: 'Municipal Corporation/Mahanagar Palika/Gram Panchayat' },
  { id: 'UdyogAadhaar-RegProof', value: 'Udyog Aadhaar' },
  { id: 'DrugLicFdDrugControlCert-RegProof', value: 'Drugs License/Food and drugs control certificate' },
  { id: 'PanCard-Personal', value: 'PAN Card of applicant' },
  { id: 'Others-RegProof', value: 'Other' },
];

/**
 * Stands outside the field list because managerIn needs this very field to find the row behind the
 * chosen value.
 */
const manager = choiceField('rm_manager', 'RM Manager *', optionsOf(fetchLendingkartRmList, {}, 'name'), {
  keepsText: true,
});

/**
 * Gives undefined while no row matches the choice. The cast checks nothing at run time, so readers
 * treat each property as possibly absent.
 */
const managerIn = (values: Values) => chosenOption(manager, values) as Partial<Rm> | undefined;

/** What is known of the manager, to be read. */
const ofManager = (name: keyof Rm, label: string): Field => ({
  name,
  label,
  kind: 'computed',
  // The one name serves as the field's own name and as the key read from the manager's row, so
  // both must be spelled as in Rm.
  compute: values => textOf(managerIn(values)?.[name]),
  when: values => Boolean(managerIn(values)),
});

const details = fieldStep({
  code,
  fields: [
    textField('business_revenue', 'Business Revenue *', {
      kind: 'amount',
      maxLength: 15,
      missing: 'Business Revenue is a required field',
      formats: [
        matches(Regex.ALLOWNUMBERS, 'Business Revenue should be number'),
        maxLength(15, 'Business Revenue Maximum Length Exceeded'),
      ],
    }),
    choiceField('businessRunBy', 'Business Run By *', texts('Self', 'Spouse', 'Parent', 'Relative', 'Others')),
    choiceField('productCategory', 'Product Category *', texts(...productCategories), {
      kind: 'picker',
      listTitle: 'Product Category',
      searchHint: 'Search product category by “Name”',
    }),
    choiceField('nature_of_business', 'Nature Of Business *', lenderList('LENDINGKART_NATURE_OF_BUSINESS', 'value'), {
      optional: true,
    }),
    manager,
    ofManager('emailId', 'Email'),
    ofManager('referenceCode', 'Reference Code'),
    ofManager('contactNumber', 'Contact No'),
    {
      name: 'documents',
      kind: 'rows',
      label: 'Document',
      row: [
        choiceField('document_type', 'Document Type *', documentTypes),
        filePasswordField('document_password', 'Document Password'),
        lenderFile(code, 'file', 'Select File', { ...twoMegabytes, missing: 'Document is required' }),
      ],
    },
  ],
  // The spread comes first so that the referenceCode worked out below replaces the one among the
  // values. Say manager A was saved with code R1 and no row is found: A still chosen sends R1, but
  // a switch to B sends undefined, since R1 belongs to A.
  sends: ({ saved }, values) => ({
    lender_spf_details: {
      ...values,
      cibilConsentForLK: true,
      // The list that a saved manager comes from may not be here.
      referenceCode:
        managerIn(values)?.referenceCode ?? (saved.rm_manager === values.rm_manager ? saved.referenceCode : undefined),
    },
  }),
  // FAILED with the message "Limit reached" reads "Limit reached. Please try again later!". Any
  // other code gives undefined.
  refusal: ({ code: said, message }) => (said === 'FAILED' ? `${message ?? ''}. Please try again later!` : undefined),
});

const lendingkart: LenderForm = { title: 'LendingKart Specific Form', steps: [details] };

export default lendingkart;
