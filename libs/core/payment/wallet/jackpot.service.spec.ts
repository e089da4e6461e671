/*
 * Checks the wallet's payment rules against a stubbed payment service that gives a wallet only to
 * the passenger 'complete'.
 */
import { TestBed } from '@angular/core/testing';
import { PriceService } from '@core/design/display/price.service';
import { aPassenger } from '@core/foundation/passenger/passenger.fixture';
import { provideTranslateService } from '@ngx-translate/core';
import { JackpotPaymentService } from './jackpot-payment.service';
import { JackpotService } from './jackpot.service';

it('can pay up to the wallet’s balance, and never with the former passenger’s wallet', async () => {
  const { owner, providers } = aPassenger('complete');
  const payment = {
    isJackpotActivated: async () => (owner() === 'complete' ? [{ id: 'wallet' }] : []),
    getJackpot: async () => ({ walletBalanceWithCurrency: { amount: 999, currencyCode: 'EUR' } }),
  };
  TestBed.configureTestingModule({
    providers: [
      ...providers,
      provideTranslateService(),
      { provide: PriceService, useValue: { format: String } },
      { provide: JackpotPaymentService, useValue: payment },
    ],
  });
  const { CONFIG } = TestBed.inject(JackpotService);
  // The array is filled in order, so isAccessible() has loaded the wallet before canPay and the
  // label read it. The balance is in cents: 999 covers 999 but not 1000, and 999 / 100 gives 9.99.
  const describe = async () => [await CONFIG.isAccessible(), CONFIG.canPay(999)(), CONFIG.canPay(1000)(), CONFIG.label()];
  expect(await describe()).toEqual([true, true, false, `${CONFIG.name} (9.99)`]);
  // The former wallet is dropped with its passenger, so the balance counts as -1 and no longer
  // covers 999.
  owner.set('next');
  expect(await describe()).toEqual([false, false, false, CONFIG.name]);
});
