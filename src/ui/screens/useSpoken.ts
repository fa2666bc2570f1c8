import { type RefObject, useEffect, useRef } from 'react';
import { isFocusFree } from '../../core/page/focus';
import { useShown } from './ScreenStack';

/** Puts the focus on a title: screen readers then say which page this is, and the next Tab begins below it. */
function speak(title: HTMLElement) {
  if (!title.matches('button')) title.tabIndex = -1;
  title.focus({ preventScroll: true });
}

/** A title that gets the focus when its screen comes up. */
export function useSpokenHeading() {
  const heading = useRef<HTMLHeadingElement>(null);
  const shown = useShown();
  useEffect(() => {
    if (shown && heading.current && isFocusFree()) speak(heading.current);
  }, [shown]);
  return heading;
}

/**
 * What a page begins with, if that is a heading; else its part or step that is open, or the title above all of them. A page
 * that has none of these is read out from its beginning.
 */
function titleOf(page: HTMLElement) {
  const first = page.querySelector<HTMLElement>('main :is(h1, h2, h3, input, select, textarea, button, a)');
  if (first?.matches('h1, h2, h3')) return first;
  const screen = page.closest('.screen');
  return (
    page.querySelector<HTMLElement>('.segments [aria-pressed="true"]') ??
    screen?.querySelector<HTMLElement>('[aria-current="step"]') ??
    screen?.querySelector('h1') ??
    (first && page.querySelector('main'))
  );
}

/** For a page whose header has no title, and for the next step of a longer one: it gets the focus once it says what it is. */
export function useSpokenPage(page: RefObject<HTMLElement | null>) {
  const shown = useShown();
  const told = useRef(false);
  useEffect(() => {
    if (!shown || !page.current) told.current = false;
    else if (!told.current) {
      const title = isFocusFree() && titleOf(page.current);
      if (title) speak(title);
      told.current = !isFocusFree();
    }
  });
}
