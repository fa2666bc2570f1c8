import { goBack, leaveFor, place } from '../../core/address';
import { ask } from '../../core/http/ask';
import { url } from '../../core/http/url';
import { registerDma } from '../../core/requests/registration';
import { settings } from '../../core/settings';
import { patchDmaFlow, patchRegistration, registrationInHand } from '../../core/store/flows';
import { store, useAppSelector } from '../../core/store/store';
import { dmaInHand, isInHand, setKycStep, setUserDetails } from '../../core/store/users';
import { DmaStatus } from '../../core/tables/dmaStatus';
import { PolicyPage } from '../PolicyPage';
import { askForApproval } from './askForApproval';
import { lastPath } from './RegistrationPage';

/** The terms are read from the menu, and agreed to at the end of a registration, which is sent then. */
export default function TermsConditionsScreen() {
  const registering = useAppSelector(({ users }) => users.needFooter && registrationInHand(users));
  return (
    <PolicyPage
      headerTitle="Terms & Conditions"
      frameTitle="termsNCondition"
      address={settings.TERMS_OF_USE_URL}
      back={goBack}
      agree={registering ? submitRegistration : undefined}
    />
  );
}

async function submitRegistration() {
  const { users } = store.getState();
  const { dmaId, dmaMobile, ...known } = users.dmaFlow ?? {};
  const id = dmaInHand(users);
  const registration = registrationInHand(users);
  // A registration that was left and resumed has only the reason for which the partner is let in again.
  const Is_blacklisted = known.Is_blacklisted ?? Boolean(registration?.dma_onboardong_reason);
  const data = { ...registration, dmaId: undefined, mobile: dmaId && dmaMobile, continueLater: false };
  const page = place.get();
  const reply = await ask(registerDma, { param: url`/${id}`, data });
  if (!reply) return;
  if (Is_blacklisted) askForApproval(id, registration?.dma_onboardong_reason);
  if (!isInHand(id, store.getState().users)) return;

  store.dispatch(patchRegistration({ finalSoftcode: reply.soft_code }));
  store.dispatch(
    patchDmaFlow({
      Is_blacklisted,
      isOgl: reply.isOgl,
      dmaStatus: Is_blacklisted ? DmaStatus.BLACKLISTED : DmaStatus.KYC,
    }),
  );
  store.dispatch(setKycStep('KYC1'));
  // The next start opens the dashboard.
  if (!dmaId) store.dispatch(setUserDetails({ ...store.getState().users.user_details, step: 'dashboard' }));
  if (place.get() === page) leaveFor(lastPath(store.getState().users));
}
