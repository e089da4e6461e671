import { inject, Service } from '@angular/core';
import { DocumentType } from '@core/api/schema.generated';
import { ChangesService } from '@core/foundation/connectivity/changes.service';
import { perPassenger } from '@core/foundation/passenger/this-passenger.base';
import { TokenStoreService } from '@core/foundation/passenger/token-store.service';
import type { Toast } from '@core/foundation/toasts/toast';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { SupportingDocumentsService } from '@core/identity/account-changes/supporting-documents.service';
import { AuthService } from '@core/identity/token/auth.service';
import { UserService } from '@core/identity/user/user.service';
import type { CaptureType } from '@core/account/pictures/document-capture-type';
import { sidesOf } from './document-sides';

const FAILED = { content: 'errors.picture.errorDocument', priority: 4 } satisfies Toast;

/** Sends the pages of a document one by one, and registers the document after the last one. */
@Service({ autoProvided: false })
export class DocumentCaptureService {
  private readonly users = inject(UserService);
  private readonly session = inject(TokenStoreService);
  private readonly auth = inject(AuthService);
  private readonly documents = inject(SupportingDocumentsService);
  private readonly toaster = inject(ToasterService);
  private readonly changes = inject(ChangesService);

  readonly captured = perPassenger<ReadonlySet<CaptureType>>(() => new Set());
  readonly sending = perPassenger<ReadonlySet<CaptureType>>(() => new Set());

  reset(): void {
    this.captured.set(new Set());
  }

  /** Marks a page as captured. Returns whether all pages of the document are. */
  keep(type: DocumentType, capture: CaptureType): boolean {
    this.mark(capture);
    return this.isComplete(type);
  }

  /** Sends a page, and registers the document after its last page. Then calls `follow`. */
  async send(type: DocumentType, capture: CaptureType, page: File | string, follow: () => void): Promise<void> {
    const isSameUser = this.session.followSession();
    this.beginAnew(type);
    this.sending.update((sending) => new Set([...sending, capture]));
    try {
      const authorization = (await this.auth.getToken()).access_token;
      if (!isSameUser()) return; // the token may belong to the next passenger
      if (capture === DocumentType.SELFIE && typeof page === 'string') this.useAsProfilePicture(page, authorization);
      await this.users.addDocument(page, type, authorization, false, capture);
      if (!isSameUser()) return; // signed out meanwhile: there is nothing to register
      if (this.keep(type, capture)) await this.register(type, follow);
      else this.toaster.enabled({ content: 'account.waitingOther', priority: 3 });
    } catch (error) {
      console.error(error);
      if (isSameUser()) this.toaster.enabled(FAILED); // even if the page has arrived: it counts only with a registered document
    } finally {
      this.sending.update((sending) => new Set([...sending].filter((one) => one !== capture)));
    }
  }

  private async register(type: DocumentType, follow: () => void): Promise<void> {
    const isRegistered = await this.changes.make({
      what: `document ${type}`,
      // The list only serves to recognise the new document afterwards: if it can't be loaded, the document is registered all the
      // same.
      note: () => this.findIds(type).catch(() => null),
      send: () => this.users.sendDocuments(type),
      look: async (former) => !!former && (await this.findIds(type)).some((id) => !former.includes(id)),
      done: () => {
        this.mark(...sidesOf(type).map((side) => side.capture));
        this.toaster.enabled({ content: 'account.pictureUploaded', priority: FAILED.priority });
        this.findIds(type).catch((error: unknown) => console.error(error)); // refreshes the list in the passenger's record
        follow();
      },
      failed: FAILED,
    });
    if (!isRegistered) this.unmark(type);
  }

  private async findIds(type: DocumentType): Promise<string[]> {
    const documents = (await this.users.getDocuments())?.documents ?? [];
    return documents.filter(({ config }) => config.type === type).map(({ id }) => id);
  }

  /** Forgets the pages of an abandoned attempt or of a document sent before, so that none of them ends up in the new document. */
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

  private mark(...pages: CaptureType[]): void {
    this.captured.update((captured) => new Set([...captured, ...pages]));
  }

  private unmark(type: DocumentType): void {
    const sides = sidesOf(type).map(({ capture }) => capture);
    this.captured.update((captured) => new Set([...captured].filter((capture) => !sides.includes(capture))));
  }
}
