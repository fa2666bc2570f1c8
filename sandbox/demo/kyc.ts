import type { Values } from '../../src/core/base/values';

/** What partners have told in their KYC, by their id and the step. */
export const kycRecords = (): Record<number, Record<string, Values | undefined> | undefined> => ({
  101: {
    step3: {
      Url: 'Document/passport_asha_kulkarni.pdf',
      Data: {
        RegisteredAs: 'individual',
        CurrentAddress: 'Flat 12, Shivneri Society, Karve Road',
        CurrentPinCode: 411045,
        CurrentCity: 'Baner',
        CurrentState: 'Maharashtra',
        CurrentPermanentAddressSame: false,
        PermanentAddress: 'House 7, Civil Lines',
        PermanentPinCode: '411001',
        PermanentCity: 'Pune',
        PermanentState: 'Maharashtra',
        OfficeAddress: 'Office 3, MG Road',
        OfficePinCode: '411001',
        OfficeCity: 'Pune',
        OfficeState: 'Maharashtra',
        AddressProof: '2',
        CurrentBussines: 'Finance',
        DSAAssociation: '1',
        Product: ['Loans', 'Insurance'],
        Income: 4525000,
        ReferenceName1: 'Sanjay Wagh',
        ReferenceMobile1: '9822071145',
      },
    },
  },
});

/** What a firm may prove its business with. */
export const firmProofTypes = ['GST Certificate', 'Shop Act Licence', 'Partnership Deed', 'Udyam Certificate'].map(
  (description, at) => ({ id: at + 1, description }),
);
