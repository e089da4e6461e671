import { getBadgeColors } from './line-colors';

it.each([
  ['keeps the line’s own readable text', 'd6246e', 'ffffff', '#ffffff', false],
  ['takes ink for white on yellow', 'ffd400', 'ffffff', '#14203a', false],
  ['takes white for black on navy', '#0f2f66', '#000000', '#ffffff', false],
  ['takes ink on white without a text colour, and a ring', 'FFFFFF', null, '#14203a', true],
  ['takes no white text without a colour behind it', '', 'ffffff', '', true],
  ['leaves other ways to write a colour alone', 'var(--line-c3)', 'white', 'white', false],
])('%s', (_, color, textColor, text, hasRing) => {
  expect(getBadgeColors({ color, textColor })).toMatchObject({ text, hasRing });
});
