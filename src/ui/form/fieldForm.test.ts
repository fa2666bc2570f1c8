/*
 * Runs the form of fieldForm through whole stories and checks what it then holds, sends and keeps
 * as typed. The tests mostly build a form from fields and a stored record, change it with put, and
 * then save it, fill it with another record or open it anew from what typing gave. Behind the
 * checks stand two sets of values, what the user sees and what the servers are known to hold: a
 * field counts as changed where they differ. Forms are built anew inside the tests, while loaded
 * options are shared through the options module.
 */
import { expect, test } from 'vitest';
import type { Values } from '../../core/base/values';
import { answered } from '../../core/form/answers';
import { pincodeFields } from '../../core/form/blocks/address';
import { texts } from '../../core/form/blocks/choice';
import type { Field } from '../../core/form/field';
import { askOptions, knownOptions, optionsKey } from '../../core/form/options';
import { matches, required } from '../../core/form/rules';
import { fieldForm, namesIn } from './fieldForm';

/**
 * The id carries the product that it was asked for, so product 8 gives '8-1' and a choice left
 * from product 7 can't pass for it.
 */
const types = async ({ product }: Values) => [{ id: `${product}-1`, value: 'First' }];

/**
 * Two dependencies matter below: type hangs on product, and part hangs on the kind of its own row,
 * not on that of other rows.
 */
const fields: Field[] = [
  { name: 'name', kind: 'text', label: 'Name', rules: [required('Name needed'), matches(/^[a-z]+$/i, 'Letters')] },
  { name: 'product', kind: 'select', label: 'Product' },
  {
    name: 'type',
    kind: 'select',
    label: 'Type',
    options: types,
    optionsBy: ['product'],
    // Sends the text of the chosen option in place of its id: '8-1' goes out as 'First'.
    send: (_, type) => type?.value,
  },
  {
    name: 'papers',
    kind: 'rows',
    label: 'Paper',
    row: [
      { name: 'kind', kind: 'select', label: 'Kind', rules: [required('Kind needed')] },
      { name: 'part', kind: 'select', label: 'Part', optionsBy: ['kind'] },
    ],
  },
];

const record = { name: 'Asha', product: 7, type: '7-1', papers: [{ kind: 'pan', part: 'front' }, { kind: 'gst' }] };

test('another choice takes back what depended on it, and does not yet call it wrong', async () => {
  // The field is left first, so that it would be told of errors; put must take that mark away when
  // it empties the field.
  const form = fieldForm(fields, record);
  form.leave('type');
  form.put({ product: 8 });
  expect(form.values.get()).toMatchObject({ product: 8, type: undefined });
  expect(form.isTold('type')).toBe(false);
  // The name leads to row 0, so only papers.0.part is taken back; the other row never had a part.
  form.put({ 'papers.0.kind': 'bank' });
  expect(form.values.get().papers).toEqual([
    { kind: 'bank', part: undefined },
    { kind: 'gst', part: undefined },
  ]);

  const type = fields[2] as Field;
  // Listens before asking, so that the answer can't come unheard.
  const arrived = new Promise<void>(tell => answered.subscribe(tell));
  askOptions(type, optionsKey(type, form.values.get()));
  await arrived;
  expect(knownOptions(type, form.values.get())).toEqual([{ id: '8-1', value: 'First' }]);
  form.put({ type: '8-1' });
  let sent: Values = {};
  await form.submit(values => {
    sent = values;
  });
  // The parts that hold undefined go out as empty strings.
  expect(sent).toMatchObject({
    type: 'First',
    papers: [
      { kind: 'bank', part: '' },
      { kind: 'gst', part: '' },
    ],
  });
});

test('a choice that its list has lost stays as it is stored, and goes where another answer brings another list', async () => {
  const lists: Record<string, string[]> = { job: ['Bank', 'School'], firm: ['Bank', 'Shop'] };
  const company: Field = {
    name: 'company',
    kind: 'select',
    label: 'Company',
    // The list follows from work without optionsBy, so put leaves company alone when work changes;
    // whether the choice still holds is settled only when values are sent.
    list: ({ work }) => String(work),
    options: async ({ list }) => texts(...(lists[String(list)] ?? [])),
  };
  // Both lists must be known beforehand, since a choice can be found missing only from a list that
  // has arrived.
  await Promise.all(Object.keys(lists).map(work => askOptions(company, optionsKey(company, { work }))));

  const saved = async (stored: string, ...changes: Values[]) => {
    const form = fieldForm([{ name: 'work', kind: 'select', label: 'Work' }, company], {
      work: 'job',
      company: stored,
    });
    for (const change of changes) form.put(change);
    const sent: unknown[] = [];
    // push gives the new length, which is above 0, so each save counts as done. The second one
    // starts from what the first has stored and must send the same.
    for (const _ of [1, 2]) await form.save(values => sent.push(values.company) > 0);
    return sent;
  };
  // 'Mill' is on neither list, but neither it nor work has changed since it was stored, so it is
  // sent as it is.
  expect(await saved('Mill')).toEqual(['Mill', 'Mill']);
  expect(await saved('Bank', { work: 'firm' })).toEqual(['Bank', 'Bank']);
  expect(await saved('School', { work: 'firm' })).toEqual(['', '']);
  // The form still holds 'School' while work is 'firm', so going back to 'job' finds it on its
  // list again.
  expect(await saved('School', { work: 'firm' }, { work: 'job' })).toEqual(['School', 'School']);
  // 'Shop' has replaced 'School' by then, and the list of 'job' doesn't have it.
  expect(await saved('School', { work: 'firm' }, { company: 'Shop' }, { work: 'job' })).toEqual(['', '']);

  // What a failed save has sent is nobody's answer yet.
  const form = fieldForm([{ name: 'work', kind: 'select', label: 'Work' }, company], {
    work: 'job',
    company: 'School',
  });
  form.put({ work: 'firm' });
  await form.save(() => false);
  form.put({ work: 'job' });
  expect(form.sent()).toEqual({ work: 'job', company: 'School' });
});

