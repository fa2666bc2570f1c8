/*
 * Uploads the papers of a loan application and then has the lender finalize it. It starts from the
 * `loanApplicationID` that the manager step saved. The files go up side by side, and only when all
 * have succeeded does the finalizing request follow; the first row of its reply decides between an
 * application number and a refusal.
 */
import type { Values } from '../../core/base/values';
import { chosenFile } from '../../core/form/chosenFiles';
import { ask } from '../../core/http/ask';
import { rowsIn } from '../../core/http/rowsIn';
import { url } from '../../core/http/url';
import type { Id } from '../../core/records/common';
import { finalizeBajajApplication, uploadBajajDocument } from '../../core/requests/lenders/bajaj';
import { textOf } from '../../core/text/words';
import { fileRows } from '../documentRows';
import { applicationId, fieldStep, numbersIn, refused } from '../lenderForm';
import { LenderDocumentTypes } from '../lenderLists';

const code = 'bajaj_bl_lap';

const fields = [fileRows(code, LenderDocumentTypes)];

async function send(key: unknown, loan: unknown, lead_spf_detail_id?: Id) {
  const data = new FormData();
  data.append('lender_name', code);
  data.append('files', chosenFile(key) as File);
  data.append('lead_spf_detail_id', textOf(lead_spf_detail_id));
  const param = url`?id=${textOf(loan)}`;
  return ask(uploadBajajDocument, { param, data, refusals: true });
}

export const documents = fieldStep({
  needs: ({ loanApplicationID }) => Boolean(loanApplicationID),
  fields,
  handsOver: async (about, values) => {
    const { loanApplicationID, lead_spf_detail_id } = about.form;
    const sent = await Promise.all(
      (values.documents as Values[]).map(({ file }) => send(file, loanApplicationID, lead_spf_detail_id)),
    );
    // A missing reply counts as a failure, too. `Promise.all` keeps the order of the rows, so if
    // the second and third of three files fail, `failed` is 1 and the second one's reply is told.
    // Nothing is finalized then, and the next attempt uploads all files again.
    const failed = sent.findIndex(one => !one?.data?.success);
    if (failed >= 0) return refused(sent[failed]);
    // The last reply that names a number wins: with numbers in the first two of three replies, the
    // second one's is taken.
    const lanNo = sent.findLast(one => one?.data?.loanApplicationNumber)?.data?.loanApplicationNumber;
    const data = { lanNo, lead_application_id: applicationId(about), lead_spf_detail_id };
    const reply = await ask(finalizeBajajApplication, { data, refusals: true });
    const [end] = rowsIn(reply?.data);
    return end?.Success ? { status: true, data: { application_id: end.ApplicationID } } : refused(reply);
  },
  ends: ({ data }) => ({ number: numbersIn(['Application No', data?.application_id]) }),
  draft: false,
});
