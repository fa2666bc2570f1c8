import { Children, type ReactNode, useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';
import { useT } from '../../../core/text/text';
import { useShown } from '../../screens/ScreenStack';
import { Icon } from './Icon';
import './Carousel.css';

interface CarouselProps {
  /** Read out by screen readers. */
  label: string;
  /** Moves on by itself after so many seconds. */
  seconds?: number;
  /** After the last slide comes the first. */
  endless?: boolean;
  children: ReactNode;
}

const still = matchMedia('(prefers-reduced-motion: reduce)');

/** Slides side by side, moved by a finger, by arrows and dots, or by themselves. `--slides` says how many show at once. */
export function Carousel({ label, seconds, endless = false, children }: CarouselProps) {
  const t = useT();
  const shown = useShown();
  const track = useRef<HTMLUListElement>(null);
  const [at, setAt] = useState(0);
  const [atStart, setAtStart] = useState(true);
  const [atEnd, setAtEnd] = useState(true);
  const slides = Children.toArray(children);

  const follow = useCallback(() => {
    // A last report may come when the slides have gone.
    if (!track.current) return;
    const { scrollLeft, scrollWidth, clientWidth, childElementCount } = track.current;
    setAt(Math.round((scrollLeft / scrollWidth) * childElementCount));
    setAtStart(scrollLeft < 8);
    setAtEnd(scrollLeft + clientWidth > scrollWidth - 8);
  }, []);

  // biome-ignore lint/correctness/useExhaustiveDependencies: more slides need more room
  useEffect(() => {
    const observer = new ResizeObserver(follow);
    observer.observe(track.current as HTMLElement);
    return () => observer.disconnect();
  }, [follow, slides.length]);

  const show = (slide: number) => {
    const target = track.current?.children[slide] as HTMLElement | undefined;
    if (target) track.current?.scrollTo({ left: target.offsetLeft, behavior: still.matches ? 'auto' : 'smooth' });
  };

  const allInSight = atStart && atEnd;
  const canMove = (by: 1 | -1) => !allInSight && (endless || !(by > 0 ? atEnd : atStart));

  const move = (by: 1 | -1) => {
    if (!canMove(by)) return;
    if (by > 0) show(atEnd ? 0 : at + 1);
    else show(atStart ? slides.length - 1 : at - 1);
  };

  const moveOn = useEffectEvent(() => move(1));
  // biome-ignore lint/correctness/useExhaustiveDependencies: a move by hand starts the wait anew
  useEffect(() => {
    if (!seconds || !shown || still.matches) return;
    const timer = setInterval(moveOn, seconds * 1000);
    return () => clearInterval(timer);
  }, [seconds, shown, at]);

  const arrow = (by: 1 | -1) =>
    canMove(by) && (
      <button
        type="button"
        className={by > 0 ? 'carousel-arrow next' : 'carousel-arrow'}
        aria-label={t(by > 0 ? 'Next' : 'Previous')}
        onClick={() => move(by)}
      >
        <Icon name={by > 0 ? 'next' : 'back'} size={20} />
      </button>
    );

  return (
    <section className="carousel" aria-label={t(label)}>
      <ul ref={track} onScroll={follow}>
        {slides.map((slide, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a slide is its place
          <li key={place}>{slide}</li>
        ))}
      </ul>
      {arrow(-1)}
      {arrow(1)}
      <div className="carousel-dots" aria-hidden="true">
        {slides.map((_, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a dot is its place
          <i key={place} className={place === at ? 'shown' : ''} />
        ))}
      </div>
    </section>
  );
}
