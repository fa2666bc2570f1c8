import type { Values } from '../../core/base/values';
import { randomId } from '../../core/device/random';
import type { LenderSpecificDetails, LoanApplication } from '../../core/records/application';
import { keepTyped, typedInto } from '../../core/store/typedText';
import { textOf } from '../../core/text/words';
import { aboutNow, asStored } from '../lenderForm';
import { pageForm, patchLenderForm } from '../saveLenderForm';
import { coApplicantsIn, type Place } from './people';

/**
 * Each co-applicant has an id of his own here: his place changes when one before him is taken away. `typed` are the ids of the
 * people who are there, `over` of those whom the lender has, and `names` what the lender's are called.
 */
type PersonIds = NonNullable<LenderSpecificDetails['people']>;

const namesIn = (people: readonly Values[]) => people.map(one => textOf(one.first_name).trim().toLowerCase()).join();

const idsNow = () => aboutNow().form.people ?? { typed: [], over: [], names: '' };

/** A co-applicant who is wanted and not in the record yet goes by his place. */
const idAt = (place: number) => idsNow().typed[place] ?? String(place);

/** What the names of all co-applicants' pages begin with. */
export const othersPages = (step: string) => `${step} other `;

/** What a page is called: its step, its person and its number. */
export const pageName = (step: string, { person, page }: Place) =>
  `${person === undefined ? `${step} applicant` : `${othersPages(step)}${idAt(person)}`} ${page}`;

/** The people are kept like what is typed: who was added or taken away since the last save still is on return. */
function keep(application: LoanApplication, people: PersonIds, more: LenderSpecificDetails = {}) {
  patchLenderForm(application, { people, ...more });
  keepTyped(pageForm(application.id, 'people'), () => ({ people }));
}

/** Puts these people into the record. `last` are the ids of those in it; somebody new has no answers yet. */
function setPeople(people: PersonIds, last: readonly string[]) {
  const { application, saved } = aboutNow();
  const all = coApplicantsIn(saved);
  const co_applicant = people.typed.map(id => all[last.indexOf(id)] ?? {});
  const isSame = String(people.typed) === String(last);
  keep(application, people, isSame ? {} : { lender_spf_details: { ...saved, co_applicant } });
}

/** For a form that was opened: its record is as the lender has it, and what was typed about its people is still there. */
export function takeUpPeople() {
  const { application, saved } = aboutNow();
  const stored = coApplicantsIn(saved);
  const anew = stored.map(() => randomId(8));
  const left = typedInto(pageForm(application.id, 'people'))?.people as PersonIds | undefined;
  // Where the lender has other people by now, what was typed is about none of them.
  const isKnown = left?.over.length === stored.length && left.names === namesIn(stored);
  const people = isKnown ? left : { typed: anew, over: anew, names: namesIn(stored) };
  setPeople(people, people.over);
}

/** Adds somebody by a new id, or takes him away. */
export const changePeople = (change: (ids: readonly string[]) => readonly string[]) =>
  setPeople({ ...idsNow(), typed: change(idsNow().typed) }, idsNow().typed);

/**
 * For a save's `keeps`: the lender's record counts, unless its people are not those that were sent. Each is known by his place,
 * and would get what was typed for another one.
 */
export const withSentPeople: typeof asStored = (reply, sent) => {
  const { lender_spf_details: stored = sent } = asStored(reply, sent);
  const [theirs, ours] = [coApplicantsIn(stored), coApplicantsIn(sent)];
  const areSame = theirs.length === ours.length && namesIn(theirs) === namesIn(ours);
  return { lender_spf_details: areSame ? stored : { ...stored, co_applicant: sent.co_applicant } };
};

/** For a save: gives what to call once the lender has these people. */
export function idsOf(saved: Values) {
  const people = coApplicantsIn(saved);
  const own = people.map((_, at) => idAt(at));
  return (application: LoanApplication) => {
    // Where the form was opened again meanwhile, its people have the ids by which they are typed about there.
    const { typed } = idsNow();
    const isOpen = aboutNow().application.id === application.id && typed.length === own.length;
    const ids = isOpen ? typed : own;
    keep(application, { typed: ids, over: ids, names: namesIn(people) });
  };
}
