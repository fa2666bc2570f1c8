import { place } from '../address';
import { paths } from '../paths';
import type { RootState } from '../store/store';

/** A customer goes on with his application on his own device, by a link and without signing in. */
export const onCustomerPage = () => place.get().path.startsWith(paths.customerLenderFormLink);

/**
 * A customer who works his own lead by a service link. The link's token is all that he has of a session, and it speaks for
 * whoever shared it: their dashboard is not for him, and there is no sign-in that he could go back to.
 */
export const cameByLink = ({ users }: Pick<RootState, 'users'>) => Boolean(users.user_details?.byLink);
