import { Component, input, output } from '@angular/core';
import type { Agreement } from '@core/identity/agreements/agreement';
import { AgreementRowComponent } from './agreement-row.component';

export interface AgreementTap {
  agreement: Agreement;
  /** As the box stood before the tap. */
  check: boolean | undefined;
}

/** Agreements with a box each. The page keeps the answers: a tap changes nothing here but the box itself. */
@Component({
  selector: 'app-ds-agreement-card',
  imports: [AgreementRowComponent],
  templateUrl: './agreement-card.component.html',
  styleUrl: './agreement-card.component.scss',
  host: { class: 'card parted', '(click)': 'reportMandatory($event.target)' },
})
export class DsAgreementCardComponent {
  readonly agreements = input<Agreement[] | null>();
  /** By the agreement's id. */
  readonly arrayOfValues = input<Record<string, boolean>>({});

  readonly clickCheckbox = output<AgreementTap>();
  /** Any tap on a row whose answer is fixed. */
  readonly clickMandatory = output();
  readonly clickButton = output<Agreement>();

  protected reportMandatory(target: EventTarget | null): void {
    if ((target as Element | null)?.closest('.mandatory')) this.clickMandatory.emit();
  }
}
