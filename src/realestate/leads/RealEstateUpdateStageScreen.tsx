/*
 * Moves an application to its next stage. Stages loads where the application stands and which
 * stages may follow, and Move shows the fields of the chosen one. Before anything is saved, the
 * lead is asked for again, and the move goes out only if its status is still the one that the page
 * was built on.
 */
import { useMemo } from 'react';
import type { Values } from '../../core/base/values';
import { ask } from '../../core/http/ask';
import type { Id } from '../../core/records/common';
import {
  getNextRealEstateStatuses,
  getRealEstateLead,
  updateRealEstateStatus,
} from '../../core/requests/modules/realEstate';
import { formOf } from '../../core/store/typedText';
import { textOf } from '../../core/text/words';
import { unlessMoved } from '../../modules/outcome';
import { StageForm } from '../../modules/StageForm';
import { StageUpdate } from '../../modules/StageUpdate';
import { useNextStages } from '../../modules/useNextStages';
import { InHand } from '../../ui/screens/InHand';
import { useReply } from '../../ui/screens/useReply';
import { leadsPath, showOutcome, useHanded } from '../handOver';
import { RealEstateStatusIds } from '../stages';
import { stageFields, stageUpdate } from './stageFields';

/** Where an application goes next. */
export default function RealEstateUpdateStageScreen() {
  // With no application handed over, id stays undefined and isn't made into the text 'undefined',
  // which would pass for a real id.
  const { inpApplicationId: id } = useHanded('UpdateRealEstateLeadStatus')?.applicationStatusProps ?? {};
  return (
    <InHand id={id === undefined ? undefined : String(id)} exit={leadsPath}>
      <Stages applicationId={id} />
    </InHand>
  );
}

function Stages({ applicationId }: { applicationId?: Id }) {
  const known = useHanded('UpdateRealEstateLeadStatus')?.applicationStatusProps ?? {};
  const lead = useReply(getRealEstateLead, { data: { leadId: null, applicationId }, loader: false });
  // The status handed over by the page before stands in until the reply comes. Defaults fill in
  // for undefined alone, so a null from the server stays null.
  const { appStatusId = known.inpCurrentStatus, appStatusDescription = known.inpCurrentStatusLabel } =
    lead.reply?.data?.applicationMaster ?? {};
  const about = { role: 'ALL', current_status: appStatusId, entity: 'LEAD' };
  const next = useNextStages(getNextRealEstateStatuses, about, RealEstateStatusIds.CLOSED, lead.waiting);
  return (
    <StageUpdate stage={textOf(appStatusDescription) || '-'} {...next}>
      {statusId => (
        <Move
          key={statusId}
          applicationId={applicationId}
          current={appStatusId}
          statusId={statusId}
          reload={lead.load}
        />
      )}
    </StageUpdate>
  );
}

interface MoveProps {
  /**
   * Together with statusId this names the form's typed text, so each application and stage keeps
   * its own.
   */
  applicationId?: Id;
  /** Where the lead stood when its stages were loaded. */
  current?: Id;
  statusId: number;
  /** Has the page show where the lead stands now. */
  reload: () => void;
}

function Move({ applicationId, current, statusId, reload }: MoveProps) {
  // Kept while the stage is the same, so that the form isn't given new fields on each render.
  const fields = useMemo(() => stageFields(statusId), [statusId]);

  const move = async (values: Values) => {
    // The move is sent whole: what a colleague has entered since would be lost, such as a booking.
    const reply = ask(getRealEstateLead, { data: { leadId: null, applicationId } });
    // Compared as text, so 13 and '13' are the same stage. A reply that names no status counts as
    // unmoved.
    const isStill = (now: { appStatusId?: Id }) => String(now.appStatusId ?? current) === String(current);
    const now = await unlessMoved(
      reply.then(found => found?.data?.applicationMaster),
      isStill,
      reload,
    );
    // If unlessMoved gives nothing, nothing is sent, and the falsy value goes on to showOutcome.
    return now && ask(updateRealEstateStatus, { data: stageUpdate(applicationId, statusId, values) });
  };

  return (
    <StageForm
      name={formOf(`real estate application ${applicationId}`, `to ${statusId}`)}
      fields={fields}
      update={values => showOutcome(move(values))}
    />
  );
}
