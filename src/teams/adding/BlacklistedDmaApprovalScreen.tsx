/*
 * Asks why a blacklisted partner should be taken on, keeps the reason in the store and leads back
 * into the registration at the step that fits. The screen needs a partner in hand and shows
 * `Reason` only while the store marks him as blacklisted. `goOn` then patches the registration and
 * picks the next page from the same partner flow.
 */
import { go, returnTo } from '../../core/address';
import type { Values } from '../../core/base/values';
import type { Field } from '../../core/form/field';
import { maxLength, required } from '../../core/form/rules';
import { isFirm } from '../../core/partner/isFirm';
import { paths } from '../../core/paths';
import { patchRegistration } from '../../core/store/flows';
import { store, useAppSelector } from '../../core/store/store';
import { ofPartner } from '../../core/store/typedText';
import { dmaInHand } from '../../core/store/users';
import { useT } from '../../core/text/text';
import { StepFrame } from '../../ui/form/StepFrame';
import { useKeptForm } from '../../ui/form/useFieldForm';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { Page } from '../../ui/kit/page/Page';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { InHand } from '../../ui/screens/InHand';
import { usePageReport } from '../../ui/screens/usePageReport';
import './adding.css';

const fields: Field[] = [
  {
    name: 'remark',
    kind: 'textarea',
    label: 'DMA Onboarding Reason *',
    trim: true,
    maxLength: 300,
    rules: [required('Please enter DMA Onboarding Reason'), maxLength(30, 'Maximum Length Exceeded')],
  },
];

/** The registration goes on where the partner's number or PAN was found to be blacklisted. */
function goOn({ remark }: Values) {
  // The reason is only stored here, as a part of the registration; this function sends no request
  // of its own.
  store.dispatch(patchRegistration({ dma_onboardong_reason: String(remark) }));
  // Read straight from the store, because `goOn` stands outside the components and can't use a
  // hook; the state is the one after the patch above.
  const { dmaFlow } = store.getState().users;
  // Three ways on: without an entered PAN the registration starts at `registerYourself`; with one,
  // a firm goes to `firmInfo` and anybody else to `addYourDetails`. A missing flow counts as no
  // PAN.
  if (!dmaFlow?.isPANEntered) return go(paths.registerYourself);
  go(isFirm(dmaFlow) ? paths.firmInfo : paths.addYourDetails);
}

/**
 * Shared by both branches of the screen, so the title and back button stay the same whether the
 * form is shown or not.
 */
const header = <PageHeader name="Blacklisted DMA Approval" back />;

/** Why somebody who was blacklisted should come back: a business head will read it. */
export default function BlacklistedDmaApprovalScreen() {
  // When this is falsy, the page shows its header and nothing to fill in, so no reason can be
  // entered for a partner who isn't marked.
  const isBlacklisted = useAppSelector(state => state.users.dmaFlow?.Is_blacklisted);
  const id = useAppSelector(state => dmaInHand(state.users));
  usePageReport('add_DMA_otp_page');
  return (
    <InHand id={id} exit={paths.teams}>
      {isBlacklisted ? <Reason /> : <Page header={header} />}
    </InHand>
  );
}

function Reason() {
  const t = useT();
  // The form is kept under a key that `ofPartner` makes for this text, unlike the plain
  // `useFieldForm` of the pages that ask for a number only.
  const form = useKeptForm(ofPartner('onboardingReason'), fields);
  return (
    <StepFrame
      form={form}
      fields={fields}
      header={header}
      intro={
        <p className="adding-band adding-warning">
          {t('Note: This is previously Blacklisted DMA. Do you wish to continue?')}
        </p>
      }
      buttons={<CooldownButton fill="outline" title="Back" noTimer onClick={() => returnTo(paths.teams)} />}
      proceed={goOn}
      proceedTitle="Continue with BUH approval"
    />
  );
}
