import type { Values } from '../../core/base/values';
import { ask } from '../../core/http/ask';
import { url } from '../../core/http/url';
import { getLenderFormFields } from '../../core/requests/lenderForms';
import type { Known } from '../lenderForm';
import { code } from './saving';

const pagesIn = (record: Values, name: string): unknown[] => [1, 2, 3].map(number => record[`${name}_page_${number}`]);

/** What the lender asks, with its record of the answers. */
export async function loadPages({ application, lead }: Known) {
  const reply = await ask(getLenderFormFields, {
    param: url`${lead.leadId}`,
    data: { lender_name: code, lead_application_id: application.id, lender_id: 1283 },
  });
  if (!reply) return undefined;
  const found = (reply.data ?? {}) as unknown as Values;
  const listed: unknown = found.co_applicant;
  return {
    applicant: pagesIn(found, 'application_form'),
    /** The co-applicants whom the lender lists: it may count more. Without a list the record has come in part. */
    coApplicants: Array.isArray(listed)
      ? listed.slice(0, Number(reply.coAppCount) || 1).map(one => pagesIn(one, 'co_applicant'))
      : undefined,
  };
}

export type Pages = NonNullable<Awaited<ReturnType<typeof loadPages>>>;
