import { sheet } from '@core/foundation/modals/sheet';
import type { InvitationInformations } from './invitation';

/** Asks whether the passenger accepts an invitation. */
export const COMMUNITY_CONFIRMATION = sheet<{ invitationLink: string; invitationInformations: InvitationInformations }>(
  async () => (await import('./community-confirmation.component')).CommunityConfirmationComponent,
  { cssClass: 'modal' },
);
