import { go } from '../../core/address';
import { url } from '../../core/http/url';
import { paths } from '../../core/paths';
import { getDmaAbout } from '../../core/requests/teams';
import { useAppSelector } from '../../core/store/store';
import { useEnter } from '../../ui/screens/ScreenStack';
import { useReply } from '../../ui/screens/useReply';

/** What the server knows of the partner in hand. Without one there is nothing to be done here. */
export function useAboutInHand() {
  const dmaId = useAppSelector(state => state.users.dmaFlow?.dmaId);
  useEnter(() => {
    if (dmaId === undefined) go(paths.teams, { replace: true });
  });
  return useReply(getDmaAbout, dmaId !== undefined && { param: url`${dmaId}`, loader: false });
}
