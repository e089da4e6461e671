/*
 * Compares the nearest network with the current one and, if they differ, asks in a toast whether
 * to switch. A stored record of the last nearest network and of whether a question is still open
 * keeps the toast from coming back at each check. A yes leads to the switch and then to the home
 * page.
 */
import { inject, Service } from '@angular/core';
import { I18nService } from '@core/foundation/language/i18n.service';
import { pageLink } from '@core/foundation/navigation/page-link';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { NetworkSwitchService } from '@core/shell/network-choice/network-switch.service';
import { NetworkService } from '@core/foundation/network/network.service';
import { LocalDbService, type SwitchNetwork } from '@core/foundation/storage/local-db.service';
import { StorageKeys } from '@core/foundation/storage/storage-keys';
import { escapeHtml } from '@core/foundation/toasts/escape-html';
import { ToastImage, ToastType } from '@core/foundation/toasts/toast';
import { ToasterService } from '@core/foundation/toasts/toaster.service';

const { name: STORE, keys } = StorageKeys.DEFAULT;

/** Offers to switch to the nearest network, once each time another one becomes the nearest. */
@Service()
export class ClosestNetworkService {
  private readonly networks = inject(NetworkService);
  private readonly switching = inject(NetworkSwitchService);
  private readonly localDb = inject(LocalDbService);
  private readonly toaster = inject(ToasterService);
  private readonly i18n = inject(I18nService);
  private readonly pages = inject(PagesService);

  async switchNetworkChecker(): Promise<void> {
    const closest = await this.networks.getClosestNetwork();
    if (!closest) return;
    const stored = await this.localDb.get<SwitchNetwork>(STORE, keys.SWITCH_NETWORK);
    // Without a record the ids differ, so asking is allowed.
    const mayAsk = stored?.lastClosestNetwork !== closest.id || !!stored.canAsk;
    const isAsked = mayAsk && closest.id !== this.networks.current()?.id;
    // The question stays open while the nearest network is the current one. With A nearest and
    // current, canAsk is stored as true; if the passenger later moves to B while A is still
    // nearest, the toast comes once and canAsk becomes false. Stored before the toast, so a no
    // needs no callback.
    this.localDb.setSwitchNetwork({ lastClosestNetwork: closest.id, canAsk: mayAsk && !isAsked });
    if (!isAsked) return;
    const [before, after] = ['geolocation', 'request'].map((part) => this.i18n.instant(`firstStep.closestNetwork.${part}`));
    // The content holds markup for the bold name, so the name itself is escaped.
    this.toaster.enabled({
      id: 'default-card',
      type: ToastType.CONFIRM,
      image: ToastImage.ZIBO_ASK,
      time: 7000,
      content: `${before} <b>${escapeHtml(closest.name)}</b> ${after}`,
      actions: [{ text: 'other.no' }, { text: 'other.yes', callback: () => void this.moveTo(closest.id) }],
    });
  }

  private async moveTo(id: string): Promise<void> {
    try {
      // Without a truthy result the passenger stays on the present page.
      const isThere = await this.switching.pick(id, true, async () => undefined);
      if (isThere) await this.pages.open(pageLink('/home'), {});
    } catch (error) {
      console.warn(error);
      this.toaster.enabled({ content: 'errors.errorGraphQL' });
    }
  }
}
