import type { TranslateLoader } from '@ngx-translate/core';
import { Observable } from 'rxjs';
import { inTime } from '@core/foundation/connectivity/in-time';
import type { SharedComponentConfig } from '@core/foundation/service-modules/shared-component-config';

interface Texts {
  [name: string]: string | Texts;
}

export interface TextsLoader extends TranslateLoader {
  /** Rejects if a file of that language can't be loaded. */
  load(language: string): Promise<Texts>;
}

/** How long the first page waits for texts. Those that come later are still shown. */
const LIMIT_MS = 10_000;
const PAUSE_MS = { first: 1000, longest: 30_000 };

/**
 * Loads the texts of a language from the files of the service modules, of the core and of the edition. Where several have the
 * same key, the later one in this order wins. A file that can't be loaded is asked for again until it comes. Meanwhile a key
 * without a text is shown itself.
 */
export function createMultiTranslateLoader(serviceLibs: SharedComponentConfig[], isOnDevice = false): TextsLoader {
  const folders = [
    ...serviceLibs.map((lib) => `./libs/${lib.serviceId}/assets/i18n/`),
    './libs/core/assets/i18n/',
    './assets/i18n/',
  ];
  const files = new Map<string, Promise<Texts>>();
  const ask = (url: string): Promise<Texts> => {
    const file = files.get(url) ?? read(url, isOnDevice);
    files.set(url, file);
    file.catch(() => files.delete(url));
    return file;
  };
  const askAll = (language: string) => folders.map((folder) => ask(`${folder}${language}.json`));

  return {
    load: async (language) => (await Promise.all(askAll(language))).reduce(merge, {}),
    getTranslation: (language) =>
      new Observable((texts) => {
        const follow = async (pauseMs: number): Promise<void> => {
          const found = await Promise.allSettled(askAll(language).map((file) => inTime(file, LIMIT_MS)));
          texts.next(found.map((file) => (file.status === 'fulfilled' ? file.value : {})).reduce(merge, {}));
          if (found.every(({ status }) => status === 'fulfilled')) return texts.complete();
          await new Promise((resolve) => setTimeout(resolve, pauseMs));
          if (!texts.closed) await follow(Math.min(pauseMs * 2, PAUSE_MS.longest));
        };
        void follow(PAUSE_MS.first);
      }),
  };
}

/**
 * Reads one file; empty if it doesn't exist. Uses `fetch` instead of Angular's HTTP client, because the first page waits for
 * these files.
 */
async function read(url: string, isOnDevice: boolean): Promise<Texts> {
  let status = 0;
  try {
    const answer = await fetch(url);
    ({ status } = answer);
    if (!answer.ok) throw new Error(`${status} ${answer.statusText}`);
    return (await answer.json()) as Texts;
  } catch (error) {
    console.error('Something went wrong for the following translation file:', url, (error as Error).message);
    const isMissing = isOnDevice || error instanceof SyntaxError || (status >= 400 && status < 500);
    if (!isMissing) throw error;
    return {};
  }
}

function merge(texts: Texts, later: Texts): Texts {
  const merged = { ...texts };
  for (const [name, value] of Object.entries(later)) {
    const former = texts[name];
    merged[name] = typeof former === 'object' && typeof value === 'object' ? merge(former, value) : value;
  }
  return merged;
}
