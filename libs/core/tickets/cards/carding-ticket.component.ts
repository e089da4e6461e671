import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, input, linkedSignal, output } from '@angular/core';
import { SpinnerComponent } from '@core/design/buttons/spinner.component';
import { DsTimeLeftComponent } from './time-left.component';
import type { Icon } from '@core/design/icons/icon';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import type { RuledTicket } from '@core/tickets/rules/ticket-rules';
import { TranslatePipe } from '@ngx-translate/core';

/** A ticket that looks like paper. Its stub says what a tap does, and tears off during a swipe. Texts may be translation keys. */
@Component({
  selector: 'app-ds-carding-ticket',
  imports: [DsTimeLeftComponent, IconComponent, NgTemplateOutlet, SpinnerComponent, TranslatePipe],
  templateUrl: './carding-ticket.component.html',
  styleUrl: './carding-ticket.component.scss',
  host: {
    // `title` is also an HTML attribute, which a browser would show as a tooltip.
    '[attr.title]': 'null',
    '[class.live]': 'isLive()',
    '[class.torn]': 'isTorn() || hasBegunToTear()',
    '[class.apart]': 'isTorn()',
    '[class.pile]': 'quantity() > 1',
    '[class.tall-pile]': 'quantity() > 2',
    '[style.--tear]': 'tearPercentage()',
  },
})
export class DsCardingTicketComponent {
  /** Whether to show a placeholder, while the ticket is being loaded. */
  readonly loading = input(false);
  readonly title = input('');
  readonly subtitle = input('');
  /** Number of equal tickets that this one stands for. Several are drawn as a pile. */
  readonly quantity = input(1);
  /** Whether the quantity stands before the title. */
  readonly isMultiple = input(true);
  /** Whether the ticket is in use. It is then green, with engraved waves. */
  readonly isLive = input(false);
  readonly leftIcon = input<Icon>(IconEnum.FAC.M_TICKET);
  /** A picture in place of the icon. If it can't be loaded, the icon is shown. */
  readonly leftImg = input<string | null>();
  readonly rightText = input('');
  readonly rightIcon = input<Icon | null>();
  readonly rightIconLoading = input(false);
  /** Whether a ring shows how much of the time of `ticket` has passed. */
  readonly hasTimeLeft = input(false);
  readonly ticket = input<RuledTicket | null>();
  readonly isTorn = input(false);
  readonly hasError = input(false);
  readonly textError = input<string | null>();
  /** How far the stub is torn off, from 0 to 1. */
  readonly tearPercentage = input(0);
  /** Whether the ticket can be tapped. */
  readonly isButton = input(true);
  readonly clicked = output();

  protected readonly iconEnum = IconEnum;
  /** Whether the stub has ever moved. The torn edge then stays, even if the passenger gives up the swipe. */
  protected readonly hasBegunToTear = linkedSignal<number, boolean>({
    source: this.tearPercentage,
    computation: (share, former) => !!former?.value || share > 0,
  });
  protected readonly picture = linkedSignal(() => this.leftImg());
  protected readonly count = computed(() => (this.isMultiple() && this.quantity() > 1 ? `× ${this.quantity()} ` : ''));
}
