import { inject, Service } from '@angular/core';
import { inTime } from '@core/foundation/connectivity/in-time';
import { UserService } from '@core/identity/user/user.service';

/** Finds an order whose id is unknown, because the answer to its request got lost: it is one that wasn't there before. */
@Service()
export class NewOrdersService {
  private readonly users = inject(UserService);

  /**
   * Notes the existing orders. Resolves to a function that returns the orders which have come since. Both reject if the shop
   * doesn't answer.
   */
  async watch() {
    const former = (await this.list()).map(({ id }) => id);
    return async () => (await this.list()).filter(({ id }) => !former.includes(id));
  }

  private async list() {
    const orders = await inTime(this.users.getOrders());
    if (!orders) throw new Error('The shop has no answer');
    return orders.items;
  }
}
