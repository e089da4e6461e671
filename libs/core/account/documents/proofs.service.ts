import { inject, Service } from '@angular/core';
import { DocumentsFetchService } from '@core/api/documents/documents-fetch.service';
import { OrdersFetchService } from '@core/api/orders/orders-fetch.service';
import { DocumentType } from '@core/api/schema.generated';
import { NetworkService } from '@core/foundation/network/network.service';
import { UserService } from '@core/identity/user/user.service';
import type { TicketToProve } from './ticket-to-prove';

/** Knows which documents a passenger may have to send, in general or for one ticket. */
@Service()
export class ProofsService {
  private readonly networks = inject(NetworkService);
  private readonly users = inject(UserService);
  private readonly documents = inject(DocumentsFetchService);
  private readonly orders = inject(OrdersFetchService);

  /** Returns the types of document to choose from, without duplicates. */
  async getKinds(ticket?: TicketToProve | null): Promise<DocumentType[]> {
    const isAgeProven = !!ticket?.state.age;
    const identity = isAgeProven ? [] : [DocumentType.ID_CARD, DocumentType.PASSPORT];
    const picture = await this.users.getProfilPicture(false);
    const selfie = ticket?.isPhotoRequired === 'VALIDATE' && !picture ? [DocumentType.SELFIE] : [];
    return [...new Set([...identity, ...selfie, ...(await this.getOthers(ticket, isAgeProven && !selfie.length))])];
  }

  /** Returns the types of document that the current network requires for these profiles; null if the answer lacks them. */
  async getKindsOfProfiles(ids: string[]): Promise<DocumentType[] | null> {
    const networkId = this.networks.getId();
    const { data } = await this.documents.getRequiredDocumentsByProfiles({ networkId, ids });
    const kinds = data?.network?.profiles.flatMap(({ requiredDocumentTypes }) => requiredDocumentTypes);
    return kinds?.map(({ config }) => config.type) ?? null;
  }

  /** Returns the conditions under which a ticket was sold, as rich text. */
  async getConditions({ ticketOrderLine }: TicketToProve): Promise<string> {
    if (!ticketOrderLine) return '';
    const { data } = await this.orders.getConditionFromOrder({ orderId: ticketOrderLine.order.id });
    const line = data?.order?.lines.find(({ id }) => id === ticketOrderLine.id);
    return line?.productVariant.product.customFields?.conditions ?? '';
  }

  /**
   * Returns the types that the ticket's profiles require. Without profiles, returns all that the network accepts, unless the
   * ticket already asks for a proof of age or a selfie.
   */
  private async getOthers(ticket: TicketToProve | null | undefined, isProven: boolean): Promise<DocumentType[]> {
    const network = this.networks.current();
    if (!ticket?.profiles?.length) return !ticket || isProven ? (network?.documentTypes ?? []).map(({ type }) => type) : [];
    return (await this.getKindsOfProfiles([...ticket.profiles])) ?? [];
  }
}
