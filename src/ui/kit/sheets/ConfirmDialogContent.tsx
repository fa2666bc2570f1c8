import type { ReactNode } from 'react';
import { useT } from '../../../core/text/text';
import { CooldownButton } from '../buttons/CooldownButton';
import { Markup } from '../page/Markup';
import './ConfirmDialogContent.css';

interface DialogButton {
  label: string;
  onClick: () => void;
  disabled?: boolean;
  /** The button ends something for good: it is never the loudest. */
  quiet?: boolean;
  /** Until a disabled button may be tapped: the caller counts. */
  secondsLeft?: number;
}

interface ConfirmDialogContentProps {
  /** May hold formatting; names go into it through the `markup` tag. */
  title?: string;
  /** One line or several. */
  message?: ReactNode | ReactNode[];
  note?: ReactNode;
  /** One to three. Of several the first is drawn as the quieter one. */
  buttons: DialogButton[];
}

/** A question with its answers, for a `DialogPopUp`. Texts are translated, elements shown as they are. */
export function ConfirmDialogContent({ title, message, note, buttons }: ConfirmDialogContentProps) {
  const t = useT();
  const show = (text: ReactNode) => (typeof text === 'string' ? t(text) : text);
  return (
    <div className="dialog">
      {title && (
        <h2>
          <Markup text={t(title)} />
        </h2>
      )}
      {[message].flat().map((line, at) => line && <p key={String(at)}>{show(line)}</p>)}
      {note && <h3>{show(note)}</h3>}
      <div className="button-row">
        {buttons.map(({ label, onClick, disabled, secondsLeft, quiet }, at) => (
          <CooldownButton
            key={label}
            fill={!quiet && (at || buttons.length === 1) ? 'solid' : 'outline'}
            title={disabled && secondsLeft ? `${t(label)} (${secondsLeft}s)` : t(label)}
            disabled={disabled}
            onClick={onClick}
          />
        ))}
      </div>
    </div>
  );
}
