import { Component, signal } from '@angular/core';
import { AgreementCategory } from '@core/api/schema.generated';
import type { Agreement } from '@core/identity/agreements/agreement';
import { IconEnum } from '@core/design/icons/icon-enum';
import { DsAccountPageTitleComponent } from './account-page-title.component';
import { DsAgreementCardComponent, type AgreementTap } from './agreement-card.component';
import { DsSupportingCardingComponent } from './supporting-carding.component';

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

@Component({
  selector: 'app-account-blocks-demo',
  imports: [DsAccountPageTitleComponent, DsAgreementCardComponent, DsSupportingCardingComponent],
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
  `,
})
export class AccountBlocksDemo {
  protected readonly icon = IconEnum.FAR.faFileUser;
  protected readonly outcome = signal('');
  protected readonly values = signal<Record<string, boolean>>({ CGU: true });
  protected readonly agreements = [
    anAgreement(AgreementCategory.CGU, 'Conditions générales d’utilisation de l’application', true, 'https://example.org'),
    anAgreement(AgreementCategory.NEWSLETTER, 'Recevoir la <b>lettre d’information</b>', false, 'https://example.org'),
    anAgreement(AgreementCategory.RECEIVE_EMAIL, 'Recevoir les alertes par e-mail', false, null),
  ];

  protected change({ agreement, check }: AgreementTap): void {
    this.values.update((values) => ({ ...values, [agreement.id]: !check }));
    this.outcome.set(`${agreement.label}: ${!check}`);
  }
}
