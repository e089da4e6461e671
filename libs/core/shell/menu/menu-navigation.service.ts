/*
 * Carries out taps in the menu: it opens pages, browser links and modals, and closes the menu's
 * sheet. `goToPage` completes the link, stops if a needed connection is missing, and hands over to
 * `redirectTo`, which closes the sheet only after the navigation. `openModal` works the other way
 * round and closes the sheet first. The service isn't provided by itself, so a component has to
 * list it in its `providers`.
 */
import { inject, Service } from '@angular/core';
import { NavigationError, Router } from '@angular/router';
import { BrowserService } from '@core/foundation/browser/browser.service';
import { ConfigService } from '@core/foundation/config/config.service';
import type { MenuItem } from '@core/foundation/config/menu-items';
import { InternetService } from '@core/foundation/connectivity/internet.service';
import { pageLink } from '@core/foundation/navigation/page-link';
import { PagesService } from '@core/foundation/navigation/pages.service';
import { ModalService } from '@core/foundation/modals/modal.service';
import { thisSheet } from '@core/foundation/modals/this-sheet.base';
import { NetworkService } from '@core/foundation/network/network.service';
import { completeLink } from '@core/foundation/network/shop-link';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { DIAGNOSTIC } from '@core/shell/diagnostic/diagnostic.sheet';
import { ContactService } from '@core/shell/help/contact.service';
import { serviceOfTitle } from './menu-entry';

/**
 * Links that differ only in their query count as the same page: "/map?line=3" gives "/map".
 */
const pathOf = (url: string) => url.split('?')[0];

/** Opens what was tapped in the menu, and closes the menu. */
@Service({ autoProvided: false })
export class MenuNavigationService {
  private readonly router = inject(Router);
  private readonly pages = inject(PagesService);
  private readonly internet = inject(InternetService);
  private readonly browser = inject(BrowserService);
  private readonly contact = inject(ContactService);
  private readonly modals = inject(ModalService);
  private readonly sheet = thisSheet();
  private readonly toaster = inject(ToasterService);
  private readonly config = inject(ConfigService);
  private readonly network = inject(NetworkService).current;

  /** Opens an entry's page. From the entry's `title`, that page learns which service it is about. */
  async goToPage(entry: Pick<MenuItem, 'link' | 'needNetwork' | 'inAppBrowser'>, title?: string): Promise<void> {
    const { needNetwork, inAppBrowser } = entry;
    const link = completeLink(entry.link, this.network());
    // Comes before the check of the connection, so `needNetwork` has no effect on these entries.
    // The method ends here without closing the menu.
    if (inAppBrowser) {
      this.browser.open(link);
      return;
    }
    if (needNetwork && !this.isOnline()) return this.tellOffline();
    // The toast only explains why nothing seems to change. The navigation below still runs, and
    // closes the menu.
    if (pathOf(this.router.url) === pathOf(link) && this.router.url.includes('/map')) {
      const image = this.config.getConfig('global.image.zibo').ZIBO_CHAT;
      this.toaster.enabled({ content: 'interactiveMap.alreadyOnMap', image });
    }
    // Without a title this passes `undefined`, so that the default `{}` of `redirectTo` applies.
    await this.redirectTo(link, title === undefined ? undefined : { service: serviceOfTitle(title) });
  }

  /** Opens a page and closes the menu. If there is no such page, the menu stays open. */
  async redirectTo(url: string, given = {}): Promise<void> {
    let isMissing = false;
    // Subscribed before the navigation starts, or the error would be missed. `||=` keeps the error
    // noted whatever events follow it.
    const errors = this.router.events.subscribe((event) => (isMissing ||= event instanceof NavigationError));
    await this.pages.open(pageLink(url), given);
    errors.unsubscribe();
    if (!isMissing) await this.sheet.close();
  }

  async openModal({ component, props, cssClass }: NonNullable<MenuItem['modal']>): Promise<void> {
    // Closed first, so that the modal doesn't open on top of the menu. For an unknown component
    // the menu is therefore closed as well, and only a log entry remains.
    await this.sheet.close();
    if (component === 'HelpMessageComponent') await this.contact.open(props.service as string | null, cssClass);
    else if (component === 'DiagnosticComponent') await this.modals.open({ ...DIAGNOSTIC, cssClass }, props);
    else console.log(`MENU Component: Service ${component} not found`);
  }

  isOnline(): boolean {
    // `??` asks for a check only while the state is null or undefined. A known `false` is an
    // answer and stays.
    return this.internet.current().networkAvailable ?? this.internet.checkNetworkState();
  }

  tellOffline(): void {
    this.toaster.enabled({ content: 'other.needConnection' });
  }
}
