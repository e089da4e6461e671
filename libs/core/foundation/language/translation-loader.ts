import { type TranslateLoader } from '@ngx-translate/core';
import { from } from 'rxjs';
import type { SharedComponentConfig } from '@core/foundation/service-modules/shared-component-config';

interface Texts {
  [name: string]: string | Texts;
}

/** Service modules first, then the core, then the app: for the same key the later file wins. */
export function createMultiTranslateLoader(serviceLibs: SharedComponentConfig[]): TranslateLoader {
  const folders = [
    ...serviceLibs.map((lib) => `./libs/${lib.serviceId}/assets/i18n/`),
    './libs/core/assets/i18n/',
    './assets/i18n/',
  ];
  const load = async (language: string): Promise<Texts> =>
    (await Promise.all(folders.map((folder) => read(`${folder}${language}.json`)))).reduce(merge, {});
  return { getTranslation: (language) => from(load(language)) };
}

/** The first page waits for these files, so they come without the detour through the HTTP client. */
async function read(url: string): Promise<Texts> {
  try {
    const answer = await fetch(url);
    if (!answer.ok) throw new Error(`${answer.status} ${answer.statusText}`);
    return (await answer.json()) as Texts;
  } catch (error) {
    console.error('Something went wrong for the following translation file:', url, (error as Error).message);
    return {};
  }
}

function merge(texts: Texts, later: Texts): Texts {
  for (const [name, value] of Object.entries(later)) {
    const former = texts[name];
    texts[name] = typeof former === 'object' && typeof value === 'object' ? merge(former, value) : value;
  }
  return texts;
}
