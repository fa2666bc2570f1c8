import type { Values } from '../../core/base/values';
import { ask } from '../../core/http/ask';
import type { RealEstateLead } from '../../core/records/realEstate';
import {
  getRealEstateLead,
  savePropertyDetails,
  saveRealEstateAddress,
  saveRealEstateBasicDetails,
  saveRealEstateOccupation,
} from '../../core/requests/modules/realEstate';
import type { Section } from '../../modules/sections';
import { addressPlans, type SectionPlan, storedSections } from '../../modules/storedSections';
import { address } from '../fields/address';
import { application } from '../fields/application';
import { basicDetails } from '../fields/basicDetails';
import { occupation } from '../fields/occupation';
import { applicationInHand } from '../inHand';
import { reloadLead } from '../reloadLead';

/** Each name is an address below the editor's own. */
const plans: SectionPlan[] = [
  {
    name: 'basic',
    tab: 'Basic Details',
    title: 'Basic Info',
    fields: basicDetails,
    place: 'basicDetails',
    row: saveRealEstateBasicDetails,
  },
  {
    name: 'property',
    tab: 'Property Details',
    title: 'Property Details',
    fields: application,
    place: 'applicationMaster',
    row: savePropertyDetails,
  },
  ...addressPlans(
    { permanent: 'address/permaddress', current: 'address/curaddress' },
    { fields: address, row: saveRealEstateAddress },
  ),
  {
    name: 'occupation',
    tab: 'Occupation Details',
    title: 'Occupation Info',
    fields: occupation,
    place: 'occupationDetails',
    row: saveRealEstateOccupation,
  },
];

/** What a section is known by, and what no form shows of it. */
const kept = ['id', 'profileId', 'addressType', 'applicationId', 'leadId', 'appStatusId'];

/** Sections after whose save the server may know more than it was told. */
const changingOthers = ['basic', 'property', 'address/curaddress'];

/**
 * The property is saved with the lead's stage. A colleague may have moved the lead since it was loaded: that is not taken back.
 * Gives nothing where the stage can't be had.
 */
async function stageNow({ applicationMaster }: RealEstateLead) {
  const { applicationId, appStatusId } = applicationMaster;
  const reply = await ask(getRealEstateLead, { data: { leadId: null, applicationId }, loader: false });
  return reply && { appStatusId: reply.data?.applicationMaster?.appStatusId ?? appStatusId };
}

export function leadSections(lead: RealEstateLead): Section[] {
  const { profileId } = lead.leadMaster;
  const owned = plans.map(plan => ({
    ...plan,
    marks: plan.name === 'property' ? undefined : { profileId, ...plan.marks },
    sendsAll: true,
  }));
  return storedSections(applicationInHand, lead, owned, kept).map(section => ({
    ...section,
    async save(values: Values) {
      const stage = section.name === 'property' ? await stageNow(lead) : {};
      const saved = Boolean(stage) && (await section.save({ ...values, ...stage }));
      if (saved && changingOthers.includes(section.name)) reloadLead({ loader: false });
      return saved;
    },
  }));
}
