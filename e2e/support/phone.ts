import type { Page } from '@playwright/test';

type Answer = (options: never) => unknown;

/** Answers of the phone's plugins, by plugin and method. A method without one works as in a browser, or is refused. */
export type Plugins = Record<string, Record<string, Answer>>;

export interface Phone {
  platform?: 'android' | 'ios';
  plugins?: Plugins;
}

/** CSS pixels that the phone itself covers at the upper and at the lower edge: time and notch, its own buttons. As long as the page lives. */
export async function setSafeAreas(page: Page, top: number, bottom: number): Promise<void> {
  const context = page.context();
  const browser = await context.newCDPSession(page);
  await browser.send('Emulation.setSafeAreaInsetsOverride', { insets: { top, bottom } });
  // The next document would believe this session too, which knows of no lost connection.
  const setOffline = context.setOffline.bind(context);
  context.setOffline = async (offline) => {
    const speed = { latency: 0, downloadThroughput: -1, uploadThroughput: -1 };
    await setOffline(offline);
    if (!page.isClosed()) await browser.send('Network.emulateNetworkConditions', { offline, ...speed });
  };
}

/** What is open now, with letters as an Android phone enlarges them: also those in pixels, and nothing else. */
export const enlargeLetters = (page: Page, factor: number): Promise<void> =>
  page.evaluate((by) => {
    const grow = (sizes: string) => sizes.replace(/[\d.]+(?=px|rem|vw)/g, (size) => String(Number(size) * by));
    const flatten = (rules: CSSRuleList): CSSRule[] =>
      [...rules].flatMap((rule) => [rule, ...('cssRules' in rule ? flatten(rule.cssRules as CSSRuleList) : [])]);
    document.body.style.fontSize = `${16 * by}px`;
    for (const rule of [...document.styleSheets].flatMap((sheet) => flatten(sheet.cssRules))) {
      if (!(rule instanceof CSSStyleRule) || rule.selectorText.includes('icon')) continue;
      const { style } = rule;
      const isWhole = !!style.font;
      const names = isWhole ? ['font'] : [...style].filter((name) => /^(--t\d+|font-size)$/.test(name));
      for (const name of names) style.setProperty(name, grow(style.getPropertyValue(name)));
    }
  }, factor);

/** Makes the app believe that it runs on a phone; the journey answers for the plugins. */
export async function imitatePhone(page: Page, { platform = 'android', plugins = {} }: Phone): Promise<void> {
  await page.exposeFunction('askPhone', (plugin: string, method: string, options: never) => plugins[plugin]?.[method]?.(options));
  const headers = Object.entries(plugins).map(([name, methods]) => ({
    name,
    methods: Object.keys(methods).map((method) => ({ name: method, rtype: 'promise' })),
  }));
  await page.addInitScript(
    ({ name, PluginHeaders }) => {
      const askPhone = (...call: unknown[]) =>
        (window as unknown as { askPhone: (...call: unknown[]) => unknown }).askPhone(...call);
      Object.assign(window, {
        CapacitorCustomPlatform: { name, plugins: {} },
        Capacitor: { PluginHeaders, nativePromise: askPhone },
      });
    },
    { name: platform, PluginHeaders: headers },
  );
}

/** Opens a link of the app, as another app or a text message would. */
export const openLink = (page: Page, url: string): Promise<void> =>
  page.evaluate((link) => {
    const { Capacitor } = window as unknown as {
      Capacitor: { Plugins: { App: { notifyListeners: (name: string, event: object) => void } } };
    };
    Capacitor.Plugins.App.notifyListeners('appUrlOpen', { url: link });
  }, url);

/** A phone that asks its owner for a finger before it keeps a sign-in and before it gives it back. */
export function aSafe(isOwner: () => boolean = () => true): Plugins {
  let entry: { server: string; accessControl?: number } | undefined;
  const askForFinger = () => {
    if (!isOwner()) throw new Error('Refused');
  };
  return {
    NativeBiometric: {
      isAvailable: () => ({ isAvailable: true }),
      isCredentialsSaved: ({ server }: { server: string }) => ({ isSaved: entry?.server === server }),
      setCredentials: (credentials: { server: string }) => {
        askForFinger();
        entry = credentials;
      },
      getSecureCredentials: () => {
        if (!entry?.accessControl) throw new Error('Nothing is kept behind the finger');
        askForFinger();
        return entry;
      },
      deleteCredentials: () => void (entry = undefined),
    },
  };
}
