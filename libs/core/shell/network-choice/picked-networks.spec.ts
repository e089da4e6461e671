/*
 * Checks that the search ignores case, accents, surplus spaces and the shape of the apostrophe,
 * and that names beginning with the text precede the others, alphabetically within each group.
 */
import { findNetworks } from './picked-networks';

const listed = (...names: string[]) => names.map((name) => ({ id: `ydv2-${name}`, name, distance: null }));

it.each([
  ['', ['Valmont', 'Orval', 'Ostrel', 'Bellevallée', 'Val Boisé', 'Pont d’Or']],
  ['boise', ['Val Boisé']],
  ['VAL ', ['Val Boisé', 'Valmont', 'Bellevallée', 'Orval']],
  ["pont  d'o", ['Pont d’Or']],
])('finds networks by "%s": %j', (search, expected) => {
  const found = findNetworks(listed('Valmont', 'Orval', 'Ostrel', 'Bellevallée', 'Val Boisé', 'Pont d’Or'), search);
  expect(found.map(({ name }) => name)).toEqual(expected);
});
