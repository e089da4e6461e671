import { afterNextRender, Component, computed, input, output, signal, untracked } from '@angular/core';
import { FormatErrorPipe } from '@core/design/display/format-error.pipe';
import type { Icon } from '@core/design/icons/icon';
import type { InputCustomEvent } from '@ionic/angular';
import { IonInput } from '@ionic/angular/ion-input';
import { FieldControlDirective } from '@core/design/inputs/frame/field-control.directive';
import { FieldErrorComponent } from '@core/design/inputs/frame/field-error.component';
import { FieldInput } from '@core/design/inputs/frame/field-input.base';
import { FieldLabelComponent } from '@core/design/inputs/frame/field-label.component';
import { arrived } from '@core/foundation/loading/arrived.base';
import { formatPickedDate, type DatePickerOptions, type DateValue } from './date-options';
import { DatePickerComponent } from './date-picker.component';

/** Shows a date and opens a picker to change it. The picker is loaded when it is first opened. */
@Component({
  selector: 'app-ds-input-datepicker',
  imports: [DatePickerComponent, FieldControlDirective, FieldErrorComponent, FieldLabelComponent, FormatErrorPipe, IonInput],
  templateUrl: './ds-input-datepicker.component.html',
})
export class DsInputDatepickerComponent extends FieldInput {
  readonly formName = input.required<string>();
  readonly options = input<DatePickerOptions | null>();
  readonly icon = input<Icon | null>();
  /** Whether to show the control's value from the start. */
  readonly isInit = input<boolean | null>();
  /** Date to show in place of the control's value. Ignored if the control is empty. */
  readonly defaultValue = input<DateValue>();
  override readonly showErrors = input<boolean | null | undefined>(true);

  readonly dateSelected = output<string>();
  /** Nothing emits `onCaptionClick` and `onInput`. They are kept for future editions. */
  readonly onCaptionClick = output();
  readonly onInput = output<InputCustomEvent>();

  override readonly controlName = this.formName;
  override readonly ownLabel = computed(() => (this.frame?.label() ? null : this.label()));
  protected readonly text = signal('');
  protected readonly isOpen = signal(false);
  protected readonly wasOpened = signal(false);
  protected readonly pickerIsThere = arrived(() => import('./date-picker.component'), this.wasOpened);
  override readonly shownErrors = computed(() =>
    this.showErrors() && (this.wasOpened() || this.isTouched()) ? this.errors() : null,
  );

  /** Lets the picker open on the control's date, unless the caller sets another one. */
  protected readonly pickerOptions = computed(() => {
    const options = this.options() ?? {};
    const value = untracked(this.control)?.value as DateValue;
    return options.value || typeof value !== 'string' ? options : { ...options, value };
  });

  constructor() {
    super();
    afterNextRender(() => {
      const value = this.control()?.value as DateValue;
      if ((this.isInit() || this.defaultValue()) && value) this.show(this.defaultValue() || value);
    });
  }

  protected open(event: Event): void {
    event.preventDefault();
    if (this.isReadOnly()) return;
    this.wasOpened.set(true);
    this.isOpen.set(true);
  }

  protected pick(value: string): void {
    this.show(value);
    this.control()?.setValue(value);
    this.control()?.markAsDirty();
    this.dateSelected.emit(value);
  }

  private show(value: DateValue): void {
    this.text.set(formatPickedDate(value, this.options()?.presentation));
  }
}
