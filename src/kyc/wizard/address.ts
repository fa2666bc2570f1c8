import { pincodeFields } from '../../core/form/blocks/address';
import { checkboxField, choiceField, optionsOf, texts } from '../../core/form/blocks/choice';
import { amountField } from '../../core/form/blocks/income';
import { mobileField } from '../../core/form/blocks/mobile';
import { type More, textField } from '../../core/form/blocks/text';
import { type Field, getAt } from '../../core/form/field';
import { atLeast, matches, maxLength, type Values } from '../../core/form/rules';
import { ask } from '../../core/http/ask';
import { url } from '../../core/http/url';
import type { Fields } from '../../core/records/common';
import { getKycProducts, saveKycAddress } from '../../core/requests/kyc';
import { getAddressProofTypes, getProfessions } from '../../core/requests/masters';
import { Regex } from '../../core/tables/patterns';
import { capitalizeFirst, capitalizeWord, textOf } from '../../core/text/words';
import { fileField, isYes, type KycStep, type Section } from './kycStep';

const wrongAddress = 'Please Enter Valid Format. Only allows (_",():#-)';

const addressField = (name: string, label: string, most: number, more: More) =>
  textField(`Data.${name}`, `${label} *`, {
    formats: [maxLength(most, `${label} Should not more than ${most}`), matches(/^[\w ",():#-]*$/, wrongAddress)],
    ...more,
  });

/** "Current" gives `CurrentPinCode`, `CurrentCity` and `CurrentState`. */
const pincode = (whose: string, missing: string, more?: More) =>
  pincodeFields(`Data.${whose}PinCode`, 'Pin Code *', {
    cityName: `Data.${whose}City`,
    stateName: `Data.${whose}State`,
    missing,
    wrong: 'Pincode Should Be 6 Digits.',
    ...more,
  });

const same = 'Data.CurrentPermanentAddressSame';
const isSame = (values: Values) => getAt(values, same) === true;

/** The city is found once more by the pin code, unless that one stood there already. */
function copyAddress(ticked: unknown, values: Values): Values {
  const code = ticked ? getAt(values, 'Data.CurrentPinCode') : undefined;
  const isKnown = code !== undefined && code === getAt(values, 'Data.PermanentPinCode');
  return {
    'Data.PermanentAddress': ticked ? getAt(values, 'Data.CurrentAddress') : undefined,
    'Data.PermanentPinCode': code,
    ...(!isKnown && { 'Data.PermanentCity': undefined, 'Data.PermanentState': undefined }),
  };
}

const addresses: readonly Field[] = [
  addressField('CurrentAddress', 'Current Residential Address', 200, {}),
  ...pincode('Current', 'Current Address Pincode is Required.'),
  checkboxField(same, 'Permanent Address is same as Current Address.', {
    start: record => isYes(getAt(record, same)),
    brings: copyAddress,
  }),
  addressField('PermanentAddress', 'Permanent Residential Address', 200, { readOnly: isSame }),
  ...pincode('Permanent', 'Pincode Number is Required.', { readOnly: isSame, choosesCity: true }),
  addressField('OfficeAddress', 'Office Address', 80, { missing: 'Office Address is Required.' }),
  ...pincode('Office', 'Current Address Pincode is Required.'),
];

const nothingAsked = () => ({});
const proofTypes = optionsOf(getAddressProofTypes, nothingAsked, 'id', 'value');
const professions = optionsOf(getProfessions, nothingAsked, 'id', 'value');
/** The servers keep products by their names. */
const products = optionsOf(getKycProducts, nothingAsked, 'value');

const aadhaarType = '1';

/** An Aadhaar card that was uploaded with the documents proves the address as well. */
const reusesAadhaar =
  ({ is_aadhar }: Values) =>
  (values: Values) =>
    isYes(is_aadhar) && String(getAt(values, 'Data.AddressProof')) === aadhaarType;

function addressProof(record: Values): Section {
  const isReused = reusesAadhaar(record);
  return {
    title: 'Address Proof *',
    files: [
      fileField('Url', 'Upload Proof', {
        missing: 'Address Proof Image is Required.',
        underHeading: true,
        photo: { quality: 75 },
        readOnly: isReused,
        start: stored => (isReused(stored) ? stored.aadhar_url : stored.Url),
      }),
    ],
    fields: [
      choiceField('Data.AddressProof', 'Select', proofTypes, {
        missing: 'AddressProof is Required',
        send: textOf,
        // Another kind of proof is another paper.
        brings: (_, values) => ({ Url: isReused(values) ? record.aadhar_url : undefined }),
      }),
    ],
    tells: values => (isReused(values) ? 'The Aadhaar previously uploaded is now automatically selected' : undefined),
  };
}

const isFinance = (values: Values) => getAt(values, 'Data.CurrentBussines') === 'Finance';
const isOther = (values: Values) => getAt(values, 'Data.CurrentBussines') === 'Non-Finance';
const answers = (id: string) => (values: Values) => isFinance(values) && getAt(values, 'Data.DSAAssociation') === id;
const works = answers('1');
const worksAlone = answers('0');

/** What follows from an answer begins anew with another one. */
const anew = (...names: string[]) => {
  const values = Object.fromEntries(names.map(name => [`Data.${name}`, undefined]));
  return () => values;
};

const business: readonly Field[] = [
  {
    ...choiceField('Data.CurrentBussines', 'Business Details', texts('Finance', 'Non-Finance'), {
      missing: 'Please select one of this options',
      brings: anew('DSAAssociation', 'Product', 'Income', 'Profession', 'BusinessNature'),
    }),
    kind: 'radio',
  },
  {
    ...choiceField(
      'Data.DSAAssociation',
      'Are you associated with other Bank/DSA?',
      [
        { id: '1', value: 'Yes' },
        { id: '0', value: 'No' },
      ],
      {
        missing: 'Please check one of this options',
        when: isFinance,
        start: record => {
          const answer = getAt(record, 'Data.DSAAssociation');
          if (answer === undefined || answer === '') return undefined;
          return isYes(answer) ? '1' : '0';
        },
        send: answer => answer && answer === '1',
        brings: anew('Product', 'Income', 'BusinessNature'),
      },
    ),
    kind: 'radio',
  },
  {
    ...choiceField('Data.Product', 'a. Products you deal with *', products, {
      missing: 'Select at least 1 product',
      many: true,
      listTitle: 'Select Products',
      searchHint: 'Search',
      when: works,
    }),
    kind: 'picker',
  },
  amountField('Data.Income', 'b. Monthly Business Volume *', {
    missing: 'Monthly Business Volume is required',
    formats: [
      matches(Regex.ALLOWNUMBERS, 'Amount should be number'),
      atLeast(1, 'Amount must be greater than or equal to 1!'),
    ],
    maxLength: 15,
    when: works,
    brings: typed => (typed === '' ? { 'Data.Income': '0' } : {}),
    send: volume => (volume === '' ? '' : Number(volume)),
  }),
  {
    ...choiceField('Data.Profession', 'Select Profession', professions, {
      missing: 'Profession is required',
      when: isOther,
      send: id => (id === '' ? null : Number(id)),
    }),
    kind: 'picker',
  },
  textField('Data.BusinessNature', 'Nature of Business *', {
    missing: 'Business Nature is required',
    formats: [matches(Regex.FULLNAME, 'Please Enter Valid Format')],
    when: values => isOther(values) || worksAlone(values),
  }),
];

const referenceName = (name: string, label: string, more: More) =>
  textField(`Data.${name}`, label, {
    look: 'capitalize',
    formats: [
      maxLength(150, 'Reference Name Should not more than 150'),
      matches(Regex.FULLNAME, 'Please Enter Valid Name Format'),
    ],
    send: capitalizeWord,
    ...more,
  });

const referenceMobile = (name: string, label: string, more?: More) =>
  mobileField(`Data.${name}`, label, {
    missing: 'Reference Mobile is Required',
    formats: [matches(Regex.INDIAN_MOBILE_NUMBERS, 'Please Enter Valid Mobile')],
    emptied: 'missing',
    ...more,
  });

const references: readonly Field[] = [
  referenceName('ReferenceName1', 'Reference 1 Name *', { missing: 'Reference Name is Required' }),
  referenceMobile('ReferenceMobile1', 'Reference 1 Mobile Number *'),
  referenceName('ReferenceName2', 'Reference 2 Name', { optional: true }),
  referenceMobile('ReferenceMobile2', 'Reference 2 Mobile Number', { optional: true }),
];

/** What the servers are told of questions that were not asked. */
const notAsked = {
  BusinessDetail: '',
  DSAAssociation: '',
  Product: [],
  Income: '',
  BusinessNature: '',
  Profession: null,
};

/** The record that the servers keep of a partner's addresses, business and references. */
export const professionalDetails = (stored: unknown, sent: unknown) => ({
  ...(stored as Fields),
  ...notAsked,
  ...(sent as Fields),
  finance: isFinance({ Data: sent }),
});

export const professionalSections = (record: Values): readonly Section[] => [
  {
    title: 'Address Details',
    note: 'Registered As',
    noted: capitalizeFirst(textOf(getAt(record, 'Data.RegisteredAs'))),
    fields: addresses,
  },
  addressProof(record),
  { fields: business },
  { title: 'Reference Details', fields: references },
];

export const address: KycStep = {
  name: 'step3',
  title: 'Professional Details',
  sections: professionalSections,
  file: record => (reusesAadhaar(record)(record) ? undefined : record.Url),
  save: async ({ id, record, values, continueLater }) => {
    const Data = professionalDetails(record.Data, values.Data);
    const data = { Type: 'AddressProof', Url: values.Url, Data, status: 'added', continueLater };
    return Boolean(await ask(saveKycAddress, { param: url`/${id}`, data, anywhere: true }));
  },
};
