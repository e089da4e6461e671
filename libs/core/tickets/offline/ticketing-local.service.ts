import { inject, Service } from '@angular/core';
import { isAnswer, mayBeAtWork } from '@core/api/is-answer';
import type { ValidateItemMutationVariables } from '@core/api/tickets/tickets.generated';
import { TicketsFetchService } from '@core/api/tickets/tickets-fetch.service';
import { AccountRecordsService } from '@core/foundation/passenger/account-records.service';
import { LoginState } from '@core/foundation/passenger/keycloak-token';
import { thisPassenger } from '@core/foundation/passenger/this-passenger.base';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import { StorageKeys } from '@core/foundation/storage/storage-keys';
import { ToastImage } from '@core/foundation/toasts/toast';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { type SentTrip, SentTripsService } from '@core/tickets/ticketing/sent-trips.service';
import { MyTicketsService } from './my-tickets.service';
import { type StoredTicket, withValidation } from './offline-validation';

export type ValidationRequest = ValidateItemMutationVariables;

const QUEUE = StorageKeys.DEFAULT.keys.TICKET_QUEUE_VALIDATIONS;
/** Milliseconds after which sending a stored validation is given up. The others wait behind it, and it can be sent again. */
const LIMIT_MS = 20_000;

const isSameTrip = (a: ValidationRequest, b: ValidationRequest) => a.ticketId === b.ticketId && a.currentDate === b.currentDate;

/** Brings the passenger's list of tickets up to date, and stores validations that the backend doesn't know of yet. */
@Service()
export class TicketingLocalService {
  private readonly tickets = inject(TicketsFetchService);
  private readonly record = inject(UserRecordService);
  private readonly accounts = inject(AccountRecordsService);
  private readonly mine = inject(MyTicketsService);
  private readonly sent = inject(SentTripsService);
  private readonly toaster = inject(ToasterService);

  private readonly passenger = thisPassenger();
  private loads = 0;
  private newestAnswered = 0;
  /**
   * For each validated ticket, the number of the last load that began before the validation. Its answer may show the ticket as
   * unused.
   */
  private readonly lastLoadWithout = new Map<string, number>();
  /**
   * For each ticket that was given away, the number of the last load that began before. Its answer may still contain the ticket.
   */
  private readonly lastLoadWith = new Map<string, number>();

  getTicketsLocal(): StoredTicket[] {
    return this.mine.list() ?? [];
  }

  /** Number of the ticket's trips that the backend has counted, as far as the phone knows. Returns `known` if the ticket isn't listed. */
  countTrips(ticketId: string, known: number | null = 0): number {
    const ticket = this.getTicketsLocal().find(({ id }) => id === ticketId);
    return (ticket ? ticket.nbValidations : known) ?? 0;
  }

  /**
   * To be called before the tickets are requested. The returned function puts the answer into the list, but keeps validations
   * that the answer can't know of. It drops the answer if that of a newer load has come first.
   */
  beginLoad(): (answer: StoredTicket[]) => Promise<StoredTicket[]> {
    const load = ++this.loads;
    const change = this.mine.follow();
    return async (answer) => {
      const queued = new Set((await this.getTicketsQueueValidation()).map(({ ticketId }) => ticketId));
      const isUnknown = (id: string) => queued.has(id) || (this.lastLoadWithout.get(id) ?? 0) >= load;
      return change((kept) => {
        if (load < this.newestAnswered) return kept;
        this.newestAnswered = load;
        const marked = new Map(kept?.filter(({ id }) => isUnknown(id)).map((ticket) => [ticket.id, ticket]));
        const own = answer.filter(({ id }) => (this.lastLoadWith.get(id) ?? 0) < load);
        return own.map((ticket) => {
          const mark = marked.get(ticket.id);
          return mark ? { ...mark, nbValidations: Math.max(mark.nbValidations ?? 0, ticket.nbValidations ?? 0) } : ticket;
        });
      });
    };
  }

