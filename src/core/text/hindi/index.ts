import type { Texts } from '../text';
import { applications } from './applications';
import { auth } from './auth';
import { bureau } from './bureau';
import { catalogue } from './catalogue';
import { common } from './common';
import { home } from './home';
import { insurance } from './insurance';
import { kyc } from './kyc';
import { leads } from './leads';
import { lenders } from './lenders';
import { realestate } from './realestate';
import { teams } from './teams';

/** A table for each room. What several say stands in `common`. */
export const texts: Texts = {
  ...common,
  ...auth,
  ...home,
  ...catalogue,
  ...leads,
  ...applications,
  ...lenders,
  ...bureau,
  ...kyc,
  ...teams,
  ...insurance,
  ...realestate,
};