test('rows have errors of their own, which move up with them', () => {
  // A server may give anything for the rows.
  const form = fieldForm(fields, { name: 'Asha', papers: 'none' });
  expect(form.values.get().papers).toHaveLength(1);
  // Only the first row has a kind, so rows 1 and 2 are wrong, and just the last of them has been
  // left.
  form.put({ papers: [{ kind: 'pan' }, {}, {}] });
  expect(namesIn(form.errors())).toEqual(['papers.1.kind', 'papers.2.kind']);
  form.leave('papers.2.kind');
  form.removeRow('papers', 0);
  // Old row 2 is row 1 now and keeps its mark. Old row 1 is now row 0, just as wrong, but not told
  // since nobody has been at it.
  expect(namesIn(form.errors()).filter(form.isTold)).toEqual(['papers.1.kind']);
});

test('a late record fills what nobody has touched, and what a save has it tells when it is loaded again', async () => {
  const form = fieldForm(fields);
  form.put({ name: 'Savita', 'papers.0.kind': 'pan' });
  const late = { ...record, papers: undefined };
  form.fill(fields, late);
  expect(form.values.get()).toMatchObject({ name: 'Savita', product: 7, papers: [{ kind: 'pan' }] });
  const other = fieldForm(fields);
  other.put({ product: 8 });
  other.fill(fields, late);
  // The record's type '7-1' was chosen for product 7; beside the typed product 8 it is not taken
  // over.
  expect(other.values.get()).toMatchObject({ name: 'Asha', product: 8, type: undefined });
  // A save that gives false leaves the stored values as they were, so name and papers still count
  // as changed.
  expect(await form.save(async () => false)).toBe(false);
  expect(form.changed()).toEqual(['name', 'papers']);
  expect(await form.save(async () => true)).toBe(true);
  expect(form.typing()).toEqual({});

  // Other rules tell nothing of what was saved; a record that is loaded again does.
  form.fill([...fields], late);
  expect(form.values.get().name).toBe('Savita');
  form.fill(fields, { ...late });
  // A copy is another object, so its values are news even where they equal the first record's. The
  // saved 'Savita' is no longer a change and gives way.
  expect(form.values.get().name).toBe('Asha');
});

test('what was typed is there again, but for what has been stored since, or may only be read', () => {
  const first = fieldForm(fields, record);
  first.put({ name: 'Savita', product: 8, type: '8-1' });
  // Goes through JSON, as text that outlives the page would; entries that are undefined get lost
  // on the way and must not matter.
  const left = JSON.parse(JSON.stringify(first.typing()));
  const opened = (next: readonly Field[], stored?: Values) => fieldForm(next, stored, left).values.get();
  expect(opened(fields, record)).toMatchObject({ name: 'Savita', product: 8, type: '8-1' });
  // The name was typed over 'Asha', but 'Asha Rao' is stored now, so the stored one wins. The
  // product is still 7 there, so the typed 8 returns.
  expect(opened(fields, { ...record, name: 'Asha Rao' })).toMatchObject({ name: 'Asha Rao', product: 8 });
  // A type is one only of the product that it was chosen for.
  expect(opened(fields, { ...record, product: 9 })).toMatchObject({ name: 'Savita', product: 9, type: '7-1' });
  expect(
    opened(
      fields.map(field => ({ ...field, readOnly: true })),
      record,
    ),
  ).toMatchObject(record);

  // A file has another address each time.
  const file: Field = { name: 'file', kind: 'document', label: 'File' };
  const over = 'https://files/old.pdf?signed=1';
  const open = (stored: string) =>
    fieldForm([file], { file: stored }, { file: { typed: 'new.pdf', over } }).values.get().file;
  // The first is the same file as `over` but for host and query, so the typed one returns; the
  // second is another file and stays.
  expect(['files/old.pdf', 'files/newer.pdf'].map(open)).toEqual(['new.pdf', 'files/newer.pdf']);

  const late = fieldForm(fields, undefined, left);
  // Before a record comes, what was left must be handed on whole, or leaving the form early would
  // lose it.
  expect(late.typing()).toEqual(left);
  late.fill(fields, record);
  expect(late.values.get()).toMatchObject({ name: 'Savita', product: 8 });
  // What the user has taken back stays so.
  late.put({ name: 'Asha' });
  late.fill(fields, { ...record, product: 9 });
  expect(late.values.get()).toMatchObject({ name: 'Asha', product: 9, type: '7-1' });
});

