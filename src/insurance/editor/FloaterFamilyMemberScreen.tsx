import type { Values } from '../../core/form/rules';
import { FieldList } from '../../ui/form/FieldList';
import { FormPage } from '../../ui/form/FormPage';
import { useFieldForm } from '../../ui/form/useFieldForm';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { familyMemberFields } from './floaterFamily';

interface FamilyMemberFormProps {
  values?: Values;
  /** The header's cross; without it a step back. */
  close?: () => void;
  save?: (values: Values) => void;
}

/** One member of a family that is insured together. */
export function FamilyMemberForm({ values, close, save }: FamilyMemberFormProps) {
  const form = useFieldForm(familyMemberFields, values);
  return (
    <FormPage
      form={form}
      header={<PageHeader name="Family Member Details" backButton needCross needCrossOnClick={close} />}
      submit={() => form.submit(sent => save?.(sent))}
      buttons={<CooldownButton type="submit" title="Submit" />}
    >
      <FieldList fields={familyMemberFields} />
    </FormPage>
  );
}

/** Opened by its address, it belongs to no family. */
export default function FloaterFamilyMemberScreen() {
  return <FamilyMemberForm />;
}
