import { Component, inject } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule } from '@angular/forms';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { ModalComponent } from '@core/design/frames/modal.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { DsInputDatepickerComponent } from '@core/design/inputs/date/ds-input-datepicker.component';
import type { DatePickerOptions } from '@core/design/inputs/date/date-options';
import { DsInputFieldComponent } from '@core/design/inputs/frame/ds-input-field.component';
import { localNow } from '@core/foundation/language/local-time';
import { thisSheet } from '@core/foundation/modals/this-sheet.base';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { TranslatePipe } from '@ngx-translate/core';
import type { FILTER_CONSUMPTION } from './filter-consumption.sheet';
import { isWithin } from './period';

/** Chooses the days whose orders are shown; without any, all of them are. */
@Component({
  selector: 'app-filter-consumption',
  imports: [
    DsButtonComponent,
    DsInputDatepickerComponent,
    DsInputFieldComponent,
    ModalComponent,
    ReactiveFormsModule,
    TranslatePipe,
  ],
  templateUrl: './filter-consumption.component.html',
  styleUrl: './filter-consumption.component.scss',
})
export class FilterConsumptionComponent {
  private readonly toaster = inject(ToasterService);
  protected readonly sheet = thisSheet<typeof FILTER_CONSUMPTION>();

  protected readonly icons = IconEnum;
  /** Without a day to begin with, whoever means today would have to choose it. */
  private readonly today = localNow().toISODate() ?? undefined;
  protected readonly calendar: DatePickerOptions = { presentation: 'date', wheel: false, max: this.today, value: this.today };
  protected readonly form = new FormGroup({
    start: new FormControl<string | null>(null),
    end: new FormControl<string | null>(null),
  });

  protected async filter(): Promise<void> {
    const { start, end } = this.form.getRawValue();
    if (!!start !== !!end) return this.refuse('quenvo.core.account.consumption.filter.errorDate');
    if (end && !isWithin(end, { start, end: null })) return this.refuse('quenvo.core.account.consumption.filter.errorEnd');
    await this.sheet.close({ start, end });
  }

  private refuse(content: string): void {
    this.toaster.enabled({ content });
  }
}
