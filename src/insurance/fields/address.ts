/*
 * One set of fields serves both the permanent and the current address; `placeFields` supplies
 * those after the landmark.
 */
import { textField } from '../../core/form/blocks/text';
import { insuranceFields } from '../../core/form/moduleFields';
import { placeFields } from '../../modules/PostOffices';

export const address = insuranceFields([
  textField('line1', 'Line 1 *'),
  textField('line2', 'Line 2 *'),
  textField('landmark', 'Landmark *'),
  ...placeFields(),
]);
