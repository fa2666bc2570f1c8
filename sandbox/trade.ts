import { DmaStatus } from '../src/core/tables/dmaStatus';
import { LeadStage, normalizeLeadStage } from '../src/core/tables/leadStages';
import type { Call } from './backend';
import type { Application } from './demo/applications';
import type { Lead } from './demo/leads';
import { isPartner } from './demo/people';
import type { World } from './world';

/** Partners and those who work for them see their own leads, the firm's people all. */
export const leadsOf = ({ world, user }: Pick<Call, 'world' | 'user'>) =>
  isPartner(user) || user.roleType.includes('DMAUL')
    ? world.leads.filter(({ owner }) => owner === user.id)
    : world.leads;

export const applicationsOf = ({ applications }: World, lead: Lead) =>
  applications.filter(({ lead_id }) => lead_id === lead.id);

export const applicationWith = ({ world }: Pick<Call, 'world'>, applicationId: unknown) =>
  world.applications.find(({ id }) => String(id) === String(applicationId));

export const isOpen = ({ lead_status }: Lead) =>
  lead_status !== LeadStage.CLOSED && lead_status !== LeadStage.DISBURSED;

/** What happened to a lead, newest first. */
export function log(lead: Lead, { user }: Pick<Call, 'user'>, message: string, comments?: Record<string, unknown>) {
  const now = new Date().toISOString();
  lead.updatedAt = now;
  lead.activities = [{ message, comments, created_by_name: user.name, createdAt: now }, ...(lead.activities ?? [])];
}

const journey = [
  LeadStage.FULFILLMENT,
  LeadStage.ACTION_PENDING,
  LeadStage.LOGIN,
  LeadStage.SANCTIONED,
  LeadStage.PARTIALDISBURSED,
  LeadStage.DISBURSED,
];

/** A lead stands where its furthest application stands; closed it is once they all are. */
export function moveApplication(call: Call, application: Application, status: string) {
  application.status = status;
  const lead = call.world.leads.find(({ id }) => id === application.lead_id);
  if (!lead) return;
  const reached = applicationsOf(call.world, lead).map(other => other.status ?? LeadStage.FULFILLMENT);
  lead.lead_status = journey.findLast(stage => reached.includes(stage)) ?? LeadStage.CLOSED;
  log(lead, call, `Application #A${application.id} was moved to ${normalizeLeadStage(status).label}`);
}

/** Every partner, those who are still registering included. */
export const partnersOf = ({ people }: World) =>
  people.filter(person => isPartner(person) && person.user_status !== DmaStatus.DMAULACTIVE);
