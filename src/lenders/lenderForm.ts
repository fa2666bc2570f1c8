import type { ComponentType } from 'react';
import type { Values } from '../core/base/values';
import type { Field } from '../core/form/field';
import type { Reply } from '../core/http/createApiThunk';
import { loanCategory } from '../core/lead/loanCategory';
import type { ApplicationResult, LenderSpecificDetails, LoanApplication } from '../core/records/application';
import type { LeadFlowData } from '../core/records/lead';
import type { UserDetails } from '../core/records/user';
import type { SaveReply } from '../core/requests/lenderForms';
import { store } from '../core/store/store';
import type { LenderCode } from '../core/tables/lenders';
import type { AnyPeopleStep } from './people/people';

/*
 * A lender's form is a folder with a file of data, and a line in `registry.ts`; all else that is known of the lender stands in
 * its row in `core/tables/lenders.ts`. `aadharHousing` is a whole form, `lnt` the shortest; `kreditbee` has a second step, and
 * the reply to the first decides whether it is needed.
 *
 * You write the fields (`core/form/blocks` has most of them ready), and what this lender's saves and replies have of their
 * own. The frame brings the rest: the header, the saved record and the step to go on with, Proceed and Continue Later with
 * its question, the usual keys of a save, typed text that comes back, refusals, the application's number and the way out.
 *
 * - Rules and loaders stand at the file's top level. Made inside `fields`, a loader asks again on each visit; `lenderList`
 *   may be called anywhere.
 * - Fields that the server describes come from `describedForm`, in `fields`, of what `load` has found; the few questions
 *   that a lender adds to what the lead knows, from `questions.ts`.
 * - What the steps share lies in the record (`about.form`): a step adds to it with `keeps`, and `StepNotes` names it.
 * - A step that asks several people is a `PeopleStep`: see `people/people.ts`.
 * - Where fields alone don't do, a step is a component. It has the same means: `LenderPage` is a page with the frame's
 *   buttons, `CodePage` takes a code from an SMS, `saveLenderForm` saves, `openLenderStep` shows another step,
 *   `endLenderForm` ends.
 */
export interface LenderForm {
  /** What the header says. */
  title: string;
  /** "step1", "step2" and so on. Without any the lender has no form for this kind of loan, a `ProductCategory`. */
  steps: Steps | ((category: number) => Steps);
  /** The step that the header's arrow leads to. Without one the arrow leads out of the form. */
  back?: (step: number, category: number) => number;
  /** What a customer does himself, by a link, while the partner waits. Both go by one record and one step. */
  customerSteps?: Steps | ((category: number) => Steps);
}

export type Steps = readonly (AnyStep | AnyPeopleStep | ComponentType)[];

/** For `back`, where the steps are walked in both directions. */
export const stepBefore = (step: number) => step - 1;

/** What a lender's fields and saves may go by. */
export interface About<Found = Values> {
  /** A `ProductCategory`. */
  category: number;
  /** The application in hand, with its lead. */
  application: LoanApplication;
  lead: LeadFlowData;
  user: UserDetails;
  /** The record of this form, with all that its steps keep there. */
  form: LenderSpecificDetails;
  /** The values that are saved so far. */
  saved: Values;
  /** What the step's `load` has brought. */
  found: Found;
}

export type Ending = ApplicationResult | string;

/** For an ending's number: each known one with what the lender calls it, on a line of its own. */
export const numbersIn = (...numbers: [called: string, number: unknown, after?: string][]) =>
  numbers.flatMap(([called, number, after = '']) => (number ? `${called}: ${number}${after}` : [])).join('\n');

/** For a failure that the lender has no words for. */
export const wentWrong = 'Something went wrong! Please try again later.';

/** For `handsOver`, where a lender refuses without words. Without any reply the user has been told so, and may try again. */
export const refused = (reply?: Reply<unknown>) => reply && { status: false, error: { message: wentWrong } };

export type Known = Omit<About, 'found'>;

