import { inject, Service } from '@angular/core';
import { TicketsFetchService } from '@core/api/tickets/tickets-fetch.service';
import { TicketsSearchTimeFrame } from '@core/api/schema.generated';
import { InternetService } from '@core/foundation/connectivity/internet.service';
import { NetworkService } from '@core/foundation/network/network.service';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { StorageKeys } from '@core/foundation/storage/storage-keys';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import type { Ticket } from '@core/foundation/passenger/user-state';

const { name: STORE, keys } = StorageKeys.DEFAULT;

/** The passenger's tickets on the current network. */
@Service()
export class TicketingService {
  private readonly tickets = inject(TicketsFetchService);
  private readonly networks = inject(NetworkService);
  private readonly internet = inject(InternetService);
  private readonly record = inject(UserRecordService);
  private readonly localDb = inject(LocalDbService);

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

  private async getAllTickets(offset = 0): Promise<Ticket[]> {
    const networks = [this.networks.current()?.id ?? ''];
    const timeFrames = [TicketsSearchTimeFrame.NOW, TicketsSearchTimeFrame.FUTURE];
    const page = (await this.tickets.getAll({ offset, networks, timeFrames })).data?.me?.tickets;
    if (!page) throw new Error('The answer holds no tickets');
    const { hasNextPage, limit } = page.pagination;
    return [...page.tickets, ...(hasNextPage ? await this.getAllTickets(offset + limit) : [])];
  }
}
