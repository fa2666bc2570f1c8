/*
 * Builds a fixed list of form questions in the same shape in which the server describes its own.
 * Each applicant row gives a name, a label and, if needed, some differences; the final map starts
 * from a required text field and lays the differences over it. A document upload closes the list.
 * The order matters, because the paged form cuts the list into pages by position: a new row moves
 * all later ones along.
 */
import type { LenderFormField } from '../../core/records/lenderFormField';

/**
 * Overrides the is_required: true that the map below sets first. Rows without it must be filled.
 */
const optional = { is_required: false };
/**
 * Adds a property without touching the type, so such a row is still of type text and can be
 * combined with a pattern, as the mobile number is.
 */
const number = { field_value: 'number' };
/**
 * Replaces the type text and wraps the key in a list of one. With optional spread in before it,
 * the marital status ends up with is_required false, type dropdownSelect and key
 * ['MARITAL_STATUS'].
 */
const choice = (key: string) => ({ type: 'dropdownSelect', key: [key] });

/**
 * A letter first, then only unaccented letters and spaces: "Mary Ann" passes, while a leading
 * space, a digit or an apostrophe fails.
 */
const letters = '^[a-zA-Z][a-zA-Z ]*$';
/**
 * From 1 to 40 characters without a line break. Only the first line of each address is held to it.
 */
const line = '^.{1,40}$';
/**
 * A first digit from 6 to 9 and up to nine more, so one to ten digits in all: 9876543210 passes,
 * 5876543210 does not, nor does an eleventh digit.
 */
const mobile = '^[6-9][0-9]{0,9}$';
const email = '^([\\w-]+(?:\\.[\\w-]+)*)@((?:[\\w-]+\\.)*\\w[\\w-]{0,66})\\.([a-zA-Z]{2,6}(?:\\.[a-zA-Z]{2})?)+$';

/** Questions about the applicant: texts that must be filled, unless they say otherwise. */
const applicant: [name: string, label: string, more?: Partial<LenderFormField>][] = [
  ['first_name', 'First Name', { match_regex: letters }],
  ['last_name', 'Last Name', { match_regex: letters }],
  ['dob', 'Date of Birth', { type: 'date' }],
  ['salutation', 'Salutation'],
  ['mobile_number', 'Mobile Number', { match_regex: mobile, ...number }],
  ['pan', 'PAN'],
  ['gender', 'Gender', choice('GENDER')],
  ['employment_type', 'Employment Type', choice('BAJAJ_EMPLOYMENT_TYPE')],
  ['nature_of_business', 'Nature of Business', choice('BAJAJ_NATURE_OF_BUSINESS')],
  ['email', 'Email', { type: 'email', match_regex: email }],
  ['total_employment_vintage_in_years', 'Total Employment Vintage In Years', number],
  ['constitution', 'Constitution'],
  ['marital_status', 'Marital Status', { ...optional, ...choice('MARITAL_STATUS') }],
  ['profession', 'Profession', optional],
  ['customer_type', 'Customer Type'],
  ['company_name', 'Company Name'],
  ['customer_id', 'Customer Id', { ...optional, ...number }],
  ['pincode', 'Pincode', number],
  ['address_line_1', 'Address Line 1', { match_regex: line }],
  ['address_line_2', 'Address Line 2'],
  ['address_line_3', 'Address Line 3'],
  ['permanent_address_pincode', 'Permanent Address Pincode', number],
  ['permanent_address_line_1', 'Permanent Address Line 1', { match_regex: line }],
  ['permanent_address_line_2', 'Permanent Address Line 2'],
  ['permanent_address_line_3', 'Permanent Address Line 3'],
  ['office_address_pincode', 'Office Address Pincode', number],
  ['office_address_line_1', 'Office Address Line 1', { match_regex: line }],
  ['office_address_line_2', 'Office Address Line 2'],
  ['office_address_line_3', 'Office Address Line 3'],
  ['bfl_customer_type', 'Bfl Customer Type', optional],
  ['partner_sales_allocation_id', 'Partner Sales Allocation Id'],
  ['sourcing_channel_category', 'Sourcing Channel Category'],
  ['sourcing_channel', 'Sourcing Channel'],
  ['sourcing_branch', 'Sourcing Branch', number],
  ['product', 'Product'],
  ['utm_medium', 'Utm Medium', optional],
  ['utm_source', 'Utm Source', optional],
  ['utm_content', 'Utm Content', optional],
  ['utm_campaign', 'Utm Campaign', optional],
  ['process_type', 'Process Type'],
  ['program_category', 'Program Category'],
  ['program_type', 'Program Type'],
  ['source_system', 'Source System'],
  ['offer_source', 'Offer Source', optional],
  ['customer_disposition', 'Customer Disposition'],
  ['sales_dispostion_1', 'Sales Disposition 1'],
  ['requested_roi', 'Requested ROI', number],
  ['requested_irr', 'Requested IRR', number],
  ['requested_loan_amount', 'Requested Loan Amount', number],
  ['requested_tenor_in_months', 'Requested Tenure In Months', number],
  ['offer_id', 'Offer Id', optional],
  ['offer_type', 'Offer Type'],
  ['loan_variant', 'Loan Variant'],
  ['subsequent_tenor', 'Subsequent Tenure', number],
  ['emi_amount', 'Emi Amount', { ...optional, ...number }],
  ['process_segmentation', 'Process Segmentation'],
  ['endUse', 'EndUse', optional],
  ['existing_Line_Id', 'Existing Line Id', optional],
  ['process_segmentation_pltb', 'Process Segmentation PTLB', optional],
  ['sales_dispostion_2', 'Sales Dispostion 2'],
  ['telecaller_dispostion_status', 'Telecaller Dispostion Status'],
  ['existing_lan', 'Existing Lan', optional],
  ['risk_band', 'Risk Band', optional],
  ['pre_qualified_offer_amount_max', 'Pre Qualified Offer Amount Max', number],
  ['pq_emi', 'PQ Emi', number],
  ['pq_offer_tenor', 'PQ Offer Tenure', number],
  ['pre_qualified_roi', 'Pre Qualified ROI', number],
  ['pre_qualified_irr', 'Pre Qualified IRR', number],
  ['pre_qualified_offer_roi_monthly', 'Pre Qualified Offer ROI Monthly', number],
  ['referance_booking_id', 'Referance Booking Id', optional],
];

/** What one lender asks of everybody, whatever the server describes. */
export const lenderOnlineFields: LenderFormField[] = [
  ...applicant.map(([name, label, more]) => ({
    name,
    type: 'text',
    placeholder: `Applicant ${label} *`,
    is_required: true,
    ...more,
  })),
  { name: 'bajajDoc', type: 'document', placeholder: 'Document *', is_required: true },
];
