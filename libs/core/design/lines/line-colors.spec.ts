/*
 * Checks, case by case, which text colour a badge gets and whether it needs a ring.
 */
import { getBadgeColors } from './line-colors';

// The first column is the test's title. White on "ffd400" has a contrast of about 1.4, below the
// required 3, hence the dark text.
it.each([
  ['keeps the text colour of a line’s badge if it is readable', 'd6246e', 'ffffff', '#ffffff', false],
  ['replaces white text on a yellow badge by a dark colour', 'ffd400', 'ffffff', '#14203a', false],
  ['replaces black text on a dark blue badge by white', '#0f2f66', '#000000', '#ffffff', false],
  ['writes dark text on a white badge without a text colour, and draws a ring', 'FFFFFF', null, '#14203a', true],
  ['doesn’t write white text on a badge without a colour', '', 'ffffff', '', true],
  ['keeps the text colour of a badge if a colour isn’t hexadecimal', 'var(--line-c3)', 'white', 'white', false],
])('%s', (_, color, textColor, text, hasRing) => {
  // Compares just these two fields; `background` isn't checked.
  expect(getBadgeColors({ color, textColor })).toMatchObject({ text, hasRing });
});
