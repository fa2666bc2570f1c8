/*
 * Asks for a loan or an insurance for the customer of the lead in hand. The choices build on each
 * other: the product decides which categories are offered, both decide the purposes, and the
 * category decides which lead owners are looked up. The typed values go out together with the
 * lead's id, and the pending request is handed to `showOutcome`.
 */
import { useMemo } from 'react';
import type { Values } from '../core/base/values';
import { chipsField, optionsOf } from '../core/form/blocks/choice';
import { textField } from '../core/form/blocks/text';
import { realEstateFields } from '../core/form/moduleFields';
import { ask } from '../core/http/ask';
import { url } from '../core/http/url';
import { getCrossSellOwners } from '../core/requests/modules/lookups';
import { requestCrossSell } from '../core/requests/modules/realEstate';
import { ProductTypeIds } from '../core/tables/products';
import { policyHolderField } from '../modules/personFields';
import { useRecord } from '../modules/record';
import { StepFrame } from '../ui/form/StepFrame';
import { useFieldForm } from '../ui/form/useFieldForm';
import { CooldownButton } from '../ui/kit/buttons/CooldownButton';
import { PageHeader } from '../ui/kit/page/PageHeader';
import { useHere } from '../ui/screens/ScreenStack';
import { categories, purposesOf } from './fields/property';
import { showOutcome, toLeads } from './handOver';
import { applicationInHand } from './inHand';

const products = [
  { id: ProductTypeIds.LOAN, value: 'Generate Loan Request' },
  { id: ProductTypeIds.INSURANCE, value: 'Generate Insurance Request' },
];

/**
 * A field names in `optionsBy` the fields that its options depend on, so what its options are
 * computed from must be listed there too. The purposes read the product and the category and list
 * both; the owners' lookup reads the category alone. The policy holder is asked for an insurance
 * only.
 */
const fields = realEstateFields([
  chipsField('productId', 'Product', products, { missing: 'Product Selection is required' }),
  chipsField('propertyCategoryId', 'Category', categories, {
    missing: 'Category Selection is required',
    optionsBy: ['productId'],
  }),
  chipsField(
    'propertyPurposeId',
    'Purpose',
    ({ productId, propertyCategoryId }) => purposesOf(productId, propertyCategoryId),
    { missing: 'Purpose Selection is required', optionsBy: ['productId', 'propertyCategoryId'] },
  ),
  textField('leadOwnerId', 'Lead Owner', {
    kind: 'picker',
    people: 'Lead Owner',
    searchHint: 'Lead Owner',
    missing: 'Lead Owner is required',
    options: optionsOf(
      getCrossSellOwners,
      ({ propertyCategoryId }) => ({ param: url`?subproductid=${propertyCategoryId as string}` }),
      'id',
      'value',
    ),
    optionsBy: ['propertyCategoryId'],
  }),
  policyHolderField({ when: ({ productId }) => productId === ProductTypeIds.INSURANCE }),
]);

/** The customer of the lead in hand needs a loan or an insurance, too. Each visit makes another request. */
export default function RealEstateCrossSellRequestScreen() {
  // The position serves as key, so a visit at another position mounts a new form instead of
  // showing the one filled in before.
  return <CrossSellRequest key={useHere().place.position} />;
}

function CrossSellRequest() {
  const { leadId } = useRecord(applicationInHand).leadMaster;
  // The start values are memoized so that each render passes the same object. 'self' is chosen
  // from the start.
  const form = useFieldForm(
    fields,
    useMemo(() => ({ policyProposedFor: 'self' }), []),
  );
  // The pending request is passed on without being awaited here, and its result is what the frame
  // gets back from `proceed`.
  const request = (values: Values) => showOutcome(ask(requestCrossSell, { data: { lead_id: leadId, ...values } }));
  return (
    <StepFrame
      form={form}
      fields={fields}
      header={<PageHeader name="Generate Cross Selling Requests" back={() => toLeads()} />}
      proceed={request}
      proceedTitle="Generate Request"
      checksOnProceed
      buttons={<CooldownButton fill="outline" title="Back to dashboard" onClick={() => toLeads()} />}
    />
  );
}
