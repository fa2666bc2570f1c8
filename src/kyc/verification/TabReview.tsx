/*
 * Loads one tab of a partner's KYC, shows it and sends off what is decided of it. The reply's
 * `load` is handed to the penny drop and to the sections, so that each can have the record read
 * again after a change. Decisions from the bar and from the remark sheet meet in `decide`, which
 * also leads on to the next tab. On the bank tab a penny drop that is running or has failed takes
 * the place of both the record and the bar.
 */
import { useState } from 'react';
import { whileHere } from '../../core/address';
import { ask } from '../../core/http/ask';
import { url } from '../../core/http/url';
import type { Decision } from '../../core/records/partner';
import { decideVerification, getVerificationTab, type VerificationRecord } from '../../core/requests/verification';
import { useAppSelector } from '../../core/store/store';
import { asTyped, toLower } from '../../core/text/words';
import { NoteCard } from '../../ui/kit/page/NoteCard';
import { Page } from '../../ui/kit/page/Page';
import { useLatest } from '../../ui/kit/useLatest';
import { useDmaId } from '../../ui/parts/partners/PartnerInHand';
import { Awaited } from '../../ui/screens/Awaited';
import { useReply } from '../../ui/screens/useReply';
import { AccountHolder, PennyDropFailed, PennyDropRunning } from './BankAccount';
import { DecisionBar } from './DecisionBar';
import { DocumentSection, type SectionProps } from './DocumentSection';
import { modeOf } from './modes';
import { usePennyDrop } from './pennyDrop';
import { ReworkRemark } from './ReworkRemark';
import { documentSections, isBank } from './sections';
import { UserDetails } from './UserDetails';

interface TabReviewProps {
  /** The tab's name, as the servers have it. */
  tab: string;
  /** Leads to what follows the tab. */
  next: () => void;
}

/** A firm's proof is decided on as its GST certificate. */
const typeOf = (tab: string) => (tab === 'BusinessProof' ? 'GST' : tab);

/** One tab of a partner's KYC and what is decided of it: nothing before it is there to be read. */
export function TabReview({ tab, next }: TabReviewProps) {
  const id = useDmaId();
  const mode = useAppSelector(state => modeOf(state.users));
  const answer = useReply(getVerificationTab, { param: url`${id}/${tab}`, loader: false });
  const penny = usePennyDrop(id, answer.load);
  const latest = useLatest();
  const [remarking, setRemarking] = useState(false);
  const record = answer.reply?.data;
  // The hook runs on every tab, and a drop under way is known by the partner's id, not by the tab.
  // Without `isBank` a running drop would also cover, say, the PAN tab.
  const bankIsAsked = isBank(tab) && (penny.running || penny.failed);

  const decide = async (approve: Decision, why?: { remark: string; is_added: 1 }) => {
    // `why` is there only for a tab sent back; spreading `undefined` adds nothing. Approving
    // `BusinessProof` sends `{ Type: 'GST', approve: 'yes' }`.
    const asked = ask(decideVerification, { param: url`${id}`, data: { Type: typeOf(tab), approve, ...why } });
    // The user may have gone on by himself meanwhile.
    latest(whileHere(asked), decided => decided && next());
    // Waits on the same request a second time, not on a second request: the caller learns the
    // outcome even where `next` is no longer to be called.
    return Boolean(await asked);
  };

  const sendBack = async (remark: string) => {
    const sent = await decide('rework_required', { remark, is_added: 1 });
    if (sent) setRemarking(false);
    return sent;
  };

  // Without a record there is no bar, so nothing can be decided before the tab has loaded. Only
  // the bank tab is given a way to start a penny drop.
  const bar = record && !bankIsAsked && (
    <DecisionBar
      mode={mode}
      record={record}
      answer={answer}
      decide={decide}
      askRemark={() => setRemarking(true)}
      dropPenny={isBank(tab) ? penny.start : undefined}
      next={next}
    />
  );

  // A section can be edited only in rework mode and when this very tab was sent back; the
  // partner's other tabs stay read-only. The remark sheet stands outside the switch between penny
  // drop and record, because both the bar and the failed penny drop open it.
  return (
    <Page className="ground" footer={bar}>
      {bankIsAsked && penny.running && <PennyDropRunning />}
      {bankIsAsked && !penny.running && <PennyDropFailed retry={penny.start} sendBack={() => setRemarking(true)} />}
      {!bankIsAsked && (
        <Awaited answer={answer}>
          {({ data = {} }) => (
            <Section
              tab={tab}
              id={id}
              record={data}
              editable={mode === 'rework' && data.approve === 'rework_required'}
              load={answer.load}
            />
          )}
        </Awaited>
      )}
      <ReworkRemark isOpen={remarking} close={() => setRemarking(false)} tab={tab} sendBack={sendBack} />
    </Page>
  );
}

function Section({ tab, ...shown }: SectionProps & { tab: string }) {
  const { record } = shown;
  const name = toLower(tab) ?? '';
  // The keys are in small letters, so `BusinessProof` is found as `businessproof`. `userdetail`
  // has no entry and gets its own cards instead; a name known to neither shows the remark at most.
  const section = documentSections[name];
  return (
    <div className="review">
      <Remark record={record} />
      {name === 'userdetail' && <UserDetails {...shown} />}
      {section && (
        <DocumentSection section={section} {...shown}>
          {isBank(tab) && <AccountHolder record={record} />}
        </DocumentSection>
      )}
    </div>
  );
}

const Remark = ({ record }: { record: VerificationRecord }) => {
  const remark = asTyped(record.remark);
  return remark && <NoteCard icon="alert">{remark}</NoteCard>;
};
