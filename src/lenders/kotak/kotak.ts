import { ask } from '../../core/http/ask';
import type { Reply } from '../../core/http/createApiThunk';
import { url } from '../../core/http/url';
import { type SaveReply, saveCommonFields } from '../../core/requests/lenderForms';
import { textOf } from '../../core/text/words';
import type { Described } from '../described';
import { fieldStep, type LenderForm } from '../lenderForm';
import { givenIn, isDate, loadQuestions } from '../questions';

const code = 'kotak';

/** The answers that the CRM has made ready for the lender, to be read. The CRM sends them itself. */
const review = fieldStep<Partial<Described>>({
  code,
  load: loadQuestions,
  fields: ({ found: { questions = [] } }) =>
    questions.map(one => ({
      name: one.name,
      kind: isDate(one) ? 'date' : 'text',
      label: textOf(one.placeholder) || one.name,
      start: () => givenIn(one),
      readOnly: true,
    })),
  handsOver: ({ lead, application }) => {
    // The lead's own id may be that of the application it was opened by, with another lender.
    const lead_application_id = application.id || lead.lead_app_id;
    const data = { lead_id: lead.leadId, lender_id: application.lender_id, lender_name: code, lead_application_id };
    const param = url`${lead.leadId}`;
    return ask(saveCommonFields, { param, data, refusals: true }) as Promise<Reply<SaveReply> | undefined>;
  },
  answersByCode: true,
  // This lender's whole answer is the number.
  ends: ({ data }) => ({ number: textOf(data) }),
  refusal: () => 'Please try again later !',
  draft: false,
});

const kotak: LenderForm = { title: 'Kotak Specific Form', steps: [review] };

export default kotak;
