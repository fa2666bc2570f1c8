import { go } from '../../core/address';
import { paths } from '../../core/paths';
import type { Id } from '../../core/records/common';
import { useEnter } from '../../ui/screens/ScreenStack';

/**
 * For a page about one customer: opened by its bare address, or again when the next check has begun, it is about nobody, and
 * the user begins with a customer.
 */
export const useCustomer = (leadId?: Id) =>
  useEnter(() => {
    if (!leadId) go(paths.checkCreditScore, { replace: true });
  });
