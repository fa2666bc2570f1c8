import type { Values } from '../../core/base/values';
import { optionsOf } from '../../core/form/blocks/choice';
import type { Field } from '../../core/form/field';
import { describedForm } from '../../core/form/fromServer/describedForm';
import { usableFields } from '../../core/form/fromServer/usableFields';
import { matches, type Rule, required } from '../../core/form/rules';
import { url } from '../../core/http/url';
import type { LenderFormField } from '../../core/records/lenderFormField';
import { getPnbMasterList } from '../../core/requests/lenders/pnbHousing';
import { Regex } from '../../core/tables/patterns';
import { textOf } from '../../core/text/words';

/** The lender's own lists. What a list depends on, as cities on the state, goes beside its key. */
export const pnbOptions = optionsOf(
  getPnbMasterList,
  ({ list, ...by }) => ({ param: url`${textOf(list)}?stateCode=${textOf(Object.values(by)[0])}`, loader: false }),
  'id',
  'value',
);

const stateList = 'PNB_CUSTOM_STATE';
const cityList = 'PNB_CUSTOM_CITY';
const ownLists = [stateList, cityList, 'PNB_CUSTOM_LOCATION', 'PNB_CUSTOM_CORRESPONDENCE_ADDRESS'];

const letters = matches(Regex.FULLNAME, 'Only alphabets and spaces are allowed');
const digits = matches(Regex.ALLOWNUMBERS, 'Only number allowed');
const pincode = matches(Regex.PINCODE, 'Only number allowed');
const employeeNumber = matches(/^.{1,19}$/, 'Employment No should be a valid format');

const isSalaried = (answer: unknown) => answer === 'SAL';
/** Some of the lender's questions are answered by true and false, others by words. */
const isYes = (answer: unknown) => !['', 'false', 'no', '0'].includes(String(answer ?? '').toLowerCase());

interface Detail {
  /** Whether more is asked after this answer. */
  when: (answer: unknown) => boolean;
  /** The fields that have to be filled after such an answer, and only then: whatever the server says of them. */
  rules: Record<string, readonly Rule[]>;
}

/** What is asked after certain answers, by the question that it hangs on. */
const details: Record<string, Detail | undefined> = {
  propertyIdentified: {
    when: isYes,
    rules: {
      purchasedFrom: [letters],
      developerName: [letters],
      costOfProperty: [digits],
      typeOfTransactn: [],
      propertyAddress1: [],
      propertyAddress2: [],
      propertyAddress3: [],
      propertyPinCode: [pincode],
    },
  },
  typeOfEmployment: { when: isSalaried, rules: { designation: [letters], employmentNo: [employeeNumber] } },
  coappConsiderIncome: {
    when: isYes,
    rules: {
      coappofcAddress1: [],
      coappofcAddress2: [],
      coappofcAddress3: [],
      coappCustomOfficeState: [],
      coappCustomOfficeCity: [],
      coappofcPincode: [],
    },
  },
  coapptypeOfEmployment: {
    when: isSalaried,
    rules: { coAppdesignation: [letters], coAppemploymentNo: [employeeNumber] },
  },
};

/** Whether the answer to a question asks for more. */
const asksMore = (question: string, end: string) => (values: Values) =>
  Boolean(details[question]?.when(values[question + end]));

/** The rules of what hangs on another answer. */
function detailRules(name: string, label: string, end: string): Partial<Field> {
  const [question, detail] = Object.entries(details).find(([, known]) => known && name in known.rules) ?? [];
  if (!question) return {};
  const isAsked = asksMore(question, end);
  const rules = [required(`${label} is a required field`), ...(detail?.rules[name] ?? [])];
  return { rules: values => (isAsked(values) ? rules : []) };
}

/** What the box of a co-applicant copies: the server says it of the applicant's alone. */
const addresses = [
  ['coappAddress1', 'coappPermanentAddress1'],
  ['coappAddress2', 'coappPermanentAddress2'],
  ['coappAddress3', 'coappPermanentAddress3'],
  ['coappCustomState', 'coappCustomPerState'],
  ['coappCustomCity', 'coappCustomPerCity'],
  ['coappPincode', 'coappPermanentPincode'],
] as const;

/** The box that copies a co-applicant's address: the marked one, or else the last one above the address that it fills in. */
function boxIn(asked: readonly LenderFormField[]) {
  const boxes = asked.filter(({ type }) => type === 'checkbox');
  const address = asked.findIndex(({ name }) => addresses.some(([, to]) => to === name));
  return boxes.findLast(box => box.is_current_permanent_address) ?? boxes.findLast(box => asked.indexOf(box) < address);
}

/** The end of all names that a co-applicant's fields have; he is counted from 1. */
export const endOf = (person?: number) => (person ? `_${person}` : '');

/** The fields of the pages that the lender describes, for the applicant or for one of his co-applicants. */
export function fieldsOfPages(given: readonly unknown[], person?: number): Field[][] {
  const end = endOf(person);
  const openedBy = new Map<string, string>();
  const pages = given.map(page =>
    usableFields(page).flatMap(field => {
      const more = field.is_required ? usableFields(field.additional_fields) : [];
      for (const { name } of more) openedBy.set(name, field.name);
      return [field, ...more];
    }),
  );
  const asked = pages.flat();
  const names = new Set(asked.map(({ name }) => name));
  const box = person && boxIn(asked);
  const firstState = asked.find(({ key }) => key === stateList)?.name;

  const named = (field: LenderFormField): LenderFormField => ({
    ...field,
    name: field.name + end,
    // Each page has an order of its own.
    seq: undefined,
    ...(names.has(field.dependentParent ?? '') && { dependentParent: field.dependentParent + end }),
    ...(field === box && {
      is_current_permanent_address: true,
      current_address_fields: addresses.map(([from]) => from + end),
      permanent_address_fields: addresses.map(([, to]) => to + end),
    }),
  });

  const own = (field: LenderFormField): Partial<Field> => {
    const { key, max, placeholder, is_comma_separated } = field;
    const name = field.name.slice(0, field.name.length - end.length);
    const opener = openedBy.get(name);
    const label = (textOf(placeholder) || name).replaceAll('*', '').trim();
    const its = name.replace('City', 'State');
    const state = names.has(its) && its !== name ? its : firstState;
    return {
      ...(!person && max && !is_comma_separated && { maxLength: Number(max) }),
      // The lender also gets answers that are no longer asked for.
      ...(opener && { when: asksMore(opener, end), sentHidden: true }),
      ...detailRules(name, label, end),
      // Two addresses may as well differ.
      ...(field.is_current_permanent_address && { rules: [] }),
      ...(ownLists.includes(textOf(key)) && {
        options: pnbOptions,
        list: () => textOf(key),
        ...(key === cityList && state && { optionsBy: [state + end] }),
      }),
    };
  };

  const { fields } = describedForm(
    asked.map(named),
    {},
    {
      isDraft: true,
      own,
      patterns: ({ name, type, is_required }) =>
        is_required && type === 'text' && /[nN]ame/.test(name) ? { pattern: Regex.FULLNAME } : undefined,
    },
  );
  return pages.map(page => fields.filter(field => page.some(({ name }) => name + end === field.name)));
}
