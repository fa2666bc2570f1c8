/*
 * Lists the policies that insurers have made of one application, with tabs for the stages they
 * stand at. The tabs are derived from the policies themselves, so a stage without a policy has no
 * tab. From a policy the user goes on to change its stage, given the right to, or to see its
 * details.
 */
import { useState } from 'react';
import { go } from '../../core/address';
import { rowsIn } from '../../core/http/rowsIn';
import { paths } from '../../core/paths';
import type { Id } from '../../core/records/common';
import type { InsurerApplication } from '../../core/requests/modules/insuranceLeads';
import { applicationMode } from '../../core/tables/products';
import { useT } from '../../core/text/text';
import { capitalizeWords, textOf } from '../../core/text/words';
import { ReadLine } from '../../ui/kit/page/ReadLine';
import { StatusPill } from '../../ui/kit/page/StatusPill';
import { Icon } from '../../ui/kit/pictures/Icon';
import { Application, Applications } from '../../ui/parts/leads/Applications';
import { Awaited } from '../../ui/screens/Awaited';
import { Apart } from '../../ui/screens/Mishap';
import type { Answer } from '../../ui/screens/useReply';

interface PoliciesSectionProps {
  applicationId: Id;
  /** The stage of the list that the lead was found in: of its policies, those show that stand there. */
  labelName?: string;
  /**
   * Governs the change of stage alone; the details of a policy open without it.
   */
  mayEdit: boolean;
  answer: Pick<Answer<{ data?: InsurerApplication[] }>, 'reply' | 'failed' | 'load'>;
}

/** The stages of the policies, each once, in their order. */
const stagesOf = (policies: readonly InsurerApplication[]) =>
  [...new Set(policies.map(({ updateStatus }) => textOf(updateStatus)).filter(Boolean))].map((value, at) => ({
    id: `${at + 1}`,
    value,
  }));

/** What each insurer makes of the application. */
export function PoliciesSection({ applicationId, labelName, mayEdit, answer }: PoliciesSectionProps) {
  // Holds the stage's text, not its id: ids are places in the list and shift when the policies
  // change. If 'Submitted' and 'Issued' are 1 and 2 and the last submitted policy moves on,
  // 'Issued' becomes 1.
  const [chosen, choose] = useState<string>();
  const policies = rowsIn(answer.reply?.data);
  const stages = stagesOf(policies);
  const stageAt = (label?: string) => stages.find(({ value }) => value === label);
  // The user's choice goes first, then the stage that the lead was found under. A text that no
  // policy has any more finds nothing, and with no stage at all every policy shows.
  const stage = stageAt(chosen) ?? stageAt(capitalizeWords(labelName));
  // An answer without policies hides the section. Before the answer, or after a failure, it stays,
  // since Awaited has to deal with those.
  if (answer.reply && !policies.length) return null;

  const update = ({ id, updateStatus }: InsurerApplication) => {
    // The status pill gets its handler in any case, so the right is checked here.
    if (!mayEdit) return;
    // These names are the ones that the stage screen reads. The policy's id is what makes it move
    // this policy and not the whole application.
    const applicationStatusProps = {
      inpApplicationId: applicationId,
      inpPolicyId: id,
      inpCurrentStatusLabel: updateStatus,
    };
    go(paths.insuranceUpdateStage, { state: { applicationStatusProps } });
  };

  // The tabs speak in ids, so the id is turned back into its text before it is kept. Once a stage
  // is set, policies without a status are left out as well.
  return (
    <Applications
      stages={stages}
      stage={stage?.id}
      choose={next => choose(stages.find(({ id }) => id === next)?.value)}
    >
      <Awaited answer={answer}>
        {() => (
          <ul className="rows">
            <Apart subject={policies}>
              {policies
                .filter(({ updateStatus }) => !stage || textOf(updateStatus) === stage.value)
                .map(policy => (
                  <Policy key={policy.id} policy={policy} update={() => update(policy)} />
                ))}
            </Apart>
          </ul>
        )}
      </Awaited>
    </Applications>
  );
}

function Policy({ policy, update }: { policy: InsurerApplication; update: () => void }) {
  const t = useT();
  const { id, icon, lender_name, insurer_app_no, policy_id_no, updateStatus, app_off_status } = policy;
  // The whole row goes along, so that the details page can show its head before its own request is
  // answered.
  const policyDetailsProps = { inpItem: policy, inpPolicyId: id };
  return (
    <Application
      id={id}
      name={lender_name}
      icon={icon}
      channel={applicationMode(app_off_status)}
      reported={
        <>
          {insurer_app_no && <ReadLine label={`${t('Insurer App. No.')} :`}>{textOf(insurer_app_no)}</ReadLine>}
          {policy_id_no && <ReadLine label={`${t('Policy ID No.')}:`}>{textOf(policy_id_no)}</ReadLine>}
        </>
      }
    >
      <StatusPill onChange={update}>{textOf(updateStatus) || '-'}</StatusPill>
      <button
        type="button"
        className="status-pill"
        onClick={() => go(paths.policyDetails, { state: { policyDetailsProps } })}
      >
        {t('View Policy Details')}
        <Icon name="next" size={16} />
      </button>
    </Application>
  );
}
