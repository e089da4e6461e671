import type { AbstractControl } from '@angular/forms';

type Controls = Record<string, AbstractControl>;

/**
 * Returns the controls that the passenger has changed into something valid. The others hold what was stored when the form was
 * made, which may be out of date.
 */
export const changedControls = ({ controls }: { controls: Controls }): Controls =>
  Object.fromEntries(Object.entries(controls).filter(([, control]) => control.dirty && !control.invalid));
