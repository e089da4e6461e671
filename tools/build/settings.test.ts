/*
 * Checks that settings survive the way into the page and back, that a page without a place for
 * them is refused, and that the worker's list follows the page's content. The tests work on short
 * texts in memory and read the settings with the same kind of pattern as a release build does.
 */
import assert from 'node:assert/strict';
import { createHash } from 'node:crypto';
import { test } from 'node:test';
import { localSettings } from '../../backend/local-settings.ts';
import { withPageHash, withSettings } from './settings.ts';

/**
 * The second script shows whether the replacement stops at the first closing tag.
 */
const page = '<head><script id="settings" type="application/json">\n  {}\n</script></head><script>run()</script>';

const former = localSettings('http://localhost');

test('settings with markup are written into the page and read back unchanged', () => {
  // "$&" and its like would be expanded by a plain replacement text, and "</script>" would end the
  // element early.
  const strange = { qrText: '</script><script>alert(1)</script>', linkScheme: '<!-- <script>', appId: "$& $1 $' \u2028" };
  const written = withSettings(withSettings(page, former), { ...former, ...strange });
  const [, json] = /<script id="settings"[^>]*>([^]*?)<\/script>/.exec(written) ?? [];
  // Taken from the page, since withSettings seals this value before writing it.
  const { encryption } = JSON.parse(json ?? '') as typeof former;
  assert.deepEqual(JSON.parse(json ?? ''), { ...former, ...strange, encryption });
  assert.equal(written.includes('<!--'), false);
  assert.ok(written.endsWith('</script></head><script>run()</script>'));
});

test('settings can’t be written into a page without a place for them', () => {
  assert.throws(() => withSettings('<head></head>', former), /no place/);
});

test('the service worker’s file list gets the hash of the page with its settings', () => {
  const list = withPageHash('{"hashTable":{"/index.html":"old","/main.js":"kept"}}', 'page');
  const hash = createHash('sha1').update('page').digest('hex');
  assert.deepEqual(JSON.parse(list), { hashTable: { '/index.html': hash, '/main.js': 'kept' } });
});
