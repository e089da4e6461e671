import type { CapacitorConfig } from '@capacitor/cli';
import packages from './package.json' with { type: 'json' };
import { readManifest, settingsOf } from './tools/build/settings-of.ts';

/** Build for the phones. `EDITION=full npx cap sync` takes that of another edition. */
const webDir = `dist/${process.env['EDITION'] ?? 'ostrel'}`;
const { appId, liveUpdateAppId, liveUpdateHost, liveUpdateKey } = settingsOf(webDir);
const { name: appName, background_color: backgroundColor } = readManifest(`${webDir}/assets`);

/**
 * All plugins for the phones but Sentry's: errors are reported from the web view alone, and CocoaPods lacks the native part of
 * that plugin.
 */
const plugins = Object.keys(packages.dependencies).filter(
  (name) => /capacitor|cordova/.test(name) && name !== '@sentry/capacitor',
);

const config: CapacitorConfig = {
  appId,
  appName,
  webDir,
  includePlugins: plugins,
  plugins: {
    // The app hides the splash screen itself when its first page is ready.
    SplashScreen: { launchAutoHide: false, backgroundColor },
    LiveUpdate: {
      appId: liveUpdateAppId || undefined,
      serverDomain: liveUpdateHost || undefined,
      // Only signed bundles are installed. A bundle that doesn't report its start within the timeout is rolled back.
      publicKey: liveUpdateKey || undefined,
      readyTimeout: 10_000,
      autoDeleteBundles: true,
    },
  },
};

export default config;
