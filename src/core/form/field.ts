import { getAt, setAt, type Values } from '../base/values';
import type { Shot } from '../device/camera';
import type { DocumentNumber } from '../device/textRecognition';
import type { ApplicationDocument } from '../records/applicationDocument';
import type { Option } from '../records/common';
import { plainNumber } from '../text/numbers';
import type { Habit } from './habits';
import { chosenOption, isWithdrawn } from './options';
import type { Rule } from './rules';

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

/** Stores a file and gives its key, or what the server has against it; nothing when no reply came. */
export type StoreFile = (file: File) => Promise<string | { refusal: string } | undefined>;

/** One field of a form, as data: everything that a form shows, checks and sends is read from these. */
export interface Field {
  /** The key of the field's value; dots lead into groups ("Pan.Data.No") and lists ("co_applicant.0.pan"). */
  name: string;
  kind: FieldKind;
  /** English, as the translation table knows it. */
  label: string;
  /** Headings above the field, where a group of fields begins, and a part of that group. */
  headings?: readonly [group?: string, part?: string];
  /** A heading of this field alone: what it is about, where the label says what to do. */
  title?: string;
  /** The first rule that fails is the field's error. A function gives the rules that these values ask for. */
  rules?: readonly Rule[] | ((values: Values) => readonly Rule[]);
  /**
   * What only a server can say of a value that keeps the rules: gives what is wrong with it, or an empty text. A failed
   * request gives nothing, and is no objection.
   */
  ask?: (value: string) => Promise<string | undefined>;
  /** What the server answers to `ask` is only told: the value may go out all the same. */
  askOnlyTells?: true;
  /** Hidden fields are neither checked nor sent. The values are those of the form's own fields: no record is in them. */
  when?: (values: Values) => boolean;
  /** The value is sent also while the field is hidden. */
  sentHidden?: boolean;
  /** What is sent for the value, or for the option chosen: see `emptyAsNull` and `asNumber`. */
  send?: (value: unknown, option?: Option) => unknown;
  /**
   * Where the first value comes from: the record that the form opens with. Without it, the key of the same name. A field that
   * nobody has filled has no value, and is only missing; an emptied one holds an empty text, which every rule judges.
   */
  start?: (record: Values) => unknown;
  /**
   * What a change by the user sets in other fields, by name: an address that is the same, what else a choice tells. Where half
   * of it would be wrong, both say so by `goesWith`.
   */
  brings?: (value: unknown, values: Values, option?: Option & Values) => Values;
  /** Like `brings`, where a server has to be asked, as for the bank of an IFSC. Nothing leaves the other fields as they are. */
  finds?: (value: unknown) => Promise<Values | undefined>;
  options?: Options;
  /** The fields whose values decide which options there are, or which document it is. A change of one takes back what was chosen. */
  optionsBy?: readonly string[];
  /** The fields that this one belongs to, as a paper does to its kind: once one is stored anew, what was typed here is old. */
  goesWith?: readonly string[];
  /**
   * Where options come in several lists, the one that these values ask for; the loader gets it as `list`. Without a name there
   * are no options. What was chosen stays if the next list has it, too.
   */
  list?: (values: Values) => string | undefined;
  /** A stored choice that the options don't have is an answer, too: nobody is asked for another one before the form goes on. */
  keepsUnlisted?: true;
  /** The options' ids are the texts that they show: a saved one needs no list to be shown and sent. */
  keepsText?: true;
  /** Whether these values leave an option on offer. */
  offers?: (option: Option, values: Values) => boolean;
  /** The fields of each record in a list of them (`rows`). Functions in them see their own record's values. */
  row?: readonly Field[];
  /** How many records a list of them may have. */
  most?: number;
  /** What the button says that adds a record to the list. */
  addTitle?: string;
  /** Options beside tick boxes are taken for names, unless this has them read in the user's language. */
  translatesOptions?: true;
  /** Several choices or documents: the value is a list. */
  many?: boolean;
  /** Chips show no earlier choice, and the first tap begins a new one. */
  startsEmpty?: boolean;
  /** The choice of a `select` can be taken back. */
  clearable?: true;
  /** Has the server find names for what is typed into a `search`. */
  search?: (text: string, values: Values) => Promise<readonly { name: string }[] | undefined>;
  /** What the search bar of a picker or a search asks for. */
  searchHint?: string;
  /** A picker's options are people, shown with their initials under "All Managers", or under the heading that stands here. */
  people?: boolean | string;
  /** What the list of a picker or a search is called, where that is not the label. */
  listTitle?: string;
  /** What a search shows in place of its list until something is searched for. */
  emptyHint?: string;
  habits?: readonly Habit[];
  /** How a typed text looks; its value stays as it was typed. */
  look?: 'uppercase' | 'capitalize';
  /** The value is checked and sent without blanks around it. */
  trim?: boolean;
  readOnly?: boolean | ((values: Values) => boolean);
  maxLength?: number;
  /** Bounds of a date, as "yyyy-mm-dd"; a moment lies in the next two years unless they say otherwise. */
  min?: string;
  max?: string;
  /** The fields that a pin code's city and state go into. */
  cityName?: string;
  stateName?: string;
  /** A pin code's city can still be chosen where the code itself is only to be read. */
  choosesCity?: true;
  /** Where a pin code has several cities, the first is chosen until the user chooses another. */
  takesFirstCity?: true;
  /** The role that the server is told when it is asked for a pin code's city. */
  pincodeRole?: string;
  /** The document whose photo fills the field in, on phones that recognise text. */
  scan?: DocumentNumber;
  /** The file types that a document or a file may have, as an input's `accept` says them. */
  accept?: string;
  /** What is said of a document of another type, in place of the usual words. */
  wrongType?: string;
  /** Stores a document. Without it the CRM keeps it. */
  store?: StoreFile;
  /** A document's picture is shown below its name when it was chosen just now. */
  showsPicture?: true;
  /** A heading names the document already. */
  underHeading?: true;
  /** How phones photograph a document. Its sheet then has no title, and offers a browser nothing but its files. */
  photo?: DocumentPhoto;
  /** The largest document or file that is taken, in bytes. */
  maxSize?: number;
  /** False where a photo can't take a file's place. */
  camera?: false;
  /** What a document's or a file's user should know first; may carry formatting markup. */
  note?: string;
  /** What a new file is, and whose. */
  document?: Partial<ApplicationDocument>;
  /**
   * Stores, replaces or deletes a file and gives what the form is to hold, or nothing when that failed. Without it the file
   * stays in the form.
   */
  upload?: (document: ApplicationDocument) => Promise<ApplicationDocument | undefined>;
  /** Shown and never sent: what follows from the other values. */
  compute?: (values: Values) => string;
}

