import { getAt, type Values } from '../../core/base/values';
import { choiceField, optionsOf } from '../../core/form/blocks/choice';
import { filePasswordField, lenderFile } from '../../core/form/blocks/document';
import { called } from '../../core/form/blocks/text';
import type { Field } from '../../core/form/field';
import { url } from '../../core/http/url';
import { fetchLenderMasterList } from '../../core/requests/lenderForms';
import { textOf } from '../../core/text/words';
import { isTicked } from '../lenderLists';

const types = optionsOf(fetchLenderMasterList, ({ list }) => ({ param: url`${textOf(list)}` }), 'value_1', 'value');

const ownershipProofs = 'INDIFIBL_RESIDENCE_OWNERSHIP_PROOF';

interface Paper {
  /** What the document is, where that is known before. */
  type?: string;
  /** The list of what the document may be, where the user chooses. */
  list?: (values: Values) => string;
  missing?: string;
  missingType?: string;
  when?: Field['when'];
}

/** The record has each document as a list of one, with its type and its password. */
const rowOf = (name: string, key: string) => `${name}.0.${key}`;

/** For a choice that asks for other documents than before: takes these away. */
export const withoutPapers = (...names: string[]): Values =>
  Object.fromEntries(
    names.flatMap(name => ['document_type', 'password', 'file'].map(key => [rowOf(name, key), undefined])),
  );

/** A document with its type. An Aadhaar card that proves something else as well needs no file: it is there already. */
function paper(name: string, label: string, { type, list, missing, missingType, when = () => true }: Paper): Field[] {
  const typeIn = (values: Values) => getAt(values, rowOf(name, 'document_type'));
  return [
    list
      ? choiceField(rowOf(name, 'document_type'), label.replace('*', 'Type *'), types, {
          list,
          missing: missingType ?? `${called(label)} Document Type is required`,
          brings: () => ({ [rowOf(name, 'password')]: undefined, [rowOf(name, 'file')]: undefined }),
          when,
        })
      : { name: rowOf(name, 'document_type'), kind: 'hidden', label: '', send: () => type, when },
    filePasswordField(rowOf(name, 'password'), 'Password (Optional)', {
      when: values => when(values) && typeIn(values) === 'bank_statement',
    }),
    lenderFile('indifi_bl', rowOf(name, 'file'), label, {
      missing,
      when: values => when(values) && !(list && typeIn(values) === 'aadhaar'),
      optionsBy: list && [rowOf(name, 'document_type')],
    }),
  ];
}

const businessIs =
  (...kinds: string[]) =>
  ({ business_type }: Values) =>
    kinds.includes(String(business_type));

/** The documents of the applicant, and of each co-applicant. */
const ofPerson = [
  ...paper('cust_pan', 'Customer Pan Card *', { type: 'pan', missing: 'Customer PAN is required' }),
  ...paper('cust_aadhar_front', 'Customer Aadhar Front *', { type: 'aadhaar' }),
  ...paper('cust_aadhar_back', 'Customer Aadhar Back *', { type: 'aadhaar' }),
  ...paper('cust_curr_resi_proof', 'Customer Current Residence Proof *', {
    list: ({ is_owned_home_premises }) => (is_owned_home_premises ? ownershipProofs : 'INDIFIBL_RESIDENCE_PROOF'),
    missingType: 'Residence Current Proof Document Type is required',
  }),
];

const isPartnership = businessIs('Partnership', 'Limited Liability Partnership(LLP)');
const isCompany = businessIs('Private Limited');

const ofBusiness = [
  ...paper('gst_doc', 'GST Document *', { type: 'gst_reg_certificate' }),
  ...paper('partnership_deed_doc', 'Partnership Deed Document *', { type: 'partnership_deed', when: isPartnership }),
  ...paper('moa_doc', 'MOA Document *', { type: 'aoa_mom_coi', when: isCompany }),
  ...paper('aoa_doc', 'AOA Document *', { type: 'aoa_mom_coi', when: isCompany }),
  ...paper('shareholding_doc', 'Shareholding Document *', { type: 'shareholding_and_directors', when: isCompany }),
  ...paper('business_owner_doc', 'Business Ownership Document *', {
    list: () => ownershipProofs,
    when: isTicked('is_owned_business_premises'),
  }),
];

export const indifiDocFields = (isApplicant: boolean) => (isApplicant ? [...ofPerson, ...ofBusiness] : ofPerson);
