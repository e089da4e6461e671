/*
 * Shows two fields, start and end, that share one date picker. `open` works out the bounds for a
 * side, remembers that side in `dateType` and opens the sheet; `pick` then writes the result to
 * the control of the remembered side. The fields display `texts`, which is kept apart from the
 * controls, so code that changes a control here also calls `show`. A start must exist before an
 * end can be chosen.
 */
import { afterNextRender, Component, computed, inject, input, output, signal } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import { FormatErrorPipe } from '@core/design/display/format-error.pipe';
import { IconEnum } from '@core/design/icons/icon-enum';
import { DsInputFieldComponent } from '@core/design/inputs/frame/ds-input-field.component';
import { FieldErrorComponent } from '@core/design/inputs/frame/field-error.component';
import { followControl } from '@core/design/inputs/frame/follow-control.base';
import { localNow, toLocalTime } from '@core/foundation/language/local-time';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import type { InputCustomEvent } from '@ionic/angular';
import { IonInput } from '@ionic/angular/ion-input';
import { TranslatePipe } from '@ngx-translate/core';
import { type DatePickerOptions, type DateValue, formatPickedDate, toPickerTime } from './date-options';
import { DatePickerComponent } from './date-picker.component';

type Side = 'start' | 'end';

/** Longest time between start and end. */
const LONGEST = { days: 5 };
/** Step between the times that can be chosen, in minutes. */
const QUARTER = 15;

/**
 * The names serve as keys of `texts` and as names of the form's controls, so they must match both.
 */
const SIDES: { name: Side; label: string }[] = [
  { name: 'start', label: 'specific.aubrane.citiz.startAt' },
  { name: 'end', label: 'specific.aubrane.citiz.endAt' },
];

/** Asks for a start and an end in the future. Both are controls of the caller's form. */
@Component({
  selector: 'app-ds-input-daterange',
  imports: [DatePickerComponent, DsInputFieldComponent, FieldErrorComponent, FormatErrorPipe, IonInput, TranslatePipe],
  template: `
    @for (side of sides; track side.name) {
      <app-ds-input-field [label]="side.label | translate" [icon]="icon">
        <div class="field-part">
          <ion-input
            aria-haspopup="dialog"
            [class]="'field__input ' + shadowStyle() + ' ' + customCssClass()"
            [attr.aria-label]="side.label | translate"
            [name]="side.name"
            [value]="texts()[side.name]"
            [readonly]="isReadOnly()"
            [required]="required()"
            (click)="open(side.name)"
            (keydown.enter)="open(side.name)"
            (ionInput)="onChange.emit($event)"
            (ionFocus)="onFocus.emit($event)"
            (ionBlur)="onBlur.emit($event)"
          />
          <app-field-error kind="form-error-ds" [message]="errors() | formatError" />
        </div>
      </app-ds-input-field>
    }
    <app-date-picker
      [name]="label() | translate"
      [options]="pickerOptions()"
      [isOpen]="isOpen()"
      (picked)="pick($event)"
      (closed)="isOpen.set(false)"
    />
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: repeat(2, minmax(0, 1fr));
      gap: var(--s12);
    }
  `,
})
export class DsDaterangeComponent {
  private readonly toaster = inject(ToasterService);

  /** Holds the controls "start" and "end". */
  readonly formGroup = input.required<FormGroup>();
  /**
   * Affects only typing into the field. A click or Enter opens the picker either way.
   */
  readonly isReadOnly = input(true);
  /** Whether to show the start that the form has already. */
  readonly isInit = input(false);
  readonly required = input(true);
  readonly shadowStyle = input('no-shadow');
  readonly customCssClass = input('');
  /**
   * `header` is only the beginning of the title's key: ".startAt" or ".endAt" follows. Earliest and latest time depend on the
   * clock and can't be set.
   */
  readonly options = input<DatePickerOptions>({});
  /** Start to show in place of the form's. */
  readonly defaultValue = input<DateValue>();
  readonly showErrors = input(true);

