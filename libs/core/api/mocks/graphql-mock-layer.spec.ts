/*
 * Checks the mock layer from the outside: a stubbed `fetch` stands for the network, and the
 * answers show whether they came from that stub or from a mock. `start` sets the stub, turns on
 * the named switches and starts the layer; `ask` then posts a query as JSON text.
 */
import { GraphqlMockLayer } from './graphql-mock-layer';

describe('GraphqlMockLayer', () => {
  const network = vi.fn(() => Promise.resolve(Response.json('from the network')));
  const ask = async (query: string) =>
    (await fetch('/graphql', { method: 'POST', body: JSON.stringify({ query }) })).json() as unknown;

  const start = (layer: GraphqlMockLayer, ...on: string[]) => {
    // The stub has to come first, since `layer.start()` keeps the `fetch` it finds and passes
    // unmocked requests to it.
    vi.stubGlobal('fetch', network);
    for (const handler of layer.switches.keys()) if (on.includes(handler.operation)) layer.switches.set(handler, true);
    layer.start();
  };
  afterEach(() => vi.unstubAllGlobals());

  it('has no switches unless it is enabled, and leaves requests to the network while all are off', async () => {
    expect(new GraphqlMockLayer().switches.size).toBe(0);
    const layer = new GraphqlMockLayer(true);
    start(layer);
    expect(await ask('query networkByID($id: ID!) {')).toBe('from the network');
  });

  it('answers only operations that are switched on, by their kind and exact name', async () => {
    start(new GraphqlMockLayer(true), 'PoiStations', 'ValidatePhoneCode');
    expect(await ask('query PoiStations($coord: [Float!]!) {')).toMatchObject({
      data: { network: { pois: { pois: { length: 5 } } } },
    });
    expect(await ask('mutation ValidatePhoneCode {')).toEqual({ data: null });
    // Each differs in one point from an operation that is on: a longer name, another case, another
    // kind.
    for (const other of ['query PoiStationsRectangles {', 'query poiStations {', 'query ValidatePhoneCode {'])
      expect(await ask(other)).toBe('from the network');
  });
});
