import { useState } from 'react';
import { rowsIn } from '../../core/http/rowsIn';
import { url } from '../../core/http/url';
import type { LeadFlowData, LeadRecord } from '../../core/records/lead';
import { getApplications } from '../../core/requests/applications';
import { useLeave } from '../../ui/screens/ScreenStack';
import { useReply } from '../../ui/screens/useReply';
import { firstShown, isRecorded, mayHaveApplications } from './standing';

/** A lead's applications, those of one stage at a time. */
export function useApplications(flow: LeadFlowData, record: LeadRecord) {
  const [chosen, choose] = useState<string>();
  const shownFirst = firstShown(flow, record);
  const about = (stage: string) => ({ param: url`/${flow.leadId}?status=${stage}`, loader: false }) as const;
  const first = useReply(getApplications, mayHaveApplications(flow, record) && about(shownFirst));
  const other = useReply(getApplications, chosen !== undefined && about(chosen));
  useLeave(() => choose(undefined));
  const applications = rowsIn(first.reply?.data);
  const any = first.waiting && !first.reply ? isRecorded(record) : applications.length > 0;
  return {
    any,
    /** The applications that show first: the rest of the page depends on them, whatever stage was chosen since. */
    first: applications,
    answer: chosen === undefined ? first : other,
    /** The stage whose applications are shown, by its code. */
    stage: chosen ?? shownFirst,
    choose,
  };
}

export type ShownApplications = ReturnType<typeof useApplications>;
