/*
 * Parses the app's source files and fails for texts that would reach the screen without Hindi.
 * `textsIn` walks a syntax tree and yields texts together with their place, `saidBy` spells out
 * what a literal or a template can say, and `isKnown` looks the result up in the tables. A text
 * that is neither bare nor in `t` passes if it has Hindi, since it may be translated elsewhere,
 * but a bare one fails even then; the two lists of exceptions let the rest stay English. The
 * second test checks the tables themselves for keys that occur twice.
 */
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { parseSync } from 'vite';
import { expect, test } from 'vitest';
import { lenders } from '../tables/lenders';
import { texts } from './hindi';
import { changeLanguage, t } from './text';

/** Files whose texts stay English, and why. */
const englishFiles: Record<string, string> = {
  'src/app/kit/': 'only developers read them',
  'src/home/OcrTestScreen.tsx': 'only developers read them',
  'src/testFields.ts': 'only developers read them',
  'src/auth/signInReports.ts': 'they go to the statistics',
  'src/core/payments/checkout.ts': 'they go to the payment service',
  'src/core/user/shareApp.ts': 'they go to people whose language nobody knows',
  'src/bureau/consentPage/': 'a page without the app, for people whose language nobody knows',
  'src/core/text/': 'the tables themselves',
  'src/kyc/agreement/terms.ts': 'who agrees to it agrees to these very words',
  'src/lenders/hdfc/ChargesStep.tsx': 'who agrees to it agrees to these very words',
  'src/lenders/hdfc/TermsStep.tsx': 'who agrees to it agrees to these very words',
  'src/lenders/hdfc/charges.tsx': 'who agrees to it agrees to these very words',
  'src/lenders/hdfc/notices.ts': 'who agrees to it agrees to these very words',
};

/** Single texts that stay English, and why. */
const englishTexts: Record<string, readonly (string | RegExp)[]> = {
  'names of firms, places and people': [
    ...lenders.map(({ name }) => name),
    ...['Canara Bank', 'Kotak Bank', 'Punjab Housing Finance Ltd.', 'SBI Bank'],
    ...['Cibil', 'English', 'Equifax', 'Facebook', 'Instagram', 'Twitter', 'Vantisel'],
    ...['Meghna Dutta', 'Pune', 'Sunil Wagle'],
  ],
  'what servers, files and programs call it': [
    ...['Bearer …', 'Cache', 'Data', 'Dma', 'Lead', 'Statement', 'Test', 'Url'],
    ...['Basic DMA', 'COPS Executive', 'DMA Coordinator', 'DMA UnderLink'],
    ...['Individual Individual', 'Individual Corporate', 'Corporate Individual', 'Limited Liability Partnership(LLP)'],
    ...['Banking Program', 'Income Program', 'Regular ITR', 'SE Prime', 'Salaried Prime'],
    ...['Non-Home Loan', 'Non-Home Loans (Resident Indian)', /^b strong i em /],
  ],
  'parts of texts that have their Hindi as a whole': ['First', 'Last'],
  'who agrees to it agrees to these very words': [/^I (accept|hereby|understand)/],
  'dates of examples': [/^(Payout · )?\d\d \w{3} \d{4}/, '08:45 pm'],
  'the slogan in English letters, which other languages don’t show': ['Partner', 'Your Trusted Loan Partner'],
  'the same in every language, so that staff and help desk mean the same thing': [
    ...['Control Number', 'Get Status', 'Need Professional Email ID.', 'Rejection Reason :', 'Update Status'],
    ...['Total Rows Count :', 'Total Error Rows Count :'],
  ],
  'for customers who come by a link and have chosen no language': [
    'It seems that the link you were trying to access has expired.',
    'For further assistance, please reach out to the Pelto support team.',
  ],
};

interface Node {
  type: string;
  [key: string]: unknown;
}

/** "bare": nothing translates it, since it stands between tags or in a plain element. "asked": in `t('…')`. */
type Place = 'bare' | 'asked' | undefined;

