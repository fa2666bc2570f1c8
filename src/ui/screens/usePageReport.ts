import { useEffect, useRef } from 'react';
import { analyticsUser, type PageEvent, reportPage } from '../../core/reports/analytics';
import { useAppSelector } from '../../core/store/store';
import { useShown } from './ScreenStack';

/** Reports that a screen is seen: once, and again when what is known of the user has changed. */
export function usePageReport(event: PageEvent) {
  const shown = useShown();
  const user = useAppSelector(state => JSON.stringify(analyticsUser(state)));
  const reported = useRef<string>(null);
  useEffect(() => {
    if (!shown || reported.current === `${user}`) return;
    reported.current = `${user}`;
    reportPage(event);
  }, [shown, user, event]);
}
