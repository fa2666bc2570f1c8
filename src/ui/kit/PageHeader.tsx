/*
 * Draws the bar at the top of a screen: cross and arrow icons, a translated title, a cancel link
 * and a slot at the end. The icons are built once as a group, then placed either before the title
 * or after the end slot. Colour comes from the theme signal unless the caller passes its own.
 */
import type { CSSProperties, ReactNode } from 'react';
import { goBack } from '../../core/address';
import { useSignal } from '../../core/signal';
import { useT } from '../../core/text/text';
import { theme } from '../../core/theme';
import { Icon } from './Icon';
import './PageHeader.css';

interface PageHeaderProps {
  name?: string;
  /**
   * Without this neither icon is drawn, whatever needCross and needArrow say.
   */
  backButton?: boolean;
  backButtonSlot?: 'start' | 'end';
  needCross?: boolean;
  /**
   * Runs instead of goBack, not before it: a handler that should also leave the screen must do so
   * itself.
   */
  needCrossOnClick?: () => void;
  needArrow?: boolean;
  needArrowOnClick?: () => void;
  isCancle?: boolean;
  onCancel?: () => void;
  endItem?: ReactNode;
  headerBg?: string;
  className?: string;
  style?: CSSProperties;
}

/** The phone's own back button is off: these icons are a screen's way back. */
export function PageHeader(props: PageHeaderProps) {
  const { name = '', backButton, backButtonSlot = 'start', endItem, isCancle, onCancel } = props;
  const chosen = useSignal(theme);
  const { headerBg = chosen.header, className = '', style } = props;
  const t = useT();
  const buttons = backButton && (
    <div className="header-buttons">
      {props.needCross && (
        <button
          type="button"
          className="header-icon"
          aria-label={t('Close')}
          onClick={props.needCrossOnClick ?? goBack}
        >
          <Icon name="cross" />
        </button>
      )}
      {props.needArrow && (
        <button type="button" className="header-icon" aria-label={t('Back')} onClick={props.needArrowOnClick ?? goBack}>
          <Icon name="back" />
        </button>
      )}
    </div>
  );
  // The style is spread last, so a background in it wins over headerBg.
  return (
    <header className={`page-header ${className}`} style={{ background: headerBg, ...style }}>
      {backButtonSlot === 'start' && buttons}
      {name && <h1>{t(name)}</h1>}
      {isCancle && (
        <button type="button" className="plain link" onClick={onCancel}>
          {t('Cancel')}
        </button>
      )}
      <div className="header-end">{endItem}</div>
      {backButtonSlot !== 'start' && buttons}
    </header>
  );
}
