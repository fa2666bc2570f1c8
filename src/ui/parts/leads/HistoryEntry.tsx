import type { ReactNode } from 'react';
import type { ActivityEntry, CommentEntry } from '../../../core/records/history';
import { formatDate } from '../../../core/text/dates';
import { useT } from '../../../core/text/text';
import { asTyped, textOf } from '../../../core/text/words';
import './HistoryEntry.css';

interface HistoryEntryProps {
  title: unknown;
  /** What else was said, each on a line of its own. */
  lines?: readonly unknown[];
  /** Who made the entry, and when. */
  made: readonly unknown[];
  children?: ReactNode;
}

/** One thing that was done or said. Servers keep remarks escaped: they read as they were typed, and never as markup. */
export const HistoryEntry = ({ title, lines = [], made, children }: HistoryEntryProps) => (
  <article className="history-entry">
    <b>{asTyped(title)}</b>
    <p>
      {lines
        .map(asTyped)
        .filter(Boolean)
        .map(line => `- ${line}`)
        .join('\n')}
    </p>
    <footer className="muted small">{made.map(textOf).filter(Boolean).join(' • ')}</footer>
    {children}
  </article>
);

const dayAndTime = (date?: string, time = 'hh:MM TT') => [formatDate(date, 'dd mmm yyyy'), formatDate(date, time)];

interface ActivityProps {
  entry: ActivityEntry;
  /** Stands for a text that the entry lacks. */
  missing?: string;
  /** How the time of day reads: see `formatDate`. */
  time?: string;
}

export function Activity({ entry, missing, time }: ActivityProps) {
  const t = useT();
  const { message, comment, comments = {}, created_by_name, createdAt } = entry;
  const by = created_by_name || missing;
  const { disposition, disposition_reason, date } = comments;
  return (
    <HistoryEntry
      title={message || missing}
      lines={[comment, disposition, disposition_reason, formatDate(date, 'dd mmm yyyy hh:MM TT'), comments.comment]}
      made={[by && `${t('By')} ${textOf(by)}`, ...dayAndTime(createdAt, time)]}
    />
  );
}

export function Comment({ entry }: { entry: CommentEntry }) {
  const t = useT();
  const { comment, commented_by_name, createdAt } = entry;
  return (
    <HistoryEntry
      title={comment || 'NA'}
      made={[`${t('By')} ${textOf(commented_by_name) || t('Unknown')}`, ...dayAndTime(createdAt)]}
    />
  );
}
