import { type ReactNode, useMemo } from 'react';
import { leaveFor } from '../../core/address';
import { useSignal } from '../../core/base/signal';
import type { Field } from '../../core/form/field';
import { paths } from '../../core/paths';
import type { ApplicationDocument } from '../../core/records/applicationDocument';
import { DoNotRefreshBanner } from '../../modules/DoNotRefreshBanner';
import { FieldList } from '../../ui/form/FieldList';
import { FormPage } from '../../ui/form/FormPage';
import { useFieldForm } from '../../ui/form/useFieldForm';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { applicationInHand } from '../applicationInHand';
import { type DocumentOwner, documentFields } from '../fields/documents';

interface InsuranceDocumentDetailsFormProps extends Omit<DocumentOwner, 'insuranceTypeId'> {
  title?: string;
  /** Those that are stored, of anybody. */
  documents?: readonly Partial<ApplicationDocument>[];
  /** Below the header. */
  choice?: ReactNode;
  readOnly?: boolean;
  /** Once nothing is missing. The files themselves are stored as they are chosen. */
  done?: () => void;
}

const none: readonly Partial<ApplicationDocument>[] = [];

/** One person's documents for the application in hand. */
export default function InsuranceDocumentDetailsForm(props: InsuranceDocumentDetailsFormProps) {
  const { title = 'Document Details', applicationId, profileId, documents = none, choice, readOnly, done } = props;
  const insuranceTypeId = useSignal(applicationInHand)?.applicationMaster.insuranceTypeId;
  const fields = useMemo(
    () => documentFields({ insuranceTypeId, applicationId, profileId }).map((field): Field => ({ ...field, readOnly })),
    [insuranceTypeId, applicationId, profileId, readOnly],
  );
  const record = useMemo(() => ({ documents }), [documents]);
  const form = useFieldForm(fields, record);
  return (
    <FormPage
      form={form}
      header={
        <>
          <PageHeader name={title} backButton needArrow needArrowOnClick={() => leaveFor(paths.leads)} />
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
