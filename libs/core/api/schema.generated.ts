/**
 * Gives the TypeScript shapes of a GraphQL schema: the argument objects that operations send, and
 * the closed sets of names that go over the wire. Input fields take their types from Scalars, so
 * changing one scalar's entry changes every field built on it. Small filter, sort and place types
 * nest inside the larger arguments. The types vanish on compiling, whereas the enums remain as
 * objects whose values equal their member names. Nothing here checks a value at run time, so
 * ranges, formats and ties between fields are the caller's duty.
 */
export type Maybe<T> = T | null;
/**
 * Adds null but not undefined; it is the `?` on a field that lets it be left out. A field written
 * `x?: InputMaybe<T>` therefore has three states: absent, explicitly null, or a value. GraphQL
 * tells the first two apart, so don't turn one into the other without need.
 */
export type InputMaybe<T> = Maybe<T>;
/** All built-in and custom scalars, mapped to their actual values */
export type Scalars = {
  /**
   * A plain string, so the compiler can't tell a user's id from a network's or a shop's. Swapping
   * two ids in an argument still compiles.
   */
  ID: { input: string; output: string; }
  String: { input: string; output: string; }
  Boolean: { input: boolean; output: boolean; }
  /**
   * GraphQL's Int is a signed 32-bit whole number, while TypeScript's number is wider: 1.5 and
   * 3000000000 both compile here and are refused as Int. Round computed values before sending
   * them.
   */
  Int: { input: number; output: number; }
  /**
   * NaN and Infinity are numbers to the compiler, but JSON has no form for them: JSON.stringify
   * writes null in their place.
   */
  Float: { input: number; output: number; }
  /** A position. Comes in as the pair [longitude, latitude], goes out as a GeoJSON point. */
  Coord: { input: [longitude: number | null, latitude: number | null]; output: { type: 'Point'; coordinates: [longitude: number, latitude: number] }; }
  /** An ISO 8601 date-time, with or without its offset. */
  DateTime: { input: string; output: string; }
  /** An ISO 8601 date-time with its offset. */
  DateTimeOffset: { input: string; output: string; }
  /** Any JSON value. */
  JSON: { input: unknown; output: unknown; }
  /** A GeoJSON line: its points are pairs [longitude, latitude]; the first entry of its properties holds the length in metres. */
  LineString: { input: { type: 'LineString'; coordinates: [longitude: number, latitude: number][]; properties?: { length: number }[] }; output: { type: 'LineString'; coordinates: [longitude: number, latitude: number][]; properties?: { length: number }[] }; }
  /** A GeoJSON shape of several lines. */
  MultiLineString: { input: { type: 'MultiLineString'; coordinates: [longitude: number, latitude: number][][] }; output: { type: 'MultiLineString'; coordinates: [longitude: number, latitude: number][][] }; }
};

/**
 * String enums are nominal in TypeScript. The literal 'VALIDATED' equals the member at run time
 * but can't be assigned to this type, so text read from storage or JSON needs a check and a cast
 * first. The same holds for the other enums below.
 */
export enum AccountStateEnum {
  NOT_VALIDATED = 'NOT_VALIDATED',
  REFUSED = 'REFUSED',
  VALIDATED = 'VALIDATED'
}

export enum ActivityStateEnum {
  ACTIVE = 'ACTIVE',
  LONG_INACTIVITY = 'LONG_INACTIVITY',
  SHORT_INACTIVITY = 'SHORT_INACTIVITY'
}

/**
 * Neither field may be left out or null: whether the address is the default is stated together
 * with the one type it applies to.
 */
export type AddressAssociationTypeInput = {
  isDefault: Scalars['Boolean']['input'];
  type: AddressType;
};

export enum AddressDeletionPermission {
  ALLOW = 'ALLOW',
  DENY = 'DENY'
}

export enum AddressType {
  BILLING = 'BILLING',
  HOME = 'HOME',
  SHIPPING = 'SHIPPING',
  WORK = 'WORK'
}

export enum AgreementCategory {
  CGU = 'CGU',
  CGV = 'CGV',
  COOKIES = 'COOKIES',
  NEWSLETTER = 'NEWSLETTER',
  RECEIVE_EMAIL = 'RECEIVE_EMAIL',
  RECEIVE_SMS = 'RECEIVE_SMS',
  RGPD = 'RGPD',
  SHARE_DATA = 'SHARE_DATA'
}

export enum AlgorithmType {
  DEFAULT = 'DEFAULT',
  MIN_TRANSFERS = 'MIN_TRANSFERS',
  MIN_WALKING = 'MIN_WALKING'
}

export enum AssetType {
  BINARY = 'BINARY',
  IMAGE = 'IMAGE',
  VIDEO = 'VIDEO'
}

/**
 * Deletion is permitted under two of these values. A test for ALLOW alone would wrongly refuse
 * NOTIF_ENABLED; comparing with DENY covers both.
 */
export enum AttributeDeletionPermission {
  ALLOW = 'ALLOW',
  DENY = 'DENY',
  /** Allowed, but alerts by message stop. */
  NOTIF_ENABLED = 'NOTIF_ENABLED'
}

export enum CanDeleteAttribute {
  PHONE = 'PHONE'
}

export enum CardCreationPolicy {
  DISABLE_OLD = 'DISABLE_OLD',
  DISABLE_OLD_ON_UPDATE = 'DISABLE_OLD_ON_UPDATE',
  IF_NONE_EXIST = 'IF_NONE_EXIST'
}

/**
 * A false `enabled` is a real criterion, distinct from leaving it out, so test for null or
 * undefined and not for falsiness. The network is a bare id here, where FavoriteSearch and others
 * wrap it in an IdFilter.
 */
export type CardSearch = {
  enabled?: InputMaybe<Scalars['Boolean']['input']>;
  network?: InputMaybe<Scalars['ID']['input']>;
};

export enum CardState {
  DISABLED = 'DISABLED',
  ENABLED = 'ENABLED',
  PENDING = 'PENDING'
}

export enum CertificationAttribute {
  ADDRESS = 'ADDRESS',
  BIRTHDATE = 'BIRTHDATE',
  EMAIL = 'EMAIL',
  FIRSTNAME = 'FIRSTNAME',
  GENDER = 'GENDER',
  LASTNAME = 'LASTNAME',
  PHONE = 'PHONE',
  PROFILE = 'PROFILE'
}

