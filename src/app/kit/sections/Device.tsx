/*
 * Renders a button for each of several device services and runs it with fixed sample data. Titles
 * and actions stand together in `tries`. The photo alone leaves something behind: its image goes
 * into `picture` and shows below the buttons.
 */
import { useState } from 'react';
import { openInAppBrowser } from '../../../core/device/browser';
import { takePicture } from '../../../core/device/camera';
import { copyText } from '../../../core/device/clipboard';
import { deliverFile } from '../../../core/device/delivery';
import { shareContent } from '../../../core/device/share';
import { CooldownButton } from '../../../ui/kit/buttons/CooldownButton';

const link = '/sandbox/pages/a-page-of-a-lender';

/** On a phone these buttons go to its services, in a browser to what stands in for them. */
export default function Device() {
  // A `takePicture` that yields nothing sets this to undefined, so an earlier photo disappears.
  const [picture, setPicture] = useState<string>();
  // Sharing resolves the path against the current page, as a receiver elsewhere needs a whole
  // address; copying passes the bare path.
  const tries: Record<string, () => unknown> = {
    'Download a file': () => deliverFile(btoa('Name,City\nAsha Kulkarni,Pune'), 'leads', 'csv'),
    'Share a link': () => shareContent({ url: new URL(link, location.href).href }),
    'Copy a link': () => copyText(link),
    'Open a page': () => openInAppBrowser(link),
    'Take a photo': async () => setPicture((await takePicture())?.image),
  };
  return (
    <div className="stack">
      {Object.entries(tries).map(([title, run]) => (
        <CooldownButton key={title} title={title} onClick={run} fill="outline" noTimer />
      ))}
      {picture && <img src={picture} alt="What was taken" width="160" />}
    </div>
  );
}
