import { inject, Service } from '@angular/core';
import { TicketsFetchService } from '@core/api/tickets/tickets-fetch.service';
import { TicketsSearchTimeFrame, ValidationState } from '@core/api/schema.generated';
import { selectTranslation } from '@core/design/display/select-translation';
import { ConfigService } from '@core/foundation/config/config.service';
import { InternetService } from '@core/foundation/connectivity/internet.service';
import { I18nService } from '@core/foundation/language/i18n.service';
import { toLocalTime } from '@core/foundation/language/local-time';
import { NetworkService } from '@core/foundation/network/network.service';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { StorageKeys } from '@core/foundation/storage/storage-keys';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import type { Ticket } from '@core/foundation/passenger/user-state';

const { name: STORE, keys } = StorageKeys.DEFAULT;

const isInUse = ({ lastValidValidation }: Ticket) =>
  !!lastValidValidation && [ValidationState.VALID, ValidationState.PENDING].includes(lastValidValidation.state);

/** The passenger's tickets on the current network. */
@Service()
export class TicketingService {
  private readonly tickets = inject(TicketsFetchService);
  private readonly networks = inject(NetworkService);
  private readonly internet = inject(InternetService);
  private readonly record = inject(UserRecordService);
  private readonly localDb = inject(LocalDbService);
  private readonly i18n = inject(I18nService);
  private readonly isPricedByTrip = inject(ConfigService).getConfig('shop.buy.decision-helper.use-dynamic-fares');

  /** Without a network, those of the last time; an unknown connection counts as none. */
  async getTickets(publish = true): Promise<Ticket[]> {
    const isSameUser = this.record.followSession();
    const isOnline = !!this.internet.current().networkAvailable;
    const tickets = isOnline ? await this.getAllTickets() : ((await this.localDb.get<Ticket[]>(STORE, keys.TICKETS)) ?? []);
    // Signed out meanwhile: these tickets are not for whoever comes next.
    if (!isSameUser()) return [];
    if (isOnline) void this.localDb.set(STORE, keys.TICKETS, tickets);
    this.record.merge('tickets', { tickets }, publish);
    return tickets;
  }

  /** All tickets, as soon as those of the order are among them, in use already if asked for. Rejects when that lasts too long. */
  async fetchTicketFromLastOrderOrRetry(
    orderId: string,
    retries: number,
    pauseMs: number,
    mustBeValid = false,
  ): Promise<Ticket[]> {
    try {
      const tickets = await this.getTickets();
      const ticket = tickets.find((one) => one.ticketOrderLine?.order.id === orderId);
      if (!ticket) throw new Error('Ticket from order not found');
      if (mustBeValid && !isInUse(ticket)) throw new Error('Ticket from order not valid');
      return tickets;
    } catch (error) {
      if (retries < 1) throw error;
      await new Promise((resolve) => setTimeout(resolve, pauseMs));
      return this.fetchTicketFromLastOrderOrRetry(orderId, retries - 1, pauseMs, mustBeValid);
    }
  }

  /** With the trip where a ticket has one and its price depends on it. */
  formattedTicketName(ticket: Ticket): string {
    const name = selectTranslation(ticket, 'name', this.i18n.returnKnownLanguage()) ?? '';
    const { origin, destination } = ticket;
    return this.isPricedByTrip && origin && destination ? `${name} - ${origin} > ${destination}` : name;
  }

  /** From when until when; empty for a ticket without both dates. */
  formattedTicketValidation({ dateFrom, dateUntil }: Ticket): string {
    if (!dateFrom || !dateUntil) return '';
    const [from, until] = [dateFrom, dateUntil].map((date) => toLocalTime(date).toFormat('dd/MM/yy'));
    const [since, to] = ['validFrom', 'validTo'].map((key) => this.i18n.instant(`quenvo.core.shop.wallet.future.${key}`));
    return `${since} ${from} ${to} ${until}`;
  }

  /** Whether the passenger has one of the profiles that a product is for. */
  checkIfUserProfilesMatchItem({ product }: { product: { customFields: { profiles?: string[] | null } | null } }): boolean {
    const own = this.record.current()?.profiles.map(({ id }) => id) ?? [];
    return !!product.customFields?.profiles?.some((profile) => own.includes(profile));
  }

  private async getAllTickets(offset = 0): Promise<Ticket[]> {
    const networks = [this.networks.current()?.id ?? ''];
    const timeFrames = [TicketsSearchTimeFrame.NOW, TicketsSearchTimeFrame.FUTURE];
    const page = (await this.tickets.getAll({ offset, networks, timeFrames })).data?.me?.tickets;
    if (!page) throw new Error('The answer holds no tickets');
    const { hasNextPage, limit } = page.pagination;
    return [...page.tickets, ...(hasNextPage ? await this.getAllTickets(offset + limit) : [])];
  }
}
