import { TestBed } from '@angular/core/testing';
import { PoiFetchService } from '@core/api/poi/poi-fetch.service';
import { AddressService } from '@core/foundation/addresses/address.service';
import { PoisService } from './pois.service';

it('groups what lies around a point by its type, the nearest first', async () => {
  const getPOIStations = vi.fn();
  const convertPOIAddressForMap = async ({ id }: { id: string }) => ({ id });
  TestBed.configureTestingModule({
    providers: [
      { provide: PoiFetchService, useValue: { getPOIStations } },
      { provide: AddressService, useValue: { convertPOIAddressForMap } },
    ],
  });
  const around = () => TestBed.inject(PoisService).getPoisStation({ id: 'ydv2-ostrel' }, { latitude: 47, longitude: 5.3 });

  const poi = (id: string, source: string, category: string) => ({ id, poiCategory: { source, category } });
  const pois = [
    poi('1', 'pedralo', 'bicycle_rental'),
    poi('2', 'open-street-map', 'parking'),
    poi('3', 'pedralo', 'bicycle_rental'),
  ];
  getPOIStations.mockResolvedValueOnce({ data: { network: { pois: { pois } } } });
  expect(await around()).toEqual({
    'pedralo/bicycle_rental': [{ id: '1' }, { id: '3' }],
    'open-street-map/parking': [{ id: '2' }],
  });
  expect(getPOIStations.mock.lastCall?.[0]).toMatchObject({
    coord: [5.3, 47],
    sources: ['open-street-map', 'ydv2-ostrel'],
    limit: 25,
  });

  getPOIStations.mockResolvedValueOnce({ data: { network: { pois: { pois: [] } } } });
  expect(await around()).toBeUndefined();
});
