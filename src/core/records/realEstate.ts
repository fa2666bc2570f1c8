import type { Values } from '../base/values';
import type { Id } from './common';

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
  applicationMaster?: Values & {
    applicationId?: Id;
    appStatusId?: Id;
    appStatusDescription?: string;
    leadSourceId?: Id;
  };
  basicDetails?: Values;
  occupationDetails?: Values;
  addressMaster?: (Values & { addressType?: string })[];
}

/** A customer's wish for a property, with each address in its place, and its type and purpose beside what else is wanted. */
export interface RealEstateLead extends Required<Omit<RealEstateLeadReply, 'addressMaster'>> {
  addressMaster: { permanent?: Values; current?: Values };
}
