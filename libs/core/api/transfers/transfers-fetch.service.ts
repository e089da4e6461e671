/*
 * Exposes the transfer list and two ways to transfer a ticket. Only the list passes 'no-cache';
 * the mutations use the default of send.
 */
import { Service } from '@angular/core';
import { FetchService } from '@core/api/fetch.base';
import { GetTransfersGQL, TransferTicketByEmailGQL, TransferTicketByIDGQL } from './transfers.generated';

@Service()
export class TransfersFetchService extends FetchService {
  readonly getAll = this.send(GetTransfersGQL, 'no-cache');
  readonly transferById = this.send(TransferTicketByIDGQL);
  readonly transferByEmail = this.send(TransferTicketByEmailGQL);
}
