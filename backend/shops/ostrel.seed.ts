/*
 * Holds the catalogue of Ostrel's shop as plain data: shelves of product seeds with texts in
 * French and English and prices in cents. Small helpers build the parts that several products
 * share, such as the rules of a pass, the age limit and the extra questions. Fields left out here
 * are filled in when `aProduct` turns a seed into a product, so a missing field means the default
 * there. The shelves leave the module as one ordered list, next to the payment methods.
 */
import type { ProductSeed, Words } from './product.ts';

export interface ShelfSeed {
  id: string;
  name: Words;
  description: Words;
  /** Badge on the pictures of all products in this group. */
  picture?: string;
  /**
   * Seeds, not finished products. In `aProduct`, a seed without `rides` becomes one trip of 3600
   * seconds, and a partial `rides` overrides just the fields it names.
   */
  products: ProductSeed[];
}

/**
 * In seconds, the unit of `lasts`: `24 * HOUR` is 86400.
 */
const HOUR = 3600;
const ANY_NUMBER = -1;
/** Longer than a month, because the phone dates the validation of a yearly pass from the first day of the month. */
const WHOLE_MONTH = 32 * 24 * HOUR;
/**
 * Spread the result into a seed: `pass(30)` gives any number of one-hour trips for 30 days, plus
 * the fee and the offer beside tickets priced by journey. The spread is shallow, so a `rides`
 * written after it would replace these rules entirely. A product that changes one of them spreads
 * `pass(…).rides` inside its own `rides` and sets the two flags itself.
 */
const pass = (days: number) => ({ rides: { trips: ANY_NUMBER, lasts: HOUR, days }, hasFee: true, isForEveryWay: true });

/** Payment methods of Ostrel's shop. */
export const OSTREL_METHODS = ['apple-pay', 'stripe', 'wallet', 'bank-transfer', 'wave', 'orange-money', 'maxit', 'google-pay'];

/**
 * The limit includes the age of 25, which matches the text: valid until the day before the 26th
 * birthday. Where this is spread, a `conditions` written after it wins, as the monthly and yearly
 * passes do.
 */
const UNDER_26 = { ageUntil: 25, conditions: '<p>Jusqu’à la veille de tes 26 ans. Garde une pièce d’identité sur toi.</p>' };

/** A description with markup, as a network's back office allows it. */
const PAPERS = `<p>Au contrôle, montre ton ticket et <strong>un justificatif</strong> :</p>
<table><thead><tr><th>Tu as</th><th>Tu montres</th></tr></thead><tbody>
<tr><td>moins de 18 ans</td><td>ta carte de collège ou de lycée</td></tr>
<tr><td>18 à 25 ans</td><td>ta pièce d’identité</td></tr></tbody></table>
<script>document.title = 'Conditions';</script>`;

/**
 * Describes one question to the buyer. The name is a key derived from the id,
 * `shop.additionalInfos.birthdate` for `birthdate`, and not a pair of texts, so a new id needs a
 * text under that key.
 */
const asked = (id: string, type: 'DATE' | 'TEXT', mandatory: boolean) => ({
  id,
  name: `shop.additionalInfos.${id}`,
  type,
  mandatory,
});

/**
 * The order of the list differs from `position`: the first entry has 3, and the hour ticket has
 * none, which becomes null. An explicit null for `maxQuantity` also survives the merge with the
 * defaults, where leaving it out would give -1. The sale of the clean-air ticket runs from eight
 * days ago to yesterday, counted from today, so it is over whenever the data is built.
 */
const tickets: ShelfSeed = {
  id: 'tickets',
  name: ['Tickets', 'Tickets'],
  description: ['Bus et tram, correspondances comprises.', 'Bus and tram, changes included.'],
  products: [
    {
      id: 'day-under-26',
      name: ['Ticket journée moins de 26 ans', 'Day ticket under 26'],
      price: 300,
      description: ['Toute la ville pendant 24 heures.', 'The whole town for 24 hours.'],
      picture: 'day-under-26',
      position: 3,
      customFields: UNDER_26,
      rides: { lasts: 24 * HOUR },
      isForEveryWay: true,
    },
    {
      id: 'hour',
      name: ['Ticket 1 heure', '1-hour ticket'],
      price: 170,
      description: [
        'Autant de bus et de trams que tu veux pendant une heure.',
        'As many buses and trams as you like for an hour.',
      ],
      picture: 'hour',
      isByWay: true,
      customFields: { maxQuantity: null, paymentCards: OSTREL_METHODS },
    },
    {
      id: 'day',
      name: ['Ticket journée', 'Day ticket'],
      price: 450,
      description: ['Toute la ville pendant 24 heures.', 'The whole town for 24 hours.'],
      picture: 'day',
      position: 1,
      customFields: { maxQuantity: 10 },
      rides: { lasts: 24 * HOUR },
      isForEveryWay: true,
    },
    {
      id: 'clean-air',
      name: ['Ticket air pur', 'Clean-air ticket'],
      price: 100,
      description: ['La journée à petit prix, les jours de pic de pollution.', 'The cheap day on days of bad air.'],
      picture: 'day',
      position: 4,
      onSale: [-8, -1],
      rides: { lasts: 24 * HOUR },
    },
  ],
};

