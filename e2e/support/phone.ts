import type { Page } from '@playwright/test';

type Answer = (options: never) => unknown;

/** Answers of the phone's plugins, by plugin and method. Without an answer, a method works as in a browser, or fails. */
export type Plugins = Record<string, Record<string, Answer>>;

export interface Phone {
  platform?: 'android' | 'ios';
  plugins?: Plugins;
}

/**
 * Sets the height of the areas that the phone itself covers: the status bar with the notch, and the buttons at the foot. In CSS
 * pixels; lasts as long as the page.
 */
export async function setSafeAreas(page: Page, top: number, bottom: number): Promise<void> {
  const context = page.context();
  const browser = await context.newCDPSession(page);
  await browser.send('Emulation.setSafeAreaInsetsOverride', { insets: { top, bottom } });
  // Tells this session too when the connection breaks: a newly loaded page would otherwise take the state from here, and be
  // online.
  const setOffline = context.setOffline.bind(context);
  context.setOffline = async (offline) => {
    const speed = { latency: 0, downloadThroughput: -1, uploadThroughput: -1 };
    await setOffline(offline);
    if (!page.isClosed()) await browser.send('Network.emulateNetworkConditions', { offline, ...speed });
  };
}

/** Enlarges the text of the open page as an Android phone does: sizes in pixels too, and nothing but text. */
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

/** Makes the app run as on a phone. `plugins` has the answers of the phone's plugins. */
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

/** Opens a link to the app, as another app or a text message would. */
export const openLink = (page: Page, url: string): Promise<void> =>
  page.evaluate((link) => {
    const { Capacitor } = window as unknown as {
      Capacitor: { Plugins: { App: { notifyListeners: (name: string, event: object) => void } } };
    };
    Capacitor.Plugins.App.notifyListeners('appUrlOpen', { url: link });
  }, url);

/** A phone that stores a sign-in behind its owner's fingerprint. */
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
