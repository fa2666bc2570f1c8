/*
 * Opens a consent text in a dialog and reports whether the customer accepted it. The notice id
 * picks the text: one is fetched in several languages, the others are made here from fixed texts.
 * Scrolling the text to its end unlocks Accept. The dialog stores no consent itself; the caller
 * learns the outcome through one callback and has to take the dialog away.
 */
import { type UIEvent, useState } from 'react';
import { rowsIn } from '../../core/http/rowsIn';
import { fetchLenderConsentNotices } from '../../core/requests/lenders/hdfc';
import { ProductCategory } from '../../core/tables/products';
import { useT } from '../../core/text/text';
import { CooldownButton } from '../../ui/kit/buttons/CooldownButton';
import { SelectDropdown } from '../../ui/kit/fields/SelectDropdown';
import { Markup } from '../../ui/kit/page/Markup';
import { DialogPopUp } from '../../ui/kit/sheets/DialogPopUp';
import { Awaited } from '../../ui/screens/Awaited';
import { useReply } from '../../ui/screens/useReply';
import { aboutNow } from '../lenderForm';
import { loanNotice, type NoticeId, offersNotice } from './notices';
import './ConsentNotice.css';

interface ConsentNoticeProps {
  id: NoticeId;
  /**
   * True comes from the Accept button alone; closing the dialog in another way gives false.
   */
  close: (isAccepted: boolean) => void;
}

/** What the customer consents to. He can accept it from here once he has read it to its end. */
export function ConsentNotice({ id, close }: ConsentNoticeProps) {
  const t = useT();
  const [isRead, setRead] = useState(false);

  const scroll = ({ currentTarget: { scrollTop, clientHeight, scrollHeight } }: UIEvent) => {
    // The 5 pixels allow for fractional scroll positions, which may never add up to the full
    // height. With a text of 1200 in a window of 400, Accept unlocks from a scrollTop of 795.
    // Scrolling back up doesn't lock it again.
    if (scrollTop + clientHeight >= scrollHeight - 5) setRead(true);
  };

  return (
    <DialogPopUp
      isOpen
      close={() => close(false)}
      title="Consent"
      backdropDismiss={false}
      className="consent-notice-window"
    >
      <div className="consent-notice">
        {/* biome-ignore lint/a11y/noNoninteractiveTabindex: a keyboard scrolls it */}
        <section className="consent-notice-text" aria-label={t('Consent')} tabIndex={0} onScroll={scroll}>
          <Notice id={id} />
        </section>
        <footer>
          <CooldownButton expand="block" title="Accept" disabled={!isRead} onClick={() => close(true)} />
        </footer>
      </div>
    </DialogPopUp>
  );
}

function Notice({ id }: { id: NoticeId }) {
  // The fetched notice is a component of its own so that its request and hooks run for id 5 only.
  if (id === 5) return <NoticeInLanguages />;
  const isPersonal = aboutNow().category === ProductCategory.PERSONAL_LOAN;
  return (
    <div className="lettered">
      <Markup text={id === 1 ? loanNotice(isPersonal ? 'Personal Loan' : 'Business Loan') : offersNotice} />
    </div>
  );
}

function NoticeInLanguages() {
  const answer = useReply(fetchLenderConsentNotices, { param: 'HDFCPLBL', loader: false });
  const [language, setLanguage] = useState('English');
  return (
    <Awaited answer={answer}>
      {({ data }) => {
        const notices = rowsIn(data);
        // Falls back to the first row if the chosen language isn't among them. With no rows the
        // notice is undefined, hence the optional access below.
        const notice = notices.find(({ value }) => value === language) ?? notices[0];
        return (
          <>
            <SelectDropdown
              label="Language"
              data={notices.map(({ value }) => ({ id: value, value }))}
              value={notice?.value}
              setValue={setLanguage}
            />
            <Markup text={notice?.description} />
          </>
        );
      }}
    </Awaited>
  );
}
