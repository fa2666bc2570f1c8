/*
 * Closes the home page with the logo, the slogan and a row of icons that link to social sites.
 * Which sites there are, and how they look, is fixed in a table here; their addresses come from
 * the first entry of the server's reply and are looked up by the table's keys.
 */
import { getSocialLinks } from '../../core/requests/home';
import { currentLanguage, useT } from '../../core/text/text';
import { Animation } from '../../ui/kit/pictures/Animation';
import { Logo } from '../../ui/kit/pictures/Logo';
import { useReply } from '../../ui/screens/useReply';
import './HomeFooter.css';

/** The pictures are paths on a grid of 24 by 24. */
const sites = [
  ['facebook', 'Facebook', 'M15 5h-1.5A3 3 0 0010.5 8v12M7.5 12h6.5'],
  ['twitter', 'Twitter', 'M5 5l14 14M19 5L5 19'],
  ['linkedin', 'LinkedIn', 'M6 10v8M6 6v.1M11 18v-8M11 14a3.5 3.5 0 017 0v4'],
  ['youtube', 'YouTube', 'M5 6h14a2 2 0 012 2v8a2 2 0 01-2 2H5a2 2 0 01-2-2V8a2 2 0 012-2M10 9.5v5l4.5-2.5z'],
  [
    'instagram',
    'Instagram',
    'M8 4h8a4 4 0 014 4v8a4 4 0 01-4 4H8a4 4 0 01-4-4V8a4 4 0 014-4M12 15.5a3.5 3.5 0 100-7 3.5 3.5 0 000 7M16.7 7.2v.1',
  ],
] as const;

/**
 * Derived from the table, so a site added there is accepted as a key here. Any address may be
 * missing.
 */
type Links = Partial<Record<(typeof sites)[number][0], string>>;

export function HomeFooter() {
  // Before the reply, or when it is empty, this is an empty object: the icons are drawn all the
  // same but lead nowhere.
  const links: Links = useReply(getSocialLinks, { loader: false, once: true }).reply?.data?.[0] ?? {};

  return (
    <footer className="home-footer">
      <Logo width={130} />
      <Slogan />
      <nav>
        {sites.map(([site, name, path]) => (
          <a
            key={site}
            href={links[site] || '#'}
            target="_blank"
            rel="noopener"
            onClick={event => links[site] || event.preventDefault()}
          >
            <svg width={24} height={24} viewBox="0 0 24 24" role="img" aria-label={name}>
              <path d={path} />
            </svg>
          </a>
        ))}
      </nav>
    </footer>
  );
}

function Slogan() {
  const t = useT();
  const coin = <Animation name="coin" size={26} loop />;
  // A translated sentence has no known letter for the coin to replace, so the coin follows it.
  if (currentLanguage() !== 'en')
    return (
      <p className="slogan">
        {t('Your Trusted Loan Partner')} {coin}
      </p>
    );
  // In English the coin takes the place of the o in `Loan`. The label gives screen readers the
  // whole sentence, which the pieces would not.
  return (
    <p className="slogan" role="img" aria-label="Your Trusted Loan Partner">
      <span>
        {t('YOUR')} {t('TRUSTED')}
      </span>{' '}
      L{coin}an {t('Partner')}
    </p>
  );
}
