/*
 * Reads and changes the partners and teams under a manager. The list requests get their query from
 * `teamDmaQuery` or `esignedDmaQuery`, which join a bucket, a page number and the filters kept in
 * the `dma` store into one text. Both queries end with the same filters from `narrowedBy`, so a
 * change there reaches both lists. The other requests stand alone, and their replies vary between
 * `list`, `data`, `user` and `Data`.
 */
import type { Values } from '../base/values';
import { apiGet, apiPost, apiPut } from '../http/client';
import { createApiThunk } from '../http/createApiThunk';
import { url, urlWhenSet } from '../http/url';
import type { Id, Option, PersonName } from '../records/common';
import type { Contact } from '../records/contact';
import type { ActivityEntry } from '../records/history';
import type { DmaAbout, DmaInfo } from '../records/partner';
import type { DmaState } from '../store/dma';
import { dmaFilters, inQuery } from '../store/filters';
import type { UsersState } from '../store/users';
import { DmaStatus } from '../tables/dmaStatus';
import { Role } from '../tables/roles';

interface TeamCounts {
  dma: UsersState['teamscount'][];
  video_link?: string;
}

export const getTeamCounts = createApiThunk<TeamCounts>('api/teams/page', apiGet, 'user/count');
/**
 * Has the same reply type as `getTeamCounts` but its own name, so the store can tell the two
 * counts apart.
 */
export const getOwnTeamCounts = createApiThunk<TeamCounts>('api/teams/page1', apiGet, 'user/count/1');

const dmaList = 'user/get_dma_list';
/** The lists of verification and invitation: always their first 50. */
export const fetchDmaList = createApiThunk<{ list: Contact[] }>('api/dma-list', apiGet, dmaList);
/**
 * Shares name and path with `fetchDmaList`, so their action types are equal too: a reducer that
 * matches one by type matches the other. The test of shared names allows this pair expressly.
 */
export const fetchTeamDmaList = createApiThunk<{ list: Contact[] }>('api/dma-list', apiGet, dmaList);
export const fetchEsignedDmaList = createApiThunk<{ list: Contact[] }>(
  'TEAM_DMA_ESIGNED_LIST',
  apiGet,
  'user/dma_list_e_signed_approve',
);

/**
 * Describes one list on the screen. The filters aren't part of it, as they come from the store
 * when the query is built.
 */
interface DmaBucket {
  /** The `DmaStatus` that the list stands for. */
  code: string;
  /**
   * Matters to `teamDmaQuery` alone, and there only for `Role.BM`; `esignedDmaQuery` doesn't read
   * it.
   */
  role?: string;
  /** The list is of the firm's own team. */
  isPelto?: boolean;
  search?: string;
}

/**
 * The result is joined to a finished query, so it has to begin with `&` or be empty. `isPelto &&
 * 1` turns true into `ispelto=1`, and an undefined flag leaves the parameter out.
 */
const narrowedBy = (dma: DmaState, { isPelto }: DmaBucket) =>
  urlWhenSet({ ...inQuery(dmaFilters, dma), ispelto: isPelto && 1 });

/** For `fetchTeamDmaList`: a page of ten. */
export function teamDmaQuery(dma: DmaState, bucket: DmaBucket, pageId: number) {
  // What waits for a junior manager's signature concerns the manager too.
  const status = bucket.role === Role.BM && bucket.code === DmaStatus.ESIGNPENDING2 ? '72,73' : bucket.code;
  // For code 73 a BM asks for `status=72,73` and a BUH for `status=73`. A missing search still
  // sends an empty `searchItem=`.
  return url`?pageId=${pageId}&size=10&status=${status}&searchItem=${bucket.search}` + narrowedBy(dma, bucket);
}

/** For `fetchEsignedDmaList`: a page of ten. */
export function esignedDmaQuery(dma: DmaState, bucket: DmaBucket, pageId: number) {
  // Code 76 gives 1 and code 75 gives 0. Any other code also gives 0, so it would ask for the
  // agreements that haven't expired.
  const expired = bucket.code === DmaStatus.AGREEMENTEXPIRED ? 1 : 0;
  // The status is 80 whatever the bucket's code; the expiry flag alone tells the two lists apart.
  const page = url`?searchItem=${bucket.search}&status=80&pageId=${pageId}&size=10&Is_expired_agreement=${expired}`;
  // With `dmaCity` 4 the query ends in `&locationType=4`; with no filter set it ends at the expiry
  // flag.
  return page + narrowedBy(dma, bucket);
}

/**
 * Four groups, each as a list and a count. All are optional, so a screen must cope with a group
 * that didn't come.
 */
export interface UnderProcess {
  usersOtherPending?: Contact[];
  usersPayoutApprovalPending?: Contact[];
  usersEsigningPending?: Contact[];
  usersUnderKycVerification?: Contact[];
  otherCount?: number;
  payoutApprovalPending?: number;
  eSigningPending?: number;
  underKycVerification?: number;
}

export const fetchUnderProcessDmas = createApiThunk<{ data: UnderProcess }>(
  'fetchUnderProcessDmas',
  apiPost,
  'user/under_process_dmas',
);
/** The active partners under a manager. */
export const getManagedDmas = createApiThunk<{ list: (Option & PersonName)[] }>(
  'api/user/dma_list',
  apiGet,
  'user/dma_list',
);

/**
 * The closing slash leaves room for the partner's id, as in `getDmaInfo` below, whose reply comes
 * under `user` instead of `data`.
 */
export const getDmaAbout = createApiThunk<{ data: DmaAbout }>('api/dma/about', apiGet, 'user/about/');
export const getDmaInfo = createApiThunk<{ user: DmaInfo }>('api/dma/info', apiGet, 'user/get_user_by_id/');

export interface DmaActivity extends Values {
  id: number;
  name?: string;
  mobile?: Id;
  profile_url?: string;
  entityType?: string;
  reporting_manager_name?: string;
  city?: string;
  dma_createdAt?: string;
  parent_child?: { dma_type?: string };
  buh_name?: string;
  senior_manager_name?: string;
  activities?: ActivityEntry[];
}

export const getDmaActivity = createApiThunk<{ user: DmaActivity }>('api/dma/activity', apiGet, 'user/dma_activity/');
export const getDisbursedCount = createApiThunk<{ count: number }>(
  'api/dma-details/disbursed-count',
  apiGet,
  'lead/disbursedcount/',
);

export const updateDmaStatus = createApiThunk('updateDmaStatus', apiPut, 'user/update_dma_status/');
export const updateDmaDisposition = createApiThunk(
  'api/user/update_dma_disposition',
  apiPost,
  'user/update_dma_deactivation',
);
/**
 * The reply's key is `Data` with a capital; reading `data` would find nothing.
 */
export const recordDueDiligence = createApiThunk<{ Data?: { tag?: string } }>(
  'api/due-dilligence',
  apiPost,
  'user/dma_approval/',
);
export const markParentChild = createApiThunk('api/mark-parent-child', apiPost, 'user/parentchild/');
/** The parameter is "=" and a mobile number. */
export const getUserName = createApiThunk<{ data?: { first_name?: string } }>(
  'api/get-user-name',
  apiGet,
  'user/user_name?mobile',
);
/** `dmaIds` is a JSON text, not a list. */
export const allocateDmas = createApiThunk('api/allocator-allocate-manager', apiPost, 'user/manager');
