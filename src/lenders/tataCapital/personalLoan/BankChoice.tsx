/*
 * Asks the customer which of three ways he will use to verify his bank account, and hands the
 * chosen destination to `submit`. What becomes of the destination is up to the caller.
 */
import { useState } from 'react';
import { useT } from '../../../core/text/text';
import { ChoiceDialogContent } from '../../../ui/kit/sheets/ChoiceDialogContent';

const ways = [
  {
    text: 'Account Aggregator (preferred)',
    destination: 'accountAggregator',
    note: 'Verify bank account through mobile OTP authorization (Mobile number should be linked with your bank account).',
  },
  {
    text: 'NetBanking',
    destination: 'netbankingFetch',
    note: 'Login with the net banking credentials in the bank account.',
  },
  { text: 'Upload Statement', destination: 'statement', note: 'Upload latest 3 months bank statement' },
];

interface BankChoiceProps {
  cancel: () => void;
  submit: (destination: string) => void;
}

/** How the customer shows the lender his bank account. */
export function BankChoice({ cancel, submit }: BankChoiceProps) {
  const t = useT();
  // Holds the translated text of the chosen way, not its destination. Submitting looks the text up
  // among the options again, so no two ways may share a text in any language. With no match, an
  // empty destination is submitted.
  const [chosen, setChosen] = useState('');
  const options = ways.map(({ text, note, destination }) => ({ text: t(text), note: t(note), destination }));
  return (
    <ChoiceDialogContent
      title={t('To get an offer, select any one option to verify the bank details.')}
      options={options}
      chosen={chosen}
      setChosen={setChosen}
      cancelLabel="Cancel"
      onCancel={cancel}
      submitLabel="Submit"
      onSubmit={() => submit(options.find(({ text }) => text === chosen)?.destination ?? '')}
    />
  );
}
