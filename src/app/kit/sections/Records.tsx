/*
 * Shows the parts that lists and detail pages are built from, such as counts, pills, cards, a
 * table and a row to swipe, all fed from the constants below. Most of what can be pressed calls
 * the same `tap`, and the "Opened" line shows the total, so one number tells whether a press
 * arrived. The segments keep their own choice in `team`, which nothing else here reads.
 */
import { useState } from 'react';
import { DmaStatus } from '../../../core/tables/dmaStatus';
import { Segments } from '../../../ui/kit/buttons/Segments';
import { CountCard, CountTiles } from '../../../ui/kit/page/Counts';
import { Details } from '../../../ui/kit/page/Details';
import { Divider } from '../../../ui/kit/page/Divider';
import { Fold } from '../../../ui/kit/page/Fold';
import { ReadLine } from '../../../ui/kit/page/ReadLine';
import { StatusPill } from '../../../ui/kit/page/StatusPill';
import { SwipeRow } from '../../../ui/kit/page/SwipeRow';
import { Table } from '../../../ui/kit/page/Table';
import { ContactCard } from '../../../ui/parts/ContactCard';
import { LenderChannel, LenderLogo } from '../../../ui/parts/LenderLogo';
import { CategoryTile, ProductTile } from '../../../ui/parts/ProductTile';

/**
 * `product` is the table's row key through `keyOf`, so no two rows may have the same one.
 */
const payouts = [
  { product: 'Personal Loan', manager: 'Neha Sharma', payout: '2 %' },
  { product: 'Loan Against Property', manager: 'Anil Deshpande', payout: '12 %' },
];

/**
 * Given whole to the product tile; the category tile borrows only the icon.
 */
const loans = { id: 1, name: 'Loans', icon: '/images/icons/products/personal-loan.svg' };

/**
 * `as const` makes each entry a pair whose status stays a literal type. The logo learns only
 * whether the status is 'online', so 'redirect' and 'offline' look alike to it; `LenderChannel`
 * gets the status itself.
 */
const lenders = [
  ['HDFC Bank', 'online'],
  ['Prefr', 'redirect'],
  ['Kotak Mahindra Bank Limited', 'offline'],
] as const;

/**
 * The counts are a number, a string and a zero on purpose of variety: a zero is a known count,
 * unlike the undefined one of the waiting card further down.
 */
const buckets = [
  ['My DMA', 1284],
  ['DMA Soft Code Generation', '6'],
  ['Mark Parent or Child', 0],
] as const;

/**
 * Both contact cards show this one record with different props, so a difference between them comes
 * from the props and not from the data. The long names and city try the card's width.
 */
const partner = {
  id: 214,
  first_name: 'Lakshmi',
  last_name: 'Raghunathan',
  createdAt: '2027-01-01',
  rejected_on: '2027-01-05',
  status: DmaStatus.REJECTED,
  tag: 'Parent',
  entityType: 'individual',
  city: 'Thiruvananthapuram',
  lead_source: 'campaign',
  lead_current_assignee_name: 'Neha Sharma',
  reporting_manager_name: 'Anil Deshpande',
  mobile: 9820012345,
};

export default function Records() {
  // The type argument is needed: from 'dma' alone TypeScript would infer `string`, which is wider
  // than the two segment names.
  const [team, setTeam] = useState<'dma' | 'own'>('dma');
  const [taps, setTaps] = useState(0);
  // Takes no arguments, so it fits handlers of different shapes. As the swipe row's `onDelete` it
  // only counts; the row isn't removed from anything.
  const tap = () => setTaps(taps + 1);
  return (
    <>
      <Segments
        segments={[
          { name: 'dma', title: 'DMA', count: 3 },
          { name: 'own', title: 'Pelto Team' },
        ]}
        chosen={team}
        onChange={setTeam}
      />
      <div className="count-cards">
        {buckets.map(([label, count]) => (
          <CountCard key={label} label={label} count={count} onClick={tap} />
        ))}
        <Divider />
        <CountCard waiting label="Rejected" count={undefined} onClick={tap} />
      </div>
      <div className="row">
        <StatusPill>Under Process</StatusPill>
        <StatusPill tone="danger">Poor</StatusPill>
        <StatusPill tone="warning">Average</StatusPill>
        <StatusPill tone="success">Excellent</StatusPill>
        <StatusPill tone="muted">No Score</StatusPill>
        <StatusPill onChange={tap}>Login</StatusPill>
        <StatusPill closed onChange={tap}>
          Closed
        </StatusPill>
      </div>
      <Details>
        <ContactCard contact={partner} from="BOPS" onClick={tap} />
        <aside>
          <section className="card">
            <h3>Leads</h3>
            <CountTiles
              counts={[
                ['Leads', 24],
                ['Closed', '9'],
              ]}
            />
          </section>
        </aside>
        <ContactCard contact={partner} showStatus showTag={false} foot={false} onClick={tap} />
        <section className="card stack">
          <ReadLine label="Reporting Manager">Neha Sharma</ReadLine>
          <ReadLine label="City">Pune</ReadLine>
        </section>
      </Details>
      <p>Opened: {taps}</p>
      <Table
        columns={[
          {
            title: 'Sub Product',
            // A cell is made by a function of the row and may return any markup, so the manager
            // stands under the product without a column of its own.
            cell: row => (
              <>
                {row.product}
                <small>{row.manager}</small>
              </>
            ),
          },
          { title: 'Payout %', isNumber: true, cell: row => row.payout },
        ]}
        rows={payouts}
        keyOf={row => row.product}
      />
      <SwipeRow title="Delete the payout" onDelete={tap}>
        <div className="card">Move it to either side</div>
      </SwipeRow>
      <Fold title="Documents">PAN, Aadhaar and three salary slips</Fold>
      <div className="row">
        <ProductTile product={loans} place={0} aria-pressed />
        <CategoryTile category={{ cat_id: 1, name: 'Personal Loan', icon: loans.icon }} />
      </div>
      <div className="row">
        {lenders.map(([name, status]) => (
          <span key={name} className="row">
            <LenderLogo name={name} online={status === 'online'} />
            <LenderChannel status={status} />
          </span>
        ))}
      </div>
    </>
  );
}
