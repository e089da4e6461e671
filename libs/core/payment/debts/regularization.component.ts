import { DatePipe } from '@angular/common';
import { Component, DestroyRef, inject, input } from '@angular/core';
import { Platform } from '@ionic/angular/platform';
import { TranslatePipe } from '@ngx-translate/core';
import { first } from 'rxjs';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { PricePipe } from '@core/design/display/price.pipe';
import { ModalComponent } from '@core/design/frames/modal.component';
import { ConfigService } from '@core/foundation/config/config.service';
import type { DebtInvoice, UserState } from '@core/foundation/passenger/user-state';

/** Tells a passenger what is still to be paid. */
@Component({
  selector: 'app-regularization',
  imports: [DatePipe, ModalComponent, PricePipe, TranslatePipe],
  templateUrl: './regularization.component.html',
  styleUrl: './regularization.component.scss',
})
export class RegularizationComponent {
  /** The message kept for this passenger; without one, the unpaid journeys are shown. */
  readonly htmlFile = input<string>();
  readonly callbackOnAppResume = input<() => void>();
  readonly debt = input<DebtInvoice>();
  readonly user = input<UserState>();
  protected readonly picture = inject(ConfigService).getConfig('global.image.zibo').ZIBO_REGUL;

  constructor() {
    // The message is about a page elsewhere: whoever comes back from there may have paid.
    inject(Platform)
      .resume.pipe(first(), takeUntilDestroyed(inject(DestroyRef)))
      .subscribe(() => this.callbackOnAppResume()?.());
  }
}
