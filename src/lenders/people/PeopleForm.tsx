import { useEffect, useState } from 'react';
import type { Values } from '../../core/form/rules';
import { useAppSelector } from '../../core/store/store';
import { AfterLoad } from '../AfterLoad';
import { aboutNow } from '../lenderForm';
import { patchLenderForm } from '../saveLenderForm';
import { PersonPage } from './PersonPage';
import { type AnyPeopleStep, coApplicantsIn, isSamePlace, type Place, placesIn } from './people';
import { moveTyped, pageName } from './typedPages';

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
  // Where the user is lies in the form's record: a phone that ended the page brings him back there.
  const kept = useAppSelector(state => state.lead.lenderSpecificDetails?.place) as Place | undefined;
  // Who there is follows the record.
  useAppSelector(state => state.lead.lenderSpecificDetails?.lender_spf_details);
  const [gone, setGone] = useState<number>();
  const about = aboutNow(found);
  const { application } = about;
  const places = placesIn(step, about);
  const place = places.find(one => kept && isSamePlace(one, kept)) ?? (places[0] as Place);
  const open = (next: Place) => patchLenderForm(application, { place: next });

  // Not before his page has left: what is typed there would be kept under the name of whoever takes his place.
  useEffect(() => {
    if (gone === undefined) return;
    const { application, saved } = aboutNow();
    moveTyped(application.id, name, person => {
      if (person === 'applicant' || Number(person) < gone) return person;
      return Number(person) === gone ? undefined : String(Number(person) - 1);
    });
    const co_applicant = coApplicantsIn(saved).filter((_, at) => at !== gone);
    patchLenderForm(application, { lender_spf_details: { ...saved, co_applicant } });
    setGone(undefined);
  }, [gone, name]);

  const remove = (person: number) => {
    open({ person: 0, page: 0 });
    setGone(person);
  };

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
