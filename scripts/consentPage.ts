import { readFile } from 'node:fs/promises';
import { type Plugin, transformWithOxc } from 'vite';
import { siteOf, withPolicy } from './policy.ts';

const read = (name: string) => readFile(new URL(`../src/bureau/consentPage/${name}`, import.meta.url), 'utf8');

const signs: Record<string, string> = { '&': '&amp;', '<': '&lt;', '"': '&quot;' };
const plain = (text = '') => text.replace(/[&<"]/g, sign => signs[sign] as string);

/** The page with its script and the build settings in it: on a slow network each further file costs a trip. */
async function makePage(settings: Record<string, string>) {
  const { code } = await transformWithOxc(await read('consentPage.ts'), 'consentPage.ts', { target: 'es2019' });
  const page = (await read('index.html'))
    .replace(/%([A-Z_]+)%/g, (_, name) => plain(settings[name]))
    .replace('<script src="consentPage.ts"></script>', () => `<script type="module">\n${code}</script>`);
  return withPolicy(page, {
    'default-src': ["'none'"],
    'style-src': ["'unsafe-inline'"],
    'img-src': ["'self'"],
    'connect-src': [siteOf(settings.API_ENDPOINT)],
    'base-uri': ["'none'"],
    'form-action': ["'none'"],
  });
}

/** The customers' consent page at /consent/, which has nothing of the app in it. */
export const consentPage = (settings: Record<string, string>): Plugin => ({
  name: 'consent-page',
  async generateBundle() {
    this.emitFile({ type: 'asset', fileName: 'consent/index.html', source: await makePage(settings) });
  },
  configureServer({ middlewares }) {
    middlewares.use('/consent', async (_, response) => {
      response.setHeader('content-type', 'text/html; charset=utf-8').end(await makePage(settings));
    });
  },
});
