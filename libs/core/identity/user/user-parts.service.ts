/*
 * Fetches single sections of the passenger's record, such as addresses, cards or debts, one
 * request per section. Most methods start a request and pass its promise to
 * `UserRecordService.load` together with the section's name and the `publish` flag, so this class
 * keeps no data of its own. Requests that depend on a network take its id from `getNetworkId`,
 * which throws while none is loaded. Certified attributes take another path: their answer is
 * converted first and then merged, and `UserLoaderService` uses the same conversion while it loads
 * the whole record.
 */
import { inject, Service } from '@angular/core';
import { CardsFetchService } from '@core/api/cards/cards-fetch.service';
import { CommunitiesFetchService } from '@core/api/communities/communities-fetch.service';
import { ConsentsFetchService } from '@core/api/consents/consents-fetch.service';
import { DebtsFetchService } from '@core/api/debts/debts-fetch.service';
import { DocumentsFetchService } from '@core/api/documents/documents-fetch.service';
import { PaymentCardStateEnum } from '@core/api/schema.generated';
import { UsersFetchService } from '@core/api/users/users-fetch.service';
import { EnvService } from '@core/foundation/environment/env.service';
import { NetworkService } from '@core/foundation/network/network.service';
import { getNetworkCardPsp } from '@core/payment/methods/network-card-psp';
import { ShopsService } from '@core/shop/order/shops.service';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import { certificationsOf, type MobilityCard, type UserState } from '@core/foundation/passenger/user-state';

/**
 * Resolves to the whole record, not to the section alone. Callers must allow for null.
 */
type Loaded = Promise<UserState | null>;

/** Loads single parts of the passenger's record. Each method resolves to the record with this part, or rejects. */
@Service()
export class UserPartsService {
  private readonly record = inject(UserRecordService);
  private readonly users = inject(UsersFetchService);
  private readonly cards = inject(CardsFetchService);
  private readonly consents = inject(ConsentsFetchService);
  private readonly documents = inject(DocumentsFetchService);
  private readonly debts = inject(DebtsFetchService);
  private readonly communities = inject(CommunitiesFetchService);
  private readonly networks = inject(NetworkService);
  private readonly shops = inject(ShopsService);
  private readonly env = inject(EnvService);

  readonly getAttributes = async (publish = true): Loaded => this.record.load('attributes', this.users.getAttributes(), publish);
  readonly getAddresses = async (publish = true): Loaded => this.record.load('addresses', this.users.getAddresses(), publish);
  readonly getStates = async (publish = true): Loaded => this.record.load('states', this.users.getStates(), publish);

  /** Loads the subscriptions on all networks. `getUser` loads only those on the current one. */
  readonly getServiceSubscription = async (publish = true): Loaded =>
    this.record.load('serviceSubscriptions', this.users.getServicesSubscriptions(), publish);

  /**
   * A missing network makes `getNetworkId` throw inside an async function, so the caller gets a
   * rejected promise and no request is sent.
   */
  readonly getProfiles = async (publish = true): Loaded =>
    this.record.load('profiles', this.users.getProfiles({ network: this.getNetworkId() }), publish);

  readonly getDocuments = async (publish = true): Loaded =>
    this.record.load('documents', this.documents.getAll({ networks: [this.getNetworkId()] }), publish);

  readonly getCommunities = async (publish = true): Loaded =>
    this.record.load('communities', this.communities.getAll({ network: this.getNetworkId() }), publish);

  /**
   * Consents are asked for by client id and not by network, so this also works before a network is
   * loaded.
   */
  readonly getConsents = async (publish = true): Loaded => {
    const { clientId } = this.env.getEnv().keycloakConfig;
    return this.record.load('consents', this.consents.getAll({ input: { clientId } }), publish);
  };

  readonly getUserWalletBalance = async (publish = true): Loaded => {
    const shopAccount = this.shops.getShopId();
    return this.record.load('walletBalance', this.users.getWalletBallance({ search: { shopAccount } }), publish);
  };

  /**
   * Takes the network from storage instead of `getNetworkId`. For a stored network with the id
   * `ydv2-ostrel` the shop is `vendure:ydv2-ostrel`.
   */
  readonly getDebts = async (publish = true): Loaded => {
    const network = await this.networks.getNetworkInStorage();
    return this.record.load('debtInvoices', this.debts.getAll({ shop: `vendure:${network?.id}` }), publish);
  };

  readonly getPaymentCardsRemote = async (publish = true): Loaded => {
    const psp = getNetworkCardPsp(this.networks.current());
    // Without a payment provider for this network there is nothing to ask for: the record is
    // returned as it stands, which may be null.
    if (!psp) return this.record.user.value;
    const search = { psps: [psp], states: [PaymentCardStateEnum.ENABLED], shop: this.shops.getShopId() };
    return this.record.load('paymentCards', this.cards.getAllPaymentsCards({ search }), publish);
  };

  readonly getCards = async (publish = true): Loaded =>
    this.record.load('cards', this.cards.getAll({ search: { network: this.getNetworkId() } }), publish);

  readonly getMobilityCards = async (publish = true, onlyEnabled = true): Loaded => {
    // Spreading `false` adds no key. With `onlyEnabled` off, the search is just `{ network }`,
    // which leaves the state of the cards open, whereas `enabled: false` would be a filter of its
    // own.
    const search = { network: this.getNetworkId(), ...(onlyEnabled && { enabled: true }) };
    // Uses the same section as `getCards`, so both methods write to `cards` in the record.
    return this.record.load('cards', this.cards.getAll({ search }), publish);
  };

  readonly getMobilityCardsData = async (useCache = false): Promise<MobilityCard[]> => {
    const known = this.record.user.value?.cards?.cards;
    // An empty list counts as known and is returned without a request. Only a missing record or a
    // missing section leads to `getCards`.
    if (useCache && known) return known;
    return (await this.getCards())?.cards?.cards ?? [];
  };

  readonly getAttributeCertification = async (publish = true): Promise<void> => {
    // Must be taken before the request: it remembers whose session this is, so that an answer
    // arriving after a sign-out is not merged into another passenger's record.
    const isSameUser = this.record.followSession();
    const certified = await this.findCertified();
    if (isSameUser()) this.record.merge('certificationAttributes', certified, publish);
  };

  async findCertified(): Promise<UserState['certificationAttributes']> {
    const list = (await this.users.getCertificationAttributes()).data?.me?.certificationAttributes;
    // An empty list passes, a missing one rejects. The rejection lets callers keep what they had:
    // `getAttributeCertification` merges nothing, and the loader falls back on the attributes
    // already in the record.
    if (!list) throw new Error('The answer holds no certified attributes');
    return certificationsOf(list);
  }

  private getNetworkId(): string {
    const network = this.networks.current();
    if (!network) throw new Error('No network is loaded');
    return network.id;
  }
}
