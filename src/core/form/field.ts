import type { Shot } from '../device/camera';
import type { DocumentNumber } from '../device/textRecognition';
import type { ApplicationDocument } from '../records/applicationDocument';
import type { Option } from '../records/common';
import type { Habit } from './habits';
import { chosenOption, isWithdrawn } from './options';
import type { Rule, Values } from './rules';

/**
 * Options that never change, or how to fetch them: for the values that `optionsBy` names, and by nothing else, since each
 * answer is kept until the session ends.
 */
export type Options = readonly Option[] | ((by: Values) => Promise<readonly Option[] | undefined>);

export type FieldKind =
  | 'text'
  | 'textarea'
  | 'email'
  /** Masked while it is typed, and wherever it is read. */
  | 'password'
  | 'number'
  | 'decimal'
  | 'amount'
  | 'date'
  | 'moment'
  | 'time'
  | 'select'
  | 'picker'
  /** A picker whose list is in sight, where a page has room for it. */
  | 'list'
  | 'search'
  | 'radio'
  | 'checkbox'
  | 'consent'
  /** Others' terms, which may carry formatting: the value lists those that are ticked. */
  | 'consents'
  | 'chips'
  | 'otp'
  | 'pincode'
  | 'document'
  | 'file'
  | 'computed'
  /** A list of records, each with the fields of `row`. */
  | 'rows'
  /** Filled in by another field's row, as a city is by its pin code's. */
  | 'hidden';

/** How phones photograph a document, and what the number on it sets in other fields. */
interface DocumentPhoto extends Shot {
  reads?: DocumentNumber;
  brings?: (number: string, values: Values) => Values;
}

/** Gives a file's key, or what the server has against it; nothing when no reply came. */
export type StoreFile = (file: File) => Promise<string | { refusal: string } | undefined>;

