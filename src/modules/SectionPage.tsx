import type { ReactNode } from 'react';
import { leaveFor, thenHere } from '../core/address';
import { useSignal } from '../core/base/signal';
import { FieldList } from '../ui/form/FieldList';
import { FieldValues } from '../ui/form/FieldValues';
import { FormPage } from '../ui/form/FormPage';
import { CooldownButton } from '../ui/kit/buttons/CooldownButton';
import { Page } from '../ui/kit/page/Page';
import { ExitHeader } from '../ui/parts/ExitHeader';
import { type OpenSection, saveSection } from './sections';

export interface SectionPageProps {
  section: OpenSection;
  /** Where the header's arrow leads. What was typed here is there again with the same record. */
  exit: string;
  /** Stands below the header, in sight while the fields scroll. */
  choice?: ReactNode;
  /** Says above the fields which of its tab's sections this is. */
  part?: ReactNode;
  /** Stands above the fields where they can be filled in. */
  intro?: ReactNode;
  /** What stands below a field, by its name. */
  notes?: Record<string, ReactNode>;
  readOnly?: boolean;
  /** Hears of a save, if this page is still in sight. */
  onSaved?: () => void;
  /** The next step, once there is one. */
  next?: ReactNode;
}

/** One section of a record, to be filled in or, for those who may not change it, to be read. */
export function SectionPage(props: SectionPageProps) {
  const { section, exit, choice, part, intro, notes, readOnly, onSaved, next } = props;
  const { form, fields, title, stored = {} } = section;
  const busy = useSignal(form.busy);
  const header = (
    <>
      <ExitHeader name={title} back={() => leaveFor(exit)} />
      {choice}
    </>
  );
  if (readOnly)
    return (
      <Page header={header}>
        {part}
        <FieldValues fields={fields} record={stored} />
      </Page>
    );
  const submit = () => thenHere(saveSection(section), () => onSaved?.());
  return (
    <FormPage
      form={form}
      header={header}
      submit={submit}
      buttons={
        <>
          <CooldownButton type="submit" title="Update" fill={next ? 'outline' : 'solid'} disabled={busy} />
          {next}
        </>
      }
    >
      {part}
      {intro}
      <FieldList fields={fields} notes={notes} />
    </FormPage>
  );
}
