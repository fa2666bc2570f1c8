import { ScoreType } from '../../src/core/tables/bureau';
import { InsurancePurposeIds } from '../../src/core/tables/insurance';
import { LeadStage } from '../../src/core/tables/leadStages';
import { ProductTypeIds } from '../../src/core/tables/products';
import { LeadSource } from '../../src/core/tables/sourceOrStatusLabel';
import { daysAgo } from '../daysAgo';
import { business, home, personal, property, securities } from './lenders';
import { places } from './places';
import { employee } from './professional';
import { managers } from './staff';

/** What the customer answered to a request for a CIBIL report, by the link of an SMS. */
export interface Consent {
  id: number;
  answer?: 'given' | 'refused';
  /** The name of the code that was sent last. */
  challenge?: string;
  /** The customer confirmed his consent by the code. */
  confirmed?: true;
}

export interface Activity {
  message: string;
  created_by_name: string;
  createdAt: string;
  comments?: Record<string, unknown>;
}

export interface Lead {
  id: number;
  /** The user who brought the lead. */
  owner: number;
  mobile_no: string;
  lead_status: string;
  createdAt: string;
  product_id?: number;
  product_category_id?: number;
  purpose_id?: number;
  pelto_lead_manager?: number;
  /** The member of central operations who has the lead. */
  assignee?: number;
  /** A `LeadSource`. */
  lead_made_by?: string;
  updatedAt?: string;
  activities?: Activity[];
  comments?: { comment: string; commented_by_name: string; createdAt: string }[];
  /** Lenders were chosen, and may still change. */
  isLenderSelected?: boolean;
  /** All that the forms saved, under the names that they sent. */
  details: Record<string, unknown>;
  /** The answers to the questions about work and income, by their names. */
  professional?: Record<string, unknown>;
  /** How far the customer's mobile is verified, before an Equifax report. */
  otp?: 'sent' | 'verified';
  consent?: Consent;
  /** The report of a customer who has no application costs something. */
  cibil?: 'paid' | 'skipped';
}

const stage = LeadStage;

type Customer = [name: string, loan: number, lakhs: number, stage: string];

/** The customers of the first demo partner, the oldest last. */
const ofFirstPartner: Customer[] = [
  ['Ms Kavita Sawant', home, 42, stage.PROCESSING],
  ['Mr Sachin Gokhale', personal, 3.5, stage.BUREAU],
  ['Mr Vinod Bhosale', business, 18, stage.SELECTION],
  ['Ms Shalini Deshmukh', personal, 6, stage.FULFILLMENT],
  ['Mr Prakash Jagtap', property, 55, stage.FULFILLMENT],
  ['Ms Anjali Phadke', personal, 4.25, stage.LOGIN],
  ['Mr Yusuf Pathan', business, 25, stage.LOGIN],
  ['Mr Santosh Kadam', home, 38, stage.LOGIN],
  ['Ms Rekha Ingle', personal, 2.75, stage.ACTION_PENDING],
  ['Mr Mahesh Thorat', home, 61, stage.SANCTIONED],
  ['Ms Deepa Nambiar', personal, 5, stage.SANCTIONED],
  ['Mr Anand Kelkar', securities, 12, stage.PROCESSING],
  ['Mr Ganesh Shinde', property, 48, stage.PARTIALDISBURSED],
  ['Ms Smita Barve', personal, 3, stage.DISBURSED],
  ['Mr Rahul Chavan', business, 15, stage.DISBURSED],
  ['Ms Fatima Merchant', home, 33.5, stage.DISBURSED],
  ['Mr Nitin Apte', personal, 7.5, stage.DISBURSED],
  ['Mr Dilip Mane', business, 9, stage.CLOSED],
  ['Ms Varsha Limaye', personal, 2, stage.CLOSED],
  ['Mr Kiran Naik', home, 27, stage.CLOSED],
  ['Ms Jyoti Salunkhe', personal, 1.5, stage.CLOSED],
  ['Mr Ashok Pande', property, 36, stage.CLOSED],
];

