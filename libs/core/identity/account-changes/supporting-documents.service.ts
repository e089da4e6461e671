import { inject, Service } from '@angular/core';
import type { AddDocumentMutation } from '@core/api/documents/documents.generated';
import { DocumentsFetchService } from '@core/api/documents/documents-fetch.service';
import type { DocumentType } from '@core/api/schema.generated';
import { NetworkService } from '@core/foundation/network/network.service';
import { perPassenger } from '@core/foundation/passenger/this-passenger.base';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import { UploadsService } from './uploads.service';

type SentDocument = AddDocumentMutation['addDocument'];

interface PendingUpload {
  type: DocumentType;
  /** The page of the document that this file shows, if the caller names it. */
  side?: string;
  /** Name of the stored file, as the upload service has answered. */
  file: string;
}

/** Uploads the pages of a document one by one, then registers them as one document. */
@Service()
export class SupportingDocumentsService {
  private readonly record = inject(UserRecordService);
  private readonly uploads = inject(UploadsService);
  private readonly documents = inject(DocumentsFetchService);
  private readonly networks = inject(NetworkService);
  private readonly pending = perPassenger<PendingUpload[]>(() => []);

  /** Drops the uploaded pages of this type that aren't registered yet. */
  forget(type: DocumentType): void {
    this.pending.update((pages) => pages.filter((page) => page.type !== type));
  }

  /** Uploads a page. If a side is sent again, it replaces the former picture. */
  readonly addDocument = async (
    content: File | string,
    type: DocumentType,
    authorization: string,
    sendNow = false,
    side?: string,
  ): Promise<SentDocument | undefined> => {
    const isSameUser = this.record.followSession();
    const extension = (typeof content !== 'string' && content.type.split('/')[1]) || 'jpeg';
    const name = `${this.record.getId()}.${extension}`;
    const file = await this.uploads.upload(content, name, 'documents', authorization);
    // The passenger signed out during the upload. The page must not end up in the next passenger's document.
    if (!isSameUser()) return undefined;
    const upload = { type, side, file };
    this.pending.update((pages) => {
      const former = pages.findIndex((page) => side && page.type === type && page.side === side);
      return former < 0 ? [...pages, upload] : pages.with(former, upload);
    });
    return sendNow ? this.sendDocuments(type) : undefined;
  };

  /** Registers the uploaded pages as one document. If this fails, they are kept for the next try. */
  readonly sendDocuments = async (type: DocumentType): Promise<SentDocument | undefined> => {
    const pages = this.pending().filter((page) => page.type === type);
    const network = this.networks.getId();
    const input = { type, note: null, files: pages.map(({ file }) => file), network };
    const answer = await this.documents.addDocument({ input });
    this.pending.update((all) => all.filter((page) => !pages.includes(page)));
    return answer.data?.addDocument;
  };
}