/**
 * The price is for the whole book: 1450 cents for ten trips is 145 each, against 170 for the hour
 * ticket. `groupQuantity` and `trips` both say ten and have to change together. The `maxQuantity`
 * of 0 is kept as it is, since the defaults fill in just what is left out.
 */
const books: ShelfSeed = {
  id: 'books',
  name: ['Carnets', 'Books of tickets'],
  description: ['Dix trajets d’avance, à prendre quand tu veux.', 'Ten trips ahead, whenever you like.'],
  products: [
    {
      id: 'ten',
      name: ['Carnet de 10 tickets', 'Book of 10 tickets'],
      price: 1450,
      description: ['Dix fois une heure, correspondances comprises.', 'Ten times an hour, changes included.'],
      picture: 'ten',
      position: 1,
      customFields: { groupQuantity: 10 },
      rides: { trips: 10 },
      hasFee: true,
      isForEveryWay: true,
    },
    {
      id: 'ten-under-26',
      name: ['Carnet de 10 tickets moins de 26 ans', 'Book of 10 tickets under 26'],
      price: 1000,
      description: ['Dix fois une heure.', 'Ten times an hour.'],
      picture: 'ten-under-26',
      position: 2,
      customFields: { ...UNDER_26, groupQuantity: 10, maxQuantity: 0 },
      rides: { trips: 10 },
      hasFee: true,
      isForEveryWay: true,
    },
    {
      id: 'ten-funicular',
      name: ['Carnet des 100 ans du funiculaire', 'Book of the funicular’s 100 years'],
      price: 1600,
      description: [
        'Dix tickets dessinés pour l’anniversaire. Il en reste peu.',
        'Ten tickets drawn for the anniversary. Few are left.',
      ],
      picture: 'ten-funicular',
      position: 3,
      customFields: { groupQuantity: 10 },
      rides: { trips: 10 },
      hasFee: true,
      isForEveryWay: true,
    },
  ],
};

/**
 * Shared by the four monthly passes, so an edit changes them all, and the 30 days in the text must
 * agree with `pass(30)`. The type is needed: without it the array would be inferred as `string[]`,
 * which doesn't fit a pair.
 */
const ABOUT_THE_MONTH: Words = [
  'Tous les bus et trams d’Ostrel pendant 30 jours, autant de fois que tu veux. Correspondances et lignes de nuit comprises.<br><br>Le funiculaire est compris aussi, et ton vélo voyage avec toi en dehors des heures de pointe.',
  'All buses and trams of Ostrel for 30 days, as often as you like. Changes and night lines included.<br><br>So is the funicular, and your bike rides along outside the rush hours.',
];

/**
 * The monthly passes take `pass(30)` whole. The yearly ones take just its `rides` for 365 days and
 * then lengthen `lasts` to 32 days, 2764800 seconds; the order matters, because the hour from
 * `pass` would win if it came last. They also carry a `sku` of their own, where other products
 * reuse their id. The yearly price is ten times the monthly one, 10 × 4600 = 46000, as its
 * description promises, so the two move together.
 */
