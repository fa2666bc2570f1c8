/*
 * Shows the parts of a partner's application that can be reworked, each with a pill that leads to
 * its form where there is one. The list is the fixed `sections` table, the same for every partner.
 * The footer either opens the rejection sheet or returns to the partner's details. The screen
 * holds only whether the sheet is open; the chosen reason belongs to the sheet's content.
 */
import { useState } from 'react';
import { go, returnTo } from '../../core/address';
import { paths } from '../../core/paths';
import { useT } from '../../core/text/text';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { SelectDropdown } from '../../ui/kit/fields/SelectDropdown';
import { TextArea } from '../../ui/kit/fields/TextArea';
import { Page } from '../../ui/kit/page/Page';
import { PageHeader } from '../../ui/kit/page/PageHeader';
import { StatusPill } from '../../ui/kit/page/StatusPill';
import { SheetModal } from '../../ui/kit/sheets/SheetModal';
import './partner.css';

/**
 * `title` is also the list key, so it has to be unique. `second` is shown in a span of its own
 * after the title. An entry without `path` gets a pill with no `onChange`: 'User Details' leads
 * on, 'Bank Details' doesn't.
 */
const sections: { title: string; second?: string; path?: string }[] = [
  { title: 'User Details', path: paths.dmaUpdateDetails },
  { title: 'Passpoert Size', second: 'Photo', path: paths.dmaUpdateDetails },
  { title: 'Address Proof' },
  { title: 'Bank Details' },
];

/** The parts of a partner's application that can be worked over. The server doesn't say yet which of them have to be. */
export default function RequiredUpdateDetailsScreen() {
  const t = useT();
  // `reject` only opens or closes the sheet; calling it with true rejects nobody by itself.
  const [rejecting, reject] = useState(false);
  return (
    <Page
      className="ground"
      header={<PageHeader name="Update Details" back />}
      footer={
        <>
          <CooldownButton fill="outline" title="Reject" noTimer onClick={() => reject(true)} />
          <CooldownButton fill="outline" title="Continue Later" onClick={() => returnTo(paths.dmaDetails)} />
        </>
      }
    >
      <ul className="card rows narrow">
        {sections.map(({ title, second, path }) => (
          <li key={title} className="row">
            <span className="grow">
              {t(title)}
              {second && <span className="partner-second">{t(second)}</span>}
            </span>
            <StatusPill onChange={path ? () => go(path) : undefined}>Rework Required</StatusPill>
          </li>
        ))}
      </ul>
      <SheetModal isOpen={rejecting} close={() => reject(false)} size={0.5}>
        <Rejection close={() => reject(false)} />
      </SheetModal>
    </Page>
  );
}

/**
 * Content of the rejection sheet. Cancel uses the same `close` as the sheet itself, so both clear
 * the screen's flag.
 */
function Rejection({ close }: { close: () => void }) {
  const t = useT();
  // Holds the id of the chosen entry, here 1 for 'Rejection', and is undefined until something is
  // chosen.
  const [reason, choose] = useState<number>();
  return (
    <div className="stack">
      <h2>{t('Reason for Rejection')}</h2>
      <SelectDropdown
        label="Rejection Reason"
        data={[{ id: 1, value: 'Rejection' }]}
        value={reason}
        setValue={choose}
      />
      <TextArea label={`${t('Add Comment')}. *`} />
      <div className="button-row">
        <CooldownButton fill="outline" title="Cancel" noTimer onClick={close} />
        <CooldownButton title="Submit" disabled />
      </div>
    </div>
  );
}
