/*
 * Shows a small drawing of a card beside one translated sentence, without any logic of its own.
 * The drawing is hidden from screen readers, since the sentence says everything, and it takes its
 * colours from CSS custom properties, so it follows the values set around it.
 */
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';

/** Tells passengers without a mobility card that the service needs one. */
@Component({
  selector: 'app-required-mobility-card',
  imports: [TranslatePipe],
  template: `
    <svg viewBox="0 0 96 64" aria-hidden="true">
      <rect width="96" height="64" rx="9" fill="var(--yd-cards-background-color)" />
      <path d="M0 40 34 18 60 34 96 8V55a9 9 0 0 1-9 9H9a9 9 0 0 1-9-9Z" fill="var(--yd-white)" opacity=".1" />
      <rect x="10" y="12" width="18" height="13" rx="3" fill="var(--sun)" />
      <path d="M10 42h44M10 51h28" stroke="var(--yd-cards-color)" stroke-width="4" stroke-linecap="round" />
    </svg>
    <p>{{ 'specific.aubrane.modal.designa.textOrderCard' | translate }}</p>
  `,
  styles: `
    :host {
      display: flex;
      gap: var(--s16);
      align-items: center;
      padding: var(--s16);
    }
    svg {
      flex: none;
      width: 96px;
    }
  `,
  host: { class: 'card' },
})
export class RequiredMobilityCardComponent {
  readonly service = input<string>();
}
