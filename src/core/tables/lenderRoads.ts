import { textOf, toLower } from '../text/words';
import { ProductCategory } from './products';

const {
  PERSONAL_LOAN: personal,
  BUSINESS_LOAN: business,
  HOME_LOAN: home,
  LOAN_AGAINST_PROPERTY: property,
} = ProductCategory;

/** What an online application can go on with. */
export type Stage =
  /** One of `commonForms`. */
  | 'commonForm'
  /** The customer's OTP. */
  | 'code'
  /** Choosing the lender's relationship manager. */
  | 'manager'
  /** The lender's own form, by way of the stage before it: from its first step, unless something was saved there. */
  | 'newForm'
  /** The same, opened again from where it was left: see `businessForm`. */
  | 'savedForm'
  /** The same, at its last step: what the lender says of the application. */
  | 'lastStep'
  /** A form that the server describes. */
  | 'serverForm'
  /** Nothing: the app's part is over, and the user is told so. */
  | 'done'
  /** Nothing at all. */
  | 'nothing';

/** The same for every kind of loan, or by its `ProductCategory`. */
type Next = Stage | { of: readonly number[]; next: Stage; others: Stage };

interface Roads {
  /** From the application's `lender_form_page_status_flag`, 1 to 5: what is due. */
  commonForm: Next;
  code: Next;
  manager: Next;
  form: Next;
  done: Next;
  /** Without such a flag, or with another one. */
  unknown: Next;
  /** Once the customer's OTP was right. */
  afterCode: Next;
  /** Once the manager is saved. */
  afterManager: Next;
  /**
   * How a form for a business loan goes on, as long as its lender has given no number: from the "saved" record, or "anew".
   * Forms for all other loans are saved.
   */
  businessForm: 'saved' | 'anew';
}

interface Lender extends Partial<Roads> {
  name: string;
  /** Holds only for a lender whom the servers spell exactly as the name; all else in any case. */
  exactly?: Partial<Roads>;
  /** Goes on in the app only as far as `exactly` says. */
  outside?: true;
}

const managerFor = (...of: number[]): Next => ({ of, next: 'manager', others: 'newForm' });
const onlyFor = (category: number, next: Stage): Next => ({ of: [category], next, others: 'code' });

const inApp: Roads = {
  commonForm: 'commonForm',
  code: 'code',
  manager: 'manager',
  form: 'savedForm',
  done: 'done',
  unknown: 'nothing',
  afterCode: 'manager',
  afterManager: 'newForm',
  businessForm: 'anew',
};

/** Lenders without a form in the app. */
const outside: Roads = {
  ...inApp,
  commonForm: 'code',
  manager: 'code',
  form: 'code',
  done: 'code',
  unknown: 'code',
  afterCode: 'serverForm',
};

/** Lenders whose online applications go on in the app, and how their roads differ from `inApp`. */
const lenders: readonly Lender[] = [
  { name: 'Aadhar Housing Finance Ltd', businessForm: 'saved' },
  {
    name: 'Aditya Birla Finance Ltd.',
    afterCode: managerFor(personal, business, home, property),
    businessForm: 'saved',
    exactly: { manager: managerFor(business, property) },
  },
  { name: 'Aditya Birla Housing Finance' },
  { name: 'Bajaj Finance Growth' },
  { name: 'Bajaj Finance Ltd.', afterCode: 'newForm' },
  { name: 'Bajaj Finance Prime' },
  { name: 'Bhanix Finance', afterCode: 'newForm', exactly: { manager: 'newForm' } },
  { name: 'CASHe', exactly: { manager: 'newForm' } },
  { name: 'Clix Capital', exactly: { manager: managerFor(business, property) } },
  { name: 'DMI Finance', businessForm: 'saved' },
  { name: 'DMI Housing', afterCode: managerFor(personal, business, home, property), businessForm: 'saved' },
  { name: 'Fibe', afterCode: 'newForm', exactly: { manager: 'newForm' } },
  { name: 'HDFC Bank', businessForm: 'saved', exactly: { done: 'lastStep' } },
  { name: 'Hero FinCorp' },
  { name: 'InCred Financial Services Ltd.' },
  { name: 'INDIFI', businessForm: 'saved' },
  { name: 'Kotak Mahindra Bank Limited' },
  { name: 'KreditBee', afterCode: 'newForm' },
  {
    name: 'L&T Finance',
    outside: true,
    exactly: {
      commonForm: onlyFor(home, 'commonForm'),
      manager: onlyFor(home, 'manager'),
      form: onlyFor(home, 'savedForm'),
      done: onlyFor(home, 'done'),
      unknown: onlyFor(home, 'nothing'),
      afterCode: { of: [personal, home, property], next: 'manager', others: 'serverForm' },
      afterManager: 'serverForm',
    },
  },
  { name: 'LendingKart Finance Ltd.', afterCode: 'newForm', businessForm: 'saved' },
  { name: 'MoneyTap', afterCode: 'newForm', exactly: { manager: 'newForm' } },
  { name: 'Moneyview', afterCode: 'newForm', exactly: { manager: 'newForm' } },
  { name: 'Motilal Oswal', afterCode: 'newForm' },
  { name: 'Piramal Capital' },
  {
    name: 'Piramal Finance',
    businessForm: 'saved',
    exactly: {
      form: { of: [home, property], next: 'serverForm', others: 'savedForm' },
      afterManager: { of: [home, property], next: 'serverForm', others: 'newForm' },
    },
  },
  { name: 'pnb Housing' },
  { name: 'Prefr', afterCode: 'newForm', businessForm: 'saved' },
  { name: 'Tata Capital', businessForm: 'saved' },
  { name: 'Unity Small Finance Bank' },
];

function roadsOf(name?: string): Roads {
  const lender = lenders.find(known => toLower(known.name) === toLower(name));
  if (!lender) return outside;
  return { ...(lender.outside ? outside : inApp), ...lender, ...(lender.name === name && lender.exactly) };
}

const due: Record<string, Exclude<keyof Roads, 'businessForm'> | undefined> = {
  1: 'commonForm',
  2: 'code',
  3: 'manager',
  4: 'form',
  5: 'done',
};

/**
 * Where an online application to this lender goes on, for the lead's kind of loan. `from` is what has just been done, or the
 * application's `lender_form_page_status_flag`.
 */
export function nextStage(name: string | undefined, category: unknown, from: unknown): Stage {
  const roads = roadsOf(name);
  const next = from === 'afterCode' || from === 'afterManager' ? roads[from] : roads[due[textOf(from)] ?? 'unknown'];
  if (typeof next === 'string') return next;
  return next.of.includes(Number(category)) ? next.next : next.others;
}

/** How a lender's own form for this kind of loan goes on: see `businessForm`. */
export const formRoad = (name: string | undefined, category: unknown) =>
  Number(category) === business ? roadsOf(name).businessForm : 'saved';
