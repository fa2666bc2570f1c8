import { textOf } from '../text/words';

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
  /** The lender's own form, opened again from where it was left. */
  | 'savedForm'
  /** The lender's own form, at its last step: what the lender says of the application. */
  | 'lastStep'
  /** A form that the server describes. */
  | 'serverForm'
  /** Nothing: the app's part is over, and the user is told so. */
  | 'done'
  /** Nothing at all. */
  | 'nothing';

/** One stage for every kind of loan, or by its `ProductCategory`. */
export type Next = Stage | { of: readonly number[]; next: Stage; others: Stage };

/** Where an online application to a lender goes on. */
export interface Roads {
  /** From the application's `lender_form_page_status_flag`, 1 to 5: what is due. */
  commonForm: Next;
  code: Next;
  manager: Next;
  ownForm: Next;
  done: Next;
  /** The application has no such flag, or an unknown one. */
  unknown: Next;
  /** What follows once the common form is filled in. */
  afterCommonForm: Next;
  /** What follows once the customer's OTP was right. */
  afterCode: Next;
  /** What follows once the manager is saved. */
  afterManager: Next;
}

/**
 * The roads of lenders with a form in the app, as long as their rows in `lenders.ts` say nothing else: the common form, the
 * customer's code, the manager, and then their own form. `afterCode: 'newForm'` leaves out the manager.
 */
export const inApp: Roads = {
  commonForm: 'commonForm',
  code: 'code',
  manager: 'manager',
  ownForm: 'savedForm',
  done: 'done',
  unknown: 'nothing',
  afterCommonForm: 'code',
  afterCode: 'manager',
  afterManager: 'newForm',
};

/** The roads of all other lenders. */
export const outside: Roads = {
  ...inApp,
  commonForm: 'code',
  manager: 'code',
  ownForm: 'code',
  done: 'code',
  unknown: 'code',
  afterCode: 'serverForm',
};

/** The roads by the application's `lender_form_page_status_flag`, or by what has just been done. */
const roads: Record<string, keyof Roads | undefined> = {
  1: 'commonForm',
  2: 'code',
  3: 'manager',
  4: 'ownForm',
  5: 'done',
  afterCommonForm: 'afterCommonForm',
  afterCode: 'afterCode',
  afterManager: 'afterManager',
};

/** Where an online application to this lender goes on, for the lead's kind of loan. `from` is a key of `roads`. */
export function nextStage(lender: Roads, category: unknown, from: unknown): Stage {
  const next = lender[roads[textOf(from)] ?? 'unknown'];
  if (typeof next === 'string') return next;
  return next.of.includes(Number(category)) ? next.next : next.others;
}
