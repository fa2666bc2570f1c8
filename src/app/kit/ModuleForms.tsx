/*
 * Puts two sets of sample fields, insurance and real estate, through the same cycle of editing and
 * reading. ModuleForm owns the record and the mode; Editor holds the form while it is open and
 * passes the submitted values up through done, which changes local state only.
 */
import { useState } from 'react';
import type { Field } from '../../core/form/field';
import type { Values } from '../../core/form/rules';
import { FieldList } from '../../ui/form/FieldList';
import { FieldValues } from '../../ui/form/FieldValues';
import { useFieldForm } from '../../ui/form/useFieldForm';
import { FormContext } from '../../ui/form/useFormValue';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { Page } from '../../ui/kit/page/Page';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { sampleInsurance, sampleRealEstate } from './sampleModules';
import './KitPage.css';

interface EditorProps {
  fields: readonly Field[];
  record: Values;
  done: (values: Values) => void;
}

function Editor({ fields, record, done }: EditorProps) {
  const form = useFieldForm(fields, record);
  return (
    <FormContext value={form}>
      <form
        className="stack"
        noValidate
        onSubmit={event => {
          // Keeps the browser from loading the page anew with the form's data.
          event.preventDefault();
          form.submit(done);
        }}
      >
        <FieldList fields={fields} />
        <CooldownButton type="submit" title="Update" noTimer />
      </form>
    </FormContext>
  );
}

/** Saved, the record is shown to be read and can be opened again. */
function ModuleForm({ title, fields, start }: { title: string; fields: readonly Field[]; start: Values }) {
  // The start record is read on the first render only; later changes to the prop don't reach the
  // state.
  const [record, setRecord] = useState(start);
  const [editing, setEditing] = useState(true);
  const done = (values: Values) => {
    // Merging keeps what the submitted values leave out. Switching the mode then unmounts Editor,
    // so the next Edit builds its form from the merged record.
    setRecord({ ...record, ...values });
    setEditing(false);
  };
  return (
    <section className="kit-section" aria-label={title}>
      <h2>{title}</h2>
      {editing ? (
        <Editor fields={fields} record={record} done={done} />
      ) : (
        <>
          <FieldValues fields={fields} record={record} />
          <CooldownButton title="Edit" onClick={() => setEditing(true)} fill="outline" noTimer />
        </>
      )}
    </section>
  );
}

/**
 * The birth time is 18:30 UTC, which is midnight of 5 March 1988 in India (UTC+5:30), so the day
 * it stands for depends on the time zone used.
 */
const insured = {
  mobileNumber: '9876543210',
  dob: '1988-03-04T18:30:00.000Z',
  existingHealthIssues: ['diabetes'],
};

/** Fields of the insurance and the real-estate screens, on their own backends. */
export default function ModuleForms() {
  return (
    <Page header={<PageHeader name="Modules" />}>
      <ModuleForm title="Insurance" fields={sampleInsurance} start={insured} />
      <ModuleForm title="Real estate" fields={sampleRealEstate} start={{ propertyPurposeId: 61 }} />
    </Page>
  );
}
