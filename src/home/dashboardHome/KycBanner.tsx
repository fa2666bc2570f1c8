/*
 * Draws the registration stage from the homepage record as one large button with a progress ring,
 * a message and an arrow. The ring needs a percentage, the message a text, and the arrow a next
 * screen that leadsOn accepts. A press goes to continueRegistration.
 */
import { confirmSignature } from '../../core/partner/signAgreement';
import { useAppSelector } from '../../core/store/store';
import { Role } from '../../core/tables/roles';
import { useT } from '../../core/text/text';
import { Icon } from '../../ui/kit/pictures/Icon';
import { ProgressRing } from '../../ui/kit/pictures/ProgressRing';
import { useSigned } from '../../ui/parts/partners/useSigned';
import { continueRegistration, leadsOn } from './continueRegistration';
import './KycBanner.css';

/** How far a new partner's registration is, and the way on. */
export function KycBanner() {
  const t = useT();
  const { user_details: user, homepage } = useAppSelector(state => state.users);
  const stage = homepage?.registerationstage;
  // Stands before the early return because hooks must run in the same order on each render, even
  // when no banner is shown.
  useSigned(confirmSignature);

  // String lets the flag match as 0 or '0'; a missing flag becomes 'undefined' and hides the
  // banner.
  if (!stage || !user?.roleType?.includes(Role.DMA) || String(user.migrate_flag) !== '0') return null;
  const { nextScreen, message, Is_expired_agreement } = stage;
  // -1 marks a missing percentage, so that a real 0 still draws the ring, with `0%` in it.
  const percentage = stage.percentage ?? -1;
  return (
    <button
      type="button"
      className={Is_expired_agreement ? 'kyc-banner expired' : 'kyc-banner'}
      aria-label={t('Complete KYC Process')}
      aria-disabled={!leadsOn(nextScreen)}
      onClick={continueRegistration}
    >
      {percentage >= 0 && (
        <ProgressRing
          sqSize={50}
          strokeWidth={5}
          percentage={percentage}
          value={`${percentage}%`}
          ringColor="#ffb020"
          ringBgColor="#ffffff4d"
          textColor="#fff"
        />
      )}
      {message && <span>{t(message)}</span>}
      {leadsOn(nextScreen) && <Icon name="next" />}
    </button>
  );
}
