import { inTime } from '@core/foundation/connectivity/in-time';
import { TimeoutError } from 'rxjs';

const MAIN_SCRIPT = /main-[\w-]+\.js/;

/**
 * Fetches the app's start page from the server, past the service worker, which would answer from its cache. Empty if no answer
 * comes.
 */
async function fetchPage(): Promise<string> {
  const ask = async () => (await fetch(document.baseURI, { cache: 'no-cache', headers: { 'ngsw-bypass': '' } })).text();
  return inTime(ask(), 3000).catch(() => '');
}

function hasOtherCode(page: string): boolean {
  const running = MAIN_SCRIPT.exec([...document.scripts].map(({ src }) => src).join(' '));
  const served = MAIN_SCRIPT.exec(page);
  return !!running && !!served && running[0] !== served[0];
}

/**
 * Whether the server has another release than the one that is running: other code or other settings. False without a connection.
 */
export async function isOldPage(): Promise<boolean> {
  const page = await fetchPage();
  const settings = document.getElementById('settings')?.textContent ?? '';
  return hasOtherCode(page) || (MAIN_SCRIPT.test(page) && !page.includes(settings));
}

/**
 * Reloads the app if the server has another version. Call it when a script can't be loaded: an update removes the scripts of the
 * former version, which a running page still asks for. Returns false, and does nothing, if the version is the same or the server
 * can't be reached.
 */
export async function renewOldPage(): Promise<boolean> {
  const isOld = hasOtherCode(await fetchPage());
  if (isOld) location.reload();
  return isOld;
}

/** Whether the error says that a script could not be loaded, or not in time. Each browser has its own words for it. */
export const isLostScript = (error: unknown): boolean =>
  error instanceof TimeoutError ||
  /dynamically imported module|Importing a module script failed/.test(String((error as Error | null)?.message));
