import type { Values } from '../../src/core/base/values';
import { type Call, refuse } from '../backend';
import { isDemoUser, isPartner } from '../demo/people';
import type { ModuleRecord } from '../demo/policies';
import { accept } from './common';

export type Records = (world: Call['world']) => ModuleRecord[];

/** A partner sees his own records, the firm's people all. */
export const recordsFor = (records: Records, { world, user }: Call) =>
  records(world).filter(
    ({ owner }) => !isPartner(user) || (owner === undefined ? isDemoUser(user) : owner === user.id),
  );

/** Answers about the record whose application, lead or profile the body names. */
export const ofRecord =
  (records: Records, answer: (record: ModuleRecord, call: Call) => unknown): ((call: Call) => unknown) =>
  call => {
    const { applicationId, leadId, profileId } = call.body;
    const record = records(call.world).find(({ id, profiles }) =>
      profileId ? profiles.some(profile => profile.id === Number(profileId)) : id === Number(applicationId ?? leadId),
    );
    return record ? answer(record, call) : refuse('Application not found');
  };

/** A person has two addresses, everything else once. */
const placeOf = (section: string, { addressType }: Values) => (addressType ? `${section} ${addressType}` : section);

/** Keeps one section of a person, known by its own id; the next read of the record holds it. */
export const keepSection = (records: Records, section: string) =>
  ofRecord(records, ({ profiles }, { body }) => {
    const profile = profiles.find(({ id }) => id === Number(body.profileId));
    const place = placeOf(section, body);
    const known = profile?.sections[place];
    if (!profile || !known || known.id !== Number(body.id)) return refuse('Details not found');
    profile.sections[place] = { ...known, ...body };
    return accept('Details saved successfully', profile.sections[place]);
  });

export const add = (list: 'comments' | 'activities', record: ModuleRecord, { user }: Call, entry: Values) => {
  const now = new Date().toISOString();
  record[list].unshift({ ...entry, id: record[list].length + 1, createdAt: now, created_by_name: user.name });
};

export const addComment = (records: Records) =>
  ofRecord(records, (record, call) => {
    add('comments', record, call, { comment: call.body.comment, commented_by_name: call.user.name });
    return accept('Comment added successfully', record.comments);
  });

export const listOf = (records: Records, list: 'comments' | 'activities') =>
  ofRecord(records, record => accept('', record[list]));

export const moveTo = (records: Records) =>
  ofRecord(records, (record, call) => {
    record.statusId = Number(call.body.statusId);
    add('activities', record, call, { message: 'Status updated' });
    return accept('Status updated successfully', { applicationId: record.id, statusId: record.statusId });
  });

/** The stage that a status is listed under. */
export type Stages = Record<number, string | undefined>;

/** The records of one stage, or of all: a page of them, or each one where no page is asked for. */
export function listed(
  records: ModuleRecord[],
  stages: Stages,
  { lead_status, searchItem = '' }: Values,
  page?: number,
) {
  const nameOf = ({ profiles }: ModuleRecord) =>
    Object.values(profiles[0]?.sections.basicDetails ?? {})
      .join(' ')
      .toLowerCase();
  return records
    .filter(({ statusId }) => lead_status === 'all' || stages[statusId] === lead_status)
    .filter(record => nameOf(record).includes(String(searchItem).toLowerCase()))
    .slice(page ? (page - 1) * 10 : 0, page ? page * 10 : undefined);
}

/** How many records stand in each stage, under the names by which the Leads tab knows them. */
export const countsOf = (records: ModuleRecord[], stages: Stages, names: Record<string, string>) =>
  Object.fromEntries(
    Object.entries(names).map(([name, stage]) => [
      name,
      records.filter(({ statusId }) => stage === 'all' || stages[statusId] === stage).length,
    ]),
  );

export const nextId = (records: ModuleRecord[]) => Math.max(...records.map(({ id }) => id)) + 1;
