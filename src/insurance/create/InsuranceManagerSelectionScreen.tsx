import { useEffect, useMemo } from 'react';
import { go } from '../../core/address';
import { useSignal } from '../../core/base/signal';
import type { Values } from '../../core/base/values';
import { optionsOf } from '../../core/form/blocks/choice';
import { insuranceFields } from '../../core/form/moduleFields';
import { insuranceAuth } from '../../core/http/moduleAuth';
import { url } from '../../core/http/url';
import { cameByLink } from '../../core/lead/customerPage';
import { paths } from '../../core/paths';
import type { Id } from '../../core/records/common';
import { getInsuranceManagers } from '../../core/requests/modules/lookups';
import { type RootState, store, useAppSelector } from '../../core/store/store';
import { insurancePurpose } from '../../core/tables/insurance';
import { PRODUCT_FOR_SELF } from '../../core/tables/products';
import { digitsOfMobile } from '../../core/text/mobile';
import { textOf } from '../../core/text/words';
import { StepFrame } from '../../ui/form/StepFrame';
import { useFieldForm } from '../../ui/form/useFieldForm';
import { Icon } from '../../ui/kit/pictures/Icon';
import { ExitHeader } from '../../ui/parts/ExitHeader';
import { useEnter, useHere } from '../../ui/screens/ScreenStack';
import { applicationInHand } from '../applicationInHand';
import { leadCreation } from '../fields/leadCreation';
import { newLead } from '../newLead';

interface Given {
  managerProps?: {
    insuranceTypeId?: Id;
    /** The customer's number, where he is known. */
    mobile?: Id;
  };
}

const fieldsFor = (insuranceTypeId: Id, insuranceId?: Id) => {
  const param = url`?subproductid=${insuranceTypeId}&userid=${insuranceId}`;
  return insuranceFields(leadCreation(optionsOf(getInsuranceManagers, () => ({ param }), 'id', 'value')));
};

/** What the link has told by which a customer came. The lead that an agent had in hand last has no say in the next one. */
const linkIn = (state: RootState) => (cameByLink(state) ? state.lead.leadFlowData : undefined);

/** What the lead is from here on. Who came by a partner's link brings that partner and his words for the source. */
function begin(insuranceTypeId: Id, { mobile, pelto_lead_manager }: Values) {
  const { insuranceId, agent_id, leadSource, leadSubSource } = linkIn(store.getState()) ?? {};
  newLead.set({
    insuranceTypeId,
    managerId: pelto_lead_manager as Id,
    ifaId: Number.parseInt(textOf(insuranceAuth.get().userId), 10) || insuranceId,
    mobileNumber: textOf(mobile),
    policyProposedFor: insurancePurpose(insuranceTypeId)?.onlyForSelf && PRODUCT_FOR_SELF,
    utm: insuranceId ? 'true' : 'false',
    agent_id,
    source: leadSource,
    subSource: leadSubSource,
  });
  go(paths.insuranceApplicationBasicDetails);
}

function ManagerSelection({ insuranceTypeId, mobile }: { insuranceTypeId: Id; mobile?: Id }) {
  const insuranceId = useAppSelector(linkIn)?.insuranceId;
  const fields = useMemo(() => fieldsFor(insuranceTypeId, insuranceId), [insuranceTypeId, insuranceId]);
  const record = useMemo(() => ({ mobile: mobile && digitsOfMobile(textOf(mobile)) }), [mobile]);
  const form = useFieldForm(fields, record);

  // A number that was brought along is judged at once.
  useEffect(() => {
    if (mobile) form.leave('mobile');
  }, [mobile, form]);
  useEffect(() => {
    if (insuranceId) insuranceAuth.setUserId(insuranceId);
  }, [insuranceId]);

  return (
    <StepFrame
      form={form}
      fields={fields}
      header={<ExitHeader name="Manager Selection" endItem={<Icon name="assign" />} />}
      proceed={values => begin(insuranceTypeId, values)}
      proceedTitle="Create Lead"
    />
  );
}

/** An insurance lead begins: whose it is, and who looks after it. */
export default function InsuranceManagerSelectionScreen() {
  const { state, position, how } = useHere().place;
  const { managerProps } = (state ?? {}) as Given;
  const { category_purpose_id: wanted, insuranceApplicationId: begun } = useAppSelector(linkIn) ?? {};
  useEnter(() => {
    // A customer has no list of leads: a step back from his application would lose it.
    if (how === 'pop' && begun) go(paths.ifaApplication);
  });
  const insuranceTypeId = managerProps?.insuranceTypeId ?? wanted ?? '';
  // Whoever steps back from a lead that was created begins another one.
  useSignal(applicationInHand);
  return (
    <ManagerSelection
      key={`${position} ${applicationInHand.id()}`}
      insuranceTypeId={insuranceTypeId}
      mobile={managerProps?.mobile}
    />
  );
}
