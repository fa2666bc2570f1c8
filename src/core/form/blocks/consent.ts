import type { Field } from '../field';
import { accepted } from '../rules';

/** The consent is asked for on every page: never ticked by what was agreed to on another. */
export const consentField: Field = {
  name: 'acceptTerms',
  kind: 'consent',
  label: 'Terms and Conditions',
  start: () => false,
  rules: [accepted('You need to check the consent')],
};
