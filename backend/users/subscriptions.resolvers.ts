/*
 * Lists the service subscriptions of an account and lets its user switch them on or off. Enabling
 * needs the mandatory agreements and documents of the service, which findMissing looks for. A
 * service that requires a driving licence goes to IN_CHECK instead of ENABLED. The list of an
 * account is replaced, not changed in place, and subscriptionsOf relies on that.
 */
import { GraphQLError } from 'graphql';
import type { Account } from '../accounts/account.ts';
import { firstSubscriptions } from '../accounts/accounts.seed.ts';
import { self } from '../context.ts';
import type { ServiceRecord } from '../networks/services.seed.ts';
import type { Resolvers, ServiceSubscriptionsInput } from '../schema.generated.ts';
import type { State } from '../state.ts';

/** Documents of which one is enough. */
const IDENTITY = ['ID_CARD', 'PASSPORT'];

/**
 * Names the first thing that is missing, agreements before documents, or returns undefined if
 * nothing is.
 */
function findMissing({ agreements }: State, account: Account, service: ServiceRecord): string | undefined {
  const accepted = account.consents.filter(({ consent }) => consent).map(({ agreement }) => agreement);
  const agreement = agreements.find(({ id, owner, mandatory }) => owner === service.id && mandatory && !accepted.includes(id));
  // A document counts as soon as it is sent, even before it is accepted; only a refused one has to
  // be sent again.
  const sent = account.documents.filter(({ status }) => status !== 'REFUSED').map(({ type }) => type);
  // A passport therefore satisfies a service that asks for an ID_CARD, and the reverse.
  const isSent = (type: string) => sent.some((one) => one === type || (IDENTITY.includes(one) && IDENTITY.includes(type)));
  return agreement?.id ?? service.requiredDocumentTypes!.find(({ type }) => !isSent(type))?.type;
}

export function subscriptionsOf({ networks }: State, account: Account, search?: ServiceSubscriptionsInput | null) {
  const { subscriptions } = account;
  // Adds automatic subscriptions after this answer, so that the app first sees them with the next one.
  const missing = firstSubscriptions(networks).filter((first) => !subscriptions.some(({ id }) => id === first.id));
  // Assigns a new array, so the one filtered below still lacks the additions. Pushing into it
  // would show them in this answer already.
  account.subscriptions = [...subscriptions, ...missing];
  // A filter that is absent or null lets everything through. With only states ['ENABLED'] given,
  // enabled subscriptions of each network and service are returned.
  return subscriptions.filter(
    ({ network, service, state }) =>
      (search?.network ?? network) === network &&
      (search?.services?.includes(service) ?? true) &&
      (search?.states?.includes(state) ?? true),
  );
}

export const subscriptions: Resolvers = {
  User: {
    serviceSubscriptions: (account, { search }, { state }) => subscriptionsOf(state, account, search),
  },
  Mutation: {
    updateSubscriptionState: (_, { userId, network, service: id, newState }, context) => {
      const account = self(context, userId);
      const service = context.state.networks.find((one) => one.id === network)?.services.find((one) => one.id === id);
      if (!service) throw new GraphQLError(`There is no service ${id}`);
      const former = account.subscriptions.find((one) => one.service === id);
      // Users can ask for two states only, and can't leave BLOCKED or SUSPENDED by themselves, not
      // even to disable the service.
      if (!['ENABLED', 'DISABLED'].includes(newState) || ['BLOCKED', 'SUSPENDED'].includes(former?.state ?? '')) {
        throw new GraphQLError('Only the operator can do that');
      }
      // Disabling skips this search, so it works without any agreement or document.
      const missing = newState === 'ENABLED' && findMissing(context.state, account, service);
      if (missing) throw new GraphQLError(`${missing} is missing`);
      // The operator checks the driving licence before it enables the subscription.
      const isChecked = service.requiredDocumentTypes!.some(({ type }) => type === 'DRIVER_LICENSE');
      const state = newState === 'ENABLED' && isChecked ? ('IN_CHECK' as const) : newState;
      const subscription = { id: `subscription-${id}`, service: id, network, state };
      // The former subscription to the service is dropped, if there was one, and the new one goes
      // to the end.
      account.subscriptions = [...account.subscriptions.filter((one) => one !== former), subscription];
      return subscription;
    },
  },
};
