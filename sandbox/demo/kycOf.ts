/*
 * Derives a complete set of KYC answers from a partner's name, id and kind of business, so the
 * same person gets the same numbers at every call. `kycOf` does not look at the status itself:
 * callers ask `isPastKyc` first. Pin codes come both as strings and as numbers, and readers must
 * accept either.
 */
import type { Values } from '../../src/core/base/values';
import { DmaStatus } from '../../src/core/tables/dmaStatus';
import { emailOf, type Person } from './people';

/** Every step of the KYC of a partner who is past it, as if he had saved it. */
export function kycOf(person: Person): Record<string, Values> {
  const { id, name, mobile, entityType } = person;
  // Only the first two words count; a single name leaves `last_name` empty.
  const [first_name = '', last_name = ''] = name.split(' ');
  // Only the first space of the name becomes an underscore.
  const file = (kind: string, number: string, type = 'jpg') =>
    `Document/${kind}_${number}_${name.replace(' ', '_')}.${type}`;
  // `charAt` gives an empty string for an empty name, so `||` is needed here; `??` would let it
  // through.
  const letter = last_name.charAt(0).toUpperCase() || 'X';
  // An individual with id 101 and a last name in K gets BWXPK4101K. The ten characters hold for
  // ids up to 5999.
  const pan = `BWX${entityType === 'firm' ? 'F' : 'P'}${letter}${4000 + id}K`;
  // Twelve digits as long as the id is below 1000.
  const aadhaar = `48217730${9000 + id}`;
  // Contains the PAN, so the two always agree.
  const gst = `27${pan}1Z5`;
  const account = `5010001${20000 + id}`;
  return {
    step1: {
      basic_info_kyc_data: {
        first_name,
        last_name,
        mobile: Number(mobile),
        alternate_mobile: 0,
        email: emailOf(person),
        ...(entityType === 'firm' && { firm_name: `${last_name} Financial Services` }),
      },
    },
    step2: {
      Pan: { No: pan, Name: name, Url: file('PAN', pan) },
      Aadhaar: { No: aadhaar, Name: name, Url: file('Aadhaar', aadhaar), Url2: file('AadhaarBack', aadhaar) },
      Photo: { profile_url: file('Photo', '') },
      GST: { No: gst, Url: file('GST', gst, 'pdf') },
    },
    step3: {
      Url: file('Passport', `P${id}4821`),
      Data: {
        RegisteredAs: entityType,
        CurrentAddress: 'Flat 4, Ganesh Krupa, Baner Road',
        CurrentPinCode: '411045',
        CurrentCity: 'Baner',
        CurrentState: 'Maharashtra',
        CurrentPermanentAddressSame: false,
        PermanentAddress: 'House 7, Civil Lines',
        PermanentPinCode: '411001',
        PermanentCity: 'Pune',
        PermanentState: 'Maharashtra',
        OfficeAddress: 'Office 3, MG Road',
        OfficePinCode: 411001,
        OfficeCity: 'Pune',
        OfficeState: 'Maharashtra',
        AddressProof: '2',
        CurrentBussines: 'Finance',
        DSAAssociation: '1',
        Product: ['Loans'],
        Income: 1250000,
        ReferenceName1: 'Sanjay Wagh',
        ReferenceMobile1: '9822071145',
        ReferenceMobile2: 0,
      },
    },
    step4: {
      Url: file('Cheque', account),
      Data: { AccountNo: account, IFSC: 'SBIN0001234', BankName: 'State Bank of India', BranchName: 'Pune Main', name },
    },
  };
}

/**
 * Compares as numbers, since as strings '10' would come before '9'. A status that is no number
 * becomes NaN and counts as not past.
 */
export const isPastKyc = ({ user_status }: Person) => Number(user_status) >= Number(DmaStatus.PAYOUT);
