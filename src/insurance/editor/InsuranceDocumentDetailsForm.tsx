/*
 * Shows the file fields of one person and checks that the needed ones are filled. It reads the
 * application in hand, picks the ids and stored documents that belong to `who`, and builds both
 * the fields and the form's starting record from them. Storing a file patches that same
 * application, so this component is drawn again with the new list. A valid submit just calls
 * `done`; the parent decides what follows.
 */
import { type ReactNode, useEffect, useMemo } from 'react';
import { leaveFor } from '../../core/address';
import { useSignal } from '../../core/base/signal';
import type { Field } from '../../core/form/field';
import { paths } from '../../core/paths';
import { DoNotRefreshBanner } from '../../modules/DoNotRefreshBanner';
import { FieldList } from '../../ui/form/FieldList';
import { FormPage } from '../../ui/form/FormPage';
import { namesIn } from '../../ui/form/fieldForm';
import { useFieldForm } from '../../ui/form/useFieldForm';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { ExitHeader } from '../../ui/parts/ExitHeader';
import { useGiven } from '../../ui/screens/ScreenStack';
import { applicationInHand } from '../applicationInHand';
import { documentFields } from '../fields/documents';
import type { PersonOpened } from './PersonChoice';
import type { Who } from './personSections';

interface InsuranceDocumentDetailsFormProps {
  /** Whose documents they are, in the application in hand. */
  who?: Who;
  /** Stands below the header. */
  choice?: ReactNode;
  readOnly?: boolean;
  /** Hears that nothing is missing. The files themselves are stored as they are chosen. */
  done?: () => void;
}

/** One person's documents. Opened by its address, the page is about nobody. */
export default function InsuranceDocumentDetailsForm({
  who,
  choice,
  readOnly,
  done,
}: InsuranceDocumentDetailsFormProps) {
  const application = useSignal(applicationInHand);
  const master = application?.applicationMaster;
  const insuranceTypeId = master?.insuranceTypeId;
  const applicationId = who && master?.applicationId;
  // The name is put together from `who`: for 'assured' it reads `assuredProfileId`. Without `who`
  // the ids and the documents stay undefined.
  const profileId = who && master?.[`${who}ProfileId`];
  const documents = who && application?.[who]?.documentDetails;
  const fields = useMemo(
    () => documentFields({ insuranceTypeId, applicationId, profileId }).map((field): Field => ({ ...field, readOnly })),
    [insuranceTypeId, applicationId, profileId, readOnly],
  );
  // Each field's `start` looks for its file under `documents`. The memo keeps the record the same
  // object until the documents change, so other renders hand the form nothing new.
  const record = useMemo(() => ({ documents }), [documents]);
  const form = useFieldForm(fields, record);
  const { isMissed } = useGiven<PersonOpened>();
  useEffect(() => {
    // Marks the fields in error at once, without waiting for a submit, when the page was opened
    // with `isMissed`.
    if (isMissed) form.show(namesIn(form.errors()));
  }, [isMissed, form]);
  return (
    <FormPage
      form={form}
      header={
        <>
          <ExitHeader name="Document Details" back={() => leaveFor(paths.leads)} />
          {choice}
        </>
      }
      submit={() => form.submit(() => done?.())}
      buttons={!readOnly && <CooldownButton type="submit" title="Update" />}
    >
      {!readOnly && <DoNotRefreshBanner />}
      <FieldList fields={fields} />
    </FormPage>
  );
}
