import { useState } from 'react';
import { hasMouse } from '../../../core/page/focus';
import { useT } from '../../../core/text/text';
import { textOf } from '../../../core/text/words';
import { NoDataFound } from '../page/NoDataFound';
import { VirtualList, walkRows } from '../page/VirtualList';
import { Icon } from '../pictures/Icon';
import { InitialAvatar } from '../pictures/InitialAvatar';
import { CheckboxField } from './CheckboxField';
import { SearchBar } from './SearchBar';
import './CustomDropdownList.css';

export interface CustomDropdownItem {
  id: number | string;
  value: string;
  /** A second line below the value. */
  note?: string;
  checked?: boolean;
}

export interface CustomDropdownListProps {
  data: readonly CustomDropdownItem[];
  /** Gets the whole list anew with each choice. */
  setData: (data: CustomDropdownItem[]) => void;
  /** Several choices instead of one. */
  isCheckbox?: boolean;
  /** What stands beside the tick boxes is a name, unless this says otherwise. */
  translates?: boolean;
  /** Rows with a coloured initial, under a title. */
  isSearch?: boolean;
  /** Null for a list without a title. */
  listTitle?: string | null;
  placeholder?: string;
  /** A tap on the chosen row leaves it chosen. */
  needUnselect?: boolean;
  /** Said when there is nothing to choose. */
  noDataMessage?: string;
  /** The search is over: all rows show again. */
  onClear?: () => void;
}

interface Props extends CustomDropdownListProps {
  close: () => void;
}

export function CustomDropdownList({ data, setData, isCheckbox, translates, isSearch, close, ...props }: Props) {
  const { listTitle, placeholder, needUnselect, noDataMessage, onClear } = props;
  const t = useT();
  const [search, setSearch] = useState({ text: '', round: 0 });
  const wanted = search.text.toLowerCase();
  // A row is found by what it reads as, and by the English that is on the papers.
  const reads = ({ value }: CustomDropdownItem) => `${textOf(value)}\n${t.answer(value)}`.toLowerCase();
  const rows = wanted ? data.filter(item => reads(item).includes(wanted)) : data;

  const find = (text: string) => {
    setSearch({ ...search, text });
    if (!text) onClear?.();
  };

  const tick = (ticked: CustomDropdownItem) => {
    setSearch({ text: '', round: search.round + 1 });
    setData(data.map(item => (item.id === ticked.id ? { ...item, checked: !ticked.checked } : item)));
  };

  const pick = (picked: CustomDropdownItem) => {
    const checked = needUnselect || !picked.checked;
    setData(data.map(item => ({ ...item, checked: item.id === picked.id && checked })));
    close();
  };

  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: the keys come from the controls in it
    <div className="picker-list" onKeyDown={walkRows}>
      <div className="picker-head">
        <SearchBar
          key={search.round}
          placeholder={placeholder}
          debounce={0}
          least={3}
          onChange={find}
          firstFocus={hasMouse()}
        />
        {isSearch && listTitle !== null && <h3>{listTitle ?? t('All Managers')}</h3>}
      </div>
      {!rows.length && <NoDataFound message={noDataMessage && t(noDataMessage)} />}
      <VirtualList items={rows} keyOf={item => item.id} rowHeight={53}>
        {item =>
          isCheckbox ? (
            <CheckboxField className="picker-row" isChecked={item.checked} onChange={() => tick(item)}>
              {translates ? t.answer(item.value) : item.value}
            </CheckboxField>
          ) : (
            <button
              type="button"
              className="plain picker-row"
              aria-pressed={Boolean(item.checked)}
              onClick={() => pick(item)}
            >
              {isSearch && <InitialAvatar value={item.value} width={32} height={32} fontSize={16} />}
              <span className="grow">
                {t.answer(item.value)}
                {item.note && <small>{t.answer(item.note)}</small>}
              </span>
              {item.checked && <Icon name="check" size={20} />}
            </button>
          )
        }
      </VirtualList>
    </div>
  );
}
