/*
 * Decides whether a product may go into the order, and leads the passenger through sign-in and
 * activation where that can help. The method ask goes through fixed steps: connection, state of
 * the subscription, activation if the service's module offers one, and finally the table of
 * refusals. After each sheet the state is read again instead of relying on what the sheet
 * answered. A refusal shows a toast and gives false.
 */
import { inject, Service, type Type } from '@angular/core';
import { Router } from '@angular/router';
import { ServiceSubscriptionState } from '@core/api/schema.generated';
import { AnalyticsEvents } from '@core/foundation/analytics/analytics-events';
import { AnalyticsService } from '@core/foundation/analytics/analytics.service';
import { ConfigService } from '@core/foundation/config/config.service';
import { ModalService } from '@core/foundation/modals/modal.service';
import type { Service as MobilityService } from '@core/foundation/network/network';
import { NetworkService } from '@core/foundation/network/network.service';
import { SharedComponentSlot } from '@core/foundation/service-modules/shared-component-config';
import { SharedComponentService } from '@core/foundation/service-modules/shared-component.service';
import { type Toast, ToastType } from '@core/foundation/toasts/toast';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { AuthService } from '@core/identity/token/auth.service';
import { UserService } from '@core/identity/user/user.service';
import { activationSheet } from './activation.sheet';

const { ECOMMERCE } = AnalyticsEvents;

/** Time that a service needs to subscribe a new passenger by itself. */
const SUBSCRIPTION_MS = 2000;

/**
 * Common start of the translation keys for the toasts of this check.
 */
const MOBILITY = 'quenvo.core.mobility.';
/**
 * Shared by IN_CHECK and IN_PROGRESS, which look the same to the passenger.
 */
const CHECKING = { content: `${MOBILITY}pendingVerif`, type: ToastType.WARN } satisfies Toast;
/**
 * Also shown when no state is known, as ask treats that like DISABLED.
 */
const INACTIVE = { content: `${MOBILITY}activationMandatory`, type: ToastType.WARN } satisfies Toast;

/** Why a passenger may not buy, by the state of their subscription. Null if they may. */
const REFUSALS: Record<ServiceSubscriptionState, { content: string; type: ToastType } | null> = {
  [ServiceSubscriptionState.ENABLED]: null,
  [ServiceSubscriptionState.DISABLED]: INACTIVE,
  [ServiceSubscriptionState.IN_CHECK]: CHECKING,
  [ServiceSubscriptionState.IN_PROGRESS]: CHECKING,
  [ServiceSubscriptionState.BLOCKED]: { content: `${MOBILITY}bannedVerif`, type: ToastType.ALERT },
  [ServiceSubscriptionState.SUSPENDED]: { content: `${MOBILITY}suspendedVerif`, type: ToastType.ALERT },
};

/**
 * Checks whether a passenger may buy products of a service. Only subscribers may, so others are asked to sign in and to activate
 * the service.
 */
@Service()
export class ShopAccessService {
  private readonly users = inject(UserService);
  private readonly auth = inject(AuthService);
  private readonly networks = inject(NetworkService);
  private readonly modules = inject(SharedComponentService);
  private readonly modals = inject(ModalService);
  private readonly toaster = inject(ToasterService);
  private readonly analytics = inject(AnalyticsService);
  private readonly config = inject(ConfigService);
  private readonly router = inject(Router);

  /**
   * Gives true only for an ENABLED subscription. Failures while the state is loaded become a
   * refusal, whereas errors from the sheets reach the caller.
   */
  async ask(product: { id: string }, service: Pick<MobilityService, 'id'>): Promise<boolean> {
    if (!this.users.isConnected()) {
      // Not awaited, so analytics don't delay the sign-in sheet.
      void this.analytics.sendEvent(ECOMMERCE.ADD_CART_WITHOUT_LOGIN, { product: product.id });
      await this.auth.openCredentials();
    }
    // Asks again because the sheet can be closed without a sign-in. After a successful one the
    // same purchase goes on, without a second tap.
    if (!this.users.isConnected()) return this.refuse({ content: `${MOBILITY}connectionMandatory`, type: ToastType.WARN });

    let state: ServiceSubscriptionState | undefined;
    try {
      state = await this.findState(service.id);
    } catch (error) {
      console.error(error);
      // A failed load gets its own message. Going on with an undefined state would tell a
      // subscriber to activate the service.
      return this.refuse({ content: 'errors.errorGraphQL', type: ToastType.WARN });
    }
    const activation = this.modules.findComponent(service.id, SharedComponentSlot.SERVICE_ACTIVATION_MODAL_COMPONENT);
    // Activation is offered only where there is no subscription yet. IN_CHECK, for instance, skips
    // this block and gets the toast about the pending check.
    if (activation && (!state || state === ServiceSubscriptionState.DISABLED)) {
      // Sheets that are still open are closed first, so the activation doesn't lie on top of them.
      await this.modals.closeAll();
      await this.openActivation(service, activation, true, this.router.url);
      // The answer of the sheet is ignored: if it reports success while the state is still
      // IN_CHECK, the purchase is refused as pending.
      state = this.users.getServiceSubscriptionState(service.id);
    }
    // A missing state counts as DISABLED, so without an activation component the passenger still
    // gets a reason.
    const refusal = REFUSALS[state ?? ServiceSubscriptionState.DISABLED];
    return refusal ? this.refuse(refusal) : true;
  }

  /**
   * Gives true or false if the sheet reports a result, and undefined if it was closed without one.
   */
  async openActivation(
    service: Pick<MobilityService, 'id'>,
    component: Type<unknown>,
    withFooter: boolean,
    onSuccessRoute: string,
  ): Promise<boolean | undefined> {
    void this.analytics.sendEvent(ECOMMERCE.ADD_CART_WITHOUT_SERVICE_ENABLED, { service: service.id });
    const answer = await this.modals.ask(activationSheet(component), { service, withFooter, onSuccessRoute });
    const { success, activationSuccess, activationFailed } = answer ?? {};
    // The operator passes over missing values but keeps false. An answer with success false gives
    // false whatever follows, one with only activationFailed true gives false, and an empty one
    // gives undefined.
    return success ?? activationSuccess ?? (activationFailed ? false : undefined);
  }

  /**
   * Waits until the user is ready before reading, as an earlier read could miss an existing
   * subscription.
   */
  private async findState(serviceId: string): Promise<ServiceSubscriptionState | undefined> {
    await this.users.getReady();
    const state = this.users.getServiceSubscriptionState(serviceId);
    // A known state ends the search. The wait is meant for services that subscribe passengers by
    // themselves, and others return undefined immediately.
    if (state || !this.networks.getService(serviceId)?.autoSubscription) return state;
    await new Promise((resolve) => setTimeout(resolve, SUBSCRIPTION_MS));
    // Loads the subscriptions once after the wait. If the service still has none, the result stays
    // undefined and there is no further attempt.
    await this.users.getServiceSubscription();
    return this.users.getServiceSubscriptionState(serviceId);
  }

  /**
   * The return type is the literal false, so ask can show the toast and leave in one statement.
   */
  private refuse(toast: { content: string; type: ToastType }): false {
    this.toaster.enabled({ ...toast, image: this.config.getConfig('global.image.zibo').ZIBO_WARNING });
    return false;
  }
}
