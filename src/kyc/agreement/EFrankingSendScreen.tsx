/*
 * Shows the stamped agreement and sends it out for signature. The result kept in `dmaFlow` decides
 * what is drawn: once it carries `isSent`, a confirmation takes the page's place. Sending asks the
 * server first and writes that flag only after a truthy answer.
 */
import { openInAppBrowser } from '../../core/device/browser';
import { ask } from '../../core/http/ask';
import { url } from '../../core/http/url';
import { sendForEsign } from '../../core/requests/agreement';
import { moveDma } from '../../core/store/flows';
import { useAppDispatch, useAppSelector } from '../../core/store/store';
import { useT } from '../../core/text/text';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { Animation } from '../../ui/kit/pictures/Animation';
import { useDmaId } from '../../ui/parts/partners/PartnerInHand';
import { SentPage } from '../SentPage';
import { EFrankingPage } from './EFrankingPage';

/** The stamped agreement goes out to the partner, who signs it. */
export default function EFrankingSendScreen() {
  const t = useT();
  const dmaId = useDmaId();
  const dispatch = useAppDispatch();
  // Renamed because `url` is also the imported template tag that `send` uses.
  const { url: agreement, isSent } = useAppSelector(state => state.users.dmaFlow?.dmaResult) ?? {};
  // Stands after the last hook, so the hooks stay the same when `isSent` turns true.
  if (isSent) return <SentPage lines={['Agreement Sent for', 'E-Signing']} />;

  const send = async () => {
    // Without an answer the store stays as it is and the button remains. The address is written
    // again beside the flag, as `dmaResult` is a new object.
    if (await ask(sendForEsign, { param: url`${dmaId}` }))
      dispatch(moveDma({ dmaId, dmaResult: { url: agreement, isSent: true } }));
  };
  return (
    <EFrankingPage button={<CooldownButton title="Send for E-Signing" onClick={send} />}>
      <Animation name="tick" size={96} loop />
      <h2>{t('E-franking completed')}</h2>
      {agreement && (
        <>
          <p>{t('by clicking the link below, you can view and download the generated agreement for the DMA.')}</p>
          <button type="button" className="plain link" onClick={() => openInAppBrowser(agreement)}>
            {t('View Agreement')}
          </button>
        </>
      )}
    </EFrankingPage>
  );
}
