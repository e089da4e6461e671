import { sheet } from '@core/foundation/modals/sheet';

/** Returns the name of the chosen profile. */
export const PROFILE_DOCUMENT = sheet<object, { profile: string }>(
  async () => (await import('./profile-document.component')).ProfileDocumentComponent,
  { cssClass: 'modal modal-supporting-document' },
);
