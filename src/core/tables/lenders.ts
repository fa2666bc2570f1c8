import type { Id } from '../records/common';
import { settings } from '../settings';
import { textOf } from '../text/words';
import { inApp, type Next, outside, type Roads } from './lenderRoads';
import { ProductCategory } from './products';

/** What one lender does otherwise than others. Its roads are those of `inApp` as long as it names no other ones. */
interface Habits extends Roads {
  /** The app's lead details ask for news of an application that the lender has. One tells only the servers; one can't be asked. */
  news?: 'forApp' | 'forServers' | { journeyUrl: string };
  /** What its news hold, and the lead's details show. "terms" come with the "stage"; a "remark" comes with a status. */
  tells?: 'stage' | 'terms' | 'remark';
  /** It is asked where a customer goes on whose application it has. */
  hasJourney?: true;
  /** It is asked for what a customer has still to do there. */
  hasPendingSteps?: true;
  /** The partner's own link to its personal loans, and what the link is called. */
  partnerLink?: readonly [name: string, link: string];
  /** The servers write its manager's e-mail address in the place of his branch. */
  hasManagerMail?: true;
  /** From a lead's details its applications for these kinds of loan always go on with the customer's code. */
  codeFirst?: readonly number[];
  /** It says whether it serves the customer's pin code before an application goes on. This is what the user reads where it gives no reason. */
  pincodeRefusal?: string;
  /** Of its form: the step that "lastStep" opens, where it may want to know more once it has the application. */
  lastStep?: `step${number}`;
  /** After the last stage, with the flag 6, the application goes on at the lender's pages: see `piramalJourney`. */
  handsOver?: true;
}

/** A lender that has a form in the app. All that isn't said of it here is said in its `LenderForm`. */
interface Row extends Partial<Habits> {
  /** What the servers call it. It is known in any case; see `exactly`. */
  name: string;
  /** The CRM's `lender_id`. */
  id: number;
  /** The folder of its form in `src/lenders`. Lenders of one house may share it. */
  form: string;
  /** What the form sends as `lender_name`: the lender and, where it matters, the loan. Without any: the `name`. */
  codes: readonly string[];
  /** A picture in `public/images/icons/bank`, and a part of a name, in small letters: all whose names have it get the picture. */
  logo?: readonly [part: string, picture: string];
  /** Holds only where the servers write the name just as it stands here. */
  exactly?: Partial<Habits>;
  /** The kind of loan, a `ProductCategory`, for which its news hold an offer; also where its name is only a part of the servers'. */
  offersFor?: number;
  /** It keeps the record of its form itself. */
  keepsForm?: true;
  /** What its steps call the numbers that the servers have saved. */
  savedAs?: Readonly<Record<string, string>>;
}

const {
  PERSONAL_LOAN: personal,
  BUSINESS_LOAN: business,
  HOME_LOAN: home,
  LOAN_AGAINST_PROPERTY: property,
} = ProductCategory;

const managerFor = (...of: number[]): Next => ({ of, next: 'manager', others: 'newForm' });

const bajaj = { form: 'bajaj', codes: ['bajaj', 'bajaj_bl_lap'] } as const;
const bhanix = { id: 1353, form: 'bhanix', codes: ['bhanix_finance'] } as const;
const piramal = { id: 603, form: 'piramal', codes: [] } as const;
const pnbHousing = { id: 1283, form: 'pnbHousing', codes: ['pnb_hl_lap'], keepsForm: true } as const;

/** One row a lender. The README says what else a new one needs; types and unit tests name what was forgotten. */
const rows = [
  { name: 'Aadhar Housing Finance Ltd', id: 1054, form: 'aadharHousing', codes: ['aadhar_hl'], businessForm: 'saved' },
  {
    name: 'Aditya Birla Finance Ltd.',
    id: 568,
    form: 'abfl',
    codes: ['abfl_bl', 'abfl_pl'],
    logo: ['aditya', 'lender-aditya-birla-icon'],
    news: 'forApp',
    hasJourney: true,
    afterCode: managerFor(personal, business, home, property),
    businessForm: 'saved',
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
    businessForm: 'saved',
  },
  {
    name: 'DMI Housing',
    id: 1301,
    form: 'dmi',
    codes: ['dmi_hl_lap'],
    news: 'forApp',
    afterCode: managerFor(personal, business, home, property),
    businessForm: 'saved',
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
    businessForm: 'saved',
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
    businessForm: 'saved',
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
      codeFirst: [personal],
    },
  },
  {
    name: 'LendingKart Finance Ltd.',
    id: 578,
    form: 'lendingkart',
    codes: ['lendingkart'],
    news: 'forApp',
    afterCode: 'newForm',
    businessForm: 'saved',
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
    businessForm: 'saved',
    exactly: {
      ownForm: { of: [home, property], next: 'serverForm', others: 'savedForm' },
      afterManager: { of: [home, property], next: 'serverForm', others: 'newForm' },
      codeFirst: [home, property],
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
    businessForm: 'saved',
  },
  {
    name: 'Tata Capital',
    id: 580,
    form: 'tataCapital',
    codes: ['tata_bl', 'tata_hl_lap', 'tata_pl'],
    logo: ['tata', 'lender-tata-icon'],
    news: 'forApp',
    businessForm: 'saved',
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

export interface Lender extends Row {
  form: LenderKey;
  codes: readonly LenderCode[];
}

export const lenders: readonly Lender[] = rows;

/** The lender whose form serves this `lender_id`, if there is one. */
export const lenderWith = (lenderId?: Id) => lenders.find(({ id }) => String(id) === String(lenderId));

const small = (name: unknown) => textOf(name).toLowerCase();

/** What is known of a lender by its name. */
export function lenderNamed(name: unknown): Habits {
  const lender = lenders.find(known => small(known.name) === small(name));
  return lender ? { ...inApp, ...lender, ...(lender.name === name && lender.exactly) } : outside;
}
