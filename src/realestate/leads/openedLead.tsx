/*
 * Holds the lead whose details were opened last, and the hooks that load its parts. WithOpenedLead
 * finds the ids that were handed over and gives them to the pages as Opened. The hooks then keep
 * lead, activities and comments in the one openedLead record under the same id, each part by its
 * own name.
 */
import type { ReactNode } from 'react';
import { realEstateAuth } from '../../core/http/moduleAuth';
import { rowsIn } from '../../core/http/rowsIn';
import type { Id } from '../../core/records/common';
import type { RealEstateLead } from '../../core/records/realEstate';
import { getLeadSources } from '../../core/requests/modules/lookups';
import {
  getRealEstateActivities,
  getRealEstateComments,
  getRealEstateLead,
} from '../../core/requests/modules/realEstate';
import { moduleLead, useLeadPart } from '../../modules/moduleLead';
import { WithLead } from '../../modules/WithLead';
import { useReply } from '../../ui/screens/useReply';
import { leadsPath, useHanded } from '../handOver';
import { leadIn } from '../lead';

/** The lead whose details were opened last. */
export const openedLead = moduleLead<RealEstateLead>('real estate lead', realEstateAuth);

export interface Opened {
  /** Made of both ids: a customer may look for several properties. */
  id: string;
  leadId?: Id;
  applicationId?: Id;
}

/** Around the pages of the lead that was opened last. They find it again after a reload. */
export function WithOpenedLead({ children }: { children: (opened: Opened) => ReactNode }) {
  const { inpLeadId: leadId, inpApplicationId: applicationId } =
    useHanded('LeadDetailsRealEstate')?.leadDetailsProps ?? {};
  // Lead 5 with application 9 becomes '5 9'. Without a leadId there is no id, and the children are
  // never called.
  const id = leadId === undefined ? undefined : `${leadId} ${applicationId}`;
  return (
    <WithLead record={openedLead} id={id} exit={leadsPath}>
      {id && children({ id, leadId, applicationId })}
    </WithLead>
  );
}

/**
 * The server is asked by applicationId alone, while the answer is kept under the id made of both.
 */
export const useLead = ({ id, applicationId }: Opened) =>
  useLeadPart(openedLead, id, 'lead', getRealEstateLead, { leadId: null, applicationId }, ({ data }) => leadIn(data));

/** How a lead came to the firm. */
export function useSource({ applicationMaster }: Partial<RealEstateLead> = {}) {
  const { leadSourceId } = applicationMaster ?? {};
  // A lead without a source passes false in place of the request's options; the hook itself must
  // still run on each render. Until a source with the same id is found, the bare id is given, and
  // ids are compared as text.
  const sources = useReply(getLeadSources, Boolean(leadSourceId) && { loader: false, once: true }).reply?.data;
  return rowsIn(sources).find(({ id }) => String(id) === String(leadSourceId))?.description ?? leadSourceId;
}

/**
 * Activities and comments are asked for by leadId, not by application.
 */
export const useActivities = ({ id, leadId }: Opened) =>
  useLeadPart(openedLead, id, 'activities', getRealEstateActivities, { leadId }, ({ data }) =>
    rowsIn(data).map(({ description, updatedDate, created_by_name }) => ({
      message: description,
      createdAt: updatedDate,
      created_by_name,
    })),
  );

/**
 * The author's name comes in two spellings. commented_by_name wins, and commentedByName fills in
 * only where it is undefined; it must be taken out first for the default to see it.
 */
export const useComments = ({ id, leadId }: Opened) =>
  useLeadPart(openedLead, id, 'comments', getRealEstateComments, { leadId }, ({ data }) =>
    rowsIn(data).map(({ commentedByName, commented_by_name = commentedByName, ...entry }) => ({
      ...entry,
      commented_by_name,
    })),
  );
