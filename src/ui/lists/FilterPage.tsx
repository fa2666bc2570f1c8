import { useEffectEvent, useLayoutEffect, useState } from 'react';
import { getAt, isEmpty, type Values } from '../../core/base/values';
import type { Field } from '../../core/form/field';
import { useT } from '../../core/text/text';
import { FieldList } from '../form/FieldList';
import { type FieldForm, namesIn } from '../form/fieldForm';
import { useFieldForm } from '../form/useFieldForm';
import { FormContext, useFormValue } from '../form/useFormValue';
import { CooldownButton } from '../kit/buttons/CooldownButton';
import { Page } from '../kit/page/Page';
import { PageHeader } from '../kit/page/PageHeader';
import './FilterPage.css';

/** An entry of the menu: what a list can be narrowed by. */
export interface Filter {
  title: string;
  fields: readonly Field[];
  when?: (values: Values) => boolean;
}

/** What the fields begin with where lists begin empty, though what was chosen in them still counts. */
export const besideLists = (filters: readonly Filter[], stored: Values): Values =>
  Object.fromEntries(
    filters
      .flatMap(({ fields }) => fields)
      .filter(({ kind }) => kind !== 'list')
      .map(({ name }) => [name, stored[name]]),
  );

interface FilterPageProps {
  /** Made once: at module level or in a `useMemo`. */
  filters: readonly Filter[];
  /** What the fields begin with. The list may be narrowed by more than they show. */
  record?: Values;
  /** Stores what the user has changed over what the list is narrowed by, and goes back to it. */
  apply: (changed: Values) => void;
  /** Hears of every choice, where it counts without "Apply": gets all that the fields hold. */
  keep?: (values: Values) => void;
  /** Empties what is stored; the page empties itself. */
  clear: () => void;
  /** The way back without "Apply". */
  leave: (changed: Values) => void;
}

/** Narrows a list: at the left by what, at the right to which. */
export function FilterPage(props: FilterPageProps) {
  const [cleared, setCleared] = useState(0);
  const clear = () => {
    props.clear();
    setCleared(cleared + 1);
  };
  return <Filters key={cleared} {...props} clear={clear} record={cleared ? undefined : props.record} />;
}

function Filters({ filters, record, apply, keep, clear, leave }: FilterPageProps) {
  const t = useT();
  const [fields] = useState(() => filters.flatMap(filter => filter.fields));
  const form = useFieldForm(fields, record);
  const [title, setTitle] = useState(filters[0]?.title);
  const open = filters.find(filter => filter.title === title);

  const tell = useEffectEvent(() => keep?.(form.sent()));
  // The first field can be filled as soon as it is drawn.
  useLayoutEffect(() => form.values.subscribe(() => tell()), [form]);

  const changed = () => {
    const sent = form.sent();
    return Object.fromEntries(form.changed().map(name => [name, sent[name]]));
  };

  /** Half a range stays in sight until it is whole or gone. */
  const isWhole = () => {
    const wrong = namesIn(form.errors());
    form.show(wrong);
    return !wrong.length;
  };

  return (
    <FormContext value={form}>
      <Page
        className="filter-page"
        bare
        header={
          <PageHeader
            name="Filters"
            back={() => leave(changed())}
            endItem={
              <button type="button" className="plain link" onClick={clear}>
                {t('Clear Filter')}
              </button>
            }
          />
        }
        footer={<ApplyButton form={form} apply={() => apply(changed())} />}
      >
        <nav>
          {filters.map(filter => (
            <MenuEntry
              key={filter.title}
              filter={filter}
              isOpen={filter === open}
              onClick={() => isWhole() && setTitle(filter.title)}
            />
          ))}
        </nav>
        <div className="page-scroll filter-panel">{open && <FieldList key={open.title} fields={open.fields} />}</div>
      </Page>
    </FormContext>
  );
}

const howMany = (value: unknown) => (Array.isArray(value) ? value.length : Number(!isEmpty(value) && value !== false));

/** The choices of a list each count; a range, or an amount with its product, is one. */
const chosenOf = ({ fields }: Filter, values: Values) =>
  Math.max(0, ...fields.map(field => howMany(getAt(values, field.name))));

function MenuEntry({ filter, isOpen, onClick }: { filter: Filter; isOpen: boolean; onClick: () => void }) {
  const t = useT();
  const count = useFormValue(values => chosenOf(filter, values));
  const isOffered = useFormValue(values => !filter.when || filter.when(values));
  if (!isOffered) return null;
  return (
    <button type="button" aria-pressed={isOpen} onClick={onClick}>
      {t(filter.title)}
      {count > 0 && <b className="badge">{count}</b>}
    </button>
  );
}

function ApplyButton({ form, apply }: { form: FieldForm; apply: () => void }) {
  const ready = useFormValue(() => !Object.keys(form.errors()).length);
  return (
    <CooldownButton
      title="Apply"
      disabled={!ready}
      onRefused={() => form.show(namesIn(form.errors()))}
      onClick={apply}
    />
  );
}
