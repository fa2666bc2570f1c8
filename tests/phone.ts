/*
 * Lets browser tests run the app as if inside an Android shell. A script added before the app's
 * own code puts a bridge on `window` that notes what the app asks of the device and answers from a
 * fixed table. Tests then work from outside: they read the noted calls back, or wait for a
 * listener of the app and feed it an event. Both records live in the page, so a fresh load starts
 * them empty.
 */
import { expect, type Page } from './app';

/** The device services of the stand-in, with what each call answers. */
const services: Record<string, Record<string, object>> = {
  App: { addListener: {} },
  AppShortcuts: { clear: {}, set: {}, addListener: {} },
  Device: { getInfo: { model: 'Pixel 8', platform: 'android' } },
  FileViewer: { openDocumentFromLocalPath: {} },
  Filesystem: { writeFile: { uri: 'file:///data/files/leads.csv' } },
  InAppBrowser: { openInExternalBrowser: {}, openInWebView: {}, close: {}, addListener: {}, removeListener: {} },
  InstallReferrer: { getReferrerDetails: {} },
  LocalNotifications: {
    checkPermissions: { display: 'granted' },
    requestPermissions: { display: 'denied' },
    schedule: {},
    addListener: {},
  },
  NativeSettings: { openAndroid: {}, open: {} },
  PrivacyScreen: { enable: {}, disable: {} },
  PushNotifications: { register: {}, addListener: {} },
  Share: { share: {} },
};

interface Call {
  service: string;
  method: string;
  options: object;
}

/** Opens pages as in an Android shell: its side of the bridge is a record of calls. `answers` replaces some or adds services. */
export async function asPhone(page: Page, answers: typeof services = {}) {
  const names = Object.keys({ ...services, ...answers });
  // Merged method by method: an answer for `Device.getInfo` replaces that one and leaves the
  // service's other methods. A service missing from either table spreads as nothing.
  const all = Object.fromEntries(names.map(name => [name, { ...services[name], ...answers[name] }]));
  // `asPhone` has to be called before the page is opened, as an init script takes effect from the
  // next load.
  await page.addInitScript(given => {
    const calls: Call[] = [];
    const listeners: { service: string; event: string; hear: (data: object) => void }[] = [];
    const bridge = {
      calls,
      listeners,
      getPlatform: () => 'android',
      isNativePlatform: () => true,
      PluginHeaders: Object.entries(given).map(([name, methods]) => ({
        name,
        methods: Object.keys(methods).map(method => ({
          name: method,
          rtype: method === 'addListener' ? 'callback' : 'promise',
        })),
      })),
      async nativePromise(service: string, method: string, options: object) {
        calls.push({ service, method, options });
        const { callbackId } = (options ?? {}) as { callbackId?: string };
        // A callback id is the listener's place counted from 1, so '1' means index 0. The entry is
        // blanked instead of cut out, because cutting would shift the places that later ids point
        // to.
        const removed = method === 'removeListener' && listeners[Number(callbackId) - 1];
        if (removed) removed.event = '';
        return given[service]?.[method];
      },
      async nativeCallback(service: string, _: string, options: { eventName: string }, hear: () => void) {
        listeners.push({ service, event: options.eventName, hear });
        return String(listeners.length);
      },
    };
    Object.assign(window, { androidBridge: {}, Capacitor: bridge });
  }, all);

  type Bridge = {
    Capacitor: { calls: Call[]; listeners: { service: string; event: string; hear(data: object): void }[] };
  };
  /** What the app asked of a service so far. */
  const calls = (service: string, method: string) =>
    page.evaluate(
      ([wanted, name]) =>
        (window as unknown as Bridge).Capacitor.calls
          .filter(call => call.service === wanted && call.method === name)
          .map(call => call.options),
      [service, method],
    );
  return {
    calls,
    /** The one link that the app shares. */
    async sharedLink() {
      // Waits for exactly one call, so a second share fails here too.
      await expect.poll(() => calls('Share', 'share')).toHaveLength(1);
      const [{ url = '' } = {}] = (await calls('Share', 'share')) as { url?: string }[];
      return url;
    },
    /** Lets the phone report something, once the app listens. */
    async tell(service: string, event: string, data: object) {
      const heard = ([wanted, name]: string[]) =>
        (window as unknown as Bridge).Capacitor.listeners.find(one => one.service === wanted && one.event === name);
      // The handle points to the live object in the page, which is how its `hear` function can be
      // called from the test.
      const listener = await page.waitForFunction(heard, [service, event]);
      await listener.evaluate((one, news) => one?.hear(news), data);
    },
  };
}

/** What the camera gives: an uncompressed picture of 6.7 MB. */
export async function largePhoto(page: Page, side = 1500) {
  // 54 bytes of header and 3 per pixel: 1500 × 1500 × 3 + 54 = 6,750,054. BMP rows are padded to a
  // multiple of 4 bytes, so `side` has to be a multiple of 4 to need no padding.
  const bytes = Buffer.alloc(54 + side * side * 3);
  bytes.write('BM');
  // Little-endian header values. The one at 26 fills two 16-bit fields at once: 1 plane in the low
  // half, 24 bits per pixel in the high half.
  for (const [place, value] of [
    ...[[2, bytes.length] as const, [10, 54] as const, [14, 40] as const],
    ...[[18, side] as const, [22, side] as const, [26, 1 + (24 << 16)] as const],
  ])
    bytes.writeUInt32LE(value, place);
  await page.route('/photo.bmp', route => route.fulfill({ body: bytes, contentType: 'image/bmp' }));
  return { webPath: '/photo.bmp', metadata: { format: 'jpeg' } };
}
