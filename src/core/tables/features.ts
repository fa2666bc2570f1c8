/*
 * Checks a user's permissions for a feature; ids go through Number first, so an id of "3" matches
 * ADD_LEAD as 3 does.
 */
import { rowsIn } from '../http/rowsIn';
import type { Id } from '../records/common';

export const FeatureId = {
  CHECK_CREDIT_SCORE: 1,
  SHARE_CREDIT_SCORE: 2,
  ADD_LEAD: 3,
  SHARE_INVITE: 4,
  BULK_UPLOAD: 6,
  INVITE_EMPLOYEE: 7,
  ADD_DMA: 9,
  INVITE_DMA: 10,
} as const;

/** Whether a user's `permissions` allow a feature. */
export const hasFeature = (permissions: readonly { id: Id }[] | undefined, feature: number) =>
  rowsIn(permissions).some(({ id }) => Number(id) === feature);
