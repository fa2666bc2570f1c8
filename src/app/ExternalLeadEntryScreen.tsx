import { go } from '../core/address';
import { leadDetailsPath } from '../core/lead/leadDetailsPath';
import { openLead } from '../core/store/lead';
import { store } from '../core/store/store';
import { changeToken } from '../core/store/users';
import { useT } from '../core/text/text';
import { EntryCover } from '../ui/parts/EntryCover';
import { useEnter, useHere } from '../ui/screens/ScreenStack';
import { useAfter } from '../ui/screens/useAfter';

/** The outside lead system opens one lead here, with a token that it got for its user. */
export default function ExternalLeadEntryScreen() {
  const t = useT();
  const { id = '', token = '' } = useHere().params;

  useEnter(() => void store.dispatch(changeToken(token)));
  useAfter(3000, () => {
    store.dispatch(openLead({ leadId: id, from: 'corvane' }));
    go(leadDetailsPath(store.getState()), { replace: true });
  });

  return <EntryCover message={t('Please wait while we are proceeding you to the next step...')} />;
}
