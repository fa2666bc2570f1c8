/*
 * Defines the questions about a partner's business and his references, and merges the answers into
 * the stored record. The kind of business and the association with another Bank/DSA decide which
 * further questions show, and a change of either clears what depended on it. Answers have two
 * shapes: texts such as "1" inside the form, truth values once sent. The conditions of the fields
 * read the first shape, while `professionalDetails` reads the second.
 */
import { getAt, type Values } from '../../core/base/values';
import { asOffered, choiceField, optionsOf, texts } from '../../core/form/blocks/choice';
import { amountField } from '../../core/form/blocks/income';
import { mobileField } from '../../core/form/blocks/mobile';
import { type More, textField } from '../../core/form/blocks/text';
import { asNumber, emptyAsNull, type Field } from '../../core/form/field';
import { atLeast, matches, maxLength } from '../../core/form/rules';
import { getKycProducts } from '../../core/requests/kyc';
import { getProfessions } from '../../core/requests/masters';
import { Regex } from '../../core/tables/patterns';
import { givenMobile } from '../../core/text/mobile';

const professions = optionsOf(getProfessions, {}, 'id', 'value');
/** The servers keep products by their names. */
const products = optionsOf(getKycProducts, {}, 'value');

const kinds = texts('Finance', 'Non-Finance');

const isFinance = (values: Values) => getAt(values, 'Data.CurrentBussines') === 'Finance';
/**
 * Not simply the opposite of `isFinance`: before the first question is answered both are false, so
 * none of the dependent questions shows.
 */
const isOther = (values: Values) => getAt(values, 'Data.CurrentBussines') === 'Non-Finance';
/**
 * Compares strictly with a text, so it fits the values in the form but not the sent ones, where
 * the same answer is true or false.
 */
const answers = (id: string) => (values: Values) => isFinance(values) && getAt(values, 'Data.DSAAssociation') === id;
const works = answers('1');
const worksAlone = answers('0');

/** Records have an answer as a truth value, a number or a text. */
const yesAndNo: Record<string, string | undefined> = { true: '1', 1: '1', false: '0', 0: '0' };

/** What follows from an answer begins anew with another one. */
const anew = (...names: string[]) => {
  // Built once and returned by each call: `anew('Product')` always gives `{ 'Data.Product':
  // undefined }`.
  const values = Object.fromEntries(names.map(name => [`Data.${name}`, undefined]));
  return () => values;
};

/** What the forms that ask for a partner's business say otherwise. */
interface BusinessWords {
  product?: More;
  nature?: string;
  /**
   * Replaces the default, which sends the chosen "3" as the number 3 and an empty choice as null.
   */
  sendProfession?: Field['send'];
}

/**
 * There are three ways through the questions. Finance with "Yes" leads to products and monthly
 * volume, Finance with "No" to the nature of business, and Non-Finance to profession and nature of
 * business. `brings` has to name the fields that hang on an answer, or stale values of another way
 * would remain in the form.
 */
export const businessFields = (words: BusinessWords = {}): readonly Field[] => [
  {
    ...choiceField('Data.CurrentBussines', 'Business Details', kinds, {
      start: record => asOffered(kinds, getAt(record, 'Data.CurrentBussines')),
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
        // An empty text is what the record holds for a question that wasn't asked, so it starts as
        // unanswered. True, 1 and "1" become "1", false and 0 become "0", and anything else stays
        // as it is.
        start: record => {
          const answer = getAt(record, 'Data.DSAAssociation');
          return answer === '' ? undefined : (yesAndNo[String(answer)] ?? answer);
        },
        // Sends "1" as true and "0" as false. An unanswered question passes through unchanged, and
        // `professionalDetails` relies on that to tell it from a "No".
        send: answer => answer === '1' || (answer === '0' ? false : answer),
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
      ...words.product,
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
    // Emptying the amount puts in "0", which is a number but fails the minimum of 1.
    brings: typed => (typed === '' ? { 'Data.Income': '0' } : {}),
    send: asNumber,
  }),
  {
    ...choiceField('Data.Profession', 'Profession *', professions, {
      listTitle: 'Select Profession',
      missing: 'Profession is required',
      keepsUnlisted: true,
      when: isOther,
      send: words.sendProfession ?? (id => emptyAsNull(asNumber(id))),
    }),
    kind: 'picker',
  },
  textField('Data.BusinessNature', 'Nature of Business *', {
    missing: words.nature ?? 'Business Nature is required',
    formats: [matches(Regex.FULLNAME, 'Please Enter Valid Format')],
    // Someone in finance who is associated with another Bank/DSA gives products and volume
    // instead.
    when: values => isOther(values) || worksAlone(values),
  }),
];

/**
 * `more` decides whether the name is required or optional, and can also set how it is sent.
 */
const referenceName = (name: string, label: string, more: More) =>
  textField(`Data.${name}`, label, {
    look: 'capitalize',
    formats: [
      maxLength(150, 'Reference Name Should not more than 150'),
      matches(Regex.FULLNAME, 'Please Enter Valid Name Format'),
    ],
    ...more,
  });

const referenceMobile = (name: string, label: string, more?: More) =>
  mobileField(`Data.${name}`, label, {
    missing: 'Reference Mobile is Required',
    formats: [matches(Regex.INDIAN_MOBILE_NUMBERS, 'Please Enter Valid Mobile')],
    emptied: 'missing',
    ...more,
  });

/** Who knows the partner; `name` is what the forms do otherwise with a name. */
export const partnerReferenceFields = (name?: More): readonly Field[] => [
  referenceName('ReferenceName1', 'Reference 1 Name *', { missing: 'Reference Name is Required', ...name }),
  referenceMobile('ReferenceMobile1', 'Reference 1 Mobile Number *'),
  referenceName('ReferenceName2', 'Reference 2 Name', { optional: true, ...name }),
  referenceMobile('ReferenceMobile2', 'Reference 2 Mobile Number', {
    optional: true,
    // The second reference is optional, and a stored 0 means that no number was given, so it must
    // not show up as one.
    start: record => givenMobile(getAt(record, 'Data.ReferenceMobile2')),
  }),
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
export function professionalDetails(stored: unknown, sent: unknown) {
  // Wrapped under `Data` again because the conditions look their answers up by that path.
  const values = { Data: sent };
  // Without an answer to the first questions nobody has taken back the others.
  const isAsked = isOther(values) || (isFinance(values) && typeof getAt(values, 'Data.DSAAssociation') === 'boolean');
  // Later spreads win: defaults, stored entries, defaults again if the questions were answered,
  // then what was sent. If products ["Loans"] are stored and a Non-Finance answer is sent without
  // products, `Product` becomes []. With the questions unanswered, the second defaults are skipped
  // and ["Loans"] stays. `finance` comes last, so it follows the sent kind of business and not a
  // stored flag.
  return {
    ...notAsked,
    ...(stored as Values),
    ...(isAsked && notAsked),
    ...(sent as Values),
    finance: isFinance(values),
  };
}
