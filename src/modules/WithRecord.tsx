import type { ReactNode } from 'react';
import { go } from '../core/address';
import { useSignal } from '../core/base/signal';
import { cameByLink } from '../core/lead/customerPage';
import { paths } from '../core/paths';
import type { Id } from '../core/records/common';
import { useAppSelector } from '../core/store/store';
import { Page } from '../ui/kit/page/Page';
import { PageHeader } from '../ui/kit/page/PageHeader';
import { Awaited } from '../ui/screens/Awaited';
import { InHand } from '../ui/screens/InHand';
import { useAnswer } from '../ui/screens/useReply';
import type { RecordInHand } from './record';

interface WithRecordProps<Content extends object> {
  record: RecordInHand<Content>;
  children: ReactNode;
  /** Where to begin again without a record. */
  exit?: string;
  /** Where a customer who came by a link begins again. He has no list of leads: there he enters his number once more. */
  customersExit: string;
  /** The id that a customer's lead has noted, by which his record is fetched after a reload: nothing else leads him back. */
  begun?: Id;
  /** Fetches the record, with code that comes only then: the first screen has no use for it. */
  fetch?: (id: Id) => Promise<unknown>;
}

/** Around screens that work on the record in hand: another one starts them over, and after a reload there is none. */
export function WithRecord<Content extends object>(props: WithRecordProps<Content>) {
  const { record, children, exit = paths.leads, customersExit, begun, fetch } = props;
  const isCustomer = useAppSelector(cameByLink);
  const isHere = Boolean(useSignal(record));
  if (isCustomer && begun && fetch && !isHere)
    return <Fetched id={String(begun)} fetch={() => fetch(begun)} exit={customersExit} />;
  return (
    <InHand id={record.id()} exit={isCustomer ? customersExit : exit}>
      {children}
    </InHand>
  );
}

function Fetched({ id, fetch, exit }: { id: string; fetch: () => Promise<unknown>; exit: string }) {
  const answer = useAnswer(id, fetch);
  return (
    <Page header={<PageHeader back={() => go(exit)} />}>
      <Awaited answer={answer}>{() => null}</Awaited>
    </Page>
  );
}
