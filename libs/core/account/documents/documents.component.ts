import { Component, computed, DestroyRef, effect, inject, input, output, signal, untracked } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { MY_PICTURE } from '@core/account/pictures/my-picture.sheet';
import type { DocumentType } from '@core/api/schema.generated';
import { DsSpinnerComponent } from '@core/design/buttons/ds-spinner.component';
import { IconEnum } from '@core/design/icons/icon-enum';
import { IconComponent } from '@core/design/icons/icon.component';
import { FieldErrorComponent } from '@core/design/inputs/frame/field-error.component';
import { CameraPermissionService } from '@core/foundation/device/camera-permission.service';
import { ModalService } from '@core/foundation/modals/modal.service';
import { thisSheet } from '@core/foundation/modals/this-sheet.base';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { DocumentCaptureService } from './document-capture.service';
import { sidesOf, type DocumentSide } from './document-sides';

/** The pages of one kind of document, each to be photographed or picked. */
@Component({
  selector: 'app-documents',
  imports: [DsSpinnerComponent, FieldErrorComponent, IconComponent, TranslatePipe],
  templateUrl: './documents.component.html',
  styleUrl: './documents.component.scss',
  providers: [DocumentCaptureService],
})
export class DocumentsComponent {
  private readonly camera = inject(CameraPermissionService);
  private readonly modals = inject(ModalService);
  private readonly sheet = thisSheet();
  private readonly toaster = inject(ToasterService);
  private readonly capture = inject(DocumentCaptureService);

  /** Knows whether the component is destroyed: a document may be registered after that. */
  private readonly isGone = inject(DestroyRef);

  readonly type = input<DocumentType | null>();
  readonly backgroundColor = input<string | null>();
  /** Whether the passenger has sent this document before. */
  readonly withCheck = input<boolean | null>(false);
  /** Whether the passenger tried to go on without the document. */
  readonly isMissing = input(false);
  /** Whether the captured pages are forgotten when the type changes. */
  readonly withReset = input<boolean | null>(false);
  /**
   * Whether the pages are sent. If false, `documentIsReady` hands each page to the parent: kept for future editions, none uses
   * it.
   */
  readonly withUploadToVantor = input(true);

  /** Emits the type, once the document is registered with all its pages. */
  readonly inputFormChange = output<string>();
  readonly documentIsReady = output<File | string>();

  protected readonly iconEnum = IconEnum;
  protected readonly isChooserShown = signal(false);
  protected readonly cards = computed(() =>
    sidesOf(this.type()).map((side) => ({
      ...side,
      isCaptured: !!this.withCheck() || this.capture.captured().has(side.capture),
      isSending: this.capture.sending().has(side.capture),
    })),
  );

  constructor() {
    effect(() => {
      this.type();
      untracked(() => void this.prepare());
    });
  }

  protected async choose({ target }: Event, side: DocumentSide): Promise<void> {
    const chooser = target as HTMLInputElement;
    const file = chooser.files?.[0];
    if (!file?.size) {
      if (!(await this.camera.isGranted())) this.toaster.enabled({ content: 'errors.picture.authorizationErrorDocument' });
      return;
    }
    chooser.value = ''; // the same file can be chosen again
    if (file.type === 'application/pdf') return this.take(side, file);
    const addDocument = (picture: string) => this.take(side, picture);
    await this.modals.ask(MY_PICTURE, { type: side.capture, file, addDocument });
  }

  private async take(side: DocumentSide, page: File | string): Promise<void> {
    const type = this.type();
    if (!type) return;
    const finish = () => this.isGone.destroyed || this.inputFormChange.emit(type);
    if (this.withUploadToVantor()) return this.capture.send(type, side.capture, page, finish);
    this.documentIsReady.emit(page);
    if (this.capture.keep(type, side.capture)) finish();
  }

  private async prepare(): Promise<void> {
    if (this.withReset()) this.capture.reset();
    this.isChooserShown.set(await this.camera.ask());
    if (this.isChooserShown()) return;
    await this.sheet.close();
    this.toaster.enabled({ content: 'errors.picture.autorisationDenied' });
  }
}
