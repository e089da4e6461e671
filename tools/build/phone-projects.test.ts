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
const settings = { ...given, shared: { ...given.shared, batch: { iOSAPIKey: 'key', androidAPIKey: 'key' } } };
let folder: string;

/** The very projects that `npx cap add` writes. */
before(() => {
  folder = mkdtempSync(join(tmpdir(), 'phones-'));
  for (const template of ['android-template', 'ios-pods-template'])
    execFileSync('tar', ['-xzf', join(root, `node_modules/@capacitor/cli/assets/${template}.tar.gz`), '-C', folder]);
});
after(() => rmSync(folder, { recursive: true }));

const count = (file: string, text: string) => readFileSync(join(folder, file), 'utf8').split(text).length - 1;

test('an Android app opens links, may know the position, is left out of backups and tells its version, however often it is synchronised', () => {
  completeAndroid(folder, settings, '10.0.8');
  completeAndroid(folder, settings, '10.1.12');
  const manifest = 'app/src/main/AndroidManifest.xml';
  assert.equal(count(manifest, 'android:scheme="@string/custom_url_scheme"'), 1);
  assert.equal(count(manifest, 'android.permission.ACCESS_FINE_LOCATION'), 1);
  assert.equal(count(manifest, 'android:allowBackup="false"'), 1);
  assert.equal(count('app/src/main/res/values/strings.xml', '<string name="custom_url_scheme">plume</string>'), 1);
  assert.equal(count('app/build.gradle', 'versionCode 10001012\n        versionName "10.1.12"'), 1);
});

test('an iPhone app opens links, says why it asks, and gets push messages', () => {
  completeIos(folder, settings, '10.0.8');
  completeIos(folder, settings, '10.1.12');
  const info = 'App/App/Info.plist';
  assert.equal(count(info, '<string>plume</string>'), 1);
  assert.equal(count(info, '<key>NSCameraUsageDescription</key>'), 1);
  assert.equal(count(info, '<string>10.1.12</string>'), 2);
  assert.equal(count(info, '<string>remote-notification</string>'), 1);
  assert.equal(count('App/App.xcodeproj/project.pbxproj', 'CODE_SIGN_ENTITLEMENTS = App/App.entitlements;'), 2);
});
