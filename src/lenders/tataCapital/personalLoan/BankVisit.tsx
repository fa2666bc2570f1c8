import { useEffect, useState } from 'react';
import { thenHere } from '../../../core/address';
import { copyText } from '../../../core/device/clipboard';
import { showToast } from '../../../core/page/toast';
import { useT } from '../../../core/text/text';
import { Icon } from '../../../ui/kit/pictures/Icon';
import { ConfirmDialogContent } from '../../../ui/kit/sheets/ConfirmDialogContent';
import { aboutNow } from '../../lenderForm';
import { patchLenderForm } from '../../saveLenderForm';
import { visitLender } from '../../visit/visitLender';
import { webAddress } from '../../visit/webAddress';

/** The seconds that are left, also after the phone has slept. */
function useSecondsUntil(time: number) {
  const [now, setNow] = useState(Date.now);
  const left = Math.max(0, Math.ceil((time - now) / 1000));
  const isOver = left === 0;
  useEffect(() => {
    if (isOver) return;
    const timer = setInterval(() => setNow(Date.now()), 1000);
    return () => clearInterval(timer);
  }, [isOver]);
  return left;
}

interface BankVisitProps {
  /** The address of the lender's page, once it is known. */
  page: string;
  readyAt: number;
  proceed: () => void;
}

/** Leads to the lender's page where the customer shows his bank account, and on from there. */
export function BankVisit({ page, readyAt, proceed }: BankVisitProps) {
  const t = useT();
  const secondsLeft = useSecondsUntil(readyAt);

  /** Copies the page's address, for a customer who opens it on his own phone. */
  const copy = async (type: 'success' | 'info') => {
    const isCopied = page !== '' && (await copyText(page));
    if (isCopied) showToast({ type, message: t('URL copied to clipboard') });
    else if (page) showToast({ type: 'error', message: t('Failed to copy URL. Please try again.') });
    else showToast({ type: 'error', message: t('URL not available to copy') });
    return isCopied;
  };

  const open = async () => {
    if (!(await copy('info'))) return;
    // Whoever comes back by himself finds the lender's page here again.
    patchLenderForm(aboutNow().application, { bankPage: page });
    await thenHere(webAddress(), home => visitLender(page, home));
  };

  return (
    <ConfirmDialogContent
      title={'Click on "Open URL" to complete the banking process, then proceed for offer'}
      message={[
        'Note: Kindly upload bank statement as it is downloaded from the bank portal.',
        '(Do not Change name of document)',
        <button key="copy" type="button" className="plain link" onClick={() => copy('success')}>
          <Icon name="copy" size={16} /> {t('Copy URL')}
        </button>,
      ]}
      buttons={[
        { label: 'Open URL', onClick: open, disabled: !page },
        { label: 'Proceed', onClick: proceed, disabled: secondsLeft > 0, secondsLeft },
      ]}
    />
  );
}
