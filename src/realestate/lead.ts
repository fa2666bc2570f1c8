/*
 * Turns the server's reply about a lead into the record that the screens work on.
 */
import type { Values } from '../core/base/values';
import { rowsIn } from '../core/http/rowsIn';
import type { PersonName } from '../core/records/common';
import type { RealEstateLead, RealEstateLeadReply } from '../core/records/realEstate';

/**
 * Sections left out become empty objects, so an absent reply still gives a lead that can be read.
 */
export function leadIn({ addressMaster, applicationMaster, ...sections }: RealEstateLeadReply = {}): RealEstateLead {
  const { leadMaster = {}, basicDetails = {}, occupationDetails = {} } = sections;
  // These two belong to the lead but are copied into applicationMaster, replacing its own, because
  // the property form reads them there.
  const { propertyTypeId, propertyPurposeId } = leadMaster;
  // The first address of a type counts; without one the result is undefined.
  const addressOf = (type: string) => rowsIn(addressMaster).find(({ addressType }) => addressType === type);
  return {
    leadMaster,
    basicDetails,
    occupationDetails,
    applicationMaster: { ...applicationMaster, propertyTypeId, propertyPurposeId },
    addressMaster: { permanent: addressOf('permanent'), current: addressOf('current') },
  };
}

/** The names in a record, as the rest of the app knows people. */
export const personIn = ({ firstName, middleName, lastName }: Values) =>
  ({ first_name: firstName, middle_name: middleName, last_name: lastName }) as PersonName;
