import { PRODUCT_FOR_SELF } from './products';

export const loanLeadSteps = ['Lead Creation Info', 'Lead Basic Info', 'OTP Verification'];
const insuranceForSelf = [
  'Lead Creation Info',
  'Details of Proposer',
  'Basic Details of Life Assured',
  'Occupation Details of Life Assured',
];
const insuranceForAnother = [
  'Lead Creation Info',
  'Details of Proposer',
  'Basic Details of Proposer',
  'Occupation Details of Proposer',
  'Basic Details of Life Assured',
  'Occupation Details of Life Assured',
];

/** The steps of an insurance lead, by whom the insurance is for. */
export const insuranceSteps = (productFor?: string) =>
  productFor === PRODUCT_FOR_SELF ? insuranceForSelf : insuranceForAnother;

/** The steps as a phone shows them, one at a time, with how far each has come. */
export const stepProgress = (labels: readonly string[]) =>
  labels.map((text, at) => ({ text, value: String(at + 1), percentage: ((at + 1) / labels.length) * 100 }));
