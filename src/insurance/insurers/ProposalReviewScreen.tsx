/*
 * Shows the proposal of the application in hand and lets the coordinator decide on it. Accepting
 * and rejecting take the same path: unmoved checks the application against the target status, then
 * the policies are moved, then the application itself, and the reply is told to the user. A
 * rejection also puts its remark on record before anything moves. Each step runs only if the one
 * before it has worked.
 */
import { useRef, useState } from 'react';
import { go, thenHere } from '../../core/address';
import { ask } from '../../core/http/ask';
import { insuranceAuth } from '../../core/http/moduleAuth';
import { showToast } from '../../core/page/toast';
import { paths } from '../../core/paths';
import type { InsuranceApplication } from '../../core/records/insurance';
import { addInsuranceComment } from '../../core/requests/modules/insuranceLeads';
import { getProposal } from '../../core/requests/modules/insurers';
import { InsuranceLeadStatusIds } from '../../core/tables/insurance';
import { t } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { useRecord } from '../../modules/record';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { Page } from '../../ui/kit/page/Page';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { Awaited } from '../../ui/screens/Awaited';
import { useReply } from '../../ui/screens/useReply';
import { applicationInHand } from '../applicationInHand';
import { loadApplication } from '../loadApplication';
import { showMessage } from '../messages/showMessage';
import { moveApplication, movePolicies, unmoved } from '../moveOn';
import { useStretch } from '../useStretch';
import { ProposalDetails } from './ProposalDetails';
import { RejectSheet } from './RejectSheet';

const { APPROVED, RESENT_TO_IFA } = InsuranceLeadStatusIds;

/** Policies first: no application is approved while one of them isn't. */
const move = async (application: InsuranceApplication, statusId: number) =>
  (await movePolicies(application, statusId)) && moveApplication(application, statusId);

/** The coordinator reads what goes to the insurers, and accepts it, mends it or sends it back to the agent. */
export default function ProposalReviewScreen() {
  const application = useRecord(applicationInHand);
  const { applicationId } = application.applicationMaster;
  // Accept stays disabled until this reply is there, so nobody accepts a proposal that he could
  // not read.
  const answer = useReply(getProposal, { data: { applicationId } });
  const [rejecting, setRejecting] = useState(false);
  /** The remark that is on record already. */
  const posted = useRef('');

  useStretch('review');

  // The message goes into a toast and, with the application's id, into showMessage. For 'Approved'
  // and application 12 the second reads 'Approved. Application Id is 12'; an empty message is
  // filtered out, so that no stray full stop leads the text.
  const tell = (reply: { message?: string }) => {
    const message = textOf(reply.message);
    showToast({ type: 'success', message: t(message), isDismiss: true });
    showMessage([message, `Application Id is ${applicationId}`].filter(Boolean).join('. '));
  };

  // Moves the application that unmoved gives back, not the one the screen was drawn with. Without
  // one nothing is sent.
  const accept = async () => {
    const now = await unmoved(application, APPROVED);
    return now && move(now, APPROVED);
  };

  // Gives the reply of the move, or something falsy if a step failed. The sheet then learns that
  // the proposal wasn't sent back and keeps the remark for another try.
  const sendBack = async (remark: string) => {
    const now = await unmoved(application, RESENT_TO_IFA);
    if (!now) return undefined;
    // If the comment was saved but the move failed, a second try with the same remark skips the
    // comment, which would otherwise be on record twice. A remark that was reworded in between is
    // posted as a new one.
    if (posted.current !== remark) {
      const comment = commentOf(application, remark);
      if (!(await ask(addInsuranceComment, { data: comment }))) return undefined;
      posted.current = remark;
    }
    const moved = await move(now, RESENT_TO_IFA);
    // The next refusal has a comment of its own, in whatever words.
    if (moved) posted.current = '';
    return moved;
  };

  // The form opens only once the application has been loaded; otherwise the user stays on this
  // screen.
  const update = async () => {
    if (await loadApplication()) go(paths.dmaCoordApplication);
  };

  return (
    <Page
      className="ground"
      header={<PageHeader name="Proposal Detail Review" back={() => go(paths.leads)} />}
      footer={
        <>
          <CooldownButton title="Accept" disabled={!answer.reply} onClick={() => thenHere(accept(), tell)} />
          <CooldownButton title="Update" fill="outline" onClick={update} />
          <CooldownButton title="Reject" fill="outline" noTimer onClick={() => setRejecting(true)} />
        </>
      }
    >
      <Awaited answer={answer}>{({ data }) => <ProposalDetails {...data} />}</Awaited>
      <RejectSheet
        isOpen={rejecting}
        close={() => setRejecting(false)}
        reject={async remark => Boolean(await thenHere(sendBack(remark), tell))}
      />
    </Page>
  );
}

/**
 * The author's id is sent as a number, whatever form the login keeps it in.
 */
const commentOf = ({ applicationMaster }: InsuranceApplication, comment: string) => ({
  id: null,
  commented_by: Number.parseInt(textOf(insuranceAuth.get().userId), 10),
  commented_by_name: '',
  comment,
  createdAt: null,
  applicationId: applicationMaster.applicationId,
  updatedAt: null,
});
