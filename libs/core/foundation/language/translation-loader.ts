import type { TranslateMultiHttpLoaderConfig } from '@ngx-translate/http-loader';
import type { SharedComponentConfig } from '../service-modules/shared-component-config';

/** Service modules first, then the core, then the app: for the same key the later file wins. */
export function createMultiTranslateLoader(serviceLibs: SharedComponentConfig[]): Partial<TranslateMultiHttpLoaderConfig> {
  const folders = [
    ...serviceLibs.map((lib) => `./libs/${lib.serviceId}/assets/i18n/`),
    './libs/core/assets/i18n/',
    './assets/i18n/',
  ];
  return {
    resources: folders.map((prefix) => ({ prefix, suffix: '.json' })),
    onLoadError: ({ url, error }) =>
      console.error(
        'Something went wrong for the following translation file:',
        url,
        error instanceof Error ? error.message : (error as { message?: string }).message,
      ),
  };
}
