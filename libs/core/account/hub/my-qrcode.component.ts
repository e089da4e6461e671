import { Component, inject, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ModalComponent } from '@core/design/frames/modal.component';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import { BarcodeType, drawCode } from '@core/tickets/codes/draw-code';
import { writeQrPayload } from './user-qr-payload';

/** Shown to another passenger, who scans it to give this one a ticket. */
@Component({
  selector: 'app-my-qrcode',
  imports: [ModalComponent, TranslatePipe],
  template: `
    <app-modal>
      <h1>{{ 'account.myQrCode.title' | translate }}</h1>
      <p>{{ 'account.myQrCode.subtitle' | translate }}</p>
      <div class="frame">
        @if (picture(); as picture) {
          <img [alt]="'account.myQrCode.title' | translate" [src]="picture" />
        }
      </div>
    </app-modal>
  `,
  styles: `
    h1,
    p {
      margin: var(--s24) var(--s16) 0;
    }
    p {
      margin-top: var(--s8);
    }
    .frame {
      box-sizing: border-box;
      width: 80%;
      padding: 12px;
      margin: var(--s24) auto var(--s32);
      aspect-ratio: 1;
      border-radius: var(--yd-radius);
      background: #fff;
      box-shadow: var(--card-shadow);
    }
    img {
      display: block;
      width: 100%;
    }
  `,
})
export class MyQrcodeComponent {
  protected readonly picture = signal<string | null>(null);

  constructor() {
    const user = inject(UserRecordService).current();
    if (user) void this.draw(writeQrPayload(user));
  }

  private async draw(text: string): Promise<void> {
    // Readable with a third of it hidden, as by a scratched screen; its white edge is one module wide.
    this.picture.set(await drawCode(BarcodeType.QRCODE, text, { eclevel: 'H', padding: 2 }));
  }
}
