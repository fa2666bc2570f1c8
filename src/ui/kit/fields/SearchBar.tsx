import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useT } from '../../../core/text/text';
import { IconButton } from '../buttons/IconButton';
import { Icon } from '../pictures/Icon';
import '../page/PageHeader.css';
import './SearchBar.css';

interface SearchBarProps {
  /** What the caller last heard, or a text that it puts in. */
  value?: string;
  placeholder?: string;
  /** How long the typing must rest before `onChange` hears of it, in milliseconds. */
  debounce?: number;
  onChange: (text: string) => void;
  /** Hears each key. */
  onType?: (text: string) => void;
  /** The shortest text that is searched for: of a shorter one `onChange` hears nothing, of an empty one it does. */
  least?: number;
  onClear?: () => void;
  /** Brings a filter icon. */
  onFilterClick?: () => void;
  /** A sheet hands the field the focus once it is open. */
  firstFocus?: boolean;
}

export function SearchBar({ value = '', debounce = 500, least = 0, onChange, ...props }: SearchBarProps) {
  const { placeholder = 'Search', onType, onClear, onFilterClick, firstFocus } = props;
  const t = useT();
  const input = useRef<HTMLInputElement>(null);
  const [{ text, told, given }, setState] = useState({ text: value, told: value, given: value });

  // A caller that merely hands back what it heard must not undo what was typed since.
  if (value !== given) setState({ text: value === told ? text : value, told: value, given: value });

  const tell = useEffectEvent(() => {
    setState(state => ({ ...state, told: text }));
    onChange(text);
  });
  useEffect(() => {
    if (text === told || (text && text.length < least)) return;
    const timer = setTimeout(tell, debounce);
    return () => clearTimeout(timer);
  }, [text, told, debounce, least]);

  const type = (typed: string) => {
    setState(state => ({ ...state, text: typed }));
    onType?.(typed);
  };

  const clear = () => {
    type('');
    input.current?.focus();
    onClear?.();
  };

  return (
    <div className="search-bar">
      <div className="search-bar-box">
        <Icon name="search" size={20} />
        <input
          ref={input}
          type="search"
          autoComplete="off"
          enterKeyHint="search"
          value={text}
          placeholder={t(placeholder)}
          aria-label={t(placeholder)}
          data-first-focus={firstFocus || undefined}
          onChange={event => type(event.target.value)}
          // The first Escape clears the text, the next one closes the sheet around it.
          onKeyDown={event => {
            if (event.key !== 'Escape' || !text) return;
            event.stopPropagation();
            clear();
          }}
        />
        {text && (
          <IconButton
            title="Clear"
            icon="cross"
            size={18}
            onPointerDown={event => event.preventDefault()}
            onClick={clear}
          />
        )}
      </div>
      {onFilterClick && <IconButton title="Filter" icon="filter" onClick={onFilterClick} />}
    </div>
  );
}
