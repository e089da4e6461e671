/**
 * Builds the fixed answer for one test network, with its points of interest, profiles, services,
 * agreements, shop and parents. Small helpers turn short lists into records with a `__typename`,
 * and `TEST_NETWORK` gathers the results at the end. The constants are evaluated from top to
 * bottom when the module loads, so a list has to stand below the helpers and data it uses.
 */
const ID = 'aubrane';
/**
 * Adds the type name that GraphQL answers can carry. A record with its own `__typename` would keep
 * it, as the spread comes last.
 */
const typed = <T extends object>(__typename: string, record: T) => ({ __typename, ...record });
const types = (...list: string[]) => list.map((type) => typed('DocumentType', { type }));

/**
 * A category can occur with several sources, as `parking` does with four, so only the pair of both
 * identifies an entry.
 */
const poiCategories = [
  ...['bicycle_parking', 'library', 'museum', 'theatre', 'hospital', 'pharmacy', 'school', 'town_hall', 'post_office'].map(
    (category) => [category, 'open-street-map'],
  ),
  ...['bicycle_rental', 'parking', 'charging-station'].map((category) => [category, 'open-street-map']),
  ...[
    ['bicycle_rental', 'pedralo'],
    ['bicycle_parking', 'depositary'],
    ['parking', 'orbility'],
    ['parking', 'designa'],
    ['parking', 'tobrik'],
    ['car_sharing', 'citiz'],
    ['charging-station', 'izivia'],
    ['borne_recharge_izivia', 'izivia'],
  ],
].map(([category, source]) => typed('PoiCategory', { category, source, position: 0 }));

/**
 * The order matters: in `profiles` the first ten ask for family proofs, the last two for no
 * documents.
 */
const SUBURBS = [
  'Bellefont',
  'Champlitte',
  'Dorey',
  'Essarts',
  'Frasne',
  'Grandval',
  'Hautpré',
  'Joux',
  'Lavans',
  'Morteval',
  'Nods',
  'Orchamp',
];
const FAMILY_PROOFS = types('FAMILY_RECORD_BOOK', 'PASSPORT', 'PROOF_OF_ADDRESS', 'ID_CARD');
/**
 * The id is the network's id and the town in lower case without spaces. Accents stay, as in
 * `aubrane:hautpré`.
 */
const profile = (town: string, name: string, requiredDocumentTypes: object[]) =>
  typed('Profile', { id: `${ID}:${town.toLowerCase().replaceAll(' ', '')}`, name, requiredDocumentTypes });

const profiles = [
  profile('Aubrane', 'Aubrane, année scolaire', FAMILY_PROOFS),
  ...SUBURBS.map((town, index) => profile(town, `${town}, année civile`, index < 10 ? FAMILY_PROOFS : [])),
];

/**
 * `KINDS` is a `Record` over this type, so a new kind doesn't compile until it has an entry there.
 */
type Kind = 'newsletter' | 'cgu' | 'rgpd' | 'cookies1' | 'cookies2' | 'cookies3';
/** Category, place in the form, and whether the service needs it. */
const KINDS: Record<Kind, { category: string; displayOrder: number; mandatory: boolean }> = {
  newsletter: { category: 'NEWSLETTER', displayOrder: 1, mandatory: false },
  cgu: { category: 'CGU', displayOrder: 1, mandatory: true },
  rgpd: { category: 'RGPD', displayOrder: 2, mandatory: true },
  cookies1: { category: 'COOKIES', displayOrder: 3, mandatory: true },
  cookies2: { category: 'COOKIES', displayOrder: 4, mandatory: true },
  cookies3: { category: 'COOKIES', displayOrder: 5, mandatory: true },
};

/**
 * Only `cgu` and `rgpd` get a `url`; for the other kinds it is null, both here and in the
 * translation. The label is put together from service and kind, such as `agreements.velo.cgu`, and
 * the spread of `KINDS` adds the category, the order and whether the agreement is mandatory.
 */
function agreement(service: string, kind: Kind) {
  const label = `agreements.${service}.${kind}`;
  const url = kind === 'cgu' || kind === 'rgpd' ? `https://preprod.example.org/${service}/${kind}` : null;
  return typed('Agreement', {
    id: `${ID}-${service}-${kind}`,
    label,
    file: null,
    url,
    version: 1,
    active: true,
    onLoad: true,
    checkbox: true,
    ...KINDS[kind],
    translations: [typed('AgreementTranslation', { languageCode: 'fr', label, url })],
  });
}

/**
 * `service` takes the first so many of these, so the order decides what is left out: 6 drops
 * `PHONE`, 0 asks for nothing.
 */
const ATTRIBUTES = ['ADDRESS', 'EMAIL', 'GENDER', 'LASTNAME', 'BIRTHDATE', 'FIRSTNAME', 'PHONE'];
const DRIVER_PROOFS = types('SELFIE_ID_CARD', 'PASSPORT', 'PROOF_OF_ADDRESS', 'DRIVER_LICENSE', 'ID_CARD');

