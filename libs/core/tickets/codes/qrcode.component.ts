import { Component, effect, inject, input, signal, untracked } from '@angular/core';
import { SpinnerComponent } from '@core/design/buttons/spinner.component';
import { ClockService } from '@core/foundation/language/clock.service';
import { isOlderThan } from '@core/foundation/language/is-older-than';
import type { Ticket } from '@core/foundation/passenger/user-state';
import { TranslatePipe } from '@ngx-translate/core';
import { TicketCodeService } from './ticket-code.service';

/** So long a new code may take until the former one is shown again. */
const PATIENCE_MS = 5000;

/** What the inspector scans. Another operator's code is renewed as often as that one asks. */
@Component({
  selector: 'app-qrcode',
  imports: [SpinnerComponent, TranslatePipe],
  template: `
    @if (picture() ?? (isLoading() ? place() : null); as picture) {
      <img [src]="picture" [class.old]="isLoading()" [alt]="'aria.ticket.code' | translate" (error)="refuse()" />
    } @else if (!isLoading()) {
      <p>{{ reason() | translate }}</p>
    }
    @if (isLoading()) {
      <app-spinner />
    }
  `,
  styles: `
    :host {
      display: grid;
      aspect-ratio: 1;
      background: #fff;
      place-items: center;
    }
    img,
    app-spinner {
      grid-area: 1 / 1;
    }
    img {
      width: 100%;
      height: 100%;
      object-fit: contain;
      image-rendering: pixelated;
    }
    p {
      text-align: center;
    }
    .old {
      filter: blur(8px);
    }
    app-spinner {
      width: 60px;
    }
    /* The ticket around it turns dark then, and scanners need a white margin. */
    @media (forced-colors: active) {
      :host {
        box-shadow: 0 0 0 12px #fff;
        forced-color-adjust: none;
      }
    }
  `,
})
export class QrcodeComponent {
  private readonly codes = inject(TicketCodeService);
  private readonly clock = inject(ClockService);

  readonly ticket = input.required<Ticket>();

  protected readonly picture = signal<string | null>(null);
  /** In the place of another operator's code until that is there: blurred, no device reads it. */
  protected readonly place = signal<string | null>(null);
  /** Translation key: why there is none. */
  protected readonly reason = signal('tickets.validation.noCode');
  protected readonly isLoading = signal(false);
  private asked = 0;
  private shown = 0;

  constructor() {
    effect((onCleanup) => {
      const ticket = this.ticket();
      let askedAt = 0;
      const refresh = () => {
        askedAt = Date.now();
        void this.obtain(ticket);
      };
      untracked(refresh);
      if (ticket.lastValidValidation?.externalQrCode) void this.codes.getOwnCode(ticket).then((code) => this.place.set(code));
      const seconds = ticket.lastValidValidation?.externalQrCode?.refreshDelay;
      if (!seconds) return;
      const timer = setInterval(refresh, seconds * 1000);
      // In the pocket the timer stood still.
      const returns = this.clock.returns.subscribe(() => isOlderThan(askedAt, seconds * 1000) && refresh());
      onCleanup(() => clearInterval(timer));
      onCleanup(() => returns.unsubscribe());
    });
  }

  /** What the operator gave is no picture. */
  protected refuse(): void {
    this.picture.set(null);
    this.reason.set('tickets.validation.brokenCode');
  }

  /** An older answer never takes the place of a newer one. */
  private async obtain(ticket: Ticket): Promise<void> {
    const turn = ++this.asked;
    this.isLoading.set(true);
    const rest = () => turn === this.asked && this.isLoading.set(false);
    const patience = setTimeout(() => this.picture() && rest(), PATIENCE_MS);
    try {
      const picture = await this.codes.getPicture(ticket);
      if (turn < this.shown) return;
      this.shown = turn;
      this.picture.set(picture);
    } catch (error) {
      console.warn(error); // the former code may still be good
    } finally {
      clearTimeout(patience);
      rest();
    }
  }
}
