/*
 * Replaces `window.fetch` with a function that answers chosen GraphQL operations from fixed data.
 * A handler names its operation by kind and name, and `switches` says which handlers are on. After
 * `start`, `findHandler` looks up each request that has a string body; a request without an active
 * handler goes to the `fetch` that was there before. Switches are read per request, so a change to
 * the map takes effect without another `start`.
 */
import { CHARGING_LOCATION, CHARGING_STATIONS } from './mock-charging';
import { MAIN_DEPARTURES } from './mock-departures';
import { TEST_NETWORK } from './mock-network';
import { FARES, PRODUCT_VARIANTS, REQUEST_ID, SERVICE_SUBSCRIPTIONS } from './mock-shop';
import { MOCKS_ENABLED } from './mocks-enabled';

interface MockHandler {
  kind: 'query' | 'mutation';
  /** Exact name of the operation, in the same case. */
  operation: string;
  /** The answer, whatever the request's variables. */
  data: unknown;
  delayMs?: number;
}

/** Operations that the gateway's schema lacks, so that they can't be generated. */
const DOCUMENTS = {
  FaresConfig: 'query FaresConfig($networkId: Int!) { network(id: $networkId) { faresConfig } }',
  getConduentFaresRequestId:
    'query getConduentFaresRequestId($journeys: Journeys, $shopId: String, $customerId: String) { requestId }',
};

const query = (operation: string, data: unknown, delayMs?: number): MockHandler => ({ kind: 'query', operation, data, delayMs });
const mutation = (operation: string, data: unknown): MockHandler => ({ kind: 'mutation', operation, data });

/**
 * Splits at spaces and opening brackets, so the second piece is the name: `query
 * FaresConfig($networkId` gives `FaresConfig`.
 */
const nameOf = (document: string) => document.split(/[ (]/)[1];

/** All mocked answers, each with whether it is in use. */
const SWITCHES: [MockHandler, boolean][] = [
  [mutation('sendValidatePhoneSms', { sendValidatePhoneSms: true }), false],
  [mutation('ValidatePhoneCode', null), false],
  [query('getServiceSubscriptions', SERVICE_SUBSCRIPTIONS), false],
  [query(nameOf(DOCUMENTS.getConduentFaresRequestId), REQUEST_ID, 1000), false],
  [query('fares', FARES), false],
  [query('GetProductVariants', PRODUCT_VARIANTS), false],
  [query('mainDepartures', MAIN_DEPARTURES), false],
  [query('PoiStationsRectangles', { network: { navitia: { area: { pois: CHARGING_STATIONS } } } }), false],
  [query('PoiStations', { network: { pois: { pois: CHARGING_STATIONS } } }), false],
  [query('networkByID', { network: TEST_NETWORK }), false],
  [mutation('chargingLocationDetail', CHARGING_LOCATION), false],
];

/** Answers chosen operations in the page itself; all other requests go to the network. */
export class GraphqlMockLayer {
  readonly switches: Map<MockHandler, boolean>;

  constructor(isEnabled: boolean = MOCKS_ENABLED) {
    // Each layer gets its own map, so a switch set on one leaves `SWITCHES` and other layers as
    // they are.
    this.switches = new Map(isEnabled ? SWITCHES : []);
  }

  start(): void {
    // Taken before the assignment below; otherwise `send` would call the replacement itself and
    // never reach the network.
    const send = window.fetch.bind(window);
    window.fetch = async (address, request) => {
      const handler = typeof request?.body === 'string' ? this.findHandler(request.body) : undefined;
      // The check is on the handler, not on its data, so a handler whose data is null still
      // answers.
      if (!handler) return send(address, request);
      if (handler.delayMs) await new Promise((resolve) => setTimeout(resolve, handler.delayMs));
      return Response.json({ data: handler.data });
    };
  }

  private findHandler(body: string): MockHandler | undefined {
    const active = [...this.switches].filter(([, isOn]) => isOn).map(([handler]) => handler);
    // The `\b` after the name keeps `PoiStations` from matching `PoiStationsRectangles`. The first
    // active handler in map order wins.
    return active.find(({ kind, operation }) => new RegExp(`\\b${kind} ${operation}\\b`).test(body));
  }
}
