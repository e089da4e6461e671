/*
 * Shows what one service's shop has on sale as shelves that open and close, and searches within
 * them. The service's id goes to the catalogue service, which loads the collections and keeps them
 * in signals. From these, `shelves` sorts and filters the products of each collection, and `found`
 * searches only what the shelves hold, so a product hidden there can't turn up in a search either.
 * Which shelves are open depends on the settings until the passenger taps one.
 */
import { Component, computed, effect, inject, input, output, signal, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { NonNullableFormBuilder } from '@angular/forms';
import { RichTextComponent } from '@core/design/display/rich-text.component';
import { SelectTranslationPipe } from '@core/design/display/select-translation.pipe';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { FormInputComponent } from '@core/design/inputs/form-input.component';
import { LoadedComponent } from '@core/design/lists/loaded.component';
import { AnalyticsEvents } from '@core/foundation/analytics/analytics-events';
import { AnalyticsService } from '@core/foundation/analytics/analytics.service';
import { ConfigService } from '@core/foundation/config/config.service';
import { toSearchText } from '@core/foundation/lists/search-text';
import type { Service } from '@core/foundation/network/network';
import { whenAppReturns } from '@core/foundation/device/app-returns.base';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import { TicketingService } from '@core/tickets/ticketing/ticketing.service';
import { TranslatePipe } from '@ngx-translate/core';
import { arrange } from './arrange';
import { CardingShopComponent } from './carding-shop.component';
import { CatalogueService } from './catalogue.service';
import { isOnSale, type ProductCollection, type ProductVariant } from './product';

/** All products of a service's shop, by collection, with a search. */
@Component({
  selector: 'app-buy-default',
  imports: [
    CardingShopComponent,
    FormInputComponent,
    IconComponent,
    LoadedComponent,
    RichTextComponent,
    SelectTranslationPipe,
    TranslatePipe,
  ],
  templateUrl: './buy-default.component.html',
  styleUrl: './buy-default.component.scss',
})
export class BuyDefaultComponent {
  private readonly config = inject(ConfigService);
  private readonly analytics = inject(AnalyticsService);
  private readonly tickets = inject(TicketingService);
  private readonly translations = inject(SelectTranslationPipe);
  private readonly user = inject(UserRecordService).current;
  protected readonly catalogue = inject(CatalogueService);

  readonly service = input.required<Service>();
  /** Changes at each visit of the shop's page, so that the catalogue is loaded again. */
  readonly entry = input(0);
  readonly loadingButton = input<ProductVariant>();
  readonly estimatedPrice = input(false);

  readonly handleShowDetails = output<{ product: ProductVariant }>();
  readonly handleProductActionClick = output<{ product: ProductVariant }>();

  protected readonly iconEnum = IconEnum;
  protected readonly isUnderlined = this.config.getConfig('shop.titles.underlined');
  private readonly isAllOpen = this.config.getConfig('shop.display.allCategories');
  private readonly isAllClosed = this.config.getConfig('shop.defaultDisplay.category.hideTitles');
  /** Whether a collection is open, by its id. Contains only those that the passenger has opened or closed. */
  private readonly toggled = signal<Partial<Record<string, boolean>>>({});

  protected readonly searchForm = inject(NonNullableFormBuilder).group({ items: '' });
  /**
   * `valueChanges` emits nothing on subscription, so the initial value fills in until the
   * passenger types. Without it the signal would start as undefined.
   */
  private readonly typed = toSignal(this.searchForm.controls.items.valueChanges, { initialValue: '' });
  protected readonly search = computed(() => toSearchText(this.typed()));

  /** The collections that have a product on sale, each with these products. */
  protected readonly shelves = computed(() => {
    // The value is undefined as long as nothing has loaded, which gives no shelves instead of an
    // error.
    const all = (this.catalogue.collections.value() ?? []).map((data) => ({ data, variants: this.findShown(data) }));
    return all.filter(({ variants }) => variants.length);
  });
  /** The products whose names contain the search text, in the language of the app. */
  protected readonly found = computed(() => {
    // An empty search text is contained in each name, so `found` then lists everything on the
    // shelves. A product that is in two collections is found twice, once with each.
    const search = this.search();
    const isFound = (variant: ProductVariant) =>
      toSearchText(this.translations.transform(variant, 'name') ?? '').includes(search);
    return this.shelves().flatMap(({ data, variants }) => variants.filter(isFound).map((variant) => ({ data, variant })));
  });

  constructor() {
    effect(() => {
      // The effect must depend on the service and the visit only. `open` reads the catalogue's own
      // signals and then sets or refreshes them, so without `untracked` a finished load could run
      // the effect again and start the next one.
      const { id } = this.service();
      this.entry();
      untracked(() => this.catalogue.open(id));
    });
    // Opening the same service again also moves `openedAt` forward, so products whose sale ended
    // while the app was in the background leave the shelves.
    whenAppReturns(() => this.catalogue.open(this.service().id));
  }

  protected isOpen({ id }: ProductCollection, index: number): boolean {
    // The passenger's own choice wins, then `isAllClosed`, then `isAllOpen`. With both settings
    // off, the collection at index 0 starts open and the one at index 1 closed.
    return this.toggled()[id] ?? (!this.isAllClosed && (this.isAllOpen || index === 0));
  }

  protected toggle(collection: ProductCollection, index: number): void {
    // Negates what is shown, not what is stored: at the first tap nothing is stored yet. A first
    // collection that is open by default thus gets false.
    const isOpen = !this.isOpen(collection, index);
    // A new object is needed, as a signal ignores an update that returns the same reference.
    this.toggled.update((toggled) => ({ ...toggled, [collection.id]: isOpen }));
  }

  protected reportSearch(): void {
    void this.analytics.sendEvent(AnalyticsEvents.ECOMMERCE.CLICK_ECOMMERCE_SEARCH_PRODUCT);
  }

  private findShown(collection: ProductCollection): ProductVariant[] {
    const isStrict = this.config.getConfig('shop.forbidden.buy.profile');
    const rules = { isStrict, matches: (variant: ProductVariant) => this.tickets.checkIfUserProfilesMatchItem(variant) };
    // Without a user record, profiles don't count: a visitor may have any, and a passenger's record may still be loading.
    const isByProfile = this.config.getConfig('shop.profiles.filter') && this.user();
    const withPartners = this.config.getConfig('global.shop.external_product.visible');
    // Without rules, `arrange` keeps the plain order and leaves `canBuy` as it is. The sale dates
    // are those of the variant, while the type "external" is read from its product. Reading
    // `openedAt` here makes the shelves follow each opening of the shop.
    return arrange(collection, isByProfile ? rules : undefined).filter(
      (variant) =>
        isOnSale(variant, this.catalogue.openedAt()) && (withPartners || variant.product.customFields?.type !== 'external'),
    );
  }
}
