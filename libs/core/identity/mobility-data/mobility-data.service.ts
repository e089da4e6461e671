/*
 * Gathers the data for the mobility page in one load, `known`, and derives the documents to show
 * from it and from the passenger's record. The load first waits for the user and the list of
 * services, because the later steps need them, then fetches what is independent in parallel, and
 * builds the form last. Documents stay outside `known`, so a change in the record reaches the page
 * without another load.
 */
import { computed, inject, linkedSignal, Service } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { AddressType, DocumentType, ServiceSubscriptionState } from '@core/api/schema.generated';
import { AddressService } from '@core/foundation/addresses/address.service';
import { convertUserAddress } from '@core/foundation/addresses/convert-place';
import { ConfigService } from '@core/foundation/config/config.service';
import { loaded } from '@core/foundation/loading/loaded.base';
import { ServicesEnum } from '@core/foundation/network/services';
import { thisPassenger } from '@core/foundation/passenger/this-passenger.base';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import type { UserDocument, UserState } from '@core/foundation/passenger/user-state';
import { AgreementsService } from '@core/identity/agreements/agreements.service';
import { formatBirthdate } from '@core/identity/required-information/requirement-forms.service';
import type { ServiceWithState } from '@core/identity/subscriptions/service-with-state';
import { ServicesMaasService } from '@core/identity/subscriptions/services-maas.service';
import type { ProfileField } from '@core/identity/user/profile-field';
import { UserService } from '@core/identity/user/user.service';
import { initCommonFields } from './common-fields';
import { findShownDocuments } from './shown-documents';

/**
 * A subscription still being checked counts as activated too.
 */
const ACTIVATED: string[] = [ServiceSubscriptionState.ENABLED, ServiceSubscriptionState.IN_CHECK];
const IDENTITY = [DocumentType.ID_CARD, DocumentType.PASSPORT];

/** Loads what the mobility services know about the passenger. The keys of all records are service ids. */
@Service({ autoProvided: false })
export class MobilityDataService {
  private readonly users = inject(UserService);
  private readonly record = inject(UserRecordService).current;
  private readonly services = inject(ServicesMaasService);
  private readonly addresses = inject(AddressService);
  private readonly agreements = inject(AgreementsService);
  private readonly config = inject(ConfigService);

  readonly known = loaded(thisPassenger(), async () => {
    const user = await this.users.getReady();
    const mobilityTabs = await this.initServices();
    // The result of `getDocuments()` isn't taken, as the documents are read from the record. It is
    // still awaited, and if one of these four calls fails, the whole load fails.
    const [documentKinds, pinCodeOfUser, { services: agreements }] = await Promise.all([
      this.findDocumentKinds(mobilityTabs),
      this.initPinCode(),
      this.agreements.getAgreements(user),
      this.users.getDocuments(),
    ]);
    const servicesRequirments = this.findRequirements(mobilityTabs);
    // The cards subtract these fields from their own, so both must come from the same
    // `servicesRequirments`.
    const commonFields = initCommonFields(Object.values(servicesRequirments));
    const userForm = await this.initForms(user);
    return { userForm, mobilityTabs, servicesRequirments, commonFields, documentKinds, pinCodeOfUser, agreements };
  });

  /**
   * The documents that the passenger has sent. While their record is loaded again it has no documents, so the former ones stay.
   */
  private readonly sentDocuments = linkedSignal<UserState | null, UserDocument[]>({
    source: this.record,
    // An empty list in the record counts as an answer and replaces the former documents. Only a
    // missing list keeps them, and only for the same user id: after a sign-out or a change of
    // passenger the result is empty, so nobody sees another's documents.
    computation: (user, former) => user?.documents ?? (user && user.id === former?.source?.id ? former.value : []),
  });
  /**
   * Until `known` has a value this is an empty record, so a lookup by service id gives undefined,
   * which the card takes as not loaded yet.
   */
  readonly documents = computed(() => {
    const kinds = Object.entries(this.known.value()?.documentKinds ?? {});
    // The last argument asks for all documents of the wanted types instead of the first of each.
    const show = (id: string, wanted: DocumentType[]) =>
      findShownDocuments(this.sentDocuments(), wanted, id === ServicesEnum.VOSCA);
    return Object.fromEntries(kinds.map(([id, wanted]) => [id, show(id, wanted)]));
  });

  private async initForms(user: UserState): Promise<FormGroup> {
    const home = await this.addresses.getAddressUser(AddressType.HOME);
    // A phone number is shown only if it is certified. Otherwise the field stays empty, even if
    // the record holds a number.
    const phone = user.certificationAttributes?.['phone'] ? user.attributes.phone : '';
    return new FormGroup({
      email: new FormControl(user.email, [Validators.required, Validators.email]),
      lastName: new FormControl(user.lastName),
      firstName: new FormControl(user.firstName),
      birthdate: new FormControl(formatBirthdate(user.attributes.birthdate)),
      address: new FormControl(home ? convertUserAddress(home).address : ''),
      phone: new FormControl(phone ?? ''),
      gender: new FormControl(user.attributes.gender ?? ''),
    });
  }

  private async initServices(): Promise<ServiceWithState[]> {
    const services = await this.services.getServices();
    const onlyActivated = this.config.getConfig('mobility-data.page.services.only-activated');
    return onlyActivated ? services.filter(({ state }) => ACTIVATED.includes(state)) : services;
  }

  private findRequirements(tabs: ServiceWithState[]): Record<string, ProfileField[]> {
    // Excluded services have no say in the common fields. An enabled service that requires nothing
    // does: its empty list leaves nothing in common. If no service remains, all fields count as
    // common.
    const known = tabs.filter(({ enabled, id }) => enabled && id !== ServicesEnum.MOB);
    return Object.fromEntries(known.map(({ id }) => [id, this.services.getServiceFieldRequired(id)]));
  }

  private async findDocumentKinds(tabs: ServiceWithState[]): Promise<Record<string, DocumentType[]>> {
    const kindsOf = async (id: string) => (id === ServicesEnum.VOSCA ? IDENTITY : this.services.getServiceDocumentRequired(id));
    // Each tab gets a key, also those that `findRequirements` leaves out, since `documents` is
    // built from these keys.
    return Object.fromEntries(await Promise.all(tabs.map(async ({ id }) => [id, await kindsOf(id)] as const)));
  }

  private async initPinCode() {
    const tags = (await this.users.getTags('pincode')) ?? [];
    // Tags without a service are dropped first, as reading their id would throw. If a service has
    // two tags, the later one wins.
    return Object.fromEntries(tags.filter(({ service }) => service).map((tag) => [tag.service.id, tag]));
  }
}
