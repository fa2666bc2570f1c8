import { go } from '../core/address';
import { Page } from '../ui/kit/Page';
import { PageHeader } from '../ui/kit/PageHeader';
import './FramePage.css';

interface FramePageProps {
  name: string;
  /** The address that the arrow leads back to. */
  back: string;
  title: string;
  src?: string;
  /** In pixels; the whole page without it. */
  height?: number;
}

/** Somebody else's page inside the app, which learns nothing of what is done there. */
export const FramePage = ({ name, back, height, ...frame }: FramePageProps) => (
  <Page
    bare
    className="frame-page"
    header={<PageHeader name={name} backButton needArrow needArrowOnClick={() => go(back)} />}
  >
    {frame.src && <iframe {...frame} style={{ height }} allowFullScreen />}
  </Page>
);
