import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Frame } from '../kit/page/Frame';
import { Page } from '../kit/page/Page';
import { PageHeader } from '../kit/page/PageHeader';
import { Skeleton } from '../kit/page/Skeleton';
import './FramePage.css';

interface FramePageProps {
  name: string;
  back: () => void;
  /** The title of the frame itself. */
  title: string;
  src?: string;
  /** In pixels; the whole page without it. */
  height?: number;
  footer?: ReactNode;
}

/** A page from elsewhere inside the app, which learns nothing of what is done there. */
export function FramePage({ name, back, footer, height, ...frame }: FramePageProps) {
  const [loaded, setLoaded] = useState(false);
  const [tries, setTries] = useState(0);
  const missed = useRef(false);

  // Without a network the frame stays empty: the page is asked for again, but never one that is being filled in.
  useEffect(() => {
    const again = () => missed.current && setTries(last => last + 1);
    addEventListener('online', again);
    return () => removeEventListener('online', again);
  }, []);

  const load = () => {
    missed.current = !navigator.onLine;
    setLoaded(!missed.current);
  };

  return (
    <Page bare className="frame-page" header={<PageHeader name={name} back={back} />} footer={footer}>
      {frame.src && !loaded && (
        <div className="frame-waiting stack">
          <Skeleton width="60%" height={28} />
          <Skeleton height={220} />
        </div>
      )}
      {frame.src && <Frame key={tries} {...frame} style={{ height }} allowFullScreen onLoad={load} />}
    </Page>
  );
}
