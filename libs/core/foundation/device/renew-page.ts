import { inTime } from '@core/foundation/connectivity/in-time';
import { TimeoutError } from 'rxjs';

const MAIN_SCRIPT = /main-[\w-]+\.js/;

/** Past the service worker, which without a connection answers with what the browser keeps. Empty if nothing comes. */
async function fetchPage(): Promise<string> {
  const ask = async () => (await fetch(document.baseURI, { cache: 'no-cache', headers: { 'ngsw-bypass': '' } })).text();
  return inTime(ask(), 3000).catch(() => '');
}

function hasOtherCode(page: string): boolean {
  const running = MAIN_SCRIPT.exec([...document.scripts].map(({ src }) => src).join(' '));
  const served = MAIN_SCRIPT.exec(page);
  return !!running && !!served && running[0] !== served[0];
}

/** Whether the server has another release than the one that runs here: other code or other settings. False without a connection. */
export async function isOldPage(): Promise<boolean> {
  const page = await fetchPage();
  const settings = document.getElementById('settings')?.textContent ?? '';
  return hasOtherCode(page) || (MAIN_SCRIPT.test(page) && !page.includes(settings));
}

/**
 * To be called when a script can't be had. An update takes the former version's scripts off the server, and a page that still
 * runs it has to be loaded anew. On a bad line the same page would come again: then nothing happens, and the answer is false.
 */
export async function renewOldPage(): Promise<boolean> {
  const isOld = hasOtherCode(await fetchPage());
  if (isOld) location.reload();
  return isOld;
}

/** Whether a script didn't come in time, or at all. The three browsers each have their own words for that. */
export const isLostScript = (error: unknown): boolean =>
  error instanceof TimeoutError ||
  /dynamically imported module|Importing a module script failed/.test(String((error as Error | null)?.message));
