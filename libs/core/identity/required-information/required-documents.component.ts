import { Component, computed, input, output, signal } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { DateTime } from 'luxon';
import { DocumentsComponent } from '@core/account/documents/documents.component';
import { DocumentType } from '@core/api/schema.generated';
import { IconEnum } from '@core/design/icons/icon-enum';
import { DsInputDatepickerComponent } from '@core/design/inputs/date/ds-input-datepicker.component';
import { FormInputComponent } from '@core/design/inputs/form-input.component';
import { DsInputFieldComponent } from '@core/design/inputs/frame/ds-input-field.component';
import type { UserState } from '@core/foundation/passenger/user-state';

/** The documents that a service asks for. Either an identity card or a passport is enough. */
@Component({
  selector: 'app-required-documents',
  imports: [DocumentsComponent, DsInputDatepickerComponent, DsInputFieldComponent, FormInputComponent, TranslatePipe],
  templateUrl: './required-documents.component.html',
  styleUrl: './required-documents.component.scss',
})
export class RequiredDocumentsComponent {
  /** Holds the number and the date of the driving licence. */
  readonly form = input.required<FormGroup>();
  readonly documentsForm = input.required<FormGroup>();
  /** Names of the controls that are marked as missing. */
  readonly missing = input<readonly string[]>([]);
  readonly user = input<UserState | null>();
  /** Emits the kind of a document once it is registered. */
  readonly sent = output<string>();

  protected readonly iconEnum = IconEnum;
  protected readonly type = DocumentType;
  protected readonly passportOrCNI = signal<'cni' | 'passport'>('cni');
  protected readonly identity = computed(() => (this.passportOrCNI() === 'cni' ? DocumentType.ID_CARD : DocumentType.PASSPORT));
  protected readonly kinds = computed(() => Object.keys(this.documentsForm().controls));
  protected readonly datePickerOptions = computed(() => ({
    max: DateTime.now().minus({ days: 1 }).toISODate(),
    value: this.user()?.attributes.birthdate ?? undefined,
    presentation: 'date' as const,
  }));

  /**
   * Whether a document of this kind was sent, before or just now. Reads the form, since the field that sent it may have been
   * replaced by the one of the other kind.
   */
  protected isHeld(kind: string): boolean {
    return this.documentsForm().get(kind)?.value === true;
  }
}
