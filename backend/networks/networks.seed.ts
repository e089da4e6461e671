/*
 * Builds the networks with which the state starts. aNetwork completes a short description with
 * defaults, and the constants below call it once, when the module loads. seedNetworks puts these
 * records into a new array and adds a few that it builds on each call. The array is therefore new
 * each time, but most records in it are the same objects, so a change to one of them shows in
 * every list. Constants are initialised from top to bottom, so a helper or list has to stand above
 * the network that uses it.
 */
import { BIKES } from '../poi/poi-kinds.ts';
import { AUBRANE_POIS, POIS, type PoiRecord } from '../poi/poi.seed.ts';
import type { Client, CommercialModeEntity, Navitia, Network } from '../schema.generated.ts';
import { aService, attributes, AUBRANE_SERVICES, documentTypes, type ServiceRecord } from './services.seed.ts';
import { FREE_MOBILITY_CARD, MOBILITY_CARD } from '../shops/shops.seed.ts';
import { AUBRANE_LINES, AUBRANE_STOPS } from '../town/aubrane-lines.ts';
import { AUBRANE_CENTRE } from '../town/aubrane.ts';
import { CENTRE, TOWN, type Position } from '../town/ground.ts';
import { LINES, type TownLine } from '../town/lines.ts';
import { STOPS, type TownStop } from '../town/stops.ts';

export type ClientRecord = Pick<Client, 'id'>;
/**
 * Matches what the resolver of a network's navitia field returns: the network's id serves as
 * datasetId and its modes as commercialModes.
 */
export type NavitiaRecord = Pick<Navitia, 'coverageId' | 'datasetId' | 'commercialModes'> & {
  lines: TownLine[];
  stops: TownStop[];
  pois: PoiRecord[];
};

/**
 * The fields picked from the schema are stored as they are. Those below differ from the schema's:
 * parents, for example, are plain ids here, and the resolver turns them into networks.
 */
export type NetworkRecord = Pick<
  Network,
  'id' | 'name' | 'region' | 'createdAt' | 'configV1' | 'features' | 'documentTypes' | 'poiCategories' | 'cardIssuer' | 'profiles'
> & {
  /** Administrative level in OpenStreetMap: 8 for a town, 6 for a department, 4 for a region, 2 for a country. */
  osmLevel: number;
  /** Null if the network has no timetable. */
  coverageId: string | null;
  /**
   * Reaches the app as commercialModes. It isn't derived from the lines, so both have to be kept
   * in step by hand.
   */
  modes: CommercialModeEntity[];
  services: ServiceRecord[];
  lines: TownLine[];
  stops: TownStop[];
  pois: PoiRecord[];
  /** Ids of the networks to which this one belongs. */
  parents: string[];
  /** Metres to the position that was searched for. */
  distance?: number | null;
};

/**
 * Fields of the description replace the defaults as a whole: a list that is given isn't merged
 * with the default one. A field given as undefined would also replace its default, so leave it out
 * instead.
 */
const aNetwork = (network: Pick<NetworkRecord, 'id' | 'name'> & Partial<NetworkRecord> & { centre: Position }): NetworkRecord => {
  // The centre is taken out because the record keeps it in its region only. The other fields go
  // through unchanged.
  const { centre, ...own } = network;
  return {
    osmLevel: 8,
    region: { center: centre, timezone: TOWN.timezone, level: { name: 'City' } },
    createdAt: '2023-03-01T08:00:00+01:00',
    configV1: { use_email: true, use_sms: true },
    features: ['MTICKET', 'SHOP'],
    documentTypes: documentTypes('ID_CARD', 'PASSPORT', 'DRIVER_LICENSE', 'PROOF_OF_ADDRESS', 'SELFIE_ID_CARD'),
    poiCategories: [],
    cardIssuer: null,
    profiles: [],
    coverageId: `fr-${own.id}`,
    modes: [{ id: 'BUS', name: 'Bus', position: 1 }],
    services: [],
    lines: [],
    stops: [],
    pois: [],
    parents: ['ydv2-france'],
    ...own,
  };
};

/** Categories of the points, in the order in which the app lists them. */
const categoriesOf = (pois: PoiRecord[]) =>
  [...new Set(pois.map(({ category }) => category))].sort((a, b) => (a.position ?? 0) - (b.position ?? 0));

/** Lines, stops and bike stations of Ostrel, shared by the networks around it. */
const OSTRELS = {
  lines: LINES,
  stops: STOPS,
  modes: [
    { id: 'BUS', name: 'Bus', position: 1 },
    { id: 'TRAMWAY', name: 'Tramway', position: 2 },
    { id: 'FUNICULAR', name: 'Funiculaire', position: 3 },
  ],
  poiCategories: categoriesOf(POIS),
  pois: POIS,
};

/**
 * The lists from OSTRELS aren't copied, so this network and the partners hold the same arrays of
 * lines, stops and points. Changing one in place would change it for all of them.
 */
const ostrel = aNetwork({
  id: 'ydv2-ostrel',
  name: 'Ostrel',
  centre: CENTRE,
  ...OSTRELS,
  cardIssuer: { cardProduct: MOBILITY_CARD.id, allowCreation: 'IF_NONE_EXIST', product: MOBILITY_CARD },
  profiles: [
    { id: 'ostrel:tout-public', name: 'Tout public', requiredDocumentTypes: [] },
    { id: 'ostrel:jeune', name: 'Moins de 26 ans', requiredDocumentTypes: documentTypes('ID_CARD') },
    { id: 'ostrel:solidaire', name: 'Tarif solidaire', requiredDocumentTypes: documentTypes('ID_CARD', 'CSS_CERTIFICATE') },
  ],
  services: [
    aService({
      id: 'ydv2-ostrel:plume',
      name: 'Plume',
      category: 'PUBLIC_TRANSPORT',
      autoSubscription: true,
      requiredCertificationAttributes: attributes('LASTNAME', 'FIRSTNAME', 'EMAIL'),
      requiredDocumentTypes: documentTypes('ID_CARD', 'PROOF_OF_ADDRESS'),
    }),
  ],
});

