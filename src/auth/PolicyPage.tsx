import { useTransition } from 'react';
import { useT } from '../core/text/text';
import { CooldownButton } from '../ui/kit/CooldownButton';
import { Page } from '../ui/kit/Page';
import { PageHeader } from '../ui/kit/PageHeader';
import './PolicyPage.css';

interface PolicyPageProps {
  headerTitle: string;
  frameTitle: string;
  /** The address of the document. */
  address?: string;
  back: () => void;
  /** Registering, the user has to agree, once; from the menu they only read. */
  agree?: () => unknown;
}

/** One of the firm's own web pages, which scrolls inside the screen. */
export function PolicyPage({ headerTitle, frameTitle, address, back, agree }: PolicyPageProps) {
  const t = useT();
  const [agreeing, start] = useTransition();
  const agreeOnce = () =>
    start(async () => {
      await agree?.();
    });
  return (
    <Page
      bare
      className="policy"
      header={<PageHeader name={headerTitle} backButton needArrow needArrowOnClick={back} />}
      footer={
        agree && <CooldownButton expand="block" title={t('Agree & Continue')} disabled={agreeing} onClick={agreeOnce} />
      }
    >
      {address && <iframe title={frameTitle} src={address} />}
    </Page>
  );
}
