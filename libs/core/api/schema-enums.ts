/*
 * Gathers the enumerations in one module, by three routes. Some are passed on unchanged from the
 * generated schema, some are cut down to chosen members by the helper some, and the rest are built
 * by texts from nothing but their member names. The last two kinds are plain constant objects and
 * don't export a type of the same name, so a type has to be derived with typeof. The namespace
 * import serves the cut-down ones, which need the whole enumeration to pick from.
 */
import * as Schema from './schema.generated';

/**
 * The enumerations of the backend's federated schema, to be imported together:
 * `import * as SchemaEnums from '@core/api/schema-enums'`, then `SchemaEnums.PhysicalMode.TRAIN`.
 * Where the app's documents know more members than the federated schema, `schema.generated.ts` has them all.
 */
export {
  AccountStateEnum,
  ActivityStateEnum,
  AlgorithmType,
  AssetType,
  ClosedStateEnum,
  DataFreshness,
  DatetimeRepresents,
  DirectionType,
  DocumentStatus,
  Equipment,
  Feature,
  Gender,
  JourneyStatus,
  JourneyType,
  LanguageCode,
  NotificationSeverityEnum,
  PaymentCardAuthenticationStatus,
  PaymentCardStateEnum,
  PaymentCardStateExpiredEnum,
  PhysicalMode,
  PictureStatus,
  ServiceSubscriptionState,
  Sort,
  SortArgsEnum,
  SortOrder,
  SortOrderEnum,
  SortVehicleArgs,
  StopAreasSort,
  TransferState,
  UserStateEnum,
  ValidationState,
} from './schema.generated';

/**
 * Copies the named members and keeps their values from the source enumeration, so they still
 * compare equal to values typed with the full one. Name is limited to the keys of the source, so a
 * member that is renamed or dropped in the schema stops the build here. The cast is needed because
 * Object.fromEntries loses track of the individual keys.
 */
const some = <Enumeration, Name extends keyof Enumeration>(all: Enumeration, ...names: Name[]) =>
  Object.fromEntries(names.map((name) => [name, all[name]])) as Readonly<Pick<Enumeration, Name>>;

/**
 * The PURE mark tells a bundler that the call has no side effects, so the constant can be dropped
 * when nothing uses it. Without the mark a bundler may have to keep the call, and with it the
 * source enumeration.
 */
export const AgreementCategory = /* @__PURE__ */ some(Schema.AgreementCategory, 'CGU', 'CGV', 'COOKIES', 'RGPD');
export const DocumentType = /* @__PURE__ */ some(
  Schema.DocumentType,
  'DRIVER_LICENSE',
  'ID_CARD',
  'PASSPORT',
  'PROOF_OF_ADDRESS',
  'SELFIE_ID_CARD',
);
export const PaymentInputOriginEnum = /* @__PURE__ */ some(Schema.PaymentInputOriginEnum, 'CONSUMPTION', 'POST_PAYMENT', 'USER');
/**
 * The psp of a payment card is typed with the full enumeration, so code that compares it with
 * these two members should also handle a value that equals neither.
 */
export const PaymentServiceProvider = /* @__PURE__ */ some(Schema.PaymentServiceProvider, 'STRIPE', 'WALLET');
export const ServiceCategory = /* @__PURE__ */ some(
  Schema.ServiceCategory,
  'BIKE_RENTAL',
  'BIKE_SHARING',
  'CAR_SHARING',
  'PARKING',
  'PUBLIC_TRANSPORT',
);
/**
 * A switch over these members needn't cover every value of the full enumeration, so keep a default
 * branch where the value comes from an answer.
 */
export const TransferType = /* @__PURE__ */ some(
  Schema.TransferType,
  'ALIGHTING',
  'BOARDING',
  'BSS_PUT_BACK',
  'BSS_RENT',
  'CROW_FLY',
  'LANDING',
  'ON_DEMAND_TRANSPORT',
  'PARK',
  'PUBLIC_TRANSPORT',
  'RIDE_SHARING',
  'STAY_IN',
  'STREET_NETWORK',
  'TRANSFER',
  'WAITING',
);

/** Creates an enumeration whose members have their own names as values. */
const texts = <Name extends string>(...names: Name[]) =>
  Object.fromEntries(names.map((name) => [name, name])) as { readonly [Member in Name]: Member };

/**
 * From here on the values equal the names, letter for letter: AdjustmentType.PROMOTION is
 * 'PROMOTION', and CurrencyCode.Eur is 'Eur', which isn't equal to 'EUR'. The helper accepts any
 * string, so a misspelt member compiles here, unlike in the cut-down enumerations above, where it
 * would be an error.
 */
