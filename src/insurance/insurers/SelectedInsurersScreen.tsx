/*
 * Shows the insurers ticked on the selection screen once more, before they are applied to. They
 * arrive in the navigation state, not from the server, and are accepted only if they were chosen
 * for the application now in hand. From there the list lives in this screen's own state, where
 * insurers can be removed, and proceeding hands what is left to apply.
 */
import { useState } from 'react';
import { go, thenHere } from '../../core/address';
import { shareContent } from '../../core/device/share';
import { rowsIn } from '../../core/http/rowsIn';
import { paths } from '../../core/paths';
import type { Id } from '../../core/records/common';
import { useT } from '../../core/text/text';
import { textOf } from '../../core/text/words';
import { useRecord } from '../../modules/record';
import { IconButton } from '../../ui/kit/buttons/IconButton';
import { CountFoot } from '../../ui/kit/page/CountFoot';
import { NoteCard } from '../../ui/kit/page/NoteCard';
import { Page } from '../../ui/kit/page/Page';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { Icon } from '../../ui/kit/pictures/Icon';
import { ChosenLender, ChosenLenders } from '../../ui/parts/ChosenLender';
import { InHand } from '../../ui/screens/InHand';
import { useHere } from '../../ui/screens/ScreenStack';
import { applicationInHand } from '../applicationInHand';
import { useStretch } from '../useStretch';
import { apply } from './apply';
import type { Insurer } from './insurers';

/**
 * What the selection screen puts into the navigation state. Both are optional, since the screen
 * can be opened without it.
 */
interface Opened {
  /** The application that the insurers were chosen for. */
  applicationId?: Id;
  /**
   * Holds the unticked insurers too; they are filtered out below.
   */
  selectedLendersdata?: readonly Insurer[];
}

/** The last look at an application's insurers. */
export default function SelectedInsurersScreen() {
  const { state, position } = useHere().place;
  const { applicationId, selectedLendersdata } = (state ?? {}) as Opened;
  // Both ids are compared as text, as one may be a number and the other not. Without any state the
  // left side is the word 'undefined', which matches no application, so InHand gets no id.
  const isTheirs = String(applicationId) === applicationInHand.id();
  return (
    <InHand id={isTheirs ? String(position) : undefined} exit={paths.insurerSelection}>
      <Selected insurers={rowsIn(selectedLendersdata).filter(({ checked }) => checked)} />
    </InHand>
  );
}

/**
 * Is given ticked insurers only. They are the starting value of the state, so removing one changes
 * neither the navigation state nor the list on the selection screen.
 */
function Selected({ insurers }: { insurers: readonly Insurer[] }) {
  const t = useT();
  const application = useRecord(applicationInHand);
  // Removal compares the objects themselves and not their ids, so it takes out just the row that
  // was tapped.
  const [chosen, setChosen] = useState(insurers);
  useStretch('insurers');

  // What apply gets is the list after the removals. It makes policies only for insurers that have
  // none yet, so trying again after a failure doesn't add the same ones twice.
  const proceed = () => thenHere(apply(application, chosen), () => go(paths.shareConsent));

  return (
    <Page
      className="ground"
      header={
        <PageHeader
          name="Selected Insurers"
          close
          endItem={
            <>
              <Icon name="assign" />
              <IconButton
                title="Share"
                icon="share"
                onClick={() => shareContent({ text: chosen.map(({ name }) => textOf(name)).join(', ') })}
              />
            </>
          }
        />
      }
      footer={<CountFoot count={chosen.length} label="Selected" onClick={proceed} />}
    >
      <div className="stack">
        <button type="button" className="plain link row" onClick={() => go(paths.insurerSelection)}>
          <Icon name="plus" size={20} />
          {t('Add More Insurers')}
        </button>
        <ChosenLenders subject={chosen}>
          {chosen.map(insurer => (
            <ChosenLender
              key={insurer.id}
              name={insurer.name}
              status={insurer.status}
              remove={() => setChosen(chosen.filter(other => other !== insurer))}
            />
          ))}
        </ChosenLenders>
        <NoteCard content="By clicking on Proceed you will not be able to add or remove insurers" />
      </div>
    </Page>
  );
}
