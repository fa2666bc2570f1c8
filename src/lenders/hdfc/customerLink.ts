import { ask, askHere } from '../../core/http/ask';
import { isTokenExpired } from '../../core/http/isTokenExpired';
import { showToast } from '../../core/page/toast';
import { paths } from '../../core/paths';
import { fetchCustomerLinkToken, sendCustomerJourneyLink } from '../../core/requests/lenders/shared';
import { settings } from '../../core/settings';
import { base64Encode } from '../../core/text/base64';
import { t } from '../../core/text/text';
import { aboutNow, applicationId } from '../lenderForm';
import { code } from './bankRecord';

/** The link's ids are read again by the customer's page. */
function linkWith(token: string) {
  const { application, lead } = aboutNow();
  const ids = {
    leadId: application.lead_id ?? lead.leadId,
    leadAppId: applicationId({ application, lead }),
    lenderId: application.lender_id,
  };
  const page = settings.BASE_URL + paths.customerLenderFormLink.slice(1);
  return `${page}?params=${base64Encode(JSON.stringify(ids))}&tkn=${token}`;
}

/**
 * Gives the function that has the CRM send the customer the link by which he goes on, and tells whether the link is on its way.
 * Gives nothing when no link can be made now.
 */
export async function prepareCustomerLink() {
  const { application, lead, category } = aboutNow();
  // By the end of this request another application may be in hand, and the link would be that one's.
  const token = (await askHere(fetchCustomerLinkToken, { refusals: true }))?.access_token;
  // With an expired token the customer would read that his link has expired.
  if (!token || isTokenExpired(token)) {
    showToast({ type: 'error', message: t('The link could not be sent to the customer. Please try again.') });
    return undefined;
  }
  const data = {
    lender_full_name: application.lender_name,
    product_cat_id: lead.product_category_id ?? category,
    mobile_no: lead.leadMobile,
    lender_name: code,
    link: linkWith(token),
  };
  return async () => Boolean(await ask(sendCustomerJourneyLink, { data }));
}
