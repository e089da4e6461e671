/*
 * Asks for a period and a service, and closes its sheet with them as a filter. `choice` holds the
 * selection of services and `form` the two dates. `filter` checks both before it closes the sheet;
 * if a check fails, a toast tells why and the sheet stays open with its entries. For orders no
 * services are offered, so the choice stays at all of them.
 */
import { Component, computed, inject, input, resource, signal } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule } from '@angular/forms';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { ModalComponent } from '@core/design/frames/modal.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { DsInputDatepickerComponent } from '@core/design/inputs/date/ds-input-datepicker.component';
import type { DatePickerOptions } from '@core/design/inputs/date/date-options';
import { DsInputFieldComponent } from '@core/design/inputs/frame/ds-input-field.component';
import { localNow } from '@core/foundation/language/local-time';
import { thisSheet } from '@core/foundation/modals/this-sheet.base';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { ServicesMaasService } from '@core/identity/subscriptions/services-maas.service';
import { TranslatePipe } from '@ngx-translate/core';
import type { FILTER_CONSUMPTION } from './filter-consumption.sheet';
import { isWithin } from './period';

/** Values of `choice` that aren't the id of a service. */
const [ALL, NONE] = ['ALL', 'NONE'];

/** Lets the passenger choose the period and the service whose uses are shown, or the period of orders. */
@Component({
  selector: 'app-filter-consumption',
  imports: [
    DsButtonComponent,
    DsInputDatepickerComponent,
    DsInputFieldComponent,
    IconComponent,
    ModalComponent,
    ReactiveFormsModule,
    TranslatePipe,
  ],
  templateUrl: './filter-consumption.component.html',
  styleUrl: './filter-consumption.component.scss',
})
export class FilterConsumptionComponent {
  private readonly toaster = inject(ToasterService);
  private readonly maas = inject(ServicesMaasService);
  protected readonly sheet = thisSheet<typeof FILTER_CONSUMPTION>();

  /** Ids of the services that can be chosen. */
  readonly listServices = input<string[]>([]);
  readonly isOrder = input(false);

  private readonly known = resource({ loader: () => this.maas.getServices() });
  protected readonly services = computed(() => {
    // `hasValue` has to be asked first, because reading the value of a resource that failed
    // throws. While loading, after a failure and for orders, the list is empty.
    const known = this.known.hasValue() && !this.isOrder() ? this.known.value() : [];
    // Keeps the order of `listServices` and drops ids that aren't known: "bus" and "gone" give
    // just "bus".
    return this.listServices().flatMap((id) => known.find((service) => service.id === id) ?? []);
  });
  /**
   * Holds one service id, or `ALL` or `NONE`. Several services can't be chosen together.
   */
  protected readonly choice = signal(ALL);

  protected readonly icons = IconEnum;
  /** Preselects today, so that the passenger needn't tap that day to choose it. */
  private readonly today = localNow().toISODate() ?? undefined;
  protected readonly calendar: DatePickerOptions = { presentation: 'date', wheel: false, max: this.today, value: this.today };
  protected readonly form = new FormGroup({
    start: new FormControl<string | null>(null),
    end: new FormControl<string | null>(null),
  });

  /**
   * With `ALL`, each service counts as active too. Called without a service, it tells whether all
   * are chosen.
   */
  protected isActive(service = ALL): boolean {
    return this.choice() === ALL || this.choice() === service;
  }

  protected toggleAll(): void {
    // From a single service the first tap leads to `ALL`, and the second to `NONE`, which `filter`
    // refuses.
    this.choice.update((choice) => (choice === ALL ? NONE : ALL));
  }

  protected async filter(): Promise<void> {
    const choice = this.choice();
    if (choice === NONE) return this.refuse('quenvo.core.account.consumption.toaster');
    const { start, end } = this.form.getRawValue();
    // Both dates or neither: a period open on one side is refused.
    if (!!start !== !!end) return this.refuse('quenvo.core.account.consumption.filter.errorDate');
    // Compares by day, so an end at 09:00 on the day of a start at 18:00 is accepted.
    if (end && !isWithin(end, { start, end: null })) return this.refuse('quenvo.core.account.consumption.filter.errorEnd');
    await this.sheet.close({ service: choice === ALL ? undefined : choice, start, end });
  }

  private refuse(content: string): void {
    this.toaster.enabled({ content });
  }
}
