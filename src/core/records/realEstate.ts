import type { Fields, Id } from './common';

/** A customer's wish for a property, as its backend gives it. What a section holds is said by its fields. */
export interface RealEstateLeadReply {
  leadMaster?: {
    leadId?: Id;
    profileId?: Id;
    createdOn?: string;
    /** A category and a purpose of the firm's real-estate product. */
    propertyTypeId?: Id;
    propertyPurposeId?: Id;
  };
  applicationMaster?: Fields & {
    applicationId?: Id;
    appStatusId?: Id;
    appStatusDescription?: string;
    leadSourceId?: Id;
  };
  basicDetails?: Fields;
  occupationDetails?: Fields;
  addressMaster?: (Fields & { addressType?: string })[];
}

/** A customer's wish for a property, with each address in its place, and its type and purpose beside what else is wanted. */
export interface RealEstateLead extends Required<Omit<RealEstateLeadReply, 'addressMaster'>> {
  addressMaster: { permanent?: Fields; current?: Fields };
}
