/*
 * Checks the values that adjustValues derives for display: the duration text, the distance and
 * minutes on foot, the icon of a mode and the mark for long journeys. The journeys come from the
 * fixture, with just the fields changed that a case is about.
 */
import { TransferType } from '@core/api/schema.generated';
import { adjustValues } from './adjust-values';
import { aJourney, aSection } from './journey.fixture';

const { BSS_RENT, PUBLIC_TRANSPORT, STREET_NETWORK, WAITING } = TransferType;

it.each([
  [5, '05min'],
  [60, '1h00'],
  [75.9, '1h15'],
  [25 * 60, '25h00'],
])('writes a journey of %d minutes as %s', (minutes, text) => {
  // This is the same instant as 08:00+01:00 below, so the two ends are given in different time
  // zones.
  const start = Date.parse('2026-03-18T07:00:00Z');
  const arrivalDateTime = new Date(start + minutes * 60_000).toISOString();
  expect(adjustValues(aJourney({ departureDateTime: '2026-03-18T08:00:00+01:00', arrivalDateTime })).requestedDateTime).toBe(
    text,
  );
});

it('adds up the metres and minutes on foot, without those on a rented bike', () => {
  const walk = (duration: number, length?: number) =>
    aSection({
      transferType: STREET_NETWORK,
      duration,
      geojson: length ? { type: 'LineString', coordinates: [], properties: [{ length }] } : null,
    });
  // The 600 seconds follow the rental and don't count as walking: 100 + 139 = 239 seconds, cut to
  // 3 minutes. Their metres do count: 900 + 3300 = 4200.
  const journey = aJourney({ sections: [walk(100, 900), aSection({ transferType: BSS_RENT }), walk(600, 3300), walk(139)] });
  expect(adjustValues(journey)).toMatchObject({ timeToWalk: 3, distance: expect.stringMatching(/^4,2\s?km$/) });
});

it.each([
  ['Car TER', 'TER'],
  ['TGV Lyria', 'TRAIN'],
  ['COACH', 'BUS'],
  ['RENFE SNCF', 'SNCF'],
  ['TRAMWAY', 'TRAMWAY'],
])('draws the mode %s with the icon %s', (commercialMode, icon) => {
  const ride = aSection({ transferType: PUBLIC_TRANSPORT, commercialMode });
  expect(adjustValues(aJourney({ sections: [ride] })).sections[0].icon).toBe(icon);
});

it.each([
  [7, false],
  [8, true],
])('shortens a journey with %d steps, without counting waits: %s', (count, isMinified) => {
  // With a count of 7 the list has eight entries, but the wait is left out and the limit isn't
  // passed.
  const steps = [WAITING, ...Array.from({ length: count }, () => PUBLIC_TRANSPORT)];
  expect(adjustValues(aJourney({ sections: steps.map((transferType) => aSection({ transferType })) })).isMinified).toBe(
    isMinified,
  );
});
