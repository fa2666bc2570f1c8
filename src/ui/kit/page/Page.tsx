import { type ReactNode, useRef } from 'react';
import { useSpokenPage } from '../../screens/useSpoken';
import './Page.css';

interface PageProps {
  header?: ReactNode;
  /** Stays at the bottom, above the keyboard: a screen's main buttons. */
  footer?: ReactNode;
  /** Nothing around the content: it draws up to the edges. */
  bare?: boolean;
  className?: string;
  children?: ReactNode;
}

/** The frame of a screen: header, scrolling content, footer. On wide screens the content keeps a readable width. */
export function Page({ header, footer, bare = false, className = '', children }: PageProps) {
  const frame = useRef<HTMLDivElement>(null);
  useSpokenPage(frame);
  return (
    <div ref={frame} className={`page ${className}`}>
      {header}
      <main className="page-scroll">
        <div className={bare ? 'page-bare' : 'page-content'}>{children}</div>
      </main>
      {footer && <footer className="page-footer">{footer}</footer>}
    </div>
  );
}
