import type { Id } from '../../records/common';
import type { NextStageRow } from '../../records/history';
import type { RealEstateLeadReply } from '../../records/realEstate';
import { realEstateRow as row, saved } from './rows';

// A lead and its one application
export const generateRealEstateLead = row<{ data?: RealEstateLeadReply }>('generate-lead', 'POST', 'generate_lead', {
  adds: true,
});
/** Asked by the `applicationId`, beside which the `leadId` is null. */
export const getRealEstateLead = row<{ data?: RealEstateLeadReply }>('lead', 'POST', 'lead_details');
export const saveRealEstateBasicDetails = row('save-basic-details', 'PUT', 'updatebasicdetails', saved);
export const saveRealEstateAddress = row('save-address', 'PUT', 'updateaddressdetails', saved);
export const saveRealEstateOccupation = row('save-occupation', 'PUT', 'updateoccupationdetails', saved);
export const savePropertyDetails = row('save-property-details', 'PUT', 'updateapplicationdetails', saved);

// The customer confirms his lead
export const sendRealEstateOtp = row('send-otp', 'POST', 'generateotp');
export const verifyRealEstateOtp = row('verify-otp', 'POST', 'verifyotp');
export const requestCrossSell = row('cross-sell', 'POST', 'loan_insurance', { adds: true });

// Working leads
export interface RealEstateLeadRow {
  leadId: Id;
  applicationId?: Id;
  leadCreationDate?: string;
  firstName?: string;
  middleName?: string;
  lastName?: string;
  leadStatus?: string;
  /** Only of leads of the real-estate product. */
  product?: string;
  city?: string;
  projectName?: string;
  leadOwner?: string;
  mobileNumber?: Id;
}
export const getRealEstateLeads = row<{ data: RealEstateLeadRow[] }>('leads', 'POST', 'leadlisting');
/** Gives a project to a list of applications, which goes as the `applicationId`. */
export const assignProject = row('assign-project', 'PUT', 'updatepropertycity');
/** Gives a list of applications to a team, and to one of its members. */
export const allocateToTeam = row('allocate', 'PUT', 'updateteamleadsowner');

/** Asked by the `leadId`. */
export const getRealEstateActivities = row<{
  data?: { description?: string; created_by_name?: string; updatedDate?: string }[];
}>('activities', 'POST', 'getactivity');
/** Some releases write the author's name otherwise. */
export const getRealEstateComments = row<{
  data?: { comment?: string; commentedByName?: string; commented_by_name?: string; createdAt?: string }[];
}>('comments', 'POST', 'getcommentdetails');
export const addRealEstateComment = row('add-comment', 'POST', 'addcomment', { adds: true });

export const getNextRealEstateStatuses = row<{ data?: NextStageRow[] }>('next-statuses', 'POST', 'statusflow');
export const updateRealEstateStatus = row('update-status', 'PUT', 'updateapplicationstatus');
