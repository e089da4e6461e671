/*
 * Draws a round badge from a service id and an optional status. The id is reduced to a slug that
 * selects the icon, while the background comes from the id or from one shared colour. The status
 * affects the corner mark alone: its lower-case form becomes a CSS class, and a hidden text tells
 * screen readers what the mark means.
 */
import { Component, computed, inject, input } from '@angular/core';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { ConfigService } from '@core/foundation/config/config.service';
import { serviceColor, serviceSlug } from '@core/foundation/network/services';
import { TranslatePipe } from '@ngx-translate/core';

const { FAR, MOBILITIES, SERVICES } = IconEnum;

/** Icon of the used service. A mark in its corner shows whether the use is confirmed or pending. */
@Component({
  selector: 'app-service-badge',
  imports: [IconComponent, TranslatePipe],
  template: `
    <app-icon [icon]="icon()" />
    @if (status(); as status) {
      <span class="status" [class]="status.toLowerCase()">
        <app-icon [icon]="isConfirmed() ? icons.faCheckCircle : icons.faSpinnerThird" />
        <span class="spoken-only">
          {{ 'quenvo.core.account.consumption.' + (isConfirmed() ? 'acceptedStatus' : 'pendingStatus') | translate }}
        </span>
      </span>
    }
  `,
  styles: `
    :host {
      position: relative;
      display: grid;
      place-items: center;
      flex: none;
      width: 40px;
      height: 40px;
      border-radius: 50%;
      color: var(--yd-white);
      font-size: 22px;
    }
    .status {
      position: absolute;
      top: -8px;
      right: -8px;
      display: grid;
      place-items: center;
      width: 22px;
      height: 22px;
      border: 2px solid var(--yd-carding);
      border-radius: 50%;
      background: var(--yd-carding);
      color: var(--soft);
      font-size: 14px;
    }
    .confirmed {
      background: var(--yd-success);
      color: var(--yd-white);
    }
    .pending {
      background: var(--yd-mobility-pending);
      color: var(--yd-white);
    }
  `,
  host: { '[style.background]': 'color()' },
})
export class ServiceBadgeComponent {
  /**
   * Read once at creation. When set, it overrides the colours of the individual services.
   */
  private readonly hasOneColor = inject(ConfigService).getConfig('multi-network-app');

  /** Id of the service. */
  readonly service = input.required<string>();
  /** The use's status, as the backend writes it. Without one the corner stays empty. */
  readonly status = input<string>();

  protected readonly icons = FAR;
  /**
   * The comparison is exact and case-sensitive. It is also false without a status, but then the
   * template draws no mark.
   */
  protected readonly isConfirmed = computed(() => this.status() === 'CONFIRMED');
  /**
   * The keys of SERVICES are looked up in upper case, so a slug "citiz" would look for "CITIZ". A
   * service without an icon there gets the bus instead of an empty badge.
   */
  protected readonly icon = computed(() => SERVICES[serviceSlug(this.service()).toUpperCase()] ?? MOBILITIES.BUS);
  protected readonly color = computed(() =>
    this.hasOneColor ? 'var(--yd-multi-network-conso-icon)' : serviceColor(this.service()),
  );
}
