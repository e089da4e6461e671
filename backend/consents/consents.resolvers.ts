/*
 * Lists the consents of a user and records new answers. A record holds the agreement's id alone;
 * the agreement is looked up when a query asks for it.
 */
import { randomUUID } from 'node:crypto';
import { GraphQLError } from 'graphql';
import { APP } from '../agreements/agreements.seed.ts';
import type { Consent, Resolvers } from '../schema.generated.ts';

export type ConsentRecord = Omit<Consent, 'agreement'> & { agreement: string };

export const consents: Resolvers = {
  User: {
    consents: ({ consents }, { input }, { state }) =>
      consents.filter(({ agreement: id }) => {
        const owner = state.agreements.find((agreement) => agreement.id === id)?.owner;
        // An agreement of another network drops out. One whose owner lacks the network prefix
        // stays, whatever network is asked for.
        return !input?.network || owner === APP || owner === input.network || !owner?.startsWith('ydv2-');
      }),
  },
  Consent: { agreement: (consent, _, { state }) => findAgreement(state.agreements, consent.agreement) },
  Mutation: {
    createConsent: (_, { agreementId, consent }, { state, account }) => {
      // Called for its error: an unknown agreement is refused before anything is stored, for
      // visitors too.
      findAgreement(state.agreements, agreementId);
      const answer = { id: randomUUID(), consent, createdAt: new Date().toISOString(), deviceId: null, agreement: agreementId };
      // Visitors answer in the onboarding. Their answers aren't stored, since no operation reads them.
      if (!account) return { ...answer, userId: 'visitor' };
      const record = { ...answer, userId: account.id };
      // A new answer replaces any earlier one to the same agreement.
      account.consents = [...account.consents.filter(({ agreement }) => agreement !== agreementId), record];
      return record;
    },
  },
};

function findAgreement<T extends { id: string }>(agreements: T[], id: string): T {
  const agreement = agreements.find((one) => one.id === id);
  if (!agreement) throw new GraphQLError(`There is no agreement ${id}`);
  return agreement;
}
