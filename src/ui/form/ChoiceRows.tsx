import { useEffect, useState } from 'react';
import type { Field, Option } from '../../core/form/field';
import { useT } from '../../core/text/text';
import { CheckboxField } from '../kit/CheckboxField';
import { Chip } from '../kit/Chip';
import { CustomDropdown } from '../kit/CustomDropdown';
import { FieldError } from '../kit/FieldError';
import { RadioGroup } from '../kit/RadioOption';
import { SelectDropdown } from '../kit/SelectDropdown';
import type { RowProps } from './rowProps';

const none: readonly Option[] = [];

function useOptions({ options = none }: Field) {
  const fetched = typeof options === 'function' ? options : undefined;
  const [list, setList] = useState(none);
  useEffect(() => {
    let asked = true;
    fetched?.().then(found => asked && setList(found ?? none));
    return () => {
      asked = false;
    };
  }, [fetched]);
  return typeof options === 'function' ? list : options;
}

export function SelectRow({ field, label, value, onChange, onBlur, error, readOnly }: RowProps) {
  return (
    <SelectDropdown
      data={useOptions(field)}
      name={field.name}
      label={label}
      value={value as Option['id']}
      setValue={onChange}
      onBlur={onBlur}
      errors={error}
      disabled={readOnly}
    />
  );
}

const chosenIds = (value: unknown) => (Array.isArray(value) ? value : [value]) as Option['id'][];

/** A choice from a long list, searched in a sheet of its own. */
export function PickerRow({ field, label, value, onChange, onBlur, error, readOnly }: RowProps) {
  const chosen = chosenIds(value);
  const choose = (list: readonly { id: Option['id']; checked?: boolean }[]) => {
    const ids = list.filter(item => item.checked).map(item => item.id);
    onChange(field.many ? ids : (ids[0] ?? ''));
  };
  return (
    <CustomDropdown
      data={useOptions(field).map(option => ({ ...option, checked: chosen.includes(option.id) }))}
      setData={choose}
      title={label}
      modalTitle={label}
      isCheckbox={field.many}
      trigger={onBlur}
      errors={error}
      disable={readOnly}
    />
  );
}

export function RadioRow({ field, label, value, onChange, error, readOnly }: RowProps) {
  const data = useOptions(field).map(option => ({ value: option.id, label: option.value }));
  return (
    <div>
      <span className="field-title">{label}</span>
      <RadioGroup
        title={label}
        data={data}
        value={value as Option['id']}
        onSelectionChange={onChange}
        disabled={readOnly}
      />
      <FieldError>{error}</FieldError>
    </div>
  );
}

export function ChipsRow({ field, label, value, onChange, error }: RowProps) {
  const t = useT();
  const chosen = chosenIds(value);
  const toggle = (id: Option['id']) => {
    const others = chosen.filter(other => other !== id);
    const next = others.length === chosen.length ? [...others, id] : others;
    onChange(field.many ? next : next.at(-1) === id ? id : '');
  };
  return (
    <fieldset className="field-group">
      <legend className="field-title">{label}</legend>
      <div className="chips">
        {useOptions(field).map(option => (
          <Chip key={option.id} chosen={chosen.includes(option.id)} onClick={() => toggle(option.id)}>
            {t(option.value)}
          </Chip>
        ))}
      </div>
      <FieldError>{error}</FieldError>
    </fieldset>
  );
}

export const CheckboxRow = ({ field, label, value, onChange, onBlur, error, readOnly }: RowProps) => (
  <CheckboxField
    name={field.name}
    isChecked={value === true}
    onChange={event => onChange(event.target.checked)}
    onBlur={onBlur}
    errorText={error}
    disabled={readOnly}
  >
    {label}
  </CheckboxField>
);
