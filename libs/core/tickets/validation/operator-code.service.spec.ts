/*
 * Tests when a ticket still lacks its operator's code and how long the service keeps asking for
 * it. The real OperatorCodeService and SharedComponentService run here, around a fake ticket list
 * and a fake connection. Time is faked as well, so the pauses between tries pass only when a test
 * moves the clock.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { InternetService } from '@core/foundation/connectivity/internet.service';
import type { Ticket } from '@core/foundation/passenger/user-state';
import type { SharedComponentConfig } from '@core/foundation/service-modules/shared-component-config';
import { SharedComponentService } from '@core/foundation/service-modules/shared-component.service';
import { TicketingService } from '@core/tickets/ticketing/ticketing.service';
import { OperatorCodeService } from './operator-code.service';

/**
 * Without a value, `externalQrCode` is undefined, which counts as a validation without its code.
 * The cast is needed because only a few fields of a ticket are filled in.
 */
const aTicket = (value?: string, service = 'aubrane:covoit') =>
  ({ id: 't', service: { id: service }, lastValidValidation: { externalQrCode: value && { value } } }) as unknown as Ticket;

function start(networkAvailable = true) {
  // Unless a test queues other answers, the list holds the ticket without its code, so a search
  // runs through all its tries.
  const getTickets = vi.fn(async () => [aTicket()]);
  TestBed.configureTestingModule({
    providers: [
      { provide: TicketingService, useValue: { getTickets } },
      { provide: InternetService, useValue: { current: signal({ networkAvailable }) } },
    ],
  });
  // Registers a module for "covoit" only. The ticket of "aubrane:vosca" finds no module that has
  // codes, so nothing is missing there.
  const module = { serviceId: 'covoit', haveExternalQRCode: true } as SharedComponentConfig;
  TestBed.inject(SharedComponentService).addSharedComponentConfig(module);
  return { codes: TestBed.inject(OperatorCodeService), getTickets };
}

beforeEach(() => void vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

it.each([
  ['a validation without its code', aTicket(), true, true],
  ['a validation with its code', aTicket('code'), true, false],
  ['a validation at an operator without codes', aTicket(undefined, 'aubrane:vosca'), true, false],
  ['a validation without a connection', aTicket(), false, false],
])('knows whether the operator’s code is still missing for %s: $3', (_, ticket, isOnline, isMissing) => {
  expect(start(isOnline).codes.isMissing(ticket)).toBe(isMissing);
});

it('looks for the operator’s code every half second, up to nine times', async () => {
  const { codes, getTickets } = start();
  getTickets
    .mockRejectedValueOnce(new Error('lost'))
    .mockResolvedValueOnce([aTicket()])
    .mockResolvedValueOnce([aTicket('code')]);
  // Not awaited yet, since the pauses end only when the fake clock moves. The tries fall at 0 ms
  // (rejected), 500 ms (no code) and 1000 ms (code found).
  const found = codes.waitFor(aTicket());
  await vi.advanceTimersByTimeAsync(1000);
  expect(await found).toEqual(aTicket('code'));
  const none = codes.waitFor(aTicket());
  // Nine tries have eight pauses between them, 8 × 500 = 4000 ms, and none follows the last try.
  await vi.advanceTimersByTimeAsync(4000);
  expect([await none, getTickets.mock.calls.length]).toEqual([null, 3 + 9]);
});
