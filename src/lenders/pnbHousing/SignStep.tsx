import { useState } from 'react';
import { thenHere } from '../../core/address';
import { deliverFile } from '../../core/device/delivery';
import { ask, askHere } from '../../core/http/ask';
import { showToast } from '../../core/page/toast';
import { downloadPnbEsignDocument, fetchPnbEsignStatus } from '../../core/requests/lenders/pnbHousing';
import { useAppSelector } from '../../core/store/store';
import { useT } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { Page } from '../../ui/kit/page/Page';
import { visitLender } from '../visit/visitLender';
import { webAddress } from '../visit/webAddress';
import { pay } from './payment';
import { applicationInHand } from './saving';
import { useNews } from './useNews';

const sign = (link: string) => thenHere(webAddress(), home => visitLender(link, home));

const aboutSigning = () => ({ data: { ...applicationInHand(), return_url: location.href } });

async function download() {
  const reply = await askHere(downloadPnbEsignDocument, aboutSigning());
  const content = reply?.data?.data?.docket_Info?.[0]?.content;
  if (content) deliverFile(content, 'pnb_doc', 'pdf');
}

/** Applicant and co-applicant sign on the lender's pages; then there is a fee to pay. */
export function SignStep() {
  const t = useT();
  const { applicantEsignLink, coApplicantEsignLink } = useAppSelector(state => state.lead.lenderSpecificDetails) ?? {};
  const links = [textOf(applicantEsignLink), textOf(coApplicantEsignLink)] as const;
  const isAsked = links.some(Boolean);
  const [signed, setSigned] = useState(false);

  useNews(isAsked && 'E-sign request success.');

  const check = async () => {
    // Whoever has left meanwhile must not read that nobody has signed.
    const reply = await ask(fetchPnbEsignStatus, { ...aboutSigning(), refusals: true });
    const isSigned = reply?.data?.status === 'success';
    setSigned(isSigned);
    if (!isSigned) showToast({ type: 'error', message: t('Lender through usngined esign request.') });
  };

  return (
    <Page>
      <div className="stack narrow">
        <h2>{t('Complete your E-SIGN by clicking below button')}</h2>
        <CooldownButton expand="block" title="APPLICANT E-SIGN" disabled={!links[0]} onClick={() => sign(links[0])} />
        <CooldownButton
          expand="block"
          title="CO-APPLICANT E-SIGN"
          disabled={!links[1]}
          onClick={() => sign(links[1])}
        />
        <CooldownButton expand="block" title="E-SIGN GET STATUS" onClick={check} />
        <CooldownButton expand="block" title="E-SIGN GET DOCUMENT" disabled={!signed} onClick={download} />
        <CooldownButton
          expand="block"
          title="PROCEED TO PAYMENT"
          disabled={!signed}
          onClick={() => pay({ step: 'step4' })}
        />
      </div>
    </Page>
  );
}
