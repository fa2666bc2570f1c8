import { useState } from 'react';
import type { Option } from '../../core/form/field';
import { useT } from '../../core/text/text';
import { CheckboxField } from '../kit/CheckboxField';
import { Chip } from '../kit/Chip';
import { CustomDropdown } from '../kit/CustomDropdown';
import { FieldError } from '../kit/FieldError';
import { RadioGroup } from '../kit/RadioOption';
import { SelectDropdown } from '../kit/SelectDropdown';
import type { RowProps } from './rowProps';
import { isOption, useFieldOptions } from './useOptions';

export function SelectRow({ field, label, value, onChange, onBlur, error, readOnly }: RowProps) {
  const options = useFieldOptions(field);
  return (
    <SelectDropdown
      data={options}
      name={field.name}
      label={label}
      value={options.find(option => isOption(option, value))?.id}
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
  const t = useT();
  const chosen = chosenIds(value);
  const choose = (list: readonly { id: Option['id']; checked?: boolean }[]) => {
    const ids = list.filter(item => item.checked).map(item => item.id);
    onChange(field.many ? ids : (ids[0] ?? ''));
  };
  return (
    <CustomDropdown
      data={useFieldOptions(field).map(option => ({ ...option, checked: chosen.some(id => isOption(option, id)) }))}
      setData={choose}
      title={label}
      modalTitle={field.listTitle ? t(field.listTitle) : label}
      isCheckbox={field.many}
      placeholder={field.searchHint && t(field.searchHint)}
      isSearch={field.people}
      trigger={onBlur}
      errors={error}
      disable={readOnly}
    />
  );
}

export function RadioRow({ field, label, value, onChange, error, readOnly }: RowProps) {
  const options = useFieldOptions(field);
  return (
    <div className="field-group">
      <span className="field-title">{label}</span>
      <RadioGroup
        title={label}
        data={options.map(option => ({ value: option.id, label: option.value }))}
        value={options.find(option => isOption(option, value))?.id}
        onSelectionChange={onChange}
        disabled={readOnly}
      />
      <FieldError>{error}</FieldError>
    </div>
  );
}

export function ChipsRow({ field, label, value, onChange, error, readOnly }: RowProps) {
  const t = useT();
  const [begun, setBegun] = useState(!field.startsEmpty);
  const chosen = begun ? chosenIds(value) : [];
  const toggle = (option: Option) => {
    setBegun(true);
    if (!field.many) return onChange(isOption(option, value) ? '' : option.id);
    const others = chosen.filter(id => !isOption(option, id));
    onChange(others.length === chosen.length ? [...others, option.id] : others);
  };
  return (
    <fieldset className="field-group" disabled={readOnly}>
      <legend className="field-title">{label}</legend>
      <div className="chips">
        {useFieldOptions(field).map(option => (
          <Chip key={option.id} chosen={chosen.some(id => isOption(option, id))} onClick={() => toggle(option)}>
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
