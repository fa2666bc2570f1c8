import type { Values } from '../../../core/base/values';
import { chosenFile } from '../../../core/form/chosenFiles';
import { ask } from '../../../core/http/ask';
import { url } from '../../../core/http/url';
import { showToast } from '../../../core/page/toast';
import { registerTataPlDocument, uploadTataPlDmsDocument } from '../../../core/requests/lenders/tataCapital';
import { t } from '../../../core/text/text';
import { textOf } from '../../../core/text/words';
import { fileRows } from '../../documentRows';
import { applicationId, fieldStep, type Known } from '../../lenderForm';
import { LenderDocumentTypes } from '../../lenderLists';
import { code, numbersOf } from './opportunity';

/** Puts a document into the lender's store, and from there into the application. */
async function handIn(about: Known, { docUploadType, file }: Values) {
  const { OpportunityId, tata_webtopNo: WebtopId } = about.form;
  const data = new FormData();
  data.append('lender_name', code);
  data.append('files', chosenFile(file) as File);
  data.append('lead_application_id', textOf(applicationId(about)));
  const param = url`?web_top_no=${textOf(WebtopId)}`;
  const DMSObjectId = (await ask(uploadTataPlDmsDocument, { param, data }))?.data?.objectID;
  if (!DMSObjectId) throw new Error('The lender has not stored it');
  const stored = { Source: 'Quillmere_PL', OpportunityId, WebtopId, DocumentType: docUploadType, DMSObjectId };
  ask(registerTataPlDocument, { data: stored });
}

const tellFailed = (documents: readonly Values[]) => {
  const names = documents.map(({ docUploadType }) => t(textOf(docUploadType))).join(', ');
  if (names) showToast({ type: 'error', message: `${t('Not uploaded:')} ${names}`, isDismiss: true });
};

/** For a customer whom the lender doesn't find in the central register. */
export const kycUpload = fieldStep({
  code,
  // The lender wants the files themselves: of what a draft has saved only the keys are left.
  fields: [{ ...fileRows(code, LenderDocumentTypes), start: () => undefined }],
  note: 'Kindly upload masked aadhar card. Only last 4 digits to be visible.',
  next: 'step4',
  sends: about => ({ ...numbersOf(about), isNewLead: false }),
  handsOver: async (about, values) => {
    const documents = values.documents as Values[];
    const sent = documents.map(document => handIn(about, document));
    Promise.allSettled(sent).then(ends => tellFailed(documents.filter((_, at) => ends[at]?.status === 'rejected')));
    // The form goes on with the first document that is there: the others may take their time.
    const isThere = Promise.any(sent).then(
      () => true,
      () => false,
    );
    return { status: await isThere };
  },
});
