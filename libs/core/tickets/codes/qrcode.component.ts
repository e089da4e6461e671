import { Component, computed, effect, inject, input, signal, untracked } from '@angular/core';
import { SpinnerComponent } from '@core/design/buttons/spinner.component';
import { ClockService } from '@core/foundation/language/clock.service';
import { isOlderThan } from '@core/foundation/language/is-older-than';
import { isSame } from '@core/foundation/loading/loaded.base';
import type { Ticket } from '@core/foundation/passenger/user-state';
import { TranslatePipe } from '@ngx-translate/core';
import { TicketCodeService } from './ticket-code.service';

/** If a new code takes longer than this, the former one is shown again. */
const PATIENCE_MS = 5000;

/** The code that the inspector scans. Another operator's code is renewed at the interval that the operator sets. */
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
    /* The ticket around the code turns dark, but scanners need a white margin. */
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

  /** Content of the code, which is drawn again only if this changes: an inspector may be scanning it while the ticket's end changes. */
  private readonly source = computed(() => ({ id: this.ticket().id, code: this.ticket().lastValidValidation?.externalQrCode }), {
    equal: isSame,
  });
  protected readonly picture = signal<string | null>(null);
  /**
   * The ticket's own code, which fills the place while another operator's is being loaded. It is blurred, so that no device reads
   * it.
   */
  protected readonly place = signal<string | null>(null);
  /** Translation key of the reason why there is no code. */
  protected readonly reason = signal('tickets.validation.noCode');
  protected readonly isLoading = signal(false);
  private asked = 0;
  private shown = 0;

  constructor() {
    effect((onCleanup) => {
      const { code } = this.source();
      const ticket = untracked(this.ticket);
      let askedAt = 0;
      const refresh = () => {
        askedAt = Date.now();
        void this.obtain(ticket);
      };
      untracked(refresh);
      if (code) void this.codes.getOwnCode(ticket).then((code) => this.place.set(code));
      const seconds = code?.refreshDelay;
      if (!seconds) return;
      const timer = setInterval(refresh, seconds * 1000);
      // The timer may have stopped while the app was in the background.
      const returns = this.clock.returns.subscribe(() => isOlderThan(askedAt, seconds * 1000) && refresh());
      onCleanup(() => clearInterval(timer));
      onCleanup(() => returns.unsubscribe());
    });
  }

  /** Called when the operator's code turns out to be no picture. */
  protected refuse(): void {
    this.picture.set(null);
    this.reason.set('tickets.validation.brokenCode');
  }

  /** Loads the code. An answer that comes after a newer one is dropped. */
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
      console.warn(error); // the former code stays, since it may still be valid
    } finally {
      clearTimeout(patience);
      rest();
    }
  }
}
