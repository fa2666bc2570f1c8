/*
 * Builds the one list of address fields that the permanent and the current address share in the
 * editor, so a change here shows in both.
 */
import { choices } from '../../core/form/blocks/choice';
import { textField } from '../../core/form/blocks/text';
import { realEstateFields } from '../../core/form/moduleFields';
import { placeFields } from '../../modules/PostOffices';
import { chips } from './optional';

/**
 * Each key is what the record holds, the words beside it what the user reads; a renamed key would
 * no longer match saved leads.
 */
const residences = choices({
  company_provided: 'Company Provided',
  owned: 'Owned',
  owned_by_parents: 'Owned By Parents',
  owned_by_spouse: 'Owned By Spouse',
  paying_guest: 'Paying Guest',
  rented: 'Rented',
});

export const address = realEstateFields([
  chips('residenceType', 'Residence Type', residences),
  textField('line1', 'Line 1 *', { optional: true }),
  textField('line2', 'Line 2 *', { optional: true }),
  textField('landmark', 'Landmark *', { optional: true }),
  ...placeFields({ missing: 'Pincode must be 6 digits', optional: true }),
]);
