/*
 * Shows one product and passes on what the passenger chose; putting it in a cart or paying is left
 * to the parent. Most of what is displayed is computed from the product input, so it follows when
 * another product is set. The button takes one of three ways: a refusal for a product that can't
 * be bought, the SMS app for an SMS product, or an output with the quantity and the holder's
 * details once these are complete.
 */
import { Component, computed, inject, input, output, signal, viewChild, type OnInit } from '@angular/core';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import type { QuantityEnum } from '@core/design/cards/quantity-enum';
import { DsQuantityComponent } from '@core/design/cards/quantity.component';
import { PricePipe } from '@core/design/display/price.pipe';
import { RichTextComponent } from '@core/design/display/rich-text.component';
import { SelectTranslationPipe } from '@core/design/display/select-translation.pipe';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { AnalyticsEvents } from '@core/foundation/analytics/analytics-events';
import { AnalyticsService } from '@core/foundation/analytics/analytics.service';
import { ConfigService } from '@core/foundation/config/config.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { isForSome, isOnlyPaidLater, isSmsProduct, readAdditionalInfos, type ProductVariant } from '@core/shop/catalogue/product';
import { SmsTicketService } from '@core/shop/sms-tickets/sms-ticket.service';
import { TranslatePipe } from '@ngx-translate/core';
import { AdditionalInfosComponent } from './additional-infos.component';
import { boundsOf, stepQuantity } from './step-quantity';
import type { Choice } from './tickets.sheet';

/** Number of characters from which a description is shown in part at first. */
const LONG_TEXT = 150;

/** A product in detail: its description, who may buy it, and the quantity that the passenger wants. */
@Component({
  selector: 'app-detail-ticket',
  imports: [
    AdditionalInfosComponent,
    DsButtonComponent,
    DsQuantityComponent,
    IconComponent,
    PricePipe,
    RichTextComponent,
    SelectTranslationPipe,
    TranslatePipe,
  ],
  templateUrl: './detail-ticket.component.html',
  styleUrls: ['./sheet-parts.scss', './detail-ticket.component.scss'],
  host: { '[class.visible-info]': 'displayInfo()' },
})
export class DetailTicketComponent implements OnInit {
  private readonly sms = inject(SmsTicketService);
  private readonly toaster = inject(ToasterService);
  private readonly analytics = inject(AnalyticsService);
  private readonly refusing = inject(ConfigService).getConfig('global.image.zibo').ZIBO_NOT_OK;
  /**
   * Undefined as long as the template shows no form for the holder's details.
   */
  private readonly infos = viewChild(AdditionalInfosComponent);

  readonly product = input.required<ProductVariant>();
  readonly purchasableProduct = input(false);

  readonly callbackClickOnDetailProductWithQuantity = output<Choice>();

  protected readonly iconEnum = IconEnum;
  protected readonly quantityProduct = signal(1);
  protected readonly displayInfo = signal(false);
  protected readonly displayInfoProfil = signal(false);

  /**
   * May be undefined, so the values computed from it have to cope with a product without custom
   * fields.
   */
  private readonly fields = computed(() => this.product().product.customFields);
  protected readonly conditions = computed(() => this.fields()?.conditions);
  protected readonly picture = computed(() => this.product().product.assets[0]?.source ?? IconEnum.NO_PRODUCT);
  protected readonly bounds = computed(() => boundsOf(this.fields()));
  /**
   * An empty list if the product asks for no details.
   */
  protected readonly asked = computed(() => readAdditionalInfos(this.product()) ?? []);
  /**
   * Counts the characters of the description as it is stored: 149 are shown in full, 150 are not.
   */
  protected readonly hasMoreInfos = computed(() => this.product().product.description.length >= LONG_TEXT);
  protected readonly hasConditions = computed(() => !this.product().canBuy && isForSome(this.fields()));
  private readonly isPostPayment = computed(() => isOnlyPaidLater(this.product()));
  /**
   * The quantity can be chosen here only for a product that goes on to the cart. One that is only
   * paid later gets its quantity in the payment sheet, and an SMS is sent without any.
   */
  protected readonly displayQuantitySelector = computed(
    () => this.purchasableProduct() && !this.isPostPayment() && !isSmsProduct(this.product()),
  );
  /**
   * SMS products are tested first, as in handleCardButtonClick, so the label matches what the
   * button does.
   */
  protected readonly getCardButtonText = computed(() => {
    if (isSmsProduct(this.product())) return 'tickets.smsTicket.sendSms';
    return this.isPostPayment() ? 'quenvo.core.item.validation' : 'tickets.detail.addCart';
  });

  /**
   * Sends the view once per opened component, with a quantity of 1 whatever is chosen later. The
   * price is a text with two decimals: 160 becomes "1.60".
   */
  ngOnInit(): void {
    const { id: item_id, name: item_name, currencyCode: currency, priceWithTax } = this.product();
    const price = (priceWithTax / 100).toFixed(2);
    const items = [{ item_id, item_name, quantity: 1, price }];
    void this.analytics.sendEvent(AnalyticsEvents.ECOMMERCE.VIEW_ITEM, { currency, value: price, items });
  }

  protected changeQuantity(step: QuantityEnum): void {
    this.quantityProduct.update((quantity) => stepQuantity(quantity, step, this.fields()));
  }

  /**
   * The order matters: a passenger who may not buy the product is told so before the SMS app opens
   * or the form shows its errors.
   */
  protected async handleCardButtonClick(): Promise<void> {
    const product = this.product();
    if (product.canBuy === false) return this.showToasterProfile();
    if (isSmsProduct(product)) return this.sms.openSmsApp(product);
    const infos = this.infos();
    // Undefined without a form, which is fine, and null if a field is missing or wrong. Only null
    // may stop here; a test for any falsy value would block products that ask for no details.
    const told = infos?.formatDataForm();
    if (told === null) return; // the fields say what is missing
    this.callbackClickOnDetailProductWithQuantity.emit({ quantity: this.quantityProduct(), additionalInfos: told });
  }

  private showToasterProfile(): void {
    this.toaster.enabled({ id: 'profilInvalid', content: 'quenvo.core.item.invalidProfile', image: this.refusing, time: 5000 });
  }
}
