/*
 * Shows a card picture with one button for passengers who want a card and another for those who
 * have one already. Both lead to the same list of cards, so this component needs no card data and
 * keeps no state.
 */
import { Component, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { cardsLink } from './card-links';
import { CardPictureComponent } from './card-picture.component';

/** Invitation to get a mobility card, for editions that list it in their configuration. */
@Component({
  selector: 'app-cards-shortcut',
  imports: [CardPictureComponent, DsButtonComponent, TranslatePipe],
  template: `
    <app-card-picture />
    <h2>{{ 'account.cards.shortcut.title' | translate }}</h2>
    <p>{{ 'account.cards.shortcut.subtitle' | translate }}</p>
    <app-ds-button
      background="var(--yd-button)"
      [imageUrl]="icon"
      [text]="'account.cards.shortcut.button.new' | translate"
      (clickElement)="goToCards()"
    />
    <p class="link">
      {{ 'account.cards.shortcut.alreadyHave' | translate }}
      <button type="button" (click)="goToCards()">{{ 'account.cards.shortcut.button.link' | translate }}</button>
    </p>
  `,
  styles: `
    :host {
      display: block;
      padding: var(--s16);
    }
    h2 {
      margin: var(--s16) 0 var(--s4);
    }
    p {
      margin: 0 0 var(--s16);
    }
    .link {
      margin: var(--s12) 0 0;
      text-align: center;
    }
    button {
      min-height: 44px;
      color: var(--yd-primary);
      font-weight: 700;
    }
  `,
  host: { class: 'card' },
})
export class CardsShortcutComponent {
  private readonly pages = inject(PagesService);
  protected readonly icon = IconEnum.FAR.faCreditCard;

  /**
   * Opens the list with an empty errand, which the list passes on to the forms for requesting or
   * linking. Without an `activatingServiceId` in it, leaving such a form after sending leads back
   * to the list of cards, not to the services. The promise is dropped because nothing here depends
   * on its result.
   */
  protected goToCards(): void {
    void this.pages.open(cardsLink, {});
  }
}
