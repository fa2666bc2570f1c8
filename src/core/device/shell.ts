interface Shell {
  isNativePlatform(): boolean;
  getPlatform(): string;
  /** The device services that this shell was built with. */
  PluginHeaders: { name: string }[];
}

/** A phone's shell puts this in place before the page's scripts run; a browser has none, or one that says "web". */
const shell = () => (window as { Capacitor?: Partial<Shell> }).Capacitor;

export const inShell = () => shell()?.isNativePlatform?.() ?? false;

export const platform = () => (shell()?.getPlatform?.() ?? 'web') as 'web' | 'android' | 'ios';

/** Whether the shell has a service. False in every browser, and in a shell older than the service. */
export const hasPlugin = (name: string) => shell()?.PluginHeaders?.some(plugin => plugin.name === name) ?? false;
