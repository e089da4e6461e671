/*
 * Shows a modal before the form for a new card and leads on to that form when its button is
 * pressed. The texts and the picture are chosen once, while the component is being created, from
 * the network's card policy, the cards service and the configuration. Nothing here changes a card:
 * the button just closes the sheet and opens the form.
 */
import { Component, inject } from '@angular/core';
import { CardCreationPolicy } from '@core/api/schema.generated';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { ModalComponent } from '@core/design/frames/modal.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { ConfigService } from '@core/foundation/config/config.service';
import { thisSheet } from '@core/foundation/modals/this-sheet.base';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { NetworkService } from '@core/foundation/network/network.service';
import { TranslatePipe } from '@ngx-translate/core';
import { addCardLink } from './card-links';
import { CardsService } from './cards.service';

const { DISABLE_OLD, IF_NONE_EXIST } = CardCreationPolicy;

/** Warns before a new card takes the place of the one in use. */
@Component({
  selector: 'app-cards-confirmation',
  imports: [DsButtonComponent, ModalComponent, TranslatePipe],
  template: `
    <app-modal>
      <div class="sheet">
        <h1>{{ 'account.cards.modal.title' | translate }}</h1>
        <img alt="" [src]="picture" />
        <p>{{ text | translate }}</p>
        <app-ds-button
          background="var(--yd-button)"
          [imageUrl]="icon"
          [text]="'other.continue' | translate"
          (clickElement)="redirectTo()"
        />
      </div>
    </app-modal>
  `,
  styles: `
    img {
      display: block;
      width: 160px;
      margin: var(--s16) auto 0;
    }
    p {
      margin: var(--s16) 0 var(--s24);
    }
  `,
})
export class CardsConfirmationComponent {
  private readonly pages = inject(PagesService);
  private readonly sheet = thisSheet();

  private readonly policy = inject(NetworkService).current()?.cardIssuer?.allowCreation;
  /**
   * Either of these policies selects `textByPost`. Another policy, or a network without a card
   * issuer, leaves this false and selects the plain `text`. Field initializers run in order, so
   * this has to stay above `text`.
   */
  private readonly stopsAtOnce = this.policy === IF_NONE_EXIST || this.policy === DISABLE_OLD;

  /**
   * Payment is asked about first: if `stopsBeforePaid` says yes, the policy no longer matters for
   * the text.
   */
  protected readonly text = inject(CardsService).stopsBeforePaid()
    ? 'account.cards.modal.textBeforePaid'
    : `account.cards.modal.${this.stopsAtOnce ? 'textByPost' : 'text'}`;
  protected readonly icon = IconEnum.FAR.faCheckCircle;
  protected readonly picture = inject(ConfigService).getConfig('global.image.zibo').ZIBO_WARNING;

  protected async redirectTo(): Promise<void> {
    // The sheet is closed before the form opens, so that the modal doesn't lie over the new page.
    // The errand is empty, so the form learns nothing about a service that required the card.
    await this.sheet.close();
    await this.pages.open(addCardLink, {});
  }
}
