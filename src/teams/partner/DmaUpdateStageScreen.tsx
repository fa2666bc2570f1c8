import { go, place, returnTo } from '../../core/address';
import { rowsIn } from '../../core/http/rowsIn';
import { paths } from '../../core/paths';
import { getDispositions } from '../../core/requests/activities';
import { useAppSelector } from '../../core/store/store';
import { DmaStatus } from '../../core/tables/dmaStatus';
import { dmaStatusLabel } from '../../core/tables/dmaStatusInfo';
import { LeadStage } from '../../core/tables/leadStages';
import { textOf } from '../../core/text/words';
import { type StageOption, StageUpdatePage } from '../../ui/parts/leads/StageUpdatePage';
import { useDmaId } from '../../ui/parts/partners/PartnerInHand';
import { useReply } from '../../ui/screens/useReply';
import { useDmaAbout } from './usePartner';

/** How the work with a partner ends, or when it goes on. */
export default function DmaUpdateStageScreen() {
  const dmaId = useDmaId();
  const { isDMA: isListed, dmaStatus } = useAppSelector(state => state.users.dmaFlow) ?? {};
  const { reply } = useReply(getDispositions, { loader: false });
  const [callBack] = rowsIn(reply?.callback);
  // Until the partner is asked for anew, he stands where his list or his page showed him.
  const status = textOf(useDmaAbout(dmaId).reply?.data?.status ?? dmaStatus);

  const offered: StageOption[] = [{ id: DmaStatus.DEACTIVATE, name: 'Closed' }];
  if (!isListed && callBack && String(callBack.id) === LeadStage.CALLBACKFOLLOWUP)
    offered.push({ id: LeadStage.CALLBACKFOLLOWUP, name: callBack.value });

  return (
    <StageUpdatePage
      stage={dmaStatusLabel(status || undefined)}
      back={() => returnTo(openedAt())}
      choose={id => go(paths.dmaCloseDisposition, { state: { closes: id === DmaStatus.DEACTIVATE } })}
      choices={{ Disposition: offered.map(option => ({ ...option, disabled: status === DmaStatus.ACTIVE })) }}
    />
  );
}

/** The partner's page, by the address at which it was opened. */
const openedAt = () => place.get().behind.findLast(path => path.startsWith(paths.dmaDetails)) ?? paths.dmaDetails;
