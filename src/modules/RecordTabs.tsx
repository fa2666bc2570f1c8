import { type ReactNode, useEffect, useRef } from 'react';
import { useT } from '../core/text/text';
import { Icon } from '../ui/kit/pictures/Icon';
import './RecordTabs.css';

export interface RecordTab {
  name: string;
  /** Nothing is left to do on the tab. */
  isDone?: boolean;
}

interface RecordTabsProps {
  tabs: readonly RecordTab[];
  chosen: string;
  onChange: (tab: string) => void;
  /** The page of the chosen tab. */
  children: ReactNode;
}

/** A long record on pages of its own; the row of their names scrolls sideways. */
export function RecordTabs({ tabs, chosen, onChange, children }: RecordTabsProps) {
  const t = useT();
  const row = useRef<HTMLElement>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another one is chosen
  useEffect(() => {
    row.current?.querySelector('[aria-current]')?.scrollIntoView({ block: 'nearest', inline: 'center' });
  }, [chosen]);
  return (
    <div className="record-tabs">
      {children}
      <nav className="record-tabs-row" ref={row}>
        {tabs.map(({ name, isDone }) => (
          <button
            key={name}
            type="button"
            aria-current={name === chosen ? 'page' : undefined}
            onClick={() => onChange(name)}
          >
            {isDone && <Icon name="check" size={16} />}
            {t(name)}
          </button>
        ))}
      </nav>
    </div>
  );
}
