/*
 * Runs sample passwords through the single rules, the search for refused characters and the full
 * pattern, so that the three stay in step.
 */
import { findRefused, meetsRule, PASSWORD_PATTERN, PasswordRule } from './password-rules';

const { MIN_LENGTH, NUMBER, UPPERCASE, LOWERCASE, SPECIAL } = PasswordRule;
const all = [MIN_LENGTH, NUMBER, UPPERCASE, LOWERCASE, SPECIAL];

// The bus counts as one character, so the last row has 7 and misses the minimum of 8. Its `É`
// doesn't count as a capital.
it.each<[string, PasswordRule[], string[], boolean]>([
  ['', [], [], false],
  ['Trajet-7', all, [], true],
  ['Tra jet-1 ', all, [' '], false],
  ['Trajet;2027-Ab', all, [';'], false],
  ['Été-2027-Lyon', all, ['É', 'é'], false],
  ['trajet-7', [MIN_LENGTH, NUMBER, LOWERCASE, SPECIAL], [], false],
  ['TRAJET77', [MIN_LENGTH, NUMBER, UPPERCASE], [], false],
  ['Été-27🚌', [NUMBER, LOWERCASE, SPECIAL], ['É', 'é', '🚌'], false],
])('checks the password "%s": meets %j, has forbidden %j, accepted: %s', (password, rules, refused, isAccepted) => {
  expect(all.filter((rule) => meetsRule(password, rule))).toEqual(rules);
  expect(findRefused(password)).toEqual(refused);
  expect(PASSWORD_PATTERN.test(password)).toBe(isAccepted);
});
