import { useRef } from 'react';
import { type Field, rowsOf, startValues } from '../../core/form/field';
import { useT } from '../../core/text/text';
import { CooldownButton } from '../kit/buttons/CooldownButton';
import { IconButton } from '../kit/buttons/IconButton';
import { FieldList } from './FieldList';
import { RowContext, useFormPart, useFormValue } from './useFormValue';

let made = 0;

/** A list of records: each can be taken away, and another one added. */
export function Rows({ field }: { field: Field }) {
  const t = useT();
  const { nameOf, get, put } = useFormPart();
  const { name, row = [], least = 1, most = Number.POSITIVE_INFINITY, label, readOnly } = field;
  const count = useFormValue(values => rowsOf(field, values).length);
  // What a row has open, such as a refused file, goes and stays with it.
  const { current: keys } = useRef<number[]>([]);
  while (keys.length < count) keys.push(++made);
  keys.length = count;

  const add = () => put({ [name]: [...rowsOf(field, get()), startValues(row)] });
  const remove = (gone: number) => {
    keys.splice(gone, 1);
    put({ [name]: rowsOf(field, get()).filter((_, at) => at !== gone) });
  };

  return (
    <div className="whole-row stack">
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
    </div>
  );
}
