import { Component, input, output } from '@angular/core';
import type { Agreement } from '@core/identity/agreements/agreement';
import { AgreementRowComponent } from './agreement-row.component';

export interface AgreementTap {
  agreement: Agreement;
  /** Whether the box was ticked before the tap. */
  check: boolean | undefined;
}

/** A list of agreements, each with a checkbox. The page keeps the answers: a tap toggles the box and emits `clickCheckbox`. */
@Component({
  selector: 'app-ds-agreement-card',
  imports: [AgreementRowComponent],
  templateUrl: './agreement-card.component.html',
  styleUrl: './agreement-card.component.scss',
  host: { class: 'card parted', '(click)': 'reportMandatory($event.target)' },
})
export class DsAgreementCardComponent {
  readonly agreements = input<Agreement[] | null>();
  /** Whether each agreement is accepted, by the agreement's id. */
  readonly arrayOfValues = input<Record<string, boolean>>({});

  readonly clickCheckbox = output<AgreementTap>();
  /** Emits when a mandatory agreement is tapped: its box can't be changed. */
  readonly clickMandatory = output();
  readonly clickButton = output<Agreement>();

  protected reportMandatory(target: EventTarget | null): void {
    if ((target as Element | null)?.closest('.mandatory')) this.clickMandatory.emit();
  }
}
