import type { Fields, Id } from '../../src/core/records/common';
import { InsurancePurposeIds } from '../../src/core/tables/insurance';
import { daysAgo } from '../daysAgo';
import { cities } from './places';

/** What insurance and real estate keep of a customer: one record each, its sections by the profile that they belong to. */
export interface ModuleRecord {
  /** Of the lead and of its one application. */
  id: number;
  createdAt: string;
  statusId: number;
  /** The application's own fields, under the names of its backend. */
  master: Fields;
  /** The customer's profile, then that of another life assured. */
  profiles: { id: number; sections: Record<string, Fields | undefined> }[];
  /** Policies of the chosen insurers. */
  policies: Fields[];
  comments: Fields[];
  activities: Fields[];
}

export const newRecord = (id: number, statusId: number, master: Fields, profiles = 1): ModuleRecord => ({
  id,
  statusId,
  master,
  createdAt: new Date().toISOString(),
  profiles: Array.from({ length: profiles }, (_, at) => ({ id: id * 10 + at, sections: {} })),
  ...{ policies: [], comments: [], activities: [] },
});

type Customer = [firstName: string, lastName: string, mobile: string, statusId: number, kind: Id];

const { LIFE_TERM_LIFE_INSURANCE: term, LIFE_ENDOWMENT: endowment, HEALTH_INDIVIDUAL: health } = InsurancePurposeIds;
const { HEALTH_FAMILY: family, GENERAL_VEHICLE: vehicle } = InsurancePurposeIds;

const insured: Customer[] = [
  ['Rahul', 'Kadam', '9822610041', 1, term],
  ['Preeti', 'Saxena', '9822610052', 1, health],
  ['Amit', 'Wagle', '9822610063', 10, vehicle],
  ['Shruti', 'Pai', '9822610074', 2, endowment],
  ['Mohan', 'Gupte', '9822610085', 4, term],
  ['Ayesha', 'Kazi', '9822610096', 5, family],
  ['Rohini', 'Bapat', '9822610107', 14, health],
  ['Sanjeev', 'Kohli', '9822610118', 7, term],
  ['Neeta', 'Vora', '9822610129', 3, vehicle],
];

const buyers: Customer[] = [
  ['Aditya', 'Birje', '9822720041', 25, 41],
  ['Kriti', 'Malhotra', '9822720052', 2, 41],
  ['Jayant', 'Lele', '9822720063', 3, 42],
  ['Sneha', 'Pathare', '9822720074', 4, 41],
  ['Faisal', 'Khan', '9822720085', 13, 41],
  ['Gayatri', 'Menon', '9822720096', 14, 42],
  ['Vikas', 'Tandon', '9822720107', 15, 41],
  ['Rupa', 'Sengupta', '9822720118', 17, 41],
];

const demo = (customers: Customer[], first: number, masterOf: (kind: Id, at: number) => Fields, names: string[]) =>
  customers.map(([firstName, lastName, mobile, statusId, kind], at) => {
    const record = newRecord(first - at, statusId, masterOf(kind, at));
    const [first_name = '', last_name = '', mobile_no = ''] = names;
    for (const { id, sections } of record.profiles)
      sections.basicDetails = {
        ...{ id, profileId: id },
        ...{ [first_name]: firstName, [last_name]: lastName, [mobile_no]: mobile },
      };
    return { ...record, createdAt: daysAgo(2 + at * 5) };
  });

export const insuranceRecords = () =>
  demo(
    insured,
    6020,
    insuranceTypeId => ({ insuranceTypeId, managerId: 201, ifaId: 301, policyProposedFor: 'self', utm: 'false' }),
    ['first_name', 'last_name', 'mobile_no'],
  );

export const realEstateRecords = () =>
  demo(
    buyers,
    7020,
    (propertyTypeId, at) => {
      const city = cities[at % (cities.length - 1)];
      const place = { cityId: city?.id, cityDescription: city?.name, propertyDescription: 'Green Meadows Phase 2' };
      return { ...place, propertyTypeId, propertyPurposeId: 61, budget: 6_500_000 + at * 750_000, priority: 'Warm' };
    },
    ['firstName', 'lastName', 'mobileNumber'],
  );