const passes: ShelfSeed = {
  id: 'passes',
  name: ['Abonnements', 'Passes'],
  description: ['Monte sans compter.', 'Get on without counting.'],
  products: [
    {
      id: 'week',
      name: ['Abonnement hebdomadaire', 'Weekly pass'],
      price: 1500,
      description: ['Sept jours de bus et de tram.', 'Seven days of bus and tram.'],
      picture: 'week',
      position: 1,
      ...pass(7),
    },
    {
      id: 'month',
      name: ['Abonnement mensuel', 'Monthly pass'],
      price: 4600,
      description: ABOUT_THE_MONTH,
      picture: 'month',
      position: 2,
      ...pass(30),
    },
    {
      id: 'month-under-26',
      name: ['Abonnement mensuel moins de 26 ans', 'Monthly pass under 26'],
      price: 3100,
      description: ABOUT_THE_MONTH,
      picture: 'month-under-26',
      position: 3,
      customFields: {
        ...UNDER_26,
        conditions: PAPERS,
        additionalInfos: [asked('birthdate', 'DATE', true), asked('start_date', 'DATE', false)],
      },
      ...pass(30),
    },
    {
      id: 'month-over-65',
      name: ['Abonnement mensuel 65 ans et plus', 'Monthly pass 65 and over'],
      price: 2900,
      description: ABOUT_THE_MONTH,
      picture: 'month-over-65',
      position: 4,
      customFields: { ageFrom: 65, conditions: '<p>Dès tes 65 ans. Garde une pièce d’identité sur toi.</p>' },
      ...pass(30),
    },
    {
      id: 'month-solidarity',
      name: ['Abonnement mensuel solidaire', 'Monthly solidarity pass'],
      price: 900,
      description: ABOUT_THE_MONTH,
      picture: 'month',
      position: 5,
      customFields: {
        profiles: ['ostrel:solidaire'],
        conditions: '<p>Avec le profil « Tarif solidaire », que tu demandes dans ton compte.</p>',
      },
      ...pass(30),
    },
    {
      id: 'year',
      name: ['Abonnement annuel', 'Yearly pass'],
      price: 46000,
      description: [
        'Douze mois pour le prix de dix. L’abonnement se renouvelle chaque année ; tu peux l’arrêter quand tu veux.',
        'Twelve months for the price of ten. The pass renews itself each year; stop it whenever you like.',
      ],
      picture: 'year',
      sku: 'abonnement-annuel',
      position: 6,
      customFields: {
        maxQuantity: 1,
        additionalInfos: [
          asked('firstName', 'TEXT', true),
          asked('lastName', 'TEXT', true),
          asked('number_subscriber', 'TEXT', false),
        ],
      },
      rides: { ...pass(365).rides, lasts: WHOLE_MONTH, renewal: 'FREQ=YEARLY' },
      hasFee: true,
    },
    {
      id: 'year-under-26',
      name: ['Abonnement annuel moins de 26 ans', 'Yearly pass under 26'],
      price: 25000,
      description: ['Une année de bus et de tram, avec ta photo.', 'A year of bus and tram, with your photo.'],
      picture: 'year-under-26',
      sku: 'abonnement-annuel-jeune',
      position: 7,
      customFields: {
        ...UNDER_26,
        maxQuantity: 1,
        profiles: ['ostrel:jeune'],
        conditions: '<p>Avec le profil « Moins de 26 ans » et une photo de toi dans ton compte.</p>',
      },
      rides: { ...pass(365).rides, lasts: WHOLE_MONTH, photo: 'VALIDATE' },
      hasFee: true,
      isForEveryWay: true,
    },
  ],
};

/**
 * The shelf's own picture is a badge for its three products. The group ticket is priced per
 * person: four people pay 4 × 130 = 520 cents, and its quantity limit of 5 equals its passenger
 * limit. The family ticket costs 900 for the whole party of up to seven.
 */
const groups: ShelfSeed = {
  id: 'groups',
  name: ['Groupes', 'Groups'],
  description: ['Un seul ticket pour tout le monde.', 'A single ticket for all of you.'],
  picture: 'together',
  products: [
    {
      id: 'group',
      name: ['Ticket groupe', 'Group ticket'],
      price: 130,
      description: ['Une heure ensemble, de deux à cinq. Prix par personne.', 'An hour together, two to five. Price for each.'],
      picture: 'group',
      position: 1,
      customFields: { quantityAsPassengers: true, minPassengers: 2, maxPassengers: 5, maxQuantity: 5 },
    },
    {
      id: 'family',
      name: ['Ticket famille du week-end', 'Weekend family ticket'],
      price: 900,
      description: ['Deux adultes et leurs enfants, 24 heures.', 'Two adults and their children, 24 hours.'],
      picture: 'family',
      position: 2,
      customFields: { maxPassengers: 7, maxQuantity: 3 },
      rides: { lasts: 24 * HOUR },
    },
    {
      id: 'park-and-ride',
      name: ['Parc relais et tram', 'Park and ride'],
      price: 500,
      description: [
        'Laisse la voiture chez Designa pour la journée : tous ses passagers prennent le tram.',
        'Leave the car with Designa for the day: everybody in it takes the tram.',
      ],
      picture: 'park-and-ride',
      position: 3,
      customFields: { type: 'external', maxPassengers: 5 },
      rides: { lasts: 24 * HOUR },
    },
  ],
};

