/*
 * Describes a set of mostly fixed pages as plain data: each entry of the exported table is keyed
 * by a path name and lists blocks, footer buttons and the sheets that buttons open. The small
 * builders above the table turn short arguments into blocks and fields, and the table puts them
 * together. All of this runs once, when the module loads, so a builder or shared block has to
 * stand above the first constant that uses it. Several blocks are one object used in more than one
 * place. Clicks lead on through handlers that call `go` only when they are run.
 */
import { go } from '../../core/address';
import { leaveApp, openOutside } from '../../core/device/browser';
import type { Field } from '../../core/form/field';
import { ask } from '../../core/http/ask';
import { type PathName, paths } from '../../core/paths';
import { getProducts } from '../../core/requests/catalogue';
import { whatsAppLink } from '../../core/text/mobile';
import type { Block, PageRow, PageSheet, StaticPageData } from './blocks';

/**
 * Gives a handler instead of going at once: without the inner function, building the table would
 * already navigate. `go` gets no options here, so it adds a history entry and a step back returns
 * to the page. The path is used as it stands, so a placeholder in it has to be filled in first, as
 * `lenderRow` does.
 */
const to = (path: string) => () => go(path);

/**
 * `more` is spread last, so a key in it wins even over `kind` or `label`. Left out, it adds
 * nothing.
 */
const text = (name: string, label: string, more?: Partial<Field>): Field => ({ name, kind: 'text', label, ...more });

/** A choice whose first option is chosen. */
const select = (name: string, label: string, ...values: string[]): Field => ({
  name,
  kind: 'select',
  label,
  options: values.map(value => ({ id: value, value })),
  // Gives an id, which works because each option's id is its own text. The values of one select
  // must therefore differ. With 'All', 'Online', 'Offline' it gives 'All'; with no values at all
  // it gives undefined beside an empty list of options.
  start: () => values[0],
});

/**
 * One object stands in three sheets. `as const` makes it read-only for the compiler, so a direct
 * write that would change all three doesn't compile.
 */
const cancel = { title: 'Cancel', closes: true } as const;

/**
 * The parameter hides the field builder `text` in here: the last `text` is the string that was
 * passed.
 */
const heading = (text: string): Block => ({ kind: 'text', look: 'heading', text });

/**
 * The labels are the keys of an object, so a label given twice keeps only its last value. Rows
 * follow the order in which the keys are written, except that keys that are whole numbers would
 * come first. `{ City: 'Pune', LAN: '60021884' }` gives a City row, then a LAN row.
 */
const facts = (values: Record<string, string>): Block => ({
  kind: 'facts',
  rows: Object.entries(values).map(([label, value]) => ({ label, value })),
});

/**
 * Without `onClick` the rows hold undefined there, as on productDetailMock; productLendersMock
 * passes a handler, and all three rows then share it.
 */
const homeLoans = (note: string, onClick?: () => void): Block => {
  // The same object is listed three times, so a change to one row is a change to all, and only
  // their position tells them apart.
  const row = { name: 'SBI Home Loans', note, onClick };
  return { kind: 'rows', rows: [row, row, row] };
};

/**
 * Appears twice on productDetailMock: spread among the page's own blocks and again inside the
 * 'more' block. An edit here changes both.
 */
const eligibility: Block[] = [
  heading('Eligibility Factors'),
  {
    kind: 'text',
    text: 'Income, age, credit score, running loans and the value of the house decide how much a customer can borrow and for how long. A second applicant with an income of their own raises the amount.',
  },
];

/**
 * The labels are only for the reader: position decides. Swapping the two booleans still compiles
 * and gives a lender the wrong note and frame.
 */
type Lender = [name: string, rate: number, online: boolean, recommended: boolean];

/**
 * Makes nine lenders: four written out and five equal ones. The return type on the callback has
 * the compiler check each of the five as a tuple, not as a loose array of mixed values.
 */
const lenders: Lender[] = [
  ['SBI', 9.5, true, false],
  ['Kotak Bank', 8.5, false, true],
  ['HDFC Bank', 8.5, true, true],
  ['Canara Bank', 8.5, true, false],
  ...Array.from({ length: 5 }, (): Lender => ['Canara Bank', 8.5, false, false]),
];

/**
 * `filter(Boolean)` drops the flags that are false, so no stray word or space gets into `frame`.
 * HDFC Bank gives 'Online . 8.5% p.a' and 'online recommended', Kotak Bank gives 'Offline . 8.5%
 * p.a' and 'recommended', and a lender with neither flag gets an empty frame. The address is
 * filled in when the row is built and is the same for every lender.
 */
