import type { ReactNode } from 'react';
import { goBack, returnTo } from '../../../core/address';
import { useSignal } from '../../../core/base/signal';
import { theme } from '../../../core/page/theme';
import { useT } from '../../../core/text/text';
import { useSpokenHeading } from '../../screens/useSpoken';
import { IconButton } from '../buttons/IconButton';
import './PageHeader.css';

interface PageHeaderProps {
  name?: string;
  /** Shows an arrow, which steps back or does this instead. A path is shown again, whatever led here. */
  back?: boolean | string | (() => unknown);
  /** Shows a cross, which steps back as well if it has nothing else to do. */
  close?: boolean | (() => unknown);
  /** What "Cancel" does, where something can be taken back. */
  cancel?: false | (() => void);
  endItem?: ReactNode;
  /** The header's colour, in place of the theme's. */
  headerBg?: string;
  className?: string;
}

/** What a tap on the arrow or the cross does. */
function stepOf(way: PageHeaderProps['back']) {
  if (typeof way === 'function') return way;
  return () => void (typeof way === 'string' ? returnTo(way) : goBack());
}

/** The phone's own back button is off: these icons are a screen's way back. */
export function PageHeader({ name = '', back, close, cancel, endItem, headerBg, className = '' }: PageHeaderProps) {
  const chosen = useSignal(theme);
  const t = useT();
  const heading = useSpokenHeading();
  return (
    <header className={`page-header ${className}`} style={{ background: headerBg ?? chosen.header }}>
      {(back || close) && (
        <div className="header-buttons">
          {close && <IconButton title="Close" icon="cross" onClick={stepOf(close)} />}
          {back && <IconButton title="Back" icon="back" onClick={stepOf(back)} />}
        </div>
      )}
      {name && <h1 ref={heading}>{t(name)}</h1>}
      {cancel && (
        <button type="button" className="plain link" onClick={cancel}>
          {t('Cancel')}
        </button>
      )}
      <div className="header-end">{endItem}</div>
    </header>
  );
}
