import { inject, Service } from '@angular/core';
import { AgreementsFetchService } from '@core/api/agreements/agreements-fetch.service';
import { AgreementCategory, ServiceSubscriptionState } from '@core/api/schema.generated';
import { EnvService } from '@core/foundation/environment/env.service';
import { NetworkService } from '@core/foundation/network/network.service';
import type { UserState } from '@core/foundation/passenger/user-state';
import type { Agreement, AgreementsBundle } from './agreement';

/** Loads the agreements of the app, the network and its services, and finds those without an answer. */
@Service()
export class AgreementsService {
  private readonly agreements = inject(AgreementsFetchService);
  private readonly env = inject(EnvService);
  private readonly networks = inject(NetworkService);

  async getAgreements(user?: Asker | null, onlyNew = false, networkId = this.networks.getId()): Promise<AgreementsBundle> {
    const { clientId } = this.env.getEnv().keycloakConfig;
    const { data } = await this.agreements.getOfNetworkServices({ clientId, networkId, user: user?.id });
    const isWanted = ({ lastConsent }: Agreement) => !onlyNew || !lastConsent;
    const active = (list: Agreement[] = []) => list.filter((agreement) => agreement.active && isWanted(agreement));

    const client = active(data?.client?.agreements);
    const network = active(data?.network?.agreements);
    const subscribed = user?.serviceSubscriptions?.filter(({ state }) => state === ServiceSubscriptionState.ENABLED) ?? [];
    const services = Object.fromEntries(
      subscribed.flatMap(({ service }) => {
        const found = data?.network?.services.find(({ id }) => id === service.id);
        return found ? [[found.id, found.agreements.filter(isWanted)]] : [];
      }),
    );
    return {
      client,
      network: mandatoryFirst(onlyNew ? network.filter(isAskedInWindow) : network),
      services,
      newAgreements: onlyNew && [client, network, ...Object.values(services)].some(({ length }) => length > 0),
    };
  }

  /** Loads the agreements that must be accepted before the app can be used. */
  async getAgreementsToStart(): Promise<Agreement[]> {
    const { clientId } = this.env.getEnv().keycloakConfig;
    const { data } = await this.agreements.getWithNetwork({ clientId, mandatory: true, networkId: this.networks.getId() });
    return [...(data?.client?.agreements ?? []), ...(data?.network?.agreements ?? [])];
  }
}

/**
 * The passenger who is asked. Services have agreements for their subscribers only: without `serviceSubscriptions`, none are
 * loaded.
 */
type Asker = Pick<UserState, 'id'> & Partial<Pick<UserState, 'serviceSubscriptions'>>;

/** Whether the sheet with new terms has this agreement. Consent to text messages is asked for beside the phone number instead. */
const isAskedInWindow = ({ category }: Agreement) => category !== AgreementCategory.RECEIVE_SMS;

const mandatoryFirst = (list: Agreement[]) => [...list].sort((a, b) => Number(b.mandatory) - Number(a.mandatory));
