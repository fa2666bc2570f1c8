import { cameByLink } from '../core/lead/customerPage';
import type { RootState } from '../core/store/store';

/** The address to verify next: the firm's first. Flags and addresses that the server left out ask for nothing. */
export function emailToVerify({ users }: RootState): 'firm' | 'own' | undefined {
  // A customer's record is that of whoever shared his link.
  if (cameByLink({ users })) return undefined;
  const { is_firm_email_verified, firm_email, is_email_verified, email } = users.homepage?.email_verification ?? {};
  if (is_firm_email_verified === false && typeof firm_email === 'string') return 'firm';
  return is_email_verified === false && typeof email === 'string' ? 'own' : undefined;
}