/**
 * `attributes` is a count, not a list. `slug` goes into the id of the service and the ids of its
 * agreements, so two services must not share one.
 */
const service = (slug: string, name: string, category: string, attributes: number, kinds: Kind[], documents: object[] = []) =>
  typed('Service', {
    id: `${ID}:${slug}`,
    name,
    enabled: true,
    category,
    requiredDocumentTypes: documents,
    requiredCertificationAttributes: ATTRIBUTES.slice(0, attributes).map((attribute) =>
      typed('RequiredCertificationAttribute', { attribute }),
    ),
    agreements: kinds.map((kind) => agreement(slug, kind)),
    qrCodeConfig: null,
    autoSubscription: false,
  });

/**
 * The last three have neither attributes nor agreements, and only the car-sharing service asks for
 * documents.
 */
const services = [
  service('vosca', 'Vosca', 'PUBLIC_TRANSPORT', 7, ['newsletter', 'cgu', 'rgpd']),
  service('citiz', 'Citiz', 'CAR_SHARING', 7, ['newsletter', 'cgu', 'rgpd', 'cookies1', 'cookies2', 'cookies3'], DRIVER_PROOFS),
  service('pedralo', 'Pedralo', 'BIKE_SHARING', 7, ['cgu', 'rgpd']),
  service('velo', 'Vélo longue durée', 'BIKE_RENTAL', 7, ['cgu', 'rgpd']),
  service('orbility', 'Parking Gare', 'PARKING', 6, ['cgu', 'rgpd']),
  service('designa', 'Parking Halles', 'PARKING', 6, ['cgu', 'rgpd']),
  service('tobrik', 'Parking Port', 'PARKING', 0, []),
  service('mob', 'Compte mobilité', 'MOBILITY_AIDS', 0, []),
  service('aids', 'Aides locales', 'MOBILITY_AIDS', 0, []),
];

const method = (code: string, type: string) =>
  typed('PaymentMethod', {
    id: `method-${code}`,
    enabled: true,
    name: code,
    code,
    customFields: typed('PaymentMethodCustomFields', { type }),
  });
const parent = (id: string, coverageId: string) => typed('Network', { id, navitia: typed('Navitia', { coverageId }) });
/**
 * Used in `cardIssuer` for `cardProduct`, for the product's id and for the start of its variant's
 * id, so that the three agree.
 */
const CARD_PRODUCT = '5b0c6c5e-3f3e-4a2b-9a77-0c1d2e3f4a5b';

/**
 * `totalItems` is written by hand and has to follow the payment methods: three internal ones and
 * one of type `CB` make 4. `parents` is there even if a query sets `withParent` to false, as the
 * data doesn't depend on the variables. The ids in `commercialModes` are those that the lines in
 * `mock-departures.ts` use.
 */
export const TEST_NETWORK = typed('Network', {
  id: ID,
  name: 'Aubrane',
  region: typed('Region', {
    center: { type: 'Point', coordinates: [6.02, 47.23] },
    timezone: 'Europe/Paris',
    level: typed('RegionLevel', { name: 'City' }),
  }),
  distance: null,
  createdAt: '2022-03-01T09:00:00+01:00',
  configV1: {
    name: ID,
    footer: { block1: 'accountClient', block2: 'map', block3: 'itineraryV2', block4: 'signal_home' },
    edition: ID,
    zone_id: 145,
    paymentMethod: 'CB',
  },
  features: ['MTICKET'],
  documentTypes: types(
    ...['FAMILY_RECORD_BOOK', 'SELFIE_ID_CARD', 'PASSPORT', 'PROOF_OF_ADDRESS'],
    ...['DRIVER_LICENSE', 'ID_CARD', 'INCLUSION_MOBILITY_CARD', 'SELFIE'],
  ),
  poiCategories,
  cardIssuer: typed('CardIssuer', {
    cardProduct: CARD_PRODUCT,
    allowCreation: 'IF_NONE_EXIST',
    product: typed('Product', {
      id: CARD_PRODUCT,
      variants: [typed('ProductVariant', { id: `${CARD_PRODUCT}-1`, price: 0, priceWithTax: 0 })],
      customFields: typed('ProductCustomFields', { paymentTypes: ['pre-payment'] }),
    }),
  }),
  profiles,
  services,
  navitia: typed('Navitia', {
    coverageId: 'fr-aubrane',
    datasetId: 'AUB',
    commercialModes: [
      typed('CommercialModeEntity', { id: 'BUS', name: 'Bus', position: 3 }),
      typed('CommercialModeEntity', { id: 'TRAMWAY', name: 'Tramway', position: 2 }),
    ],
  }),
  shops: [
    typed('Shop', {
      id: `vendure:${ID}`,
      paymentMethods: typed('PaymentMethodList', {
        totalItems: 4,
        items: [...['post-payment', 'free-order', 'wallet'].map((code) => method(code, 'INTERNAL')), method('stripe', 'CB')],
      }),
    }),
  ],
  parents: [parent('france', 'sncf'), parent('ydv2-aubrane', 'fr-aubrane'), parent('ydv2-france', 'sncf')],
});
