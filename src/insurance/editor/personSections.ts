/*
 * Describes the sections of one person's details and ties them to that person's part of the
 * application. `sectionsOf` lists the plans without saying where in the application the person
 * stands; `personSections` then puts the person before each place, adds the profile id, and hands
 * the plans to `storedSections` together with the application in hand.
 */
import type { Id } from '../../core/records/common';
import type { InsuranceApplication } from '../../core/records/insurance';
import {
  saveExistingPolicy,
  saveInsuranceAddress,
  saveInsuranceBasicDetails,
  saveInsuranceFamilyDetails,
  saveInsuranceOccupation,
} from '../../core/requests/modules/insurance';
import type { Section } from '../../modules/sections';
import { addressPlans, type SectionPlan, storedSections } from '../../modules/storedSections';
import { applicationInHand } from '../applicationInHand';
import { address } from '../fields/address';
import { basicDetails } from '../fields/basicDetails';
import { existingPolicy } from '../fields/existingPolicy';
import { familyDetails } from '../fields/familyDetails';
import { occupation } from '../fields/occupation';

/**
 * These words are also keys of the application: they are joined into `proposerProfileId` or
 * 'assured.familyDetails', so they must match the record's own names.
 */
export type Who = 'proposer' | 'assured';

/**
 * The names are relied on elsewhere: `PersonDetailsTabs` attaches its extras to 'basic',
 * 'permanent', 'current' and 'policy' by name. Only the basic, occupation and policy fields depend
 * on the arguments.
 */
const sectionsOf = (isProposer: boolean, insuranceTypeId?: Id): SectionPlan[] => [
  {
    name: 'basic',
    tab: 'Basic Details',
    title: 'Basic Info',
    fields: basicDetails(isProposer),
    place: 'basicDetails',
    row: saveInsuranceBasicDetails,
  },
  {
    name: 'family',
    tab: 'Family Details',
    title: 'Family Info',
    fields: familyDetails,
    place: 'familyDetails',
    row: saveInsuranceFamilyDetails,
  },
  ...addressPlans({ permanent: 'permanent', current: 'current' }, { fields: address, row: saveInsuranceAddress }),
  {
    name: 'occupation',
    tab: 'Occupation Details',
    title: 'Occupation Info',
    fields: occupation(isProposer),
    place: 'occupationDetailsMaster',
    row: saveInsuranceOccupation,
  },
  {
    name: 'policy',
    tab: 'Existing Policy Details',
    title: 'Existing Policy Info',
    fields: existingPolicy(insuranceTypeId),
    place: 'existingPolicyData',
    row: saveExistingPolicy,
  },
];

/** What a section is known by, and what no form shows of it. */
const kept = ['id', 'profileId', 'addressType', 'application_id', 'existingPolicyNumber'];

/** One person's part of an application, section by section. Without an application there is nothing to begin with. */
export function personSections(who: Who, application?: InsuranceApplication): Section[] {
  // The empty object lets the type and profile ids be read as undefined when there is no
  // application.
  const master: Partial<InsuranceApplication['applicationMaster']> = application?.applicationMaster ?? {};
  // For the proposer, 'basicDetails' becomes 'proposer.basicDetails'. A plan's own `marks` are
  // spread last, so they are kept beside the profile id and would win over it.
  const plans = sectionsOf(who === 'proposer', master.insuranceTypeId).map(({ place, marks, ...plan }) => ({
    ...plan,
    place: `${who}.${place}`,
    marks: { profileId: master[`${who}ProfileId`], ...marks },
  }));
  return storedSections(applicationInHand, application, plans, kept);
}
