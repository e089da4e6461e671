/*
 * Builds the accounts that exist when the backend starts, each prepared for one situation that a
 * developer or a test wants to try. An account comes about in three layers: general defaults, then
 * an id, first subscriptions and consents derived from the e-mail address, the networks and the
 * agreements, and last the fields that make it special. Cards, wallets, debts and messages are not
 * set here. Where records of other domains name an owner, they do so by the account's id, so
 * renaming an address here cuts that tie.
 */
import { randomUUID } from 'node:crypto';
import { NEW_AGREEMENT, type AgreementRecord } from '../agreements/agreements.seed.ts';
import { NEIGHBOURS } from '../communities/communities.seed.ts';
import { PORTRAIT_OF_CERTIFIED } from '../content/uploads.seed.ts';
import { daysAgo } from '../days-ago.ts';
import { favoritesOfComplete } from '../favorites/favorites.seed.ts';
import type { NetworkRecord } from '../networks/networks.seed.ts';
import type { AddressType } from '../schema.generated.ts';
import { followedLine } from '../notifications/followed-lines.ts';
import { toPosition } from '../town/ground.ts';
import { addressSpot } from '../town/places.ts';
import type { Account } from './account.ts';
import { SUBSCRIBED } from './subscribed.seed.ts';

/**
 * The default password of all accounts built here, and the one with which the tests sign in and
 * register. It has small letters, a capital, digits and punctuation marks in twelve characters, so
 * it passes `isGoodPassword`. A replacement should pass as well.
 */
export const PASSWORD = 'Trajet-2027!';

/**
 * An account with a verified e-mail address, without a phone number and without debts. The given fields replace these defaults.
 */
export const anAccount = (own: Partial<Account> & { email: string }): Account => ({
  id: randomUUID(),
  goodFor: '',
  password: PASSWORD,
  emailVerified: true,
  firstName: 'Alix',
  lastName: 'Perrin',
  certified: [],
  states: { accountState: 'VALIDATED', activityState: 'ACTIVE', closedState: 'OPEN', userState: 'HEALTHY' },
  userStates: [{ shopState: 'HEALTHY', userState: 'HEALTHY' }],
  profiles: [],
  subscriptions: [],
  tags: [],
  addresses: [],
  consents: [],
  favorites: [],
  followedLines: [],
  readMessages: [],
  documents: [],
  activity: null,
  picture: null,
  codes: {},
  ...own,
  attributes: {
    phone: null,
    pictureStatus: null,
    birthdate: null,
    gender: null,
    locale: 'fr',
    quenvoAccount: true,
    ...own.attributes,
  },
});

/** Subscriptions that every user has from the start, because some services subscribe everybody automatically. */
export const firstSubscriptions = (networks: NetworkRecord[]): Account['subscriptions'] =>
  networks.flatMap(({ id: network, services }) =>
    services
      .filter(({ autoSubscription }) => autoSubscription)
      .map(({ id: service }) => ({ id: `subscription-${service}`, state: 'ENABLED' as const, service, network })),
  );

/**
 * Categories that get a yes although they are optional. With the seeded agreements,
 * `ydv2-ostrel:RECEIVE_EMAIL` is accepted for this reason and `ydv2-ostrel:RGPD` because it is
 * mandatory, while `ydv2-ostrel:NEWSLETTER` is declined. The list holds plain strings, so the
 * compiler doesn't notice a misspelt category.
 */
const WANTED = ['RECEIVE_EMAIL'];

/** Answers to all agreements: yes to the mandatory ones and to e-mails, no to the rest. */
const answerAll = (agreements: AgreementRecord[]): Account['consents'] =>
  agreements
    .filter(({ id }) => id !== NEW_AGREEMENT.id)
    .map(({ id, mandatory, category }) => ({
      id: `consent-${id}`,
      agreement: id,
      consent: mandatory || WANTED.includes(category),
      createdAt: '2025-09-01T07:30:00+02:00',
      deviceId: null,
      userId: '',
    }));

