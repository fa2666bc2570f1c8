import { useMemo } from 'react';
import { isEmpty, type Values } from '../../core/base/values';
import { rowsIn } from '../../core/http/rowsIn';
import type { InsuranceApplication } from '../../core/records/insurance';
import { formOf } from '../../core/store/typedText';
import { InsuranceLeadStatusIds } from '../../core/tables/insurance';
import { StageForm } from '../../modules/StageForm';
import { showOutcome } from '../messages/showMessage';
import { moveApplication, movePolicies, unmoved } from '../moveOn';
import { applicationStageFields } from './stageFields';

const { CLOSED, PAYMENT_PENDING } = InsuranceLeadStatusIds;

/** Statuses to which the policies go first, and the application only once they are there. */
const withPolicies: number[] = [CLOSED, PAYMENT_PENDING];

interface ApplicationStatusFormProps {
  application: InsuranceApplication;
  /** The status that the application is to go to. */
  statusId: number;
}

export function ApplicationStatusForm({ application, statusId }: ApplicationStatusFormProps) {
  const fields = useMemo(() => applicationStageFields(statusId), [statusId]);

  const send = async ({ email, remarks, ...given }: Values) => {
    // Without a new remark each policy keeps its own.
    const reason = isEmpty(remarks) ? given : { ...given, remarks };
    const goAlong = withPolicies.includes(statusId);
    // A policy that a colleague has moved meanwhile isn't taken back. One that he has closed stays so by itself.
    const isStill = ({ policyMaster }: InsuranceApplication) =>
      !goAlong ||
      rowsIn(policyMaster).every(now => {
        const seen = rowsIn(application.policyMaster).find(({ policyId }) => policyId === now.policyId);
        return [Number(seen?.statusId), statusId, CLOSED].includes(Number(now.statusId));
      });
    const now = await unmoved(application, statusId, isStill);
    if (!now) return undefined;
    if (goAlong && !(await movePolicies(now, statusId, reason))) return undefined;
    return moveApplication(now, statusId, email);
  };

  return (
    <StageForm
      name={formOf(`insurance application ${application.applicationMaster.applicationId}`, `to ${statusId}`)}
      fields={fields}
      update={values => showOutcome(send(values))}
    />
  );
}
