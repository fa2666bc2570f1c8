/*
 * A press on the button copies the ticked ids into state. That copy both opens the people picker
 * and is what gets handed over, and closing the picker empties it again. The person picked there
 * goes to the `assign` of the current kind, which sends the request, and the parent is told only
 * once a reply has come.
 */
import { useState } from 'react';
import { ask } from '../../core/http/ask';
import { url } from '../../core/http/url';
import { showToast } from '../../core/page/toast';
import type { Id } from '../../core/records/common';
import { assignLeads } from '../../core/requests/leads';
import { allocateDmas } from '../../core/requests/teams';
import { useT } from '../../core/text/text';
import { IconButton } from '../kit/buttons/IconButton';
import { PeoplePicker } from '../lists/PeoplePicker';

const kinds = {
  Lead: {
    none: 'Please select a Lead',
    question: 'Are you sure you want to allocate selected Lead to',
    message: 'By doing this you will not be able to take any action on this Lead anymore.',
    // For leads the ids go into the param, joined by commas (4 and 7 give "4,7"), and the receiver
    // into the data. For DMAs it is the other way round, with the ids as JSON text.
    assign: (ids: readonly Id[], user_id: Id) => ask(assignLeads, { param: url`${ids.join()}`, data: { user_id } }),
  },
  Dma: {
    none: 'Please select a DMA',
    question: 'Are you sure you want to allocate selected DMA to',
    message: 'By doing this you will not be able to take any action on this DMA anymore.',
    assign: (ids: readonly Id[], manager: Id) =>
      ask(allocateDmas, { param: url`/${manager}`, data: { dmaIds: JSON.stringify(ids) } }),
  },
};

interface BulkAllocateProps {
  /** What is handed over. */
  kind: keyof typeof kinds;
  /** The leads or partners that are ticked. */
  chosen: readonly Id[];
  /** The ticked ones have a new assignee, and their list is no longer what it was. */
  onAllocated: () => void;
}

/** Hands several leads or partners over to one member of central operations. */
export function BulkAllocate({ kind, chosen, onAllocated }: BulkAllocateProps) {
  const t = useT();
  const { none, question, message, assign } = kinds[kind];
  // Keeps the ids as they were at the press, so a new `chosen` from the parent doesn't change what
  // an open picker hands over.
  const [ids, setIds] = useState<readonly Id[]>([]);
  const start = () => (chosen.length ? setIds(chosen) : showToast({ type: 'error', message: t(none) }));
  return (
    <>
      <IconButton title="Select Manager" icon="assign" onClick={start} />
      <PeoplePicker
        isOpen={ids.length > 0}
        title="Select Manager"
        placeholder="Search Manager by “Name”"
        param="?allocator=true"
        question={question}
        message={message}
        assign={async ({ id }) => {
          const reply = await assign(ids, id);
          // Without a reply the parent's list stays as it is, and the picker gets `false`.
          if (reply) onAllocated();
          return Boolean(reply);
        }}
        close={() => setIds([])}
      />
    </>
  );
}
