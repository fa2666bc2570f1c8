/*
 * Supplies the Hindi for lenders, insurers, consultants and offers. The index spreads it after
 * `common`, `auth` and `home`, so a key repeated here replaces theirs.
 */
import type { Texts } from '../text';

/**
 * A key with "…" works as a pattern: the name found there needs an entry of its own or must be in
 * capitals.
 */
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
  'Cross-sell Alerts For …': 'क्रॉस-सेल अलर्ट: …',
  'Home Loan BT': 'होम लोन ट्रांसफ़र',
  'Personal Loan BT': 'पर्सनल लोन ट्रांसफ़र',
  'Interest Rate': 'ब्याज दर',
  Eligibility: 'पात्रता',
  'EMI Calculator': 'EMI कैलकुलेटर',
};
