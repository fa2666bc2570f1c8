/*
 * Takes a partner's mobile number, asks the server what it knows of it, and then either has a code
 * sent and moves on to the OTP page or opens a sheet about a payout. `proceed` makes that choice,
 * and the local `existing` state carries the id and number into the sheet, where `ExistingDma`
 * offers the way to the payout page. Both ways on put the partner into the store with `openDma`
 * before they call `go`, since the pages after this one work from the store.
 */
import { useState } from 'react';
import { go } from '../../core/address';
import type { Values } from '../../core/base/values';
import { smsHash } from '../../core/device/sms';
import { mobileField } from '../../core/form/blocks/mobile';
import { askHere } from '../../core/http/ask';
import { url } from '../../core/http/url';
import { paths } from '../../core/paths';
import type { Id } from '../../core/records/common';
import { checkUserMobile, sendNewDmaOtp } from '../../core/requests/invitations';
import { useAppDispatch } from '../../core/store/store';
import { openDma } from '../../core/store/users';
import { useT } from '../../core/text/text';
import { StepFrame } from '../../ui/form/StepFrame';
import { useFieldForm } from '../../ui/form/useFieldForm';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { SheetModal } from '../../ui/kit/sheets/SheetModal';
import { useGiven } from '../../ui/screens/ScreenStack';
import './adding.css';

const fields = [mobileField('mobile', 'Mobile Number *')];

interface Existing {
  id?: Id;
  mobile: string;
}

/** A manager registers somebody who sits with him: it begins with a code that goes to the partner's phone. */
export default function AddDmaScreen() {
  const t = useT();
  const dispatch = useAppDispatch();
  const { userMobile } = useGiven<{ userMobile?: string }>();
  // Kept in state so that the form gets the same record object on every render. A number handed
  // back by the OTP page's "Change Number" button fills the field again.
  const [record] = useState({ mobile: userMobile });
  const form = useFieldForm(fields, record);
  const [existing, setExisting] = useState<Existing>();

  const proceed = async (values: Values) => {
    const mobile = String(values.mobile);
    const known = await askHere(checkUserMobile, { param: url`?mobile=${mobile}` });
    if (!known) return;
    // A known payout ends the step here: the sheet opens and no code is sent. Without one the
    // number goes on to the OTP request.
    if (known.payout) return setExisting({ id: known.id, mobile });
    // The request takes the number as a number, '9876543210' as 9876543210, while the lookup, the
    // store and the next page keep the text. `reLogin` is false for the first code and true when
    // the OTP page sends another; a missing SMS hash goes as an empty string.
    const data = { mobile: Number(mobile), reLogin: false, sms_hc: (await smsHash()) ?? '' };
    const reply = await askHere(sendNewDmaOtp, { data, refusals: true });
    // Any other code, or no reply, leaves the user on the form with nothing put into the store.
    if (reply?.code !== 'SIGNIN_SUCCESS') return;
    dispatch(openDma({ dmaMobile: mobile }));
    go(paths.verifyDmaOtp, { replace: true, state: { userMobile: mobile } });
  };

  return (
    <StepFrame
      form={form}
      fields={fields}
      header={<PageHeader name="Add DMA" back />}
      intro={<p className="adding-band">{t("Add DMA's Mobile Number")}</p>}
      proceed={proceed}
    >
      <p className="muted small">
        {t('Note: If signing up as a firm, enter the mobile number of the Authorised Partner/ Director.')}
      </p>
      <SheetModal isOpen={Boolean(existing)} close={() => setExisting(undefined)} size={0.4}>
        {existing && <ExistingDma {...existing} close={() => setExisting(undefined)} />}
      </SheetModal>
    </StepFrame>
  );
}

/** Who is a partner already can only lack a payout. */
function ExistingDma({ id, mobile, close }: Existing & { close: () => void }) {
  const t = useT();
  const dispatch = useAppDispatch();
  // Needs an id to open the partner with, which is why its button is disabled while `id` is
  // undefined. "Continue Later" only closes the sheet and leaves the store as it was.
  const propose = () => {
    close();
    dispatch(openDma({ dmaId: id, dmaMobile: mobile }));
    go(paths.addProposedPayout, { replace: true });
  };
  return (
    <div className="stack center">
      <h3>{t('Already an existing DMA. Do you want to Add Payout for this DMA now or later?')}</h3>
      <div className="button-row">
        <CooldownButton fill="outline" title="Continue Later" noTimer onClick={close} />
        <CooldownButton title="Add Proposed Payout" disabled={id === undefined} onClick={propose} />
      </div>
    </div>
  );
}
