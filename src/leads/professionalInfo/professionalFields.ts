/*
 * Turns the questions that the server describes into form fields, and picks from the sent values
 * what is to be saved. Each question gives one field, and in some cases a second for the
 * customer's own words or a hidden one for the state. Whether a field is shown and which list it
 * offers are functions of the current answers, so a choice takes effect on other questions without
 * the fields being built again. The same questions must be given to both exported functions, since
 * the body is filtered by their names.
 */
import { isEmpty, type Values } from '../../core/base/values';
import { masterTexts } from '../../core/form/blocks/choice';
import { bankField, companyField } from '../../core/form/blocks/income';
import { textField } from '../../core/form/blocks/text';
import { asNumber, type Field } from '../../core/form/field';
import { matches, required } from '../../core/form/rules';
import type { ProfessionalField } from '../../core/records/lead';
import { AmountFieldNames, EmiFieldNames } from '../../core/tables/amountFields';
import { Regex } from '../../core/tables/patterns';
import { capitalizeWord, toLower } from '../../core/text/words';
import { professionalRules } from './professionalRules';

type Questions = readonly ProfessionalField[];

/** What the choices made so far do to other questions. */
const rulesInForce = (questions: Questions, values: Values) =>
  questions.flatMap(({ name, hidden = [] }) => {
    // An unanswered question has no rules in force. With a rule { value: 'none', field:
    // 'company_pincode' }, the answer None matches, as both sides are compared in lower case.
    const chosen = toLower(values[name]);
    // The server may send one rule or a list of them; wrapping and flattening makes a list of
    // either.
    return chosen ? [hidden].flat().filter(({ value }) => toLower(value) === chosen) : [];
  });

const choice = (questions: Questions, { name, api_param }: ProfessionalField): Partial<Field> => ({
  options: masterTexts,
  keepsText: true,
  // Of several rules in force for this question the first one decides. Without any, the question
  // keeps the list it came with.
  list: values =>
    rulesInForce(questions, values).find(rule => rule.on_change && rule.apply_on === name)?.master_key ?? api_param,
});

/**
 * An entry here does two things: it makes the kind search and picks the function that builds the
 * field.
 */
const searches: Record<string, typeof textField | undefined> = {
  company_name: companyField,
  salary_account_bank_name: bankField,
};

const kinds: Record<string, Field['kind'] | undefined> = {
  dropdownSelect: 'select',
  dropdownModal: 'picker',
  number: 'number',
  email: 'email',
  date: 'date',
};

/**
 * The order decides. Names and the pin code flag are looked at before the type, so a pin code that
 * is described as a number still becomes pincode. An unknown type ends as text.
 */
function kindOf({ name, type = '', is_pincode, exclude_number_validation }: ProfessionalField) {
  if (searches[name]) return 'search';
  if (is_pincode) return 'pincode';
  if (AmountFieldNames.includes(name) || EmiFieldNames.includes(name)) return 'amount';
  return type === 'number' && exclude_number_validation ? 'decimal' : (kinds[type] ?? 'text');
}

/** What a question has beyond its kind, by its name. */
const habits: Record<string, Partial<Field> | undefined> = {
  company_type: { listTitle: 'All Company Type' },
  gst_number: { habits: ['capitals'] },
  ...Object.fromEntries(AmountFieldNames.map(name => [name, { maxLength: 15, send: asNumber }])),
};

/** The customer's own words, where none of the options fits. */
function othersField({ name, others_key = '', is_required }: ProfessionalField, when: (values: Values) => boolean) {
  // other_industry becomes Other industry, for the label and the message alike.
  const called = capitalizeWord(others_key.replaceAll('_', ' '));
  return textField(others_key, is_required ? `${called} *` : called, {
    missing: `${called} is a required field`,
    formats: [matches(Regex.FULLNAME, 'Please Enter Valid Format')],
    // The question itself has to be shown, too: a hidden one may still hold the answer Others and
    // would leave this field standing alone.
    when: values => when(values) && ['other', 'others'].includes(toLower(values[name]) ?? ''),
  });
}

function fieldsOf(question: ProfessionalField, questions: Questions, needsPlace: boolean): Field[] {
  const { name, placeholder = name, is_required, is_pincode, others, others_key } = question;
  // Where the question names no fields for its place, they follow from its own name: office_pin
  // gives office_pin_city and office_pin_state.
  const { city = `${name}_city`, state = `${name}_state` } = question;
  // Stars are taken off first, so that a label which already has one doesn't get a second: It* is
  // called It and labelled It *.
  const called = placeholder.replaceAll('*', '').trim();
  const kind = kindOf(question);
  // One rule in force that names this question is enough to hide it, whichever question it comes
  // from.
  const when = (values: Values) => !rulesInForce(questions, values).some(({ field }) => [field].flat().includes(name));
  const make = searches[name] ?? textField;
  // Later entries replace earlier ones, so what is set by name in habits has the last word over
  // the kind, the rules and the options.
  const field = make(name, is_required ? `${called} *` : placeholder, {
    kind,
    when,
    rules: professionalRules(question, called),
    ...((kind === 'select' || kind === 'picker') && choice(questions, question)),
    ...(is_pincode && { cityName: city, stateName: state }),
    ...habits[name],
  });
  // The state is filled by finding the pin code. Requiring it in a field that nobody sees keeps
  // the form from going on with a code that brought no place.
  const place: Field = {
    name: state,
    kind: 'hidden',
    label: 'State',
    rules: [required('City or State is not selected')],
    // An optional pin code that is left out holds nothing back.
    when: values => when(values) && !isEmpty(values[name]),
  };
  return [
    field,
    ...(others && others_key ? [othersField(question, when)] : []),
    ...(needsPlace && name === 'company_pincode' ? [place] : []),
  ];
}

/** `needsPlace`: the form is not right before the employer's pin code was found. */
export const professionalFields = (questions: Questions, needsPlace: boolean) =>
  questions.flatMap(question => fieldsOf(question, questions, needsPlace));

/** What is saved: the answers. Of the places that pin codes bring, only the property's is one. */
export function professionalBody(questions: Questions, sent: Values) {
  // Questions without others_key add undefined here, which matches no name.
  const names = questions.flatMap(({ name, others_key }) => [name, others_key]);
  // A company_city that came with a pin code is dropped, unless there is a question of that name.
  const isSaved = (name: string) => ['property_city', 'property_state', ...names].includes(name);
  return Object.fromEntries(Object.entries(sent).filter(([name]) => isSaved(name)));
}
