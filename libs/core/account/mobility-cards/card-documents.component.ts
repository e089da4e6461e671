/*
 * Turns a list of document types into titled sections with upload fields. The list comes in
 * through `kinds`, `blocks` derives the sections from it, and the template renders an
 * `app-documents` for each type in a section, whose events go on through `sent`. Since `blocks` is
 * computed, a new list rebuilds the sections by itself.
 */
import { Component, computed, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { documentName } from '@core/account/documents/document-sides';
import { DocumentsComponent } from '@core/account/documents/documents.component';
import { DocumentType } from '@core/api/schema.generated';

const { BANK_ACCOUNT_STATEMENT, DRIVER_LICENSE, ID_CARD_SINGLE_FILE, ID_PHOTO, PROOF_OF_ADDRESS } = DocumentType;

/**
 * Types without an entry here get their title from `documentName`.
 */
const TITLES: Partial<Record<string, string>> = {
  [PROOF_OF_ADDRESS]: 'account.document.proofOfAddress.title',
  [ID_CARD_SINGLE_FILE]: 'account.document.cniOneFile',
  [DRIVER_LICENSE]: 'account.document.driverLicense',
  [BANK_ACCOUNT_STATEMENT]: 'account.document.bankDetails',
};

/** Collects the documents that a network requires before it issues a card. */
@Component({
  selector: 'app-card-documents',
  imports: [DocumentsComponent, TranslatePipe],
  template: `
    <h2>{{ 'account.cards.docs' | translate }}</h2>
    <p>{{ 'account.cards.documentsText' | translate }}</p>
    @for (block of blocks(); track block.title) {
      <h3>{{ block.title | translate }}</h3>
      @if (block.text) {
        <p>{{ block.text | translate }}</p>
      }
      @for (type of block.types; track type) {
        <app-documents [type]="type" (inputFormChange)="sent.emit($event)" />
      }
    }
  `,
  styleUrl: './card-form.scss',
})
export class CardDocumentsComponent {
  readonly kinds = input.required<readonly string[]>();
  /** Emits the type of a document, once it is registered. */
  readonly sent = output<string>();

  protected readonly blocks = computed(() => {
    const kinds = this.kinds() as readonly DocumentType[];
    // The section of the single-file ID card shows the photo too, so a photo that is listed as
    // well would appear twice. ID_CARD_SINGLE_FILE and ID_PHOTO together give one section with two
    // fields; ID_PHOTO alone keeps a section of its own.
    const isOfAnother = (type: DocumentType) => type === ID_PHOTO && kinds.includes(ID_CARD_SINGLE_FILE);
    return kinds
      .filter((type) => !isOfAnother(type))
      .map((type) => ({
        title: TITLES[type] ?? documentName(type),
        text: type === PROOF_OF_ADDRESS ? 'account.document.proofOfAddress.text' : null,
        types: type === ID_CARD_SINGLE_FILE ? [type, ID_PHOTO] : [type],
      }));
  });
}