/**
 * Products that depart from the usual rules. A `paymentCards` list set here survives `soldBy`,
 * which adds the shop's methods only where there is none, so the short trip stays payable by
 * wallet alone. The shuttle's price of 0 is also 0 without tax. The match ticket has no picture
 * and ends up with an empty list of assets; its sale ends 1/24 of a day, one hour, from now.
 */
const others: ShelfSeed = {
  id: 'others',
  name: ['Autres trajets', 'Other trips'],
  description: ['La nuit, à deux pas, ou payés plus tard.', 'At night, next door, or paid later.'],
  products: [
    {
      id: 'night',
      name: ['Ticket nuit', 'Night ticket'],
      price: 250,
      description: ['Toutes les lignes de nuit jusqu’au matin.', 'All night lines until the morning.'],
      picture: 'night',
      position: 1,
      rides: { lasts: 9 * HOUR },
    },
    {
      id: 'short',
      name: ['Petit trajet', 'Short trip'],
      price: 90,
      description: ['Trois arrêts, payés avec ta cagnotte.', 'Three stops, paid with your wallet.'],
      picture: 'short',
      position: 2,
      customFields: { paymentCards: ['wallet'] },
      rides: { lasts: 1200 },
    },
    {
      id: 'shuttle',
      name: ['Navette du marché', 'Market shuttle'],
      price: 0,
      description: ['Gratuite, mais il te faut une place.', 'Free, but you need a seat.'],
      picture: 'shuttle',
      position: 3,
      customFields: { maxQuantity: 2, autoActivation: true },
    },
    {
      id: 'pay-later',
      name: ['Trajet payé à l’usage', 'Pay-as-you-go journey'],
      price: 160,
      description: ['Monte maintenant, paie le 10 du mois prochain.', 'Get on now, pay on the 10th of next month.'],
      picture: 'pay-later',
      position: 4,
      customFields: {
        paymentTypes: ['post-payment'],
        paymentCards: ['stripe', 'post-payment', 'wallet'],
        quantityAsPassengers: true,
        maxPassengers: 9,
      },
      isForEveryWay: true,
    },
    {
      id: 'by-message',
      name: ['Ticket par SMS', 'Ticket by text message'],
      price: 190,
      description: [
        'Envoie BUS au 93039 : le ticket arrive par SMS, ton opérateur le compte sur ta facture.',
        'Send BUS to 93039: the ticket comes by text message, and on your phone bill.',
      ],
      picture: 'by-message',
      position: 5,
      customFields: { type: 'sms', phone: '93039', phoneCode: 'BUS' },
    },
    {
      id: 'match',
      name: ['Ticket soir de match', 'Match-night ticket'],
      price: 200,
      description: ['Au stade et retour. En vente jusqu’au coup d’envoi.', 'To the stadium and back. On sale until kick-off.'],
      position: 6,
      onSale: [-1, 1 / 24],
      rides: { lasts: 6 * HOUR },
    },
  ],
};

/**
 * Neither is on sale today: the first ended 40 days ago, the second starts in 60 days and lasts
 * four. Negative offsets lie in the past. Being relative to today, they keep one past and one
 * coming event whatever the date.
 */
const events: ShelfSeed = {
  id: 'events',
  name: ['Événements', 'Events'],
  description: ['Le temps d’une fête.', 'For as long as a party lasts.'],
  products: [
    {
      id: 'music',
      name: ['Nuit de la musique', 'Night of music'],
      price: 300,
      picture: 'night',
      onSale: [-50, -40],
      rides: { lasts: 12 * HOUR },
    },
    {
      id: 'lights',
      name: ['Fête des lumières', 'Festival of lights'],
      price: 300,
      picture: 'night',
      onSale: [60, 64],
      rides: { lasts: 12 * HOUR },
    },
  ],
};

/**
 * A new shelf has to be added here to be exported. Product ids differ across these shelves;
 * `aProduct` derives slugs and variant ids from them, so a repeated id would repeat those too.
 */
export const OSTREL_SHELVES = [tickets, books, passes, groups, others, events];
