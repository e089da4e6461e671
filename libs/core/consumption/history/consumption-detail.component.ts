import { DecimalPipe, TitleCasePipe } from '@angular/common';
import { Component, computed, inject, input } from '@angular/core';
import { InvoiceDownloadComponent } from '@core/consumption/invoices/invoice-download.component';
import { ServiceBadgeComponent } from '@core/consumption/cards/service-badge.component';
import { DistanceFormatPipe } from '@core/design/display/distance-format.pipe';
import { DurationHourFormatPipe } from '@core/design/display/duration-hour-format.pipe';
import { PricePipe } from '@core/design/display/price.pipe';
import { SelectTranslationPipe } from '@core/design/display/select-translation.pipe';
import { WrittenDatePipe } from '@core/design/display/written-date.pipe';
import { ConfigService } from '@core/foundation/config/config.service';
import { I18nService } from '@core/foundation/language/i18n.service';
import { toLocalTime } from '@core/foundation/language/local-time';
import { serviceSlug } from '@core/foundation/network/services';
import { ConsumptionType } from '@core/foundation/patterns/shared-enums';
import { TranslatePipe } from '@ngx-translate/core';
import { type Consumption, titleOf } from './consumption';

type InfoOf<Type extends ConsumptionType> = Extract<Consumption['transportInfo'], { __typename?: `${Type}` }>;

/** All details of one use. */
@Component({
  selector: 'app-consumption-detail',
  imports: [
    DecimalPipe,
    DistanceFormatPipe,
    DurationHourFormatPipe,
    InvoiceDownloadComponent,
    PricePipe,
    SelectTranslationPipe,
    ServiceBadgeComponent,
    TitleCasePipe,
    TranslatePipe,
    WrittenDatePipe,
  ],
  templateUrl: './consumption-detail.component.html',
  styleUrls: ['../../design/lists/facts.scss', './consumption-detail.component.scss'],
})
export class ConsumptionDetailComponent {
  private readonly i18n = inject(I18nService);
  private readonly withInvoice = inject(ConfigService).getConfig('account.consumptions.has_invoice');

  readonly consumption = input.required<Consumption>();

  /** Null if the title repeats the ticket's name, which stands above in the passenger's language. */
  protected readonly title = computed(() => {
    const title = titleOf(this.consumption());
    return title === this.ride()?.name ? null : title;
  });
  protected readonly slug = computed(() => serviceSlug(this.consumption().service.id));
  /** Translation key of what the service offers. Empty if the app has no text for it. */
  protected readonly kind = computed(() => this.i18n.findKey(`quenvo.core.${this.slug()}.title`));
  /** Charging services send figures as numbers, or as texts such as "0,39 €". */
  protected readonly isNumber = (figure: unknown): figure is number => typeof figure === 'number';
  protected readonly ride = computed(() => this.infoOf(ConsumptionType.PUBLIC_TRANSPORT));
  protected readonly bike = computed(() => this.infoOf(ConsumptionType.BIKE_SHARING));
  protected readonly car = computed(() => this.infoOf(ConsumptionType.CAR_SHARING));
  protected readonly charge = computed(() => this.infoOf(ConsumptionType.CAR_CHARGING));
  /** Whether there is an invoice. For uses of a community's member, the gateway returns neither an invoice nor an order's id. */
  protected readonly hasInvoice = computed(
    () => this.withInvoice && !!(this.consumption().invoice?.pdf || this.consumption().order?.id),
  );
  protected readonly duration = computed(() => {
    const { from, to } = this.consumption();
    // A charge that goes on has a place already, but no end.
    return to?.date ? toLocalTime(to.date).diff(toLocalTime(from.date)) : null;
  });

  private infoOf<Type extends ConsumptionType>(type: Type): InfoOf<Type> | null {
    const info = this.consumption().transportInfo;
    return info?.__typename === type ? (info as InfoOf<Type>) : null;
  }
}
