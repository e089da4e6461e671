import { Component, computed, input } from '@angular/core';
import { PricePipe } from '@core/design/display/price.pipe';
import { isSeveral } from '@core/foundation/language/is-several';
import { serviceColor } from '@core/foundation/network/services';
import { TranslatePipe } from '@ngx-translate/core';
import { type ConsumptionTotals, percentServiceConsumption } from './consumption';

/** Degrees between two arcs. */
const GAP = 2;
const HALF_CIRCLE = 180;

/** The month's total price, below a half circle with an arc for each service's share of the uses. */
@Component({
  selector: 'app-consumption-gauge',
  imports: [PricePipe, TranslatePipe],
  template: `
    <svg viewBox="0 0 250 125" aria-hidden="true">
      <path class="base" [attr.d]="halfCircle" />
      @for (arc of arcs(); track arc.serviceId) {
        <path
          pathLength="180"
          [attr.d]="halfCircle"
          [attr.stroke-dasharray]="arc.length + ' 360'"
          [attr.stroke-dashoffset]="-arc.start"
          [style.stroke]="arc.color"
        />
      }
    </svg>
    @if (totals()?.totalConsumption; as month) {
      <p>
        @let sum = month.totalPrice | price;
        <b [style.--length]="sum?.length">{{ sum }}</b>
        <span>
          {{ 'quenvo.core.account.consumption.details.' + (isSeveral(month.totalCount) ? 'trips' : 'trip') | translate }}
          {{ 'quenvo.core.account.consumption.details.stats' | translate }}
        </span>
      </p>
    } @else {
      <p><span class="sum is-loading"></span></p>
    }
  `,
  styleUrl: './consumption-gauge.component.scss',
  host: { class: 'card' },
})
export class ConsumptionGaugeComponent {
  /** Without totals, a placeholder is shown. */
  readonly totals = input<ConsumptionTotals>();
  /** Whether all arcs have the same colour, so that only gaps separate the services. */
  readonly hasOneColor = input(false);

  protected readonly isSeveral = isSeveral;
  protected readonly halfCircle = 'M6 125a119 119 0 0 1 238 0';
  protected readonly arcs = computed(() => {
    const { services = [], totalConsumption } = this.totals() ?? {};
    if (!totalConsumption?.totalCount) return [];
    let end = 0;
    return percentServiceConsumption(services, totalConsumption.totalCount)
      .filter(({ number }) => number)
      .map(({ number, serviceId }) => {
        const [start, angle] = [end, Math.round(number * HALF_CIRCLE) / 100];
        end += angle;
        // The last arc needs no gap: it ends with the half circle. A tiny share still gets half a degree.
        const length = end > HALF_CIRCLE - GAP ? angle : Math.max(angle - GAP, 0.5);
        return { serviceId, start, length, color: this.hasOneColor() ? 'var(--yd-yondra)' : serviceColor(serviceId) };
      });
  });
}
