import { useMemo } from 'react';
import { go, thenHere } from '../../core/address';
import { isEmpty, type Values } from '../../core/base/values';
import { ask } from '../../core/http/ask';
import { rowsIn } from '../../core/http/rowsIn';
import { url } from '../../core/http/url';
import { leadExitPath } from '../../core/lead/leadDetailsPath';
import { isAgainstSecurities } from '../../core/lead/toReport';
import { paths } from '../../core/paths';
import type { Id } from '../../core/records/common';
import type { ProfessionalField } from '../../core/records/lead';
import { reportPage } from '../../core/reports/analytics';
import { type Balances, getBalances } from '../../core/requests/bureau';
import { getLeadCustomer, getProfessionalFields, updateLead } from '../../core/requests/leads';
import { useAppSelector } from '../../core/store/store';
import { ofLead } from '../../core/store/typedText';
import { LeadStage } from '../../core/tables/leadStages';
import { textOf } from '../../core/text/words';
import { FormWaiting } from '../../ui/form/FormWaiting';
import { StepFrame } from '../../ui/form/StepFrame';
import { useKeptForm } from '../../ui/form/useFieldForm';
import { NoDataFound } from '../../ui/kit/page/NoDataFound';
import { useWide } from '../../ui/kit/useWide';
import { whileUnsettled } from '../../ui/parts/leads/useUnsettled';
import { Awaited } from '../../ui/screens/Awaited';
import { useAnswer, useReply } from '../../ui/screens/useReply';
import { BureauTotals } from './BureauTotals';
import { professionalBody, professionalFields } from './professionalFields';

interface Known {
  questions: ProfessionalField[];
  saved: Values;
}

const readable = (question: ProfessionalField): ProfessionalField => ({
  ...question,
  name: textOf(question.name),
  type: textOf(question.type),
  placeholder: textOf(question.placeholder || question.name),
});

/** The questions and the saved answers. Nothing while either is missing: a form without the answers would blank them. */
async function findQuestions(leadId: Id): Promise<Known | undefined> {
  const about = { param: url`${leadId}`, loader: false } as const;
  const [described, customer] = await Promise.all([ask(getProfessionalFields, about), ask(getLeadCustomer, about)]);
  if (!described || !customer) return undefined;
  return {
    questions: rowsIn(described.fields)
      .map(readable)
      .filter(({ name }) => name),
    saved: customer.proinfo ?? {},
  };
}

/** What the credit report says fills only what the customer has not answered. */
const withBalances = (saved: Values, { loanBalance, ccBalance }: Balances = {}): Values => ({
  ...saved,
  total_emi_amount: isEmpty(saved.total_emi_amount) ? loanBalance : saved.total_emi_amount,
  credit_card_outstanding_amount: isEmpty(saved.credit_card_outstanding_amount)
    ? ccBalance
    : saved.credit_card_outstanding_amount,
});

/** The customer's work and income: the questions come from the server, by the lead's product. */
export function ProfessionalForm() {
  const leadId = useAppSelector(state => state.lead.leadFlowData?.leadId) ?? '';
  const answer = useAnswer(leadId !== '' && String(leadId), () => findQuestions(leadId));
  return (
    <Awaited answer={answer} waiting={<FormWaiting />}>
      {known => (known.questions.length ? <Questions key={leadId} leadId={leadId} {...known} /> : <NoDataFound />)}
    </Awaited>
  );
}

function Questions({ leadId, questions, saved }: Known & { leadId: Id }) {
  const lead = useAppSelector(state => state.lead.leadFlowData) ?? {};
  const loginUserId = useAppSelector(state => state.users.user_details?.id);
  const exit = useAppSelector(leadExitPath);
  const wide = useWide();
  const totals = useReply(getBalances, lead.isBureauFetched === true && { param: url`${leadId}`, loader: false });
  const balances = totals.reply?.data;
  const fields = useMemo(() => professionalFields(questions, wide), [questions, wide]);
  const record = useMemo(() => withBalances(saved, balances), [saved, balances]);
  const form = useKeptForm(ofLead('professional'), fields, record);
  const againstSecurities = isAgainstSecurities(lead);

  const save = async (values: Values, continue_later: boolean) => {
    const answers = professionalBody(questions, values);
    const data = { ...answers, continue_later, status: LeadStage.PROCESSING, loginUserId };
    return Boolean(await whileUnsettled(leadId, () => ask(updateLead, { param: url`${leadId}`, data })));
  };

  const proceed = (values: Values) =>
    thenHere(save(values, false), () => go(againstSecurities ? paths.custodianSelection : paths.lenderSelection));

  return (
    <StepFrame
      form={form}
      fields={fields}
      intro={balances && !againstSecurities && <BureauTotals balances={balances} leadId={leadId} />}
      proceed={proceed}
      saveForLater={lead.from === 'customer' ? undefined : values => save(values, true)}
      leave={() => go(exit, { replace: true })}
      asksBeforeLeaving
      onAsk={() => wide && reportPage('continue_later_ add_lead_journey_professional_info')}
    />
  );
}
