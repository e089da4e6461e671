const keys = [
  'CURRENT_LOCATION',
  'SWITCH_NETWORK',
  'WIDGETS',
  'GEOLOCATION',
  'LANG',
  'UUID',
  'KEYCLOAK_TOKEN',
  'MOB_TOKEN',
  'MOBILITIES_FAVORITES',
  'TERMS',
  'DIAGNOSTIC',
  'TUTO_SHOWN',
  'TUTO_MOBILITY',
  'TUTO_NOTIFICATIONS',
  'IS_DEVELOPER',
  'TTS',
  'FAKE_ADDRESS',
  'NOTIFICATIONS',
  'TABS',
  'PREFERENCES',
  'RECENT_TRIPS',
  'TICKETS',
  'TICKET_QUEUE_VALIDATIONS',
  'PHOTOS',
] as const;

export type StorageKey = (typeof keys)[number];

/** The keys that several parts of the app share; each key's text is its name. */
export const StorageKeys = {
  DEFAULT: {
    name: 'default',
    keys: Object.fromEntries(keys.map((key) => [key, key])) as { [K in StorageKey]: K },
  },
};
