import { useState } from 'react';
import { go } from '../../core/address';
import { openInAppBrowser } from '../../core/device/browser';
import { ask } from '../../core/http/ask';
import { url } from '../../core/http/url';
import { paths } from '../../core/paths';
import { sendForEsign } from '../../core/requests/agreement';
import { patchDmaFlow } from '../../core/store/flows';
import { useAppDispatch, useAppSelector } from '../../core/store/store';
import { useT } from '../../core/text/text';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { Page } from '../../ui/kit/page/Page';
import { Animation } from '../../ui/kit/pictures/Animation';
import { useAfter } from '../../ui/screens/useAfter';
import { EFrankingPage } from './EFrankingPage';

/** The stamped agreement goes out to the partner, who signs it. */
export default function EFrankingSendScreen() {
  const t = useT();
  const { dmaId, dmaResult } = useAppSelector(state => state.users.dmaFlow) ?? {};
  const [sent, setSent] = useState(false);
  if (sent) return <Sent />;

  const send = async () => setSent(Boolean(await ask(sendForEsign, { param: url`${dmaId}` })));
  return (
    <EFrankingPage button={<CooldownButton title="Send for E-Signing" onClick={send} />}>
      <Animation name="tick" size={96} loop />
      <h2>{t('E-franking completed')}</h2>
      {dmaResult?.url && (
        <>
          <p>{t('by clicking the link below, you can view and download the generated agreement for the DMA.')}</p>
          <button type="button" className="plain link" onClick={() => openInAppBrowser(dmaResult.url)}>
            {t('View Agreement')}
          </button>
        </>
      )}
    </EFrankingPage>
  );
}

/** The lists load again: the partner stands elsewhere by now. */
function Sent() {
  const t = useT();
  const dispatch = useAppDispatch();
  const update = useAppSelector(state => state.users.dmaFlow?.update) ?? 0;
  const [played, setPlayed] = useState(false);
  useAfter(500, () => go(paths.teamList, { replace: true }), played);

  const end = () => {
    dispatch(patchDmaFlow({ update: update + 1 }));
    setPlayed(true);
  };
  return (
    <Page>
      <div className="agreement-state narrow">
        <Animation name="sent" size={120} onEnd={end} />
        <h2>
          {t('Agreement Sent for')}
          <br />
          {t('E-Signing')}
        </h2>
      </div>
    </Page>
  );
}
