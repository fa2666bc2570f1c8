import { useLayoutEffect, useRef, useState } from 'react';

const narrowest = 300;
const gap = 12;

/** How many cards fit beside each other in a frame. */
export function useAbreast() {
  const frame = useRef<HTMLDivElement>(null);
  const [abreast, setAbreast] = useState(1);
  useLayoutEffect(() => {
    const element = frame.current;
    if (!element) return;
    const measure = () => {
      const { offsetWidth: width } = element;
      // On a screen that is left the frame has no width.
      if (width) setAbreast(Math.max(1, Math.floor((width + gap) / (narrowest + gap))));
    };
    measure();
    const observer = new ResizeObserver(measure);
    observer.observe(element);
    return () => observer.disconnect();
  }, []);
  return [frame, abreast] as const;
}