/**
 * Takes whatever a field of the tree holds: null, plain strings and arrays have no `type` text and
 * so are no nodes.
 */
const isNode = (value: unknown): value is Node => typeof (value as Node | null)?.type === 'string';
const nameOf = (node: unknown) => (node as Node | undefined)?.name as string | undefined;

/** Imports, types, what is compared, looks, and what only a console or a report shows. */
const isUnseen = ({ type, operator, name, callee }: Node) =>
  /^(Import|ExportAll|TS(?!As|Satisfies|NonNull)|NewExpression|SwitchCase)/.test(type) ||
  /^[!=]==$/.test(String(operator)) ||
  (type === 'JSXAttribute' && /^(className|fontFamily)$/.test(String(nameOf(name)))) ||
  (type === 'CallExpression' && nameOf((callee as Node).object) === 'console');

/** What a literal or a template may say, with "…" for what is put in. */
function saidBy(node: Node): string[] {
  const { type, value, quasis, expressions, consequent, alternate } = node;
  if (type === 'ConditionalExpression') return [consequent, alternate].flatMap(one => saidBy(one as Node));
  if (type === 'JSXText') return [String(value).replace(/\s+/g, ' ').trim()];
  if (type === 'Literal') return [typeof value === 'string' ? value : '…'];
  if (type !== 'TemplateLiteral') return ['…'];
  // A template has one more fixed piece than it has expressions, so with the first taken off,
  // `fixed[at]` is what follows `expressions[at]`.
  const [first = '', ...fixed] = (quasis as { value: { cooked: string } }[]).map(part => part.value.cooked);
  // Multiplies the variants: `${a ? 'x' : 'y'} of ${n}` starts as '', grows to 'x of ' and 'y of
  // ', and ends as 'x of …' and 'y of …'.
  return fixed.reduce(
    (said, part, at) => said.flatMap(text => saidBy((expressions as Node[])[at] as Node).map(put => text + put + part)),
    [first],
  );
}

