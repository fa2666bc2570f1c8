import type { Values } from '../../core/form/rules';
import { ask } from '../../core/http/ask';
import { url } from '../../core/http/url';
import { getLenderFormFields } from '../../core/requests/lenderForms';
import type { Known } from '../lenderForm';
import { fieldsOfPages } from './pages';
import { code } from './saving';

const pagesIn = (record: Values | undefined, name: string) =>
  [1, 2, 3].map(number => record?.[`${name}_page_${number}`]);

/** What the lender asks, with his record of the answers. */
export async function loadPages({ application, lead }: Known) {
  const reply = await ask(getLenderFormFields, {
    param: url`${lead.leadId}`,
    data: { lender_name: code, lead_application_id: application.id, lender_id: 1283 },
  });
  if (!reply) return undefined;
  const found = (reply.data ?? {}) as unknown as Values;
  const people = [found.co_applicant ?? []].flat() as Values[];
  return {
    applicant: pagesIn(found, 'application_form'),
    coApplicants: Array.from({ length: Number(reply.coAppCount) || 1 }, (_, at) => pagesIn(people[at], 'co_applicant')),
  };
}

/** What came without its questions would be saved empty over the answers that the lender has. */
export const hasQuestions = (pages: readonly unknown[]) => fieldsOfPages(pages).flat().length > 0;

export type Pages = NonNullable<Awaited<ReturnType<typeof loadPages>>>;
