import { useId, useState } from 'react';
import { isOption } from '../../core/form/options';
import type { Option } from '../../core/records/common';
import { useT } from '../../core/text/text';
import { Chip } from '../kit/buttons/Chip';
import { CheckboxField } from '../kit/fields/CheckboxField';
import { CustomDropdown } from '../kit/fields/CustomDropdown';
import { FieldError } from '../kit/fields/FieldError';
import { RadioGroup } from '../kit/fields/RadioOption';
import { SelectDropdown } from '../kit/fields/SelectDropdown';
import type { RowProps } from './rowProps';
import { useFieldOptions } from './useOptions';

/** The options of a field, the chosen one, and how to choose. */
function useChoice({ field, value, onChange }: RowProps) {
  const { options, load } = useFieldOptions(field);
  const find = (id: unknown) => options.find(option => isOption(option, id));
  return { options, load, chosen: find(value)?.id, choose: (id: Option['id']) => onChange(id, find(id)) };
}

export function SelectRow(props: RowProps) {
  const { field, label, onBlur, error, readOnly } = props;
  const { options, load, chosen, choose } = useChoice(props);
  return (
    <SelectDropdown
      data={options}
      name={field.name}
      label={label}
      value={chosen}
      setValue={choose}
      onFocus={load}
      onBlur={onBlur}
      errors={error}
      disabled={readOnly}
    />
  );
}

const chosenIds = (value: unknown) => (Array.isArray(value) ? value : [value]) as Option['id'][];

/** A choice from a long list, searched in a sheet of its own. */
export function PickerRow(props: RowProps) {
  const { field, label, value, onChange, onBlur, error, readOnly } = props;
  const t = useT();
  const { options, load, choose } = useChoice(props);
  const chosen = chosenIds(value);
  const take = (list: readonly { id: Option['id']; checked?: boolean }[]) => {
    const ids = list.filter(item => item.checked).map(item => item.id);
    if (field.many) onChange(ids);
    else choose(ids[0] ?? '');
  };
  return (
    <CustomDropdown
      data={options.map(option => ({ ...option, checked: chosen.some(id => isOption(option, id)) }))}
      setData={take}
      title={label}
      modalTitle={field.listTitle ? t(field.listTitle) : label}
      isCheckbox={field.many}
      placeholder={field.searchHint && t(field.searchHint)}
      isSearch={field.people}
      onClick={load}
      trigger={onBlur}
      errors={error}
      disable={readOnly}
    />
  );
}

export function RadioRow(props: RowProps) {
  const { label, error, readOnly } = props;
  const { options, chosen, choose } = useChoice(props);
  const errorId = useId();
  return (
    <div className="field-group">
      <span className="field-title">{label}</span>
      <RadioGroup
        title={label}
        data={options.map(option => ({ value: option.id, label: option.value }))}
        value={chosen}
        onSelectionChange={choose}
        disabled={readOnly}
        errorId={error && errorId}
      />
      <FieldError id={errorId}>{error}</FieldError>
    </div>
  );
}

export function ChipsRow(props: RowProps) {
  const { field, label, value, onChange, error, readOnly } = props;
  const t = useT();
  const errorId = useId();
  const { options, choose } = useChoice(props);
  const [begun, setBegun] = useState(!field.startsEmpty);
  const chosen = begun ? chosenIds(value) : [];
  const toggle = (option: Option) => {
    setBegun(true);
    if (!field.many) return choose(isOption(option, value) ? '' : option.id);
    const others = chosen.filter(id => !isOption(option, id));
    onChange(others.length === chosen.length ? [...others, option.id] : others);
  };
  return (
    <fieldset className="field-group" disabled={readOnly}>
      <legend className="field-title">{label}</legend>
      <div className="chips">
        {options.map(option => (
          <Chip
            key={option.id}
            chosen={chosen.some(id => isOption(option, id))}
            aria-describedby={error && errorId}
            onClick={() => toggle(option)}
          >
            {t(option.value)}
          </Chip>
        ))}
      </div>
      <FieldError id={errorId}>{error}</FieldError>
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
