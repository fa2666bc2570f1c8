/** A paragraph, or the points of a list. */
type Part = string | readonly string[];

/**
 * The info screen uses the title as heading and as React key, so titles must differ within one
 * list of sections.
 */
interface Section {
  title: string;
  /**
   * Shown in this order, so a sentence that leads into a list must stand right before it. “A
   * withdrawal may apply to:”, for example, is followed by its four points.
   */
  parts: readonly Part[];
}

/**
 * Shown above the channels. The introduction's six parts come out as two paragraphs, a list, a
 * paragraph, a list and a closing paragraph.
 */
export const aboutWithdrawal: readonly Section[] = [
  {
    title: 'Introduction',
    parts: [
      'At Vantisel we respect your right to withdraw your consent to the use, storage, processing or sharing of your personal information, and to ask us to delete it.',
      'A withdrawal may apply to:',
      [
        'the use of your information for specific purposes',
        'the storage of your information',
        'the sharing of your information with third parties and lending partners',
        'communications from us',
      ],
      'We delete your information when you ask for it, unless the law requires us to keep it:',
      [
        'to comply with laws and regulations',
        'to establish, exercise or defend legal rights',
        'to help regulators and authorities',
      ],
      'Please note: lending partners that have received an application of yours may keep and process your data under their own policies.',
    ],
  },
];

/** The ways to withdraw a consent, besides the support desk. */
export const channels: readonly string[] = [
  'Fill in the contact-us form on our website and choose the reason “Bureau Consent Revoke”.',
  'Follow the link “Bureau Consent Revoke” in the footer of our website.',
  'Ask your point of contact at Vantisel, who raises the request for you in this app.',
];

/**
 * Shown between the channels and the escalation table, since it tells what happens once a request
 * has been made.
 */
export const afterWithdrawal: readonly Section[] = [
  {
    title: 'Data Deletion',
    parts: [
      'Once your consent is withdrawn, your credit information is deleted permanently, and you get a confirmation by email.',
      'Please note: we may keep data that is anonymous or not personal where the law allows it.',
    ],
  },
  {
    title: 'Our Commitment to Your Privacy',
    parts: [
      'We handle your personal information with care. We use it only for what you have agreed to, and protect it against loss, misuse and access by others.',
    ],
  },
];

/**
 * The two texts frame the table of levels. The turnaround time named in the second is a column
 * there, with 30 days for the first level and 21 for the second; those figures are kept in the
 * info screen, so a change of terms may touch both places.
 */
export const escalation = {
  before: 'If your request has not been resolved to your satisfaction, you may take it to the next level:',
  after:
    'You get a final response within the turnaround time. Should it take longer, we tell you why, and by when you can expect it.',
};
