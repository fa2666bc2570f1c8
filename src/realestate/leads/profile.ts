/*
 * Turns a lead into the sections of its profile page, each a list of pairs of label and value.
 * Most pairs come from rows, which walks a map from field names to labels, so the order of the
 * keys is the order on the page. Pairs that need masking, joining or a date format are written out
 * between them.
 */
import type { Values } from '../../core/base/values';
import type { RealEstateLead } from '../../core/records/realEstate';
import { formatDate } from '../../core/text/dates';
import { maskAllButLast4 } from '../../core/text/mobile';
import { capitalizeWords, textOf } from '../../core/text/words';
import type { ProfileSection } from '../../modules/LeadProfile';

const day = (date: unknown) => formatDate(textOf(date), 'dd mmm yyyy');

/** Servers write 0 for what they don't have. */
const rows = (record: Values, labels: Record<string, string>): ProfileSection['rows'] =>
  Object.entries(labels).map(([name, label]) => [label, record[name] || '']);

/**
 * Used for both addresses, so a label added here shows up in each of them.
 */
const addressLabels = {
  addressType: 'Address Type',
  residenceType: 'Residence Type',
  line1: 'Line 1',
  line2: 'Line 2',
  landmark: 'Landmark',
  city: 'City',
  state: 'State',
  pincode: 'Pincode',
};

/**
 * Gives six sections even for a lead with little in it: a missing address counts as an empty
 * record and still shows its eight labels. The parts themselves must be there, since
 * leadMaster.createdOn and the like are read without a check; leadIn fills them in. Through rows,
 * any falsy value shows as empty text, so a qualified of 0 reads ''.
 */
export function profileOf(lead: RealEstateLead, source: unknown): ProfileSection[] {
  const { leadMaster, basicDetails, applicationMaster, addressMaster, occupationDetails } = lead;
  // The three names are joined only after the empty ones are dropped, so a missing middle name
  // leaves no double space.
  const { firstName, middleName, lastName, mobileNumber, alternateMobile, dateOfBirth } = basicDetails;
  // Both address sections carry this title and are told apart by their part.
  const title = 'Address Details';
  return [
    {
      rows: [
        ['Mobile', maskAllButLast4(mobileNumber)],
        ['Pelto Manager', ''],
        ['Created Date', day(leadMaster.createdOn)],
        ['Source', source],
      ],
    },
    {
      title: 'Basic Details',
      rows: [
        ['Name as per Aadhaar', [firstName, middleName, lastName].map(capitalizeWords).filter(Boolean).join(' ')],
        ...rows(basicDetails, { gender: 'Gender' }),
        ['Alternate Mobile', maskAllButLast4(alternateMobile)],
        ...rows(basicDetails, { emailId: 'Email ID', pan: 'PAN' }),
        ['Date of Birth', day(dateOfBirth)],
      ],
    },
    {
      title: 'Property Details',
      rows: rows(applicationMaster, {
        teamName: 'Team',
        leadOwnerId: 'Lead Owner ID',
        appStatusDescription: 'App Status',
        cityDescription: 'Property City',
        propertyDescription: 'Property Description',
        buildername: 'Builder Name',
        propertyTypeId: 'Property Type ID',
        propertyPurposeId: 'Property Purpose ID',
        propertyStatusId: 'Property Status',
        budget: 'Budget',
        purchaseTimeframe: 'Purchase Timeframe',
        priority: 'Priority',
        qualified: 'Qualified',
      }),
    },
    { title, part: 'Current Address', rows: rows(addressMaster.current ?? {}, addressLabels) },
    { title, part: 'Permanent Address', rows: rows(addressMaster.permanent ?? {}, addressLabels) },
    {
      title: 'Occupation Details',
      rows: rows(occupationDetails, {
        occupation_type: 'Occupation Type',
        company_name: 'Company Name',
        job_description: 'Job Description',
        annual_income: 'Annual Income',
        total_work_exp: 'Total Work Experience',
        workExperienceInCurrentCompany: 'Work Experience in Current Company',
        industry: 'Industry',
        profession: 'Profession',
      }),
    },
  ];
}
