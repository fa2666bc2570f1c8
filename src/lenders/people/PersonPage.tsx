import { useMemo } from 'react';
import { goBack } from '../../core/address';
import type { Values } from '../../core/form/rules';
import { showToast } from '../../core/page/toast';
import { store } from '../../core/store/store';
import { useT } from '../../core/text/text';
import { LenderPage } from '../LenderPage';
import { aboutForm } from '../lenderForm';
import { endLenderForm, patchLenderForm, saveLenderForm } from '../saveLenderForm';
import { PersonControls } from './PersonControls';
import { PersonTabs } from './PersonTabs';
import {
  type AnyPeopleStep,
  aboutPerson,
  askForAll,
  coApplicantsIn,
  firstWrong,
  gathered,
  isLastPage,
  isSamePlace,
  openPage,
  type Place,
  placesIn,
  type TypedAt,
  withPage,
} from './people';
import { moveTyped, pageName, typedIn } from './typedPages';

interface PersonPageProps {
  /** The step's, "step1" and so on. */
  name: string;
  step: AnyPeopleStep;
  found: Values;
  place: Place;
  /** All that there are. */
  places: readonly Place[];
  open: (place: Place) => void;
  /** Takes a co-applicant away. */
  remove: (person: number) => void;
}

/** One person's page, with what leads to the others. */
export function PersonPage({ name, step, found, place, places, open, remove }: PersonPageProps) {
  const t = useT();
  const isCoApplicant = place.person !== undefined;
  const aboutNow = () => ({ ...aboutForm(store.getState()), found });

  /** What the page in hand holds it says itself. */
  const typedElsewhere: TypedAt = other =>
    isSamePlace(other, place) ? undefined : typedIn(aboutNow().application.id, name)(other);

  /** On some pages the user decides whether others follow. */
  const isOver = (values: Values) => {
    const about = aboutNow();
    return isLastPage(step, isCoApplicant ? about : { ...about, saved: { ...about.saved, ...values } }, place);
  };

  // As the page opened: its own saves change the record, and would make other fields of it.
  // biome-ignore lint/correctness/useExhaustiveDependencies: each page is a component of its own
  const { fields, record, heading } = useMemo(() => {
    const about = aboutNow();
    const { fields, record } = openPage(step, about, place);
    /** Never sent. It only keeps Proceed grey. */
    const others = {
      ...({ name: 'others', kind: 'hidden', label: '', compute: () => '' } as const),
      rules: (values: Values) => {
        const isRight = () => !isOver(values) || !firstWrong(step, aboutNow(), typedElsewhere);
        return [{ kind: 'required', message: '', ok: isRight } as const];
      },
    };
    return {
      fields: step.waitsForAll ? [...fields, others] : fields,
      record,
      heading: step.heading?.(aboutPerson(about, place.person), place.page),
    };
  }, []);

  const save = async (saved: Values, isNewLead = false) => {
    const { application } = aboutNow();
    const reply = await saveLenderForm({
      ...{ code: step.code, next: step.next, values: {}, isDraft: !isNewLead },
      more: { isNewLead, lender_spf_details: saved },
    });
    return { application, reply, isSaved: Boolean(reply?.status) };
  };

  const handOver = async (saved: Values) => {
    const { application, reply, isSaved } = await save(saved, true);
    if (!isSaved || !reply) return { application, reply, isSaved };
    moveTyped(application.id, name, () => undefined);
    if (step.next) patchLenderForm(application, { step: step.next, place: undefined });
    else {
      const end = await step.ends?.(reply, { ...aboutNow(), saved });
      endLenderForm(application, end ?? { number: reply.data?.pelto_id });
    }
    return { application, reply, isSaved };
  };

  const goOn = async (values: Values) => {
    const about = aboutNow();
    const now = { ...about, saved: withPage(step, about, place, values) };
    const all = placesIn(step, now);
    let next = all[all.findIndex(one => isSamePlace(one, place)) + 1];
    if (isLastPage(step, now, place)) {
      const refusal = step.refuses?.(now);
      if (refusal) {
        showToast({ type: 'error', message: t(refusal) });
        return false;
      }
      await askForAll(step, now, typedElsewhere);
      next = firstWrong(step, now, typedElsewhere);
    }
    const { application, reply, isSaved } = await (next
      ? save(now.saved)
      : handOver(gathered(step, now, typedElsewhere)));
    if (isSaved && next) open(next);
    if (reply?.message && !isSaved) endLenderForm(application, reply.message);
    return isSaved;
  };

  const saveDraft = async (values: Values) => (await save(withPage(step, aboutNow(), place, values, true))).isSaved;

  const add = async (values: Values) => {
    if (!(await saveDraft(values))) return false;
    const { application, saved } = aboutNow();
    const co_applicant = [...coApplicantsIn(saved), {}];
    patchLenderForm(application, { lender_spf_details: { ...saved, co_applicant } });
    open({ person: co_applicant.length - 1, page: 0 });
    return true;
  };

  return (
    <LenderPage
      name={pageName(name, place)}
      header={<PersonTabs step={step} place={place} places={places} open={open} />}
      intro={
        heading && (
          <>
            {heading.title && <h2>{t(heading.title)}</h2>}
            {heading.warning && <p className="person-warning">{t(heading.warning)}</p>}
          </>
        )
      }
      fields={fields}
      record={record}
      save={(values, isDraft) => (isDraft ? saveDraft(values) : goOn(values))}
      leave={isCoApplicant && step.laterGoesBack ? goBack : undefined}
      proceedTitle={values => (isOver(values) ? 'Proceed' : 'Save & Continue')}
    >
      <PersonControls step={step} place={place} fields={fields} open={open} add={add} remove={remove} />
    </LenderPage>
  );
}
