/*
 * Loads the questions and saved answers of the open lead, makes form fields of them and saves what
 * was filled in. The form is mounted once both replies are there, since it takes its first values
 * from the saved answers. The balances of the credit report are requested on their own and may
 * come later; they then rebuild the fields and bring the totals above the form. Going on and
 * saving for later send the same body but for one flag.
 */
import { useMemo } from 'react';
import { go, thenHere } from '../../core/address';
import { isEmpty, type Values } from '../../core/base/values';
import type { Field } from '../../core/form/field';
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
import { getLeadCustomer, getProfessionalFields } from '../../core/requests/leads';
import { useAppSelector } from '../../core/store/store';
import { ofLead } from '../../core/store/typedText';
import { LeadStage } from '../../core/tables/leadStages';
import { textOf } from '../../core/text/words';
import { FormWaiting } from '../../ui/form/FormWaiting';
import { StepFrame } from '../../ui/form/StepFrame';
import { useKeptForm } from '../../ui/form/useFieldForm';
import { NoDataFound } from '../../ui/kit/page/NoDataFound';
import { useWide } from '../../ui/kit/useWide';
import { Awaited } from '../../ui/screens/Awaited';
import { useAnswer, useReply } from '../../ui/screens/useReply';
import { saveAnswers } from '../saveAnswers';
import { BureauTotals } from './BureauTotals';
import { professionalBody, professionalFields } from './professionalFields';

/**
 * Both parts belong to the same lead and are handed on together, so the form can't mix the
 * questions of one with the answers of another.
 */
interface Known {
  questions: ProfessionalField[];
  saved: Values;
}

/**
 * The texts are settled here, once, so later code needn't ask whether they are there. An empty
 * placeholder gives way to the name, which is why || is used and not ??.
 */
const readable = (question: ProfessionalField): ProfessionalField => ({
  ...question,
  name: textOf(question.name),
  type: textOf(question.type),
  placeholder: textOf(question.placeholder || question.name),
});

/** The questions and the saved answers. Nothing while either is missing: a form without the answers would blank them. */
async function findQuestions(leadId: Id): Promise<Known | undefined> {
  // Both requests take the same lead id and run side by side, so the wait is as long as the slower
  // one.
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
function withBalances(fields: readonly Field[], { loanBalance, ccBalance }: Balances = {}) {
  // The keys are names of questions. They are present even while the balances are undefined, so
  // both fields get their own start from the beginning, and without a report it gives undefined.
  const balances: Values = { total_emi_amount: loanBalance, credit_card_outstanding_amount: ccBalance };
  const filled = (field: Field): Field => ({
    ...field,
    // With a loan balance of 12000, an unanswered EMI question starts at 12000, but a saved 9000
    // stays 9000.
    start: ({ [field.name]: saved }) => (isEmpty(saved) ? balances[field.name] : saved),
  });
  return fields.map(field => (field.name in balances ? filled(field) : field));
}

/** The customer's work and income: the questions come from the server, by the lead's product. */
export function ProfessionalForm() {
  // Without a lead the id is an empty text, and false is passed below in place of a key, so that
  // no questions are asked for.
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
  // Balances are requested where the report is known to have been fetched; an undefined flag
  // doesn't count as that.
  const totals = useReply(getBalances, lead.isBureauFetched === true && { param: url`${leadId}`, loader: false });
  const balances = totals.reply?.data;
  // The fields stay the same objects between renders until the questions, the width or the
  // balances change. On a wide screen the employer's pin code must also have been found, which is
  // what the second argument of professionalFields asks.
  const fields = useMemo(
    () => withBalances(professionalFields(questions, wide), balances),
    [questions, wide, balances],
  );
  const form = useKeptForm(ofLead('professional'), fields, saved);
  const againstSecurities = isAgainstSecurities(lead);

  // Tells whether the answers were saved: no reply, or one without a status, gives false. The
  // flag, the stage and the user come after the answers in the body, so a question of the same
  // name can't replace them.
  const save = async (continue_later: boolean) => {
    const body = (sent: Values) => {
      const answers = professionalBody(questions, sent);
      return { ...answers, continue_later, status: LeadStage.PROCESSING, loginUserId };
    };
    return Boolean((await saveAnswers(leadId, form, now => now.proinfo, body))?.status);
  };

  // The next step depends on the product: a loan against securities goes to the choice of a
  // custodian, others to the lenders.
  const proceed = () =>
    thenHere(save(false), () => go(againstSecurities ? paths.custodianSelection : paths.lenderSelection));

  // The totals stay away until balances have come, and for loans against securities altogether. A
  // customer who fills in the form in person gets no saving for later.
  return (
    <StepFrame
      form={form}
      fields={fields}
      intro={balances && !againstSecurities && <BureauTotals balances={balances} leadId={leadId} />}
      proceed={proceed}
      saveForLater={lead.from === 'customer' ? undefined : () => save(true)}
      leave={() => go(exit, { replace: true })}
      asksBeforeLeaving
      onAsk={() => wide && reportPage('continue_later_ add_lead_journey_professional_info')}
    />
  );
}
