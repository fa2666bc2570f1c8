import { useMemo } from 'react';
import { goBack } from '../../core/address';
import type { Values } from '../../core/base/values';
import type { Field } from '../../core/form/field';
import type { Rule } from '../../core/form/rules';
import { useT } from '../../core/text/text';
import { useFormValue } from '../../ui/form/useFormValue';
import { LenderPage } from '../LenderPage';
import { aboutNow } from '../lenderForm';
import { Decisions } from './Decisions';
import { PersonControls } from './PersonControls';
import { PersonTabs } from './PersonTabs';
import { aboutPerson, openPage, type Place } from './people';
import { pageName } from './personIds';
import { type OpenPage, personSaves } from './personSaves';

interface PersonPageProps extends OpenPage {
  /** The pages of everybody. */
  places: readonly Place[];
  remove: (person: number) => void;
}

/** One person's page, with what leads to the other people's. */
export function PersonPage({ places, remove, ...opened }: PersonPageProps) {
  const { name, step, found, place, open } = opened;
  const t = useT();
  const saves = personSaves(opened);

  // The fields as the page opened: its own saves change the record, and would make others of it.
  // biome-ignore lint/correctness/useExhaustiveDependencies: each page is a component of its own
  const { fields, record, heading } = useMemo(() => {
    const about = aboutNow(found);
    const { fields, record } = openPage(step, about, place);
    return {
      fields: step.waitsForAll ? [...fields, others(saves)] : fields,
      record,
      heading: step.heading?.(aboutPerson(about, place.person), place.page),
    };
  }, []);

  /** Where nothing is wrong on this page, what holds it back is on another one: that one opens. */
  const showOthers = ([first]: readonly string[]) => {
    const wrong = first === ofOthers && saves.wrongElsewhere();
    if (wrong) open(wrong);
  };

  const proceeds = step.applicantProceeds && place.person === undefined && place.page === step.pages.length - 1;
  const notes = Object.entries(step.notes ?? {}).map(([field, say]) => [field, <Warning key={field} say={say} />]);

  return (
    <LenderPage
      name={pageName(name, place)}
      header={<PersonTabs step={step} place={place} places={places} open={open} />}
      intro={
        <>
          {heading?.title && <h2>{t(heading.title)}</h2>}
          {heading?.warning && <p className="person-warning">{t(heading.warning)}</p>}
        </>
      }
      fields={fields}
      notes={Object.fromEntries(notes)}
      record={record}
      save={(values, isDraft) => (isDraft ? saves.saveDraft(values) : saves.goOn(values))}
      leave={place.person !== undefined && step.laterGoesBack ? goBack : undefined}
      onRefused={showOthers}
      proceedTitle={values => (proceeds || saves.isLast(values) ? 'Proceed' : 'Save & Continue')}
    >
      {step.decides && place.person === undefined && <Decisions name={name} decides={step.decides} />}
      <PersonControls step={step} place={place} fields={fields} open={open} add={saves.add} remove={remove} />
    </LenderPage>
  );
}

const ofOthers = 'others';

/** A field that is never shown or sent: it keeps Proceed grey while another page is wrong that has to be right before. */
function others({ isHeldBack }: ReturnType<typeof personSaves>): Field {
  const right: Rule = { kind: 'required', message: '', ok: (_, values) => !isHeldBack(values) };
  return { name: ofOthers, kind: 'hidden', label: '', compute: () => '', rules: [right] };
}

function Warning({ say }: { say: (values: Values) => string | undefined }) {
  const t = useT();
  const text = useFormValue(say);
  return text && <p className="person-warning">{t(text)}</p>;
}
