import { useMemo } from 'react';
import { goBack } from '../../core/address';
import type { Values } from '../../core/base/values';
import { downloadDocument } from '../../core/device/delivery';
import { fileExtension } from '../../core/device/files';
import { ask } from '../../core/http/ask';
import { useInsuranceAuth } from '../../core/http/moduleAuth';
import { rowsIn } from '../../core/http/rowsIn';
import type { ApplicationDocument } from '../../core/records/applicationDocument';
import type { Id } from '../../core/records/common';
import type { InsurancePolicy } from '../../core/records/insurance';
import { updateInsuranceStatus } from '../../core/requests/modules/insurance';
import {
  getPolicyDocuments,
  getPolicyRecord,
  type InsuranceRights,
  updatePolicies,
} from '../../core/requests/modules/insuranceLeads';
import { formOf } from '../../core/store/typedText';
import { InsuranceLeadStatusIds, policyDocuments } from '../../core/tables/insurance';
import { textOf } from '../../core/text/words';
import { unlessMoved } from '../../modules/outcome';
import { StageForm } from '../../modules/StageForm';
import { IconButton } from '../../ui/kit/buttons/IconButton';
import { useReply } from '../../ui/screens/useReply';
import { showOutcome } from '../messages/showMessage';
import { policyStageFields, shownDocuments } from './stageFields';

type Documents = readonly Partial<ApplicationDocument>[];

interface PolicyStatusFormProps extends InsuranceRights {
  policy: InsurancePolicy;
  /** The status that the policy is to go to. */
  statusId: number;
  applicationId?: Id;
}

/** What a policy's next stage takes, for those who may change it. */
export function PolicyStatusForm(props: PolicyStatusFormProps) {
  const { policy, statusId, applicationId, isEdit, isIFA } = props;
  const fields = useMemo(
    () => policyStageFields(statusId, policy, { isEdit, isIFA }),
    [statusId, policy, isEdit, isIFA],
  );
  // The documents are asked for with each stage: one may have been uploaded for the last.
  const { reply } = useReply(getPolicyDocuments, { data: { policyId: policy.policyId }, loader: false });
  const documents = rowsIn(reply?.data?.documentMasters);
  const record = useMemo(() => ({ ...policy, documents: reply?.data?.documentMasters }), [policy, reply]);

  const send = async (values: Values) => {
    const { email } = values;
    const isMail = statusId === InsuranceLeadStatusIds.SEND_EMAIL;
    // The policy is sent whole: what a colleague has entered since its page was opened would be lost. One that is at its mail
    // already may lack the application's.
    const open = [policy.statusId, ...(isMail ? [statusId] : [])].map(Number);
    const loading = ask(getPolicyRecord, { data: { policyId: policy.policyId } }).then(reply => reply?.data);
    const now = await unlessMoved(loading, ({ statusId: at = policy.statusId }) => open.includes(Number(at)), goBack);
    if (!now) return undefined;
    const moved = ask(updatePolicies, { data: [{ ...now, ...values, statusId }] });
    if (!isMail) return moved;
    // The mail goes out with the application.
    const told = ask(updateInsuranceStatus, { data: { applicationId, statusId, email } });
    return Promise.all([moved, told]).then(([first, second]) => second && first);
  };

  return (
    <StageForm
      name={formOf(`policy ${policy.policyId}`, `to ${statusId}`)}
      fields={fields}
      record={record}
      update={isEdit ? values => showOutcome(send(values)) : undefined}
    >
      <PolicyDocuments documents={documents} type={shownDocuments(statusId)} />
    </StageForm>
  );
}

/** What the customer has sent to prove that he has paid, and that he agrees: the latter is for central operations. */
function PolicyDocuments({ documents, type }: { documents: Documents; type: number | false }) {
  const { isCOPS, isCOPSExecutive } = useInsuranceAuth();
  const isReceipt = type === policyDocuments.paymentReciept.id;
  if (!isReceipt && !isCOPS && !isCOPSExecutive) return null;
  return documents
    .filter(({ documentTypeId }) => Number(documentTypeId) === type)
    .map(({ documentId, content, name }) => (
      <div key={documentId} className="card row">
        {isReceipt && fileExtension(textOf(name)) !== 'pdf' ? (
          <img className="grow" src={textOf(content)} alt={textOf(name)} />
        ) : (
          <b className="grow">{name}</b>
        )}
        <IconButton
          title="Download"
          icon="download"
          onClick={() => downloadDocument(textOf(content), textOf(name) || `file_${documentId}`)}
        />
      </div>
    ));
}
