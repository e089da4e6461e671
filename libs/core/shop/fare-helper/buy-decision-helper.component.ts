/*
 * Turns an origin and a destination, picked in a form, into a list of fares. The places to pick
 * from are loaded for the current network and language; once both fields are filled, their values
 * and the same `shop` signal form the question for the fares. A change of network empties the
 * form, which also withdraws that question. `choose` turns a fare into the choice that the outputs
 * carry.
 */
import { Component, computed, effect, inject, input, output, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { NonNullableFormBuilder, Validators } from '@angular/forms';
import { DsAccountEmptyComponent } from '@core/design/account/account-empty.component';
import { DsButtonLightComponent } from '@core/design/buttons/button-light.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { FormInputComponent } from '@core/design/inputs/form-input.component';
import { LoadedComponent } from '@core/design/lists/loaded.component';
import { ConfigService } from '@core/foundation/config/config.service';
import { I18nService } from '@core/foundation/language/i18n.service';
import { loaded } from '@core/foundation/loading/loaded.base';
import { ModalService } from '@core/foundation/modals/modal.service';
import { sheet } from '@core/foundation/modals/sheet';
import { NetworkService } from '@core/foundation/network/network.service';
import { CardingShopComponent } from '@core/shop/catalogue/carding-shop.component';
import type { ProductVariant } from '@core/shop/catalogue/product';
import { TranslatePipe } from '@ngx-translate/core';
import { FaresService, type FareSuggestion } from './fares.service';

/** A product, and the two places between which it is valid. Without them it is valid everywhere. */
export interface FareChoice {
  product: ProductVariant;
  origin?: string;
  destination?: string;
}

/**
 * Applies to origins and destinations separately, so up to 100 of each are requested.
 */
const LIMIT = 100;
const NOTHING = { origin: '', destination: '' };

/** Asks for origin and destination, and shows the fares between them. */
@Component({
  selector: 'app-buy-decision-helper',
  imports: [
    CardingShopComponent,
    DsAccountEmptyComponent,
    DsButtonLightComponent,
    FormInputComponent,
    LoadedComponent,
    TranslatePipe,
  ],
  templateUrl: './buy-decision-helper.component.html',
  styleUrl: './buy-decision-helper.component.scss',
})
export class BuyDecisionHelperComponent {
  private readonly fares = inject(FaresService);
  private readonly modals = inject(ModalService);
  private readonly i18n = inject(I18nService);
  private readonly config = inject(ConfigService);
  private readonly network = inject(NetworkService).current;
  private readonly networkId = computed(() => this.network()?.id);

  /** Changes at each visit of the shop's page. */
  readonly entry = input(0);
  /** The product that is being bought. */
  readonly loadingButton = input<ProductVariant>();

  readonly handleShowDetails = output<FareChoice>();
  readonly handleProductActionClick = output<FareChoice>();

  protected readonly pin = IconEnum.FAR.faMapPin;
  protected readonly picture = this.config.getConfig('global.image.zibo').ZIBO_INTERROGATION;
  protected readonly loadAreas = this.config.getConfig('shop.buy.decision-helper.areas-component');

  protected readonly form = inject(NonNullableFormBuilder).group({
    origin: ['', Validators.required],
    destination: ['', Validators.required],
  });
  /**
   * The form emits only on changes, so `NOTHING` stands for its state until the first one.
   */
  private readonly chosen = toSignal(this.form.valueChanges, { initialValue: NOTHING });

  /** Part of each question, so that places and fares are loaded again when the network or the language changes. */
  private readonly shop = computed(() => {
    // The visit is read only to make this signal depend on it. Each run returns a new object,
    // which counts as a change even if network and language are the same.
    this.entry();
    return { networkId: this.networkId(), language: this.i18n.returnKnownLanguage() };
  });

  protected readonly places = loaded(this.shop, async () => {
    // The two requests don't depend on each other and run at the same time.
    const [origins, destinations] = await Promise.all([
      this.fares.getOrigins({ limit: LIMIT }),
      this.fares.getDestinations({ limit: LIMIT }),
    ]);
    // If one of the lists is null, so is the whole result. An empty list is kept, as arrays are
    // truthy.
    return origins && destinations && { origins, destinations };
  });
  protected readonly suggestions = loaded(
    () => {
      const { origin, destination } = this.chosen();
      // With one place missing there is no question. The service uses only origin and destination
      // of this object; the network and the language are there to make it a different question
      // when they change.
      return origin && destination ? { ...this.shop(), origin, destination } : undefined;
    },
    (trip) => this.fares.getSuggestions(trip),
  );

  constructor() {
    effect(() => {
      // The computed id changes only when its value does, so new data for the same network doesn't
      // wipe what the passenger has picked.
      this.networkId();
      // The reset brings both fields back to '' and informs the form's listeners at once. Signals
      // that they read must not become dependencies of this effect.
      untracked(() => this.form.reset());
    });
  }

  protected choose({ productVariant: product, origin, destination }: FareSuggestion): FareChoice {
    // `way` is set only where the price depends on the places. Otherwise they are left out, even
    // though the passenger has picked them, because the ticket isn't bound to them.
    return product.way ? { product, origin, destination } : { product };
  }

  protected async showAreas(): Promise<void> {
    if (this.loadAreas) await this.modals.open(sheet(this.loadAreas));
  }
}