const lenderRow = ([name, rate, online, recommended]: Lender): PageRow => ({
  name,
  note: `${online ? 'Online' : 'Offline'} . ${rate}% p.a`,
  frame: [online && 'online', recommended && 'recommended'].filter(Boolean).join(' '),
  onClick: to(paths.lenderInfoMock.replace(':bankname', 'sbi-bank')),
});

/**
 * Opened by 'Mark as Closed' on lenderInfoMock. 'Select Reason' is passed twice on purpose of
 * position: first as the label, then as the first option, which makes the prompt the starting
 * value. With one of them dropped, the form would start at 'Rate of Interest'.
 */
const closing: PageSheet = {
  blocks: [
    heading('Are you sure you want to mark lender/s as closed?'),
    {
      kind: 'form',
      fields: [
        select(
          'reason',
          'Select Reason',
          'Select Reason',
          'Rate of Interest',
          'Loan Amount',
          'Requirement already met',
          'Picked up by another DSA',
          'Already Applied',
        ),
        { name: 'comment', kind: 'textarea', label: 'Add Comment', maxLength: 300 },
      ],
    },
  ],
  buttons: [cancel, { title: 'Confirm' }],
};

/**
 * The facts are a bare list without labels, so their order carries the meaning. `amount` comes
 * without its currency sign, which is added here: '42,00,000' becomes 'Loan Amount ₹ 42,00,000'.
 * `disbursed` is shown as passed, so it brings its own wording. Every card leads to the same path,
 * which says nothing about the card that was tapped.
 */
const earning = (number: string, name: string, amount: string, disbursed: string, payout: [string, string]): Block => ({
  kind: 'earning',
  number,
  name,
  facts: ['Home Loan', 'Pune', 'HDFC Bank', `Loan Amount ₹ ${amount}`, disbursed],
  foot: payout,
  onClick: to(paths.earningDetail),
});

/**
 * Used by all four tabs of myEarnings: 'Loans' spreads the cards after its own blocks, while the
 * other three hold this very array as their whole content. Changing the array in place would
 * change those three together.
 */
const earnings = [
  earning('L4821 · A7710 · LAN 60021884', 'Sunil Wagle', '42,00,000', 'Last Disbursal on 12 Jul 2023', [
    'Payout · 18 Jul 2023, 04:30 pm',
    '₹ 21,000',
  ]),
  earning('L4790 · A7688 · LAN 60021502', 'Meghna Dutta', '28,50,000', 'Last Disbursed on 05 Jul 2023', [
    'Payout · 11 Jul 2023, 11:15 am',
    '₹ 14,250',
  ]),
];

/**
 * Shared by myEarnings and earningDetail. `chosen` names a chip by its text, so a renamed chip
 * needs the same change there.
 */
const earningChips: Block = { kind: 'chips', chips: ['Earnings', 'Disbursal'], chosen: 'Earnings' };

/**
 * Built once and placed in each fold that `customerPart` makes. `facts` takes only strings, so
 * digit grouping and currency signs are written by hand.
 */
const customer = facts({
  PAN: 'BKTPW2207M',
  'Name As Aadhar Card': 'Sunil Wagle',
  Pincode: '411001',
  'Date of Birth': '14 Aug 1984',
  Email: 'sunil.wagle@example.in',
  'Loan Amount': '₹ 1,50,00,000',
});

/**
 * The group name is set here alone, which keeps the four folds of applicationPreviewMock in one
 * group.
 */
const customerPart = (title: string): Block => ({ kind: 'fold', group: 'application', title, blocks: [customer] });

/**
 * Date and time are the same for each event, so the order on the page comes only from the order in
 * the list. An empty author still fills the third place of `made`, and a tag left out stays
 * undefined.
 */
const event = (title: string, author: string, tag?: string): Block => ({
  kind: 'event',
  title,
  made: ['12 Feb 2023', '08:45 pm', author],
  tag,
});

/**
 * Takes the blocks as separate arguments: lenderInfoMock passes two uploads, commonInfoMock one.
 * It sets no `open`, unlike the 'Section 1' folds beside it.
 */
const documents = (...blocks: Block[]): Block => ({ kind: 'fold', title: 'Upload Documents', blocks });

