import { place } from '../address';
import { paths } from '../paths';

/** A customer goes on with his application on his own device, by a link and without signing in. */
export const onCustomerPage = () => place.get().path.startsWith(paths.customerLenderFormLink);