  /** Shows the ticket as in use, until a later load brings its state. */
  markAsValidated({ ticketId, currentDate }: ValidationRequest, isOffline = false): void {
    this.lastLoadWithout.set(ticketId, this.loads);
    const mark = (ticket: StoredTicket) => withValidation(ticket, String(currentDate), isOffline);
    this.mine.follow()((kept) => kept?.map((ticket) => (ticket.id === ticketId ? mark(ticket) : ticket)));
    if (!isOffline) this.countTrip(ticketId);
  }

  /** Removes tickets that now belong to another passenger. */
  removeGiven(ids: string[]): void {
    for (const id of ids) this.lastLoadWith.set(id, this.loads);
    this.mine.follow()((kept) => kept?.filter(({ id }) => !ids.includes(id)));
  }

  getTicketsQueueValidation(): Promise<ValidationRequest[]> {
    return this.accounts.read<ValidationRequest>(QUEUE);
  }

  /** Stores a validation until it can be sent. Returns false if the phone can't keep it after the app is closed. */
  async saveValidationOnLocal(request: ValidationRequest): Promise<boolean> {
    try {
      if (!(await this.accounts.change<ValidationRequest>(QUEUE, (own) => [...own, request]))) {
        await this.remove(request);
        return false;
      }
    } catch (error) {
      console.error(error);
      return false;
    }
    this.markAsValidated(request, true);
    return true;
  }

  /**
   * Sends the stored validations one after another. Each is kept until the backend has answered it. The tickets must be loaded
   * before: a trip that they count is no longer stored then.
   */
  async validateOfflineTicketQueue(): Promise<void> {
    const isSameUser = this.record.followSession();
    const passenger = this.passenger()?.id;
    const isStillHere = () => isSameUser() && this.record.loginState.value !== LoginState.DISCONNECTION;
    const isElsewhere = ({ request }: SentTrip) => request.input.network !== this.passenger()?.networkId;
    /**
     * Tickets with a trip whose outcome is unknown. Their later trips wait, since only the number of a ticket's trips tells whether
     * one counts. Only the tickets of this network are loaded, so trips on another one stay unknown.
     */
    const inDoubt = new Set((await this.sent.read()).filter(isElsewhere).map(({ request }) => request.ticketId));
    for (const request of await this.getTicketsQueueValidation()) {
      const { ticketId } = request;
      if (!isStillHere()) return;
      if (inDoubt.has(ticketId)) continue;
      const trip = { request, former: this.countTrips(ticketId) };
      await this.sent.keep(trip);
      try {
        const { data } = await this.tickets.validate(request, LIMIT_MS);
        if (data?.validateTicket ?? true) this.countTrip(ticketId);
      } catch (error) {
        if (!isStillHere()) return;
        // Needs a high priority, since the toast about the new connection is still shown.
        this.toaster.enabled({ content: 'tickets.offlineValidationError', image: ToastImage.ZIBO_NOT_OK, priority: 3 });
        if (!isAnswer(error) || mayBeAtWork(error)) {
          inDoubt.add(ticketId);
          await this.sent.keep(trip, !mayBeAtWork(error));
          continue;
        }
      }
      this.lastLoadWithout.set(ticketId, this.loads);
      await this.sent.forget(ticketId);
      await this.remove(request, passenger);
    }
  }

  /** Removes a stored validation that the backend has answered or counted. */
  remove(request: ValidationRequest, passenger = this.passenger()?.id): Promise<boolean> {
    return this.accounts.change<ValidationRequest>(QUEUE, (own) => own.filter((one) => !isSameTrip(one, request)), passenger);
  }

  /** Adds a trip to those that the backend has counted. */
  private countTrip(ticketId: string): void {
    const count = (ticket: StoredTicket) => ({ ...ticket, nbValidations: (ticket.nbValidations ?? 0) + 1 });
    this.mine.follow()((kept) => kept?.map((ticket) => (ticket.id === ticketId ? count(ticket) : ticket)));
  }
}
