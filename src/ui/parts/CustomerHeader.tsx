import { Logo } from '../kit/pictures/Logo';
import { LenderLogo } from './LenderLogo';
import '../kit/page/PageHeader.css';
import './CustomerHeader.css';

/** A customer has come by a link: there is nothing to go back to. */
export const CustomerHeader = ({ lender }: { lender?: string }) => (
  <header className="page-header customer-header">
    <Logo width={120} />
    {lender && <LenderLogo name={lender} />}
  </header>
);
