import { sheet } from '@core/foundation/modals/sheet';
import type { PastOrder } from './order-history';

export const ORDER_DETAIL = sheet<{ order: PastOrder }>(
  async () => (await import('./order-detail.component')).OrderDetailComponent,
  { cssClass: 'modal modal-order' },
);
