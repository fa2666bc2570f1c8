/*
 * Shows a fixed list of questions ten at a time, while one form object holds the answers of all
 * pages. The reply to the opening request is awaited but its contents are not used; the questions
 * come from lenderOnlineFields. Submitting goes to the page of the first error, if there is one,
 * and then passes the whole form to handIn from OnlineFormFrame.
 */
import { useMemo, useState } from 'react';
import { flushSync } from 'react-dom';
import type { Values } from '../../core/base/values';
import { describedForm } from '../../core/form/fromServer/describedForm';
import { url } from '../../core/http/url';
import { getLenderFormFields } from '../../core/requests/lenderForms';
import { store } from '../../core/store/store';
import { ofLead } from '../../core/store/typedText';
import { FieldList } from '../../ui/form/FieldList';
import { FormPage } from '../../ui/form/FormPage';
import { FormWaiting } from '../../ui/form/FormWaiting';
import { namesIn } from '../../ui/form/fieldForm';
import { useKeptForm } from '../../ui/form/useFieldForm';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { Awaited } from '../../ui/screens/Awaited';
import { useReply } from '../../ui/screens/useReply';
import { lenderOnlineFields } from './lenderOnlineFields';
import { OnlineFormFrame } from './OnlineFormFrame';
import { type FormInHand, formInHand } from './onlineForm';

const pageSize = 10;

/** A long form in pages. The server is asked only whether it may be filled in. */
export default function LenderOnlineFormScreen() {
  // Read once, so the request, the kept form and the submission all speak of the same lender and
  // application.
  const [inHand] = useState(() => formInHand(store.getState()));
  const { leadId, lenderName } = inHand;
  const answer = useReply(getLenderFormFields, { param: url`${leadId}`, data: { lender_name: lenderName } });
  return (
    <OnlineFormFrame title="Lender Online Form" leadId={leadId} wordsOf={({ message }) => message}>
      {handIn => (
        <Awaited answer={answer} waiting={<FormWaiting />}>
          {() => <PagedForm inHand={inHand} handIn={handIn} />}
        </Awaited>
      )}
    </OnlineFormFrame>
  );
}

interface PagedFormProps {
  inHand: FormInHand;
  handIn: (body: Values) => Promise<boolean>;
}

function PagedForm({ inHand, handIn }: PagedFormProps) {
  const { fields, toBody } = useMemo(() => describedForm(lenderOnlineFields, inHand), [inHand]);
  const form = useKeptForm(ofLead(`pages ${inHand.application.lead_application_id}`), fields);
  const [page, setPage] = useState(0);
  // Pages count from zero: 71 questions make 8 pages, so last is 7, and that page holds a single
  // field.
  const last = Math.ceil(lenderOnlineFields.length / pageSize) - 1;

  // An error in the pincode, at index 17, leads to page 1, since 17 / 10 rounds down to 1.
  // flushSync makes React draw that page before form.submit runs; a plain setPage would take
  // effect only after this handler.
  const submit = () => {
    const [first] = namesIn(form.errors());
    // Only what is in sight can get the focus.
    if (first) flushSync(() => setPage(Math.floor(fields.findIndex(({ name }) => name === first) / pageSize)));
    form.submit(values => handIn({ ...toBody(values), lender_name: inHand.lenderName }));
  };

  // Previous and Save and Continue only change the page and check nothing; Submit is there on each
  // page. The key on FieldList mounts the fields afresh for each page.
  return (
    <FormPage
      form={form}
      submit={submit}
      buttons={
        <>
          <CooldownButton
            title="Previous"
            fill="outline"
            noTimer
            disabled={page === 0}
            onClick={() => setPage(page - 1)}
          />
          {page < last && (
            <CooldownButton title="Save and Continue" fill="outline" noTimer onClick={() => setPage(page + 1)} />
          )}
          <CooldownButton type="submit" title="Submit" />
        </>
      }
    >
      <FieldList key={page} fields={fields.slice(page * pageSize, (page + 1) * pageSize)} />
    </FormPage>
  );
}
