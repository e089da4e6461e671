import { inject, Service } from '@angular/core';
import { BudgetsFetchService } from '@core/api/budgets/budgets-fetch.service';
import type { GetBudgetQuery } from '@core/api/budgets/budgets.generated';
import { ConsumptionsFetchService } from '@core/api/consumptions/consumptions-fetch.service';
import { SortOrder } from '@core/api/schema.generated';
import { ChangesService } from '@core/foundation/connectivity/changes.service';
import type { Page } from '@core/foundation/loading/loaded.base';
import { NetworkService } from '@core/foundation/network/network.service';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import { ShopsService } from '@core/shop/order/shops.service';
import { type Consumption, type ConsumptionTotals, thisMonth, toTotals } from './consumption';

/** Number of uses that are loaded at a time. */
export const PAGE_SIZE = 25;

/** A monthly sum, `maxAmount` in cents. The passenger is warned when the month's uses reach it; nothing is blocked. */
export type Budget = Pick<NonNullable<NonNullable<GetBudgetQuery['me']>['budget']>, 'id' | 'maxAmount'>;

/** Loads the passenger's uses on the current network with their cost, and keeps the budget from which they are warned. */
@Service()
export class ConsumptionService {
  private readonly consumptions = inject(ConsumptionsFetchService);
  private readonly networks = inject(NetworkService);
  private readonly record = inject(UserRecordService);
  private readonly budgets = inject(BudgetsFetchService);
  private readonly shops = inject(ShopsService);
  private readonly changes = inject(ChangesService);

  /** Returns one page of uses, the last recorded first. */
  async getConsumptions(offset: number): Promise<Page<Consumption> | null> {
    const search = { network: { eq: this.networks.current()?.id } };
    const answer = await this.consumptions.getAll({ limit: PAGE_SIZE, offset, sort: { createdAt: SortOrder.DESC }, search });
    const page = answer.data?.me?.consumptions;
    return page ? { rows: page.consumptions, hasMore: page.pagination.hasNextPage } : null;
  }

  /** Returns the totals of the current month. */
  async getTotalConsumptions(): Promise<ConsumptionTotals | null> {
    const network = this.networks.current()?.id;
    const search = { from: thisMonth(), network: { eq: network } };
    const consumptionsSearch = { ...search, userId: this.record.getId() };
    const answer = await this.consumptions.getTotal({ search, searchSubscription: { network }, consumptionsSearch });
    return answer.data?.me ? toTotals(answer.data.me) : null;
  }

  /** Returns null if no budget is set. */
  async getAlertBudget(): Promise<Budget | null> {
    const { data } = await this.budgets.get({ shop: this.shops.getShopId() });
    if (!data?.me) throw new Error('The answer holds no passenger');
    return data.me.budget;
  }

  /** Sets the budget to a sum in cents. */
  setAlertBudget(maxAmount: number): Promise<boolean> {
    return this.changeBudget(maxAmount, 'success', () => this.budgets.set({ maxAmount, shop: this.shops.getShopId() }));
  }

  deleteAlertBudget(id: string): Promise<boolean> {
    return this.changeBudget(0, 'successDelete', () => this.budgets.delete({ deleteBudgetId: id }));
  }

  private changeBudget(maxAmount: number, done: string, send: () => Promise<unknown>): Promise<boolean> {
    const texts = 'quenvo.core.account.consumption.alert.';
    return this.changes.make({
      what: 'budget alert',
      send,
      look: async () => ((await this.getAlertBudget())?.maxAmount ?? 0) === maxAmount,
      done: { content: texts + done },
      failed: { content: `${texts}error` },
    });
  }
}
