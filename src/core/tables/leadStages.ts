/** Where a loan lead stands, and each of its applications. */
export const LeadStage = {
  RAW: '0',
  GENERATED: '1',
  CALLBACKFOLLOWUP: '4',
  BUREAU: '10',
  PROCESSING: '30',
  SELECTION: '40',
  LOGIN: '50',
  SANCTIONED: '51',
  DISBURSED: '52',
  APPLICATION_CLOSED: '53',
  PARTIALDISBURSED: '54',
  UNDERPROCESS: '60',
  FULFILLMENT: '70',
  ACTION_PENDING: '71',
  CLOSED: '90',
  CALLBACKUPDATESTAGE: '91',
  ALLOCATOR: '110',
  CREDIT_BUREAU: 'CUSTOMER',
  ALL: 'all',
} as const;

/**
 * What the app shows for a stage. Screens hand a stage on by its code or by its label, so a label also leads back to its
 * code: "Closed" to that of a closed lead, which therefore stands before the closed application.
 */
export const LeadStageLabel = {
  RAW: 'Raw Leads',
  GENERATED: 'Leads Generated',
  BUREAU: 'Bureau',
  PROCESSING: 'Processing',
  SELECTION: 'Lender Selection',
  LOGIN: 'Login',
  SANCTIONED: 'Sanctioned',
  DISBURSED: 'Disbursed',
  PARTIALDISBURSED: 'Partially Disbursed',
  UNDERPROCESS: 'Under Process',
  FULFILLMENT: 'Application Fulfillment',
  ACTION_PENDING: 'Action Pending',
  CLOSED: 'Closed',
  APPLICATION_CLOSED: 'Closed',
  ALLOCATOR: 'Allocate Leads',
  CREDIT_BUREAU: 'Check Bureau',
  ALL: 'all',
  GENERATION: 'Generation',
  PROPOSERDETAIL: 'Proposer Detail',
  BASICDETAILSOFLIFEASSURED: 'Basic Details Of Lifeassured',
  OCCUPATIONDETAILSOFASSURED: 'Occupation Details Of Assured',
  DOCUMENTUPLOADED: 'Document Uploaded',
  MOBILEVERIFICATION: 'Mobile Verification',
} as const;

/** Insurance leads are listed by these texts; the servers compare them to the letter. */
export const InsuranceStage = {
  INSURANCE_LEAD_GENERATION: 'Lead Generation',
  INSURER_SELECTION: 'Insurer Selection',
  PROPOSAL_DETAILS_REVIEW: 'Proposal Detail Review',
  PAYMENT: 'Payment',
  PLVC: 'PLVC',
  PLVC_ALLOCATED: 'PLVC Allocated',
  PLVC_REJECTED: 'PLVC Rejected',
  POLICY_LOGIN: 'Policy Login',
  POLICY_ISSUANCE: 'Policy Issuance',
  POLICY_BOND_PENDING: 'Policy Bond Pending',
  POLICY_BOND_RECEIVED: 'Policy Bond Recieved',
  DUE_FOR_RENEWED: 'Due for Renewal',
  RENEWED: 'Renewed',
} as const;

/** Real-estate leads are listed by these texts; the servers compare them to the letter. */
export const RealEstateStage = {
  DRAFT_LEADS: 'Draft Leads',
  NEW_LEADS: 'New Leads',
  MEETING: 'Meeting',
  SITE_VISIT: 'Site Visit',
  FOLLOW_UP: 'Follow Up',
  TOKEN_LEADS: 'Token Leads',
  BOOKED_LEADS: 'Booked Leads',
  DEAD_POOL: 'Dead Pool',
  ALLOCATE_LEADS_LABEL: 'Allocate Leads',
  UNKNOWN_LEADS: 'Unknown Leads',
} as const;

const codes: Record<string, string | undefined> = LeadStage;
const stages = Object.entries(LeadStageLabel).map(([name, label]) => ({ id: codes[name], label }));

/** Code and label of a stage given as either; both empty for what is no stage. */
export const normalizeLeadStage = (stage: unknown): { id?: string; label: string } =>
  stages.find(({ id, label }) => stage !== undefined && (id === stage || label === stage)) ?? { id: '', label: '' };

/** What a stage update offers before the lead's own stage is known. */
export const BulkStageOptions = [
  { id: LeadStage.LOGIN, name: LeadStageLabel.LOGIN, disabled: true },
  { id: LeadStage.SANCTIONED, name: LeadStageLabel.SANCTIONED, disabled: true },
  { id: LeadStage.DISBURSED, name: LeadStageLabel.DISBURSED, disabled: true },
  { id: LeadStage.CLOSED, name: LeadStageLabel.CLOSED, disabled: false },
];
