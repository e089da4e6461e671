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
  /** Which page of the document it is, where the caller tells. */
  side?: string;
  /** What the upload answered. */
  file: string;
}

/** Uploads the pages of a document one by one, then registers them as one. */
@Service()
export class SupportingDocumentsService {
  private readonly record = inject(UserRecordService);
  private readonly uploads = inject(UploadsService);
  private readonly documents = inject(DocumentsFetchService);
  private readonly networks = inject(NetworkService);
  private readonly pending = perPassenger<PendingUpload[]>(() => []);

  /** Drops the pages of that kind that wait. */
  forget(type: DocumentType): void {
    this.pending.update((pages) => pages.filter((page) => page.type !== type));
  }

  /** A side that is sent again takes the place of its former picture. */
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
    // Signed out meanwhile: the page must not end up in the next passenger's document.
    if (!isSameUser()) return undefined;
    const upload = { type, side, file };
    this.pending.update((pages) => {
      const former = pages.findIndex((page) => side && page.type === type && page.side === side);
      return former < 0 ? [...pages, upload] : pages.with(former, upload);
    });
    return sendNow ? this.sendDocuments(type) : undefined;
  };

  /** Pages stay pending until they are registered. */
  readonly sendDocuments = async (type: DocumentType): Promise<SentDocument | undefined> => {
    const pages = this.pending().filter((page) => page.type === type);
    const network = this.networks.getId();
    const input = { type, note: null, files: pages.map(({ file }) => file), network };
    const answer = await this.documents.addDocument({ input });
    this.pending.update((all) => all.filter((page) => !pages.includes(page)));
    return answer.data?.addDocument;
  };
}
