/*
 * Shows a picture of the ticket that tears as the passenger swipes, then hands the ticket to the
 * function that the opener passed in. The swipe reports its progress to a signal, and the picture
 * reads the same signal. When the swipe calls back, the sheet waits for the opener's function and
 * closes after it.
 */
import { Component, computed, inject, input, signal } from '@angular/core';
import { selectTranslation } from '@core/design/display/select-translation';
import { ModalComponent } from '@core/design/frames/modal.component';
import { SwipeToActionComponent } from '@core/design/swipe/swipe-to-action.component';
import { ConfigService } from '@core/foundation/config/config.service';
import { I18nService } from '@core/foundation/language/i18n.service';
import { thisSheet } from '@core/foundation/modals/this-sheet.base';
import type { Ticket } from '@core/foundation/passenger/user-state';
import { CardingRippedComponent } from '@core/tickets/cards/carding-ripped.component';
import { TicketingService } from '@core/tickets/ticketing/ticketing.service';
import { TranslatePipe } from '@ngx-translate/core';

/** Asks for a swipe before a ticket is used. The opener of the sheet then validates the ticket, in `validItemFunction`. */
@Component({
  selector: 'app-validation',
  imports: [CardingRippedComponent, ModalComponent, SwipeToActionComponent, TranslatePipe],
  template: `
    <app-modal>
      <section>
        <h1>{{ 'tickets.validation.modal.title' | translate }}</h1>
        <p>{{ 'tickets.validation.modal.text' | translate }}</p>
        <img alt="" src="/libs/core/assets/images/tickets/validation.svg" />
        <app-carding-ripped [text]="name()" [subText]="validity()" [image]="picture()" [tearPercentage]="progress()" />
        <app-swipe-to-action
          text="tickets.validation.modal.scroll"
          (swiperPercentage)="progress.set($event)"
          (callback)="validate()"
        />
      </section>
    </app-modal>
  `,
  styleUrl: './validation.scss',
})
export class ValidationComponent {
  /**
   * No sheet type is given, as this component closes without an answer. The opener learns of the
   * swipe through its own function.
   */
  private readonly sheet = thisSheet();
  private readonly ticketing = inject(TicketingService);
  private readonly language = inject(I18nService).returnKnownLanguage();
  /**
   * Read once, when the sheet is created. If set, the picture gets no image, and the logo of the
   * service isn't asked for.
   */
  private readonly isGenericTicketImage = inject(ConfigService).getConfig('global.image.services.generic');

  readonly selectedTicket = input.required<Ticket>();
  /** Validates the ticket. `qrCodeId` is null because this sheet scans no code. `isToBeShown`: the ticket is shown afterwards. */
  readonly validItemFunction = input.required<(ticket: Ticket, qrCodeId: null, isToBeShown: true) => Promise<unknown>>();

  /**
   * Written by the swipe and read by the picture, which starts out at 0.
   */
  protected readonly progress = signal(0);
  /**
   * Falls back to an empty text if the ticket has no name to select for the language.
   */
  protected readonly name = computed(() => selectTranslation(this.selectedTicket(), 'name', this.language) ?? '');
  protected readonly validity = computed(() => this.ticketing.formattedTicketValidation(this.selectedTicket(), 'dd/MM/yyyy'));
  protected readonly picture = computed(() =>
    this.isGenericTicketImage ? null : this.ticketing.getServiceLogo(this.selectedTicket().service.id),
  );

  /**
   * The order matters: the sheet stays open while the opener validates. The value that comes back
   * isn't looked at, so the sheet closes whatever the promise resolves to, whereas
   * MticketValidationComponent stays open after a refusal.
   */
  protected async validate(): Promise<void> {
    await this.validItemFunction()(this.selectedTicket(), null, true);
    await this.sheet.close();
  }
}
