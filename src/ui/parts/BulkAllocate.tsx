import { ask } from '../../core/http/ask';
import { url } from '../../core/http/url';
import type { Id } from '../../core/records/common';
import { assignLeads } from '../../core/requests/leads';
import { allocateDmas } from '../../core/requests/teams';
import { PeoplePicker } from '../lists/PeoplePicker';

const kinds = {
  Lead: {
    question: 'Are you sure you want to allocate selected Lead to',
    message: 'By doing this you will not be able to take any action on this Lead anymore.',
    assign: (ids: readonly Id[], user_id: Id) => ask(assignLeads, { param: url`${ids.join()}`, data: { user_id } }),
  },
  Dma: {
    question: 'Are you sure you want to allocate selected DMA to',
    message: 'By doing this you will not be able to take any action on this DMA anymore.',
    assign: (ids: readonly Id[], manager: Id) =>
      ask(allocateDmas, { param: url`/${manager}`, data: { dmaIds: JSON.stringify(ids) } }),
  },
};

interface BulkAllocateSheetProps {
  /** What is handed over. */
  kind: keyof typeof kinds;
  /** Open while there are any. */
  ids: readonly Id[];
  close: () => void;
  /** They have a new assignee, and their list is no longer what it was. */
  onAllocated: () => void;
}

/** Hands several leads or partners over to one member of central operations. */
export function BulkAllocateSheet({ kind, ids, close, onAllocated }: BulkAllocateSheetProps) {
  const { question, message, assign } = kinds[kind];
  return (
    <PeoplePicker
      isOpen={ids.length > 0}
      title="Select Manager"
      placeholder="Search Manager by “Name”"
      param="?allocator=true"
      question={question}
      message={message}
      assign={async ({ id }) => {
        const reply = await assign(ids, id);
        if (reply) onAllocated();
        return Boolean(reply);
      }}
      close={close}
    />
  );
}
