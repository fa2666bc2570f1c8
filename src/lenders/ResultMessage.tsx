/*
 * Puts a message on a page of its own, with an optional picture above and the caller's children
 * below, and moves the focus to it.
 */
import { type ReactNode, useEffect, useRef } from 'react';
import { useT } from '../core/text/text';
import { Page } from '../ui/kit/page/Page';
import './ResultMessage.css';

interface ResultMessageProps {
  message: string;
  picture?: ReactNode;
  /** Where to go from here. */
  children: ReactNode;
}

/** What became of a form, in its place. */
export function ResultMessage({ message, picture, children }: ResultMessageProps) {
  const t = useT();
  const heading = useRef<HTMLHeadingElement>(null);
  // The empty list lets this run on mounting alone, so later renders don't pull the focus back.
  useEffect(() => heading.current?.focus(), []);
  return (
    <Page>
      <div className="result-message">
        {picture}
        <h2 ref={heading} tabIndex={-1}>
          {t(message)}
        </h2>
        {children}
      </div>
    </Page>
  );
}
