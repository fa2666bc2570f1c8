import { useEffect, useEffectEvent } from 'react';
import { useSignal } from '../core/base/signal';
import { ask } from '../core/http/ask';
import type { Reply, RequestRow } from '../core/http/createApiThunk';
import { showToast } from '../core/page/toast';
import type { Id } from '../core/records/common';
import type { ActivityEntry, CommentEntry } from '../core/records/history';
import { t } from '../core/text/text';
import { useReply } from '../ui/screens/useReply';
import { type ModuleSession, type RecordInHand, recordInHand } from './record';

/** What is known of the lead that was opened last: its page brings it, the pages about it read it. */
export interface KnownLead<Lead> {
  id: Id;
  lead?: Lead;
  activities?: readonly ActivityEntry[];
  comments?: readonly CommentEntry[];
}

export type ModuleLead<Lead> = RecordInHand<KnownLead<Lead>>;

export const moduleLead = <Lead>(kind: string, session: ModuleSession): ModuleLead<Lead> =>
  recordInHand(kind, ({ id }) => id, session);

/** All that is known of this lead: opened once more, it shows at once. */
export function useKnownLead<Lead>(record: ModuleLead<Lead>, id: Id | undefined): Partial<KnownLead<Lead>> {
  const known = useSignal(record);
  return known && String(known.id) === String(id) ? known : {};
}

/** Asks for a part of what is known of a lead, and keeps it, unless another lead is in hand by then. */
export function useLeadPart<Lead, Part extends keyof KnownLead<Lead>, Payload>(
  record: ModuleLead<Lead>,
  id: Id,
  part: Part,
  row: RequestRow<Payload>,
  data: unknown,
  read: (reply: Reply<Payload>) => KnownLead<Lead>[Part],
) {
  const answer = useReply(row, { data, loader: false });
  const { reply } = answer;
  const keep = useEffectEvent((found: Reply<Payload>) =>
    record.patch(id, known => ({ ...known, [part]: read(found) })),
  );
  useEffect(() => {
    if (reply) keep(reply);
  }, [reply]);
  return answer;
}

/** Gives whether the text is stored. That is wanted wherever the user has gone: it must not come back as if it were still to be sent. */
export async function sendComment(row: RequestRow<unknown>, data: unknown, reload: () => void) {
  const added = await ask(row, { data });
  // Without an answer, too, the comment may be there.
  reload();
  if (!added) return false;
  showToast({ type: 'info', message: t('Comment added successfully'), isDismiss: true });
  return true;
}
