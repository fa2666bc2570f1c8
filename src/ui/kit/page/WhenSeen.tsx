import { type ReactNode, useEffect, useRef, useState } from 'react';

interface WhenSeenProps {
  /** About what the content will take, in pixels. */
  height: number;
  className?: string;
  children: ReactNode;
}

/** Draws its content, and lets it load, only once the user has scrolled close to it. */
export function WhenSeen({ height, className, children }: WhenSeenProps) {
  const place = useRef<HTMLDivElement>(null);
  const [seen, setSeen] = useState(false);
  useEffect(() => {
    if (seen || !place.current) return;
    const observer = new IntersectionObserver(entries => entries.some(entry => entry.isIntersecting) && setSeen(true), {
      rootMargin: '200px',
    });
    observer.observe(place.current);
    return () => observer.disconnect();
  }, [seen]);
  return (
    <div ref={place} className={className} style={seen ? undefined : { minHeight: height }}>
      {seen && children}
    </div>
  );
}
