/*
 * Describes the fourth KYC step: a cancelled cheque and the account it belongs to. Only the
 * cheque, the number and the IFSC are entered; the names of bank and branch are read-only and get
 * filled in by the companion `BankOfIfsc`. Whatever changes the IFSC also clears those two names,
 * which is what makes the companion look them up again. On saving, the flat form values are put
 * under `Data`, with the `Url` beside them.
 */
import { getAt } from '../../core/base/values';
import { type More, textField } from '../../core/form/blocks/text';
import type { Field } from '../../core/form/field';
import { matches, maxLength } from '../../core/form/rules';
import { ask } from '../../core/http/ask';
import { url } from '../../core/http/url';
import { saveKycBank } from '../../core/requests/kyc';
import { store } from '../../core/store/store';
import { Regex } from '../../core/tables/patterns';
import { textOf } from '../../core/text/words';
import { BankOfIfsc } from './BankOfIfsc';
import { fileField, type KycStep } from './kycStep';

/** Another IFSC is another branch. */
const withoutBank = { BankName: undefined, BranchName: undefined };

/**
 * The form keeps its values flat while the record nests them: the field `IFSC` starts from
 * `Data.IFSC`.
 */
const stored =
  (name: string): Field['start'] =>
  record =>
    getAt(record, `Data.${name}`);

/** An account has one cheque: what was typed of another one than is stored by now holds no more. */
const goesWith = ['Url', 'AccountNo', 'IFSC'];

/**
 * `more` comes last, so a field can replace the shared start or group with its own.
 */
const accountField = (name: string, label: string, more: More) =>
  textField(name, label, { start: stored(name), goesWith, ...more });

/**
 * An IFSC read from the photo is put in together with the emptied names, so the bank and branch of
 * an earlier cheque can't stay beside the new code.
 */
const cheque = fileField('Url', 'Upload Cheque', {
  missing: 'Cancelled Cheque Image Required.',
  goesWith,
  underHeading: true,
  photo: { quality: 50, reads: 'cheque', brings: IFSC => ({ ...withoutBank, IFSC }) },
});

/** What the forms that ask for an account say otherwise. */
interface AccountWords {
  number: string;
  code: string;
  tooLong: string;
}

export const accountFields = ({ number, code, tooLong }: AccountWords): readonly Field[] => [
  accountField('AccountNo', number, {
    missing: 'Account No is Required.',
    formats: [
      maxLength(30, 'Max account no should be less than or equal to 30'),
      matches(Regex.ACCOUNTNO, 'Please enter valid Input.'),
    ],
  }),
  accountField('IFSC', code, {
    look: 'uppercase',
    missing: 'IFSC Code is required',
    formats: [maxLength(11, tooLong), matches(Regex.IFSC, 'IFSC Format Invalid')],
    // The lookup runs only while a name is missing. Without this, a corrected code would keep the
    // old bank.
    brings: () => withoutBank,
    // The field only looks uppercase; this makes the sent text so: "sbin0001234" goes out as
    // "SBIN0001234".
    send: typed => textOf(typed).toUpperCase(),
  }),
  accountField('BankName', 'Bank Name', { readOnly: true }),
  accountField('BranchName', 'Branch Name', { readOnly: true }),
];

const account = accountFields({
  number: 'Account No . *',
  code: 'IFSC Code *',
  tooLong: 'IFSC code must be 11 character',
});

export const bank: KycStep = {
  name: 'step4',
  title: 'Bank Details',
  sections: () => [{ title: 'Cancelled Cheque Image *', files: [cheque], fields: account }],
  file: ({ Url }) => Url,
  companion: BankOfIfsc,
  // `Url` is taken out so that it isn't repeated inside `Data`. The name isn't part of the form:
  // it comes from the store if known there, otherwise from the record.
  save: async ({ id, record, values: { Url, ...details }, continueLater }) => {
    // The documents may have been saved on another phone: then the stored name stays.
    const Data = { ...details, name: store.getState().users.aadhaarName ?? getAt(record, 'Data.name') };
    const data = { Data, Type: 'Bank', status: 'added', Url, continueLater };
    return Boolean(await ask(saveKycBank, { param: url`/${id}`, data }));
  },
};
