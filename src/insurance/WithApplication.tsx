import type { ReactNode } from 'react';
import { go } from '../core/address';
import { useSignal } from '../core/base/signal';
import { cameByLink } from '../core/lead/customerPage';
import { paths } from '../core/paths';
import type { Id } from '../core/records/common';
import { useAppSelector } from '../core/store/store';
import { WithRecord } from '../modules/WithRecord';
import { Page } from '../ui/kit/page/Page';
import { PageHeader } from '../ui/kit/page/PageHeader';
import { Awaited } from '../ui/screens/Awaited';
import { useAnswer } from '../ui/screens/useReply';
import { applicationInHand } from './applicationInHand';
import { loadApplication } from './loadApplication';
import { newLead } from './newLead';

interface WrapProps {
  children: ReactNode;
}

/** A customer who came by a link has no list of leads. The link has told what he wants: there he enters his number again. */
const useExit = () => (useAppSelector(cameByLink) ? paths.insuranceManagerSelection : undefined);

/** For the `wrap` of a route. */
export function WithApplication({ children }: WrapProps) {
  const exit = useExit();
  const begun = useAppSelector(({ lead }) => lead.leadFlowData?.insuranceApplicationId);
  const isHere = Boolean(useSignal(applicationInHand));
  if (exit && begun && !isHere) return <Found id={begun} exit={exit} />;
  return (
    <WithRecord record={applicationInHand} exit={exit}>
      {children}
    </WithRecord>
  );
}

/** After a reload the customer's application is fetched: nothing else leads him back to it. */
function Found({ id, exit }: { id: Id; exit: string }) {
  const answer = useAnswer(String(id), () => loadApplication(id));
  return (
    <Page header={<PageHeader backButton needArrow needArrowOnClick={() => go(exit)} />}>
      <Awaited answer={answer}>{() => null}</Awaited>
    </Page>
  );
}

export const WithNewLead = ({ children }: WrapProps) => (
  <WithRecord record={newLead} exit={useExit()}>
    {children}
  </WithRecord>
);
