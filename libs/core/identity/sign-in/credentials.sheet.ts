/*
 * Defines the sign-in window, whose component loads on demand; SignInStepsService closes it by its
 * id.
 */
import { sheet } from '@core/foundation/modals/sheet';
import type { CredentialsTab } from './credentials-tab';

export const CREDENTIALS = sheet<{ activeTab: CredentialsTab }, boolean>(
  async () => (await import('./credentials.component')).CredentialsComponent,
  { id: 'credentials', cssClass: 'modal modal-credentials' },
);
