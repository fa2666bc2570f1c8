/*
 * Draws a note with an optional heading and icon. The text goes through `t` first and then
 * `Markup`, which shows its formatting.
 */
import type { ReactNode } from 'react';
import { useT } from '../../../core/text/text';
import { Icon, type IconName } from '../pictures/Icon';
import { Markup } from './Markup';
import './NoteCard.css';

interface NoteCardProps {
  header?: string;
  /** May carry formatting markup. */
  content?: string;
  /** Takes the place of a text. */
  children?: ReactNode;
  icon?: IconName;
}

/**
 * `children` give way to `content` only when null or undefined: `false` or an empty string leaves
 * the note blank.
 */
export function NoteCard({ header, content, children, icon }: NoteCardProps) {
  const t = useT();
  return (
    <aside className="note-card">
      {header && <h3>{t(header)}</h3>}
      <div className="row">
        {icon && <Icon name={icon} />}
        <div className="grow">{children ?? <Markup text={t(content)} />}</div>
      </div>
    </aside>
  );
}
