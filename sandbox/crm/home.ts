import { getHomepage } from '../../src/core/requests/home';
import { ok, on } from '../backend';

export const home = [
  on(getHomepage, ({ user }) =>
    ok({ data: { profile: { name: user.name }, email_verification: user.email_verification } }),
  ),
];