export enum CertificationLevelEnum {
  CERTIFIED = 'CERTIFIED',
  EXISTS = 'EXISTS'
}

/**
 * Asking for closure and being refused it are states of their own. Testing for "not OPEN"
 * therefore also catches CLOSED_ASKED and CLOSED_REFUSED, which are not CLOSED.
 */
export enum ClosedStateEnum {
  CLOSED = 'CLOSED',
  CLOSED_ASKED = 'CLOSED_ASKED',
  CLOSED_REFUSED = 'CLOSED_REFUSED',
  OPEN = 'OPEN'
}

/**
 * The id sits two levels below the list options: { filter: { service: { eq: id } } }.
 */
export type CollectionFilter = {
  service?: InputMaybe<IdFilter>;
};

export type CollectionListOptionsArgs = {
  filter?: InputMaybe<CollectionFilter>;
};

export enum CommunityRole {
  ADMIN = 'ADMIN',
  CO_ADMIN = 'CO_ADMIN',
  MEMBER = 'MEMBER'
}

export type ConsentsInput = {
  clientId?: InputMaybe<Scalars['ID']['input']>;
  network?: InputMaybe<Scalars['ID']['input']>;
};

/**
 * `from` is a filter on a period and not a starting date: { from: { between: { start, end } } }.
 * The search by user has the same fields except userId.
 */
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

/**
 * Street and country are the required minimum. The billing and shipping flags are independent, so
 * one address can be made the default for both.
 */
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
  /**
   * The JSON scalar is unknown, which absorbs null and accepts anything. The compiler won't notice
   * a misspelt key or a missing entry in here.
   */
  metadata?: InputMaybe<Scalars['JSON']['input']>;
  /** Null asks for a new card. */
  serial?: InputMaybe<Scalars['String']['input']>;
};

export type CreateCommunityInput = {
  adminId: Scalars['ID']['input'];
  name: Scalars['String']['input'];
  network: Scalars['ID']['input'];
};

/**
 * ptObject decides how value is read, so the two have to be set together: STOP goes with a stop's
 * id, LINE with a line's name. Both are strings to the compiler, so a line's id sent by mistake
 * compiles.
 */
export type CreateFavoriteInput = {
  fullValue?: InputMaybe<Scalars['JSON']['input']>;
  network: Scalars['ID']['input'];
  ptObject: FavoritePtObject;
  userId: Scalars['ID']['input'];
  /** A stop's id, a line's name. */
  value: Scalars['String']['input'];
};

/**
 * Shares the favourites' enum, but value holds a line's name. A favourite stop's value is an id
 * and can't be carried over as it stands.
 */
export type CreateInfoTrafficSubscriptionInput = {
  network: Scalars['ID']['input'];
  ptObject: FavoritePtObject;
  userId: Scalars['ID']['input'];
  /** The line's name. */
  value: Scalars['String']['input'];
};

/** To a user by id or by address. */
export type CreateWalletTransferInput = {
  /** Minor units. */
  amount: Scalars['Int']['input'];
  /**
   * The receiver is named by this or by receiverId. Both are optional to the compiler, so an
   * object with neither of them compiles; the caller has to see that one is filled in.
   */
  receiverEmail?: InputMaybe<Scalars['String']['input']>;
  receiverId?: InputMaybe<Scalars['ID']['input']>;
  shopAccount: Scalars['ID']['input'];
};

/**
 * Sorting is nested: { options: { sort: { createdAt: SortOrder.DESC } } } asks for the newest
 * orders first.
 */
export type CustomerOrdersOptions = {
  options?: InputMaybe<OrderListOptions>;
};

export enum DataFreshness {
  BASE_SCHEDULE = 'BASE_SCHEDULE',
  REALTIME = 'REALTIME'
}

/**
 * Both bounds are required, so an open-ended period can't be expressed. They are strings, and a
 * start later than the end compiles. DateTime may lack its offset, in which case the instant
 * depends on the zone the reader assumes; giving an offset on both bounds avoids that.
 */
export type DateRange = {
  end: Scalars['DateTime']['input'];
  start: Scalars['DateTime']['input'];
};

export type DateRangeFilter = {
  between?: InputMaybe<DateRange>;
};

/**
 * Says what a single time stands for. The same 08:00 is the moment to leave with DEPARTURE and the
 * moment to be there with ARRIVAL, so the time must not travel without it.
 */
export enum DatetimeRepresents {
  ARRIVAL = 'ARRIVAL',
  DEPARTURE = 'DEPARTURE'
}

export type DeleteCommunityInput = {
  communityId: Scalars['ID']['input'];
};

export type DeleteMemberInput = {
  communityId: Scalars['ID']['input'];
  userId: Scalars['ID']['input'];
};

export enum DeletionStrategy {
  ALL = 'ALL',
  KEEP_DEFAULT = 'KEEP_DEFAULT'
}

/**
 * The names overlap instead of forming a partition: an iPhone can be described by IPHONE, IOS or
 * MOBILE. The `os` field of UpdateUserActivityInput holds one value, so code that groups devices
 * has to list all the names it means.
 */
export enum DevicePlatform {
  ANDROID = 'ANDROID',
  CAPACITOR = 'CAPACITOR',
  CORDOVA = 'CORDOVA',
  DESKTOP = 'DESKTOP',
  ELECTRON = 'ELECTRON',
  HYBRID = 'HYBRID',
  IOS = 'IOS',
  IPAD = 'IPAD',
  IPHONE = 'IPHONE',
  MOBILE = 'MOBILE',
  MOBILEWEB = 'MOBILEWEB',
  PHABLET = 'PHABLET',
  PWA = 'PWA',
  TABLET = 'TABLET'
}

export enum DirectionType {
  ALL = 'ALL',
  BACKWARD = 'BACKWARD',
  FORWARD = 'FORWARD'
}

/**
 * The uploads have to be finished first, since files carries the strings they answered and not the
 * contents. Several files can make up one document of one type; an empty list compiles too.
 */
