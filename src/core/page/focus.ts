/** Whether letters go straight to a field. A phone would lay its keyboard over the page. */
export const hasMouse = () => matchMedia('(hover: hover) and (pointer: fine)').matches;

/** False where the page in sight has put the focus into a field already, its tab bar keeps it, or a sheet lies open. */
export const isFocusFree = () =>
  !document.activeElement
    ?.closest('.screen, ion-modal')
    ?.matches('.screen.shown, ion-modal:not(.ion-disable-focus-trap)');

/**
 * Puts the focus back where the user was. A field that opens its picker when it gets the focus must not open it again: the
 * return goes unheard.
 */
export function focusAgain(element?: Element | null) {
  if (!(element instanceof HTMLElement) || (!hasMouse() && element.matches('input, textarea'))) return;
  const hush = (event: Event) => event.stopPropagation();
  addEventListener('focusin', hush, true);
  element.focus({ preventScroll: true });
  removeEventListener('focusin', hush, true);
}

/** The field that a dialog is there for: its search, or its only one. */
function fieldIn(dialog: Element) {
  const marked = dialog.querySelector<HTMLElement>('[data-first-focus]');
  if (marked || !hasMouse()) return marked;
  const [field, ...others] = dialog.querySelectorAll<HTMLElement>('input, select, textarea');
  return field?.matches(':read-write') && !others.length ? field : undefined;
}

/** Puts the focus into a dialog that has come up. */
export const focusDialog = (dialog: HTMLElement) => (fieldIn(dialog) ?? dialog).focus();
