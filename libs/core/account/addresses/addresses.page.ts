/*
 * Shows the account's addresses and lets the passenger add or delete them or make them a default.
 * The list and the defaults are computed from AddressService, so they follow each change by
 * themselves. Which addresses may be deleted is a separate question to the backend: it is asked
 * again when the page is entered, after each change made here, and once the outcome of an
 * unanswered change is known.
 */
import { afterNextRender, Component, computed, type ElementRef, inject, Injector, signal, viewChild } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { DsAccountEmptyComponent } from '@core/design/account/account-empty.component';
import { DsAccountPageTitleComponent } from '@core/design/account/account-page-title.component';
import { LoadedComponent } from '@core/design/lists/loaded.component';
import { AddressService } from '@core/foundation/addresses/address.service';
import { isDefault, type UserAddress } from '@core/foundation/addresses/convert-place';
import { ConfigService } from '@core/foundation/config/config.service';
import { whenOutcomeKnown } from '@core/foundation/connectivity/outcome-known.base';
import { busy } from '@core/foundation/loading/busy.base';
import { loaded } from '@core/foundation/loading/loaded.base';
import { ModalService } from '@core/foundation/modals/modal.service';
import { thisPassenger } from '@core/foundation/passenger/this-passenger.base';
import { HeaderPageClassicComponent } from '@core/shell/headers/header-page-classic.component';
import { AddressCardingComponent } from './address-carding.component';
import { AddressChangesService } from './address-changes.service';
import { ADDRESS_MAP } from './address-map.sheet';
import { ADDRESS_TYPE } from './address-type.sheet';
import { ADDRESS_TYPES } from './address-types';

/** The passenger's postal addresses, and what each of them is the default for. */
@Component({
  selector: 'app-addresses-page',
  imports: [
    AddressCardingComponent,
    DsAccountEmptyComponent,
    DsAccountPageTitleComponent,
    HeaderPageClassicComponent,
    IonContent,
    LoadedComponent,
    TranslatePipe,
  ],
  templateUrl: './addresses.page.html',
  styleUrls: ['../page.scss', '../carousel.scss'],
  styles: `
    /* Placeholder as high as an address card with its buttons. */
    .place {
      height: 192px;
      border-radius: var(--yd-radius);
    }
  `,
})
export class AddressesPage {
  protected readonly changes = inject(AddressChangesService);
  private readonly modals = inject(ModalService);
  private readonly injector = inject(Injector);
  private readonly config = inject(ConfigService);

  protected readonly isUnderlined = this.config.getConfig('account.titles.underlined');
  protected readonly picture = this.config.getConfig('global.image.zibo').ZIBO_INTERROGATION;
  private readonly list = viewChild<ElementRef<HTMLElement>>('list');
  /**
   * Number of questions under way. A counter rather than a flag, because they can overlap: with
   * two running it goes 1, 2, 1, 0, and the spinner stays until the last has ended.
   */
  private readonly asked = signal(0);
  /** Which addresses may be deleted. While the question is asked again, the former answer counts and the cards show a spinner. */
  protected readonly canDeleteDefaultAdresses = loaded(thisPassenger(), async () => {
    this.asked.update((count) => count + 1);
    // Counts down after a failure too, or the cards would show the spinner for good.
    return this.changes.findDeletable().finally(() => this.asked.update((count) => count - 1));
  });
  protected readonly isLoading = computed(() => this.asked() > 0);
  /**
   * The method is handed over without its object, so it must not rely on being called on the
   * service.
   */
  protected readonly addresses = computed(inject(AddressService).getAllAddress);
  /**
   * The default address for each purpose. A purpose without one has no entry, and one address can
   * stand under several purposes.
   */
  protected readonly addressByDefaultMap = computed(
    () =>
      new Map(
        ADDRESS_TYPES.flatMap((type) => {
          const address = this.addresses().find((one) => isDefault(one, type));
          return address ? [[type, address] as const] : [];
        }),
      ),
  );
  protected readonly getTitleTradKey = computed(() => {
    // One address that may not be deleted is enough for the other text. An empty answer, or none
    // yet, counts as all free, since "every" is true for an empty list.
    const areAllFree = Object.values(this.canDeleteDefaultAdresses.value() ?? {}).every(Boolean);
    return `account.addresses.${areAllFree ? 'canDeleteDefaultDescription' : 'description'}`;
  });

  constructor() {
    whenOutcomeKnown(() => this.canDeleteDefaultAdresses.refresh());
  }

  /**
   * Ionic calls this whenever the page is about to be shown, also when it comes back from the
   * navigation stack without being created anew.
   */
  ionViewWillEnter(): void {
    this.canDeleteDefaultAdresses.refresh();
  }

  protected readonly addAddress = busy(async () => {
    const picked = await this.modals.ask(ADDRESS_MAP, {});
    if (!picked) return;
    // Read after the map sheet has closed and before the change, so that only an address added by
    // this change makes the list longer.
    const { length } = this.addresses();
    await this.apply(() => this.changes.create(picked));
    // The new card must be rendered before the list can scroll to it. The injector is passed
    // because there is no injection context left after an await.
    if (this.addresses().length > length) afterNextRender(() => this.showLast(), { injector: this.injector });
  });

  /**
   * The sheet makes the change itself, so the question is asked again even if the passenger just
   * dismisses it.
   */
  protected readonly setDefault = (address: UserAddress) => this.apply(() => this.modals.ask(ADDRESS_TYPE, { address }));
  protected readonly deleteAddress = (id: string) => this.apply(() => this.changes.delete(id));

  private showLast(): void {
    const list = this.list()?.nativeElement;
    // The full width is more than the list can scroll; the browser stops at the end, where the
    // last card is.
    list?.scrollTo({ left: list.scrollWidth, behavior: 'smooth' });
  }

  /** Runs a change, then asks again which addresses may be deleted: that depends on the remaining ones and their purposes. */
  private async apply(change: () => Promise<unknown>): Promise<void> {
    // Waits for the outcome first: asked earlier, the backend might still answer for the addresses
    // before the change.
    await change();
    this.canDeleteDefaultAdresses.refresh();
  }
}
