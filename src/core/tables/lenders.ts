import type { LenderSpecificDetails } from '../records/application';
import type { Id } from '../records/common';
import { settings } from '../settings';
import { toLower } from '../text/words';
import { inApp, type Next, outside, type Roads } from './lenderRoads';
import { ProductCategory } from './products';

/** What may differ from lender to lender. A row names only what is otherwise than usual; its roads are else those of `inApp`. */
interface Habits extends Roads {
  /**
   * The page of a lead asks for news of the application that it was opened with: "forApp" shows them, "forServers" has them sent
   * to the CRM. A lender that can't be asked has all its news here.
   */
  news?: 'forApp' | 'forServers' | { journeyUrl: string };
  /** What a lead's page shows of the news: the lender's own "stage", its "terms" as well, or a status with a "remark". */
  tells?: 'stage' | 'terms' | 'remark';
  /** A lead's page asks the lender for the address where the customer goes on. */
  hasJourney?: true;
  /** A lead's page asks the lender where the customer does what is still missing. */
  hasPendingSteps?: true;
  /** The partner's own link to the lender's personal loans. */
  partnerLink?: readonly [name: string, link: string];
  /** The servers write the manager's e-mail address where other lenders have his branch. */
  hasManagerMail?: true;
  /** For these kinds of loan a lead's page leads to the customer's code, whatever is due. */
  codeFromLeadPage?: readonly number[];
  /** What the user reads where the lender, asked whether it serves the customer's pin code, refuses without a reason. */
  pincodeRefusal?: string;
  /** The step that the road "lastStep" leads to. There the lender may ask for more once it has the application. */
  lastStep?: `step${number}`;
  /** For this kind of loan the lender's form saves nothing: it begins anew as long as the lender has given no number. */
  unsavedFor?: number;
  /** With the flag 6 an application goes on at the lender's own pages: see `piramalJourney`. */
  handsOver?: true;
}

/** A lender that has a form in the app. What its form does otherwise than others is said there: see `LenderForm`. */
interface Row extends Partial<Habits> {
  /** The name as the servers write it, in capitals or not. */
  name: string;
  /** The CRM's `lender_id`. A lender with two names has a row for each. */
  id: number;
  /** The folder of the lender's form in `src/lenders`. */
  form: string;
  /** What the form sends as `lender_name`: the lender and, where it matters, the loan. Without any it sends the `name`. */
  codes: readonly string[];
  /** A picture in `public/images/icons/bank`. All names with this part, in small letters, have it: insurers' as well. */
  logo?: readonly [part: string, picture: string];
  /** Habits that hold only where the servers write the `name` exactly like this. */
  exactly?: Partial<Habits>;
  /** For this kind of loan the lender's news hold an offer, also where the servers write more than the `name`. */
  offersFor?: number;
  /** The lender keeps the record of its form itself. */
  keepsForm?: true;
  /** What the steps of the lender's form call the numbers of a saved record. */
  savedAs?: { readonly [Name in keyof LenderSpecificDetails]?: string };
}

const {
  PERSONAL_LOAN: personal,
  BUSINESS_LOAN: business,
  HOME_LOAN: home,
  LOAN_AGAINST_PROPERTY: property,
} = ProductCategory;

const managerFor = (...of: number[]): Next => ({ of, next: 'manager', others: 'newForm' });

const bajaj = { form: 'bajaj', codes: ['bajaj', 'bajaj_bl_lap'], unsavedFor: business } as const;
const bhanix = { id: 1353, form: 'bhanix', codes: ['bhanix_finance'] } as const;
const piramal = { id: 603, form: 'piramal', codes: [] } as const;
const pnbHousing = { id: 1283, form: 'pnbHousing', codes: ['pnb_hl_lap'], keepsForm: true } as const;

