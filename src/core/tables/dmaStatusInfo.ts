import { paths } from '../paths';
import { DmaStatus } from './dmaStatus';
import { Role } from './roles';

interface NextAction {
  text: string;
  /** Absent where a sheet opens instead. */
  path?: string;
  /** Where the KYC wizard goes on. */
  kycStep?: string;
  /** The only role that may do it. */
  role?: string;
  afterDueDiligence?: true;
}

interface DmaStatusInfo {
  /** Title of the list of DMAs who stand here. */
  list?: string;
  /** What the DMA's details offer to do. */
  next?: NextAction;
}

const register = (path: string): NextAction => ({ text: 'Complete DMA Onboarding Journey', path });
const kyc = (kycStep: string): DmaStatusInfo => ({
  list: 'KYC',
  next: { text: 'Complete KYC of the Applicant', path: paths.kycWizard, kycStep },
});
const viewPayout: NextAction = {
  text: 'View Proposed Payout',
  path: paths.proposedPayoutReview,
  afterDueDiligence: true,
};
const eSign: DmaStatusInfo = {
  list: 'E-Sign Pending',
  next: { text: 'Proceed To E-Sign', path: paths.dmaDetails },
};

export const dmaStatusInfo: Record<DmaStatus, DmaStatusInfo> = {
  [DmaStatus.INIT]: { list: 'DMA Soft Code Generation', next: register(paths.registerYourself) },
  [DmaStatus.CL1]: { next: register(paths.addYourDetails) },
  [DmaStatus.CL2]: { next: register(paths.firmInfo) },
  [DmaStatus.CL3]: { next: register(paths.contactPerson) },
  [DmaStatus.KYC]: kyc('KYC1'),
  [DmaStatus.KYC1]: kyc('KYC2'),
  [DmaStatus.KYC2]: kyc('KYC3'),
  [DmaStatus.KYC3]: kyc('KYC4'),
  [DmaStatus.KYC4]: kyc('KYC4'),
  [DmaStatus.BLACKLISTED]: { list: 'Blacklisted DMA For Approval' },
  [DmaStatus.BLACKLISTEDFIRM]: {},
  [DmaStatus.PAYOUT]: {
    list: 'Add Payout',
    next: { text: 'Add payout for Applicant', path: paths.addProposedPayout },
  },
  [DmaStatus.PAYOUTAPPROVAL]: { next: viewPayout },
  [DmaStatus.PAYOUTRECOMENDED]: { next: viewPayout },
  [DmaStatus.REVISED]: {
    list: 'Revised Payout',
    next: { text: 'View Revision Request', path: paths.proposedPayoutReview },
  },
  [DmaStatus.PAYOUTAPPROVED]: { next: viewPayout },
  [DmaStatus.PARENTCHILD]: { list: 'Mark Parent or Child', next: { text: 'Mark Applicant as Parent or Child' } },
  [DmaStatus.VERIFICATION]: { list: 'DMA Verification' },
  [DmaStatus.REWORK]: {
    list: 'Rework Requested',
    next: { text: 'Rework required as incomplete', path: paths.dmaVerificationStatus },
  },
  [DmaStatus.REWORKCOMPLETED]: { list: 'Rework Completed' },
  [DmaStatus.VERIFICATION1]: {},
  [DmaStatus.VERIFICATION2]: {},
  [DmaStatus.APPROVED]: { list: 'Approved' },
  [DmaStatus.REWORKVERIFICATION1]: {},
  [DmaStatus.REWORKVERIFICATION2]: {},
  [DmaStatus.NEWAPPROVAL]: { list: 'New DMA Approval & Payout' },
  [DmaStatus.EXISTINGAPPROVAL]: { list: 'Existing DMA Approval & Payout', next: viewPayout },
  [DmaStatus.REVISEDAPPROVAL]: { next: viewPayout },
  [DmaStatus.EXISTINGAPPROVAL2]: { next: viewPayout },
  [DmaStatus.REVISEDAPPROVAL2]: { next: viewPayout },
  [DmaStatus.INVITED]: { list: 'Invitees' },
  [DmaStatus.ESIGNPENDING]: eSign,
  [DmaStatus.ESIGNPENDING1]: eSign,
  [DmaStatus.ESIGNPENDING2]: eSign,
  [DmaStatus.ESIGNPENDING3]: eSign,
  [DmaStatus.ESIGNAPPROVED]: { list: 'E-Sign Approved' },
  [DmaStatus.AGREEMENTEXPIRED]: {
    list: 'Expired Agreements',
    next: { text: 'Retrigger E-Sign', path: paths.dmaDetails, role: Role.CENTRALOPS },
  },
  [DmaStatus.ACTIVE]: { list: 'My DMA' },
  [DmaStatus.DEACTIVATE]: { list: 'Closed' },
  [DmaStatus.REJECTED]: { list: 'Rejected' },
  [DmaStatus.UNDERPROCESS]: { list: 'Under Process' },
  [DmaStatus.UNDERPROCESSCT]: {},
  [DmaStatus.ALLOCATOR]: { list: 'Allocate DMA' },
  [DmaStatus.DMAULACTIVE]: { list: 'My Team' },
};
