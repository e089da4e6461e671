/*
 * Turns the signed-in passenger's record into a code and shows it in a modal with a title and an
 * explanation.
 */
import { Component, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ModalComponent } from '@core/design/frames/modal.component';
import { writePassengerCode } from '@core/foundation/passenger/passenger-code';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import { TextCodeComponent } from '@core/tickets/codes/text-code.component';

/** The passenger's code, which another passenger scans to give them a ticket. */
@Component({
  selector: 'app-my-qrcode',
  imports: [ModalComponent, TextCodeComponent, TranslatePipe],
  template: `
    <app-modal>
      <h1>{{ 'account.myQrCode.title' | translate }}</h1>
      <p>{{ 'account.myQrCode.subtitle' | translate }}</p>
      <app-text-code [label]="'account.myQrCode.title' | translate" [text]="text" />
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
  `,
})
export class MyQrcodeComponent {
  /**
   * Read once when the component is created, so a later change of the record doesn't alter a code
   * that is already shown. This field must stay above text, because fields are initialized in
   * order.
   */
  private readonly user = inject(UserRecordService).current();
  /**
   * Undefined without a record, so no code is written from missing data.
   */
  protected readonly text = this.user ? writePassengerCode(this.user) : undefined;
}
