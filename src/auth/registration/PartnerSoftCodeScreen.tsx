/*
 * Shows the soft code that ends a registration and offers the ways on from it. InHand wraps the
 * content with the id of the partner in hand; the code itself comes from the registration in the
 * store, where the terms page puts it before coming here. The flow decides the footer: a
 * blacklisted partner gets the approval note, others the buttons for their next steps. Both leave
 * through the same function.
 */
import { useSignal } from '../../core/base/signal';
import type { ApiResponse } from '../../core/http/client';
import { repliesAwaited } from '../../core/page/busy';
import { leaveRegistration } from '../../core/partner/leaveRegistration';
import { paths } from '../../core/paths';
import type { Id } from '../../core/records/common';
import { registrationInHand } from '../../core/store/flows';
import { useAppDispatch, useAppSelector } from '../../core/store/store';
import { dmaInHand, setDmaAbout } from '../../core/store/users';
import { useT } from '../../core/text/text';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { Page } from '../../ui/kit/page/Page';
import { Animation } from '../../ui/kit/pictures/Animation';
import { RedirectNote } from '../../ui/parts/RedirectNote';
import { InHand } from '../../ui/screens/InHand';
import { TryAgain } from '../../ui/screens/TryAgain';
import { usePageReport } from '../../ui/screens/usePageReport';
import { askForApproval } from './askForApproval';
import './PartnerSoftCodeScreen.css';

/** Managers see only the end of another one's code. */
const masked = (code: string) => `XXXXXXXXXXX${code.slice(11)}`;

/** Ends a registration with the code by which the new partner is known. */
export default function PartnerSoftCodeScreen() {
  const id = useAppSelector(state => dmaInHand(state.users));
  return (
    <InHand id={id} exit={paths.teams}>
      <SoftCode id={id} />
    </InHand>
  );
}

function SoftCode({ id }: { id?: Id }) {
  const t = useT();
  const dispatch = useAppDispatch();
  const { dmaId, Is_blacklisted } = useAppSelector(state => state.users.dmaFlow) ?? {};
  // A manager sees the code with its first 11 characters replaced: ABCDEFGHIJKLMN becomes eleven X
  // and LMN. Whoever registered himself sees it in full.
  const {
    finalSoftcode = '',
    entityType,
    dma_onboardong_reason,
  } = useAppSelector(state => registrationInHand(state.users)) ?? {};
  usePageReport('add_DMA_soft_code_page');

  // The footer's buttons and the approval note share this way out, so the partner's type is stored
  // as RegisteredAs whichever of them is used.
  const leave = (path: string) => {
    dispatch(setDmaAbout({ RegisteredAs: entityType }));
    leaveRegistration(id, path);
  };

  // With a dmaId a manager is at work, who returns to the teams or goes on with the partner's KYC;
  // a partner who registered himself can only go to his dashboard.
  const nextSteps = dmaId ? (
    <>
      <CooldownButton fill="outline" title="Continue Later" onClick={() => leave(paths.teams)} />
      <CooldownButton title="Proceed with KYC" onClick={() => leave(paths.kycWizard)} />
    </>
  ) : (
    <CooldownButton title="Start Earning Now" onClick={() => leave(paths.dashboard)} />
  );

  // This takes the place of the next steps, so a blacklisted partner is offered neither KYC nor
  // the dashboard. Asking again repeats the request with the same id and reason.
  const approval = (
    <ApprovalNote ask={() => askForApproval(id, dma_onboardong_reason)} leave={() => leave(paths.teams)} />
  );

  return (
    <Page footer={Is_blacklisted ? approval : nextSteps}>
      <div className="soft-code stack center">
        <div className="soft-code-picture">
          {!dmaId && <Animation name="confetti" size={190} loop />}
          <Animation name="tick" size={72} loop />
        </div>
        <h2>
          {t(
            dmaId
              ? 'DMA created successfully. Below generated is DMA’s Vantisel Code.'
              : 'Your Vantisel DMA Soft Code is created successfully!',
          )}
        </h2>
        <p className="soft-code-text">{dmaId ? masked(finalSoftcode) : finalSoftcode}</p>
        <p>{t('You can now Start using the app!')}</p>
        <p>{t('  Your Pelto Manager will reach out to you in 1-3 working days for a business discussion.')}</p>
        <section>
          <h3>{t('You now have access to:')}</h3>
          <ul>
            <li>{t('24*7 Help-desk Support')}</li>
            <li>{t('Training Videos & Webinars')}</li>
          </ul>
        </section>
        <p className="muted">
          {t('The Payout against disbursals will only be processed after Vantisel permanent code is created.')}
        </p>
      </div>
    </Page>
  );
}

/**
 * The note doesn't ask on its own when it appears: ask is called only to try again, as the terms
 * page has sent the first request already.
 */
interface ApprovalNoteProps {
  ask: () => void;
  leave: () => void;
}

/** Somebody who was blacklisted before can't go on until a business head has decided, who has to be asked for it. */
function ApprovalNote({ ask, leave }: ApprovalNoteProps) {
  const t = useT();
  // The terms page doesn't wait for the answer before it comes here, so a request may still be
  // under way. Offering to try again during that time would invite a second one.
  const waiting = useSignal(repliesAwaited) > 0;
  const answer = useAppSelector(state => state.users.dmaFlow?.blacklistedAPiRes) as ApiResponse | undefined;
  // A missing answer and one without a status are treated alike. While replies are awaited nothing
  // is shown; after that the user can try again, under the answer's own message or, if it has
  // none, the fixed one.
  if (!answer?.status)
    return waiting ? null : (
      <TryAgain message={answer?.message || 'The BUH could not be asked for approval.'} load={ask} />
    );

  return (
    <div className="center">
      <p>
        {t('Note:')} {answer.message && t(answer.message)}
      </p>
      <RedirectNote leave={leave} />
    </div>
  );
}