/** The kind that a field is read as where it can't be changed: servers describe many a sum as a mere text. */
export const readAs = ({ name, kind }: Field): FieldKind => (/(amount|income)$/i.test(name) ? 'amount' : kind);

/** The one empty list: a list that was emptied for another choice is then none that the user has been at. */
const none: readonly unknown[] = [];

/** What a field holds that nobody has filled. */
export const unfilled = ({ kind, many, row }: Field): unknown => {
  if (kind === 'checkbox' || kind === 'consent') return false;
  if (row) return [startValues(row)];
  return many ? none : undefined;
};

/** For `brings`: lets these fields begin anew. */
export const emptied = (fields: readonly Field[]): Values =>
  Object.fromEntries(fields.map(field => [field.name, unfilled(field)]));

/** The records of a field with rows. */
export const rowsOf = ({ name }: Field, values: Values) => (getAt(values, name) ?? []) as Values[];

const placeNames = ({ cityName, stateName }: Field) => [cityName, stateName].filter(name => name !== undefined);

/** The names of all that a field holds: a pin code has three. */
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

const numbers: readonly FieldKind[] = ['amount', 'number', 'decimal'];

/** Servers may answer anything: what nobody could edit counts as no value. */
function firstValue({ name, kind, start, row }: Field, record: Values) {
  const value = start ? start(record) : getAt(record, name);
  if (row) return Array.isArray(value) && value.length ? value.map(one => startValues(row, one)) : undefined;
  if (typeof value === 'object' && typed.includes(kind)) return undefined;
  return numbers.includes(kind) ? plainNumber(value) : value;
}

/** First values are computed before the form is made; no effect copies one field into another. */
export function startValues(fields: readonly Field[], record: Values = {}): Values {
  const values: Values = {};
  for (const field of fields) {
    setAt(values, field.name, firstValue(field, record) ?? unfilled(field));
    for (const name of placeNames(field)) setAt(values, name, getAt(record, name));
  }
  return values;
}

function trimmed({ name, trim }: Field, values: Values) {
  const value = getAt(values, name);
  return trim && typeof value === 'string' ? value.trim() : value;
}

/** A field's value as its rules see it. What the options don't have is no choice. */
export const judged = (field: Field, values: Values) =>
  isWithdrawn(field, values) ? undefined : trimmed(field, values);

export const emptyAsNull = (value: unknown) => (value === '' ? null : value);

/** What is no number stays as it is. */
export const asNumber = (value: unknown) => (value === '' || Number.isNaN(Number(value)) ? value : Number(value));

/**
 * What a save sends, trimmed where the fields ask for it. The servers know a field that nobody has filled as an empty text. A
 * stored choice goes out as it is, also where its list has lost it: nobody has taken it back.
 */
export function sentValues(fields: readonly Field[], values: Values): Values {
  const sent: Values = {};
  for (const field of fields) {
    if (field.compute || !(field.sentHidden || isShown(field, values))) continue;
    const { row, send } = field;
    const value = row ? rowsOf(field, values).map(one => sentValues(row, one)) : (trimmed(field, values) ?? '');
    setAt(sent, field.name, send ? send(value, chosenOption(field, values)) : value);
    for (const name of placeNames(field)) setAt(sent, name, getAt(values, name) ?? '');
  }
  return sent;
}
