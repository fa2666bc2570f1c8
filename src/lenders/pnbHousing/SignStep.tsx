/*
 * Shows the signing step: a button per signer opens the lender's link, a status button asks
 * whether the signing succeeded, and only after that can the document be fetched and the payment
 * begun. Links that were opened are kept in the stored lender form, while the success itself lives
 * in component state and has to be asked for again when the step is mounted anew. Both together
 * decide which button is shown as the next one.
 */
import { useState } from 'react';
import { thenHere } from '../../core/address';
import { deliverFile } from '../../core/device/delivery';
import { ask, askHere } from '../../core/http/ask';
import { rowsIn } from '../../core/http/rowsIn';
import { showToast } from '../../core/page/toast';
import type { LenderSpecificDetails } from '../../core/records/application';
import { downloadPnbEsignDocument, fetchPnbEsignStatus } from '../../core/requests/lenders/pnbHousing';
import { useAppSelector } from '../../core/store/store';
import { useT } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { Page } from '../../ui/kit/page/Page';
import { aboutNow } from '../lenderForm';
import { patchLenderForm } from '../saveLenderForm';
import { visitLender } from '../visit/visitLender';
import { webAddress } from '../visit/webAddress';
import { pay } from './payment';
import { applicationInHand } from './saving';
import { useNews } from './useNews';

const sign = (link: string) =>
  thenHere(webAddress(), home => {
    // Reads the form when this callback runs, not when the button was drawn, so that the new list
    // of visited links extends the current one. The link is noted before the visit begins: the
    // mark must not depend on the visit coming back here.
    const { application, form } = aboutNow();
    patchLenderForm(application, { visited: [...visitedIn(form), link] });
    return visitLender(link, home);
  });

/** The invitations that were opened here: by whom they were signed only the lender knows. */
const visitedIn = (form: LenderSpecificDetails = {}) => rowsIn(form.visited);

/**
 * A function, so that the application and the page's address are read afresh for each request.
 */
const aboutSigning = () => ({ data: { ...applicationInHand(), return_url: location.href } });

async function download() {
  const reply = await askHere(downloadPnbEsignDocument, aboutSigning());
  // Only the first docket is looked at. If any part of this path is missing, no file is delivered.
  const content = reply?.data?.data?.docket_Info?.[0]?.content;
  if (content) deliverFile(content, 'pnb_doc', 'pdf');
}

/** Applicant and co-applicant sign on the lender's pages; then there is a fee to pay. */
export function SignStep() {
  const t = useT();
  const form = useAppSelector(state => state.lead.lenderSpecificDetails);
  // The order must match that of the button titles below, which find their link by position.
  const links = [textOf(form?.applicantEsignLink), textOf(form?.coApplicantEsignLink)] as const;
  const isAsked = links.some(Boolean);
  const [signed, setSigned] = useState(false);
  // The first link that exists and has not been opened yet. With links "a" and "b" and "a"
  // visited, this is "b"; with both visited it is undefined, and the status button becomes the
  // solid one.
  const toSign = signed ? undefined : links.find(link => link && !visitedIn(form).includes(link));

  useNews(isAsked && 'E-sign request success.');

  const check = async () => {
    // Whoever has left meanwhile must not read that nobody has signed.
    const reply = await ask(fetchPnbEsignStatus, { ...aboutSigning(), refusals: true });
    // A missing reply counts as unsigned as well, and sets back an earlier success, which locks
    // the document and the payment again.
    const isSigned = reply?.data?.status === 'success';
    setSigned(isSigned);
    if (!isSigned) showToast({ type: 'error', message: t('Lender through usngined esign request.') });
  };

  /** One button is solid: what is to be done next. */
  const look = (isNext: boolean) => ({ expand: 'block', fill: isNext ? 'solid' : 'outline' }) as const;

  return (
    <Page>
      <div className="stack narrow">
        <h2>{t('Complete your E-SIGN by clicking below button')}</h2>
        {['APPLICANT E-SIGN', 'CO-APPLICANT E-SIGN'].map((title, at) => {
          const link = links[at] ?? '';
          return (
            <CooldownButton
              key={title}
              {...look(link === toSign)}
              title={title}
              disabled={!link}
              onClick={() => sign(link)}
            />
          );
        })}
        <CooldownButton {...look(!signed && !toSign)} title="E-SIGN GET STATUS" onClick={check} />
        <CooldownButton {...look(false)} title="E-SIGN GET DOCUMENT" disabled={!signed} onClick={download} />
        <CooldownButton
          {...look(signed)}
          title="PROCEED TO PAYMENT"
          disabled={!signed}
          onClick={() => pay({ step: 'step4' })}
        />
      </div>
    </Page>
  );
}