test('what belongs together comes back together or not at all', () => {
  const goesWith = ['kind', 'paper'];
  const paper: Field[] = [
    { name: 'kind', kind: 'text', label: 'Kind', goesWith },
    { name: 'paper', kind: 'document', label: 'Paper', goesWith },
  ];
  const open = (stored: Values, left = {}) => fieldForm(paper, stored, left);
  const first = open({ kind: 'PAN', paper: 'pan.pdf?signed=1' });
  first.put({ kind: 'Passport', paper: 'passport.pdf' });
  const opened = (stored: Values) => open(stored, first.typing()).values.get();
  expect(opened({ kind: 'PAN', paper: 'pan.pdf?signed=2' })).toEqual({ kind: 'Passport', paper: 'passport.pdf' });
  const [otherKind, otherPaper] = [
    { kind: 'Voter ID', paper: 'pan.pdf' },
    { kind: 'PAN', paper: 'new.pdf' },
  ];
  // One stored value that differs from what was typed over is enough to drop both typed ones.
  expect([otherKind, otherPaper].map(opened)).toEqual([otherKind, otherPaper]);

  first.put({ paper: 'pan.pdf?signed=1' });
  // The paper is back at its stored file, so it comes with the newest address, signed=2, not with
  // the one that was put.
  expect(opened({ kind: 'PAN', paper: 'pan.pdf?signed=2' })).toEqual({ kind: 'Passport', paper: 'pan.pdf?signed=2' });
});

test('what a save left out still counts as typed', async () => {
  const form = fieldForm(fields, record);
  form.put({ name: 'R2', product: 8 });
  // Names in place of true mean that only these were saved. The save doesn't check the rules, so
  // 'R2' gets this far though it isn't all letters.
  expect(await form.save(async () => ['product', 'type'])).toBe(true);
  expect(form.changed()).toEqual(['name']);
});

test('what is typed during a save is still to be saved', async () => {
  const form = fieldForm(fields, record);
  form.put({ name: 'Asha' });
  await form.save(async () => {
    form.put({ name: 'Asha Rao' });
    return true;
  });
  form.fill(fields, { ...record, name: 'Asha' });
  expect(form.values.get().name).toBe('Asha Rao');
  // The stored side is the 'Asha' that was sent, not what the form held when the save ended.
  expect(form.typing()).toEqual({ name: { typed: 'Asha Rao', over: 'Asha' } });
});

test('what others have stored meanwhile is taken in before a save', () => {
  const code = pincodeFields('code', 'Pin Code');
  const asked = [...code, ...fields.slice(0, 1)];
  const pune = { code: '411001', city: 'Pune', state: 'Maharashtra', name: 'Asha' };
  const mumbai = { ...pune, code: '400001', city: 'Mumbai' };
  const after = (typed: Values, now: Values) => {
    const form = fieldForm(asked, pune);
    form.put(typed);
    form.catchUp(now);
    return form.values.get();
  };
  expect(after({ name: 'Savita' }, mumbai)).toEqual({ ...mumbai, name: 'Savita' });
  // A city is none for another pin code.
  expect(after({ code: '411002' }, mumbai)).toEqual(mumbai);
  // An empty record changes nothing, rather than emptying the fields.
  expect(after({ name: 'Savita' }, {})).toEqual({ ...pune, name: 'Savita' });
});

test('what a save has stored whose reply was lost takes nothing back', async () => {
  const form = fieldForm(fields.slice(0, 1), { name: 'Asha' });
  form.put({ name: 'savita' });
  // handOver returns nothing, so the save counts as failed while the form remembers that 'savita'
  // went out.
  await form.save(async () => form.handOver());
  form.put({ name: 'Sarita' });
  // The next one fails before anything is sent.
  await form.save(async () => false);
  // But for capitals this is what was handed over, so it becomes the stored value under 'Sarita'
  // instead of replacing it.
  form.catchUp({ name: 'Savita' });
  expect(form.values.get().name).toBe('Sarita');
  // The first catchUp has used up what was handed over, so 'Usha' is somebody else's and wins.
  form.catchUp({ name: 'Usha' });
  expect(form.values.get().name).toBe('Usha');
});
