import { type ComponentProps, useEffect, useEffectEvent } from 'react';
import { go } from '../core/address';
import { getAt, isEmpty, type Values } from '../core/base/values';
import { onCustomerPage } from '../core/lead/customerPage';
import { leadExitPath } from '../core/lead/leadDetailsPath';
import { store, useAppSelector } from '../core/store/store';
import { type Saved, StepFrame } from '../ui/form/StepFrame';
import { useKeptForm } from '../ui/form/useFieldForm';
import { pageForm } from './saveLenderForm';

interface LenderPageProps
  extends Omit<ComponentProps<typeof StepFrame>, 'form' | 'proceed' | 'saveForLater' | 'leave' | 'asksBeforeLeaving'> {
  /** Tells this page from all others of the form: its step, and the person where there are several. */
  name: string;
  /** What the fields start from. */
  record?: Values;
  /** Values that may come later: they fill what is still empty. */
  hints?: Values;
  /** Gives whether it has saved the values, or the names of those that it has. Continue Later leaves only then. */
  save: (values: Values, isDraft: boolean) => Promise<Saved>;
  /** False: Continue Later only leaves. "none": there is no such button. */
  draft?: false | 'none';
  /** Where Continue Later leads; without it to the user's leads. */
  leave?: () => void;
}

export const leaveForLeads = () => go(leadExitPath(store.getState()), { replace: true });

/** A page of a lender's form, with its buttons. What is typed and not saved is there again, also after a refusal. */
export function LenderPage({ name, record, hints, save, draft, leave = leaveForLeads, ...frame }: LenderPageProps) {
  const application = useAppSelector(state => state.lead.selectedLender?.[0]?.id);
  const form = useKeptForm(pageForm(application, name), frame.fields, record);

  const fillIn = useEffectEvent(() => {
    const isAsked = (name: string) => frame.fields.some(field => field.name === name);
    const news = Object.entries(hints ?? {}).filter(
      ([name, value]) => !isEmpty(value) && isAsked(name) && isEmpty(getAt(form.values.get(), name)),
    );
    if (news.length) form.put(Object.fromEntries(news));
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each answer
  useEffect(() => fillIn(), [hints]);

  const onlyLeave = async () => {
    leave();
    return false;
  };
  const saveForLater = draft === false ? onlyLeave : (values: Values) => save(values, true);

  return (
    <StepFrame
      {...frame}
      form={form}
      proceed={values => save(values, false)}
      // A customer has no place in the app to leave for.
      saveForLater={draft === 'none' || onCustomerPage() ? undefined : saveForLater}
      leave={leave}
      asksBeforeLeaving
    />
  );
}