const ofOthers: Customer[] = [
  ['Mr Arjun Reddy', personal, 8, stage.GENERATED],
  ['Ms Lakshmi Iyer', home, 52, stage.GENERATED],
  ['Mr Hitesh Patel', business, 30, stage.BUREAU],
  ['Ms Simran Kaur', personal, 4, stage.BUREAU],
  ['Mr Subhash Ghosh', property, 44, stage.PROCESSING],
  ['Ms Nandini Rao', personal, 5.5, stage.PROCESSING],
  ['Mr Abdul Rehman', business, 12, stage.PROCESSING],
  ['Ms Pallavi Joshi', home, 47, stage.SELECTION],
  ['Mr Venkatesh Murthy', personal, 6.75, stage.SELECTION],
  ['Mr Jignesh Shah', business, 40, stage.FULFILLMENT],
  ['Ms Meenakshi Sundaram', home, 58, stage.FULFILLMENT],
  ['Mr Rajesh Khanolkar', personal, 3.25, stage.FULFILLMENT],
  ['Ms Ritu Aggarwal', property, 72, stage.FULFILLMENT],
  ['Mr Imtiaz Sheikh', personal, 2.5, stage.LOGIN],
  ['Ms Bhavna Trivedi', business, 22, stage.LOGIN],
  ['Mr Suresh Pillai', home, 39, stage.LOGIN],
  ['Ms Tanvi Kapoor', personal, 9, stage.LOGIN],
  ['Mr Debashish Roy', property, 65, stage.ACTION_PENDING],
  ['Ms Harini Krishnan', personal, 4.5, stage.ACTION_PENDING],
  ['Mr Manoj Tiwari', business, 17.5, stage.SANCTIONED],
  ['Ms Zeenat Qureshi', home, 29, stage.SANCTIONED],
  ['Mr Karan Malhotra', personal, 11, stage.SANCTIONED],
  ['Mr Ramakant Mishra', property, 51, stage.PARTIALDISBURSED],
  ['Ms Swati Bendre', home, 44, stage.PARTIALDISBURSED],
  ['Mr Naveen Gowda', personal, 6, stage.DISBURSED],
  ['Ms Geeta Chaudhary', business, 13, stage.DISBURSED],
  ['Mr Farhan Siddiqui', home, 36, stage.DISBURSED],
  ['Ms Uma Venkataraman', personal, 3.75, stage.DISBURSED],
  ['Mr Pradeep Saxena', securities, 20, stage.DISBURSED],
  ['Ms Leela Thomas', personal, 2.25, stage.UNDERPROCESS],
  ['Mr Gurdeep Gill', business, 28, stage.UNDERPROCESS],
  ['Mr Omkar Patwardhan', personal, 5.25, stage.ALLOCATOR],
  ['Ms Sarita Yadav', home, 31, stage.ALLOCATOR],
  ['Mr Tushar Vaidya', property, 59, stage.ALLOCATOR],
  ['Ms Noor Fatima', personal, 1.75, stage.CLOSED],
  ['Mr Balaji Natarajan', business, 8.5, stage.CLOSED],
  ['Ms Chitra Hegde', home, 42, stage.CLOSED],
  ['Mr Samir Bose', personal, 4, stage.CLOSED],
];

/** Customers whose credit report was asked for before anybody spoke of a loan. */
const withoutProduct: Customer[] = [
  ['Mr Vishal Rane', personal, 0, stage.BUREAU],
  ['Ms Asmita Ghate', personal, 0, stage.BUREAU],
  ['Mr Joseph Fernandes', personal, 0, stage.BUREAU],
];

const firstNames = [
  'Aarti',
  'Bhushan',
  'Chandrika',
  'Dinesh',
  'Esha',
  'Girish',
  'Hemlata',
  'Irfan',
  'Jaya',
  'Keshav',
  'Lata',
];
const lastNames = ['Agarwal', 'Bhagat', 'Chopra', 'Dixit', 'Gaikwad', 'Hussain', 'Jain', 'Kulkarni', 'Lobo', 'Mhatre'];
const loans = [personal, home, business, property];

/** Any number of further customers. */
const crowd = (count: number, stageOf: (at: number) => string): Customer[] =>
  Array.from({ length: count }, (_, at) => [
    `${at % 2 ? 'Mr' : 'Ms'} ${firstNames[at % 11]} ${lastNames[at % 10]}`,
    loans[at % 4] ?? personal,
    2 + ((at * 7) % 50),
    stageOf(at),
  ]);

/** Customers whom a campaign brought, all at once. */
const toAllocate = crowd(23, () => stage.ALLOCATOR);

/** The firm's active partners, see `partners`. */
const otherOwners = [107, 108, 401, 402, 403, 404, 405, 406];

const cities = Object.entries(places).map(([pincode, [found]]) => ({ pincode, city: found?.[0], state: found?.[1] }));

const purposes: Record<number, number> = {
  [personal]: 1,
  [business]: 11,
  [home]: 21,
  [property]: 31,
  [securities]: 41,
};

const sources = [LeadSource.CREATED, LeadSource.CREATED, LeadSource.BULK, LeadSource.CAMPAIGN];

/** The answers of customers who were asked about work and income, and have not answered all. */
const begun = { employment_type: employee.employment_type, company_name: employee.company_name };

const beforeWork: string[] = [stage.GENERATED, stage.BUREAU];

