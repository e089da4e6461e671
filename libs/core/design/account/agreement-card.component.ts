import { Component, inject, input, output } from '@angular/core';
import { IonCheckbox } from '@ionic/angular/ion-checkbox';
import { TranslatePipe } from '@ngx-translate/core';
import { ConfigService } from '@core/foundation/config/config.service';
import type { Agreement } from '@core/identity/agreements/agreement';
import { DsButtonLightComponent } from '@core/design/buttons/button-light.component';
import { PlainTextPipe } from '@core/design/display/plain-text.pipe';
import { SelectTranslationPipe } from '@core/design/display/select-translation.pipe';

export interface AgreementTap {
  agreement: Agreement;
  /** As the box stood before the tap. */
  check: boolean | undefined;
}

/** Agreements with a box each. The page keeps the answers: a tap changes nothing here but the box itself. */
@Component({
  selector: 'app-ds-agreement-card',
  imports: [DsButtonLightComponent, IonCheckbox, PlainTextPipe, SelectTranslationPipe, TranslatePipe],
  templateUrl: './agreement-card.component.html',
  styleUrl: './agreement-card.component.scss',
  host: { '(click)': 'reportMandatory($event.target)' },
})
export class DsAgreementCardComponent {
  readonly agreements = input<Agreement[] | null>();
  /** By the agreement's id. */
  readonly arrayOfValues = input<Record<string, boolean>>({});

  readonly clickCheckbox = output<AgreementTap>();
  /** Any tap on a row whose answer is fixed. */
  readonly clickMandatory = output();
  readonly clickButton = output<Agreement>();

  /** Stays on the line of the last word. */
  protected readonly star = '\u00a0*';
  protected readonly hasLinksInText = inject(ConfigService).getConfig('chatbot.agreements.links-text');

  protected reportMandatory(target: EventTarget | null): void {
    if ((target as Element | null)?.closest('.mandatory')) this.clickMandatory.emit();
  }
}
