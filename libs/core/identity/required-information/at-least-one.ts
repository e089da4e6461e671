import type { AbstractControl, ValidatorFn } from '@angular/forms';

/**
 * A validator for a group: at least one of the named controls has to meet the rule. Without names, it takes the controls that the
 * group has at the first check.
 */
export function validatorOnlyOneField(rule: ValidatorFn, names?: string[]): ValidatorFn {
  let checked = names;
  return (group) => {
    const controls = (group as { controls?: Record<string, AbstractControl> }).controls ?? {};
    checked ??= Object.keys(controls);
    const isOneValid = checked.some((name) => controls[name] && !rule(controls[name]));
    return isOneValid ? null : { atLeastOne: true };
  };
}
