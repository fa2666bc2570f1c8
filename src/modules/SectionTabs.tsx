import type { ReactNode } from 'react';
import { Segments } from '../ui/kit/buttons/Segments';
import { type RecordTab, RecordTabs } from './RecordTabs';
import { SectionPage, type SectionPageProps } from './SectionPage';
import { isBegun, isComplete, type OpenSection, useAcross } from './sections';

interface SectionTabsProps extends Pick<SectionPageProps, 'exit' | 'choice' | 'readOnly'> {
  sections: readonly OpenSection[];
  /** The name of a section, or of another tab. */
  chosen: string;
  onChange: (name: string) => void;
  /** What one section has of its own, by its name. */
  own?: Record<string, Partial<SectionPageProps> | undefined>;
  /** Hears of the last section's save. */
  onEnd?: () => void;
  /** Tabs that are no forms of fields, with their page. */
  others?: readonly { name: string; tab: string; page: ReactNode }[];
}

/** A record's sections on their tabs. Each save opens the next one. */
export function SectionTabs(props: SectionTabsProps) {
  const { sections, chosen, onChange, own = {}, onEnd, others = [], readOnly, ...page } = props;
  // What may be left out is no progress.
  const complete = useAcross(sections, () =>
    sections
      .filter(section => isComplete(section) && isBegun(section))
      .map(({ name }) => name)
      .join(),
  ).split(',');

  const all = [...sections, ...others];
  const section = sections.find(({ name }) => name === chosen);
  const { tab: open = '' } = all.find(({ name }) => name === chosen) ?? {};
  const beside = sections.filter(({ tab }) => tab === open);
  const openNext = () => {
    const next = sections[sections.findIndex(({ name }) => name === chosen) + 1];
    if (next) onChange(next.name);
    else onEnd?.();
  };

  const tabs = [...new Set(all.map(({ tab }) => tab))].map((name): RecordTab => {
    const parts = sections.filter(({ tab }) => tab === name);
    return { name, isDone: !readOnly && parts.length > 0 && parts.every(part => complete.includes(part.name)) };
  });

  return (
    <RecordTabs tabs={tabs} chosen={open} onChange={tab => onChange(all.find(one => one.tab === tab)?.name ?? chosen)}>
      {section ? (
        <SectionPage
          key={chosen}
          section={section}
          part={
            beside.length > 1 && (
              <Segments
                segments={beside.map(({ name, part = '' }) => ({ name, title: part }))}
                chosen={chosen}
                onChange={onChange}
              />
            )
          }
          onSaved={openNext}
          readOnly={readOnly}
          {...page}
          {...own[chosen]}
        />
      ) : (
        others.find(({ name }) => name === chosen)?.page
      )}
    </RecordTabs>
  );
}
