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

export type StageCode = (typeof LeadStage)[keyof typeof LeadStage];

/**
 * What the app shows for a stage. Spreadsheets and older records name a stage by its label, so that leads back to its code:
 * "Closed" to that of a closed lead, which therefore stands before the closed application.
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

const codes: Record<string, StageCode | undefined> = LeadStage;
const stages = Object.entries(LeadStageLabel).map(([name, label]) => ({ id: codes[name], label }));

/** Code and label of a stage given as either; both empty for what is no stage. */
export const normalizeLeadStage = (stage: unknown): { id?: StageCode | ''; label: string } =>
  stages.find(({ id, label }) => stage !== undefined && (id === stage || label === stage)) ?? { id: '', label: '' };