/** Pages that show how something will look: nothing on them comes from the servers or goes there. */
export const staticPages: Partial<Record<PathName, StaticPageData>> = {
  productDetailMock: {
    back: 'arrow',
    blocks: [
      { kind: 'text', look: 'title', text: 'Home Loan' },
      { kind: 'text', text: 'that make you feel home, starting at 8.35% p.a' },
      { kind: 'rows', rows: [{ name: 'Financial Tools', icon: 'info', onClick: to(paths.calculatorsMock) }] },
      {
        kind: 'text',
        look: 'heading',
        text: 'All Lenders',
        link: { title: 'View All', onClick: to(paths.productLendersMock) },
      },
      homeLoans('Interest Rate 11% to 15%'),
      heading('Eligibility'),
      { kind: 'chips', chips: ['Eligibility Factors', 'Documents Required', 'Documents Required'] },
      ...eligibility,
      { kind: 'more', blocks: eligibility },
    ],
  },
  productLendersMock: {
    title: 'All Lenders',
    back: 'arrow',
    // Wrapped in a function so that the request waits for the page to be entered instead of
    // starting when the module loads. The blocks below are fixed and don't depend on the reply.
    onEnter: () => ask(getProducts, { loader: false }),
    blocks: [
      { kind: 'text', text: 'Please enter your pincode to check availability of banks in your city' },
      { kind: 'form', fields: [text('pincode', 'Pincode')] },
      homeLoans('Interest Rate 11% to 15%', to(paths.lenderProductDetail)),
    ],
  },
  calculatorsMock: {
    title: 'Calculators',
    back: 'arrow',
    blocks: [
      { kind: 'chips', chips: ['EMI Calculator', 'Eligibility Calculator', 'Balance Transfer Calculator'] },
      { kind: 'slider', title: 'Loan Amounts', unit: '₹', min: 1, max: 10_000_000 },
      { kind: 'slider', title: 'Interest Rate', unit: '%', min: 4, max: 24, ticks: true },
      { kind: 'slider', title: 'Tenure', unit: 'Yrs', min: 5, max: 30, ticks: true },
      facts({ 'Loan EMI': '₹ 12,133 per month', 'Total Payable Amount': '₹ 14,55,931' }),
      facts({ 'Principal Amount': '₹ 10,00,000', 'Interest Amount': '₹ 4,55,931' }),
    ],
  },
  principalPartnerInfoMock: {
    title: 'Principal Partner Info',
    back: 'arrow',
    blocks: [
      { kind: 'form', fields: [select('mode', 'Select', 'All', 'Online', 'Offline')] },
      { kind: 'rows', rows: lenders.map(lenderRow) },
    ],
    footer: [
      { title: 'Continue Later', fill: 'outline' },
      { title: 'Bulk Status Update', onClick: to(paths.commonInfoMock) },
    ],
  },
  lenderInfoMock: {
    title: 'SBI Bank',
    back: 'arrow',
    blocks: [
      {
        kind: 'fold',
        title: 'Section 1',
        open: true,
        blocks: [
          {
            kind: 'form',
            fields: [
              select('rm', 'Select RM', 'Select RM'),
              ...[1, 2, 3, 4].map(at => text(`field${at}`, `Label Name ${at}`, { look: 'uppercase' })),
            ],
          },
        ],
      },
      documents(
        { kind: 'upload', caption: 'Document Name', title: 'Upload Document Name' },
        { kind: 'upload', caption: 'Document Name', title: 'Upload Document Name' },
      ),
    ],
    footer: [
      { title: 'Mark as Closed', fill: 'outline', opens: closing },
      { title: 'Proceed', onClick: to(paths.allLenders) },
    ],
  },
  commonInfoMock: {
    title: 'Comman Info',
    back: 'arrow',
    blocks: [
      {
        kind: 'fold',
        title: 'Section 1',
        open: true,
        blocks: [{ kind: 'form', fields: [1, 2, 3, 4, 5].map(at => text(`field${at}`, 'Floating Label')) }],
      },
      documents({ kind: 'upload', caption: 'Document 1', title: 'Upload Document', chooses: true }),
    ],
    footer: [
      { title: 'Continue Later', fill: 'outline' },
      { title: 'Proceed', onClick: to(paths.principalPartnerInfoMock) },
    ],
  },
  myEarnings: {
    title: 'My Earnings',
    back: 'arrow',
    leave: to(paths.home),
    icon: 'download',
    blocks: [
      {
        kind: 'tabs',
        tabs: [
          {
            title: 'Loans',
            blocks: [
              earningChips,
              facts({ 'Total Earnings': '₹2300000' }),
              { kind: 'search', placeholder: 'Search Lead by “Name”' },
              ...earnings,
            ],
          },
          ...['Insurance', 'Card', 'Real Estate'].map(title => ({ title, blocks: earnings })),
        ],
      },
    ],
  },
  earningDetail: {
    back: 'arrow',
    blocks: [
      { kind: 'person', name: 'Sunil Wagle', lines: ['L4821 · A7710'] },
      { kind: 'buttons', buttons: [{ title: 'See Detail Profile', fill: 'outline', icon: 'info' }] },
      facts({
        'Home Loan': 'Buy ready to occupy home',
        City: 'Pune',
        Bank: 'HDFC Bank',
        'Bank App No': '7710244',
        LAN: '60021884',
        'Loan Amount': '₹ 42,00,000',
        'Last Disbursal on': '12 Jul 2023',
      }),
      {
        kind: 'buttons',
        buttons: [
          { title: 'Call', fill: 'outline', icon: 'phone', onClick: () => leaveApp('tel:+91') },
          { title: 'WhatsApp', fill: 'outline', icon: 'whatsApp', onClick: () => openOutside(whatsAppLink('')) },
          { title: '', fill: 'outline', icon: 'more' },
        ],
      },
      earningChips,
      facts({ 'Sanctioned Amount': '₹ 15000000' }),
      heading('Timeline'),
      {
        kind: 'rows',
        rows: [
          { name: 'Payout3', note: '18 Jul 2023, 04:30 pm', value: '₹ 50,000' },
          { name: 'Payout3', note: '11 Jul 2023, 11:15 am', value: '₹ 50,000' },
        ],
      },
    ],
  },
  applicationPreviewMock: {
    onDashboard: true,
    blocks: [
      {
        kind: 'person',
        name: 'Sunil Wagle',
        lines: [],
        facts: [
          ['Applied for', 'Home loan'],
          ['Loan Amount', '₹ 1,50,00,000'],
          ['Mobile No.', '9822004417'],
        ],
      },
      customerPart('Basic Info'),
      customerPart('Professional Info'),
      heading('Lenders Info'),
      customerPart('Comman Info'),
      customerPart('SBI Bank'),
    ],
  },
  activityMock: {
    title: 'Activity',
    back: 'cross',
    blocks: [
      event('Application Submitted to ICICI Bank', 'By Neha Sharma', 'A7710'),
      event('Application Submitted to SBI Bank', '', 'A7710'),
      event('Schedule a Call', 'By Neha Sharma'),
      event('Bureau Report Generated', 'By Neha Sharma', 'Bureau Stage'),
      event('Lead Created', 'By Neha Sharma', 'L4821'),
    ],
  },
  disbursementDetailsMock: {
    title: 'Disbursement Details',
    back: 'arrow',
    blocks: [
      facts({ 'Sanctioned Amount': '₹ 50,00,000', 'Total Amount Disbursed': '₹ 50,00,000' }),
      facts({ 'Bank Application No.': '7710244' }),
      {
        kind: 'rows',
        rows: [
          { name: 'Final Disbursement', note: '27 Feb 2023', value: '₹ 49,50,000' },
          { name: 'Disbursement 1', note: '12 Feb 2023', value: '₹ 50,000' },
        ],
      },
      {
        kind: 'buttons',
        buttons: [
          { title: 'Go to Details', fill: 'outline', onClick: to(paths.leadDetails) },
          {
            title: 'Add Disbursement',
            icon: 'plus',
            opens: {
              fromBelow: true,
              blocks: [
                {
                  kind: 'form',
                  fields: [
                    text('amount', 'Disbursal Amount'),
                    text('date', 'Disbursal Date'),
                    {
                      name: 'type',
                      kind: 'radio',
                      label: 'Is this your final or partial disbursement?',
                      options: ['Partial', 'Final'].map(value => ({ id: value, value })),
                      // Has to be the id of one of the options above. It picks the second one,
                      // whereas `select` would start at the first.
                      start: () => 'Final',
                    },
                  ],
                },
              ],
              buttons: [cancel, { title: 'Submit', closes: true, ends: true }],
            },
          },
        ],
      },
    ],
  },
  lenderPortalMock: {
    title: 'HDFC Bank',
    blocks: [
      { kind: 'text', text: 'Continue Application on the Principal Partner’s Official Portal' },
      { kind: 'buttons', buttons: [{ title: 'Visit Site' }] },
    ],
    footer: [
      { title: 'Mark as Closed', fill: 'outline' },
      {
        title: 'Mark as Login',
        opens: {
          blocks: [
            {
              kind: 'text',
              text: 'By clicking on mark as login, we are considering that you have filled the application for this lender.',
            },
          ],
          buttons: [cancel, { title: 'Confirm', closes: true }],
        },
      },
    ],
  },
};
