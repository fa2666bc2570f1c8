import type { World } from './world';

const encode = (value: object) => Buffer.from(JSON.stringify(value)).toString('base64url');

/** A token says by itself whose it is, so that a session outlives a restart of the sandbox. */
export const tokenFor = (id: number, kind: 'access' | 'refresh' = 'access', days = 30) =>
  `${encode({ alg: 'none' })}.${encode({ sub: id, kind, exp: Math.round(Date.now() / 1000) + days * 86400 })}.sandbox`;

export function userOf(world: World, authorization = '', kind = 'access') {
  try {
    const payload = JSON.parse(Buffer.from(authorization.split('.')[1] ?? '', 'base64url').toString());
    return payload.kind === kind ? world.people.find(({ id }) => id === payload.sub) : undefined;
  } catch {
    return undefined;
  }
}
