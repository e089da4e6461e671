/*
 * Adds a second page that repeats Orval, without and with a search text.
 */
import { addNetworks } from './picked-networks';

const listed = (...names: string[]) => names.map((name) => ({ id: `ydv2-${name}`, name, distance: null }));

// "VAL " is trimmed and lowercased; Orval and Bellevallée hold it further in, so they follow by
// name.
it.each([
  ['', ['Valmont', 'Orval', 'Ostrel', 'Bellevallée', 'Val Boisé']],
  ['VAL ', ['Val Boisé', 'Valmont', 'Bellevallée', 'Orval']],
])('a second page of the search "%s" gives %j', (search, expected) => {
  const all = addNetworks(listed('Valmont', 'Orval'), listed('Ostrel', 'Bellevallée', 'Orval', 'Val Boisé'), search);
  expect(all.map(({ name }) => name)).toEqual(expected);
});
