import { expect, test } from 'vitest';
import { answered } from '../../core/form/answers';
import type { Field } from '../../core/form/field';
import { askOptions, knownOptions, optionsKey } from '../../core/form/options';
import { matches, required, type Values } from '../../core/form/rules';
import { fieldForm, namesIn } from './fieldForm';

const types = async ({ product }: Values) => [{ id: `${product}-1`, value: 'First' }];

const fields: Field[] = [
  { name: 'name', kind: 'text', label: 'Name', rules: [required('Name needed'), matches(/^[a-z]+$/i, 'Letters')] },
  { name: 'product', kind: 'select', label: 'Product' },
  {
    name: 'type',
    kind: 'select',
    label: 'Type',
    options: types,
    optionsBy: ['product'],
    send: (_, type) => type?.value,
  },
  {
    name: 'papers',
    kind: 'rows',
    label: 'Paper',
    least: 1,
    row: [
      { name: 'kind', kind: 'select', label: 'Kind', rules: [required('Kind needed')] },
      { name: 'part', kind: 'select', label: 'Part', optionsBy: ['kind'] },
    ],
  },
];

const record = { name: 'Asha', product: 7, type: '7-1', papers: [{ kind: 'pan', part: 'front' }, { kind: 'gst' }] };

test('another choice takes back what depended on it, and does not yet call it wrong', async () => {
  const form = fieldForm(fields, record);
  form.leave('type');
  form.put({ product: 8 });
  expect(form.values.get()).toMatchObject({ product: 8, type: undefined });
  expect(form.isTold('type')).toBe(false);
  form.put({ 'papers.0.kind': 'bank' });
  expect(form.values.get().papers).toEqual([
    { kind: 'bank', part: undefined },
    { kind: 'gst', part: undefined },
  ]);

  const type = fields[2] as Field;
  const arrived = new Promise<void>(tell => answered.subscribe(tell));
  askOptions(type, optionsKey(type, form.values.get()));
  await arrived;
  expect(knownOptions(type, form.values.get())).toEqual([{ id: '8-1', value: 'First' }]);
  form.put({ type: '8-1' });
  let sent: Values = {};
  await form.submit(values => {
    sent = values;
  });
  expect(sent).toMatchObject({
    type: 'First',
    papers: [
      { kind: 'bank', part: '' },
      { kind: 'gst', part: '' },
    ],
  });
});

test('rows have errors of their own, which move up with them', () => {
  // A server may give anything for them.
  const form = fieldForm(fields, { name: 'Asha', papers: 'none' });
  expect(form.values.get().papers).toHaveLength(1);
  form.put({ papers: [{ kind: 'pan' }, {}, {}] });
  expect(namesIn(form.errors())).toEqual(['papers.1.kind', 'papers.2.kind']);
  form.leave('papers.2.kind');
  form.removeRow('papers', 0);
  expect(namesIn(form.errors()).filter(form.isTold)).toEqual(['papers.1.kind']);
});

test('a late record fills what nobody has touched; only what no server has is left to keep', async () => {
  const form = fieldForm(fields);
  form.put({ name: 'Savita', 'papers.0.kind': 'pan' });
  const late = { ...record, papers: undefined };
  form.fill(fields, late);
  expect(form.values.get()).toMatchObject({ name: 'Savita', product: 7, papers: [{ kind: 'pan' }] });
  form.put({ product: '' });
  const typed = { name: 'Savita', product: '', type: '', papers: [{ kind: 'pan' }] };
  expect(form.typed()).toEqual(typed);

  const again = fieldForm(fields, record);
  again.put(JSON.parse(JSON.stringify(form.typed())));
  expect(again.values.get()).toMatchObject(typed);

  const left: Values[] = [];
  const save = (answer: boolean) => {
    const saving = form.save(async () => answer);
    form.afterSave(() => left.push(form.typed()));
    return saving;
  };
  expect(await save(false)).toBe(false);
  expect(await save(true)).toBe(true);
  expect(left).toEqual([typed, {}]);

  // Other rules tell nothing of what was saved; a record that is loaded again does.
  form.fill([...fields], late);
  expect(form.values.get().name).toBe('Savita');
  form.fill(fields, { ...late });
  expect(form.values.get().name).toBe('Asha');
});

test('what a save left out still counts as typed', async () => {
  const form = fieldForm(fields, record);
  form.put({ name: 'R2', product: 8 });
  expect(await form.save(async () => ['product', 'type'])).toBe(true);
  expect(form.typed()).toEqual({ name: 'R2' });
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
  expect(form.typed()).toEqual({ name: 'Asha Rao' });
});
