import { loadScript } from '../base/loadScript';
import { whenQuiet } from '../page/whenQuiet';
import { isProduction, settings } from '../settings';
import { hasPlugin, inShell } from './shell';

declare global {
  interface Window {
    /** The push and inbox service's web script. */
    nv?: (...command: unknown[]) => void;
  }
}

type Service = typeof import('./ownPlugins').PushInbox;

/** Only a production build on a phone reaches the service. */
export const hasInbox = () => isProduction && hasPlugin('PushInbox');

/** Where the service can't be reached, and when it fails, the answer is nothing. */
async function ask<Answer>(question: (service: Service) => Promise<Answer>) {
  if (!hasInbox()) return undefined;
  const { PushInbox } = await import('./ownPlugins');
  return question(PushInbox).catch(() => undefined);
}

export interface AnalyticsUserRecord {
  userId: string;
  attributes: Record<string, unknown>;
}

const buildAnalyticsEvent = (eventName: string, userAttributes = {}) => ({
  eventName,
  attributes: { userAttributes },
  lifeTimeValue: '1',
  scope: '7',
});

const trackPushAnalytics = (kind: 'event' | 'user', payload: object) => ask(service => service[kind](payload));

const fetchScript = () =>
  new Promise<void>(done => whenQuiet(() => loadScript(settings.PUSH_SCRIPT_URL).then(done, done)));

let script: Promise<void> | undefined;

/** What a browser tells beside the names of these events. */
const details: Record<string, ((user?: AnalyticsUserRecord) => unknown) | undefined> = {
  DMA_page: user => user,
  ' DMA_page': user => user,
  Add_lead: user => ({ userAttributes: { attributes: user?.attributes } }),
  add_DMA_personal_details: () => ({}),
};

/** Tells the service who sees which page; `rule` picks the messages that it may show over the page. */
export async function tellPage(event: string, user: AnalyticsUserRecord | undefined, rule?: object) {
  if (!inShell()) {
    script ??= settings.PUSH_SCRIPT_URL ? fetchScript() : Promise.resolve();
    await script;
    if (user) window.nv?.('user', user.userId, user.attributes);
    const detail = details[event];
    return window.nv?.('event', event, ...(detail ? [detail(user)] : []), 10, 1);
  }
  if (user) await trackPushAnalytics('user', user);
  await trackPushAnalytics('event', buildAnalyticsEvent(event));
  if (rule) await ask(service => service.show({ tokens: { name: user }, customRules: rule }));
}

const prompt = {
  title: 'Stay Updated!!',
  description: 'Allow notifications to be the first to know about important updates.',
  buttonOneText: 'Allow',
  buttonTwoText: 'May Be Later',
  numberOfSessions: '3',
  resumeInDays: '1',
  numberOfTimesPerSession: '6',
  titleTextColor: '#1c1c28',
  descriptionTextColor: '#1c1c28',
  backgroundColor: '#f4f5f8',
  buttonOneTextColor: '#ffffff',
  buttonOneBackgroundColor: '#0165e1',
  buttonOneBorderColor: '#0165e1',
  buttonOneBorderRadius: '0',
  buttonTwoTextColor: '#0165e1',
  buttonTwoBackgroundColor: '#f4f5f8',
  buttonTwoBorderColor: '#0165e1',
  buttonTwoBorderRadius: '0',
};

export const showPushPermissionPrompt = () => ask(service => service.permissionPrompt(prompt));

const tabs = {
  label_one: 'promotional',
  name_one: 'Promotion',
  label_two: 'transactional',
  name_two: 'Transaction',
  selectedTabTextColor: '#FF3D00',
  unselectedTabTextColor: '#FF6D00',
  selectedTabBgColor: '#E1BEE7',
  unselectedTabBgColor_ios: '#00796B',
  selectedTabIndex_ios: '0',
  tabTextFontName_ios: 'xxx',
  tabTextFontSize_ios: '13',
};

/** The number of unread messages; nothing where it can't be known. */
export const inboxCount = async () => (await ask(service => service.getInboxCount({ appInboxInfo: tabs })))?.count;

/** `moreTabs` adds to the two that the header's bell shows. */
export const showInbox = (moreTabs = {}) =>
  ask(service => service.showInbox({ appInboxInfo: { ...tabs, ...moreTabs }, dismissValue: '0' }));

/** Hears the pages that arriving messages name, until the returned function is called. */
export function onInboxPage(run: (pageName: string) => void) {
  const listener = ask(service =>
    service.addListener('notificationReceived', ({ nv_notification }) => {
      const { parameters } = JSON.parse(nv_notification ?? '{}');
      if (parameters?.page_name) run(parameters.page_name);
    }),
  );
  return () => void listener.then(handle => handle?.remove());
}
