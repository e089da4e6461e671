import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import type { Settings } from './settings-of.ts';
import { listResources } from './xcode-project.ts';

const plist = createRequire(import.meta.url)('plist') as { parse: (text: string) => object; build: (value: object) => string };

function edit(file: string, change: (text: string) => string): void {
  writeFileSync(file, change(readFileSync(file, 'utf8')));
}

/** Inserts `addition` before `place`, unless the text already contains it from an earlier run. */
const addBefore = (text: string, place: string, addition: string): string =>
  text.includes(addition) ? text : text.replace(place, () => addition + place);

const LINKS = `    <intent-filter>
                <action android:name="android.intent.action.VIEW" />
                <category android:name="android.intent.category.DEFAULT" />
                <category android:name="android.intent.category.BROWSABLE" />
                <data android:scheme="@string/custom_url_scheme" />
            </intent-filter>
        `;

/** Permissions. Camera and GPS aren't required, so that the store also offers the app to phones without them. */
const RIGHTS = `    <uses-permission android:name="android.permission.ACCESS_COARSE_LOCATION" />
    <uses-permission android:name="android.permission.ACCESS_FINE_LOCATION" />
    <uses-permission android:name="android.permission.CAMERA" />
    <uses-permission android:name="android.permission.USE_BIOMETRIC" />
    <uses-feature android:name="android.hardware.camera" android:required="false" />
    <uses-feature android:name="android.hardware.location.gps" android:required="false" />
`;

const EVERYTHING = ['root', 'file', 'database', 'sharedpref', 'external'].map((name) => `<exclude domain="${name}" />`).join('');

/** Since Android 12, only this file decides what is copied to a new phone, not `allowBackup` in the manifest. */
const NO_COPIES = `<?xml version="1.0" encoding="utf-8"?>
<data-extraction-rules>
    <cloud-backup>${EVERYTHING}</cloud-backup>
    <device-transfer>${EVERYTHING}</device-transfer>
</data-extraction-rules>
`;

/** Excludes the app's data from backups: the session and tickets of a lost phone must not be restored on another one. */
const keepFromCopies = (manifest: string): string =>
  manifest.replace(
    /android:allowBackup="true"/,
    'android:allowBackup="false"\n        android:dataExtractionRules="@xml/no_copies"',
  );

/** Entries without which the card provider's plugin doesn't offer Google Pay. With a test key, Google's test wallet opens. */
const googlePay = (key: string): string => {
  if (!key) return '';
  const card = 'com.getcapacitor.community.stripe';
  const entries = {
    'com.google.android.gms.wallet.api.enabled': true,
    [`${card}.enable_google_pay`]: true,
    [`${card}.google_pay_is_testing`]: key.startsWith('pk_test_'),
    [`${card}.publishable_key`]: key,
    [`${card}.country_code`]: 'FR',
    [`${card}.merchant_display_name`]: '@string/app_name',
  };
  return Object.entries(entries)
    .map(([name, value]) => `    <meta-data android:name="${name}" android:value="${value}" />\n    `)
    .join('');
};
const OLD_GOOGLE_PAY =
  / {4}<meta-data android:name="com\.(google\.android\.gms\.wallet|getcapacitor\.community\.stripe)\..*\n {4}/g;

/** Settings of the environment "production", in which the app starts on a phone. */
export const inProduction = ({ shared, environments }: Settings): Settings['shared'] => ({
  ...shared,
  ...environments['production'],
});

/**
 * Number of the version for the app store, which only accepts rising ones. With a new number, the app also drops live updates
 * made for the former version.
 */
const versionCode = (version: string): number => version.split('.').reduce((code, part) => code * 1000 + parseInt(part), 0);

