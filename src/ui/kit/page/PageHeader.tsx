import type { CSSProperties, ReactNode } from 'react';
import { goBack, returnTo } from '../../../core/address';
import { useSignal } from '../../../core/base/signal';
import { theme } from '../../../core/page/theme';
import { useT } from '../../../core/text/text';
import { useSpokenHeading } from '../../screens/useSpoken';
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
      {name && <h1 ref={heading}>{t(name)}</h1>}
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
