import type { StorageKey } from './storage-keys';

type Shape = 'string' | 'string?' | 'number' | readonly [Shape] | { readonly [member: string]: Shape };

/** Any object or list. */
const RECORD = {};
const TOKEN = { access_token: 'string', refresh_token: 'string?' } as const;
const entriesOf = (value: Shape): Shape => [{ passenger: 'string', value }];

/**
 * What each record must contain so that the code that reads it doesn't fail. Optional parts are left out: that code checks them
 * itself.
 */
const shapes: Partial<Record<StorageKey, Shape>> = {
  CURRENT_LOCATION: { id: 'string' },
  SWITCH_NETWORK: RECORD,
  WIDGETS: [{ id: 'number', name: 'string', position: 'number' }],
  GEOLOCATION: { nearest: 'string?' },
  LANG: 'string',
  UUID: 'string',
  KEYCLOAK_TOKEN: TOKEN,
  MOB_TOKEN: TOKEN,
  MOBILITIES_FAVORITES: { services: [{ service: 'string' }], network: 'string' },
  TERMS: { appTerms: RECORD },
  DIAGNOSTIC: { GEOLOCATION: RECORD, CAMERA: RECORD },
  NOTIFICATIONS: [{ id: 'string' }],
  TABS: RECORD,
  PREFERENCES: { geovelo: RECORD, karos: RECORD },
  RECENT_TRIPS: [{ departure: RECORD, arrival: RECORD }],
  TICKETS: [
    {
      id: 'string',
      createdAt: 'string',
      service: { id: 'string' },
      transfers: [RECORD],
      validations: { validations: [RECORD] },
    },
  ],
  TICKET_QUEUE_VALIDATIONS: entriesOf({ ticketId: 'string' }),
  SENT_TRIPS: entriesOf({ request: { ticketId: 'string' }, former: 'number', sentAt: 'number' }),
  MAIL_CODES: entriesOf({ at: 'number' }),
  PENDING_PAYMENTS: entriesOf({
    id: 'string',
    kind: 'string',
    shopId: 'string',
    sentAt: 'number',
    until: 'number',
    former: ['string'],
  }),
  ASKED_LINES: entriesOf({ id: 'string', order: 'string', until: 'number' }),
  HOME: { parts: RECORD },
  UPDATE: { version: 'string' },
};

/** What a ticket lacks if an older version of the app has stored it as it came from a gateway that leaves out empty lists. */
const TICKET_LISTS = { passengers: [], profiles: [], transfers: [], translations: [], validations: { validations: [] } };

function fill(record: unknown, lists: object): void {
  if (!(record instanceof Object) || record instanceof Array) return;
  const members = record as Record<string, unknown>;
  for (const [name, empty] of Object.entries(lists)) fill((members[name] ??= structuredClone(empty)), empty as object);
}

function fits(value: unknown, shape: Shape): boolean {
  if (typeof shape === 'string') return shape.startsWith(typeof value) || (shape.endsWith('?') && value == null);
  if (shape instanceof Array) return value instanceof Array && value.every((entry) => fits(entry, shape[0]));
  const members = value as Record<string, unknown>;
  return !!value && typeof value === 'object' && Object.entries(shape).every(([name, inner]) => fits(members[name], inner));
}

/**
 * Returns the record if it has its shape, else null. An older version of the app may have stored it differently. From a list,
 * only the entries that don't fit are left out.
 */
export function readRecord(key: StorageKey, value: unknown): unknown {
  const shape = shapes[key];
  if (!shape || value == null) return value;
  if (key === 'TICKETS' && value instanceof Array) for (const ticket of value) fill(ticket, TICKET_LISTS);
  if (fits(value, shape)) return value;
  // Also logged if the type of a record was changed, but not its shape above.
  console.error(`Of the stored ${key}, not everything can be used.`);
  return shape instanceof Array && value instanceof Array ? value.filter((entry) => fits(entry, shape[0])) : null;
}
