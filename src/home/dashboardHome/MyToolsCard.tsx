/*
 * Draws a card with a button for each tool, which opens the tool's address in the in-app browser.
 * While `data` is undefined, four placeholders hold the room. An empty list counts as data
 * already, so it gives neither placeholders nor buttons.
 */
import { openInAppBrowser } from '../../core/device/browser';
import type { Tool } from '../../core/records/homepage';
import { useT } from '../../core/text/text';
import { Skeleton } from '../../ui/kit/page/Skeleton';
import './MyToolsCard.css';

/** The user's tools. Without `data` they have not come yet. */
export function MyToolsCard({ data }: { data?: readonly Tool[] }) {
  const t = useT();
  return (
    <section className="card my-tools">
      <h3>{t('My Tools')}</h3>
      <div>
        {data
          ? data.map(tool => <ToolButton key={tool.name} {...tool} />)
          : [1, 2, 3, 4].map(place => <Skeleton key={place} height={136} />)}
      </div>
    </section>
  );
}

/**
 * A tool without an address still shows, but its button is disabled, so a click can't pass an
 * empty `url` on.
 */
function ToolButton({ name, description = '', label, photo_url, url }: Tool) {
  const t = useT();
  return (
    <button type="button" disabled={!url} onClick={() => openInAppBrowser(url)}>
      {label && <small className="badge">{t(label)}</small>}
      <img src={photo_url} alt="" width={38} height={38} />
      <b>{t(name)}</b>
      <span className="muted small">{t(description)}</span>
    </button>
  );
}
