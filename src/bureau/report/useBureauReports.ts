import { useState } from 'react';
import type { Reply } from '../../core/http/createApiThunk';
import type { BureauReport } from '../../core/records/bureau';
import type { BureauName } from '../../core/tables/bureau';
import { textOf, toLower } from '../../core/text/words';

export interface FetchedReport {
  report?: BureauReport;
  waiting?: boolean;
  /** What the last failure had to say. */
  error?: string;
  mayRetry?: boolean;
}

/** For a report's request. What it refuses, and that it is awaited, stands in the report's place. */
export const inPlace = { loader: false, refusals: true } as const;

type ReportReply = Reply<{ data?: BureauReport; cibil_response?: BureauReport; text?: string }>;

const noReply = { error: 'This page could not be loaded.', mayRetry: true };

/** Of a customer without a credit history there is a report, but no score. */
const isReport = (report?: BureauReport) => report?.score !== undefined || toLower(report?.scoreText) === 'nh';

const readReply = (reply?: ReportReply): FetchedReport => {
  const mayRetry = reply?.retry === true;
  const report = reply?.cibil_response ?? reply?.data;
  if (!reply || (reply.status && !isReport(report))) return noReply;
  if (reply.status) return { report, mayRetry };
  return { error: textOf(reply.text) || textOf(reply.message), mayRetry };
};

/**
 * The reports on one customer, a tab for each bureau. The screen decides when one is loaded; what is here stays in sight
 * meanwhile, and after a failure. For another customer the component needs another `key`.
 */
export function useBureauReports(
  bureaus: readonly BureauName[],
  find: (bureau: BureauName) => Promise<ReportReply | undefined>,
) {
  const [chosen, choose] = useState<BureauName>();
  const [fetched, setFetched] = useState<Partial<Record<BureauName, FetchedReport>>>({});
  const bureau = bureaus.find(name => name === chosen) ?? bureaus[0] ?? 'Equifax';

  const put = (change: FetchedReport) =>
    setFetched(all => ({ ...all, [bureau]: { ...all[bureau], waiting: false, ...change } }));

  const load = async () => {
    put({ waiting: true, mayRetry: false });
    put(readReply(await find(bureau)));
  };

  const shown: FetchedReport = fetched[bureau] ?? { waiting: true };
  const hasFailed = Object.values(fetched).some(({ error }) => error);
  return { bureau, bureaus, choose, load, shown, hasFailed };
}

export type BureauReports = ReturnType<typeof useBureauReports>;
