import { Component, input } from '@angular/core';

/**
 * A paper ticket. Its notches have the colour of the page behind it, `--ground`. Content with the attribute `stub` stands on the
 * part behind the perforation.
 */
@Component({
  selector: 'app-ticket-paper',
  template: `
    <ng-content />
    <div class="stub"><ng-content select="[stub]" /></div>
  `,
  styles: `
    :host {
      --hole: var(--ground, var(--yd-back1));
      position: relative;
      display: flex;
      min-height: 88px;
      overflow: hidden;
    }
    /* The edges of two more tickets, drawn as shadows below this one */
    :host(.pile) {
      margin-bottom: 10px;
      box-shadow:
        0 1px 0 var(--line),
        0 8px 0 -3px var(--yd-white),
        0 9px 0 -3px var(--line),
        0 16px 0 -6px var(--yd-white),
        var(--card-shadow);
    }
    :host::before,
    :host::after {
      position: absolute;
      top: calc(50% - 8px);
      left: -8px;
      z-index: 1;
      width: 16px;
      height: 16px;
      border-radius: 50%;
      background: var(--hole);
      content: '';
      pointer-events: none;
    }
    :host::after {
      right: -8px;
      left: auto;
    }
    .stub {
      position: relative;
      display: flex;
      flex: none;
      width: min-content;
      min-width: 88px;
    }
    .stub::before {
      position: absolute;
      inset: 2px auto 2px -2px;
      z-index: 1;
      width: 4px;
      background: radial-gradient(circle, var(--hole) 2px, transparent 2.4px) center / 4px 6px round;
      content: '';
      pointer-events: none;
    }
  `,
  host: { class: 'card', '[class.pile]': 'isPile()' },
})
export class TicketPaperComponent {
  /** Whether the edges of two more tickets show below this one. */
  readonly isPile = input(false);
}
