/*
 * Builds the list of mobility services for the current network and turns the requirements of a
 * service into form controls. Each listed service is joined with a subscription state, an icon, a
 * text key and a favourite mark, and then sorted. Network and passenger are read anew at each call
 * and no result is kept here, so a caller has to ask again after either changes. The favourites
 * come from the local database, where listing the services can also write an empty record. Several
 * members are functions of the form, saving and shop services, bound so that callers find them in
 * one place.
 */
import { inject, Service } from '@angular/core';
import { Validators, type FormGroup, type ValidatorFn } from '@angular/forms';
import { DocumentType, NetworkUserState, ServiceSubscriptionState, ServiceType, ShopUserState } from '@core/api/schema.generated';
import { AnalyticsEvents } from '@core/foundation/analytics/analytics-events';
import { AnalyticsService } from '@core/foundation/analytics/analytics.service';
import { ConfigService } from '@core/foundation/config/config.service';
import { I18nService } from '@core/foundation/language/i18n.service';
import type { Service as MobilityService } from '@core/foundation/network/network';
import { NetworkService } from '@core/foundation/network/network.service';
import { serviceSlug } from '@core/foundation/network/services';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { StorageKeys } from '@core/foundation/storage/storage-keys';
import { ToastType } from '@core/foundation/toasts/toast';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { validatorOnlyOneField } from '@core/identity/required-information/at-least-one';
import { describeMissing } from '@core/identity/required-information/describe-missing';
import { RequirementFormsService } from '@core/identity/required-information/requirement-forms.service';
import { SaveRequirementService } from '@core/identity/required-information/save-requirement.service';
import { ProfileField } from '@core/identity/user/profile-field';
import { belongsTo, noFavorites, type MobilitiesFavorites } from './mobilities-favorites';
import { serviceIcon, sortServices, type ServiceWithState } from './service-with-state';
import { ShopAccessService } from './shop-access.service';

/**
 * The name keys stands for the storage keys here, while checkFormAndNotifyUser has a local of the
 * same name that hides it.
 */
const { name: STORE, keys } = StorageKeys.DEFAULT;

/** The mobility services of the current network, with the state of the passenger's subscriptions. */
@Service()
export class ServicesMaasService {
  private readonly networks = inject(NetworkService);
  private readonly record = inject(UserRecordService);
  private readonly localDb = inject(LocalDbService);
  private readonly config = inject(ConfigService);
  private readonly i18n = inject(I18nService);
  private readonly toaster = inject(ToasterService);
  private readonly analytics = inject(AnalyticsService);
  private readonly forms = inject(RequirementFormsService);
  private readonly savings = inject(SaveRequirementService);
  private readonly shopAccess = inject(ShopAccessService);

  /**
   * Returns the services of the network. With `useUserStates`, a passenger who is blocked or suspended on the network is so at
   * each service.
   */
  async getServices(useUserStates = true): Promise<ServiceWithState[]> {
    // Without a current network the list is empty. Internal services are dropped here, so they are
    // also unknown to getServiceDocumentRequired, which searches the result of this method.
    const listed = (this.networks.current()?.services ?? []).filter(({ type }) => type !== ServiceType.INTERNAL);
    const favorites = await this.getFavorites(listed);
    // Favourites name their services by slug and not by id, which is why the slug is compared
    // below. Without a usable record no service is marked.
    const marked = favorites?.services.filter(({ isFavorite }) => isFavorite).map(({ service }) => service) ?? [];
    const services = listed.map((service) => {
      const slug = serviceSlug(service.id);
      // The spread comes first, so the computed fields win over fields of the same name in the
      // network's service.
      return {
        ...service,
        state: this.getListedState(service.id, useUserStates),
        icon: serviceIcon(service),
        text: this.i18n.findKey(
          this.config.getConfig('multi-network-app') ? `mobilityCategory.${service.category}` : `quenvo.core.${slug}.title`,
          service.name,
        ),
        active: false,
        isFavorite: marked.includes(slug),
      };
    });
    // Favourites influence the order only if the stored record says they are activated; a missing
    // record counts as not activated.
    return sortServices(services, !!favorites?.isActivated);
  }

  /** Kept for future editions; none uses it. */
  async getMeServiceState(serviceId: string): Promise<ServiceSubscriptionState | undefined> {
    // Unlike the state in the list, this one may be undefined, namely when the passenger has no
    // user states or no subscription state is found.
    return this.findState(serviceId);
  }

  /** Returns the fields that the service requires, in the network's order. */
  getServiceFieldRequired(serviceId: string): ProfileField[] {
    // An unknown service gives an empty list, so no field is required for it.
    const attributes = this.networks.getService(serviceId)?.requiredCertificationAttributes ?? [];
    return attributes.map(({ attribute }) => ProfileField[attribute]);
  }

  /** Returns the documents that the service requires. A service that doesn't list them may require any. */
  async getServiceDocumentRequired(serviceId: string): Promise<DocumentType[]> {
    // This runs the whole listing, including the read of the favourites and the possible write of
    // an empty record. The fallback below applies to a missing list only: an empty
    // requiredDocumentTypes gives an empty result, not all document types.
    const service = (await this.getServices()).find(({ id }) => id === serviceId);
    return service?.requiredDocumentTypes?.map(({ config }) => config.type) ?? Object.values(DocumentType);
  }

