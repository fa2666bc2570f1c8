import { useT } from '../../../core/text/text';
import { NoteCard } from '../../kit/page/NoteCard';
import { StatusPill } from '../../kit/page/StatusPill';

/** Above every change of a stage: where the lead or the partner stands. Of several at once nothing is said. */
export const CurrentStage = ({ stage }: { stage?: string }) => (
  <>
    <NoteCard header="Note" content="Use the Update Status In Bulk option to update status to different stages" />
    <div className="row">
      <h3>{useT()('Current Stage')}</h3>
      <StatusPill>{stage}</StatusPill>
    </div>
  </>
);
