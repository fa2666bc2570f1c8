import { texts } from '../../core/form/blocks/choice';
import type { Field } from '../../core/form/field';
import { realEstateFields } from '../../core/form/moduleFields';
import { required } from '../../core/form/rules';
import { ProductTypeIds } from '../../core/tables/products';
import { numberField } from './number';
import { cityField, known, ownerField, projectField, purposesOf, teamField } from './property';

const chips = (name: string, label: string, options: Field['options']): Field => ({
  ...{ name, kind: 'chips', label, options },
});

/** What the customer looks for, and who helps him. */
export const application = realEstateFields([
  known('propertyTypeId'),
  cityField,
  { ...projectField, rules: [required('Property is required')] },
  { ...teamField, rules: [required('Team is required')] },
  ownerField,
  {
    name: 'propertyPurposeId',
    kind: 'chips',
    label: 'Purpose',
    options: ({ propertyTypeId }) => purposesOf(ProductTypeIds.REAL_ESTATE, propertyTypeId),
    optionsBy: ['propertyTypeId'],
    // It belongs to the lead, which no server changes.
    readOnly: true,
    when: ({ propertyPurposeId }) => Boolean(propertyPurposeId),
    send: () => undefined,
  },
  chips('propertyStatusId', 'Property Status', [
    { id: 26, value: 'Under Construction' },
    { id: 27, value: 'Pre Launched' },
    { id: 28, value: 'Ready to move' },
  ]),
  numberField('budget', 'Budget'),
  chips('purchaseTimeframe', 'Purchase Time Frame', [
    ...texts('Immediate', 'This month', 'Next Month'),
    { id: 'This Quarter', value: 'This quarter' },
    ...texts('Next Quarter', 'This year', 'Unknown'),
  ]),
  chips('priority', 'Priority', texts('Hot', 'Warm', 'Cold')),
  chips('qualified', 'Qualified', texts('Yes', 'No')),
]);
