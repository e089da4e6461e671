import { sheet } from '@core/foundation/modals/sheet';
import type { InvitationInformations } from './invitation';

/** Whether the passenger follows an invitation. */
export const COMMUNITY_CONFIRMATION = sheet<{ invitationLink: string; invitationInformations: InvitationInformations }>(
  async () => (await import('./community-confirmation.component')).CommunityConfirmationComponent,
  { cssClass: 'modal' },
);
