/*
 * Shows one use as a button with a service badge, a name, the start date and time, and the price.
 * The name is the part that varies: a computed signal picks its wording by the kind of use and
 * splits it into a bold and a plain piece, either of which may be absent. Prices arrive in
 * hundredths and a missing one is shown as 0. The button has no handler of its own, so its click
 * bubbles to the host element, where the parent listens.
 */
import { Component, computed, inject, input } from '@angular/core';
import { type Consumption, titleOf } from '@core/consumption/history/consumption';
import { PricePipe } from '@core/design/display/price.pipe';
import { selectTranslation } from '@core/design/display/select-translation';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { WrittenDatePipe } from '@core/design/display/written-date.pipe';
import { I18nService } from '@core/foundation/language/i18n.service';
import { ConsumptionType } from '@core/foundation/patterns/shared-enums';
import { TranslatePipe } from '@ngx-translate/core';
import { ServiceBadgeComponent } from './service-badge.component';

/** Fields that the card reads, whatever the kind of use. */
type Info = Partial<Record<'vehicleName' | 'locationLabel', string | null>> & { passengers?: number };

/** One use of a service. The parent handles the click. */
@Component({
  selector: 'app-ds-consumption-card',
  imports: [IconComponent, PricePipe, ServiceBadgeComponent, TranslatePipe, WrittenDatePipe],
  template: `
    <button type="button" class="card">
      <span class="use">
        <app-service-badge [service]="ticket().service.id" [status]="ticket().status" />
        <span class="texts">
          @if (name(); as name) {
            <span class="name"
              ><b>{{ name.bold }}</b> {{ name.plain }}</span
            >
          }
          <span class="start">
            {{ 'quenvo.core.account.consumption.start' | translate }} {{ ticket().from.date | writtenDate: 'dd/MM/yy' }}
            {{ 'quenvo.core.account.consumption.time' | translate }} {{ ticket().from.date | writtenDate: 'HH:mm' }}
          </span>
        </span>
        <b class="price">{{ (ticket().price ?? 0) / 100 | price: currency() }}</b>
      </span>
      <span class="more">{{ 'shop.moreInfo' | translate }}<app-icon [icon]="arrow" /></span>
    </button>
  `,
  styleUrl: './consumption-card.component.scss',
})
export class DsConsumptionCardComponent {
  private readonly i18n = inject(I18nService);

  readonly ticket = input.required<Consumption>();
  /** Type name of the use's `transportInfo`. */
  readonly typeOfConsumption = input<string | null>();

  protected readonly arrow = IconEnum.FAR.faChevronRight;
  /** Currency of the order. The price of a free use is written in the network's own currency. */
  protected readonly currency = computed(() => (this.ticket().price ? this.ticket().order?.currencyCode : undefined));
  /**
   * The kind comes from a separate input, not from transportInfo itself, so the parent has to pass
   * the two in agreement. Returning null removes the name line from the card.
   */
  protected readonly name = computed((): { bold?: string | null; plain?: string | null } | null => {
    const { from, title, transportInfo } = this.ticket();
    // The cast checks nothing at run time: fields that this kind of use lacks are undefined, and a
    // null transportInfo becomes an empty object.
    const { locationLabel, passengers = 0, vehicleName } = (transportInfo ?? {}) as Info;
    switch (this.typeOfConsumption()) {
      case ConsumptionType.PUBLIC_TRANSPORT: {
        const name = selectTranslation(transportInfo, 'name', this.i18n.returnKnownLanguage());
        // Added from two passengers on. With 3, "Ticket groupe" becomes "Ticket groupe, 3" and the
        // translated word; with 1 the name stands alone.
        const count = `, ${passengers} ${this.i18n.instant('quenvo.core.account.consumption.passengers')}`;
        return { bold: `${name ?? ''}${passengers > 1 ? count : ''}` };
      }
      case ConsumptionType.CAR_SHARING:
        return { bold: vehicleName, plain: from.label };
      case ConsumptionType.CAR_CHARGING:
        // "Recharge à" at "Place Saint-Ferjeux" gives: Recharge à "Place Saint-Ferjeux". Without a
        // title text there is no name, even if the location is known.
        return title.text ? { plain: `${title.text} "${locationLabel ?? ''}"` } : null;
      case ConsumptionType.BIKE_SHARING:
        return { bold: from.label };
      // Also reached when the kind is null or not given.
      default:
        return { bold: titleOf(this.ticket()) };
    }
  });
}
