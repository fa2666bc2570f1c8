/*
 * Confirms an updated portfolio with a fixed message and leads on to lender selection, or back to
 * the dashboard; it reads no state and sends no request.
 */
import { go } from '../../core/address';
import { paths } from '../../core/paths';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { CenteredMessage } from '../../ui/kit/page/CenteredMessage';
import { Page } from '../../ui/kit/page/Page';
import { PageHeader } from '../../ui/kit/page/PageHeader';

export default function PortfolioStatusScreen() {
  return (
    <Page
      header={<PageHeader name="Portfolio Status" back={() => go(paths.dashboard)} />}
      footer={<CooldownButton title="Submit" onClick={() => go(paths.lenderSelection)} />}
    >
      <CenteredMessage message="Portfolio updated successfully" />
    </Page>
  );
}
