import { IonModal, setupIonicReact } from '@ionic/react';
import { type CSSProperties, type ReactNode, useLayoutEffect, useRef } from 'react';
import './ToolkitModal.css';

setupIonicReact({ mode: 'md', hardwareBackButton: false, swipeBackEnabled: false });

export interface ToolkitModalProps {
  isOpen: boolean;
  /** The user closes it: a drag, a tap beside it, Escape. */
  onDismiss: () => void;
  /** It has moved off the screen. */
  onGone: () => void;
  /** Snap points of a bottom sheet; without them it is a centred pop-up. */
  breakpoints?: readonly number[];
  initialBreakpoint?: number;
  /** False hides the grip of a sheet. */
  handle?: boolean;
  backdropDismiss?: boolean;
  id?: string;
  className?: string;
  style?: CSSProperties;
  /** Read out when it opens; by default the first heading in it. */
  label?: string;
  children: ReactNode;
}

const still = matchMedia('(prefers-reduced-motion: reduce)');

/** The toolkit's own warning and its order of snap points ask for a full, sorted list. */
const snapPoints = (breakpoints: readonly number[], initial: number) =>
  [...new Set([...breakpoints, initial])].sort((a, b) => a - b);

export function ToolkitModal(props: ToolkitModalProps) {
  const { isOpen, onDismiss, onGone, breakpoints = [], backdropDismiss = true, label, children } = props;
  const { initialBreakpoint = breakpoints.at(-1) } = props;
  const modal = useRef<HTMLIonModalElement>(null);
  const opener = useRef<Element>(null);
  const sheet = initialBreakpoint !== undefined && breakpoints.length > 0;

  useLayoutEffect(() => {
    if (!isOpen) return;
    opener.current = document.activeElement;
    if (opener.current instanceof HTMLElement) opener.current.blur();
  }, [isOpen]);

  const name = () => {
    const text = label || modal.current?.querySelector('h1, h2, h3')?.textContent;
    if (text) modal.current?.shadowRoot?.querySelector('[role=dialog]')?.setAttribute('aria-label', text);
  };

  return (
    <IonModal
      ref={modal}
      isOpen={isOpen}
      id={props.id}
      className={props.className}
      style={props.style}
      animated={!still.matches}
      handle={props.handle}
      backdropDismiss={backdropDismiss}
      breakpoints={sheet ? snapPoints(breakpoints, initialBreakpoint) : undefined}
      initialBreakpoint={sheet ? initialBreakpoint : undefined}
      expandToScroll={false}
      onWillPresent={name}
      onDidPresent={() => modal.current?.querySelector<HTMLElement>('[data-first-focus]')?.focus()}
      onWillDismiss={event => event.detail.role && onDismiss()}
      onDidDismiss={() => {
        onGone();
        // Until this event is over, the toolkit holds the focus inside.
        queueMicrotask(() => returnFocus(opener.current));
      }}
    >
      {children}
    </IonModal>
  );
}

/** A field that opens its picker when it gets the focus must not open it again: the return goes unheard. */
function returnFocus(opener: Element | null) {
  const touch = matchMedia('(pointer: coarse)').matches;
  // On a phone the keyboard would come up with it.
  if (!(opener instanceof HTMLElement) || (touch && opener.matches('input, textarea'))) return;
  const hush = (event: Event) => event.stopPropagation();
  addEventListener('focusin', hush, true);
  opener.focus({ preventScroll: true });
  removeEventListener('focusin', hush, true);
}
