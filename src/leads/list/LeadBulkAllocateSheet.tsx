import { ask } from '../../core/http/ask';
import { url } from '../../core/http/url';
import type { Id } from '../../core/records/common';
import { assignLeads } from '../../core/requests/leads';
import { PeoplePicker } from '../../ui/lists/PeoplePicker';

interface LeadBulkAllocateSheetProps {
  /** Open while there are any. */
  leadIds: readonly Id[];
  close: () => void;
  /** They have a new assignee, and their list is no longer what it was. */
  onAllocated: () => void;
}

/** Hands several leads over to one member of central operations. */
export const LeadBulkAllocateSheet = ({ leadIds, close, onAllocated }: LeadBulkAllocateSheetProps) => (
  <PeoplePicker
    isOpen={leadIds.length > 0}
    title="Select Manager"
    placeholder="Search Manager by “Name”"
    param="?allocator=true"
    question="Are you sure you want to allocate selected Lead to"
    message="By doing this you will not be able to take any action on this Lead anymore."
    assign={async ({ id }) => {
      const reply = await ask(assignLeads, { param: url`${leadIds.join()}`, data: { user_id: id } });
      if (reply) onAllocated();
      return Boolean(reply);
    }}
    close={close}
  />
);
