/*
 * Shows a sheet with one button that activates the wallet. Pressing it runs `activate`, whose busy
 * state drives the button's loader, and the callback given to the wallet service then replaces the
 * sheet by the page behind `jackpotLink`.
 */
import { Component, inject } from '@angular/core';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { ModalComponent } from '@core/design/frames/modal.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { busy } from '@core/foundation/loading/busy.base';
import { thisSheet } from '@core/foundation/modals/this-sheet.base';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { TranslatePipe } from '@ngx-translate/core';
import { jackpotLink } from './jackpot-link';
import { JackpotPaymentService } from './jackpot-payment.service';

/** Explains what the wallet is for, and activates it. */
@Component({
  selector: 'app-jackpot-activation',
  imports: [DsButtonComponent, ModalComponent, TranslatePipe],
  template: `
    <app-modal>
      <div class="sheet">
        <img alt="" src="/libs/core/assets/images/jackpot/jackpot-ok.svg" />
        <h1>{{ 'jackpot.myJackpot' | translate }}</h1>
        <p>{{ 'jackpot.activationInfos' | translate }}</p>
        <app-ds-button
          background="var(--yd-button)"
          [text]="'jackpot.activation' | translate"
          [imageUrl]="iconEnum.FAC.OK"
          [hasLoader]="activate.isBusy()"
          (clickElement)="activate()"
        />
      </div>
    </app-modal>
  `,
  styles: `
    img {
      display: block;
      height: 160px;
      margin: 0 auto var(--s24);
    }
    p {
      margin: var(--s12) 0 var(--s24);
    }
  `,
})
export class JackpotActivationComponent {
  private readonly wallet = inject(JackpotPaymentService);
  private readonly pages = inject(PagesService);
  private readonly sheet = thisSheet();

  protected readonly iconEnum = IconEnum;
  protected readonly activate = busy(() =>
    this.wallet.activation(async () => {
      // The passenger may have closed the sheet while the request was running. Without this check,
      // the page would open over whatever they are doing now.
      if (!this.sheet.isOpen()) return;
      // Awaited, so that the page is opened only after the sheet has finished closing.
      await this.sheet.close();
      await this.pages.open(jackpotLink, {});
    }),
  );
}
