import { createHash } from 'node:crypto';
import type { Plugin } from 'vite';

/** Where each kind of thing may come from, in the words of the browsers' Content Security Policy. */
type Policy = Record<string, readonly string[]>;

const inlineScript = /<script(?![^>]*\ssrc=)[^>]*>(.*?)<\/script>/gs;

const hashOf = (script: string) => `'sha256-${createHash('sha256').update(script).digest('base64')}'`;

/** Adds the policy to a finished page. Of scripts within the page, those that it has by now may run, and no other. */
export function withPolicy(page: string, { 'script-src': code = [], ...others }: Policy) {
  const own = [...page.matchAll(inlineScript)].map(([, script = '']) => hashOf(script));
  const rules = Object.entries({ 'script-src': [...code, ...own], ...others });
  const content = rules.map(([kind, sources]) => [kind, ...sources].join(' ')).join('; ');
  const tag = `<meta http-equiv="Content-Security-Policy" content="${content}" />`;
  // The policy stands before all that it rules, but after the charset: for that, browsers read only the page's first kilobyte.
  return page.replace('<meta charset="utf-8" />', charset => `${charset}\n    ${tag}`);
}

const here = "'self'";

/** The site of an address in the build settings. An address without a site is on the page's own. */
export function siteOf(address = '') {
  const own = 'https://own';
  const { origin } = new URL(address, own);
  return origin === own ? here : origin;
}

/** Whatever a server sends, nothing runs in the app but its own scripts and those of the services in the build settings. */
export const appPolicy = (settings: Record<string, string>): Plugin => ({
  name: 'app-policy',
  // Live reload has scripts of its own.
  apply: 'build',
  transformIndexHtml: {
    order: 'post',
    handler(page) {
      const { PAYMENT_CHECKOUT_URL, ANALYTICS_SCRIPT_URL, PUSH_SCRIPT_URL, SCRIPT_HOSTS = '' } = settings;
      const services = [PAYMENT_CHECKOUT_URL, ANALYTICS_SCRIPT_URL, PUSH_SCRIPT_URL].map(siteOf);
      const code = [...new Set([here, ...services, ...SCRIPT_HOSTS.split(/[\s,]+/).filter(Boolean)])];
      // No `frame-src`, nor a `default-src` to stand in for it: a framed page would end at its link to a mail or payment app.
      return withPolicy(page, {
        'script-src': code,
        'style-src': [...code, "'unsafe-inline'"],
        // The crash reporter packs its recordings in a worker that it writes itself.
        'worker-src': [here, 'blob:'],
        'object-src': ["'none'"],
        'base-uri': ["'none'"],
      });
    },
  },
});
