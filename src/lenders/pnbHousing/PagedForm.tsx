import { type ReactNode, useEffect, useMemo, useRef, useState } from 'react';
import { useSignal } from '../../core/base/signal';
import type { Values } from '../../core/base/values';
import { type Field, startValues } from '../../core/form/field';
import { askOptions, optionsKey } from '../../core/form/options';
import { useT } from '../../core/text/text';
import { FieldList } from '../../ui/form/FieldList';
import type { Saved } from '../../ui/form/StepFrame';
import { useFormPart } from '../../ui/form/useFormValue';
import { Segments } from '../../ui/kit/buttons/Segments';
import { LenderPage } from '../LenderPage';
import { pnbOptions } from './pages';
import { photoField } from './saving';
import '../people/people.css';

interface PagedFormProps {
  name: string;
  /** The pages of one form: it is right when all of them are. */
  pages: readonly (readonly Field[])[];
  /** What stands above the fields of the page at this place. */
  intro?: (at: number, open: (at: number) => void) => ReactNode;
  /** What the tabs are called; they lead through so many pages around the one in sight. */
  tabs: readonly string[];
  save: (values: Values, isDraft: boolean) => Promise<Saved>;
  buttons?: ReactNode;
  proceedTitle?: string;
}

/** A form whose pages can be looked at in any order, and are saved together. */
export function PagedForm({ pages, intro, tabs, save, ...frame }: PagedFormProps) {
  const [at, open] = useState(0);
  const fields = useMemo(() => pages.flat(), [pages]);
  const first = at - (at % tabs.length);

  // The texts of choices are sent beside them, also for pages that the user never opens: their lists are needed.
  useEffect(() => {
    const values = startValues(fields);
    for (const field of fields) if (field.options === pnbOptions) askOptions(field, optionsKey(field, values));
  }, [fields]);

  const goOn = (values: Values) => {
    open(at + 1);
    return save(values, true);
  };

  return (
    <LenderPage
      {...frame}
      fields={fields}
      save={save}
      header={
        <div className="person-tabs">
          <Segments
            segments={tabs.map((title, name) => ({ name, title }))}
            chosen={at - first}
            onChange={next => open(first + next)}
          />
        </div>
      }
      intro={intro?.(at, open)}
      body={<OpenPage key={at} at={at} pages={pages} open={open} />}
      goOn={at < pages.length - 1 ? goOn : undefined}
    />
  );
}

function OpenPage({ pages, at, open }: Pick<PagedFormProps, 'pages'> & { at: number; open: (at: number) => void }) {
  const t = useT();
  const { form } = useFormPart();
  const sought = useSignal(form.sought);
  const top = useRef<HTMLDivElement>(null);
  const fields = pages[at] ?? [];

  useEffect(() => top.current?.closest('.page-scroll')?.scrollTo(0, 0), []);

  // What holds Proceed back may be on another page.
  useEffect(() => {
    if (!sought.length) return;
    const its = pages.findIndex(page => page.some(({ name }) => name === sought[0]));
    if (!form.focus(...sought) && its >= 0 && its !== at) open(its);
    else form.sought.set([]);
  }, [sought, form, pages, at, open]);

  return (
    <div ref={top} className="stack">
      <FieldList fields={fields.filter(field => field !== photoField)} />
      {fields.includes(photoField) && (
        <>
          <h3>{t('Upload Passport Size Photo')} *</h3>
          <FieldList fields={[photoField]} />
        </>
      )}
    </div>
  );
}
