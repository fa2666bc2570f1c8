import { textOf } from '../text/words';

/** By a part of the lender's name, in small letters; the first that fits counts. */
const logos = [
  ['hdfc', 'lender-hdfc-bank-icon'],
  ['axis', 'lender-axis-bank-icon'],
  ['bajaj', 'lender-bajaj-finance-icon'],
  ['icici', 'lender-icici-bank-icon'],
  ['idfc', 'lender-idfc-bank-icon'],
  ['aditya', 'lender-aditya-birla-icon'],
  ['baroda', 'lender-bank-of-baroda-icon'],
  ['chola', 'lender-chola-icon'],
  ['deutsche', 'lender-deutsche-bank-icon'],
  ['fullerton', 'lender-fullerton-icon'],
  ['kotak', 'lender-kotak-mahindra-bank-icon'],
  ['piramal', 'lender-piramal-icon'],
  ['punjab', 'lender-punjab-national-bank-icon'],
  ['yes', 'lender-yes-bank-icon'],
  ['tata', 'lender-tata-icon'],
  ['shriram', 'lender-shriram-icon'],
  ['fibe', 'fibe'],
  ['earlysalary', 'fibe'],
] as const;

/** The picture of a lender or an insurer. */
export function lenderLogoPath(name?: string | null) {
  const logo = logos.find(([part]) => textOf(name).toLowerCase().includes(part));
  return logo ? `/images/icons/bank/${logo[1]}.png` : '/images/icons/leads/bank_icon_placeholder.svg';
}
