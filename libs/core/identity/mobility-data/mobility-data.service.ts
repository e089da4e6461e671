import { computed, inject, linkedSignal, Service } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { AddressType, DocumentType, ServiceSubscriptionState } from '@core/api/schema.generated';
import { AddressService } from '@core/foundation/addresses/address.service';
import { ConfigService } from '@core/foundation/config/config.service';
import { ServicesEnum } from '@core/foundation/network/services';
import { perPassenger } from '@core/foundation/passenger/this-passenger.base';
import type { UserDocument, UserState } from '@core/foundation/passenger/user-state';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import type { Agreement } from '@core/identity/agreements/agreement';
import { AgreementsService } from '@core/identity/agreements/agreements.service';
import { formatBirthdate } from '@core/identity/required-information/requirement-forms.service';
import type { ServiceWithState } from '@core/identity/subscriptions/service-with-state';
import { ServicesMaasService } from '@core/identity/subscriptions/services-maas.service';
import type { ProfileField } from '@core/identity/user/profile-field';
import { UserService } from '@core/identity/user/user.service';
import { findCommonFields } from './common-fields';
import { findShownDocuments } from './shown-documents';

const ACTIVATED: string[] = [ServiceSubscriptionState.ENABLED, ServiceSubscriptionState.IN_CHECK];
const IDENTITY = [DocumentType.ID_CARD, DocumentType.PASSPORT];

type Tags = NonNullable<Awaited<ReturnType<UserService['getTags']>>>;

/** Gathers what the mobility services know of the passenger. The tables are by service id. */
@Service({ autoProvided: false })
export class MobilityDataService {
  private readonly users = inject(UserService);
  private readonly services = inject(ServicesMaasService);
  private readonly addresses = inject(AddressService);
  private readonly agreementsService = inject(AgreementsService);
  private readonly config = inject(ConfigService);
  private readonly toaster = inject(ToasterService);

  /** Null until they are known. */
  readonly mobilityTabs = perPassenger<ServiceWithState[] | null>(() => null);
  readonly userForm = perPassenger<FormGroup | null>(() => null);
  readonly commonFields = perPassenger<ProfileField[]>(() => []);
  readonly servicesRequirments = perPassenger<Record<string, ProfileField[]>>(() => ({}));
  private readonly documentKinds = perPassenger<Record<string, DocumentType[]>>(() => ({}));
  /** Each reload of the passenger's record leaves them out for a while. */
  private readonly sentDocuments = linkedSignal<Pick<UserState, 'id' | 'documents'> | null, UserDocument[]>({
    source: this.users.current,
    computation: (user, former) => user?.documents ?? (user && user.id === former?.source?.id ? former.value : []),
  });
  readonly documents = computed(() => {
    const kinds = Object.entries(this.documentKinds());
    const show = (id: string, wanted: DocumentType[]) =>
      findShownDocuments(this.sentDocuments(), wanted, id === ServicesEnum.VOSCA);
    return Object.fromEntries(kinds.map(([id, wanted]) => [id, show(id, wanted)]));
  });
  readonly pinCodeOfUser = perPassenger<Record<string, Tags[number]>>(() => ({}));
  readonly agreements = perPassenger<Record<string, Agreement[]>>(() => ({}));
  readonly isLoaded = perPassenger(() => false);

  /** What was loaded before a failure stays. */
  async load(): Promise<void> {
    try {
      await this.users.getReady();
      await Promise.all([this.initForms(), this.loadServices()]);
    } catch (error) {
      console.error(error);
      this.toaster.enabled({ content: 'errors.errorGraphQL', priority: 2 });
    }
  }

  private async initForms(): Promise<void> {
    const user = this.users.current();
    const home = await this.addresses.getAddressUser(AddressType.HOME);
    const phone = user?.certificationAttributes?.['phone'] ? user.attributes.phone : '';
    this.userForm.set(
      new FormGroup({
        email: new FormControl(user?.email, [Validators.required, Validators.email]),
        lastName: new FormControl(user?.lastName),
        firstName: new FormControl(user?.firstName),
        birthdate: new FormControl(formatBirthdate(user?.attributes.birthdate)),
        address: new FormControl(home ? `${home.street} ${home.zip} ${home.city}` : ''),
        phone: new FormControl(phone ?? ''),
        gender: new FormControl(user?.attributes.gender ?? ''),
      }),
    );
  }

  private async loadServices(): Promise<void> {
    const services = await this.services.getServices();
    const onlyActivated = this.config.getConfig('mobility-data.page.services.only-activated');
    const tabs = onlyActivated ? services.filter(({ state }) => ACTIVATED.includes(state)) : services;
    this.initCommonFields(tabs);
    this.mobilityTabs.set(tabs);
    await this.users.getDocuments();
    this.documentKinds.set(await this.findDocumentKinds(tabs));
    this.pinCodeOfUser.set(await this.loadPinCodes());
    this.agreements.set((await this.agreementsService.getAgreements(this.users.current())).services);
    this.isLoaded.set(true);
  }

  private initCommonFields(tabs: ServiceWithState[]): void {
    const known = tabs.filter(({ enabled, id }) => enabled && id !== ServicesEnum.MOB);
    const requirements = Object.fromEntries(known.map(({ id }) => [id, this.services.getServiceFieldRequired(id)]));
    this.servicesRequirments.set(requirements);
    this.commonFields.set(findCommonFields(Object.values(requirements)));
  }

  private async findDocumentKinds(tabs: ServiceWithState[]): Promise<Record<string, DocumentType[]>> {
    const kindsOf = async (id: string) => (id === ServicesEnum.VOSCA ? IDENTITY : this.services.getServiceDocumentRequired(id));
    return Object.fromEntries(await Promise.all(tabs.map(async ({ id }) => [id, await kindsOf(id)] as const)));
  }

  private async loadPinCodes(): Promise<Record<string, Tags[number]>> {
    const tags = (await this.users.getTags('pincode')) ?? [];
    return Object.fromEntries(tags.filter(({ service }) => service).map((tag) => [tag.service.id, tag]));
  }
}
