import { Component, effect, inject, input, linkedSignal, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import type { DocumentType } from '@core/api/schema.generated';
import { DsButtonComponent } from '@core/design/buttons/button.component';
import { ModalComponent } from '@core/design/frames/modal.component';
import { FormInputComponent } from '@core/design/inputs/form-input.component';
import { LoadedComponent } from '@core/design/lists/loaded.component';
import { loaded } from '@core/foundation/loading/loaded.base';
import { thisSheet } from '@core/foundation/modals/this-sheet.base';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { documentName } from './document-sides';
import { DocumentsComponent } from './documents.component';
import { PrivacyLineComponent } from './privacy-line.component';
import { ProofsService } from './proofs.service';
import { TicketProofComponent } from './ticket-proof.component';
import type { TicketToProve } from './ticket-to-prove';

/** A type of document that can be sent. */
export interface DocumentChoice {
  id: DocumentType;
  /** Translation key. */
  name: string;
}

/**
 * Lets the passenger send a document: one of the given types, of those that the network accepts, or of those that a ticket
 * requires.
 */
@Component({
  selector: 'app-supporting-document',
  imports: [
    DocumentsComponent,
    DsButtonComponent,
    FormInputComponent,
    LoadedComponent,
    ModalComponent,
    PrivacyLineComponent,
    TicketProofComponent,
    TranslatePipe,
  ],
  templateUrl: './supporting-document.component.html',
  styleUrl: './proof.scss',
})
export class SupportingDocumentComponent {
  private readonly proofs = inject(ProofsService);
  private readonly sheet = thisSheet();
  private readonly toaster = inject(ToasterService);

  /** Types to choose from; the first one is preselected. */
  readonly documents = input<DocumentChoice[] | null>();
  readonly item = input<TicketToProve | null>();
  /** Id of the ticket's mobility service. The wallet passes it; nothing here reads it. */
  readonly service = input<string | null>();

  protected readonly form = new FormGroup({ select: new FormControl<DocumentType | null>(null, Validators.required) });
  protected readonly selectedOption = signal<DocumentType | null>(null);
  /** Whether the chosen document is registered. */
  protected readonly isValid = signal(false);
  /** Whether the explanation is shown that precedes the documents of a ticket. */
  protected readonly isExplaining = linkedSignal(() => !!this.item());
  protected readonly choices = loaded(
    () => ({ given: this.documents(), ticket: this.item() }),
    async ({ given, ticket }): Promise<DocumentChoice[]> =>
      given ?? (await this.proofs.getKinds(ticket)).map((id) => ({ id, name: documentName(id) })),
  );

  constructor() {
    this.form.controls.select.valueChanges.pipe(takeUntilDestroyed()).subscribe((kind) => {
      this.isValid.set(false);
      this.selectedOption.set(kind);
    });
    effect(() => this.form.controls.select.setValue(this.documents()?.[0]?.id ?? null));
  }

  protected async send(): Promise<void> {
    this.toaster.enabled({ content: 'account.document.sendDocument' });
    await this.sheet.close();
  }
}
