/*
 * Shows an agreement's checkbox and label and, if the agreement has an address, a button that
 * opens its text in the browser. The parent supplies the agreement and the label and shares the
 * tick through a two-way model; the row saves nothing itself. One setting decides both the wording
 * of the button and the place of the star.
 */
import { Component, computed, inject, input, model } from '@angular/core';
import { IonCheckbox } from '@ionic/angular/ion-checkbox';
import { TranslatePipe } from '@ngx-translate/core';
import { DsButtonLightComponent } from '@core/design/buttons/button-light.component';
import { SelectTranslationPipe } from '@core/design/display/select-translation.pipe';
import { BrowserService } from '@core/foundation/browser/browser.service';
import { ConfigService } from '@core/foundation/config/config.service';
import type { Agreement } from './agreement';

/** One agreement with its box, and the way to its text. */
@Component({
  selector: 'app-agreement-row',
  imports: [DsButtonLightComponent, IonCheckbox, TranslatePipe],
  template: `
    <ion-checkbox labelPlacement="end" justify="start" [checked]="checked()" (ionChange)="checked.set($event.detail.checked)">
      <span [innerHTML]="label()"></span>{{ linksInText ? '' : star() }}
    </ion-checkbox>
    @if (address(); as address) {
      <app-ds-button-light
        color="var(--yd-primary)"
        [text]="linkText() | translate"
        [ariaText]="(linkText() | translate) + ' : ' + label()"
        (clickElement)="browser.open(address)"
      />
    }
    {{ linksInText ? star() : '' }}
  `,
  styleUrl: './agreement-row.component.scss',
})
export class AgreementRowComponent {
  private readonly selectTranslation = inject(SelectTranslationPipe);
  protected readonly browser = inject(BrowserService);
  /**
   * Read once, when the row is created. If true, the star comes after the button; otherwise it
   * follows the label inside the checkbox.
   */
  protected readonly linksInText = inject(ConfigService).getConfig('chatbot.agreements.links-text');

  readonly agreement = input.required<Agreement>();
  /** Already in the passenger's language; may carry simple markup. */
  readonly label = input.required<string>();
  readonly checked = model(false);

  /** Stays on the line of the last word. */
  protected readonly star = computed(() => (this.agreement().mandatory ? '\u00a0*' : ''));
  /**
   * An empty address hides the button, since the template tests it for truthiness.
   */
  protected readonly address = computed(() => this.selectTranslation.transform(this.agreement(), 'url'));
  /**
   * The category becomes part of the key: "abc" gives quenvo.core.agreements.abcLink. If the
   * setting is off, all categories share one text.
   */
  protected readonly linkText = computed(() =>
    this.linksInText ? `quenvo.core.agreements.${this.agreement().category}Link` : 'firstStep.read',
  );
}
