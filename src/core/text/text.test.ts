import { expect, test } from 'vitest';
import { changeLanguage, t } from './text';

test('a text without an entry shows as written, and a star needs none of its own', async () => {
  await changeLanguage('hi');
  expect([t('Email'), t('Email *'), t('GST No. *'), t('*')]).toEqual(['ईमेल', 'ईमेल *', 'GST No. *', '*']);
});
