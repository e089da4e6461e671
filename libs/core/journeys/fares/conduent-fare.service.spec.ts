/*
 * Drives ConduentFareService with a mocked fetch service and fake timers. One half covers the
 * repeated requests for fares: what counts as not ready, when the next request follows and when it
 * gives up. The other half checks what is sent to obtain a request id.
 */
import { TestBed } from '@angular/core/testing';
import { ConduentFareFetchService } from '@core/api/conduent-fare/conduent-fare-fetch.service';
import { TransferType } from '@core/api/schema.generated';
import { firstValueFrom } from 'rxjs';
import { ConduentFareService } from './conduent-fare.service';
import type { Journey } from '@core/journeys/planners/planned-journey';

const getConduentFares = vi.fn();
const getConduentFaresRequestId = vi.fn();
const create = () => {
  const fetch = { getConduentFares, getConduentFaresRequestId };
  TestBed.configureTestingModule({ providers: [{ provide: ConduentFareFetchService, useValue: fetch }] });
  return TestBed.inject(ConduentFareService);
};

beforeEach(() => vi.useFakeTimers());
afterEach(() => {
  vi.useRealTimers();
  // The mocks are shared by all tests, so their queued answers and recorded calls have to go; the
  // counts of calls and the look at the first call depend on it.
  vi.resetAllMocks();
});

it('asks for the fares until they are ready, and accepts an empty list', async () => {
  // Both a null result and a failed request lead to another attempt. Only the third answer, an
  // empty list, ends the waiting.
  getConduentFares.mockResolvedValueOnce({ data: { getConduentFares: null } }).mockRejectedValueOnce(new Error('busy'));
  getConduentFares.mockResolvedValueOnce({ data: { getConduentFares: [] } });
  const fares = firstValueFrom(create().fetchConduentFaresOrRetry('request'));
  // The third request is due at exactly 2000 milliseconds, so one millisecond earlier there are
  // two. The async variant also lets promises settle between timers, which the repeated requests
  // need.
  await vi.advanceTimersByTimeAsync(1999);
  expect(getConduentFares).toHaveBeenCalledTimes(2);
  await vi.advanceTimersByTimeAsync(1);
  await expect(fares).resolves.toEqual([]);
});

it('stops asking for fares after eleven requests', async () => {
  getConduentFares.mockResolvedValue({ data: { getConduentFares: null } });
  // The catch is attached before the clock moves, so the rejection is already handled when it
  // occurs during the advance.
  const fares = firstValueFrom(create().fetchConduentFaresOrRetry('request')).catch((error: Error) => error.message);
  await vi.advanceTimersByTimeAsync(60_000);
  expect(await fares).toBe('Fares not found');
  expect(getConduentFares).toHaveBeenCalledTimes(11);
});

it('requests fares only for sections that cost money, such as a ride on a rented bike', async () => {
  getConduentFaresRequestId.mockResolvedValue({ data: { getConduentFaresRequestId: { requestId: 'request' } } });
  const place = (name: string | null) => ({ id: 'place', name, label: null, coord: { type: 'Point', coordinates: [2, 48] } });
  const navigationSteps = [{ __typename: 'NavigationStep', distance: 40 }];
  const section = (id: string, transferType: TransferType) => ({
    ...{ id, transferType, from: place('Mairie'), to: place(''), navigationSteps },
  });
  // "walk" and "ride" have the same transfer type. Only the place of "ride" right after the rental
  // makes it one that costs money.
  const journey = {
    from: place('Mairie'),
    to: place(null),
    sections: [
      section('walk', TransferType.STREET_NETWORK),
      section('rent', TransferType.BSS_RENT),
      section('ride', TransferType.STREET_NETWORK),
      section('bus', TransferType.PUBLIC_TRANSPORT),
    ],
  } as unknown as Journey;
  expect(await create().getConduentFaresRequestId(journey, 'me', 'vendure:here')).toBe('request');
  const [sent] = getConduentFaresRequestId.mock.calls[0] as [
    { journey: ReturnType<ConduentFareService['journeyToJourneyArgs']> },
  ];
  expect(sent).toMatchObject({ customerId: 'me', shopId: 'vendure:here' });
  // A null name is replaced, but an empty one is sent as it is, as the sections below show.
  expect(sent.journey.to.name).toBe('fake_name');
  expect(sent.journey.sections).toMatchObject([
    { id: 'ride', to: { name: '' }, navigationSteps: [{ distance: 40 }] },
    { id: 'bus', to: { name: '' } },
  ]);
  // toMatchObject ignores extra properties, so the absence of __typename at any depth is checked
  // on the serialised text.
  expect(JSON.stringify(sent)).not.toContain('__typename');
});
