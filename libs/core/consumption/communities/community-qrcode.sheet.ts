import { sheet } from '@core/foundation/modals/sheet';
import type { Community } from './community.service';

/** Shows a QR code that lets the passenger who scans it into a community. */
export const COMMUNITY_QR_CODE = sheet<{ community: Pick<Community, 'id' | 'name'> }>(
  async () => (await import('./community-qrcode.component')).CommunityQrcodeComponent,
  { cssClass: 'modal' },
);
