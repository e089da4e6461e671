import { Component, computed, DestroyRef, inject, input, output, signal } from '@angular/core';
import { PricePipe } from '@core/design/display/price.pipe';
import { SelectTranslationPipe } from '@core/design/display/select-translation.pipe';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { ConfigService } from '@core/foundation/config/config.service';
import { I18nService } from '@core/foundation/language/i18n.service';
import { isForSome, readAdditionalInfos } from '@core/shop/catalogue/product';
import { CartChangesService } from '@core/shop/order/cart-changes.service';
import { describeWay } from '@core/shop/fare-helper/way';
import { isQuantityValid, USUAL_MAXIMUM, type OrderLine } from '@core/shop/order/order';
import { TicketingService } from '@core/tickets/ticketing/ticketing.service';
import { TranslatePipe } from '@ngx-translate/core';

/** Milliseconds between the last typed digit and the request that sends the quantity. */
const PAUSE = 250;

/** One line of the cart. Shows the quantity that the shop has confirmed, except while another one is typed and sent. */
@Component({
  selector: 'app-cart-line',
  imports: [IconComponent, PricePipe, SelectTranslationPipe, TranslatePipe],
  templateUrl: './cart-line.component.html',
  styleUrl: './cart-line.component.scss',
})
export class CartLineComponent {
  private readonly i18n = inject(I18nService);
  private readonly changes = inject(CartChangesService);
  private readonly tickets = inject(TicketingService);
  private readonly isByProfile = inject(ConfigService).getConfig('shop.forbidden.buy.profile');

  readonly line = input.required<OrderLine>();
  /** Whether the price is out of date, because a change of the cart is under way. */
  readonly isOld = input(false);
  readonly removed = output();

  protected readonly iconEnum = IconEnum;
  protected readonly typed = signal<string | undefined>(undefined);
  /** Whether the quantity on the screen is the one that would be paid. */
  readonly isSettled = computed(() => this.typed() === undefined || Number(this.typed()) === this.line().quantity);

  private readonly product = computed(() => this.line().productVariant.product);
  protected readonly picture = computed(() => this.product().assets[0]?.source ?? IconEnum.NO_PRODUCT);
  protected readonly maximum = computed(() => Math.max(0, this.product().customFields?.maxQuantity ?? 0) || USUAL_MAXIMUM);
  /** Whether the quantity exceeds the product's maximum. The shop accepts such a line, but it can't be paid. */
  protected readonly isTooMany = computed(() => {
    const { productVariant, quantity: sent } = this.line();
    const quantity = Number(this.typed() ?? sent);
    return quantity > 0 && !isQuantityValid({ quantity, productVariant });
  });
  /** Whether the quantity can't be changed. That is so if the ticket asks for details of its holder: they describe one person. */
  protected readonly isFixed = computed(() => !!readAdditionalInfos({ product: this.product() })?.length);
  protected readonly way = computed(() =>
    describeWay(this.line().customFields ?? {}, this.i18n.instant('quenvo.core.shop.buy.decision-helper.all')),
  );
  protected readonly subscriberNumber = computed(() => {
    const told = JSON.parse(this.line().customFields?.additionalInfos || '{}') as { number_subscriber?: string };
    return told.number_subscriber;
  });
  protected readonly handleDisplayWarningProfile = computed(() =>
    this.isByProfile
      ? !this.tickets.checkIfUserProfilesMatchItem({ product: this.product() })
      : isForSome(this.product().customFields),
  );
  private pause?: ReturnType<typeof setTimeout>;

  constructor() {
    inject(DestroyRef).onDestroy(() => clearTimeout(this.pause));
  }

  /** Selects the whole number, so that the next digit replaces it. */
  protected select({ target }: Event): void {
    (target as HTMLInputElement).select();
  }

  protected type({ target }: Event): void {
    this.typed.set((target as HTMLInputElement).value);
    clearTimeout(this.pause);
    this.pause = setTimeout(() => void this.send(), PAUSE);
  }

  /** Shows the line's own quantity again if the field is left without a whole number above 0. */
  protected leave(): void {
    if (!this.isWholeNumber()) this.typed.set(undefined);
  }

  private isWholeNumber(): boolean {
    const quantity = Number(this.typed());
    return Number.isInteger(quantity) && quantity > 0;
  }

  /**
   * Sends the typed quantity. Afterwards the field shows the shop's answer, which may be less, unless another number was typed
   * meanwhile.
   */
  private async send(): Promise<void> {
    const typed = this.typed();
    if (!this.isWholeNumber() || this.isTooMany()) return;
    if (!this.isSettled()) await this.changes.setQuantity(this.line(), Number(typed));
    if (this.typed() === typed) this.typed.set(undefined);
  }
}
