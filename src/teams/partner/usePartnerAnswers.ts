/*
 * Starts three requests about one partner and returns each answer separately, so a caller can wait
 * for or retry one without the others.
 */
import { url } from '../../core/http/url';
import type { Id } from '../../core/records/common';
import { getDmaAbout, getDmaActivity, getDmaInfo } from '../../core/requests/teams';
import { useReply } from '../../ui/screens/useReply';

const of = (dmaId: Id) => ({ param: url`${dmaId}`, loader: false }) as const;

export const useDmaAbout = (dmaId: Id) => useReply(getDmaAbout, of(dmaId));

/** All that the servers know of a partner, asked for at once. */
export const usePartnerAnswers = (dmaId: Id) => ({
  about: useDmaAbout(dmaId),
  info: useReply(getDmaInfo, of(dmaId)),
  activity: useReply(getDmaActivity, of(dmaId)),
});

/**
 * Derived from the hook, so it follows when an answer is added or changed there.
 */
export type PartnerAnswers = ReturnType<typeof usePartnerAnswers>;
