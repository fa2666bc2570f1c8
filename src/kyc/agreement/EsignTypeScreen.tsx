import { go } from '../../core/address';
import { confirmSignature, signAgreement } from '../../core/partner/signAgreement';
import { paths } from '../../core/paths';
import { store } from '../../core/store/store';
import { useT } from '../../core/text/text';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { Page } from '../../ui/kit/page/Page';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { useSigned } from '../../ui/parts/partners/useSigned';
import './agreement.css';

/** The e-sign may have to be paid first, on a page that goes on to the signature by itself. */
function proceed() {
  const isCharged = store.getState().users.homepage?.is_digio_payment_gateway_enabled === 'true';
  if (!isCharged) return signAgreement();
  go(paths.paymentDetails, { replace: true, state: 'digio' });
}

/** How a partner signs his agreement: by Aadhaar, on the pages of the signing service, which lead back to here. */
export default function EsignTypeScreen() {
  const t = useT();
  useSigned(confirmSignature);

  return (
    <Page
      header={<PageHeader name="Select the type of e-sign" back />}
      footer={<CooldownButton title="Proceed" onClick={proceed} />}
    >
      <div className="agreement-state narrow">
        <img src="/images/icons/dummy-aadhaar.svg" alt="" width="320" height="200" />
        <p>{t('This is Aadhaar based e-sign')}</p>
      </div>
    </Page>
  );
}
