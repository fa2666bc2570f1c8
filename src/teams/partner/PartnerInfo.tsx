/*
 * Shows when a partner was onboarded or rejected, his mobile number, and the ways to his profile
 * and signed agreement. Two sources of state meet here: `info.status` chooses the date and lets
 * managers see the agreement, while the bucket in the store's `dmaFlow` lets central operations
 * see it. The agreement's address is asked for only when its button is pressed.
 */
import { go } from '../../core/address';
import { openInAppBrowser } from '../../core/device/browser';
import { askHere } from '../../core/http/ask';
import { paths } from '../../core/paths';
import type { Id } from '../../core/records/common';
import type { DmaAbout, DmaInfo } from '../../core/records/partner';
import { getSignedAgreement } from '../../core/requests/agreement';
import { useAppSelector, useRole } from '../../core/store/store';
import { DmaStatus } from '../../core/tables/dmaStatus';
import { Role } from '../../core/tables/roles';
import { formatDate } from '../../core/text/dates';
import { useT } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { LeadInfo } from '../../ui/parts/leads/LeadInfo';

const managers: string[] = [Role.BM, Role.BUHOD, Role.BUH, Role.TC];

interface PartnerInfoProps {
  dmaId: Id;
  about: DmaAbout;
  info: DmaInfo;
}

/** Since when the partner is here, and the ways to his profile and his agreement. */
export function PartnerInfo({ dmaId, about, info }: PartnerInfoProps) {
  const t = useT();
  const role = useRole();
  // May be undefined when no partner is in the flow; the check for central operations then fails
  // and the button stays hidden.
  const bucket = useAppSelector(state => state.users.dmaFlow?.dmaCode);
  const status = textOf(info.status);
  // Falls back to 'NA' only when `formatDate` gives null or undefined; an empty string would be
  // shown as it is.
  const day = (date?: string) => formatDate(date, 'dd mmmm yyyy') ?? 'NA';
  // The role decides which value counts: a manager needs the partner's own status to be ACTIVE,
  // and the bucket doesn't matter to him.
  const maySeeAgreement =
    (managers.includes(role) && status === DmaStatus.ACTIVE) ||
    (role === Role.CENTRALOPS && bucket === DmaStatus.ESIGNAPPROVED);

  // Asks afresh on each press, and opens nothing when no reply comes back.
  const showAgreement = async () => {
    const reply = await askHere(getSignedAgreement, { data: { dma_id: dmaId } });
    if (reply) openInAppBrowser(reply.presignedUrl);
  };

  return (
    <LeadInfo
      title="DMA Info"
      rows={[
        status === DmaStatus.REJECTED ? ['Rejected on', day(info.rejected_on)] : ['Onboarded on', day(info.createdAt)],
        ['Mobile', textOf(about.mobile) || 'NA'],
      ]}
      seeProfile={() => go(paths.dmaAbout)}
    >
      {maySeeAgreement && (
        <button type="button" className="plain link" onClick={showAgreement}>
          {t('Signed Agreement')}
        </button>
      )}
    </LeadInfo>
  );
}
