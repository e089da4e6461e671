import { ValidationPatterns } from '@core/foundation/patterns/validation-patterns';

/** What a new password has to match: all the rules below, and no character that `findRefused` finds. */
export const PASSWORD_PATTERN = ValidationPatterns.PASSWORD;

/** The rules that the checklist shows; each value is the last part of a translation key. */
export enum PasswordRule {
  MIN_LENGTH = 'minLength',
  NUMBER = 'number',
  UPPERCASE = 'uppercase',
  LOWERCASE = 'lowercase',
  SPECIAL = 'special',
}

const TESTS: Record<PasswordRule, RegExp> = {
  [PasswordRule.MIN_LENGTH]: /.{8}/u,
  [PasswordRule.NUMBER]: /\d/,
  [PasswordRule.UPPERCASE]: /[A-Z]/,
  [PasswordRule.LOWERCASE]: /[a-z]/,
  [PasswordRule.SPECIAL]: /[@$!%*?&.,+#_\-:/]/,
};

export const meetsRule = (password: string | null | undefined, rule: PasswordRule): boolean =>
  !!password && TESTS[rule].test(password);

/** Returns the characters that no password may have, each only once. */
export const findRefused = (password: string | null | undefined): string[] => [
  ...new Set(password?.match(/[^A-Za-z\d@$!%*?&.,+#_\-:/]/gu)),
];
