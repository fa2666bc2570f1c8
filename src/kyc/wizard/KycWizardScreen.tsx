/*
 * Leads a partner through the four KYC steps, or through a single one when opened to update
 * details. The step to show comes from the store, or from the opening parameters for an update. A
 * successful save moves the step in the store on, which renders the next form; after the bank step
 * a success page follows instead. Whether a partner id is in the flow decides the titles and where
 * the wizard leads when it is left.
 */
import { useState } from 'react';
import { go, returnTo } from '../../core/address';
import { isFirm } from '../../core/partner/isFirm';
import { paths } from '../../core/paths';
import { useAppDispatch, useAppSelector } from '../../core/store/store';
import { dmaInHand, setCustomSuccess, setKycStep } from '../../core/store/users';
import { useT } from '../../core/text/text';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { StepBand } from '../../ui/parts/steps/StepBand';
import { InHand } from '../../ui/screens/InHand';
import { useGiven } from '../../ui/screens/ScreenStack';
import { usePageReport } from '../../ui/screens/usePageReport';
import { address } from './address';
import { bank } from './bank';
import { basicInfo } from './basicInfo';
import { documents } from './documents';
import { KycIntro } from './KycIntro';
import { KycStepForm } from './KycStepForm';

/**
 * The order must match the names in `placeOf`, since a place found there is used as an index here.
 * The bank has to stay last, as `next` ends the wizard after it.
 */
export const steps = [basicInfo, documents, address, bank];

/** "KYC3" is the third step. Any other text names none: there the introduction shows. */
const placeOf = (step = '') => ['KYC1', 'KYC2', 'KYC3', 'KYC4'].indexOf(step);

interface Opening {
  from?: 'dashboard' | 'update-details';
  title?: string;
  nextScreen?: string;
}

/** A partner's way from his registration to his first payout, walked by himself or by his manager. */
export default function KycWizardScreen() {
  const id = useAppSelector(state => dmaInHand(state.users));
  usePageReport('add_DMA_kyc_page');
  return (
    <InHand id={id} exit={paths.teams}>
      <Wizard />
    </InHand>
  );
}

function Wizard() {
  const t = useT();
  const dispatch = useAppDispatch();
  const { from, title, nextScreen } = useGiven<Opening>();
  const stored = useAppSelector(state => state.users.kycStep);
  const forPartner = useAppSelector(state => Boolean(state.users.dmaFlow?.dmaId));
  const firm = useAppSelector(state => isFirm(state.users.dmaAbout));
  // Lives only as long as this screen does. It lets "KYC1" from the dashboard show the form
  // instead of the introduction, and turns the header's way back into a way to close.
  const [begun, setBegun] = useState(false);

  const updates = from === 'update-details';
  const exit = forPartner ? paths.teams : paths.home;
  const leave = (to: string) => go(to, { replace: true });
  // An update returns to the page of details; otherwise the exit replaces the current address.
  const close = () => void (updates ? returnTo(paths.dmaUpdateDetails) : leave(exit));

  const start = () => {
    setBegun(true);
    dispatch(setKycStep('KYC1'));
  };

  // For example, a stored "KYC3" gives 2, the address step, while a missing step gives -1 and
  // leads to the introduction.
  const at = placeOf(updates ? nextScreen : stored);
  // Only an opening from the dashboard at the first step still needs the introduction. Later steps
  // skip it, as `at` is then above 0.
  const isIntroduced = begun || updates || from !== 'dashboard';
  if (at < 0 || (at === 0 && !isIntroduced)) return <KycIntro start={start} close={close} />;

  // `at` lies between 0 and 3 here, so the fallback only satisfies the type. The form below is
  // keyed by the step's name and so starts afresh with each step.
  const step = steps[at] ?? basicInfo;

  const end = () => {
    const message = t('Your KYC has been Submitted Successfully');
    const redirectTo = forPartner ? paths.addProposedPayout : paths.home;
    dispatch(setCustomSuccess({ type: 'KYCSUCCESS', message, redirectTo }));
    leave(paths.customSuccess);
  };

  // An update ends after its one step and leaves the stored step alone. Otherwise the names count
  // from 1 and the places from 0: from place 0 the next is "KYC2". The bank returns earlier, so no
  // "KYC5" is ever stored.
  const next = () => {
    if (updates) return close();
    if (step === bank) return end();
    dispatch(setKycStep(`KYC${at + 2}`));
  };

  const whole = forPartner ? 'DMA KYC' : 'KYC';
  const submit = step === bank ? 'Proceed' : 'Continue';
  return (
    <div className="page">
      <PageHeader name={updates ? title : whole} back={!begun && close} close={begun && close} />
      {!updates && (
        <StepBand
          text={step === basicInfo && firm ? 'Authorised Signatory Info' : step.title}
          step={at + 1}
          of={steps.length}
        />
      )}
      <KycStepForm
        key={step.name}
        step={step}
        proceedTitle={updates ? 'Update' : submit}
        next={next}
        leave={() => leave(exit)}
      />
    </div>
  );
}
