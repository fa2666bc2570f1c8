/*
 * Loads what a step needs, then shows one person's page at a time. The page in hand is a `Place`
 * in the form's record: `open` patches it there, the selector sees the change, and the next page
 * is rendered.
 */
import { useEffect } from 'react';
import type { Values } from '../../core/base/values';
import { useAppSelector } from '../../core/store/store';
import { AfterLoad } from '../AfterLoad';
import { aboutNow } from '../lenderForm';
import { patchLenderForm } from '../saveLenderForm';
import { PersonPage } from './PersonPage';
import { type AnyPeopleStep, isSamePlace, type Place, placesIn } from './people';
import { changePeople, pageName, takeUpPeople } from './personIds';

/** A lender's step for several people: see `people.ts`. */
export const PeopleForm = ({ name, step }: { name: string; step: AnyPeopleStep }) => (
  <AfterLoad name={name} load={step.load}>
    {found => <People name={name} step={step} found={found} />}
  </AfterLoad>
);

interface PeopleProps {
  name: string;
  step: AnyPeopleStep;
  found: Values;
}

function People({ name, step, found }: PeopleProps) {
  // Who there is, and where the user is, lies in the form's record: a phone that ended the page brings him back there.
  const { people, place: kept } = useAppSelector(state => state.lead.lenderSpecificDetails) ?? {};
  const about = aboutNow(found);
  const { application } = about;
  const places = placesIn(step, about);
  // A kept place that is no longer among the pages, such as co-applicant 2 when only 0 and 1 are
  // left, falls back to the applicant's first page.
  const place = places.find(one => kept && isSamePlace(one, kept)) ?? (places[0] as Place);
  const open = (next: Place) => patchLenderForm(application, { place: next });

  useEffect(() => {
    if (!people) takeUpPeople();
  }, [people]);
  if (!people) return null;

  const remove = (person: number) => {
    // The place moves to the first co-applicant before the list shrinks, so that it doesn't go on
    // pointing at the one taken out.
    open({ person: 0, page: 0 });
    changePeople(ids => ids.filter((_, at) => at !== person));
  };

  // `PersonPage` works out its fields once, when it mounts. The key makes React mount a new one
  // for another page; without it the old page's fields would stay.
  return (
    <PersonPage
      key={pageName(name, place)}
      name={name}
      step={step}
      found={found}
      place={place}
      places={places}
      open={open}
      remove={remove}
    />
  );
}
