import { getAt, isEmpty, type Values } from '../../core/base/values';
import { askOnce } from '../../core/form/answers';
import { checkFields, findError } from '../../core/form/checkFields';
import { type Field, judged, sentValues, shownFields, startValues } from '../../core/form/field';
import { retype, type Typing } from '../../core/form/retype';
import type { About, FieldStep } from '../lenderForm';

/*
 * A step that asks about several people: the applicant, and as many co-applicants as the user adds, each on pages of his own.
 * Such a step is a settings record, too: `dmi/homeLoan` is a whole one.
 *
 * You write the pages, which are fields as everywhere, and what this lender's record has of its own. The form brings the tabs,
 * the page numbers, people added and taken away, and Continue Later on each page. What is typed on a page and not saved is
 * there when the user comes back to it, and goes to the lender with the rest.
 *
 * The lender gets an application only when every page of everyone is right.
 */
export interface PeopleStep<Found = Values> extends Pick<FieldStep<Found>, 'code' | 'load' | 'next' | 'ends'> {
  /** The applicant's pages. What is saved counts before what `load` has found. */
  pages: readonly PersonPage<Found>[];
  /** The applicant's pages as tabs of their own, by these names: on wide screens, and on phones. */
  tabs?: readonly PageTab[];
  /** The pages of each co-applicant. Their answers lie in the record as its `co_applicant`. */
  coPages: readonly PersonPage<Found>[];
  /** Whether there are co-applicants, as the record has it. One who is wanted has his pages before he is in it. */
  hasCoApplicants: (about: About<Found>) => boolean;
  /** There is never more than one co-applicant, and the record has him alone, not in a list. */
  one?: true;
  /** What the record says of a page when it is saved: this lender's own flags and counters. */
  marks?: (page: SavedPage) => Values;
  /** What the save of a page sends beside the usual keys, or in their place. */
  sends?: (place: Place) => Values;
  /** Up to which page, counted from 1, the page numbers lead: told by the record's `marks`. */
  reached?: (entry: Values, isCoApplicant: boolean) => number;
  /** How a page's values enter their person's saved ones. Without it they take the place of all that the page has fields for. */
  lays?: (entry: Values, sent: Values, fields: readonly Field[], isCoApplicant: boolean) => Values;
  /**
   * The applicant's answers that other pages go by: the record has them as soon as they are chosen, before any save. Each gives
   * the names of what everybody else is asked anew then.
   */
  decides?: Record<string, (answer: unknown) => readonly string[]>;
  /** What a save changes elsewhere in the record, such as co-applicants who are no longer wanted. */
  settles?: (record: Values, about: About<Found>) => Values;
  /** What holds an application back although each page is right. */
  refuses?: (about: About<Found>) => string | undefined;
  /**
   * Proceed stays grey until everybody else's pages are right, and the applicant's until those before it are. Without this,
   * Proceed saves, and opens the first page that isn't.
   */
  waitsForAll?: true;
  /** The applicant's last page says "Proceed", also where co-applicants follow. */
  applicantProceeds?: true;
  /** Only the last co-applicant's last page ends the form. Without this each co-applicant's does. */
  lastEnds?: true;
  /** From a co-applicant's page, Continue Later goes one step back. */
  laterGoesBack?: true;
  /** What stands above a page's fields. */
  heading?: (about: AboutPerson<Found>, page: number) => { title?: string; warning?: string };
  /** What has to be known at a field, by its name, for these values of the page. */
  notes?: Record<string, (values: Values) => string | undefined>;
}

export type PageTab = readonly [wide: string, narrow: string];

export interface AboutPerson<Found = Values> extends About<Found> {
  /** What is saved of the one whom the page asks about. */
  entry: Values;
  /** The person's place among the co-applicants; the applicant has none. */
  person?: number;
}

export type PersonPage<Found = Values> = readonly Field[] | ((about: AboutPerson<Found>) => readonly Field[]);

export interface SavedPage {
  entry: Values;
  /** The page's number, counted from 1. */
  page: number;
  isCoApplicant: boolean;
  isValid: boolean;
  isDraft: boolean;
}

/** A page of the applicant's, or of a co-applicant's: `person` is his place among them. */
export interface Place {
  person?: number;
  page: number;
}

// biome-ignore lint/suspicious/noExplicitAny: each step knows what it has found
export type AnyPeopleStep = PeopleStep<any>;

/** What is typed on a page and not saved. */
export type TypedAt = (place: Place) => Typing | undefined;

export const isSamePlace = (a: Place, b: Place) => a.person === b.person && a.page === b.page;

export const coApplicantsIn = ({ co_applicant }: Values) =>
  [co_applicant ?? []].flat().map(one => (one ?? {}) as Values);

export const without = (names: readonly string[], values: Values = {}): Values =>
  Object.fromEntries(Object.entries(values).filter(([name]) => !names.includes(name)));

/** For `settles`: a record whose co-applicants are not wanted any more. */
export const withoutCoApplicants = ({ co_applicant: _, ...record }: Values): Values => record;

export const pagesOf = ({ pages, coPages }: AnyPeopleStep, person?: number) => (person === undefined ? pages : coPages);

/** Everybody's pages, in the order in which they are filled in. */
export function placesIn(step: AnyPeopleStep, about: About): Place[] {
  const count = step.hasCoApplicants(about) ? Math.max(1, coApplicantsIn(about.saved).length) : 0;
  return [undefined, ...Array.from({ length: count }, (_, at) => at)].flatMap(person =>
    pagesOf(step, person).map((_, page) => ({ person, page })),
  );
}

