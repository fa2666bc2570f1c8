/*
 * Shows a message as a heading, with whatever the caller adds below it. `useSpokenHeading` gives
 * the heading its ref.
 */
import type { ReactNode } from 'react';
import { useT } from '../../../core/text/text';
import { useSpokenHeading } from '../../screens/useSpoken';
import './CenteredMessage.css';

interface CenteredMessageProps {
  message: string;
  children?: ReactNode;
}

export const CenteredMessage = ({ message, children }: CenteredMessageProps) => (
  <div className="centered-message">
    <h1 ref={useSpokenHeading()}>{useT()(message)}</h1>
    {children}
  </div>
);
