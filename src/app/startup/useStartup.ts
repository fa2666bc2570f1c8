import { useEffect } from 'react';
import { setAuthHeader } from '../../core/http/client';
import { webView } from '../../core/store/app';
import { useAppDispatch, useAppSelector } from '../../core/store/store';

/** What the app does beside its screens, for as long as the page lives. */
export function useStartup() {
  const dispatch = useAppDispatch();
  const token = useAppSelector(state => state.users.user_details?.access_token);

  useEffect(() => {
    // Signing out clears the header itself.
    if (token) setAuthHeader(token);
  }, [token]);

  useEffect(() => {
    dispatch(webView(window.innerWidth > 768));
  }, [dispatch]);
}
