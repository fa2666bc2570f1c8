import { getAt, isEmpty, type Values } from '../../base/values';
import type { LenderFormField } from '../../records/lenderFormField';
import { dayInIndia, startOfDay } from '../../text/dates';
import { isYes, plainNumber } from '../../text/numbers';
import { textOf } from '../../text/words';
import { storeAtCrm } from '../blocks/document';
import { asNumber, type Field, startValues } from '../field';
import { isAwaited, isOption } from '../options';
import { check, type Rule, required } from '../rules';
import { describedAddress, pincodes, placesOf } from './describedAddress';
import { type Asker, describedChoices } from './describedOptions';
import { type Dialect, describedRules } from './describedRules';
import { usableFields } from './usableFields';

/** A form made of the CRM's description of it. */
interface DescribedForm {
  fields: readonly Field[];
  /** What a submission sends of the values that the fields send. */
  toBody: (sent: Values) => Values;
}

/** One document proves one thing: what one of these fields has chosen the others don't offer. */
const proofs = ['senp_documents', 'senp_business_address_proof_documents', 'senp_vintage_proof_documents'];

const looks: Record<string, Field['look']> = {
  pan_no: 'uppercase',
  applicant_middle_name: 'capitalize',
  fatherName: 'capitalize',
  motherName: 'capitalize',
  panCardDetail: 'capitalize',
  partnerSalesPersonBranch: 'capitalize',
  partnerSalesPersonName: 'capitalize',
};

const kinds: Record<string, Field['kind'] | undefined> = {
  dropdownSelect: 'select',
  document: 'document',
  checkbox: 'checkbox',
  radio: 'radio',
  date: 'date',
  email: 'email',
  number: 'number',
};

function kindOf({ name, type = '', is_comma_separated, exclude_number_validation }: LenderFormField) {
  if (pincodes.includes(name)) return 'pincode';
  if (is_comma_separated) return 'amount';
  return type === 'number' && exclude_number_validation ? 'decimal' : (kinds[type] ?? 'text');
}

/** Of "08/07/1987" nobody can tell whether its day or its month comes first: the form asks for it. */
const isUnclear = (date: unknown) => /^\d\d?\D\d\d?\D/.test(textOf(date));

/** A stored day as a form holds it. */
export const knownDay = (date: unknown) => (date && !isUnclear(date) ? dayInIndia(date as string) : undefined);

/** A field's first value, as the form holds it. */
function startOf({ type, value, is_comma_separated }: LenderFormField) {
  if (type === 'date') return knownDay(value);
  if (type === 'checkbox') return isYes(value) || value;
  return is_comma_separated || type === 'number' ? plainNumber(value) : value;
}

/** Nothing is sent of a field that nobody has filled; a choice then goes as an empty text. */
function sentAs(field: LenderFormField, { isDraft }: Dialect): Field['send'] {
  const { type, is_comma_separated, field_value, is_required, value: given } = field;
  if (isDraft && type === 'date' && isUnclear(given)) return day => day || given;
  if (isDraft) return is_comma_separated ? asNumber : undefined;
  if (type === 'dropdownSelect') return (value, option) => (isEmpty(value) ? '' : option?.value);
  // A box that was never ticked says nothing.
  if (type === 'checkbox') return ticked => (ticked === true || given !== undefined ? ticked : undefined);
  const filled = (send: (value: unknown) => unknown) => (value: unknown) => (isEmpty(value) ? undefined : send(value));
  if (is_comma_separated) return filled(asNumber);
  if (field_value === 'number') return filled(value => Number.parseFloat(textOf(value)));
  // The lenders' servers want the moment at which the day begins here.
  if (type === 'date' && is_required) return filled(startOfDay);
  return filled(value => value);
}

/** A choice is sent as its option's text: as long as that is not known, the lender would get the form without it. */
const isNamed = (field: Field): Rule =>
  check((value, values) => isEmpty(value) || !isAwaited(field, values), 'The options have not loaded yet');

/** A document's own name goes along with where it is stored. */
const nameOfFile = (document: string) => `${document} originalname`;

function documentFields(name: string): { document: Partial<Field>; beside: Field } {
  const names = new Map<unknown, string | undefined>();
  return {
    document: {
      accept: 'image/png,image/jpeg,application/pdf',
      photo: { quality: 50 },
      store: file => storeAtCrm(file, ({ url, file: stored }) => names.set(url, stored?.originalname)),
      brings: stored => ({ [nameOfFile(name)]: names.get(stored) }),
    },
    beside: { name: nameOfFile(name), kind: 'hidden', label: '' },
  };
}

const inOrder = (fields: readonly LenderFormField[]) =>
  fields.every(({ seq }) => seq !== undefined)
    ? fields.toSorted((one, other) => Number(one.seq) - Number(other.seq))
    : fields;

/** The number is one digit: nobody borrows with more people. */
const mostCoApplicants = 9;

