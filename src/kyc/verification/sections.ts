import type { VerificationRecord } from '../../core/requests/verification';
import { textOf, toLower, toUpper } from '../../core/text/words';
import type { ReadRow } from '../../ui/kit/page/ReadCard';
import { type Correction, corrections } from './corrections';

/** A document of a tab. */
export interface Paper {
  title: string;
  /** Where the record has the document. */
  at: 'Url' | 'Url2' | 'profile_url';
  /** What another document in its place is saved as. */
  Type: string;
  /** The key under which another document is saved, where that isn't `Url`. */
  key?: 'Url2';
  isPortrait?: true;
  /** Most proofs have but one side. */
  mayBeMissing?: true;
}

/** One tab of the review: documents, and what is written on them. */
export interface DocumentSection {
  papers: readonly Paper[];
  rows?: (record: VerificationRecord) => readonly ReadRow[];
  correction?: Correction;
  /** Whether the record has anything to correct. */
  corrects?: (record: VerificationRecord) => boolean;
}

const row = (label: string, value: unknown): ReadRow => ({ label, value: textOf(value), below: true });

const gst: DocumentSection = {
  papers: [{ title: 'GST', at: 'Url', Type: 'GST' }],
  rows: ({ No, type }) => [...(No ? [row('GST', No)] : []), ...(type ? [row('Document Type', type)] : [])],
  correction: corrections.gst,
  corrects: ({ No }) => Boolean(No),
};

const address: DocumentSection = {
  papers: [
    { title: 'Address Proof', at: 'Url', Type: 'AddressProof' },
    // The servers keep the second side of any proof with the Aadhaar card.
    { title: 'Back View', at: 'Url2', Type: 'Aadhaar', key: 'Url2', mayBeMissing: true },
  ],
  rows: record => [
    row('Address Proof Name', record.AddressProof),
    row('Current Residential Address', record.CurrentAddress),
    row('Current Address Pincode', record.CurrentPinCode),
    row('Current Address City', record.CurrentCity),
    row('Current Address State', record.CurrentState),
    row('Permanent Residential Address', record.PermanentAddress),
    row('Permanent Address Pincode', record.PermanentPinCode),
    row('Permanent Address City', record.PermanentCity),
    row('Permanent Address State', record.PermanentState),
    row('Office Address', record.OfficeAddress),
    row('Office Pincode', record.OfficePinCode),
    row('Office City', record.OfficeCity),
    row('Office State', record.OfficeState),
  ],
  correction: corrections.address,
};

/** The sections by their tabs' names in small letters. */
export const documentSections: Record<string, DocumentSection | undefined> = {
  pan: {
    papers: [{ title: 'PAN', at: 'Url', Type: 'Pan' }],
    rows: ({ No, Name }) => [row('PAN', No), row('Name as per PAN', Name)],
    correction: corrections.pan,
  },
  aadhaar: {
    papers: [
      { title: 'Front View', at: 'Url', Type: 'Aadhaar' },
      { title: 'Back View', at: 'Url2', Type: 'Aadhaar', key: 'Url2' },
    ],
    rows: ({ No, Name }) => [row('Aadhaar', No), row('Name as per Aadhaar', Name)],
    correction: corrections.aadhaar,
  },
  photo: { papers: [{ title: 'Photo', at: 'profile_url', Type: 'Photo', isPortrait: true }] },
  gst,
  businessproof: gst,
  adressproof: address,
  addressproof: address,
  bank: {
    papers: [{ title: 'Cancelled Cheque', at: 'Url', Type: 'Bank' }],
    rows: ({ AccountNo, IFSC, BankName, BranchName }) => [
      row('Account No.', AccountNo),
      row('IFSC Code', toUpper(IFSC)),
      row('Bank Name', BankName),
      row('Branch Name', BranchName),
    ],
    correction: corrections.bank,
  },
};

export const isBank = (tab: string) => toLower(tab) === 'bank';
