/*
 * Shows home cards side by side: first a fixed list of made-up elements, then real stations of one
 * network. The fixed cards are built once, when the component is created, with departure times
 * relative to that moment. The stations come from a resource that selects a network, searches
 * around the centre of its region and keeps one station per type. Both lists feed the same card
 * component.
 */
import { Component, inject, resource } from '@angular/core';
import { DataFreshness, Equipment } from '@core/api/schema.generated';
import type { LineColors } from '@core/design/lines/line-colors';
import { localNow } from '@core/foundation/language/local-time';
import { NetworkService } from '@core/foundation/network/network.service';
import { NearestService } from '@core/map/nearby/nearest.service';
import { CardingSwiperHomeComponent } from './carding-swiper-home.component';
import { HomeCardType, type HomeElement } from './home-element';

const C3 = { id: 'C3', code: 'C3', color: 'D8246E', textColor: 'FFFFFF' };
const A = { id: 'A', code: 'A', color: 'FFD400', textColor: '14203A' };
const B = { id: 'B', code: 'B', color: 'FFFFFF', textColor: '14203A' };
const BUS = { commercialMode: { id: 'BUS', name: 'Bus' } };

/** A departure in this many minutes. With `late`, in minutes, its time is live. */
const departure = (line: LineColors, name: string, minutes: number, late?: number) => {
  // The 30 extra seconds keep the departure at least `minutes` away for the next half minute, so
  // whole minutes don't drop right after the page opens.
  const planned = localNow().plus({ minutes, seconds: 30 });
  // Compares with undefined because `late` may be 0, which means live and on time.
  const dataFreshness = late === undefined ? DataFreshness.BASE_SCHEDULE : DataFreshness.REALTIME;
  // For `minutes` 3 and `late` 1, the planned time is 3.5 minutes from now and the live time 4.5.
  // Without `late` both times are equal.
  const arrival = { baseDateTime: planned.toISO(), rtDateTime: planned.plus({ minutes: late ?? 0 }).toISO(), dataFreshness };
  const direction = { id: name, name, label: name };
  return { route: { line, direction }, stopPoint: { id: 'point', stopArea: { id: 'stop' } }, stopDateTime: { arrival } };
};
/**
 * Several cards share this id, which works because the template tracks the cards by index. The
 * longitude comes first in the coordinates.
 */
const here = { id: 'stop', coord: { type: 'Point', coordinates: [5.3042, 47.0518] } };
const stopPoints = [{ equipments: [Equipment.WHEELCHAIR_BOARDING] }];

/** All kinds of home cards, including some that no seeded network has. */
@Component({
  selector: 'app-home-cards-demo',
  imports: [CardingSwiperHomeComponent],
  template: `
    @for (card of cards; track $index) {
      <section>
        <h2>{{ card.title }}</h2>
        <app-carding-swiper-home [type]="card.data?.type ?? 'loading'" [data]="card.data" />
      </section>
    }
    <section>
      <h2>Stations of a town that has one of every sort</h2>
      @for (station of stations.value(); track station.id) {
        <app-carding-swiper-home [type]="station.type" [mobilityType]="station.poiCategory.category" [data]="station" />
      }
    </section>
  `,
  styles: `
    app-carding-swiper-home {
      height: auto;
      margin-bottom: 12px;
    }
  `,
})
export class HomeCardsDemo {
  private readonly networks = inject(NetworkService);
  private readonly nearest = inject(NearestService);

  /**
   * Pairs of a title and the card's content. The cast through `unknown` lets the objects hold only
   * some of the fields, but the compiler no longer notices when they stop matching `HomeElement`.
   * The distances cover the cases of the card: 120.4 is rounded to 120, and both null and a
   * missing distance leave the text out. Undefined content gives the card the type "loading".
   */
  protected readonly cards = (
    [
      [
        'A stop',
        {
          ...here,
          type: HomeCardType.STOP,
          name: 'Hôtel de Ville',
          distance: 120.4,
          stopPoints,
          departures: [
            departure(C3, 'Université Bibliothèque', 3, 1),
            departure(A, 'Port Fluvial', 7, 0),
            departure(B, 'Les Tanneries', 75),
          ],
        },
      ],
      [
        'A stop with one departure, tomorrow',
        {
          ...here,
          type: HomeCardType.STOP,
          name: 'HALLES',
          distance: 1234,
          departures: [departure(C3, 'Gare Centrale', 25 * 60)],
        },
      ],
      ['A stop without departures', { ...here, type: HomeCardType.STOP, name: 'Port Fluvial', distance: null, departures: [] }],
      [
        'A favourite line',
        {
          ...A,
          ...BUS,
          type: HomeCardType.LINE,
          name: 'Ligne A',
          distance: 340,
          stopArea: {
            ...here,
            name: 'Gare Centrale',
            departures: [departure(A, 'Les Tanneries', 6, 0), departure(A, 'Port Fluvial', 9, 0)],
          },
        },
      ],
      [
        'A white line, out of service',
        {
          ...B,
          ...BUS,
          type: HomeCardType.LINE,
          name: 'Ligne B',
          distance: 340,
          stopArea: { ...here, name: 'Gare Centrale', departures: [] },
        },
      ],
      ['A line that stops elsewhere', { ...C3, ...BUS, type: HomeCardType.LINE, name: 'Ligne C3', stopArea: null }],
      [
        'A railway station',
        {
          ...here,
          type: HomeCardType.TRAIN,
          name: 'Gare Centrale',
          distance: 480,
          departures: [
            { ...departure(C3, 'TER', 12, 2), displayDirection: 'Vannes-sur-Orle' },
            { ...departure(C3, 'TER', 80), displayDirection: 'Aubrane' },
          ],
        },
      ],
      ['On its way', undefined],
    ] as unknown as [string, HomeElement | undefined][]
  ).map(([title, data]) => ({ title, data }));

  /**
   * Has no parameters, so the loader runs once by itself and not again when a signal changes.
   */
  protected readonly stations = resource({
    loader: async () => {
      // Must finish first, because the next line reads the network that it selects.
      await this.networks.initNetwork('ydv2-aubrane');
      const network = this.networks.current();
      // Without a network the section keeps its heading and shows no cards.
      if (!network) return [];
      const [longitude, latitude] = network.region.center.coordinates;
      // Stands in for the device's position, so that the demo shows the same surroundings wherever
      // it is opened.
      const position = { coords: { longitude, latitude, accuracy: 10 }, timestamp: 0 };
      // Takes the second part of each service id: "a:b" gives "b". A network without services
      // gives an empty list.
      const sources = network.services?.map(({ id }) => id.split(':')[1]) ?? [];
      const answer = await this.nearest.getNearestElements(network, position, { sources, withPoi: true });
      // A missing answer counts as no stations.
      const pois = this.nearest.managePois(answer?.network?.pois?.pois ?? [], position);
      // Keeps the first station of each type. With the types x, y, x, the third is dropped,
      // because the first x is at index 0 and not at 2.
      return pois.filter((poi, index) => pois.findIndex(({ type }) => type === poi.type) === index);
    },
  });
}
