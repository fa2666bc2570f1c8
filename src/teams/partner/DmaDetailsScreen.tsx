/*
 * Loads a partner and shows his cards, with a skeleton in their place while waiting and two footer
 * buttons as long as his status is NEWAPPROVAL. It shares dmaFlow in the store with other screens:
 * dmaCode and isPelto are read from it to settle the header, and the partner's status and mobile
 * number are written back to it. Rejecting opens a form on this page, while updating leads on to
 * another screen.
 */
import { useEffect, useState } from 'react';
import { go } from '../../core/address';
import { paths } from '../../core/paths';
import { patchDmaFlow } from '../../core/store/flows';
import { useAppDispatch, useAppSelector } from '../../core/store/store';
import { DmaStatus } from '../../core/tables/dmaStatus';
import { textOf } from '../../core/text/words';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { Details } from '../../ui/kit/page/Details';
import { Page } from '../../ui/kit/page/Page';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { Skeleton } from '../../ui/kit/page/Skeleton';
import { HandOnPartner } from '../../ui/parts/partners/HandOnPartner';
import { useDmaId } from '../../ui/parts/partners/PartnerInHand';
import { RejectReviseDmaForm } from '../../ui/parts/partners/RejectReviseDmaForm';
import { useSigned } from '../../ui/parts/partners/useSigned';
import { Awaited } from '../../ui/screens/Awaited';
import { useShown } from '../../ui/screens/ScreenStack';
import { confirmCountersigned } from './countersign';
import { PartnerCards } from './PartnerCards';
import { usePartner } from './usePartner';

const { REJECTED, UNDERPROCESS, ALLOCATOR, NEWAPPROVAL } = DmaStatus;

/** The lists in which nobody is handed on one by one. */
const stay: string[] = [REJECTED, UNDERPROCESS, ALLOCATOR];

/** One partner: who he is, how far he has come, and what comes next. */
export default function DmaDetailsScreen() {
  const dmaId = useDmaId();
  const dispatch = useAppDispatch();
  const shown = useShown();
  // The empty object covers a flow that is not set, and the default gives the check against the
  // stay list a string to work with.
  const { dmaCode = '', isPelto } = useAppSelector(state => state.users.dmaFlow) ?? {};
  const [rejecting, reject] = useState(false);
  const partner = usePartner(dmaId);
  const about = partner.reply?.about;
  const status = textOf(about?.status);

  // The callback closes over the dmaId of this render, so the confirmation concerns the partner on
  // this page.
  useSigned(() => confirmCountersigned(dmaId));

  // What the screens below offer depends on the partner's status.
  useEffect(() => {
    // Without a status there is nothing to pass on, and writing would replace the one the flow
    // holds. Waiting for shown keeps a page that is not on display from putting its partner into
    // the shared flow; once shown turns true, the effect runs again.
    if (status && shown) dispatch(patchDmaFlow({ dmaId, dmaStatus: status }));
  }, [dispatch, dmaId, status, shown]);

  const update = () => {
    // Patched before going, so the mobile number is already in the flow when the next screen reads
    // it.
    dispatch(patchDmaFlow({ dmaId, dmaMobile: about?.mobile }));
    go(paths.requiredUpdateDetails);
  };

  return (
    <Page
      className="ground"
      header={
        <PageHeader
          name="Details"
          back={paths.teamList}
          endItem={!isPelto && !stay.includes(dmaCode) && <HandOnPartner />}
        />
      }
      footer={
        status === NEWAPPROVAL && (
          <>
            <CooldownButton fill="outline" title="Reject" onClick={() => reject(true)} noTimer />
            <CooldownButton title="Update-Details" onClick={update} />
          </>
        )
      }
    >
      <Awaited answer={partner} waiting={<PartnerWaiting />}>
        {records => <PartnerCards dmaId={dmaId} {...records} activity={partner.activity} />}
      </Awaited>
      <RejectReviseDmaForm isOpen={rejecting} close={() => reject(false)} />
    </Page>
  );
}

/**
 * Uses the same Details frame with an aside as PartnerCards, so the page keeps its rough shape
 * when the records arrive.
 */
const PartnerWaiting = () => (
  <Details>
    <Skeleton height={240} />
    <Skeleton height={112} />
    <aside>
      <Skeleton height={150} />
      <Skeleton height={150} />
    </aside>
  </Details>
);
