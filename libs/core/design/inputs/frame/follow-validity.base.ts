import { effect, signal, type Signal } from '@angular/core';
import type { AbstractControl } from '@angular/forms';

/** Whether the current form is valid. False if there is no form. */
export function followValidity(form: () => AbstractControl | null | undefined): Signal<boolean> {
  const isValid = signal(false);
  effect((onCleanup) => {
    const current = form();
    isValid.set(!!current?.valid);
    const subscription = current?.statusChanges.subscribe(() => isValid.set(current.valid));
    onCleanup(() => subscription?.unsubscribe());
  });
  return isValid.asReadonly();
}
