/*
 * Holds the sheets that can open over a partner's page, and shows the one that `open` names. The
 * page keeps that name and passes `close`, which reaches both the sheet and its content, so either
 * can end it. The parent and child sheet also waits for the partner's activity, and offers another
 * try when the answer has no user id.
 */
import type { Id } from '../../core/records/common';
import { SheetModal } from '../../ui/kit/sheets/SheetModal';
import { Awaited } from '../../ui/screens/Awaited';
import { TryAgain } from '../../ui/screens/TryAgain';
import { InitiateDueDiligence, RecordDueDiligence } from './DueDiligence';
import { MarkParentChild } from './MarkParentChild';
import { PartnerMenu } from './PartnerMenu';
import type { PartnerActivity } from './usePartner';

/**
 * A new name also needs its own SheetModal below, or setting it opens nothing.
 */
export type SheetName = 'menu' | 'initiateDueDiligence' | 'recordDueDiligence' | 'markParentChild';

interface PartnerSheetsProps {
  open?: SheetName;
  close: () => void;
  dmaId: Id;
  /** Names the partner and his own number: without them he is not marked. */
  activity: PartnerActivity;
}

/** What is told or asked about a partner over his page. */
export function PartnerSheets({ open, close, dmaId, activity }: PartnerSheetsProps) {
  // With `open` as 'menu', only `sheet('menu')` gets `isOpen` true; with `open` undefined none
  // does. One name can't open two sheets at once.
  const sheet = (name: SheetName) => ({ isOpen: open === name, close });
  return (
    <>
      <SheetModal {...sheet('menu')} label="More" size={0.35}>
        <PartnerMenu close={close} />
      </SheetModal>
      <SheetModal {...sheet('initiateDueDiligence')} size={0.35}>
        <InitiateDueDiligence dmaId={dmaId} close={close} />
      </SheetModal>
      <SheetModal {...sheet('recordDueDiligence')} size={0.75}>
        <RecordDueDiligence dmaId={dmaId} close={close} />
      </SheetModal>
      <SheetModal {...sheet('markParentChild')} cross size={0.75}>
        <Awaited answer={activity}>
          {({ user }) =>
            user?.id === undefined ? (
              <TryAgain load={activity.load} />
            ) : (
              <MarkParentChild partner={user} close={close} />
            )
          }
        </Awaited>
      </SheetModal>
    </>
  );
}
