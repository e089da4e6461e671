/*
 * Passes a passenger's details on, asks for a subscription and reads its state back. The answer to
 * the request itself isn't used: subscribe and isActive both have UserService load the
 * subscriptions first and then read the state of the given service from there. If a request or a
 * load fails, the caller gets a rejected promise.
 */
import { inject, Service } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import { ServiceSubscriptionState } from '@core/api/schema.generated';
import { UsersFetchService } from '@core/api/users/users-fetch.service';
import { NetworkService } from '@core/foundation/network/network.service';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import { ServicesMaasService } from '@core/identity/subscriptions/services-maas.service';
import { UserService } from '@core/identity/user/user.service';

/** Subscribes a passenger to the car-pooling service. */
@Service()
export class CovoitSubscriptionService {
  private readonly users = inject(UserService);
  private readonly record = inject(UserRecordService);
  private readonly fetch = inject(UsersFetchService);
  private readonly networks = inject(NetworkService);
  private readonly services = inject(ServicesMaasService);

  /**
   * The address is handed over only if the passenger has edited it; a form without an address
   * control counts as untouched. If the phone step fails, the address isn't attempted.
   */
  async savePersonalData(form: FormGroup): Promise<void> {
    await this.services.setInformationFormRequirment('phone', form);
    if (form.get('address')?.dirty) await this.services.setInformationFormRequirment('address', form);
  }

  /** Asks for the subscription, then loads its state: the operator decides whether it is active. */
  async subscribe(service: string): Promise<void> {
    const userId = this.record.getId();
    const network = this.networks.getId();
    await this.fetch.updateSubscriptionState({ userId, network, service, newState: ServiceSubscriptionState.ENABLED });
    // The request has gone through by now, so a failure here leaves the outcome open. The new
    // error keeps the first one as its cause.
    await this.users.getServiceSubscription().catch((cause: unknown) => {
      throw new Error('Nobody knows whether the service is active now', { cause });
    });
    const state = this.users.getServiceSubscriptionState(service);
    // Without a state there is nothing to report. The event isn't awaited, so it doesn't delay the
    // caller.
    if (state) void this.services.sendEventSubscribeService(service, state);
  }

  async isActive(service: string): Promise<boolean> {
    await this.users.getServiceSubscription();
    return this.users.getServiceSubscriptionState(service) === ServiceSubscriptionState.ENABLED;
  }
}
