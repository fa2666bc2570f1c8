/*
 * Shows two strips of bank logos above a button that leads to the list of all lenders. Both strips
 * draw the same 12 names twice over, which makes 24 pictures in each. Only the first 12 carry an
 * alternative text, and the reversed strip is hidden from screen readers, so each name is read out
 * once.
 */
import { go } from '../../core/address';
import { paths } from '../../core/paths';
import { setProductFlow } from '../../core/store/lead';
import { useAppDispatch } from '../../core/store/store';
import { byLender } from '../../core/tables/products';
import { useT } from '../../core/text/text';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import './PrincipalPartnersCard.css';

/** The partners, by the names of their pictures. */
const partners = [
  'aditya',
  'axis',
  'bajaj',
  'bob',
  'chola',
  'deutsche',
  'fulleton',
  'hdfc',
  'hdfc-bank',
  'herofincrop',
  'icici',
  'idfc',
];

/** The row is written twice, so that it can start over unseen. */
const Ticker = ({ reverse = false }) => (
  <div className={reverse ? 'partner-ticker reverse' : 'partner-ticker'} aria-hidden={reverse}>
    {[...partners, ...partners].map((name, place) => (
      <img
        // biome-ignore lint/suspicious/noArrayIndexKey: each name stands there twice
        key={place}
        src={`/images/icons/Bank-logos/${name}.svg`}
        alt={place < partners.length ? name : ''}
        loading="lazy"
      />
    ))}
  </div>
);

export function PrincipalPartnersCard() {
  const t = useT();
  const dispatch = useAppDispatch();

  const explore = () => {
    // The flow is set before the page changes, so that the store already holds it when the next
    // page opens.
    dispatch(setProductFlow({ title: 'All', ...byLender }));
    go(paths.allLenders);
  };

  return (
    <section className="card partners">
      <h3>
        {t('We Have')} <b>140+</b> {t('Principal Partners')}
      </h3>
      <Ticker />
      <Ticker reverse />
      <CooldownButton noTimer expand="block" fill="outline" title="Explore All Principal Partners" onClick={explore} />
    </section>
  );
}
