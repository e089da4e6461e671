/*
 * Answers queries for the terms of the app, a network or a service, by filtering one common list
 * by owner. Page addresses, translations and the user's last answer are not stored with an
 * agreement but worked out per request.
 */
import type { Resolvers } from '../schema.generated.ts';
import { APP, type AgreementRecord } from './agreements.seed.ts';

/**
 * Without `mandatory` the value is compared with itself, so both kinds pass. For `ydv2-ostrel`,
 * `true` leaves only the RGPD agreement, `false` the three optional ones.
 */
const of = (agreements: AgreementRecord[], owner: string, mandatory?: boolean | null) =>
  agreements.filter((agreement) => agreement.owner === owner && (mandatory ?? agreement.mandatory) === agreement.mandatory);

const link = ({ category }: AgreementRecord, language: string, address: string) =>
  `${address}/legal/${category.toLowerCase()}?lang=${language}`;

export const agreements: Resolvers = {
  Client: { agreements: (_, { service, mandatory }, { state }) => of(state.agreements, service ?? APP, mandatory) },
  Network: { agreements: ({ id }, { mandatory }, { state }) => of(state.agreements, id, mandatory) },
  Service: { agreements: ({ id }, _, { state }) => of(state.agreements, id) },
  Agreement: {
    // The French page, whatever the language; the English one is found through `translations`.
    url: (agreement, _, { address }) => link(agreement, 'fr', address),
    translations: (agreement, _, { address }) =>
      (['fr', 'en'] as const).map((languageCode) => ({
        languageCode,
        label: agreement.labels[languageCode],
        // The app's own terms have no English page, so that tests cover an agreement whose translation lacks its address.
        url: agreement.owner === APP && languageCode === 'en' ? null : link(agreement, languageCode, address),
      })),
    /** Null when somebody asks for another user's answers. */
    lastConsent: ({ id }, { user }, { account }) =>
      (account?.id === user && account?.consents.find(({ agreement }) => agreement === id)) || null,
  },
};