/** One row a lender: all that the app knows of it outside of its form. */
const rows = [
  { name: 'Aadhar Housing Finance Ltd', id: 1054, form: 'aadharHousing', codes: ['aadhar_hl'] },
  {
    name: 'Aditya Birla Finance Ltd.',
    id: 568,
    form: 'abfl',
    codes: ['abfl_bl', 'abfl_pl'],
    logo: ['aditya', 'lender-aditya-birla-icon'],
    news: 'forApp',
    hasJourney: true,
    afterCode: managerFor(personal, business, home, property),
    exactly: { manager: managerFor(business, property), partnerLink: ['ABFL Link', settings.ABFL_PL] },
  },
  { name: 'Aditya Birla Housing Finance', id: 2001, form: 'abhfl', codes: ['abhfl'], news: 'forApp' },
  { name: 'Bajaj Finance Growth', id: 656, ...bajaj, news: 'forApp', exactly: { tells: 'terms' } },
  {
    name: 'Bajaj Finance Ltd.',
    id: 581,
    ...bajaj,
    logo: ['bajaj', 'lender-bajaj-finance-icon'],
    afterCode: 'newForm',
  },
  { name: 'Bajaj Finance Prime', id: 657, ...bajaj, news: 'forApp', exactly: { tells: 'stage' } },
  {
    name: 'Bhanix Finance',
    ...bhanix,
    news: 'forApp',
    afterCode: 'newForm',
    exactly: { manager: 'newForm', partnerLink: ['Bhanix Finance Link', settings.BHANIX_PL] },
  },
  { name: 'CASHe', ...bhanix, exactly: { manager: 'newForm' } },
  {
    name: 'Clix Capital',
    id: 2009,
    form: 'clix',
    codes: ['clix_lap'],
    news: 'forApp',
    exactly: { manager: managerFor(business, property) },
  },
  {
    name: 'DMI Finance',
    id: 1359,
    form: 'dmi',
    codes: ['dmi_bl'],
    news: { journeyUrl: settings.DMI_BL },
  },
  {
    name: 'DMI Housing',
    id: 1301,
    form: 'dmi',
    codes: ['dmi_hl_lap'],
    news: 'forApp',
    afterCode: managerFor(personal, business, home, property),
  },
  {
    name: 'Fibe',
    id: 1056,
    form: 'fibe',
    codes: ['fibe_pl'],
    logo: ['fibe', 'fibe'],
    afterCode: 'newForm',
    exactly: { manager: 'newForm', partnerLink: ['Fibe Link', settings.FIBE_PL] },
  },
  {
    name: 'HDFC Bank',
    id: 503,
    form: 'hdfc',
    codes: ['hdfc_pl_bl'],
    logo: ['hdfc', 'lender-hdfc-bank-icon'],
    news: 'forApp',
    afterCommonForm: { of: [personal, business], next: 'manager', others: 'code' },
    exactly: { done: 'lastStep', lastStep: 'step9', pincodeRefusal: 'HDFC Bank does not serve this pin code' },
  },
  { name: 'Hero FinCorp', id: 594, form: 'heroFincorp', codes: ['hfcl_pl'], news: 'forApp' },
  {
    name: 'InCred Financial Services Ltd.',
    id: 595,
    form: 'incred',
    codes: ['incred'],
    news: 'forApp',
    exactly: { partnerLink: ['INCRED Link', settings.INCRED_PL] },
  },
  {
    name: 'INDIFI',
    id: 576,
    form: 'indifi',
    codes: ['indifi_bl'],
    news: 'forApp',
    offersFor: business,
  },
  {
    name: 'Kotak Mahindra Bank Limited',
    id: 84,
    form: 'kotak',
    codes: ['kotak'],
    logo: ['kotak', 'lender-kotak-mahindra-bank-icon'],
    news: 'forApp',
  },
  { name: 'KreditBee', id: 596, form: 'kreditbee', codes: ['kreditbee'], afterCode: 'newForm' },
  {
    name: 'L&T Finance',
    id: 1049,
    form: 'lnt',
    codes: ['lnt_hl'],
    // Only home loans go on in the app.
    ...outside,
    exactly: {
      commonForm: { of: [home], next: 'commonForm', others: 'code' },
      manager: { of: [home], next: 'manager', others: 'code' },
      ownForm: { of: [home], next: 'savedForm', others: 'code' },
      done: { of: [home], next: 'done', others: 'code' },
      unknown: { of: [home], next: 'nothing', others: 'code' },
      afterCode: { of: [personal, home, property], next: 'manager', others: 'serverForm' },
      afterManager: 'serverForm',
      codeFromLeadPage: [personal],
    },
  },
  {
    name: 'LendingKart Finance Ltd.',
    id: 578,
    form: 'lendingkart',
    codes: ['lendingkart'],
    news: 'forApp',
    afterCode: 'newForm',
  },
  {
    name: 'MoneyTap',
    id: 598,
    form: 'moneyTap',
    codes: ['moneytap'],
    hasPendingSteps: true,
    afterCode: 'newForm',
    exactly: { manager: 'newForm' },
  },
  {
    name: 'Moneyview',
    id: 599,
    form: 'moneyView',
    codes: ['moneyview'],
    news: 'forServers',
    afterCode: 'newForm',
    exactly: { manager: 'newForm' },
  },
  {
    name: 'Motilal Oswal',
    id: 1327,
    form: 'motilalOswal',
    codes: ['motilal_hl', 'motilal_lap'],
    news: 'forApp',
    afterCode: 'newForm',
    exactly: { tells: 'remark', hasManagerMail: true },
  },
  { name: 'Piramal Capital', ...piramal, logo: ['piramal', 'lender-piramal-icon'] },
  {
    name: 'Piramal Finance',
    ...piramal,
    exactly: {
      ownForm: { of: [home, property], next: 'serverForm', others: 'savedForm' },
      afterManager: { of: [home, property], next: 'serverForm', others: 'newForm' },
      codeFromLeadPage: [home, property],
      handsOver: true,
    },
  },
  { name: 'pnb Housing', ...pnbHousing },
  { name: 'PNB Housing Finance Limited', ...pnbHousing, ...outside, news: 'forApp' },
  {
    name: 'Prefr',
    id: 1354,
    form: 'prefr',
    codes: ['prefr_pl'],
    hasJourney: true,
    afterCode: 'newForm',
  },
  {
    name: 'Tata Capital',
    id: 580,
    form: 'tataCapital',
    codes: ['tata_bl', 'tata_hl_lap', 'tata_pl'],
    logo: ['tata', 'lender-tata-icon'],
    news: 'forApp',
    savedAs: {
      lead_id: 'lead_id',
      lender_id: 'lender_id',
      tata_lead_id: 'lead_no',
      tataApplicationId: 'lead_no',
      tata_webtopNo: 'webtop_no',
      req_irr: 'roi',
      OpportunityId: 'opportunity_id',
    },
  },
  { name: 'Unity Small Finance Bank', id: 1346, form: 'unity', codes: ['unity_pl'] },
] as const satisfies readonly Row[];

export type LenderKey = (typeof rows)[number]['form'];
export type LenderCode = (typeof rows)[number]['codes'][number];

interface Lender extends Row {
  form: LenderKey;
  codes: readonly LenderCode[];
}

export const lenders: readonly Lender[] = rows;

/** The lender whose form serves this `lender_id`, if there is one. */
export const lenderWith = (lenderId?: Id) => lenders.find(({ id }) => String(id) === String(lenderId));

/** What is known of a lender by its name. */
export function lenderNamed(name: unknown): Habits {
  const lender = lenders.find(known => toLower(known.name) === toLower(name));
  return lender ? { ...inApp, ...lender, ...(lender.name === name && lender.exactly) } : outside;
}
