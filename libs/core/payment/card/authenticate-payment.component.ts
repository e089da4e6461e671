import { Component, computed, DestroyRef, type ElementRef, inject, input, signal, viewChild } from '@angular/core';
import { DomSanitizer } from '@angular/platform-browser';
import { ModalComponent } from '@core/design/frames/modal.component';
import { thisSheet } from '@core/foundation/modals/this-sheet.base';
import { TranslatePipe } from '@ngx-translate/core';
import { backButtonBlocker } from '@core/foundation/navigation/block-back-button.base';
import { isEncrypted } from '@core/foundation/browser/outside-link';
import type { BANK_QUESTION } from './authenticate-payment.sheet';

/** The close button shows after this time: the bank's page may never load, and the passenger may have a ticket to show. */
const WAY_OUT_AFTER_MS = 5000;

interface Outcome {
  type?: string;
  value?: string;
}

/** Shows the bank's page until it reports the result. */
@Component({
  selector: 'app-authenticate-payment',
  imports: [ModalComponent, TranslatePipe],
  template: `
    <app-modal [withIonContent]="false" [closeButton]="hasWayOut()">
      @if (page(); as page) {
        <iframe #frame [title]="'payments.bankPage' | translate" [src]="page"></iframe>
      }
    </app-modal>
  `,
  styles: `
    iframe {
      flex: 1;
      width: 100%;
      height: 100%;
      box-sizing: border-box;
      padding-bottom: env(safe-area-inset-bottom);
      border: 0;
      background: var(--yd-white);
    }
  `,
  host: { '(window:message)': 'listenEventData($event)' },
})
export class AuthenticatePaymentComponent {
  private readonly sanitizer = inject(DomSanitizer);
  private readonly sheet = thisSheet<typeof BANK_QUESTION>();
  private readonly frame = viewChild<ElementRef<HTMLIFrameElement>>('frame');

  readonly url = input.required<string>();

  protected readonly page = computed(() =>
    isEncrypted(this.url()) ? this.sanitizer.bypassSecurityTrustResourceUrl(this.url()) : null,
  );
  protected readonly hasWayOut = signal(false);

  constructor() {
    const timer = setTimeout(() => this.hasWayOut.set(true), WAY_OUT_AFTER_MS);
    const backButton = backButtonBlocker({ inSheet: true });
    backButton.block();
    inject(DestroyRef).onDestroy(() => {
      clearTimeout(timer);
      backButton.free();
    });
  }

  protected listenEventData({ data, source }: MessageEvent<Outcome | null>): void {
    if (data?.type !== '3DS-authentication-info' || !this.isHeard(source)) return;
    void this.sheet.close({ success: data.value === 'success' });
  }

  /** Whether a message comes from the app's own window, from the frame or from a page inside it: banks nest their pages. */
  private isHeard(source: MessageEventSource | null): boolean {
    let from = source as Window | null;
    if (from === window) return true;
    const frame = this.frame()?.nativeElement.contentWindow;
    while (from && from !== frame && from !== from.parent) from = from.parent;
    return !!frame && from === frame;
  }
}