export interface FieldStep<Found = Values> {
  /** What saves call the lender; without it, what the application calls it. */
  code?: LenderCode;
  /**
   * What the fields need to know before they can show. Fields start from it by their names, where nothing else is saved. A load
   * that gives nothing has failed, and can be tried again: give `{}` where the form does without.
   */
  load?: (about: Known) => Promise<Found | undefined>;
  fields: readonly Field[] | ((about: About<Found>) => readonly Field[]);
  /** What is known of the customer elsewhere: the fields don't wait for it, and it fills those that are still empty then. */
  fills?: (about: Known) => Promise<Values | undefined>;
  /** The step that follows. Without one a save hands the application to the lender, and the form is over. */
  next?: `step${number}`;
  /** What a save sends beside the usual keys, or in their place: see `saveLenderForm`. */
  sends?: (about: About<Found>, values: Values, isDraft: boolean) => Values;
  /** What the form's record keeps of the reply for later steps. `sent`: the values that it holds anyway. */
  keeps?: (reply: Reply<SaveReply>, sent: Values) => LenderSpecificDetails;
  /**
   * What the user reads at the end of the form: the application's number, or only a text. Without this, the number is the
   * reply's `pelto_id`. May ask the lender for it first. In a step with a `next` one it gives something only where there is
   * nothing more to fill in.
   */
  ends?: (reply: Reply<SaveReply>, about: About<Found>) => Ending | undefined | Promise<Ending | undefined>;
  /** A page of the lender's that a save's reply names: shown over the app, as long as the user has stayed. */
  opens?: (reply: Reply<SaveReply>, isDraft: boolean) => string | undefined;
  /** Hands the form over by another request than the usual save, which drafts still go by. */
  handsOver?: (about: About<Found>, values: Values) => Promise<Reply<SaveReply> | undefined>;
  /** No server gives back what is handed over: until the form is over it is kept like typed text. */
  isHeldBack?: true;
  /** The lender's replies tell by their `code`, and not by their `status`, whether it took the form. */
  answersByCode?: true;
  /** What the user reads of a refusal. A save without a reply counts as an empty one. */
  refusal?: (reply: Reply<SaveReply>) => string | undefined;
  /** False where Continue Later only leaves: this lender's server takes no half-filled form. "none" where there is no such button. */
  draft?: false | 'none';
  /** Whether the record has what the step can't do without. A resumed one may lack it, and then begins at the first step. */
  needs?: (form: LenderSpecificDetails) => boolean;
  /** Where Continue Later leads; without it to the user's leads. */
  leave?: () => void;
  /** The server that described the form in `found.questions` hears of some choices, and has something to say of them. */
  tellsChoices?: true;
  /** Stands above the fields, like the note. */
  heading?: string;
  note?: string;
  proceedTitle?: string;
  /** Proceed may be tapped at any time, and shows what is wrong. */
  checksOnProceed?: true;
}

// biome-ignore lint/suspicious/noExplicitAny: each step knows what it has found
export type AnyStep = FieldStep<any>;

/** Lets the compiler know in `fields` and `sends` what `load` has found. */
export const fieldStep = <Found = Values>(step: FieldStep<Found>): AnyStep => step;

/** For `keeps`: the lender adds to the record what it wants back with the next save. Some lenders' records come in the `body`. */
export const asStored: NonNullable<FieldStep['keeps']> = ({ data, body }, sent) => ({
  lender_spf_details: { ...sent, ...data?.lender_spf_details, ...body?.lender_spf_details },
});

/** The id of some applications stands only in the lead's record. */
export const applicationId = ({ application, lead }: Pick<Known, 'application' | 'lead'>) =>
  application.id ?? lead.lead_app_id;

/** What a step may go by, as things stand now. `found`: what its `load` has brought. */
export function aboutNow<Found = Values>(found = {} as Found): About<Found> {
  const state = store.getState();
  const { selectedLender, leadFlowData: lead = {}, lenderSpecificDetails: form = {} } = state.lead;
  return {
    category: loanCategory(state),
    application: selectedLender?.[0] ?? {},
    lead,
    user: state.users.user_details ?? {},
    form,
    saved: form.lender_spf_details ?? {},
    found,
  };
}
