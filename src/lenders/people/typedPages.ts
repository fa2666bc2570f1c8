import type { Id } from '../../core/records/common';
import { leadTyping } from '../../core/store/keptTyping';
import { store } from '../../core/store/store';
import { disown } from '../../ui/form/useKeptTyping';
import { typingName } from '../saveLenderForm';
import { type Place, without } from './people';

/** What a page is called: its step, its person and its number. */
export const pageName = (step: string, { person, page }: Place) => `${step} ${person ?? 'applicant'} ${page}`;

export const typedIn = (application: Id | undefined, step: string) => (place: Place) =>
  leadTyping.typed(store.getState())?.[typingName(application, pageName(step, place))];

/** Takes back answers that are typed for an application, on whichever page. */
export function forgetTyped(application: Id | undefined, step: string, answers: readonly string[]) {
  const start = typingName(application, `${step} `);
  const left = Object.entries(leadTyping.typed(store.getState()) ?? {}).map(([name, typed]) => [
    name,
    name.startsWith(start) ? without(answers, typed) : typed,
  ]);
  store.dispatch(leadTyping.keep(Object.fromEntries(left)));
}

/** Gives all that is typed in a step for an application to other people, or to nobody. */
export function moveTyped(application: Id | undefined, step: string, next: (person: string) => string | undefined) {
  const start = typingName(application, `${step} `);
  const placeIn = (name: string) => (name.startsWith(start) ? name.slice(start.length).split(' ') : []);
  const moved = Object.entries(leadTyping.typed(store.getState()) ?? {}).flatMap(([name, typed]) => {
    const [person, page] = placeIn(name);
    if (person === undefined) return [[name, typed]];
    const to = next(person);
    return to === undefined ? [] : [[`${start}${to} ${page}`, typed]];
  });
  store.dispatch(leadTyping.keep(Object.fromEntries(moved)));
  disown(name => {
    const [person] = placeIn(name);
    return person !== undefined && next(person) !== person;
  });
}
