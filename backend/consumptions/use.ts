/*
 * Defines how a use is stored and completes new records. Where the API has whole objects, a record
 * mostly holds ids, which the resolvers look up. `aUse` derives times from the start and the
 * duration, and fills in defaults for the rest.
 */
import type { InvoiceRecord } from '../debts/debts.seed.ts';
import type { Consumption, ConsumptionPlace, TransportInfo } from '../schema.generated.ts';
import { toText } from '../timetable/town-time.ts';

type Told = 'ticket' | 'order' | 'invoice' | 'network' | 'service';

/** One use of a service by a passenger. */
export type ConsumptionRecord = Omit<Consumption, Told> & {
  owner: string;
  /** Ids of network and service. */
  network: string;
  service: string;
  ticket: string | null;
  order: string | null;
  invoice: InvoiceRecord | null;
};

const placeAt = (time: number, label: string | null): ConsumptionPlace => ({
  id: null,
  date: toText(time),
  label,
  location: null,
});

interface Use {
  id: string;
  owner: string;
  network: string;
  service: string;
  title: string;
  /** Start, in milliseconds. */
  from: number;
  /** Duration in minutes. Null while the use goes on. */
  lasts?: number | null;
  /** Names of the places where the use begins and ends. */
  places?: readonly [string | null, string | null];
  info?: TransportInfo | null;
  /**
   * Applied last, so it overrides computed fields too, but nothing is computed again: `to: null`
   * here leaves the time of recording as it was.
   */
  own?: Partial<ConsumptionRecord>;
}

/**
 * A duration left out means 20 minutes; an explicit null means that the use has no end yet.
 */
export function aUse({ title, from, lasts = 20, places = [null, null], info = null, own, ...use }: Use): ConsumptionRecord {
  // A finished use is recorded at its end, 1,200,000 ms after the start for 20 minutes, and an
  // unfinished one at its start.
  const recordedAt = toText(from + 60_000 * (lasts ?? 0));
  return {
    ...use,
    title: { text: title, vars: [] },
    label: { text: title, vars: [] },
    createdAt: recordedAt,
    updatedAt: recordedAt,
    transportInfo: info,
    distance: null,
    duration: lasts === null ? null : lasts * 60,
    from: placeAt(from, places[0]),
    to: lasts === null ? null : placeAt(from + lasts * 60_000, places[1]),
    price: null,
    status: 'CONFIRMED',
    ticket: null,
    order: null,
    invoice: null,
    ...own,
  };
}

export const aRide = (fr: string, en = fr, passengers = 1): TransportInfo => ({
  __typename: 'PublicTransport',
  name: fr,
  passengers,
  translations: [
    { languageCode: 'fr', name: fr },
    { languageCode: 'en', name: en },
  ],
});
