import { onCustomerPage } from '../core/lead/customerPage';
import { paths } from '../core/paths';
import { CenteredMessage } from '../ui/kit/page/CenteredMessage';
import { PageHeader } from '../ui/kit/page/PageHeader';

/** A customer has come by a link: there is nothing to go back to. */
export default function LenderFormNotCreated() {
  return (
    <div className="page">
      {!onCustomerPage() && <PageHeader backButton needArrow backTo={paths.lenderSpecificInfo} />}
      <CenteredMessage message="Lender specific form not created" />
    </div>
  );
}
