import { InjectionToken } from '@angular/core';

/** Returns the id of the current network's shop. Provided by the app, since this folder may not import the shop's service. */
export const SHOP_ID = new InjectionToken<() => string>('the id of the current shop', {
  factory: () => () => {
    throw new Error('Nobody provides SHOP_ID');
  },
});
