import { useEffect, useRef, useState } from 'react';
import { rowsIn } from '../../core/http/rowsIn';
import { paths } from '../../core/paths';
import type { VerificationTab } from '../../core/records/partner';
import { useAppSelector } from '../../core/store/store';
import { useT } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { NoDataFound } from '../../ui/kit/page/NoDataFound';
import { Page } from '../../ui/kit/page/Page';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { backTo } from './backTo';
import { TabReview } from './TabReview';
import './review.css';

/** A partner's KYC, one tab after the other. */
export default function DmaVerificationReviewScreen() {
  const { dmaId, show_tab_index = 0 } = useAppSelector(state => state.users.dmaFlow) ?? {};
  return <Review key={`${dmaId} ${show_tab_index}`} id={dmaId ?? ''} first={show_tab_index} />;
}

function Review({ id, first }: { id: string | number; first: number }) {
  const tabs = useAppSelector(state => rowsIn(state.users.dmaFlow?.user_detail_tabs));
  const [at, setAt] = useState(first);
  const tab = tabs[at];
  const end = () => backTo(paths.dmaVerificationStatus);

  // A reply may come when the user has gone on by himself.
  const next = () => (at + 1 < tabs.length ? setAt(now => (now === at ? at + 1 : now)) : end());

  return (
    <div className="page">
      <PageHeader
        className="review-header"
        backButton
        needArrow
        needArrowOnClick={end}
        endItem={<Tabs tabs={tabs} at={at} choose={setAt} />}
      />
      {tab ? (
        <TabReview key={tab.name} id={id} tab={tab.name} next={next} />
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
    strip.current?.children[at]?.scrollIntoView({ behavior: 'smooth', block: 'nearest', inline: 'center' });
  }, [at]);
  return (
    <div ref={strip} className="review-tabs" role="tablist">
      {tabs.map(({ name, display_name }, place) => (
        <button
          key={name}
          type="button"
          role="tab"
          className="plain"
          aria-selected={place === at}
          onClick={() => choose(place)}
        >
          {t(textOf(display_name) || name)}
        </button>
      ))}
    </div>
  );
}
