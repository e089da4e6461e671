/*
 * Tests with one table of scenes whether a product may go into the cart, and which message a
 * refusal shows. Each row describes the passenger, the cards, the subscription, the activation
 * sheet and the enrolments. The test turns the row into mocks, puts the checks into the
 * configuration and calls `pass` once. The last column decides both expectations: without a
 * message, the product must pass and no toast may appear.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { CardState, ServiceSubscriptionState } from '@core/api/schema.generated';
import { ConfigService } from '@core/foundation/config/config.service';
import { SharedComponentService } from '@core/foundation/service-modules/shared-component.service';
import type { Toast } from '@core/foundation/toasts/toast';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { SignInFirstService } from '@core/identity/login-requirement/sign-in-first.service';
import { ServicesMaasService } from '@core/identity/subscriptions/services-maas.service';
import { UserService } from '@core/identity/user/user.service';
import type { ProductVariant } from '@core/shop/catalogue/product';
import { aLine, anOrder } from '@core/shop/order/order.fixture';
import { Cb2dService } from '@core/tickets/barcode-vendor/cb2d.service';
import { OrderChecksService } from './order-checks.service';

/**
 * These must equal the keys in the service's table. It skips a name that it doesn't know, so a
 * misspelt one would count as passed.
 */
const [CARD, MIX, BARCODE, SUBSCRIPTION] = [
  'external_product_need_mobility_card',
  'external_incompatible_with_internal',
  'check_cb2d_enrolment',
  'external_product_needs_service_subscription',
];
const { ENABLED, DISABLED } = ServiceSubscriptionState;

/**
 * Serves only as a value that `findComponent` can return; the mocked activation doesn't open it.
 */
@Component({ template: '' })
class ActivationComponent {}

/**
 * What a row leaves out means a partner's product, a signed-in passenger, no cards and no
 * subscription.
 */
interface Scene {
  /**
   * Run in this order, which decides the message if several would refuse: with `[MIX, CARD]` it is
   * that of `MIX`.
   */
  checks: string[];
  type?: 'ticket' | 'external';
  isVisitor?: boolean;
  /**
   * One entry for each card: its `enabled` flag.
   */
  cards?: boolean[];
  state?: ServiceSubscriptionState;
  /**
   * What the activation sheet of the service's module answers. Undefined if it is closed without an answer, null if there is no
   * such sheet.
   */
  activation?: boolean | null;
  /**
   * Left out, it becomes `aubrane:covoit`. Null is kept, because defaults replace only undefined,
   * and means that no service is required.
   */
  required?: string | null;
  /** For each module that enrols the phone: its failure, or undefined for a success. Left out if there is no such module. */
  enrolments?: (object | undefined)[];
}

it.each<[string, Scene, string | undefined]>([
  ['yes without any checks', { checks: [] }, undefined],
  ['yes for a ticket, which needs no mobility card', { checks: [CARD], type: 'ticket' }, undefined],
  ['no for a partner’s product without a mobility card', { checks: [CARD], cards: [false] }, 'shop.error.requireMobilityCard'],
  ['yes for a partner’s product with any mobility card', { checks: [CARD], cards: [false, true] }, undefined],
  ['no without a card, for a visitor', { checks: [CARD], cards: [true], isVisitor: true }, 'shop.error.requireMobilityCard'],
  ['no with the message of the first failed check', { checks: [MIX, CARD] }, 'shop.error.externalIncompatibleWithTicket'],
  ['yes if no module needs barcodes', { checks: [BARCODE], isVisitor: true }, undefined],
  ['yes if one enrolment of the phone succeeds', { checks: [BARCODE], enrolments: [{}, undefined] }, undefined],
  ['no if each enrolment of the phone fails', { checks: [BARCODE], enrolments: [{}] }, 'shop.cb2dWordline.enrollment'],
  ['yes with an active subscription to the service', { checks: [SUBSCRIPTION], state: ENABLED }, undefined],
  ['yes after the service was activated', { checks: [SUBSCRIPTION], state: DISABLED, activation: true }, undefined],
  ['no after a failed activation', { checks: [SUBSCRIPTION], activation: false }, 'corvel.activationModal.activationFailed'],
  ['no after a cancelled activation of the service', { checks: [SUBSCRIPTION] }, 'corvel.activationModal.shopActivationRequired'],
  ['no without a way to activate', { checks: [SUBSCRIPTION], activation: null }, 'corvel.activationModal.shopActivationRequired'],
  ['yes if no service is required', { checks: [SUBSCRIPTION], required: null }, undefined],
  ['no without a sign-in', { checks: [SUBSCRIPTION], isVisitor: true }, 'quenvo.core.mobility.connectionMandatory'],
])(
  'checks whether a product may be added to the cart: %s',
  async (
    _,
    { checks, type = 'external', isVisitor, cards = [], state, activation, required = 'aubrane:covoit', enrolments },
    reason,
  ) => {
    const toast = vi.fn<(toast: Toast) => void>();
    // The `state` is ENABLED in every scene, even for `cards: [false]`, so the refusal there
    // depends on `enabled` alone.
    const card = { ...{ id: '', name: null, serial: null, state: CardState.ENABLED }, createdAt: '', updatedAt: '' };
    const users = {
      isConnected: () => !isVisitor,
      getMobilityCardsData: async () => cards.map((enabled) => ({ ...card, enabled })),
      getServiceSubscriptionState: () => state,
    };
    // `checkServiceStatus` is true only for a row with `enrolments`, so a visitor passes the
    // barcode check without them. `enroll` resolves to the row's own list: `[{}, undefined]` is
    // one failure and one success. `findComponent` finds no sheet only if `activation` is null;
    // left out, the sheet exists but gives no answer.
    TestBed.configureTestingModule({
      providers: [
        provideRouter([]),
        { provide: ToasterService, useValue: { enabled: toast } },
        { provide: UserService, useValue: users satisfies Partial<UserService> },
        { provide: SignInFirstService, useValue: { ask: async () => !isVisitor } },
        { provide: Cb2dService, useValue: { checkServiceStatus: () => !!enrolments, enroll: async () => enrolments } },
        { provide: ServicesMaasService, useValue: { openServiceActivationModal: async () => activation } },
        {
          provide: SharedComponentService,
          useValue: { findComponent: () => (activation === null ? undefined : ActivationComponent) },
        },
      ],
    });
    TestBed.inject(ConfigService).set({
      'shop.add_to_order_middlewares': checks,
      'shop.buy.paid-mobility-card.required-service': required,
    });
    // The checks read nothing of the product but this type, hence the cast.
    const product = { product: { customFields: { type } } } as ProductVariant;
    // The `MIX` row relies on this line being a ticket, which then meets the partner's product.
    const order = anOrder([aLine({ id: 'hour' })]);
    expect(await TestBed.inject(OrderChecksService).pass(order, product, 'aubrane:vosca')).toBe(!reason);
    // Without a toast, `lastCall` is undefined and so is the content, which equals the missing
    // reason of a row that passes.
    expect(toast.mock.lastCall?.[0].content).toBe(reason);
  },
);