export type DocumentAddInput = {
  /** What the uploads answered. */
  files: Array<Scalars['String']['input']>;
  network: Scalars['ID']['input'];
  note?: InputMaybe<Scalars['String']['input']>;
  type: DocumentType;
};

export enum DocumentStatus {
  ACCEPTED = 'ACCEPTED',
  NEW = 'NEW',
  REFUSED = 'REFUSED'
}

/**
 * Close kinds are separate members, such as ID_CARD and ID_CARD_SINGLE_FILE, so a check for one
 * doesn't cover the other. Keying a table as Record<DocumentType, …> makes the compiler point out
 * where a newly added kind has no entry.
 */
export enum DocumentType {
  ACTIVE_SOLIDARITY_INCOME = 'ACTIVE_SOLIDARITY_INCOME',
  AGRICULTURAL_HEALTH_INSURANCE_PROOF = 'AGRICULTURAL_HEALTH_INSURANCE_PROOF',
  BANK_ACCOUNT_STATEMENT = 'BANK_ACCOUNT_STATEMENT',
  BURSARY_CERTIFICATE = 'BURSARY_CERTIFICATE',
  CCAS_DOCUMENT = 'CCAS_DOCUMENT',
  CIVIC_SERVICE = 'CIVIC_SERVICE',
  CIVIC_SERVICE_CONTRACT = 'CIVIC_SERVICE_CONTRACT',
  COLLECTION_FORM = 'COLLECTION_FORM',
  COMPANY_REGISTRATION = 'COMPANY_REGISTRATION',
  COMPLEMENTARY_HEALTH_INSURANCE_PROOF = 'COMPLEMENTARY_HEALTH_INSURANCE_PROOF',
  CSS_CERTIFICATE = 'CSS_CERTIFICATE',
  CUI_CAE_CONTRACT = 'CUI_CAE_CONTRACT',
  CUSTOM_DOCUMENT = 'CUSTOM_DOCUMENT',
  DISABLED_SITUATION = 'DISABLED_SITUATION',
  DRIVER_LICENSE = 'DRIVER_LICENSE',
  EMPLOYMENT_AGENCY_FORM = 'EMPLOYMENT_AGENCY_FORM',
  END_OF_RIGHTS = 'END_OF_RIGHTS',
  FAMILY_RECORD_BOOK = 'FAMILY_RECORD_BOOK',
  HEALTH_INSURANCE = 'HEALTH_INSURANCE',
  ID_CARD = 'ID_CARD',
  ID_CARD_SINGLE_FILE = 'ID_CARD_SINGLE_FILE',
  ID_PHOTO = 'ID_PHOTO',
  INCLUSION_MOBILITY_CARD = 'INCLUSION_MOBILITY_CARD',
  INTERNSHIP_DOCUMENT = 'INTERNSHIP_DOCUMENT',
  JOB_SEEKER_RIGHT_STATUS = 'JOB_SEEKER_RIGHT_STATUS',
  JOB_SEEKER_STATUS_NOTICE = 'JOB_SEEKER_STATUS_NOTICE',
  MDPH_CARD = 'MDPH_CARD',
  NON_TAXATION_CERTIFICATE = 'NON_TAXATION_CERTIFICATE',
  PASSPORT = 'PASSPORT',
  PROOF_OF_ADDRESS = 'PROOF_OF_ADDRESS',
  PROOF_OF_DISABILITY = 'PROOF_OF_DISABILITY',
  PROOF_OF_SCHOOL = 'PROOF_OF_SCHOOL',
  RETIREMENT_NOTIFICATION = 'RETIREMENT_NOTIFICATION',
  RIB = 'RIB',
  RSA_CERTIFICATE = 'RSA_CERTIFICATE',
  RSA_PAYMENT_CERTIFICATE = 'RSA_PAYMENT_CERTIFICATE',
  SCHOOL_CARD = 'SCHOOL_CARD',
  SCHOOL_CERTIFICATE = 'SCHOOL_CERTIFICATE',
  SCHOOL_CERTIFICATE_REGISTRATION = 'SCHOOL_CERTIFICATE_REGISTRATION',
  SELFIE = 'SELFIE',
  SELFIE_ID_CARD = 'SELFIE_ID_CARD',
  SINGLE_INSERTION_CONTRACT = 'SINGLE_INSERTION_CONTRACT',
  SITUATION_NOTICE = 'SITUATION_NOTICE',
  SNCF_LARGE_FAMILY_PAID_CARD = 'SNCF_LARGE_FAMILY_PAID_CARD',
  STATE_MEDICAL_AID_CARD = 'STATE_MEDICAL_AID_CARD',
  STUDENT_CARD = 'STUDENT_CARD',
  TAX_NOTICE = 'TAX_NOTICE',
  TERMINATION_FORM = 'TERMINATION_FORM',
  TRANSPORT_SUBSCRIPTION_INVOICE = 'TRANSPORT_SUBSCRIPTION_INVOICE',
  VEHICLE_REGISTRATION_CERTIFICATE = 'VEHICLE_REGISTRATION_CERTIFICATE',
  WORK_CERTIFICATE = 'WORK_CERTIFICATE'
}

/**
 * WHEELCHAIR_ACCESSIBILITY and WHEELCHAIR_BOARDING are two distinct entries; looking for one
 * doesn't find the other.
 */
export enum Equipment {
  AIR_CONDITIONED = 'AIR_CONDITIONED',
  APPROPRIATE_ESCORT = 'APPROPRIATE_ESCORT',
  APPROPRIATE_SIGNAGE = 'APPROPRIATE_SIGNAGE',
  AUDIBLE_ANNOUNCEMENT = 'AUDIBLE_ANNOUNCEMENT',
  BIKE_ACCEPTED = 'BIKE_ACCEPTED',
  BIKE_DEPOT = 'BIKE_DEPOT',
  ELEVATOR = 'ELEVATOR',
  ESCALATOR = 'ESCALATOR',
  SCHOOL_VEHICLE = 'SCHOOL_VEHICLE',
  SHELTERED = 'SHELTERED',
  VISUAL_ANNOUNCEMENT = 'VISUAL_ANNOUNCEMENT',
  WHEELCHAIR_ACCESSIBILITY = 'WHEELCHAIR_ACCESSIBILITY',
  WHEELCHAIR_BOARDING = 'WHEELCHAIR_BOARDING'
}

