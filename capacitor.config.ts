import type { CapacitorConfig } from '@capacitor/cli';
import packages from './package.json' with { type: 'json' };
import { readManifest, settingsOf } from './tools/build/settings-of.ts';

/** `EDITION=full npx cap sync` makes the phones' projects of another edition. */
const webDir = `dist/${process.env['EDITION'] ?? 'ostrel'}`;
const { appId, liveUpdateAppId, liveUpdateHost, liveUpdateKey } = settingsOf(webDir);
const { name: appName, background_color: backgroundColor } = readManifest(`${webDir}/assets`);

/** Errors are reported by the web view alone; besides, CocoaPods lacks the native half of that plugin. */
const plugins = Object.keys(packages.dependencies).filter(
  (name) => /capacitor|cordova/.test(name) && name !== '@sentry/capacitor',
);

const config: CapacitorConfig = {
  appId,
  appName,
  webDir,
  includePlugins: plugins,
  plugins: {
    // The app takes the splash away itself, once its first page can show.
    SplashScreen: { launchAutoHide: false, backgroundColor },
    LiveUpdate: {
      appId: liveUpdateAppId || undefined,
      serverDomain: liveUpdateHost || undefined,
      // Only signed bundles run, and one that never reports itself ready is rolled back.
      publicKey: liveUpdateKey || undefined,
      readyTimeout: 10_000,
      autoDeleteBundles: true,
    },
  },
};

export default config;
