import { textOf } from '../text/words';
import { lenders } from './lenders';

/** The pictures by a part of a name, in small letters, as in the rows of `lenders`; the first that fits counts. */
const logos: (readonly [part: string, picture: string])[] = [
  ...lenders.flatMap(({ logo }) => (logo ? [logo] : [])),
  // Banks without a form in the app.
  ['axis', 'lender-axis-bank-icon'],
  ['icici', 'lender-icici-bank-icon'],
  ['idfc', 'lender-idfc-bank-icon'],
  ['baroda', 'lender-bank-of-baroda-icon'],
  ['chola', 'lender-chola-icon'],
  ['deutsche', 'lender-deutsche-bank-icon'],
  ['fullerton', 'lender-fullerton-icon'],
  ['punjab', 'lender-punjab-national-bank-icon'],
  ['yes', 'lender-yes-bank-icon'],
  ['shriram', 'lender-shriram-icon'],
  // What Fibe was called before.
  ['earlysalary', 'fibe'],
];

/** The picture of a lender or an insurer. */
export function lenderLogoPath(name?: string | null) {
  const logo = logos.find(([part]) => textOf(name).toLowerCase().includes(part));
  return logo ? `/images/icons/bank/${logo[1]}.png` : '/images/icons/leads/bank_icon_placeholder.svg';
}
