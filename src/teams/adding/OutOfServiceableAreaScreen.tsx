/*
 * Tells the user that the chosen pin code can't be served and ends the registration. Two cases are
 * told apart from the store: a user who registered himself, whose account is deactivated when the
 * page opens, and a user who is adding a partner, whose own account is left alone. The Close
 * button follows the same distinction.
 */
import { useEffect } from 'react';
import { leaveRegistration } from '../../core/partner/leaveRegistration';
import { paths } from '../../core/paths';
import { deactivateUser } from '../../core/requests/home';
import { signOut } from '../../core/session';
import { settings } from '../../core/settings';
import { registrationInHand } from '../../core/store/flows';
import { useAppDispatch, useAppSelector } from '../../core/store/store';
import { dmaInHand, type UsersState } from '../../core/store/users';
import { useT } from '../../core/text/text';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { Page } from '../../ui/kit/page/Page';
import { Animation } from '../../ui/kit/pictures/Animation';
import { useExitWithout } from '../../ui/screens/useExitWithout';
import { usePageReport } from '../../ui/screens/usePageReport';
import './adding.css';

/** Whether the signed-in user has just registered himself. Nobody else may lose his account here. */
const hasRegistered = (users: UsersState) =>
  !users.dmaFlow?.dmaId && Boolean(users.dmaFlow?.isOgl && registrationInHand(users)?.finalSoftcode);

/** A registration ends where nobody can be served. */
export default function OutOfServiceableAreaScreen() {
  const t = useT();
  const dispatch = useAppDispatch();
  const id = useAppSelector(state => dmaInHand(state.users));
  // Can't be true together with `isAdding`: `hasRegistered` asks for a flow without `dmaId`, and
  // `isAdding` for one with it. It also wants `isOgl` and a `finalSoftcode` in the registration.
  const isOwn = useAppSelector(state => hasRegistered(state.users));
  const isAdding = useAppSelector(state => Boolean(state.users.dmaFlow?.dmaId));
  usePageReport('add_DMA_soft_code_page');

  // One of the two cases has to hold for the page to make sense; with neither, home is the way
  // out.
  useExitWithout(isOwn || isAdding, paths.home);
  // Runs on opening, not on Close, so leaving the page by another way doesn't spare the account.
  // The check on `isOwn` is what keeps a manager who adds a partner from deactivating himself.
  useEffect(() => {
    if (isOwn) dispatch(deactivateUser());
  }, [dispatch, isOwn]);

  // With `dmaId` 12 in the flow, `isAdding` is true and Close leaves that registration while the
  // user stays signed in. Without a `dmaId` it signs out.
  const close = () => (isAdding ? leaveRegistration(id) : signOut());

  return (
    <Page footer={<CooldownButton title="Close" onClick={close} />}>
      <div className="stack center narrow">
        <div className="adding-end">
          <Animation name="confetti" size={190} loop />
          <Animation name="tick" size={72} loop />
        </div>
        <h2 className="adding-warning">{t("The selected Pin Code is out of Quillmere's serviceable location.")}</h2>
        <h2 className="adding-warning">
          {t('Kindly contact our Help-desk - ')}
          {settings.HELPDESK_PHONE_NUMBER}
        </h2>
      </div>
    </Page>
  );
}
