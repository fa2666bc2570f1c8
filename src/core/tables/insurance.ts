/** The `insuranceTypeId` of an insurance lead. */
export const InsurancePurposeIds = {
  LIFE_TERM_LIFE_INSURANCE: 48,
  LIFE_ENDOWMENT: 49,
  LIFE_UNIT_LINKED: 50,
  LIFE_MONEYBACK: 51,
  LIFE_GUARNTEED_RETURN: 52,
  LIFE_PENSION: 53,
  HEALTH_INDIVIDUAL: 54,
  HEALTH_FAMILY: 55,
  GENERAL_VEHICLE: 57,
} as const;

type PurposeId = (typeof InsurancePurposeIds)[keyof typeof InsurancePurposeIds];
export type InsuranceGroup = 'life' | 'health' | 'vehicle';

interface Purpose {
  group: InsuranceGroup;
  /** The proposer is always the life assured. */
  onlyForSelf?: true;
  /** A family floater: its members are a list of their own, and the app starts no new lead with it. */
  family?: true;
}

const insurancePurposes: Record<PurposeId, Purpose> = {
  [InsurancePurposeIds.LIFE_TERM_LIFE_INSURANCE]: { group: 'life' },
  [InsurancePurposeIds.LIFE_ENDOWMENT]: { group: 'life' },
  [InsurancePurposeIds.LIFE_UNIT_LINKED]: { group: 'life' },
  [InsurancePurposeIds.LIFE_MONEYBACK]: { group: 'life' },
  [InsurancePurposeIds.LIFE_GUARNTEED_RETURN]: { group: 'life' },
  [InsurancePurposeIds.LIFE_PENSION]: { group: 'life' },
  [InsurancePurposeIds.HEALTH_INDIVIDUAL]: { group: 'health', onlyForSelf: true },
  [InsurancePurposeIds.HEALTH_FAMILY]: { group: 'health', family: true },
  [InsurancePurposeIds.GENERAL_VEHICLE]: { group: 'vehicle', onlyForSelf: true },
};

/** The purpose of an `insuranceTypeId`, however the server writes that; nothing for one that the app doesn't know. */
export const insurancePurpose = (id: unknown): Purpose | undefined => insurancePurposes[Number(id) as PurposeId];

/** The purposes that new leads can be started for. */
export const offeredPolicies = Object.entries(insurancePurposes).flatMap(([id, { family }]) =>
  family ? [] : Number(id),
);

interface InsuranceDocument {
  /** The `documentTypeId`. */
  id: number;
  /** The document's field in the forms. */
  name: string;
  title: string;
  subTitle?: string;
  /** The groups that ask for it, and whether they can do without. */
  groups: Partial<Record<InsuranceGroup, 'needed' | 'optional'>>;
}

const always = { life: 'needed', health: 'needed', vehicle: 'needed' } as const;

/** What a person hands in, in the order of the form. */
export const insuranceDocuments: readonly InsuranceDocument[] = [
  { id: 1, name: 'passportSizePhoto', title: 'Passport size photo', groups: always },
  { id: 2, name: 'pan', title: 'Pan', groups: always },
  { id: 3, name: 'aadharFront', title: 'Aadhaar Front', groups: always },
  { id: 4, name: 'aadharBack', title: 'Aadhaar Back', groups: always },
  {
    id: 5,
    name: 'incomeProof',
    title: 'Income proof',
    subTitle: 'ITR, Form 16, 3 month Salary slips',
    groups: { life: 'optional' },
  },
  { id: 6, name: 'incomeSurrogates', title: '6 month Bank Statement', groups: { life: 'optional' } },
  { id: 7, name: 'cancelledCheque', title: 'Copy of cancelled cheque', groups: { life: 'needed' } },
  { id: 10, name: 'rc', title: 'RC', groups: { vehicle: 'needed' } },
  { id: 11, name: 'drivingLicence', title: 'Driving Licence', groups: { vehicle: 'needed' } },
  { id: 12, name: 'existingPolicy', title: 'Existing Policy', groups: { vehicle: 'needed' } },
  { id: 8, name: 'others', title: 'Others', groups: { life: 'optional', health: 'optional', vehicle: 'optional' } },
];

/** Documents of a policy: its status form asks for them. */
export const policyDocuments = {
  paymentReciept: { id: 13, title: 'Upload Payment Receipt' },
  paymentVideo: { id: 14, title: 'Upload Video/Audio' },
} as const;

/** The `statusId` of an insurance application and of its policies. */
export const InsuranceLeadStatusIds = {
  DRAFT: 1,
  AUTHORIZATION_PENDING: 2,
  CLOSED: 3,
  APPLICATION_FULFILLMENT: 4,
  ALLOCATED_TO_DMA: 5,
  APPROVED: 7,
  REJECTED: 8,
  RESENT_TO_IFA: 9,
  INSURER_SELECTION: 10,
  PAYMENT_PENDING: 14,
  PAYMENT_DONE: 15,
  PLVC_ACCEPTED: 16,
  PLVC_REJECTED: 17,
  RENEW_POLICY: 20,
  ALLOCATE_PLVC_TO_CENTRAL_OPS_EXECUTIVE: 21,
  REALLOCATE_PLVC_TO_CENTRAL_OPS_EXECUTIVE: 22,
  INITIATE_PLVC: 23,
  POLICY_BOND_RECEIVED: 24,
  POLICY_LOGGED_IN: 26,
  POLICY_ISSUED: 27,
  SEND_EMAIL: 28,
  RESEND_EMAIL: 30,
  PAYMENT_VERIFIED: 31,
  POSTPONED: 40,
  INITIATE_PLVC_COPS: 41,
} as const;
