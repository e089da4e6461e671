import type { CapacitorConfig } from '@capacitor/cli';
import { existsSync, readFileSync } from 'node:fs';

/** `EDITION=full npx cap sync` makes the phones' projects of another edition. */
const webDir = `dist/${process.env['EDITION'] ?? 'ostrel'}`;

/** What the release build was given; the phones' projects take their share from there. */
function readSettings(): { appId: string; liveUpdateKey: string } {
  const page = existsSync(`${webDir}/index.html`) ? readFileSync(`${webDir}/index.html`, 'utf8') : '';
  const [, settings] = /<script id="settings"[^>]*>([^]*?)<\/script>/.exec(page) ?? [];
  if (!settings) throw new Error(`There is no build in ${webDir}. Make one first: npm run build -- --help`);
  return JSON.parse(settings) as { appId: string; liveUpdateKey: string };
}

const { appId, liveUpdateKey } = readSettings();

const config: CapacitorConfig = {
  appId,
  appName: 'Plume',
  webDir,
  plugins: {
    // The app takes the splash away itself, once its first page can show.
    SplashScreen: { launchAutoHide: false, backgroundColor: '#fff5e6' },
    // Only signed bundles run, and one that never reports itself ready is rolled back.
    LiveUpdate: { publicKey: liveUpdateKey || undefined, readyTimeout: 10_000, autoDeleteBundles: true },
  },
};

export default config;
