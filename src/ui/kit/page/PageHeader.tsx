import { type CSSProperties, type ReactNode, useEffect, useRef } from 'react';
import { goBack, returnTo } from '../../../core/address';
import { useSignal } from '../../../core/base/signal';
import { theme } from '../../../core/page/theme';
import { useT } from '../../../core/text/text';
import { useShown } from '../../screens/ScreenStack';
import { IconButton } from '../buttons/IconButton';
import './PageHeader.css';

interface PageHeaderProps {
  name?: string;
  backButton?: boolean;
  backButtonSlot?: 'start' | 'end';
  needCross?: boolean;
  needCrossOnClick?: () => void;
  needArrow?: boolean;
  needArrowOnClick?: () => void;
  /** The path that the arrow leads to, whatever led here. */
  backTo?: string;
  isCancle?: boolean;
  onCancel?: () => void;
  endItem?: ReactNode;
  headerBg?: string;
  className?: string;
  style?: CSSProperties;
}

/** Gets the focus when its screen comes up, so that screen readers say which one it is. */
export function useSpokenHeading() {
  const heading = useRef<HTMLHeadingElement>(null);
  const shown = useShown();
  useEffect(() => {
    // A screen may have put the focus into a field already, and a tab bar keeps it.
    const isHeld = document.activeElement?.closest('.screen')?.classList.contains('shown');
    if (shown && !isHeld) heading.current?.focus({ preventScroll: true });
  }, [shown]);
  return heading;
}

/** The phone's own back button is off: these icons are a screen's way back. */
export function PageHeader(props: PageHeaderProps) {
  const { name = '', backButton, backButtonSlot = 'start', endItem, isCancle, onCancel } = props;
  const chosen = useSignal(theme);
  const { headerBg = chosen.header, className = '', style, backTo } = props;
  const t = useT();
  const heading = useSpokenHeading();
  const back = () => void (backTo ? returnTo(backTo) : goBack());
  const buttons = backButton && (
    <div className="header-buttons">
      {props.needCross && <IconButton title="Close" icon="cross" onClick={props.needCrossOnClick ?? goBack} />}
      {props.needArrow && <IconButton title="Back" icon="back" onClick={props.needArrowOnClick ?? back} />}
    </div>
  );
  return (
    <header className={`page-header ${className}`} style={{ background: headerBg, ...style }}>
      {backButtonSlot === 'start' && buttons}
      {name && (
        <h1 ref={heading} tabIndex={-1}>
          {t(name)}
        </h1>
      )}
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
