import { textField } from '../../core/form/blocks/text';
import { realEstateFields } from '../../core/form/moduleFields';
import { exactLength, required } from '../../core/form/rules';
import { choices } from '../../modules/choices';
import { pincodeOfPlace } from '../../modules/PostOffices';

const sixDigits = 'Pincode must be 6 digits';

export const address = realEstateFields([
  {
    name: 'residenceType',
    kind: 'chips',
    label: 'Residence Type',
    options: choices({
      company_provided: 'Company Provided',
      owned: 'Owned',
      owned_by_parents: 'Owned By Parents',
      owned_by_spouse: 'Owned By Spouse',
      paying_guest: 'Paying Guest',
      rented: 'Rented',
    }),
  },
  textField('line1', 'Line 1 *', { optional: true }),
  textField('line2', 'Line 2 *', { optional: true }),
  textField('landmark', 'Landmark *', { optional: true }),
  pincodeOfPlace({ name: 'pincode', rules: [required(sixDigits), exactLength(6, sixDigits)] }),
  textField('city', 'City', { readOnly: true, optional: true }),
  textField('state', 'State', { readOnly: true, optional: true }),
]);
