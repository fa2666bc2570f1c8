/*
 * Draws the form fields that are answered by choosing: dropdowns, sheets, lists, radio buttons,
 * chips and checkboxes. The rows take the value from their props and hand a new one to `onChange`,
 * so the form stays the owner of the answer. `useChoice` joins a field's options with that value,
 * and `useListChoice` builds on it for lists that report all their items with a `checked` mark.
 * Ids are matched to options through `isOption`, so that the rows agree on what counts as the same
 * option.
 */
import { useId, useState } from 'react';
import { isEmpty } from '../../core/base/values';
import { isOption } from '../../core/form/options';
import type { Option } from '../../core/records/common';
import { useT } from '../../core/text/text';
import { Chip } from '../kit/buttons/Chip';
import { CheckboxField } from '../kit/fields/CheckboxField';
import { CustomDropdown } from '../kit/fields/CustomDropdown';
import { CustomDropdownList } from '../kit/fields/CustomDropdownList';
import { FieldError } from '../kit/fields/FieldError';
import { RadioGroup } from '../kit/fields/RadioOption';
import { SelectDropdown } from '../kit/fields/SelectDropdown';
import { Markup } from '../kit/page/Markup';
import { Icon } from '../kit/pictures/Icon';
import { TryAgain } from '../screens/TryAgain';
import type { RowProps } from './rowProps';
import { useFieldOptions } from './useOptions';

/** The options of a field, the chosen one, and how to choose. */
function useChoice({ field, value, onChange }: RowProps) {
  const { options, failed, load } = useFieldOptions(field);
  // Finds nothing for a value that is not among the options, for instance while they are still
  // loading; `chosen` is then undefined, though the form keeps its value.
  const find = (id: unknown) => options.find(option => isOption(option, id));
  // The whole option goes along as the second argument, because a field's `brings` may fill in
  // other fields from it. It is undefined where no option matches the id.
  return { options, failed, load, chosen: find(value)?.id, choose: (id: Option['id']) => onChange(id, find(id)) };
}

const notLoaded = 'This list could not be loaded.';

export function SelectRow(props: RowProps) {
  const { field, label, onChange, onBlur, error, readOnly } = props;
  const { options, load, chosen, choose } = useChoice(props);
  // Clearing calls `onChange` directly, as there is no option to hand over, and is offered only
  // where the field is `clearable`. Focus is what calls `load` here.
  return (
    <SelectDropdown
      data={options}
      name={field.name}
      label={label}
      value={chosen}
      setValue={choose}
      onClear={field.clearable && (() => onChange(''))}
      onFocus={load}
      onBlur={onBlur}
      errors={error}
      disabled={readOnly}
    />
  );
}

/**
 * Brings one value and several into the same form: 7 becomes [7], [7, 9] stays as it is, and an
 * empty value gives []. The cast checks nothing at run time.
 */
const chosenIds = (value: unknown) => (isEmpty(value) ? [] : [value].flat()) as Option['id'][];

/** The chosen options, in the order in which they were chosen. */
const toggled = (chosen: Option['id'][], option: Option) => {
  const others = chosen.filter(id => !isOption(option, id));
  // An unchanged length means that the option was not among the chosen, so it is added at the end;
  // otherwise it has just been taken out. With [3, 5] chosen, option 8 gives [3, 5, 8] and option
  // 5 gives [3].
  return others.length === chosen.length ? [...others, option.id] : others;
};

/** The options of a long list, of which several may be chosen, and how to choose. */
function useListChoice(props: RowProps) {
  const { field, value, onChange } = props;
  const t = useT();
  const { options, failed, load, choose } = useChoice(props);
  const chosen = chosenIds(value);
  // Receives the whole list with its marks, not just the item that was touched, and works out the
  // new value from it.
  const take = (list: readonly { id: Option['id']; checked?: boolean }[]) => {
    const ids = list.filter(item => item.checked).map(item => item.id);
    // A single choice takes the first marked item, and a list without marks clears the field.
    if (!field.many) return choose(ids[0] ?? '');
    // What is no longer on offer stays: nobody has taken it back.
    const unlisted = chosen.filter(id => !options.some(option => isOption(option, id)));
    // Unlisted ids come first, then the marked ones in the order of the list. With [9, 2] held,
    // options 1 to 3 on offer and 1 and 2 marked, the form gets [9, 1, 2].
    onChange([...unlisted, ...ids]);
  };
  // The marks are worked out from the form's value on each render, so a value set from elsewhere,
  // such as by another field, shows here as well.
  const list = {
    data: options.map(option => ({ ...option, checked: chosen.some(id => isOption(option, id)) })),
    setData: take,
    isCheckbox: field.many,
    translates: field.translatesOptions,
    placeholder: field.searchHint,
    isSearch: Boolean(field.people),
    listTitle: typeof field.people === 'string' ? t(field.people) : undefined,
  };
  return { list, failed, load };
}

