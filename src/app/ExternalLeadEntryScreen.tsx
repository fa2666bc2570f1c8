import { go } from '../core/address';
import { leadDetailsPath } from '../core/lead/leadDetailsPath';
import { openLead, setLinkToken } from '../core/store/lead';
import { store, useAppSelector } from '../core/store/store';
import { isSignedIn, setToken } from '../core/store/users';
import { EntryCover } from '../ui/parts/EntryCover';
import { useEnter, useHere } from '../ui/screens/ScreenStack';
import { useAfter } from '../ui/screens/useAfter';

/**
 * The outside lead system opens one lead here, with a token that it got for its user. In its frame that is all there is of a
 * session; whoever is signed in stays who he is.
 */
export default function ExternalLeadEntryScreen() {
  const { id = '', token = '' } = useHere().params;

  const isFrame = useAppSelector(({ users }) => !isSignedIn(users));

  useEnter(() => {
    if (isFrame) store.dispatch(setToken(token));
  });
  useAfter(3000, () => {
    store.dispatch(openLead({ leadId: id, from: 'corvane' }));
    if (!isFrame) store.dispatch(setLinkToken(token));
    go(leadDetailsPath(store.getState()), { replace: true });
  });

  return <EntryCover message="Please wait while we are proceeding you to the next step..." />;
}
