/*
 * Shows the chosen name in a text field that can't be typed into and opens a search dialog
 * instead. The dialog's searches get the typed text together with the form's current values, and
 * its choice goes to onChange as the name and, where there is one, the option found.
 */
import { useState } from 'react';
import type { Option } from '../../core/records/common';
import { useT } from '../../core/text/text';
import { TextField } from '../kit/fields/TextField';
import { Icon } from '../kit/pictures/Icon';
import { SearchListModal } from '../kit/sheets/SearchListModal';
import type { RowProps } from './rowProps';
import { useFormPart } from './useFormValue';

/** A name that the server finds, or the typed one when it knows none. */
export function SearchRow({ field, label, value, onChange, onBlur, error, readOnly }: RowProps) {
  const t = useT();
  const { get } = useFormPart();
  const [searching, setSearching] = useState(false);
  const hint = field.searchHint ? t(field.searchHint) : label;
  // A single character, which includes the space, or Enter opens the dialog. Keys with longer
  // names, such as Tab, don't, so the keyboard can still move past the field.
  return (
    <>
      <TextField
        name={field.name}
        label={label}
        value={String(value ?? '')}
        onClick={() => setSearching(true)}
        onKeyDown={({ key }) => (key.length === 1 || key === 'Enter') && setSearching(true)}
        onBlur={onBlur}
        errors={error}
        disabled={readOnly}
        aria-haspopup="dialog"
        readOnly
        suffixText={<Icon name="search" size={20} />}
      />
      <SearchListModal
        isOpen={searching}
        title={field.listTitle ?? label}
        searchbarPlaceholder={hint}
        customNoDataMessage={field.emptyHint ?? hint}
        searchApi={async text => field.search?.(text, get())}
        setValue={(name, found) => onChange(name, found as Option | undefined)}
        close={() => setSearching(false)}
      />
    </>
  );
}