/** A choice from a long list, searched in a sheet of its own. */
export function PickerRow(props: RowProps) {
  const { field, label, onBlur, error, readOnly } = props;
  const t = useT();
  // Opening calls `load`, and a failure is told in place of the message for an empty list.
  const { list, failed, load } = useListChoice(props);
  return (
    <CustomDropdown
      {...list}
      noDataMessage={failed ? notLoaded : undefined}
      title={label}
      modalTitle={field.listTitle ? t(field.listTitle) : label}
      onClick={load}
      trigger={onBlur}
      errors={error}
      disable={readOnly}
    />
  );
}

/** What is chosen of a long list stands above it, to be taken back. */
export function ListRow(props: RowProps) {
  const { list, failed, load } = useListChoice(props);
  const { data, setData } = list;
  // Ten options or fewer get no chips above them; from eleven on, the marked ones are repeated
  // there.
  const chosen = data.length > 10 ? data.filter(item => item.checked) : [];
  // Goes through the same `setData` as the list, with one mark removed, so that unlisted ids
  // survive here too and a single choice is cleared.
  const takeBack = (id: Option['id']) =>
    setData(data.map(item => (item.id === id ? { ...item, checked: false } : item)));
  if (failed) return <TryAgain message={notLoaded} load={load} />;
  return (
    <div className="whole-row">
      {chosen.length > 0 && (
        <div className="chips">
          {chosen.map(({ id, value }) => (
            <Chip key={id} chosen onClick={() => takeBack(id)}>
              {value} <Icon name="cross" size={16} />
            </Chip>
          ))}
        </div>
      )}
      <CustomDropdownList {...list} listTitle={null} needUnselect={false} close={() => {}} />
    </div>
  );
}

export function RadioRow(props: RowProps) {
  const { label, error, readOnly } = props;
  const { options, chosen, choose } = useChoice(props);
  const errorId = useId();
  // Up to four options share a row with other fields; a fifth makes the group take the whole row.
  return (
    <div className={options.length > 4 ? 'field-group whole-row' : 'field-group'}>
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
  const { options, failed, load, choose } = useChoice(props);
  // A field that `startsEmpty` shows no chip as chosen until the first click, even if the form
  // already holds a value. The field is asked for this on the first render only.
  const [begun, setBegun] = useState(!field.startsEmpty);
  // On the first click `toggle` still sees this empty list. A field with `many` that holds [2, 4]
  // and starts empty therefore gets [4] from a click on 4, not [2].
  const chosen = begun ? chosenIds(value) : [];
  const toggle = (option: Option) => {
    setBegun(true);
    if (!field.many) return choose(isOption(option, value) ? '' : option.id);
    onChange(toggled(chosen, option));
  };
  return (
    <fieldset className="field-group" disabled={readOnly}>
      <legend className="field-title">{label}</legend>
      {failed && <TryAgain message={notLoaded} load={load} />}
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

export function ConsentsRow({ field, value, onChange, error, readOnly }: RowProps) {
  const { options } = useFieldOptions(field);
  // Consents are kept as a list whether or not the field has `many`, since each box is ticked on
  // its own and `toggled` returns an array.
  const chosen = chosenIds(value);
  return (
    <div className="field-group whole-row consents">
      {options.map(option => (
        <CheckboxField
          key={option.id}
          band
          name={field.name}
          isChecked={chosen.some(id => isOption(option, id))}
          onChange={() => onChange(toggled(chosen, option))}
          disabled={readOnly}
        >
          <Markup text={option.value} />
        </CheckboxField>
      ))}
      <FieldError>{error}</FieldError>
    </div>
  );
}

/**
 * Only a real `true` ticks the box: a text such as 'true' or the number 1 shows it unticked. What
 * goes back is a boolean.
 */
export const CheckboxRow = ({ field, label, value, onChange, onBlur, error, readOnly }: RowProps) => (
  <CheckboxField
    className="whole-row"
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
