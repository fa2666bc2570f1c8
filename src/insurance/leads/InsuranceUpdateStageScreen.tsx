/*
 * Lets the user move an application, or one policy of it, to a next stage. The ids handed over by
 * the page before decide which: with a policy's id the policy moves, without one the application.
 * Either way the current record is loaded first, its status decides which stages are offered, and
 * the form for the chosen stage gets the loaded record.
 */
import { insuranceRole, useInsuranceAuth } from '../../core/http/moduleAuth';
import { paths } from '../../core/paths';
import type { Id } from '../../core/records/common';
import { getInsuranceApplication } from '../../core/requests/modules/insurance';
import {
  getInsuranceRights,
  getNextInsuranceStatuses,
  getPolicyRecord,
} from '../../core/requests/modules/insuranceLeads';
import { InsuranceLeadStatusIds } from '../../core/tables/insurance';
import { textOf } from '../../core/text/words';
import { StageUpdate } from '../../modules/StageUpdate';
import { useNextStages } from '../../modules/useNextStages';
import { Awaited } from '../../ui/screens/Awaited';
import { InHand } from '../../ui/screens/InHand';
import { useGiven } from '../../ui/screens/ScreenStack';
import { useReply } from '../../ui/screens/useReply';
import { ApplicationStatusForm } from './ApplicationStatusForm';
import { rightsIn } from './insuranceLeads';
import { PolicyStatusForm } from './PolicyStatusForm';

interface Opened {
  inpApplicationId?: Id;
  /** Absent where the whole application moves on. */
  inpPolicyId?: Id;
  /**
   * Merely shown, as the present stage: the next stages follow from the status in the loaded
   * record, not from this text.
   */
  inpCurrentStatusLabel?: string;
}

/** Where an application goes next, or one insurer's policy of it. */
export default function InsuranceUpdateStageScreen() {
  const { applicationStatusProps = {} } = useGiven<{ applicationStatusProps?: Opened }>();
  const { inpApplicationId: applicationId, inpPolicyId: policyId, inpCurrentStatusLabel } = applicationStatusProps;
  const stage = textOf(inpCurrentStatusLabel) || '-';
  // Either id is enough to go on. Policy 71 of application 7 gives '7 71', and application 7 alone
  // '7 undefined'; with neither, the id is undefined.
  return (
    <InHand id={policyId || applicationId ? `${applicationId} ${policyId}` : undefined} exit={paths.leads}>
      {policyId ? (
        <PolicyStage policyId={policyId} applicationId={applicationId} stage={stage} />
      ) : (
        <ApplicationStage applicationId={applicationId} stage={stage} />
      )}
    </InHand>
  );
}

function PolicyStage({ policyId, applicationId, stage }: { policyId: Id; applicationId?: Id; stage: string }) {
  const policy = useReply(getPolicyRecord, { data: { policyId }, loader: false });
  const { statusId: current, applicationId: owner } = policy.reply?.data ?? {};
  // The rights are asked for by the application that the policy's record names, so this request
  // has to wait for that record. Until then false holds it back.
  const rights = useReply(getInsuranceRights, policy.reply ? { data: { applicationId: owner }, loader: false } : false);
  // The form needs both replies, hence one Awaited within the other. Its key is the chosen stage,
  // so another choice mounts a new form instead of reusing the last one's state. The application's
  // id that was handed over comes first, and the record's own steps in where there is none.
  return (
    <StageUpdate stage={stage} {...useStages('POL', current, policy.waiting)}>
      {statusId => (
        <Awaited answer={policy}>
          {({ data }) =>
            data && (
              <Awaited answer={rights}>
                {reply => (
                  <PolicyStatusForm
                    key={statusId}
                    {...rightsIn(reply)}
                    policy={data}
                    statusId={statusId}
                    applicationId={applicationId ?? data.applicationId}
                  />
                )}
              </Awaited>
            )
          }
        </Awaited>
      )}
    </StageUpdate>
  );
}

function ApplicationStage({ applicationId, stage }: { applicationId?: Id; stage: string }) {
  const application = useReply(getInsuranceApplication, { data: { applicationId }, loader: false });
  // Undefined until the reply is there; application.waiting goes along to tell that apart from a
  // record without a status.
  const { statusId } = application.reply?.data?.applicationMaster ?? {};
  return (
    <StageUpdate stage={stage} {...useStages('APP', statusId, application.waiting)}>
      {statusId => (
        <Awaited answer={application}>
          {({ data }) => data && <ApplicationStatusForm key={statusId} application={data} statusId={statusId} />}
        </Awaited>
      )}
    </StageUpdate>
  );
}

/** In a request's body the coordinator is written otherwise than in its headers. */
const roleName = (role: string) => (role === 'DMACOORD' ? 'DMA_COORD' : role);

function useStages(entity: 'POL' | 'APP', current: Id | undefined, isAwaited: boolean) {
  const role = roleName(insuranceRole(useInsuranceAuth()));
  const about = { role, current_status: current, entity };
  return useNextStages(getNextInsuranceStatuses, about, InsuranceLeadStatusIds.CLOSED, isAwaited);
}
