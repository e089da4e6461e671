/*
 * Defines the sheet for a past order, whose component is imported only when the loader runs.
 */
import type { Signal } from '@angular/core';
import { sheet } from '@core/foundation/modals/sheet';
import type { PastOrder } from './order-history';

export const ORDER_DETAIL = sheet<{ followed: Signal<PastOrder> }>(
  async () => (await import('./order-detail.component')).OrderDetailComponent,
  { cssClass: 'modal modal-order' },
);
