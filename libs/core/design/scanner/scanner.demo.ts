/*
 * Opens the scanner's sheet from a button and shows the text that comes back.
 */
import { Component, inject, signal } from '@angular/core';
import { ModalService } from '@core/foundation/modals/modal.service';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { SCANNER } from './qrcode-scanner.sheet';

@Component({
  selector: 'app-scanner-demo',
  imports: [DsButtonComponent],
  template: `
    <section>
      <h2>Needs a phone's camera; a browser answers by itself</h2>
      <app-ds-button text="Scanner" background="var(--yd-primary)" (clickElement)="scan()" />
      <p role="status">{{ text() }}</p>
    </section>
  `,
})
export class ScannerDemo {
  private readonly modals = inject(ModalService);
  protected readonly text = signal('');

  protected async scan(): Promise<void> {
    // The signal is set by the callback, not by the result of `ask`. A sheet closed without a scan
    // leaves the former text in place.
    await this.modals.ask(SCANNER, { getQrData: (text) => this.text.set(text) });
  }
}
