import { loadEnv, type Plugin } from 'vite';
import { defineConfig } from 'vitest/config';
import manifest from './package.json' with { type: 'json' };
import { bundles, firstScreenBesideStart } from './scripts/bundles.ts';
import { consentPage } from './scripts/consentPage.ts';
import { appPolicy } from './scripts/policy.ts';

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
    'PAYMENT_CHECKOUT_URL',
    'DIGIO_PAYMENT_AMOUNT',
    'CRASH_REPORTING_DSN',
    'ANALYTICS_SCRIPT_URL',
    'ANALYTICS_MEASUREMENT_ID',
    'PUSH_SCRIPT_URL',
    'SCRIPT_HOSTS',
    'LANGUAGE_CACHE_KEY',
    'REWARDS_TERMS_URL',
    'HOLDINGS_TEMPLATE_URL',
    'SUPPORT_EMAIL',
    'GRIEVANCE_EMAIL',
    'REGISTERED_OFFICE',
    'LEAD_MIGRATION_MOBILES',
    'ABFL_PL',
    'ABFL_PRIVACY_POLICY_URL',
    'HDFC_PERFIOS_NOTICE_URL',
    'HDFC_PERFIOS_CONSENT_URL',
    'HDFC_PRIVACY_URL',
    'HDFC_PRIVACY_OFFICER',
    'HDFC_PRIVACY_EMAIL',
    'HDFC_WEBSITE_URL',
    'BHANIX_PL',
    'FIBE_PL',
    'INCRED_PL',
    'DMI_BL',
    'PIRAMAL_HOSTS',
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

/** A screen's own look goes before the kit's, in whichever order their files arrive. */
const kitBelowScreens: Plugin = {
  name: 'kit-below-screens',
  enforce: 'pre',
  transform: {
    filter: { id: /\/src\/ui\/.*(?<!base)\.css$/ },
    handler: code => `@layer ui {\n${code}\n}`,
  },
};

/** The screens are written for React; what draws them is a twin of a tenth its size, so that cheap phones start sooner. */
const smallReact = [
  { find: /^react(-dom)?$/, replacement: 'preact/compat' },
  { find: /^react-dom\/client$/, replacement: 'preact/compat/client' },
  { find: /^react\/(jsx-(dev-)?runtime)$/, replacement: 'preact/$1' },
];

const toolkit = /node_modules\/(@ionic|ionicons|@stencil)\//;

export default defineConfig(({ mode, command }) => {
  const testing = mode === 'test';
  const settings = readSettings(testing ? 'sandbox' : mode, command === 'build');
  return {
    resolve: { alias: smallReact },
    plugins: [kitBelowScreens, pictureFirst, firstScreenBesideStart, appPolicy(settings), consentPage(settings)],
    define: {
      __SETTINGS__: JSON.stringify(settings),
      __SANDBOX__: JSON.stringify(mode !== 'production'),
    },
    build: {
      outDir: mode === 'production' ? 'dist' : `dist-${mode}`,
      // The toolkit marks all its files as having side effects, which would keep every unused component.
      rolldownOptions: {
        treeshake: { moduleSideEffects: id => /\.css/.test(id) || !toolkit.test(id) },
        output: { codeSplitting: { groups: bundles } },
      },
    },
    test: {
      setupFiles: 'src/testBrowser.ts',
      include: ['src/**/*.test.ts', 'sandbox/**/*.test.ts'],
      // What a passing test logs, such as the failures that it makes, would hide what another one says.
      silent: 'passed-only',
      // One test reads the whole source, which takes a busy machine a while.
      testTimeout: 30_000,
    },
  };
});
