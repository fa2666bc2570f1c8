/*
 * Draws a list of records held under one field name, and keeps a place with a lasting key for each
 * row in a ref. The form's values say how many rows there are, and each render fits the places to
 * that count. The row context then gives the fields inside a row their name and place.
 */
import { useRef } from 'react';
import { findError } from '../../core/form/checkFields';
import { type Field, rowsOf, startValues } from '../../core/form/field';
import { useT } from '../../core/text/text';
import { CooldownButton } from '../kit/buttons/CooldownButton';
import { IconButton } from '../kit/buttons/IconButton';
import { FieldError } from '../kit/fields/FieldError';
import { FieldList } from './FieldList';
import { RowContext, type RowPlace, useFormPart, useFormValue } from './useFormValue';

/**
 * Shared by all lists and only counted up, so a removed row's key isn't given to a later one.
 */
let made = 0;

/** A list of records: each can be taken away, and another one added. */
export function Rows({ field }: { field: Field }) {
  const t = useT();
  const { form, nameOf, get, put } = useFormPart();
  const { name, row = [], most = Number.POSITIVE_INFINITY, label, addTitle = `+ ${t(label)}`, readOnly } = field;
  const count = useFormValue(values => rowsOf(field, values).length);
  const error = useFormValue(values => (form.isTold(nameOf(name)) ? findError(field, values)?.message : undefined));
  // What a row has open, such as a refused file, goes and stays with it.
  const { current: places } = useRef<(RowPlace & { key: number })[]>([]);
  // Names follow the position: once row 0 of three is gone, the places of rows 1 and 2 are named 0
  // and 1.
  const settle = () => {
    for (const [at, place] of places.entries()) place.name = nameOf(`${name}.${at}`);
  };
  // Whoever still holds a dropped place finds no name on it, rather than one that the next row has
  // taken over.
  const drop = (at: number, many: number) => {
    for (const place of places.splice(at, many)) place.name = undefined;
  };
  while (places.length < count) places.push({ key: ++made });
  drop(count, places.length);
  settle();

  const add = () => put({ [name]: [...rowsOf(field, get()), startValues(row)] });
  // The place goes before the form's row does. Otherwise the next render would find one place too
  // many and cut the last: deleting row 0 of three would keep its key and lose that of row 2.
  const remove = (gone: number) => {
    drop(gone, 1);
    settle();
    form.removeRow(nameOf(name), gone);
  };

  return (
    <div className="whole-row stack" ref={list => void form.place(nameOf(name), list)}>
      {places.map((place, at) => (
        <RowContext key={place.key} value={{ name: nameOf(`${name}.${at}`), place }}>
          <fieldset className="field-group">
            <legend className="field-title row-title">
              <span className="grow">
                {t(label)} {at + 1}
              </span>
              {!readOnly && count > 1 && <IconButton title="Delete" icon="bin" size={20} onClick={() => remove(at)} />}
            </legend>
            <FieldList fields={row} />
          </fieldset>
        </RowContext>
      ))}
      {!readOnly && count < most && <CooldownButton fill="outline" title={addTitle} noTimer onClick={add} />}
      {error && <FieldError>{t(error)}</FieldError>}
    </div>
  );
}
