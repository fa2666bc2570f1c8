/*
 * Keeps the history of a lead: its activities, calls, comments, dispositions and changes of
 * status. Most rows get their lead through ofLead and write to it directly or by log, so a later
 * reading of the activities or comments shows what was added. The change of status works on
 * several leads at once and therefore looks them up itself, then decides whether the lead or its
 * applications move.
 */
import {
  addLeadComment,
  addLeadDisposition,
  getDispositionReasons,
  getDispositions,
  getLeadActivities,
  getLeadComments,
  logLeadCall,
  updateLeadStatus,
} from '../../src/core/requests/activities';
import { LeadStage } from '../../src/core/tables/leadStages';
import { ok, on } from '../backend';
import { applicationsOf, log, moveApplication } from '../trade';
import { personOf } from '../world';
import { ofLead } from './leads';

/**
 * Kept apart because getDispositions hands it out in a field of its own and leaves it out of the
 * general list by this id.
 */
const callBack = { id: 4, value: 'Schedule a Call Back' };

const dispositions = [
  { id: 1, value: 'Not Interested', reasons: ['Rate too high', 'Went to another lender', 'No need any more'] },
  { id: 2, value: 'Not Eligible', reasons: ['Low credit score', 'Income too low', 'Age'] },
  { id: 3, value: 'Not Reachable', reasons: ['Wrong number', 'Does not answer'] },
  { ...callBack, reasons: ['Customer is busy', 'Documents are missing', 'Wants to compare'] },
];

export const answers = [
  on(
    getLeadActivities,
    ofLead(({ activities = [], createdAt, owner }, { world }) => {
      // The entry for the creation is not stored: each reading makes it anew from the lead's owner
      // and date and puts it last.
      const created_by_name = personOf(world, owner)?.name;
      return ok({ activities: [...activities, { message: 'Lead created', created_by_name, createdAt }] });
    }),
  ),
  on(
    logLeadCall,
    ofLead((lead, call) => {
      log(lead, call, 'Call initiated');
      return ok({ message: 'Call logged' });
    }),
  ),
  on(
    getLeadComments,
    ofLead(({ comments }) => ok({ comment: comments ?? [] })),
  ),
  on(
    addLeadComment,
    ofLead((lead, { user, body: { comment } }) => {
      const added = { comment, commented_by_name: user.name, createdAt: new Date().toISOString() };
      // Newest first. A lead has no list until its first comment.
      lead.comments = [added, ...(lead.comments ?? [])];
      return ok({ message: 'Comment added successfully' });
    }),
  ),
  on(
    addLeadDisposition,
    ofLead((lead, call) => {
      // A disposition is only logged; the lead's status is not set here.
      const { disposition, date, comments } = call.body;
      log(lead, call, 'Disposition added', { disposition, date, comment: comments });
      return ok({ message: 'Disposition added successfully' });
    }),
  ),
  on(getDispositions, () => {
    const data = dispositions.filter(({ id }) => id !== callBack.id).map(({ id, value }) => ({ id, value }));
    return ok({ data, callback: [callBack], userDisposition: data });
  }),
  on(getDispositionReasons, ({ tail }) => {
    // The tail must be the bare id. Reasons get ids from it, so disposition 2 has 20, 21 and 22,
    // which stay distinct for up to ten reasons each. An unknown id gives an empty list.
    const reasons = dispositions.find(({ id }) => String(id) === tail)?.reasons ?? [];
    return ok({ data: reasons.map((value, at) => ({ id: Number(tail) * 10 + at, value })) });
  }),
  on(updateLeadStatus, call => {
    const { data, status, appsToUpdate = [], remark, date } = call.body;
    // The request may name one lead or a list, as numbers or text; flat() and Number level that
    // out.
    for (const lead of call.world.leads.filter(({ id }) => [data].flat().map(Number).includes(id))) {
      const asked = applicationsOf(call.world, lead).filter(({ id }) => appsToUpdate.map(Number).includes(id));
      // An application has its own closed stage, while a lead that is closed directly keeps
      // CLOSED.
      const stage = status === LeadStage.CLOSED ? LeadStage.APPLICATION_CLOSED : status;
      for (const application of asked) moveApplication(call, application, stage);
      // The lead takes the status itself only if none of its applications was named.
      if (!asked.length) lead.lead_status = status;
      log(lead, call, 'Status updated', { comment: remark, date });
    }
    return ok({ message: 'Status updated successfully' });
  }),
];
