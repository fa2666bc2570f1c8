import { FieldList } from '../../ui/form/FieldList';
import { FormPage } from '../../ui/form/FormPage';
import type { FieldForm } from '../../ui/form/fieldForm';
import { useFieldForm } from '../../ui/form/useFieldForm';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { familyMemberFields } from './floaterFamily';

interface FamilyMemberFormProps {
  form: FieldForm;
  /** Without `close` the header's cross is a step back, and a complete form stays as it is. */
  close?: () => void;
}

/** One member of a family that is insured together. */
export function FamilyMemberForm({ form, close }: FamilyMemberFormProps) {
  return (
    <FormPage
      form={form}
      header={<PageHeader name="Family Member Details" close={close ?? true} />}
      submit={() => form.submit(() => close?.())}
      buttons={<CooldownButton type="submit" title="Submit" />}
    >
      <FieldList fields={familyMemberFields} />
    </FormPage>
  );
}

/** Opened by its address, the page belongs to no family. */
export default function FloaterFamilyMemberScreen() {
  return <FamilyMemberForm form={useFieldForm(familyMemberFields)} />;
}