/**
 * Gives no modes and so keeps the default, which is the bus alone. If its lines get another mode,
 * it has to be added here.
 */
const aubrane = aNetwork({
  id: 'ydv2-aubrane',
  name: 'Aubrane',
  centre: AUBRANE_CENTRE,
  cardIssuer: { cardProduct: FREE_MOBILITY_CARD.id, allowCreation: 'IF_NONE_EXIST', product: FREE_MOBILITY_CARD },
  lines: AUBRANE_LINES,
  stops: AUBRANE_STOPS,
  poiCategories: categoriesOf(AUBRANE_POIS),
  pois: AUBRANE_POIS,
  profiles: [{ id: 'aubrane:habitant', name: 'Habitant d’Aubrane', requiredDocumentTypes: documentTypes('PROOF_OF_ADDRESS') }],
  services: AUBRANE_SERVICES,
});

/** Networks whose passengers use Ostrel's lines and pay by journey. The app recognises this by their ids. */
const partners = [
  { name: 'sebral', title: 'Sébral', centre: [5.1718, 47.1386] as Position },
  { name: 'conduent', title: 'Pays de Brenne', centre: [5.4481, 46.9822] as Position },
].map(({ name, title, centre }) =>
  aNetwork({
    id: `ydv2-${name}`,
    name: title,
    centre,
    ...OSTRELS,
    services: [aService({ id: `${name}:vosca`, name: 'Vosca', category: 'PUBLIC_TRANSPORT', autoSubscription: true })],
  }),
);

/**
 * Has to stand above the network, which derives its categories from these points as well as
 * listing them.
 */
const bikesOfBrumeval = ['Mairie', 'Gare', 'Écoles', 'Étang'].map((name, index): PoiRecord => {
  // Longitude comes first. The stations lie on a slanted line that starts at the town's centre:
  // the last one, with index 3, is at 4.6183 and 46.8065.
  const position: Position = [4.6123 + 0.002 * index, 46.8035 + 0.001 * index];
  return { ...BIKES, id: `pedralo:brumeval:${index}`, name: `Vélos ${name}`, position, capacity: 12 };
});

/** A network with bikes only. */
const brumeval = aNetwork({
  id: 'ydv2-brumeval',
  name: 'Brumeval',
  centre: [4.6123, 46.8035],
  coverageId: null,
  poiCategories: categoriesOf(bikesOfBrumeval),
  pois: bikesOfBrumeval,
  services: [aService({ id: 'brumeval:pedralo', name: 'Pédralo', category: 'BIKE_SHARING' })],
});

/** Sixty networks without any content, which fill the pages of the list of networks. */
const TOWNS = ['Beau', 'Clair', 'Franc', 'Haute', 'Mont', 'Neuve', 'Rives', 'Roche', 'Val', 'Vieux'].flatMap((start) =>
  ['bois', 'court', 'lande', 'moutier', 'pré', 'vigne'].map((end) => start + end),
);

/**
 * The id is the name in lower case without its accent: "Beaupré" becomes "ydv2-beaupre". replace
 * changes the first "é" only, which is enough because no name has two.
 */
const towns = TOWNS.map((name, index) => {
  // Spreads the towns in a spiral, so that they don't overlap. The radius grows from 0.4 degrees
  // for the first to 3.35 for the last, and each town is turned by 2.4 radians, about 137 degrees,
  // from the one before. The factor 0.7 makes up for degrees of longitude being shorter than those
  // of latitude here. The first town lies at 3.4 and 46.5.
  const reach = 0.4 + index / 20;
  return aNetwork({
    id: `ydv2-${name.toLowerCase().replace('é', 'e')}`,
    name,
    centre: [3 + reach * Math.cos(index * 2.4), 46.5 + reach * 0.7 * Math.sin(index * 2.4)],
  });
});

/**
 * The id "ydv2-france" has to exist, because aNetwork names it as the default parent. France
 * itself sets an empty list, or it would be its own parent. The order here is also the order in
 * which a network's parents are returned, while searches sort the list anew.
 */
export const seedNetworks = (): NetworkRecord[] => [
  ostrel,
  aubrane,
  ...partners,
  brumeval,
  aNetwork({
    id: 'ydv2-corsanne',
    name: 'Corsanne',
    centre: [4.9207, 46.4412],
    cardIssuer: { cardProduct: null, allowCreation: 'DISABLE_OLD', product: null },
    services: [aService({ id: 'corsanne:vosca', name: 'Vosca', category: 'PUBLIC_TRANSPORT' })],
  }),
  aNetwork({ id: 'ydv2-valmont', name: 'Valmont <i>& Rives</i>', centre: [5.6, 46.2] }),
  ...towns,
  aNetwork({ id: 'ydv2-vouzelle', name: 'Département de la Vouzelle', centre: [5.5, 47], osmLevel: 6 }),
  aNetwork({ id: 'ydv2-franche-vallee', name: 'Région Franche-Vallée', centre: [5.7, 47.1], osmLevel: 4 }),
  aNetwork({ id: 'ydv2-france', name: 'France', centre: [2.5, 46.6], osmLevel: 2, coverageId: 'sncf', parents: [] }),
];
