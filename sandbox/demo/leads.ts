import { LeadStage } from '../../src/core/tables/leadStages';
import { ProductCategory, ProductTypeIds } from '../../src/core/tables/products';
import { daysAgo } from '../daysAgo';

/** What the customer answered to a request for a CIBIL report, by the link of an SMS. */
export interface Consent {
  id: number;
  answer?: 'given' | 'refused';
  /** Of the code that was sent last. */
  challenge?: string;
  /** The customer confirmed it by that code. */
  confirmed?: true;
}

export interface Lead {
  id: number;
  /** The user who brought it. */
  owner: number;
  mobile_no: string;
  lead_status: string;
  createdAt: string;
  product_id?: number;
  product_category_id?: number;
  purpose_id?: number;
  pelto_lead_manager?: number;
  /** Whom central operations gave it to. */
  assignee?: number;
  /** All that the forms saved, under the names that they sent. */
  details: Record<string, unknown>;
  /** Of the customer's mobile, before an Equifax report. */
  otp?: 'sent' | 'verified';
  consent?: Consent;
}

const demo = (id: number, days: number, lead: Omit<Lead, 'id' | 'createdAt' | 'product_id'>): Lead => ({
  id,
  createdAt: daysAgo(days),
  product_id: ProductTypeIds.LOAN,
  ...lead,
});

/** Of the first demo partner, one in each stage of a lead's beginning. */
export const leads = (): Lead[] => [
  demo(5003, 1, {
    owner: 101,
    mobile_no: '9822014477',
    lead_status: LeadStage.GENERATED,
    product_category_id: ProductCategory.HOME_LOAN,
    purpose_id: 21,
    pelto_lead_manager: 201,
    details: {},
  }),
  demo(5002, 4, {
    owner: 101,
    mobile_no: '9890155620',
    lead_status: LeadStage.BUREAU,
    product_category_id: ProductCategory.BUSINESS_LOAN,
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
  }),
];
