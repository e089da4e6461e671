/*
 * Sets up reading the user's documents, adding one, and looking up which documents profiles
 * require; only the add leaves the policy to send's default.
 */
import { Service } from '@angular/core';
import { FetchService } from '@core/api/fetch.base';
import { AddDocumentGQL, GetDocumentsGQL, GetRequiredDocumentsByProfilesGQL } from './documents.generated';

@Service()
export class DocumentsFetchService extends FetchService {
  readonly getRequiredDocumentsByProfiles = this.send(GetRequiredDocumentsByProfilesGQL, 'no-cache');
  readonly addDocument = this.send(AddDocumentGQL);
  readonly getAll = this.send(GetDocumentsGQL, 'no-cache');
}
