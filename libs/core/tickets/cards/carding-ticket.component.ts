import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, input, linkedSignal, output } from '@angular/core';
import { SpinnerComponent } from '@core/design/buttons/spinner.component';
import { DsTimeLeftComponent } from './time-left.component';
import type { Icon } from '@core/design/icons/icon';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import type { RuledTicket } from '@core/tickets/rules/ticket-rules';
import { TranslatePipe } from '@ngx-translate/core';

/** A ticket of paper. Its stub tells what a tap does, and tears off while somebody swipes. Texts are keys, or stand as they are. */
@Component({
  selector: 'app-ds-carding-ticket',
  imports: [DsTimeLeftComponent, IconComponent, NgTemplateOutlet, SpinnerComponent, TranslatePipe],
  templateUrl: './carding-ticket.component.html',
  styleUrl: './carding-ticket.component.scss',
  host: {
    // A written title="…" would also show as a tooltip.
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
  /** Only the shape of a ticket that is on its way. */
  readonly loading = input(false);
  readonly title = input('');
  readonly subtitle = input('');
  /** So many alike lie under this one. */
  readonly quantity = input(1);
  /** Tells the quantity before the title. */
  readonly isMultiple = input(true);
  /** In use: green, with engraved waves. */
  readonly isLive = input(false);
  readonly leftIcon = input<Icon>(IconEnum.FAC.M_TICKET);
  /** In place of the icon, if it can be had. */
  readonly leftImg = input<string | null>();
  readonly rightText = input('');
  readonly rightIcon = input<Icon | null>();
  readonly rightIconLoading = input(false);
  /** A ring shows how much of this ticket is used up. */
  readonly hasTimeLeft = input(false);
  readonly ticket = input<RuledTicket | null>();
  readonly isTorn = input(false);
  readonly hasError = input(false);
  readonly textError = input<string | null>();
  /** From 0 to 1. */
  readonly tearPercentage = input(0);
  /** Without a tap it is a picture of a ticket. */
  readonly isButton = input(true);
  readonly clicked = output();

  protected readonly iconEnum = IconEnum;
  /** A ticket that was nearly torn off shows it. */
  protected readonly hasBegunToTear = linkedSignal<number, boolean>({
    source: this.tearPercentage,
    computation: (share, former) => !!former?.value || share > 0,
  });
  protected readonly picture = linkedSignal(() => this.leftImg());
  protected readonly count = computed(() => (this.isMultiple() && this.quantity() > 1 ? `× ${this.quantity()} ` : ''));
}
