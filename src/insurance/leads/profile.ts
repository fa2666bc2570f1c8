/*
 * Makes the sections of a lead's profile out of the lead and its application, either of which may
 * still be empty. The lead's own facts and the proposer come first and are there in any case. The
 * sections on the life assured join them when enough of his details are filled in. Nothing is
 * loaded or kept here, so the page can call profileOf again with each reply.
 */
import type { Values } from '../../core/base/values';
import type { PersonName } from '../../core/records/common';
import type { InsuranceApplication, InsurancePerson } from '../../core/records/insurance';
import type { InsuranceLead } from '../../core/requests/modules/insuranceLeads';
import { PRODUCT_FOR_SELF } from '../../core/tables/products';
import { dayInIndia, formatDate } from '../../core/text/dates';
import { maskAllButLast4 } from '../../core/text/mobile';
import { fullName, maskAll, textOf } from '../../core/text/words';
import type { ProfileSection } from '../../modules/LeadProfile';

/** A birthday is the same one everywhere. */
const day = (date: unknown) => formatDate(dayInIndia(textOf(date)), 'dd mmmm yyyy');

/**
 * One empty field makes a section incomplete, and so does a section that is absent, as all its
 * fields are then empty.
 */
const isWhole = (section: Values | undefined, ...names: string[]) => names.every(name => textOf(section?.[name]));

/** The customer has the lead's first name, and between it and the last one his father's. */
function nameAsPerAadhaar(lead: InsuranceLead, { basicDetails = {}, familyDetails = {} }: InsurancePerson) {
  // The proposer's first name decides whether there is a name to show, but the lead's is the one
  // shown. Lead 'Zoya', father 'Karim' and last name 'Mulla' give 'Zoya Karim Mulla'.
  if (!textOf(basicDetails.first_name)) return '';
  return [lead.first_name, familyDetails.father_first_name, basicDetails.last_name].map(textOf).join(' ');
}

function basicOf({ basicDetails = {}, familyDetails = {} }: InsurancePerson): ProfileSection['rows'] {
  // Mobile number, email and PAN are masked while the rows are made, so the page gets them masked.
  // A new row with such data needs its mask here, too.
  const { gender, dob, mobile_no, email, pan } = basicDetails;
  const { marital_status, father_first_name, mother_first_name, spouse_first_name } = familyDetails;
  return [
    ['Full Name', fullName(basicDetails as PersonName)],
    ['Gender', gender],
    ['Date of Birth', day(dob)],
    ['Mobile Number', maskAllButLast4(mobile_no)],
    ['Marital Status', marital_status],
    ['Father Name', father_first_name],
    ['Mother Name', mother_first_name],
    ['Spouse Name', spouse_first_name],
    ['Email', maskAll(email)],
    ['PAN', maskAll(pan)],
  ];
}

function workOf({ occupationDetailsMaster = {}, existingPolicyData = {} }: InsurancePerson): ProfileSection['rows'] {
  // An earlier policy is optional: its rows are in the section even when it has no data.
  const { occupation_type, company_name, job_description, annual_income, total_work_exp } = occupationDetailsMaster;
  const { policyNo, insurerName, planName, sumAssured, policyStatus, issueDate, goodHealth } = existingPolicyData;
  return [
    ['Occupation Type', occupation_type],
    ['Company Name', company_name],
    ['Designation', job_description],
    ['Annual Income', annual_income],
    ['Total Experience ', total_work_exp],
    ['Existing Policy Number', policyNo],
    ['Insurer Name', insurerName],
    ['Plan Name', planName],
    ['Sum Assured', sumAssured],
    ['Policy Status', policyStatus],
    ['Issued Date', day(issueDate)],
    ['Are you of Good Health', goodHealth],
  ];
}

/** The life assured follows the proposer once his details are whole. Where they are one, so are their details. */
export function profileOf(lead: InsuranceLead, application?: InsuranceApplication): ProfileSection[] {
  const { applicationMaster, proposer = {}, assured } = application ?? {};
  const { policyProposedFor } = applicationMaster ?? {};
  // Proposed for oneself, the proposer's record serves as that of the assured, and
  // application.assured is not looked at. Otherwise a missing assured becomes an empty record,
  // which fails both checks below.
  const insured = (policyProposedFor === PRODUCT_FOR_SELF ? proposer : assured) ?? {};
  const { basicDetails = {}, familyDetails = {}, addressMaster } = proposer;
  const { pincode, city, state } = addressMaster?.permanent ?? {};
  // These six must be filled in before the section shows. Its other rows, such as PAN or the
  // parents' names, may be empty.
  const hasBasics = isWhole(insured.basicDetails, 'first_name', 'last_name', 'dob', 'gender', 'mobile_no', 'email');
  // The five fields of the occupation that its section waits for, apart from the basic details:
  // either section can show without the other.
  const work = ['occupation_type', 'company_name', 'job_description', 'annual_income', 'total_work_exp'];
  // The order here is the order on the page. A section whose condition fails leaves false in its
  // place.
  const sections: (ProfileSection | false)[] = [
    {
      rows: [
        ['Mobile', maskAllButLast4(lead.mobile_no)],
        ['Pelto Manger', proposer.managerName],
        ['Created Date', formatDate(lead.createdDate, 'dd mmm yyyy')],
        ['Source', lead.lead_status],
      ],
    },
    {
      title: 'Details of Proposer',
      rows: [
        ['Name as per Aadhaar', nameAsPerAadhaar(lead, proposer)],
        ['Gender', basicDetails.gender],
        ['Marital Status', familyDetails.marital_status],
        ['Pincode', pincode],
        ['City', city],
        ['State', state],
        ['Policy Proposed for', policyProposedFor],
      ],
    },
    hasBasics && { title: 'Basic Details of Assured', rows: basicOf(insured) },
    isWhole(insured.occupationDetailsMaster, ...work) && {
      title: 'Occupation Details of Assured',
      rows: workOf(insured),
    },
  ];
  // Takes out the false entries, so that an application without details gives the first two
  // sections alone.
  return sections.filter(section => !!section);
}
