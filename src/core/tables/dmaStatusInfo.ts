/*
 * Turns a DMA's status code into the words for where he stands and into the next step.
 * `dmaStatusInfo` makes the code a text and looks it up in `table`; `dmaStatusLabel` goes through
 * it and keeps just the label. Some rows hold a fixed next action, others a function that picks
 * one by tag, so a caller has to handle both. A code without a row gives an empty object instead
 * of failing.
 */
import { paths } from '../paths';
import { textOf } from '../text/words';
import { DmaStatus } from './dmaStatus';

/** What a manager is asked to do next for a partner. */
export interface NextAction {
  text: string;
  /**
   * In this table an action has either a path or a sheet, except the one for e-signing, which has
   * neither: check before navigating.
   */
  path?: string;
  /** The sheet that opens in place of a screen. */
  sheet?: 'initiateDueDiligence' | 'recordDueDiligence' | 'markParentChild';
  /** Where the KYC wizard goes on. */
  kycStep?: string;
}

/**
 * Both parts are optional and independent: CL2 has an action but no label, so `dmaStatusLabel`
 * says "Unknown Status" for it, while REJECTED has a label and no action.
 */
interface DmaStatusInfo {
  /** Where the partner stands, as his pages say it. */
  label?: string;
  /** Before a payout is decided on, the tag tells what is known of the partner. */
  next?: NextAction | ((tag: string) => NextAction | undefined);
}

const register = (path: string): NextAction => ({ text: 'Complete DMA Onboarding Journey', path });

const kyc = (kycStep: string): DmaStatusInfo => ({
  label: 'KYC Pending',
  next: { text: 'Complete KYC of the Applicant', path: paths.kycWizard, kycStep },
});

const initiate: NextAction = { text: 'Initiate Due Diligence', sheet: 'initiateDueDiligence' };
const record: NextAction = { text: 'Update Due Diligence Status', sheet: 'recordDueDiligence' };
const viewPayout: NextAction = { text: 'View Proposed Payout', path: paths.proposedPayoutReview };

/**
 * Tags have to match a key letter for letter, capitals included, which is why "not Initiated" and
 * "Not Initiated" each have a row. A tag that isn't listed gives no action.
 */
const byTag: Record<string, NextAction | undefined> = {
  '': initiate,
  'Due Diligence Initiated Successfully': record,
  'Due Diligence Initiated': record,
  'Positive Profile': viewPayout,
  'Negative Profile': viewPayout,
  'Due Diligence not Initiated': viewPayout,
  'Due Diligence Not Initiated': viewPayout,
};

const dueDiligence = (tag: string) => byTag[tag];

/**
 * Two statuses share this object, as four share `eSign`, so a change to either shows at each of
 * them.
 */
const underVerification = { label: 'Under KYC Verification' };

const eSign: DmaStatusInfo = {
  label: 'E-signing pending with your Senior Manager ',
  next: { text: 'Proceed To E-Sign' },
};

/**
 * The KYC rows name the step after the one in the status: 12 is KYC2, so the wizard goes on at
 * KYC3. KYC4 is the last and leads to itself.
 */
const table: Partial<Record<string, DmaStatusInfo>> = {
  [DmaStatus.INIT]: { label: 'Basic Details Pending', next: register(paths.registerYourself) },
  [DmaStatus.CL1]: { label: 'Softcode Generation Pending', next: register(paths.addYourDetails) },
  [DmaStatus.CL2]: { next: register(paths.firmInfo) },
  [DmaStatus.CL3]: { next: register(paths.contactPerson) },
  [DmaStatus.KYC]: kyc('KYC1'),
  [DmaStatus.KYC1]: kyc('KYC2'),
  [DmaStatus.KYC2]: kyc('KYC3'),
  [DmaStatus.KYC3]: kyc('KYC4'),
  [DmaStatus.KYC4]: kyc('KYC4'),
  [DmaStatus.BLACKLISTED]: { label: 'BUH Approval' },
  [DmaStatus.BLACKLISTEDFIRM]: { label: 'Blacklisted' },
  [DmaStatus.PAYOUT]: {
    label: 'Payout Allocation Pending',
    next: { text: 'Add payout for Applicant', path: paths.addProposedPayout },
  },
  [DmaStatus.PAYOUTAPPROVAL]: { label: 'Due Diligence Pending', next: dueDiligence },
  [DmaStatus.PAYOUTRECOMENDED]: { next: dueDiligence },
  [DmaStatus.REVISED]: {
    label: 'Payout Revised',
    next: { text: 'View Revision Request', path: paths.proposedPayoutReview },
  },
  [DmaStatus.PAYOUTAPPROVED]: { label: 'Payout Approval Pending', next: dueDiligence },
  [DmaStatus.PARENTCHILD]: {
    label: 'Parent-Child Marking Pending',
    next: { text: 'Mark Applicant as Parent or Child', sheet: 'markParentChild' },
  },
  [DmaStatus.VERIFICATION]: underVerification,
  [DmaStatus.REWORK]: {
    label: 'Rework Pending',
    next: { text: 'Rework required as incomplete', path: paths.dmaVerificationStatus },
  },
  [DmaStatus.REWORKCOMPLETED]: { label: 'Rework Completed' },
  [DmaStatus.VERIFICATION1]: { label: 'E-Franking Pending' },
  [DmaStatus.APPROVED]: { label: 'E-Signing Pending with DMA' },
  [DmaStatus.REWORKVERIFICATION1]: underVerification,
  [DmaStatus.REWORKVERIFICATION2]: { label: 'E-Franking Completed' },
  [DmaStatus.EXISTINGAPPROVAL]: { next: dueDiligence },
  [DmaStatus.REVISEDAPPROVAL]: { next: dueDiligence },
  [DmaStatus.EXISTINGAPPROVAL2]: { label: 'Payout approval pending with BUH', next: dueDiligence },
  [DmaStatus.REVISEDAPPROVAL2]: { next: dueDiligence },
  [DmaStatus.ESIGNPENDING]: eSign,
  [DmaStatus.ESIGNPENDING1]: eSign,
  [DmaStatus.ESIGNPENDING2]: eSign,
  [DmaStatus.ESIGNPENDING3]: eSign,
  [DmaStatus.ACTIVE]: { label: 'Onboarded Successfully' },
  [DmaStatus.DEACTIVATE]: { label: 'Closed' },
  [DmaStatus.REJECTED]: { label: 'Rejected' },
};

/** Servers write the status as a number or a text. */
export const dmaStatusInfo = (status: unknown): DmaStatusInfo => table[textOf(status)] ?? {};

/** Where a partner stands; nothing before that is known. */
export const dmaStatusLabel = (status: unknown) =>
  status === undefined ? '' : (dmaStatusInfo(status).label ?? 'Unknown Status');
