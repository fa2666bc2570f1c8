import { expect, test } from 'vitest';
import { changeLanguage, t } from './text';

test('a text without an entry shows as written, and a star needs none of its own', async () => {
  await changeLanguage('hi');
  expect([t('Email'), t('Email *'), t('GST No. *'), t('*')]).toEqual(['ईमेल', 'ईमेल *', 'GST No. *', '*']);
  const messages = ['Loan Purpose is required.', 'Current Pincode should be 6 Digits', 'A visit is required'];
  expect(messages.map(t)).toEqual(['लोन का उद्देश्य ज़रूरी है', 'मौजूदा पिन कोड 6 अंकों में डालें', 'A visit is required']);
});
