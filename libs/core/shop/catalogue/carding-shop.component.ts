/*
 * Draws one product as a card and decides what a press on its button leads to. The card doesn't
 * buy anything itself: `press` either hands the product to the parent or shows a message, and the
 * parent reports a running purchase back through `loadingButton`. The other signals derive the
 * picture, the text and the marks from the product.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { SpinnerComponent } from '@core/design/buttons/spinner.component';
import { TicketPaperComponent } from '@core/design/cards/ticket-paper.component';
import { PricePipe } from '@core/design/display/price.pipe';
import { SelectTranslationPipe } from '@core/design/display/select-translation.pipe';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { ConfigService } from '@core/foundation/config/config.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { TranslatePipe } from '@ngx-translate/core';
import { isForSome, isOnlyPaidLater, isSmsProduct, type ProductVariant } from './product';

/** A product, drawn as a ticket. A tap on its stub buys it, a tap on the rest opens its detail. */
@Component({
  selector: 'app-carding-shop',
  imports: [IconComponent, PricePipe, SelectTranslationPipe, SpinnerComponent, TicketPaperComponent, TranslatePipe],
  templateUrl: './carding-shop.component.html',
  styleUrl: './carding-shop.component.scss',
})
export class CardingShopComponent {
  private readonly toaster = inject(ToasterService);
  private readonly refusing = inject(ConfigService).getConfig('global.image.zibo').ZIBO_NOT_OK;

  /** Without a product, a placeholder of the same shape shows. */
  readonly item = input<ProductVariant>();
  readonly collectionAssets = input<{ source: string }[]>([]);
  /** The product that is being bought. */
  readonly loadingButton = input<ProductVariant>();
  readonly estimatedPrice = input(false);
  /** Whether this is the first product of the catalogue. Its stub has the main colour. */
  readonly isFirst = input(false);

  readonly viewDetail = output();
  readonly callbackClickOnButton = output<ProductVariant>();

  protected readonly iconEnum = IconEnum;
  protected readonly picture = computed(() => {
    const { assets = [], product } = this.item() ?? {};
    // The variant's own pictures come before those of its product. A variant with none, whose
    // product has two, shows the first of these two; without any, the icon is used.
    return [...assets, ...(product?.assets ?? [])][0]?.source ?? IconEnum.NO_PRODUCT;
  });
  protected readonly buttonText = computed(() => {
    const item = this.item();
    if (item && isSmsProduct(item)) return 'tickets.smsTicket.seeDetails';
    return `quenvo.core.item.${item && isOnlyPaidLater(item) ? 'validation' : 'addToShoppingCard'}`;
  });
  /**
   * Compares references, so the parent has to pass the same object in both inputs. The first check
   * keeps a placeholder from counting as being bought, since undefined equals undefined.
   */
  protected readonly isBeingBought = computed(() => !!this.item() && this.loadingButton() === this.item());
  /**
   * An undefined `canBuy` counts as "not confirmed" here, so the limits also show where profiles
   * aren't checked.
   */
  protected readonly hasLimits = computed(() => !this.item()?.canBuy && isForSome(this.item()?.product.customFields ?? null));

  protected press(item: ProductVariant): void {
    // Only an explicit false refuses the purchase. Undefined means that no profile rule was
    // applied, and the product can be bought.
    if (item.canBuy !== false) return this.callbackClickOnButton.emit(item);
    this.toaster.enabled({
      id: 'profilInvalid',
      content: 'quenvo.core.item.invalidProfile',
      image: this.refusing,
      time: 5000,
    });
  }
}
