/*
 * Shows the building blocks of the account pages side by side with made-up data, each in the
 * states that its heading names. Nothing is loaded or saved by the code here: handlers write what
 * happened to `outcome`, which one status line displays. The agreements alone keep a state of
 * their own, in `values`, so that their checkboxes can be switched.
 */
import { Component, signal } from '@angular/core';
import { AddressCardingComponent } from '@core/account/addresses/address-carding.component';
import { AddressType, AgreementCategory, CardState } from '@core/api/schema.generated';
import type { Agreement } from '@core/identity/agreements/agreement';
import { IconEnum } from '@core/design/icons/icon-enum';
import { ACCOUNT_INFO_SHORTCUTS } from '@core/foundation/config/account-shortcuts';
import type { UserAddress } from '@core/foundation/addresses/convert-place';
import { ORDER_STATES } from '@core/foundation/patterns/shared-enums';
import type { MobilityCard } from '@core/foundation/passenger/user-state';
import { ZiboImages } from '@core/foundation/pictures/zibo-images';
import { DsAccountCardComponent } from './account-card.component';
import { DsAccountCgvComponent } from './account-cgv.component';
import { DsAccountEmptyComponent } from './account-empty.component';
import { DsAccountHeaderComponent } from './account-header.component';
import { DsAccountPageTitleComponent } from './account-page-title.component';
import { DsAgreementCardComponent, type AgreementTap } from './agreement-card.component';
import { DsAccountCardingSectionComponent } from './carding-section.component';
import { DsCardsSwiperComponent } from './cards-swiper.component';
import { DsOrderCardComponent } from './order-card.component';
import { DsSupportingCardingComponent } from './supporting-carding.component';
import { DsYearMonthHeaderComponent } from './year-month-header.component';

/**
 * The category doubles as the id, so use each category just once in a list: two agreements with
 * the same one would share a single entry in `values`. The parameters are what sets the demo's
 * cases apart; the rest is the least that the type asks for.
 */
const anAgreement = (category: AgreementCategory, label: string, mandatory: boolean, url: string | null): Agreement => ({
  id: category,
  label,
  category,
  mandatory,
  url,
  file: null,
  version: 1,
  active: true,
  onLoad: true,
  checkbox: true,
  displayOrder: null,
  translations: [],
  lastConsent: null,
});

/**
 * The state doubles as the id by which the template tracks the cards, so a second card with the
 * same state would be a duplicate key. `enabled` is derived from the state, which keeps the two
 * from contradicting each other.
 */
const aCard = (state: CardState, serial: string | null): MobilityCard => ({
  id: state,
  state,
  serial,
  name: null,
  enabled: state === CardState.ENABLED,
  createdAt: '2026-03-12T08:00:00Z',
  updatedAt: '2026-03-12T08:00:00Z',
});

/**
 * The second and third address cards vary one thing each from the first: `canDelete` lets the
 * address go, and `isLoading` shows it busy. The last one has no button and so gets no callbacks.
 */
