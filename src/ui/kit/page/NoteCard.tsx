import type { ReactNode } from 'react';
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
  className?: string;
}

export const NoteCard = ({ header, content, children, icon, className = '' }: NoteCardProps) => (
  <aside className={`note-card ${className}`}>
    {header && <h3>{header}</h3>}
    <div className="row">
      {icon && <Icon name={icon} />}
      <div className="grow">{children ?? <Markup text={content} />}</div>
    </div>
  </aside>
);
