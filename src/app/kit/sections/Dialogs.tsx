/*
 * Shows sample dialogs, one at a time, and a paragraph that puts awkward markup through `Markup`.
 * A button stores its dialog's name in `open`; the shared `DialogPopUp` then shows what the
 * function of that name in `dialogs` returns. Each function gets `close`, which clears the name
 * again.
 */
import { useState } from 'react';
import { CooldownButton } from '../../../ui/kit/buttons/CooldownButton';
import { Markup, markup } from '../../../ui/kit/page/Markup';
import { ChoiceDialogContent } from '../../../ui/kit/sheets/ChoiceDialogContent';
import { ConfirmDialogContent } from '../../../ui/kit/sheets/ConfirmDialogContent';
import { DialogPopUp } from '../../../ui/kit/sheets/DialogPopUp';

/**
 * The handler and the script would each set the document's title to "ran", so the title tells
 * whether either was executed. The link with a script address in the paragraph below does the same
 * when clicked.
 */
const harmful =
  '<b>Bold</b> stays. <img src="x" onerror="document.title=\'ran\'"><script>document.title="ran"</script>';

/**
 * These are called as plain functions while `Dialogs` renders, so they must not use hooks
 * themselves: a hook would run only while its dialog is open, and React needs the same hooks in
 * each render. A dialog with state returns a component, as the last one does with `Offers`. The
 * keys are also the button titles.
 */
const dialogs = {
  'Save and leave': (close: () => void) => (
    <ConfirmDialogContent
      title="Are You Sure You Want to Exit?"
      message="You can continue later from where you left off."
      buttons={[
        { label: 'Cancel', onClick: close },
        { label: 'Continue Later', onClick: close },
      ]}
    />
  ),
  // The name goes into the `markup` template as a separate value, so its own `<Devi>` and `&` can
  // be told from the `<b>` written around it. `secondsLeft` is a fixed 7 here; nothing in this
  // section lowers it.
  Countdown: (close: () => void) => (
    <ConfirmDialogContent
      title={markup`Allocate the lead of <b>${'Asha <Devi> & Sons'}</b>?`}
      message={['The customer gets a link by SMS.', 'The link is valid for a day.']}
      note="Ask the customer first"
      buttons={[
        { label: 'Cancel', onClick: close },
        { label: 'Send again', onClick: close, disabled: true, secondsLeft: 7 },
      ]}
    />
  ),
  'Three answers': (close: () => void) => (
    <ConfirmDialogContent
      title="Remove this lender?"
      buttons={['Cancel', 'Remove', 'Remove All'].map(label => ({ label, onClick: close }))}
    />
  ),
  'One of three': (close: () => void) => <Offers close={close} />,
};

/**
 * The last option has no note, so the list covers options with and without one.
 */
const offers = [
  { text: 'Keep the offer of ₹ 5,00,000', note: 'Paid out today' },
  { text: 'Ask for a higher amount', note: 'Needs a bank statement' },
  { text: 'Decline' },
];

function Offers({ close }: { close: () => void }) {
  const [chosen, setChosen] = useState('');
  return (
    <ChoiceDialogContent
      title="Choose an offer"
      options={offers}
      chosen={chosen}
      setChosen={setChosen}
      cancelLabel="Cancel"
      onCancel={close}
      submitLabel="Submit"
      onSubmit={close}
    />
  );
}

export default function Dialogs() {
  // The name of the open dialog, or undefined for none. One value instead of a flag per dialog
  // means that two can't be open together.
  const [open, setOpen] = useState<keyof typeof dialogs>();
  const close = () => setOpen(undefined);
  return (
    <>
      <div className="row">
        {(Object.keys(dialogs) as (keyof typeof dialogs)[]).map(name => (
          <CooldownButton key={name} title={name} fill="outline" noTimer onClick={() => setOpen(name)} />
        ))}
      </div>
      <DialogPopUp isOpen={Boolean(open)} close={close}>
        {open && dialogs[open](close)}
      </DialogPopUp>
      <p>
        <Markup
          text={`${harmful} <a href="javascript:document.title='ran'">No link</a>, <a href="/sandbox">a link</a>.`}
        />
      </p>
    </>
  );
}
