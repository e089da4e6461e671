import { inject, Service } from '@angular/core';
import { DocumentType } from '@core/api/schema.generated';
import { UnknownOutcomeService } from '@core/foundation/connectivity/unknown-outcome.service';
import { perPassenger } from '@core/foundation/passenger/this-passenger.base';
import { TokenStoreService } from '@core/foundation/passenger/token-store.service';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { SupportingDocumentsService } from '@core/identity/account-changes/supporting-documents.service';
import { AuthService } from '@core/identity/token/auth.service';
import { UserService } from '@core/identity/user/user.service';
import type { CaptureType } from '@core/account/pictures/document-capture-type';
import { sidesOf } from './document-sides';

/** Sends the pages of a document as they come, and registers it after the last one. */
@Service({ autoProvided: false })
export class DocumentCaptureService {
  private readonly users = inject(UserService);
  private readonly session = inject(TokenStoreService);
  private readonly auth = inject(AuthService);
  private readonly documents = inject(SupportingDocumentsService);
  private readonly toaster = inject(ToasterService);
  private readonly outcomes = inject(UnknownOutcomeService);

  readonly captured = perPassenger<ReadonlySet<CaptureType>>(() => new Set());
  readonly sending = perPassenger<ReadonlySet<CaptureType>>(() => new Set());

  reset(): void {
    this.captured.set(new Set());
  }

  /** Marks a page that stays with the host. True when it was the last one. */
  keep(type: DocumentType, capture: CaptureType): boolean {
    this.captured.update((captured) => new Set([...captured, capture]));
    return this.isComplete(type);
  }

  /** True when that page completed the document, and it is registered. */
  async send(type: DocumentType, capture: CaptureType, page: File | string): Promise<boolean> {
    const isSameUser = this.session.followSession();
    this.beginAnew(type);
    this.sending.update((sending) => new Set([...sending, capture]));
    try {
      const authorization = (await this.auth.getToken()).access_token;
      if (!isSameUser()) return false; // by now the token may be the next passenger's
      if (capture === DocumentType.SELFIE && typeof page === 'string') this.useAsProfilePicture(page, authorization);
      await this.users.addDocument(page, type, authorization, false, capture);
      if (!isSameUser()) return false; // the page was dropped
      return this.keep(type, capture) ? await this.register(type) : this.tell('account.waitingOther', 3);
    } catch (error) {
      console.error(error);
      if (isSameUser()) this.outcomes.tell(error, { content: 'errors.picture.errorDocument', priority: 4 });
      return false;
    } finally {
      this.sending.update((sending) => new Set([...sending].filter((one) => one !== capture)));
    }
  }

  private async register(type: DocumentType): Promise<boolean> {
    try {
      await this.users.sendDocuments(type);
    } catch (error) {
      this.unmark(type);
      throw error;
    }
    this.tell('account.pictureUploaded', 3);
    this.users.getDocuments().catch((error: unknown) => console.error(error)); // sent all the same
    return true;
  }

  /** Pages of an attempt that was given up, or of a document that is done, don't belong to the next one. */
  private beginAnew(type: DocumentType): void {
    if (this.isComplete(type)) this.unmark(type);
    const isFirst = !sidesOf(type).some(({ capture }) => this.captured().has(capture) || this.sending().has(capture));
    if (isFirst) this.documents.forget(type);
  }

  private useAsProfilePicture(picture: string, authorization: string): void {
    this.users.setProfilPicture(picture, authorization).catch((error: unknown) => console.error(error));
  }

  private isComplete(type: DocumentType): boolean {
    return sidesOf(type).every(({ capture }) => this.captured().has(capture));
  }

  private unmark(type: DocumentType): void {
    const sides = sidesOf(type).map(({ capture }) => capture);
    this.captured.update((captured) => new Set([...captured].filter((capture) => !sides.includes(capture))));
  }

  private tell(content: string, priority: number): false {
    this.toaster.enabled({ content, priority });
    return false;
  }
}
