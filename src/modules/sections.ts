import { useCallback, useEffect, useMemo, useState, useSyncExternalStore } from 'react';
import { isEmpty, type Values } from '../core/base/values';
import { checkFields } from '../core/form/checkFields';
import { type Field, startValues } from '../core/form/field';
import type { FormName } from '../core/store/typedText';
import type { FieldForm } from '../ui/form/fieldForm';
import { keptForm } from '../ui/form/useFieldForm';

/** A part of a record that is filled in and saved by itself. */
export interface Section {
  name: string;
  /** What its tab is called. Sections that share a tab are told apart there by their `part`. */
  tab: string;
  part?: string;
  title: string;
  fields: readonly Field[];
  /** The section as the servers hold it. */
  stored?: Values;
  /** The server wants every field, also those that nobody has filled. */
  sendsAll?: boolean;
  /** Gives whether the section was saved. */
  save: (values: Values) => Promise<boolean>;
}

export interface OpenSection extends Section {
  form: FieldForm;
}

/**
 * The sections with a form each, which stays while others are in sight; `formOf` names them. A saved or reloaded record fills
 * what nobody has touched.
 */
export function useSections(
  sections: readonly Section[],
  formOf?: (section: string) => FormName,
): readonly OpenSection[] {
  const [forms] = useState(() => new Map<string, FieldForm>());
  // biome-ignore lint/correctness/useExhaustiveDependencies: the names stay while the page does
  const open = useMemo(
    () =>
      sections.map(section => {
        const form = forms.get(section.name) ?? keptForm(formOf?.(section.name), section.fields, section.stored);
        forms.set(section.name, form);
        return { ...section, form };
      }),
    [sections],
  );
  useEffect(() => {
    for (const { form, fields, stored } of open) form.fill(fields, stored);
  }, [open]);
  return open;
}

/** Whether the servers hold anything of a section. */
export const isBegun = ({ fields, stored = {} }: Section) => fields.some(({ name }) => !isEmpty(stored[name]));

/** Whether something was typed that no server has. A text that was cleared again is nothing. */
export const isPending = ({ form }: OpenSection) => form.changed().length > 0;

/** Whether the servers hold all that is asked for, and nothing else is typed. */
export const isComplete = (section: OpenSection) => {
  const { fields, stored } = section;
  return (
    Boolean(stored) && !isPending(section) && !Object.keys(checkFields(fields, startValues(fields, stored))).length
  );
};

/** Follows what is typed into any of the sections. */
export function useAcross<Result extends string | number | boolean>(
  sections: readonly OpenSection[],
  read: () => Result,
) {
  const subscribe = useCallback(
    (tell: () => void) => {
      const ends = sections.flatMap(({ form }) => [form.values.subscribe(tell), form.busy.subscribe(tell)]);
      return () => {
        for (const end of ends) end();
      };
    },
    [sections],
  );
  return useSyncExternalStore(subscribe, read);
}

/** Saves what was typed, if it is right; else shows what isn't. What nobody has filled is usually not sent. */
export async function saveSection({ form, save, sendsAll }: OpenSection) {
  let saved = false;
  await form.submit(async sent => {
    const held = form.values.get();
    const isSent = ([name, value]: [string, unknown]) => value !== undefined && (sendsAll || held[name] !== undefined);
    saved = await save(Object.fromEntries(Object.entries(sent).filter(isSent)));
    return saved;
  });
  return saved;
}
