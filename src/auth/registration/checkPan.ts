import { go } from '../../core/address';
import { askHere } from '../../core/http/ask';
import { isFirm } from '../../core/partner/isFirm';
import { paths } from '../../core/paths';
import type { RegisterUser } from '../../core/records/partner';
import { checkValidPan, partnerPan } from '../../core/requests/registration';
import { patchDmaFlow, registrationInHand } from '../../core/store/flows';
import { store } from '../../core/store/store';
import { dmaInHand, setNeedFooter, setRegistration, setUserDetails } from '../../core/store/users';
import { DmaStatus } from '../../core/tables/dmaStatus';
import { textOf } from '../../core/text/words';

/** Asks whether somebody may register with this PAN, and opens the page that follows. */
export async function checkPan(chosen: RegisterUser) {
  const { users } = store.getState();
  const { user_details, dmaFlow } = users;
  const param = partnerPan(chosen.pan ?? '', user_details?.mobile, dmaFlow?.dmaMobile);
  const reply = await askHere(checkValidPan, { param, refusals: true });
  const blacklisted = !reply?.status && reply?.Is_blacklisted === true && !reply.self_onboarding;
  if (!reply?.status && !blacklisted) return;

  keep(chosen);
  const byMobile = Boolean(dmaFlow?.isMobileBlacklisted);
  store.dispatch(
    patchDmaFlow({
      entityType: chosen.entityType,
      isPANEntered: blacklisted,
      isPANBlacklisted: blacklisted,
      // After a clean PAN only a blacklisted mobile number still counts.
      Is_blacklisted: blacklisted || byMobile,
    }),
  );
  // Somebody decides already whether this partner may come back.
  if (blacklisted && textOf(reply?.user?.status) === DmaStatus.BLACKLISTED) return;
  if (blacklisted && !byMobile) go(paths.blacklistedDmaApproval);
  else go(isFirm(chosen) ? paths.firmInfo : paths.addYourDetails);
}

function keep({ entityType, pan, constitution_id, mangerId }: RegisterUser) {
  const { users, oneTimeScreen } = store.getState();
  const { user_details, dmaFlow } = users;
  const last = registrationInHand(users);
  store.dispatch(
    setRegistration({
      // An individual who becomes a firm begins anew.
      ...(last?.entityType === entityType && last),
      dmaId: dmaInHand(users),
      entityType,
      pan,
      constitution_id,
      mangerId: mangerId ?? user_details?.id,
      languageId: oneTimeScreen.language?.id,
      // The reason is asked for anew with each blacklisted PAN, for a blacklisted mobile only once. An empty one takes back the last.
      dma_onboardong_reason: dmaFlow?.isMobileBlacklisted ? last?.dma_onboardong_reason : '',
    }),
  );
  // The terms are agreed to at the end of the registration, not before.
  store.dispatch(setNeedFooter(false));
  if (!dmaFlow?.dmaId) store.dispatch(setUserDetails({ ...user_details, entityType }));
}
