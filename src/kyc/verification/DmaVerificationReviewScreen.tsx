/*
 * Walks through the tabs of a partner's KYC, one at a time. The status screen puts the list and
 * the starting place into `dmaFlow` before it leads here; from then on the place is local state,
 * moved by the strip of tabs and by the `next` that `TabReview` gets.
 */
import { useEffect, useRef, useState } from 'react';
import { returnTo } from '../../core/address';
import { rowsIn } from '../../core/http/rowsIn';
import { isFocusFree } from '../../core/page/focus';
import { paths } from '../../core/paths';
import type { VerificationTab } from '../../core/records/partner';
import { useAppSelector } from '../../core/store/store';
import { useT } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { NoDataFound } from '../../ui/kit/page/NoDataFound';
import { Page } from '../../ui/kit/page/Page';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { TabReview } from './TabReview';
import './review.css';

/** A partner's KYC, one tab after the other. */
export default function DmaVerificationReviewScreen() {
  const { user_detail_tabs, show_tab_index = 0 } = useAppSelector(state => state.users.dmaFlow) ?? {};
  const tabs = rowsIn(user_detail_tabs);
  // The store's index counts at the first render only; a later change of it doesn't move the page.
  const [at, setAt] = useState(show_tab_index);
  const tab = tabs[at];

  // With three tabs, place 1 goes on to 2, as 2 < 3; from place 2 the way leads back to the status
  // screen.
  const next = () => void (at + 1 < tabs.length ? setAt(at + 1) : returnTo(paths.dmaVerificationStatus));

  // The key on `TabReview` mounts it anew for each tab, so no state is carried from one tab to the
  // next.
  return (
    <div className="page">
      <PageHeader
        back={paths.dmaVerificationStatus}
        className="review-header"
        endItem={<Tabs tabs={tabs} at={at} choose={setAt} />}
      />
      {tab ? (
        <TabReview key={tab.name} tab={tab.name} next={next} />
      ) : (
        <Page className="ground">
          <NoDataFound message="No Data Found" />
        </Page>
      )}
    </div>
  );
}

interface TabsProps {
  tabs: readonly VerificationTab[];
  at: number;
  choose: (at: number) => void;
}

function Tabs({ tabs, at, choose }: TabsProps) {
  const t = useT();
  const strip = useRef<HTMLDivElement>(null);
  useEffect(() => {
    // The strip holds one button per tab in the same order, so a place in `tabs` is also a place
    // among the buttons.
    const tab = strip.current?.querySelectorAll('button')[at];
    tab?.scrollIntoView({ behavior: 'smooth', block: 'nearest', inline: 'center' });
    // The button that was tapped has gone with its page.
    if (isFocusFree()) tab?.focus({ preventScroll: true });
  }, [at]);
  const walk = ({ key }: { key: string }) => {
    // Other keys give 0 and are ignored. At place 0 the left arrow looks for `tabs[-1]`, finds
    // nothing and stays; there is no wrapping round.
    const step = { ArrowRight: 1, ArrowLeft: -1 }[key] ?? 0;
    if (!step || !tabs[at + step]) return;
    choose(at + step);
    // The button is already on the page, and its `tabIndex` of -1 still lets code focus it. Only
    // the chosen tab can be reached with the Tab key, so the arrows have to move the focus along.
    strip.current?.querySelectorAll('button')[at + step]?.focus();
  };
  return (
    <div ref={strip} className="review-tabs" role="tablist">
      {tabs.map(({ name, display_name }, place) => (
        <button
          key={name}
          type="button"
          role="tab"
          className="plain"
          aria-selected={place === at}
          tabIndex={place === at ? 0 : -1}
          onKeyDown={walk}
          onClick={() => choose(place)}
        >
          {t(textOf(display_name) || name)}
        </button>
      ))}
    </div>
  );
}
