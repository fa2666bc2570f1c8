/*
 * Builds the two consent notices as HTML text: one for the loan that was asked for, one for
 * further offers. Each is a title, an introduction and a row of sections, which are numbered by
 * their place. Sections and sentences that both notices need are written once, so a change to them
 * alters both. The contact data comes from the settings and is read once, when the module loads,
 * so the settings must be ready by then.
 */
import { settings } from '../../core/settings';
import { escapeHtml } from '../../core/text/words';

/** The number of the box that a notice belongs to. The fifth notice comes from the server, in several languages. */
export type NoticeId = 1 | 2 | 5;

/**
 * A text becomes a paragraph, a list of texts becomes a lettered list.
 */
type Part = string | readonly string[];

const title = '<h2>NOTICE AND REQUEST FOR CONSENT</h2>';

/**
 * A plain ordered list counts in figures, so the letters have to come from the styles of the page.
 */
const lettered = (items: readonly string[]) => `<ol>${items.map(item => `<li>${item}</li>`).join('')}</ol>`;

/**
 * Numbers follow from the order alone: the withdrawal section is number 4 in the loan notice and
 * number 5 in the offers notice, which has one section more before it. Texts that refer to a
 * section by number would go wrong as soon as one is added.
 */
const numbered = (sections: readonly (readonly [heading: string, ...parts: Part[]])[]) =>
  sections
    .map(([heading, ...parts], at) => {
      // Texts go in as markup, which lets them carry bold type and links. Anything from outside
      // must therefore be escaped before it becomes part of a section, as the settings below are.
      const content = parts.map(part => (typeof part === 'string' ? `<p>${part}</p>` : lettered(part)));
      return `<h3>${at + 1}. ${heading}</h3>${content.join('')}`;
    })
    .join('');

/**
 * A setting that is absent becomes an empty text, so that the notice doesn't print "undefined".
 */
const officer = escapeHtml(settings.HDFC_PRIVACY_OFFICER ?? '');
/**
 * Used twice in the grievances section, as the target of the link and as its words.
 */
const mail = escapeHtml(settings.HDFC_PRIVACY_EMAIL ?? '');
/**
 * Without an address the words stay as plain text, so no link leads nowhere.
 */
const privacyPolicy = settings.HDFC_PRIVACY_URL
  ? `<a href="${escapeHtml(settings.HDFC_PRIVACY_URL)}">Privacy Policy</a>`
  : 'Privacy Policy';

/**
 * The constant type keeps the heading apart as the first entry. As an ordinary array of strings
 * this would not fit what the numbering function takes.
 */
const withdrawal = [
  'Withdrawal of consent',
  'You may withdraw your consent at any time, in the way in which you gave it or by writing to the Bank at the address below.',
  'What was done with your Personal Data before you withdrew your consent stays lawful. The Bank may go on to keep and use it where the law asks for that.',
  'Without your consent the Bank may be unable to offer or to continue a product or service that depends on it.',
] as const;

/**
 * Its last entry is one paragraph with line breaks, not a list. It uses the officer and the mail
 * address, so it has to stand below them.
 */
const grievances = [
  'Grievances',
  'You have the right to raise any concern about the way in which your Personal Data is handled, and to have it answered.',
  `<b>Contact information of the Data Protection Officer</b><br>${officer}<br><a href="mailto:${mail}">${mail}</a>`,
] as const;

/**
 * Shows how kinds of parts mix: the sentence, the list of what is confirmed and the closing line
 * come out in just this order. Both notices end with it, so each of its points must hold for the
 * loan as well as for the offers.
 */
const acknowledgement = [
  'Acknowledgement',
  'By ticking the box you agree to this notice, and confirm that:',
  [
    'you have read and understood it;',
    'you give your consent freely;',
    'the data that you give is and will be accurate;',
    'the Bank may process your Personal Data without your consent where the law allows it.',
  ],
  `More about how the Bank handles Personal Data is in its ${privacyPolicy}.`,
] as const;

/**
 * Follows the list of data categories in both notices, as a paragraph of its own.
 */
const sources =
  '<em>The Bank receives this data from you, from those who act for you, from credit information companies, from public sources and from those whom you have allowed to share it.</em>';
/**
 * Follows the list of purposes in both notices.
 */
const processors =
  '<em>The Bank may carry out these purposes itself or have them carried out by those who work for it under contract.</em>';

/** The notice for the loan that the customer has asked for. */
export const loanNotice = (loan: string) =>
  `${title}<p>HDFC Bank Limited (the <b>Bank</b>) respects your privacy and takes care of the data that you entrust to it.</p>
<p>This notice is about the data that tells of you (<b>Personal Data</b>) and that the Bank needs for the ${loan} that you have asked for (the <b>Requested Product</b>).</p>${numbered(
    [
      [
        'Categories of Personal Data',
        [
          'identity and contact data, such as your name, date of birth, addresses, mobile number and e-mail address;',
          'financial data, such as your income, accounts, loans and credit history;',
          'data on your online activity, such as your device, its address and how you use the Bank’s pages;',
          'correspondence and interactions with the Bank;',
          'data derived from all of these.',
        ],
        sources,
      ],
      [
        'Purposes of processing',
        [
          'to fulfil duties under laws and regulations;',
          'to find out whether you are eligible for the Requested Product;',
          'to sanction and provide it;',
          'to monitor it while it lasts;',
          'to collect repayments and recover what is due;',
          'to bring or defend legal proceedings;',
          'to serve you and to communicate with you;',
          'to prevent fraud and default.',
        ],
        processors,
      ],
      [
        'Data sharing',
        'The Bank may share your Personal Data for these purposes with its service providers, credit information companies, regulators, courts and authorities, and with others where the law asks for it.',
      ],
      withdrawal,
      grievances,
      acknowledgement,
    ],
  )}`;

/** The notice for all else that the bank would like to offer. */
export const offersNotice = `${title}<p>HDFC Bank Limited (the <b>Bank</b>) respects your privacy and takes care of the data that you entrust to it.</p>
<p>This notice is about the data that tells of you (<b>Personal Data</b>) and that the Bank would like to use to offer you further products and services (<b>Other Products</b>).</p>${numbered(
  [
    [
      'What Other Products are',
      [
        'products and services of the Bank;',
        'those of its affiliates;',
        'those of others that the Bank distributes or refers to.',
      ],
    ],
    [
      'Categories of Personal Data',
      [
        'identity and contact data, biometric data included;',
        'financial data;',
        'data on your online activity;',
        'correspondence and interactions with the Bank;',
        'data derived from all of these;',
        'data about others that you give;',
        'data that others give about you.',
      ],
      sources,
    ],
    [
      'Purposes of processing',
      [
        'to fulfil duties under laws and regulations;',
        'to derive further data;',
        'to contact you;',
        'to analyse data, also by automated means;',
        'to offer and sell Other Products to you through all channels.',
      ],
      processors,
    ],
    [
      'Data sharing',
      'The Bank may share your Personal Data for these purposes with its affiliates, its partners, those whose products it distributes, its service providers, credit information companies, and regulators and authorities.',
      'These recipients may have notices of their own, which say how they handle your Personal Data.',
    ],
    withdrawal,
    grievances,
    acknowledgement,
  ],
)}`;
