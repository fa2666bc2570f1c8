import { go } from '../core/address';
import { paths } from '../core/paths';
import { CooldownButton } from '../ui/kit/CooldownButton';
import { Page } from '../ui/kit/Page';
import { PageHeader } from '../ui/kit/PageHeader';
import './PolicyPage.css';

interface PolicyPageProps {
  headerTitle: string;
  /** The address of the document. */
  termsPara?: string;
  afterAcceptRedirect: string;
  /** Registering, the user has to agree; from the menu they only read. */
  needFooter?: boolean;
}

/** One of the firm's own web pages, which scrolls inside the screen. */
export function PolicyPage({ headerTitle, termsPara, afterAcceptRedirect, needFooter }: PolicyPageProps) {
  const accept = () => go(afterAcceptRedirect, { state: { direction: 'root' } });
  return (
    <Page
      bare
      className="policy"
      header={<PageHeader name={headerTitle} backButton needArrow needArrowOnClick={() => go(paths.home)} />}
      footer={needFooter && <CooldownButton expand="block" title="Agree & Continue" onClick={accept} />}
    >
      {termsPara && <iframe title="termsPara" src={termsPara} />}
    </Page>
  );
}
