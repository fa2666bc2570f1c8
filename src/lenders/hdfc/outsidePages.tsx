import type { ReactNode } from 'react';

/** A link to a page of the bank's or its partners'. Without its address only the words stay. */
export const PageLink = ({ to, children }: { to?: string; children: ReactNode }) =>
  to ? (
    <a href={to} target="_blank" rel="noopener">
      {children}
    </a>
  ) : (
    children
  );
