/*
 * Hands a lead or a DMA over to a person picked from a list. The `kinds` table holds the wording,
 * the request and the way out for both cases; the sheet takes its row by `eventType` and leaves
 * the list and the question to `PeoplePicker`. A pick starts the request, `thenHere` gets its
 * outcome together with the way out, and the picker is told the result as a boolean.
 */
import { go, returnTo, thenHere } from '../../../core/address';
import { ask } from '../../../core/http/ask';
import { url } from '../../../core/http/url';
import { leadExitPath } from '../../../core/lead/leadDetailsPath';
import { paths } from '../../../core/paths';
import type { Id } from '../../../core/records/common';
import { assignLead } from '../../../core/requests/leads';
import { allocateDma } from '../../../core/requests/verification';
import { store } from '../../../core/store/store';
import { PeoplePicker, type StaffList } from '../../lists/PeoplePicker';

/**
 * The sheet reads the same four keys from either row, so a new kind needs them all. Its key then
 * becomes a valid `eventType` without further change.
 */
const kinds = {
  Lead: {
    question: 'Are you sure you want to allocate this Lead to',
    message: 'By doing this you will not be able to take any action on this lead anymore.',
    assign: (id: Id, user_id: Id) => ask(assignLead, { param: url`${id}`, data: { user_id } }),
    // A lead in an outside system's frame is all there is.
    leave: () => go(leadExitPath(store.getState())),
  },
  Dma: {
    question: 'Are you sure you want to allocate this DMA to',
    message: 'By doing this you will not be able to take any action on this DMA anymore.',
    // The person goes under `reportingManager_id` here and under `user_id` for a lead, which is
    // why each row builds its own request.
    assign: (id: Id, reportingManager_id: Id) => ask(allocateDma, { param: url`${id}`, data: { reportingManager_id } }),
    leave: () => returnTo(paths.teams),
  },
};

interface AssigneeSheetProps {
  isOpen: boolean;
  title?: string;
  /** What is handed over. */
  eventType: keyof typeof kinds;
  id?: Id;
  list?: StaffList;
  close: () => void;
}

/** Hands a lead or a DMA over to a member of central operations. */
export function AssigneeSheet({ title = 'Select Assignee', eventType, id = '', ...sheet }: AssigneeSheetProps) {
  const { question, message, assign, leave } = kinds[eventType];
  return (
    <PeoplePicker
      {...sheet}
      title={title}
      placeholder="Search Team Member by “Name”"
      question={question}
      message={message}
      // There is nothing left to do here.
      assign={async person => Boolean(await thenHere(assign(id, person.id), leave))}
    />
  );
}
