import { InjectionToken } from '@angular/core';

/** Gives the id of the current network's shop; the app provides it. */
export const SHOP_ID = new InjectionToken<() => string>('the id of the current shop', {
  factory: () => () => {
    throw new Error('Nobody provides SHOP_ID');
  },
});