export enum ExternalQrCodeType {
  ACTOLL = 'ACTOLL',
  CB2D_WORDLINE = 'CB2D_WORDLINE',
  CONDUENT = 'CONDUENT',
  KUBA = 'KUBA'
}

/** How a network prices journeys. The app works it out; no operation carries it. */
export enum FaresConfig {
  CONDUENT = 'CONDUENT',
  GTFS = 'GTFS',
  NO_FARES = 'NO_FARES'
}

export type FaresSearchInput = {
  destination?: InputMaybe<TextFilter>;
  origin?: InputMaybe<TextFilter>;
};

export type FaresSourceSearchInput = {
  source?: InputMaybe<TextFilter>;
};

export enum FavoritePtObject {
  ITINERARY = 'ITINERARY',
  LINE = 'LINE',
  POI = 'POI',
  STOP = 'STOP'
}

export type FavoriteSearch = {
  network?: InputMaybe<IdFilter>;
};

export enum Feature {
  MTICKET = 'MTICKET',
  SHOP = 'SHOP'
}

export enum Gender {
  FEMALE = 'FEMALE',
  MALE = 'MALE',
  OTHER = 'OTHER'
}

/** Which bike the passenger rides. The app keeps it; no operation carries it. */
export enum GeoveloBikeType {
  BSS = 'BSS',
  TRADITIONAL = 'TRADITIONAL'
}

export enum GeoveloProfile {
  BEGINNER = 'BEGINNER',
  EXPERT = 'EXPERT',
  MEDIAN = 'MEDIAN',
  VTC = 'VTC'
}

/**
 * Use eq for a single id and in for several. Neither is required, so {} compiles and names no id
 * at all. An empty in list is not the same input as a missing one; decide which is meant before
 * building the list from a selection that may be empty.
 */
export type IdFilter = {
  eq?: InputMaybe<Scalars['ID']['input']>;
  in?: InputMaybe<Array<Scalars['ID']['input']>>;
};

export type InfoTrafficSubscriptionSearch = {
  network?: InputMaybe<IdFilter>;
};

/**
 * Takes SortOrderEnum, where the other createdAt sorts take SortOrder. Both hold 'ASC' and 'DESC',
 * yet the compiler refuses SortOrder.DESC here.
 */
export type InfoTrafficSubscriptionSort = {
  createdAt?: InputMaybe<SortOrderEnum>;
};

export type InviteMemberInput = {
  communityId: Scalars['ID']['input'];
  email?: InputMaybe<Scalars['String']['input']>;
};

/**
 * Resembles PaymentInput, but has no origin and requires `online`, so the caller must state
 * whether the buyer is present.
 */
export type InvoiceResetPaymentInput = {
  network: Scalars['ID']['input'];
  /** The buyer is there to answer the bank. */
  online: Scalars['Boolean']['input'];
  paymentCardMetadata?: InputMaybe<Scalars['JSON']['input']>;
  paymentMethodCode: Scalars['String']['input'];
};

/**
 * Not a boolean: 'NO' is a non-empty string and so is truthy. Writing `if (value)` would demand a
 * photo in the very case that needs none; compare with the members.
 */
export enum IsPhotoRequiredEnum {
  CERTIFIED = 'CERTIFIED',
  NO = 'NO',
  VALIDATE = 'VALIDATE'
}

/**
 * A customPrice of 0 is a price, whereas an absent one sets none, so choose between them with ??
 * and not with ||. In a currency with two decimals, 2.50 is sent as 250. The date, if given, must
 * carry its offset.
 */
export type ItemAddInput = {
  /** Minor units. */
  customPrice?: InputMaybe<Scalars['Int']['input']>;
  date?: InputMaybe<Scalars['DateTimeOffset']['input']>;
  productVariantId: Scalars['ID']['input'];
  quantity: Scalars['Int']['input'];
};

/**
 * Carries a complete journey from the client: the summary on top, the legs in sections. Nothing
 * ties the two together, so if a section changes, the times, durations and distances above it have
 * to be brought into line by the caller.
 */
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

/**
 * Whole numbers by means of travel, so a computed 1250.6 has to be rounded first. Unlike the
 * durations, there is no total here; a caller who needs one must add up the parts.
 */
export type JourneyDistancesArgs = {
  bike?: InputMaybe<Scalars['Int']['input']>;
  car?: InputMaybe<Scalars['Int']['input']>;
  ridesharing?: InputMaybe<Scalars['Int']['input']>;
  taxi?: InputMaybe<Scalars['Int']['input']>;
  walking?: InputMaybe<Scalars['Int']['input']>;
};

/**
 * total is sent alongside its parts and not derived from them. A missing part is different from 0,
 * so use a default such as ?? 0 when adding them up.
 */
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

/**
 * The id is optional, so a spot on the map that is no known stop can be sent with just its name
 * and position. The position is a GeoJSON object and not the bare pair that the Coord scalar takes
 * as input: { type: 'Point', coordinates: [2.35, 48.85] }. A Coord received in an answer already
 * has this shape and fits as it is.
 */
export type JourneyPlaceArgs = {
  coord: PointArgs;
  id?: InputMaybe<Scalars['ID']['input']>;
  label?: InputMaybe<Scalars['String']['input']>;
  name: Scalars['String']['input'];
};

/**
 * Places have the same type as the journey's own ends, so the first section's from can be reused
 * for the journey. transferType is a closed set checked by the compiler, whereas type is free
 * text.
 */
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

/**
 * Missing information has more than one form: the status field may be absent or null, or hold
 * NO_STATUS_AVAILABLE. NO_SERVICE, by contrast, is a definite statement and must not be shown as
 * "nothing known".
 */
export enum JourneyStatus {
  ADDITIONAL_SERVICE = 'ADDITIONAL_SERVICE',
  DETOUR = 'DETOUR',
  MODIFIED_SERVICE = 'MODIFIED_SERVICE',
  NO_SERVICE = 'NO_SERVICE',
  NO_STATUS_AVAILABLE = 'NO_STATUS_AVAILABLE',
  OTHER_EFFECT = 'OTHER_EFFECT',
  REDUCED_SERVICE = 'REDUCED_SERVICE',
  SIGNIFICANT_DELAYS = 'SIGNIFICANT_DELAYS',
  STOP_MOVED = 'STOP_MOVED',
  UNKNOWN_EFFECT = 'UNKNOWN_EFFECT'
}

