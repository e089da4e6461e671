import { HttpClient } from '@angular/common/http';
import { DOCUMENT, inject, Service } from '@angular/core';
import { isEncrypted } from '@core/foundation/browser/outside-link';
import { inTime } from '@core/foundation/connectivity/in-time';
import { DeviceService } from '@core/foundation/device/device.service';
import { EnvService } from '@core/foundation/environment/env.service';
import { I18nService } from '@core/foundation/language/i18n.service';
import { NetworkService } from '@core/foundation/network/network.service';
import { TokenStoreService } from '@core/foundation/passenger/token-store.service';
import { readAsDataUrl } from '@core/foundation/pictures/read-as-data-url';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { AuthService } from '@core/identity/token/auth.service';
import { ShopsService } from '@core/shop/order/shops.service';
import { firstValueFrom } from 'rxjs';

/** An order with its invoice. For an invoice without an address of its own, the backend creates a PDF from the order's id. */
export interface InvoicedOrder {
  id?: string;
  invoice?: { pdf?: string | null } | null;
}

const TYPE = 'application/pdf';

/** Downloads invoices, which only their buyer may read, and opens them in the device's PDF reader. */
@Service()
export class InvoicesService {
  private readonly http = inject(HttpClient);
  private readonly auth = inject(AuthService);
  private readonly session = inject(TokenStoreService);
  private readonly env = inject(EnvService);
  private readonly networks = inject(NetworkService);
  private readonly shops = inject(ShopsService);
  private readonly i18n = inject(I18nService);
  private readonly device = inject(DeviceService);
  private readonly toaster = inject(ToasterService);
  private readonly document = inject(DOCUMENT);

  async download(order: InvoicedOrder): Promise<void> {
    const isSameUser = this.session.followSession();
    try {
      const invoice = await inTime(this.fetch(order.invoice?.pdf || this.findPrinter(order.id)));
      if (isSameUser()) await this.show(invoice);
    } catch (error) {
      console.error(error);
      this.tell('account.order.downloadError');
    }
  }

  /** Returns the address that creates a PDF of an order's invoice. */
  private findPrinter(orderId?: string): string {
    if (!orderId) throw new Error('Without an order there is no invoice');
    const { urlPdfTool, url_invoice } = this.env.getEnv();
    const shop = `shopId=${this.shops.getShopId()}&languageCode=${this.i18n.returnKnownLanguage()}`;
    return `${urlPdfTool}${url_invoice}?orderId=${orderId}&${shop}`;
  }

  private async fetch(address: string): Promise<Blob> {
    if (!isEncrypted(address)) throw new Error(`An invoice and its token don't travel openly: ${address}`);
    const headers = { Authorization: (await this.auth.getToken()).access_token };
    const content = await firstValueFrom(this.http.get(address, { headers, responseType: 'arraybuffer' }));
    // Always a PDF, whatever the server has sent: a web page would run with the app's own rights.
    return new Blob([content], { type: TYPE });
  }

  private async show(invoice: Blob): Promise<void> {
    const name = `facture_${this.networks.current()?.id}_${Math.floor(Date.now() / 1000)}.pdf`;
    if (!this.device.isNative) return this.showInBrowser(invoice, name);
    const [{ Directory, Filesystem }, { FileOpener }, data] = await Promise.all([
      import('@capacitor/filesystem'),
      import('@capacitor-community/file-opener'),
      readAsDataUrl(invoice),
    ]);
    const { uri } = await Filesystem.writeFile({ path: name, data, directory: Directory.Data, recursive: true });
    this.tell('account.order.downloadSuccess');
    await FileOpener.open({ filePath: uri, contentType: TYPE });
  }

  /** Opens the invoice in a new tab. Its address is never revoked, since the passenger may reload that tab. */
  private showInBrowser(invoice: Blob, name: string): void {
    const address = URL.createObjectURL(invoice);
    if (this.document.defaultView?.open(address, '_blank')) return;
    // Some browsers refuse a new window that long after the tap, but still save a file.
    Object.assign(this.document.createElement('a'), { href: address, download: name }).click();
  }

  private tell(key: string): void {
    this.toaster.enabled({ content: this.i18n.instant(key) });
  }
}
