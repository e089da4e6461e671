/*
 * Lists the services with use in the month, each with a coloured dot, its name and its total. The
 * totals come in through one input and a computed signal drops the services without any use, so
 * the list follows the input. If none remain, no list is rendered and the host collapses. A
 * configuration switch decides whether a short text on the kind of service may follow the name.
 */
import { Component, computed, inject, input } from '@angular/core';
import { countOf, type ServiceTotals } from '@core/consumption/history/consumption';
import { PricePipe } from '@core/design/display/price.pipe';
import { ConfigService } from '@core/foundation/config/config.service';
import { I18nService } from '@core/foundation/language/i18n.service';
import { serviceColor, serviceSlug } from '@core/foundation/network/services';
import { TranslatePipe } from '@ngx-translate/core';

/** The month's cost at each service that was used. */
@Component({
  selector: 'app-ds-consumption-month',
  imports: [PricePipe, TranslatePipe],
  template: `
    @if (used().length) {
      <ul class="card parted">
        @for (one of used(); track one.service.id) {
          <li>
            <span class="dot" [style.background]="colorOf(one.service.id)"></span>
            <span class="name">
              {{ one.service.name }}
              @let kind = kindOf(one) | translate;
              @if (hasText && kind !== one.service.name) {
                <small>- {{ kind }}</small>
              }
            </span>
            <b>{{ one.totalPrice | price }}</b>
          </li>
        }
      </ul>
    }
  `,
  styles: `
    :host {
      display: block;
    }
    /* Without content, leaves no gap in a list of cards. */
    :host:empty {
      display: none;
    }
    ul {
      padding: 0 var(--s16);
    }
    li {
      display: flex;
      align-items: center;
      gap: var(--s8);
      min-height: 44px;
    }
    .dot {
      flex: none;
      width: 8px;
      height: 8px;
      border-radius: 50%;
    }
    .name {
      flex: 1;
      min-width: 0;
      overflow-wrap: anywhere;
    }
    small {
      color: var(--soft);
      font-size: var(--t14);
    }
    b {
      font-variant-numeric: tabular-nums;
    }
  `,
})
export class DsConsumptionMonthComponent {
  private readonly i18n = inject(I18nService);

  readonly servicesConsumption = input<ServiceTotals[]>([]);

  /**
   * Read once, when the component is created, so a later change of the setting doesn't reach an
   * existing list.
   */
  protected readonly hasText = inject(ConfigService).getConfig('account.consumptions.show_service_text');
  /**
   * Keeps a service when countOf gives a truthy result; a count of 0 drops it, whatever its total
   * price.
   */
  protected readonly used = computed(() => this.servicesConsumption().filter(countOf));
  protected readonly colorOf = serviceColor;

  /** Returns the translation key of what the service offers, or its name if the app has no text for it. */
  protected kindOf({ service: { id, name } }: ServiceTotals): string {
    // The template translates the result. If it is the name, for which translate by default
    // returns the key unchanged, it equals the service name and the text is left out rather than
    // shown twice.
    return this.i18n.findKey(`quenvo.core.${serviceSlug(id)}.title`, name);
  }
}
