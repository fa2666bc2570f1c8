import { url } from '../../core/http/url';
import type { Id } from '../../core/records/common';
import { getDmaAbout, getDmaActivity, getDmaInfo } from '../../core/requests/teams';
import { useReply } from '../../ui/screens/useReply';

/** All that the servers know of a partner, asked for at once. */
export function usePartnerAnswers(dmaId: Id) {
  const about = { param: url`${dmaId}`, loader: false } as const;
  return {
    about: useReply(getDmaAbout, about),
    info: useReply(getDmaInfo, about),
    activity: useReply(getDmaActivity, about),
  };
}

export type PartnerAnswers = ReturnType<typeof usePartnerAnswers>;
