import { go } from '../../core/address';
import { paths } from '../../core/paths';
import type { DmaFlow } from '../../core/records/partner';
import { moveDma } from '../../core/store/flows';
import { store } from '../../core/store/store';
import { setCustomSuccess } from '../../core/store/users';
import { DmaStatus } from '../../core/tables/dmaStatus';
import { t } from '../../core/text/text';

/** Says that somebody was invited, and goes on. */
export function invitationSent(redirectTo: string) {
  const message = `${t('Invitation Sent Successfully')} !`;
  store.dispatch(setCustomSuccess({ type: 'DMAINVITESUCCESS', message, redirectTo }));
  go(paths.customSuccess, { replace: true });
}

/** Says that a member of the user's own team was invited, who stands among the invitees from now on. */
export function memberInvited(more?: DmaFlow) {
  store.dispatch(moveDma({ dmaCode: DmaStatus.INVITED, title: 'Invitees', ...more }));
  invitationSent(paths.inviteeList);
}
