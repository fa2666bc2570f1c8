import { getAt, setAt } from '../../core/form/field';
import type { Values } from '../../core/form/rules';
import { ask } from '../../core/http/ask';
import type { RequestRow } from '../../core/http/createApiThunk';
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
import { applicationInHand } from '../applicationInHand';
import { address } from '../fields/address';
import { basicDetails } from '../fields/basicDetails';
import { existingPolicy } from '../fields/existingPolicy';
import { familyDetails } from '../fields/familyDetails';
import { occupation } from '../fields/occupation';

export type Who = 'proposer' | 'assured';

interface PersonSection extends Omit<Section, 'stored' | 'save'> {
  /** Where it stands in the person's record. */
  place: string;
  row: RequestRow<unknown>;
  /** Tells it from others of its kind. */
  marks?: Values;
}

const sectionsOf = (isProposer: boolean, insuranceTypeId?: Id): PersonSection[] => [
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
  {
    name: 'permanent',
    tab: 'Address Details',
    part: 'Permanent Address',
    title: 'Permanent Address Details',
    fields: address,
    place: 'addressMaster.permanent',
    marks: { addressType: 'permanent' },
    row: saveInsuranceAddress,
  },
  {
    name: 'current',
    tab: 'Address Details',
    part: 'Current Address',
    title: 'Current Address Details',
    fields: address,
    place: 'addressMaster.current',
    marks: { addressType: 'current' },
    row: saveInsuranceAddress,
  },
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
  const master: Partial<InsuranceApplication['applicationMaster']> = application?.applicationMaster ?? {};
  return sectionsOf(who === 'proposer', master.insuranceTypeId).map(({ place, row, marks, ...section }) => {
    const at = `${who}.${place}`;
    const stored = getAt({ ...application }, at) as Values | undefined;

    const save = async (values: Values) => {
      const known = { profileId: master[`${who}ProfileId`], ...marks, ...stored };
      const data = { ...Object.fromEntries(Object.entries(known).filter(([name]) => kept.includes(name))), ...values };
      const reply = await ask(row, { data, anywhere: true });
      // What the servers have saved is in hand from then on.
      if (reply)
        applicationInHand.patch(master.applicationId, held => {
          const changed: Values = { ...held };
          setAt(changed, at, { ...stored, ...data });
          return changed as unknown as InsuranceApplication;
        });
      return Boolean(reply);
    };

    return { ...section, stored, save };
  });
}
