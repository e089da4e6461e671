/*
 * Picks one service's entries out of records that cover all services, and hands them to the
 * template of its card. The id of `tab` is the key for each lookup, and since the lookups are
 * computed signals, a new tab or record updates the card by itself. The class changes no data:
 * taps leave through the outputs, for the parent to act on.
 */
import { Component, computed, input, output } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { DocumentsLineComponent } from '@core/account/documents/documents-line.component';
import { DocumentType } from '@core/api/schema.generated';
import { DsAgreementCardComponent, type AgreementTap } from '@core/design/account/agreement-card.component';
import { ServicesEnum } from '@core/foundation/network/services';
import type { Agreement } from '@core/identity/agreements/agreement';
import { SecretCodeContainerComponent } from '@core/identity/secret-code/secret-code-container.component';
import type { ServiceWithState } from '@core/identity/subscriptions/service-with-state';
import type { ProfileField } from '@core/identity/user/profile-field';
import type { UserDocument } from '@core/foundation/passenger/user-state';
import { ProfileFieldsComponent } from './profile-fields.component';

const TEXTS = 'quenvo.core.account.mobilityData.services.';

/** What one mobility service knows about the passenger. The inputs that are records hold all services, by id. */
@Component({
  selector: 'app-mobility-carding-service',
  imports: [
    DocumentsLineComponent,
    DsAgreementCardComponent,
    ProfileFieldsComponent,
    SecretCodeContainerComponent,
    TranslatePipe,
  ],
  templateUrl: './mobility-carding-service.component.html',
  styleUrl: './mobility-carding-service.component.scss',
  host: { class: 'card' },
})
export class MobilityCardingServiceComponent {
  readonly tab = input.required<ServiceWithState>();
  readonly userForm = input.required<FormGroup>();
  readonly commonFields = input<ProfileField[]>([]);
  readonly servicesRequirments = input<Record<string, ProfileField[] | undefined>>({});
  readonly pinCodeOfUser = input<Record<string, { key: string; value: string } | undefined>>({});
  readonly documents = input<Record<string, UserDocument[] | undefined>>({});
  readonly agreements = input<Record<string, Agreement[] | undefined>>({});
  /** Whether each agreement is accepted, by the agreement's id. */
  readonly arrayOfValuesAgreements = input<Record<string, boolean>>({});

  readonly clickModalSupportingDocument = output<UserDocument>();
  readonly clickConsent = output<AgreementTap>();
  readonly clickMandatory = output();
  readonly clickRedirectToTranslatedUrl = output<Agreement>();

  /**
   * Null if the service has no tag, or one with another key than 'pincode'.
   */
  protected readonly pinCode = computed(() => {
    const tag = this.pinCodeOfUser()[this.tab().id];
    return tag?.key === 'pincode' ? tag.value : null;
  });
  /**
   * Leaves out what the common part already holds: with 'email' and 'phone' required and 'email'
   * common, only 'phone' remains. A service without an entry gets an empty list.
   */
  protected readonly ownFields = computed(() =>
    (this.servicesRequirments()[this.tab().id] ?? []).filter((field) => !this.commonFields().includes(field)),
  );
  /** Undefined until the documents are loaded. */
  protected readonly ownDocuments = computed(() => this.documents()[this.tab().id]);
  /**
   * Selfies are left out here but stay in `ownDocuments`. The `?.` passes undefined on, so that
   * "not loaded" stays distinct from "none".
   */
  protected readonly shownDocuments = computed(() =>
    this.ownDocuments()?.filter(({ config }) => config.type !== DocumentType.SELFIE_ID_CARD),
  );
  /**
   * A translation key, not a text. TEXTS ends with a dot, so the last part is appended directly.
   */
  protected readonly noDocument = computed(
    () => `${TEXTS}${this.tab().id === ServicesEnum.VOSCA ? 'noDocumentJustificatif' : 'noDocumentAccepted'}`,
  );
  /**
   * Unlike the documents, missing agreements can't be told from an empty list.
   */
  protected readonly ownAgreements = computed(() => this.agreements()[this.tab().id] ?? []);
}
