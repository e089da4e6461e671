/**
 * When a record is removed: never (`phone`), at the end of the session (`session`: it belongs to the signed-in passenger), or
 * with the account (`account`: it outlives a sign-out, so each entry names its passenger, and `AccountRecordsService` reads and
 * writes it).
 */
type Lifetime = 'phone' | 'session' | 'account';

const lifetimes = {
  CURRENT_LOCATION: 'phone',
  SWITCH_NETWORK: 'phone',
  WIDGETS: 'phone',
  GEOLOCATION: 'phone',
  LANG: 'phone',
  UUID: 'phone',
  KEYCLOAK_TOKEN: 'session',
  MOB_TOKEN: 'session',
  MOBILITIES_FAVORITES: 'session',
  TERMS: 'phone',
  DIAGNOSTIC: 'phone',
  TUTO_SHOWN: 'phone',
  TUTO_MOBILITY: 'phone',
  TUTO_NOTIFICATIONS: 'phone',
  IS_DEVELOPER: 'phone',
  TTS: 'phone',
  FAKE_ADDRESS: 'phone',
  NOTIFICATIONS: 'phone',
  TABS: 'phone',
  PREFERENCES: 'phone',
  RECENT_TRIPS: 'session',
  TICKETS: 'session',
  TICKET_QUEUE_VALIDATIONS: 'account',
  SENT_TRIPS: 'account',
  MAIL_CODES: 'account',
  PENDING_PAYMENTS: 'account',
  ASKED_LINES: 'account',
  HOME: 'session',
  PHOTOS: 'phone',
  UPDATE: 'phone',
} as const satisfies Record<string, Lifetime>;

export type StorageKey = keyof typeof lifetimes;
const keys = Object.keys(lifetimes) as StorageKey[];

/**
 * The store and its keys; the text of each key is its name. A new record needs a line in `lifetimes`, which decides when it is
 * removed, and its shape in `record-shapes.ts`.
 */
export const StorageKeys = {
  DEFAULT: {
    name: 'default',
    keys: Object.fromEntries(keys.map((key) => [key, key])) as { [K in StorageKey]: K },
  },
};

export type KeyThatGoesWith<End extends Lifetime> = {
  [K in StorageKey]: (typeof lifetimes)[K] extends End ? K : never;
}[StorageKey];

export const keysThatGoWith = <End extends Lifetime>(end: End): KeyThatGoesWith<End>[] =>
  keys.filter((key): key is KeyThatGoesWith<End> => lifetimes[key] === end);