/**
 * Makes an address in Ostrel whose coordinates are derived from the street, so a new one needs a
 * street that `addressSpot` can place. Each given type becomes a default association: `'WORK'`
 * leads to `[{ type: 'WORK', isDefault: true }]`. Without a type the list is empty, as for the
 * address `plain`.
 */
const anAddress = (id: string, street: string, ...types: AddressType[]): Account['addresses'][number] => ({
  id,
  street,
  streetLine2: null,
  zip: '39940',
  city: 'Ostrel',
  state: 'Franche-Vallée',
  company: null,
  coordinates: toPosition(addressSpot(street).spot),
  associations: types.map((type) => ({ type, isDefault: true })),
});
/**
 * Several accounts hold this same object, and the variants made by spreading it still share its
 * inner objects. Code that changes an address must therefore replace it and its associations,
 * since setting a field in place would move the home of other accounts too. It has to stand above
 * `CERTIFIED`, which reads it while the module loads.
 */
const home = anAddress('home', '12 Rue des Tanneurs', 'HOME');

/**
 * First and last names are combined by index. The lengths of both lists have no common divisor, so no two neighbours have the
 * same full name.
 */
const FIRST_NAMES = 'Jeanne Malik Sofia Hugo Aya Paul Nour Louis Inès Tom Maëlle Karim Zoé'.split(' ');
/**
 * With 13 first and 8 last names, 104 neighbours get different full names: index 0 is Jeanne Roux,
 * and index 13 is Jeanne again but with `13 % 8 = 5`, Petit. A fourteenth first name would share
 * the divisor 2 with 8 and bring the first repetition down to index 56.
 */
const LAST_NAMES = 'Roux Benali Costa Girard Traoré Petit Haddad Meyer'.split(' ');

/** Every piece of identity is certified. The phone number is foreign. */
const CERTIFIED: Partial<Account> = {
  firstName: 'Awa',
  lastName: "N'Diaye",
  attributes: {
    ...{ phone: '+212612345678', birthdate: '1990-04-21', gender: 'FEMALE', locale: 'fr', quenvoAccount: true },
    pictureStatus: 'VALID',
  },
  certified: ['ADDRESS', 'BIRTHDATE', 'EMAIL', 'FIRSTNAME', 'GENDER', 'LASTNAME', 'PHONE', 'PROFILE'],
  picture: PORTRAIT_OF_CERTIFIED.name,
  addresses: [home],
};

/** A passenger with a reduced fare, which is valid for four more years. */
const YOUNG: Partial<Account> = {
  firstName: 'Lina',
  lastName: 'Okafor',
  attributes: { birthdate: daysAgo(21 * 365).slice(0, 10), locale: 'fr', quenvoAccount: true },
  profiles: [
    {
      id: 'ostrel:jeune',
      name: 'Moins de 26 ans',
      createdAt: daysAgo(40),
      updatedAt: daysAgo(40),
      expirationDate: daysAgo(-1500),
    },
  ],
};