export enum JourneyType {
  BEST = 'BEST',
  BIKE_IN_PT = 'BIKE_IN_PT',
  CAR = 'CAR',
  COMFORT = 'COMFORT',
  FASTEST = 'FASTEST',
  LESS_FALLBACK_BIKE = 'LESS_FALLBACK_BIKE',
  LESS_FALLBACK_BSS = 'LESS_FALLBACK_BSS',
  LESS_FALLBACK_WALK = 'LESS_FALLBACK_WALK',
  NON_PT_BIKE = 'NON_PT_BIKE',
  NON_PT_BSS = 'NON_PT_BSS',
  NON_PT_WALK = 'NON_PT_WALK',
  RAPID = 'RAPID'
}

/**
 * Regions follow an underscore, but Intl expects a hyphen: new Intl.NumberFormat('en_GB') throws a
 * RangeError. Replace it first, giving 'en-GB'. Some entries have no region, so don't count on a
 * second part when splitting.
 */
export enum LanguageCode {
  en = 'en',
  en_AU = 'en_AU',
  en_CA = 'en_CA',
  en_GB = 'en_GB',
  en_US = 'en_US',
  fr = 'fr',
  fr_CA = 'fr_CA',
  lb = 'lb'
}

/**
 * group picks who answers. For a network whose id is "abc" the technical group is written
 * "abc:tech"; a service is given by its id alone. The network is still sent in its own field in
 * both cases.
 */
export type MessageContactCreateInput = {
  content: Scalars['String']['input'];
  /** Who answers: a service's id, or a network and ":tech". */
  group: Scalars['String']['input'];
  meta: MessageContactMeta;
  network: Scalars['ID']['input'];
  origin: MessageOriginEnum;
  title: Scalars['String']['input'];
};

/**
 * The date is day first: 7 March 2024 is "07/03/2024". A birthdate in UserAttributesArgs would be
 * "2024-03-07", so one formatter can't serve both, and these strings don't sort by time.
 */
export type MessageContactMeta = {
  /** DD/MM/YYYY */
  date: Scalars['String']['input'];
  email?: InputMaybe<Scalars['String']['input']>;
  firstName?: InputMaybe<Scalars['String']['input']>;
  lastName?: InputMaybe<Scalars['String']['input']>;
  phone?: InputMaybe<Scalars['String']['input']>;
};

export enum MessageOriginEnum {
  APP_FORM = 'APP_FORM'
}

export enum NetworkUserState {
  ANONYMISED = 'ANONYMISED',
  BLOCKED = 'BLOCKED',
  HEALTHY = 'HEALTHY'
}

export type NotificationInboxSearchInput = {
  draft?: InputMaybe<Scalars['Boolean']['input']>;
  /** Names or codes. */
  lines?: InputMaybe<Array<Scalars['String']['input']>>;
  networkId?: InputMaybe<Scalars['ID']['input']>;
};

/**
 * A GraphQL input object gives no ranking to its fields. Setting both of them doesn't say which
 * criterion comes first.
 */
export type NotificationInboxSortInput = {
  displayStart?: InputMaybe<SortOrder>;
  read?: InputMaybe<SortOrder>;
};

export type NotificationSearchInput = {
  draft?: InputMaybe<Scalars['Boolean']['input']>;
  /** Names or codes. */
  lines?: InputMaybe<Array<Scalars['String']['input']>>;
};

/**
 * Members stand in alphabetical order, not by gravity, and comparing the strings gives the same
 * false ranking: 'CRITICAL' < 'LOW' < 'MEDIUM'. Sorting by severity needs an explicit table of
 * ranks.
 */
export enum NotificationSeverityEnum {
  CRITICAL = 'CRITICAL',
  HIGH = 'HIGH',
  LOW = 'LOW',
  MEDIUM = 'MEDIUM'
}

export type NotificationSortInput = {
  displayStart?: InputMaybe<SortOrder>;
};

export enum NotificationType {
  ACTIVITY = 'ACTIVITY',
  INFORMATION = 'INFORMATION'
}

/**
 * Money comes in under CREDIT and TRANSFER_CREDIT and goes out under the two debits. Choosing a
 * sign by testing for CREDIT alone would show a received transfer as an expense.
 */
export enum OperationTypeEnum {
  CREDIT = 'CREDIT',
  DEBIT = 'DEBIT',
  TRANSFER_CREDIT = 'TRANSFER_CREDIT',
  TRANSFER_DEBIT = 'TRANSFER_DEBIT'
}

export type OrderLineCustomFieldsInput = {
  additionalInfos?: InputMaybe<Scalars['String']['input']>;
  destination?: InputMaybe<Scalars['String']['input']>;
  origin?: InputMaybe<Scalars['String']['input']>;
  serviceId?: InputMaybe<Scalars['ID']['input']>;
};

export type OrderListOptions = {
  sort?: InputMaybe<OrderSort>;
};

export type OrderSort = {
  createdAt?: InputMaybe<SortOrder>;
};

/**
 * These are the statuses of a Stripe SetupIntent in capitals, so Stripe's own 'requires_action'
 * doesn't equal REQUIRES_ACTION without converting the case. The REQUIRES_ values and PROCESSING
 * are intermediate: neither success nor a final failure.
 */
export enum PaymentCardAuthenticationStatus {
  CANCELED = 'CANCELED',
  PROCESSING = 'PROCESSING',
  REQUIRES_ACTION = 'REQUIRES_ACTION',
  REQUIRES_CONFIRMATION = 'REQUIRES_CONFIRMATION',
  REQUIRES_PAYMENT_METHOD = 'REQUIRES_PAYMENT_METHOD',
  SUCCEEDED = 'SUCCEEDED'
}

export type PaymentCardSearch = {
  psps?: InputMaybe<Array<PaymentServiceProvider>>;
  shop?: InputMaybe<Scalars['ID']['input']>;
  states?: InputMaybe<Array<PaymentCardStateEnum>>;
};