export function describedForm(given: unknown, asker: Asker, dialect: Dialect = {}): DescribedForm {
  const described = usableFields(given);
  const documents = described.filter(({ type }) => type === 'document').map(({ name }) => name);
  // Without any field that must be filled the server wants no checks at all.
  const isChecked = described.some(({ is_required }) => is_required === true);
  const choices = describedChoices(described, asker);
  const address = describedAddress(described);

  /** `from`: whose options a co-applicant's field has. */
  const toField = (field: LenderFormField, hasRules: boolean, from = field): Field => {
    const { name, type = '', placeholder, is_required, is_comma_separated, trim, max, radio_options } = field;
    if (!placeholder) console.error('This field has no label:', name);
    const label = (textOf(placeholder) || name).replaceAll('*', '').replace(/\s+/g, ' ').trim();
    const start = address.isContradicted(field) ? false : startOf(field);
    // "0.00" is a sum that nobody has told yet.
    const isNone = !start || ((is_comma_separated || type === 'number') && Number(start) === 0);
    // What the server knows stays as it is; its row lets a wrong one be mended.
    const isGiven = !dialect.isDraft && !isNone && !['checkbox', 'radio', 'document'].includes(type);
    const isOpen = dialect.opensTexts && field === from && !['dropdownSelect', 'date'].includes(type);
    const [cityName, stateName] = placesOf(name);
    /** A pin code without a city would hold the form back for good. */
    const isRight = (values: Values) =>
      getAt(values, name) === start && !(cityName && isEmpty(getAt(values, cityName)));
    const rules = hasRules ? describedRules(field, dialect) : [];
    const made: Field = {
      name,
      kind: kindOf(field),
      label: is_required && type !== 'checkbox' ? `${label} *` : label,
      start: () => start,
      rules,
      trim: Boolean(trim && is_required && !max && type === 'text'),
      maxLength: is_comma_separated ? 15 : undefined,
      // Without a bound browsers take years of six digits, which are no date.
      max: type === 'date' ? '9999-12-31' : undefined,
      look: looks[name],
      send: sentAs(field, dialect),
      readOnly: values => (isGiven && !isOpen && isRight(values)) || address.isLocked(name, values),
      ...address.linked(name),
      ...(cityName && { cityName, stateName }),
      ...(type === 'dropdownSelect' && choices(from)),
      ...(type === 'radio' && {
        options: [radio_options ?? []].flat().map(({ value, label: text, name: other }) => ({
          id: value,
          value: textOf(text) || textOf(other) || textOf(value),
        })),
      }),
      ...(proofs.includes(name) && {
        offers: (option, values) => !proofs.some(other => other !== name && isOption(option, values[other])),
      }),
      ...dialect.own?.(field),
    };
    return type === 'dropdownSelect' && !dialect.isDraft ? { ...made, rules: [...rules, isNamed(made)] } : made;
  };

  /** A place that nobody found holds the form back, and its pin code's row says so. */
  const placeFields = ({ name, is_required }: LenderFormField): Field[] =>
    placesOf(name)
      .filter(place => !described.some(other => other.name === place))
      .map(place => ({
        name: place,
        kind: 'hidden',
        label: place,
        rules: isChecked && is_required ? [required(`${place} is a required field`)] : [],
      }));

  /** All that may be asked of co-applicants stands there from the start, and shows as the number grows. */
  const coApplicantFields = (count: LenderFormField): Field[] => {
    const asked = usableFields([count.hidden].flat()[0]?.field);
    const people = Array.from({ length: mostCoApplicants }, (_, at) =>
      asked.map((field): Field => {
        const { placeholder } = field;
        const copied = {
          ...field,
          name: `${field.name}_${at + 1}`,
          placeholder: `${textOf(placeholder) || field.name} ${at + 1}`,
        };
        const when = (values: Values) => Number(values[count.name]) > at;
        return { ...toField(copied, true, field), when };
      }),
    );
    // An emptied box is about to be filled again: nobody is gone yet.
    const brings = (number: unknown) => (isEmpty(number) ? {} : startValues(people.slice(Number(number)).flat()));
    const field = toField(count, isChecked);
    return [{ ...field, kind: field.options ? field.kind : 'number', maxLength: 1, brings }, ...people.flat()];
  };

  const fields = inOrder(described).flatMap(field => {
    if (field.name === 'co_applicant') return coApplicantFields(field);
    if (field.type !== 'document') return [toField(field, isChecked), ...placeFields(field)];
    const { document, beside } = documentFields(field.name);
    return [{ ...toField(field, isChecked), ...document }, beside];
  });
  const bodyNames = fields.filter(({ kind, name }) => kind !== 'hidden' && !documents.includes(name));

  return {
    fields,
    toBody: sent => ({
      ...(documents.length && {
        doc: documents.map(key => ({
          key,
          fileName: getAt(sent, key) ?? '',
          originalname: getAt(sent, nameOfFile(key)) || undefined,
        })),
      }),
      ...Object.fromEntries(bodyNames.map(({ name }) => [name, getAt(sent, name)])),
    }),
  };
}
