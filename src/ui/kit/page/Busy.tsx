import { useT } from '../../../core/text/text';
import './Busy.css';

/** Lies over everything while the CRM is asked. */
export const BusyLoader = () => (
  <div className="busy-loader" role="progressbar" aria-label={useT()('Please wait')}>
    <i />
    <i />
    <i />
  </div>
);

/** Lies over everything while the insurance or the real-estate backend is asked. */
export const BusyCover = () => <div id="cover-spin" role="progressbar" aria-label={useT()('Please wait')} />;

/** The loader in its own place, on a page that can be used meanwhile. */
export const BusyDots = () => (
  <div className="busy-loader in-place" role="progressbar" aria-label={useT()('Please wait')}>
    <i />
    <i />
    <i />
  </div>
);
