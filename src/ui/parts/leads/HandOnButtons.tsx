import { useState } from 'react';
import { shareLead } from '../../../core/lead/shareLeadLink';
import { useAppSelector } from '../../../core/store/store';
import { IconButton } from '../../kit/buttons/IconButton';
import { AssigneeSheet } from './AssigneeSheet';

interface HandOnButtonsProps {
  /** The title of the sheet with those who can take the lead on. */
  title?: string;
  mayAssign?: boolean;
  mayShare?: boolean;
}

/** At the end of a header: somebody else goes on with the lead in hand, or the customer does, by a link. */
export function HandOnButtons({ title, mayAssign = true, mayShare = true }: HandOnButtonsProps) {
  const leadId = useAppSelector(state => state.lead.leadFlowData?.leadId);
  const [assigning, setAssigning] = useState(false);
  if (leadId === undefined) return null;
  return (
    <>
      {mayAssign && <IconButton title="Select Assignee" icon="assign" onClick={() => setAssigning(true)} />}
      {mayShare && <IconButton title="Share" icon="share" onClick={() => shareLead(leadId)} />}
      <AssigneeSheet isOpen={assigning} title={title} eventType="Lead" id={leadId} close={() => setAssigning(false)} />
    </>
  );
}