  readonly onBlur = output<CustomEvent>();
  readonly onFocus = output<CustomEvent>();
  readonly onChange = output<InputCustomEvent>();
  readonly dateSelected = output<string>();

  protected readonly icon = IconEnum.FAR.faCalendarAlt;
  protected readonly sides = SIDES;
  protected readonly texts = signal<Record<Side, string>>({ start: '', end: '' });
  protected readonly isOpen = signal(false);
  private readonly dateType = signal<Side>('start');
  /**
   * Follows the control of the side opened last, so the errors change along with `dateType`.
   */
  private readonly followed = followControl(this.formGroup, this.dateType);
  protected readonly errors = computed(() => (this.showErrors() && this.followed.isTouched() ? this.followed.errors() : null));
  protected readonly label = computed(() => SIDES.find(({ name }) => name === this.dateType())?.label ?? '');
  private readonly bounds = signal<DatePickerOptions>({});
  protected readonly pickerOptions = computed((): DatePickerOptions => {
    // The header is taken out because it is only the start of a key: "trip" becomes "trip.startAt"
    // or "trip.endAt". Without one, no title is set. The bounds are spread after the caller's
    // options, so their `min` and `value` win.
    const { header, ...options } = this.options();
    const title = header && `${header}.${this.dateType()}At`;
    return { ...options, ...this.bounds(), minuteValues: '0,15,30,45', ...(title && { header: title }) };
  });

  constructor() {
    // The inputs have no values yet in the constructor, so this waits for the first render. A
    // default value is only displayed, not written to the control, and is ignored if the form has
    // no start.
    afterNextRender(() => {
      const start = this.valueOf('start');
      if ((this.isInit() || this.defaultValue()) && start) this.show('start', this.defaultValue() || start);
    });
  }

  /** Opens the picker. To choose another start clears the end. */
  protected open(side: Side): void {
    const start = this.valueOf('start');
    if (side === 'end' && !start) {
      this.toaster.enabled({ content: 'specific.aubrane.citiz.startFirst' });
      return;
    }
    if (side === 'start') {
      // An end chosen for the former start could lie before the new one or more than five days
      // after it. It is cleared as soon as the picker opens, with its text.
      this.formGroup().controls['end'].setValue(null);
      this.show('end', null);
      const now = localNow();
      // Opens on the next quarter of an hour: at 10:07, 15 - 7 adds 8 minutes and gives 10:15. At
      // exactly 10:15 it adds the full 15 and gives 10:30, so the proposal is always later than
      // now.
      this.bounds.set({ min: toPickerTime(now), value: toPickerTime(now.plus({ minutes: QUARTER - (now.minute % QUARTER) })) });
    } else {
      const first = toLocalTime(String(start));
      // A start on 10 March at 09:15 allows an end from that moment until 15 March at 09:15. The
      // picker opens on the start itself.
      const [min, max] = [first, first.plus(LONGEST)].map(toPickerTime);
      this.bounds.set({ min, max, value: min });
    }
    this.dateType.set(side);
    this.isOpen.set(true);
  }

  protected pick(value: string): void {
    const control = this.formGroup().controls[this.dateType()];
    // Updates the value and validity of the control and its form, but `valueChanges` stays silent.
    // Callers learn of the choice through `dateSelected`, which carries the value without its
    // side.
    control.setValue(value, { emitEvent: false });
    this.show(this.dateType(), value);
    this.dateSelected.emit(value);
  }

  private valueOf(side: Side): DateValue {
    return this.formGroup().controls[side].value as DateValue;
  }

  /**
   * An empty value gives an empty text, which is how `open` blanks the end. The texts are copied
   * into a new object, since a signal doesn't notice a change inside the old one.
   */
  private show(side: Side, value: DateValue): void {
    const text = formatPickedDate(value, this.options().presentation);
    this.texts.update((texts) => ({ ...texts, [side]: text }));
  }
}
