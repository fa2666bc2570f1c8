/*
 * Arranges the flat values of two screens into the nested lead that the server is sent. What was
 * chosen for the lead and what was typed about the customer are taken apart by name and put under
 * their parts.
 */
import type { Values } from '../../core/base/values';
import { RealEstateStatusIds } from '../stages';

/**
 * `nothing('city', 'state')` gives `{ city: null, state: null }`.
 */
const nothing = (...names: string[]) => Object.fromEntries(names.map(name => [name, null]));

const noAddress = nothing('residenceType', 'line1', 'line2', 'landmark', 'pincode', 'city', 'state');

/** The whole lead, with nulls for what is filled in later. */
export function newLeadBody(lead: Values, { pincode, city, state, ...basicDetails }: Values) {
  const { propertyTypeId, propertyPurposeId, mobileNumber, propertyId, leadSourceId, cityId, teamId, leadOwnerId } =
    lead;
  // The status depends on whether a property was picked: with one the OTP is pending, without one
  // the lead is marked as such.
  const appStatusId = propertyId ? RealEstateStatusIds.OTP_PENDING : RealEstateStatusIds.WITHOUT_PROPERTY;
  // In the current address the typed pincode, city and state come after `noAddress` and so
  // override its nulls; the permanent one stays empty.
  return {
    leadMaster: { propertyPurposeId, propertyTypeId, veriByMobEmail: 'N' },
    applicationMaster: {
      propertyId,
      appStatusId,
      leadSourceId,
      cityId,
      teamId,
      leadOwnerId,
      ...nothing('propertyStatusId', 'budget', 'purchaseTimeframe', 'priority', 'qualified'),
    },
    basicDetails: { ...basicDetails, mobileNumber, alternateMobile: null },
    occupationDetails: nothing(
      ...['occupationType', 'companyName', 'jobDescription', 'annualIncome', 'totalWorkExp', 'workExpCurrCompany'],
      ...['occupation', 'employmentType', 'profession', 'industry', 'industryOthers', 'businessSinceInMonth'],
      ...['gstNumber', 'annualTurnover', 'netProfit', 'itrFiledInYears', 'modeOfSalary', 'bankName', 'companyType'],
    ),
    addressMaster: [
      { ...noAddress, addressType: 'current', pincode, city, state },
      { ...noAddress, addressType: 'permanent' },
    ],
  };
}
