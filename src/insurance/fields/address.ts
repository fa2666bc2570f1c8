import { textField } from '../../core/form/blocks/text';
import { insuranceFields } from '../../core/form/moduleFields';
import { exactLength, required } from '../../core/form/rules';
import { pincodeOfPlace } from '../../modules/PostOffices';

export const address = insuranceFields([
  textField('line1', 'Line 1 *'),
  textField('line2', 'Line 2 *'),
  textField('landmark', 'Landmark *'),
  pincodeOfPlace({
    name: 'pincode',
    rules: [required('Pincode is required'), exactLength(6, 'Pincode must be 6 digits')],
  }),
  textField('city', 'City', { readOnly: true }),
  textField('state', 'State', { readOnly: true }),
]);
