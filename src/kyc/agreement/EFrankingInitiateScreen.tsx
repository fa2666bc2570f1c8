import { go, returnTo, thenHere } from '../../core/address';
import { ask, askHere } from '../../core/http/ask';
import { url } from '../../core/http/url';
import { showToast } from '../../core/page/toast';
import { paths } from '../../core/paths';
import { startEFranking } from '../../core/requests/agreement';
import { getDmaInfo } from '../../core/requests/teams';
import { patchDmaFlow } from '../../core/store/flows';
import { useAppDispatch } from '../../core/store/store';
import { DmaStatus } from '../../core/tables/dmaStatus';
import { useT } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { useDmaId } from '../../ui/parts/partners/PartnerInHand';
import { EFrankingPage } from './EFrankingPage';

/** Where a partner stands whose agreement is to be stamped. At any other status the stamp would be paid for nothing. */
const unstamped: string[] = [DmaStatus.VERIFICATION1, DmaStatus.REWORKVERIFICATION1, DmaStatus.REWORKVERIFICATION2];

/** Central operations have a verified partner's agreement stamped. */
export default function EFrankingInitiateScreen() {
  const t = useT();
  const dispatch = useAppDispatch();
  const dmaId = useDmaId();

  const initiate = async () => {
    // Each stamp is paid for: neither a step back nor a lost answer leads to another one.
    const next = () => go(paths.eFrankingSend, { replace: true });
    const param = url`${dmaId}`;
    const known = await askHere(getDmaInfo, { param });
    if (!known) return;
    const dmaStatus = textOf(known.user?.status);
    if (dmaStatus === DmaStatus.VERIFICATION2) {
      dispatch(patchDmaFlow({ dmaId, dmaStatus }));
      return next();
    }
    // A record that says nothing of it holds up nobody.
    if (dmaStatus && !unstamped.includes(dmaStatus)) {
      showToast({ type: 'info', message: t('This DMA has already been moved on.'), isDismiss: true });
      return returnTo(paths.teamList);
    }
    const dmaResult = await thenHere(ask(startEFranking, { param }), next);
    if (dmaResult) dispatch(patchDmaFlow({ dmaId, dmaResult }));
  };

  return (
    <EFrankingPage button={<CooldownButton title="Initiate E-Franking" onClick={initiate} />}>
      <img src="/images/icons/e-franking-pending-icon.svg" alt="" width="120" height="120" />
      <h2>{t('E-Franking pending')}</h2>
      <p>{t('Please initiate E-franking in order to approve DMA.')}</p>
    </EFrankingPage>
  );
}
