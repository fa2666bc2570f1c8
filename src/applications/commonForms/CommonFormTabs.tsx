/*
 * Shows one form as three tabs and decides what each button sends. A draft save sends the tab in
 * sight, or all fields on the last tab, and may leave out wrong ones. Saving and continuing steps
 * through the tabs; on the last one it demands a form without errors, saves everything and then
 * asks whether the lead is refused before moving on.
 */
import { useMemo, useState } from 'react';
import { flushSync } from 'react-dom';
import { go, returnTo, thenHere, whileHere } from '../../core/address';
import { getAt, type Values } from '../../core/base/values';
import type { FieldError } from '../../core/form/checkFields';
import { ownNames, sentValues } from '../../core/form/field';
import { leadExitPath } from '../../core/lead/leadDetailsPath';
import { paths } from '../../core/paths';
import { store } from '../../core/store/store';
import { ofLead } from '../../core/store/typedText';
import { FieldList } from '../../ui/form/FieldList';
import { FormPage } from '../../ui/form/FormPage';
import { namesIn } from '../../ui/form/fieldForm';
import { useKeptForm } from '../../ui/form/useFieldForm';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { Segments } from '../../ui/kit/buttons/Segments';
import { ConfirmDialogContent } from '../../ui/kit/sheets/ConfirmDialogContent';
import { DialogPopUp } from '../../ui/kit/sheets/DialogPopUp';
import { useWide } from '../../ui/kit/useWide';
import { useLeave } from '../../ui/screens/ScreenStack';
import type { CommonForm } from './commonForm';
import { findRefusal, pathAfter, saveTab, type Tab } from './saveCommonForm';
import './CommonFormTabs.css';

const titles: Record<Tab, string> = { personal: 'Personal', address: 'Address', lender: 'Lender' };
const tabs = Object.keys(titles) as Tab[];
/**
 * The last tab has no entry: that is how `next` knows that it must finish instead of moving on.
 */
const following: Partial<Record<Tab, Tab>> = { personal: 'address', address: 'lender' };

/**
 * Choices for `saveDraft`: leave out whatever error it asks about, or none.
 */
const all = () => true;
const none = () => false;

interface CommonFormTabsProps {
  form: CommonForm;
  record: Values;
}

/** One form in three tabs. The first two save themselves, without what is wrong in them; the last one saves all. */
export function CommonFormTabs({ form: settings, record }: CommonFormTabsProps) {
  const wide = useWide();
  const [tab, setTab] = useState<Tab>('personal');
  const [refusal, setRefusal] = useState('');
  const { personal, address, lender } = settings;
  // The address fields are built from the record, so the groups are kept until the record or the
  // settings change; `fields` depends on them in turn.
  const groups = useMemo(() => ({ personal, address: address(record), lender }), [personal, address, lender, record]);
  const fields = useMemo(() => Object.values(groups).flat(), [groups]);
  // All three tabs share this one form, so values and errors outlast a change of tab.
  const form = useKeptForm(ofLead('common'), fields, record);
  const isLast = tab === 'lender';
  useLeave(() => setTab('personal'));

  // `omits` decides by the error whether a wrong field stays behind.
  const saveDraft = (omits: (error: FieldError) => boolean) =>
    form.save(async () => {
      const errors = form.errors();
      const isOmitted = (name: string) => {
        const error = getAt(errors, name);
        // A field is left out only if it has an error, `isTold` holds for it and `omits` agrees. A
        // wrong field that fails one of these is still sent.
        return Boolean(error) && form.isTold(name) && omits(error as FieldError);
      };
      const sent = (isLast ? fields : groups[tab]).filter(({ name }) => !isOmitted(name));
      const reply = await saveTab(settings, tab, sentValues(sent, form.values.get()), isLast);
      // Names only the fields that were sent, so an omitted one is not reported as saved. Without
      // a reply the falsy value itself is returned.
      return reply && sent.flatMap(ownNames);
    });

  const continueLater = async () => {
    // The first two tabs drop every told error. The last one follows the loan's own rule, and
    // without such a rule sends wrong fields too.
    const omits = isLast ? (settings.draftOmits ?? none) : all;
    // The exit path is read from the store only after the save, and replaces this page in the
    // history.
    await thenHere(saveDraft(omits), () => go(leadExitPath(store.getState()), { replace: true }));
  };

  const finish = async (values: Values) => {
    const next = async () => {
      // Three outcomes: words open the dialog, an empty string means no refusal and leads on, and
      // anything else leaves the user here.
      const words = await whileHere(findRefusal(settings));
      if (words) setRefusal(words);
      else if (words === '') go(pathAfter());
    };
    return Boolean(await thenHere(saveTab(settings, 'lender', values), next));
  };

  const next = () => {
    const nextTab = following[tab];
    if (nextTab) {
      // Not awaited: the next tab opens at once while the draft is being saved.
      saveDraft(all);
      return setTab(nextTab);
    }
    // Errors of all tabs count here, not just those of the last one.
    const wrong = namesIn(form.errors());
    if (!wrong.length) return form.save(finish);
    // Only what is in sight can get the focus.
    const first = tabs.find(name => groups[name].some(field => field.name === wrong[0])) ?? tab;
    // Renders the tab before `show` runs; an ordinary update would leave the field hidden at that
    // moment. With the first wrong field under Address, the user is taken there from Lender.
    flushSync(() => setTab(first));
    form.show(wrong);
  };

  const segments = tabs.map(name => ({ name, title: wide ? `${titles[name]} Details` : titles[name] }));

  return (
    <FormPage
      form={form}
      submit={next}
      header={
        <div className="common-form-tabs">
          <Segments segments={segments} chosen={tab} onChange={setTab} />
        </div>
      }
      buttons={
        <>
          <CooldownButton key={`later ${tab}`} fill="outline" title="Continue Later" onClick={continueLater} />
          <CooldownButton key={`next ${tab}`} type="submit" title="Save and Continue" />
        </>
      }
    >
      {tabs.map(name => (
        <div key={name} hidden={name !== tab}>
          <FieldList fields={groups[name]} />
        </div>
      ))}
      <DialogPopUp isOpen={Boolean(refusal)} close={() => setRefusal('')}>
        <ConfirmDialogContent
          message={refusal}
          buttons={[{ label: 'Continue', onClick: () => returnTo(paths.lenderSpecificInfo) }]}
        />
      </DialogPopUp>
    </FormPage>
  );
}