export const AdjustmentType = /* @__PURE__ */ texts('DISTRIBUTED_ORDER_PROMOTION', 'PROMOTION');
export const ConsumptionStateEnum = /* @__PURE__ */ texts('CANCELED', 'ERROR', 'FINISHED', 'PENDING');
// prettier-ignore
export const CurrencyCode = /* @__PURE__ */ texts(
  'Aed', 'Afn', 'All', 'Amd', 'Ang', 'Aoa', 'Ars', 'Aud', 'Awg', 'Azn', 'Bam', 'Bbd', 'Bdt', 'Bgn', 'Bhd', 'Bif', 'Bmd', 'Bnd',
  'Bob', 'Brl', 'Bsd', 'Btn', 'Bwp', 'Byn', 'Bzd', 'Cad', 'Cdf', 'Chf', 'Clp', 'Cny', 'Cop', 'Crc', 'Cuc', 'Cup', 'Cve', 'Czk',
  'Djf', 'Dkk', 'Dop', 'Dzd', 'Egp', 'Ern', 'Etb', 'Eur', 'Fjd', 'Fkp', 'Gbp', 'Gel', 'Ghs', 'Gip', 'Gmd', 'Gnf', 'Gtq', 'Gyd',
  'Hkd', 'Hnl', 'Hrk', 'Htg', 'Huf', 'Idr', 'Ils', 'Inr', 'Iqd', 'Irr', 'Isk', 'Jmd', 'Jod', 'Jpy', 'Kes', 'Kgs', 'Khr', 'Kmf',
  'Kpw', 'Krw', 'Kwd', 'Kyd', 'Kzt', 'Lak', 'Lbp', 'Lkr', 'Lrd', 'Lsl', 'Lyd', 'Mad', 'Mdl', 'Mga', 'Mkd', 'Mmk', 'Mnt', 'Mop',
  'Mru', 'Mur', 'Mvr', 'Mwk', 'Mxn', 'Myr', 'Mzn', 'Nad', 'Ngn', 'Nio', 'Nok', 'Npr', 'Nzd', 'Omr', 'Pab', 'Pen', 'Pgk', 'Php',
  'Pkr', 'Pln', 'Pyg', 'Qar', 'Ron', 'Rsd', 'Rub', 'Rwf', 'Sar', 'Sbd', 'Scr', 'Sdg', 'Sek', 'Sgd', 'Shp', 'Sll', 'Sos', 'Srd',
  'Ssp', 'Stn', 'Svc', 'Syp', 'Szl', 'Thb', 'Tjs', 'Tmt', 'Tnd', 'Top', 'Try', 'Ttd', 'Twd', 'Tzs', 'Uah', 'Ugx', 'Usd', 'Uyu',
  'Uzs', 'Ves', 'Vnd', 'Vuv', 'Wst', 'Xaf', 'Xcd', 'Xof', 'Xpf', 'Yer', 'Zar', 'Zmw', 'Zwl',
);
export const DeletionResult = /* @__PURE__ */ texts('DELETED', 'NOT_DELETED');
/**
 * Object.fromEntries keeps the order of the names, so Object.values gives the members in the order
 * in which they are written. Reordering them changes any list that is built that way.
 */
export const Effect = /* @__PURE__ */ texts(
  'ADDITIONAL_SERVICE',
  'DETOUR',
  'MODIFIED_SERVICE',
  'NO_SERVICE',
  'OTHER_EFFECT',
  'REDUCED_SERVICE',
  'SIGNIFICANT_DELAYS',
  'STOP_MOVED',
  'UNKNOWN_EFFECT',
);
export const FriendRequestMethod = /* @__PURE__ */ texts('EMAIL', 'QRCODE');
/**
 * The types say readonly, but that holds for the compiler alone: the objects aren't frozen at run
 * time.
 */
