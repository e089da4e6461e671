import { meetsRule, PASSWORD_PATTERN, PasswordRule } from './password-rules';

const { MIN_LENGTH, NUMBER, UPPERCASE, LOWERCASE, SPECIAL } = PasswordRule;
const all = [MIN_LENGTH, NUMBER, UPPERCASE, LOWERCASE, SPECIAL];

it.each<[string, PasswordRule[], boolean]>([
  ['', [], false],
  ['Trajet-7', all, true],
  ['Trajet-1 ', all, false],
  ['Tra jet-1', [NUMBER, UPPERCASE, LOWERCASE, SPECIAL], false],
  ['Trajet-7é', all, false],
  ['trajet-7', [MIN_LENGTH, NUMBER, LOWERCASE, SPECIAL], false],
  ['TRAJET77', [MIN_LENGTH, NUMBER, UPPERCASE], false],
])('"%s" meets %j; accepted: %s', (password, rules, isAccepted) => {
  expect(all.filter((rule) => meetsRule(password, rule))).toEqual(rules);
  expect(PASSWORD_PATTERN.test(password)).toBe(isAccepted);
});
