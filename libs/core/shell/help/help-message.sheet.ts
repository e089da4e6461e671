/*
 * Defines the contact form's sheet with a dynamic import, which keeps the form out of its openers'
 * static imports.
 */
import { sheet } from '@core/foundation/modals/sheet';

export const HELP_MESSAGE = sheet<{ service?: string | null }>(
  async () => (await import('./help-message.component')).HelpMessageComponent,
  { cssClass: 'modal modal-help' },
);
