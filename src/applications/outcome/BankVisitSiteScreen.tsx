/*
 * Shows the lender's own site for the selected application and lets whoever isn't a customer
 * record how the visit ended. The site comes either from the application itself or from a request
 * for its lender, and the text, the link and the buttons follow from that and from how the user
 * came in. Marking an outcome leaves for the next screen and leaves the stage in the store for it.
 */
import { go } from '../../core/address';
import { isOpenable, url } from '../../core/http/url';
import { applicationStage } from '../../core/lead/currentStage';
import { cameByLink } from '../../core/lead/customerPage';
import { loanCategory } from '../../core/lead/loanCategory';
import { paths } from '../../core/paths';
import { getLenderSite } from '../../core/requests/applications';
import { patchLeadFlow } from '../../core/store/flows';
import { setMarkAsClose } from '../../core/store/lead';
import { useAppDispatch, useAppSelector } from '../../core/store/store';
import { LeadStage } from '../../core/tables/leadStages';
import { useT } from '../../core/text/text';
import { textOf, toLower } from '../../core/text/words';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { Page } from '../../ui/kit/page/Page';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { Icon } from '../../ui/kit/pictures/Icon';
import { EmailToLender } from '../../ui/parts/leads/EmailToLender';
import { HandOnButtons } from '../../ui/parts/leads/HandOnButtons';
import { useReply } from '../../ui/screens/useReply';
import './BankVisitSiteScreen.css';

/** An application that is made at the lender's: what came of it is told here. */
export default function BankVisitSiteScreen() {
  const t = useT();
  const dispatch = useAppDispatch();
  const via = useAppSelector(state => state.lead.leadFlowData?.via);
  const isCustomer = useAppSelector(cameByLink);
  const category = useAppSelector(loanCategory);
  // Without a selected application the empty object leaves lender_id undefined, so no site is
  // asked for and no link is shown.
  const application = useAppSelector(state => state.lead.selectedLender?.[0]) ?? {};
  const { lender_id, lender_name, app_off_status, lender_portal_url } = application;
  const isRedirect = toLower(app_off_status) === 'redirect';
  // False takes the place of the request's parameters for a redirect application, which brings its
  // address along, and when the lender is unknown. A missing category becomes an empty last part:
  // lender 12 gives /12/.
  const found = useReply(
    getLenderSite,
    !isRedirect && lender_id !== undefined && { param: url`/${lender_id}/${category || ''}`, loader: false },
  );
  const site = textOf(isRedirect ? lender_portal_url : found.reply?.url);
  // The address comes from data, so it must pass isOpenable before it may become the link's href.
  // Otherwise the text for offline processing is shown.
  const hasSite = site !== '' && isOpenable(site);

  // Closed leads to the stage screen with the close mark set; CloseAndDispositionScreen takes that
  // mark away after saving. Login sets no mark and goes to disbursement. Both empty appsToUpdate,
  // so applications ticked earlier don't get into this update.
  const end = (outcome: 'Closed' | 'Login') => {
    const isLogin = outcome === 'Login';
    go(isLogin ? paths.sanctionDisbursement : paths.updateLeadStage);
    if (!isLogin) dispatch(setMarkAsClose(true));
    dispatch(
      patchLeadFlow({
        appsToUpdate: [],
        // The stage of this application, not of the one opened before: a call back keeps it.
        applicationStatus: isLogin ? LeadStage.LOGIN : applicationStage(application).id,
      }),
    );
  };

  // Two checks keep customers apart: via is 'share' in journeys begun by a service link, which
  // hides Select Manager, while cameByLink hides both outcome buttons.
  return (
    <Page
      header={
        <PageHeader
          name={textOf(lender_name)}
          back={paths.lenderSpecificInfo}
          endItem={via !== 'share' && <HandOnButtons title="Select Manager" />}
        />
      }
      footer={
        !isCustomer && (
          <>
            <CooldownButton fill="outline" title="Mark as Closed" onClick={() => end('Closed')} />
            <CooldownButton title="Mark as Login" onClick={() => end('Login')} />
          </>
        )
      }
    >
      <div className="narrow visit-site" aria-busy={found.waiting}>
        <Icon name="web" size={56} />
        {!found.waiting && (
          <p>
            {t(
              hasSite
                ? 'Click on visit site to continue with the application on the official website.'
                : 'This Loan to be Processed Offline',
            )}
          </p>
        )}
        {hasSite && (
          <a className="button clear" href={site} target="_blank" rel="noopener">
            {t('Visit Site')}
          </a>
        )}
        <EmailToLender />
      </div>
    </Page>
  );
}
