/*
 * Runs one form in two modes, closing a partner or noting a call back, as told by the flag given
 * to the screen. On submit it waits for the partner's record, builds the request from that and the
 * typed values, and sends it. What follows depends on the frame first and the mode second: the
 * lead's details, a closing message, or the teams page.
 */
import { useState } from 'react';
import { returnTo, thenHere } from '../../core/address';
import type { Values } from '../../core/base/values';
import { ask } from '../../core/http/ask';
import { inFrame, leadDetailsPath } from '../../core/lead/leadDetailsPath';
import { paths } from '../../core/paths';
import type { Id } from '../../core/records/common';
import { updateDmaDisposition } from '../../core/requests/teams';
import { settings } from '../../core/settings';
import { store } from '../../core/store/store';
import { ofPartner } from '../../core/store/typedText';
import { dmaStatusLabel } from '../../core/tables/dmaStatusInfo';
import { useT } from '../../core/text/text';
import { StepFrame } from '../../ui/form/StepFrame';
import { useKeptForm } from '../../ui/form/useFieldForm';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { ConfirmDialogContent } from '../../ui/kit/sheets/ConfirmDialogContent';
import { DialogPopUp } from '../../ui/kit/sheets/DialogPopUp';
import { CurrentStage } from '../../ui/parts/leads/CurrentStage';
import { useDmaId } from '../../ui/parts/partners/PartnerInHand';
import { useGiven } from '../../ui/screens/ScreenStack';
import { callBackFields, closingFields, toPartner } from './closing';
import { useDmaAbout } from './usePartner';

/** Closes a partner, or notes when he wants to be called. */
export default function DmaCloseDispositionScreen() {
  const dmaId = useDmaId();
  // A missing flag counts as closing; a call back needs an explicit false.
  const { closes = true } = useGiven<{ closes?: boolean }>();
  // The key differs between the modes, so React mounts Closing anew instead of changing the fields
  // under a living form.
  return <Closing key={`${closes}`} dmaId={dmaId} closes={closes} />;
}

/**
 * These roles get the DMA wording in the closing message. Another role, or none, gets the employee
 * wording with the helpdesk number.
 */
const partnerRoles = ['Basic DMA', 'DMA UnderLink'];

function Closing({ dmaId, closes }: { dmaId: Id; closes: boolean }) {
  const fields = closes ? closingFields : callBackFields;
  // Each mode keeps its typed text under its own name, so a half-written closing does not turn up
  // in a call back.
  const form = useKeptForm(ofPartner(closes ? 'closing' : 'call back'), fields);
  // The reply serves the display and may still be missing there; send awaits needed instead,
  // because the request can't be built without the record.
  const { reply, needed } = useDmaAbout(dmaId);
  const about = reply?.data ?? {};
  const [isClosed, setClosed] = useState(false);
  const leave = () => returnTo(paths.teams);

  const send = async (values: Values) => {
    // A call back keeps the partner's status: that is asked for first.
    const known = await needed();
    // Without the record no request is made.
    if (!known) return undefined;
    const data = toPartner(values, dmaId, known.data ?? {}, closes);
    return ask(updateDmaDisposition, { data });
  };

  // The store is read when the update is done, not at render. In a frame both modes go to the
  // lead's details, so the message is never opened there; outside it, closing opens the message
  // and a call back leaves at once.
  const end = () => {
    const state = store.getState();
    if (inFrame(state)) returnTo(leadDetailsPath(state));
    else if (closes) setClosed(true);
    else leave();
  };

  const update = async (values: Values) => Boolean(await thenHere(send(values), end));

  return (
    <>
      <StepFrame
        form={form}
        fields={fields}
        header={<PageHeader back={paths.dmaUpdateStage} />}
        intro={<CurrentStage stage={dmaStatusLabel(about.status)} />}
        proceed={update}
        proceedTitle="Update"
      />
      {/* Only the message's button ends it. */}
      <DialogPopUp isOpen={isClosed} close={() => setClosed(false)} backdropDismiss={false}>
        <ClosedMessage isPartner={partnerRoles.includes(about.userRole ?? '')} leave={leave} />
      </DialogPopUp>
    </>
  );
}

interface ClosedMessageProps {
  isPartner: boolean;
  leave: () => void;
}

function ClosedMessage({ isPartner, leave }: ClosedMessageProps) {
  const t = useT();
  const phone = settings.HELPDESK_PHONE_NUMBER;
  return (
    <ConfirmDialogContent
      title={`We have successfully deactivated the ${isPartner ? 'DMA' : 'employee'}.`}
      message={
        !isPartner && (
          <>
            {t('Please contact Vantisel team at')} <a href={`tel:${phone}`}>{phone}</a>{' '}
            {t("to transfer employee's Team, DMA & Lead to another user.")}
          </>
        )
      }
      buttons={[{ label: 'Close', onClick: leave }]}
    />
  );
}
