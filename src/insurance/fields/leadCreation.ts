/*
 * Builds the fields of a new lead: the customer's mobile number and the manager, picked from the
 * people that the caller hands in.
 */
import { mobileField } from '../../core/form/blocks/mobile';
import type { Field } from '../../core/form/field';
import { required } from '../../core/form/rules';

/** Who wants a policy, and who looks after him. */
export const leadCreation = (managers: Field['options']): Field[] => [
  mobileField('mobile', 'Customer Mobile No.'),
  {
    name: 'pelto_lead_manager',
    kind: 'picker',
    label: 'Vantisel Manager',
    people: true,
    searchHint: 'Search Pelto Manager by “Name”',
    options: managers,
    // Undefined means that nothing was picked yet; any other value gets the second text.
    rules: ({ pelto_lead_manager: chosen }) => [
      required(chosen === undefined ? 'Please choose Pelto lead manager' : 'Pelto lead manager is Required.'),
    ],
  },
];