export function completeAndroid(folder: string, settings: Settings, name: string, version: string): void {
  const { appId, linkScheme } = settings;
  const main = join(folder, 'app/src/main');
  edit(join(main, 'AndroidManifest.xml'), (text) => {
    const withLinks = addBefore(addBefore(text, '</activity>', LINKS), '</manifest>', RIGHTS);
    const payments = googlePay(inProduction(settings).stripe_token);
    return keepFromCopies(addBefore(withLinks.replace(OLD_GOOGLE_PAY, ''), '</application>', payments));
  });
  writeFileSync(join(main, 'res/xml/no_copies.xml'), NO_COPIES);
  const spelt = name.replace(/['\\]/g, '\\$&').replaceAll('&', '&amp;').replaceAll('<', '&lt;');
  edit(join(main, 'res/values/strings.xml'), (text) =>
    text
      .replace(/(name="custom_url_scheme">)[^<]*/, (_, start: string) => start + linkScheme)
      .replace(/(name="(?:app_name|title_activity_main)">)[^<]*/g, (_, start: string) => start + spelt),
  );
  edit(join(folder, 'app/build.gradle'), (text) =>
    text
      .replace(/applicationId .*/, `applicationId "${appId}"`)
      .replace(/versionCode .*/, `versionCode ${versionCode(version)}`)
      .replace(/versionName .*/, `versionName "${version}"`),
  );
}

const OLDEST_IOS = '16.4';

/** Adds Firebase, which the analytics plugin doesn't include by default. */
const FIREBASE = `  pod 'CapacitorFirebaseAnalytics/Analytics', :path => '../../node_modules/@capacitor-firebase/analytics'\n`;

/**
 * Entries to remove: SceneDelegate opens the window, and each storyboard named here would create another web view that is never
 * shown.
 */
const STORYBOARDS = /\s*<key>UI(Main|Scene)StoryboardFile<\/key>\s*<string>.*<\/string>/g;

const ENTITLEMENTS = 'CODE_SIGN_ENTITLEMENTS = App/App.entitlements;\n\t\t\t\t';

/**
 * Privacy manifest that the App Store requires: which protected data two plugins read, and that they do so only for the app
 * itself.
 */
const PRIVACY = {
  NSPrivacyAccessedAPITypes: Object.entries({ FileTimestamp: 'C617.1', UserDefaults: 'CA92.1' }).map(([kind, reason]) => ({
    NSPrivacyAccessedAPIType: `NSPrivacyAccessedAPICategory${kind}`,
    NSPrivacyAccessedAPITypeReasons: [reason],
  })),
};

const reasons = ({ position, camera, photos, face }: Settings['permissionTexts']['fr']) => ({
  NSLocationWhenInUseUsageDescription: position,
  NSLocationAlwaysAndWhenInUseUsageDescription: position,
  NSCameraUsageDescription: camera,
  NSPhotoLibraryUsageDescription: photos,
  NSPhotoLibraryAddUsageDescription: photos,
  NSFaceIDUsageDescription: face,
});

export function completeIos(folder: string, settings: Settings, name: string, version: string): void {
  const { appId, linkScheme, permissionTexts } = settings;
  const app = join(folder, 'App/App');
  const { batch } = inProduction(settings);
  const hasPush = !!batch?.iOSAPIKey;
  const additions = {
    CFBundleDisplayName: name,
    CFBundleShortVersionString: version,
    CFBundleVersion: version,
    // Languages of the phone's own dialogs and pickers in the app.
    CFBundleDevelopmentRegion: 'fr',
    CFBundleLocalizations: ['fr', 'en'],
    CFBundleURLTypes: [{ CFBundleURLName: appId, CFBundleURLSchemes: [linkScheme] }],
    ...reasons(permissionTexts.fr),
    ...(hasPush && { UIBackgroundModes: ['remote-notification'] }),
  };
  edit(join(app, 'Info.plist'), (text) => plist.build({ ...plist.parse(text.replace(STORYBOARDS, '')), ...additions }));
  for (const [language, texts] of Object.entries(permissionTexts)) {
    mkdirSync(join(app, `${language}.lproj`), { recursive: true });
    writeFileSync(join(app, `${language}.lproj/InfoPlist.strings`), plist.build(reasons(texts)));
  }
  writeFileSync(join(app, 'PrivacyInfo.xcprivacy'), plist.build(PRIVACY));
  const entitlements = {
    'com.apple.developer.in-app-payments': [`merchant.${appId}`],
    ...(hasPush && { 'aps-environment': 'development' }),
  };
  writeFileSync(join(app, 'App.entitlements'), plist.build(entitlements));
  edit(join(folder, 'App/Podfile'), (text) =>
    addBefore(text.replace(/(platform :ios, ).*/, `$1'${OLDEST_IOS}'`), '  # Add your Pods here', FIREBASE),
  );
  edit(join(folder, 'App/App.xcodeproj/project.pbxproj'), (text) => {
    const named = listResources(
      text
        .replaceAll(/(PRODUCT_BUNDLE_IDENTIFIER = ).*;/g, `$1${appId};`)
        .replaceAll(/(IPHONEOS_DEPLOYMENT_TARGET = ).*;/g, `$1${OLDEST_IOS};`),
    );
    return named.includes(ENTITLEMENTS) ? named : named.replaceAll('INFOPLIST_FILE = ', `${ENTITLEMENTS}INFOPLIST_FILE = `);
  });
}
