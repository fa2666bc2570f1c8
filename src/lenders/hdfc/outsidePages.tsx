import type { ReactNode } from 'react';

/** The bank's and its partners' pages. Without its address only the words stay. */
export const PageLink = ({ to, children }: { to?: string; children: ReactNode }) =>
  to ? (
    <a href={to} target="_blank" rel="noopener">
      {children}
    </a>
  ) : (
    children
  );
