import { computed, effect, signal, type Signal } from '@angular/core';
import type { FormControl, FormGroup, ValidationErrors } from '@angular/forms';
import { merge } from 'rxjs';

interface FollowedControl {
  /** Null while the form has no control of that name. */
  control: Signal<FormControl | null>;
  errors: Signal<ValidationErrors | null>;
  isTouched: Signal<boolean>;
}

/** Makes signals of a control's state. They also follow when the form gets another control of the same name. */
export const followControl = (
  form: () => FormGroup | null | undefined,
  name: () => string | null | undefined,
): FollowedControl => {
  const changes = signal(0);
  const control = computed(() => {
    changes();
    return (form()?.controls[name() ?? ''] as FormControl | undefined) ?? null;
  });
  const errors = computed(() => {
    changes();
    return control()?.errors ?? null;
  });
  const isTouched = computed(() => {
    changes();
    return !!control()?.touched;
  });
  effect((onCleanup) => {
    const sources = [form()?.events, control()?.events].filter((events) => !!events);
    const subscription = merge(...sources).subscribe(() => changes.update((count) => count + 1));
    onCleanup(() => subscription.unsubscribe());
  });
  return { control, errors, isTouched };
};
