import { Component, computed, inject, input, model, output } from '@angular/core';
import { IonCheckbox } from '@ionic/angular/ion-checkbox';
import { TranslatePipe } from '@ngx-translate/core';
import { DsButtonLightComponent } from '@core/design/buttons/button-light.component';
import { PlainTextPipe } from '@core/design/display/plain-text.pipe';
import { SelectTranslationPipe } from '@core/design/display/select-translation.pipe';
import { FieldErrorComponent } from '@core/design/inputs/frame/field-error.component';
import { ConfigService } from '@core/foundation/config/config.service';
import type { AgreementText } from '@core/identity/agreements/agreement';

/** An agreement with a checkbox, which a tap on the text toggles too, and a link to the full text. */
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
  /** Replaces the agreement's own label. May contain simple markup. */
  readonly label = input<string>();
  readonly checked = model(false);
  readonly disabled = input(false);
  /** Whether the passenger tried to continue without accepting this agreement. */
  readonly isMissing = input(false);
  readonly read = output();

  /** Marks a mandatory agreement. The no-break space keeps the star on the line of the last word. */
  protected readonly star = computed(() => (this.agreement().mandatory ? '\u00a0*' : ''));
  protected readonly linkText = computed(() =>
    this.linksInText ? `quenvo.core.agreements.${this.agreement().category}Link` : 'firstStep.read',
  );
}
