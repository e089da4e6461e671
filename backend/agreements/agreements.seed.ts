/*
 * Defines the terms that users can be asked to accept, and how they are stored. The owner's id
 * ties an agreement to the app, a network or a service, and consents refer to the agreement's id.
 */
import type { NetworkRecord } from '../networks/networks.seed.ts';
import type { Agreement, AgreementCategory } from '../schema.generated.ts';

/**
 * Leaves out the fields that the resolvers compute for each request.
 */
export type AgreementRecord = Omit<Agreement, 'lastConsent' | 'url' | 'translations'> & {
  /** Id of the app, network or service to which the terms belong. */
  owner: string;
  labels: { fr: string; en: string };
};

/**
 * Owner of the app's own terms, and the one assumed when a client query names no service.
 */
export const APP = 'app';

const LABELS: Record<AgreementCategory, AgreementRecord['labels']> = {
  CGU: { fr: 'Conditions générales d’utilisation', en: 'Terms of use' },
  CGV: { fr: 'Conditions générales de vente', en: 'Terms of sale' },
  COOKIES: { fr: 'Mesure d’audience', en: 'Audience measurement' },
  NEWSLETTER: { fr: 'Recevoir la lettre d’information', en: 'Receive the newsletter' },
  RECEIVE_EMAIL: { fr: 'Recevoir les alertes par e-mail', en: 'Receive alerts by e-mail' },
  RECEIVE_SMS: { fr: 'Recevoir les alertes par SMS', en: 'Receive alerts by text message' },
  RGPD: { fr: 'Protection des données personnelles', en: 'Protection of personal data' },
  SHARE_DATA: { fr: 'Partage des données entre services', en: 'Sharing of data between services' },
};

/**
 * The id is made of owner and category, as in `ydv2-ostrel:RGPD`, so an owner can have only one
 * agreement of a category. Other seeds and tests spell these ids out.
 */
const anAgreement = (owner: string, category: AgreementCategory, mandatory = false): AgreementRecord => ({
  id: `${owner}:${category}`,
  owner,
  category,
  mandatory,
  label: LABELS[category].fr,
  labels: LABELS[category],
  file: null,
  version: 1,
  active: true,
  onLoad: true,
  checkbox: true,
  displayOrder: null,
  createdAt: '2023-03-01T08:00:00+01:00',
});

/** An agreement that no seeded account has answered yet. */
export const NEW_AGREEMENT = anAgreement('ydv2-aubrane', 'SHARE_DATA', true);

/**
 * Each network gets the same four agreements, of which only RGPD is mandatory.
 */
export const seedAgreements = (networks: NetworkRecord[]): AgreementRecord[] => [
  anAgreement(APP, 'CGU', true),
  ...networks.flatMap(({ id }) => [
    anAgreement(id, 'NEWSLETTER'),
    anAgreement(id, 'RECEIVE_EMAIL'),
    anAgreement(id, 'RECEIVE_SMS'),
    anAgreement(id, 'RGPD', true),
  ]),
  NEW_AGREEMENT,
  anAgreement('aubrane:vosca', 'SHARE_DATA'),
  anAgreement('aubrane:citiz', 'CGU', true),
  anAgreement('aubrane:covoit', 'CGU', true),
  anAgreement('aubrane:covoit', 'COOKIES'),
];