export const FriendRequestStatus = /* @__PURE__ */ texts('ACCEPTED', 'EXPIRED', 'PENDING', 'REFUSED');
// prettier-ignore
export const HistoryEntryType = /* @__PURE__ */ texts(
  'CUSTOMER_ADDED_TO_GROUP', 'CUSTOMER_ADDRESS_CREATED', 'CUSTOMER_ADDRESS_DELETED', 'CUSTOMER_ADDRESS_UPDATED',
  'CUSTOMER_DETAIL_UPDATED', 'CUSTOMER_EMAIL_UPDATE_REQUESTED', 'CUSTOMER_EMAIL_UPDATE_VERIFIED', 'CUSTOMER_NOTE',
  'CUSTOMER_PASSWORD_RESET_REQUESTED', 'CUSTOMER_PASSWORD_RESET_VERIFIED', 'CUSTOMER_PASSWORD_UPDATED', 'CUSTOMER_REGISTERED',
  'CUSTOMER_REMOVED_FROM_GROUP', 'CUSTOMER_VERIFIED', 'ORDER_CANCELLATION', 'ORDER_COUPON_APPLIED', 'ORDER_COUPON_REMOVED',
  'ORDER_FULFILLMENT', 'ORDER_FULFILLMENT_TRANSITION', 'ORDER_MODIFIED', 'ORDER_NOTE', 'ORDER_PAYMENT_TRANSITION',
  'ORDER_REFUND_TRANSITION', 'ORDER_STATE_TRANSITION',
);
export const HistoryTypeEnum = /* @__PURE__ */ texts(
  'AGREEMENT_CONSENT',
  'DOCUMENT_REVIEW',
  'SERVICE_SUBSCRIPTION',
  'USER_STATE',
  'USER_TAG',
);
export const ImpactedObjectEnum = /* @__PURE__ */ texts('LINE', 'NETWORK', 'ROUTE', 'STOP_AREA', 'STOP_POINT', 'TRIP');
/**
 * Such a constant is an ordinary object with string values, so Object.keys and Object.values give
 * the same list. There is no reverse lookup as in a numeric TypeScript enum, and none is needed,
 * since name and value are the same.
 */
export const Instance = /* @__PURE__ */ texts('DEFAULT', 'QUENVO_SNCF', 'SNCF');
export const JobStatus = /* @__PURE__ */ texts('ERROR', 'NOT_FOUND', 'OK', 'PENDING');
export const ManagerRoleEnum = /* @__PURE__ */ texts('ADMIN_OPERATOR', 'ATTACHMENTS_OPERATOR', 'SUPER_ADMIN');
export const MessageOriginEnum = /* @__PURE__ */ texts('APP_CUSTOMER_FORM', 'EVENT_OPERATOR', 'EVENT_USER');
export const ParentGroup = /* @__PURE__ */ texts('COMPANIES', 'NETWORKS', 'SERVICES');
export const PaymentTypeEnum = /* @__PURE__ */ texts('POST', 'PRE');
export const QrCodeType = /* @__PURE__ */ texts('STOP', 'UNKNOWN', 'VEHICLE');
/**
 * Shares ACCEPTED, PENDING and REFUSED with FriendRequestStatus. As the values are plain strings,
 * equal names are equal values across constants, and the compiler won't object when a member of
 * one is used for the other.
 */
export const RecurrentPaymentState = /* @__PURE__ */ texts('ACCEPTED', 'CANCELED', 'PENDING', 'REFUSED');
export const RtTripStatus = /* @__PURE__ */ texts('AHEAD', 'LATE', 'NO_DATA', 'ON_TIME');
export const SectionMode = /* @__PURE__ */ texts('BIKE', 'CAR', 'TAXI', 'WALKING');
export const ShopInstance = /* @__PURE__ */ texts('VENDURE');
export const TicketUserSearchState = /* @__PURE__ */ texts('EXPIRED', 'FUTURE', 'VALIDABLE');
// prettier-ignore
export const TransportMode = /* @__PURE__ */ texts(
  'AIR', 'BOAT', 'BUS', 'BUS_RAPID_TRANSIT', 'COACH', 'FERRY', 'FUNICULAR', 'LOCAL_TRAIN', 'LONG_DISTANCE_TRAIN', 'METRO',
  'RAIL_SHUTTLE', 'RAPID_TRANSIT', 'SHUTTLE', 'SUSPENDED_CABLE_CAR', 'TAXI', 'TRAIN', 'TRAMWAY',
);
export const TravelerType = /* @__PURE__ */ texts('FAST_WALKER', 'LUGGAGE', 'SLOW_WALKER', 'STANDARD', 'WHEELCHAIR');
/**
 * Core__Purpose and Join__Graph keep the double underscore with which federation marks the names
 * of its own schema parts. They describe how the schema is put together, and the members of
 * Join__Graph stand for the graphs it is joined from.
 */
export const Core__Purpose = /* @__PURE__ */ texts('EXECUTION', 'SECURITY');
// prettier-ignore
export const Join__Graph = /* @__PURE__ */ texts(
  'AGREEMENT', 'BUDGET', 'CARD', 'CERTIFICATION', 'CONSUMPTION', 'DEBT', 'DOCUMENT', 'EXPORT', 'FRIEND', 'HISTORY', 'MESSAGE',
  'NETWORK', 'NOTIFICATION', 'PAYMENT_CARD', 'PAYMENT_SCHEDULER', 'POI', 'PRODUCT_ACTIVATION', 'QR_CODE', 'RT_TRIP', 'SERVICE',
  'SHOP_API', 'TICKET', 'TRANSPORT', 'TRAVEL', 'USER', 'VEHICLE', 'WALLET',
);
