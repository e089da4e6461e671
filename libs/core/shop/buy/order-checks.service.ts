/*
 * Decides whether a product may go into the cart, and tells the passenger why not. `pass` takes
 * the names of the checks from the configuration, finds each in a table and awaits it before the
 * next, so two checks don't ask the passenger something at the same time. A check returns null or
 * a refusal and leaves the toast to `pass`. Some checks do more than look: they may ask for a
 * sign-in, enrol the phone or open an activation sheet.
 */
import { inject, injectAsync, Service } from '@angular/core';
import { Router } from '@angular/router';
import { ServiceSubscriptionState } from '@core/api/schema.generated';
import { ConfigService } from '@core/foundation/config/config.service';
import { SharedComponentSlot } from '@core/foundation/service-modules/shared-component-config';
import { SharedComponentService } from '@core/foundation/service-modules/shared-component.service';
import { ToastType, type ToastAction } from '@core/foundation/toasts/toast';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { SignInFirstService } from '@core/identity/login-requirement/sign-in-first.service';
import { ServicesMaasService } from '@core/identity/subscriptions/services-maas.service';
import { UserService } from '@core/identity/user/user.service';
import type { ProductVariant } from '@core/shop/catalogue/product';
import type { Order } from '@core/shop/order/order';

interface Refusal {
  /** Translation key. */
  message: string;
  actions?: ToastAction[];
}

/** Null if the product may go into the cart. */
type AddToOrderMiddleware = (order: Order | null, product: ProductVariant, serviceId: string) => Promise<Refusal | null>;

/**
 * Missing custom fields give no type, which counts neither as a ticket nor as a partner's product.
 */
const typeOf = ({ product }: { product: { customFields: { type?: string | null } | null } }) => product.customFields?.type;
const isOfPartner = (product: ProductVariant) => typeOf(product) === 'external';

/** Runs the checks that the edition demands before a product goes into the cart. */
@Service()
export class OrderChecksService {
  private readonly config = inject(ConfigService);
  private readonly toaster = inject(ToasterService);
  private readonly users = inject(UserService);
  private readonly signInFirst = inject(SignInFirstService);
  private readonly services = inject(ServicesMaasService);
  private readonly modules = inject(SharedComponentService);
  private readonly router = inject(Router);
  /**
   * The import sits in a callback, so that this service needs the barcode code only when the check
   * runs.
   */
  private readonly barcodes = injectAsync(() => import('@core/tickets/barcode-vendor/cb2d.service').then((m) => m.Cb2dService));

  /** The checks, by their names in the setting `shop.add_to_order_middlewares`. */
  private readonly MIDDLEWARE_LIST: Partial<Record<string, AddToOrderMiddleware>> = {
    external_product_need_mobility_card: async (_, product) => {
      if (!isOfPartner(product) || (await this.hasMobilityCard())) return null;
      // Runs on a tap on the toast's button, when `pass` has already resolved to false. The
      // product therefore has to be added again after the card.
      const addCard = async () => {
        if (await this.isUserConnected()) await this.router.navigateByUrl('/account/cards/list');
      };
      return {
        message: 'shop.error.requireMobilityCard',
        actions: [{ text: 'shop.error.addMobilityCard', callback: () => void addCard() }],
      };
    },
    external_incompatible_with_internal: async (order, product) => {
      // Joins the new product with those in the cart: a partner's product and a cart with one
      // ticket give `['external', 'ticket']`, which is refused. Without an order there is a single
      // type, which can't conflict.
      const types = [product, ...(order?.lines.map(({ productVariant }) => productVariant) ?? [])].map(typeOf);
      return types.includes('ticket') && types.includes('external')
        ? { message: 'shop.error.externalIncompatibleWithTicket' }
        : null;
    },
    check_cb2d_enrolment: async (_, __, serviceId) => {
      const barcodes = await this.barcodes();
      if (!barcodes.checkServiceStatus()) return null;
      // The phone is enrolled for a passenger, so a visitor has to sign in first.
      if (!(await this.signInFirst.ask())) return { message: 'quenvo.core.mobility.connectionMandatory' };
      // The list holds a failure or undefined for each enrolment. A rejected call becomes a list
      // with one failure.
      const failures = await barcodes.enroll(serviceId).catch((error: unknown) => [error]);
      // One success is enough: `[{}, undefined]` passes and `[{}]` is refused. An empty list is
      // refused too, since `every` is true for it.
      return failures.every(Boolean) ? { message: 'shop.cb2dWordline.enrollment' } : null;
    },
    external_product_needs_service_subscription: async (_, product) => {
      const serviceId = this.config.getConfig('shop.buy.paid-mobility-card.required-service');
      if (!serviceId || !isOfPartner(product)) return null;
      if (!(await this.signInFirst.ask())) return { message: 'quenvo.core.mobility.connectionMandatory' };
      // Read after the sign-in, because the subscription belongs to the passenger, who may have
      // been a visitor until then.
      return this.users.getServiceSubscriptionState(serviceId) === ServiceSubscriptionState.ENABLED
        ? null
        : this.activate(serviceId);
    },
  };

  /** Runs the edition's checks one after another. At the first refusal it stops, shows the reason and resolves to false. */
  async pass(order: Order | null, product: ProductVariant, serviceId: string): Promise<boolean> {
    for (const name of this.config.getConfig('shop.add_to_order_middlewares')) {
      // A name that isn't in the table gives undefined, and is skipped like a check that passed.
      const refusal = await this.MIDDLEWARE_LIST[name]?.(order, product, serviceId);
      if (!refusal) continue;
      this.toaster.enabled({ content: refusal.message, time: 5000, actions: refusal.actions });
      return false;
    }
    return true;
  }

  /** Asks a visitor to sign in. Resolves to whether somebody is signed in afterwards. */
  async isUserConnected(): Promise<boolean> {
    if (await this.signInFirst.ask()) return true;
    this.toaster.enabled({
      content: 'quenvo.core.mobility.connectionMandatory',
      type: ToastType.WARN,
      image: this.config.getConfig('global.image.zibo').ZIBO_WARNING,
      onlyAlone: true,
    });
    return false;
  }

  private async hasMobilityCard(): Promise<boolean> {
    // A visitor counts as having no card, and their cards aren't requested.
    if (!this.users.isConnected()) return false;
    // Cards that can't be loaded count as none, so the product is refused rather than let through.
    const cards = await this.users.getMobilityCardsData().catch(() => []);
    return cards.some(({ enabled }) => enabled);
  }

  /** Opens the sheet that activates the service, if its module has one. Null once the service is active. */
  async activate(serviceId: string): Promise<Refusal | null> {
    const component = this.modules.findComponent(serviceId, SharedComponentSlot.SERVICE_ACTIVATION_MODAL_COMPONENT);
    // Stays undefined if the module has no sheet, just as if the sheet was closed without an
    // answer.
    const isActivated =
      component && (await this.services.openServiceActivationModal({ id: serviceId }, component, true, this.router.url));
    if (isActivated) return null;
    // Only an exact false means that the activation was tried and failed. Undefined leads to the
    // message that an activation is required.
    const reason = isActivated === false ? 'activationFailed' : 'shopActivationRequired';
    return { message: `corvel.activationModal.${reason}` };
  }
}
