import { type ReactNode, useState } from 'react';
import { Page } from '../kit/page/Page';
import { PageHeader } from '../kit/page/PageHeader';
import { Skeleton } from '../kit/page/Skeleton';
import './FramePage.css';

interface FramePageProps {
  name: string;
  back: () => void;
  /** Of the frame itself. */
  title: string;
  src?: string;
  /** In pixels; the whole page without it. */
  height?: number;
  footer?: ReactNode;
}

/** A page from elsewhere inside the app, which learns nothing of what is done there. */
export function FramePage({ name, back, footer, height, ...frame }: FramePageProps) {
  const [loaded, setLoaded] = useState(false);
  return (
    <Page
      bare
      className="frame-page"
      header={<PageHeader name={name} backButton needArrow needArrowOnClick={back} />}
      footer={footer}
    >
      {frame.src && !loaded && (
        <div className="frame-waiting stack">
          <Skeleton width="60%" height={28} />
          <Skeleton height={220} />
        </div>
      )}
      {frame.src && <iframe {...frame} style={{ height }} allowFullScreen onLoad={() => setLoaded(true)} />}
    </Page>
  );
}
