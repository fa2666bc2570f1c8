import type { ReactNode } from 'react';
import { useRole } from '../../core/store/store';
import { isCentralOps } from '../../core/tables/roles';
import { Page } from '../../ui/kit/page/Page';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { useWide } from '../../ui/kit/useWide';
import { VerificationProgress } from '../VerificationProgress';
import './agreement.css';

interface EFrankingPageProps {
  /** What the button does binds the firm: only central operations get it. */
  button: ReactNode;
  children: ReactNode;
}

/** The second half of a verification: the agreement gets its stamp and goes out. */
export function EFrankingPage({ button, children }: EFrankingPageProps) {
  const wide = useWide();
  const offered = isCentralOps(useRole()) && button;
  return (
    <Page
      header={
        <>
          <PageHeader back />
          <VerificationProgress step={2} />
        </>
      }
      footer={!wide && offered}
    >
      <div className="agreement-state narrow">
        {children}
        {wide && offered}
      </div>
    </Page>
  );
}
