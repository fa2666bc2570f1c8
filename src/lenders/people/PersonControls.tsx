/*
 * Draws the page numbers of the person in hand, and the buttons that add or delete a co-applicant.
 * What is typed decides whether one can be added, and the saved record decides how far the numbers
 * lead.
 */
import type { Values } from '../../core/base/values';
import { checkFields } from '../../core/form/checkFields';
import type { Field } from '../../core/form/field';
import { useFormPart, useFormValue } from '../../ui/form/useFormValue';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { IconButton } from '../../ui/kit/buttons/IconButton';
import { Segments } from '../../ui/kit/buttons/Segments';
import { aboutNow } from '../lenderForm';
import { type AnyPeopleStep, aboutPerson, type Place, pagesOf } from './people';

interface PersonControlsProps {
  step: AnyPeopleStep;
  place: Place;
  fields: readonly Field[];
  open: (place: Place) => void;
  /** Saves the page, and opens a new co-applicant's. */
  add: (values: Values) => Promise<boolean>;
  /**
   * Takes the place among the co-applicants, counted from 0.
   */
  remove: (person: number) => void;
}

/** The person's pages by their numbers, and what is done with co-applicants. */
export function PersonControls({ step, place, fields, open, add, remove }: PersonControlsProps) {
  const { form } = useFormPart();
  const { person, page } = place;
  // Documents may follow later: they are missed when the application is handed over.
  const typedFields = fields.filter(({ kind }) => kind !== 'document' && kind !== 'hidden');
  // Leaving hidden fields out matters for steps with `waitsForAll`: their hidden field fails while
  // another page is wrong, and would block adding a co-applicant too.
  const isTyped = useFormValue(values => !Object.keys(checkFields(typedFields, values)).length);

  const pages = pagesOf(step, person);
  // An applicant whose pages have names gets them as tabs in `PersonTabs`, so numbers would repeat
  // them.
  const isNumbered = pages.length > 1 && !(person === undefined && step.tabs);
  const { entry } = aboutPerson(aboutNow(), person);
  // `reached` counts from 1 and the segments from 0: with 2 of three pages reached, 0 and 1 are
  // open and 2 is disabled. The page in hand stays enabled regardless.
  const reached = step.reached?.(entry, person !== undefined) ?? pages.length;
  const hasOthers = person !== undefined && !step.one;
  if (!isNumbered && !hasOthers) return null;

  return (
    <div className="person-controls">
      {isNumbered && (
        <Segments
          segments={pages.map((_, at) => ({ name: at, title: String(at + 1), disabled: at !== page && at >= reached }))}
          chosen={page}
          onChange={at => at !== page && open({ person, page: at })}
        />
      )}
      {hasOthers && page === pages.length - 1 && (
        <CooldownButton fill="outline" title="Add Co-Applicant" disabled={!isTyped} onClick={() => form.save(add)} />
      )}
      {hasOthers && person > 0 && <IconButton title="Delete" icon="bin" onClick={() => remove(person)} />}
    </div>
  );
}
