import { ValidationPatterns } from '@core/foundation/patterns/validation-patterns';

/** What a new password must be as a whole: a blank fails it, though every rule below may be met. */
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
  [PasswordRule.MIN_LENGTH]: /[A-Za-z\d@$!%*?&.,+#_\-:/]{8,}/,
  [PasswordRule.NUMBER]: /\d/,
  [PasswordRule.UPPERCASE]: /[A-Z]/,
  [PasswordRule.LOWERCASE]: /[a-z]/,
  [PasswordRule.SPECIAL]: /[@$!%*?&.,+#_\-:/]/,
};

export const meetsRule = (password: string | null | undefined, rule: PasswordRule): boolean =>
  !!password && TESTS[rule].test(password);
