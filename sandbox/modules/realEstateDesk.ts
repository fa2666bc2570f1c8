/*
 * Answers the lookups around real estate leads and the actions that a desk takes on them, such as
 * assigning a project or checking a one-time password. It shares `records` and `labels` with the
 * module that lists the leads, so a change made here shows there. Actions on one lead go through
 * `ofRecord`, those on several through `changeAll`.
 */
import type { Values } from '../../src/core/base/values';
import {
  getLeadCreators,
  getLeadSources,
  getProjects,
  getProjectTeams,
  getRealEstateStatuses,
  getTeamMembers,
} from '../../src/core/requests/modules/lookups';
import {
  allocateToTeam,
  assignProject,
  getNextRealEstateStatuses,
  requestCrossSell,
  sendRealEstateOtp,
  verifyRealEstateOtp,
} from '../../src/core/requests/modules/realEstate';
import { type Call, refuse } from '../backend';
import { members, projects, sources, teams } from '../demo/property';
import { managers } from '../demo/staff';
import { isOtp, sendOtp } from '../otp';
import { accept, onRealEstate } from './common';
import { ofRecord } from './keeper';
import { labels, records } from './realEstate';

/** The statuses that can follow while a customer is still looking, or after his booking. */
const open = [3, 5, 4, 9, 10, 13, 15];
/**
 * Statuses with followers of their own. The empty lists of 14 and 17 mean that nothing follows; a
 * status that is absent here falls back to `open`.
 */
const next: Partial<Record<number, number[]>> = { 13: [14], 14: [], 15: [4], 17: [], 25: [2, 15] };

/** One change for several applications. */
const changeAll =
  (message: string, change: (body: Values) => Values) =>
  ({ world, body }: Call) => {
    // A single id and a list are both welcome: 7 becomes [7], and ['7', '8'] becomes [7, 8].
    const ids: number[] = [body.applicationId].flat().map(Number);
    if (!ids.length) return refuse('Please select a Lead');
    // Ids that match no record are passed over. The change is spread last, so a field it names
    // replaces the stored one even when the body left it undefined.
    for (const record of records(world))
      if (ids.includes(record.id)) record.master = { ...record.master, ...change(body) };
    return accept(message);
  };

/**
 * A project must match the type asked for, and its city either by id or by name.
 */
export const realestate = [
  onRealEstate(getLeadSources, () => accept('', sources)),
  onRealEstate(getProjects, ({ body }) =>
    accept(
      '',
      projects.filter(
        ({ type, city }) =>
          type === Number(body.projectType) && (city.id === Number(body.cityId) || city.name === body.cityName),
      ),
    ),
  ),
  onRealEstate(getProjectTeams, () => accept('', teams)),
  onRealEstate(getTeamMembers, ({ body }) => accept('', members(body.teamId))),
  onRealEstate(getLeadCreators, () =>
    accept(
      '',
      managers.map(({ id, value }) => ({ id, userName: value })),
    ),
  ),
  onRealEstate(getRealEstateStatuses, () =>
    accept(
      '',
      Object.entries(labels).map(([statusId, status]) => ({ statusId: Number(statusId), status })),
    ),
  ),
  onRealEstate(getNextRealEstateStatuses, ({ body }) => {
    const current = Number(body.current_status);
    // The `??` matters: the empty list of 14 has to stand and not fall back. Status 3 has no
    // entry, so it gets the open ones without itself: 5, 4, 9, 10, 13 and 15.
    const following = next[current] ?? open.filter(status => status !== current);
    return accept(
      '',
      following.map(next_status_id => ({ next_status_id, nextStatus: labels[next_status_id] })),
    );
  }),
  onRealEstate(
    sendRealEstateOtp,
    ofRecord(records, ({ profiles }, { world }) => {
      sendOtp(world, String(profiles[0]?.sections.basicDetails?.mobileNumber));
      return accept('OTP sent successfully');
    }),
  ),
  onRealEstate(
    verifyRealEstateOtp,
    ofRecord(records, (record, { body }) => {
      if (!isOtp(body.otp)) return refuse('Invalid OTP');
      // A lead goes from 2, 'OTP Pending', to 18, 'New Lead'. Both belong to the new leads stage,
      // so only the label changes. A wrong code has returned before this, leaving the status
      // alone.
      record.statusId = 18;
      return accept('OTP verified successfully');
    }),
  ),
  onRealEstate(requestCrossSell, ({ body }) =>
    accept(`${Number(body.productId) === 1 ? 'Loan' : 'Insurance'} request generated successfully`),
  ),
  onRealEstate(
    assignProject,
    changeAll('Project assigned successfully', ({ city, projectId, propertyTypeId }) => ({
      cityId: city,
      propertyId: projectId,
      propertyTypeId,
    })),
  ),
  onRealEstate(
    allocateToTeam,
    changeAll('Leads allocated successfully', ({ teamId, leadOwnerId }) => ({ teamId, leadOwnerId })),
  ),
];
