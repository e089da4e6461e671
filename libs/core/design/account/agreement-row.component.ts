import { Component, computed, inject, input, model, output } from '@angular/core';
import { IonCheckbox } from '@ionic/angular/ion-checkbox';
import { TranslatePipe } from '@ngx-translate/core';
import { DsButtonLightComponent } from '@core/design/buttons/button-light.component';
import { PlainTextPipe } from '@core/design/display/plain-text.pipe';
import { SelectTranslationPipe } from '@core/design/display/select-translation.pipe';
import { FieldErrorComponent } from '@core/design/inputs/frame/field-error.component';
import { ConfigService } from '@core/foundation/config/config.service';
import type { AgreementText } from '@core/identity/agreements/agreement';

/** One agreement with its box, which the words tick too, and the way to its text. */
@Component({
  selector: 'app-agreement-row',
  imports: [DsButtonLightComponent, FieldErrorComponent, IonCheckbox, PlainTextPipe, SelectTranslationPipe, TranslatePipe],
  template: `
    @let text = label() || (agreement() | selectTranslation: 'label') || ' ' | translate;
    <ion-checkbox
      labelPlacement="end"
      justify="start"
      [checked]="checked()"
      [disabled]="disabled()"
      (ionChange)="checked.set($event.detail.checked)"
    >
      <span [innerHTML]="text"></span>{{ linksInText ? '' : star() }}
    </ion-checkbox>
    @if (agreement() | selectTranslation: 'url') {
      <app-ds-button-light
        color="var(--yd-primary)"
        [text]="linkText() | translate"
        [ariaText]="(linkText() | translate) + ' : ' + (text | plainText)"
        (clickElement)="read.emit()"
      />
    }
    {{ linksInText ? star() : '' }}
    @if (isMissing()) {
      <app-field-error [message]="'form.missing.consent' | translate" />
    }
  `,
  styleUrl: './agreement-row.component.scss',
  host: { '[class.link-below]': 'linksInText', '[class.missing]': 'isMissing()' },
})
export class AgreementRowComponent {
  protected readonly linksInText = inject(ConfigService).getConfig('chatbot.agreements.links-text');

  readonly agreement = input.required<AgreementText>();
  /** In place of the agreement's own one; may carry simple markup. */
  readonly label = input<string>();
  readonly checked = model(false);
  readonly disabled = input(false);
  /** The passenger tried to go on without it. */
  readonly isMissing = input(false);
  readonly read = output();

  /** Stays on the line of the last word. */
  protected readonly star = computed(() => (this.agreement().mandatory ? '\u00a0*' : ''));
  protected readonly linkText = computed(() =>
    this.linksInText ? `quenvo.core.agreements.${this.agreement().category}Link` : 'firstStep.read',
  );
}
