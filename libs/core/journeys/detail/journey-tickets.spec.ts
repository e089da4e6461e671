/*
 * Checks at which rides a new hourly ticket starts, and how a product's id is cut out of a
 * ticket's id.
 */
import { TransferType } from '@core/api/schema.generated';
import { formatProductVariantId, optimizeTicketsToDisplayForJourney } from './journey-tickets';

const { PUBLIC_TRANSPORT, STREET_NETWORK } = TransferType;

// In the first case 3000 leaves 600 seconds, 900 brings that to -300, and the next ticket leaves
// -300 + 3600 - 3500 = -200, so the last ride needs a third. A ride of 0 seconds takes no ticket.
it.each([
  [
    [3000, 900, 3500, 100],
    [0, 2, 3],
  ],
  [
    [1800, 1500, 600, 900],
    [0, 3],
  ],
  [
    [3600, 3600],
    [0, 1],
  ],
  [[5000], [0]],
  [[0, 60], [1]],
])('shows the hourly tickets for rides of %j seconds at the rides %j', (durations, expected) => {
  const rides = durations.map((duration, index) => ({ id: String(index), transferType: PUBLIC_TRANSPORT, duration }));
  const walk = { id: 'walk', transferType: STREET_NETWORK, duration: 9999 };
  const sections = rides.flatMap((ride) => [walk, ride]);
  expect(optimizeTicketsToDisplayForJourney(sections)).toEqual(expected.map(String));
});

it('finds the product’s id in the id of a fare ticket', () => {
  expect(['fare:single:x', 'single'].map(formatProductVariantId)).toEqual(['single', 'single']);
});
