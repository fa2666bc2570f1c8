import type { ReactNode } from 'react';
import { Page } from '../ui/kit/page/Page';
import { Logo } from '../ui/kit/pictures/Logo';
import { useWide } from '../ui/kit/useWide';
import { GettingStartedSlider } from './GettingStartedSlider';
import './SignInPage.css';

/** The pages of signing in. On wide screens the slides stand beside them. */
export function SignInPage({ children }: { children: ReactNode }) {
  const wide = useWide();
  return (
    <Page bare className="sign-in">
      <div className="sign-in-step stack">
        {!wide && <Logo width={120} />}
        {children}
      </div>
      {wide && <GettingStartedSlider />}
    </Page>
  );
}
