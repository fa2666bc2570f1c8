/*
 * Lets the user choose a filter, enter its text and apply it, and shows each applied filter as a
 * chip that removes it. The unfinished entry, `filter` and `text`, lives here, while the applied
 * list belongs to the parent and is replaced through `setApplied`. `apply` moves the entry into
 * that list and then clears it by `choose`. `SearchedText` draws the field that suits the chosen
 * filter.
 */
import { type KeyboardEvent, useState } from 'react';
import { url } from '../../core/http/url';
import type { Id, Option } from '../../core/records/common';
import { getMisFilters } from '../../core/requests/misReports';
import { Regex } from '../../core/tables/patterns';
import { useT } from '../../core/text/text';
import { fieldRows } from '../../ui/form/fieldRows';
import { Chip } from '../../ui/kit/buttons/Chip';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { SelectDropdown } from '../../ui/kit/fields/SelectDropdown';
import { Icon } from '../../ui/kit/pictures/Icon';
import { useReply } from '../../ui/screens/useReply';
import { filterField } from './filterField';
import type { Applied } from './misReport';

interface SearchFiltersProps {
  report?: Id;
  applied: readonly Applied[];
  setApplied: (applied: readonly Applied[]) => void;
}

/** Narrows a report, by one thing after the other. */
export function SearchFilters({ report, applied, setApplied }: SearchFiltersProps) {
  const t = useT();
  const answer = useReply(getMisFilters, { param: url`/${report}`, loader: false });
  // Empty until the reply comes, so the dropdown can be drawn before that.
  const filters = answer.reply?.data ?? [];
  const [filter, setFilter] = useState<Option>();
  const [text, setText] = useState('');

  // The text goes whenever the filter changes, as a city's name must not be applied as a
  // manager's. Called without an argument, this clears the entry.
  const choose = (next?: Option) => {
    setFilter(next);
    setText('');
  };

  const apply = () => {
    // The button is disabled without a text, but Enter gets here without the button, so this is
    // checked again.
    if (!filter || !text) return;
    const entry = { id: filter.id, label: filter.value, text };
    const isKnown = applied.some(({ id }) => id === filter.id);
    // Each filter stands in the list once at most, and its id can serve as the chip's key. With a
    // city and a product applied, another city takes the place of the first, while a manager is
    // added at the end.
    setApplied(isKnown ? applied.map(known => (known.id === filter.id ? entry : known)) : [...applied, entry]);
    choose();
  };

  /** Enter would download the report, without what has just been typed. */
  const hear = (event: KeyboardEvent) => {
    // Enter on a button has to go on pressing that button, so only inputs are heard.
    if (event.key !== 'Enter' || !(event.target instanceof HTMLInputElement)) return;
    // This stands here and not in `apply`, which returns early: Enter in an empty field must not
    // send the form either.
    event.preventDefault();
    apply();
  };

  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: the keys come from the fields in it
    <div className="stack" onKeyDown={hear}>
      {applied.length > 0 && (
        <div className="chips">
          {applied.map(({ id, label, text: narrowed }) => (
            <Chip key={id} chosen onClick={() => setApplied(applied.filter(other => other.id !== id))}>
              {t(label)}: {narrowed} <Icon name="cross" size={16} />
            </Chip>
          ))}
        </div>
      )}
      <SelectDropdown
        label="Select Filter"
        data={filters}
        value={filter?.id}
        setValue={id => choose(filters.find(one => one.id === id))}
        onFocus={answer.needed}
      />
      {filter && <SearchedText filter={filter} text={text} setText={setText} />}
      <div className="row">
        <CooldownButton
          noTimer
          className="grow"
          fill="outline"
          title="Reset"
          disabled={!applied.length && !filter}
          onClick={() => {
            // The button is also enabled when a filter is chosen and none is applied yet, so both
            // the list and the unfinished entry are cleared.
            setApplied([]);
            choose();
          }}
        />
        <CooldownButton noTimer className="grow" fill="outline" title="Apply" disabled={!text} onClick={apply} />
      </div>
    </div>
  );
}

interface SearchedTextProps {
  filter: Option;
  text: string;
  setText: (text: string) => void;
}

function SearchedText({ filter, text, setText }: SearchedTextProps) {
  const t = useT();
  // The kind of this field picks the component that draws it. The row is keyed by the filter's id,
  // so nothing that it keeps for one filter passes to the next.
  const field = filterField(filter);
  const Row = fieldRows[field.kind];
  // An empty text is not called wrong, so the message waits until something has been entered.
  const isWrong = filter.id === 'phone_number' && text && !Regex.INDIAN_MOBILE_NUMBERS.test(text);
  return (
    <Row
      key={filter.id}
      field={field}
      label={t(field.label)}
      value={text}
      onChange={value => setText(String(value))}
      onBlur={() => {}}
      error={isWrong ? t('Enter Valid Phone Number') : undefined}
      readOnly={false}
    />
  );
}
