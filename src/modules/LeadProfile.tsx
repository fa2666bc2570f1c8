import { useT } from '../core/text/text';
import { textOf } from '../core/text/words';
import { Page } from '../ui/kit/page/Page';
import { PageHeader } from '../ui/kit/page/PageHeader';
import { ReadCard } from '../ui/kit/page/ReadCard';
import { Apart } from '../ui/screens/Mishap';

export interface ProfileSection {
  title?: string;
  /** Which of several sections with the same title. */
  part?: string;
  rows: readonly (readonly [label: string, value: unknown])[];
}

interface LeadProfileProps {
  /** The customer's first name. */
  name?: string;
  sections: readonly ProfileSection[];
}

/** All that is known of a customer. What isn't says so. */
export function LeadProfile({ name, sections }: LeadProfileProps) {
  const t = useT();
  return (
    <Page
      className="ground"
      header={<PageHeader name={t("{name}'s Profile").replace('{name}', textOf(name) || t('Unknown'))} back />}
    >
      <div className="stack narrow">
        <Apart subject={sections}>
          {sections.map(({ title, part, rows }) => (
            <ReadCard
              key={`${title} ${part}`}
              title={title}
              rows={rows.map(([label, value]) => ({ label, value: textOf(value) || t('Not available') }))}
            >
              {part && <b>{t(part)}</b>}
            </ReadCard>
          ))}
        </Apart>
      </div>
    </Page>
  );
}