/** One field of a form, as data: everything that a form shows, checks and sends is read from these. */
export interface Field {
  /** The key of its value; dots lead into groups ("Pan.Data.No") and lists ("co_applicant.0.pan"). */
  name: string;
  kind: FieldKind;
  /** English, as the translation table knows it. */
  label: string;
  /** Stand above it, where a group of fields begins, and a part of that group. */
  headings?: readonly [group?: string, part?: string];
  /** Stands above this field alone: what it is about, where the label says what to do. */
  title?: string;
  /** The first that fails is the field's error. A function gives the rules that these values ask for. */
  rules?: readonly Rule[] | ((values: Values) => readonly Rule[]);
  /**
   * What only a server can say of a value that keeps the rules: gives what is wrong with it, or an empty text. A failed
   * request gives nothing, and is no objection.
   */
  ask?: (value: string) => Promise<string | undefined>;
  /** What the server says of it is only told: the value may go out all the same. */
  askOnlyTells?: true;
  /** Hidden fields are neither checked nor sent. */
  when?: (values: Values) => boolean;
  /** Sent when it is hidden, too. */
  sentHidden?: boolean;
  /** What is sent for its value, or of the option chosen: see `emptyAsNull` and `asNumber`. */
  send?: (value: unknown, option?: Option) => unknown;
  /**
   * Where its first value comes from: the record that the form opens with. Without it, the key of the same name. A field
   * that nobody has filled has no value, and is only missing; an emptied one holds an empty text, which every rule judges.
   */
  start?: (record: Values) => unknown;
  /**
   * What a change by the user sets in other fields, by name: an address that is the same, what else a choice tells. Where half
   * of it would be wrong, both say so by `goesWith`.
   */
  brings?: (value: unknown, values: Values, option?: Option & Values) => Values;
  /** The same, where a server has to be asked, as for the bank of a code. Nothing leaves the others as they are. */
  finds?: (value: unknown) => Promise<Values | undefined>;
  options?: Options;
  /** The fields whose values decide which options there are, or which document it is. A change of one takes back what was chosen. */
  optionsBy?: readonly string[];
  /** The fields that it belongs to, as a paper does to its kind: once one of them is stored anew, what was typed here is old. */
  goesWith?: readonly string[];
  /**
   * Of options that come in several lists: which one these values ask for; the loader gets it as `list`. Without a name there
   * is none. What was chosen stays if the next list has it, too.
   */
  list?: (values: Values) => string | undefined;
  /** What is stored stays, though the list no longer has it: no save takes it away unseen. */
  keepsUnlisted?: true;
  /** Its options' ids are the texts that they show: a saved one needs no list to be shown and sent. */
  keepsText?: true;
  /** Which of the options these values leave. */
  offers?: (option: Option, values: Values) => boolean;
  /** Of rows: what each holds. Functions in it see its own row's values. */
  row?: readonly Field[];
  /** Of rows: there are never fewer, and never more. */
  least?: number;
  most?: number;
  /** Of rows: what its button for another one says. */
  addTitle?: string;
  /** Of a list of which several may be chosen: they are no names, and read in the user's language. */
  translatesOptions?: true;
  /** Several choices or documents: the value is a list. */
  many?: boolean;
  /** Of chips: an earlier choice is not shown, and the first tap begins a new one. */
  startsEmpty?: boolean;
  /** Of a select: what was chosen can be taken back. */
  clearable?: true;
  /** Of a search: the names that the server finds for a text. */
  search?: (text: string, values: Values) => Promise<readonly { name: string }[] | undefined>;
  /** Of a picker or a search: what its search bar asks for. */
  searchHint?: string;
  /** Of a picker: its options are people, shown with their initials. */
  people?: boolean;
  /** Of a picker or a search: what its list is called, where that is not the label. */
  listTitle?: string;
  /** Of a search: what stands in its place until something is searched for. */
  emptyHint?: string;
  habits?: readonly Habit[];
  /** How a typed text looks; its value stays as it was typed. */
  look?: 'uppercase' | 'capitalize';
  /** Without blanks around it when it is checked and sent. */
  trim?: boolean;
  readOnly?: boolean | ((values: Values) => boolean);
  maxLength?: number;
  /** Bounds of a date, as "yyyy-mm-dd"; a moment lies in the next two years unless they say otherwise. */
  min?: string;
  max?: string;
  /** Of a pin code: the fields that its city and state go into. */
  cityName?: string;
  stateName?: string;
  /** Its city is still to be chosen where the code itself is to be read only. */
  choosesCity?: true;
  /** Of several cities the first is chosen until the user chooses another. */
  takesFirstCity?: true;
  /** What the server is told about who asks for its city. */
  pincodeRole?: string;
  /** Where a phone recognises text: the document whose photo fills it in. */
  scan?: DocumentNumber;
  /** Of a document or a file: what it takes, as an input's `accept` says it. */
  accept?: string;
  /** Of a document: what is said of a file that it doesn't take, where that is not the usual. */
  wrongType?: string;
  /** Of a document: stores it. Without it the CRM keeps it. */
  store?: StoreFile;
  /** Of a document: a picture that was chosen now is shown below its name. */
  showsPicture?: true;
  /** Of a document: a heading names it already. */
  underHeading?: true;
  /** Of a document: its sheet has no title, and offers a browser nothing but its files. */
  photo?: DocumentPhoto;
  /** Of a document or a file: the largest, in bytes. */
  maxSize?: number;
  /** Of a file: false where a photo is of no use. */
  camera?: false;
  /** Of a document or a file: may carry formatting markup. */
  note?: string;
  /** Of a file: what a new one is, and whose. */
  document?: Partial<ApplicationDocument>;
  /**
   * Of a file: stores, replaces or deletes it and gives what the form is to hold, or nothing when that failed. Without it
   * the file stays in the form.
   */
  upload?: (document: ApplicationDocument) => Promise<ApplicationDocument | undefined>;
  /** Shown and never sent: what follows from the other values. */
  compute?: (values: Values) => string;
}

/** As which kind its value is read: servers describe many a sum as a mere text. */
export const readAs = ({ name, kind }: Field): FieldKind => (/(amount|income)$/i.test(name) ? 'amount' : kind);

