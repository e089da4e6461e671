/*
 * Checks the expiry rules and the shown month in zones on both sides of UTC: midnight UTC on 1
 * February is still 31 January in Martinique.
 */
import { isGoodNextMonth, isOver } from './card-end';
import { formatCardData } from './card-picture';

afterEach(() => vi.unstubAllEnvs());

// March has zero months left on 12 March, so it is neither expired nor valid next month.
it.each(
  ['America/Martinique', 'Europe/Paris', 'Pacific/Noumea'].flatMap((zone) => [
    [zone, '2026-02-01T00:00:00.000Z', true, false, '02/26'] as const,
    [zone, '2026-03-01T00:00:00.000Z', false, false, '03/26'] as const,
    [zone, '2026-04-01T00:00:00.000Z', false, true, '04/26'] as const,
    [zone, '2027-01-31T23:59:59.000Z', false, true, '01/27'] as const,
    [zone, null, false, false, undefined] as const,
  ]),
)(
  'checks the expiry of a card on 12 March 2026 in %s: until %s, expired: %s, valid next month: %s',
  (zone, expirationDate, hasEnded, isGood, shown) => {
    // The zone must be set before `today` is built from local parts.
    vi.stubEnv('TZ', zone);
    const [card, today] = [{ expirationDate }, new Date(2026, 2, 12)];
    expect([isOver(card, today), isGoodNextMonth(card, today)]).toEqual([hasEnded, isGood]);
    expect(formatCardData(null, card as Parameters<typeof formatCardData>[1]).expirationDate).toBe(shown);
  },
);
