import { computed, Directive, inject, input, output } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import type { InputCustomEvent } from '@ionic/angular';
import { FieldFrame } from './field-frame.base';
import { followControl } from './follow-control.base';

let inputCount = 0;

/** What all inputs inside a field frame share: they are bound to one control of the caller's form. */
@Directive({ host: { class: 'field-part' } })
export abstract class FieldInput<Change = InputCustomEvent> {
  protected readonly frame = inject(FieldFrame, { optional: true });

  readonly formGroup = input<FormGroup | null>();
  readonly isReadOnly = input<boolean | null>();
  /** Told to the passenger only: as a property of the field it would be a rule of Angular's, and rules are the caller's. */
  readonly required = input<boolean | null>();
  /** The spoken name, for a frame without a label. */
  readonly label = input<string | null>();
  readonly shadowStyle = input<string | null | undefined>('no-shadow');
  readonly customCssClass = input<string | null>();
  readonly showErrors = input<boolean | null>();
  readonly autofocus = input<boolean | null>();

  readonly onBlur = output<CustomEvent>();
  readonly onFocus = output<CustomEvent>();
  readonly onChange = output<Change>();

  /** Also the id and the name of the field. */
  abstract readonly controlName: () => string | null | undefined;
  readonly errorId = `field-error-${inputCount++}`;
  readonly ownLabelId = `${this.errorId}-label`;
  /** The visible label, where the frame has none. */
  readonly ownLabel: () => string | null | undefined = () => null;
  readonly labelledBy = computed(() => (this.frame?.label() ? this.frame.labelId : this.ownLabel() ? this.ownLabelId : null));
  readonly describedBy = computed(() =>
    this.frame?.description() ? `${this.errorId} ${this.frame.descriptionId}` : this.errorId,
  );

  private readonly followed = followControl(this.formGroup, () => this.controlName());
  protected readonly control = this.followed.control;
  protected readonly errors = this.followed.errors;
  protected readonly isTouched = this.followed.isTouched;
  /** Nothing is said before the passenger has been in the field. */
  readonly shownErrors = computed(() => (this.showErrors() && this.isTouched() ? this.errors() : null));
}
