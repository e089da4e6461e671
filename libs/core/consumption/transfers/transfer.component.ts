/*
 * Lets the passenger pick a receiver and some tickets, then hands both to GiftsService. The
 * receiver comes from the opening page or from `found`, and the tickets from the passenger's own
 * list, cut down to those that can be given. Taps are kept as ids apart from that list, and what
 * is sent is the overlap of the two.
 */
import { Component, computed, inject, input, signal } from '@angular/core';
import { DsButtonLightComponent } from '@core/design/buttons/button-light.component';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { ModalComponent } from '@core/design/frames/modal.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { LoadedComponent } from '@core/design/lists/loaded.component';
import { FindPassengerComponent } from '@core/design/scanner/find-passenger.component';
import { ConfigService } from '@core/foundation/config/config.service';
import { ChangesService } from '@core/foundation/connectivity/changes.service';
import { busy } from '@core/foundation/loading/busy.base';
import { thisSheet } from '@core/foundation/modals/this-sheet.base';
import type { OtherPassenger } from '@core/foundation/passenger/passenger-code';
import { DefaultImages } from '@core/foundation/patterns/constants';
import { DsCardingLeftComponent } from '@core/tickets/cards/carding-left.component';
import { CardingType } from '@core/tickets/cards/carding-type';
import { DsCardingComponent } from '@core/tickets/cards/carding.component';
import { canBeGiven } from '@core/tickets/rules/can-be-given';
import { myTickets } from '@core/tickets/ticketing/my-tickets.base';
import { TicketingService } from '@core/tickets/ticketing/ticketing.service';
import { TranslatePipe } from '@ngx-translate/core';
import { GiftsService } from './gifts.service';

/** Asks for the receiver first, then for the tickets to give. */
@Component({
  selector: 'app-transfer',
  imports: [
    DsButtonComponent,
    DsButtonLightComponent,
    DsCardingComponent,
    DsCardingLeftComponent,
    FindPassengerComponent,
    IconComponent,
    LoadedComponent,
    ModalComponent,
    TranslatePipe,
  ],
  templateUrl: './transfer.component.html',
  styleUrl: './transfer.component.scss',
})
export class TransferComponent {
  private readonly gifts = inject(GiftsService);
  private readonly changes = inject(ChangesService);
  private readonly sheet = thisSheet();
  protected readonly ticketing = inject(TicketingService);

  /** The receiver, if the page that opens the sheet knows one. It can't be changed here. */
  readonly specificUser = input<OtherPassenger & { profilPicture?: string | null }>();

  protected readonly icons = IconEnum;
  protected readonly types = CardingType;
  protected readonly avatar = DefaultImages.DEFAULT.AVATAR_DEFAULT_IMAGE;
  protected readonly isGenericImage = inject(ConfigService).getConfig('global.image.services.generic');
  /** An e-mail address that was typed, or the passenger whose code was scanned. */
  protected readonly found = signal<string | OtherPassenger | undefined>(undefined);
  /**
   * A receiver named by the opening page wins over one that was typed or scanned.
   */
  protected readonly receiver = computed(() => this.specificUser() ?? this.found());
  /**
   * For Ana Martin, `short` is "Ana" and `long` is "Ana M". A typed address serves as both, and
   * without a receiver both are empty.
   */
  protected readonly names = computed(() => {
    const receiver = this.receiver() ?? '';
    if (typeof receiver === 'string') return { short: receiver, long: receiver };
    const { firstName, lastName } = receiver;
    return { short: firstName, long: `${firstName} ${lastName.charAt(0)}` };
  });

  private readonly all = myTickets();
  /**
   * Keeps all other members of the loaded list and replaces just its value. That stays undefined
   * until there are tickets to filter, so loading isn't mistaken for an empty list.
   */
  protected readonly tickets = { ...this.all, value: computed(() => this.all.value()?.filter(canBeGiven)) };
  /**
   * May hold ids of tickets that have since left the list, so read `selected` instead when sending
   * or counting.
   */
  private readonly tapped = signal<ReadonlySet<string>>(new Set());
  /** Ids of the tapped tickets that the passenger still has. */
  protected readonly selected = computed(() => {
    // Starts from the list, so the ids come in its order and not in the order of the taps.
    const ids = this.tickets.value()?.map(({ id }) => id) ?? [];
    return new Set(ids.filter((id) => this.tapped().has(id)));
  });

  protected toggle(id: string): void {
    // Builds a new set each time: a signal compares by identity, so changing the old set in place
    // would not update `selected`.
    this.tapped.update((ids) => new Set(ids.has(id) ? [...ids].filter((one) => one !== id) : [...ids, id]));
  }

  /** Sends the chosen tickets. A toast shows the outcome, even if the passenger closes the sheet meanwhile. */
  protected readonly send = busy(async () => {
    const receiver = this.receiver();
    if (!receiver) return;
    // A string can only be an address here. A scanned or named passenger is passed whole, and
    // GiftsService tells the two apart by the `userId` key.
    await this.gifts.send([...this.selected()], typeof receiver === 'string' ? { email: receiver } : receiver);
    if (this.sheet.isOpen()) await this.sheet.close();
    else this.changes.outcomes.next(); // the page below has loaded its tickets too early
  });
}
