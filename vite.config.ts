import react from '@vitejs/plugin-react';
import { loadEnv, type Plugin } from 'vite';
import { defineConfig } from 'vitest/config';
import manifest from './package.json' with { type: 'json' };

/** Every build setting; `.env.example` explains them. */
const settingNames = {
  needed: [
    'API_ENDPOINT',
    'INSURANCE_API',
    'REAL_ESTATE_API',
    'BASE_URL',
    'STATE_ENCRYPTION_KEY',
    'PUBLIC_IP_SERVICE_URL',
    'PRIVACY_POLICY_URL',
    'TERMS_OF_USE_URL',
    'HELPDESK_PHONE_NUMBER',
    'APP_STORE_LISTING_URL',
    'RATE_US_URL',
    'WHATSAPP_SEND_URL',
    'SUPPORT_DESK_FORM_URL',
  ],
  optional: [
    'PRODUCTION_HOST_MARKER',
    'PAYMENT_GATEWAY_KEY',
    'DIGIO_PAYMENT_AMOUNT',
    'CRASH_REPORTING_DSN',
    'ANALYTICS_SCRIPT_URL',
    'ANALYTICS_MEASUREMENT_ID',
    'PUSH_SCRIPT_URL',
    'LANGUAGE_CACHE_KEY',
    'REWARDS_TERMS_URL',
    'LEAD_MIGRATION_MOBILES',
    'ABFL_PL',
    'BHANIX_PL',
    'FIBE_PL',
    'INCRED_PL',
    'DMI_BL',
  ],
} as const;

export type SettingName = (typeof settingNames)[keyof typeof settingNames][number] | 'APP_VERSION';

function readSettings(mode: string, building: boolean) {
  const env = loadEnv(mode, import.meta.dirname, '');
  const missing = settingNames.needed.filter(name => !env[name]);
  if (building && missing.length) throw new Error(`Missing build settings: ${missing.join(', ')} (see .env.example)`);
  const settings = [...settingNames.needed, ...settingNames.optional].map(name => [name, env[name] ?? '']);
  return { ...Object.fromEntries(settings), APP_VERSION: manifest.version };
}

/** In the head, a style sheet holds back the launch picture; behind the picture, it holds back only the app. */
const pictureFirst: Plugin = {
  name: 'picture-first',
  enforce: 'post',
  transformIndexHtml: {
    order: 'post',
    handler(html) {
      const sheets = html.match(/\s*<link rel="stylesheet"[^>]*>/g) ?? [];
      return sheets
        .reduce((page, sheet) => page.replace(sheet, ''), html)
        .replace('</body>', `${sheets.join('')}\n</body>`);
    },
  },
};

/** For those whose session the device keeps, the Home tab is fetched beside the first script, not after it. */
const homeBesideStart: Plugin = {
  name: 'home-beside-start',
  transformIndexHtml: {
    order: 'post',
    handler(html, { bundle = {} }) {
      const link = (file: string) =>
        `<link ${file.endsWith('css') ? 'rel="preload" as="style"' : 'rel="modulepreload"'} crossorigin href="/${file}">`;
      const links = Object.keys(bundle).filter(file => /\/home-[^/]+\.(css|js)$/.test(file));
      const script = `if (localStorage['root.v1.users']) document.head.insertAdjacentHTML('beforeend', '${links.map(link).join('')}')`;
      return links.length ? html.replace('</head>', `<script>${script}</script>\n</head>`) : html;
    },
  },
};

/** A screen's own look goes before the kit's, in whichever order their files arrive. */
const kitBelowScreens: Plugin = {
  name: 'kit-below-screens',
  enforce: 'pre',
  transform: {
    filter: { id: /\/src\/ui\/.*(?<!base)\.css$/ },
    handler: code => `@layer ui {\n${code}\n}`,
  },
};

const toolkit = /node_modules\/(@ionic|ionicons|@stencil)\//;

export default defineConfig(({ mode, command }) => {
  const testing = mode === 'test';
  return {
    plugins: [react(), kitBelowScreens, pictureFirst, homeBesideStart],
    define: {
      __SETTINGS__: JSON.stringify(readSettings(testing ? 'sandbox' : mode, command === 'build')),
      __SANDBOX__: JSON.stringify(mode !== 'production'),
    },
    build: {
      outDir: mode === 'production' ? 'dist' : `dist-${mode}`,
      // The toolkit marks all its files as having side effects, which would keep every unused component.
      rolldownOptions: {
        treeshake: { moduleSideEffects: id => /\.css/.test(id) || !toolkit.test(id) },
        output: {
          codeSplitting: {
            // One file for a start, and one for all that the Home tab needs besides, whoever else shares parts of it.
            groups: [
              { name: 'start', tags: ['$initial'], priority: 9 },
              { name: 'home', test: /DashboardHomeScreen/, priority: 8 },
              { name: 'kit', test: /src\/ui\/(kit(?!\/toolkit)|parts|screens)\//, minShareCount: 2, priority: 3 },
              { name: 'forms', test: /src\/ui\/form\//, priority: 2 },
              {
                name: (id: string) => /src\/(auth\/registration|home|leads)\//.exec(id)?.[1]?.replace('/', '-') ?? null,
                priority: 1,
              },
            ],
          },
        },
      },
    },
    test: { setupFiles: 'src/testBrowser.ts', include: ['src/**/*.test.ts', 'sandbox/**/*.test.ts'] },
  };
});
