/*
 * Holds the questions about a person that several steps of the lead share: the name, the gender
 * and the marital status. The options of the last two come from master lists on the server,
 * through the same helper that the occupation and policy status lists use.
 */
import { choiceField, optionsOf } from '../../core/form/blocks/choice';
import { nameField } from '../../core/form/blocks/person';
import { matches } from '../../core/form/rules';
import type { RequestRow } from '../../core/http/createApiThunk';
import { getGenders, getMaritalStatuses, type MasterOption } from '../../core/requests/masters';
import { Regex } from '../../core/tables/patterns';

/**
 * Shared by the relatives' names, the job description of the life assured and the names in his
 * policies. It refuses a space, so a value of two words fails.
 */
export const letters = matches(Regex.ALLOWONLYCHAR, 'Please Enter Valid Input');

/** These records keep an option by its id. */
export const listed = (row: RequestRow<{ data: MasterOption[] }>) =>
  optionsOf(row, () => ({ loader: false }), 'id', 'value');

export const aadhaarName = [
  nameField('first_name', 'First Name (as per Aadhaar)'),
  nameField('middle_name', 'Middle Name (as per Aadhaar)', { optional: true }),
  nameField('last_name', 'Last Name (as per Aadhaar)'),
];

export const gender = choiceField('gender', 'Gender', listed(getGenders), { missing: 'Gender is Required' });

export const maritalStatus = choiceField('marital_status', 'Marital Status', listed(getMaritalStatuses), {
  missing: 'Martial Status is Required',
});
