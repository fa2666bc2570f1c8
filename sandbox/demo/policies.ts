/*
 * Builds the sample customers of insurance and real estate, whose records share one shape.
 * newRecord lays out a record with empty sections that already have their ids, and fillIn merges
 * what is known into them. The two functions at the end walk through a table of customers, and a
 * row's position there decides its id and age, for buyers also city and budget, so moving a row
 * changes more than the order. Each call starts from new records.
 */
import type { Values } from '../../src/core/base/values';
import type { Id } from '../../src/core/records/common';
import { InsuranceLeadStatusIds, InsurancePurposeIds } from '../../src/core/tables/insurance';
import { daysAgo } from '../daysAgo';
import { policiesOf } from './insurers';
import { cities } from './places';
import { projects } from './property';

/** What insurance and real estate keep of a customer: one record each, its sections by the profile that they belong to. */
export interface ModuleRecord {
  /** The user who began the record here. The demo users share those without an owner. */
  owner?: number;
  /** The id of the lead, and of its one application. */
  id: number;
  /**
   * An ISO timestamp of the moment of creation in newRecord; the sample records replace it with an
   * earlier one.
   */
  createdAt: string;
  statusId: number;
  /** The application's own fields, under the names of its backend. */
  master: Values;
  /** The customer's profile, then that of another life assured. Each has all its sections, with their ids, from the start. */
  profiles: { id: number; sections: Record<string, Values> }[];
  /** Policies of the chosen insurers. */
  policies: Values[];
  comments: Values[];
  activities: Values[];
}

/**
 * Section names on the left, the address type that newProfile writes into such a section on the
 * right. The names are also spread into both lists of sections, so an address added here reaches
 * both modules.
 */
const addresses = { 'addressMaster permanent': 'permanent', 'addressMaster current': 'current' };

/** A person has two addresses, everything else once. */
const insuranceSections = [
  ...['basicDetails', 'familyDetails', 'occupationDetailsMaster', 'existingPolicyData'],
  ...Object.keys(addresses),
];
const realEstateSections = ['basicDetails', 'occupationDetails', ...Object.keys(addresses)];

/**
 * Ids grow by one digit at each level, so they tell where they belong: record 6020 has the
 * profiles 60200 and 60201, and the first of these has the sections 602000 to 602005. This keeps
 * them distinct as long as a profile has no more than ten sections and a record no more than ten
 * profiles.
 */
const newProfile = (id: number, names: string[]) => ({
  id,
  sections: Object.fromEntries(
    names.map((name, at) => {
      const addressType = addresses[name as keyof typeof addresses];
      // For a section that isn't an address addressType is undefined, and spreading that adds no
      // key at all.
      return [name, { id: id * 10 + at, profileId: id, ...(addressType && { addressType }) }];
    }),
  ),
});

/**
 * Takes the sections first and the record's data later, so that each module gets a function of its
 * own. The master object is kept as passed, not copied.
 */
const newRecord =
  (sections: string[]) =>
  (id: number, statusId: number, master: Values, profiles = 1): ModuleRecord => ({
    id,
    statusId,
    master,
    createdAt: new Date().toISOString(),
    profiles: Array.from({ length: profiles }, (_, at) => newProfile(id * 10 + at, sections)),
    policies: [],
    comments: [],
    activities: [],
  });

export const newInsuranceRecord = newRecord(insuranceSections);
export const newRealEstateRecord = newRecord(realEstateSections);

/** Writes what is known of a person into the sections that he has. */
export function fillIn({ sections }: ModuleRecord['profiles'][number], known: Record<string, Values | undefined>) {
  // Puts a new object in place of each section: old fields stay, known ones win, and an undefined
  // entry changes nothing. The section's id and profileId survive because the callers here don't
  // pass fields of those names.
  for (const [name, fields] of Object.entries(known)) sections[name] = { ...sections[name], ...fields };
}

/**
 * The kind is an insurance purpose for the insured and a property type for buyers. A name in
 * assured means that the policy is for somebody else, which gives the record a second profile.
 */
type Customer = [firstName: string, lastName: string, mobile: string, statusId: number, kind: Id, assured?: string];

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
  ['Kiran', 'Dalvi', '9822610130', 9, term, 'Sunita'],
  ['Farhan', 'Mulla', '9822610141', 5, endowment, 'Zoya'],
];

/**
 * Matched by first name to choose the gender, so a woman added to the insured has to be added here
 * as well.
 */
const women = ['Preeti', 'Shruti', 'Ayesha', 'Rohini', 'Neeta'];

