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

/** Sends the pages of a document as they come, and registers it after the last one. */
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

  /** Marks a page that stays with the host. True when it was the last one. */
  keep(type: DocumentType, capture: CaptureType): boolean {
    this.mark(capture);
    return this.isComplete(type);
  }

  /** `follow` is called once that page has completed the document, and it is registered. */
  async send(type: DocumentType, capture: CaptureType, page: File | string, follow: () => void): Promise<void> {
    const isSameUser = this.session.followSession();
    this.beginAnew(type);
    this.sending.update((sending) => new Set([...sending, capture]));
    try {
      const authorization = (await this.auth.getToken()).access_token;
      if (!isSameUser()) return; // by now the token may be the next passenger's
      if (capture === DocumentType.SELFIE && typeof page === 'string') this.useAsProfilePicture(page, authorization);
      await this.users.addDocument(page, type, authorization, false, capture);
      if (!isSameUser()) return; // the page was dropped
      if (this.keep(type, capture)) await this.register(type, follow);
      else this.toaster.enabled({ content: 'account.waitingOther', priority: 3 });
    } catch (error) {
      console.error(error);
      if (isSameUser()) this.toaster.enabled(FAILED); // a page alone has changed nothing
    } finally {
      this.sending.update((sending) => new Set([...sending].filter((one) => one !== capture)));
    }
  }

  private async register(type: DocumentType, follow: () => void): Promise<void> {
    const isRegistered = await this.changes.make({
      what: `document ${type}`,
      // Without the list the document is sent all the same: its pages have arrived already.
      note: () => this.findIds(type).catch(() => null),
      send: () => this.users.sendDocuments(type),
      look: async (former) => !!former && (await this.findIds(type)).some((id) => !former.includes(id)),
      done: () => {
        this.mark(...sidesOf(type).map((side) => side.capture));
        this.toaster.enabled({ content: 'account.pictureUploaded', priority: FAILED.priority });
        this.findIds(type).catch((error: unknown) => console.error(error)); // sent all the same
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

  private mark(...pages: CaptureType[]): void {
    this.captured.update((captured) => new Set([...captured, ...pages]));
  }

  private unmark(type: DocumentType): void {
    const sides = sidesOf(type).map(({ capture }) => capture);
    this.captured.update((captured) => new Set([...captured].filter((capture) => !sides.includes(capture))));
  }
}
