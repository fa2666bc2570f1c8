import type { Texts } from '../text';

export const catalogue: Texts = {
  // Products, lenders and consultants
  Lenders: 'लेंडर',
  Insurers: 'कंपनियाँ',
  'Top Lenders': 'प्रमुख लेंडर',
  'Other Lenders': 'अन्य लेंडर',
  All: 'सभी',
  'Find Consultants': 'सलाहकार खोजें',
  Consultants: 'सलाहकार',
  Designation: 'पद',
  'Choose Cities': 'शहर चुनें',
  'Choose Designations': 'पद चुनें',
  'Life Insurance': 'जीवन बीमा',
  'Health Insurance': 'स्वास्थ्य बीमा',
  'General Insurance': 'सामान्य बीमा',
  'View More': 'और देखें',
  'View Less': 'कम देखें',

  // What else customers may need
  Insights: 'सुझाव',
  'Loading more data...': 'और डेटा लोड हो रहा है...',
  'Cross-sell Alerts For Home Loan BT': 'क्रॉस-सेल अलर्ट: होम लोन ट्रांसफ़र',
  'Cross-sell Alerts For Personal Loan BT': 'क्रॉस-सेल अलर्ट: पर्सनल लोन ट्रांसफ़र',
  'Cross-sell Alerts For Home Loan Top-Up': 'क्रॉस-सेल अलर्ट: होम लोन टॉप-अप',
  'Cross-sell Alerts For Business Loan Top-Up': 'क्रॉस-सेल अलर्ट: बिज़नेस लोन टॉप-अप',
  'Cross-sell Alerts For Loan Against Property': 'क्रॉस-सेल अलर्ट: प्रॉपर्टी पर लोन',
  'Cross-sell Alerts For Credit Card': 'क्रॉस-सेल अलर्ट: क्रेडिट कार्ड',
  'Cross-sell Alerts For Auto Insurance': 'क्रॉस-सेल अलर्ट: वाहन बीमा',
  'Cross-sell Alerts For Life Insurance': 'क्रॉस-सेल अलर्ट: जीवन बीमा',
  'Interest Rate': 'ब्याज दर',
  Eligibility: 'पात्रता',
  'EMI Calculator': 'EMI कैलकुलेटर',
};
