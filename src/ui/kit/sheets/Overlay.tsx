import { memo, type ReactNode, useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';
import { signal, useSignal } from '../../../core/base/signal';
import { catchLetters } from '../../../core/page/earlyLetters';
import { layOver } from '../../../core/page/overlays';
import { showToast } from '../../../core/page/toast';
import { whenQuiet } from '../../../core/page/whenQuiet';
import { useT } from '../../../core/text/text';
import { useShown } from '../../screens/ScreenStack';
import { BusyLoader } from '../page/Busy';
import type { ToolkitModalProps } from '../toolkit/ToolkitModal';

const toolkitModal = signal<typeof import('../toolkit/ToolkitModal').ToolkitModal | undefined>(undefined);

async function fetchModal() {
  if (!toolkitModal.get()) toolkitModal.set((await import('../toolkit/ToolkitModal')).ToolkitModal);
}

export interface OverlayProps extends Omit<ToolkitModalProps, 'onDismiss' | 'onGone'> {
  /** Called whenever the overlay begins to close, at times more than once: it resets flags, nothing else. */
  close: () => void;
  /** The overlay has a cross or an arrow, so that a step back closes it also where a tap beside it doesn't. */
  hasExit?: boolean;
}

/** What moves off the screen keeps its last content, though its screen may have cleared it already. */
const Content = memo(
  ({ children }: { live: boolean; children: ReactNode }) => children,
  (_, { live }) => !live,
);

/**
 * What every sheet and pop-up has in common: it belongs to the screen that opened it, so it closes when that screen is
 * covered and stays closed when the user comes back.
 */
export function Overlay({ isOpen, close, hasExit, children, ...look }: OverlayProps) {
  const t = useT();
  const Modal = useSignal(toolkitModal);
  const open = useShown() && isOpen;
  const [present, setPresent] = useState(open);

  const turn = useEffectEvent((opened: boolean) => {
    if (opened) setPresent(true);
    else if (present) close();
  });
  useEffect(() => turn(open), [open]);

  useLayoutEffect(() => (open ? catchLetters() : undefined), [open]);

  const stepBack = useEffectEvent(() => {
    if (hasExit || look.backdropDismiss !== false) close();
  });
  useEffect(() => (open ? layOver(() => stepBack()) : undefined), [open]);

  const giveUp = useEffectEvent(() => {
    showToast({ type: 'error', message: t('This page could not be loaded. Please check your connection.') });
    close();
  });
  useEffect(() => {
    if (open) fetchModal().catch(giveUp);
    else if (!toolkitModal.get()) whenQuiet(() => fetchModal().catch(() => {}));
  }, [open]);

  if (!Modal) return open ? <BusyLoader /> : null;
  if (!present) return null;
  return (
    <Modal {...look} isOpen={open} onDismiss={close} onGone={byUser => setPresent(open && !byUser)}>
      <Content live={open}>{children}</Content>
    </Modal>
  );
}
