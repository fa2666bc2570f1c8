/*
 * Shows the introduction slides and leads to the login. Skip and Get Started share one handler, so
 * either way the introduction is marked as seen in the store before the page changes.
 */
import { go } from '../core/address';
import { paths } from '../core/paths';
import { setGettingStarted } from '../core/store/oneTimeScreen';
import { useAppDispatch } from '../core/store/store';
import { CooldownButton } from '../ui/kit/buttons/CooldownButton';
import { Page } from '../ui/kit/page/Page';
import { GettingStartedSlider } from './GettingStartedSlider';

export default function GettingStartedScreen() {
  const dispatch = useAppDispatch();
  const finish = () => {
    dispatch(setGettingStarted(true));
    go(paths.login);
  };
  return (
    <Page bare footer={<CooldownButton expand="block" title="Get Started" onClick={finish} />}>
      <GettingStartedSlider onSkip={finish} />
    </Page>
  );
}
