import { initialize } from '@ionic/core/components';
import { defineCustomElement } from '@ionic/core/components/ion-modal.js';
import { type HTMLAttributes, type ReactNode, useLayoutEffect, useRef } from 'react';
import { createPortal } from 'react-dom';
import { typeCaught } from '../../../core/page/earlyLetters';
import { focusAgain, focusDialog } from '../../../core/page/focus';
import './ToolkitModal.css';

initialize({ mode: 'md' });
defineCustomElement();

type ToolkitProps = Partial<
  Pick<
    HTMLIonModalElement,
    'isOpen' | 'animated' | 'handle' | 'backdropDismiss' | 'breakpoints' | 'initialBreakpoint' | 'expandToScroll'
  >
>;

/** An event without a role: the caller has closed the overlay. */
type Dismissal = CustomEvent<{ role?: string }>;

declare module 'react' {
  namespace JSX {
    interface IntrinsicElements {
      'ion-modal': HTMLAttributes<HTMLIonModalElement> &
        ToolkitProps & {
          cssClass?: string;
          ondidPresent: () => void;
          onwillDismiss: (event: Dismissal) => void;
          ondidDismiss: (event: Dismissal) => void;
        };
    }
  }
}

export interface ToolkitModalProps {
  isOpen: boolean;
  /** The user closes the overlay: by a drag, a tap beside it, or Escape. */
  onDismiss: () => void;
  /** The overlay has moved off the screen, because the user closed it or its caller did. */
  onGone: (byUser: boolean) => void;
  /** Snap points of a bottom sheet; without them it is a centred pop-up. */
  breakpoints?: readonly number[];
  initialBreakpoint?: number;
  /** False hides the grip of a sheet. */
  handle?: boolean;
  backdropDismiss?: boolean;
  className?: string;
  /** Read out with the overlay; by default the first heading in it, or what it begins with. */
  label?: string;
  children: ReactNode;
}

const still = matchMedia('(prefers-reduced-motion: reduce)');

/** The toolkit wants snap points in order and complete. */
const snapPoints = (breakpoints: readonly number[], initial: number) =>
  [...new Set([...breakpoints, initial])].sort((a, b) => a - b);

export function ToolkitModal(props: ToolkitModalProps) {
  const { isOpen, onDismiss, onGone, breakpoints = [], backdropDismiss = true, label, children } = props;
  const { initialBreakpoint = breakpoints.at(-1) } = props;
  const dialog = useRef<HTMLDivElement>(null);
  const opener = useRef<Element[]>([]);
  const sheet = initialBreakpoint !== undefined && breakpoints.length > 0;

  useLayoutEffect(() => {
    // Until a sheet has moved off the screen the toolkit would fetch the focus back from whoever types on beside it.
    dialog.current?.closest('ion-modal')?.classList.toggle('ion-disable-focus-trap', !isOpen);
    if (!isOpen) return;
    const focused = document.activeElement;
    opener.current = withParents(focused);
    if (focused instanceof HTMLElement) focused.blur();
  }, [isOpen]);

  // One question may follow another in the same dialog.
  useLayoutEffect(() => {
    const title = dialog.current?.querySelector('h1, h2, h3') ?? dialog.current?.querySelector('p, .field-title');
    const name = label || title?.textContent;
    if (isOpen && name) dialog.current?.setAttribute('aria-label', name);
  });

  return createPortal(
    <ion-modal
      // The dialog is the element below: readers and tests find its content in it.
      role="presentation"
      cssClass={props.className}
      isOpen={isOpen}
      animated={!still.matches}
      handle={props.handle}
      backdropDismiss={backdropDismiss}
      breakpoints={sheet ? snapPoints(breakpoints, initialBreakpoint) : undefined}
      initialBreakpoint={sheet ? initialBreakpoint : undefined}
      expandToScroll={false}
      ondidPresent={() => takeFocus(dialog.current)}
      onwillDismiss={event => event.detail.role && onDismiss()}
      ondidDismiss={event => {
        // After this event the toolkit puts the overlay back where it was written: one that is gone by then would come back.
        setTimeout(onGone, 0, Boolean(event.detail.role));
        // Until this event is over, the toolkit holds the focus inside.
        queueMicrotask(() => returnFocus(opener.current, dialog.current));
      }}
    >
      <div ref={dialog} role="dialog" aria-modal="true" tabIndex={-1} className="ion-delegate-host ion-page">
        {children}
      </div>
    </ion-modal>,
    document.body,
  );
}

/** Whoever was faster than the animation and is typing already must not be disturbed. */
function takeFocus(dialog: HTMLElement | null) {
  if (dialog && !dialog.contains(document.activeElement)) focusDialog(dialog);
  typeCaught();
}

const withParents = (element: Element | null): Element[] =>
  element ? [element, ...withParents(element.parentElement)] : [];

/** What opened the overlay may be gone, such as the link that verifies an address: then what is left beside it. */
function openerOrNeighbour(opener: readonly Element[]) {
  const left = opener.find(element => element.isConnected);
  return left === opener[0] ? left : left?.querySelector('button, a, input, textarea');
}

/** Gives the focus back to what opened the overlay, unless the user has gone on by himself. */
function returnFocus(trail: readonly Element[], dialog: Element | null) {
  const focused = document.activeElement;
  if (focused && focused !== document.body && !dialog?.contains(focused)) return;
  focusAgain(openerOrNeighbour(trail));
}
