/*
 * Fills the page with one translated message, announced as an alert, and on request an OK button
 * below it.
 */
import { go } from '../../core/address';
import { paths } from '../../core/paths';
import { useT } from '../../core/text/text';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { Page } from '../../ui/kit/page/Page';
import { CustomerHeader } from '../../ui/parts/CustomerHeader';
import './revoke.css';

/**
 * The click handler matters only together with the button, which is hidden by default. Without a
 * handler of the caller's own, OK leads to the home page.
 */
interface RevokeMessagePanelProps {
  message: string;
  showRedirectButton?: boolean;
  onOkClick?: () => void;
}

/** Why a consent can't be revoked, in place of the whole page. */
export function RevokeMessagePanel(props: RevokeMessagePanelProps) {
  const { message, showRedirectButton = false, onOkClick = () => go(paths.home) } = props;
  return (
    <Page header={<CustomerHeader />}>
      <div className="revoke-message refused">
        <h1 role="alert">{useT()(message)}</h1>
        {showRedirectButton && <CooldownButton title="OK" onClick={onOkClick} />}
      </div>
    </Page>
  );
}
