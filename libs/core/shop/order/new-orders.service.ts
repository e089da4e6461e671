import { inject, Service } from '@angular/core';
import { inTime } from '@core/foundation/connectivity/in-time';
import { UserService } from '@core/identity/user/user.service';

/** Finds an order whose answer got lost, and with it the id: it is one that wasn't there before. */
@Service()
export class NewOrdersService {
  private readonly users = inject(UserService);

  /**
   * Notes which orders there are, and resolves to a function that finds those which have come since. Both reject without an
   * answer.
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
