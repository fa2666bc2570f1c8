import { CenteredMessage } from '../ui/kit/page/CenteredMessage';

export default function LenderFormNotCreated() {
  return <CenteredMessage message="Lender specific form not created" />;
}
