import { type KeyboardEvent, useState } from 'react';
import { orNothing } from '../../../core/base/orNothing';
import { rowsIn } from '../../../core/http/rowsIn';
import { CooldownButton } from '../buttons/CooldownButton';
import { SearchBar } from '../fields/SearchBar';
import { NoDataFound } from '../page/NoDataFound';
import { VirtualList, walkRows } from '../page/VirtualList';
import { useLatest } from '../useLatest';
import { SheetModal } from './SheetModal';
import '../fields/CustomDropdownList.css';

interface SearchListProps {
  searchbarPlaceholder?: string;
  /** Shown until something is searched for. */
  customNoDataMessage?: string;
  /** Fetches the names for a text. A reply that comes after the text has changed is dropped here. */
  searchApi: (text: string) => Promise<readonly { name: string }[] | undefined>;
  /** Gets the tapped name with all that was found of it, or the typed text when nothing was. */
  setValue: (name: string, found?: { name: string }) => void;
}

interface SearchListModalProps extends SearchListProps {
  isOpen: boolean;
  title: string;
  close: () => void;
}

/** A sheet that searches the server while the user types. */
export function SearchListModal({ isOpen, title, close, ...search }: SearchListModalProps) {
  return (
    <SheetModal isOpen={isOpen} close={close} title={title} isList>
      <SearchList {...search} close={close} />
    </SheetModal>
  );
}

/** Lives as long as the sheet is open: each opening starts with an empty search. */
function SearchList({ searchApi, setValue, close, ...props }: SearchListProps & { close: () => void }) {
  const { searchbarPlaceholder, customNoDataMessage = 'Search by your company name' } = props;
  const latest = useLatest();
  /** What the box shows, and what was searched for last. */
  const [typed, setTyped] = useState('');
  const [text, setText] = useState('');
  const [found, setFound] = useState<{ text: string; list: readonly { name: string }[] }>({ text, list: [] });
  const waiting = found.text !== text;

  const search = (wanted: string) => {
    setText(wanted);
    latest(orNothing(searchApi(wanted)), list =>
      setFound({ text: wanted, list: rowsIn(list).filter(row => row?.name) }),
    );
  };

  const choose = (name: string, found?: { name: string }) => {
    setValue(name, found);
    close();
  };

  const walk = (event: KeyboardEvent<HTMLElement>) => {
    // What is listed was found for an earlier text: Enter would take the wrong one.
    const isOld = waiting || typed !== text;
    if (event.key !== 'Enter' || !isOld) walkRows(event);
  };

  const results = found.list.length ? (
    <VirtualList items={found.list} keyOf={(_, at) => at} rowHeight={53}>
      {found => (
        <button type="button" className="plain picker-row" onClick={() => choose(found.name, found)}>
          {found.name}
        </button>
      )}
    </VirtualList>
  ) : (
    !waiting && (
      <div className="center">
        <NoDataFound />
        <CooldownButton title="Set this" onClick={() => choose(typed)} />
      </div>
    )
  );

  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: the keys come from the controls in it
    <div className="picker-list" onKeyDown={walk}>
      <div className="picker-head">
        <SearchBar placeholder={searchbarPlaceholder} onType={setTyped} onChange={search} least={3} firstFocus />
      </div>
      {text && typed ? <div inert={waiting}>{results}</div> : <NoDataFound message={customNoDataMessage} />}
    </div>
  );
}
