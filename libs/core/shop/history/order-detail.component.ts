import { Component, computed, inject, input, signal, type Signal } from '@angular/core';
import { AddressCardingComponent } from '@core/account/addresses/address-carding.component';
import { AddressType } from '@core/api/schema.generated';
import { InvoiceDownloadComponent } from '@core/consumption/invoices/invoice-download.component';
import { PricePipe } from '@core/design/display/price.pipe';
import { SelectTranslationPipe } from '@core/design/display/select-translation.pipe';
import { ModalComponent } from '@core/design/frames/modal.component';
import { WrittenDatePipe } from '@core/design/display/written-date.pipe';
import { UserAddressesService } from '@core/foundation/addresses/user-addresses.service';
import { EnvService } from '@core/foundation/environment/env.service';
import { NetworkService } from '@core/foundation/network/network.service';
import { TranslatePipe } from '@ngx-translate/core';
import { hasInvoice, type PastOrder } from './order-history';

/** An order in detail: what was bought, for how much, and the invoice. */
@Component({
  selector: 'app-order-detail',
  imports: [
    AddressCardingComponent,
    InvoiceDownloadComponent,
    ModalComponent,
    PricePipe,
    SelectTranslationPipe,
    TranslatePipe,
    WrittenDatePipe,
  ],
  templateUrl: './order-detail.component.html',
  styleUrls: ['../../design/lists/facts.scss', './order-detail.component.scss'],
})
export class OrderDetailComponent {
  private readonly addresses = inject(UserAddressesService);

  /** The order, as a signal: it may be paid or delivered while the sheet is open. */
  readonly followed = input.required<Signal<PastOrder>>();
  protected readonly order = computed(() => this.followed()());

  protected readonly billing = AddressType.BILLING;
  protected readonly address = computed(() => this.addresses.getDefault(this.billing));
  protected readonly hasInvoice = computed(() => hasInvoice(this.order()));
  /** The network's logo for orders. Where it has none, the picture fails to load and `showGenericLogo` replaces it. */
  protected readonly logoNetwork = signal(
    `${inject(EnvService).getEnv().url_cdn_azure}logo-orders/${inject(NetworkService).current()?.id}.svg`,
  );

  protected showGenericLogo(): void {
    this.logoNetwork.set('assets/images/icons/network.svg');
  }
}
