/*
 * Collects who the customer is by number, where the lead came from, which city and project it
 * concerns and who takes care of it. The property type and purpose are handed over by the screen
 * before, and without both the user is sent to the product choice. The answers are put into
 * `newLead`, which the next screen needs in hand, so it is set before going there.
 */
import { go } from '../../core/address';
import { useSignal } from '../../core/base/signal';
import type { Values } from '../../core/base/values';
import { optionsOf } from '../../core/form/blocks/choice';
import { mobileField } from '../../core/form/blocks/mobile';
import { realEstateFields } from '../../core/form/moduleFields';
import { paths } from '../../core/paths';
import { getLeadSources } from '../../core/requests/modules/lookups';
import { StepFrame } from '../../ui/form/StepFrame';
import { useFieldForm } from '../../ui/form/useFieldForm';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { Icon } from '../../ui/kit/pictures/Icon';
import { InHand } from '../../ui/screens/InHand';
import { useHere } from '../../ui/screens/ScreenStack';
import { chips } from '../fields/optional';
import { cityField, known, ownerField, projectField, teamField } from '../fields/property';
import { useHanded } from '../handOver';
import { applicationInHand, newLead } from '../inHand';

/**
 * Picking a city also brings its name into `cityName`, a field of its own, because the projects
 * are looked up by that name and the property type. Without it the projects would not follow the
 * city.
 */
const fields = realEstateFields([
  known('propertyTypeId'),
  mobileField('mobileNumber', 'Customer Mobile Number *'),
  chips('leadSourceId', 'Lead Source', optionsOf(getLeadSources, {}, 'id', 'description')),
  { ...cityField, brings: (_, __, city) => ({ cityName: city?.value }) },
  known('cityName'),
  { ...projectField, optionsBy: ['cityName', 'propertyTypeId'] },
  teamField,
  ownerField,
]);

function LeadOwnerSelection({ product }: { product: Values }) {
  const form = useFieldForm(fields, product);
  const begin = (values: Values) => {
    // The product is spread last, so the type and purpose that were picked stand even if the form
    // holds values of the same names.
    newLead.set({ ...values, ...product });
    go(paths.realEstateApplicationBasicDetails);
  };
  return (
    <StepFrame
      form={form}
      fields={fields}
      header={<PageHeader name="Lead Owner Selection" back endItem={<Icon name="assign" />} />}
      proceed={begin}
      checksOnProceed
    />
  );
}

/** A real-estate lead begins: who wants what property, and who looks after him. */
export default function RealEstateLeadOwnerSelectionScreen() {
  const { position } = useHere().place;
  const { leadOwnerProps: product } = useHanded('RealEstateLeadOwnerSelection') ?? {};
  const { propertyTypeId, propertyPurposeId } = product ?? {};
  const isPicked = Boolean(propertyTypeId && propertyPurposeId);
  // Whoever steps back from a lead that was created begins another one.
  useSignal(applicationInHand);
  // Type 2 with purpose 5 gives the id '2 5'; with either of them lacking, the id is undefined.
  // The form's key joins the position and the application in hand: once a lead is created, '3
  // undefined' becomes, say, '3 41', and the form starts over.
  return (
    <InHand id={isPicked ? `${propertyTypeId} ${propertyPurposeId}` : undefined} exit={paths.selectLeadProduct}>
      {product && <LeadOwnerSelection key={`${position} ${applicationInHand.id()}`} product={product} />}
    </InHand>
  );
}
