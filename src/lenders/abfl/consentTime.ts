import type { Field } from '../../core/form/field';

/** When the customer agreed to a save: whole seconds, written as milliseconds. */
export const consentTime: Field = {
  name: 'consents_timestamp',
  kind: 'hidden',
  label: '',
  start: () => undefined,
  send: () => `${Math.floor(Date.now() / 1000)}000`,
};
