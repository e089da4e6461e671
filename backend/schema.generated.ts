import type { GraphQLResolveInfo, GraphQLScalarType, GraphQLScalarTypeConfig } from 'graphql';
import type { AreaRecord, PoiRecord } from './poi/poi.seed.ts';
import type { Passage } from './timetable/passages.ts';
import type { TownRoute, TownTrip } from './timetable/trips.ts';
import type { AgreementRecord } from './agreements/agreements.seed.ts';
import type { ClientRecord, NavitiaRecord, NetworkRecord } from './networks/networks.seed.ts';
import type { CommunityRecord } from './communities/communities.seed.ts';
import type { ConsumptionRecord } from './consumptions/use.ts';
import type { ConsentRecord } from './consents/consents.resolvers.ts';
import type { InvoiceRecord } from './debts/debts.seed.ts';
import type { EndsRecord } from './journeys/question.ts';
import type { TownLine } from './town/lines.ts';
import type { MemberRecord } from './communities/communities.resolvers.ts';
import type { OrderRecord } from './orders/order.ts';
import type { ServiceRecord } from './networks/services.seed.ts';
import type { SubscriptionRecord, TagRecord, Account } from './accounts/account.ts';
import type { ShopRecord } from './shops/shops.seed.ts';
import type { TownStop } from './town/stops.ts';
import type { StopPointRecord } from './stops/stop-points.ts';
import type { TicketRecord, ValidationRecord } from './tickets/ticket.ts';
import type { TransferRecord } from './transfers/transfers.seed.ts';
import type { Context } from './context.ts';
export type Maybe<T> = T | null;
export type InputMaybe<T> = Maybe<T>;
export type Omit<T, K extends keyof T> = Pick<T, Exclude<keyof T, K>>;
export type RequireFields<T, K extends keyof T> = Omit<T, K> & { [P in K]-?: NonNullable<T[P]> };
/** All built-in and custom scalars, mapped to their actual values */
export type Scalars = {
  ID: { input: string; output: string; }
  String: { input: string; output: string; }
  Boolean: { input: boolean; output: boolean; }
  Int: { input: number; output: number; }
  Float: { input: number; output: number; }
  /** A position. Comes in as the pair [longitude, latitude], goes out as a GeoJSON point. */
  Coord: { input: [number, number] | null; output: [number, number]; }
  /** An ISO 8601 date-time, with or without its offset. */
  DateTime: { input: string; output: string; }
  /** An ISO 8601 date-time with its offset. */
  DateTimeOffset: { input: string; output: string; }
  /** Any JSON value. */
  JSON: { input: unknown; output: unknown; }
  /** A GeoJSON line: its points are pairs [longitude, latitude]; the first entry of its properties holds the length in metres. */
  LineString: { input: unknown; output: unknown; }
  /** A GeoJSON shape of several lines. */
  MultiLineString: { input: unknown; output: unknown; }
};

export type AccountStateEnum =
  | 'NOT_VALIDATED'
  | 'REFUSED'
  | 'VALIDATED';

export type ActivityStateEnum =
  | 'ACTIVE'
  | 'LONG_INACTIVITY'
  | 'SHORT_INACTIVITY';

export type Address = Place & {
  __typename?: 'Address';
  coord: Scalars['Coord']['output'];
  houseNumber?: Maybe<Scalars['Int']['output']>;
  id: Scalars['ID']['output'];
  label?: Maybe<Scalars['String']['output']>;
  name?: Maybe<Scalars['String']['output']>;
};

export type AddressAssociation = {
  __typename?: 'AddressAssociation';
  isDefault: Scalars['Boolean']['output'];
  type: AddressType;
};

export type AddressAssociationTypeInput = {
  isDefault: Scalars['Boolean']['input'];
  type: AddressType;
};

export type AddressDeletionPermission =
  | 'ALLOW'
  | 'DENY';

export type AddressType =
  | 'BILLING'
  | 'HOME'
  | 'SHIPPING'
  | 'WORK';

export type AdministrativeRegion = Place & {
  __typename?: 'AdministrativeRegion';
  coord: Scalars['Coord']['output'];
  id: Scalars['ID']['output'];
  label?: Maybe<Scalars['String']['output']>;
  /** As in OpenStreetMap: 8 is a town. */
  level?: Maybe<Scalars['Int']['output']>;
  name?: Maybe<Scalars['String']['output']>;
  zipCode?: Maybe<Scalars['String']['output']>;
};

/** Terms or a permission that the user accepts or refuses. */
export type Agreement = {
  __typename?: 'Agreement';
  active: Scalars['Boolean']['output'];
  category: AgreementCategory;
  checkbox: Scalars['Boolean']['output'];
  createdAt: Scalars['DateTimeOffset']['output'];
  displayOrder?: Maybe<Scalars['Int']['output']>;
  file?: Maybe<Scalars['String']['output']>;
  id: Scalars['ID']['output'];
  label: Scalars['String']['output'];
  /** The user's latest answer, null when never asked. */
  lastConsent?: Maybe<Consent>;
  mandatory: Scalars['Boolean']['output'];
  onLoad: Scalars['Boolean']['output'];
  translations: Array<AgreementTranslation>;
  url?: Maybe<Scalars['String']['output']>;
  version: Scalars['Int']['output'];
};


/** Terms or a permission that the user accepts or refuses. */
export type AgreementLastConsentArgs = {
  user?: InputMaybe<Scalars['ID']['input']>;
};

export type AgreementCategory =
  | 'CGU'
  | 'CGV'
  | 'COOKIES'
  | 'NEWSLETTER'
  | 'RECEIVE_EMAIL'
  | 'RECEIVE_SMS'
  | 'RGPD'
  | 'SHARE_DATA';

export type AgreementTranslation = {
  __typename?: 'AgreementTranslation';
  label: Scalars['String']['output'];
  languageCode: LanguageCode;
  url?: Maybe<Scalars['String']['output']>;
};

export type AlgorithmType =
  | 'DEFAULT'
  | 'MIN_TRANSFERS'
  | 'MIN_WALKING';

export type AlightingSection = Section & {
  __typename?: 'AlightingSection';
  alerts?: Maybe<Array<SectionAlert>>;
  arrivalDateTime: Scalars['DateTimeOffset']['output'];
  departureDateTime: Scalars['DateTimeOffset']['output'];
  duration: Scalars['Int']['output'];
  from: Place;
  geojson?: Maybe<Scalars['LineString']['output']>;
  id: Scalars['ID']['output'];
  navigationSteps?: Maybe<Array<NavigationStep>>;
  to: Place;
  transferType: TransferType;
  type?: Maybe<Scalars['String']['output']>;
};

export type AppLink = {
  __typename?: 'AppLink';
  storeUrl?: Maybe<Scalars['String']['output']>;
  universalLink?: Maybe<Scalars['String']['output']>;
  uri?: Maybe<Scalars['String']['output']>;
};

export type Area = {
  __typename?: 'Area';
  pois: Array<Poi>;
};


export type AreaPoisArgs = {
  categories?: InputMaybe<Array<Scalars['String']['input']>>;
  networkId?: InputMaybe<Scalars['ID']['input']>;
  sources?: InputMaybe<Array<Scalars['String']['input']>>;
};

export type Arrival = {
  __typename?: 'Arrival';
  /** What the vehicle shows as its origin. */
  displayDirection?: Maybe<Scalars['String']['output']>;
  route: Route;
  stopDateTime: PtDateTime;
  stopPoint: StopPoint;
};

export type Asset = {
  __typename?: 'Asset';
  id: Scalars['ID']['output'];
  mimeType: Scalars['String']['output'];
  name: Scalars['String']['output'];
  /** Address of a smaller picture. */
  preview: Scalars['String']['output'];
  /** Address of the file. */
  source: Scalars['String']['output'];
  type: AssetType;
};

export type AssetType =
  | 'BINARY'
  | 'IMAGE'
  | 'VIDEO';

export type AttributeDeletionPermission =
  | 'ALLOW'
  | 'DENY'
  /** Allowed, but alerts by message stop. */
  | 'NOTIF_ENABLED';

export type BikeSharing = {
  __typename?: 'BikeSharing';
  exceptionalFees?: Maybe<Scalars['Int']['output']>;
};

export type BoardingSection = Section & {
  __typename?: 'BoardingSection';
  alerts?: Maybe<Array<SectionAlert>>;
  arrivalDateTime: Scalars['DateTimeOffset']['output'];
  departureDateTime: Scalars['DateTimeOffset']['output'];
  duration: Scalars['Int']['output'];
  from: Place;
  geojson?: Maybe<Scalars['LineString']['output']>;
  id: Scalars['ID']['output'];
  navigationSteps?: Maybe<Array<NavigationStep>>;
  to: Place;
  transferType: TransferType;
  type?: Maybe<Scalars['String']['output']>;
};

export type BssPutBackSection = Section & {
  __typename?: 'BssPutBackSection';
  alerts?: Maybe<Array<SectionAlert>>;
  arrivalDateTime: Scalars['DateTimeOffset']['output'];
  departureDateTime: Scalars['DateTimeOffset']['output'];
  duration: Scalars['Int']['output'];
  from: Place;
  geojson?: Maybe<Scalars['LineString']['output']>;
  id: Scalars['ID']['output'];
  navigationSteps?: Maybe<Array<NavigationStep>>;
  to: Place;
  transferType: TransferType;
  type?: Maybe<Scalars['String']['output']>;
};

export type BssRentSection = Section & {
  __typename?: 'BssRentSection';
  alerts?: Maybe<Array<SectionAlert>>;
  arrivalDateTime: Scalars['DateTimeOffset']['output'];
  departureDateTime: Scalars['DateTimeOffset']['output'];
  duration: Scalars['Int']['output'];
  from: Place;
  geojson?: Maybe<Scalars['LineString']['output']>;
  id: Scalars['ID']['output'];
  navigationSteps?: Maybe<Array<NavigationStep>>;
  to: Place;
  transferType: TransferType;
  type?: Maybe<Scalars['String']['output']>;
};

/** The user is told when a month's consumption reaches it; nothing is blocked. */
export type Budget = {
  __typename?: 'Budget';
  createdAt: Scalars['DateTimeOffset']['output'];
  id: Scalars['ID']['output'];
  /** Minor units. */
  maxAmount: Scalars['Int']['output'];
  shop: Scalars['ID']['output'];
  updatedAt: Scalars['DateTimeOffset']['output'];
};

export type CanDeleteAttribute =
  | 'PHONE';

export type CarCharging = {
  __typename?: 'CarCharging';
  /** Kilowatt-hours. */
  energy?: Maybe<Scalars['Float']['output']>;
  evseLabel?: Maybe<Scalars['String']['output']>;
  /** Price of a kilowatt-hour, as the charging service writes it. */
  kwhPrice?: Maybe<Scalars['String']['output']>;
  locationLabel?: Maybe<Scalars['String']['output']>;
  stationLabel?: Maybe<Scalars['String']['output']>;
};

export type CarSharing = {
  __typename?: 'CarSharing';
  exceptionalFees?: Maybe<Scalars['Int']['output']>;
  vehicleName?: Maybe<Scalars['String']['output']>;
};

/** A mobility card: the plastic card that opens the network's services. */
export type Card = {
  __typename?: 'Card';
  createdAt: Scalars['DateTimeOffset']['output'];
  enabled: Scalars['Boolean']['output'];
  id: Scalars['ID']['output'];
  name?: Maybe<Scalars['String']['output']>;
  serial?: Maybe<Scalars['String']['output']>;
  state: CardState;
  updatedAt: Scalars['DateTimeOffset']['output'];
};

export type CardCreationPolicy =
  | 'DISABLE_OLD'
  | 'DISABLE_OLD_ON_UPDATE'
  | 'IF_NONE_EXIST';

export type CardIssuer = {
  __typename?: 'CardIssuer';
  allowCreation?: Maybe<CardCreationPolicy>;
  /** The shop product that is the card. */
  cardProduct?: Maybe<Scalars['ID']['output']>;
  product?: Maybe<Product>;
};

export type CardList = {
  __typename?: 'CardList';
  cards: Array<Card>;
};

export type CardSearch = {
  enabled?: InputMaybe<Scalars['Boolean']['input']>;
  network?: InputMaybe<Scalars['ID']['input']>;
};

export type CardState =
  | 'DISABLED'
  | 'ENABLED'
  | 'PENDING';

export type CertificationAttribute =
  | 'ADDRESS'
  | 'BIRTHDATE'
  | 'EMAIL'
  | 'FIRSTNAME'
  | 'GENDER'
  | 'LASTNAME'
  | 'PHONE'
  | 'PROFILE';

export type CertificationLevelEnum =
  | 'CERTIFIED'
  | 'EXISTS';

export type ChangedUser = {
  __typename?: 'ChangedUser';
  userId: Scalars['ID']['output'];
};

export type ChargingLocation = {
  __typename?: 'ChargingLocation';
  id: Scalars['ID']['output'];
};

/** An edition of the app, known by its identity client. */
export type Client = {
  __typename?: 'Client';
  agreements: Array<Agreement>;
  id: Scalars['ID']['output'];
  networks: NetworkPage;
};


/** An edition of the app, known by its identity client. */
export type ClientAgreementsArgs = {
  mandatory?: InputMaybe<Scalars['Boolean']['input']>;
  service?: InputMaybe<Scalars['ID']['input']>;
};


/** An edition of the app, known by its identity client. */
export type ClientNetworksArgs = {
  coord?: InputMaybe<Scalars['Coord']['input']>;
  enabled?: InputMaybe<Scalars['Boolean']['input']>;
  limit?: InputMaybe<Scalars['Int']['input']>;
  offset?: InputMaybe<Scalars['Int']['input']>;
  osmLevel?: InputMaybe<Scalars['Int']['input']>;
  search?: InputMaybe<Scalars['String']['input']>;
  sort?: InputMaybe<Sort>;
};

export type ClosedStateEnum =
  | 'CLOSED'
  | 'CLOSED_ASKED'
  | 'CLOSED_REFUSED'
  | 'OPEN';

/** A shelf of the shop. */
export type Collection = {
  __typename?: 'Collection';
  assets: Array<Asset>;
  /** HTML. */
  description: Scalars['String']['output'];
  id: Scalars['ID']['output'];
  name: Scalars['String']['output'];
  productVariants: ProductVariantList;
  translations: Array<ProductTranslation>;
};

export type CollectionFilter = {
  service?: InputMaybe<IdFilter>;
};

export type CollectionList = {
  __typename?: 'CollectionList';
  items: Array<Collection>;
  totalItems: Scalars['Int']['output'];
};

export type CollectionListOptionsArgs = {
  filter?: InputMaybe<CollectionFilter>;
};

/** A means of transport as the network names it. Its id is that of a physical mode: "BUS", "TRAMWAY"… */
export type CommercialModeEntity = {
  __typename?: 'CommercialModeEntity';
  id: Scalars['ID']['output'];
  name: Scalars['String']['output'];
  position?: Maybe<Scalars['Int']['output']>;
};

export type Community = {
  __typename?: 'Community';
  createdAt: Scalars['DateTimeOffset']['output'];
  id: Scalars['ID']['output'];
  member?: Maybe<CommunityMember>;
  members: Array<CommunityMember>;
  name: Scalars['String']['output'];
  updatedAt: Scalars['DateTimeOffset']['output'];
};


export type CommunityMemberArgs = {
  id: Scalars['ID']['input'];
};

/** Administrators see a member whole, the others see who it is. */
export type CommunityMember = Member | SimplifiedMember;

export type CommunityRole =
  | 'ADMIN'
  | 'CO_ADMIN'
  | 'MEMBER';

export type CompleteOrderLine = {
  __typename?: 'CompleteOrderLine';
  featuredAsset?: Maybe<Asset>;
  productVariant: ProductVariant;
};

export type Consent = {
  __typename?: 'Consent';
  agreement: Agreement;
  consent: Scalars['Boolean']['output'];
  createdAt: Scalars['DateTimeOffset']['output'];
  deviceId?: Maybe<Scalars['String']['output']>;
  id: Scalars['ID']['output'];
  userId: Scalars['ID']['output'];
};

export type ConsentsInput = {
  clientId?: InputMaybe<Scalars['ID']['input']>;
  network?: InputMaybe<Scalars['ID']['input']>;
};

/** One use of a mobility service: a trip, a hire, a charge. */
export type Consumption = {
  __typename?: 'Consumption';
  createdAt: Scalars['DateTimeOffset']['output'];
  /** Kilometres. */
  distance?: Maybe<Scalars['Float']['output']>;
  /** Seconds. */
  duration?: Maybe<Scalars['Float']['output']>;
  from: ConsumptionPlace;
  id: Scalars['ID']['output'];
  invoice?: Maybe<Invoice>;
  label: TemplateText;
  network: Network;
  order?: Maybe<Order>;
  /** Minor units of the order's currency; null while not priced. */
  price?: Maybe<Scalars['Int']['output']>;
  service: Service;
  /** "CONFIRMED" once accepted. */
  status: Scalars['String']['output'];
  ticket?: Maybe<Ticket>;
  title: TemplateText;
  to?: Maybe<ConsumptionPlace>;
  transportInfo?: Maybe<TransportInfo>;
  updatedAt: Scalars['DateTimeOffset']['output'];
};

export type ConsumptionPage = {
  __typename?: 'ConsumptionPage';
  consumptions: Array<Consumption>;
  pagination: Pagination;
};

export type ConsumptionPlace = {
  __typename?: 'ConsumptionPlace';
  date: Scalars['DateTimeOffset']['output'];
  id?: Maybe<Scalars['ID']['output']>;
  label?: Maybe<Scalars['String']['output']>;
  location?: Maybe<Scalars['Coord']['output']>;
};

export type ConsumptionsSearchByServiceInput = {
  from?: InputMaybe<DateRangeFilter>;
  network?: InputMaybe<IdFilter>;
  userId?: InputMaybe<Scalars['ID']['input']>;
};

export type ConsumptionsSearchByUserInput = {
  from?: InputMaybe<DateRangeFilter>;
  network?: InputMaybe<IdFilter>;
};

export type ConsumptionsSort = {
  createdAt?: InputMaybe<SortOrder>;
};

export type ContactMessage = {
  __typename?: 'ContactMessage';
  content: Scalars['String']['output'];
  id: Scalars['ID']['output'];
  title: Scalars['String']['output'];
};

export type CreateAddressInput = {
  city?: InputMaybe<Scalars['String']['input']>;
  countryCode: Scalars['String']['input'];
  defaultBillingAddress?: InputMaybe<Scalars['Boolean']['input']>;
  defaultShippingAddress?: InputMaybe<Scalars['Boolean']['input']>;
  fullName?: InputMaybe<Scalars['String']['input']>;
  postalCode?: InputMaybe<Scalars['String']['input']>;
  streetLine1: Scalars['String']['input'];
};

export type CreateCardInput = {
  enabled: Scalars['Boolean']['input'];
  /** The network. */
  issuer: Scalars['ID']['input'];
  metadata?: InputMaybe<Scalars['JSON']['input']>;
  /** Null asks for a new card. */
  serial?: InputMaybe<Scalars['String']['input']>;
};

export type CreateCommunityInput = {
  adminId: Scalars['ID']['input'];
  name: Scalars['String']['input'];
  network: Scalars['ID']['input'];
};

export type CreateFavoriteInput = {
  fullValue?: InputMaybe<Scalars['JSON']['input']>;
  network: Scalars['ID']['input'];
  ptObject: FavoritePtObject;
  userId: Scalars['ID']['input'];
  /** A stop's id, a line's name. */
  value: Scalars['String']['input'];
};

export type CreateInfoTrafficSubscriptionInput = {
  network: Scalars['ID']['input'];
  ptObject: FavoritePtObject;
  userId: Scalars['ID']['input'];
  /** The line's name. */
  value: Scalars['String']['input'];
};

/** The card itself, or what its bank still wants to be asked. */
export type CreatePaymentCardStripeUnion = PaymentCard3dsStripe | PaymentCardStripe;

export type CreatePaymentWordlineUnion = WordlinePaymentError | WordlinePaymentNextAction | WordlinePaymentTransaction;

/** To a user by id or by address. */
export type CreateWalletTransferInput = {
  /** Minor units. */
  amount: Scalars['Int']['input'];
  receiverEmail?: InputMaybe<Scalars['String']['input']>;
  receiverId?: InputMaybe<Scalars['ID']['input']>;
  shopAccount: Scalars['ID']['input'];
};

export type CrowFlySection = Section & {
  __typename?: 'CrowFlySection';
  alerts?: Maybe<Array<SectionAlert>>;
  arrivalDateTime: Scalars['DateTimeOffset']['output'];
  departureDateTime: Scalars['DateTimeOffset']['output'];
  duration: Scalars['Int']['output'];
  from: Place;
  geojson?: Maybe<Scalars['LineString']['output']>;
  id: Scalars['ID']['output'];
  navigationSteps?: Maybe<Array<NavigationStep>>;
  to: Place;
  transferType: TransferType;
  type?: Maybe<Scalars['String']['output']>;
};

export type CustomerOrdersOptions = {
  options?: InputMaybe<OrderListOptions>;
};

export type DataAdministration = GenericData & {
  __typename?: 'DataAdministration';
  address?: Maybe<Scalars['String']['output']>;
};

export type DataAeroport = GenericData & {
  __typename?: 'DataAeroport';
  address?: Maybe<Scalars['String']['output']>;
};

export type DataBakery = GenericData & {
  __typename?: 'DataBakery';
  address?: Maybe<Scalars['String']['output']>;
};

export type DataBar = GenericData & {
  __typename?: 'DataBar';
  address?: Maybe<Scalars['String']['output']>;
};

export type DataBikeParking = GenericData & {
  __typename?: 'DataBikeParking';
  address?: Maybe<Scalars['String']['output']>;
};

export type DataBikeRental = GenericData & {
  __typename?: 'DataBikeRental';
  address?: Maybe<Scalars['String']['output']>;
  /** Bikes to take. */
  availableSlots?: Maybe<Scalars['Int']['output']>;
  /** Docks and bikes together. */
  capacity?: Maybe<Scalars['Int']['output']>;
  externalId?: Maybe<Scalars['ID']['output']>;
  /** Docks to bring one back. */
  freeSlots?: Maybe<Scalars['Int']['output']>;
};

export type DataBusStation = GenericData & {
  __typename?: 'DataBusStation';
  address?: Maybe<Scalars['String']['output']>;
};

export type DataCafe = GenericData & {
  __typename?: 'DataCafe';
  address?: Maybe<Scalars['String']['output']>;
};

export type DataCampSite = GenericData & {
  __typename?: 'DataCampSite';
  address?: Maybe<Scalars['String']['output']>;
};

export type DataCarPooling = GenericData & {
  __typename?: 'DataCarPooling';
  address?: Maybe<Scalars['String']['output']>;
};

export type DataCarRental = GenericData & {
  __typename?: 'DataCarRental';
  address?: Maybe<Scalars['String']['output']>;
};

export type DataCastle = GenericData & {
  __typename?: 'DataCastle';
  address?: Maybe<Scalars['String']['output']>;
};

export type DataChamberOfCommerce = GenericData & {
  __typename?: 'DataChamberOfCommerce';
  address?: Maybe<Scalars['String']['output']>;
};

export type DataChargingStation = GenericData & {
  __typename?: 'DataChargingStation';
  address?: Maybe<Scalars['String']['output']>;
  externalId?: Maybe<Scalars['ID']['output']>;
};

export type DataClinic = GenericData & {
  __typename?: 'DataClinic';
  address?: Maybe<Scalars['String']['output']>;
};

export type DataCollege = GenericData & {
  __typename?: 'DataCollege';
  address?: Maybe<Scalars['String']['output']>;
};

export type DataEmploymentAgency = GenericData & {
  __typename?: 'DataEmploymentAgency';
  address?: Maybe<Scalars['String']['output']>;
};

export type DataFreshness =
  | 'BASE_SCHEDULE'
  | 'REALTIME';

export type DataGarden = GenericData & {
  __typename?: 'DataGarden';
  address?: Maybe<Scalars['String']['output']>;
};

export type DataHospital = GenericData & {
  __typename?: 'DataHospital';
  address?: Maybe<Scalars['String']['output']>;
};

export type DataHotel = GenericData & {
  __typename?: 'DataHotel';
  address?: Maybe<Scalars['String']['output']>;
};

export type DataMall = GenericData & {
  __typename?: 'DataMall';
  address?: Maybe<Scalars['String']['output']>;
};

export type DataMuseum = GenericData & {
  __typename?: 'DataMuseum';
  address?: Maybe<Scalars['String']['output']>;
};

export type DataNewsAgent = GenericData & {
  __typename?: 'DataNewsAgent';
  address?: Maybe<Scalars['String']['output']>;
};

export type DataPark = GenericData & {
  __typename?: 'DataPark';
  address?: Maybe<Scalars['String']['output']>;
};

export type DataParking = GenericData & {
  __typename?: 'DataParking';
  address?: Maybe<Scalars['String']['output']>;
  available?: Maybe<Scalars['Int']['output']>;
  capacity?: Maybe<Scalars['Int']['output']>;
  /** Places, or cars, that can't be had. */
  closed?: Maybe<Scalars['Int']['output']>;
  externalId?: Maybe<Scalars['ID']['output']>;
};

export type DataParkingPr = GenericData & {
  __typename?: 'DataParkingPr';
  address?: Maybe<Scalars['String']['output']>;
};

export type DataPolice = GenericData & {
  __typename?: 'DataPolice';
  address?: Maybe<Scalars['String']['output']>;
};

export type DataPostOffice = GenericData & {
  __typename?: 'DataPostOffice';
  address?: Maybe<Scalars['String']['output']>;
};

export type DataRestaurant = GenericData & {
  __typename?: 'DataRestaurant';
  address?: Maybe<Scalars['String']['output']>;
};

export type DataShopTicket = GenericData & {
  __typename?: 'DataShopTicket';
  address?: Maybe<Scalars['String']['output']>;
};

export type DataSocialCentre = GenericData & {
  __typename?: 'DataSocialCentre';
  address?: Maybe<Scalars['String']['output']>;
};

export type DataSupermarket = GenericData & {
  __typename?: 'DataSupermarket';
  address?: Maybe<Scalars['String']['output']>;
};

export type DataSwimmingPool = GenericData & {
  __typename?: 'DataSwimmingPool';
  address?: Maybe<Scalars['String']['output']>;
};

export type DataTheatre = GenericData & {
  __typename?: 'DataTheatre';
  address?: Maybe<Scalars['String']['output']>;
};

export type DataTourismOffice = GenericData & {
  __typename?: 'DataTourismOffice';
  address?: Maybe<Scalars['String']['output']>;
};

export type DataTownhall = GenericData & {
  __typename?: 'DataTownhall';
  address?: Maybe<Scalars['String']['output']>;
};

export type DataTrainStation = GenericData & {
  __typename?: 'DataTrainStation';
  address?: Maybe<Scalars['String']['output']>;
};

export type DataUniversity = GenericData & {
  __typename?: 'DataUniversity';
  address?: Maybe<Scalars['String']['output']>;
};

export type DateRange = {
  end: Scalars['DateTime']['input'];
  start: Scalars['DateTime']['input'];
};

export type DateRangeFilter = {
  between?: InputMaybe<DateRange>;
};

export type DatetimeRepresents =
  | 'ARRIVAL'
  | 'DEPARTURE';

/** Opens the journey in the car-pool app. */
export type DeepLink = {
  __typename?: 'DeepLink';
  android?: Maybe<AppLink>;
  ios?: Maybe<AppLink>;
};

export type DeleteCommunityInput = {
  communityId: Scalars['ID']['input'];
};

export type DeleteMemberInput = {
  communityId: Scalars['ID']['input'];
  userId: Scalars['ID']['input'];
};

export type DeletionStrategy =
  | 'ALL'
  | 'KEEP_DEFAULT';

/** A vehicle that calls at a stop. */
export type Departure = {
  __typename?: 'Departure';
  /** What the vehicle shows as its destination. */
  displayDirection?: Maybe<Scalars['String']['output']>;
  route: Route;
  stopDateTime: PtDateTime;
  stopPoint: StopPoint;
  trip?: Maybe<Trip>;
};

export type DeparturePage = {
  __typename?: 'DeparturePage';
  departures: Array<Departure>;
};

export type DevicePlatform =
  | 'ANDROID'
  | 'CAPACITOR'
  | 'CORDOVA'
  | 'DESKTOP'
  | 'ELECTRON'
  | 'HYBRID'
  | 'IOS'
  | 'IPAD'
  | 'IPHONE'
  | 'MOBILE'
  | 'MOBILEWEB'
  | 'PHABLET'
  | 'PWA'
  | 'TABLET';

export type DirectionType =
  | 'ALL'
  | 'BACKWARD'
  | 'FORWARD';

export type Discount = {
  __typename?: 'Discount';
  adjustmentSource: Scalars['String']['output'];
  amount: Scalars['Int']['output'];
  amountWithTax: Scalars['Int']['output'];
  description: Scalars['String']['output'];
};

/** A document that proves something about the user, such as an identity card. */
export type Document = {
  __typename?: 'Document';
  config: DocumentConfig;
  createdAt: Scalars['DateTimeOffset']['output'];
  expirationDate?: Maybe<Scalars['DateTimeOffset']['output']>;
  files: Array<DocumentFile>;
  id: Scalars['ID']['output'];
  note?: Maybe<Scalars['String']['output']>;
  status: DocumentStatus;
  type: DocumentType;
  updatedAt: Scalars['DateTimeOffset']['output'];
};

export type DocumentAddInput = {
  /** What the uploads answered. */
  files: Array<Scalars['String']['input']>;
  network: Scalars['ID']['input'];
  note?: InputMaybe<Scalars['String']['input']>;
  type: DocumentType;
};

export type DocumentConfig = {
  __typename?: 'DocumentConfig';
  id: Scalars['ID']['output'];
  type: DocumentType;
};

export type DocumentFile = {
  __typename?: 'DocumentFile';
  extension: Scalars['String']['output'];
  filename: Scalars['String']['output'];
  /** Bytes. */
  size: Scalars['Int']['output'];
};

export type DocumentStatus =
  | 'ACCEPTED'
  | 'NEW'
  | 'REFUSED';

export type DocumentType =
  | 'ACTIVE_SOLIDARITY_INCOME'
  | 'AGRICULTURAL_HEALTH_INSURANCE_PROOF'
  | 'BANK_ACCOUNT_STATEMENT'
  | 'BURSARY_CERTIFICATE'
  | 'CCAS_DOCUMENT'
  | 'CIVIC_SERVICE'
  | 'CIVIC_SERVICE_CONTRACT'
  | 'COLLECTION_FORM'
  | 'COMPANY_REGISTRATION'
  | 'COMPLEMENTARY_HEALTH_INSURANCE_PROOF'
  | 'CSS_CERTIFICATE'
  | 'CUI_CAE_CONTRACT'
  | 'CUSTOM_DOCUMENT'
  | 'DISABLED_SITUATION'
  | 'DRIVER_LICENSE'
  | 'EMPLOYMENT_AGENCY_FORM'
  | 'END_OF_RIGHTS'
  | 'FAMILY_RECORD_BOOK'
  | 'HEALTH_INSURANCE'
  | 'ID_CARD'
  | 'ID_CARD_SINGLE_FILE'
  | 'ID_PHOTO'
  | 'INCLUSION_MOBILITY_CARD'
  | 'INTERNSHIP_DOCUMENT'
  | 'JOB_SEEKER_RIGHT_STATUS'
  | 'JOB_SEEKER_STATUS_NOTICE'
  | 'MDPH_CARD'
  | 'NON_TAXATION_CERTIFICATE'
  | 'PASSPORT'
  | 'PROOF_OF_ADDRESS'
  | 'PROOF_OF_DISABILITY'
  | 'PROOF_OF_SCHOOL'
  | 'RETIREMENT_NOTIFICATION'
  | 'RIB'
  | 'RSA_CERTIFICATE'
  | 'RSA_PAYMENT_CERTIFICATE'
  | 'SCHOOL_CARD'
  | 'SCHOOL_CERTIFICATE'
  | 'SCHOOL_CERTIFICATE_REGISTRATION'
  | 'SELFIE'
  | 'SELFIE_ID_CARD'
  | 'SINGLE_INSERTION_CONTRACT'
  | 'SITUATION_NOTICE'
  | 'SNCF_LARGE_FAMILY_PAID_CARD'
  | 'STATE_MEDICAL_AID_CARD'
  | 'STUDENT_CARD'
  | 'TAX_NOTICE'
  | 'TERMINATION_FORM'
  | 'TRANSPORT_SUBSCRIPTION_INVOICE'
  | 'VEHICLE_REGISTRATION_CERTIFICATE'
  | 'WORK_CERTIFICATE';

export type DynamicDataCarSharing = {
  __typename?: 'DynamicDataCarSharing';
  isAvailable?: Maybe<Scalars['Boolean']['output']>;
};

export type DynamicDataScooter = {
  __typename?: 'DynamicDataScooter';
  /** Percent. */
  battery?: Maybe<Scalars['Int']['output']>;
  hasHelmet?: Maybe<Scalars['Boolean']['output']>;
  hasHelmetBox?: Maybe<Scalars['Boolean']['output']>;
  isAvailable?: Maybe<Scalars['Boolean']['output']>;
  licencePlate?: Maybe<Scalars['String']['output']>;
  /** Kilometres an hour. */
  maxSpeed?: Maybe<Scalars['Int']['output']>;
};

export type DynamicDataTaxi = {
  __typename?: 'DynamicDataTaxi';
  isAvailable?: Maybe<Scalars['Boolean']['output']>;
  taxiColor?: Maybe<Scalars['String']['output']>;
  taxiConstructor?: Maybe<Scalars['String']['output']>;
};

export type DynamicDataUnionVehicle = DynamicDataCarSharing | DynamicDataScooter | DynamicDataTaxi;

export type Enrollment = {
  __typename?: 'Enrollment';
  enrollment?: Maybe<Scalars['JSON']['output']>;
};

export type Equipment =
  | 'AIR_CONDITIONED'
  | 'APPROPRIATE_ESCORT'
  | 'APPROPRIATE_SIGNAGE'
  | 'AUDIBLE_ANNOUNCEMENT'
  | 'BIKE_ACCEPTED'
  | 'BIKE_DEPOT'
  | 'ELEVATOR'
  | 'ESCALATOR'
  | 'SCHOOL_VEHICLE'
  | 'SHELTERED'
  | 'VISUAL_ANNOUNCEMENT'
  | 'WHEELCHAIR_ACCESSIBILITY'
  | 'WHEELCHAIR_BOARDING';

/** The code of another operator, which the ticket shows in place of its own. */
export type ExternalQrCode = {
  __typename?: 'ExternalQrCode';
  /** Seconds until the code must be asked again. */
  refreshDelay?: Maybe<Scalars['Int']['output']>;
  type: ExternalQrCodeType;
  value: Scalars['String']['output'];
};

export type ExternalQrCodeType =
  | 'ACTOLL'
  | 'CB2D_WORDLINE'
  | 'CONDUENT'
  | 'KUBA';

/** What a product costs between two places. */
export type Fare = {
  __typename?: 'Fare';
  /** Minor units. */
  customPrice: Scalars['Int']['output'];
  destination: Scalars['String']['output'];
  id: Scalars['ID']['output'];
  origin: Scalars['String']['output'];
  productVariant: ProductVariant;
};

export type FareList = {
  __typename?: 'FareList';
  fares: Array<Fare>;
};

export type FareZone = {
  __typename?: 'FareZone';
  id: Scalars['ID']['output'];
};

/** How a network prices journeys. The app works it out; no operation carries it. */
export type FaresConfig =
  | 'CONDUENT'
  | 'GTFS'
  | 'NO_FARES';

export type FaresRequest = {
  __typename?: 'FaresRequest';
  requestId: Scalars['String']['output'];
};

export type FaresSearchInput = {
  destination?: InputMaybe<TextFilter>;
  origin?: InputMaybe<TextFilter>;
};

export type FaresSourceSearchInput = {
  source?: InputMaybe<TextFilter>;
};

export type Favorite = {
  __typename?: 'Favorite';
  createdAt: Scalars['DateTimeOffset']['output'];
  /** The place as the app stored it. */
  fullValue?: Maybe<Scalars['JSON']['output']>;
  id: Scalars['ID']['output'];
  network: Scalars['ID']['output'];
  ptObject: FavoritePtObject;
  type: Scalars['String']['output'];
  updatedAt: Scalars['DateTimeOffset']['output'];
};

export type FavoritePage = {
  __typename?: 'FavoritePage';
  favorites: Array<Favorite>;
  pagination: Pagination;
};

export type FavoritePtObject =
  | 'ITINERARY'
  | 'LINE'
  | 'POI'
  | 'STOP';

export type FavoriteSearch = {
  network?: InputMaybe<IdFilter>;
};

export type Feature =
  | 'MTICKET'
  | 'SHOP';

export type Gender =
  | 'FEMALE'
  | 'MALE'
  | 'OTHER';

/** What is known of a point of interest, by its kind. */
export type GenericData = {
  address?: Maybe<Scalars['String']['output']>;
};

/** Which bike the passenger rides. The app keeps it; no operation carries it. */
export type GeoveloBikeType =
  | 'BSS'
  | 'TRADITIONAL';

export type GeoveloJourneys = {
  __typename?: 'GeoveloJourneys';
  journeys: Array<JourneyGeovelo>;
};

export type GeoveloProfile =
  | 'BEGINNER'
  | 'EXPERT'
  | 'MEDIAN'
  | 'VTC';

export type IdFilter = {
  eq?: InputMaybe<Scalars['ID']['input']>;
  in?: InputMaybe<Array<Scalars['ID']['input']>>;
};

/** A line whose disturbances the user wants to hear of. */
export type InfoTrafficSubscription = {
  __typename?: 'InfoTrafficSubscription';
  createdAt: Scalars['DateTimeOffset']['output'];
  id: Scalars['ID']['output'];
  ptObject: FavoritePtObject;
  type: Scalars['String']['output'];
  updatedAt: Scalars['DateTimeOffset']['output'];
  /** The line's name. */
  value: Scalars['String']['output'];
};

export type InfoTrafficSubscriptionList = {
  __typename?: 'InfoTrafficSubscriptionList';
  infoTrafficSubscriptions: Array<InfoTrafficSubscription>;
};

export type InfoTrafficSubscriptionSearch = {
  network?: InputMaybe<IdFilter>;
};

export type InfoTrafficSubscriptionSort = {
  createdAt?: InputMaybe<SortOrderEnum>;
};

export type InviteMemberInput = {
  communityId: Scalars['ID']['input'];
  email?: InputMaybe<Scalars['String']['input']>;
};

export type Invoice = {
  __typename?: 'Invoice';
  /** The order still to pay. */
  debtOrder?: Maybe<Order>;
  id: Scalars['ID']['output'];
  /** Address of the printable invoice. */
  pdf?: Maybe<Scalars['String']['output']>;
};

export type InvoiceResetPaymentInput = {
  network: Scalars['ID']['input'];
  /** The buyer is there to answer the bank. */
  online: Scalars['Boolean']['input'];
  paymentCardMetadata?: InputMaybe<Scalars['JSON']['input']>;
  paymentMethodCode: Scalars['String']['input'];
};

export type IsPhotoRequiredEnum =
  | 'CERTIFIED'
  | 'NO'
  | 'VALIDATE';

export type ItemAddInput = {
  /** Minor units. */
  customPrice?: InputMaybe<Scalars['Int']['input']>;
  date?: InputMaybe<Scalars['DateTimeOffset']['input']>;
  productVariantId: Scalars['ID']['input'];
  quantity: Scalars['Int']['input'];
};

export type ItineraryCalculator = {
  __typename?: 'ItineraryCalculator';
  geovelo?: Maybe<GeoveloJourneys>;
  karos?: Maybe<KarosJourneys>;
};


export type ItineraryCalculatorGeoveloArgs = {
  cyclingProfile?: InputMaybe<GeoveloProfile>;
  departureDate: Scalars['DateTime']['input'];
  eBike?: InputMaybe<Scalars['Boolean']['input']>;
  sort?: InputMaybe<RouteSort>;
};


export type ItineraryCalculatorKarosArgs = {
  arrivalRadius: Scalars['Int']['input'];
  date: Scalars['DateTimeOffset']['input'];
  departureRadius: Scalars['Int']['input'];
  sort?: InputMaybe<RouteSort>;
  timeDelta: Scalars['Int']['input'];
};

export type Journey = {
  __typename?: 'Journey';
  arrivalDateTime: Scalars['DateTimeOffset']['output'];
  /** Grams. */
  carbonFootprint?: Maybe<Scalars['Float']['output']>;
  departureDateTime: Scalars['DateTimeOffset']['output'];
  distances?: Maybe<JourneyDistances>;
  durations?: Maybe<JourneyDurations>;
  fare?: Maybe<JourneyFare>;
  from: Place;
  nbTransfers: Scalars['Int']['output'];
  requestedDateTime?: Maybe<Scalars['DateTimeOffset']['output']>;
  sections: Array<Section>;
  status?: Maybe<JourneyStatus>;
  to: Place;
  type?: Maybe<JourneyType>;
};

export type JourneyArgs = {
  arrivalDateTime: Scalars['DateTimeOffset']['input'];
  carbonFootprint?: InputMaybe<Scalars['Float']['input']>;
  departureDateTime: Scalars['DateTimeOffset']['input'];
  distances?: InputMaybe<JourneyDistancesArgs>;
  durations?: InputMaybe<JourneyDurationsArgs>;
  from: JourneyPlaceArgs;
  nbTransfers?: InputMaybe<Scalars['Int']['input']>;
  requestedDateTime?: InputMaybe<Scalars['DateTimeOffset']['input']>;
  sections: Array<JourneySectionArgs>;
  status?: InputMaybe<JourneyStatus>;
  to: JourneyPlaceArgs;
  type?: InputMaybe<JourneyType>;
};

/** Metres. */
export type JourneyDistances = {
  __typename?: 'JourneyDistances';
  bike?: Maybe<Scalars['Int']['output']>;
  car?: Maybe<Scalars['Int']['output']>;
  ridesharing?: Maybe<Scalars['Int']['output']>;
  taxi?: Maybe<Scalars['Int']['output']>;
  walking?: Maybe<Scalars['Int']['output']>;
};

export type JourneyDistancesArgs = {
  bike?: InputMaybe<Scalars['Int']['input']>;
  car?: InputMaybe<Scalars['Int']['input']>;
  ridesharing?: InputMaybe<Scalars['Int']['input']>;
  taxi?: InputMaybe<Scalars['Int']['input']>;
  walking?: InputMaybe<Scalars['Int']['input']>;
};

/** Seconds. */
export type JourneyDurations = {
  __typename?: 'JourneyDurations';
  bike?: Maybe<Scalars['Int']['output']>;
  car?: Maybe<Scalars['Int']['output']>;
  ridesharing?: Maybe<Scalars['Int']['output']>;
  taxi?: Maybe<Scalars['Int']['output']>;
  total?: Maybe<Scalars['Int']['output']>;
  transitTime?: Maybe<Scalars['Int']['output']>;
  waitingTime?: Maybe<Scalars['Int']['output']>;
  walking?: Maybe<Scalars['Int']['output']>;
};

export type JourneyDurationsArgs = {
  bike?: InputMaybe<Scalars['Int']['input']>;
  car?: InputMaybe<Scalars['Int']['input']>;
  ridesharing?: InputMaybe<Scalars['Int']['input']>;
  taxi?: InputMaybe<Scalars['Int']['input']>;
  total?: InputMaybe<Scalars['Int']['input']>;
  transitTime?: InputMaybe<Scalars['Int']['input']>;
  waitingTime?: InputMaybe<Scalars['Int']['input']>;
  walking?: InputMaybe<Scalars['Int']['input']>;
};

export type JourneyFare = {
  __typename?: 'JourneyFare';
  /** Minor units. */
  amount: Scalars['Int']['output'];
  currencyCode?: Maybe<Scalars['String']['output']>;
  tickets: Array<JourneyTicket>;
};

/** By bike. */
export type JourneyGeovelo = {
  __typename?: 'JourneyGeovelo';
  arrivalDateTime: Scalars['DateTimeOffset']['output'];
  calories?: Maybe<Scalars['Int']['output']>;
  /** Grams. */
  carbonFootprint?: Maybe<Scalars['Float']['output']>;
  /** Metres on cycle ways. */
  cyclewayDistance?: Maybe<Scalars['Int']['output']>;
  departureDateTime: Scalars['DateTimeOffset']['output'];
  /** Seconds. */
  duration: Scalars['Int']['output'];
  from: Place;
  nbTransfers: Scalars['Int']['output'];
  requestedDateTime?: Maybe<Scalars['DateTimeOffset']['output']>;
  sections: Array<Section>;
  status?: Maybe<JourneyStatus>;
  to: Place;
  type?: Maybe<JourneyType>;
  /** Metres up and down. */
  verticalGain?: Maybe<Scalars['Int']['output']>;
  verticalLoss?: Maybe<Scalars['Int']['output']>;
};

/** In somebody's car. */
export type JourneyKaros = {
  __typename?: 'JourneyKaros';
  arrivalDateTime: Scalars['DateTimeOffset']['output'];
  availableSeats?: Maybe<Scalars['Int']['output']>;
  carModel?: Maybe<Scalars['String']['output']>;
  /** Grams. */
  carbonFootprint?: Maybe<Scalars['Float']['output']>;
  deepLink?: Maybe<DeepLink>;
  departureDateTime: Scalars['DateTimeOffset']['output'];
  distances?: Maybe<JourneyDistances>;
  driverName?: Maybe<Scalars['String']['output']>;
  driverPhoto?: Maybe<Scalars['String']['output']>;
  /** 0 to 5. */
  driverRating?: Maybe<Scalars['Float']['output']>;
  /** Seconds. */
  duration: Scalars['Int']['output'];
  durations?: Maybe<JourneyDurations>;
  from: Place;
  nbTransfers: Scalars['Int']['output'];
  requestedDateTime?: Maybe<Scalars['DateTimeOffset']['output']>;
  sections: Array<Section>;
  status?: Maybe<JourneyStatus>;
  to: Place;
  type?: Maybe<JourneyType>;
};

export type JourneyPlaceArgs = {
  coord: PointArgs;
  id?: InputMaybe<Scalars['ID']['input']>;
  label?: InputMaybe<Scalars['String']['input']>;
  name: Scalars['String']['input'];
};

export type JourneySectionArgs = {
  arrivalDateTime: Scalars['DateTimeOffset']['input'];
  departureDateTime: Scalars['DateTimeOffset']['input'];
  duration: Scalars['Int']['input'];
  from: JourneyPlaceArgs;
  id: Scalars['ID']['input'];
  /** As the planner answered them. */
  navigationSteps?: InputMaybe<Scalars['JSON']['input']>;
  to: JourneyPlaceArgs;
  transferType: TransferType;
  type?: InputMaybe<Scalars['String']['input']>;
};

export type JourneyStatus =
  | 'ADDITIONAL_SERVICE'
  | 'DETOUR'
  | 'MODIFIED_SERVICE'
  | 'NO_SERVICE'
  | 'NO_STATUS_AVAILABLE'
  | 'OTHER_EFFECT'
  | 'REDUCED_SERVICE'
  | 'SIGNIFICANT_DELAYS'
  | 'STOP_MOVED'
  | 'UNKNOWN_EFFECT';

/** A ticket that the journey needs. The second piece of its id, between colons, is the product variant. */
export type JourneyTicket = {
  __typename?: 'JourneyTicket';
  /** Minor units. */
  amount: Scalars['Int']['output'];
  currencyCode?: Maybe<Scalars['String']['output']>;
  id: Scalars['ID']['output'];
  /** Ids of the routes on which it is valid. */
  routes: Array<Scalars['ID']['output']>;
};

export type JourneyType =
  | 'BEST'
  | 'BIKE_IN_PT'
  | 'CAR'
  | 'COMFORT'
  | 'FASTEST'
  | 'LESS_FALLBACK_BIKE'
  | 'LESS_FALLBACK_BSS'
  | 'LESS_FALLBACK_WALK'
  | 'NON_PT_BIKE'
  | 'NON_PT_BSS'
  | 'NON_PT_WALK'
  | 'RAPID';

export type JourneysOutput = {
  __typename?: 'JourneysOutput';
  /** Grams for the same trip by car. */
  carbonFootprintByCar?: Maybe<Scalars['Float']['output']>;
  journeys: Array<Journey>;
};

export type KarosJourneys = {
  __typename?: 'KarosJourneys';
  journeys: Array<JourneyKaros>;
};

export type LandingSection = Section & {
  __typename?: 'LandingSection';
  alerts?: Maybe<Array<SectionAlert>>;
  arrivalDateTime: Scalars['DateTimeOffset']['output'];
  departureDateTime: Scalars['DateTimeOffset']['output'];
  duration: Scalars['Int']['output'];
  from: Place;
  geojson?: Maybe<Scalars['LineString']['output']>;
  id: Scalars['ID']['output'];
  navigationSteps?: Maybe<Array<NavigationStep>>;
  to: Place;
  transferType: TransferType;
  type?: Maybe<Scalars['String']['output']>;
};

export type LanguageCode =
  | 'en'
  | 'en_AU'
  | 'en_CA'
  | 'en_GB'
  | 'en_US'
  | 'fr'
  | 'fr_CA'
  | 'lb';

export type Line = {
  __typename?: 'Line';
  closingTime?: Maybe<Scalars['String']['output']>;
  /** What the vehicle shows. */
  code: Scalars['String']['output'];
  /** Six hexadecimal digits. */
  color: Scalars['String']['output'];
  commercialMode: CommercialModeEntity;
  departures: Array<Departure>;
  geojson?: Maybe<Scalars['MultiLineString']['output']>;
  id: Scalars['ID']['output'];
  name: Scalars['String']['output'];
  openingTime?: Maybe<Scalars['String']['output']>;
  routes: Array<Route>;
  textColor: Scalars['String']['output'];
};


export type LineDeparturesArgs = {
  fromDatetime?: InputMaybe<Scalars['DateTimeOffset']['input']>;
  limit?: InputMaybe<Scalars['Int']['input']>;
  stopArea?: InputMaybe<Scalars['ID']['input']>;
};

export type LinePage = {
  __typename?: 'LinePage';
  lines: Array<Line>;
  pagination: Pagination;
};

export type LineTrips = {
  __typename?: 'LineTrips';
  routes: Array<Route>;
  shapes: Array<TripShape>;
  stops: Array<StopPoint>;
  trips: Array<Trip>;
};

export type Member = {
  __typename?: 'Member';
  consumptions: ConsumptionPage;
  firstName: Scalars['String']['output'];
  id: Scalars['ID']['output'];
  lastName: Scalars['String']['output'];
  role: CommunityRole;
  serviceSubscriptions: Array<ServiceSubscription>;
  /** Null if the member has none. */
  tickets?: Maybe<TicketPage>;
  userId: Scalars['ID']['output'];
  /** Minor units. */
  walletBalance: Scalars['Int']['output'];
};


export type MemberConsumptionsArgs = {
  limit?: InputMaybe<Scalars['Int']['input']>;
  offset?: InputMaybe<Scalars['Int']['input']>;
  search?: InputMaybe<ConsumptionsSearchByUserInput>;
  sort?: InputMaybe<ConsumptionsSort>;
};


export type MemberServiceSubscriptionsArgs = {
  search?: InputMaybe<ServiceSubscriptionsInput>;
};


export type MemberTicketsArgs = {
  input?: InputMaybe<TicketsSearch>;
  limit?: InputMaybe<Scalars['Int']['input']>;
  offset?: InputMaybe<Scalars['Int']['input']>;
  sort?: InputMaybe<TicketsSort>;
};


export type MemberWalletBalanceArgs = {
  search: WalletOperationSearch;
};

export type MessageContactCreateInput = {
  content: Scalars['String']['input'];
  /** Who answers: a service's id, or a network and ":tech". */
  group: Scalars['String']['input'];
  meta: MessageContactMeta;
  network: Scalars['ID']['input'];
  origin: MessageOriginEnum;
  title: Scalars['String']['input'];
};

export type MessageContactMeta = {
  /** DD/MM/YYYY */
  date: Scalars['String']['input'];
  email?: InputMaybe<Scalars['String']['input']>;
  firstName?: InputMaybe<Scalars['String']['input']>;
  lastName?: InputMaybe<Scalars['String']['input']>;
  phone?: InputMaybe<Scalars['String']['input']>;
};

export type MessageOriginEnum =
  | 'APP_FORM';

export type Mutation = {
  __typename?: 'Mutation';
  /** Makes a ticket of a paid line. */
  activateProduct: ProductActivation;
  addDocument: Document;
  addItemToOrder: ShopOrder;
  addPaymentToOrder: ShopOrder;
  adjustOrderLine: ShopOrder;
  anonymizeUser: ChangedUser;
  applyCouponCode: ShopOrder;
  associateUserAddressToTypes: UserAddress;
  createCard: Card;
  createCommunity: Community;
  createConsent: Consent;
  createContactMessage: ContactMessage;
  createFavorite: Favorite;
  /** Follows a line; deleteBookmark stops it. */
  createInfoTrafficSubscription: InfoTrafficSubscription;
  /** Buys at once, past the cart. */
  createOrderAndPay: ShopOrder;
  createPaymentCardStripe: CreatePaymentCardStripeUnion;
  /** Opens the user's wallet in a shop. */
  createPaymentCardWallet: PaymentCardWallet;
  createPaymentCardWordline: PaymentCardWordline;
  createPaymentWordline: CreatePaymentWordlineUnion;
  createSecuredPaymentCardStripe: CreatePaymentCardStripeUnion;
  createUserAddress: UserAddress;
  deleteAttribute: Scalars['Boolean']['output'];
  /** Removes a favourite or a followed line. */
  deleteBookmark: Scalars['Boolean']['output'];
  deleteBudget: Budget;
  deleteCommunity: Community;
  deleteMemberFromCommunity: SimplifiedMember;
  deletePaymentCard: PaymentCard;
  deleteTicket: Ticket;
  deleteUserAddress: UserAddress;
  /** Makes this phone known to the vendor of the 2D-barcode tickets. */
  enrollment?: Maybe<Enrollment>;
  /** Answers the reference that the invitation carries. */
  inviteMemberToCommunity: Scalars['String']['output'];
  readNotification: Scalars['Boolean']['output'];
  registerUser: Registration;
  /** Pays a debt. */
  regularizeInvoice: Payment;
  removeAllOrderLines: ShopOrder;
  removeOrderLine: ShopOrder;
  resetPasswordEmail: ChangedUser;
  sendResetPasswordEmail: Scalars['Boolean']['output'];
  /** Sends a six-digit code to the signed-in user's address. */
  sendValidateEmail: Scalars['Boolean']['output'];
  /** Sends a six-digit code to the phone number saved on the account. */
  sendValidatePhoneSms: Scalars['Boolean']['output'];
  /** Creates or replaces the user's budget in that shop. */
  setBudget: Budget;
  setDefaultPaymentCard: PaymentCard;
  /** Begins the saving of a card; the provider ends it on the phone. */
  stripeSetupIntentCreate: StripeSetupIntent;
  /** Gives a ticket to the user with that id or that address. */
  transferTicket: Transfer;
  transferWalletAmount: WalletTransfer;
  updateCard: Card;
  updateCommunity: Community;
  updateMemberInCommunity: SimplifiedMember;
  updatePaymentSchedule: PaymentScheduler;
  /** Makes an account of the former platform one of this platform. */
  updateQuenvoAccount: QuenvoAccount;
  updateSubscriptionState: ServiceSubscription;
  updateUser: ChangedUser;
  updateUserActivity: UserActivity;
  updateUserProfilePicture: ChangedUser;
  validateEmailCode: Scalars['Boolean']['output'];
  validatePhoneCode: Scalars['Boolean']['output'];
  /** Answers whether the ticket is good for this trip. */
  validateTicket: Scalars['Boolean']['output'];
};


export type MutationActivateProductArgs = {
  input: ProductActivationInput;
  shopId: Scalars['ID']['input'];
};


export type MutationAddDocumentArgs = {
  input: DocumentAddInput;
};


export type MutationAddItemToOrderArgs = {
  customFields?: InputMaybe<OrderLineCustomFieldsInput>;
  productVariantId: Scalars['ID']['input'];
  quantity: Scalars['Int']['input'];
  shopId: Scalars['ID']['input'];
};


export type MutationAddPaymentToOrderArgs = {
  paymentInput: PaymentInput;
  shopId: Scalars['ID']['input'];
};


export type MutationAdjustOrderLineArgs = {
  orderLineId: Scalars['ID']['input'];
  quantity: Scalars['Int']['input'];
  shopId: Scalars['ID']['input'];
};


export type MutationAnonymizeUserArgs = {
  clientId?: InputMaybe<Scalars['ID']['input']>;
  userId: Scalars['ID']['input'];
};


export type MutationApplyCouponCodeArgs = {
  couponCode: Scalars['String']['input'];
  shopId?: InputMaybe<Scalars['ID']['input']>;
};


export type MutationAssociateUserAddressToTypesArgs = {
  associations: Array<AddressAssociationTypeInput>;
  id: Scalars['ID']['input'];
};


export type MutationCreateCardArgs = {
  card?: InputMaybe<CreateCardInput>;
};


export type MutationCreateCommunityArgs = {
  input: CreateCommunityInput;
};


export type MutationCreateConsentArgs = {
  agreementId: Scalars['ID']['input'];
  consent: Scalars['Boolean']['input'];
};


export type MutationCreateContactMessageArgs = {
  input: MessageContactCreateInput;
};


export type MutationCreateFavoriteArgs = {
  input: CreateFavoriteInput;
};


export type MutationCreateInfoTrafficSubscriptionArgs = {
  input: CreateInfoTrafficSubscriptionInput;
};


export type MutationCreateOrderAndPayArgs = {
  address?: InputMaybe<CreateAddressInput>;
  couponCode?: InputMaybe<Scalars['String']['input']>;
  items: Array<ItemAddInput>;
  paymentInput: PaymentInput;
  shopId: Scalars['ID']['input'];
};


export type MutationCreatePaymentCardStripeArgs = {
  card: PaymentCardStripeInput;
  reusable: Scalars['Boolean']['input'];
};


export type MutationCreatePaymentCardWalletArgs = {
  card: PaymentCardWalletInput;
};


export type MutationCreatePaymentCardWordlineArgs = {
  card: PaymentCardWordlineInput;
  psp: PaymentServiceProvider;
  reusable: Scalars['Boolean']['input'];
};


export type MutationCreatePaymentWordlineArgs = {
  input: WordlinePaymentInput;
};


export type MutationCreateSecuredPaymentCardStripeArgs = {
  card: StripeSecuredPaymentCardInput;
  reusable: Scalars['Boolean']['input'];
};


export type MutationCreateUserAddressArgs = {
  input?: InputMaybe<UserAdressInput>;
};


export type MutationDeleteAttributeArgs = {
  attribute: CanDeleteAttribute;
  userId: Scalars['String']['input'];
};


export type MutationDeleteBookmarkArgs = {
  id: Scalars['ID']['input'];
};


export type MutationDeleteBudgetArgs = {
  id: Scalars['ID']['input'];
};


export type MutationDeleteCommunityArgs = {
  input: DeleteCommunityInput;
};


export type MutationDeleteMemberFromCommunityArgs = {
  input: DeleteMemberInput;
};


export type MutationDeletePaymentCardArgs = {
  paymentCardId: Scalars['ID']['input'];
};


export type MutationDeleteTicketArgs = {
  ticketId: Scalars['String']['input'];
};


export type MutationDeleteUserAddressArgs = {
  id: Scalars['ID']['input'];
  userId: Scalars['ID']['input'];
};


export type MutationEnrollmentArgs = {
  deviceId: Scalars['String']['input'];
  deviceKey: Scalars['String']['input'];
  deviceKeyExpiration: Scalars['DateTimeOffset']['input'];
  service: Scalars['String']['input'];
  signature: Scalars['String']['input'];
};


export type MutationInviteMemberToCommunityArgs = {
  input: InviteMemberInput;
};


export type MutationReadNotificationArgs = {
  id: Scalars['ID']['input'];
  read?: InputMaybe<Scalars['Boolean']['input']>;
};


export type MutationRegisterUserArgs = {
  attributes: UserAttributesArgs;
  email: Scalars['String']['input'];
  firstName: Scalars['String']['input'];
  lastName: Scalars['String']['input'];
  password: Scalars['String']['input'];
};


export type MutationRegularizeInvoiceArgs = {
  id: Scalars['ID']['input'];
  input: InvoiceResetPaymentInput;
};


export type MutationRemoveAllOrderLinesArgs = {
  shopId?: InputMaybe<Scalars['ID']['input']>;
};


export type MutationRemoveOrderLineArgs = {
  orderLineId: Scalars['ID']['input'];
  shopId: Scalars['ID']['input'];
};


export type MutationSendResetPasswordEmailArgs = {
  email: Scalars['ID']['input'];
};


export type MutationSetBudgetArgs = {
  maxAmount: Scalars['Int']['input'];
  shop: Scalars['String']['input'];
};


export type MutationSetDefaultPaymentCardArgs = {
  paymentCardId: Scalars['ID']['input'];
};


export type MutationStripeSetupIntentCreateArgs = {
  isDefault: Scalars['Boolean']['input'];
  shopId: Scalars['String']['input'];
};


export type MutationTransferTicketArgs = {
  email?: InputMaybe<Scalars['String']['input']>;
  ticketId: Scalars['String']['input'];
  userId?: InputMaybe<Scalars['ID']['input']>;
};


export type MutationTransferWalletAmountArgs = {
  input: CreateWalletTransferInput;
};


export type MutationUpdateCardArgs = {
  id: Scalars['ID']['input'];
  serial?: InputMaybe<Scalars['String']['input']>;
  state?: InputMaybe<CardState>;
};


export type MutationUpdateCommunityArgs = {
  communityId: Scalars['ID']['input'];
  input: UpdateCommunityInput;
};


export type MutationUpdateMemberInCommunityArgs = {
  input: UpdateMemberInput;
};


export type MutationUpdatePaymentScheduleArgs = {
  id: Scalars['ID']['input'];
  input: PaymentSchedulerUpdateInput;
};


export type MutationUpdateSubscriptionStateArgs = {
  network: Scalars['ID']['input'];
  newState: ServiceSubscriptionState;
  service: Scalars['ID']['input'];
  userId: Scalars['ID']['input'];
};


export type MutationUpdateUserArgs = {
  attributes: UserAttributesArgs;
  email?: InputMaybe<Scalars['String']['input']>;
  firstName?: InputMaybe<Scalars['String']['input']>;
  lastName?: InputMaybe<Scalars['String']['input']>;
  userId: Scalars['ID']['input'];
};


export type MutationUpdateUserActivityArgs = {
  input: UpdateUserActivityInput;
};


export type MutationUpdateUserProfilePictureArgs = {
  filename: Scalars['String']['input'];
  userId: Scalars['ID']['input'];
};


export type MutationValidateEmailCodeArgs = {
  code: Scalars['String']['input'];
};


export type MutationValidatePhoneCodeArgs = {
  code: Scalars['String']['input'];
};


export type MutationValidateTicketArgs = {
  currentDate?: InputMaybe<Scalars['DateTimeOffset']['input']>;
  input: ValidateTicketInput;
  ticketId: Scalars['String']['input'];
};

/** A turn of the way on foot or by bike. */
export type NavigationStep = {
  __typename?: 'NavigationStep';
  absoluteDirection?: Maybe<Scalars['String']['output']>;
  /** Metres. */
  distance?: Maybe<Scalars['Float']['output']>;
  elevation?: Maybe<Scalars['String']['output']>;
  lat?: Maybe<Scalars['Float']['output']>;
  lon?: Maybe<Scalars['Float']['output']>;
  relativeDirection?: Maybe<Scalars['String']['output']>;
  stayOn?: Maybe<Scalars['Boolean']['output']>;
  streetName?: Maybe<Scalars['String']['output']>;
  /** The bike is pushed. */
  walkingBike?: Maybe<Scalars['Boolean']['output']>;
};

/** The network's timetable. */
export type Navitia = {
  __typename?: 'Navitia';
  area: Area;
  commercialModes: Array<CommercialModeEntity>;
  coverageId: Scalars['ID']['output'];
  datasetId?: Maybe<Scalars['ID']['output']>;
  departures: DeparturePage;
  lines: LinePage;
  /** A line's timetable, one entry for each direction. */
  routeSchedules: RouteScheduleList;
  stopArea?: Maybe<StopArea>;
  stopAreas: StopAreaPage;
  stops: StopPointPage;
  /** The vehicles of a line under way in that time. */
  trips: LineTrips;
};


/** The network's timetable. */
export type NavitiaAreaArgs = {
  rectangle?: InputMaybe<RectangleArgs>;
};


/** The network's timetable. */
export type NavitiaDeparturesArgs = {
  fromDatetime?: InputMaybe<Scalars['DateTimeOffset']['input']>;
  line?: InputMaybe<Scalars['String']['input']>;
  stopArea?: InputMaybe<Scalars['ID']['input']>;
};


/** The network's timetable. */
export type NavitiaLinesArgs = {
  limit?: InputMaybe<Scalars['Int']['input']>;
  modes?: InputMaybe<Array<PhysicalMode>>;
  offset?: InputMaybe<Scalars['Int']['input']>;
  search?: InputMaybe<Scalars['String']['input']>;
};


/** The network's timetable. */
export type NavitiaRouteSchedulesArgs = {
  directionType?: InputMaybe<DirectionType>;
  duration?: InputMaybe<Scalars['Int']['input']>;
  fromDatetime?: InputMaybe<Scalars['DateTimeOffset']['input']>;
  limit?: InputMaybe<Scalars['Int']['input']>;
  lineId: Scalars['ID']['input'];
};


/** The network's timetable. */
export type NavitiaStopAreaArgs = {
  id: Scalars['ID']['input'];
};


/** The network's timetable. */
export type NavitiaStopAreasArgs = {
  coord?: InputMaybe<Scalars['Coord']['input']>;
  distance?: InputMaybe<Scalars['Float']['input']>;
  limit?: InputMaybe<Scalars['Int']['input']>;
  line?: InputMaybe<Scalars['String']['input']>;
  mode?: InputMaybe<PhysicalMode>;
  offset?: InputMaybe<Scalars['Int']['input']>;
  search?: InputMaybe<Scalars['String']['input']>;
  sort?: InputMaybe<StopAreasSort>;
};


/** The network's timetable. */
export type NavitiaStopsArgs = {
  coord?: InputMaybe<Scalars['Coord']['input']>;
  limit?: InputMaybe<Scalars['Int']['input']>;
  offset?: InputMaybe<Scalars['Int']['input']>;
};


/** The network's timetable. */
export type NavitiaTripsArgs = {
  duration?: InputMaybe<Scalars['Float']['input']>;
  fromDatetime?: InputMaybe<Scalars['DateTimeOffset']['input']>;
  line: Scalars['String']['input'];
};

export type Network = {
  __typename?: 'Network';
  agreements: Array<Agreement>;
  cardIssuer?: Maybe<CardIssuer>;
  configV1?: Maybe<Scalars['JSON']['output']>;
  createdAt: Scalars['DateTimeOffset']['output'];
  /** Metres from the position asked about, null without one. */
  distance?: Maybe<Scalars['Float']['output']>;
  documentTypes: Array<RequiredDocumentType>;
  features: Array<Feature>;
  id: Scalars['ID']['output'];
  name: Scalars['String']['output'];
  /** Null if the network has no timetable. */
  navitia?: Maybe<Navitia>;
  notifications: NotificationPage;
  otp: OtpPlanner;
  parents: Array<Network>;
  poiCategories: Array<PoiCategory>;
  pois: PoiPage;
  profiles: Array<NetworkProfile>;
  region: Region;
  service?: Maybe<Service>;
  services: Array<Service>;
  shops: Array<Shop>;
  /** Scooters, cars and taxis that stand anywhere. */
  vehicles: VehiclePage;
};


export type NetworkAgreementsArgs = {
  mandatory?: InputMaybe<Scalars['Boolean']['input']>;
};


export type NetworkNotificationsArgs = {
  limit?: InputMaybe<Scalars['Int']['input']>;
  offset?: InputMaybe<Scalars['Int']['input']>;
  search?: InputMaybe<NotificationSearchInput>;
  sort?: InputMaybe<NotificationSortInput>;
};


export type NetworkPoisArgs = {
  categories?: InputMaybe<Array<Scalars['String']['input']>>;
  coord?: InputMaybe<Scalars['Coord']['input']>;
  limit?: InputMaybe<Scalars['Int']['input']>;
  offset?: InputMaybe<Scalars['Int']['input']>;
  sort?: InputMaybe<SortArgsEnum>;
  sources?: InputMaybe<Array<Scalars['String']['input']>>;
};


export type NetworkProfilesArgs = {
  ids?: InputMaybe<Array<Scalars['ID']['input']>>;
};


export type NetworkServiceArgs = {
  id: Scalars['ID']['input'];
};


export type NetworkVehiclesArgs = {
  coord?: InputMaybe<Scalars['Coord']['input']>;
  limit?: InputMaybe<Scalars['Int']['input']>;
  network?: InputMaybe<Scalars['ID']['input']>;
  offset?: InputMaybe<Scalars['Int']['input']>;
  sort?: InputMaybe<SortVehicleArgs>;
  vehicleTypes?: InputMaybe<Array<Scalars['String']['input']>>;
};

export type NetworkPage = {
  __typename?: 'NetworkPage';
  networks: Array<Network>;
  pagination: Pagination;
};

/** Who may travel at a reduced fare, and what proves it. */
export type NetworkProfile = {
  __typename?: 'NetworkProfile';
  id: Scalars['ID']['output'];
  name: Scalars['String']['output'];
  requiredDocumentTypes: Array<RequiredDocumentType>;
};

export type NetworkUserState =
  | 'ANONYMISED'
  | 'BLOCKED'
  | 'HEALTHY';

export type Notification = {
  __typename?: 'Notification';
  category?: Maybe<Scalars['String']['output']>;
  /** HTML. */
  content: Scalars['String']['output'];
  createdAt: Scalars['DateTimeOffset']['output'];
  displayEnd?: Maybe<Scalars['DateTimeOffset']['output']>;
  /** When the notification is shown; without an end it stays. */
  displayStart?: Maybe<Scalars['DateTimeOffset']['output']>;
  end?: Maybe<Scalars['DateTimeOffset']['output']>;
  from?: Maybe<NotificationSender>;
  fullLines: Array<NotificationLine>;
  id: Scalars['ID']['output'];
  /** Names of the lines concerned; "*" means all of them. */
  lines: Array<Scalars['String']['output']>;
  link?: Maybe<Scalars['String']['output']>;
  networks: Array<Scalars['ID']['output']>;
  /** The notification opens its link instead of itself. */
  redirectToLink?: Maybe<Scalars['Boolean']['output']>;
  severity?: Maybe<NotificationSeverityEnum>;
  /** When the event begins and ends. */
  start?: Maybe<Scalars['DateTimeOffset']['output']>;
  title: Scalars['String']['output'];
  translations: Array<NotificationTranslation>;
  type: NotificationType;
};

export type NotificationInbox = {
  __typename?: 'NotificationInbox';
  notificationsInbox: Array<NotificationInboxItem>;
  pagination: Pagination;
};

export type NotificationInboxItem = {
  __typename?: 'NotificationInboxItem';
  notification: Notification;
  read: Scalars['Boolean']['output'];
};

export type NotificationInboxSearchInput = {
  draft?: InputMaybe<Scalars['Boolean']['input']>;
  /** Names or codes. */
  lines?: InputMaybe<Array<Scalars['String']['input']>>;
  networkId?: InputMaybe<Scalars['ID']['input']>;
};

export type NotificationInboxSortInput = {
  displayStart?: InputMaybe<SortOrder>;
  read?: InputMaybe<SortOrder>;
};

export type NotificationLine = {
  __typename?: 'NotificationLine';
  code: Scalars['String']['output'];
  id: Scalars['ID']['output'];
  lineColor: Scalars['String']['output'];
  name: Scalars['String']['output'];
  /** Six hexadecimal digits. */
  textColor: Scalars['String']['output'];
};

export type NotificationPage = {
  __typename?: 'NotificationPage';
  notification: Array<Notification>;
  pagination: Pagination;
};

export type NotificationSearchInput = {
  draft?: InputMaybe<Scalars['Boolean']['input']>;
  /** Names or codes. */
  lines?: InputMaybe<Array<Scalars['String']['input']>>;
};

export type NotificationSender = {
  __typename?: 'NotificationSender';
  label?: Maybe<Scalars['String']['output']>;
};

export type NotificationSeverityEnum =
  | 'CRITICAL'
  | 'HIGH'
  | 'LOW'
  | 'MEDIUM';

export type NotificationSortInput = {
  displayStart?: InputMaybe<SortOrder>;
};

export type NotificationTranslation = {
  __typename?: 'NotificationTranslation';
  content: Scalars['String']['output'];
  languageCode: LanguageCode;
  title: Scalars['String']['output'];
};

export type NotificationType =
  | 'ACTIVITY'
  | 'INFORMATION';

export type OnDemandTransportSection = Section & {
  __typename?: 'OnDemandTransportSection';
  alerts?: Maybe<Array<SectionAlert>>;
  arrivalDateTime: Scalars['DateTimeOffset']['output'];
  /** What the vehicle shows. */
  code?: Maybe<Scalars['String']['output']>;
  /** Six hexadecimal digits. */
  color?: Maybe<Scalars['String']['output']>;
  departureDateTime: Scalars['DateTimeOffset']['output'];
  direction?: Maybe<Scalars['String']['output']>;
  duration: Scalars['Int']['output'];
  from: Place;
  geojson?: Maybe<Scalars['LineString']['output']>;
  id: Scalars['ID']['output'];
  label?: Maybe<Scalars['String']['output']>;
  navigationSteps?: Maybe<Array<NavigationStep>>;
  textColor?: Maybe<Scalars['String']['output']>;
  to: Place;
  transferType: TransferType;
  type?: Maybe<Scalars['String']['output']>;
};

export type OperationTypeEnum =
  | 'CREDIT'
  | 'DEBIT'
  | 'TRANSFER_CREDIT'
  | 'TRANSFER_DEBIT';

export type Order = {
  __typename?: 'Order';
  /** True while it is the cart. */
  active: Scalars['Boolean']['output'];
  billingAddress?: Maybe<OrderAddress>;
  /** The reference shown to the buyer. */
  code: Scalars['String']['output'];
  createdAt: Scalars['DateTimeOffset']['output'];
  currencyCode: Scalars['String']['output'];
  discounts: Array<Discount>;
  id: Scalars['ID']['output'];
  invoice?: Maybe<Invoice>;
  lines: Array<OrderLine>;
  orderPlacedAt?: Maybe<Scalars['DateTimeOffset']['output']>;
  payments: Array<Payment>;
  promotions: Array<Promotion>;
  /** Service fees. */
  shipping: Scalars['Int']['output'];
  shippingAddress?: Maybe<OrderAddress>;
  shippingWithTax: Scalars['Int']['output'];
  /** "AddingItems", "ArrangingPayment", "PaymentAuthorized", "PaymentSettled", "Delivered", "Refunded" or "Cancelled". */
  state: Scalars['String']['output'];
  total: Scalars['Int']['output'];
  totalQuantity: Scalars['Int']['output'];
  totalWithTax: Scalars['Int']['output'];
  updatedAt: Scalars['DateTimeOffset']['output'];
};

export type OrderAddress = {
  __typename?: 'OrderAddress';
  city?: Maybe<Scalars['String']['output']>;
  country?: Maybe<Scalars['String']['output']>;
  streetLine1?: Maybe<Scalars['String']['output']>;
};

export type OrderLine = {
  __typename?: 'OrderLine';
  createdAt: Scalars['DateTimeOffset']['output'];
  customFields?: Maybe<OrderLineCustomFields>;
  id: Scalars['ID']['output'];
  linePriceWithTax: Scalars['Int']['output'];
  productVariant: ProductVariant;
  quantity: Scalars['Int']['output'];
  unitPrice: Scalars['Int']['output'];
  unitPriceWithTax: Scalars['Int']['output'];
};

export type OrderLineCustomFields = {
  __typename?: 'OrderLineCustomFields';
  /** What the buyer told, as a JSON text. */
  additionalInfos?: Maybe<Scalars['String']['output']>;
  /** When a debt was made. */
  date?: Maybe<Scalars['DateTimeOffset']['output']>;
  destination?: Maybe<Scalars['String']['output']>;
  origin?: Maybe<Scalars['String']['output']>;
};

export type OrderLineCustomFieldsInput = {
  additionalInfos?: InputMaybe<Scalars['String']['input']>;
  destination?: InputMaybe<Scalars['String']['input']>;
  origin?: InputMaybe<Scalars['String']['input']>;
  serviceId?: InputMaybe<Scalars['ID']['input']>;
};

export type OrderListOptions = {
  sort?: InputMaybe<OrderSort>;
};

export type OrderPage = {
  __typename?: 'OrderPage';
  items: Array<Order>;
  totalItems: Scalars['Int']['output'];
};

export type OrderSort = {
  createdAt?: InputMaybe<SortOrder>;
};

export type OtpPlanner = {
  __typename?: 'OtpPlanner';
  journeys?: Maybe<JourneysOutput>;
};


export type OtpPlannerJourneysArgs = {
  datetime?: InputMaybe<Scalars['DateTimeOffset']['input']>;
  datetimeRepresents: DatetimeRepresents;
  from: Scalars['Coord']['input'];
  hasWheelchair?: InputMaybe<Scalars['Boolean']['input']>;
  maxDurationToPoint?: InputMaybe<Scalars['Int']['input']>;
  modes?: InputMaybe<Array<RoutingMode>>;
  sort?: InputMaybe<RouteSort>;
  timezone?: InputMaybe<Scalars['String']['input']>;
  to: Scalars['Coord']['input'];
  walkingSpeed?: InputMaybe<WalkingSpeedEnum>;
};

export type Pagination = {
  __typename?: 'Pagination';
  hasNextPage: Scalars['Boolean']['output'];
  /** Null if the request set none. */
  limit?: Maybe<Scalars['Int']['output']>;
  offset: Scalars['Int']['output'];
  totalCount: Scalars['Int']['output'];
};

export type ParkSection = Section & {
  __typename?: 'ParkSection';
  alerts?: Maybe<Array<SectionAlert>>;
  arrivalDateTime: Scalars['DateTimeOffset']['output'];
  departureDateTime: Scalars['DateTimeOffset']['output'];
  duration: Scalars['Int']['output'];
  from: Place;
  geojson?: Maybe<Scalars['LineString']['output']>;
  id: Scalars['ID']['output'];
  navigationSteps?: Maybe<Array<NavigationStep>>;
  to: Place;
  transferType: TransferType;
  type?: Maybe<Scalars['String']['output']>;
};

export type Passenger = {
  __typename?: 'Passenger';
  age?: Maybe<Scalars['Int']['output']>;
  /** YYYY-MM-DD */
  birthdate?: Maybe<Scalars['String']['output']>;
  email?: Maybe<Scalars['String']['output']>;
  firstname?: Maybe<Scalars['String']['output']>;
  id: Scalars['ID']['output'];
  lastname?: Maybe<Scalars['String']['output']>;
  profilePhotoCertification?: Maybe<CertificationLevelEnum>;
  profiles?: Maybe<Array<Scalars['ID']['output']>>;
};

export type Payment = {
  __typename?: 'Payment';
  /** Minor units. */
  amount: Scalars['Int']['output'];
  createdAt: Scalars['DateTimeOffset']['output'];
  errorMessage?: Maybe<Scalars['String']['output']>;
  id: Scalars['ID']['output'];
  metadata?: Maybe<Scalars['JSON']['output']>;
  method: Scalars['String']['output'];
  /** "Settled" and "PaymentSettled" are paid; "Pending", "Authorized" and "PaymentAuthorized" wait for the card's bank. */
  state: Scalars['String']['output'];
  transactionId?: Maybe<Scalars['String']['output']>;
  updatedAt: Scalars['DateTimeOffset']['output'];
};

/** A saved card. */
export type PaymentCard = {
  __typename?: 'PaymentCard';
  brand?: Maybe<Scalars['String']['output']>;
  createdAt: Scalars['DateTimeOffset']['output'];
  /** Only year and month count. */
  expirationDate?: Maybe<Scalars['DateTimeOffset']['output']>;
  expirationState?: Maybe<PaymentCardStateExpiredEnum>;
  id: Scalars['ID']['output'];
  isDefault: Scalars['Boolean']['output'];
  label?: Maybe<Scalars['String']['output']>;
  last4?: Maybe<Scalars['String']['output']>;
  /** What the provider knows of the card; its id is the provider's payment method. */
  meta?: Maybe<Scalars['JSON']['output']>;
  metadata?: Maybe<PaymentCardMetadata>;
  psp: PaymentServiceProvider;
  state: PaymentCardStateEnum;
};

export type PaymentCard3dsStripe = {
  __typename?: 'PaymentCard3dsStripe';
  clientSecret?: Maybe<Scalars['String']['output']>;
  redirectUrl?: Maybe<Scalars['String']['output']>;
  status: PaymentCardAuthenticationStatus;
};

export type PaymentCardAuthenticationStatus =
  | 'CANCELED'
  | 'PROCESSING'
  | 'REQUIRES_ACTION'
  | 'REQUIRES_CONFIRMATION'
  | 'REQUIRES_PAYMENT_METHOD'
  | 'SUCCEEDED';

export type PaymentCardConfig = {
  __typename?: 'PaymentCardConfig';
  createdAt: Scalars['DateTimeOffset']['output'];
  /** Whether the last card may go too. */
  deletionStrategy: DeletionStrategy;
  id: Scalars['ID']['output'];
  shopId: Scalars['ID']['output'];
};

export type PaymentCardMetadata = {
  __typename?: 'PaymentCardMetadata';
  id?: Maybe<Scalars['ID']['output']>;
};

export type PaymentCardSearch = {
  psps?: InputMaybe<Array<PaymentServiceProvider>>;
  shop?: InputMaybe<Scalars['ID']['input']>;
  states?: InputMaybe<Array<PaymentCardStateEnum>>;
};

export type PaymentCardStateEnum =
  | 'BLOCKED'
  | 'DISABLED'
  | 'ENABLED'
  | 'ERROR'
  | 'WAITING';

export type PaymentCardStateExpiredEnum =
  | 'ACTIVE'
  | 'ALMOST_EXPIRED'
  | 'EXPIRED'
  | 'POST_PAYMENT_BLOCKED';

export type PaymentCardStripe = {
  __typename?: 'PaymentCardStripe';
  brand?: Maybe<Scalars['String']['output']>;
  createdAt: Scalars['DateTimeOffset']['output'];
  id: Scalars['ID']['output'];
  isDefault: Scalars['Boolean']['output'];
  label?: Maybe<Scalars['String']['output']>;
  last4?: Maybe<Scalars['String']['output']>;
  meta?: Maybe<Scalars['JSON']['output']>;
  state: PaymentCardStateEnum;
};

export type PaymentCardStripeInput = {
  cvc: Scalars['String']['input'];
  expMonth: Scalars['Int']['input'];
  expYear: Scalars['Int']['input'];
  isDefault: Scalars['Boolean']['input'];
  label?: InputMaybe<Scalars['String']['input']>;
  number: Scalars['String']['input'];
  shop: Scalars['ID']['input'];
};

export type PaymentCardWallet = {
  __typename?: 'PaymentCardWallet';
  createdAt: Scalars['DateTimeOffset']['output'];
  id: Scalars['ID']['output'];
  label?: Maybe<Scalars['String']['output']>;
  metadata?: Maybe<Scalars['JSON']['output']>;
  shop: Shop;
  state: PaymentCardStateEnum;
  user: User;
};

export type PaymentCardWalletInput = {
  label?: InputMaybe<Scalars['String']['input']>;
  shop: Scalars['ID']['input'];
};

export type PaymentCardWordline = {
  __typename?: 'PaymentCardWordline';
  brand?: Maybe<Scalars['String']['output']>;
  id: Scalars['ID']['output'];
  isDefault: Scalars['Boolean']['output'];
  label?: Maybe<Scalars['String']['output']>;
  metadata?: Maybe<Scalars['JSON']['output']>;
  state: PaymentCardStateEnum;
};

export type PaymentCardWordlineInput = {
  cvc: Scalars['String']['input'];
  expMonth: Scalars['Int']['input'];
  expYear: Scalars['Int']['input'];
  isDefault: Scalars['Boolean']['input'];
  label?: InputMaybe<Scalars['String']['input']>;
  number: Scalars['String']['input'];
  shop: Scalars['ID']['input'];
};

export type PaymentInput = {
  network: Scalars['ID']['input'];
  origin?: InputMaybe<PaymentInputOriginEnum>;
  /** What the method needs to know. */
  paymentCardMetadata?: InputMaybe<Scalars['JSON']['input']>;
  paymentMethodCode: Scalars['String']['input'];
};

export type PaymentInputOriginEnum =
  | 'CONSUMPTION'
  | 'PAYMENT_SCHEDULE'
  | 'POST_PAYMENT'
  | 'USER';

export type PaymentMethod = {
  __typename?: 'PaymentMethod';
  /** "stripe", "wallet", "free-order"… */
  code: Scalars['String']['output'];
  customFields?: Maybe<PaymentMethodCustomFields>;
  enabled: Scalars['Boolean']['output'];
  id: Scalars['ID']['output'];
  name: Scalars['String']['output'];
};

export type PaymentMethodCustomFields = {
  __typename?: 'PaymentMethodCustomFields';
  /** "CB" for bank cards, else "INTERNAL". */
  type?: Maybe<Scalars['String']['output']>;
};

export type PaymentMethodList = {
  __typename?: 'PaymentMethodList';
  items: Array<PaymentMethod>;
  totalItems: Scalars['Int']['output'];
};

/** Renews a pass by itself. */
export type PaymentScheduler = {
  __typename?: 'PaymentScheduler';
  enabled: Scalars['Boolean']['output'];
  id: Scalars['ID']['output'];
  /** When it renews, as an iCalendar recurrence rule. */
  recurrenceRule?: Maybe<Scalars['String']['output']>;
};

export type PaymentSchedulerUpdateInput = {
  enabled: Scalars['Boolean']['input'];
};

export type PaymentServiceProvider =
  | 'APPLE_PAY'
  | 'GOOGLE_PAY'
  | 'MAXIT'
  | 'MERCANET'
  | 'ORANGE_MONEY'
  | 'SOGENACTIF'
  | 'STRIPE'
  | 'WALLET'
  | 'WAVE';

export type PhysicalMode =
  | 'AIR'
  | 'BIKE'
  | 'BOAT'
  | 'BUS'
  | 'BUS_RAPID_TRANSIT'
  | 'CAR'
  | 'CHECKIN'
  | 'CHECKOUT'
  | 'COACH'
  | 'FERRY'
  | 'FUNICULAR'
  | 'LOCAL_TRAIN'
  | 'LONG_DISTANCE_TRAIN'
  | 'METRO'
  | 'NA'
  | 'RAIL_SHUTTLE'
  | 'RAPID_TRANSIT'
  | 'SHUTTLE'
  | 'SUSPENDED_CABLE_CAR'
  | 'TAXI'
  | 'TRAIN'
  | 'TRAMWAY';

export type PictureStatus =
  | 'PENDING'
  | 'REFUSED'
  | 'VALID';

/** Anywhere that a journey can begin or end. */
export type Place = {
  coord: Scalars['Coord']['output'];
  id: Scalars['ID']['output'];
  /** The name with its town in parentheses. */
  label?: Maybe<Scalars['String']['output']>;
  name?: Maybe<Scalars['String']['output']>;
};

/** A point of interest: a bike station, a car park, a museum. */
export type Poi = {
  __typename?: 'Poi';
  /** [longitude, latitude] */
  coord: Array<Scalars['Float']['output']>;
  data?: Maybe<GenericData>;
  /** Metres from the position asked about. */
  distance?: Maybe<Scalars['Float']['output']>;
  id: Scalars['ID']['output'];
  name: Scalars['String']['output'];
  poiCategory: PoiCategory;
};

export type PoiCategory = {
  __typename?: 'PoiCategory';
  category: Scalars['String']['output'];
  displayDistanceMax?: Maybe<Scalars['Int']['output']>;
  /** Zoom levels of the map between which it shows. */
  displayDistanceMin?: Maybe<Scalars['Int']['output']>;
  position?: Maybe<Scalars['Int']['output']>;
  /** Who delivers it, such as "open-street-map". */
  source: Scalars['String']['output'];
};

export type PoiPage = {
  __typename?: 'PoiPage';
  pagination: Pagination;
  pois: Array<Poi>;
};

export type PoiPlace = Place & {
  __typename?: 'PoiPlace';
  coord: Scalars['Coord']['output'];
  id: Scalars['ID']['output'];
  label?: Maybe<Scalars['String']['output']>;
  name?: Maybe<Scalars['String']['output']>;
};

/** A GeoJSON point. */
export type PointArgs = {
  coordinates: Array<Scalars['Float']['input']>;
  type: Scalars['String']['input'];
};

export type Product = {
  __typename?: 'Product';
  assets: Array<Asset>;
  createdAt: Scalars['DateTimeOffset']['output'];
  customFields?: Maybe<ProductCustomFields>;
  /** HTML. */
  description: Scalars['String']['output'];
  id: Scalars['ID']['output'];
  name: Scalars['String']['output'];
  slug: Scalars['String']['output'];
  translations: Array<ProductTranslation>;
  variants: Array<ProductVariant>;
};

export type ProductActivation = {
  __typename?: 'ProductActivation';
  id: Scalars['ID']['output'];
};

export type ProductActivationInput = {
  order: Scalars['ID']['input'];
  orderLine: Scalars['ID']['input'];
  user: Scalars['ID']['input'];
};

export type ProductCustomFields = {
  __typename?: 'ProductCustomFields';
  /** What the buyer has to tell: a list of {id, name, type, mandatory}. */
  additionalInfos?: Maybe<Scalars['JSON']['output']>;
  /** Whole years; null, 0 and -1 mean no limit. */
  ageFrom?: Maybe<Scalars['Int']['output']>;
  ageUntil?: Maybe<Scalars['Int']['output']>;
  /** The shop makes the ticket by itself. */
  autoActivation?: Maybe<Scalars['Boolean']['output']>;
  /** HTML. */
  conditions?: Maybe<Scalars['String']['output']>;
  /** Tickets in one bought unit. */
  groupQuantity?: Maybe<Scalars['Int']['output']>;
  maxPassengers?: Maybe<Scalars['Int']['output']>;
  /** -1 for any number. */
  maxQuantity?: Maybe<Scalars['Int']['output']>;
  minPassengers?: Maybe<Scalars['Int']['output']>;
  /** Codes of the payment methods that may pay it. */
  paymentCards?: Maybe<Array<Scalars['String']['output']>>;
  /** "pre-payment", "post-payment" */
  paymentTypes?: Maybe<Array<Scalars['String']['output']>>;
  /** For a ticket bought by message: the number, and the text to send. */
  phone?: Maybe<Scalars['String']['output']>;
  phoneCode?: Maybe<Scalars['String']['output']>;
  /** Fare profiles that may buy it; none means everybody. */
  profiles?: Maybe<Array<Scalars['ID']['output']>>;
  quantityAsPassengers?: Maybe<Scalars['Boolean']['output']>;
  service?: Maybe<Scalars['ID']['output']>;
  /** "ticket", "external" (a partner's product) or "sms". */
  type?: Maybe<Scalars['String']['output']>;
};

export type ProductFilter = {
  slug?: InputMaybe<TextFilter>;
};

export type ProductList = {
  __typename?: 'ProductList';
  items: Array<Product>;
  totalItems: Scalars['Int']['output'];
};

export type ProductListOptionsArgs = {
  filter?: InputMaybe<ProductFilter>;
};

export type ProductTranslation = {
  __typename?: 'ProductTranslation';
  description: Scalars['String']['output'];
  id: Scalars['ID']['output'];
  languageCode: LanguageCode;
  name: Scalars['String']['output'];
  slug: Scalars['String']['output'];
};

export type ProductVariant = {
  __typename?: 'ProductVariant';
  assets: Array<Asset>;
  currencyCode: Scalars['String']['output'];
  customFields?: Maybe<ProductVariantCustomFields>;
  id: Scalars['ID']['output'];
  name: Scalars['String']['output'];
  /** Minor units. */
  price: Scalars['Int']['output'];
  priceWithTax: Scalars['Int']['output'];
  product: Product;
  productId: Scalars['ID']['output'];
  sku: Scalars['String']['output'];
  translations: Array<ProductVariantTranslation>;
};

export type ProductVariantCustomFields = {
  __typename?: 'ProductVariantCustomFields';
  dateFrom?: Maybe<Scalars['DateTimeOffset']['output']>;
  dateUntil?: Maybe<Scalars['DateTimeOffset']['output']>;
  externalId?: Maybe<Scalars['ID']['output']>;
  position?: Maybe<Scalars['Int']['output']>;
  /** When the product stands in the shop. */
  publicationDateFrom?: Maybe<Scalars['DateTimeOffset']['output']>;
  publicationDateUntil?: Maybe<Scalars['DateTimeOffset']['output']>;
};

export type ProductVariantFilter = {
  id?: InputMaybe<IdFilter>;
};

export type ProductVariantList = {
  __typename?: 'ProductVariantList';
  items: Array<ProductVariant>;
  totalItems: Scalars['Int']['output'];
};

export type ProductVariantListOptionsArgs = {
  filter?: InputMaybe<ProductVariantFilter>;
};

export type ProductVariantTranslation = {
  __typename?: 'ProductVariantTranslation';
  id: Scalars['ID']['output'];
  languageCode: LanguageCode;
  name: Scalars['String']['output'];
};

/** A fare profile that the user holds. */
export type Profile = {
  __typename?: 'Profile';
  createdAt: Scalars['DateTimeOffset']['output'];
  expirationDate?: Maybe<Scalars['DateTimeOffset']['output']>;
  id: Scalars['ID']['output'];
  name: Scalars['String']['output'];
  updatedAt: Scalars['DateTimeOffset']['output'];
};

export type Promotion = {
  __typename?: 'Promotion';
  couponCode?: Maybe<Scalars['String']['output']>;
  createdAt: Scalars['DateTimeOffset']['output'];
  enabled: Scalars['Boolean']['output'];
  endsAt?: Maybe<Scalars['DateTimeOffset']['output']>;
  id: Scalars['ID']['output'];
};

export type PtDateTime = {
  __typename?: 'PtDateTime';
  arrival: Schedule;
  departure: Schedule;
};

export type PublicTransport = {
  __typename?: 'PublicTransport';
  name: Scalars['String']['output'];
  passengers: Scalars['Int']['output'];
  translations: Array<PublicTransportTranslation>;
};

export type PublicTransportSection = Section & {
  __typename?: 'PublicTransportSection';
  alerts?: Maybe<Array<SectionAlert>>;
  arrivalDateTime: Scalars['DateTimeOffset']['output'];
  /** What the vehicle shows. */
  code?: Maybe<Scalars['String']['output']>;
  /** Six hexadecimal digits. */
  color?: Maybe<Scalars['String']['output']>;
  commercialMode?: Maybe<Scalars['String']['output']>;
  departureDateTime: Scalars['DateTimeOffset']['output'];
  direction?: Maybe<Scalars['String']['output']>;
  duration: Scalars['Int']['output'];
  from: Place;
  geojson?: Maybe<Scalars['LineString']['output']>;
  id: Scalars['ID']['output'];
  label?: Maybe<Scalars['String']['output']>;
  navigationSteps?: Maybe<Array<NavigationStep>>;
  routeId?: Maybe<Scalars['ID']['output']>;
  /** Where the vehicle calls, boarding and alighting included. */
  stopDateTimes?: Maybe<Array<SectionStop>>;
  textColor?: Maybe<Scalars['String']['output']>;
  to: Place;
  transferType: TransferType;
  type?: Maybe<Scalars['String']['output']>;
};

export type PublicTransportTranslation = {
  __typename?: 'PublicTransportTranslation';
  languageCode: LanguageCode;
  name: Scalars['String']['output'];
};

export type QrCodeConfig = {
  __typename?: 'QrCodeConfig';
  createdAt?: Maybe<Scalars['DateTimeOffset']['output']>;
  generator?: Maybe<Scalars['String']['output']>;
  regex?: Maybe<Scalars['String']['output']>;
  service?: Maybe<Scalars['ID']['output']>;
  updatedAt?: Maybe<Scalars['DateTimeOffset']['output']>;
};

export type QuenvoAccount = {
  __typename?: 'QuenvoAccount';
  user: User;
};

export type Query = {
  __typename?: 'Query';
  canDeleteAttribute: AttributeDeletionPermission;
  canDeleteUserAddress: AddressDeletionPermission;
  chargingLocationDetail?: Maybe<ChargingLocation>;
  client?: Maybe<Client>;
  community?: Maybe<Community>;
  /** Null until the fares are known. */
  getConduentFares?: Maybe<Array<SectionFare>>;
  /** Asks the outside operator to price a journey. Its fares follow a little later, under the answered id. */
  getConduentFaresRequestId: FaresRequest;
  /** Bikes and car pools. */
  itineraryCalculator: ItineraryCalculator;
  /** The signed-in user; an error for a visitor. */
  me?: Maybe<User>;
  network?: Maybe<Network>;
  /** With a position, the distance is counted from there. */
  networks: NetworkPage;
  order?: Maybe<Order>;
  paymentCardConfig?: Maybe<PaymentCardConfig>;
  /** Public transport. */
  routePlanner: RoutePlanner;
  /** Shop ids are "vendure:" and the network's id. */
  shop?: Maybe<Shop>;
  user?: Maybe<User>;
  /** The account with that address, null when there is none. */
  userByEmail?: Maybe<User>;
  userCheck?: Maybe<UserCheck>;
};


export type QueryCanDeleteAttributeArgs = {
  attribute: CanDeleteAttribute;
  userId: Scalars['String']['input'];
};


export type QueryCanDeleteUserAddressArgs = {
  id: Scalars['ID']['input'];
  userId: Scalars['ID']['input'];
};


export type QueryChargingLocationDetailArgs = {
  id: Scalars['String']['input'];
};


export type QueryClientArgs = {
  id: Scalars['String']['input'];
};


export type QueryCommunityArgs = {
  communityId: Scalars['ID']['input'];
  network: Scalars['String']['input'];
};


export type QueryGetConduentFaresArgs = {
  requestId: Scalars['String']['input'];
};


export type QueryGetConduentFaresRequestIdArgs = {
  customerId: Scalars['ID']['input'];
  journey: JourneyArgs;
  shopId: Scalars['ID']['input'];
};


export type QueryItineraryCalculatorArgs = {
  from: Scalars['Coord']['input'];
  to: Scalars['Coord']['input'];
};


export type QueryNetworkArgs = {
  id: Scalars['ID']['input'];
};


export type QueryNetworksArgs = {
  coord?: InputMaybe<Scalars['Coord']['input']>;
  distance?: InputMaybe<Scalars['Float']['input']>;
  limit?: InputMaybe<Scalars['Int']['input']>;
  offset?: InputMaybe<Scalars['Int']['input']>;
  osmLevel?: InputMaybe<Scalars['Int']['input']>;
  search?: InputMaybe<Scalars['String']['input']>;
  sort?: InputMaybe<Sort>;
};


export type QueryOrderArgs = {
  id: Scalars['ID']['input'];
};


export type QueryPaymentCardConfigArgs = {
  shopId: Scalars['ID']['input'];
};


export type QueryRoutePlannerArgs = {
  from: Scalars['Coord']['input'];
  to: Scalars['Coord']['input'];
};


export type QueryShopArgs = {
  shopId?: InputMaybe<Scalars['ID']['input']>;
};


export type QueryUserArgs = {
  userId: Scalars['String']['input'];
};


export type QueryUserByEmailArgs = {
  email: Scalars['ID']['input'];
  network?: InputMaybe<Scalars['String']['input']>;
};


export type QueryUserCheckArgs = {
  userEmail: Scalars['String']['input'];
};

export type RectangleArgs = {
  neCornerCoord: Scalars['Coord']['input'];
  neCornerCoordExclude?: InputMaybe<Scalars['Coord']['input']>;
  swCornerCoord: Scalars['Coord']['input'];
  /** A box inside the first whose points are left out: the app has them already. */
  swCornerCoordExclude?: InputMaybe<Scalars['Coord']['input']>;
};

export type Region = {
  __typename?: 'Region';
  center: Scalars['Coord']['output'];
  level?: Maybe<RegionLevel>;
  timezone: Scalars['String']['output'];
};

export type RegionLevel = {
  __typename?: 'RegionLevel';
  name: Scalars['String']['output'];
};

export type RegisterUserStatus =
  | 'EMAIL_ALREADY_EXIST'
  | 'PASSWORD_FORMAT'
  | 'SUCCESS'
  | 'UNKNOWN';

export type Registration = {
  __typename?: 'Registration';
  message?: Maybe<Scalars['String']['output']>;
  status: RegisterUserStatus;
};

export type RequiredCertificationAttribute = {
  __typename?: 'RequiredCertificationAttribute';
  attribute: CertificationAttribute;
};

export type RequiredDocumentType = {
  __typename?: 'RequiredDocumentType';
  config: DocumentConfig;
  type: DocumentType;
};

export type RideSharingSection = Section & {
  __typename?: 'RideSharingSection';
  alerts?: Maybe<Array<SectionAlert>>;
  arrivalDateTime: Scalars['DateTimeOffset']['output'];
  departureDateTime: Scalars['DateTimeOffset']['output'];
  duration: Scalars['Int']['output'];
  from: Place;
  geojson?: Maybe<Scalars['LineString']['output']>;
  id: Scalars['ID']['output'];
  navigationSteps?: Maybe<Array<NavigationStep>>;
  to: Place;
  transferType: TransferType;
  type?: Maybe<Scalars['String']['output']>;
};

export type Route = {
  __typename?: 'Route';
  /** Where it ends. */
  direction: StopArea;
  directionType?: Maybe<DirectionType>;
  id: Scalars['ID']['output'];
  /** Runs at intervals, not by a timetable. */
  isFrequence?: Maybe<Scalars['Boolean']['output']>;
  line: Line;
  name: Scalars['String']['output'];
};

export type RoutePlanner = {
  __typename?: 'RoutePlanner';
  fluo?: Maybe<JourneysOutput>;
  navitia?: Maybe<JourneysOutput>;
};


export type RoutePlannerFluoArgs = {
  algorithmType: AlgorithmType;
  allowBss: Scalars['Boolean']['input'];
  datetime: Scalars['DateTimeOffset']['input'];
  datetimeRepresents: DatetimeRepresents;
  modes?: InputMaybe<Array<PhysicalMode>>;
};


export type RoutePlannerNavitiaArgs = {
  algorithmType: AlgorithmType;
  allowBss: Scalars['Boolean']['input'];
  datetime: Scalars['DateTimeOffset']['input'];
  datetimeRepresents: DatetimeRepresents;
  hasWheelchair?: InputMaybe<Scalars['Boolean']['input']>;
  maxDurationToPoint?: InputMaybe<Scalars['Int']['input']>;
  maxWalkingDurationToPoint?: InputMaybe<Scalars['Int']['input']>;
  modes?: InputMaybe<Array<PhysicalMode>>;
  sort?: InputMaybe<RouteSort>;
  walkingSpeed?: InputMaybe<WalkingSpeedEnum>;
};

export type RouteSchedule = {
  __typename?: 'RouteSchedule';
  /** The name of the direction. */
  direction: Scalars['String']['output'];
  geojson?: Maybe<Scalars['MultiLineString']['output']>;
  /** In the order of the line. */
  stopSchedules: Array<StopSchedule>;
  trips: Array<Trip>;
};

export type RouteScheduleList = {
  __typename?: 'RouteScheduleList';
  routeSchedules: Array<RouteSchedule>;
};

export type RouteSort = {
  orderBy: RouteSortOrderBy;
  sortOrder?: InputMaybe<SortOrder>;
};

export type RouteSortOrderBy =
  | 'FASTEST_ARRIVAL'
  | 'FASTEST_ROUTE'
  | 'LESS_CHANGES'
  | 'LESS_WALKING';

export type RoutingMode =
  | 'BICYCLE'
  | 'BICYCLE_RENT'
  | 'BUS'
  | 'CAR_SHARING'
  | 'FLEX'
  | 'FLEX_ACCESS'
  | 'FLEX_DIRECT'
  | 'FLEX_EGRESS'
  | 'MONORAIL'
  | 'RAIL'
  | 'TAXI'
  | 'TRANSIT'
  | 'WALK'
  | 'WALK_DIRECT';

/** A time by the plan and as it really is; both null where the vehicle does not call. */
export type Schedule = {
  __typename?: 'Schedule';
  baseDateTime?: Maybe<Scalars['DateTimeOffset']['output']>;
  dataFreshness: DataFreshness;
  /** The plan again, or null, when nothing better is known. */
  rtDateTime?: Maybe<Scalars['DateTimeOffset']['output']>;
};

/** One step of a journey. */
export type Section = {
  alerts?: Maybe<Array<SectionAlert>>;
  arrivalDateTime: Scalars['DateTimeOffset']['output'];
  departureDateTime: Scalars['DateTimeOffset']['output'];
  /** Seconds. */
  duration: Scalars['Int']['output'];
  from?: Maybe<Place>;
  geojson?: Maybe<Scalars['LineString']['output']>;
  id: Scalars['ID']['output'];
  navigationSteps?: Maybe<Array<NavigationStep>>;
  to?: Maybe<Place>;
  transferType: TransferType;
  type?: Maybe<Scalars['String']['output']>;
};

export type SectionAlert = {
  __typename?: 'SectionAlert';
  alertDescriptionText?: Maybe<Scalars['String']['output']>;
  alertHeaderText?: Maybe<Scalars['String']['output']>;
  alertUrl?: Maybe<Scalars['String']['output']>;
  effectiveEndDate?: Maybe<Scalars['DateTimeOffset']['output']>;
  effectiveStartDate?: Maybe<Scalars['DateTimeOffset']['output']>;
};

/** What may be bought for one section of the journey. */
export type SectionFare = {
  __typename?: 'SectionFare';
  productVariants: Array<ProductVariant>;
  sectionId: Scalars['ID']['output'];
};

export type SectionStop = {
  __typename?: 'SectionStop';
  stopPoint: StopPoint;
};

/** A mobility service of the network. Its id is a prefix, a colon and a key: "aubrane:vosca". */
export type Service = {
  __typename?: 'Service';
  agreements: Array<Agreement>;
  /** The user becomes a subscriber by signing in. */
  autoSubscription?: Maybe<Scalars['Boolean']['output']>;
  category: ServiceCategory;
  consumptions: ConsumptionPage;
  enabled: Scalars['Boolean']['output'];
  id: Scalars['ID']['output'];
  name: Scalars['String']['output'];
  position?: Maybe<Scalars['Int']['output']>;
  qrCodeConfig?: Maybe<QrCodeConfig>;
  requiredCertificationAttributes: Array<RequiredCertificationAttribute>;
  /** An empty list asks for no documents, and null for all of them. */
  requiredDocumentTypes?: Maybe<Array<RequiredDocumentType>>;
  shops: Array<Shop>;
  state?: Maybe<Scalars['String']['output']>;
  type?: Maybe<ServiceType>;
};


/** A mobility service of the network. Its id is a prefix, a colon and a key: "aubrane:vosca". */
export type ServiceConsumptionsArgs = {
  search?: InputMaybe<ConsumptionsSearchByServiceInput>;
};

export type ServiceCategory =
  | 'BIKE_RENTAL'
  | 'BIKE_SHARING'
  | 'CAR_CHARGING'
  | 'CAR_SHARING'
  | 'MOBILITY_AIDS'
  | 'PARKING'
  | 'PUBLIC_TRANSPORT';

export type ServiceSubscription = {
  __typename?: 'ServiceSubscription';
  id: Scalars['ID']['output'];
  network: Network;
  service: Service;
  state: ServiceSubscriptionState;
};

export type ServiceSubscriptionState =
  | 'BLOCKED'
  | 'DISABLED'
  | 'ENABLED'
  | 'IN_CHECK'
  | 'IN_PROGRESS'
  | 'SUSPENDED';

export type ServiceSubscriptionsInput = {
  network?: InputMaybe<Scalars['ID']['input']>;
  services?: InputMaybe<Array<Scalars['ID']['input']>>;
  states?: InputMaybe<Array<ServiceSubscriptionState>>;
};

export type ServiceType =
  | 'EXTERNAL'
  | 'INTERNAL'
  | 'PUBLIC';

export type Shop = {
  __typename?: 'Shop';
  /** The signed-in user's cart, null until something is in it. */
  activeOrder?: Maybe<Order>;
  collections: CollectionList;
  customFields?: Maybe<ShopCustomFields>;
  fares?: Maybe<FareList>;
  faresDestinations: Array<Scalars['String']['output']>;
  /** Places from which a fare begins; "ALL" stands for every place. */
  faresOrigins: Array<Scalars['String']['output']>;
  id: Scalars['ID']['output'];
  paymentMethods: PaymentMethodList;
  product?: Maybe<Product>;
  productVariants: ProductVariantList;
  products: ProductList;
};


export type ShopCollectionsArgs = {
  options?: InputMaybe<CollectionListOptionsArgs>;
};


export type ShopFaresArgs = {
  search?: InputMaybe<FaresSearchInput>;
};


export type ShopFaresDestinationsArgs = {
  limit?: InputMaybe<Scalars['Int']['input']>;
  search?: InputMaybe<FaresSourceSearchInput>;
};


export type ShopFaresOriginsArgs = {
  limit?: InputMaybe<Scalars['Int']['input']>;
  search?: InputMaybe<FaresSourceSearchInput>;
};


export type ShopProductArgs = {
  id?: InputMaybe<Scalars['ID']['input']>;
  slug?: InputMaybe<Scalars['String']['input']>;
};


export type ShopProductVariantsArgs = {
  options?: InputMaybe<ProductVariantListOptionsArgs>;
};


export type ShopProductsArgs = {
  options?: InputMaybe<ProductListOptionsArgs>;
};

export type ShopAccount = {
  __typename?: 'ShopAccount';
  currencyCode: Scalars['String']['output'];
};

export type ShopCustomFields = {
  __typename?: 'ShopCustomFields';
  /** Minor units. */
  cappedServiceFees?: Maybe<Scalars['Int']['output']>;
};

/** An order after a change. Its amounts are minor units. */
export type ShopOrder = {
  __typename?: 'ShopOrder';
  id: Scalars['ID']['output'];
  order?: Maybe<Order>;
  shop: Shop;
};

export type ShopUserState =
  | 'ANONYMISATION_REQUEST'
  | 'ANONYMISED'
  | 'HEALTHY'
  | 'IN_SURVEILLANCE';

export type SimplifiedMember = {
  __typename?: 'SimplifiedMember';
  firstName: Scalars['String']['output'];
  id: Scalars['ID']['output'];
  lastName: Scalars['String']['output'];
  role: CommunityRole;
  userId: Scalars['ID']['output'];
};

export type Sort =
  | 'ALPHA_ASC'
  | 'ALPHA_DESC'
  | 'DATE_ASC'
  | 'DATE_DESC'
  | 'DISTANCE_ASC'
  | 'DISTANCE_DESC'
  | 'OSM_LEVEL_ASC'
  | 'OSM_LEVEL_DESC';

export type SortArgsEnum =
  | 'ALPHA_ASC'
  | 'ALPHA_DESC'
  | 'DISTANCE_ASC'
  | 'DISTANCE_DESC';

export type SortOrder =
  | 'ASC'
  | 'DESC';

export type SortOrderEnum =
  | 'ASC'
  | 'DESC';

export type SortVehicleArgs =
  | 'DISTANCE_ASC'
  | 'DISTANCE_DESC';

export type States = {
  __typename?: 'States';
  accountState: AccountStateEnum;
  activityState: ActivityStateEnum;
  closedState: ClosedStateEnum;
  userState: UserStateEnum;
};

export type StayInSection = Section & {
  __typename?: 'StayInSection';
  alerts?: Maybe<Array<SectionAlert>>;
  arrivalDateTime: Scalars['DateTimeOffset']['output'];
  departureDateTime: Scalars['DateTimeOffset']['output'];
  duration: Scalars['Int']['output'];
  from: Place;
  geojson?: Maybe<Scalars['LineString']['output']>;
  id: Scalars['ID']['output'];
  navigationSteps?: Maybe<Array<NavigationStep>>;
  to: Place;
  transferType: TransferType;
  type?: Maybe<Scalars['String']['output']>;
};

/** A stop as passengers speak of it: several stop points under one name. */
export type StopArea = Place & {
  __typename?: 'StopArea';
  arrivals: Array<Arrival>;
  coord: Scalars['Coord']['output'];
  departures: Array<Departure>;
  id: Scalars['ID']['output'];
  label: Scalars['String']['output'];
  lines: Array<Line>;
  name: Scalars['String']['output'];
  stopPoints: Array<StopPoint>;
};


/** A stop as passengers speak of it: several stop points under one name. */
export type StopAreaArrivalsArgs = {
  fromDatetime?: InputMaybe<Scalars['DateTimeOffset']['input']>;
  limit?: InputMaybe<Scalars['Int']['input']>;
};


/** A stop as passengers speak of it: several stop points under one name. */
export type StopAreaDeparturesArgs = {
  distance?: InputMaybe<Scalars['Int']['input']>;
  fromDatetime?: InputMaybe<Scalars['DateTimeOffset']['input']>;
  limit?: InputMaybe<Scalars['Int']['input']>;
  line?: InputMaybe<Scalars['String']['input']>;
  modes?: InputMaybe<Array<PhysicalMode>>;
};


/** A stop as passengers speak of it: several stop points under one name. */
export type StopAreaStopPointsArgs = {
  limit?: InputMaybe<Scalars['Int']['input']>;
  offset?: InputMaybe<Scalars['Int']['input']>;
};

export type StopAreaPage = {
  __typename?: 'StopAreaPage';
  pagination: Pagination;
  stopAreas: Array<StopArea>;
};

export type StopAreasSort =
  | 'ALPHA_ASC'
  | 'DISTANCE_ASC'
  | 'DISTANCE_DESC';

/** One platform or one side of the street. */
export type StopPoint = Place & {
  __typename?: 'StopPoint';
  administrativeRegions: Array<AdministrativeRegion>;
  coord: Scalars['Coord']['output'];
  equipments: Array<Equipment>;
  fareZone?: Maybe<FareZone>;
  id: Scalars['ID']['output'];
  label: Scalars['String']['output'];
  name: Scalars['String']['output'];
  stopArea: StopArea;
  wheelchairBoarding?: Maybe<Scalars['Boolean']['output']>;
};

export type StopPointPage = {
  __typename?: 'StopPointPage';
  pagination: Pagination;
  stops: Array<StopPoint>;
};

export type StopSchedule = {
  __typename?: 'StopSchedule';
  /** One for each trip, in the order of the trips. */
  dateTimes: Array<PtDateTime>;
  stopPoint: StopPoint;
};

export type StreetNetworkSection = Section & {
  __typename?: 'StreetNetworkSection';
  alerts?: Maybe<Array<SectionAlert>>;
  arrivalDateTime: Scalars['DateTimeOffset']['output'];
  departureDateTime: Scalars['DateTimeOffset']['output'];
  duration: Scalars['Int']['output'];
  from: Place;
  geojson?: Maybe<Scalars['LineString']['output']>;
  id: Scalars['ID']['output'];
  navigationSteps?: Maybe<Array<NavigationStep>>;
  to: Place;
  transferType: TransferType;
  type?: Maybe<Scalars['String']['output']>;
};

export type StripeSecuredPaymentCardInput = {
  isDefault: Scalars['Boolean']['input'];
  label?: InputMaybe<Scalars['String']['input']>;
  paymentMethodId: Scalars['ID']['input'];
  shop: Scalars['ID']['input'];
};

export type StripeSetupIntent = {
  __typename?: 'StripeSetupIntent';
  clientSecret: Scalars['String']['output'];
};

export type Tag = {
  __typename?: 'Tag';
  createdAt: Scalars['DateTimeOffset']['output'];
  key: Scalars['String']['output'];
  service: Service;
  userId: Scalars['ID']['output'];
  value: Scalars['String']['output'];
};

/** A text whose words come from its variables when it has any. */
export type TemplateText = {
  __typename?: 'TemplateText';
  text?: Maybe<Scalars['String']['output']>;
  vars: Array<TemplateVariable>;
};

export type TemplateVariable = {
  __typename?: 'TemplateVariable';
  key: Scalars['String']['output'];
  value: Scalars['String']['output'];
};

export type TextFilter = {
  contains?: InputMaybe<Scalars['String']['input']>;
  eq?: InputMaybe<Scalars['String']['input']>;
};

export type Ticket = {
  __typename?: 'Ticket';
  /** How the upper age ends: "end-day", "end-month" or "end-year". */
  ageCanValidUntil?: Maybe<Scalars['String']['output']>;
  /** Whole years. */
  ageFrom?: Maybe<Scalars['Int']['output']>;
  /** Whole years; -1 and 0 mean no limit. */
  ageUntil?: Maybe<Scalars['Int']['output']>;
  allowTransfer: Scalars['Boolean']['output'];
  /** Seconds after a validation during which the next is refused. */
  antiPassback?: Maybe<Scalars['Int']['output']>;
  autoValidation: Scalars['Boolean']['output'];
  completeOrderLine?: Maybe<CompleteOrderLine>;
  createdAt: Scalars['DateTimeOffset']['output'];
  /** Null for a ticket that is valid from its purchase. */
  dateFrom?: Maybe<Scalars['DateTimeOffset']['output']>;
  /** Null for a ticket without an end. */
  dateUntil?: Maybe<Scalars['DateTimeOffset']['output']>;
  description?: Maybe<Scalars['String']['output']>;
  destination?: Maybe<Scalars['String']['output']>;
  deviceId?: Maybe<Scalars['String']['output']>;
  enabled: Scalars['Boolean']['output'];
  firstValidation?: Maybe<Validation>;
  id: Scalars['ID']['output'];
  isPhotoRequired?: Maybe<IsPhotoRequiredEnum>;
  language?: Maybe<LanguageCode>;
  lastValidValidation?: Maybe<Validation>;
  lastValidationStatus?: Maybe<Validation>;
  maxPassengers: Scalars['Int']['output'];
  /** Seconds after the first validation during which others are allowed; -1 for no limit. */
  maxValidationDelay: Scalars['Int']['output'];
  /** -1 for any number. */
  maxValidations: Scalars['Int']['output'];
  minPassengers: Scalars['Int']['output'];
  name: Scalars['String']['output'];
  nbValidations: Scalars['Int']['output'];
  origin?: Maybe<Scalars['String']['output']>;
  passengers: Array<Passenger>;
  /** Fare profiles of which the passenger holds one. */
  profiles: Array<Scalars['ID']['output']>;
  /** False while the shop still prepares it. */
  ready: Scalars['Boolean']['output'];
  service: Service;
  signature?: Maybe<TicketSignature>;
  ticketOrderLine?: Maybe<TicketOrderLine>;
  transfers: Array<Transfer>;
  translations: Array<TicketTranslation>;
  userId: Scalars['ID']['output'];
  /** Seconds that a validation lasts. */
  validationDuration: Scalars['Int']['output'];
  validations: ValidationList;
};

export type TicketOrderLine = {
  __typename?: 'TicketOrderLine';
  id: Scalars['ID']['output'];
  order: Order;
  paymentScheduler?: Maybe<PaymentScheduler>;
  /** Null if the shop has deleted the product. */
  productVariant?: Maybe<ProductVariant>;
};

export type TicketPage = {
  __typename?: 'TicketPage';
  pagination: Pagination;
  tickets?: Maybe<Array<Ticket>>;
};

export type TicketSignature = {
  __typename?: 'TicketSignature';
  keyId: Scalars['String']['output'];
  signature: Scalars['String']['output'];
};

export type TicketTranslation = {
  __typename?: 'TicketTranslation';
  description?: Maybe<Scalars['String']['output']>;
  languageCode: LanguageCode;
  name: Scalars['String']['output'];
};

export type TicketsSearch = {
  enabled?: InputMaybe<Scalars['Boolean']['input']>;
  inValidation?: InputMaybe<Scalars['Boolean']['input']>;
  networks?: InputMaybe<Array<Scalars['ID']['input']>>;
  timeFrames?: InputMaybe<Array<TicketsSearchTimeFrame>>;
};

export type TicketsSearchTimeFrame =
  | 'FUTURE'
  | 'NOW'
  | 'PAST';

export type TicketsSort = {
  createdAt?: InputMaybe<SortOrder>;
};

export type Transfer = {
  __typename?: 'Transfer';
  createdAt: Scalars['DateTimeOffset']['output'];
  fromUser: User;
  histories: TransferHistory;
  id: Scalars['ID']['output'];
  state: TransferState;
  ticket: Ticket;
  toUser?: Maybe<User>;
};

export type TransferEvent = {
  __typename?: 'TransferEvent';
  content?: Maybe<Scalars['String']['output']>;
  description?: Maybe<TemplateText>;
  headline?: Maybe<TemplateText>;
  id: Scalars['ID']['output'];
  title?: Maybe<Scalars['String']['output']>;
  type?: Maybe<Scalars['String']['output']>;
};

export type TransferHistory = {
  __typename?: 'TransferHistory';
  histories: Array<TransferEvent>;
};

export type TransferPage = {
  __typename?: 'TransferPage';
  pagination: Pagination;
  transfers: Array<Transfer>;
};

export type TransferSection = Section & {
  __typename?: 'TransferSection';
  alerts?: Maybe<Array<SectionAlert>>;
  arrivalDateTime: Scalars['DateTimeOffset']['output'];
  departureDateTime: Scalars['DateTimeOffset']['output'];
  duration: Scalars['Int']['output'];
  from: Place;
  geojson?: Maybe<Scalars['LineString']['output']>;
  id: Scalars['ID']['output'];
  navigationSteps?: Maybe<Array<NavigationStep>>;
  to: Place;
  transferType: TransferType;
  type?: Maybe<Scalars['String']['output']>;
};

export type TransferState =
  | 'ERROR'
  | 'OK'
  | 'PENDING';

export type TransferType =
  | 'ALIGHTING'
  | 'BOARDING'
  | 'BSS_PUT_BACK'
  | 'BSS_RENT'
  | 'BSS_SECTIONS'
  | 'CAR_SHARING'
  | 'CROW_FLY'
  | 'LANDING'
  | 'ON_DEMAND_TRANSPORT'
  | 'PARK'
  | 'PUBLIC_TRANSPORT'
  | 'RIDE_SHARING'
  | 'STAY_IN'
  | 'STREET_NETWORK'
  | 'TRANSFER'
  | 'WAITING'
  | 'WALKING';

export type TransfersTicketSearch = {
  network?: InputMaybe<Scalars['ID']['input']>;
};

export type TransfersTicketSort = {
  createdAt?: InputMaybe<SortOrder>;
};

export type TransportInfo = BikeSharing | CarCharging | CarSharing | PublicTransport;

export type Trip = {
  __typename?: 'Trip';
  id: Scalars['ID']['output'];
  routeId: Scalars['ID']['output'];
  shapeId?: Maybe<Scalars['ID']['output']>;
  tripSchedules: Array<TripSchedule>;
};

export type TripSchedule = {
  __typename?: 'TripSchedule';
  dateTime: PtDateTime;
  stopId: Scalars['ID']['output'];
};

export type TripShape = {
  __typename?: 'TripShape';
  geojson: Scalars['LineString']['output'];
  id: Scalars['ID']['output'];
};

export type UpdateCommunityInput = {
  name: Scalars['String']['input'];
};

export type UpdateMemberInput = {
  communityId: Scalars['ID']['input'];
  role: UpdateMemberRole;
  userId: Scalars['ID']['input'];
};

export type UpdateMemberRole =
  | 'CO_ADMIN'
  | 'MEMBER';

export type UpdateUserActivityInput = {
  appVersion?: InputMaybe<Scalars['String']['input']>;
  /** Local time, "YYYY-MM-DD HH:mm". */
  date: Scalars['String']['input'];
  network?: InputMaybe<Scalars['ID']['input']>;
  os?: InputMaybe<DevicePlatform>;
  osVersion?: InputMaybe<Scalars['String']['input']>;
};

export type User = {
  __typename?: 'User';
  addresses: Array<UserAddress>;
  attributes: UserAttributes;
  budget?: Maybe<Budget>;
  cards: CardList;
  certificationAttributes: Array<UserCertificationAttribute>;
  communities: Array<Community>;
  consents: Array<Consent>;
  consumptions: ConsumptionPage;
  debtInvoices: Array<Invoice>;
  documents: Array<Document>;
  email: Scalars['String']['output'];
  favorites: FavoritePage;
  firstName: Scalars['String']['output'];
  id: Scalars['ID']['output'];
  infoTrafficSubscriptions: InfoTrafficSubscriptionList;
  lastName: Scalars['String']['output'];
  notifications: NotificationInbox;
  order?: Maybe<Order>;
  orders: OrderPage;
  paymentCards: Array<PaymentCard>;
  profiles: Array<Profile>;
  serviceSubscriptions: Array<ServiceSubscription>;
  states: States;
  tags: Array<Tag>;
  tickets: TicketPage;
  transfers: TransferPage;
  /** One entry for each network where the user has an account. */
  userStates: Array<UserStates>;
  /** Minor units. */
  walletBalance: Scalars['Int']['output'];
  walletBalanceWithCurrency: WalletBalance;
  walletOperations: WalletOperationPage;
};


export type UserBudgetArgs = {
  shop: Scalars['String']['input'];
};


export type UserCardsArgs = {
  search?: InputMaybe<CardSearch>;
};


export type UserCommunitiesArgs = {
  network: Scalars['String']['input'];
};


export type UserConsentsArgs = {
  input?: InputMaybe<ConsentsInput>;
};


export type UserConsumptionsArgs = {
  limit?: InputMaybe<Scalars['Int']['input']>;
  offset?: InputMaybe<Scalars['Int']['input']>;
  search?: InputMaybe<ConsumptionsSearchByUserInput>;
  sort?: InputMaybe<ConsumptionsSort>;
};


export type UserDebtInvoicesArgs = {
  shop: Scalars['ID']['input'];
};


export type UserDocumentsArgs = {
  networks?: InputMaybe<Array<Scalars['String']['input']>>;
};


export type UserFavoritesArgs = {
  limit?: InputMaybe<Scalars['Int']['input']>;
  offset?: InputMaybe<Scalars['Int']['input']>;
  search?: InputMaybe<FavoriteSearch>;
};


export type UserInfoTrafficSubscriptionsArgs = {
  search?: InputMaybe<InfoTrafficSubscriptionSearch>;
  sort?: InputMaybe<InfoTrafficSubscriptionSort>;
};


export type UserNotificationsArgs = {
  limit?: InputMaybe<Scalars['Int']['input']>;
  offset?: InputMaybe<Scalars['Int']['input']>;
  search?: InputMaybe<NotificationInboxSearchInput>;
  sort?: InputMaybe<NotificationInboxSortInput>;
};


export type UserOrderArgs = {
  id: Scalars['ID']['input'];
  shopId: Scalars['ID']['input'];
};


export type UserOrdersArgs = {
  input: CustomerOrdersOptions;
  shopId?: InputMaybe<Scalars['ID']['input']>;
};


export type UserPaymentCardsArgs = {
  search?: InputMaybe<PaymentCardSearch>;
};


export type UserProfilesArgs = {
  network?: InputMaybe<Scalars['ID']['input']>;
};


export type UserServiceSubscriptionsArgs = {
  search?: InputMaybe<ServiceSubscriptionsInput>;
};


export type UserTagsArgs = {
  key?: InputMaybe<Scalars['String']['input']>;
  network?: InputMaybe<Scalars['ID']['input']>;
};


export type UserTicketsArgs = {
  input?: InputMaybe<TicketsSearch>;
  limit?: InputMaybe<Scalars['Int']['input']>;
  offset?: InputMaybe<Scalars['Int']['input']>;
  sort?: InputMaybe<TicketsSort>;
};


export type UserTransfersArgs = {
  input?: InputMaybe<TransfersTicketSearch>;
  limit?: InputMaybe<Scalars['Int']['input']>;
  offset?: InputMaybe<Scalars['Int']['input']>;
  sort?: InputMaybe<TransfersTicketSort>;
};


export type UserUserStatesArgs = {
  network?: InputMaybe<Scalars['String']['input']>;
};


export type UserWalletBalanceArgs = {
  search: WalletOperationSearch;
};


export type UserWalletBalanceWithCurrencyArgs = {
  search: WalletOperationSearch;
};


export type UserWalletOperationsArgs = {
  limit?: InputMaybe<Scalars['Int']['input']>;
  offset?: InputMaybe<Scalars['Int']['input']>;
  search: WalletOperationSearch;
  sort?: InputMaybe<WalletOperationSort>;
};

export type UserActivity = {
  __typename?: 'UserActivity';
  lastActivity: Scalars['DateTime']['output'];
  lastAppVersion?: Maybe<Scalars['String']['output']>;
  lastOs?: Maybe<DevicePlatform>;
  lastOsVersion?: Maybe<Scalars['String']['output']>;
  network?: Maybe<Scalars['ID']['output']>;
  shopState?: Maybe<ShopUserState>;
  user: Scalars['ID']['output'];
  userState?: Maybe<NetworkUserState>;
};

export type UserAddress = {
  __typename?: 'UserAddress';
  associations: Array<AddressAssociation>;
  city?: Maybe<Scalars['String']['output']>;
  company?: Maybe<Scalars['String']['output']>;
  /** [longitude, latitude] */
  coordinates?: Maybe<Array<Scalars['Float']['output']>>;
  id: Scalars['ID']['output'];
  state?: Maybe<Scalars['String']['output']>;
  street?: Maybe<Scalars['String']['output']>;
  streetLine2?: Maybe<Scalars['String']['output']>;
  zip?: Maybe<Scalars['String']['output']>;
};

export type UserAdressInput = {
  city?: InputMaybe<Scalars['String']['input']>;
  company?: InputMaybe<Scalars['String']['input']>;
  /** [longitude, latitude] */
  coordinates?: InputMaybe<Array<Scalars['Float']['input']>>;
  countryCode?: InputMaybe<Scalars['String']['input']>;
  state?: InputMaybe<Scalars['String']['input']>;
  street?: InputMaybe<Scalars['String']['input']>;
  streetLine2?: InputMaybe<Scalars['String']['input']>;
  zip?: InputMaybe<Scalars['String']['input']>;
};

export type UserAttributes = {
  __typename?: 'UserAttributes';
  /** YYYY-MM-DD */
  birthdate?: Maybe<Scalars['String']['output']>;
  gender?: Maybe<Gender>;
  locale?: Maybe<Scalars['String']['output']>;
  /** The whole number with its dial code: "+33…". */
  phone?: Maybe<Scalars['String']['output']>;
  pictureStatus?: Maybe<PictureStatus>;
  /** False while the account still belongs to the former platform. */
  quenvoAccount?: Maybe<Scalars['Boolean']['output']>;
};

export type UserAttributesArgs = {
  /** YYYY-MM-DD */
  birthdate?: InputMaybe<Scalars['String']['input']>;
  gender?: InputMaybe<Gender>;
  locale?: InputMaybe<Scalars['String']['input']>;
  phone?: InputMaybe<Scalars['String']['input']>;
};

export type UserCertificationAttribute = {
  __typename?: 'UserCertificationAttribute';
  attribute: CertificationAttribute;
  level: CertificationLevelEnum;
};

export type UserCheck = {
  __typename?: 'UserCheck';
  quenvoAccount: Scalars['Boolean']['output'];
};

export type UserStateEnum =
  | 'BANNED'
  | 'HEALTHY'
  | 'IN_SURVEILLANCE'
  | 'SUSPEND'
  | 'SYNCHRONIZATION_PROBLEM';

export type UserStates = {
  __typename?: 'UserStates';
  shopState: ShopUserState;
  userState: NetworkUserState;
};

export type ValidateTicketInput = {
  /** [latitude, longitude]: the other way round than everywhere else. */
  coordinates?: InputMaybe<Array<Scalars['Float']['input']>>;
  network: Scalars['ID']['input'];
  passengers: Scalars['Int']['input'];
  /** The text of the code scanned on board. */
  qrCodeId?: InputMaybe<Scalars['String']['input']>;
  validationDate: Scalars['DateTimeOffset']['input'];
};

export type Validation = {
  __typename?: 'Validation';
  /** [latitude, longitude]: the other way round than everywhere else. */
  coordinates?: Maybe<Array<Scalars['Float']['output']>>;
  createdAt: Scalars['DateTimeOffset']['output'];
  externalQrCode?: Maybe<ExternalQrCode>;
  id: Scalars['ID']['output'];
  passengers?: Maybe<Scalars['Int']['output']>;
  state: ValidationState;
  validUntil?: Maybe<Scalars['DateTimeOffset']['output']>;
};

export type ValidationList = {
  __typename?: 'ValidationList';
  validations: Array<Validation>;
};

export type ValidationState =
  | 'INVALID'
  | 'PENDING'
  | 'VALID';

export type Vehicle = {
  __typename?: 'Vehicle';
  /** [longitude, latitude] */
  coord: Array<Scalars['Float']['output']>;
  data?: Maybe<DynamicDataUnionVehicle>;
  /** Metres from the position asked about. */
  distance?: Maybe<Scalars['Float']['output']>;
  id: Scalars['ID']['output'];
  service?: Maybe<Service>;
  vehicleType: Scalars['String']['output'];
};

export type VehiclePage = {
  __typename?: 'VehiclePage';
  pagination: Pagination;
  vehicles: Array<Vehicle>;
};

export type WaitingSection = Section & {
  __typename?: 'WaitingSection';
  alerts?: Maybe<Array<SectionAlert>>;
  arrivalDateTime: Scalars['DateTimeOffset']['output'];
  departureDateTime: Scalars['DateTimeOffset']['output'];
  duration: Scalars['Int']['output'];
  from?: Maybe<Place>;
  geojson?: Maybe<Scalars['LineString']['output']>;
  id: Scalars['ID']['output'];
  navigationSteps?: Maybe<Array<NavigationStep>>;
  to?: Maybe<Place>;
  transferType: TransferType;
  type?: Maybe<Scalars['String']['output']>;
};

export type WalkingSpeedEnum =
  | 'FAST'
  | 'MEDIUM'
  | 'SLOW';

export type WalletBalance = {
  __typename?: 'WalletBalance';
  /** Minor units. */
  amount: Scalars['Int']['output'];
  currencyCode: Scalars['String']['output'];
};

export type WalletOperation = {
  __typename?: 'WalletOperation';
  /** Minor units; negative when money leaves. */
  amount: Scalars['Int']['output'];
  createdAt: Scalars['DateTimeOffset']['output'];
  id: Scalars['ID']['output'];
  item?: Maybe<Scalars['String']['output']>;
  name?: Maybe<Scalars['String']['output']>;
  shopAccount: ShopAccount;
  type: OperationTypeEnum;
};

export type WalletOperationPage = {
  __typename?: 'WalletOperationPage';
  operations: Array<WalletOperation>;
  pagination: Pagination;
};

export type WalletOperationSearch = {
  /** The shop's id. */
  shopAccount: Scalars['ID']['input'];
};

export type WalletOperationSort = {
  createdAt?: InputMaybe<SortOrder>;
};

export type WalletTransfer = {
  __typename?: 'WalletTransfer';
  state: WalletTransferState;
};

export type WalletTransferState =
  | 'AMOUNT_NOT_FOUND'
  | 'AMOUNT_NOT_VALID'
  | 'INSUFFICIENT_BALANCE'
  | 'INVALID_TRANSFER_ARGS'
  | 'NOT_ALLOWED_TO_SAME_ACCOUNT'
  | 'RECEIVER_AND_EMAIL_NOT_EXIST'
  | 'SHOP_ACCOUNT_NOT_ENABLED'
  | 'SHOP_NOT_FOUND'
  | 'SUCCESS'
  | 'USER_NO_WALLET_CARD';

export type WordlinePaymentError = {
  __typename?: 'WordlinePaymentError';
  errorMessage: Scalars['String']['output'];
};

export type WordlinePaymentInput = {
  /** Minor units. */
  amount: Scalars['Int']['input'];
  paymentCardId: Scalars['ID']['input'];
  shop: Scalars['ID']['input'];
};

export type WordlinePaymentNextAction = {
  __typename?: 'WordlinePaymentNextAction';
  nextActionUrl: Scalars['String']['output'];
  state: Scalars['String']['output'];
  transactionId: Scalars['ID']['output'];
};

export type WordlinePaymentTransaction = {
  __typename?: 'WordlinePaymentTransaction';
  state: Scalars['String']['output'];
  transactionId: Scalars['ID']['output'];
};



export type ResolverTypeWrapper<T> = Promise<T> | T;


export type ResolverWithResolve<TResult, TParent, TContext, TArgs> = {
  resolve: ResolverFn<TResult, TParent, TContext, TArgs>;
};
export type Resolver<TResult, TParent = Record<PropertyKey, never>, TContext = Record<PropertyKey, never>, TArgs = Record<PropertyKey, never>> = ResolverFn<TResult, TParent, TContext, TArgs> | ResolverWithResolve<TResult, TParent, TContext, TArgs>;

export type ResolverFn<TResult, TParent, TContext, TArgs> = (
  parent: TParent,
  args: TArgs,
  context: TContext,
  info: GraphQLResolveInfo
) => Promise<TResult> | TResult;

export type SubscriptionSubscribeFn<TResult, TParent, TContext, TArgs> = (
  parent: TParent,
  args: TArgs,
  context: TContext,
  info: GraphQLResolveInfo
) => AsyncIterable<TResult> | Promise<AsyncIterable<TResult>>;

export type SubscriptionResolveFn<TResult, TParent, TContext, TArgs> = (
  parent: TParent,
  args: TArgs,
  context: TContext,
  info: GraphQLResolveInfo
) => TResult | Promise<TResult>;

export interface SubscriptionSubscriberObject<TResult, TKey extends string, TParent, TContext, TArgs> {
  subscribe: SubscriptionSubscribeFn<{ [key in TKey]: TResult }, TParent, TContext, TArgs>;
  resolve?: SubscriptionResolveFn<TResult, { [key in TKey]: TResult }, TContext, TArgs>;
}

export interface SubscriptionResolverObject<TResult, TParent, TContext, TArgs> {
  subscribe: SubscriptionSubscribeFn<any, TParent, TContext, TArgs>;
  resolve: SubscriptionResolveFn<TResult, any, TContext, TArgs>;
}

export type SubscriptionObject<TResult, TKey extends string, TParent, TContext, TArgs> =
  | SubscriptionSubscriberObject<TResult, TKey, TParent, TContext, TArgs>
  | SubscriptionResolverObject<TResult, TParent, TContext, TArgs>;

export type SubscriptionResolver<TResult, TKey extends string, TParent = Record<PropertyKey, never>, TContext = Record<PropertyKey, never>, TArgs = Record<PropertyKey, never>> =
  | ((...args: any[]) => SubscriptionObject<TResult, TKey, TParent, TContext, TArgs>)
  | SubscriptionObject<TResult, TKey, TParent, TContext, TArgs>;

export type TypeResolveFn<TTypes, TParent = Record<PropertyKey, never>, TContext = Record<PropertyKey, never>> = (
  parent: TParent,
  context: TContext,
  info: GraphQLResolveInfo
) => Maybe<TTypes> | Promise<Maybe<TTypes>>;

export type IsTypeOfResolverFn<T = Record<PropertyKey, never>, TContext = Record<PropertyKey, never>> = (obj: T, context: TContext, info: GraphQLResolveInfo) => boolean | Promise<boolean>;

export type NextResolverFn<T> = () => Promise<T>;

export type DirectiveResolverFn<TResult = Record<PropertyKey, never>, TParent = Record<PropertyKey, never>, TContext = Record<PropertyKey, never>, TArgs = Record<PropertyKey, never>> = (
  next: NextResolverFn<TResult>,
  parent: TParent,
  args: TArgs,
  context: TContext,
  info: GraphQLResolveInfo
) => TResult | Promise<TResult>;



/** Mapping of union types */
export type ResolversUnionTypes<_RefType extends Record<string, unknown>> = {
  CommunityMember:
    | ( MemberRecord )
    | ( SimplifiedMember )
  ;
  CreatePaymentCardStripeUnion:
    | ( PaymentCard3dsStripe )
    | ( PaymentCardStripe )
  ;
  CreatePaymentWordlineUnion:
    | ( WordlinePaymentError )
    | ( WordlinePaymentNextAction )
    | ( WordlinePaymentTransaction )
  ;
  DynamicDataUnionVehicle:
    | ( DynamicDataCarSharing )
    | ( DynamicDataScooter )
    | ( DynamicDataTaxi )
  ;
  TransportInfo:
    | ( BikeSharing )
    | ( CarCharging )
    | ( CarSharing )
    | ( PublicTransport )
  ;
};

/** Mapping of interface types */
export type ResolversInterfaceTypes<_RefType extends Record<string, unknown>> = {
  GenericData:
    | ( DataAdministration )
    | ( DataAeroport )
    | ( DataBakery )
    | ( DataBar )
    | ( DataBikeParking )
    | ( DataBikeRental )
    | ( DataBusStation )
    | ( DataCafe )
    | ( DataCampSite )
    | ( DataCarPooling )
    | ( DataCarRental )
    | ( DataCastle )
    | ( DataChamberOfCommerce )
    | ( DataChargingStation )
    | ( DataClinic )
    | ( DataCollege )
    | ( DataEmploymentAgency )
    | ( DataGarden )
    | ( DataHospital )
    | ( DataHotel )
    | ( DataMall )
    | ( DataMuseum )
    | ( DataNewsAgent )
    | ( DataPark )
    | ( DataParking )
    | ( DataParkingPr )
    | ( DataPolice )
    | ( DataPostOffice )
    | ( DataRestaurant )
    | ( DataShopTicket )
    | ( DataSocialCentre )
    | ( DataSupermarket )
    | ( DataSwimmingPool )
    | ( DataTheatre )
    | ( DataTourismOffice )
    | ( DataTownhall )
    | ( DataTrainStation )
    | ( DataUniversity )
  ;
  Place:
    | ( Address )
    | ( AdministrativeRegion )
    | ( PoiPlace )
    | ( TownStop )
    | ( StopPointRecord )
  ;
  Section:
    | ( Omit<AlightingSection, 'from' | 'to'> & { from: _RefType['Place'], to: _RefType['Place'] } )
    | ( Omit<BoardingSection, 'from' | 'to'> & { from: _RefType['Place'], to: _RefType['Place'] } )
    | ( Omit<BssPutBackSection, 'from' | 'to'> & { from: _RefType['Place'], to: _RefType['Place'] } )
    | ( Omit<BssRentSection, 'from' | 'to'> & { from: _RefType['Place'], to: _RefType['Place'] } )
    | ( Omit<CrowFlySection, 'from' | 'to'> & { from: _RefType['Place'], to: _RefType['Place'] } )
    | ( Omit<LandingSection, 'from' | 'to'> & { from: _RefType['Place'], to: _RefType['Place'] } )
    | ( Omit<OnDemandTransportSection, 'from' | 'to'> & { from: _RefType['Place'], to: _RefType['Place'] } )
    | ( Omit<ParkSection, 'from' | 'to'> & { from: _RefType['Place'], to: _RefType['Place'] } )
    | ( Omit<PublicTransportSection, 'from' | 'stopDateTimes' | 'to'> & { from: _RefType['Place'], stopDateTimes?: Maybe<Array<_RefType['SectionStop']>>, to: _RefType['Place'] } )
    | ( Omit<RideSharingSection, 'from' | 'to'> & { from: _RefType['Place'], to: _RefType['Place'] } )
    | ( Omit<StayInSection, 'from' | 'to'> & { from: _RefType['Place'], to: _RefType['Place'] } )
    | ( Omit<StreetNetworkSection, 'from' | 'to'> & { from: _RefType['Place'], to: _RefType['Place'] } )
    | ( Omit<TransferSection, 'from' | 'to'> & { from: _RefType['Place'], to: _RefType['Place'] } )
    | ( Omit<WaitingSection, 'from' | 'to'> & { from?: Maybe<_RefType['Place']>, to?: Maybe<_RefType['Place']> } )
  ;
};

/** Mapping between all available schema types and the resolvers types */
export type ResolversTypes = {
  AccountStateEnum: AccountStateEnum;
  ActivityStateEnum: ActivityStateEnum;
  Address: ResolverTypeWrapper<Address>;
  AddressAssociation: ResolverTypeWrapper<AddressAssociation>;
  AddressAssociationTypeInput: AddressAssociationTypeInput;
  AddressDeletionPermission: AddressDeletionPermission;
  AddressType: AddressType;
  AdministrativeRegion: ResolverTypeWrapper<AdministrativeRegion>;
  Agreement: ResolverTypeWrapper<AgreementRecord>;
  AgreementCategory: AgreementCategory;
  AgreementTranslation: ResolverTypeWrapper<AgreementTranslation>;
  AlgorithmType: AlgorithmType;
  AlightingSection: ResolverTypeWrapper<Omit<AlightingSection, 'from' | 'to'> & { from: ResolversTypes['Place'], to: ResolversTypes['Place'] }>;
  AppLink: ResolverTypeWrapper<AppLink>;
  Area: ResolverTypeWrapper<AreaRecord>;
  Arrival: ResolverTypeWrapper<Passage>;
  Asset: ResolverTypeWrapper<Asset>;
  AssetType: AssetType;
  AttributeDeletionPermission: AttributeDeletionPermission;
  BikeSharing: ResolverTypeWrapper<BikeSharing>;
  BoardingSection: ResolverTypeWrapper<Omit<BoardingSection, 'from' | 'to'> & { from: ResolversTypes['Place'], to: ResolversTypes['Place'] }>;
  Boolean: ResolverTypeWrapper<Scalars['Boolean']['output']>;
  BssPutBackSection: ResolverTypeWrapper<Omit<BssPutBackSection, 'from' | 'to'> & { from: ResolversTypes['Place'], to: ResolversTypes['Place'] }>;
  BssRentSection: ResolverTypeWrapper<Omit<BssRentSection, 'from' | 'to'> & { from: ResolversTypes['Place'], to: ResolversTypes['Place'] }>;
  Budget: ResolverTypeWrapper<Budget>;
  CanDeleteAttribute: CanDeleteAttribute;
  CarCharging: ResolverTypeWrapper<CarCharging>;
  CarSharing: ResolverTypeWrapper<CarSharing>;
  Card: ResolverTypeWrapper<Card>;
  CardCreationPolicy: CardCreationPolicy;
  CardIssuer: ResolverTypeWrapper<CardIssuer>;
  CardList: ResolverTypeWrapper<CardList>;
  CardSearch: CardSearch;
  CardState: CardState;
  CertificationAttribute: CertificationAttribute;
  CertificationLevelEnum: CertificationLevelEnum;
  ChangedUser: ResolverTypeWrapper<ChangedUser>;
  ChargingLocation: ResolverTypeWrapper<ChargingLocation>;
  Client: ResolverTypeWrapper<ClientRecord>;
  ClosedStateEnum: ClosedStateEnum;
  Collection: ResolverTypeWrapper<Collection>;
  CollectionFilter: CollectionFilter;
  CollectionList: ResolverTypeWrapper<CollectionList>;
  CollectionListOptionsArgs: CollectionListOptionsArgs;
  CommercialModeEntity: ResolverTypeWrapper<CommercialModeEntity>;
  Community: ResolverTypeWrapper<CommunityRecord>;
  CommunityMember: ResolverTypeWrapper<ResolversUnionTypes<ResolversTypes>['CommunityMember']>;
  CommunityRole: CommunityRole;
  CompleteOrderLine: ResolverTypeWrapper<CompleteOrderLine>;
  Consent: ResolverTypeWrapper<ConsentRecord>;
  ConsentsInput: ConsentsInput;
  Consumption: ResolverTypeWrapper<ConsumptionRecord>;
  ConsumptionPage: ResolverTypeWrapper<Omit<ConsumptionPage, 'consumptions'> & { consumptions: Array<ResolversTypes['Consumption']> }>;
  ConsumptionPlace: ResolverTypeWrapper<ConsumptionPlace>;
  ConsumptionsSearchByServiceInput: ConsumptionsSearchByServiceInput;
  ConsumptionsSearchByUserInput: ConsumptionsSearchByUserInput;
  ConsumptionsSort: ConsumptionsSort;
  ContactMessage: ResolverTypeWrapper<ContactMessage>;
  Coord: ResolverTypeWrapper<Scalars['Coord']['output']>;
  CreateAddressInput: CreateAddressInput;
  CreateCardInput: CreateCardInput;
  CreateCommunityInput: CreateCommunityInput;
  CreateFavoriteInput: CreateFavoriteInput;
  CreateInfoTrafficSubscriptionInput: CreateInfoTrafficSubscriptionInput;
  CreatePaymentCardStripeUnion: ResolverTypeWrapper<ResolversUnionTypes<ResolversTypes>['CreatePaymentCardStripeUnion']>;
  CreatePaymentWordlineUnion: ResolverTypeWrapper<ResolversUnionTypes<ResolversTypes>['CreatePaymentWordlineUnion']>;
  CreateWalletTransferInput: CreateWalletTransferInput;
  CrowFlySection: ResolverTypeWrapper<Omit<CrowFlySection, 'from' | 'to'> & { from: ResolversTypes['Place'], to: ResolversTypes['Place'] }>;
  CustomerOrdersOptions: CustomerOrdersOptions;
  DataAdministration: ResolverTypeWrapper<DataAdministration>;
  DataAeroport: ResolverTypeWrapper<DataAeroport>;
  DataBakery: ResolverTypeWrapper<DataBakery>;
  DataBar: ResolverTypeWrapper<DataBar>;
  DataBikeParking: ResolverTypeWrapper<DataBikeParking>;
  DataBikeRental: ResolverTypeWrapper<DataBikeRental>;
  DataBusStation: ResolverTypeWrapper<DataBusStation>;
  DataCafe: ResolverTypeWrapper<DataCafe>;
  DataCampSite: ResolverTypeWrapper<DataCampSite>;
  DataCarPooling: ResolverTypeWrapper<DataCarPooling>;
  DataCarRental: ResolverTypeWrapper<DataCarRental>;
  DataCastle: ResolverTypeWrapper<DataCastle>;
  DataChamberOfCommerce: ResolverTypeWrapper<DataChamberOfCommerce>;
  DataChargingStation: ResolverTypeWrapper<DataChargingStation>;
  DataClinic: ResolverTypeWrapper<DataClinic>;
  DataCollege: ResolverTypeWrapper<DataCollege>;
  DataEmploymentAgency: ResolverTypeWrapper<DataEmploymentAgency>;
  DataFreshness: DataFreshness;
  DataGarden: ResolverTypeWrapper<DataGarden>;
  DataHospital: ResolverTypeWrapper<DataHospital>;
  DataHotel: ResolverTypeWrapper<DataHotel>;
  DataMall: ResolverTypeWrapper<DataMall>;
  DataMuseum: ResolverTypeWrapper<DataMuseum>;
  DataNewsAgent: ResolverTypeWrapper<DataNewsAgent>;
  DataPark: ResolverTypeWrapper<DataPark>;
  DataParking: ResolverTypeWrapper<DataParking>;
  DataParkingPr: ResolverTypeWrapper<DataParkingPr>;
  DataPolice: ResolverTypeWrapper<DataPolice>;
  DataPostOffice: ResolverTypeWrapper<DataPostOffice>;
  DataRestaurant: ResolverTypeWrapper<DataRestaurant>;
  DataShopTicket: ResolverTypeWrapper<DataShopTicket>;
  DataSocialCentre: ResolverTypeWrapper<DataSocialCentre>;
  DataSupermarket: ResolverTypeWrapper<DataSupermarket>;
  DataSwimmingPool: ResolverTypeWrapper<DataSwimmingPool>;
  DataTheatre: ResolverTypeWrapper<DataTheatre>;
  DataTourismOffice: ResolverTypeWrapper<DataTourismOffice>;
  DataTownhall: ResolverTypeWrapper<DataTownhall>;
  DataTrainStation: ResolverTypeWrapper<DataTrainStation>;
  DataUniversity: ResolverTypeWrapper<DataUniversity>;
  DateRange: DateRange;
  DateRangeFilter: DateRangeFilter;
  DateTime: ResolverTypeWrapper<Scalars['DateTime']['output']>;
  DateTimeOffset: ResolverTypeWrapper<Scalars['DateTimeOffset']['output']>;
  DatetimeRepresents: DatetimeRepresents;
  DeepLink: ResolverTypeWrapper<DeepLink>;
  DeleteCommunityInput: DeleteCommunityInput;
  DeleteMemberInput: DeleteMemberInput;
  DeletionStrategy: DeletionStrategy;
  Departure: ResolverTypeWrapper<Passage>;
  DeparturePage: ResolverTypeWrapper<Omit<DeparturePage, 'departures'> & { departures: Array<ResolversTypes['Departure']> }>;
  DevicePlatform: DevicePlatform;
  DirectionType: DirectionType;
  Discount: ResolverTypeWrapper<Discount>;
  Document: ResolverTypeWrapper<Document>;
  DocumentAddInput: DocumentAddInput;
  DocumentConfig: ResolverTypeWrapper<DocumentConfig>;
  DocumentFile: ResolverTypeWrapper<DocumentFile>;
  DocumentStatus: DocumentStatus;
  DocumentType: DocumentType;
  DynamicDataCarSharing: ResolverTypeWrapper<DynamicDataCarSharing>;
  DynamicDataScooter: ResolverTypeWrapper<DynamicDataScooter>;
  DynamicDataTaxi: ResolverTypeWrapper<DynamicDataTaxi>;
  DynamicDataUnionVehicle: ResolverTypeWrapper<ResolversUnionTypes<ResolversTypes>['DynamicDataUnionVehicle']>;
  Enrollment: ResolverTypeWrapper<Enrollment>;
  Equipment: Equipment;
  ExternalQrCode: ResolverTypeWrapper<ExternalQrCode>;
  ExternalQrCodeType: ExternalQrCodeType;
  Fare: ResolverTypeWrapper<Fare>;
  FareList: ResolverTypeWrapper<FareList>;
  FareZone: ResolverTypeWrapper<FareZone>;
  FaresConfig: FaresConfig;
  FaresRequest: ResolverTypeWrapper<FaresRequest>;
  FaresSearchInput: FaresSearchInput;
  FaresSourceSearchInput: FaresSourceSearchInput;
  Favorite: ResolverTypeWrapper<Favorite>;
  FavoritePage: ResolverTypeWrapper<FavoritePage>;
  FavoritePtObject: FavoritePtObject;
  FavoriteSearch: FavoriteSearch;
  Feature: Feature;
  Float: ResolverTypeWrapper<Scalars['Float']['output']>;
  Gender: Gender;
  GenericData: ResolverTypeWrapper<ResolversInterfaceTypes<ResolversTypes>['GenericData']>;
  GeoveloBikeType: GeoveloBikeType;
  GeoveloJourneys: ResolverTypeWrapper<Omit<GeoveloJourneys, 'journeys'> & { journeys: Array<ResolversTypes['JourneyGeovelo']> }>;
  GeoveloProfile: GeoveloProfile;
  ID: ResolverTypeWrapper<Scalars['ID']['output']>;
  IdFilter: IdFilter;
  InfoTrafficSubscription: ResolverTypeWrapper<InfoTrafficSubscription>;
  InfoTrafficSubscriptionList: ResolverTypeWrapper<InfoTrafficSubscriptionList>;
  InfoTrafficSubscriptionSearch: InfoTrafficSubscriptionSearch;
  InfoTrafficSubscriptionSort: InfoTrafficSubscriptionSort;
  Int: ResolverTypeWrapper<Scalars['Int']['output']>;
  InviteMemberInput: InviteMemberInput;
  Invoice: ResolverTypeWrapper<InvoiceRecord>;
  InvoiceResetPaymentInput: InvoiceResetPaymentInput;
  IsPhotoRequiredEnum: IsPhotoRequiredEnum;
  ItemAddInput: ItemAddInput;
  ItineraryCalculator: ResolverTypeWrapper<EndsRecord>;
  JSON: ResolverTypeWrapper<Scalars['JSON']['output']>;
  Journey: ResolverTypeWrapper<Omit<Journey, 'distances' | 'from' | 'sections' | 'to'> & { distances?: Maybe<ResolversTypes['JourneyDistances']>, from: ResolversTypes['Place'], sections: Array<ResolversTypes['Section']>, to: ResolversTypes['Place'] }>;
  JourneyArgs: JourneyArgs;
  JourneyDistances: ResolverTypeWrapper<JourneyDistances>;
  JourneyDistancesArgs: JourneyDistancesArgs;
  JourneyDurations: ResolverTypeWrapper<JourneyDurations>;
  JourneyDurationsArgs: JourneyDurationsArgs;
  JourneyFare: ResolverTypeWrapper<JourneyFare>;
  JourneyGeovelo: ResolverTypeWrapper<Omit<JourneyGeovelo, 'from' | 'sections' | 'to'> & { from: ResolversTypes['Place'], sections: Array<ResolversTypes['Section']>, to: ResolversTypes['Place'] }>;
  JourneyKaros: ResolverTypeWrapper<Omit<JourneyKaros, 'distances' | 'from' | 'sections' | 'to'> & { distances?: Maybe<ResolversTypes['JourneyDistances']>, from: ResolversTypes['Place'], sections: Array<ResolversTypes['Section']>, to: ResolversTypes['Place'] }>;
  JourneyPlaceArgs: JourneyPlaceArgs;
  JourneySectionArgs: JourneySectionArgs;
  JourneyStatus: JourneyStatus;
  JourneyTicket: ResolverTypeWrapper<JourneyTicket>;
  JourneyType: JourneyType;
  JourneysOutput: ResolverTypeWrapper<Omit<JourneysOutput, 'journeys'> & { journeys: Array<ResolversTypes['Journey']> }>;
  KarosJourneys: ResolverTypeWrapper<Omit<KarosJourneys, 'journeys'> & { journeys: Array<ResolversTypes['JourneyKaros']> }>;
  LandingSection: ResolverTypeWrapper<Omit<LandingSection, 'from' | 'to'> & { from: ResolversTypes['Place'], to: ResolversTypes['Place'] }>;
  LanguageCode: LanguageCode;
  Line: ResolverTypeWrapper<TownLine>;
  LinePage: ResolverTypeWrapper<Omit<LinePage, 'lines'> & { lines: Array<ResolversTypes['Line']> }>;
  LineString: ResolverTypeWrapper<Scalars['LineString']['output']>;
  LineTrips: ResolverTypeWrapper<Omit<LineTrips, 'routes' | 'stops' | 'trips'> & { routes: Array<ResolversTypes['Route']>, stops: Array<ResolversTypes['StopPoint']>, trips: Array<ResolversTypes['Trip']> }>;
  Member: ResolverTypeWrapper<MemberRecord>;
  MessageContactCreateInput: MessageContactCreateInput;
  MessageContactMeta: MessageContactMeta;
  MessageOriginEnum: MessageOriginEnum;
  MultiLineString: ResolverTypeWrapper<Scalars['MultiLineString']['output']>;
  Mutation: ResolverTypeWrapper<Record<PropertyKey, never>>;
  NavigationStep: ResolverTypeWrapper<NavigationStep>;
  Navitia: ResolverTypeWrapper<NavitiaRecord>;
  Network: ResolverTypeWrapper<NetworkRecord>;
  NetworkPage: ResolverTypeWrapper<Omit<NetworkPage, 'networks'> & { networks: Array<ResolversTypes['Network']> }>;
  NetworkProfile: ResolverTypeWrapper<NetworkProfile>;
  NetworkUserState: NetworkUserState;
  Notification: ResolverTypeWrapper<Notification>;
  NotificationInbox: ResolverTypeWrapper<NotificationInbox>;
  NotificationInboxItem: ResolverTypeWrapper<NotificationInboxItem>;
  NotificationInboxSearchInput: NotificationInboxSearchInput;
  NotificationInboxSortInput: NotificationInboxSortInput;
  NotificationLine: ResolverTypeWrapper<NotificationLine>;
  NotificationPage: ResolverTypeWrapper<NotificationPage>;
  NotificationSearchInput: NotificationSearchInput;
  NotificationSender: ResolverTypeWrapper<NotificationSender>;
  NotificationSeverityEnum: NotificationSeverityEnum;
  NotificationSortInput: NotificationSortInput;
  NotificationTranslation: ResolverTypeWrapper<NotificationTranslation>;
  NotificationType: NotificationType;
  OnDemandTransportSection: ResolverTypeWrapper<Omit<OnDemandTransportSection, 'from' | 'to'> & { from: ResolversTypes['Place'], to: ResolversTypes['Place'] }>;
  OperationTypeEnum: OperationTypeEnum;
  Order: ResolverTypeWrapper<OrderRecord>;
  OrderAddress: ResolverTypeWrapper<OrderAddress>;
  OrderLine: ResolverTypeWrapper<OrderLine>;
  OrderLineCustomFields: ResolverTypeWrapper<OrderLineCustomFields>;
  OrderLineCustomFieldsInput: OrderLineCustomFieldsInput;
  OrderListOptions: OrderListOptions;
  OrderPage: ResolverTypeWrapper<Omit<OrderPage, 'items'> & { items: Array<ResolversTypes['Order']> }>;
  OrderSort: OrderSort;
  OtpPlanner: ResolverTypeWrapper<NetworkRecord>;
  Pagination: ResolverTypeWrapper<Pagination>;
  ParkSection: ResolverTypeWrapper<Omit<ParkSection, 'from' | 'to'> & { from: ResolversTypes['Place'], to: ResolversTypes['Place'] }>;
  Passenger: ResolverTypeWrapper<Passenger>;
  Payment: ResolverTypeWrapper<Payment>;
  PaymentCard: ResolverTypeWrapper<PaymentCard>;
  PaymentCard3dsStripe: ResolverTypeWrapper<PaymentCard3dsStripe>;
  PaymentCardAuthenticationStatus: PaymentCardAuthenticationStatus;
  PaymentCardConfig: ResolverTypeWrapper<PaymentCardConfig>;
  PaymentCardMetadata: ResolverTypeWrapper<PaymentCardMetadata>;
  PaymentCardSearch: PaymentCardSearch;
  PaymentCardStateEnum: PaymentCardStateEnum;
  PaymentCardStateExpiredEnum: PaymentCardStateExpiredEnum;
  PaymentCardStripe: ResolverTypeWrapper<PaymentCardStripe>;
  PaymentCardStripeInput: PaymentCardStripeInput;
  PaymentCardWallet: ResolverTypeWrapper<Omit<PaymentCardWallet, 'shop' | 'user'> & { shop: ResolversTypes['Shop'], user: ResolversTypes['User'] }>;
  PaymentCardWalletInput: PaymentCardWalletInput;
  PaymentCardWordline: ResolverTypeWrapper<PaymentCardWordline>;
  PaymentCardWordlineInput: PaymentCardWordlineInput;
  PaymentInput: PaymentInput;
  PaymentInputOriginEnum: PaymentInputOriginEnum;
  PaymentMethod: ResolverTypeWrapper<PaymentMethod>;
  PaymentMethodCustomFields: ResolverTypeWrapper<PaymentMethodCustomFields>;
  PaymentMethodList: ResolverTypeWrapper<PaymentMethodList>;
  PaymentScheduler: ResolverTypeWrapper<PaymentScheduler>;
  PaymentSchedulerUpdateInput: PaymentSchedulerUpdateInput;
  PaymentServiceProvider: PaymentServiceProvider;
  PhysicalMode: PhysicalMode;
  PictureStatus: PictureStatus;
  Place: ResolverTypeWrapper<ResolversInterfaceTypes<ResolversTypes>['Place']>;
  Poi: ResolverTypeWrapper<PoiRecord>;
  PoiCategory: ResolverTypeWrapper<PoiCategory>;
  PoiPage: ResolverTypeWrapper<Omit<PoiPage, 'pois'> & { pois: Array<ResolversTypes['Poi']> }>;
  PoiPlace: ResolverTypeWrapper<PoiPlace>;
  PointArgs: PointArgs;
  Product: ResolverTypeWrapper<Product>;
  ProductActivation: ResolverTypeWrapper<ProductActivation>;
  ProductActivationInput: ProductActivationInput;
  ProductCustomFields: ResolverTypeWrapper<ProductCustomFields>;
  ProductFilter: ProductFilter;
  ProductList: ResolverTypeWrapper<ProductList>;
  ProductListOptionsArgs: ProductListOptionsArgs;
  ProductTranslation: ResolverTypeWrapper<ProductTranslation>;
  ProductVariant: ResolverTypeWrapper<ProductVariant>;
  ProductVariantCustomFields: ResolverTypeWrapper<ProductVariantCustomFields>;
  ProductVariantFilter: ProductVariantFilter;
  ProductVariantList: ResolverTypeWrapper<ProductVariantList>;
  ProductVariantListOptionsArgs: ProductVariantListOptionsArgs;
  ProductVariantTranslation: ResolverTypeWrapper<ProductVariantTranslation>;
  Profile: ResolverTypeWrapper<Profile>;
  Promotion: ResolverTypeWrapper<Promotion>;
  PtDateTime: ResolverTypeWrapper<PtDateTime>;
  PublicTransport: ResolverTypeWrapper<PublicTransport>;
  PublicTransportSection: ResolverTypeWrapper<Omit<PublicTransportSection, 'from' | 'stopDateTimes' | 'to'> & { from: ResolversTypes['Place'], stopDateTimes?: Maybe<Array<ResolversTypes['SectionStop']>>, to: ResolversTypes['Place'] }>;
  PublicTransportTranslation: ResolverTypeWrapper<PublicTransportTranslation>;
  QrCodeConfig: ResolverTypeWrapper<QrCodeConfig>;
  QuenvoAccount: ResolverTypeWrapper<Omit<QuenvoAccount, 'user'> & { user: ResolversTypes['User'] }>;
  Query: ResolverTypeWrapper<Record<PropertyKey, never>>;
  RectangleArgs: RectangleArgs;
  Region: ResolverTypeWrapper<Region>;
  RegionLevel: ResolverTypeWrapper<RegionLevel>;
  RegisterUserStatus: RegisterUserStatus;
  Registration: ResolverTypeWrapper<Registration>;
  RequiredCertificationAttribute: ResolverTypeWrapper<RequiredCertificationAttribute>;
  RequiredDocumentType: ResolverTypeWrapper<RequiredDocumentType>;
  RideSharingSection: ResolverTypeWrapper<Omit<RideSharingSection, 'from' | 'to'> & { from: ResolversTypes['Place'], to: ResolversTypes['Place'] }>;
  Route: ResolverTypeWrapper<TownRoute>;
  RoutePlanner: ResolverTypeWrapper<EndsRecord>;
  RouteSchedule: ResolverTypeWrapper<Omit<RouteSchedule, 'stopSchedules' | 'trips'> & { stopSchedules: Array<ResolversTypes['StopSchedule']>, trips: Array<ResolversTypes['Trip']> }>;
  RouteScheduleList: ResolverTypeWrapper<Omit<RouteScheduleList, 'routeSchedules'> & { routeSchedules: Array<ResolversTypes['RouteSchedule']> }>;
  RouteSort: RouteSort;
  RouteSortOrderBy: RouteSortOrderBy;
  RoutingMode: RoutingMode;
  Schedule: ResolverTypeWrapper<Schedule>;
  Section: ResolverTypeWrapper<ResolversInterfaceTypes<ResolversTypes>['Section']>;
  SectionAlert: ResolverTypeWrapper<SectionAlert>;
  SectionFare: ResolverTypeWrapper<SectionFare>;
  SectionStop: ResolverTypeWrapper<Omit<SectionStop, 'stopPoint'> & { stopPoint: ResolversTypes['StopPoint'] }>;
  Service: ResolverTypeWrapper<ServiceRecord>;
  ServiceCategory: ServiceCategory;
  ServiceSubscription: ResolverTypeWrapper<SubscriptionRecord>;
  ServiceSubscriptionState: ServiceSubscriptionState;
  ServiceSubscriptionsInput: ServiceSubscriptionsInput;
  ServiceType: ServiceType;
  Shop: ResolverTypeWrapper<ShopRecord>;
  ShopAccount: ResolverTypeWrapper<ShopAccount>;
  ShopCustomFields: ResolverTypeWrapper<ShopCustomFields>;
  ShopOrder: ResolverTypeWrapper<Omit<ShopOrder, 'order' | 'shop'> & { order?: Maybe<ResolversTypes['Order']>, shop: ResolversTypes['Shop'] }>;
  ShopUserState: ShopUserState;
  SimplifiedMember: ResolverTypeWrapper<SimplifiedMember>;
  Sort: Sort;
  SortArgsEnum: SortArgsEnum;
  SortOrder: SortOrder;
  SortOrderEnum: SortOrderEnum;
  SortVehicleArgs: SortVehicleArgs;
  States: ResolverTypeWrapper<States>;
  StayInSection: ResolverTypeWrapper<Omit<StayInSection, 'from' | 'to'> & { from: ResolversTypes['Place'], to: ResolversTypes['Place'] }>;
  StopArea: ResolverTypeWrapper<TownStop>;
  StopAreaPage: ResolverTypeWrapper<Omit<StopAreaPage, 'stopAreas'> & { stopAreas: Array<ResolversTypes['StopArea']> }>;
  StopAreasSort: StopAreasSort;
  StopPoint: ResolverTypeWrapper<StopPointRecord>;
  StopPointPage: ResolverTypeWrapper<Omit<StopPointPage, 'stops'> & { stops: Array<ResolversTypes['StopPoint']> }>;
  StopSchedule: ResolverTypeWrapper<Omit<StopSchedule, 'stopPoint'> & { stopPoint: ResolversTypes['StopPoint'] }>;
  StreetNetworkSection: ResolverTypeWrapper<Omit<StreetNetworkSection, 'from' | 'to'> & { from: ResolversTypes['Place'], to: ResolversTypes['Place'] }>;
  String: ResolverTypeWrapper<Scalars['String']['output']>;
  StripeSecuredPaymentCardInput: StripeSecuredPaymentCardInput;
  StripeSetupIntent: ResolverTypeWrapper<StripeSetupIntent>;
  Tag: ResolverTypeWrapper<TagRecord>;
  TemplateText: ResolverTypeWrapper<TemplateText>;
  TemplateVariable: ResolverTypeWrapper<TemplateVariable>;
  TextFilter: TextFilter;
  Ticket: ResolverTypeWrapper<TicketRecord>;
  TicketOrderLine: ResolverTypeWrapper<Omit<TicketOrderLine, 'order'> & { order: ResolversTypes['Order'] }>;
  TicketPage: ResolverTypeWrapper<Omit<TicketPage, 'tickets'> & { tickets?: Maybe<Array<ResolversTypes['Ticket']>> }>;
  TicketSignature: ResolverTypeWrapper<TicketSignature>;
  TicketTranslation: ResolverTypeWrapper<TicketTranslation>;
  TicketsSearch: TicketsSearch;
  TicketsSearchTimeFrame: TicketsSearchTimeFrame;
  TicketsSort: TicketsSort;
  Transfer: ResolverTypeWrapper<TransferRecord>;
  TransferEvent: ResolverTypeWrapper<TransferEvent>;
  TransferHistory: ResolverTypeWrapper<TransferHistory>;
  TransferPage: ResolverTypeWrapper<Omit<TransferPage, 'transfers'> & { transfers: Array<ResolversTypes['Transfer']> }>;
  TransferSection: ResolverTypeWrapper<Omit<TransferSection, 'from' | 'to'> & { from: ResolversTypes['Place'], to: ResolversTypes['Place'] }>;
  TransferState: TransferState;
  TransferType: TransferType;
  TransfersTicketSearch: TransfersTicketSearch;
  TransfersTicketSort: TransfersTicketSort;
  TransportInfo: ResolverTypeWrapper<ResolversUnionTypes<ResolversTypes>['TransportInfo']>;
  Trip: ResolverTypeWrapper<TownTrip>;
  TripSchedule: ResolverTypeWrapper<TripSchedule>;
  TripShape: ResolverTypeWrapper<TripShape>;
  UpdateCommunityInput: UpdateCommunityInput;
  UpdateMemberInput: UpdateMemberInput;
  UpdateMemberRole: UpdateMemberRole;
  UpdateUserActivityInput: UpdateUserActivityInput;
  User: ResolverTypeWrapper<Account>;
  UserActivity: ResolverTypeWrapper<UserActivity>;
  UserAddress: ResolverTypeWrapper<UserAddress>;
  UserAdressInput: UserAdressInput;
  UserAttributes: ResolverTypeWrapper<UserAttributes>;
  UserAttributesArgs: UserAttributesArgs;
  UserCertificationAttribute: ResolverTypeWrapper<UserCertificationAttribute>;
  UserCheck: ResolverTypeWrapper<UserCheck>;
  UserStateEnum: UserStateEnum;
  UserStates: ResolverTypeWrapper<UserStates>;
  ValidateTicketInput: ValidateTicketInput;
  Validation: ResolverTypeWrapper<ValidationRecord>;
  ValidationList: ResolverTypeWrapper<Omit<ValidationList, 'validations'> & { validations: Array<ResolversTypes['Validation']> }>;
  ValidationState: ValidationState;
  Vehicle: ResolverTypeWrapper<Omit<Vehicle, 'data' | 'service'> & { data?: Maybe<ResolversTypes['DynamicDataUnionVehicle']>, service?: Maybe<ResolversTypes['Service']> }>;
  VehiclePage: ResolverTypeWrapper<Omit<VehiclePage, 'vehicles'> & { vehicles: Array<ResolversTypes['Vehicle']> }>;
  WaitingSection: ResolverTypeWrapper<Omit<WaitingSection, 'from' | 'to'> & { from?: Maybe<ResolversTypes['Place']>, to?: Maybe<ResolversTypes['Place']> }>;
  WalkingSpeedEnum: WalkingSpeedEnum;
  WalletBalance: ResolverTypeWrapper<WalletBalance>;
  WalletOperation: ResolverTypeWrapper<WalletOperation>;
  WalletOperationPage: ResolverTypeWrapper<WalletOperationPage>;
  WalletOperationSearch: WalletOperationSearch;
  WalletOperationSort: WalletOperationSort;
  WalletTransfer: ResolverTypeWrapper<WalletTransfer>;
  WalletTransferState: WalletTransferState;
  WordlinePaymentError: ResolverTypeWrapper<WordlinePaymentError>;
  WordlinePaymentInput: WordlinePaymentInput;
  WordlinePaymentNextAction: ResolverTypeWrapper<WordlinePaymentNextAction>;
  WordlinePaymentTransaction: ResolverTypeWrapper<WordlinePaymentTransaction>;
};

/** Mapping between all available schema types and the resolvers parents */
export type ResolversParentTypes = {
  Address: Address;
  AddressAssociation: AddressAssociation;
  AddressAssociationTypeInput: AddressAssociationTypeInput;
  AdministrativeRegion: AdministrativeRegion;
  Agreement: AgreementRecord;
  AgreementTranslation: AgreementTranslation;
  AlightingSection: Omit<AlightingSection, 'from' | 'to'> & { from: ResolversParentTypes['Place'], to: ResolversParentTypes['Place'] };
  AppLink: AppLink;
  Area: AreaRecord;
  Arrival: Passage;
  Asset: Asset;
  BikeSharing: BikeSharing;
  BoardingSection: Omit<BoardingSection, 'from' | 'to'> & { from: ResolversParentTypes['Place'], to: ResolversParentTypes['Place'] };
  Boolean: Scalars['Boolean']['output'];
  BssPutBackSection: Omit<BssPutBackSection, 'from' | 'to'> & { from: ResolversParentTypes['Place'], to: ResolversParentTypes['Place'] };
  BssRentSection: Omit<BssRentSection, 'from' | 'to'> & { from: ResolversParentTypes['Place'], to: ResolversParentTypes['Place'] };
  Budget: Budget;
  CarCharging: CarCharging;
  CarSharing: CarSharing;
  Card: Card;
  CardIssuer: CardIssuer;
  CardList: CardList;
  CardSearch: CardSearch;
  ChangedUser: ChangedUser;
  ChargingLocation: ChargingLocation;
  Client: ClientRecord;
  Collection: Collection;
  CollectionFilter: CollectionFilter;
  CollectionList: CollectionList;
  CollectionListOptionsArgs: CollectionListOptionsArgs;
  CommercialModeEntity: CommercialModeEntity;
  Community: CommunityRecord;
  CommunityMember: ResolversUnionTypes<ResolversParentTypes>['CommunityMember'];
  CompleteOrderLine: CompleteOrderLine;
  Consent: ConsentRecord;
  ConsentsInput: ConsentsInput;
  Consumption: ConsumptionRecord;
  ConsumptionPage: Omit<ConsumptionPage, 'consumptions'> & { consumptions: Array<ResolversParentTypes['Consumption']> };
  ConsumptionPlace: ConsumptionPlace;
  ConsumptionsSearchByServiceInput: ConsumptionsSearchByServiceInput;
  ConsumptionsSearchByUserInput: ConsumptionsSearchByUserInput;
  ConsumptionsSort: ConsumptionsSort;
  ContactMessage: ContactMessage;
  Coord: Scalars['Coord']['output'];
  CreateAddressInput: CreateAddressInput;
  CreateCardInput: CreateCardInput;
  CreateCommunityInput: CreateCommunityInput;
  CreateFavoriteInput: CreateFavoriteInput;
  CreateInfoTrafficSubscriptionInput: CreateInfoTrafficSubscriptionInput;
  CreatePaymentCardStripeUnion: ResolversUnionTypes<ResolversParentTypes>['CreatePaymentCardStripeUnion'];
  CreatePaymentWordlineUnion: ResolversUnionTypes<ResolversParentTypes>['CreatePaymentWordlineUnion'];
  CreateWalletTransferInput: CreateWalletTransferInput;
  CrowFlySection: Omit<CrowFlySection, 'from' | 'to'> & { from: ResolversParentTypes['Place'], to: ResolversParentTypes['Place'] };
  CustomerOrdersOptions: CustomerOrdersOptions;
  DataAdministration: DataAdministration;
  DataAeroport: DataAeroport;
  DataBakery: DataBakery;
  DataBar: DataBar;
  DataBikeParking: DataBikeParking;
  DataBikeRental: DataBikeRental;
  DataBusStation: DataBusStation;
  DataCafe: DataCafe;
  DataCampSite: DataCampSite;
  DataCarPooling: DataCarPooling;
  DataCarRental: DataCarRental;
  DataCastle: DataCastle;
  DataChamberOfCommerce: DataChamberOfCommerce;
  DataChargingStation: DataChargingStation;
  DataClinic: DataClinic;
  DataCollege: DataCollege;
  DataEmploymentAgency: DataEmploymentAgency;
  DataGarden: DataGarden;
  DataHospital: DataHospital;
  DataHotel: DataHotel;
  DataMall: DataMall;
  DataMuseum: DataMuseum;
  DataNewsAgent: DataNewsAgent;
  DataPark: DataPark;
  DataParking: DataParking;
  DataParkingPr: DataParkingPr;
  DataPolice: DataPolice;
  DataPostOffice: DataPostOffice;
  DataRestaurant: DataRestaurant;
  DataShopTicket: DataShopTicket;
  DataSocialCentre: DataSocialCentre;
  DataSupermarket: DataSupermarket;
  DataSwimmingPool: DataSwimmingPool;
  DataTheatre: DataTheatre;
  DataTourismOffice: DataTourismOffice;
  DataTownhall: DataTownhall;
  DataTrainStation: DataTrainStation;
  DataUniversity: DataUniversity;
  DateRange: DateRange;
  DateRangeFilter: DateRangeFilter;
  DateTime: Scalars['DateTime']['output'];
  DateTimeOffset: Scalars['DateTimeOffset']['output'];
  DeepLink: DeepLink;
  DeleteCommunityInput: DeleteCommunityInput;
  DeleteMemberInput: DeleteMemberInput;
  Departure: Passage;
  DeparturePage: Omit<DeparturePage, 'departures'> & { departures: Array<ResolversParentTypes['Departure']> };
  Discount: Discount;
  Document: Document;
  DocumentAddInput: DocumentAddInput;
  DocumentConfig: DocumentConfig;
  DocumentFile: DocumentFile;
  DynamicDataCarSharing: DynamicDataCarSharing;
  DynamicDataScooter: DynamicDataScooter;
  DynamicDataTaxi: DynamicDataTaxi;
  DynamicDataUnionVehicle: ResolversUnionTypes<ResolversParentTypes>['DynamicDataUnionVehicle'];
  Enrollment: Enrollment;
  ExternalQrCode: ExternalQrCode;
  Fare: Fare;
  FareList: FareList;
  FareZone: FareZone;
  FaresRequest: FaresRequest;
  FaresSearchInput: FaresSearchInput;
  FaresSourceSearchInput: FaresSourceSearchInput;
  Favorite: Favorite;
  FavoritePage: FavoritePage;
  FavoriteSearch: FavoriteSearch;
  Float: Scalars['Float']['output'];
  GenericData: ResolversInterfaceTypes<ResolversParentTypes>['GenericData'];
  GeoveloJourneys: Omit<GeoveloJourneys, 'journeys'> & { journeys: Array<ResolversParentTypes['JourneyGeovelo']> };
  ID: Scalars['ID']['output'];
  IdFilter: IdFilter;
  InfoTrafficSubscription: InfoTrafficSubscription;
  InfoTrafficSubscriptionList: InfoTrafficSubscriptionList;
  InfoTrafficSubscriptionSearch: InfoTrafficSubscriptionSearch;
  InfoTrafficSubscriptionSort: InfoTrafficSubscriptionSort;
  Int: Scalars['Int']['output'];
  InviteMemberInput: InviteMemberInput;
  Invoice: InvoiceRecord;
  InvoiceResetPaymentInput: InvoiceResetPaymentInput;
  ItemAddInput: ItemAddInput;
  ItineraryCalculator: EndsRecord;
  JSON: Scalars['JSON']['output'];
  Journey: Omit<Journey, 'distances' | 'from' | 'sections' | 'to'> & { distances?: Maybe<ResolversParentTypes['JourneyDistances']>, from: ResolversParentTypes['Place'], sections: Array<ResolversParentTypes['Section']>, to: ResolversParentTypes['Place'] };
  JourneyArgs: JourneyArgs;
  JourneyDistances: JourneyDistances;
  JourneyDistancesArgs: JourneyDistancesArgs;
  JourneyDurations: JourneyDurations;
  JourneyDurationsArgs: JourneyDurationsArgs;
  JourneyFare: JourneyFare;
  JourneyGeovelo: Omit<JourneyGeovelo, 'from' | 'sections' | 'to'> & { from: ResolversParentTypes['Place'], sections: Array<ResolversParentTypes['Section']>, to: ResolversParentTypes['Place'] };
  JourneyKaros: Omit<JourneyKaros, 'distances' | 'from' | 'sections' | 'to'> & { distances?: Maybe<ResolversParentTypes['JourneyDistances']>, from: ResolversParentTypes['Place'], sections: Array<ResolversParentTypes['Section']>, to: ResolversParentTypes['Place'] };
  JourneyPlaceArgs: JourneyPlaceArgs;
  JourneySectionArgs: JourneySectionArgs;
  JourneyTicket: JourneyTicket;
  JourneysOutput: Omit<JourneysOutput, 'journeys'> & { journeys: Array<ResolversParentTypes['Journey']> };
  KarosJourneys: Omit<KarosJourneys, 'journeys'> & { journeys: Array<ResolversParentTypes['JourneyKaros']> };
  LandingSection: Omit<LandingSection, 'from' | 'to'> & { from: ResolversParentTypes['Place'], to: ResolversParentTypes['Place'] };
  Line: TownLine;
  LinePage: Omit<LinePage, 'lines'> & { lines: Array<ResolversParentTypes['Line']> };
  LineString: Scalars['LineString']['output'];
  LineTrips: Omit<LineTrips, 'routes' | 'stops' | 'trips'> & { routes: Array<ResolversParentTypes['Route']>, stops: Array<ResolversParentTypes['StopPoint']>, trips: Array<ResolversParentTypes['Trip']> };
  Member: MemberRecord;
  MessageContactCreateInput: MessageContactCreateInput;
  MessageContactMeta: MessageContactMeta;
  MultiLineString: Scalars['MultiLineString']['output'];
  Mutation: Record<PropertyKey, never>;
  NavigationStep: NavigationStep;
  Navitia: NavitiaRecord;
  Network: NetworkRecord;
  NetworkPage: Omit<NetworkPage, 'networks'> & { networks: Array<ResolversParentTypes['Network']> };
  NetworkProfile: NetworkProfile;
  Notification: Notification;
  NotificationInbox: NotificationInbox;
  NotificationInboxItem: NotificationInboxItem;
  NotificationInboxSearchInput: NotificationInboxSearchInput;
  NotificationInboxSortInput: NotificationInboxSortInput;
  NotificationLine: NotificationLine;
  NotificationPage: NotificationPage;
  NotificationSearchInput: NotificationSearchInput;
  NotificationSender: NotificationSender;
  NotificationSortInput: NotificationSortInput;
  NotificationTranslation: NotificationTranslation;
  OnDemandTransportSection: Omit<OnDemandTransportSection, 'from' | 'to'> & { from: ResolversParentTypes['Place'], to: ResolversParentTypes['Place'] };
  Order: OrderRecord;
  OrderAddress: OrderAddress;
  OrderLine: OrderLine;
  OrderLineCustomFields: OrderLineCustomFields;
  OrderLineCustomFieldsInput: OrderLineCustomFieldsInput;
  OrderListOptions: OrderListOptions;
  OrderPage: Omit<OrderPage, 'items'> & { items: Array<ResolversParentTypes['Order']> };
  OrderSort: OrderSort;
  OtpPlanner: NetworkRecord;
  Pagination: Pagination;
  ParkSection: Omit<ParkSection, 'from' | 'to'> & { from: ResolversParentTypes['Place'], to: ResolversParentTypes['Place'] };
  Passenger: Passenger;
  Payment: Payment;
  PaymentCard: PaymentCard;
  PaymentCard3dsStripe: PaymentCard3dsStripe;
  PaymentCardConfig: PaymentCardConfig;
  PaymentCardMetadata: PaymentCardMetadata;
  PaymentCardSearch: PaymentCardSearch;
  PaymentCardStripe: PaymentCardStripe;
  PaymentCardStripeInput: PaymentCardStripeInput;
  PaymentCardWallet: Omit<PaymentCardWallet, 'shop' | 'user'> & { shop: ResolversParentTypes['Shop'], user: ResolversParentTypes['User'] };
  PaymentCardWalletInput: PaymentCardWalletInput;
  PaymentCardWordline: PaymentCardWordline;
  PaymentCardWordlineInput: PaymentCardWordlineInput;
  PaymentInput: PaymentInput;
  PaymentMethod: PaymentMethod;
  PaymentMethodCustomFields: PaymentMethodCustomFields;
  PaymentMethodList: PaymentMethodList;
  PaymentScheduler: PaymentScheduler;
  PaymentSchedulerUpdateInput: PaymentSchedulerUpdateInput;
  Place: ResolversInterfaceTypes<ResolversParentTypes>['Place'];
  Poi: PoiRecord;
  PoiCategory: PoiCategory;
  PoiPage: Omit<PoiPage, 'pois'> & { pois: Array<ResolversParentTypes['Poi']> };
  PoiPlace: PoiPlace;
  PointArgs: PointArgs;
  Product: Product;
  ProductActivation: ProductActivation;
  ProductActivationInput: ProductActivationInput;
  ProductCustomFields: ProductCustomFields;
  ProductFilter: ProductFilter;
  ProductList: ProductList;
  ProductListOptionsArgs: ProductListOptionsArgs;
  ProductTranslation: ProductTranslation;
  ProductVariant: ProductVariant;
  ProductVariantCustomFields: ProductVariantCustomFields;
  ProductVariantFilter: ProductVariantFilter;
  ProductVariantList: ProductVariantList;
  ProductVariantListOptionsArgs: ProductVariantListOptionsArgs;
  ProductVariantTranslation: ProductVariantTranslation;
  Profile: Profile;
  Promotion: Promotion;
  PtDateTime: PtDateTime;
  PublicTransport: PublicTransport;
  PublicTransportSection: Omit<PublicTransportSection, 'from' | 'stopDateTimes' | 'to'> & { from: ResolversParentTypes['Place'], stopDateTimes?: Maybe<Array<ResolversParentTypes['SectionStop']>>, to: ResolversParentTypes['Place'] };
  PublicTransportTranslation: PublicTransportTranslation;
  QrCodeConfig: QrCodeConfig;
  QuenvoAccount: Omit<QuenvoAccount, 'user'> & { user: ResolversParentTypes['User'] };
  Query: Record<PropertyKey, never>;
  RectangleArgs: RectangleArgs;
  Region: Region;
  RegionLevel: RegionLevel;
  Registration: Registration;
  RequiredCertificationAttribute: RequiredCertificationAttribute;
  RequiredDocumentType: RequiredDocumentType;
  RideSharingSection: Omit<RideSharingSection, 'from' | 'to'> & { from: ResolversParentTypes['Place'], to: ResolversParentTypes['Place'] };
  Route: TownRoute;
  RoutePlanner: EndsRecord;
  RouteSchedule: Omit<RouteSchedule, 'stopSchedules' | 'trips'> & { stopSchedules: Array<ResolversParentTypes['StopSchedule']>, trips: Array<ResolversParentTypes['Trip']> };
  RouteScheduleList: Omit<RouteScheduleList, 'routeSchedules'> & { routeSchedules: Array<ResolversParentTypes['RouteSchedule']> };
  RouteSort: RouteSort;
  Schedule: Schedule;
  Section: ResolversInterfaceTypes<ResolversParentTypes>['Section'];
  SectionAlert: SectionAlert;
  SectionFare: SectionFare;
  SectionStop: Omit<SectionStop, 'stopPoint'> & { stopPoint: ResolversParentTypes['StopPoint'] };
  Service: ServiceRecord;
  ServiceSubscription: SubscriptionRecord;
  ServiceSubscriptionsInput: ServiceSubscriptionsInput;
  Shop: ShopRecord;
  ShopAccount: ShopAccount;
  ShopCustomFields: ShopCustomFields;
  ShopOrder: Omit<ShopOrder, 'order' | 'shop'> & { order?: Maybe<ResolversParentTypes['Order']>, shop: ResolversParentTypes['Shop'] };
  SimplifiedMember: SimplifiedMember;
  States: States;
  StayInSection: Omit<StayInSection, 'from' | 'to'> & { from: ResolversParentTypes['Place'], to: ResolversParentTypes['Place'] };
  StopArea: TownStop;
  StopAreaPage: Omit<StopAreaPage, 'stopAreas'> & { stopAreas: Array<ResolversParentTypes['StopArea']> };
  StopPoint: StopPointRecord;
  StopPointPage: Omit<StopPointPage, 'stops'> & { stops: Array<ResolversParentTypes['StopPoint']> };
  StopSchedule: Omit<StopSchedule, 'stopPoint'> & { stopPoint: ResolversParentTypes['StopPoint'] };
  StreetNetworkSection: Omit<StreetNetworkSection, 'from' | 'to'> & { from: ResolversParentTypes['Place'], to: ResolversParentTypes['Place'] };
  String: Scalars['String']['output'];
  StripeSecuredPaymentCardInput: StripeSecuredPaymentCardInput;
  StripeSetupIntent: StripeSetupIntent;
  Tag: TagRecord;
  TemplateText: TemplateText;
  TemplateVariable: TemplateVariable;
  TextFilter: TextFilter;
  Ticket: TicketRecord;
  TicketOrderLine: Omit<TicketOrderLine, 'order'> & { order: ResolversParentTypes['Order'] };
  TicketPage: Omit<TicketPage, 'tickets'> & { tickets?: Maybe<Array<ResolversParentTypes['Ticket']>> };
  TicketSignature: TicketSignature;
  TicketTranslation: TicketTranslation;
  TicketsSearch: TicketsSearch;
  TicketsSort: TicketsSort;
  Transfer: TransferRecord;
  TransferEvent: TransferEvent;
  TransferHistory: TransferHistory;
  TransferPage: Omit<TransferPage, 'transfers'> & { transfers: Array<ResolversParentTypes['Transfer']> };
  TransferSection: Omit<TransferSection, 'from' | 'to'> & { from: ResolversParentTypes['Place'], to: ResolversParentTypes['Place'] };
  TransfersTicketSearch: TransfersTicketSearch;
  TransfersTicketSort: TransfersTicketSort;
  TransportInfo: ResolversUnionTypes<ResolversParentTypes>['TransportInfo'];
  Trip: TownTrip;
  TripSchedule: TripSchedule;
  TripShape: TripShape;
  UpdateCommunityInput: UpdateCommunityInput;
  UpdateMemberInput: UpdateMemberInput;
  UpdateUserActivityInput: UpdateUserActivityInput;
  User: Account;
  UserActivity: UserActivity;
  UserAddress: UserAddress;
  UserAdressInput: UserAdressInput;
  UserAttributes: UserAttributes;
  UserAttributesArgs: UserAttributesArgs;
  UserCertificationAttribute: UserCertificationAttribute;
  UserCheck: UserCheck;
  UserStates: UserStates;
  ValidateTicketInput: ValidateTicketInput;
  Validation: ValidationRecord;
  ValidationList: Omit<ValidationList, 'validations'> & { validations: Array<ResolversParentTypes['Validation']> };
  Vehicle: Omit<Vehicle, 'data' | 'service'> & { data?: Maybe<ResolversParentTypes['DynamicDataUnionVehicle']>, service?: Maybe<ResolversParentTypes['Service']> };
  VehiclePage: Omit<VehiclePage, 'vehicles'> & { vehicles: Array<ResolversParentTypes['Vehicle']> };
  WaitingSection: Omit<WaitingSection, 'from' | 'to'> & { from?: Maybe<ResolversParentTypes['Place']>, to?: Maybe<ResolversParentTypes['Place']> };
  WalletBalance: WalletBalance;
  WalletOperation: WalletOperation;
  WalletOperationPage: WalletOperationPage;
  WalletOperationSearch: WalletOperationSearch;
  WalletOperationSort: WalletOperationSort;
  WalletTransfer: WalletTransfer;
  WordlinePaymentError: WordlinePaymentError;
  WordlinePaymentInput: WordlinePaymentInput;
  WordlinePaymentNextAction: WordlinePaymentNextAction;
  WordlinePaymentTransaction: WordlinePaymentTransaction;
};

export type AddressResolvers<ContextType = Context, ParentType extends ResolversParentTypes['Address'] = ResolversParentTypes['Address']> = {
  coord?: Resolver<ResolversTypes['Coord'], ParentType, ContextType>;
  houseNumber?: Resolver<Maybe<ResolversTypes['Int']>, ParentType, ContextType>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  label?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  name?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type AddressAssociationResolvers<ContextType = Context, ParentType extends ResolversParentTypes['AddressAssociation'] = ResolversParentTypes['AddressAssociation']> = {
  isDefault?: Resolver<ResolversTypes['Boolean'], ParentType, ContextType>;
  type?: Resolver<ResolversTypes['AddressType'], ParentType, ContextType>;
};

export type AdministrativeRegionResolvers<ContextType = Context, ParentType extends ResolversParentTypes['AdministrativeRegion'] = ResolversParentTypes['AdministrativeRegion']> = {
  coord?: Resolver<ResolversTypes['Coord'], ParentType, ContextType>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  label?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  level?: Resolver<Maybe<ResolversTypes['Int']>, ParentType, ContextType>;
  name?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  zipCode?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type AgreementResolvers<ContextType = Context, ParentType extends ResolversParentTypes['Agreement'] = ResolversParentTypes['Agreement']> = {
  active?: Resolver<ResolversTypes['Boolean'], ParentType, ContextType>;
  category?: Resolver<ResolversTypes['AgreementCategory'], ParentType, ContextType>;
  checkbox?: Resolver<ResolversTypes['Boolean'], ParentType, ContextType>;
  createdAt?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
  displayOrder?: Resolver<Maybe<ResolversTypes['Int']>, ParentType, ContextType>;
  file?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  label?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  lastConsent?: Resolver<Maybe<ResolversTypes['Consent']>, ParentType, ContextType, Partial<AgreementLastConsentArgs>>;
  mandatory?: Resolver<ResolversTypes['Boolean'], ParentType, ContextType>;
  onLoad?: Resolver<ResolversTypes['Boolean'], ParentType, ContextType>;
  translations?: Resolver<Array<ResolversTypes['AgreementTranslation']>, ParentType, ContextType>;
  url?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  version?: Resolver<ResolversTypes['Int'], ParentType, ContextType>;
};

export type AgreementTranslationResolvers<ContextType = Context, ParentType extends ResolversParentTypes['AgreementTranslation'] = ResolversParentTypes['AgreementTranslation']> = {
  label?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  languageCode?: Resolver<ResolversTypes['LanguageCode'], ParentType, ContextType>;
  url?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
};

export type AlightingSectionResolvers<ContextType = Context, ParentType extends ResolversParentTypes['AlightingSection'] = ResolversParentTypes['AlightingSection']> = {
  alerts?: Resolver<Maybe<Array<ResolversTypes['SectionAlert']>>, ParentType, ContextType>;
  arrivalDateTime?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
  departureDateTime?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
  duration?: Resolver<ResolversTypes['Int'], ParentType, ContextType>;
  from?: Resolver<ResolversTypes['Place'], ParentType, ContextType>;
  geojson?: Resolver<Maybe<ResolversTypes['LineString']>, ParentType, ContextType>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  navigationSteps?: Resolver<Maybe<Array<ResolversTypes['NavigationStep']>>, ParentType, ContextType>;
  to?: Resolver<ResolversTypes['Place'], ParentType, ContextType>;
  transferType?: Resolver<ResolversTypes['TransferType'], ParentType, ContextType>;
  type?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type AppLinkResolvers<ContextType = Context, ParentType extends ResolversParentTypes['AppLink'] = ResolversParentTypes['AppLink']> = {
  storeUrl?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  universalLink?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  uri?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
};

export type AreaResolvers<ContextType = Context, ParentType extends ResolversParentTypes['Area'] = ResolversParentTypes['Area']> = {
  pois?: Resolver<Array<ResolversTypes['Poi']>, ParentType, ContextType, Partial<AreaPoisArgs>>;
};

export type ArrivalResolvers<ContextType = Context, ParentType extends ResolversParentTypes['Arrival'] = ResolversParentTypes['Arrival']> = {
  displayDirection?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  route?: Resolver<ResolversTypes['Route'], ParentType, ContextType>;
  stopDateTime?: Resolver<ResolversTypes['PtDateTime'], ParentType, ContextType>;
  stopPoint?: Resolver<ResolversTypes['StopPoint'], ParentType, ContextType>;
};

export type AssetResolvers<ContextType = Context, ParentType extends ResolversParentTypes['Asset'] = ResolversParentTypes['Asset']> = {
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  mimeType?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  name?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  preview?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  source?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  type?: Resolver<ResolversTypes['AssetType'], ParentType, ContextType>;
};

export type BikeSharingResolvers<ContextType = Context, ParentType extends ResolversParentTypes['BikeSharing'] = ResolversParentTypes['BikeSharing']> = {
  exceptionalFees?: Resolver<Maybe<ResolversTypes['Int']>, ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type BoardingSectionResolvers<ContextType = Context, ParentType extends ResolversParentTypes['BoardingSection'] = ResolversParentTypes['BoardingSection']> = {
  alerts?: Resolver<Maybe<Array<ResolversTypes['SectionAlert']>>, ParentType, ContextType>;
  arrivalDateTime?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
  departureDateTime?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
  duration?: Resolver<ResolversTypes['Int'], ParentType, ContextType>;
  from?: Resolver<ResolversTypes['Place'], ParentType, ContextType>;
  geojson?: Resolver<Maybe<ResolversTypes['LineString']>, ParentType, ContextType>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  navigationSteps?: Resolver<Maybe<Array<ResolversTypes['NavigationStep']>>, ParentType, ContextType>;
  to?: Resolver<ResolversTypes['Place'], ParentType, ContextType>;
  transferType?: Resolver<ResolversTypes['TransferType'], ParentType, ContextType>;
  type?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type BssPutBackSectionResolvers<ContextType = Context, ParentType extends ResolversParentTypes['BssPutBackSection'] = ResolversParentTypes['BssPutBackSection']> = {
  alerts?: Resolver<Maybe<Array<ResolversTypes['SectionAlert']>>, ParentType, ContextType>;
  arrivalDateTime?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
  departureDateTime?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
  duration?: Resolver<ResolversTypes['Int'], ParentType, ContextType>;
  from?: Resolver<ResolversTypes['Place'], ParentType, ContextType>;
  geojson?: Resolver<Maybe<ResolversTypes['LineString']>, ParentType, ContextType>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  navigationSteps?: Resolver<Maybe<Array<ResolversTypes['NavigationStep']>>, ParentType, ContextType>;
  to?: Resolver<ResolversTypes['Place'], ParentType, ContextType>;
  transferType?: Resolver<ResolversTypes['TransferType'], ParentType, ContextType>;
  type?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type BssRentSectionResolvers<ContextType = Context, ParentType extends ResolversParentTypes['BssRentSection'] = ResolversParentTypes['BssRentSection']> = {
  alerts?: Resolver<Maybe<Array<ResolversTypes['SectionAlert']>>, ParentType, ContextType>;
  arrivalDateTime?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
  departureDateTime?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
  duration?: Resolver<ResolversTypes['Int'], ParentType, ContextType>;
  from?: Resolver<ResolversTypes['Place'], ParentType, ContextType>;
  geojson?: Resolver<Maybe<ResolversTypes['LineString']>, ParentType, ContextType>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  navigationSteps?: Resolver<Maybe<Array<ResolversTypes['NavigationStep']>>, ParentType, ContextType>;
  to?: Resolver<ResolversTypes['Place'], ParentType, ContextType>;
  transferType?: Resolver<ResolversTypes['TransferType'], ParentType, ContextType>;
  type?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type BudgetResolvers<ContextType = Context, ParentType extends ResolversParentTypes['Budget'] = ResolversParentTypes['Budget']> = {
  createdAt?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  maxAmount?: Resolver<ResolversTypes['Int'], ParentType, ContextType>;
  shop?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  updatedAt?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
};

export type CarChargingResolvers<ContextType = Context, ParentType extends ResolversParentTypes['CarCharging'] = ResolversParentTypes['CarCharging']> = {
  energy?: Resolver<Maybe<ResolversTypes['Float']>, ParentType, ContextType>;
  evseLabel?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  kwhPrice?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  locationLabel?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  stationLabel?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type CarSharingResolvers<ContextType = Context, ParentType extends ResolversParentTypes['CarSharing'] = ResolversParentTypes['CarSharing']> = {
  exceptionalFees?: Resolver<Maybe<ResolversTypes['Int']>, ParentType, ContextType>;
  vehicleName?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type CardResolvers<ContextType = Context, ParentType extends ResolversParentTypes['Card'] = ResolversParentTypes['Card']> = {
  createdAt?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
  enabled?: Resolver<ResolversTypes['Boolean'], ParentType, ContextType>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  name?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  serial?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  state?: Resolver<ResolversTypes['CardState'], ParentType, ContextType>;
  updatedAt?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
};

export type CardIssuerResolvers<ContextType = Context, ParentType extends ResolversParentTypes['CardIssuer'] = ResolversParentTypes['CardIssuer']> = {
  allowCreation?: Resolver<Maybe<ResolversTypes['CardCreationPolicy']>, ParentType, ContextType>;
  cardProduct?: Resolver<Maybe<ResolversTypes['ID']>, ParentType, ContextType>;
  product?: Resolver<Maybe<ResolversTypes['Product']>, ParentType, ContextType>;
};

export type CardListResolvers<ContextType = Context, ParentType extends ResolversParentTypes['CardList'] = ResolversParentTypes['CardList']> = {
  cards?: Resolver<Array<ResolversTypes['Card']>, ParentType, ContextType>;
};

export type ChangedUserResolvers<ContextType = Context, ParentType extends ResolversParentTypes['ChangedUser'] = ResolversParentTypes['ChangedUser']> = {
  userId?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
};

export type ChargingLocationResolvers<ContextType = Context, ParentType extends ResolversParentTypes['ChargingLocation'] = ResolversParentTypes['ChargingLocation']> = {
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
};

export type ClientResolvers<ContextType = Context, ParentType extends ResolversParentTypes['Client'] = ResolversParentTypes['Client']> = {
  agreements?: Resolver<Array<ResolversTypes['Agreement']>, ParentType, ContextType, Partial<ClientAgreementsArgs>>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  networks?: Resolver<ResolversTypes['NetworkPage'], ParentType, ContextType, Partial<ClientNetworksArgs>>;
};

export type CollectionResolvers<ContextType = Context, ParentType extends ResolversParentTypes['Collection'] = ResolversParentTypes['Collection']> = {
  assets?: Resolver<Array<ResolversTypes['Asset']>, ParentType, ContextType>;
  description?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  name?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  productVariants?: Resolver<ResolversTypes['ProductVariantList'], ParentType, ContextType>;
  translations?: Resolver<Array<ResolversTypes['ProductTranslation']>, ParentType, ContextType>;
};

export type CollectionListResolvers<ContextType = Context, ParentType extends ResolversParentTypes['CollectionList'] = ResolversParentTypes['CollectionList']> = {
  items?: Resolver<Array<ResolversTypes['Collection']>, ParentType, ContextType>;
  totalItems?: Resolver<ResolversTypes['Int'], ParentType, ContextType>;
};

export type CommercialModeEntityResolvers<ContextType = Context, ParentType extends ResolversParentTypes['CommercialModeEntity'] = ResolversParentTypes['CommercialModeEntity']> = {
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  name?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  position?: Resolver<Maybe<ResolversTypes['Int']>, ParentType, ContextType>;
};

export type CommunityResolvers<ContextType = Context, ParentType extends ResolversParentTypes['Community'] = ResolversParentTypes['Community']> = {
  createdAt?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  member?: Resolver<Maybe<ResolversTypes['CommunityMember']>, ParentType, ContextType, RequireFields<CommunityMemberArgs, 'id'>>;
  members?: Resolver<Array<ResolversTypes['CommunityMember']>, ParentType, ContextType>;
  name?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  updatedAt?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
};

export type CommunityMemberResolvers<ContextType = Context, ParentType extends ResolversParentTypes['CommunityMember'] = ResolversParentTypes['CommunityMember']> = {
  __resolveType: TypeResolveFn<'Member' | 'SimplifiedMember', ParentType, ContextType>;
};

export type CompleteOrderLineResolvers<ContextType = Context, ParentType extends ResolversParentTypes['CompleteOrderLine'] = ResolversParentTypes['CompleteOrderLine']> = {
  featuredAsset?: Resolver<Maybe<ResolversTypes['Asset']>, ParentType, ContextType>;
  productVariant?: Resolver<ResolversTypes['ProductVariant'], ParentType, ContextType>;
};

export type ConsentResolvers<ContextType = Context, ParentType extends ResolversParentTypes['Consent'] = ResolversParentTypes['Consent']> = {
  agreement?: Resolver<ResolversTypes['Agreement'], ParentType, ContextType>;
  consent?: Resolver<ResolversTypes['Boolean'], ParentType, ContextType>;
  createdAt?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
  deviceId?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  userId?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
};

export type ConsumptionResolvers<ContextType = Context, ParentType extends ResolversParentTypes['Consumption'] = ResolversParentTypes['Consumption']> = {
  createdAt?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
  distance?: Resolver<Maybe<ResolversTypes['Float']>, ParentType, ContextType>;
  duration?: Resolver<Maybe<ResolversTypes['Float']>, ParentType, ContextType>;
  from?: Resolver<ResolversTypes['ConsumptionPlace'], ParentType, ContextType>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  invoice?: Resolver<Maybe<ResolversTypes['Invoice']>, ParentType, ContextType>;
  label?: Resolver<ResolversTypes['TemplateText'], ParentType, ContextType>;
  network?: Resolver<ResolversTypes['Network'], ParentType, ContextType>;
  order?: Resolver<Maybe<ResolversTypes['Order']>, ParentType, ContextType>;
  price?: Resolver<Maybe<ResolversTypes['Int']>, ParentType, ContextType>;
  service?: Resolver<ResolversTypes['Service'], ParentType, ContextType>;
  status?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  ticket?: Resolver<Maybe<ResolversTypes['Ticket']>, ParentType, ContextType>;
  title?: Resolver<ResolversTypes['TemplateText'], ParentType, ContextType>;
  to?: Resolver<Maybe<ResolversTypes['ConsumptionPlace']>, ParentType, ContextType>;
  transportInfo?: Resolver<Maybe<ResolversTypes['TransportInfo']>, ParentType, ContextType>;
  updatedAt?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
};

export type ConsumptionPageResolvers<ContextType = Context, ParentType extends ResolversParentTypes['ConsumptionPage'] = ResolversParentTypes['ConsumptionPage']> = {
  consumptions?: Resolver<Array<ResolversTypes['Consumption']>, ParentType, ContextType>;
  pagination?: Resolver<ResolversTypes['Pagination'], ParentType, ContextType>;
};

export type ConsumptionPlaceResolvers<ContextType = Context, ParentType extends ResolversParentTypes['ConsumptionPlace'] = ResolversParentTypes['ConsumptionPlace']> = {
  date?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
  id?: Resolver<Maybe<ResolversTypes['ID']>, ParentType, ContextType>;
  label?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  location?: Resolver<Maybe<ResolversTypes['Coord']>, ParentType, ContextType>;
};

export type ContactMessageResolvers<ContextType = Context, ParentType extends ResolversParentTypes['ContactMessage'] = ResolversParentTypes['ContactMessage']> = {
  content?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  title?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
};

export interface CoordScalarConfig extends GraphQLScalarTypeConfig<ResolversTypes['Coord'], any> {
  name: 'Coord';
}

export type CreatePaymentCardStripeUnionResolvers<ContextType = Context, ParentType extends ResolversParentTypes['CreatePaymentCardStripeUnion'] = ResolversParentTypes['CreatePaymentCardStripeUnion']> = {
  __resolveType: TypeResolveFn<'PaymentCard3dsStripe' | 'PaymentCardStripe', ParentType, ContextType>;
};

export type CreatePaymentWordlineUnionResolvers<ContextType = Context, ParentType extends ResolversParentTypes['CreatePaymentWordlineUnion'] = ResolversParentTypes['CreatePaymentWordlineUnion']> = {
  __resolveType: TypeResolveFn<'WordlinePaymentError' | 'WordlinePaymentNextAction' | 'WordlinePaymentTransaction', ParentType, ContextType>;
};

export type CrowFlySectionResolvers<ContextType = Context, ParentType extends ResolversParentTypes['CrowFlySection'] = ResolversParentTypes['CrowFlySection']> = {
  alerts?: Resolver<Maybe<Array<ResolversTypes['SectionAlert']>>, ParentType, ContextType>;
  arrivalDateTime?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
  departureDateTime?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
  duration?: Resolver<ResolversTypes['Int'], ParentType, ContextType>;
  from?: Resolver<ResolversTypes['Place'], ParentType, ContextType>;
  geojson?: Resolver<Maybe<ResolversTypes['LineString']>, ParentType, ContextType>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  navigationSteps?: Resolver<Maybe<Array<ResolversTypes['NavigationStep']>>, ParentType, ContextType>;
  to?: Resolver<ResolversTypes['Place'], ParentType, ContextType>;
  transferType?: Resolver<ResolversTypes['TransferType'], ParentType, ContextType>;
  type?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type DataAdministrationResolvers<ContextType = Context, ParentType extends ResolversParentTypes['DataAdministration'] = ResolversParentTypes['DataAdministration']> = {
  address?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type DataAeroportResolvers<ContextType = Context, ParentType extends ResolversParentTypes['DataAeroport'] = ResolversParentTypes['DataAeroport']> = {
  address?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type DataBakeryResolvers<ContextType = Context, ParentType extends ResolversParentTypes['DataBakery'] = ResolversParentTypes['DataBakery']> = {
  address?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type DataBarResolvers<ContextType = Context, ParentType extends ResolversParentTypes['DataBar'] = ResolversParentTypes['DataBar']> = {
  address?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type DataBikeParkingResolvers<ContextType = Context, ParentType extends ResolversParentTypes['DataBikeParking'] = ResolversParentTypes['DataBikeParking']> = {
  address?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type DataBikeRentalResolvers<ContextType = Context, ParentType extends ResolversParentTypes['DataBikeRental'] = ResolversParentTypes['DataBikeRental']> = {
  address?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  availableSlots?: Resolver<Maybe<ResolversTypes['Int']>, ParentType, ContextType>;
  capacity?: Resolver<Maybe<ResolversTypes['Int']>, ParentType, ContextType>;
  externalId?: Resolver<Maybe<ResolversTypes['ID']>, ParentType, ContextType>;
  freeSlots?: Resolver<Maybe<ResolversTypes['Int']>, ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type DataBusStationResolvers<ContextType = Context, ParentType extends ResolversParentTypes['DataBusStation'] = ResolversParentTypes['DataBusStation']> = {
  address?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type DataCafeResolvers<ContextType = Context, ParentType extends ResolversParentTypes['DataCafe'] = ResolversParentTypes['DataCafe']> = {
  address?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type DataCampSiteResolvers<ContextType = Context, ParentType extends ResolversParentTypes['DataCampSite'] = ResolversParentTypes['DataCampSite']> = {
  address?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type DataCarPoolingResolvers<ContextType = Context, ParentType extends ResolversParentTypes['DataCarPooling'] = ResolversParentTypes['DataCarPooling']> = {
  address?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type DataCarRentalResolvers<ContextType = Context, ParentType extends ResolversParentTypes['DataCarRental'] = ResolversParentTypes['DataCarRental']> = {
  address?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type DataCastleResolvers<ContextType = Context, ParentType extends ResolversParentTypes['DataCastle'] = ResolversParentTypes['DataCastle']> = {
  address?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type DataChamberOfCommerceResolvers<ContextType = Context, ParentType extends ResolversParentTypes['DataChamberOfCommerce'] = ResolversParentTypes['DataChamberOfCommerce']> = {
  address?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type DataChargingStationResolvers<ContextType = Context, ParentType extends ResolversParentTypes['DataChargingStation'] = ResolversParentTypes['DataChargingStation']> = {
  address?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  externalId?: Resolver<Maybe<ResolversTypes['ID']>, ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type DataClinicResolvers<ContextType = Context, ParentType extends ResolversParentTypes['DataClinic'] = ResolversParentTypes['DataClinic']> = {
  address?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type DataCollegeResolvers<ContextType = Context, ParentType extends ResolversParentTypes['DataCollege'] = ResolversParentTypes['DataCollege']> = {
  address?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type DataEmploymentAgencyResolvers<ContextType = Context, ParentType extends ResolversParentTypes['DataEmploymentAgency'] = ResolversParentTypes['DataEmploymentAgency']> = {
  address?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type DataGardenResolvers<ContextType = Context, ParentType extends ResolversParentTypes['DataGarden'] = ResolversParentTypes['DataGarden']> = {
  address?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type DataHospitalResolvers<ContextType = Context, ParentType extends ResolversParentTypes['DataHospital'] = ResolversParentTypes['DataHospital']> = {
  address?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type DataHotelResolvers<ContextType = Context, ParentType extends ResolversParentTypes['DataHotel'] = ResolversParentTypes['DataHotel']> = {
  address?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type DataMallResolvers<ContextType = Context, ParentType extends ResolversParentTypes['DataMall'] = ResolversParentTypes['DataMall']> = {
  address?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type DataMuseumResolvers<ContextType = Context, ParentType extends ResolversParentTypes['DataMuseum'] = ResolversParentTypes['DataMuseum']> = {
  address?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type DataNewsAgentResolvers<ContextType = Context, ParentType extends ResolversParentTypes['DataNewsAgent'] = ResolversParentTypes['DataNewsAgent']> = {
  address?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type DataParkResolvers<ContextType = Context, ParentType extends ResolversParentTypes['DataPark'] = ResolversParentTypes['DataPark']> = {
  address?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type DataParkingResolvers<ContextType = Context, ParentType extends ResolversParentTypes['DataParking'] = ResolversParentTypes['DataParking']> = {
  address?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  available?: Resolver<Maybe<ResolversTypes['Int']>, ParentType, ContextType>;
  capacity?: Resolver<Maybe<ResolversTypes['Int']>, ParentType, ContextType>;
  closed?: Resolver<Maybe<ResolversTypes['Int']>, ParentType, ContextType>;
  externalId?: Resolver<Maybe<ResolversTypes['ID']>, ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type DataParkingPrResolvers<ContextType = Context, ParentType extends ResolversParentTypes['DataParkingPr'] = ResolversParentTypes['DataParkingPr']> = {
  address?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type DataPoliceResolvers<ContextType = Context, ParentType extends ResolversParentTypes['DataPolice'] = ResolversParentTypes['DataPolice']> = {
  address?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type DataPostOfficeResolvers<ContextType = Context, ParentType extends ResolversParentTypes['DataPostOffice'] = ResolversParentTypes['DataPostOffice']> = {
  address?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type DataRestaurantResolvers<ContextType = Context, ParentType extends ResolversParentTypes['DataRestaurant'] = ResolversParentTypes['DataRestaurant']> = {
  address?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type DataShopTicketResolvers<ContextType = Context, ParentType extends ResolversParentTypes['DataShopTicket'] = ResolversParentTypes['DataShopTicket']> = {
  address?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type DataSocialCentreResolvers<ContextType = Context, ParentType extends ResolversParentTypes['DataSocialCentre'] = ResolversParentTypes['DataSocialCentre']> = {
  address?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type DataSupermarketResolvers<ContextType = Context, ParentType extends ResolversParentTypes['DataSupermarket'] = ResolversParentTypes['DataSupermarket']> = {
  address?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type DataSwimmingPoolResolvers<ContextType = Context, ParentType extends ResolversParentTypes['DataSwimmingPool'] = ResolversParentTypes['DataSwimmingPool']> = {
  address?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type DataTheatreResolvers<ContextType = Context, ParentType extends ResolversParentTypes['DataTheatre'] = ResolversParentTypes['DataTheatre']> = {
  address?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type DataTourismOfficeResolvers<ContextType = Context, ParentType extends ResolversParentTypes['DataTourismOffice'] = ResolversParentTypes['DataTourismOffice']> = {
  address?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type DataTownhallResolvers<ContextType = Context, ParentType extends ResolversParentTypes['DataTownhall'] = ResolversParentTypes['DataTownhall']> = {
  address?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type DataTrainStationResolvers<ContextType = Context, ParentType extends ResolversParentTypes['DataTrainStation'] = ResolversParentTypes['DataTrainStation']> = {
  address?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type DataUniversityResolvers<ContextType = Context, ParentType extends ResolversParentTypes['DataUniversity'] = ResolversParentTypes['DataUniversity']> = {
  address?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export interface DateTimeScalarConfig extends GraphQLScalarTypeConfig<ResolversTypes['DateTime'], any> {
  name: 'DateTime';
}

export interface DateTimeOffsetScalarConfig extends GraphQLScalarTypeConfig<ResolversTypes['DateTimeOffset'], any> {
  name: 'DateTimeOffset';
}

export type DeepLinkResolvers<ContextType = Context, ParentType extends ResolversParentTypes['DeepLink'] = ResolversParentTypes['DeepLink']> = {
  android?: Resolver<Maybe<ResolversTypes['AppLink']>, ParentType, ContextType>;
  ios?: Resolver<Maybe<ResolversTypes['AppLink']>, ParentType, ContextType>;
};

export type DepartureResolvers<ContextType = Context, ParentType extends ResolversParentTypes['Departure'] = ResolversParentTypes['Departure']> = {
  displayDirection?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  route?: Resolver<ResolversTypes['Route'], ParentType, ContextType>;
  stopDateTime?: Resolver<ResolversTypes['PtDateTime'], ParentType, ContextType>;
  stopPoint?: Resolver<ResolversTypes['StopPoint'], ParentType, ContextType>;
  trip?: Resolver<Maybe<ResolversTypes['Trip']>, ParentType, ContextType>;
};

export type DeparturePageResolvers<ContextType = Context, ParentType extends ResolversParentTypes['DeparturePage'] = ResolversParentTypes['DeparturePage']> = {
  departures?: Resolver<Array<ResolversTypes['Departure']>, ParentType, ContextType>;
};

export type DiscountResolvers<ContextType = Context, ParentType extends ResolversParentTypes['Discount'] = ResolversParentTypes['Discount']> = {
  adjustmentSource?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  amount?: Resolver<ResolversTypes['Int'], ParentType, ContextType>;
  amountWithTax?: Resolver<ResolversTypes['Int'], ParentType, ContextType>;
  description?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
};

export type DocumentResolvers<ContextType = Context, ParentType extends ResolversParentTypes['Document'] = ResolversParentTypes['Document']> = {
  config?: Resolver<ResolversTypes['DocumentConfig'], ParentType, ContextType>;
  createdAt?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
  expirationDate?: Resolver<Maybe<ResolversTypes['DateTimeOffset']>, ParentType, ContextType>;
  files?: Resolver<Array<ResolversTypes['DocumentFile']>, ParentType, ContextType>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  note?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  status?: Resolver<ResolversTypes['DocumentStatus'], ParentType, ContextType>;
  type?: Resolver<ResolversTypes['DocumentType'], ParentType, ContextType>;
  updatedAt?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
};

export type DocumentConfigResolvers<ContextType = Context, ParentType extends ResolversParentTypes['DocumentConfig'] = ResolversParentTypes['DocumentConfig']> = {
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  type?: Resolver<ResolversTypes['DocumentType'], ParentType, ContextType>;
};

export type DocumentFileResolvers<ContextType = Context, ParentType extends ResolversParentTypes['DocumentFile'] = ResolversParentTypes['DocumentFile']> = {
  extension?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  filename?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  size?: Resolver<ResolversTypes['Int'], ParentType, ContextType>;
};

export type DynamicDataCarSharingResolvers<ContextType = Context, ParentType extends ResolversParentTypes['DynamicDataCarSharing'] = ResolversParentTypes['DynamicDataCarSharing']> = {
  isAvailable?: Resolver<Maybe<ResolversTypes['Boolean']>, ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type DynamicDataScooterResolvers<ContextType = Context, ParentType extends ResolversParentTypes['DynamicDataScooter'] = ResolversParentTypes['DynamicDataScooter']> = {
  battery?: Resolver<Maybe<ResolversTypes['Int']>, ParentType, ContextType>;
  hasHelmet?: Resolver<Maybe<ResolversTypes['Boolean']>, ParentType, ContextType>;
  hasHelmetBox?: Resolver<Maybe<ResolversTypes['Boolean']>, ParentType, ContextType>;
  isAvailable?: Resolver<Maybe<ResolversTypes['Boolean']>, ParentType, ContextType>;
  licencePlate?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  maxSpeed?: Resolver<Maybe<ResolversTypes['Int']>, ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type DynamicDataTaxiResolvers<ContextType = Context, ParentType extends ResolversParentTypes['DynamicDataTaxi'] = ResolversParentTypes['DynamicDataTaxi']> = {
  isAvailable?: Resolver<Maybe<ResolversTypes['Boolean']>, ParentType, ContextType>;
  taxiColor?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  taxiConstructor?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type DynamicDataUnionVehicleResolvers<ContextType = Context, ParentType extends ResolversParentTypes['DynamicDataUnionVehicle'] = ResolversParentTypes['DynamicDataUnionVehicle']> = {
  __resolveType: TypeResolveFn<'DynamicDataCarSharing' | 'DynamicDataScooter' | 'DynamicDataTaxi', ParentType, ContextType>;
};

export type EnrollmentResolvers<ContextType = Context, ParentType extends ResolversParentTypes['Enrollment'] = ResolversParentTypes['Enrollment']> = {
  enrollment?: Resolver<Maybe<ResolversTypes['JSON']>, ParentType, ContextType>;
};

export type ExternalQrCodeResolvers<ContextType = Context, ParentType extends ResolversParentTypes['ExternalQrCode'] = ResolversParentTypes['ExternalQrCode']> = {
  refreshDelay?: Resolver<Maybe<ResolversTypes['Int']>, ParentType, ContextType>;
  type?: Resolver<ResolversTypes['ExternalQrCodeType'], ParentType, ContextType>;
  value?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
};

export type FareResolvers<ContextType = Context, ParentType extends ResolversParentTypes['Fare'] = ResolversParentTypes['Fare']> = {
  customPrice?: Resolver<ResolversTypes['Int'], ParentType, ContextType>;
  destination?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  origin?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  productVariant?: Resolver<ResolversTypes['ProductVariant'], ParentType, ContextType>;
};

export type FareListResolvers<ContextType = Context, ParentType extends ResolversParentTypes['FareList'] = ResolversParentTypes['FareList']> = {
  fares?: Resolver<Array<ResolversTypes['Fare']>, ParentType, ContextType>;
};

export type FareZoneResolvers<ContextType = Context, ParentType extends ResolversParentTypes['FareZone'] = ResolversParentTypes['FareZone']> = {
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
};

export type FaresRequestResolvers<ContextType = Context, ParentType extends ResolversParentTypes['FaresRequest'] = ResolversParentTypes['FaresRequest']> = {
  requestId?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
};

export type FavoriteResolvers<ContextType = Context, ParentType extends ResolversParentTypes['Favorite'] = ResolversParentTypes['Favorite']> = {
  createdAt?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
  fullValue?: Resolver<Maybe<ResolversTypes['JSON']>, ParentType, ContextType>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  network?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  ptObject?: Resolver<ResolversTypes['FavoritePtObject'], ParentType, ContextType>;
  type?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  updatedAt?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
};

export type FavoritePageResolvers<ContextType = Context, ParentType extends ResolversParentTypes['FavoritePage'] = ResolversParentTypes['FavoritePage']> = {
  favorites?: Resolver<Array<ResolversTypes['Favorite']>, ParentType, ContextType>;
  pagination?: Resolver<ResolversTypes['Pagination'], ParentType, ContextType>;
};

export type GenericDataResolvers<ContextType = Context, ParentType extends ResolversParentTypes['GenericData'] = ResolversParentTypes['GenericData']> = {
  __resolveType: TypeResolveFn<'DataAdministration' | 'DataAeroport' | 'DataBakery' | 'DataBar' | 'DataBikeParking' | 'DataBikeRental' | 'DataBusStation' | 'DataCafe' | 'DataCampSite' | 'DataCarPooling' | 'DataCarRental' | 'DataCastle' | 'DataChamberOfCommerce' | 'DataChargingStation' | 'DataClinic' | 'DataCollege' | 'DataEmploymentAgency' | 'DataGarden' | 'DataHospital' | 'DataHotel' | 'DataMall' | 'DataMuseum' | 'DataNewsAgent' | 'DataPark' | 'DataParking' | 'DataParkingPr' | 'DataPolice' | 'DataPostOffice' | 'DataRestaurant' | 'DataShopTicket' | 'DataSocialCentre' | 'DataSupermarket' | 'DataSwimmingPool' | 'DataTheatre' | 'DataTourismOffice' | 'DataTownhall' | 'DataTrainStation' | 'DataUniversity', ParentType, ContextType>;
};

export type GeoveloJourneysResolvers<ContextType = Context, ParentType extends ResolversParentTypes['GeoveloJourneys'] = ResolversParentTypes['GeoveloJourneys']> = {
  journeys?: Resolver<Array<ResolversTypes['JourneyGeovelo']>, ParentType, ContextType>;
};

export type InfoTrafficSubscriptionResolvers<ContextType = Context, ParentType extends ResolversParentTypes['InfoTrafficSubscription'] = ResolversParentTypes['InfoTrafficSubscription']> = {
  createdAt?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  ptObject?: Resolver<ResolversTypes['FavoritePtObject'], ParentType, ContextType>;
  type?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  updatedAt?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
  value?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
};

export type InfoTrafficSubscriptionListResolvers<ContextType = Context, ParentType extends ResolversParentTypes['InfoTrafficSubscriptionList'] = ResolversParentTypes['InfoTrafficSubscriptionList']> = {
  infoTrafficSubscriptions?: Resolver<Array<ResolversTypes['InfoTrafficSubscription']>, ParentType, ContextType>;
};

export type InvoiceResolvers<ContextType = Context, ParentType extends ResolversParentTypes['Invoice'] = ResolversParentTypes['Invoice']> = {
  debtOrder?: Resolver<Maybe<ResolversTypes['Order']>, ParentType, ContextType>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  pdf?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
};

export type ItineraryCalculatorResolvers<ContextType = Context, ParentType extends ResolversParentTypes['ItineraryCalculator'] = ResolversParentTypes['ItineraryCalculator']> = {
  geovelo?: Resolver<Maybe<ResolversTypes['GeoveloJourneys']>, ParentType, ContextType, RequireFields<ItineraryCalculatorGeoveloArgs, 'departureDate'>>;
  karos?: Resolver<Maybe<ResolversTypes['KarosJourneys']>, ParentType, ContextType, RequireFields<ItineraryCalculatorKarosArgs, 'arrivalRadius' | 'date' | 'departureRadius' | 'timeDelta'>>;
};

export interface JsonScalarConfig extends GraphQLScalarTypeConfig<ResolversTypes['JSON'], any> {
  name: 'JSON';
}

export type JourneyResolvers<ContextType = Context, ParentType extends ResolversParentTypes['Journey'] = ResolversParentTypes['Journey']> = {
  arrivalDateTime?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
  carbonFootprint?: Resolver<Maybe<ResolversTypes['Float']>, ParentType, ContextType>;
  departureDateTime?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
  distances?: Resolver<Maybe<ResolversTypes['JourneyDistances']>, ParentType, ContextType>;
  durations?: Resolver<Maybe<ResolversTypes['JourneyDurations']>, ParentType, ContextType>;
  fare?: Resolver<Maybe<ResolversTypes['JourneyFare']>, ParentType, ContextType>;
  from?: Resolver<ResolversTypes['Place'], ParentType, ContextType>;
  nbTransfers?: Resolver<ResolversTypes['Int'], ParentType, ContextType>;
  requestedDateTime?: Resolver<Maybe<ResolversTypes['DateTimeOffset']>, ParentType, ContextType>;
  sections?: Resolver<Array<ResolversTypes['Section']>, ParentType, ContextType>;
  status?: Resolver<Maybe<ResolversTypes['JourneyStatus']>, ParentType, ContextType>;
  to?: Resolver<ResolversTypes['Place'], ParentType, ContextType>;
  type?: Resolver<Maybe<ResolversTypes['JourneyType']>, ParentType, ContextType>;
};

export type JourneyDistancesResolvers<ContextType = Context, ParentType extends ResolversParentTypes['JourneyDistances'] = ResolversParentTypes['JourneyDistances']> = {
  bike?: Resolver<Maybe<ResolversTypes['Int']>, ParentType, ContextType>;
  car?: Resolver<Maybe<ResolversTypes['Int']>, ParentType, ContextType>;
  ridesharing?: Resolver<Maybe<ResolversTypes['Int']>, ParentType, ContextType>;
  taxi?: Resolver<Maybe<ResolversTypes['Int']>, ParentType, ContextType>;
  walking?: Resolver<Maybe<ResolversTypes['Int']>, ParentType, ContextType>;
};

export type JourneyDurationsResolvers<ContextType = Context, ParentType extends ResolversParentTypes['JourneyDurations'] = ResolversParentTypes['JourneyDurations']> = {
  bike?: Resolver<Maybe<ResolversTypes['Int']>, ParentType, ContextType>;
  car?: Resolver<Maybe<ResolversTypes['Int']>, ParentType, ContextType>;
  ridesharing?: Resolver<Maybe<ResolversTypes['Int']>, ParentType, ContextType>;
  taxi?: Resolver<Maybe<ResolversTypes['Int']>, ParentType, ContextType>;
  total?: Resolver<Maybe<ResolversTypes['Int']>, ParentType, ContextType>;
  transitTime?: Resolver<Maybe<ResolversTypes['Int']>, ParentType, ContextType>;
  waitingTime?: Resolver<Maybe<ResolversTypes['Int']>, ParentType, ContextType>;
  walking?: Resolver<Maybe<ResolversTypes['Int']>, ParentType, ContextType>;
};

export type JourneyFareResolvers<ContextType = Context, ParentType extends ResolversParentTypes['JourneyFare'] = ResolversParentTypes['JourneyFare']> = {
  amount?: Resolver<ResolversTypes['Int'], ParentType, ContextType>;
  currencyCode?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  tickets?: Resolver<Array<ResolversTypes['JourneyTicket']>, ParentType, ContextType>;
};

export type JourneyGeoveloResolvers<ContextType = Context, ParentType extends ResolversParentTypes['JourneyGeovelo'] = ResolversParentTypes['JourneyGeovelo']> = {
  arrivalDateTime?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
  calories?: Resolver<Maybe<ResolversTypes['Int']>, ParentType, ContextType>;
  carbonFootprint?: Resolver<Maybe<ResolversTypes['Float']>, ParentType, ContextType>;
  cyclewayDistance?: Resolver<Maybe<ResolversTypes['Int']>, ParentType, ContextType>;
  departureDateTime?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
  duration?: Resolver<ResolversTypes['Int'], ParentType, ContextType>;
  from?: Resolver<ResolversTypes['Place'], ParentType, ContextType>;
  nbTransfers?: Resolver<ResolversTypes['Int'], ParentType, ContextType>;
  requestedDateTime?: Resolver<Maybe<ResolversTypes['DateTimeOffset']>, ParentType, ContextType>;
  sections?: Resolver<Array<ResolversTypes['Section']>, ParentType, ContextType>;
  status?: Resolver<Maybe<ResolversTypes['JourneyStatus']>, ParentType, ContextType>;
  to?: Resolver<ResolversTypes['Place'], ParentType, ContextType>;
  type?: Resolver<Maybe<ResolversTypes['JourneyType']>, ParentType, ContextType>;
  verticalGain?: Resolver<Maybe<ResolversTypes['Int']>, ParentType, ContextType>;
  verticalLoss?: Resolver<Maybe<ResolversTypes['Int']>, ParentType, ContextType>;
};

export type JourneyKarosResolvers<ContextType = Context, ParentType extends ResolversParentTypes['JourneyKaros'] = ResolversParentTypes['JourneyKaros']> = {
  arrivalDateTime?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
  availableSeats?: Resolver<Maybe<ResolversTypes['Int']>, ParentType, ContextType>;
  carModel?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  carbonFootprint?: Resolver<Maybe<ResolversTypes['Float']>, ParentType, ContextType>;
  deepLink?: Resolver<Maybe<ResolversTypes['DeepLink']>, ParentType, ContextType>;
  departureDateTime?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
  distances?: Resolver<Maybe<ResolversTypes['JourneyDistances']>, ParentType, ContextType>;
  driverName?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  driverPhoto?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  driverRating?: Resolver<Maybe<ResolversTypes['Float']>, ParentType, ContextType>;
  duration?: Resolver<ResolversTypes['Int'], ParentType, ContextType>;
  durations?: Resolver<Maybe<ResolversTypes['JourneyDurations']>, ParentType, ContextType>;
  from?: Resolver<ResolversTypes['Place'], ParentType, ContextType>;
  nbTransfers?: Resolver<ResolversTypes['Int'], ParentType, ContextType>;
  requestedDateTime?: Resolver<Maybe<ResolversTypes['DateTimeOffset']>, ParentType, ContextType>;
  sections?: Resolver<Array<ResolversTypes['Section']>, ParentType, ContextType>;
  status?: Resolver<Maybe<ResolversTypes['JourneyStatus']>, ParentType, ContextType>;
  to?: Resolver<ResolversTypes['Place'], ParentType, ContextType>;
  type?: Resolver<Maybe<ResolversTypes['JourneyType']>, ParentType, ContextType>;
};

export type JourneyTicketResolvers<ContextType = Context, ParentType extends ResolversParentTypes['JourneyTicket'] = ResolversParentTypes['JourneyTicket']> = {
  amount?: Resolver<ResolversTypes['Int'], ParentType, ContextType>;
  currencyCode?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  routes?: Resolver<Array<ResolversTypes['ID']>, ParentType, ContextType>;
};

export type JourneysOutputResolvers<ContextType = Context, ParentType extends ResolversParentTypes['JourneysOutput'] = ResolversParentTypes['JourneysOutput']> = {
  carbonFootprintByCar?: Resolver<Maybe<ResolversTypes['Float']>, ParentType, ContextType>;
  journeys?: Resolver<Array<ResolversTypes['Journey']>, ParentType, ContextType>;
};

export type KarosJourneysResolvers<ContextType = Context, ParentType extends ResolversParentTypes['KarosJourneys'] = ResolversParentTypes['KarosJourneys']> = {
  journeys?: Resolver<Array<ResolversTypes['JourneyKaros']>, ParentType, ContextType>;
};

export type LandingSectionResolvers<ContextType = Context, ParentType extends ResolversParentTypes['LandingSection'] = ResolversParentTypes['LandingSection']> = {
  alerts?: Resolver<Maybe<Array<ResolversTypes['SectionAlert']>>, ParentType, ContextType>;
  arrivalDateTime?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
  departureDateTime?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
  duration?: Resolver<ResolversTypes['Int'], ParentType, ContextType>;
  from?: Resolver<ResolversTypes['Place'], ParentType, ContextType>;
  geojson?: Resolver<Maybe<ResolversTypes['LineString']>, ParentType, ContextType>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  navigationSteps?: Resolver<Maybe<Array<ResolversTypes['NavigationStep']>>, ParentType, ContextType>;
  to?: Resolver<ResolversTypes['Place'], ParentType, ContextType>;
  transferType?: Resolver<ResolversTypes['TransferType'], ParentType, ContextType>;
  type?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type LineResolvers<ContextType = Context, ParentType extends ResolversParentTypes['Line'] = ResolversParentTypes['Line']> = {
  closingTime?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  code?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  color?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  commercialMode?: Resolver<ResolversTypes['CommercialModeEntity'], ParentType, ContextType>;
  departures?: Resolver<Array<ResolversTypes['Departure']>, ParentType, ContextType, Partial<LineDeparturesArgs>>;
  geojson?: Resolver<Maybe<ResolversTypes['MultiLineString']>, ParentType, ContextType>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  name?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  openingTime?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  routes?: Resolver<Array<ResolversTypes['Route']>, ParentType, ContextType>;
  textColor?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
};

export type LinePageResolvers<ContextType = Context, ParentType extends ResolversParentTypes['LinePage'] = ResolversParentTypes['LinePage']> = {
  lines?: Resolver<Array<ResolversTypes['Line']>, ParentType, ContextType>;
  pagination?: Resolver<ResolversTypes['Pagination'], ParentType, ContextType>;
};

export interface LineStringScalarConfig extends GraphQLScalarTypeConfig<ResolversTypes['LineString'], any> {
  name: 'LineString';
}

export type LineTripsResolvers<ContextType = Context, ParentType extends ResolversParentTypes['LineTrips'] = ResolversParentTypes['LineTrips']> = {
  routes?: Resolver<Array<ResolversTypes['Route']>, ParentType, ContextType>;
  shapes?: Resolver<Array<ResolversTypes['TripShape']>, ParentType, ContextType>;
  stops?: Resolver<Array<ResolversTypes['StopPoint']>, ParentType, ContextType>;
  trips?: Resolver<Array<ResolversTypes['Trip']>, ParentType, ContextType>;
};

export type MemberResolvers<ContextType = Context, ParentType extends ResolversParentTypes['Member'] = ResolversParentTypes['Member']> = {
  consumptions?: Resolver<ResolversTypes['ConsumptionPage'], ParentType, ContextType, Partial<MemberConsumptionsArgs>>;
  firstName?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  lastName?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  role?: Resolver<ResolversTypes['CommunityRole'], ParentType, ContextType>;
  serviceSubscriptions?: Resolver<Array<ResolversTypes['ServiceSubscription']>, ParentType, ContextType, Partial<MemberServiceSubscriptionsArgs>>;
  tickets?: Resolver<Maybe<ResolversTypes['TicketPage']>, ParentType, ContextType, Partial<MemberTicketsArgs>>;
  userId?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  walletBalance?: Resolver<ResolversTypes['Int'], ParentType, ContextType, RequireFields<MemberWalletBalanceArgs, 'search'>>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export interface MultiLineStringScalarConfig extends GraphQLScalarTypeConfig<ResolversTypes['MultiLineString'], any> {
  name: 'MultiLineString';
}

export type MutationResolvers<ContextType = Context, ParentType extends ResolversParentTypes['Mutation'] = ResolversParentTypes['Mutation']> = {
  activateProduct?: Resolver<ResolversTypes['ProductActivation'], ParentType, ContextType, RequireFields<MutationActivateProductArgs, 'input' | 'shopId'>>;
  addDocument?: Resolver<ResolversTypes['Document'], ParentType, ContextType, RequireFields<MutationAddDocumentArgs, 'input'>>;
  addItemToOrder?: Resolver<ResolversTypes['ShopOrder'], ParentType, ContextType, RequireFields<MutationAddItemToOrderArgs, 'productVariantId' | 'quantity' | 'shopId'>>;
  addPaymentToOrder?: Resolver<ResolversTypes['ShopOrder'], ParentType, ContextType, RequireFields<MutationAddPaymentToOrderArgs, 'paymentInput' | 'shopId'>>;
  adjustOrderLine?: Resolver<ResolversTypes['ShopOrder'], ParentType, ContextType, RequireFields<MutationAdjustOrderLineArgs, 'orderLineId' | 'quantity' | 'shopId'>>;
  anonymizeUser?: Resolver<ResolversTypes['ChangedUser'], ParentType, ContextType, RequireFields<MutationAnonymizeUserArgs, 'userId'>>;
  applyCouponCode?: Resolver<ResolversTypes['ShopOrder'], ParentType, ContextType, RequireFields<MutationApplyCouponCodeArgs, 'couponCode'>>;
  associateUserAddressToTypes?: Resolver<ResolversTypes['UserAddress'], ParentType, ContextType, RequireFields<MutationAssociateUserAddressToTypesArgs, 'associations' | 'id'>>;
  createCard?: Resolver<ResolversTypes['Card'], ParentType, ContextType, Partial<MutationCreateCardArgs>>;
  createCommunity?: Resolver<ResolversTypes['Community'], ParentType, ContextType, RequireFields<MutationCreateCommunityArgs, 'input'>>;
  createConsent?: Resolver<ResolversTypes['Consent'], ParentType, ContextType, RequireFields<MutationCreateConsentArgs, 'agreementId' | 'consent'>>;
  createContactMessage?: Resolver<ResolversTypes['ContactMessage'], ParentType, ContextType, RequireFields<MutationCreateContactMessageArgs, 'input'>>;
  createFavorite?: Resolver<ResolversTypes['Favorite'], ParentType, ContextType, RequireFields<MutationCreateFavoriteArgs, 'input'>>;
  createInfoTrafficSubscription?: Resolver<ResolversTypes['InfoTrafficSubscription'], ParentType, ContextType, RequireFields<MutationCreateInfoTrafficSubscriptionArgs, 'input'>>;
  createOrderAndPay?: Resolver<ResolversTypes['ShopOrder'], ParentType, ContextType, RequireFields<MutationCreateOrderAndPayArgs, 'items' | 'paymentInput' | 'shopId'>>;
  createPaymentCardStripe?: Resolver<ResolversTypes['CreatePaymentCardStripeUnion'], ParentType, ContextType, RequireFields<MutationCreatePaymentCardStripeArgs, 'card' | 'reusable'>>;
  createPaymentCardWallet?: Resolver<ResolversTypes['PaymentCardWallet'], ParentType, ContextType, RequireFields<MutationCreatePaymentCardWalletArgs, 'card'>>;
  createPaymentCardWordline?: Resolver<ResolversTypes['PaymentCardWordline'], ParentType, ContextType, RequireFields<MutationCreatePaymentCardWordlineArgs, 'card' | 'psp' | 'reusable'>>;
  createPaymentWordline?: Resolver<ResolversTypes['CreatePaymentWordlineUnion'], ParentType, ContextType, RequireFields<MutationCreatePaymentWordlineArgs, 'input'>>;
  createSecuredPaymentCardStripe?: Resolver<ResolversTypes['CreatePaymentCardStripeUnion'], ParentType, ContextType, RequireFields<MutationCreateSecuredPaymentCardStripeArgs, 'card' | 'reusable'>>;
  createUserAddress?: Resolver<ResolversTypes['UserAddress'], ParentType, ContextType, Partial<MutationCreateUserAddressArgs>>;
  deleteAttribute?: Resolver<ResolversTypes['Boolean'], ParentType, ContextType, RequireFields<MutationDeleteAttributeArgs, 'attribute' | 'userId'>>;
  deleteBookmark?: Resolver<ResolversTypes['Boolean'], ParentType, ContextType, RequireFields<MutationDeleteBookmarkArgs, 'id'>>;
  deleteBudget?: Resolver<ResolversTypes['Budget'], ParentType, ContextType, RequireFields<MutationDeleteBudgetArgs, 'id'>>;
  deleteCommunity?: Resolver<ResolversTypes['Community'], ParentType, ContextType, RequireFields<MutationDeleteCommunityArgs, 'input'>>;
  deleteMemberFromCommunity?: Resolver<ResolversTypes['SimplifiedMember'], ParentType, ContextType, RequireFields<MutationDeleteMemberFromCommunityArgs, 'input'>>;
  deletePaymentCard?: Resolver<ResolversTypes['PaymentCard'], ParentType, ContextType, RequireFields<MutationDeletePaymentCardArgs, 'paymentCardId'>>;
  deleteTicket?: Resolver<ResolversTypes['Ticket'], ParentType, ContextType, RequireFields<MutationDeleteTicketArgs, 'ticketId'>>;
  deleteUserAddress?: Resolver<ResolversTypes['UserAddress'], ParentType, ContextType, RequireFields<MutationDeleteUserAddressArgs, 'id' | 'userId'>>;
  enrollment?: Resolver<Maybe<ResolversTypes['Enrollment']>, ParentType, ContextType, RequireFields<MutationEnrollmentArgs, 'deviceId' | 'deviceKey' | 'deviceKeyExpiration' | 'service' | 'signature'>>;
  inviteMemberToCommunity?: Resolver<ResolversTypes['String'], ParentType, ContextType, RequireFields<MutationInviteMemberToCommunityArgs, 'input'>>;
  readNotification?: Resolver<ResolversTypes['Boolean'], ParentType, ContextType, RequireFields<MutationReadNotificationArgs, 'id'>>;
  registerUser?: Resolver<ResolversTypes['Registration'], ParentType, ContextType, RequireFields<MutationRegisterUserArgs, 'attributes' | 'email' | 'firstName' | 'lastName' | 'password'>>;
  regularizeInvoice?: Resolver<ResolversTypes['Payment'], ParentType, ContextType, RequireFields<MutationRegularizeInvoiceArgs, 'id' | 'input'>>;
  removeAllOrderLines?: Resolver<ResolversTypes['ShopOrder'], ParentType, ContextType, Partial<MutationRemoveAllOrderLinesArgs>>;
  removeOrderLine?: Resolver<ResolversTypes['ShopOrder'], ParentType, ContextType, RequireFields<MutationRemoveOrderLineArgs, 'orderLineId' | 'shopId'>>;
  resetPasswordEmail?: Resolver<ResolversTypes['ChangedUser'], ParentType, ContextType>;
  sendResetPasswordEmail?: Resolver<ResolversTypes['Boolean'], ParentType, ContextType, RequireFields<MutationSendResetPasswordEmailArgs, 'email'>>;
  sendValidateEmail?: Resolver<ResolversTypes['Boolean'], ParentType, ContextType>;
  sendValidatePhoneSms?: Resolver<ResolversTypes['Boolean'], ParentType, ContextType>;
  setBudget?: Resolver<ResolversTypes['Budget'], ParentType, ContextType, RequireFields<MutationSetBudgetArgs, 'maxAmount' | 'shop'>>;
  setDefaultPaymentCard?: Resolver<ResolversTypes['PaymentCard'], ParentType, ContextType, RequireFields<MutationSetDefaultPaymentCardArgs, 'paymentCardId'>>;
  stripeSetupIntentCreate?: Resolver<ResolversTypes['StripeSetupIntent'], ParentType, ContextType, RequireFields<MutationStripeSetupIntentCreateArgs, 'isDefault' | 'shopId'>>;
  transferTicket?: Resolver<ResolversTypes['Transfer'], ParentType, ContextType, RequireFields<MutationTransferTicketArgs, 'ticketId'>>;
  transferWalletAmount?: Resolver<ResolversTypes['WalletTransfer'], ParentType, ContextType, RequireFields<MutationTransferWalletAmountArgs, 'input'>>;
  updateCard?: Resolver<ResolversTypes['Card'], ParentType, ContextType, RequireFields<MutationUpdateCardArgs, 'id'>>;
  updateCommunity?: Resolver<ResolversTypes['Community'], ParentType, ContextType, RequireFields<MutationUpdateCommunityArgs, 'communityId' | 'input'>>;
  updateMemberInCommunity?: Resolver<ResolversTypes['SimplifiedMember'], ParentType, ContextType, RequireFields<MutationUpdateMemberInCommunityArgs, 'input'>>;
  updatePaymentSchedule?: Resolver<ResolversTypes['PaymentScheduler'], ParentType, ContextType, RequireFields<MutationUpdatePaymentScheduleArgs, 'id' | 'input'>>;
  updateQuenvoAccount?: Resolver<ResolversTypes['QuenvoAccount'], ParentType, ContextType>;
  updateSubscriptionState?: Resolver<ResolversTypes['ServiceSubscription'], ParentType, ContextType, RequireFields<MutationUpdateSubscriptionStateArgs, 'network' | 'newState' | 'service' | 'userId'>>;
  updateUser?: Resolver<ResolversTypes['ChangedUser'], ParentType, ContextType, RequireFields<MutationUpdateUserArgs, 'attributes' | 'userId'>>;
  updateUserActivity?: Resolver<ResolversTypes['UserActivity'], ParentType, ContextType, RequireFields<MutationUpdateUserActivityArgs, 'input'>>;
  updateUserProfilePicture?: Resolver<ResolversTypes['ChangedUser'], ParentType, ContextType, RequireFields<MutationUpdateUserProfilePictureArgs, 'filename' | 'userId'>>;
  validateEmailCode?: Resolver<ResolversTypes['Boolean'], ParentType, ContextType, RequireFields<MutationValidateEmailCodeArgs, 'code'>>;
  validatePhoneCode?: Resolver<ResolversTypes['Boolean'], ParentType, ContextType, RequireFields<MutationValidatePhoneCodeArgs, 'code'>>;
  validateTicket?: Resolver<ResolversTypes['Boolean'], ParentType, ContextType, RequireFields<MutationValidateTicketArgs, 'input' | 'ticketId'>>;
};

export type NavigationStepResolvers<ContextType = Context, ParentType extends ResolversParentTypes['NavigationStep'] = ResolversParentTypes['NavigationStep']> = {
  absoluteDirection?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  distance?: Resolver<Maybe<ResolversTypes['Float']>, ParentType, ContextType>;
  elevation?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  lat?: Resolver<Maybe<ResolversTypes['Float']>, ParentType, ContextType>;
  lon?: Resolver<Maybe<ResolversTypes['Float']>, ParentType, ContextType>;
  relativeDirection?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  stayOn?: Resolver<Maybe<ResolversTypes['Boolean']>, ParentType, ContextType>;
  streetName?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  walkingBike?: Resolver<Maybe<ResolversTypes['Boolean']>, ParentType, ContextType>;
};

export type NavitiaResolvers<ContextType = Context, ParentType extends ResolversParentTypes['Navitia'] = ResolversParentTypes['Navitia']> = {
  area?: Resolver<ResolversTypes['Area'], ParentType, ContextType, Partial<NavitiaAreaArgs>>;
  commercialModes?: Resolver<Array<ResolversTypes['CommercialModeEntity']>, ParentType, ContextType>;
  coverageId?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  datasetId?: Resolver<Maybe<ResolversTypes['ID']>, ParentType, ContextType>;
  departures?: Resolver<ResolversTypes['DeparturePage'], ParentType, ContextType, Partial<NavitiaDeparturesArgs>>;
  lines?: Resolver<ResolversTypes['LinePage'], ParentType, ContextType, Partial<NavitiaLinesArgs>>;
  routeSchedules?: Resolver<ResolversTypes['RouteScheduleList'], ParentType, ContextType, RequireFields<NavitiaRouteSchedulesArgs, 'lineId'>>;
  stopArea?: Resolver<Maybe<ResolversTypes['StopArea']>, ParentType, ContextType, RequireFields<NavitiaStopAreaArgs, 'id'>>;
  stopAreas?: Resolver<ResolversTypes['StopAreaPage'], ParentType, ContextType, Partial<NavitiaStopAreasArgs>>;
  stops?: Resolver<ResolversTypes['StopPointPage'], ParentType, ContextType, Partial<NavitiaStopsArgs>>;
  trips?: Resolver<ResolversTypes['LineTrips'], ParentType, ContextType, RequireFields<NavitiaTripsArgs, 'line'>>;
};

export type NetworkResolvers<ContextType = Context, ParentType extends ResolversParentTypes['Network'] = ResolversParentTypes['Network']> = {
  agreements?: Resolver<Array<ResolversTypes['Agreement']>, ParentType, ContextType, Partial<NetworkAgreementsArgs>>;
  cardIssuer?: Resolver<Maybe<ResolversTypes['CardIssuer']>, ParentType, ContextType>;
  configV1?: Resolver<Maybe<ResolversTypes['JSON']>, ParentType, ContextType>;
  createdAt?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
  distance?: Resolver<Maybe<ResolversTypes['Float']>, ParentType, ContextType>;
  documentTypes?: Resolver<Array<ResolversTypes['RequiredDocumentType']>, ParentType, ContextType>;
  features?: Resolver<Array<ResolversTypes['Feature']>, ParentType, ContextType>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  name?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  navitia?: Resolver<Maybe<ResolversTypes['Navitia']>, ParentType, ContextType>;
  notifications?: Resolver<ResolversTypes['NotificationPage'], ParentType, ContextType, Partial<NetworkNotificationsArgs>>;
  otp?: Resolver<ResolversTypes['OtpPlanner'], ParentType, ContextType>;
  parents?: Resolver<Array<ResolversTypes['Network']>, ParentType, ContextType>;
  poiCategories?: Resolver<Array<ResolversTypes['PoiCategory']>, ParentType, ContextType>;
  pois?: Resolver<ResolversTypes['PoiPage'], ParentType, ContextType, Partial<NetworkPoisArgs>>;
  profiles?: Resolver<Array<ResolversTypes['NetworkProfile']>, ParentType, ContextType, Partial<NetworkProfilesArgs>>;
  region?: Resolver<ResolversTypes['Region'], ParentType, ContextType>;
  service?: Resolver<Maybe<ResolversTypes['Service']>, ParentType, ContextType, RequireFields<NetworkServiceArgs, 'id'>>;
  services?: Resolver<Array<ResolversTypes['Service']>, ParentType, ContextType>;
  shops?: Resolver<Array<ResolversTypes['Shop']>, ParentType, ContextType>;
  vehicles?: Resolver<ResolversTypes['VehiclePage'], ParentType, ContextType, Partial<NetworkVehiclesArgs>>;
};

export type NetworkPageResolvers<ContextType = Context, ParentType extends ResolversParentTypes['NetworkPage'] = ResolversParentTypes['NetworkPage']> = {
  networks?: Resolver<Array<ResolversTypes['Network']>, ParentType, ContextType>;
  pagination?: Resolver<ResolversTypes['Pagination'], ParentType, ContextType>;
};

export type NetworkProfileResolvers<ContextType = Context, ParentType extends ResolversParentTypes['NetworkProfile'] = ResolversParentTypes['NetworkProfile']> = {
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  name?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  requiredDocumentTypes?: Resolver<Array<ResolversTypes['RequiredDocumentType']>, ParentType, ContextType>;
};

export type NotificationResolvers<ContextType = Context, ParentType extends ResolversParentTypes['Notification'] = ResolversParentTypes['Notification']> = {
  category?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  content?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  createdAt?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
  displayEnd?: Resolver<Maybe<ResolversTypes['DateTimeOffset']>, ParentType, ContextType>;
  displayStart?: Resolver<Maybe<ResolversTypes['DateTimeOffset']>, ParentType, ContextType>;
  end?: Resolver<Maybe<ResolversTypes['DateTimeOffset']>, ParentType, ContextType>;
  from?: Resolver<Maybe<ResolversTypes['NotificationSender']>, ParentType, ContextType>;
  fullLines?: Resolver<Array<ResolversTypes['NotificationLine']>, ParentType, ContextType>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  lines?: Resolver<Array<ResolversTypes['String']>, ParentType, ContextType>;
  link?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  networks?: Resolver<Array<ResolversTypes['ID']>, ParentType, ContextType>;
  redirectToLink?: Resolver<Maybe<ResolversTypes['Boolean']>, ParentType, ContextType>;
  severity?: Resolver<Maybe<ResolversTypes['NotificationSeverityEnum']>, ParentType, ContextType>;
  start?: Resolver<Maybe<ResolversTypes['DateTimeOffset']>, ParentType, ContextType>;
  title?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  translations?: Resolver<Array<ResolversTypes['NotificationTranslation']>, ParentType, ContextType>;
  type?: Resolver<ResolversTypes['NotificationType'], ParentType, ContextType>;
};

export type NotificationInboxResolvers<ContextType = Context, ParentType extends ResolversParentTypes['NotificationInbox'] = ResolversParentTypes['NotificationInbox']> = {
  notificationsInbox?: Resolver<Array<ResolversTypes['NotificationInboxItem']>, ParentType, ContextType>;
  pagination?: Resolver<ResolversTypes['Pagination'], ParentType, ContextType>;
};

export type NotificationInboxItemResolvers<ContextType = Context, ParentType extends ResolversParentTypes['NotificationInboxItem'] = ResolversParentTypes['NotificationInboxItem']> = {
  notification?: Resolver<ResolversTypes['Notification'], ParentType, ContextType>;
  read?: Resolver<ResolversTypes['Boolean'], ParentType, ContextType>;
};

export type NotificationLineResolvers<ContextType = Context, ParentType extends ResolversParentTypes['NotificationLine'] = ResolversParentTypes['NotificationLine']> = {
  code?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  lineColor?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  name?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  textColor?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
};

export type NotificationPageResolvers<ContextType = Context, ParentType extends ResolversParentTypes['NotificationPage'] = ResolversParentTypes['NotificationPage']> = {
  notification?: Resolver<Array<ResolversTypes['Notification']>, ParentType, ContextType>;
  pagination?: Resolver<ResolversTypes['Pagination'], ParentType, ContextType>;
};

export type NotificationSenderResolvers<ContextType = Context, ParentType extends ResolversParentTypes['NotificationSender'] = ResolversParentTypes['NotificationSender']> = {
  label?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
};

export type NotificationTranslationResolvers<ContextType = Context, ParentType extends ResolversParentTypes['NotificationTranslation'] = ResolversParentTypes['NotificationTranslation']> = {
  content?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  languageCode?: Resolver<ResolversTypes['LanguageCode'], ParentType, ContextType>;
  title?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
};

export type OnDemandTransportSectionResolvers<ContextType = Context, ParentType extends ResolversParentTypes['OnDemandTransportSection'] = ResolversParentTypes['OnDemandTransportSection']> = {
  alerts?: Resolver<Maybe<Array<ResolversTypes['SectionAlert']>>, ParentType, ContextType>;
  arrivalDateTime?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
  code?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  color?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  departureDateTime?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
  direction?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  duration?: Resolver<ResolversTypes['Int'], ParentType, ContextType>;
  from?: Resolver<ResolversTypes['Place'], ParentType, ContextType>;
  geojson?: Resolver<Maybe<ResolversTypes['LineString']>, ParentType, ContextType>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  label?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  navigationSteps?: Resolver<Maybe<Array<ResolversTypes['NavigationStep']>>, ParentType, ContextType>;
  textColor?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  to?: Resolver<ResolversTypes['Place'], ParentType, ContextType>;
  transferType?: Resolver<ResolversTypes['TransferType'], ParentType, ContextType>;
  type?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type OrderResolvers<ContextType = Context, ParentType extends ResolversParentTypes['Order'] = ResolversParentTypes['Order']> = {
  active?: Resolver<ResolversTypes['Boolean'], ParentType, ContextType>;
  billingAddress?: Resolver<Maybe<ResolversTypes['OrderAddress']>, ParentType, ContextType>;
  code?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  createdAt?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
  currencyCode?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  discounts?: Resolver<Array<ResolversTypes['Discount']>, ParentType, ContextType>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  invoice?: Resolver<Maybe<ResolversTypes['Invoice']>, ParentType, ContextType>;
  lines?: Resolver<Array<ResolversTypes['OrderLine']>, ParentType, ContextType>;
  orderPlacedAt?: Resolver<Maybe<ResolversTypes['DateTimeOffset']>, ParentType, ContextType>;
  payments?: Resolver<Array<ResolversTypes['Payment']>, ParentType, ContextType>;
  promotions?: Resolver<Array<ResolversTypes['Promotion']>, ParentType, ContextType>;
  shipping?: Resolver<ResolversTypes['Int'], ParentType, ContextType>;
  shippingAddress?: Resolver<Maybe<ResolversTypes['OrderAddress']>, ParentType, ContextType>;
  shippingWithTax?: Resolver<ResolversTypes['Int'], ParentType, ContextType>;
  state?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  total?: Resolver<ResolversTypes['Int'], ParentType, ContextType>;
  totalQuantity?: Resolver<ResolversTypes['Int'], ParentType, ContextType>;
  totalWithTax?: Resolver<ResolversTypes['Int'], ParentType, ContextType>;
  updatedAt?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
};

export type OrderAddressResolvers<ContextType = Context, ParentType extends ResolversParentTypes['OrderAddress'] = ResolversParentTypes['OrderAddress']> = {
  city?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  country?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  streetLine1?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
};

export type OrderLineResolvers<ContextType = Context, ParentType extends ResolversParentTypes['OrderLine'] = ResolversParentTypes['OrderLine']> = {
  createdAt?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
  customFields?: Resolver<Maybe<ResolversTypes['OrderLineCustomFields']>, ParentType, ContextType>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  linePriceWithTax?: Resolver<ResolversTypes['Int'], ParentType, ContextType>;
  productVariant?: Resolver<ResolversTypes['ProductVariant'], ParentType, ContextType>;
  quantity?: Resolver<ResolversTypes['Int'], ParentType, ContextType>;
  unitPrice?: Resolver<ResolversTypes['Int'], ParentType, ContextType>;
  unitPriceWithTax?: Resolver<ResolversTypes['Int'], ParentType, ContextType>;
};

export type OrderLineCustomFieldsResolvers<ContextType = Context, ParentType extends ResolversParentTypes['OrderLineCustomFields'] = ResolversParentTypes['OrderLineCustomFields']> = {
  additionalInfos?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  date?: Resolver<Maybe<ResolversTypes['DateTimeOffset']>, ParentType, ContextType>;
  destination?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  origin?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
};

export type OrderPageResolvers<ContextType = Context, ParentType extends ResolversParentTypes['OrderPage'] = ResolversParentTypes['OrderPage']> = {
  items?: Resolver<Array<ResolversTypes['Order']>, ParentType, ContextType>;
  totalItems?: Resolver<ResolversTypes['Int'], ParentType, ContextType>;
};

export type OtpPlannerResolvers<ContextType = Context, ParentType extends ResolversParentTypes['OtpPlanner'] = ResolversParentTypes['OtpPlanner']> = {
  journeys?: Resolver<Maybe<ResolversTypes['JourneysOutput']>, ParentType, ContextType, RequireFields<OtpPlannerJourneysArgs, 'datetimeRepresents' | 'from' | 'to'>>;
};

export type PaginationResolvers<ContextType = Context, ParentType extends ResolversParentTypes['Pagination'] = ResolversParentTypes['Pagination']> = {
  hasNextPage?: Resolver<ResolversTypes['Boolean'], ParentType, ContextType>;
  limit?: Resolver<Maybe<ResolversTypes['Int']>, ParentType, ContextType>;
  offset?: Resolver<ResolversTypes['Int'], ParentType, ContextType>;
  totalCount?: Resolver<ResolversTypes['Int'], ParentType, ContextType>;
};

export type ParkSectionResolvers<ContextType = Context, ParentType extends ResolversParentTypes['ParkSection'] = ResolversParentTypes['ParkSection']> = {
  alerts?: Resolver<Maybe<Array<ResolversTypes['SectionAlert']>>, ParentType, ContextType>;
  arrivalDateTime?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
  departureDateTime?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
  duration?: Resolver<ResolversTypes['Int'], ParentType, ContextType>;
  from?: Resolver<ResolversTypes['Place'], ParentType, ContextType>;
  geojson?: Resolver<Maybe<ResolversTypes['LineString']>, ParentType, ContextType>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  navigationSteps?: Resolver<Maybe<Array<ResolversTypes['NavigationStep']>>, ParentType, ContextType>;
  to?: Resolver<ResolversTypes['Place'], ParentType, ContextType>;
  transferType?: Resolver<ResolversTypes['TransferType'], ParentType, ContextType>;
  type?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type PassengerResolvers<ContextType = Context, ParentType extends ResolversParentTypes['Passenger'] = ResolversParentTypes['Passenger']> = {
  age?: Resolver<Maybe<ResolversTypes['Int']>, ParentType, ContextType>;
  birthdate?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  email?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  firstname?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  lastname?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  profilePhotoCertification?: Resolver<Maybe<ResolversTypes['CertificationLevelEnum']>, ParentType, ContextType>;
  profiles?: Resolver<Maybe<Array<ResolversTypes['ID']>>, ParentType, ContextType>;
};

export type PaymentResolvers<ContextType = Context, ParentType extends ResolversParentTypes['Payment'] = ResolversParentTypes['Payment']> = {
  amount?: Resolver<ResolversTypes['Int'], ParentType, ContextType>;
  createdAt?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
  errorMessage?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  metadata?: Resolver<Maybe<ResolversTypes['JSON']>, ParentType, ContextType>;
  method?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  state?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  transactionId?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  updatedAt?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
};

export type PaymentCardResolvers<ContextType = Context, ParentType extends ResolversParentTypes['PaymentCard'] = ResolversParentTypes['PaymentCard']> = {
  brand?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  createdAt?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
  expirationDate?: Resolver<Maybe<ResolversTypes['DateTimeOffset']>, ParentType, ContextType>;
  expirationState?: Resolver<Maybe<ResolversTypes['PaymentCardStateExpiredEnum']>, ParentType, ContextType>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  isDefault?: Resolver<ResolversTypes['Boolean'], ParentType, ContextType>;
  label?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  last4?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  meta?: Resolver<Maybe<ResolversTypes['JSON']>, ParentType, ContextType>;
  metadata?: Resolver<Maybe<ResolversTypes['PaymentCardMetadata']>, ParentType, ContextType>;
  psp?: Resolver<ResolversTypes['PaymentServiceProvider'], ParentType, ContextType>;
  state?: Resolver<ResolversTypes['PaymentCardStateEnum'], ParentType, ContextType>;
};

export type PaymentCard3dsStripeResolvers<ContextType = Context, ParentType extends ResolversParentTypes['PaymentCard3dsStripe'] = ResolversParentTypes['PaymentCard3dsStripe']> = {
  clientSecret?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  redirectUrl?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  status?: Resolver<ResolversTypes['PaymentCardAuthenticationStatus'], ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type PaymentCardConfigResolvers<ContextType = Context, ParentType extends ResolversParentTypes['PaymentCardConfig'] = ResolversParentTypes['PaymentCardConfig']> = {
  createdAt?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
  deletionStrategy?: Resolver<ResolversTypes['DeletionStrategy'], ParentType, ContextType>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  shopId?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
};

export type PaymentCardMetadataResolvers<ContextType = Context, ParentType extends ResolversParentTypes['PaymentCardMetadata'] = ResolversParentTypes['PaymentCardMetadata']> = {
  id?: Resolver<Maybe<ResolversTypes['ID']>, ParentType, ContextType>;
};

export type PaymentCardStripeResolvers<ContextType = Context, ParentType extends ResolversParentTypes['PaymentCardStripe'] = ResolversParentTypes['PaymentCardStripe']> = {
  brand?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  createdAt?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  isDefault?: Resolver<ResolversTypes['Boolean'], ParentType, ContextType>;
  label?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  last4?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  meta?: Resolver<Maybe<ResolversTypes['JSON']>, ParentType, ContextType>;
  state?: Resolver<ResolversTypes['PaymentCardStateEnum'], ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type PaymentCardWalletResolvers<ContextType = Context, ParentType extends ResolversParentTypes['PaymentCardWallet'] = ResolversParentTypes['PaymentCardWallet']> = {
  createdAt?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  label?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  metadata?: Resolver<Maybe<ResolversTypes['JSON']>, ParentType, ContextType>;
  shop?: Resolver<ResolversTypes['Shop'], ParentType, ContextType>;
  state?: Resolver<ResolversTypes['PaymentCardStateEnum'], ParentType, ContextType>;
  user?: Resolver<ResolversTypes['User'], ParentType, ContextType>;
};

export type PaymentCardWordlineResolvers<ContextType = Context, ParentType extends ResolversParentTypes['PaymentCardWordline'] = ResolversParentTypes['PaymentCardWordline']> = {
  brand?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  isDefault?: Resolver<ResolversTypes['Boolean'], ParentType, ContextType>;
  label?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  metadata?: Resolver<Maybe<ResolversTypes['JSON']>, ParentType, ContextType>;
  state?: Resolver<ResolversTypes['PaymentCardStateEnum'], ParentType, ContextType>;
};

export type PaymentMethodResolvers<ContextType = Context, ParentType extends ResolversParentTypes['PaymentMethod'] = ResolversParentTypes['PaymentMethod']> = {
  code?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  customFields?: Resolver<Maybe<ResolversTypes['PaymentMethodCustomFields']>, ParentType, ContextType>;
  enabled?: Resolver<ResolversTypes['Boolean'], ParentType, ContextType>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  name?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
};

export type PaymentMethodCustomFieldsResolvers<ContextType = Context, ParentType extends ResolversParentTypes['PaymentMethodCustomFields'] = ResolversParentTypes['PaymentMethodCustomFields']> = {
  type?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
};

export type PaymentMethodListResolvers<ContextType = Context, ParentType extends ResolversParentTypes['PaymentMethodList'] = ResolversParentTypes['PaymentMethodList']> = {
  items?: Resolver<Array<ResolversTypes['PaymentMethod']>, ParentType, ContextType>;
  totalItems?: Resolver<ResolversTypes['Int'], ParentType, ContextType>;
};

export type PaymentSchedulerResolvers<ContextType = Context, ParentType extends ResolversParentTypes['PaymentScheduler'] = ResolversParentTypes['PaymentScheduler']> = {
  enabled?: Resolver<ResolversTypes['Boolean'], ParentType, ContextType>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  recurrenceRule?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
};

export type PlaceResolvers<ContextType = Context, ParentType extends ResolversParentTypes['Place'] = ResolversParentTypes['Place']> = {
  __resolveType: TypeResolveFn<'Address' | 'AdministrativeRegion' | 'PoiPlace' | 'StopArea' | 'StopPoint', ParentType, ContextType>;
};

export type PoiResolvers<ContextType = Context, ParentType extends ResolversParentTypes['Poi'] = ResolversParentTypes['Poi']> = {
  coord?: Resolver<Array<ResolversTypes['Float']>, ParentType, ContextType>;
  data?: Resolver<Maybe<ResolversTypes['GenericData']>, ParentType, ContextType>;
  distance?: Resolver<Maybe<ResolversTypes['Float']>, ParentType, ContextType>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  name?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  poiCategory?: Resolver<ResolversTypes['PoiCategory'], ParentType, ContextType>;
};

export type PoiCategoryResolvers<ContextType = Context, ParentType extends ResolversParentTypes['PoiCategory'] = ResolversParentTypes['PoiCategory']> = {
  category?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  displayDistanceMax?: Resolver<Maybe<ResolversTypes['Int']>, ParentType, ContextType>;
  displayDistanceMin?: Resolver<Maybe<ResolversTypes['Int']>, ParentType, ContextType>;
  position?: Resolver<Maybe<ResolversTypes['Int']>, ParentType, ContextType>;
  source?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
};

export type PoiPageResolvers<ContextType = Context, ParentType extends ResolversParentTypes['PoiPage'] = ResolversParentTypes['PoiPage']> = {
  pagination?: Resolver<ResolversTypes['Pagination'], ParentType, ContextType>;
  pois?: Resolver<Array<ResolversTypes['Poi']>, ParentType, ContextType>;
};

export type PoiPlaceResolvers<ContextType = Context, ParentType extends ResolversParentTypes['PoiPlace'] = ResolversParentTypes['PoiPlace']> = {
  coord?: Resolver<ResolversTypes['Coord'], ParentType, ContextType>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  label?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  name?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type ProductResolvers<ContextType = Context, ParentType extends ResolversParentTypes['Product'] = ResolversParentTypes['Product']> = {
  assets?: Resolver<Array<ResolversTypes['Asset']>, ParentType, ContextType>;
  createdAt?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
  customFields?: Resolver<Maybe<ResolversTypes['ProductCustomFields']>, ParentType, ContextType>;
  description?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  name?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  slug?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  translations?: Resolver<Array<ResolversTypes['ProductTranslation']>, ParentType, ContextType>;
  variants?: Resolver<Array<ResolversTypes['ProductVariant']>, ParentType, ContextType>;
};

export type ProductActivationResolvers<ContextType = Context, ParentType extends ResolversParentTypes['ProductActivation'] = ResolversParentTypes['ProductActivation']> = {
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
};

export type ProductCustomFieldsResolvers<ContextType = Context, ParentType extends ResolversParentTypes['ProductCustomFields'] = ResolversParentTypes['ProductCustomFields']> = {
  additionalInfos?: Resolver<Maybe<ResolversTypes['JSON']>, ParentType, ContextType>;
  ageFrom?: Resolver<Maybe<ResolversTypes['Int']>, ParentType, ContextType>;
  ageUntil?: Resolver<Maybe<ResolversTypes['Int']>, ParentType, ContextType>;
  autoActivation?: Resolver<Maybe<ResolversTypes['Boolean']>, ParentType, ContextType>;
  conditions?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  groupQuantity?: Resolver<Maybe<ResolversTypes['Int']>, ParentType, ContextType>;
  maxPassengers?: Resolver<Maybe<ResolversTypes['Int']>, ParentType, ContextType>;
  maxQuantity?: Resolver<Maybe<ResolversTypes['Int']>, ParentType, ContextType>;
  minPassengers?: Resolver<Maybe<ResolversTypes['Int']>, ParentType, ContextType>;
  paymentCards?: Resolver<Maybe<Array<ResolversTypes['String']>>, ParentType, ContextType>;
  paymentTypes?: Resolver<Maybe<Array<ResolversTypes['String']>>, ParentType, ContextType>;
  phone?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  phoneCode?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  profiles?: Resolver<Maybe<Array<ResolversTypes['ID']>>, ParentType, ContextType>;
  quantityAsPassengers?: Resolver<Maybe<ResolversTypes['Boolean']>, ParentType, ContextType>;
  service?: Resolver<Maybe<ResolversTypes['ID']>, ParentType, ContextType>;
  type?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
};

export type ProductListResolvers<ContextType = Context, ParentType extends ResolversParentTypes['ProductList'] = ResolversParentTypes['ProductList']> = {
  items?: Resolver<Array<ResolversTypes['Product']>, ParentType, ContextType>;
  totalItems?: Resolver<ResolversTypes['Int'], ParentType, ContextType>;
};

export type ProductTranslationResolvers<ContextType = Context, ParentType extends ResolversParentTypes['ProductTranslation'] = ResolversParentTypes['ProductTranslation']> = {
  description?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  languageCode?: Resolver<ResolversTypes['LanguageCode'], ParentType, ContextType>;
  name?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  slug?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
};

export type ProductVariantResolvers<ContextType = Context, ParentType extends ResolversParentTypes['ProductVariant'] = ResolversParentTypes['ProductVariant']> = {
  assets?: Resolver<Array<ResolversTypes['Asset']>, ParentType, ContextType>;
  currencyCode?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  customFields?: Resolver<Maybe<ResolversTypes['ProductVariantCustomFields']>, ParentType, ContextType>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  name?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  price?: Resolver<ResolversTypes['Int'], ParentType, ContextType>;
  priceWithTax?: Resolver<ResolversTypes['Int'], ParentType, ContextType>;
  product?: Resolver<ResolversTypes['Product'], ParentType, ContextType>;
  productId?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  sku?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  translations?: Resolver<Array<ResolversTypes['ProductVariantTranslation']>, ParentType, ContextType>;
};

export type ProductVariantCustomFieldsResolvers<ContextType = Context, ParentType extends ResolversParentTypes['ProductVariantCustomFields'] = ResolversParentTypes['ProductVariantCustomFields']> = {
  dateFrom?: Resolver<Maybe<ResolversTypes['DateTimeOffset']>, ParentType, ContextType>;
  dateUntil?: Resolver<Maybe<ResolversTypes['DateTimeOffset']>, ParentType, ContextType>;
  externalId?: Resolver<Maybe<ResolversTypes['ID']>, ParentType, ContextType>;
  position?: Resolver<Maybe<ResolversTypes['Int']>, ParentType, ContextType>;
  publicationDateFrom?: Resolver<Maybe<ResolversTypes['DateTimeOffset']>, ParentType, ContextType>;
  publicationDateUntil?: Resolver<Maybe<ResolversTypes['DateTimeOffset']>, ParentType, ContextType>;
};

export type ProductVariantListResolvers<ContextType = Context, ParentType extends ResolversParentTypes['ProductVariantList'] = ResolversParentTypes['ProductVariantList']> = {
  items?: Resolver<Array<ResolversTypes['ProductVariant']>, ParentType, ContextType>;
  totalItems?: Resolver<ResolversTypes['Int'], ParentType, ContextType>;
};

export type ProductVariantTranslationResolvers<ContextType = Context, ParentType extends ResolversParentTypes['ProductVariantTranslation'] = ResolversParentTypes['ProductVariantTranslation']> = {
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  languageCode?: Resolver<ResolversTypes['LanguageCode'], ParentType, ContextType>;
  name?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
};

export type ProfileResolvers<ContextType = Context, ParentType extends ResolversParentTypes['Profile'] = ResolversParentTypes['Profile']> = {
  createdAt?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
  expirationDate?: Resolver<Maybe<ResolversTypes['DateTimeOffset']>, ParentType, ContextType>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  name?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  updatedAt?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
};

export type PromotionResolvers<ContextType = Context, ParentType extends ResolversParentTypes['Promotion'] = ResolversParentTypes['Promotion']> = {
  couponCode?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  createdAt?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
  enabled?: Resolver<ResolversTypes['Boolean'], ParentType, ContextType>;
  endsAt?: Resolver<Maybe<ResolversTypes['DateTimeOffset']>, ParentType, ContextType>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
};

export type PtDateTimeResolvers<ContextType = Context, ParentType extends ResolversParentTypes['PtDateTime'] = ResolversParentTypes['PtDateTime']> = {
  arrival?: Resolver<ResolversTypes['Schedule'], ParentType, ContextType>;
  departure?: Resolver<ResolversTypes['Schedule'], ParentType, ContextType>;
};

export type PublicTransportResolvers<ContextType = Context, ParentType extends ResolversParentTypes['PublicTransport'] = ResolversParentTypes['PublicTransport']> = {
  name?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  passengers?: Resolver<ResolversTypes['Int'], ParentType, ContextType>;
  translations?: Resolver<Array<ResolversTypes['PublicTransportTranslation']>, ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type PublicTransportSectionResolvers<ContextType = Context, ParentType extends ResolversParentTypes['PublicTransportSection'] = ResolversParentTypes['PublicTransportSection']> = {
  alerts?: Resolver<Maybe<Array<ResolversTypes['SectionAlert']>>, ParentType, ContextType>;
  arrivalDateTime?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
  code?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  color?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  commercialMode?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  departureDateTime?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
  direction?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  duration?: Resolver<ResolversTypes['Int'], ParentType, ContextType>;
  from?: Resolver<ResolversTypes['Place'], ParentType, ContextType>;
  geojson?: Resolver<Maybe<ResolversTypes['LineString']>, ParentType, ContextType>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  label?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  navigationSteps?: Resolver<Maybe<Array<ResolversTypes['NavigationStep']>>, ParentType, ContextType>;
  routeId?: Resolver<Maybe<ResolversTypes['ID']>, ParentType, ContextType>;
  stopDateTimes?: Resolver<Maybe<Array<ResolversTypes['SectionStop']>>, ParentType, ContextType>;
  textColor?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  to?: Resolver<ResolversTypes['Place'], ParentType, ContextType>;
  transferType?: Resolver<ResolversTypes['TransferType'], ParentType, ContextType>;
  type?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type PublicTransportTranslationResolvers<ContextType = Context, ParentType extends ResolversParentTypes['PublicTransportTranslation'] = ResolversParentTypes['PublicTransportTranslation']> = {
  languageCode?: Resolver<ResolversTypes['LanguageCode'], ParentType, ContextType>;
  name?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
};

export type QrCodeConfigResolvers<ContextType = Context, ParentType extends ResolversParentTypes['QrCodeConfig'] = ResolversParentTypes['QrCodeConfig']> = {
  createdAt?: Resolver<Maybe<ResolversTypes['DateTimeOffset']>, ParentType, ContextType>;
  generator?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  regex?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  service?: Resolver<Maybe<ResolversTypes['ID']>, ParentType, ContextType>;
  updatedAt?: Resolver<Maybe<ResolversTypes['DateTimeOffset']>, ParentType, ContextType>;
};

export type QuenvoAccountResolvers<ContextType = Context, ParentType extends ResolversParentTypes['QuenvoAccount'] = ResolversParentTypes['QuenvoAccount']> = {
  user?: Resolver<ResolversTypes['User'], ParentType, ContextType>;
};

export type QueryResolvers<ContextType = Context, ParentType extends ResolversParentTypes['Query'] = ResolversParentTypes['Query']> = {
  canDeleteAttribute?: Resolver<ResolversTypes['AttributeDeletionPermission'], ParentType, ContextType, RequireFields<QueryCanDeleteAttributeArgs, 'attribute' | 'userId'>>;
  canDeleteUserAddress?: Resolver<ResolversTypes['AddressDeletionPermission'], ParentType, ContextType, RequireFields<QueryCanDeleteUserAddressArgs, 'id' | 'userId'>>;
  chargingLocationDetail?: Resolver<Maybe<ResolversTypes['ChargingLocation']>, ParentType, ContextType, RequireFields<QueryChargingLocationDetailArgs, 'id'>>;
  client?: Resolver<Maybe<ResolversTypes['Client']>, ParentType, ContextType, RequireFields<QueryClientArgs, 'id'>>;
  community?: Resolver<Maybe<ResolversTypes['Community']>, ParentType, ContextType, RequireFields<QueryCommunityArgs, 'communityId' | 'network'>>;
  getConduentFares?: Resolver<Maybe<Array<ResolversTypes['SectionFare']>>, ParentType, ContextType, RequireFields<QueryGetConduentFaresArgs, 'requestId'>>;
  getConduentFaresRequestId?: Resolver<ResolversTypes['FaresRequest'], ParentType, ContextType, RequireFields<QueryGetConduentFaresRequestIdArgs, 'customerId' | 'journey' | 'shopId'>>;
  itineraryCalculator?: Resolver<ResolversTypes['ItineraryCalculator'], ParentType, ContextType, RequireFields<QueryItineraryCalculatorArgs, 'from' | 'to'>>;
  me?: Resolver<Maybe<ResolversTypes['User']>, ParentType, ContextType>;
  network?: Resolver<Maybe<ResolversTypes['Network']>, ParentType, ContextType, RequireFields<QueryNetworkArgs, 'id'>>;
  networks?: Resolver<ResolversTypes['NetworkPage'], ParentType, ContextType, Partial<QueryNetworksArgs>>;
  order?: Resolver<Maybe<ResolversTypes['Order']>, ParentType, ContextType, RequireFields<QueryOrderArgs, 'id'>>;
  paymentCardConfig?: Resolver<Maybe<ResolversTypes['PaymentCardConfig']>, ParentType, ContextType, RequireFields<QueryPaymentCardConfigArgs, 'shopId'>>;
  routePlanner?: Resolver<ResolversTypes['RoutePlanner'], ParentType, ContextType, RequireFields<QueryRoutePlannerArgs, 'from' | 'to'>>;
  shop?: Resolver<Maybe<ResolversTypes['Shop']>, ParentType, ContextType, Partial<QueryShopArgs>>;
  user?: Resolver<Maybe<ResolversTypes['User']>, ParentType, ContextType, RequireFields<QueryUserArgs, 'userId'>>;
  userByEmail?: Resolver<Maybe<ResolversTypes['User']>, ParentType, ContextType, RequireFields<QueryUserByEmailArgs, 'email'>>;
  userCheck?: Resolver<Maybe<ResolversTypes['UserCheck']>, ParentType, ContextType, RequireFields<QueryUserCheckArgs, 'userEmail'>>;
};

export type RegionResolvers<ContextType = Context, ParentType extends ResolversParentTypes['Region'] = ResolversParentTypes['Region']> = {
  center?: Resolver<ResolversTypes['Coord'], ParentType, ContextType>;
  level?: Resolver<Maybe<ResolversTypes['RegionLevel']>, ParentType, ContextType>;
  timezone?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
};

export type RegionLevelResolvers<ContextType = Context, ParentType extends ResolversParentTypes['RegionLevel'] = ResolversParentTypes['RegionLevel']> = {
  name?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
};

export type RegistrationResolvers<ContextType = Context, ParentType extends ResolversParentTypes['Registration'] = ResolversParentTypes['Registration']> = {
  message?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  status?: Resolver<ResolversTypes['RegisterUserStatus'], ParentType, ContextType>;
};

export type RequiredCertificationAttributeResolvers<ContextType = Context, ParentType extends ResolversParentTypes['RequiredCertificationAttribute'] = ResolversParentTypes['RequiredCertificationAttribute']> = {
  attribute?: Resolver<ResolversTypes['CertificationAttribute'], ParentType, ContextType>;
};

export type RequiredDocumentTypeResolvers<ContextType = Context, ParentType extends ResolversParentTypes['RequiredDocumentType'] = ResolversParentTypes['RequiredDocumentType']> = {
  config?: Resolver<ResolversTypes['DocumentConfig'], ParentType, ContextType>;
  type?: Resolver<ResolversTypes['DocumentType'], ParentType, ContextType>;
};

export type RideSharingSectionResolvers<ContextType = Context, ParentType extends ResolversParentTypes['RideSharingSection'] = ResolversParentTypes['RideSharingSection']> = {
  alerts?: Resolver<Maybe<Array<ResolversTypes['SectionAlert']>>, ParentType, ContextType>;
  arrivalDateTime?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
  departureDateTime?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
  duration?: Resolver<ResolversTypes['Int'], ParentType, ContextType>;
  from?: Resolver<ResolversTypes['Place'], ParentType, ContextType>;
  geojson?: Resolver<Maybe<ResolversTypes['LineString']>, ParentType, ContextType>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  navigationSteps?: Resolver<Maybe<Array<ResolversTypes['NavigationStep']>>, ParentType, ContextType>;
  to?: Resolver<ResolversTypes['Place'], ParentType, ContextType>;
  transferType?: Resolver<ResolversTypes['TransferType'], ParentType, ContextType>;
  type?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type RouteResolvers<ContextType = Context, ParentType extends ResolversParentTypes['Route'] = ResolversParentTypes['Route']> = {
  direction?: Resolver<ResolversTypes['StopArea'], ParentType, ContextType>;
  directionType?: Resolver<Maybe<ResolversTypes['DirectionType']>, ParentType, ContextType>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  isFrequence?: Resolver<Maybe<ResolversTypes['Boolean']>, ParentType, ContextType>;
  line?: Resolver<ResolversTypes['Line'], ParentType, ContextType>;
  name?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
};

export type RoutePlannerResolvers<ContextType = Context, ParentType extends ResolversParentTypes['RoutePlanner'] = ResolversParentTypes['RoutePlanner']> = {
  fluo?: Resolver<Maybe<ResolversTypes['JourneysOutput']>, ParentType, ContextType, RequireFields<RoutePlannerFluoArgs, 'algorithmType' | 'allowBss' | 'datetime' | 'datetimeRepresents'>>;
  navitia?: Resolver<Maybe<ResolversTypes['JourneysOutput']>, ParentType, ContextType, RequireFields<RoutePlannerNavitiaArgs, 'algorithmType' | 'allowBss' | 'datetime' | 'datetimeRepresents'>>;
};

export type RouteScheduleResolvers<ContextType = Context, ParentType extends ResolversParentTypes['RouteSchedule'] = ResolversParentTypes['RouteSchedule']> = {
  direction?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  geojson?: Resolver<Maybe<ResolversTypes['MultiLineString']>, ParentType, ContextType>;
  stopSchedules?: Resolver<Array<ResolversTypes['StopSchedule']>, ParentType, ContextType>;
  trips?: Resolver<Array<ResolversTypes['Trip']>, ParentType, ContextType>;
};

export type RouteScheduleListResolvers<ContextType = Context, ParentType extends ResolversParentTypes['RouteScheduleList'] = ResolversParentTypes['RouteScheduleList']> = {
  routeSchedules?: Resolver<Array<ResolversTypes['RouteSchedule']>, ParentType, ContextType>;
};

export type ScheduleResolvers<ContextType = Context, ParentType extends ResolversParentTypes['Schedule'] = ResolversParentTypes['Schedule']> = {
  baseDateTime?: Resolver<Maybe<ResolversTypes['DateTimeOffset']>, ParentType, ContextType>;
  dataFreshness?: Resolver<ResolversTypes['DataFreshness'], ParentType, ContextType>;
  rtDateTime?: Resolver<Maybe<ResolversTypes['DateTimeOffset']>, ParentType, ContextType>;
};

export type SectionResolvers<ContextType = Context, ParentType extends ResolversParentTypes['Section'] = ResolversParentTypes['Section']> = {
  __resolveType: TypeResolveFn<'AlightingSection' | 'BoardingSection' | 'BssPutBackSection' | 'BssRentSection' | 'CrowFlySection' | 'LandingSection' | 'OnDemandTransportSection' | 'ParkSection' | 'PublicTransportSection' | 'RideSharingSection' | 'StayInSection' | 'StreetNetworkSection' | 'TransferSection' | 'WaitingSection', ParentType, ContextType>;
};

export type SectionAlertResolvers<ContextType = Context, ParentType extends ResolversParentTypes['SectionAlert'] = ResolversParentTypes['SectionAlert']> = {
  alertDescriptionText?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  alertHeaderText?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  alertUrl?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  effectiveEndDate?: Resolver<Maybe<ResolversTypes['DateTimeOffset']>, ParentType, ContextType>;
  effectiveStartDate?: Resolver<Maybe<ResolversTypes['DateTimeOffset']>, ParentType, ContextType>;
};

export type SectionFareResolvers<ContextType = Context, ParentType extends ResolversParentTypes['SectionFare'] = ResolversParentTypes['SectionFare']> = {
  productVariants?: Resolver<Array<ResolversTypes['ProductVariant']>, ParentType, ContextType>;
  sectionId?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
};

export type SectionStopResolvers<ContextType = Context, ParentType extends ResolversParentTypes['SectionStop'] = ResolversParentTypes['SectionStop']> = {
  stopPoint?: Resolver<ResolversTypes['StopPoint'], ParentType, ContextType>;
};

export type ServiceResolvers<ContextType = Context, ParentType extends ResolversParentTypes['Service'] = ResolversParentTypes['Service']> = {
  agreements?: Resolver<Array<ResolversTypes['Agreement']>, ParentType, ContextType>;
  autoSubscription?: Resolver<Maybe<ResolversTypes['Boolean']>, ParentType, ContextType>;
  category?: Resolver<ResolversTypes['ServiceCategory'], ParentType, ContextType>;
  consumptions?: Resolver<ResolversTypes['ConsumptionPage'], ParentType, ContextType, Partial<ServiceConsumptionsArgs>>;
  enabled?: Resolver<ResolversTypes['Boolean'], ParentType, ContextType>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  name?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  position?: Resolver<Maybe<ResolversTypes['Int']>, ParentType, ContextType>;
  qrCodeConfig?: Resolver<Maybe<ResolversTypes['QrCodeConfig']>, ParentType, ContextType>;
  requiredCertificationAttributes?: Resolver<Array<ResolversTypes['RequiredCertificationAttribute']>, ParentType, ContextType>;
  requiredDocumentTypes?: Resolver<Maybe<Array<ResolversTypes['RequiredDocumentType']>>, ParentType, ContextType>;
  shops?: Resolver<Array<ResolversTypes['Shop']>, ParentType, ContextType>;
  state?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  type?: Resolver<Maybe<ResolversTypes['ServiceType']>, ParentType, ContextType>;
};

export type ServiceSubscriptionResolvers<ContextType = Context, ParentType extends ResolversParentTypes['ServiceSubscription'] = ResolversParentTypes['ServiceSubscription']> = {
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  network?: Resolver<ResolversTypes['Network'], ParentType, ContextType>;
  service?: Resolver<ResolversTypes['Service'], ParentType, ContextType>;
  state?: Resolver<ResolversTypes['ServiceSubscriptionState'], ParentType, ContextType>;
};

export type ShopResolvers<ContextType = Context, ParentType extends ResolversParentTypes['Shop'] = ResolversParentTypes['Shop']> = {
  activeOrder?: Resolver<Maybe<ResolversTypes['Order']>, ParentType, ContextType>;
  collections?: Resolver<ResolversTypes['CollectionList'], ParentType, ContextType, Partial<ShopCollectionsArgs>>;
  customFields?: Resolver<Maybe<ResolversTypes['ShopCustomFields']>, ParentType, ContextType>;
  fares?: Resolver<Maybe<ResolversTypes['FareList']>, ParentType, ContextType, Partial<ShopFaresArgs>>;
  faresDestinations?: Resolver<Array<ResolversTypes['String']>, ParentType, ContextType, Partial<ShopFaresDestinationsArgs>>;
  faresOrigins?: Resolver<Array<ResolversTypes['String']>, ParentType, ContextType, Partial<ShopFaresOriginsArgs>>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  paymentMethods?: Resolver<ResolversTypes['PaymentMethodList'], ParentType, ContextType>;
  product?: Resolver<Maybe<ResolversTypes['Product']>, ParentType, ContextType, Partial<ShopProductArgs>>;
  productVariants?: Resolver<ResolversTypes['ProductVariantList'], ParentType, ContextType, Partial<ShopProductVariantsArgs>>;
  products?: Resolver<ResolversTypes['ProductList'], ParentType, ContextType, Partial<ShopProductsArgs>>;
};

export type ShopAccountResolvers<ContextType = Context, ParentType extends ResolversParentTypes['ShopAccount'] = ResolversParentTypes['ShopAccount']> = {
  currencyCode?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
};

export type ShopCustomFieldsResolvers<ContextType = Context, ParentType extends ResolversParentTypes['ShopCustomFields'] = ResolversParentTypes['ShopCustomFields']> = {
  cappedServiceFees?: Resolver<Maybe<ResolversTypes['Int']>, ParentType, ContextType>;
};

export type ShopOrderResolvers<ContextType = Context, ParentType extends ResolversParentTypes['ShopOrder'] = ResolversParentTypes['ShopOrder']> = {
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  order?: Resolver<Maybe<ResolversTypes['Order']>, ParentType, ContextType>;
  shop?: Resolver<ResolversTypes['Shop'], ParentType, ContextType>;
};

export type SimplifiedMemberResolvers<ContextType = Context, ParentType extends ResolversParentTypes['SimplifiedMember'] = ResolversParentTypes['SimplifiedMember']> = {
  firstName?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  lastName?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  role?: Resolver<ResolversTypes['CommunityRole'], ParentType, ContextType>;
  userId?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type StatesResolvers<ContextType = Context, ParentType extends ResolversParentTypes['States'] = ResolversParentTypes['States']> = {
  accountState?: Resolver<ResolversTypes['AccountStateEnum'], ParentType, ContextType>;
  activityState?: Resolver<ResolversTypes['ActivityStateEnum'], ParentType, ContextType>;
  closedState?: Resolver<ResolversTypes['ClosedStateEnum'], ParentType, ContextType>;
  userState?: Resolver<ResolversTypes['UserStateEnum'], ParentType, ContextType>;
};

export type StayInSectionResolvers<ContextType = Context, ParentType extends ResolversParentTypes['StayInSection'] = ResolversParentTypes['StayInSection']> = {
  alerts?: Resolver<Maybe<Array<ResolversTypes['SectionAlert']>>, ParentType, ContextType>;
  arrivalDateTime?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
  departureDateTime?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
  duration?: Resolver<ResolversTypes['Int'], ParentType, ContextType>;
  from?: Resolver<ResolversTypes['Place'], ParentType, ContextType>;
  geojson?: Resolver<Maybe<ResolversTypes['LineString']>, ParentType, ContextType>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  navigationSteps?: Resolver<Maybe<Array<ResolversTypes['NavigationStep']>>, ParentType, ContextType>;
  to?: Resolver<ResolversTypes['Place'], ParentType, ContextType>;
  transferType?: Resolver<ResolversTypes['TransferType'], ParentType, ContextType>;
  type?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type StopAreaResolvers<ContextType = Context, ParentType extends ResolversParentTypes['StopArea'] = ResolversParentTypes['StopArea']> = {
  arrivals?: Resolver<Array<ResolversTypes['Arrival']>, ParentType, ContextType, Partial<StopAreaArrivalsArgs>>;
  coord?: Resolver<ResolversTypes['Coord'], ParentType, ContextType>;
  departures?: Resolver<Array<ResolversTypes['Departure']>, ParentType, ContextType, Partial<StopAreaDeparturesArgs>>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  label?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  lines?: Resolver<Array<ResolversTypes['Line']>, ParentType, ContextType>;
  name?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  stopPoints?: Resolver<Array<ResolversTypes['StopPoint']>, ParentType, ContextType, Partial<StopAreaStopPointsArgs>>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type StopAreaPageResolvers<ContextType = Context, ParentType extends ResolversParentTypes['StopAreaPage'] = ResolversParentTypes['StopAreaPage']> = {
  pagination?: Resolver<ResolversTypes['Pagination'], ParentType, ContextType>;
  stopAreas?: Resolver<Array<ResolversTypes['StopArea']>, ParentType, ContextType>;
};

export type StopPointResolvers<ContextType = Context, ParentType extends ResolversParentTypes['StopPoint'] = ResolversParentTypes['StopPoint']> = {
  administrativeRegions?: Resolver<Array<ResolversTypes['AdministrativeRegion']>, ParentType, ContextType>;
  coord?: Resolver<ResolversTypes['Coord'], ParentType, ContextType>;
  equipments?: Resolver<Array<ResolversTypes['Equipment']>, ParentType, ContextType>;
  fareZone?: Resolver<Maybe<ResolversTypes['FareZone']>, ParentType, ContextType>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  label?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  name?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  stopArea?: Resolver<ResolversTypes['StopArea'], ParentType, ContextType>;
  wheelchairBoarding?: Resolver<Maybe<ResolversTypes['Boolean']>, ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type StopPointPageResolvers<ContextType = Context, ParentType extends ResolversParentTypes['StopPointPage'] = ResolversParentTypes['StopPointPage']> = {
  pagination?: Resolver<ResolversTypes['Pagination'], ParentType, ContextType>;
  stops?: Resolver<Array<ResolversTypes['StopPoint']>, ParentType, ContextType>;
};

export type StopScheduleResolvers<ContextType = Context, ParentType extends ResolversParentTypes['StopSchedule'] = ResolversParentTypes['StopSchedule']> = {
  dateTimes?: Resolver<Array<ResolversTypes['PtDateTime']>, ParentType, ContextType>;
  stopPoint?: Resolver<ResolversTypes['StopPoint'], ParentType, ContextType>;
};

export type StreetNetworkSectionResolvers<ContextType = Context, ParentType extends ResolversParentTypes['StreetNetworkSection'] = ResolversParentTypes['StreetNetworkSection']> = {
  alerts?: Resolver<Maybe<Array<ResolversTypes['SectionAlert']>>, ParentType, ContextType>;
  arrivalDateTime?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
  departureDateTime?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
  duration?: Resolver<ResolversTypes['Int'], ParentType, ContextType>;
  from?: Resolver<ResolversTypes['Place'], ParentType, ContextType>;
  geojson?: Resolver<Maybe<ResolversTypes['LineString']>, ParentType, ContextType>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  navigationSteps?: Resolver<Maybe<Array<ResolversTypes['NavigationStep']>>, ParentType, ContextType>;
  to?: Resolver<ResolversTypes['Place'], ParentType, ContextType>;
  transferType?: Resolver<ResolversTypes['TransferType'], ParentType, ContextType>;
  type?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type StripeSetupIntentResolvers<ContextType = Context, ParentType extends ResolversParentTypes['StripeSetupIntent'] = ResolversParentTypes['StripeSetupIntent']> = {
  clientSecret?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
};

export type TagResolvers<ContextType = Context, ParentType extends ResolversParentTypes['Tag'] = ResolversParentTypes['Tag']> = {
  createdAt?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
  key?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  service?: Resolver<ResolversTypes['Service'], ParentType, ContextType>;
  userId?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  value?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
};

export type TemplateTextResolvers<ContextType = Context, ParentType extends ResolversParentTypes['TemplateText'] = ResolversParentTypes['TemplateText']> = {
  text?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  vars?: Resolver<Array<ResolversTypes['TemplateVariable']>, ParentType, ContextType>;
};

export type TemplateVariableResolvers<ContextType = Context, ParentType extends ResolversParentTypes['TemplateVariable'] = ResolversParentTypes['TemplateVariable']> = {
  key?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  value?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
};

export type TicketResolvers<ContextType = Context, ParentType extends ResolversParentTypes['Ticket'] = ResolversParentTypes['Ticket']> = {
  ageCanValidUntil?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  ageFrom?: Resolver<Maybe<ResolversTypes['Int']>, ParentType, ContextType>;
  ageUntil?: Resolver<Maybe<ResolversTypes['Int']>, ParentType, ContextType>;
  allowTransfer?: Resolver<ResolversTypes['Boolean'], ParentType, ContextType>;
  antiPassback?: Resolver<Maybe<ResolversTypes['Int']>, ParentType, ContextType>;
  autoValidation?: Resolver<ResolversTypes['Boolean'], ParentType, ContextType>;
  completeOrderLine?: Resolver<Maybe<ResolversTypes['CompleteOrderLine']>, ParentType, ContextType>;
  createdAt?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
  dateFrom?: Resolver<Maybe<ResolversTypes['DateTimeOffset']>, ParentType, ContextType>;
  dateUntil?: Resolver<Maybe<ResolversTypes['DateTimeOffset']>, ParentType, ContextType>;
  description?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  destination?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  deviceId?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  enabled?: Resolver<ResolversTypes['Boolean'], ParentType, ContextType>;
  firstValidation?: Resolver<Maybe<ResolversTypes['Validation']>, ParentType, ContextType>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  isPhotoRequired?: Resolver<Maybe<ResolversTypes['IsPhotoRequiredEnum']>, ParentType, ContextType>;
  language?: Resolver<Maybe<ResolversTypes['LanguageCode']>, ParentType, ContextType>;
  lastValidValidation?: Resolver<Maybe<ResolversTypes['Validation']>, ParentType, ContextType>;
  lastValidationStatus?: Resolver<Maybe<ResolversTypes['Validation']>, ParentType, ContextType>;
  maxPassengers?: Resolver<ResolversTypes['Int'], ParentType, ContextType>;
  maxValidationDelay?: Resolver<ResolversTypes['Int'], ParentType, ContextType>;
  maxValidations?: Resolver<ResolversTypes['Int'], ParentType, ContextType>;
  minPassengers?: Resolver<ResolversTypes['Int'], ParentType, ContextType>;
  name?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  nbValidations?: Resolver<ResolversTypes['Int'], ParentType, ContextType>;
  origin?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  passengers?: Resolver<Array<ResolversTypes['Passenger']>, ParentType, ContextType>;
  profiles?: Resolver<Array<ResolversTypes['ID']>, ParentType, ContextType>;
  ready?: Resolver<ResolversTypes['Boolean'], ParentType, ContextType>;
  service?: Resolver<ResolversTypes['Service'], ParentType, ContextType>;
  signature?: Resolver<Maybe<ResolversTypes['TicketSignature']>, ParentType, ContextType>;
  ticketOrderLine?: Resolver<Maybe<ResolversTypes['TicketOrderLine']>, ParentType, ContextType>;
  transfers?: Resolver<Array<ResolversTypes['Transfer']>, ParentType, ContextType>;
  translations?: Resolver<Array<ResolversTypes['TicketTranslation']>, ParentType, ContextType>;
  userId?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  validationDuration?: Resolver<ResolversTypes['Int'], ParentType, ContextType>;
  validations?: Resolver<ResolversTypes['ValidationList'], ParentType, ContextType>;
};

export type TicketOrderLineResolvers<ContextType = Context, ParentType extends ResolversParentTypes['TicketOrderLine'] = ResolversParentTypes['TicketOrderLine']> = {
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  order?: Resolver<ResolversTypes['Order'], ParentType, ContextType>;
  paymentScheduler?: Resolver<Maybe<ResolversTypes['PaymentScheduler']>, ParentType, ContextType>;
  productVariant?: Resolver<Maybe<ResolversTypes['ProductVariant']>, ParentType, ContextType>;
};

export type TicketPageResolvers<ContextType = Context, ParentType extends ResolversParentTypes['TicketPage'] = ResolversParentTypes['TicketPage']> = {
  pagination?: Resolver<ResolversTypes['Pagination'], ParentType, ContextType>;
  tickets?: Resolver<Maybe<Array<ResolversTypes['Ticket']>>, ParentType, ContextType>;
};

export type TicketSignatureResolvers<ContextType = Context, ParentType extends ResolversParentTypes['TicketSignature'] = ResolversParentTypes['TicketSignature']> = {
  keyId?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  signature?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
};

export type TicketTranslationResolvers<ContextType = Context, ParentType extends ResolversParentTypes['TicketTranslation'] = ResolversParentTypes['TicketTranslation']> = {
  description?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  languageCode?: Resolver<ResolversTypes['LanguageCode'], ParentType, ContextType>;
  name?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
};

export type TransferResolvers<ContextType = Context, ParentType extends ResolversParentTypes['Transfer'] = ResolversParentTypes['Transfer']> = {
  createdAt?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
  fromUser?: Resolver<ResolversTypes['User'], ParentType, ContextType>;
  histories?: Resolver<ResolversTypes['TransferHistory'], ParentType, ContextType>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  state?: Resolver<ResolversTypes['TransferState'], ParentType, ContextType>;
  ticket?: Resolver<ResolversTypes['Ticket'], ParentType, ContextType>;
  toUser?: Resolver<Maybe<ResolversTypes['User']>, ParentType, ContextType>;
};

export type TransferEventResolvers<ContextType = Context, ParentType extends ResolversParentTypes['TransferEvent'] = ResolversParentTypes['TransferEvent']> = {
  content?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  description?: Resolver<Maybe<ResolversTypes['TemplateText']>, ParentType, ContextType>;
  headline?: Resolver<Maybe<ResolversTypes['TemplateText']>, ParentType, ContextType>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  title?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  type?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
};

export type TransferHistoryResolvers<ContextType = Context, ParentType extends ResolversParentTypes['TransferHistory'] = ResolversParentTypes['TransferHistory']> = {
  histories?: Resolver<Array<ResolversTypes['TransferEvent']>, ParentType, ContextType>;
};

export type TransferPageResolvers<ContextType = Context, ParentType extends ResolversParentTypes['TransferPage'] = ResolversParentTypes['TransferPage']> = {
  pagination?: Resolver<ResolversTypes['Pagination'], ParentType, ContextType>;
  transfers?: Resolver<Array<ResolversTypes['Transfer']>, ParentType, ContextType>;
};

export type TransferSectionResolvers<ContextType = Context, ParentType extends ResolversParentTypes['TransferSection'] = ResolversParentTypes['TransferSection']> = {
  alerts?: Resolver<Maybe<Array<ResolversTypes['SectionAlert']>>, ParentType, ContextType>;
  arrivalDateTime?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
  departureDateTime?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
  duration?: Resolver<ResolversTypes['Int'], ParentType, ContextType>;
  from?: Resolver<ResolversTypes['Place'], ParentType, ContextType>;
  geojson?: Resolver<Maybe<ResolversTypes['LineString']>, ParentType, ContextType>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  navigationSteps?: Resolver<Maybe<Array<ResolversTypes['NavigationStep']>>, ParentType, ContextType>;
  to?: Resolver<ResolversTypes['Place'], ParentType, ContextType>;
  transferType?: Resolver<ResolversTypes['TransferType'], ParentType, ContextType>;
  type?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type TransportInfoResolvers<ContextType = Context, ParentType extends ResolversParentTypes['TransportInfo'] = ResolversParentTypes['TransportInfo']> = {
  __resolveType: TypeResolveFn<'BikeSharing' | 'CarCharging' | 'CarSharing' | 'PublicTransport', ParentType, ContextType>;
};

export type TripResolvers<ContextType = Context, ParentType extends ResolversParentTypes['Trip'] = ResolversParentTypes['Trip']> = {
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  routeId?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  shapeId?: Resolver<Maybe<ResolversTypes['ID']>, ParentType, ContextType>;
  tripSchedules?: Resolver<Array<ResolversTypes['TripSchedule']>, ParentType, ContextType>;
};

export type TripScheduleResolvers<ContextType = Context, ParentType extends ResolversParentTypes['TripSchedule'] = ResolversParentTypes['TripSchedule']> = {
  dateTime?: Resolver<ResolversTypes['PtDateTime'], ParentType, ContextType>;
  stopId?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
};

export type TripShapeResolvers<ContextType = Context, ParentType extends ResolversParentTypes['TripShape'] = ResolversParentTypes['TripShape']> = {
  geojson?: Resolver<ResolversTypes['LineString'], ParentType, ContextType>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
};

export type UserResolvers<ContextType = Context, ParentType extends ResolversParentTypes['User'] = ResolversParentTypes['User']> = {
  addresses?: Resolver<Array<ResolversTypes['UserAddress']>, ParentType, ContextType>;
  attributes?: Resolver<ResolversTypes['UserAttributes'], ParentType, ContextType>;
  budget?: Resolver<Maybe<ResolversTypes['Budget']>, ParentType, ContextType, RequireFields<UserBudgetArgs, 'shop'>>;
  cards?: Resolver<ResolversTypes['CardList'], ParentType, ContextType, Partial<UserCardsArgs>>;
  certificationAttributes?: Resolver<Array<ResolversTypes['UserCertificationAttribute']>, ParentType, ContextType>;
  communities?: Resolver<Array<ResolversTypes['Community']>, ParentType, ContextType, RequireFields<UserCommunitiesArgs, 'network'>>;
  consents?: Resolver<Array<ResolversTypes['Consent']>, ParentType, ContextType, Partial<UserConsentsArgs>>;
  consumptions?: Resolver<ResolversTypes['ConsumptionPage'], ParentType, ContextType, Partial<UserConsumptionsArgs>>;
  debtInvoices?: Resolver<Array<ResolversTypes['Invoice']>, ParentType, ContextType, RequireFields<UserDebtInvoicesArgs, 'shop'>>;
  documents?: Resolver<Array<ResolversTypes['Document']>, ParentType, ContextType, Partial<UserDocumentsArgs>>;
  email?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  favorites?: Resolver<ResolversTypes['FavoritePage'], ParentType, ContextType, Partial<UserFavoritesArgs>>;
  firstName?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  infoTrafficSubscriptions?: Resolver<ResolversTypes['InfoTrafficSubscriptionList'], ParentType, ContextType, Partial<UserInfoTrafficSubscriptionsArgs>>;
  lastName?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  notifications?: Resolver<ResolversTypes['NotificationInbox'], ParentType, ContextType, Partial<UserNotificationsArgs>>;
  order?: Resolver<Maybe<ResolversTypes['Order']>, ParentType, ContextType, RequireFields<UserOrderArgs, 'id' | 'shopId'>>;
  orders?: Resolver<ResolversTypes['OrderPage'], ParentType, ContextType, RequireFields<UserOrdersArgs, 'input'>>;
  paymentCards?: Resolver<Array<ResolversTypes['PaymentCard']>, ParentType, ContextType, Partial<UserPaymentCardsArgs>>;
  profiles?: Resolver<Array<ResolversTypes['Profile']>, ParentType, ContextType, Partial<UserProfilesArgs>>;
  serviceSubscriptions?: Resolver<Array<ResolversTypes['ServiceSubscription']>, ParentType, ContextType, Partial<UserServiceSubscriptionsArgs>>;
  states?: Resolver<ResolversTypes['States'], ParentType, ContextType>;
  tags?: Resolver<Array<ResolversTypes['Tag']>, ParentType, ContextType, Partial<UserTagsArgs>>;
  tickets?: Resolver<ResolversTypes['TicketPage'], ParentType, ContextType, Partial<UserTicketsArgs>>;
  transfers?: Resolver<ResolversTypes['TransferPage'], ParentType, ContextType, Partial<UserTransfersArgs>>;
  userStates?: Resolver<Array<ResolversTypes['UserStates']>, ParentType, ContextType, Partial<UserUserStatesArgs>>;
  walletBalance?: Resolver<ResolversTypes['Int'], ParentType, ContextType, RequireFields<UserWalletBalanceArgs, 'search'>>;
  walletBalanceWithCurrency?: Resolver<ResolversTypes['WalletBalance'], ParentType, ContextType, RequireFields<UserWalletBalanceWithCurrencyArgs, 'search'>>;
  walletOperations?: Resolver<ResolversTypes['WalletOperationPage'], ParentType, ContextType, RequireFields<UserWalletOperationsArgs, 'search'>>;
};

export type UserActivityResolvers<ContextType = Context, ParentType extends ResolversParentTypes['UserActivity'] = ResolversParentTypes['UserActivity']> = {
  lastActivity?: Resolver<ResolversTypes['DateTime'], ParentType, ContextType>;
  lastAppVersion?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  lastOs?: Resolver<Maybe<ResolversTypes['DevicePlatform']>, ParentType, ContextType>;
  lastOsVersion?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  network?: Resolver<Maybe<ResolversTypes['ID']>, ParentType, ContextType>;
  shopState?: Resolver<Maybe<ResolversTypes['ShopUserState']>, ParentType, ContextType>;
  user?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  userState?: Resolver<Maybe<ResolversTypes['NetworkUserState']>, ParentType, ContextType>;
};

export type UserAddressResolvers<ContextType = Context, ParentType extends ResolversParentTypes['UserAddress'] = ResolversParentTypes['UserAddress']> = {
  associations?: Resolver<Array<ResolversTypes['AddressAssociation']>, ParentType, ContextType>;
  city?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  company?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  coordinates?: Resolver<Maybe<Array<ResolversTypes['Float']>>, ParentType, ContextType>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  state?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  street?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  streetLine2?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  zip?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
};

export type UserAttributesResolvers<ContextType = Context, ParentType extends ResolversParentTypes['UserAttributes'] = ResolversParentTypes['UserAttributes']> = {
  birthdate?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  gender?: Resolver<Maybe<ResolversTypes['Gender']>, ParentType, ContextType>;
  locale?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  phone?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  pictureStatus?: Resolver<Maybe<ResolversTypes['PictureStatus']>, ParentType, ContextType>;
  quenvoAccount?: Resolver<Maybe<ResolversTypes['Boolean']>, ParentType, ContextType>;
};

export type UserCertificationAttributeResolvers<ContextType = Context, ParentType extends ResolversParentTypes['UserCertificationAttribute'] = ResolversParentTypes['UserCertificationAttribute']> = {
  attribute?: Resolver<ResolversTypes['CertificationAttribute'], ParentType, ContextType>;
  level?: Resolver<ResolversTypes['CertificationLevelEnum'], ParentType, ContextType>;
};

export type UserCheckResolvers<ContextType = Context, ParentType extends ResolversParentTypes['UserCheck'] = ResolversParentTypes['UserCheck']> = {
  quenvoAccount?: Resolver<ResolversTypes['Boolean'], ParentType, ContextType>;
};

export type UserStatesResolvers<ContextType = Context, ParentType extends ResolversParentTypes['UserStates'] = ResolversParentTypes['UserStates']> = {
  shopState?: Resolver<ResolversTypes['ShopUserState'], ParentType, ContextType>;
  userState?: Resolver<ResolversTypes['NetworkUserState'], ParentType, ContextType>;
};

export type ValidationResolvers<ContextType = Context, ParentType extends ResolversParentTypes['Validation'] = ResolversParentTypes['Validation']> = {
  coordinates?: Resolver<Maybe<Array<ResolversTypes['Float']>>, ParentType, ContextType>;
  createdAt?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
  externalQrCode?: Resolver<Maybe<ResolversTypes['ExternalQrCode']>, ParentType, ContextType>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  passengers?: Resolver<Maybe<ResolversTypes['Int']>, ParentType, ContextType>;
  state?: Resolver<ResolversTypes['ValidationState'], ParentType, ContextType>;
  validUntil?: Resolver<Maybe<ResolversTypes['DateTimeOffset']>, ParentType, ContextType>;
};

export type ValidationListResolvers<ContextType = Context, ParentType extends ResolversParentTypes['ValidationList'] = ResolversParentTypes['ValidationList']> = {
  validations?: Resolver<Array<ResolversTypes['Validation']>, ParentType, ContextType>;
};

export type VehicleResolvers<ContextType = Context, ParentType extends ResolversParentTypes['Vehicle'] = ResolversParentTypes['Vehicle']> = {
  coord?: Resolver<Array<ResolversTypes['Float']>, ParentType, ContextType>;
  data?: Resolver<Maybe<ResolversTypes['DynamicDataUnionVehicle']>, ParentType, ContextType>;
  distance?: Resolver<Maybe<ResolversTypes['Float']>, ParentType, ContextType>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  service?: Resolver<Maybe<ResolversTypes['Service']>, ParentType, ContextType>;
  vehicleType?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
};

export type VehiclePageResolvers<ContextType = Context, ParentType extends ResolversParentTypes['VehiclePage'] = ResolversParentTypes['VehiclePage']> = {
  pagination?: Resolver<ResolversTypes['Pagination'], ParentType, ContextType>;
  vehicles?: Resolver<Array<ResolversTypes['Vehicle']>, ParentType, ContextType>;
};

export type WaitingSectionResolvers<ContextType = Context, ParentType extends ResolversParentTypes['WaitingSection'] = ResolversParentTypes['WaitingSection']> = {
  alerts?: Resolver<Maybe<Array<ResolversTypes['SectionAlert']>>, ParentType, ContextType>;
  arrivalDateTime?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
  departureDateTime?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
  duration?: Resolver<ResolversTypes['Int'], ParentType, ContextType>;
  from?: Resolver<Maybe<ResolversTypes['Place']>, ParentType, ContextType>;
  geojson?: Resolver<Maybe<ResolversTypes['LineString']>, ParentType, ContextType>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  navigationSteps?: Resolver<Maybe<Array<ResolversTypes['NavigationStep']>>, ParentType, ContextType>;
  to?: Resolver<Maybe<ResolversTypes['Place']>, ParentType, ContextType>;
  transferType?: Resolver<ResolversTypes['TransferType'], ParentType, ContextType>;
  type?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type WalletBalanceResolvers<ContextType = Context, ParentType extends ResolversParentTypes['WalletBalance'] = ResolversParentTypes['WalletBalance']> = {
  amount?: Resolver<ResolversTypes['Int'], ParentType, ContextType>;
  currencyCode?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
};

export type WalletOperationResolvers<ContextType = Context, ParentType extends ResolversParentTypes['WalletOperation'] = ResolversParentTypes['WalletOperation']> = {
  amount?: Resolver<ResolversTypes['Int'], ParentType, ContextType>;
  createdAt?: Resolver<ResolversTypes['DateTimeOffset'], ParentType, ContextType>;
  id?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  item?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  name?: Resolver<Maybe<ResolversTypes['String']>, ParentType, ContextType>;
  shopAccount?: Resolver<ResolversTypes['ShopAccount'], ParentType, ContextType>;
  type?: Resolver<ResolversTypes['OperationTypeEnum'], ParentType, ContextType>;
};

export type WalletOperationPageResolvers<ContextType = Context, ParentType extends ResolversParentTypes['WalletOperationPage'] = ResolversParentTypes['WalletOperationPage']> = {
  operations?: Resolver<Array<ResolversTypes['WalletOperation']>, ParentType, ContextType>;
  pagination?: Resolver<ResolversTypes['Pagination'], ParentType, ContextType>;
};

export type WalletTransferResolvers<ContextType = Context, ParentType extends ResolversParentTypes['WalletTransfer'] = ResolversParentTypes['WalletTransfer']> = {
  state?: Resolver<ResolversTypes['WalletTransferState'], ParentType, ContextType>;
};

export type WordlinePaymentErrorResolvers<ContextType = Context, ParentType extends ResolversParentTypes['WordlinePaymentError'] = ResolversParentTypes['WordlinePaymentError']> = {
  errorMessage?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type WordlinePaymentNextActionResolvers<ContextType = Context, ParentType extends ResolversParentTypes['WordlinePaymentNextAction'] = ResolversParentTypes['WordlinePaymentNextAction']> = {
  nextActionUrl?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  state?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  transactionId?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type WordlinePaymentTransactionResolvers<ContextType = Context, ParentType extends ResolversParentTypes['WordlinePaymentTransaction'] = ResolversParentTypes['WordlinePaymentTransaction']> = {
  state?: Resolver<ResolversTypes['String'], ParentType, ContextType>;
  transactionId?: Resolver<ResolversTypes['ID'], ParentType, ContextType>;
  __isTypeOf?: IsTypeOfResolverFn<ParentType, ContextType>;
};

export type Resolvers<ContextType = Context> = {
  Address?: AddressResolvers<ContextType>;
  AddressAssociation?: AddressAssociationResolvers<ContextType>;
  AdministrativeRegion?: AdministrativeRegionResolvers<ContextType>;
  Agreement?: AgreementResolvers<ContextType>;
  AgreementTranslation?: AgreementTranslationResolvers<ContextType>;
  AlightingSection?: AlightingSectionResolvers<ContextType>;
  AppLink?: AppLinkResolvers<ContextType>;
  Area?: AreaResolvers<ContextType>;
  Arrival?: ArrivalResolvers<ContextType>;
  Asset?: AssetResolvers<ContextType>;
  BikeSharing?: BikeSharingResolvers<ContextType>;
  BoardingSection?: BoardingSectionResolvers<ContextType>;
  BssPutBackSection?: BssPutBackSectionResolvers<ContextType>;
  BssRentSection?: BssRentSectionResolvers<ContextType>;
  Budget?: BudgetResolvers<ContextType>;
  CarCharging?: CarChargingResolvers<ContextType>;
  CarSharing?: CarSharingResolvers<ContextType>;
  Card?: CardResolvers<ContextType>;
  CardIssuer?: CardIssuerResolvers<ContextType>;
  CardList?: CardListResolvers<ContextType>;
  ChangedUser?: ChangedUserResolvers<ContextType>;
  ChargingLocation?: ChargingLocationResolvers<ContextType>;
  Client?: ClientResolvers<ContextType>;
  Collection?: CollectionResolvers<ContextType>;
  CollectionList?: CollectionListResolvers<ContextType>;
  CommercialModeEntity?: CommercialModeEntityResolvers<ContextType>;
  Community?: CommunityResolvers<ContextType>;
  CommunityMember?: CommunityMemberResolvers<ContextType>;
  CompleteOrderLine?: CompleteOrderLineResolvers<ContextType>;
  Consent?: ConsentResolvers<ContextType>;
  Consumption?: ConsumptionResolvers<ContextType>;
  ConsumptionPage?: ConsumptionPageResolvers<ContextType>;
  ConsumptionPlace?: ConsumptionPlaceResolvers<ContextType>;
  ContactMessage?: ContactMessageResolvers<ContextType>;
  Coord?: GraphQLScalarType;
  CreatePaymentCardStripeUnion?: CreatePaymentCardStripeUnionResolvers<ContextType>;
  CreatePaymentWordlineUnion?: CreatePaymentWordlineUnionResolvers<ContextType>;
  CrowFlySection?: CrowFlySectionResolvers<ContextType>;
  DataAdministration?: DataAdministrationResolvers<ContextType>;
  DataAeroport?: DataAeroportResolvers<ContextType>;
  DataBakery?: DataBakeryResolvers<ContextType>;
  DataBar?: DataBarResolvers<ContextType>;
  DataBikeParking?: DataBikeParkingResolvers<ContextType>;
  DataBikeRental?: DataBikeRentalResolvers<ContextType>;
  DataBusStation?: DataBusStationResolvers<ContextType>;
  DataCafe?: DataCafeResolvers<ContextType>;
  DataCampSite?: DataCampSiteResolvers<ContextType>;
  DataCarPooling?: DataCarPoolingResolvers<ContextType>;
  DataCarRental?: DataCarRentalResolvers<ContextType>;
  DataCastle?: DataCastleResolvers<ContextType>;
  DataChamberOfCommerce?: DataChamberOfCommerceResolvers<ContextType>;
  DataChargingStation?: DataChargingStationResolvers<ContextType>;
  DataClinic?: DataClinicResolvers<ContextType>;
  DataCollege?: DataCollegeResolvers<ContextType>;
  DataEmploymentAgency?: DataEmploymentAgencyResolvers<ContextType>;
  DataGarden?: DataGardenResolvers<ContextType>;
  DataHospital?: DataHospitalResolvers<ContextType>;
  DataHotel?: DataHotelResolvers<ContextType>;
  DataMall?: DataMallResolvers<ContextType>;
  DataMuseum?: DataMuseumResolvers<ContextType>;
  DataNewsAgent?: DataNewsAgentResolvers<ContextType>;
  DataPark?: DataParkResolvers<ContextType>;
  DataParking?: DataParkingResolvers<ContextType>;
  DataParkingPr?: DataParkingPrResolvers<ContextType>;
  DataPolice?: DataPoliceResolvers<ContextType>;
  DataPostOffice?: DataPostOfficeResolvers<ContextType>;
  DataRestaurant?: DataRestaurantResolvers<ContextType>;
  DataShopTicket?: DataShopTicketResolvers<ContextType>;
  DataSocialCentre?: DataSocialCentreResolvers<ContextType>;
  DataSupermarket?: DataSupermarketResolvers<ContextType>;
  DataSwimmingPool?: DataSwimmingPoolResolvers<ContextType>;
  DataTheatre?: DataTheatreResolvers<ContextType>;
  DataTourismOffice?: DataTourismOfficeResolvers<ContextType>;
  DataTownhall?: DataTownhallResolvers<ContextType>;
  DataTrainStation?: DataTrainStationResolvers<ContextType>;
  DataUniversity?: DataUniversityResolvers<ContextType>;
  DateTime?: GraphQLScalarType;
  DateTimeOffset?: GraphQLScalarType;
  DeepLink?: DeepLinkResolvers<ContextType>;
  Departure?: DepartureResolvers<ContextType>;
  DeparturePage?: DeparturePageResolvers<ContextType>;
  Discount?: DiscountResolvers<ContextType>;
  Document?: DocumentResolvers<ContextType>;
  DocumentConfig?: DocumentConfigResolvers<ContextType>;
  DocumentFile?: DocumentFileResolvers<ContextType>;
  DynamicDataCarSharing?: DynamicDataCarSharingResolvers<ContextType>;
  DynamicDataScooter?: DynamicDataScooterResolvers<ContextType>;
  DynamicDataTaxi?: DynamicDataTaxiResolvers<ContextType>;
  DynamicDataUnionVehicle?: DynamicDataUnionVehicleResolvers<ContextType>;
  Enrollment?: EnrollmentResolvers<ContextType>;
  ExternalQrCode?: ExternalQrCodeResolvers<ContextType>;
  Fare?: FareResolvers<ContextType>;
  FareList?: FareListResolvers<ContextType>;
  FareZone?: FareZoneResolvers<ContextType>;
  FaresRequest?: FaresRequestResolvers<ContextType>;
  Favorite?: FavoriteResolvers<ContextType>;
  FavoritePage?: FavoritePageResolvers<ContextType>;
  GenericData?: GenericDataResolvers<ContextType>;
  GeoveloJourneys?: GeoveloJourneysResolvers<ContextType>;
  InfoTrafficSubscription?: InfoTrafficSubscriptionResolvers<ContextType>;
  InfoTrafficSubscriptionList?: InfoTrafficSubscriptionListResolvers<ContextType>;
  Invoice?: InvoiceResolvers<ContextType>;
  ItineraryCalculator?: ItineraryCalculatorResolvers<ContextType>;
  JSON?: GraphQLScalarType;
  Journey?: JourneyResolvers<ContextType>;
  JourneyDistances?: JourneyDistancesResolvers<ContextType>;
  JourneyDurations?: JourneyDurationsResolvers<ContextType>;
  JourneyFare?: JourneyFareResolvers<ContextType>;
  JourneyGeovelo?: JourneyGeoveloResolvers<ContextType>;
  JourneyKaros?: JourneyKarosResolvers<ContextType>;
  JourneyTicket?: JourneyTicketResolvers<ContextType>;
  JourneysOutput?: JourneysOutputResolvers<ContextType>;
  KarosJourneys?: KarosJourneysResolvers<ContextType>;
  LandingSection?: LandingSectionResolvers<ContextType>;
  Line?: LineResolvers<ContextType>;
  LinePage?: LinePageResolvers<ContextType>;
  LineString?: GraphQLScalarType;
  LineTrips?: LineTripsResolvers<ContextType>;
  Member?: MemberResolvers<ContextType>;
  MultiLineString?: GraphQLScalarType;
  Mutation?: MutationResolvers<ContextType>;
  NavigationStep?: NavigationStepResolvers<ContextType>;
  Navitia?: NavitiaResolvers<ContextType>;
  Network?: NetworkResolvers<ContextType>;
  NetworkPage?: NetworkPageResolvers<ContextType>;
  NetworkProfile?: NetworkProfileResolvers<ContextType>;
  Notification?: NotificationResolvers<ContextType>;
  NotificationInbox?: NotificationInboxResolvers<ContextType>;
  NotificationInboxItem?: NotificationInboxItemResolvers<ContextType>;
  NotificationLine?: NotificationLineResolvers<ContextType>;
  NotificationPage?: NotificationPageResolvers<ContextType>;
  NotificationSender?: NotificationSenderResolvers<ContextType>;
  NotificationTranslation?: NotificationTranslationResolvers<ContextType>;
  OnDemandTransportSection?: OnDemandTransportSectionResolvers<ContextType>;
  Order?: OrderResolvers<ContextType>;
  OrderAddress?: OrderAddressResolvers<ContextType>;
  OrderLine?: OrderLineResolvers<ContextType>;
  OrderLineCustomFields?: OrderLineCustomFieldsResolvers<ContextType>;
  OrderPage?: OrderPageResolvers<ContextType>;
  OtpPlanner?: OtpPlannerResolvers<ContextType>;
  Pagination?: PaginationResolvers<ContextType>;
  ParkSection?: ParkSectionResolvers<ContextType>;
  Passenger?: PassengerResolvers<ContextType>;
  Payment?: PaymentResolvers<ContextType>;
  PaymentCard?: PaymentCardResolvers<ContextType>;
  PaymentCard3dsStripe?: PaymentCard3dsStripeResolvers<ContextType>;
  PaymentCardConfig?: PaymentCardConfigResolvers<ContextType>;
  PaymentCardMetadata?: PaymentCardMetadataResolvers<ContextType>;
  PaymentCardStripe?: PaymentCardStripeResolvers<ContextType>;
  PaymentCardWallet?: PaymentCardWalletResolvers<ContextType>;
  PaymentCardWordline?: PaymentCardWordlineResolvers<ContextType>;
  PaymentMethod?: PaymentMethodResolvers<ContextType>;
  PaymentMethodCustomFields?: PaymentMethodCustomFieldsResolvers<ContextType>;
  PaymentMethodList?: PaymentMethodListResolvers<ContextType>;
  PaymentScheduler?: PaymentSchedulerResolvers<ContextType>;
  Place?: PlaceResolvers<ContextType>;
  Poi?: PoiResolvers<ContextType>;
  PoiCategory?: PoiCategoryResolvers<ContextType>;
  PoiPage?: PoiPageResolvers<ContextType>;
  PoiPlace?: PoiPlaceResolvers<ContextType>;
  Product?: ProductResolvers<ContextType>;
  ProductActivation?: ProductActivationResolvers<ContextType>;
  ProductCustomFields?: ProductCustomFieldsResolvers<ContextType>;
  ProductList?: ProductListResolvers<ContextType>;
  ProductTranslation?: ProductTranslationResolvers<ContextType>;
  ProductVariant?: ProductVariantResolvers<ContextType>;
  ProductVariantCustomFields?: ProductVariantCustomFieldsResolvers<ContextType>;
  ProductVariantList?: ProductVariantListResolvers<ContextType>;
  ProductVariantTranslation?: ProductVariantTranslationResolvers<ContextType>;
  Profile?: ProfileResolvers<ContextType>;
  Promotion?: PromotionResolvers<ContextType>;
  PtDateTime?: PtDateTimeResolvers<ContextType>;
  PublicTransport?: PublicTransportResolvers<ContextType>;
  PublicTransportSection?: PublicTransportSectionResolvers<ContextType>;
  PublicTransportTranslation?: PublicTransportTranslationResolvers<ContextType>;
  QrCodeConfig?: QrCodeConfigResolvers<ContextType>;
  QuenvoAccount?: QuenvoAccountResolvers<ContextType>;
  Query?: QueryResolvers<ContextType>;
  Region?: RegionResolvers<ContextType>;
  RegionLevel?: RegionLevelResolvers<ContextType>;
  Registration?: RegistrationResolvers<ContextType>;
  RequiredCertificationAttribute?: RequiredCertificationAttributeResolvers<ContextType>;
  RequiredDocumentType?: RequiredDocumentTypeResolvers<ContextType>;
  RideSharingSection?: RideSharingSectionResolvers<ContextType>;
  Route?: RouteResolvers<ContextType>;
  RoutePlanner?: RoutePlannerResolvers<ContextType>;
  RouteSchedule?: RouteScheduleResolvers<ContextType>;
  RouteScheduleList?: RouteScheduleListResolvers<ContextType>;
  Schedule?: ScheduleResolvers<ContextType>;
  Section?: SectionResolvers<ContextType>;
  SectionAlert?: SectionAlertResolvers<ContextType>;
  SectionFare?: SectionFareResolvers<ContextType>;
  SectionStop?: SectionStopResolvers<ContextType>;
  Service?: ServiceResolvers<ContextType>;
  ServiceSubscription?: ServiceSubscriptionResolvers<ContextType>;
  Shop?: ShopResolvers<ContextType>;
  ShopAccount?: ShopAccountResolvers<ContextType>;
  ShopCustomFields?: ShopCustomFieldsResolvers<ContextType>;
  ShopOrder?: ShopOrderResolvers<ContextType>;
  SimplifiedMember?: SimplifiedMemberResolvers<ContextType>;
  States?: StatesResolvers<ContextType>;
  StayInSection?: StayInSectionResolvers<ContextType>;
  StopArea?: StopAreaResolvers<ContextType>;
  StopAreaPage?: StopAreaPageResolvers<ContextType>;
  StopPoint?: StopPointResolvers<ContextType>;
  StopPointPage?: StopPointPageResolvers<ContextType>;
  StopSchedule?: StopScheduleResolvers<ContextType>;
  StreetNetworkSection?: StreetNetworkSectionResolvers<ContextType>;
  StripeSetupIntent?: StripeSetupIntentResolvers<ContextType>;
  Tag?: TagResolvers<ContextType>;
  TemplateText?: TemplateTextResolvers<ContextType>;
  TemplateVariable?: TemplateVariableResolvers<ContextType>;
  Ticket?: TicketResolvers<ContextType>;
  TicketOrderLine?: TicketOrderLineResolvers<ContextType>;
  TicketPage?: TicketPageResolvers<ContextType>;
  TicketSignature?: TicketSignatureResolvers<ContextType>;
  TicketTranslation?: TicketTranslationResolvers<ContextType>;
  Transfer?: TransferResolvers<ContextType>;
  TransferEvent?: TransferEventResolvers<ContextType>;
  TransferHistory?: TransferHistoryResolvers<ContextType>;
  TransferPage?: TransferPageResolvers<ContextType>;
  TransferSection?: TransferSectionResolvers<ContextType>;
  TransportInfo?: TransportInfoResolvers<ContextType>;
  Trip?: TripResolvers<ContextType>;
  TripSchedule?: TripScheduleResolvers<ContextType>;
  TripShape?: TripShapeResolvers<ContextType>;
  User?: UserResolvers<ContextType>;
  UserActivity?: UserActivityResolvers<ContextType>;
  UserAddress?: UserAddressResolvers<ContextType>;
  UserAttributes?: UserAttributesResolvers<ContextType>;
  UserCertificationAttribute?: UserCertificationAttributeResolvers<ContextType>;
  UserCheck?: UserCheckResolvers<ContextType>;
  UserStates?: UserStatesResolvers<ContextType>;
  Validation?: ValidationResolvers<ContextType>;
  ValidationList?: ValidationListResolvers<ContextType>;
  Vehicle?: VehicleResolvers<ContextType>;
  VehiclePage?: VehiclePageResolvers<ContextType>;
  WaitingSection?: WaitingSectionResolvers<ContextType>;
  WalletBalance?: WalletBalanceResolvers<ContextType>;
  WalletOperation?: WalletOperationResolvers<ContextType>;
  WalletOperationPage?: WalletOperationPageResolvers<ContextType>;
  WalletTransfer?: WalletTransferResolvers<ContextType>;
  WordlinePaymentError?: WordlinePaymentErrorResolvers<ContextType>;
  WordlinePaymentNextAction?: WordlinePaymentNextActionResolvers<ContextType>;
  WordlinePaymentTransaction?: WordlinePaymentTransactionResolvers<ContextType>;
};

