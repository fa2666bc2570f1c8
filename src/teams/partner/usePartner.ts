import { url } from '../../core/http/url';
import type { Id } from '../../core/records/common';
import { getDmaAbout, getDmaActivity, getDmaInfo } from '../../core/requests/teams';
import { useReply } from '../../ui/screens/useReply';

const of = (dmaId: Id) => ({ param: url`${dmaId}`, loader: false }) as const;

export const useDmaAbout = (dmaId: Id) => useReply(getDmaAbout, of(dmaId));

/** All that the servers know of a partner, asked for at once. Without `about` and `info` there is no page of him. */
export function usePartner(dmaId: Id) {
  const about = useDmaAbout(dmaId);
  const info = useReply(getDmaInfo, of(dmaId));
  const activity = useReply(getDmaActivity, of(dmaId));
  return {
    reply: about.reply && info.reply && { about: about.reply.data ?? {}, info: info.reply.user ?? {} },
    failed: about.failed || info.failed,
    load: () => {
      for (const { failed, load } of [about, info, activity]) if (failed) load();
    },
    activity,
  };
}

export type PartnerActivity = ReturnType<typeof usePartner>['activity'];
