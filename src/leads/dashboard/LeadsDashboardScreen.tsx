/*
 * Shows the leads dashboard for one product type at a time: tabs to choose the type, cards with
 * its counts and a film about the page. The product types are fetched first; the chosen id is
 * matched against them, and the type found decides which counts are in sight. The choice starts
 * from the place's state or address and lasts until another is made or a new place names one. One
 * retry button serves both requests, and loads the types first if they failed.
 */
import { useState } from 'react';
import type { Place } from '../../core/address';
import { rowsIn } from '../../core/http/rowsIn';
import type { Id } from '../../core/records/common';
import { getLeadProductTypes } from '../../core/requests/leads';
import { ProductType, ProductTypeIds, productTypeNames } from '../../core/tables/products';
import { useT } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { Skeleton } from '../../ui/kit/page/Skeleton';
import { Icon } from '../../ui/kit/pictures/Icon';
import { useWide } from '../../ui/kit/useWide';
import { DashboardPage } from '../../ui/parts/dashboard/DashboardPage';
import { type LeadType, LeadTypeTabs } from '../../ui/parts/leads/LeadTypeTabs';
import { VideoPopUp } from '../../ui/parts/VideoPopUp';
import { useHere } from '../../ui/screens/ScreenStack';
import { TryAgain } from '../../ui/screens/TryAgain';
import { usePageReport } from '../../ui/screens/usePageReport';
import { useReply } from '../../ui/screens/useReply';
import { LeadsDashboardView } from './LeadsDashboardView';
import { useStageCounts } from './useStageCounts';
import './LeadsDashboardScreen.css';

const loans: LeadType = { id: ProductTypeIds.LOAN, value: ProductType.LOAN };

/** A type without a name gets that of its id, or else nothing could be said on its chip. */
const named = (type: LeadType) => ({ ...type, value: textOf(type.value) || (productTypeNames[type.id] ?? '') });

/** The product whose leads the user has worked on: he comes back to these. */
const productOf = ({ state, search }: Place) =>
  (state as { productId?: Id } | null)?.productId ?? new URLSearchParams(search).get('productId') ?? undefined;

/** The id of the product whose leads are in sight: a step back finds the product that was left. */
function useChosenProduct() {
  const { place } = useHere();
  const [{ at, id }, set] = useState({ at: place, id: productOf(place) });
  // Setting state while rendering makes React render again at once with the new place, and the
  // comparison ends that loop. With product 3 chosen, arriving by a link with productId=5 gives 5,
  // while a step back, or a place that names no product, leaves 3.
  if (at !== place) set({ at: place, id: (place.how !== 'pop' && productOf(place)) || id });
  return [id, (next: Id) => set({ at: place, id: next })] as const;
}

export default function LeadsDashboardScreen() {
  const t = useT();
  const wide = useWide();
  const [videoOpen, setVideoOpen] = useState(false);
  const [chosen, choose] = useChosenProduct();
  const types = useReply(getLeadProductTypes, { loader: false, once: true });
  const known = rowsIn(types.reply?.data)
    .map(named)
    .filter(({ value }) => value);
  // Compared as strings, because an id from the address is text: '5' must find 5. Without a match
  // the first type is shown, and with no types at all, loans.
  const type = known.find(({ id }) => String(id) === String(chosen)) ?? known[0] ?? loans;
  const countsOf = useStageCounts(known, type.value);
  // load is held back for the retry button; the rest is spread into the view.
  const { load, ...counted } = countsOf(type.value);
  const failed = types.failed || counted.failed;
  // The film's address comes with the loan counts, so it is read from them whichever type is in
  // sight.
  const video = textOf(countsOf(loans.value).video);
  usePageReport('lead_page');

  const show = (next: LeadType) => {
    choose(next.id);
    // Types that nobody counts have no load.
    countsOf(next.value).load?.();
  };

  const videoLink = video && (
    <button type="button" className="plain link row" onClick={() => setVideoOpen(true)}>
      <Icon name="video" size={20} />
      {t('Know Your Dashboard')}
    </button>
  );

  return (
    <DashboardPage title="Leads" className="ground" endItem={videoLink}>
      <div className="leads-dashboard">
        {wide && videoLink}
        {types.waiting && !known.length && <Skeleton height={44} />}
        {known.length > 0 && (
          <LeadTypeTabs leadTypes={known} activeLeadType={type.value} handleTabLeadTypeChange={show} />
        )}
        {failed && <TryAgain load={() => (types.failed ? types.load() : load?.())} />}
        <LeadsDashboardView type={type} {...counted} waiting={types.waiting || counted.waiting} failed={failed} />
      </div>
      <VideoPopUp
        isOpen={videoOpen}
        close={() => setVideoOpen(false)}
        title={t('Know Your Dashboard')}
        frameTitle="leadDashboardVideo player"
        src={video}
      />
    </DashboardPage>
  );
}
