import { useMemo } from 'react';
import type { Values } from '../../core/base/values';
import { ask, askHere } from '../../core/http/ask';
import { requestPnbPaymentStatus, submitPnbDocuments } from '../../core/requests/lenders/pnbHousing';
import { useAppSelector } from '../../core/store/store';
import { useT } from '../../core/text/text';
import { FieldSections } from '../../ui/form/FieldSections';
import { FormWaiting } from '../../ui/form/FormWaiting';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { Page } from '../../ui/kit/page/Page';
import { Awaited } from '../../ui/screens/Awaited';
import { useHere } from '../../ui/screens/ScreenStack';
import { useAnswer } from '../../ui/screens/useReply';
import { LenderPage, leaveForLeads } from '../LenderPage';
import { aboutNow } from '../lenderForm';
import { endLenderForm, openLenderStep } from '../saveLenderForm';
import { documentsFor, filedDocuments, hasDocuments } from './documents';
import { findPayment, type Payment, pay } from './payment';
import { applicationInHand } from './saving';
import { useNews } from './useNews';

interface DocumentsStepProps {
  /** The applicant's documents end the form; a co-applicant's come before them. */
  whose: 'applicant' | 'co_applicant';
}

export const CoApplicantDocumentsStep = () => <DocumentsStep whose="co_applicant" />;
export const ApplicantDocumentsStep = () => <DocumentsStep whose="applicant" />;

/** The lender takes documents once its fee is paid. */
function DocumentsStep({ whose }: DocumentsStepProps) {
  const { search } = useHere().place;
  const { paymentClosed, failedPayment } = useAppSelector(state => state.lead.lenderSpecificDetails) ?? {};
  const payment = useAnswer(`payment ${search} ${paymentClosed} ${failedPayment}`, () => findPayment(search));
  // The arrow goes in circles here: who gets no answer needs the way out that the page has.
  const reply: Payment | undefined = payment.reply ?? (payment.failed ? { status: 'Unknown' } : undefined);
  return (
    <Awaited answer={{ ...payment, reply }} waiting={<FormWaiting />}>
      {found =>
        found.status === 'Success' ? (
          <DocumentsForm whose={whose} />
        ) : (
          <PaymentDue payment={found} check={payment.load} />
        )
      }
    </Awaited>
  );
}

/** What the user reads of a payment, by its status. */
const news: Record<string, string | undefined> = {
  '': 'The lender knows of no payment yet.',
  Pending: 'The payment is on its way.',
  Txn_Failure: 'The payment has failed.',
  Unknown: 'We can’t tell yet whether the fee is paid.',
};

function PaymentDue({ payment, check }: { payment: Payment; check: () => void }) {
  const { status } = payment;
  const t = useT();
  const mayPay = !status || status === 'Txn_Failure';
  const askAgain = async () => {
    await askHere(requestPnbPaymentStatus, { data: applicationInHand(), refusals: true });
    check();
  };
  return (
    <Page footer={<CooldownButton fill="outline" title="Continue Later" onClick={leaveForLeads} />}>
      <div className="stack narrow">
        <h2>{t(news[status ?? ''] ?? 'The payment is being checked.')}</h2>
        {mayPay && (
          <CooldownButton expand="block" title="PROCEED TO PAYMENT" onClick={() => pay({ failed: payment.key })} />
        )}
        {status !== 'Txn_Failure' && (
          <CooldownButton
            expand="block"
            fill={mayPay ? 'outline' : 'solid'}
            title="Payment Status"
            onClick={askAgain}
          />
        )}
      </div>
    </Page>
  );
}

function DocumentsForm({ whose }: DocumentsStepProps) {
  const isLast = whose === 'applicant';
  const name = isLast ? 'step5' : 'step4';
  const occupation = useAppSelector(state => state.lead.lenderFormData?.occupation);
  const sections = documentsFor(occupation);
  const fields = useMemo(() => sections.flatMap(section => section.fields ?? []), [sections]);

  useNews('Transaction completed successfully.');

  const save = async (values: Values, isDraft: boolean) => {
    // The lender never gives back the documents that it has: nothing must take their place.
    if (isDraft && !hasDocuments(values)) return true;
    const { application } = aboutNow();
    const data = {
      ...applicationInHand(),
      lender_id: application.lender_id,
      lender_documents: filedDocuments(occupation, values),
      typeofdocument: whose,
      // The step that follows. Without one the lender takes the documents as the last ones, and ends the application.
      step: isDraft ? name : isLast ? undefined : 'step5',
    };
    const reply = await ask(submitPnbDocuments, { data });
    if (!reply) return false;
    // The page keeps the documents, so that they can be handed in with the rest.
    if (isDraft) return [];
    if (isLast) endLenderForm(application, { number: reply.data?.applicationId });
    else openLenderStep(application, 'step5');
    return true;
  };

  return (
    <LenderPage
      name={name}
      fields={fields}
      save={save}
      body={<FieldSections sections={sections} />}
      proceedTitle="Submit"
    />
  );
}
