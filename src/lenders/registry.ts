/*
 * Ties each lender key to a function that imports that lender's form. Loading this map loads no
 * form: an import runs when its function is called, and a later call gets the module that is
 * already there. The type asks for exactly the keys of `LenderKey`, so a lender without a form
 * here doesn't compile.
 */
import type { LenderKey } from '../core/tables/lenders';
import type { LenderForm } from './lenderForm';

/**
 * A form has to be its module's default export.
 */
type Load = () => Promise<{ default: LenderForm }>;

/** The forms that the rows of `lenders` name. Each is fetched when it is opened. */
export const registry: Record<LenderKey, Load> = {
  // The paths are written out in full because a bundler splits off just those imports whose path
  // it can read.
  aadharHousing: () => import('./aadharHousing/aadharHousing'),
  abfl: () => import('./abfl/abfl'),
  abhfl: () => import('./abhfl/abhfl'),
  bajaj: () => import('./bajaj/bajaj'),
  bhanix: () => import('./bhanix/bhanix'),
  clix: () => import('./clix/clix'),
  dmi: () => import('./dmi/dmi'),
  fibe: () => import('./fibe/fibe'),
  hdfc: () => import('./hdfc/hdfc'),
  heroFincorp: () => import('./heroFincorp/heroFincorp'),
  incred: () => import('./incred/incred'),
  indifi: () => import('./indifi/indifi'),
  kotak: () => import('./kotak/kotak'),
  kreditbee: () => import('./kreditbee/kreditbee'),
  lendingkart: () => import('./lendingkart/lendingkart'),
  lnt: () => import('./lnt/lnt'),
  moneyTap: () => import('./moneyTap/moneyTap'),
  moneyView: () => import('./moneyView/moneyView'),
  motilalOswal: () => import('./motilalOswal/motilalOswal'),
  piramal: () => import('./piramal/piramal'),
  pnbHousing: () => import('./pnbHousing/pnbHousing'),
  prefr: () => import('./prefr/prefr'),
  tataCapital: () => import('./tataCapital/tataCapital'),
  unity: () => import('./unity/unity'),
};
