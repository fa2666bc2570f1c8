import { useT } from '../../../core/text/text';
import { withoutStar } from '../../../core/text/words';
import { IconButton } from '../buttons/IconButton';
import { Overlay, type OverlayProps } from './Overlay';
import './SheetFrame.css';

interface SheetFrameProps extends Omit<OverlayProps, 'hasExit'> {
  /** The title stands beside the cross, and is read out in any case. */
  title?: string;
  /** A bar with a cross lies above the content. */
  cross?: boolean;
}

/** What sheets and pop-ups show: a bar, where there is a cross, above what scrolls. */
export function SheetFrame({ title, label, cross, children, ...overlay }: SheetFrameProps) {
  const t = useT();
  const heading = withoutStar(t(title));
  return (
    <Overlay {...overlay} hasExit={cross} label={heading || t(label)}>
      {cross && (
        <header className="sheet-header">
          <IconButton title="Close" icon="cross" onClick={overlay.close} />
          {heading && <h2>{heading}</h2>}
        </header>
      )}
      <div className="sheet-body ion-content-scroll-host">{children}</div>
    </Overlay>
  );
}
