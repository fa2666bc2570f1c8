import type { ReactNode } from 'react';
import { Icon } from '../pictures/Icon';
import './Fold.css';

interface FoldProps {
  /** Shown as given. */
  title: ReactNode;
  /** Of the folds that share a group, one is open at a time. */
  group?: string;
  /** Whether the fold is open at first. */
  open?: boolean;
  children: ReactNode;
}

/** A part of a page that opens at a tap on its title. */
export const Fold = ({ title, group, open, children }: FoldProps) => (
  <details className="fold" name={group} open={open}>
    <summary>
      {title}
      <Icon name="down" size={20} />
    </summary>
    {children}
  </details>
);
