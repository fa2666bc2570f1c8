import { useRef } from 'react';
import { findError } from '../../core/form/checkFields';
import { type Field, rowsOf, startValues } from '../../core/form/field';
import { useT } from '../../core/text/text';
import { CooldownButton } from '../kit/buttons/CooldownButton';
import { IconButton } from '../kit/buttons/IconButton';
import { FieldError } from '../kit/fields/FieldError';
import { FieldList } from './FieldList';
import { RowContext, useFormPart, useFormValue } from './useFormValue';

let made = 0;

/** A list of records: each can be taken away, and another one added. */
export function Rows({ field }: { field: Field }) {
  const t = useT();
  const { form, nameOf, get, put } = useFormPart();
  const { name, row = [], least = 1, most = Number.POSITIVE_INFINITY, label, readOnly } = field;
  const count = useFormValue(values => rowsOf(field, values).length);
  const error = useFormValue(values => (form.isTold(nameOf(name)) ? findError(field, values)?.message : undefined));
  // What a row has open, such as a refused file, goes and stays with it.
  const { current: keys } = useRef<number[]>([]);
  while (keys.length < count) keys.push(++made);
  keys.length = count;

  const add = () => put({ [name]: [...rowsOf(field, get()), startValues(row)] });
  const remove = (gone: number) => {
    keys.splice(gone, 1);
    form.removeRow(nameOf(name), gone);
  };

  return (
    <div className="whole-row stack" ref={list => void form.place(nameOf(name), list)}>
      {keys.map((key, at) => (
        <RowContext key={key} value={nameOf(`${name}.${at}`)}>
          <fieldset className="field-group">
            <legend className="field-title">
              {t(label)} {at + 1}
              {!readOnly && count > least && (
                <IconButton title="Delete" icon="bin" size={20} onClick={() => remove(at)} />
              )}
            </legend>
            <FieldList fields={row} />
          </fieldset>
        </RowContext>
      ))}
      {!readOnly && count < most && <CooldownButton fill="outline" title={`+ ${t(label)}`} noTimer onClick={add} />}
      {error && <FieldError>{t(error)}</FieldError>}
    </div>
  );
}
