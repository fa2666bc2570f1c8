import { memo, type ReactNode, useEffect, useState } from 'react';
import { getAt, isEmpty, type Values } from '../../core/base/values';
import { askOnce, forgetRefusal } from '../../core/form/answers';
import { findError, isObjection } from '../../core/form/checkFields';
import { type Field, isShown, judged, ownNames } from '../../core/form/field';
import type { Option } from '../../core/records/common';
import { useT } from '../../core/text/text';
import { fieldRows } from './fieldRows';
import { Rows } from './Rows';
import { useFormPart, useFormValue } from './useFormValue';
import './FieldRow.css';

interface FieldRowProps {
  field: Field;
  /** Stands below the field. */
  note?: ReactNode;
}

/** One field of the form around it, as long as the values ask for it. */
export const FieldRow = memo(function FieldRow({ field, note }: FieldRowProps) {
  if (!useFormValue(values => isShown(field, values))) return null;
  if (field.kind === 'hidden' && !field.title) return null;
  if (field.row) return <Rows field={field} />;
  if (field.headings) return <HeadedRow field={field} headings={field.headings} />;
  // A note that comes and goes must not draw its field anew, which would lose the focus: until it is there, it is false.
  if (note === undefined && !field.title) return <BoundRow field={field} />;
  return (
    <div>
      {field.title && <FieldTitle title={field.title} />}
      <BoundRow field={field} />
      {note}
    </div>
  );
});

const FieldTitle = ({ title }: { title: string }) => <h3 className="part-heading over-field">{useT()(title)}</h3>;

function HeadedRow({ field, headings: [group, part] }: { field: Field; headings: NonNullable<Field['headings']> }) {
  const t = useT();
  return (
    <>
      {group && <h2 className="whole-row group-heading">{t(group)}</h2>}
      {part && <h3 className="whole-row part-heading">{t(part)}</h3>}
      <BoundRow field={field} />
    </>
  );
}

/** A field, drawn by the row of its kind. */
function BoundRow({ field }: { field: Field }) {
  const t = useT();
  const { form, nameOf, get, put } = useFormPart();
  const name = nameOf(field.name);
  const value = useFormValue(values => getAt(values, field.name));
  const error = useFormValue(values => {
    const found = findError(field, values);
    // What a server objects to is news, also to a user who has not been there.
    return found && (form.isTold(name) || isObjection(found)) ? found.message : undefined;
  });
  const { readOnly, mend } = useLock(field, Boolean(error));
  const isLine = useStillLocked(field, readOnly);
  useQuestion(field);
  // What is wrong with a pin code's city is mended here, too.
  const place = (row: HTMLElement | null) => {
    for (const own of ownNames(field)) form.place(nameOf(own), row);
  };
  const find = async (asked: Promise<Values | undefined>, about: unknown) => {
    const found = await asked;
    if (found && getAt(get(), field.name) === about) put(found);
  };
  const change = (next: unknown, option?: Option) => {
    mend();
    if (field.ask) forgetRefusal(field.ask, String(next));
    put({ [field.name]: next });
    if (field.brings) put(field.brings(next, get(), option as Option & Values));
    if (field.finds) find(field.finds(next), next);
  };
  const Row = fieldRows[field.kind];
  return (
    <div className={isLine ? 'field-row line' : 'field-row'} ref={place}>
      <Row
        field={field}
        label={t(field.label)}
        value={value}
        onChange={change}
        onBlur={() => form.leave(name)}
        error={error && t(error)}
        readOnly={readOnly}
      />
    </div>
  );
}

/**
 * What a condition locks can still be mended: an error opens it, and it stays open once the user types there. What another field
 * has filled in wrongly, and then right, is locked again.
 */
function useLock({ readOnly }: Field, isWrong: boolean) {
  const isLocked = useFormValue(values => (typeof readOnly === 'function' ? readOnly(values) : Boolean(readOnly)));
  const [isMended, setMended] = useState(false);
  if (isMended && !isLocked) setMended(false);
  const opens = typeof readOnly === 'function' && (isWrong || isMended);
  return { readOnly: isLocked && !opens, mend: () => isLocked && setMended(true) };
}

/**
 * What the form opened with, locked and right, is drawn as a line to be read. Once it was open it keeps its box: nothing moves
 * while somebody fills in a form.
 */
function useStillLocked(field: Field, readOnly: boolean) {
  const [wasAlways, setAlways] = useState(true);
  const isStill = useFormValue(values => wasAlways && readOnly && !findError(field, values));
  if (wasAlways && !isStill) setAlways(false);
  return isStill;
}

/** Has a server judge the value once it keeps the rules. */
function useQuestion(field: Field) {
  const { ask: question } = field;
  const about = useFormValue(values => {
    const value = question && judged(field, values);
    return isEmpty(value) || findError(field, values) ? undefined : String(value);
  });
  useEffect(() => {
    if (question && about) askOnce(() => question(about), about, question);
  }, [question, about]);
}