/** Names, keys and classes have no blank, or no capital letter, or are short. */
const isText = (text: string) =>
  text.trim().includes(' ')
    ? /(^|[^\w'./-])[A-Z][a-z]/.test(text) || /^(… [a-z]+ [a-z]|₹?\d\S* [a-z]{2}|[a-z]+,?( [a-z]+,?){5})/.test(text)
    : /^[A-Z][a-z]+[.:*!]*$/.test(text);

const shownAttribute = /^(alt|aria-label|placeholder|title)$/;

/** Components that translate what stands between their tags. */
const translating = ['ShareNote', 'StatusPill'];

/**
 * Hands a place down the tree. A condition's branches inherit it, so both texts in t(ok ? 'Yes' :
 * 'No') are asked; another call or an arrow function ends it, because what becomes of the texts in
 * there cannot be told from here.
 */
const placeBelow = ({ type, callee }: Node, place: Place): Place => {
  if (type === 'CallExpression') return nameOf(callee) === 't' ? 'asked' : undefined;
  return type === 'ArrowFunctionExpression' ? undefined : place;
};

function* textsIn(node: unknown, place?: Place): Generator<{ text: string; place: Place }> {
  // An array ends at the next line, after its members, as it is no node itself.
  if (Array.isArray(node)) for (const one of node) yield* textsIn(one, place);
  if (!isNode(node) || isUnseen(node)) return;
  const { type, ...parts } = node;
  // Inside `t` any text with a small letter counts, even one that `isText` would take for a key,
  // because there it is certainly meant to be looked up.
  if (/^(Literal|JSXText|TemplateLiteral)$/.test(type))
    for (const text of saidBy(node))
      if (isText(text) || (place === 'asked' && /[a-z]/.test(text))) yield { text, place };

  if (type === 'JSXElement') {
    const { name, attributes } = node.openingElement as Node;
    const tag = String(nameOf(name));
    for (const attribute of attributes as Node[]) {
      // A small first letter marks a plain element, which shows these attributes as they are; a
      // component may translate what it is given, so its texts only need to have Hindi.
      const isShown = /^[a-z]/.test(tag) && shownAttribute.test(String(nameOf(attribute.name)));
      yield* textsIn(attribute, isShown ? 'bare' : undefined);
    }
    // Text between tags counts as shown just as it stands, in a component's tags too, unless the
    // component is listed as translating.
    yield* textsIn(node.children, translating.includes(tag) ? undefined : 'bare');
  } else if (type === 'TemplateLiteral') {
    // What a template's conditions choose from was said with it.
    for (const put of node.expressions as Node[]) yield* textsIn(put.type === 'ConditionalExpression' ? put.test : put);
  } else for (const part of Object.values(parts)) yield* textsIn(part, placeBelow(node, place));
}

/** A text with a name that has its Hindi, a number, or a star, wherever something is put in. */
const filled = (text: string): string[] =>
  text.includes('…') ? ['PAN', '5', ' *'].flatMap(put => filled(text.replace('…', put))) : [text];

/**
 * Being a key is enough, even if the Hindi equals it; otherwise `t` has to change at least one of
 * the filled forms.
 */
const isKnown = (text: string) => text in texts || filled(text).some(one => t(one) !== one);

/**
 * The text is compared with '…' still in place, so a template is excused in that form, as 'Bearer
 * …' is.
 */
const isEnglish = (text: string) =>
  Object.values(englishTexts)
    .flat()
    .some(one => (typeof one === 'string' ? one === text : one.test(text)));

/** Where the Hindi of a file's texts belongs: with its room's, else with what several rooms say. */
function tableFor(file: string) {
  // 'src/kyc/agreement/x.tsx' gives 'kyc' and so 'hindi/kyc.ts'. Only the failure message uses the
  // result.
  const own = `src/core/text/hindi/${file.split('/')[1]}.ts`;
  return existsSync(own) ? own : 'src/core/text/hindi/common.ts';
}

test('every text that the app shows has its Hindi', async () => {
  // `t` answers in the current language, and `isKnown` relies on its giving Hindi.
  await changeLanguage('hi');
  const files = readdirSync('src', { recursive: true, encoding: 'utf8' })
    .map(file => join('src', file))
    .filter(file => /(?<!\.test)\.tsx?$/.test(file))
    .filter(file => !Object.keys(englishFiles).some(path => file.startsWith(path)));
  const found = files.flatMap(file =>
    [...textsIn(parseSync(file, readFileSync(file, 'utf8')).program)].map(one => ({ ...one, file })),
  );
  // Without this, a walk that finds next to nothing, say after the parser names its nodes
  // differently, would pass as a success.
  expect(found.length).toBeGreaterThan(3000);
  const wrong = found.filter(({ text, place }) => (place === 'bare' || !isKnown(text)) && !isEnglish(text));
  expect(
    wrong.map(({ text, place, file }) =>
      place === 'bare'
        ? `"${text}" in ${file} is not in t('…')`
        : `"${text}" in ${file} has no Hindi in ${tableFor(file)}`,
    ),
    'Where a text stays English on purpose, englishTexts above says why',
  ).toEqual([]);
});

test('no text has its Hindi twice: one of them would never be read', async () => {
  const files = readdirSync('src/core/text/hindi').filter(file => file !== 'index.ts');
  const tables = await Promise.all(files.map(file => import(`./hindi/${file.replace('.ts', '')}.ts`)));
  // Each export of a table file is read as a table, so the keys of any other object exported there
  // would count as texts.
  const keys = tables.flatMap(table => Object.values<object>(table).flatMap(Object.keys));
  expect(keys.filter((key, at) => keys.indexOf(key) < at)).toEqual([]);
  // A table left out of `texts` makes the two counts differ.
  expect(keys.length).toBe(Object.keys(texts).length);
});
