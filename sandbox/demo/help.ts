/**
 * Holds the help texts by topic, and the office's contact details. Answers are partly HTML and
 * partly plain text, so whatever shows them must cope with both. A topic may have an empty list,
 * and an unknown one gives undefined.
 */
export const faqs: Record<string, [question: string, answer: string][] | undefined> = {
  'Leads & Applications': [
    [
      'How do I add a lead?',
      '<p>Tap <b>Add</b>, choose the product and enter the customer’s mobile number. The customer then confirms with an OTP.</p>',
    ],
    [
      'What does my customer need for a personal loan?',
      '<ul><li>PAN and Aadhaar</li><li>Salary slips of the last three months</li><li>A bank statement of the last six months</li></ul>',
    ],
    ['How long does a sanction take?', 'Most lenders decide within <b>two working days</b>.'],
  ],
  Payouts: [
    ['When do I get my payout?', 'By the 15th of the month after the disbursement.'],
    ['Why is TDS deducted?', '<p>The law asks for it. The deducted amount shows in your <i>Form 26AS</i>.</p>'],
  ],
  'KYC & Agreement': [
    ['Which documents do I need?', 'PAN, Aadhaar and a cancelled cheque; firms also need their registration.'],
  ],
  'App & Login': [],
};

/**
 * Ids follow the order of the topics above, from 1: 'Payouts' is 2. A topic put in between
 * renumbers those after it.
 */
export const faqTypes = Object.keys(faqs).map((value, at) => ({ id: at + 1, value }));

export const address = {
  contactno: '18002124567',
  address: 'Vantisel House, 4th Floor, Sector 44\nGurugram, Haryana 122003',
  maplink: '/sandbox/pages/map-of-the-office',
};
