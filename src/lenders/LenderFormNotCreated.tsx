import { onCustomerPage } from '../core/lead/customerPage';
import { paths } from '../core/paths';
import { CenteredMessage } from '../ui/kit/page/CenteredMessage';
import { PageHeader } from '../ui/kit/page/PageHeader';

/** A customer who came by a link has nothing to go back to. */
export default function LenderFormNotCreated() {
  return (
    <div className="page">
      {!onCustomerPage() && <PageHeader back={paths.lenderSpecificInfo} />}
      <CenteredMessage message="Lender specific form not created" />
    </div>
  );
}
