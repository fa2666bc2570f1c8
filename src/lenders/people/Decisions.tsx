import { useEffect, useEffectEvent } from 'react';
import type { Values } from '../../core/base/values';
import { forgetTyped } from '../../core/store/typedText';
import { useFormPart, useFormValue } from '../../ui/form/useFormValue';
import { aboutNow } from '../lenderForm';
import { pageForm, patchLenderForm } from '../saveLenderForm';
import { type AnyPeopleStep, coApplicantsIn, without } from './people';
import { othersPages } from './personIds';

interface DecisionsProps {
  /** The step's name, as its pages begin with it. */
  name: string;
  decides: NonNullable<AnyPeopleStep['decides']>;
}

/** On an applicant's page: his answers that others' pages go by enter the record as soon as they are chosen. */
export function Decisions({ name, decides }: DecisionsProps) {
  const { get } = useFormPart();
  const answers = Object.keys(decides);
  const said = useFormValue(values => JSON.stringify(answers.map(answer => values[answer])));

  const tell = useEffectEvent(() => {
    const { application, saved } = aboutNow();
    const values = get();
    const news = answers.filter(answer => answer in values && (values[answer] ?? '') !== (saved[answer] ?? ''));
    if (!news.length) return;
    const anew = news.flatMap(answer => decides[answer]?.(values[answer]) ?? []);
    const next: Values = { ...saved, ...Object.fromEntries(news.map(answer => [answer, values[answer]])) };
    if (saved.co_applicant) next.co_applicant = coApplicantsIn(saved).map(one => without(anew, one));
    forgetTyped(pageForm(application.id, othersPages(name)), anew);
    patchLenderForm(application, { lender_spf_details: next });
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: at each new answer
  useEffect(() => tell(), [said]);
  return null;
}