const buyers: Customer[] = [
  ['Aditya', 'Birje', '9822720041', 25, 41],
  ['Kriti', 'Malhotra', '9822720052', 2, 41],
  ['Jayant', 'Lele', '9822720063', 3, 42],
  ['Sneha', 'Pathare', '9822720074', 4, 41],
  ['Faisal', 'Khan', '9822720085', 13, 41],
  ['Gayatri', 'Menon', '9822720096', 14, 42],
  ['Vikas', 'Tandon', '9822720107', 15, 41],
  ['Rupa', 'Sengupta', '9822720118', 17, 41],
  ['Harsh', 'Vardhan', '9822720129', 4, 41],
  ['Leena', 'D’Cruz', '9822720130', 4, 41],
  ['Omkar', 'Phadke', '9822720141', 3, 41],
  ['Tanya', 'Bhalla', '9822720152', 3, 41],
  ['Imtiaz', 'Qureshi', '9822720163', 4, 41],
  ['Pallavi', 'Raut', '9822720174', 3, 41],
  ['Deepak', 'Yadav', '9822720185', 4, 41],
  ['Sonal', 'Mistry', '9822720196', 3, 41],
];

/**
 * Both address sections are filled from this one object. As fillIn copies its fields, a later
 * change to one section doesn't reach the other.
 */
const address = {
  line1: '14, Sai Krupa Society',
  line2: 'Karve Road',
  landmark: 'Near Nal Stop',
  pincode: '411004',
  city: 'Pune',
  state: 'Maharashtra',
};

/** What an agent has filled in before insurers are asked. */
const insuredPerson = (first_name: string, last_name: string, gender: string) => ({
  basicDetails: {
    first_name,
    last_name,
    gender,
    dob: '1986-03-11T18:30:00.000Z',
    pan: 'BKLPK4821M',
    email: `${first_name}.${last_name}@vantisel.example`.toLowerCase(),
  },
  familyDetails: {
    marital_status: 'single',
    father_first_name: 'Suresh',
    father_last_name: last_name,
    mother_first_name: 'Asha',
    mother_last_name: last_name,
  },
  'addressMaster permanent': address,
  'addressMaster current': address,
  occupationDetailsMaster: {
    occupation_type: 'salaried',
    company_name: 'Deccan Forge Limited',
    job_description: 'Plant manager',
    annual_income: 1_450_000,
    total_work_exp: 12,
  },
});

export const insuranceRecords = () =>
  insured.map(([firstName, lastName, mobile_no, statusId, insuranceTypeId, assured], at) => {
    const policyProposedFor = assured ? 'spouse' : 'self';
    const master = { insuranceTypeId, managerId: 201, ifaId: 301, policyProposedFor, utm: 'false' };
    // Ids count down while the age goes up, so the newest record has the highest id: the first row
    // gets 6020, the last of the eleven 6010.
    const record = newInsuranceRecord(6020 - at, statusId, master, assured ? 2 : 1);
    const [proposer, life] = record.profiles;
    const isDraft = statusId === InsuranceLeadStatusIds.DRAFT;
    // A draft skips this and is left with the name and mobile number from the next step.
    if (proposer && !isDraft)
      fillIn(proposer, insuredPerson(firstName, lastName, women.includes(firstName) ? 'female' : 'male'));
    // Needed for the others too, since insuredPerson knows no mobile number. The merge keeps the
    // birth date and the rest of basicDetails.
    if (proposer) fillIn(proposer, { basicDetails: { first_name: firstName, last_name: lastName, mobile_no } });
    if (life && assured) fillIn(life, insuredPerson(assured, lastName, 'female'));
    // policiesOf is handed the record after both profiles are filled, so this has to stay the last
    // step.
    return { ...record, policies: policiesOf(record), createdAt: daysAgo(2 + at * 5) };
  });

export const realEstateRecords = () =>
  buyers.map(([firstName, lastName, mobileNumber, statusId, propertyTypeId], at) => {
    // Most customers look for a home in Pune.
    const city = at < 8 ? cities[at % (cities.length - 1)] : cities.find(({ name }) => name === 'Pune');
    // Cities are compared as objects, not by name: a project matches only if it holds the very
    // entry of the cities list, and a copy with the same fields wouldn't do.
    const project = projects.find(({ type, city: place }) => place === city && type === propertyTypeId);
    // A lead with status 25 has no property yet. Others go without one too when no project fits
    // their city and type.
    const place = { cityId: city?.id, propertyId: statusId === 25 ? undefined : project?.id, leadSourceId: 1 };
    // The budget rises by 750,000 with each row: the fourth buyer has 6,500,000 + 3 × 750,000 =
    // 8,750,000.
    const wish = {
      propertyTypeId,
      propertyPurposeId: propertyTypeId === 41 ? 61 : 71,
      budget: 6_500_000 + at * 750_000,
      priority: 'Warm',
    };
    // Status 25 also leaves out the team and the owner: spreading false adds no keys, so the two
    // are absent, not undefined.
    const record = newRealEstateRecord(7020 - at, statusId, {
      ...place,
      ...wish,
      ...(statusId !== 25 && { teamId: 1, leadOwnerId: 211 }),
    });
    for (const profile of record.profiles) fillIn(profile, { basicDetails: { firstName, lastName, mobileNumber } });
    return { ...record, createdAt: daysAgo(2 + at * 5) };
  });
