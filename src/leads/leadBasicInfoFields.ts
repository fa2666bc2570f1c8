import type { Field } from '../core/form/field';

/** What the app asks about the customer of a new loan lead, in this order. */
export const LeadBasicInfoFields: readonly Field[] = [
  { name: 'salutation', kind: 'radio', label: 'Salutation *' },
  { name: 'first_name', kind: 'text', label: 'First Name (as per Aadhaar) *' },
  { name: 'middle_name', kind: 'text', label: 'Middle Name (as per Aadhaar)' },
  { name: 'last_name', kind: 'text', label: 'Last Name (as per Aadhaar) *' },
  { name: 'gender', kind: 'select', label: 'Gender' },
  { name: 'pan_no', kind: 'text', label: 'PAN *' },
  { name: 'name_per_pan', kind: 'text', label: 'Name (as per PAN) *' },
  { name: 'dob', kind: 'date', label: 'Date of Birth (as per PAN)*' },
  { name: 'email', kind: 'email', label: 'Email *' },
  { name: 'loan', kind: 'amount', label: 'Loan Amount *' },
  { name: 'pincode', kind: 'pincode', label: 'PIN Code (Current Address) *', cityName: 'city', stateName: 'state' },
];
