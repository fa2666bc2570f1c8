import { go, place } from '../../core/address';
import { visitPage } from '../../core/device/browser';
import { ownAddress } from '../../core/device/ownAddress';
import { paths } from '../../core/paths';

/** Where a lender's page sends the user back to: the step that he left for it. */
export const returnAddress = () => ownAddress(paths.lenderSpecificFormRouter);

/**
 * Shows a page of the lender's that ends at the app's own address. In a browser it takes the app's place, and the app begins
 * anew with what the page has added to the address (`useHere().place.search`); on a phone the step is entered anew with it.
 * `home`: the address where the page ends, if that is not this device's own.
 */
export async function visitLender(url: string, home = ownAddress('/')) {
  let end = '';
  const how = await visitPage(url, address => {
    if (address.startsWith(home)) end = address;
    return end !== '';
  });
  if (how === 'ended') enterAnew(new URL(end).search);
  // Who takes a step back may find the app as he left it.
  if (how === 'left') addEventListener('pageshow', () => enterAnew(), { once: true });
  return how;
}

const enterAnew = (search = '') => go(paths.lenderSpecificFormRouter + search, { replace: true });

/** For a step that goes on: one that is shown again must not hear once more what the lender's page has said. */
export function forgetReturn() {
  const { path, search } = place.get();
  if (path === paths.lenderSpecificFormRouter && search) go(path, { replace: true });
}
