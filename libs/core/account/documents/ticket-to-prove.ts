/** The fields that are read of a ticket which can't be used before its owner sends a document. */
export interface TicketToProve {
  /** Which of the ticket's rules are met. */
  state: { age?: boolean | null };
  isPhotoRequired?: string | null;
  /** Ids of the profiles that may travel with the ticket. */
  profiles?: readonly string[] | null;
  ticketOrderLine?: { id: string; order: { id: string } } | null;
}
