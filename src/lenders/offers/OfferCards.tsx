import { NoDataFound } from '../../ui/kit/page/NoDataFound';
import { ReadCard, type ReadRow } from '../../ui/kit/page/ReadCard';
import './OfferCards.css';

/** What a lender offers, to be read: a card each. */
export function OfferCards({ offers }: { offers: readonly (readonly ReadRow[])[] }) {
  if (!offers.length) return <NoDataFound message="No Data Found" />;
  return (
    <div className="offer-cards">
      {offers.map((rows, at) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: offers have no ids, and stay as they are
        <ReadCard key={at} rows={rows} />
      ))}
    </div>
  );
}
