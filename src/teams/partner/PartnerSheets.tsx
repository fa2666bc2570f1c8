import type { ReactNode } from 'react';
import type { Id } from '../../core/records/common';
import { SheetModal } from '../../ui/kit/sheets/SheetModal';
import { Awaited } from '../../ui/screens/Awaited';
import { TryAgain } from '../../ui/screens/TryAgain';
import { InitiateDueDiligence, RecordDueDiligence } from './DueDiligence';
import { MarkParentChild } from './MarkParentChild';
import { PartnerMenu } from './PartnerMenu';
import type { PartnerActivity } from './usePartner';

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
  /** `part`: how much of a phone's screen the sheet takes at first. */
  const sheet = (name: SheetName, part: number, content: ReactNode) => (
    <SheetModal
      isOpen={open === name}
      handleClose={close}
      needCross={name === 'markParentChild'}
      label={name === 'menu' ? 'More' : undefined}
      breakpoints={[0, 0.35, 0.5, 0.75, 1]}
      initialBreakpoint={part}
      modalContent={content}
    />
  );
  return (
    <>
      {sheet('menu', 0.35, <PartnerMenu close={close} />)}
      {sheet('initiateDueDiligence', 0.35, <InitiateDueDiligence dmaId={dmaId} close={close} />)}
      {sheet('recordDueDiligence', 0.75, <RecordDueDiligence dmaId={dmaId} close={close} />)}
      {sheet(
        'markParentChild',
        0.75,
        <Awaited answer={activity}>
          {({ user }) =>
            user?.id === undefined ? (
              <TryAgain load={activity.load} />
            ) : (
              <MarkParentChild partner={user} close={close} />
            )
          }
        </Awaited>,
      )}
    </>
  );
}
