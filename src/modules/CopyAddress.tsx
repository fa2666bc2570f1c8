import type { Values } from '../core/base/values';
import type { Field } from '../core/form/field';
import { useT } from '../core/text/text';
import { textOf } from '../core/text/words';
import { useFormPart, useFormValue } from '../ui/form/useFormValue';
import { CheckboxField } from '../ui/kit/fields/CheckboxField';

interface CopyAddressProps {
  /** The fields of an address: both have the same. */
  fields: readonly Field[];
  permanent?: Values;
  /** The current address as it was stored: it comes back when the box is cleared. */
  current?: Values;
}

/** A box above the current address that fills in the permanent one. */
export function CopyAddress({ fields, permanent = {}, current = {} }: CopyAddressProps) {
  const t = useT();
  const { put } = useFormPart();
  const isCopy = useFormValue(values => values.isCopy === true);
  const copy = (ticked: boolean) => {
    const source = ticked ? permanent : current;
    // A copied pin code has its city.
    put({
      ...Object.fromEntries(fields.map(({ name }) => [name, textOf(source[name])])),
      sought: undefined,
      places: undefined,
      isCopy: ticked,
    });
  };
  return (
    <CheckboxField isChecked={isCopy} onChange={event => copy(event.target.checked)}>
      {t('Copy from saved permanent address')}
    </CheckboxField>
  );
}
