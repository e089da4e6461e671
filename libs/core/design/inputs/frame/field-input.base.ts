import { computed, Directive, inject, input, output } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import type { InputCustomEvent } from '@ionic/angular';
import { FieldFrame } from './field-frame.base';
import { followControl } from './follow-control.base';

let inputCount = 0;

/** Base of all inputs inside a field frame. Each is bound to one control of the caller's form. */
@Directive({ host: { class: 'field-part' } })
export abstract class FieldInput<Change = InputCustomEvent> {
  protected readonly frame = inject(FieldFrame, { optional: true });

  readonly formGroup = input<FormGroup | null>();
  readonly isReadOnly = input<boolean | null>();
  /**
   * Whether to announce the field as required. Adds no rule to the caller's form: templates write it as an attribute, since
   * Angular makes a validator of the property.
   */
  readonly required = input<boolean | null>();
  /** Name for screen readers, if the frame has no label. */
  readonly label = input<string | null>();
  readonly shadowStyle = input<string | null | undefined>('no-shadow');
  readonly customCssClass = input<string | null>();
  readonly showErrors = input<boolean | null>();
  readonly autofocus = input<boolean | null>();

  readonly onBlur = output<CustomEvent>();
  readonly onFocus = output<CustomEvent>();
  readonly onChange = output<Change>();

  /** Name of the form's control. Also id and name of the HTML element. */
  abstract readonly controlName: () => string | null | undefined;
  readonly errorId = `field-error-${inputCount++}`;
  readonly ownLabelId = `${this.errorId}-label`;
  /** The visible label, if the frame has none. */
  readonly ownLabel: () => string | null | undefined = () => null;
  readonly labelledBy = computed(() => (this.frame?.label() ? this.frame.labelId : this.ownLabel() ? this.ownLabelId : null));
  readonly describedBy = computed(() =>
    this.frame?.description() ? `${this.errorId} ${this.frame.descriptionId}` : this.errorId,
  );

  private readonly followed = followControl(this.formGroup, () => this.controlName());
  protected readonly control = this.followed.control;
  protected readonly errors = this.followed.errors;
  protected readonly isTouched = this.followed.isTouched;
  /** The errors to show. None until the passenger has left the field. */
  readonly shownErrors = computed(() => (this.showErrors() && this.isTouched() ? this.errors() : null));
}
