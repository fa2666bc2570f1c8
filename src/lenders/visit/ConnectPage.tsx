import { Fragment, type ReactNode } from 'react';
import { useT } from '../../core/text/text';
import { Page } from '../../ui/kit/page/Page';
import { Icon, type IconName } from '../../ui/kit/pictures/Icon';
import './ConnectPage.css';

export type Way = readonly [icon: IconName, title: string, connect: () => void];

interface ConnectProps {
  text: string;
  /** What the customer may show the lender, each on a page of the lender's. */
  ways: readonly Way[];
  /** What all of the ways are for, to those who don't see the page. */
  purpose?: string;
}

/** Before a lender makes an offer it wants to see the customer's accounts. */
export const ConnectPage = ({ footer, ...content }: ConnectProps & { footer?: ReactNode }) => (
  <Page footer={footer}>
    <Connect {...content} />
  </Page>
);

export function Connect({ text, ways, purpose }: ConnectProps) {
  const t = useT();
  return (
    <div className="connect-page narrow">
      <span className="connect-page-picture">
        <Icon name="verified" size={96} />
      </span>
      <h2>{t('One last step before we give you an offer')}</h2>
      <p className="small muted">{t(text)}</p>
      {ways.map(([icon, title, connect], at) => (
        <Fragment key={title}>
          {at > 0 && <span>{t('OR')}</span>}
          <button
            type="button"
            className="plain connect-tile"
            aria-label={purpose && `${t(title)}: ${t(purpose)}`}
            onClick={connect}
          >
            <Icon name={icon} size={32} />
            <span className="grow">{t(title)}</span>
            <Icon name="next" size={20} />
          </button>
        </Fragment>
      ))}
    </div>
  );
}
