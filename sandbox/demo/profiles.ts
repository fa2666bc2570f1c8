/** What partners told of themselves when they registered. */
export const profiles: Record<number, { basicInfo: object; addressProof: object } | undefined> = {
  101: {
    basicInfo: { pan: 'AKLPK4321C', pin: '411038', city: 'Pune', state: 'Maharashtra' },
    addressProof: {
      CurrentBussines: 'Finance',
      DSAAssociation: '1',
      Product: ['Personal Loan', 'Home Loan', 'Loan Against Property'],
      Income: '4525000',
    },
  },
  102: {
    basicInfo: {
      name: 'Mehta Financial Services',
      email: 'office@mehtafinancial.example',
      pan: 'AAKFM7719Q',
      pin: '380009',
      city: 'Ahmedabad',
      state: 'Gujarat',
      signaTary: 'Partner',
      contact_person_name: 'Priya Mehta',
      contact_person_mobile: '9876511202',
      contact_person_email: 'priya@mehtafinancial.example',
    },
    addressProof: {
      CurrentBussines: 'Non-Finance',
      BusinessNature: 'Tax consulting and accounting for small traders',
      Profession: 'Chartered Accountant',
    },
  },
};