function leadOf([fullName, loan, lakhs, lead_status]: Customer, at: number, owner: number): Lead {
  const [salutation, first_name = '', last_name = ''] = fullName.split(' ');
  const pan = `${'ABCDEFGHJK'[at % 10]}${'QRSTV'[at % 5]}MP${last_name[0]}${4021 + ((at * 37) % 5900)}${'KLMNR'[at % 5]}`;
  const place = cities[at % 8];
  const details = {
    salutation,
    first_name,
    last_name,
    gender: salutation === 'Ms' ? 'Female' : 'Male',
    pan,
    doc_no: pan,
    name_per_pan: `${first_name} ${last_name}`,
    dob: `${1968 + ((at * 7) % 30)}-0${1 + (at % 9)}-${10 + (at % 18)}`,
    email: `${first_name}.${last_name}@example.in`.toLowerCase(),
    loan_amount: lakhs * 100_000,
    ...place,
    is_consent: true,
  };
  return {
    id: 4999 - at,
    owner,
    mobile_no: String(9822100413 + at * 7919),
    lead_status,
    createdAt: daysAgo(5 + (at % 400) * 1.7),
    updatedAt: daysAgo((at % 400) * 0.6),
    product_id: ProductTypeIds.LOAN,
    product_category_id: loan,
    purpose_id: purposes[loan],
    pelto_lead_manager: managers[at % managers.length]?.id,
    lead_made_by: sources[at % sources.length],
    professional: beforeWork.includes(lead_status) ? undefined : lead_status === stage.PROCESSING ? begun : employee,
    details: lead_status === stage.GENERATED ? { first_name, last_name } : details,
  };
}

const stagesReached = Object.values(LeadStage).filter(code => ofOthers.some(([, , , reached]) => reached === code));

const ofOtherPartners = (customers: Customer[], first: number) =>
  customers.map((customer, at) => leadOf(customer, first + at, otherOwners[at % otherOwners.length] ?? 101));

/** A lead from the time when insurance was sold in the CRM: a husband insures his wife. */
const insuranceLead = (): Lead => ({
  id: 4801,
  owner: 101,
  mobile_no: '9850044126',
  lead_status: stage.BUREAU,
  createdAt: daysAgo(420),
  product_id: ProductTypeIds.INSURANCE,
  product_category_id: 21,
  purpose_id: InsurancePurposeIds.LIFE_TERM_LIFE_INSURANCE,
  pelto_lead_manager: 201,
  details: {
    first_name: 'Suhas',
    last_name: 'Karnik',
    gender: 1,
    marital_status: 2,
    pan: 'BKQPK7204M',
    pincode: '411001',
    city: 'Pune',
    state: 'Maharashtra',
    policy_proposed_for: 'spouse',
    scope_type: ScoreType.EQUIFAX,
  },
});

/**
 * Two leads of the first partner that have only begun, then those that have come further. `more` of other partners, for lists
 * as long as those of a large firm.
 */
export const leads = (more = 0): Lead[] => [
  {
    id: 5003,
    owner: 101,
    mobile_no: '9822014477',
    lead_status: stage.GENERATED,
    createdAt: daysAgo(1),
    product_id: ProductTypeIds.LOAN,
    product_category_id: home,
    purpose_id: 21,
    pelto_lead_manager: 201,
    details: {},
  },
  {
    id: 5002,
    owner: 101,
    mobile_no: '9890155620',
    lead_status: stage.BUREAU,
    createdAt: daysAgo(4),
    product_id: ProductTypeIds.LOAN,
    product_category_id: business,
    purpose_id: 11,
    pelto_lead_manager: 211,
    details: {
      salutation: 'Mr',
      first_name: 'Ramesh',
      last_name: 'Pawar',
      gender: 'Male',
      pan: 'BHTPP4410L',
      doc_no: 'BHTPP4410L',
      name_per_pan: 'Ramesh Pawar',
      dob: '1984-11-02',
      email: 'ramesh.pawar@example.in',
      loan_amount: 1500000,
      pincode: '411001',
      city: 'Pune',
      state: 'Maharashtra',
      is_consent: true,
    },
  },
  ...ofFirstPartner.map((customer, at) => leadOf(customer, at, 101)),
  ...ofOtherPartners(ofOthers, ofFirstPartner.length),
  ...withoutProduct.map((customer, at) => ({
    ...leadOf(customer, ofFirstPartner.length + ofOthers.length + at, 101),
    product_id: undefined,
    product_category_id: undefined,
    otp: at ? undefined : ('verified' as const),
  })),
  ...ofOtherPartners(toAllocate, 70),
  insuranceLead(),
  ...ofOtherPartners(
    crowd(more, at => stagesReached[at % stagesReached.length] ?? stage.GENERATED),
    100,
  ).map((lead, at) => ({ ...lead, id: 10_000 + at })),
];