export function getAt(values: Values, name: string): unknown {
  return name.split('.').reduce<unknown>((group, key) => (group as Values | undefined)?.[key], values);
}

const isPlace = (key = '') => /^\d+$/.test(key);

export function setAt(values: Values, name: string, value: unknown) {
  const keys = name.split('.');
  const last = keys.pop() as string;
  let group = values;
  for (const [at, key] of keys.entries()) {
    const inner = group[key] ?? (isPlace(keys[at + 1] ?? last) ? [] : {});
    group[key] = Array.isArray(inner) ? [...inner] : { ...inner };
    group = group[key] as Values;
  }
  group[last] = value;
}

/** Always the same: so a list that was emptied for another choice is none that the user has been at. */
const none: readonly unknown[] = [];

/** What a field holds that nobody has filled. */
export const unfilled = ({ kind, many, row, least = 1 }: Field): unknown => {
  if (kind === 'checkbox' || kind === 'consent') return false;
  if (row) return Array.from({ length: least }, () => startValues(row));
  return many ? none : undefined;
};

/** For `brings`: these fields begin anew. */
export const emptied = (fields: readonly Field[]): Values =>
  Object.fromEntries(fields.map(field => [field.name, unfilled(field)]));

/** The records of a field with rows. */
export const rowsOf = ({ name }: Field, values: Values) => (getAt(values, name) ?? []) as Values[];

const placeNames = ({ cityName, stateName }: Field) => [cityName, stateName].filter(name => name !== undefined);

/** The names of its values: a pin code has three. */
export const ownNames = (field: Field) => [field.name, ...placeNames(field)];

export const isShown = ({ when }: Field, values: Values) => !when || when(values);

export const shownFields = (fields: readonly Field[], values: Values) => fields.filter(field => isShown(field, values));

const typed: readonly FieldKind[] = [
  'text',
  'textarea',
  'email',
  'password',
  'number',
  'decimal',
  'amount',
  'date',
  'moment',
  'time',
  'pincode',
];

/** A server may answer anything: what nobody could edit is none. */
function firstValue({ name, kind, start, row }: Field, record: Values) {
  const value = start ? start(record) : getAt(record, name);
  if (row) return Array.isArray(value) && value.length ? value.map(one => startValues(row, one)) : undefined;
  return typeof value === 'object' && typed.includes(kind) ? undefined : value;
}

/** Computed before the form is made; no effect copies one field into another. */
export function startValues(fields: readonly Field[], record: Values = {}): Values {
  const values: Values = {};
  for (const field of fields) {
    setAt(values, field.name, firstValue(field, record) ?? unfilled(field));
    for (const name of placeNames(field)) setAt(values, name, getAt(record, name));
  }
  return values;
}

/** The value as its rules see it. What the list doesn't have is no choice. */
export const judged = (field: Field, values: Values) => {
  const value = isWithdrawn(field, values) ? undefined : getAt(values, field.name);
  return field.trim && typeof value === 'string' ? value.trim() : value;
};

/** For a box that makes one address the same as another: ticked it copies, cleared it takes back. The lists go in pairs. */
export const copy =
  (from: readonly string[], to: readonly string[]) =>
  (ticked: unknown, values: Values): Values =>
    Object.fromEntries(to.map((name, at) => [name, ticked ? getAt(values, from[at] ?? '') : undefined]));

export const emptyAsNull = (value: unknown) => (value === '' ? null : value);
export const asNumber = (value: unknown) => (value === '' ? value : Number(value));

/** What a save sends, trimmed where the fields ask for it. The servers know a field that nobody has filled as an empty text. */
export function sentValues(fields: readonly Field[], values: Values): Values {
  const sent: Values = {};
  for (const field of fields) {
    if (field.compute || !(field.sentHidden || isShown(field, values))) continue;
    const { row, send } = field;
    const value = row ? rowsOf(field, values).map(one => sentValues(row, one)) : (judged(field, values) ?? '');
    setAt(sent, field.name, send ? send(value, chosenOption(field, values)) : value);
    for (const name of placeNames(field)) setAt(sent, name, getAt(values, name) ?? '');
  }
  return sent;
}