/**
 * Separate from PaymentCardStateExpiredEnum below, which is about expiry. A card's being ENABLED
 * says nothing about whether it is about to expire, so screens that need both must read both.
 */
export enum PaymentCardStateEnum {
  BLOCKED = 'BLOCKED',
  DISABLED = 'DISABLED',
  ENABLED = 'ENABLED',
  ERROR = 'ERROR',
  WAITING = 'WAITING'
}

export enum PaymentCardStateExpiredEnum {
  ACTIVE = 'ACTIVE',
  ALMOST_EXPIRED = 'ALMOST_EXPIRED',
  EXPIRED = 'EXPIRED',
  POST_PAYMENT_BLOCKED = 'POST_PAYMENT_BLOCKED'
}

/**
 * Holds the full card number and its security code, so keep the object out of logs and stored
 * state. Both are strings because digits at the front count: a code of 012 would turn into 12 as a
 * number.
 */
export type PaymentCardStripeInput = {
  cvc: Scalars['String']['input'];
  expMonth: Scalars['Int']['input'];
  expYear: Scalars['Int']['input'];
  isDefault: Scalars['Boolean']['input'];
  label?: InputMaybe<Scalars['String']['input']>;
  number: Scalars['String']['input'];
  shop: Scalars['ID']['input'];
};

export type PaymentCardWalletInput = {
  label?: InputMaybe<Scalars['String']['input']>;
  shop: Scalars['ID']['input'];
};

/**
 * Has exactly the fields of PaymentCardStripeInput. TypeScript compares types by shape, so handing
 * one to the other's operation compiles; the right pairing is up to the caller.
 */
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

export enum PaymentInputOriginEnum {
  CONSUMPTION = 'CONSUMPTION',
  PAYMENT_SCHEDULE = 'PAYMENT_SCHEDULE',
  POST_PAYMENT = 'POST_PAYMENT',
  USER = 'USER'
}

export type PaymentSchedulerUpdateInput = {
  enabled: Scalars['Boolean']['input'];
};

export enum PaymentServiceProvider {
  APPLE_PAY = 'APPLE_PAY',
  GOOGLE_PAY = 'GOOGLE_PAY',
  MAXIT = 'MAXIT',
  MERCANET = 'MERCANET',
  ORANGE_MONEY = 'ORANGE_MONEY',
  SOGENACTIF = 'SOGENACTIF',
  STRIPE = 'STRIPE',
  WALLET = 'WALLET',
  WAVE = 'WAVE'
}

/**
 * Not every member is a vehicle: CHECKIN, CHECKOUT and NA are in the set too. A table of icons or
 * labels by mode needs an entry or a fallback for them.
 */
export enum PhysicalMode {
  AIR = 'AIR',
  BIKE = 'BIKE',
  BOAT = 'BOAT',
  BUS = 'BUS',
  BUS_RAPID_TRANSIT = 'BUS_RAPID_TRANSIT',
  CAR = 'CAR',
  CHECKIN = 'CHECKIN',
  CHECKOUT = 'CHECKOUT',
  COACH = 'COACH',
  FERRY = 'FERRY',
  FUNICULAR = 'FUNICULAR',
  LOCAL_TRAIN = 'LOCAL_TRAIN',
  LONG_DISTANCE_TRAIN = 'LONG_DISTANCE_TRAIN',
  METRO = 'METRO',
  NA = 'NA',
  RAIL_SHUTTLE = 'RAIL_SHUTTLE',
  RAPID_TRANSIT = 'RAPID_TRANSIT',
  SHUTTLE = 'SHUTTLE',
  SUSPENDED_CABLE_CAR = 'SUSPENDED_CABLE_CAR',
  TAXI = 'TAXI',
  TRAIN = 'TRAIN',
  TRAMWAY = 'TRAMWAY'
}

export enum PictureStatus {
  PENDING = 'PENDING',
  REFUSED = 'REFUSED',
  VALID = 'VALID'
}

/** A GeoJSON point. */
export type PointArgs = {
  /**
   * Any length of list compiles, while a GeoJSON position starts with longitude, then latitude.
   * The Coord scalar's tuple is stricter, so build points from it where possible.
   */
  coordinates: Array<Scalars['Float']['input']>;
  /**
   * Typed as any string, though GeoJSON requires exactly 'Point' for this shape.
   */
  type: Scalars['String']['input'];
};

/**
 * Three ids of the same string type; swapping order and orderLine goes unnoticed by the compiler,
 * so fill them in by name with care.
 */
export type ProductActivationInput = {
  order: Scalars['ID']['input'];
  orderLine: Scalars['ID']['input'];
  user: Scalars['ID']['input'];
};

export type ProductFilter = {
  slug?: InputMaybe<TextFilter>;
};

export type ProductListOptionsArgs = {
  filter?: InputMaybe<ProductFilter>;
};

export type ProductVariantFilter = {
  id?: InputMaybe<IdFilter>;
};

export type ProductVariantListOptionsArgs = {
  filter?: InputMaybe<ProductVariantFilter>;
};

/**
 * Corners are [longitude, latitude], the south-west one holding the smaller values in the usual
 * case: [2.2, 48.8] and [2.4, 48.9]. After the map moves, the box already loaded can go in the
 * Exclude pair. Those two corners are optional one by one, but a box needs both. Coord's input
 * also lets null stand in the pair, so check that the map has given its bounds.
 */
export type RectangleArgs = {
  neCornerCoord: Scalars['Coord']['input'];
  neCornerCoordExclude?: InputMaybe<Scalars['Coord']['input']>;
  swCornerCoord: Scalars['Coord']['input'];
  /** A box inside the first whose points are left out: the app has them already. */
  swCornerCoordExclude?: InputMaybe<Scalars['Coord']['input']>;
};

export enum RegisterUserStatus {
  EMAIL_ALREADY_EXIST = 'EMAIL_ALREADY_EXIST',
  PASSWORD_FORMAT = 'PASSWORD_FORMAT',
  SUCCESS = 'SUCCESS',
  UNKNOWN = 'UNKNOWN'
}

/**
 * The criterion is mandatory even where the direction is left out.
 */
