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
