import { useEffect, useEffectEvent, useState } from 'react';
import { go, returnTo } from '../../core/address';
import { paths } from '../../core/paths';
import type { Id } from '../../core/records/common';
import type { DmaAbout } from '../../core/records/partner';
import { patchDmaFlow } from '../../core/store/flows';
import { useAppDispatch, useAppSelector } from '../../core/store/store';
import { DmaStatus } from '../../core/tables/dmaStatus';
import { textOf } from '../../core/text/words';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { IconButton } from '../../ui/kit/buttons/IconButton';
import { Details } from '../../ui/kit/page/Details';
import { Page } from '../../ui/kit/page/Page';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { Skeleton } from '../../ui/kit/page/Skeleton';
import { AssigneeSheet } from '../../ui/parts/leads/AssigneeSheet';
import { RejectReviseDmaForm } from '../../ui/parts/partners/RejectReviseDmaForm';
import { Awaited } from '../../ui/screens/Awaited';
import { useHere, useShown } from '../../ui/screens/ScreenStack';
import { ForPartner } from '../ForPartner';
import { confirmCountersigned } from './countersign';
import { PartnerCards } from './PartnerCards';
import { usePartnerAnswers } from './usePartnerAnswers';

const { REJECTED, UNDERPROCESS, ALLOCATOR, NEWAPPROVAL } = DmaStatus;

/** In these lists nobody is handed on one by one. */
const stay: string[] = [REJECTED, UNDERPROCESS, ALLOCATOR];

/** One partner: who he is, how far he has come, and what comes next. */
export default function DmaDetailsScreen() {
  return <ForPartner>{dmaId => <PartnerPage dmaId={dmaId} />}</ForPartner>;
}

function PartnerPage({ dmaId }: { dmaId: Id }) {
  const dispatch = useAppDispatch();
  const shown = useShown();
  const { search } = useHere().place;
  const { dmaCode = '', isPelto } = useAppSelector(state => state.users.dmaFlow) ?? {};
  const [open, setOpen] = useState<'assign' | 'reject'>();
  const close = () => setOpen(undefined);
  const answers = usePartnerAnswers(dmaId);
  const [found, known] = [answers.about.reply, answers.info.reply];
  const about = found?.data;
  const page = {
    reply: found && known && { about: found.data ?? {}, info: known.user ?? {} },
    failed: answers.about.failed || answers.info.failed,
    load: () => {
      for (const { failed, load } of Object.values(answers)) if (failed) load();
    },
  };

  // Back from the signing service, which took the app's place.
  useEffect(() => {
    if (search.includes('status=success')) confirmCountersigned(dmaId);
  }, [search, dmaId]);

  const keep = useEffectEvent((found: DmaAbout) => {
    // The next screen has him in hand by now.
    if (shown) dispatch(patchDmaFlow({ dmaId, dmaStatus: textOf(found.status) }));
  });
  useEffect(() => {
    if (about) keep(about);
  }, [about]);

  const update = () => {
    dispatch(patchDmaFlow({ dmaId, dmaMobile: about?.mobile }));
    go(paths.requiredUpdateDetails);
  };

  return (
    <Page
      className="ground"
      header={
        <PageHeader
          name="Details"
          backButton
          needArrow
          needArrowOnClick={() => returnTo(paths.teamList)}
          endItem={
            !isPelto &&
            !stay.includes(dmaCode) && (
              <IconButton title="Select Team Member" icon="assign" onClick={() => setOpen('assign')} />
            )
          }
        />
      }
      footer={
        textOf(about?.status) === NEWAPPROVAL && (
          <>
            <CooldownButton fill="outline" title="Reject" onClick={() => setOpen('reject')} noTimer />
            <CooldownButton title="Update-Details" onClick={update} />
          </>
        )
      }
    >
      <Awaited answer={page} waiting={<PartnerWaiting />}>
        {records => <PartnerCards dmaId={dmaId} {...records} activity={answers.activity} />}
      </Awaited>
      <AssigneeSheet isOpen={open === 'assign'} title="Select Team Member" eventType="Dma" id={dmaId} close={close} />
      <RejectReviseDmaForm isOpen={open === 'reject'} handleClose={close} />
    </Page>
  );
}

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
