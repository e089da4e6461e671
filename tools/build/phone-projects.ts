import { readFileSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import type { Settings } from './settings-of.ts';

const plist = createRequire(import.meta.url)('plist') as { parse: (text: string) => object; build: (value: object) => string };

function edit(file: string, change: (text: string) => string): void {
  writeFileSync(file, change(readFileSync(file, 'utf8')));
}

/** Before `place`, unless it stands there from the last time. */
const addBefore = (text: string, place: string, addition: string): string =>
  text.includes(addition) ? text : text.replace(place, () => addition + place);

const LINKS = `    <intent-filter>
                <action android:name="android.intent.action.VIEW" />
                <category android:name="android.intent.category.DEFAULT" />
                <category android:name="android.intent.category.BROWSABLE" />
                <data android:scheme="@string/custom_url_scheme" />
            </intent-filter>
        `;

/** Whoever has no camera or satellites still wants to know when the bus comes. */
const RIGHTS = `    <uses-permission android:name="android.permission.ACCESS_COARSE_LOCATION" />
    <uses-permission android:name="android.permission.ACCESS_FINE_LOCATION" />
    <uses-permission android:name="android.permission.CAMERA" />
    <uses-permission android:name="android.permission.USE_BIOMETRIC" />
    <uses-feature android:name="android.hardware.camera" android:required="false" />
    <uses-feature android:name="android.hardware.location.gps" android:required="false" />
`;

const EVERYTHING = ['root', 'file', 'database', 'sharedpref', 'external'].map((name) => `<exclude domain="${name}" />`).join('');

/** Since Android 12 the move to a new phone asks this file alone, whatever the manifest says of backups. */
const NO_COPIES = `<?xml version="1.0" encoding="utf-8"?>
<data-extraction-rules>
    <cloud-backup>${EVERYTHING}</cloud-backup>
    <device-transfer>${EVERYTHING}</device-transfer>
</data-extraction-rules>
`;

/** The session and the tickets of a lost phone must not come back on somebody else's. */
const keepFromCopies = (manifest: string): string =>
  manifest.replace(
    /android:allowBackup="true"/,
    'android:allowBackup="false"\n        android:dataExtractionRules="@xml/no_copies"',
  );

/** A store takes only rising numbers, and only with a new one does the app leave the bundle of the version before. */
const versionCode = (version: string): number => version.split('.').reduce((code, part) => code * 1000 + parseInt(part), 0);

export function completeAndroid(folder: string, { appId, linkScheme }: Settings, version: string): void {
  const main = join(folder, 'app/src/main');
  edit(join(main, 'AndroidManifest.xml'), (text) =>
    keepFromCopies(addBefore(addBefore(text, '</activity>', LINKS), '</manifest>', RIGHTS)),
  );
  writeFileSync(join(main, 'res/xml/no_copies.xml'), NO_COPIES);
  edit(join(main, 'res/values/strings.xml'), (text) =>
    text.replace(/(name="custom_url_scheme">)[^<]*/, (_, start: string) => start + linkScheme),
  );
  edit(join(folder, 'app/build.gradle'), (text) =>
    text
      .replace(/applicationId .*/, `applicationId "${appId}"`)
      .replace(/versionCode .*/, `versionCode ${versionCode(version)}`)
      .replace(/versionName .*/, `versionName "${version}"`),
  );
}

const ENTITLEMENTS = 'CODE_SIGN_ENTITLEMENTS = App/App.entitlements;\n\t\t\t\t';

export function completeIos(folder: string, settings: Settings, version: string): void {
  const { position, camera, photos, face } = settings.permissionTexts;
  const { batch } = { ...settings.shared, ...settings.environments['production'] };
  const hasPush = !!batch?.iOSAPIKey;
  const additions = {
    CFBundleShortVersionString: version,
    CFBundleVersion: version,
    // The phone's own dialogs and pickers speak these.
    CFBundleDevelopmentRegion: 'fr',
    CFBundleLocalizations: ['fr', 'en'],
    CFBundleURLTypes: [{ CFBundleURLName: settings.appId, CFBundleURLSchemes: [settings.linkScheme] }],
    NSLocationWhenInUseUsageDescription: position,
    NSLocationAlwaysAndWhenInUseUsageDescription: position,
    NSCameraUsageDescription: camera,
    NSPhotoLibraryUsageDescription: photos,
    NSPhotoLibraryAddUsageDescription: photos,
    NSFaceIDUsageDescription: face,
    ...(hasPush && { UIBackgroundModes: ['remote-notification'] }),
  };
  const project = join(folder, 'App/App.xcodeproj/project.pbxproj');
  edit(project, (text) => text.replaceAll(/(PRODUCT_BUNDLE_IDENTIFIER = ).*;/g, `$1${settings.appId};`));
  edit(join(folder, 'App/App/Info.plist'), (text) => plist.build({ ...plist.parse(text), ...additions }));
  if (!hasPush) return;
  writeFileSync(join(folder, 'App/App/App.entitlements'), plist.build({ 'aps-environment': 'development' }));
  edit(project, (text) =>
    text.includes(ENTITLEMENTS) ? text : text.replaceAll('INFOPLIST_FILE = ', `${ENTITLEMENTS}INFOPLIST_FILE = `),
  );
}
