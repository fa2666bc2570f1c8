/*
 * Shows a half-height sheet, a full one and a card, each behind its own button. `Opener` holds the
 * open flag and hands it, with a way to clear it, to a function that draws the sheet, so the
 * samples themselves keep no such state.
 */
import { type ReactNode, useState } from 'react';
import { go } from '../../../core/address';
import { paths } from '../../../core/paths';
import { CooldownButton } from '../../../ui/kit/buttons/CooldownButton';
import { CustomDropdown } from '../../../ui/kit/fields/CustomDropdown';
import type { CustomDropdownItem } from '../../../ui/kit/fields/CustomDropdownList';
import { PlainSheet } from '../../../ui/kit/sheets/PlainSheet';
import { SheetModal } from '../../../ui/kit/sheets/SheetModal';

interface OpenerProps {
  title: string;
  /**
   * Called on each render, also while closed, so the sheet it returns has to obey `isOpen` itself.
   */
  sheet: (flag: { isOpen: boolean; close: () => void }) => ReactNode;
}

/**
 * Each use has its own `isOpen`, so opening one sheet leaves the others as they are.
 */
function Opener({ title, sheet }: OpenerProps) {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <CooldownButton title={title} fill="outline" noTimer onClick={() => setOpen(true)} />
      {sheet({ isOpen, close: () => setOpen(false) })}
    </>
  );
}

/**
 * A component of its own so that the list of cities has state; it puts a dropdown with its own
 * modal inside the full sheet.
 */
function City() {
  const [cities, setCities] = useState<CustomDropdownItem[]>([{ id: 1, value: 'Pune' }]);
  return <CustomDropdown title="City of the branch" modalTitle="Cities" data={cities} setData={setCities} />;
}

/**
 * Enough lines, 1 to 24, to give the half-height sheet something to scroll. The button above them
 * changes the screen without calling `close` first, which tries a sheet that is left open.
 */
const lines = Array.from({ length: 24 }, (_, at) => <p key={String(at)}>Line {at + 1}</p>);

export default function Sheets() {
  return (
    <div className="row">
      <Opener
        title="Sheet"
        sheet={flag => (
          <SheetModal {...flag} size={0.5} title="Choose a source">
            <div className="stack">
              <CooldownButton title="Open another screen" onClick={() => go(paths.chooseLanguage)} />
              {lines}
            </div>
          </SheetModal>
        )}
      />
      <Opener
        title="Full sheet"
        sheet={flag => (
          <SheetModal {...flag} title="Select Team Member">
            <City />
          </SheetModal>
        )}
      />
      <Opener
        title="Card"
        sheet={flag => (
          <PlainSheet {...flag}>
            <h3>We have sent you an OTP</h3>
            <p>Only the cross closes this card.</p>
          </PlainSheet>
        )}
      />
    </div>
  );
}
