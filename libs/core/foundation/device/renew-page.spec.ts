/*
 * Compares a running page with the one that a stubbed `fetch` serves. Other settings alone make
 * the page old, but only another main script leads to a reload.
 */
import { isOldPage, renewOldPage } from './renew-page';

const pageOf = (main: string, settings: string) =>
  `<script id="settings" type="application/json">${settings}</script><script src="${main}.js" type="module"></script>`;

it.each([
  ['the same page', pageOf('main-A1', '{"a":1}'), false, false],
  ['other code', pageOf('main-B2', '{"a":1}'), true, true],
  ['other settings', pageOf('main-A1', '{"a":2}'), true, false],
  ['the sign-in page of a Wi-Fi', '<h1>Wi-Fi</h1>', false, false],
])('recognises an outdated page, and reloads it for new code only: %s on the server', async (_, served, isOld, isRenewed) => {
  vi.spyOn(console, 'error').mockReturnValue(); // a unit test can't reload its page, and logs an error
  vi.stubGlobal('fetch', async () => new Response(served));
  const head = document.createElement('div');
  // Scripts inserted through `innerHTML` don't run, but `document.scripts` lists them, which is
  // where the running version is read.
  head.innerHTML = pageOf('main-A1', '{"a":1}');
  document.head.append(head);
  expect([await isOldPage(), await renewOldPage()]).toEqual([isOld, isRenewed]);
  head.remove();
  vi.unstubAllGlobals();
});
