/*
 * Builds the form of the property a lead is about and of the people who work on it. City,
 * property, team and owner come from ./property, each choice narrowing the next; here the property
 * and the team also become required.
 */
import { choices, texts } from '../../core/form/blocks/choice';
import { realEstateFields } from '../../core/form/moduleFields';
import { required } from '../../core/form/rules';
import { ProductTypeIds } from '../../core/tables/products';
import { chips, number, unseen } from './optional';
import { cityField, known, ownerField, projectField, purposesOf, teamField } from './property';

const statuses = [
  { id: 26, value: 'Under Construction' },
  { id: 27, value: 'Pre Launched' },
  { id: 28, value: 'Ready to move' },
];

/**
 * `texts` takes one word both as value and as label. 'This Quarter' goes through `choices` because
 * its value and its label differ in a capital.
 */
const timeFrames = [
  ...texts('Immediate', 'This month', 'Next Month'),
  ...choices({ 'This Quarter': 'This quarter' }),
  ...texts('Next Quarter', 'This year', 'Unknown'),
];

/** What the customer looks for, and who helps him. */
export const application = realEstateFields([
  known('propertyTypeId'),
  cityField,
  { ...projectField, rules: [required('Property is required')] },
  { ...teamField, rules: [required('Team is required')] },
  ownerField,
  chips(
    'propertyPurposeId',
    'Purpose',
    ({ propertyTypeId }) => purposesOf(ProductTypeIds.REAL_ESTATE, propertyTypeId),
    {
      optionsBy: ['propertyTypeId'],
      // The purpose belongs to the lead, which no server changes.
      readOnly: true,
      // Without a purpose there is nothing to show, and a read-only field couldn't be filled in.
      when: ({ propertyPurposeId }) => Boolean(propertyPurposeId),
      // Keeps the shown purpose out of what the form sends.
      send: () => undefined,
    },
  ),
  chips('propertyStatusId', 'Property Status', statuses),
  number('budget', 'Budget'),
  chips('purchaseTimeframe', 'Purchase Time Frame', timeFrames),
  chips('priority', 'Priority', texts('Hot', 'Warm', 'Cold')),
  chips('qualified', 'Qualified', texts('Yes', 'No')),
  unseen('leadSourceId'),
]);
