/*
 * Fetches all partners under process in one reply and offers them as tabs with counts and as a
 * list shaped like a paged one. So TeamListScreen can swap it for the result of usePages.
 */
import { rowsIn } from '../../core/http/rowsIn';
import type { Contact } from '../../core/records/contact';
import { fetchUnderProcessDmas, type UnderProcess } from '../../core/requests/teams';
import type { Pages } from '../../ui/lists/usePages';
import { useReply } from '../../ui/screens/useReply';

interface Tab {
  name: string;
  /** What the server counts and lists for the tab. */
  counts: readonly (keyof UnderProcess)[];
  /**
   * The type admits just the keys that begin with users, so a count can't be put here by mistake.
   */
  lists: readonly Extract<keyof UnderProcess, `users${string}`>[];
}

const parts: Tab[] = [
  { name: 'Pending For E-Sign', counts: ['eSigningPending'], lists: ['usersEsigningPending'] },
  { name: 'Payout Approval Pending', counts: ['payoutApprovalPending'], lists: ['usersPayoutApprovalPending'] },
  { name: 'Under Kyc Verification', counts: ['underKycVerification'], lists: ['usersUnderKycVerification'] },
];

/**
 * Besides the three parts this holds the partners that fit none of them. The order of lists is the
 * order of the rows.
 */
const all: Tab = {
  name: 'All',
  counts: ['otherCount', ...parts.flatMap(({ counts }) => counts)],
  lists: ['usersOtherPending', 'usersPayoutApprovalPending', 'usersEsigningPending', 'usersUnderKycVerification'],
};

const tabs = [all, ...parts];

const keyOf = ({ id }: Contact) => id;

/** Partners for whom others have to do something. All come at once, and never page by page. */
export function useUnderProcess(isAsked: boolean, chosen = all.name) {
  const { reply, waiting, failed, load } = useReply(fetchUnderProcessDmas, isAsked && { data: {}, loader: false });
  const data = reply?.data ?? {};
  // A tab name that is not known falls back to All.
  const { lists } = tabs.find(({ name }) => name === chosen) ?? all;
  const rows = lists.flatMap(list => rowsIn(data[list]));
  // Nothing is left to fetch, so ended is set from the start and more does nothing. During a
  // reload the rows stay, since waiting holds only until there is a reply.
  const pages: Pages<Contact> = {
    rows,
    keyOf,
    failed,
    load,
    restart: load,
    waiting: waiting && !reply,
    ended: true,
    more: () => {},
  };
  // A missing or unreadable count adds 0: 2, 3, nothing and 1 make 6.
  const segments = tabs.map(({ name, counts }) => ({
    name,
    title: name,
    count: counts.reduce((sum, count) => sum + (Number(data[count]) || 0), 0),
  }));
  return { pages, segments };
}
