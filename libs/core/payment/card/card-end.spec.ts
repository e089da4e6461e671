import { isGoodNextMonth, isOver } from './card-end';

it.each([
  ['2026-02-28T00:00:00', true, false],
  ['2026-03-01T00:00:00', false, false],
  ['2026-03-31T10:00:00', false, true],
  ['2027-01-01T00:00:00', false, true],
  [null, false, false],
])('on 12 March 2026, a card until %s is over: %s, good next month: %s', (expirationDate, hasEnded, isGood) => {
  const today = new Date(2026, 2, 12);
  expect([isOver({ expirationDate }, today), isGoodNextMonth({ expirationDate }, today)]).toEqual([hasEnded, isGood]);
});