export type RouteSort = {
  orderBy: RouteSortOrderBy;
  sortOrder?: InputMaybe<SortOrder>;
};

export enum RouteSortOrderBy {
  FASTEST_ARRIVAL = 'FASTEST_ARRIVAL',
  FASTEST_ROUTE = 'FASTEST_ROUTE',
  LESS_CHANGES = 'LESS_CHANGES',
  LESS_WALKING = 'LESS_WALKING'
}

export enum RoutingMode {
  BICYCLE = 'BICYCLE',
  BICYCLE_RENT = 'BICYCLE_RENT',
  BUS = 'BUS',
  CAR_SHARING = 'CAR_SHARING',
  FLEX = 'FLEX',
  FLEX_ACCESS = 'FLEX_ACCESS',
  FLEX_DIRECT = 'FLEX_DIRECT',
  FLEX_EGRESS = 'FLEX_EGRESS',
  MONORAIL = 'MONORAIL',
  RAIL = 'RAIL',
  TAXI = 'TAXI',
  TRANSIT = 'TRANSIT',
  WALK = 'WALK',
  WALK_DIRECT = 'WALK_DIRECT'
}

export enum ServiceCategory {
  BIKE_RENTAL = 'BIKE_RENTAL',
  BIKE_SHARING = 'BIKE_SHARING',
  CAR_CHARGING = 'CAR_CHARGING',
  CAR_SHARING = 'CAR_SHARING',
  MOBILITY_AIDS = 'MOBILITY_AIDS',
  PARKING = 'PARKING',
  PUBLIC_TRANSPORT = 'PUBLIC_TRANSPORT'
}

export enum ServiceSubscriptionState {
  BLOCKED = 'BLOCKED',
  DISABLED = 'DISABLED',
  ENABLED = 'ENABLED',
  IN_CHECK = 'IN_CHECK',
  IN_PROGRESS = 'IN_PROGRESS',
  SUSPENDED = 'SUSPENDED'
}

export type ServiceSubscriptionsInput = {
  network?: InputMaybe<Scalars['ID']['input']>;
  services?: InputMaybe<Array<Scalars['ID']['input']>>;
  states?: InputMaybe<Array<ServiceSubscriptionState>>;
};

export enum ServiceType {
  EXTERNAL = 'EXTERNAL',
  INTERNAL = 'INTERNAL',
  PUBLIC = 'PUBLIC'
}

export enum ShopUserState {
  ANONYMISATION_REQUEST = 'ANONYMISATION_REQUEST',
  ANONYMISED = 'ANONYMISED',
  HEALTHY = 'HEALTHY',
  IN_SURVEILLANCE = 'IN_SURVEILLANCE'
}

/**
 * Criterion and direction are joined in one name, unlike SortOrder, which is attached to a field.
 * DISTANCE_ASC also exists in SortArgsEnum, SortVehicleArgs and StopAreasSort, but the types can't
 * be exchanged, and their ranges differ: StopAreasSort has no ALPHA_DESC.
 */
export enum Sort {
  ALPHA_ASC = 'ALPHA_ASC',
  ALPHA_DESC = 'ALPHA_DESC',
  DATE_ASC = 'DATE_ASC',
  DATE_DESC = 'DATE_DESC',
  DISTANCE_ASC = 'DISTANCE_ASC',
  DISTANCE_DESC = 'DISTANCE_DESC',
  OSM_LEVEL_ASC = 'OSM_LEVEL_ASC',
  OSM_LEVEL_DESC = 'OSM_LEVEL_DESC'
}

export enum SortArgsEnum {
  ALPHA_ASC = 'ALPHA_ASC',
  ALPHA_DESC = 'ALPHA_DESC',
  DISTANCE_ASC = 'DISTANCE_ASC',
  DISTANCE_DESC = 'DISTANCE_DESC'
}

export enum SortOrder {
  ASC = 'ASC',
  DESC = 'DESC'
}

export enum SortOrderEnum {
  ASC = 'ASC',
  DESC = 'DESC'
}

export enum SortVehicleArgs {
  DISTANCE_ASC = 'DISTANCE_ASC',
  DISTANCE_DESC = 'DISTANCE_DESC'
}

export enum StopAreasSort {
  ALPHA_ASC = 'ALPHA_ASC',
  DISTANCE_ASC = 'DISTANCE_ASC',
  DISTANCE_DESC = 'DISTANCE_DESC'
}

export type StripeSecuredPaymentCardInput = {
  isDefault: Scalars['Boolean']['input'];
  label?: InputMaybe<Scalars['String']['input']>;
  paymentMethodId: Scalars['ID']['input'];
  shop: Scalars['ID']['input'];
};

/**
 * eq asks for the whole text, contains for a part of it: "pass" is contained in "day-pass" but
 * doesn't equal it. Use eq for looking up one item by its slug.
 */
export type TextFilter = {
  contains?: InputMaybe<Scalars['String']['input']>;
  eq?: InputMaybe<Scalars['String']['input']>;
};

/**
 * Networks are a plain list of ids here, not an IdFilter. Time frames can be combined, so [NOW,
 * FUTURE] asks for tickets that are not past.
 */
export type TicketsSearch = {
  enabled?: InputMaybe<Scalars['Boolean']['input']>;
  inValidation?: InputMaybe<Scalars['Boolean']['input']>;
  networks?: InputMaybe<Array<Scalars['ID']['input']>>;
  timeFrames?: InputMaybe<Array<TicketsSearchTimeFrame>>;
};

export enum TicketsSearchTimeFrame {
  FUTURE = 'FUTURE',
  NOW = 'NOW',
  PAST = 'PAST'
}

export type TicketsSort = {
  createdAt?: InputMaybe<SortOrder>;
};

export enum TransferState {
  ERROR = 'ERROR',
  OK = 'OK',
  PENDING = 'PENDING'
}

/**
 * Covers more than rides: WAITING, BOARDING and ALIGHTING are members as well. Code that counts
 * vehicles or changes must pick out the members it means instead of counting sections.
 */
