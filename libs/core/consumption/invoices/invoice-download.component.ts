/*
 * Offers a button that hands an order, or the order and invoice of one use, to `InvoicesService`,
 * and shows a loader while the download runs or the parent is loading.
 */
import { Component, computed, inject, input } from '@angular/core';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { busy } from '@core/foundation/loading/busy.base';
import type { Consumption } from '@core/consumption/history/consumption';
import { TranslatePipe } from '@ngx-translate/core';
import { InvoicesService, type InvoicedOrder } from './invoices.service';

/** Button that opens the invoice of an order, or of one use. */
@Component({
  selector: 'app-invoice-download',
  imports: [DsButtonComponent, TranslatePipe],
  template: `
    <app-ds-button
      background="var(--yd-button)"
      [text]="'account.order.download' | translate"
      [imageUrl]="icon"
      [hasLoader]="isLoading() || download.isBusy()"
      (clickElement)="download()"
    />
  `,
})
export class InvoiceDownloadComponent {
  private readonly invoices = inject(InvoicesService);

  readonly order = input<InvoicedOrder>();
  readonly consumption = input<Pick<Consumption, 'order' | 'invoice'>>();
  readonly isLoading = input<boolean | null>(false);

  protected readonly icon = IconEnum.FAR.faDownload;
  /**
   * A given `order` wins over `consumption`. For a use, the order contributes only its id, and the
   * invoice is that of the use. With neither input both fields are undefined, and the service
   * reports a failure.
   */
  private readonly invoiced = computed((): InvoicedOrder => {
    const { order, invoice } = this.consumption() ?? {};
    return this.order() ?? { id: order?.id, invoice };
  });
  protected readonly download = busy(() => this.invoices.download(this.invoiced()));
}