  // The requirements of a service, as forms
  readonly getInformationFormRequirment = this.forms.addInformation.bind(this.forms);
  /** Kept for future editions; none uses it. */
  readonly getInformationDocumentFormRequirment = this.forms.addDocument.bind(this.forms);
  /**
   * Field initialisers run from top to bottom, so these bound functions must stay below the
   * injected services that they use. Without bind, a call through this class would have the wrong
   * this.
   */
  readonly manageRequirmentsAgreement = this.forms.addAgreements.bind(this.forms);
  readonly setInformationFormRequirment = this.savings.save.bind(this.savings);
  readonly validatorOnlyOneField = validatorOnlyOneField;

  /** With `strict`, the form is invalid while a mandatory document is missing. */
  async manageRequirmentsService(
    serviceId: string,
    form: FormGroup,
    kind: 'infos' | 'documents' = 'infos',
    strict = false,
  ): Promise<FormGroup> {
    const isInfos = kind === 'infos';
    // Fields are looked up in the network at once, while documents need the awaited list of
    // services.
    const requirements = isInfos ? this.getServiceFieldRequired(serviceId) : await this.getServiceDocumentRequired(serviceId);
    for (const requirement of requirements) {
      // Each step gets the form that the step before returned, so the steps can't run in parallel.
      // The passenger is read again for each requirement.
      form = await this.getInformationFormRequirment(requirement, form, this.record.current(), strict);
    }
    // Agreements belong to the information part. A form of documents is returned without them.
    return isInfos ? this.manageRequirmentsAgreement(serviceId, form) : form;
  }

  /** Kept for future editions; none uses it. */
  async checkFormAndNotifyUser(infos?: FormGroup, documents?: FormGroup, mobilityCard?: FormGroup): Promise<void> {
    // The three forms are described together, so the passenger gets one toast for everything that
    // is missing.
    const keys = describeMissing({ infos, documents, mobilityCard });
    this.toaster.enabled({
      id: 'errorSubscribeForm',
      content: keys.map((key) => this.i18n.instant(key)).join(''),
      image: this.config.getConfig('global.image.zibo').ZIBO_NOT_OK,
      type: ToastType.ALERT,
      time: 6000,
    });
  }

  /** Kept for future editions; none uses it. */
  checkConditionalRequired(): ValidatorFn | null {
    // The answer is fixed when this is called: a form that has received the validator doesn't
    // follow later changes of the record.
    return this.record.current()?.certificationAttributes?.['phone'] ? Validators.required : null;
  }

  // Access to the shop, and the activation of a service
  readonly handleUnsubscribedUserShopAccess = this.shopAccess.ask.bind(this.shopAccess);
  /**
   * Opens the activation without the checks of ask, so the caller supplies the component and the
   * route itself.
   */
  readonly openServiceActivationModal = this.shopAccess.openActivation.bind(this.shopAccess);

  async sendEventSubscribeService(service: string, state: ServiceSubscriptionState): Promise<void> {
    // Undefined when there is no passenger; the event is sent nevertheless.
    const user_id = this.record.current()?.id;
    await this.analytics.sendEvent(AnalyticsEvents.SERVICES.SERVICE_SUBCRIBED, { service, state, user_id });
  }

  /** Returns the stored favourites. Those of another network are replaced by an empty record, and the result is null. */
  private async getFavorites(listed: MobilityService[]): Promise<MobilitiesFavorites | null> {
    // The read is awaited before the list is built, so a failing read makes getServices fail too,
    // unlike a failing write below.
    const stored = await this.localDb.get<MobilitiesFavorites>(STORE, keys.MOBILITIES_FAVORITES);
    if (belongsTo(stored, listed)) return stored;
    // With an empty list there is nothing to build a record from, so whatever is stored stays
    // untouched.
    if (listed.length) {
      const written = this.localDb.set(STORE, keys.MOBILITIES_FAVORITES, noFavorites(listed));
      written.catch((error: unknown) => console.error(error)); // the list of services is complete without this record
    }
    return null;
  }

  /**
   * Decides the state in a fixed order: no passenger gives DISABLED, then the user states are
   * checked, then the subscription itself counts. The first unhealthy entry decides. For example,
   * if the first entry has an unhealthy shopState and the second an unhealthy userState, the
   * result is SUSPENDED, because the second is never reached.
   */
  private findState(serviceId: string): ServiceSubscriptionState | undefined {
    const user = this.record.current();
    if (!user) return ServiceSubscriptionState.DISABLED;
    for (const { userState, shopState } of user.userStates) {
      if (userState !== NetworkUserState.HEALTHY) return ServiceSubscriptionState.BLOCKED;
      if (shopState !== ShopUserState.HEALTHY) return ServiceSubscriptionState.SUSPENDED;
    }
    // Without user states the result is undefined, which callers can tell from a real DISABLED.
    return user.userStates.length ? this.record.getServiceSubscriptionState(serviceId) : undefined;
  }

  /**
   * Without useUserStates, a BLOCKED or SUSPENDED that stems from the network is replaced by the
   * state of the subscription itself. An undefined state skips that second lookup and is listed as
   * DISABLED.
   */
  private getListedState(serviceId: string, useUserStates: boolean): ServiceSubscriptionState {
    const state = this.findState(serviceId);
    const shown = state && !useUserStates ? this.record.getServiceSubscriptionState(serviceId) : state;
    return shown ?? ServiceSubscriptionState.DISABLED;
  }
}