/** Whether the lender comes after a page. */
export function isLastPage(step: AnyPeopleStep, about: About, { person, page }: Place) {
  if (page < pagesOf(step, person).length - 1) return false;
  const last = placesIn(step, about).at(-1)?.person;
  return person === last || (person !== undefined && !step.lastEnds);
}

export const aboutPerson = (about: About, person?: number): AboutPerson => ({
  ...about,
  person,
  entry: person === undefined ? about.saved : (coApplicantsIn(about.saved)[person] ?? {}),
});

const filled = (entry: Values) => Object.fromEntries(Object.entries(entry).filter(([, value]) => !isEmpty(value)));

/** A page's fields, and what they start from. */
export function openPage(step: AnyPeopleStep, about: About, { person, page }: Place) {
  const its = aboutPerson(about, person);
  const fields: PersonPage = pagesOf(step, person)[page] ?? [];
  return {
    fields: typeof fields === 'function' ? fields(its) : fields,
    record: { ...(person === undefined && about.found), ...filled(its.entry) },
  };
}

/** A page as it would open now. */
function pageAsOpened(step: AnyPeopleStep, about: About, place: Place, typed: TypedAt) {
  const { fields, record } = openPage(step, about, place);
  const values = retype(fields, startValues(fields, record), typed(place) ?? {});
  return { fields, values, isRight: !Object.keys(checkFields(fields, values)).length };
}

/** For `lays`: a value whose field is gone from the page would say something that nobody sees any more. */
function replaced(entry: Values, sent: Values, fields: readonly Field[]) {
  const gone = new Set(fields.map(({ name }) => name.split('.')[0] as string));
  return { ...Object.fromEntries(Object.entries(entry).filter(([key]) => !gone.has(key))), ...sent };
}

/** For `lays`: what is emptied or no longer asked for stays in the record, as some lenders want it. */
export function overFilled(entry: Values, sent: Values, fields: readonly Field[]) {
  const isKept = ([name, value]: [string, unknown]) =>
    !isEmpty(value) || Array.isArray(value) || fields.some(field => field.name === name && field.kind === 'hidden');
  return { ...entry, ...Object.fromEntries(Object.entries(sent).filter(isKept)) };
}

/** The record with a page's values in it. */
export function withPage(step: AnyPeopleStep, about: About, place: Place, sent: Values, isDraft = false): Values {
  const { person, page } = place;
  const { fields } = openPage(step, about, place);
  const { entry } = aboutPerson(about, person);
  const isValid = !Object.keys(checkFields(fields, startValues(fields, sent))).length;
  // What a draft's answers don't ask for stays: one that its list has lost asks for nothing.
  const laid = isDraft ? fields.filter(({ name }) => getAt(sent, name) !== undefined) : fields;
  const next = {
    ...(step.lays ?? replaced)(entry, sent, laid, person !== undefined),
    ...step.marks?.({ entry, page: page + 1, isCoApplicant: person !== undefined, isValid, isDraft }),
  };
  if (person === undefined) return step.settles?.(next, about) ?? next;
  const others = coApplicantsIn(about.saved);
  const list = [...others.slice(0, person), next, ...others.slice(person + 1)];
  const record = { ...about.saved, co_applicant: step.one ? next : list };
  return step.settles?.(record, about) ?? record;
}

/** The first page that isn't right, as they would all open now; `but` the one in hand, which judges itself. */
export const firstWrong = (step: AnyPeopleStep, about: About, typed: TypedAt, but?: Place) =>
  placesIn(step, about).find(
    place => !(but && isSamePlace(place, but)) && !pageAsOpened(step, about, place, typed).isRight,
  );

/** The record with what is typed on the pages beside the one in hand, right or wrong. */
export const withTyped = (step: AnyPeopleStep, about: About, typed: TypedAt) =>
  placesIn(step, about)
    .filter(typed)
    .reduce((saved, place) => {
      const now = { ...about, saved };
      const { fields, values } = pageAsOpened(step, now, place, typed);
      return withPage(step, now, place, sentValues(fields, values), true);
    }, about.saved);

/** The record as everybody's pages show it, without those who aren't wanted any more: nobody has looked at what they lack. */
export function gathered(step: AnyPeopleStep, about: About, typed: TypedAt) {
  const all = placesIn(step, about).reduce((saved, place) => {
    const now = { ...about, saved };
    const { fields, values } = pageAsOpened(step, now, place, typed);
    return withPage(step, now, place, sentValues(fields, values));
  }, about.saved);
  return step.hasCoApplicants({ ...about, saved: all }) ? all : withoutCoApplicants(all);
}

/** Has the servers judge what no page has asked them yet: a draft keeps what they would refuse. */
export const askForAll = (step: AnyPeopleStep, about: About, typed: TypedAt) =>
  Promise.all(
    placesIn(step, about).flatMap(place => {
      const { fields, values } = pageAsOpened(step, about, place, typed);
      return shownFields(fields, values).flatMap(field => {
        const value = judged(field, values);
        const { ask } = field;
        return ask && !isEmpty(value) && !findError(field, values)
          ? askOnce(() => ask(String(value)), String(value), ask)
          : [];
      });
    }),
  );
