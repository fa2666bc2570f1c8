import { isEmpty } from '../../core/base/values';
import type { Field, Options } from '../../core/form/field';
import { knownDay } from '../../core/form/fromServer/describedForm';
import type { Reply } from '../../core/http/createApiThunk';
import { piramalJourney } from '../../core/lead/piramalJourney';
import type { LenderFormField } from '../../core/records/lenderFormField';
import type { SaveReply } from '../../core/requests/lenderForms';
import type { PiramalHandOver } from '../../core/requests/lenders/piramal';
import { dayInIndia, startOfDay } from '../../core/text/dates';
import { textOf } from '../../core/text/words';
import { bureauConsent } from '../applicant';
import { categoryOf, type Described, describedFields, loadDescribed } from '../described';
import { fieldStep, type LenderForm } from '../lenderForm';
import { refusalOf } from '../questions';
import { codeOf, employerFields, noEmployer, withEmployer } from './employer';

const coded = new Map<Options, Options>();

/** Options with the lender's own words for ids. A list gives the same ones each time: it is asked for once. */
function byCode(options: Options = []): Options {
  const known = coded.get(options);
  if (known || typeof options !== 'function') return known ?? options;
  const own: Options = async by => (await options(by))?.map(option => ({ ...option, id: codeOf(option) }));
  coded.set(options, own);
  return own;
}

const letters = { habits: ['fullName'] } satisfies Partial<Field>;
const typing: Record<string, Partial<Field> | undefined> = {
  fatherName: letters,
  businessName: letters,
  businessVintageInMonths: { maxLength: 3 },
  requestedTenure: { maxLength: 3 },
  officialEmail: { habits: ['smallLetters'] },
  employerType: { brings: noEmployer },
};

const asked = ['text', 'number', 'dropdownSelect'];

/** What the CRM knows already is sent and not shown; of unusual kinds of questions only those that hold the form back are shown. */
const isAsked = ({ type = '', value, is_required }: LenderFormField) =>
  type === 'radio' || (isEmpty(value) && (asked.includes(type) || is_required));

/** The lender takes a pin code as it is typed, without its place. */
const plain = { kind: 'number', maxLength: 6, cityName: undefined, stateName: undefined } satisfies Partial<Field>;

function toField(field: Field, question: LenderFormField): Field {
  return {
    ...field,
    ...(field.kind === 'pincode' && plain),
    start: record => {
      const given = field.start?.(record);
      const saved = record[field.name];
      if (!isEmpty(given)) return given;
      return field.kind === 'date' ? knownDay(saved) : saved;
    },
    ...(field.kind === 'select' && { options: byCode(field.options) }),
    // A day that can't be told from its month is not known.
    ...(!isAsked({ ...question, value: field.start?.({}) }) && { when: () => false, sentHidden: true }),
    ...typing[field.name],
  };
}

const decisionOf = ({ risk_decision }: Reply<SaveReply>) => textOf(risk_decision).trim();

const isApproved = (reply: Reply<SaveReply>) =>
  reply.code === 'SUCCESS' && ['OFFER_APPROVED', 'REFER'].includes(decisionOf(reply));

const details = fieldStep<Described>({
  load: loadDescribed,
  fields: about => {
    const { questions = [] } = about.found;
    const isChecked = questions.some(({ is_required }) => is_required === true);
    return [
      ...describedFields(about, { isDraft: true }).flatMap(field => {
        const question = questions.find(({ name }) => name === field.name);
        return question ? toField(field, question) : [];
      }),
      ...employerFields(!isChecked),
    ];
  },
  tellsChoices: true,
  // An answer without a decision leaves the form as it is.
  next: 'step1',
  sends: (about, values, isDraft) => {
    const answers = withEmployer(values);
    // A date that must be there goes to the lender as the moment at which that day begins, and stays a day in a draft.
    for (const { name, type, is_required } of isDraft ? [] : about.found.questions)
      if (type === 'date' && is_required && answers[name])
        answers[name] = startOfDay(dayInIndia(textOf(answers[name])));
    return {
      product_category_id: categoryOf(about),
      isNewLead: !isDraft,
      cibil_consent: bureauConsent(),
      lender_spf_details: { ...about.saved, ...answers },
      ...answers,
    };
  },
  opens: (reply, isDraft) => (!isDraft && isApproved(reply) ? piramalJourney(reply as PiramalHandOver) : undefined),
  ends: reply => {
    const number = textOf(reply.leadId);
    if (decisionOf(reply) === 'REJECTED')
      return `Sorry! Application No: ${number} rejected due to internal policy score`;
    return isApproved(reply) ? { number } : undefined;
  },
  refusal: refusalOf,
});

const piramal: LenderForm = { title: 'Piramal Lender Specific Form', steps: [details] };

export default piramal;
