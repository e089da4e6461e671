import { Component, computed, input } from '@angular/core';
import type { Icon } from '@core/design/icons/icon';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import type { ORDER_STATES } from '@core/foundation/patterns/shared-enums';
import { TranslatePipe } from '@ngx-translate/core';

type StateName = keyof typeof ORDER_STATES;
interface Badge {
  icon: Icon;
  color: string;
}

const PAID: Badge = { icon: IconEnum.FAR.faCheckCircle, color: 'var(--yd-success)' };
const OFF: Badge = { icon: IconEnum.FAR.faSpinnerThird, color: 'var(--yd-error)' };
const PENDING: Badge = { icon: IconEnum.FAR.faSpinner, color: 'var(--yd-mobility-pending)' };
const BADGES: Record<StateName, Badge> = {
  SETTLED: PAID,
  DELIVRED: PAID,
  CANCELLED: OFF,
  REFUNDED: OFF,
  AUTHORIZED: PENDING,
  ADDING: PENDING,
  ARRANGING: PENDING,
};

/** An order in a list. The caller translates its texts and listens to the click. */
@Component({
  selector: 'app-ds-order-card',
  imports: [IconComponent, TranslatePipe],
  templateUrl: './order-card.component.html',
  styleUrl: './order-card.component.scss',
  // Without this, a title="…" written in a template would also show as a tooltip.
  host: { '[attr.title]': 'null' },
})
export class DsOrderCardComponent {
  readonly title = input<string | null>();
  readonly subtitle = input<string | null>();
  readonly price = input<string | null>();
  readonly state = input<string | null>();
  /** The shop's spelling of each state. */
  readonly stateEnum = input<Record<StateName, string> | null>();
  readonly loading = input<boolean | null>(false);

  /** Undefined for a state without a badge. */
  protected readonly badge = computed(() => {
    const spelt = Object.entries(this.stateEnum() ?? {}).find(([, state]) => state === this.state());
    return spelt && BADGES[spelt[0] as StateName];
  });
}