/** All accounts at the start. The part of the e-mail before the "@" describes the account's state, and is also its id. */
export function seedAccounts(networks: NetworkRecord[], agreements: AgreementRecord[]): Account[] {
  // One array for all accounts that don't bring their own consents. Pushing an answer into it
  // would give that answer to each of them, so a change has to put a new array into the account.
  const consents = answerAll(agreements);
  // The same answers, but with a yes to text messages from Ostrel, which `answerAll` declines as
  // optional. Only the changed answer is copied, and the other entries are the same objects as in
  // `consents`.
  const withMessages = consents.map((one) => (one.agreement === 'ydv2-ostrel:RECEIVE_SMS' ? { ...one, consent: true } : one));
  const account = (email: string, goodFor: string, own: Partial<Account> = {}) =>
    anAccount({ email, goodFor, id: email.split('@')[0], subscriptions: firstSubscriptions(networks), consents, ...own });
  return [
    account('complete@example.org', 'has everything: tickets, cards, a wallet, addresses, favourites, messages', {
      firstName: 'Camille',
      lastName: 'Morvan',
      attributes: { phone: '+33612345678', birthdate: '1988-07-14', gender: 'FEMALE', locale: 'fr', quenvoAccount: true },
      certified: ['PHONE', 'EMAIL'],
      addresses: [{ ...home, associations: [...home.associations, { type: 'BILLING', isDefault: true }] }],
      favorites: favoritesOfComplete(),
      followedLines: ['Ligne 1', 'Ligne C3', 'Ligne 99'].map(followedLine),
      readMessages: ['message-8', 'message-13', 'message-40'],
    }),
    account('unverified@example.org', 'has yet to confirm the e-mail address', { emailVerified: false }),
    account('unmigrated@example.org', 'comes from the network’s former app', { attributes: { quenvoAccount: false } }),
    account('new-terms@example.org', 'is asked for new terms', {
      consents: consents.filter(({ agreement }) => agreement !== 'ydv2-ostrel:RGPD'),
    }),
    account('in-debt@example.org', 'owes a fare', {
      states: { accountState: 'VALIDATED', activityState: 'ACTIVE', closedState: 'OPEN', userState: 'IN_SURVEILLANCE' },
    }),
    account('debt-message@example.org', 'is told of a debt by a message that leads elsewhere'),
    account('watched@example.org', 'is watched by the shop: each service is suspended', {
      userStates: [{ shopState: 'IN_SURVEILLANCE', userState: 'HEALTHY' }],
    }),
    account('uncertified-phone@example.org', 'has yet to confirm the phone number', {
      attributes: { phone: '+33698765432', locale: 'fr', quenvoAccount: true },
      consents: withMessages,
    }),
    account('certified@example.org', 'has everything about her proven, and a foreign number', {
      ...CERTIFIED,
      consents: withMessages,
    }),
    account('many-addresses@example.org', 'has an address of each kind', {
      addresses: [
        anAddress('plain', '18 Rue du Théâtre'),
        home,
        anAddress('work', '52 Boulevard de l’Université', 'WORK'),
        anAddress('billing', '20 Avenue de l’Ouest', 'BILLING'),
        anAddress('shipping', '4 Rue du Port', 'SHIPPING'),
      ],
    }),
    account('vague-home@example.org', 'has a home without postcode and coordinates, and a certified phone number', {
      attributes: { phone: '+33612345678', locale: 'fr', quenvoAccount: true },
      certified: ['PHONE'],
      addresses: [{ ...home, zip: null, coordinates: null }],
    }),
    account('subscribed@example.org', 'has a subscription in each state (edition "full", network Aubrane)', {
      ...SUBSCRIBED,
      addresses: [home],
    }),
    account('young@example.org', 'travels at a reduced fare', YOUNG),
    account('commuter@example.org', 'has an address of work, none of home', {
      firstName: 'Idris',
      lastName: 'Keller',
      addresses: [anAddress('work', '52 Boulevard de l’Université', 'WORK')],
    }),
    // The bank cards and wallets of these accounts stand in the seeds of those domains.
    account('refused-card@example.org', 'pays with a bank card that is refused'),
    account('expired-card@example.org', 'has a bank card that is over'),
    account('ending-card@example.org', 'has a bank card that ends this month'),
    account('pending-card@example.org', 'waits for a mobility card'),
    account('wallet-not-activated@example.org', 'has a wallet that is not open yet'),
    ...NEIGHBOURS.map((name, index) =>
      account(`${name}@example.org`, '', {
        firstName: FIRST_NAMES[index % FIRST_NAMES.length],
        lastName: LAST_NAMES[index % LAST_NAMES.length],
      }),
    ),
    account('newcomer@example.org', 'uses no service yet', { subscriptions: [] }),
    account('staff@staff.example.org', 'becomes a developer by tapping the version seven times'),
    account('fake@notstaff.example.org', 'only looks like one of the company'),
  ];
}
