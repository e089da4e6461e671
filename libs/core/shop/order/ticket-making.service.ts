import { inject, injectAsync, Service } from '@angular/core';
import { fateOf, mayBeAtWork } from '@core/api/is-answer';
import { OrdersFetchService } from '@core/api/orders/orders-fetch.service';
import { ENDED_WORK_MS, WORK_MS } from '@core/foundation/connectivity/in-time';
import { inOneTab } from '@core/foundation/loading/in-one-tab';
import { AccountRecordsService } from '@core/foundation/passenger/account-records.service';
import { thisPassenger } from '@core/foundation/passenger/this-passenger.base';
import { StorageKeys } from '@core/foundation/storage/storage-keys';
import { MyTicketsService } from '@core/tickets/offline/my-tickets.service';
import type { OrderLine } from './order';
import { ShopsService } from './shops.service';

const { ASKED_LINES } = StorageKeys.DEFAULT.keys;
/** Limit for making a ticket, in milliseconds. It is shorter than that of other changes, since the passenger waits for the ticket. */
const LIMIT_MS = 15_000;
/** Number of lines that are remembered. A browser may open the page of a purchase again after days. */
const REMEMBERED = 100;

/** An order line for which tickets were asked. */
interface AskedLine {
  /** Another network's shop may have a line with the same id, in another order. */
  id: string;
  order: string;
  isMade: boolean;
  /** Until this time the shop may still be making the tickets. */
  until: number;
}

const isAtWork = ({ isMade, until }: AskedLine) => !isMade && Date.now() < until && until <= Date.now() + LIMIT_MS + WORK_MS;

/**
 * Has the tickets of paid orders made. The shop makes tickets at each request, so a line is asked for only while it has none. Lines
 * that were answered are remembered: their tickets are listed a moment later, and no longer once they are used.
 */
@Service()
export class TicketMakingService {
  private readonly orders = inject(OrdersFetchService);
  private readonly shops = inject(ShopsService);
  private readonly records = inject(AccountRecordsService);
  private readonly tickets = inject(MyTicketsService).list;
  private readonly passenger = thisPassenger();
  private readonly ticketing = injectAsync(() =>
    import('@core/tickets/ticketing/ticketing.service').then((m) => m.TicketingService),
  );

  /**
   * Resolves to the lines of the order once the shop has made the tickets of each. Otherwise rejects, and can be called again:
   * while the shop may still be making a ticket, nothing is sent. Two calls at once would make a ticket too many.
   */
  make(order: string, findLines: () => Promise<OrderLine[]>): Promise<OrderLine[]> {
    return inOneTab('tickets', () => this.makeAll(order, findLines));
  }

  private async makeAll(order: string, findLines: () => Promise<OrderLine[]>): Promise<OrderLine[]> {
    const user = this.passenger()?.id ?? '';
    const asked = (await this.records.read<AskedLine>(ASKED_LINES, user)).filter((line) => line.order === order);
    const isAnyAtWork = () => asked.some((line) => isAtWork(line) && !this.hasTicket(line));
    const look = this.ticketing().then((service) => service.askForTickets());
    if (isAnyAtWork()) await look;
    if (isAnyAtWork()) throw new Error('The shop may still be making the tickets');
    const [lines] = await Promise.all([findLines(), look]);
    const isMade = ({ id }: OrderLine) => asked.some((line) => line.id === id && line.isMade);
    const isMadeByShop = ({ productVariant }: OrderLine) => productVariant.product.customFields?.autoActivation;
    const open = lines.filter((line) => !isMadeByShop(line) && !isMade(line));
    await Promise.all(open.map(({ id }) => this.ask({ order, orderLine: id, user })));
    return lines;
  }

  private async ask(input: { order: string; orderLine: string; user: string }): Promise<void> {
    const line = { id: input.orderLine, order: input.order, isMade: false, until: Date.now() + LIMIT_MS + WORK_MS };
    const keep = (state: Partial<AskedLine>) => this.keep({ ...line, ...state }, input.user);
    if (!this.hasTicket(line)) {
      await keep({});
      try {
        await this.orders.convertProductToItem({ shopId: this.shops.getShopId(), input }, LIMIT_MS);
      } catch (error) {
        // After a refusal the line can be asked for soon: the shop may hear of the payment a moment later.
        const isOver = fateOf(error) !== 'lost' && !mayBeAtWork(error);
        await keep({ until: Date.now() + (isOver ? ENDED_WORK_MS : WORK_MS) });
        throw error;
      }
    }
    await keep({ isMade: true });
  }

  /** A failure is only logged: a phone without free storage gets its tickets too. */
  private async keep(line: AskedLine, user: string): Promise<void> {
    const isOther = ({ id, order }: AskedLine) => id !== line.id || order !== line.order;
    const add = (all: AskedLine[]) => [...all.filter(isOther), line].slice(-REMEMBERED);
    await this.records.change(ASKED_LINES, add, user).catch((error: unknown) => console.error(error));
  }

  private hasTicket({ id }: Pick<AskedLine, 'id'>): boolean {
    return !!this.tickets()?.some(({ ticketOrderLine }) => ticketOrderLine?.id === id);
  }
}
