import { TestBed } from '@angular/core/testing';
import { ShopsFetchService } from '@core/api/shops/shops-fetch.service';
import { ModalService } from '@core/foundation/modals/modal.service';
import { AccountRecordsService } from '@core/foundation/passenger/account-records.service';
import { aPassenger } from '@core/foundation/passenger/passenger.fixture';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { isComing, KeptPaymentsService, type KeptPayment } from './kept-payments.service';

const HOUR = 3600_000;
const NOW = Date.parse('2026-03-18T17:42:00Z');

/** A payment that was sent this many milliseconds after the start of the app. */
const sent = (after: number, own: Partial<KeptPayment> = {}): KeptPayment => {
  const sentAt = NOW + after;
  return {
    id: 'paid',
    kind: 'cart',
    shopId: 'vendure:ostrel',
    state: 'sending',
    sentAt,
    until: sentAt + 75_000,
    former: [],
    ...own,
  };
};

it.each<[string, KeptPayment, number, string | undefined, number]>([
  ['that was just sent', sent(10_000), 11_000, 'sending', 74],
  ['of another network', sent(10_000, { shopId: 'vendure:aubrane' }), 11_000, undefined, 0],
  ['of yesterday', sent(0), 24 * HOUR, undefined, 0],
  ['that was sent before the app was ended', sent(-5000), 1000, 'lost', 29],
  ['of which the shop shows nothing', sent(10_000, { state: 'absent' }), 11_000, 'absent', 74],
  ['that another window sent before it was closed', sent(1000), 77_000, 'lost', 0],
  ['that was sent by a clock that has been set back since', sent(HOUR), 1000, 'lost', 75],
])('a payment %s', async (_, payment, after, state, seconds) => {
  vi.useFakeTimers({ toFake: ['Date'], now: NOW });
  vi.spyOn(performance, 'timeOrigin', 'get').mockReturnValue(NOW);
  const fakes = [ShopsFetchService, ModalService].map((provide) => ({ provide, useValue: {} }));
  TestBed.configureTestingModule({ providers: [...aPassenger('ana').providers, ...fakes] });
  await TestBed.inject(LocalDbService).initializeDbLocal('default');
  await TestBed.inject(AccountRecordsService).change<KeptPayment>('PENDING_PAYMENTS', () => [payment]);
  vi.setSystemTime(NOW + after);

  const kept = TestBed.inject(KeptPaymentsService);
  expect((await kept.read())[0]?.state).toBe(state);
  const isExpected = async () => (await kept.read()).some(isComing);
  vi.setSystemTime(Date.now() + seconds * 1000 - 1);
  expect(await isExpected()).toBe(seconds > 0);
  vi.setSystemTime(Date.now() + 1);
  expect(await isExpected()).toBe(false);
  vi.useRealTimers();
});
