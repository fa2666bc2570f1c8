import { useT } from '../../../core/text/text';
import { NoteCard } from '../../kit/page/NoteCard';
import { StatusPill } from '../../kit/page/StatusPill';

interface StageProps {
  stage?: string;
}

export const StageLine = ({ stage }: StageProps) => (
  <div className="row">
    <h3>{useT()('Current Stage')}</h3>
    <StatusPill>{stage}</StatusPill>
  </div>
);

/** Above a change of a stage that can concern several: where the lead or the partner stands. Of several nothing is said. */
export const CurrentStage = ({ stage }: StageProps) => (
  <>
    <NoteCard header="Note" content="Use the Update Status In Bulk option to update status to different stages" />
    <StageLine stage={stage} />
  </>
);
