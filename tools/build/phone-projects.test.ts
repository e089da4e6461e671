/*
 * Checks what `completeAndroid` and `completeIos` write into fresh Capacitor projects, mostly by
 * counting how often a text occurs in a file. The templates are unpacked once, and all tests work
 * on that one folder in turn, so later tests meet a project that was completed before. Repeated
 * runs with changed values show that entries are replaced and don't pile up.
 */
import assert from 'node:assert/strict';
import { execFileSync } from 'node:child_process';
import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { after, before, test } from 'node:test';
import { localSettings } from '../../backend/local-settings.ts';
import { root } from '../run/programs.ts';
import { completeAndroid, completeIos } from './phone-projects.ts';

const given = localSettings('http://localhost');
/**
 * `completeIos` adds the entries for push messages only if there is an `iOSAPIKey`. The last test
 * uses `given` to check the case without them.
 */
const settings = { ...given, shared: { ...given.shared, batch: { iOSAPIKey: 'key', androidAPIKey: 'key' } } };
let folder: string;

/** Unpacks the templates that `npx cap add` uses. */
before(() => {
  folder = mkdtempSync(join(tmpdir(), 'phones-'));
  for (const template of ['android-template', 'ios-pods-template'])
    execFileSync('tar', ['-xzf', join(root, `node_modules/@capacitor/cli/assets/${template}.tar.gz`), '-C', folder]);
});
after(() => rmSync(folder, { recursive: true }));

/**
 * Splitting gives one piece more than there are matches: three pieces mean two matches. The text
 * is taken literally, so dots and quotes need no escaping.
 */
const count = (file: string, text: string) => readFileSync(join(folder, file), 'utf8').split(text).length - 1;

test('the Android project gets name, links, permissions, Google Pay and version exactly once, also after a second sync', () => {
  completeAndroid(folder, settings, 'Plume', '10.0.8');
  const live = { ...settings, shared: { ...settings.shared, stripe_token: 'pk_live_own' } };
  // Name, key and version differ from the first run, so a leftover of that run would show up in
  // the counts below.
  completeAndroid(folder, live, "L'Aune", '10.1.12');
  const manifest = 'app/src/main/AndroidManifest.xml';
  assert.equal(count(manifest, 'android:scheme="@string/custom_url_scheme"'), 1);
  assert.equal(count(manifest, 'android.permission.ACCESS_FINE_LOCATION'), 1);
  assert.equal(count(manifest, 'android:allowBackup="false"'), 1);
  assert.equal(count(manifest, 'stripe.publishable_key" android:value="pk_live_own"'), 1);
  assert.equal(count(manifest, 'stripe.publishable_key'), 1);
  assert.equal(count(manifest, 'google_pay_is_testing" android:value="false"'), 1);
  assert.equal(count('app/src/main/res/values/strings.xml', '<string name="custom_url_scheme">plume</string>'), 1);
  // Twice, for `app_name` and `title_activity_main`. Android's string resources need the backslash
  // before the apostrophe.
  assert.equal(count('app/src/main/res/values/strings.xml', ">L\\'Aune</string>"), 2);
  // 10.1.12 becomes (10 * 1000 + 1) * 1000 + 12 = 10001012.
  assert.equal(count('app/build.gradle', 'versionCode 10001012\n        versionName "10.1.12"'), 1);
});

test('the iPhone project gets name, links, permission texts, Apple Pay and push messages exactly once, also after a second sync', () => {
  completeIos(folder, settings, 'Plume', '10.0.8');
  completeIos(folder, settings, 'Lagune', '10.1.12');
  const info = 'App/App/Info.plist';
  assert.equal(count(info, '<string>plume</string>'), 1);
  assert.equal(count(info, '<string>Lagune</string>'), 1);
  assert.equal(count(info, '<key>NSCameraUsageDescription</key>'), 1);
  // Once as `CFBundleShortVersionString` and once as `CFBundleVersion`.
  assert.equal(count(info, '<string>10.1.12</string>'), 2);
  assert.equal(count(info, '<string>remote-notification</string>'), 1);
  assert.equal(count('App/App/en.lproj/InfoPlist.strings', settings.permissionTexts.en.camera), 1);
  assert.equal(count('App/App/App.entitlements', 'merchant.org.example.ostrel'), 1);
  const project = 'App/App.xcodeproj/project.pbxproj';
  // One entry goes before each `INFOPLIST_FILE` of the project. The second run finds the entry and
  // adds none.
  assert.equal(count(project, 'CODE_SIGN_ENTITLEMENTS = App/App.entitlements;'), 2);
  assert.equal(count(project, 'path = PrivacyInfo.xcprivacy;'), 1);
});

test('the iPhone project includes Firebase, requires iOS 16.4 in all its parts, and uses a scene delegate', () => {
  for (const _ of [1, 2]) completeIos(folder, settings, 'Plume', '10.0.8');
  const [pods, project] = ['App/Podfile', 'App/App.xcodeproj/project.pbxproj'];
  assert.equal(count(pods, "pod 'CapacitorFirebaseAnalytics/Analytics'"), 1);
  assert.equal(count(pods, "platform :ios, '16.4'"), 1);
  // Compares with the number of all such entries, whatever their version, so a single one left at
  // another version fails the test.
  assert.equal(count(project, 'IPHONEOS_DEPLOYMENT_TARGET = 16.4;'), count(project, 'IPHONEOS_DEPLOYMENT_TARGET'));
  assert.equal(count('App/App/Info.plist', 'StoryboardFile</key>'), 0);
  assert.equal(count('App/App/Info.plist', 'SceneDelegate</string>'), 1);
});

test('the iPhone project supports Apple Pay also without push messages', () => {
  completeIos(folder, given, 'Plume', '10.1.12');
  // The file is written anew on each run, so the entry from the tests above is gone.
  assert.equal(count('App/App/App.entitlements', 'aps-environment'), 0);
  assert.equal(count('App/App/App.entitlements', 'merchant.org.example.ostrel'), 1);
});
