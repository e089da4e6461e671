import { GraphqlMockLayer } from './graphql-mock-layer';

describe('GraphqlMockLayer', () => {
  const network = vi.fn(() => Promise.resolve(Response.json('from the network')));
  const ask = async (query: string) =>
    (await fetch('/graphql', { method: 'POST', body: JSON.stringify({ query }) })).json() as unknown;

  const start = (layer: GraphqlMockLayer, ...on: string[]) => {
    vi.stubGlobal('fetch', network);
    for (const handler of layer.switches.keys()) if (on.includes(handler.operation)) layer.switches.set(handler, true);
    layer.start();
  };
  afterEach(() => vi.unstubAllGlobals());

  it('is empty unless it is enabled, and then still answers nothing by itself', async () => {
    expect(new GraphqlMockLayer().switches.size).toBe(0);
    const layer = new GraphqlMockLayer(true);
    start(layer);
    expect(await ask('query networkByID($id: ID!) {')).toBe('from the network');
  });

  it('answers what is on, by kind and exact name', async () => {
    start(new GraphqlMockLayer(true), 'PoiStations', 'ValidatePhoneCode');
    expect(await ask('query PoiStations($coord: [Float!]!) {')).toMatchObject({
      data: { network: { pois: { pois: { length: 5 } } } },
    });
    expect(await ask('mutation ValidatePhoneCode {')).toEqual({ data: null });
    for (const other of ['query PoiStationsRectangles {', 'query poiStations {', 'query ValidatePhoneCode {'])
      expect(await ask(other)).toBe('from the network');
  });
});
