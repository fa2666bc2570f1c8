/*
 * Fetches the questions a lender asks for the current lead and turns them into a form. The lead,
 * lender and application are read from the store once and then serve both the request for the
 * questions and the final submission. OnlineFormFrame supplies handIn, which sends the answers and
 * shows the lender's reply in place of the form.
 */
import { useMemo, useState } from 'react';
import type { Values } from '../../core/base/values';
import { describedForm } from '../../core/form/fromServer/describedForm';
import { url } from '../../core/http/url';
import type { LenderFormField } from '../../core/records/lenderFormField';
import { getLenderFormFields } from '../../core/requests/lenderForms';
import { store } from '../../core/store/store';
import { ofLead } from '../../core/store/typedText';
import { useChoiceDetails } from '../../ui/form/ChoiceDetails';
import { FormWaiting } from '../../ui/form/FormWaiting';
import { StepFrame } from '../../ui/form/StepFrame';
import { useKeptForm } from '../../ui/form/useFieldForm';
import { NoDataFound } from '../../ui/kit/page/NoDataFound';
import { Awaited } from '../../ui/screens/Awaited';
import { useReply } from '../../ui/screens/useReply';
import { OnlineFormFrame } from './OnlineFormFrame';
import { type FormInHand, formInHand } from './onlineForm';

/** The application form of a lender that has none in the app: the CRM says what it wants to know. */
export default function BankOnlineFormScreen() {
  // The initializer runs on the first render only, so later changes in the store can't switch the
  // lender halfway, and the object stays the same for the useMemo in OnlineForm.
  const [inHand] = useState(() => formInHand(store.getState()));
  const { leadId, describedAs, application } = inHand;
  const answer = useReply(getLenderFormFields, {
    param: url`${leadId}`,
    data: { lender_name: describedAs, ...application },
  });
  return (
    <OnlineFormFrame title="Online Form" leadId={leadId} wordsOf={({ text, message }) => text || message}>
      {handIn => (
        <Awaited answer={answer} waiting={<FormWaiting />}>
          {({ data = [] }) => <OnlineForm described={data} inHand={inHand} handIn={handIn} />}
        </Awaited>
      )}
    </OnlineFormFrame>
  );
}

interface OnlineFormProps {
  described: readonly LenderFormField[];
  inHand: FormInHand;
  handIn: (body: Values) => Promise<boolean>;
}

function OnlineForm({ described, inHand, handIn }: OnlineFormProps) {
  const { leadId, lenderName, application } = inHand;
  const { fields, toBody } = useMemo(() => describedForm(described, inHand), [described, inHand]);
  // The application's id is part of the key, so what is typed for one application is not offered
  // in another.
  const form = useKeptForm(ofLead(`online ${application.lead_application_id}`), fields);
  const notes = useChoiceDetails(fields, described, leadId);

  // This return has to stay below the hooks, since React needs the same hooks to run on every
  // render.
  if (!fields.length) return <NoDataFound />;
  // The lender's name and the application's ids are spread in last, so they win over an answer of
  // the same name.
  return (
    <StepFrame
      form={form}
      fields={fields}
      notes={notes}
      proceed={values => handIn({ ...toBody(values), lender_name: lenderName, ...application })}
    />
  );
}
