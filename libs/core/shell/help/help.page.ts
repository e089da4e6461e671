/*
 * Offers cards through which the passenger writes to support. The services are loaded as a
 * resource, and cards turns them into an id, a picture address and a name in the current language.
 * The id of a chosen service goes through sendMessage to ContactService, which opens the form or
 * the network's external page. If the configuration redirects help elsewhere, the constructor
 * opens that address and leaves this page at once.
 */
import { Location } from '@angular/common';
import { Component, computed, inject, resource, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { createTab } from '@core/design/tabs/tab-definition';
import { DsTabsComponent } from '@core/design/tabs/tabs.component';
import { BrowserService } from '@core/foundation/browser/browser.service';
import { ConfigService } from '@core/foundation/config/config.service';
import { EnvService } from '@core/foundation/environment/env.service';
import { I18nService } from '@core/foundation/language/i18n.service';
import { NetworkService } from '@core/foundation/network/network.service';
import { serviceSlug } from '@core/foundation/network/services';
import { ServicesMaasService } from '@core/identity/subscriptions/services-maas.service';
import { HeaderPageClassicComponent } from '@core/shell/headers/header-page-classic.component';
import { ContactService } from './contact.service';

/**
 * The id 'new' is the one that isNewRequest looks for, so the two must change together.
 */
const HELP_TABS = [createTab('new', 'help.newRequest', true)];

/** Whom the passenger can ask: the app's support, or that of each mobility service. */
@Component({
  selector: 'app-help',
  imports: [DsTabsComponent, HeaderPageClassicComponent, IconComponent, IonContent, TranslatePipe],
  templateUrl: './help.page.html',
  styleUrl: './help.page.scss',
})
export class HelpPage {
  private readonly config = inject(ConfigService);
  private readonly env = inject(EnvService);
  private readonly i18n = inject(I18nService);
  private readonly location = inject(Location);
  private readonly browser = inject(BrowserService);
  private readonly contact = inject(ContactService);
  private readonly servicesMaas = inject(ServicesMaasService);
  private readonly currentNetwork = inject(NetworkService).current;

  protected readonly icons = IconEnum;
  protected readonly tabs = signal(HELP_TABS);
  /**
   * Follows the tabs signal: it is true only while the tab with the id 'new' is active.
   */
  protected readonly isNewRequest = computed(() => this.tabs().some(({ id, active }) => id === 'new' && active));
  protected readonly showServicesForm = this.config.getConfig('help.services-form.show');
  /** If the services can't be loaded, the card for general questions remains. */
  private readonly services = resource({ loader: () => this.servicesMaas.getServices() });
  /**
   * Empty while the services load, after a failure, or when the configuration hides them. The
   * check with hasValue has to come first, because reading the value of a failed resource throws.
   */
  protected readonly cards = computed(() => {
    const services = this.showServicesForm && this.services.hasValue() ? this.services.value() : [];
    return services.map(({ id, text }) => ({
      id,
      picture: `${this.env.getEnv().url_cdn_azure}services/${this.currentNetwork()?.id}/${serviceSlug(id)}/illustration-help.svg`,
      name: this.i18n.instant(text).toLowerCase(),
    }));
  });

  constructor() {
    // Field initializers run before the constructor body, so the services that redirectTo uses are
    // already there.
    if (this.config.getConfig('help.redirect-service')) this.redirectTo(this.env.getEnv().url_service);
  }

  /** Opens the contact form for the service with this id, or without one for the app's support. */
  protected async sendMessage(service?: string): Promise<void> {
    await this.contact.open(service);
  }

  /**
   * Opens the address and then steps back in the history, so that the passenger who returns to the
   * app finds the page from which help was called, not this one.
   */
  private redirectTo(address: string | undefined): void {
    this.browser.open(address);
    this.location.back();
  }
}