export enum TransferType {
  ALIGHTING = 'ALIGHTING',
  BOARDING = 'BOARDING',
  BSS_PUT_BACK = 'BSS_PUT_BACK',
  BSS_RENT = 'BSS_RENT',
  BSS_SECTIONS = 'BSS_SECTIONS',
  CAR_SHARING = 'CAR_SHARING',
  CROW_FLY = 'CROW_FLY',
  LANDING = 'LANDING',
  ON_DEMAND_TRANSPORT = 'ON_DEMAND_TRANSPORT',
  PARK = 'PARK',
  PUBLIC_TRANSPORT = 'PUBLIC_TRANSPORT',
  RIDE_SHARING = 'RIDE_SHARING',
  STAY_IN = 'STAY_IN',
  STREET_NETWORK = 'STREET_NETWORK',
  TRANSFER = 'TRANSFER',
  WAITING = 'WAITING',
  WALKING = 'WALKING'
}

export type TransfersTicketSearch = {
  network?: InputMaybe<Scalars['ID']['input']>;
};

export type TransfersTicketSort = {
  createdAt?: InputMaybe<SortOrder>;
};

export type UpdateCommunityInput = {
  name: Scalars['String']['input'];
};

/**
 * A role belongs to a user within a community, so both ids are needed to find the membership.
 */
export type UpdateMemberInput = {
  communityId: Scalars['ID']['input'];
  role: UpdateMemberRole;
  userId: Scalars['ID']['input'];
};

/**
 * Leaves out ADMIN, which CommunityRole has, so this input can't make someone the admin. A
 * CommunityRole value doesn't fit here directly and has to be mapped.
 */
export enum UpdateMemberRole {
  CO_ADMIN = 'CO_ADMIN',
  MEMBER = 'MEMBER'
}

/**
 * The date has no offset and uses a space, as in "2024-03-07 09:05". toISOString won't do, as it
 * converts to UTC and writes a "T"; format the local parts with leading zeros.
 */
export type UpdateUserActivityInput = {
  appVersion?: InputMaybe<Scalars['String']['input']>;
  /** Local time, "YYYY-MM-DD HH:mm". */
  date: Scalars['String']['input'];
  network?: InputMaybe<Scalars['ID']['input']>;
  os?: InputMaybe<DevicePlatform>;
  osVersion?: InputMaybe<Scalars['String']['input']>;
};

/**
 * Names differ from CreateAddressInput: zip for postalCode, street for streetLine1. As all fields
 * here are optional, a CreateAddressInput held in a variable is accepted by the compiler, though
 * it brings fields that GraphQL refuses as unknown. Map them one by one.
 */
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

export type UserAttributesArgs = {
  /** YYYY-MM-DD */
  birthdate?: InputMaybe<Scalars['String']['input']>;
  gender?: InputMaybe<Gender>;
  locale?: InputMaybe<Scalars['String']['input']>;
  phone?: InputMaybe<Scalars['String']['input']>;
};

/**
 * Users also have a NetworkUserState and a ShopUserState, and HEALTHY occurs in all three. Being
 * healthy in one says nothing of the others, and the enums can't be compared directly.
 */
export enum UserStateEnum {
  BANNED = 'BANNED',
  HEALTHY = 'HEALTHY',
  IN_SURVEILLANCE = 'IN_SURVEILLANCE',
  SUSPEND = 'SUSPEND',
  SYNCHRONIZATION_PROBLEM = 'SYNCHRONIZATION_PROBLEM'
}

/**
 * A position kept elsewhere as [2.35, 48.85] has to be turned round to [48.85, 2.35]. Neither the
 * compiler nor a check of ranges would catch the mistake here, since both numbers are possible
 * latitudes. The validation date must carry its offset, so that the instant is clear whatever the
 * zone.
 */
export type ValidateTicketInput = {
  /** [latitude, longitude]: the other way round than everywhere else. */
  coordinates?: InputMaybe<Array<Scalars['Float']['input']>>;
  network: Scalars['ID']['input'];
  passengers: Scalars['Int']['input'];
  /** The text of the code scanned on board. */
  qrCodeId?: InputMaybe<Scalars['String']['input']>;
  validationDate: Scalars['DateTimeOffset']['input'];
};

export enum ValidationState {
  INVALID = 'INVALID',
  PENDING = 'PENDING',
  VALID = 'VALID'
}

export enum WalkingSpeedEnum {
  FAST = 'FAST',
  MEDIUM = 'MEDIUM',
  SLOW = 'SLOW'
}

export type WalletOperationSearch = {
  /** The shop's id. */
  shopAccount: Scalars['ID']['input'];
};

export type WalletOperationSort = {
  createdAt?: InputMaybe<SortOrder>;
};

/**
 * Refusals are ordinary values next to SUCCESS, so code that receives one has to compare with
 * SUCCESS before reporting the transfer as done. Several concern CreateWalletTransferInput's
 * fields: the amount, the receiver and the shop account.
 */
export enum WalletTransferState {
  AMOUNT_NOT_FOUND = 'AMOUNT_NOT_FOUND',
  AMOUNT_NOT_VALID = 'AMOUNT_NOT_VALID',
  INSUFFICIENT_BALANCE = 'INSUFFICIENT_BALANCE',
  INVALID_TRANSFER_ARGS = 'INVALID_TRANSFER_ARGS',
  NOT_ALLOWED_TO_SAME_ACCOUNT = 'NOT_ALLOWED_TO_SAME_ACCOUNT',
  RECEIVER_AND_EMAIL_NOT_EXIST = 'RECEIVER_AND_EMAIL_NOT_EXIST',
  SHOP_ACCOUNT_NOT_ENABLED = 'SHOP_ACCOUNT_NOT_ENABLED',
  SHOP_NOT_FOUND = 'SHOP_NOT_FOUND',
  SUCCESS = 'SUCCESS',
  USER_NO_WALLET_CARD = 'USER_NO_WALLET_CARD'
}

/**
 * Convert with rounding: 19.99 * 100 gives 1998.9999999999998 in JavaScript, which is no Int,
 * while Math.round makes it 1999. The card is named by its id, so no card number is sent here.
 */
export type WordlinePaymentInput = {
  /** Minor units. */
  amount: Scalars['Int']['input'];
  paymentCardId: Scalars['ID']['input'];
  shop: Scalars['ID']['input'];
};
