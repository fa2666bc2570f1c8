/*
 * Lets a customer fill in a lender's form from a link. On entry the link's ids and token move from
 * the address into the store, and the page then goes by both: nothing is drawn while the link is
 * still in the address, a missing journey gives the form without a lender id, a journey that is
 * over gives the notice, and any other is opened by openJourney before its form appears.
 */
import type { CustomerJourney } from '../../core/records/application';
import { useAppSelector } from '../../core/store/store';
import { LenderFormOf } from '../../lenders/LenderFormOf';
import { FormWaiting } from '../../ui/form/FormWaiting';
import { Page } from '../../ui/kit/page/Page';
import { CustomerHeader } from '../../ui/parts/CustomerHeader';
import { Awaited } from '../../ui/screens/Awaited';
import { useEnter, useHere } from '../../ui/screens/ScreenStack';
import { useAnswer } from '../../ui/screens/useReply';
import { hasLink, isOver, takeLink } from './customerLink';
import { openJourney } from './openJourney';

/** A customer goes on with his application here, on his own device. */
export default function CustomerLenderFormLink() {
  const { search } = useHere().place;
  const journey = useAppSelector(state => state.lead.customerJourneyDetails);
  useEnter(() => takeLink(search));
  // The store may still hold an earlier journey here, so nothing is drawn until takeLink has
  // replaced the address.
  if (hasLink(search)) return null;
  if (!journey) return <LenderFormOf />;
  // The key remounts Journey for another application, so no state of the previous one carries
  // over.
  return isOver(journey) ? <Expired /> : <Journey key={String(journey.lead_application_id)} journey={journey} />;
}

function Journey({ journey }: { journey: CustomerJourney }) {
  const { lender_id, lead_application_id } = journey;
  const answer = useAnswer(String(lead_application_id), () => openJourney(journey), { once: true });
  return (
    <Awaited answer={answer} waiting={<FormWaiting />}>
      {() => <LenderFormOf lenderId={lender_id} />}
    </Awaited>
  );
}

/** The page isn't translated: the customer has chosen no language. */
const Expired = () => (
  <Page header={<CustomerHeader />}>
    <div className="center stack">
      <h2>It seems that the link you were trying to access has expired.</h2>
      <p>For further assistance, please reach out to the Pelto support team.</p>
    </div>
  </Page>
);