@Component({
  selector: 'app-account-blocks-demo',
  imports: [
    AddressCardingComponent,
    DsAccountCardComponent,
    DsAccountCardingSectionComponent,
    DsAccountCgvComponent,
    DsAccountEmptyComponent,
    DsAccountHeaderComponent,
    DsAccountPageTitleComponent,
    DsAgreementCardComponent,
    DsCardsSwiperComponent,
    DsOrderCardComponent,
    DsSupportingCardingComponent,
    DsYearMonthHeaderComponent,
  ],
  template: `
    <section>
      <h2>Page title, alone and with a link</h2>
      <app-ds-account-page-title title="account.agreements.titlePage" text="account.agreements.content" />
      <app-ds-account-page-title title="account.myPersonalData" link="other.show" (clickLink)="outcome.set('Link')" />
    </section>
    <section>
      <h2>Agreements: mandatory, free, without a text to read</h2>
      <app-ds-agreement-card
        [agreements]="agreements"
        [arrayOfValues]="values()"
        (clickCheckbox)="change($event)"
        (clickMandatory)="outcome.set('This one is mandatory')"
        (clickButton)="outcome.set('Read ' + $event.label)"
      />
    </section>
    <section>
      <h2>Invitation to one step</h2>
      <app-ds-supporting-carding
        title="quenvo.core.account.mobilityData.services.carding"
        link="quenvo.core.account.mobilityData.services.button"
        img="assets/images/mobility/proof-card.svg"
        [icon]="icon"
        (clickElement)="outcome.set('Card')"
      />
      <p role="status">{{ outcome() }}</p>
    </section>
    <section>
      <h2>A name, and while it loads</h2>
      <app-ds-account-header firstText="Camille" secondText="Morvan" [loading]="true" />
      <app-ds-account-header />
    </section>
    <section>
      <h2>Shortcuts, one being opened; with a picture; a wide one</h2>
      <app-ds-account-carding-section
        title="account.myInfos"
        [underlined]="true"
        [cardingTabs]="shortcuts"
        [opening]="shortcuts[2]"
        (clickElement)="outcome.set($event.link)"
      />
      <app-ds-account-carding-section
        title="account.conso.title"
        background="var(--yd-back2)"
        [img]="zibo"
        [cardingTabs]="shortcuts.slice(0, 2)"
        (clickElement)="outcome.set($event.link)"
      />
      <app-ds-account-card title="Voir mon QR code" [icon]="icon" (clickElement)="outcome.set('QR code')" />
    </section>
    <section>
      <h2>Mobility cards: in use, without a number yet, handed back</h2>
      @for (card of cards; track card.id) {
        <app-ds-cards-swiper [card]="card" [user]="holder" (deleteCard)="outcome.set('Delete ' + $event.serial)" />
      }
    </section>
    <section>
      <h2>Legal line</h2>
      <app-ds-account-cgv text="Tes données restent ici." link="En savoir plus" (clickElement)="outcome.set('Legal')" />
    </section>
    <section>
      <h2>Orders of a month</h2>
      <app-ds-year-month-header text="mars" backgroundText="2026" />
      @for (state of states; track state) {
        <app-ds-order-card
          title="Commande B7QK2M9T"
          subtitle="12/03/26 à 17:42"
          price="1,70 €"
          [state]="state"
          [stateEnum]="orderStates"
          (click)="outcome.set(state)"
        />
      }
      <app-ds-order-card [loading]="true" />
    </section>
    <section>
      <h2>Addresses: needed by a service, free to go, busy, only shown</h2>
      <app-address-carding [address]="address" [setDefault]="tellAddress" [deleteAddress]="tell" />
      <app-address-carding [address]="address" [canDelete]="true" [setDefault]="tellAddress" [deleteAddress]="tell" />
      <app-address-carding [address]="address" [isLoading]="true" />
      <app-address-carding [type]="home" [address]="address" [withButton]="false" />
    </section>
    <section>
      <h2>An empty list, in a row and on a disc</h2>
      <app-ds-account-empty text="Tu n’as encore rien acheté" [img]="zibo" />
      <app-ds-account-empty text="Tu n’as encore rien acheté" [img]="zibo" [inline]="false" />
    </section>
  `,
})
export class AccountBlocksDemo {
  protected readonly icon = IconEnum.FAR.faFileUser;
  /**
   * Used both for a section of shortcuts and for the empty lists, so one picture can be compared
   * in several layouts.
   */
  protected readonly zibo = ZiboImages.ZIBO_INTERROGATION;
  protected readonly orderStates = ORDER_STATES;
  /**
   * The last one is deliberately no real state and shows what an order card does with a value that
   * it doesn't know. The template tracks by the string itself, so each must differ.
   */
  protected readonly states = ['PaymentSettled', 'PaymentAuthorized', 'Cancelled', 'Unheard of'];
  /**
   * The app's real shortcuts, not samples. The template marks the third as being opened, so with
   * fewer than three entries no row would appear busy.
   */
  protected readonly shortcuts = ACCOUNT_INFO_SHORTCUTS;
  protected readonly holder = { firstName: 'Camille', lastName: 'Morvan' };
  /**
   * A pending card has no serial yet, hence the null. The other two need different serials, as the
   * outcome of a deletion names the card by its serial.
   */
  protected readonly cards = [
    aCard(CardState.ENABLED, '0039940012'),
    aCard(CardState.PENDING, null),
    aCard(CardState.DISABLED, '0039940007'),
  ];
  /**
   * Templates can't reach imported enums, so the value is exposed as a field.
   */
  protected readonly home = AddressType.HOME;
  /**
   * One address serves all four cards, so the differences between them come from their inputs
   * alone.
   */
  protected readonly address: UserAddress = {
    id: 'home',
    street: '12 Rue des Tanneurs',
    streetLine2: null,
    zip: '39940',
    city: 'Ostrel',
    state: null,
    company: null,
    coordinates: null,
    associations: [{ type: AddressType.HOME, isDefault: true }],
  };
  /**
   * Passed to the address cards as an input rather than bound to an event, so it has to be an
   * arrow function: a plain method would lose `this` when the card calls it.
   */
  protected readonly tell = (id: string) => this.outcome.set(`Delete ${id}`);
  /**
   * Gets the whole address, whereas `tell` gets just an id.
   */
  protected readonly tellAddress = ({ id }: UserAddress) => this.outcome.set(`Default: ${id}`);
  /**
   * The last action in words, shared by all sections. It is shown below the invitation card, so
   * look there after a tap elsewhere on the page.
   */
  protected readonly outcome = signal('');
  /**
   * Whether each agreement is accepted, by agreement id. One that has no entry has not been
   * answered yet.
   */
  protected readonly values = signal<Record<string, boolean>>({ CGU: true });
  /**
   * One agreement for each case in the heading: mandatory, free, and without a URL to read. The
   * markup in the second label shows how the card renders a label that contains HTML.
   */
  protected readonly agreements = [
    anAgreement(AgreementCategory.CGU, 'Conditions générales d’utilisation de l’application', true, 'https://example.org'),
    anAgreement(AgreementCategory.NEWSLETTER, 'Recevoir la <b>lettre d’information</b>', false, 'https://example.org'),
    anAgreement(AgreementCategory.RECEIVE_EMAIL, 'Recevoir les alertes par e-mail', false, null),
  ];

  /**
   * `check` is taken as the value before the tap, so the new one is its opposite: a tap that
   * reports true for an agreement stores false and shows its label followed by "false".
   */
  protected change({ agreement, check }: AgreementTap): void {
    // Copies the record, which keeps the other answers and gives the signal a new object, without
    // which it would not notify the template.
    this.values.update((values) => ({ ...values, [agreement.id]: !check }));
    this.outcome.set(`${agreement.label}: ${!check}`);
  }
}
