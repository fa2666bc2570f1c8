/*
 * Confirms the customer's mobile number for the lead that was just created. A right code marks the
 * screen as verified, reloads the lead so that its new status is in hand, and then opens the
 * application. Whoever enters again after that is sent onward and not asked for another code.
 */
import { useRef } from 'react';
import { go, thenHere } from '../../core/address';
import { ask } from '../../core/http/ask';
import { cameByLink } from '../../core/lead/customerPage';
import { paths } from '../../core/paths';
import type { Id } from '../../core/records/common';
import { sendRealEstateOtp, verifyRealEstateOtp } from '../../core/requests/modules/realEstate';
import { store } from '../../core/store/store';
import { CustomerOtp } from '../../modules/CustomerOtp';
import { useRecord } from '../../modules/record';
import { useEnter, useHere } from '../../ui/screens/ScreenStack';
import { toLeads } from '../handOver';
import { applicationInHand } from '../inHand';
import { reloadLead } from '../reloadLead';
import { isConfirmed } from '../stages';

export default function RealEstateOtpScreen() {
  const { leadMaster, basicDetails, applicationMaster } = useRecord(applicationInHand);
  const { leadId } = leadMaster;
  const { how } = useHere().place;
  const isVerified = useRef(false);
  // Whoever steps back here has nothing left to confirm. After a reload the lead alone knows.
  useEnter(() => {
    // Two cases lead onward: this mounted screen has verified a code, or the user stepped back and
    // the status says confirmed. The second is needed because the ref is lost on a reload.
    // Arriving forward with a confirmed status doesn't skip the page.
    if (!isVerified.current && !(how === 'pop' && isConfirmed(applicationMaster.appStatusId))) return;
    // A customer has no leads to go to.
    if (cameByLink(store.getState())) go(paths.realEstateApplication, { replace: true });
    else toLeads(true);
  });

  const confirm = async (otp: string) => {
    const reply = await ask(verifyRealEstateOtp, { data: { otp, leadId } });
    // Set before the reload is awaited, so a slow reload can't leave a verified lead looking
    // unverified.
    isVerified.current = Boolean(reply);
    // The lead stands elsewhere now.
    if (reply) await reloadLead();
    return reply;
  };
  return (
    <CustomerOtp
      mobile={basicDetails.mobileNumber as Id}
      send={sendRealEstateOtp}
      about={{ leadId }}
      wait={59}
      verify={async otp => Boolean(await thenHere(confirm(otp), () => go(paths.realEstateApplication)))}
      back={() => toLeads()}
    />
  );
}
